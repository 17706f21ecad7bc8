-- The other user of a ranked match has given it up: whoever has stayed has won, whatever he does from then on.
ALTER TABLE kept_match ADD COLUMN hasOtherGivenUp INTEGER NOT NULL DEFAULT 0;
