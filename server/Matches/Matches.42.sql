-- Whose league or ranked match was lost while he was away, until the lobby has told him. Other counts that no badge shows are gone.
CREATE TABLE lost_away (account INTEGER PRIMARY KEY REFERENCES account ON DELETE CASCADE);
INSERT INTO lost_away SELECT account FROM notice WHERE kind = 23 AND count > 0;
DELETE FROM notice WHERE kind >= 20;
