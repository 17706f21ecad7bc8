CREATE TABLE account (
    id INTEGER PRIMARY KEY AUTOINCREMENT,
    player TEXT NOT NULL UNIQUE, -- who signed in on the platform
    name TEXT NOT NULL,
    key TEXT NOT NULL UNIQUE, -- the name as it is compared
    nation INTEGER NOT NULL,
    team INTEGER NOT NULL,
    exp INTEGER NOT NULL DEFAULT 0,
    level INTEGER NOT NULL DEFAULT 1, -- the last one whose reward was given
    gold INTEGER NOT NULL DEFAULT 0,
    cash INTEGER NOT NULL DEFAULT 0,
    training INTEGER NOT NULL DEFAULT 0,
    potential INTEGER NOT NULL DEFAULT 0,
    mileage INTEGER NOT NULL DEFAULT 0,
    inventory INTEGER NOT NULL,
    nameChanges INTEGER NOT NULL DEFAULT 0,
    teamChanges INTEGER NOT NULL DEFAULT 0,
    nationChanges INTEGER NOT NULL DEFAULT 0,
    settings INTEGER NOT NULL DEFAULT 0,
    language INTEGER NOT NULL DEFAULT 0,
    created INTEGER NOT NULL, -- seconds since 1970, as all times here
    seen INTEGER NOT NULL,
    returned INTEGER NOT NULL DEFAULT 0 -- when he came back after a long time
);

-- What resumes a session: only its digest is kept.
CREATE TABLE ticket (
    account INTEGER PRIMARY KEY REFERENCES account ON DELETE CASCADE,
    digest BLOB NOT NULL
);

CREATE TABLE card (
    uid INTEGER PRIMARY KEY AUTOINCREMENT,
    account INTEGER NOT NULL REFERENCES account ON DELETE CASCADE,
    card INTEGER NOT NULL,
    enchant INTEGER NOT NULL DEFAULT 0,
    maxEnchant INTEGER NOT NULL DEFAULT 0,
    grade INTEGER NOT NULL DEFAULT 0, -- of its potential
    locked INTEGER NOT NULL DEFAULT 0,
    trade INTEGER NOT NULL DEFAULT 0,
    stamina INTEGER NOT NULL DEFAULT 100
);
CREATE INDEX card_account ON card (account);

-- list: 0 pitchers, 1 batters with a designated hitter, 2 batters without. A slot may be empty.
CREATE TABLE lineup (
    account INTEGER NOT NULL REFERENCES account ON DELETE CASCADE,
    list INTEGER NOT NULL,
    slot INTEGER NOT NULL,
    position INTEGER NOT NULL,
    card INTEGER REFERENCES card ON DELETE SET NULL,
    PRIMARY KEY (account, list, slot)
) WITHOUT ROWID;

CREATE TABLE deck (
    account INTEGER PRIMARY KEY REFERENCES account ON DELETE CASCADE,
    type INTEGER NOT NULL DEFAULT 0,
    enchant INTEGER NOT NULL DEFAULT 0
);

CREATE TABLE training (
    card INTEGER NOT NULL REFERENCES card ON DELETE CASCADE,
    step INTEGER NOT NULL,
    state INTEGER NOT NULL,
    stats BLOB NOT NULL, -- pairs of bytes: stat, value
    PRIMARY KEY (card, step)
) WITHOUT ROWID;

CREATE TABLE potential (
    card INTEGER NOT NULL REFERENCES card ON DELETE CASCADE,
    stat INTEGER NOT NULL,
    step INTEGER NOT NULL,
    most INTEGER NOT NULL,
    PRIMARY KEY (card, stat)
) WITHOUT ROWID;

CREATE TABLE item (
    account INTEGER NOT NULL REFERENCES account ON DELETE CASCADE,
    item INTEGER NOT NULL,
    count INTEGER NOT NULL,
    PRIMARY KEY (account, item)
) WITHOUT ROWID;
