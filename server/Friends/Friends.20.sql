-- A friendship has two rows, one for each of the two.
CREATE TABLE friend (
    account INTEGER NOT NULL REFERENCES account ON DELETE CASCADE,
    other INTEGER NOT NULL REFERENCES account ON DELETE CASCADE,
    PRIMARY KEY (account, other)
) WITHOUT ROWID;

CREATE TABLE friend_request (
    sender INTEGER NOT NULL REFERENCES account ON DELETE CASCADE,
    receiver INTEGER NOT NULL REFERENCES account ON DELETE CASCADE,
    due INTEGER, -- when a computer manager answers
    PRIMARY KEY (sender, receiver)
) WITHOUT ROWID;
CREATE INDEX friend_request_receiver ON friend_request (receiver);
