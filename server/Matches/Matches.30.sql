-- In seconds since 1970; 0 for a match from before the column.
ALTER TABLE kept_match ADD COLUMN started INTEGER NOT NULL DEFAULT 0;
