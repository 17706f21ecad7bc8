-- What is new for a player, kind by kind.
CREATE TABLE notice (
    account INTEGER NOT NULL REFERENCES account ON DELETE CASCADE,
    kind INTEGER NOT NULL,
    count INTEGER NOT NULL,
    ends INTEGER, -- seconds since 1970; null: it stays until it is seen
    PRIMARY KEY (account, kind)
) WITHOUT ROWID;
