-- How often a goods was bought in the period of its limit.
CREATE TABLE shop_bought (
    account INTEGER NOT NULL REFERENCES account (id),
    goods INTEGER NOT NULL,
    period INTEGER NOT NULL,
    count INTEGER NOT NULL,
    PRIMARY KEY (account, goods)
);

-- Personal offers: each is made once. One that has run out can be bought until it is closed.
CREATE TABLE shop_offer (
    account INTEGER NOT NULL REFERENCES account (id),
    goods INTEGER NOT NULL,
    ends INTEGER NOT NULL,
    closed INTEGER NOT NULL DEFAULT 0,
    PRIMARY KEY (account, goods)
);

-- What the next receipt for a product of the store buys.
CREATE TABLE store_order (
    account INTEGER NOT NULL REFERENCES account (id),
    product TEXT NOT NULL,
    goods INTEGER NOT NULL,
    PRIMARY KEY (account, product)
);

-- The store's transactions that were credited.
CREATE TABLE store_receipt (
    id TEXT PRIMARY KEY,
    account INTEGER NOT NULL REFERENCES account (id),
    goods INTEGER NOT NULL,
    credited INTEGER NOT NULL
);
