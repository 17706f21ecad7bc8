-- A person's card on the market, until he takes it back or collects its price.
CREATE TABLE listing (
    no INTEGER PRIMARY KEY AUTOINCREMENT,
    account INTEGER NOT NULL REFERENCES account ON DELETE CASCADE,
    card INTEGER NOT NULL,
    enchant INTEGER NOT NULL,
    price INTEGER NOT NULL,
    listed INTEGER NOT NULL,
    ends INTEGER NOT NULL,
    sold INTEGER NOT NULL -- when a person bought it or a computer manager will; the largest number for never
);
CREATE INDEX listing_account ON listing (account);
CREATE INDEX listing_card ON listing (card, enchant);

CREATE TABLE purchase (
    no INTEGER PRIMARY KEY AUTOINCREMENT,
    account INTEGER NOT NULL REFERENCES account ON DELETE CASCADE,
    card INTEGER NOT NULL,
    enchant INTEGER NOT NULL,
    price INTEGER NOT NULL,
    bought INTEGER NOT NULL,
    day INTEGER NOT NULL,
    slot INTEGER -- which of the computer managers' offers of that day; NULL when a person sold it
);
CREATE INDEX purchase_account ON purchase (account);
CREATE UNIQUE INDEX purchase_offer ON purchase (card, enchant, day, slot);

CREATE TABLE wish (
    id INTEGER PRIMARY KEY,
    account INTEGER NOT NULL REFERENCES account ON DELETE CASCADE,
    card INTEGER NOT NULL,
    UNIQUE (account, card)
);
