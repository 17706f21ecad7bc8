CREATE TABLE progress (
    account INTEGER NOT NULL REFERENCES account ON DELETE CASCADE,
    kind INTEGER NOT NULL, -- MissionKind
    total INTEGER NOT NULL,
    day INTEGER NOT NULL, -- the day that "today" counts
    today INTEGER NOT NULL,
    PRIMARY KEY (account, kind)
) WITHOUT ROWID;
