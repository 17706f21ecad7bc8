CREATE TABLE daily_claim (
    account INTEGER NOT NULL REFERENCES account ON DELETE CASCADE,
    mission INTEGER NOT NULL,
    day INTEGER NOT NULL, -- the last day on which it was claimed
    PRIMARY KEY (account, mission)
) WITHOUT ROWID;

CREATE TABLE achievement (
    account INTEGER NOT NULL REFERENCES account ON DELETE CASCADE,
    achievement INTEGER NOT NULL,
    level INTEGER NOT NULL, -- levels claimed
    PRIMARY KEY (account, achievement)
) WITHOUT ROWID;

-- The latest run of each track, also when it is over.
CREATE TABLE attendance (
    account INTEGER NOT NULL REFERENCES account ON DELETE CASCADE,
    track INTEGER NOT NULL,
    run INTEGER NOT NULL, -- counts from 1
    firstDay INTEGER NOT NULL,
    endDay INTEGER NOT NULL, -- the first day on which it no longer runs
    claimed INTEGER NOT NULL,
    nextDay INTEGER NOT NULL, -- the first day on which the next reward can be claimed
    PRIMARY KEY (account, track)
) WITHOUT ROWID;

CREATE TABLE special_step (
    account INTEGER NOT NULL REFERENCES account ON DELETE CASCADE,
    mission INTEGER NOT NULL,
    step INTEGER NOT NULL,
    began INTEGER NOT NULL,
    baseline INTEGER NOT NULL, -- the counter's total when the mission began
    claimed INTEGER NOT NULL,
    PRIMARY KEY (account, mission, step)
) WITHOUT ROWID;
