/*
 * Describes the maps as rows of q_mapbase and registers the two block sheets those rows refer to.
 * Maps holds the numbers, the table below it gives each key a name, a land and a music track, and
 * the last step joins the two by key. The land decides the model and which block sheet applies, so
 * maps on the same land share both.
 */
import { q_mapbase } from '../../src/data/config/monsterTables';
import { courtBlocks } from '../models/maps/court';
import { type LandName, lands, modelOf } from '../models/maps/lands';
import { fieldBlocks } from '../models/maps/layout';
import { jsonSheet, rows } from './content';
import { say } from './say';

/** The maps that fights are held on, by number. The client knows `city`, `usual` and `test` by theirs. */
export const Maps = {
  city: 1001,
  meadow: 2001,
  wood: 2002,
  sands: 2003,
  frost: 2004,
  twilight: 2005,
  arena: 2011,
  tower: 2012,
  lair: 2013,
  sea: 2014,
  stars: 2015,
  /** Walled courts: the god walks from -20 to 20 in x, and from -36 to 36 in z. */
  ruins: 2101,
  dungeon: 2102,
  deepDungeon: 2103,
  usual: 3031,
  test: 3046,
} as const;

/**
 * Kept apart from the table because `usual` and `test` reuse the meadow's name, and exported so
 * that other content can name the same places.
 */
export const mapNames = {
  meadow: say('Clover Meadow', 'Клеверный луг'),
  wood: say('Whispering Wood', 'Шепчущий лес'),
  sands: say('Sands of Noon', 'Пески полудня'),
  frost: say('Sugar Frost Peaks', 'Сахарные вершины'),
  twilight: say('Twilight Court', 'Сумеречный двор'),
};

/**
 * The Record type ties this to Maps: a new key there does not compile until it has an entry here.
 * `dungeon` and `deepDungeon` share one land and differ in number, name and music.
 */
const maps: Record<keyof typeof Maps, readonly [name: string, land: LandName, music: string]> = {
  city: [say('Greenland', 'Зеленоземье'), 'meadow', 'maincity'],
  meadow: [mapNames.meadow, 'meadow', 'nile'],
  wood: [mapNames.wood, 'wood', 'ahmimtown'],
  sands: [mapNames.sands, 'sands', 'khufuPyramid'],
  frost: [mapNames.frost, 'frost', 'skycity'],
  twilight: [mapNames.twilight, 'twilight', 'oasis'],
  arena: [say('Ring of the Sun', 'Круг солнца'), 'arena', 'khufuPyramid'],
  tower: [say('Above the Clouds', 'Над облаками'), 'tower', 'skycity'],
  lair: [say('Ember Hollow', 'Тлеющая лощина'), 'lair', 'oasis'],
  sea: [say('Open Sea', 'Открытое море'), 'sea', 'skycity'],
  stars: [say('Hall of Stars', 'Зал звёзд'), 'stars', 'skycity'],
  ruins: [say('Old Ruins', 'Старые руины'), 'ruins', 'nile'],
  dungeon: [say('Dungeon Halls', 'Залы подземелья'), 'dungeon', 'nile'],
  deepDungeon: [say('Deep Vaults', 'Глубокие своды'), 'dungeon', 'ahmimtown'],
  usual: [mapNames.meadow, 'meadow', 'nile'],
  test: [mapNames.meadow, 'meadow', 'nile'],
};

const FIELD_BLOCKS = 'map_meadow_ABlock';
const COURT_BLOCKS = 'map_ruins_ABlock';
// The sheets are registered under the very names that magBlockData carries, so both uses go
// through the constants.
jsonSheet(FIELD_BLOCKS, fieldBlocks);
jsonSheet(COURT_BLOCKS, courtBlocks);

/** Where the player's troop enters, and where the other. */
const ENTRANCES = '-6,14;6,-14';

// Object.entries widens the keys to string, hence the cast. `ruins`, for example, becomes q_id
// 2101 with music 'nile,5000'. Every row gets the same ENTRANCES, so both points have to be open
// ground on each land.
rows(
  q_mapbase,
  Object.entries(maps).map(([map, [mapName, land, music]]) => ({
    q_id: Maps[map as keyof typeof Maps],
    mapName,
    modelId: modelOf(land),
    magBlockData: lands[land].isCourt ? COURT_BLOCKS : FIELD_BLOCKS,
    music: `${music},5000`,
    default: ENTRANCES,
  })),
);
