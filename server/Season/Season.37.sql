-- The lines of the post-season are kept apart from those of the regular season.
ALTER TABLE season_line RENAME TO regular_line;

CREATE TABLE season_line (
    account INTEGER NOT NULL REFERENCES season ON DELETE CASCADE,
    postSeason INTEGER NOT NULL,
    pitching INTEGER NOT NULL,
    team INTEGER NOT NULL,
    player INTEGER NOT NULL,
    counters TEXT NOT NULL,
    PRIMARY KEY (account, postSeason, pitching, team, player)
) WITHOUT ROWID;

INSERT INTO season_line SELECT account, 0, pitching, team, player, counters FROM regular_line;
DROP TABLE regular_line;
