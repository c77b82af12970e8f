import * as tables from '../../../src/data/config/battleRoyale/tables';
import { q_mgroup } from '../../../src/data/config/monsterTables';
import { chance } from '../../art/scenery';
import { rows } from '../content';

// What lies on the map of the battle royale: mines, rogues' buffs and decorations.

const CELLS = 13;
const MIDDLE = 6;
const counting = (length: number) => Array.from({ length }, (_, i) => i);
const numberedCells = (name: string, cells: readonly number[]) =>
  Object.fromEntries(cells.map((cell, i) => [`${name}${i + 1}`, cell]));

/** The area of a big cell, by how far it lies from the middle. */
const areaByRing = [4, 4, 3, 2, 2, 1, 1];
/** Each area has three layouts, which differ in where their two mines lie and how rich the better one is. */
const layoutOf = (area: number, variant: number) => 10 * area + variant;
const minePlaces = [
  [1, 14],
  [6, 12],
  [3, 9],
];

rows(
  tables.q_battleroyale_map,
  counting(CELLS).map(y => {
    const ring = (x: number) => Math.max(Math.abs(x - MIDDLE), Math.abs(y - MIDDLE));
    const layouts = counting(CELLS).map(x => layoutOf(areaByRing[ring(x)], (x + 2 * y) % 3));
    return { q_id: y + 1, ...numberedCells('q_grid', layouts) };
  }),
);

for (const area of [1, 2, 3, 4]) {
  for (const [variant, [poor, rich]] of minePlaces.entries()) {
    const levelOn = (tile: number) =>
      tile === poor ? 3 * area - 2 : tile === rich ? 3 * area - 2 + variant : 0;
    rows(
      tables.q_battleroyale_grid,
      counting(4).map(y => ({
        q_id: 1000 * layoutOf(area, variant) + y + 1,
        ...numberedCells(
          'q_block',
          counting(4).map(x => levelOn(4 * y + x)),
        ),
      })),
    );
  }
}

/** The monster group by which a replay knows the guards of a mine or a camp. */
export const guardGroup = (id: number) => 205_000 + id;

function guards(id: number, level: number, count: number): string {
  const models = counting(count).map(i => 1 + ((id + i) % 4));
  rows(q_mgroup, [{ q_id: guardGroup(id), q_monGroup: models.map(model => `${model},1`).join(';') }]);
  return models.map(model => `${model},${level},${40 * level}`).join(';');
}

rows(
  tables.q_battleroyale_mine,
  counting(12).map(i => ({
    q_id: 101 + i,
    q_lv: i + 1,
    q_collect: 150 + 30 * i,
    q_troops1: guards(101 + i, 2 + 2 * i, 2 + Math.floor(i / 4)),
    q_mine_icon: `jd_kuang_${1 + Math.floor(i / 3)}`,
    q_info_yoffset: 0,
  })),
);

/** The rogues and their buffs share these ids. */
export const ROGUES = [201, 202, 203];

rows(
  tables.q_battleroyale_buff_enemies,
  ROGUES.map((q_id, i) => ({
    q_id,
    q_troops1: guards(q_id, 6 + 2 * i, 3),
    q_enemies_building: `jd_liukou_${i + 1}`,
    q_enemies_icon: `jd_buff_${i + 1}`,
    q_icon_yoffset: -20,
  })),
);

rows(
  tables.q_battleroyale_buffs,
  ROGUES.map((q_id, i) => ({
    q_id,
    q_addType: ['1,0', '1,0', '0,1'][i],
    q_param: ['20,60', '25,75', '15,15'][i],
    q_buffType: i + 1,
    q_icon: ['boots', 'hammer', 'sword'][i],
    q_describe: 4001 + i,
    q_value_describe: 4101 + i,
  })),
);

const adornments = [
  ['jd_shaqiu', 256, 1],
  ['jd_shitou', 110, 2],
  ['jd_xianrenzhang', 120, 2],
  ['jd_caocong', 90, 1],
] as const;

rows(
  tables.q_battleroyal_adornlist,
  adornments.map(([q_adorn_icon, size, q_adorn_layer], i) => ({
    q_id: i + 1,
    q_adorn_icon,
    q_adorn_size: `${size},${size}`,
    q_adorn_layer,
  })),
);

/** The blocks cover the map's diamond, eight by eight. */
const BLOCK = { width: 2210, height: 1105, perSide: 8, adornments: 14 };
const blocks = counting(BLOCK.perSide ** 2);
const luck = chance(205);

rows(
  tables.q_battleroyal_mapblock,
  blocks.map(i => ({
    q_block_id: i + 1,
    q_block_position: `${(i % BLOCK.perSide) * BLOCK.width},${Math.floor(i / BLOCK.perSide) * BLOCK.height}`,
    q_block_size: `${BLOCK.width},${BLOCK.height}`,
  })),
);

rows(
  tables.q_battleroyal_blockadorn,
  blocks.flatMap(block =>
    counting(BLOCK.adornments).map(i => ({
      q_id: 100 * (block + 1) + i,
      q_block_id: block + 1,
      q_adorn_id: 1 + (i % adornments.length),
      q_adorn_position: [BLOCK.width, BLOCK.height].map(side => Math.floor(luck() * (side - 256))).join(),
      q_adorn_scale: 1,
      q_adorn_alpha: 1,
    })),
  ),
);
