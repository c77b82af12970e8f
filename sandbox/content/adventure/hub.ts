import { q_adventures } from '../../../src/data/config/entranceTables';
import { q_mapbase } from '../../../src/data/config/monsterTables';
import { RUINS, ruinsBlocks } from '../../models/meadow/ruins';
import { jsonSheet, rows } from '../content';
import { meadow } from '../fightField';

rows(q_adventures, [
  { q_id: 1, q_openid: 1601, q_bg: 'mode_ruins' },
  { q_id: 2, q_openid: 1602, q_bg: 'mode_dungeon' },
  { q_id: 4, q_openid: 1604, q_bg: 'mode_voyage' },
  { q_id: 5, q_openid: 156, q_bg: 'mode_ferry' },
  { q_id: 6, q_openid: 1605, q_bg: 'mode_road' },
]);

/** A walled court: the god walks from -20 to 20 in x, and from -36 to 36 in z. */
export const RUINS_MAP = 2101;
/** The same with other music, for the dungeon's lower floors. */
export const DEEP_RUINS_MAP = 2102;
const BLOCKS = `${RUINS}_ABlock`;

jsonSheet(BLOCKS, ruinsBlocks);
const court = { ...meadow, modelId: RUINS, magBlockData: BLOCKS };

rows(q_mapbase, [
  { ...court, q_id: RUINS_MAP, mapName: 'Old ruins', music: 'nile,5000' },
  { ...court, q_id: DEEP_RUINS_MAP, mapName: 'Deep dungeon', music: 'ahmimtown,5000' },
]);
