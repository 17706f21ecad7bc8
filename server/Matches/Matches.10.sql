CREATE TABLE kept_match (
    account INTEGER NOT NULL REFERENCES account ON DELETE CASCADE,
    mode INTEGER NOT NULL, -- GameMode
    record BLOB NOT NULL, -- MatchRecord
    PRIMARY KEY (account, mode)
);
