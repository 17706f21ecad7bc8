-- One row. Times are seconds since 1970.
CREATE TABLE home (
    seed INTEGER NOT NULL,
    firstDay INTEGER NOT NULL, -- the local date, as a day number
    mark INTEGER NOT NULL, -- the latest time that was used
    shift INTEGER NOT NULL -- added to the machine's clock
);
