CREATE TABLE mail (
    uid INTEGER PRIMARY KEY AUTOINCREMENT,
    account INTEGER NOT NULL REFERENCES account ON DELETE CASCADE,
    kind INTEGER NOT NULL, -- MailKind
    type INTEGER NOT NULL, -- 1 an item, 2 a card
    item INTEGER NOT NULL, -- the item's or the card's table id
    count INTEGER NOT NULL, -- of a card: its enchant
    sent INTEGER NOT NULL,
    expires INTEGER -- null: never
);
CREATE INDEX mail_account ON mail (account);
