-- A pitcher's remaining strength belongs to his season (season_stamina); this column never changed anything.
ALTER TABLE card DROP COLUMN stamina;
