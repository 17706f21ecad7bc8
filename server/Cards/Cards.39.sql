-- The card that is drawn can be sold only if all that were handed in could be.
ALTER TABLE card_trade ADD COLUMN trade INTEGER NOT NULL DEFAULT 0; -- a TradeType
