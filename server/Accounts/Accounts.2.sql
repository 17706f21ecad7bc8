ALTER TABLE account ADD COLUMN computer INTEGER NOT NULL DEFAULT 0;

-- In a match a side's id is an account's or a team's, so new account ids start above all team ids.
INSERT INTO sqlite_sequence SELECT 'account', 0 WHERE NOT EXISTS (SELECT 1 FROM sqlite_sequence WHERE name = 'account');
UPDATE sqlite_sequence SET seq = max(seq, 1000) WHERE name = 'account';
