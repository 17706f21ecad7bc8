-- A machine that travels west has an earlier date again; the day stays.
ALTER TABLE home ADD COLUMN lastDay INTEGER NOT NULL DEFAULT 0;
