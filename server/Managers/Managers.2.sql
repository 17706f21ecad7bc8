-- A computer manager's roster never changes, so its power is stored.
CREATE TABLE manager (
    account INTEGER PRIMARY KEY REFERENCES account ON DELETE CASCADE,
    power INTEGER NOT NULL
);
