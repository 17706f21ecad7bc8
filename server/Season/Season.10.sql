-- An account's running season. round is the index of the round that is still open.
CREATE TABLE season (
    account INTEGER PRIMARY KEY REFERENCES account ON DELETE CASCADE,
    difficulty INTEGER NOT NULL,
    team INTEGER NOT NULL,
    series INTEGER NOT NULL,
    round INTEGER NOT NULL DEFAULT 0,
    allStarLeague INTEGER NOT NULL DEFAULT 0, -- the winner
    derby TEXT NOT NULL DEFAULT ''
);

-- Played games. The earnings are those of the user's games, kept to answer a report that comes again.
CREATE TABLE season_game (
    account INTEGER NOT NULL REFERENCES season ON DELETE CASCADE,
    series INTEGER NOT NULL,
    round INTEGER NOT NULL,
    game INTEGER NOT NULL,
    away INTEGER NOT NULL,
    home INTEGER NOT NULL,
    awayScore INTEGER NOT NULL,
    homeScore INTEGER NOT NULL,
    awayPitcher INTEGER NOT NULL,
    homePitcher INTEGER NOT NULL,
    gameGold INTEGER NOT NULL,
    recordGold INTEGER NOT NULL,
    mvpGold INTEGER NOT NULL,
    exp INTEGER NOT NULL, -- 0 for the computer's games
    PRIMARY KEY (account, series, round, game)
) WITHOUT ROWID;

-- A player's counters over the regular season, parted by blanks. player is the user's card, or another team's card by its table id.
CREATE TABLE season_line (
    account INTEGER NOT NULL REFERENCES season ON DELETE CASCADE,
    pitching INTEGER NOT NULL,
    team INTEGER NOT NULL,
    player INTEGER NOT NULL,
    counters TEXT NOT NULL,
    PRIMARY KEY (account, pitching, team, player)
) WITHOUT ROWID;

-- The user's pitchers; without a row one is rested.
CREATE TABLE season_stamina (
    account INTEGER NOT NULL REFERENCES season ON DELETE CASCADE,
    card INTEGER NOT NULL,
    scale INTEGER NOT NULL,
    PRIMARY KEY (account, card)
) WITHOUT ROWID;

-- All his seasons at one difficulty.
CREATE TABLE season_level (
    account INTEGER NOT NULL REFERENCES account ON DELETE CASCADE,
    difficulty INTEGER NOT NULL,
    started INTEGER NOT NULL DEFAULT 0,
    finished INTEGER NOT NULL DEFAULT 0, -- regular seasons
    titles INTEGER NOT NULL DEFAULT 0,
    PRIMARY KEY (account, difficulty)
) WITHOUT ROWID;
