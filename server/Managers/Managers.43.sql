-- The bench counts again: the next login arranges the computers' teams.
UPDATE manager SET power = 0;
