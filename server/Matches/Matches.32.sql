-- Whether its account has gone from its seat, and has been asked to go on with the match.
ALTER TABLE kept_match ADD COLUMN hasLeft INTEGER NOT NULL DEFAULT 0;
ALTER TABLE kept_match ADD COLUMN isOffered INTEGER NOT NULL DEFAULT 0;
