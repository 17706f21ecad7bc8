-- A club's name may have blanks now, and the computer's clubs are written like people's.
WITH spaced (old, new) AS (VALUES
    ('SandlotKids', 'Sandlot Kids'),
    ('RainDelay', 'Rain Delay'),
    ('CheapSeats', 'Cheap Seats'),
    ('SeventhInning', 'Seventh Inning'),
    ('RallyCaps', 'Rally Caps'),
    ('NightOwls', 'Night Owls'),
    ('HotCorner', 'Hot Corner'),
    ('EveningStars', 'Evening Stars'),
    ('FullCount', 'Full Count'),
    ('ChalkLines', 'Chalk Lines'),
    ('MoonShots', 'Moon Shots'),
    ('OctoberRegulars', 'October Regulars')
)
UPDATE OR IGNORE club
SET name = (SELECT new FROM spaced WHERE old = name), key = (SELECT upper(new) FROM spaced WHERE old = name)
WHERE name IN (SELECT old FROM spaced);
