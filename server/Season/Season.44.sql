-- The latest derby that paid: its day, and after how many of that day's games its season would have been over.
CREATE TABLE paid_derby (
    account INTEGER PRIMARY KEY REFERENCES account ON DELETE CASCADE,
    day INTEGER NOT NULL,
    seasonEnd INTEGER NOT NULL
);
