-- The deck that the failure has cost, or 0.
ALTER TABLE failed_enchant ADD COLUMN deck INTEGER NOT NULL DEFAULT 0;
