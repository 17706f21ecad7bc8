-- A failed enchant that can still be restored.
CREATE TABLE failed_enchant (
    account INTEGER PRIMARY KEY REFERENCES account ON DELETE CASCADE,
    card INTEGER NOT NULL REFERENCES card ON DELETE CASCADE,
    level INTEGER NOT NULL, -- before the attempt
    restores INTEGER NOT NULL
);
CREATE INDEX failed_enchant_card ON failed_enchant (card);

-- A card trade whose offer has not been taken yet.
CREATE TABLE card_trade (
    id INTEGER PRIMARY KEY AUTOINCREMENT,
    account INTEGER NOT NULL UNIQUE REFERENCES account ON DELETE CASCADE,
    grade INTEGER NOT NULL -- of the cards handed in
);

CREATE TABLE card_trade_offer (
    trade INTEGER NOT NULL REFERENCES card_trade ON DELETE CASCADE,
    slot INTEGER NOT NULL,
    card INTEGER NOT NULL,
    weight INTEGER NOT NULL,
    PRIMARY KEY (trade, slot)
) WITHOUT ROWID;
