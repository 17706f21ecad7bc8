-- From when the next ticket of a mode is counted.
CREATE TABLE ticket_refill (
    account INTEGER NOT NULL REFERENCES account ON DELETE CASCADE,
    item INTEGER NOT NULL,
    since INTEGER NOT NULL,
    PRIMARY KEY (account, item)
) WITHOUT ROWID;

-- The league season that a player saw last. Its rows in the next three tables go with it.
CREATE TABLE league (
    account INTEGER PRIMARY KEY REFERENCES account ON DELETE CASCADE,
    term INTEGER NOT NULL,
    points INTEGER NOT NULL,
    premium INTEGER NOT NULL,
    wins INTEGER NOT NULL,
    losses INTEGER NOT NULL,
    draws INTEGER NOT NULL,
    rerolls INTEGER NOT NULL,
    freeRerollAt INTEGER NOT NULL
);

CREATE TABLE league_opponent (
    account INTEGER NOT NULL REFERENCES league ON DELETE CASCADE,
    slot INTEGER NOT NULL,
    opponent INTEGER NOT NULL REFERENCES account,
    power INTEGER NOT NULL,
    result INTEGER NOT NULL, -- 255 until he has been played
    PRIMARY KEY (account, slot)
) WITHOUT ROWID;

CREATE TABLE league_mission (
    account INTEGER NOT NULL REFERENCES league ON DELETE CASCADE,
    type INTEGER NOT NULL,
    value INTEGER NOT NULL,
    claimed INTEGER NOT NULL, -- classes
    PRIMARY KEY (account, type)
) WITHOUT ROWID;

-- The pass rewards that have been given.
CREATE TABLE league_pass (
    account INTEGER NOT NULL REFERENCES league ON DELETE CASCADE,
    rank INTEGER NOT NULL,
    type INTEGER NOT NULL,
    premium INTEGER NOT NULL,
    PRIMARY KEY (account, rank, type, premium)
) WITHOUT ROWID;

-- Past weeks stay: they rank those who come back later. A player's last row is the one that is not settled yet.
CREATE TABLE ranked (
    account INTEGER NOT NULL REFERENCES account ON DELETE CASCADE,
    week INTEGER NOT NULL,
    points INTEGER NOT NULL,
    wins INTEGER NOT NULL,
    losses INTEGER NOT NULL,
    draws INTEGER NOT NULL,
    streak INTEGER NOT NULL,
    bestStreak INTEGER NOT NULL,
    prevRank INTEGER NOT NULL,
    prevStreakRank INTEGER NOT NULL,
    PRIMARY KEY (account, week)
) WITHOUT ROWID;

CREATE INDEX ranked_week ON ranked (week);

-- The counters of a player's cards in the current season of a mode.
CREATE TABLE versus_counter (
    account INTEGER NOT NULL REFERENCES account ON DELETE CASCADE,
    mode INTEGER NOT NULL,
    pitching INTEGER NOT NULL,
    card INTEGER NOT NULL, -- uid and table id, as the messages carry them
    type INTEGER NOT NULL,
    value INTEGER NOT NULL,
    PRIMARY KEY (account, mode, pitching, card, type)
) WITHOUT ROWID;

CREATE TABLE versus_recent (
    id INTEGER PRIMARY KEY,
    account INTEGER NOT NULL REFERENCES account ON DELETE CASCADE,
    mode INTEGER NOT NULL,
    opponent INTEGER NOT NULL REFERENCES account,
    result INTEGER NOT NULL,
    awayScore INTEGER NOT NULL,
    homeScore INTEGER NOT NULL,
    points INTEGER NOT NULL
);

CREATE INDEX versus_recent_account ON versus_recent (account, mode);
