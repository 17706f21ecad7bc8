-- Deleting a card looks it up in all line-ups.
CREATE INDEX lineup_card ON lineup (card);
