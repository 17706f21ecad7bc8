-- When the user's latest game ended, in seconds since 1970.
ALTER TABLE season ADD COLUMN lastGame INTEGER NOT NULL DEFAULT 0;
