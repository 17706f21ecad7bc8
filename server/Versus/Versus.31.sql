-- The last day on which an account was paid for a cycle, a no-hitter or a perfect game.
CREATE TABLE rare_feat (
    account INTEGER PRIMARY KEY REFERENCES account ON DELETE CASCADE,
    day INTEGER NOT NULL
);
