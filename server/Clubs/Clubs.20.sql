CREATE TABLE club (
    id INTEGER PRIMARY KEY AUTOINCREMENT,
    name TEXT NOT NULL,
    key TEXT NOT NULL UNIQUE, -- the name as it is compared
    joinType INTEGER NOT NULL,
    team INTEGER NOT NULL,
    emblem INTEGER NOT NULL,
    intro TEXT NOT NULL,
    notice TEXT NOT NULL DEFAULT '',
    exp INTEGER NOT NULL DEFAULT 0, -- without the points of its present members
    nextApplicant INTEGER NOT NULL DEFAULT 0 -- when the next computer manager asks to join
);

CREATE TABLE clubMember (
    account INTEGER PRIMARY KEY REFERENCES account ON DELETE CASCADE,
    club INTEGER NOT NULL REFERENCES club ON DELETE CASCADE,
    grade INTEGER NOT NULL, -- MemberGrade
    joined INTEGER NOT NULL,
    gamesBefore INTEGER NOT NULL, -- what he had played when he joined
    power INTEGER NOT NULL -- as of his last visit to the lobby
);
CREATE INDEX clubMember_club ON clubMember (club);

CREATE TABLE clubApplication (
    club INTEGER NOT NULL REFERENCES club ON DELETE CASCADE,
    account INTEGER NOT NULL REFERENCES account ON DELETE CASCADE,
    sent INTEGER NOT NULL,
    PRIMARY KEY (club, account)
) WITHOUT ROWID;
CREATE INDEX clubApplication_account ON clubApplication (account);

-- Who was expelled can't come back at once.
CREATE TABLE clubBan (
    club INTEGER NOT NULL REFERENCES club ON DELETE CASCADE,
    account INTEGER NOT NULL REFERENCES account ON DELETE CASCADE,
    ends INTEGER NOT NULL,
    PRIMARY KEY (club, account)
) WITHOUT ROWID;

CREATE TABLE clubMessage (
    id INTEGER PRIMARY KEY AUTOINCREMENT,
    club INTEGER NOT NULL REFERENCES club ON DELETE CASCADE,
    account INTEGER NOT NULL REFERENCES account ON DELETE CASCADE,
    text TEXT NOT NULL,
    written INTEGER NOT NULL
);
CREATE INDEX clubMessage_club ON clubMessage (club);
