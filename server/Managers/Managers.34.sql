-- The bench no longer counts, and computer managers field their best nine: the next login arranges their teams.
UPDATE manager SET power = 0;
