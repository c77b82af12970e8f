import { DAY_SECONDS } from '../../../framework/utils/durations';
import { numberPairs, split } from '../../../framework/utils/text';
import { clamp } from '../../../platform/clamp';
import type { BRTypeBuffsBean } from '../../../protocol/battleRoyale';
import {
  areaOfSetting,
  type BuffRow,
  q_battleroyal_transfer,
  q_battleroyale_buff_enemies,
  q_battleroyale_buffs,
  q_battleroyale_grid,
  q_battleroyale_main,
  q_battleroyale_map,
  q_battleroyale_mine,
  q_battleroyale_stage,
  Setting,
} from './tables';

// The rules of the battle royale on which client and server must agree. They read tables, and no state or clock.

export interface Tile {
  readonly x: number;
  readonly y: number;
}

/** Any id above these is a stage of play. */
export const Stage = { unknown: -10001, announced: -1, opening: 0 } as const;
export const CastleState = { out: 0, standing: 1, unfounded: 2 } as const;
export const AreaState = { open: 0, locked: 1, storm: 2 } as const;
export const PointType = { none: 0, castle: 1, mine: 2, rogue: 3 } as const;
export const Camp = { none: 0, own: 1, guild: 2, other: 3 } as const;
export const TroopJob = { defend: 0, send: 1, recall: 2 } as const;
/** The `flg` of a troop's task. */
export const TaskKind = { marching: 0, mining: 1, helping: 2, defending: 3, fighting: 4, idle: 10 } as const;
export const RankFlag = { score: 0, guilds: 1, situation: 2, guildSituation: 3 } as const;
/** All are in per cent. */
export const BuffType = { marching: 1, mining: 2, might: 3 } as const;
/** The `flg` of a change on the map. */
export const ViewChange = {
  castle: 20,
  owner: 21,
  guild: 22,
  defence: 23,
  move: 24,
  occupier: 26,
  troop: 29,
  rogue: 36,
  mineDetail: 101,
} as const;
/** The `flg` of a change of the own castle. */
export const CastleChange = {
  resource: 10,
  help: 11,
  helpLeft: 12,
  move: 13,
  buff: 14,
  playInfos: 15,
} as const;
/** The keys of a player's statistics. */
export const PlayInfo = { mined: 1, plundered: 2, seconds: 4, kills: 5, eliminations: 6, score: 10 } as const;
/** The `way` of a change of crystal that the storm has taken. */
export const BY_STORM = 1;

export const parseNumbers = (text: string | null | undefined): number[] =>
  text ? text.split(',').map(Number) : [];
export const settingNumbers = (id: number): number[] => parseNumbers(q_battleroyale_main.get(id)?.q_value);

// Areas

export const OUTER_AREA = 1;

/** A rectangle of tiles; `x2` and `y2` lie just beyond it. */
export class BattleRoyaleArea {
  readonly x: number;
  readonly y: number;
  readonly width: number;
  readonly height: number;
  readonly x2: number;
  readonly y2: number;

  constructor(
    readonly id: number,
    readonly mainId: number,
  ) {
    [this.x = 0, this.y = 0, this.width = 0, this.height = 0] = settingNumbers(mainId);
    this.x2 = this.x + this.width;
    this.y2 = this.y + this.height;
  }

  holds(x: number, y: number): boolean {
    return x >= this.x && x < this.x2 && y >= this.y && y < this.y2;
  }
}

/** From the outside in. */
export const areas = q_battleroyale_main.derive(() =>
  [...areaOfSetting].map(([mainId, id]) => new BattleRoyaleArea(id, mainId)),
);

/** What lies beyond the map counts as the outer ring. */
export const getAreaId = (x: number, y: number): number =>
  areas().findLast(area => area.holds(x, y))?.id ?? OUTER_AREA;

export const isOnMap = ({ x, y }: Tile): boolean => areas()[0].holds(x, y);

// Stages: each big stage opens one more area, and the storm follows two areas behind.

const STORM_LAG = 2;
const FOUNDING_STAGE = 1;

export const bigStageOf = (stage: number): number => q_battleroyale_stage.get(stage)?.q_main_stage ?? 0;

/** The highest area under the storm, 0 for none. */
export const dangerLevel = (stage: number): number =>
  clamp(bigStageOf(stage) - STORM_LAG, 0, areaOfSetting.size);

export function getAreaState(area: number, stage: number): number {
  if (area <= dangerLevel(stage)) return AreaState.storm;
  return area > bigStageOf(stage) ? AreaState.locked : AreaState.open;
}

export const isOpenArea = (tile: Tile, stage: number): boolean =>
  isOnMap(tile) && getAreaState(getAreaId(tile.x, tile.y), stage) === AreaState.open;

export const isCanCreateBaseStage = (stage: number): boolean => bigStageOf(stage) === FOUNDING_STAGE;

/** Seconds from the start of play to the end of a big stage. */
export const bigStageEnd = (bigStage: number): number =>
  q_battleroyale_stage
    .values()
    .reduce((sum, row) => sum + (row.q_main_stage <= bigStage ? row.q_startTime : 0), 0);

/** The first day of 1970 was a Thursday. */
const FIRST_WEEKDAY = 4;

/** Seconds until the weekly schedule starts a season, from a moment in seconds on the server's calendar. */
export function secondsToNextSeason(now: number): number {
  const [hour = 0, minute = 0] = split(q_battleroyale_main.get(Setting.timeOfDay)?.q_value, ':').map(Number);
  const week = 7 * DAY_SECONDS;
  const waits = settingNumbers(Setting.weekdays)
    .filter(weekday => weekday > 0)
    .map(weekday => (weekday - FIRST_WEEKDAY) * DAY_SECONDS + hour * 3600 + minute * 60 - now)
    .map(wait => ((wait % week) + week) % week);
  return waits.length ? Math.min(...waits) : 0;
}

// Marches and moves

/** In tiles. */
const Reach = { castle: 12, target: 10 };
const MS_PER_TILE = 2500;
export const MOVE_COOL_DOWN = 20_000;

export const tileDistance = (a: Tile, b: Tile): number => Math.hypot(a.x - b.x, a.y - b.y);
export const sameTile = (a: Tile, b: Tile): boolean => a.x === b.x && a.y === b.y;
export const canFightCastle = (own: Tile, castle: Tile): boolean => tileDistance(own, castle) <= Reach.castle;
export const canFightTarget = (own: Tile, target: Tile): boolean => tileDistance(own, target) <= Reach.target;

/** In milliseconds. The bonus is so many per cent more speed. */
export const marchDuration = (fromX: number, fromY: number, toX: number, toY: number, bonus = 0): number =>
  Math.round((Math.hypot(toX - fromX, toY - fromY) * MS_PER_TILE * 100) / (100 + bonus));

export const transferFrom = ({ x, y }: Tile) => q_battleroyal_transfer.get(getAreaId(x, y));

export const mayMoveTo = (from: Tile, to: Tile): boolean =>
  split(transferFrom(from)?.q_optional_area, ';').map(Number).includes(getAreaId(to.x, to.y));

/** Who has no guild has no allies. */
export const areAllies = (guild: bigint, other: bigint): boolean => guild !== 0n && guild === other;

// Mines, rogues and buffs

const FIRST_MINE_ID = 2_470_000_000_000n;
const STACKING = 1;

/** Mines never move, so their tile names them. */
export const mineIdAt = ({ x, y }: Tile): bigint => FIRST_MINE_ID + BigInt(x * 1000 + y);

export const getMineByLv = (level: number) => q_battleroyale_mine.values().find(mine => mine.q_lv === level);

export function getMapCfg(row: number, column: number): number {
  const layout = q_battleroyale_map.get(row)?.[`q_grid${column}`];
  if (layout === undefined) throw new Error('读取q_battleroyale_map错误');
  return layout;
}

export function getBlock(row: ReturnType<typeof q_battleroyale_grid.get>, column: number): number {
  const block = row?.[`q_block${column}`];
  if (block === undefined) throw new Error('读取q_battleroyale_grid错误');
  return block;
}

/** The level of the mine on a tile, 0 for none. */
export function mineLevelAt({ x, y }: Tile): number {
  const [width, height] = settingNumbers(Setting.bigGridSize);
  const layout = getMapCfg(Math.floor(y / height) + 1, Math.floor(x / width) + 1);
  const block = getBlock(q_battleroyale_grid.get(1000 * layout + (y % height) + 1), (x % width) + 1);
  return block >= 1 && block <= settingNumbers(Setting.maxMineLv)[0] ? block : 0;
}

export interface Monster {
  modelId: number;
  level: number;
  fightPower: number;
}

/** Troop 1, 2 or 3 of a mine, or of a rogue camp. */
export function getMonstersByIndex(id: number, type: number, troop: number): Monster[] {
  const row = (type === PointType.mine ? q_battleroyale_mine : q_battleroyale_buff_enemies).get(id);
  const troops = [row?.q_troops1, row?.q_troops2, row?.q_troops3];
  return numberPairs(troops[troop - 1]).map(([modelId, level, fightPower = 0]) => ({
    modelId,
    level,
    fightPower,
  }));
}

/** The troop that stands in front. */
export const getMonsters = (id: number, type: number): Monster[] => getMonstersByIndex(id, type, 1);

export function buffValue({ q_addType, q_param }: BuffRow, stacks: number): number {
  const [step = 0, cap = 0] = parseNumbers(q_param);
  return parseNumbers(q_addType)[0] === STACKING ? Math.min(step * stacks, cap) : step;
}

export function buffBonus(buffs: readonly BRTypeBuffsBean[], type: number): number {
  return buffs.reduce((sum, { buffMId, expiredTimes }) => {
    const row = q_battleroyale_buffs.get(buffMId);
    return row?.q_buffType === type ? sum + buffValue(row, expiredTimes.length) : sum;
  }, 0);
}

/** The least score of each grade, from the best down. */
const grades = [
  [3000, 'sss'],
  [2000, 'ss'],
  [1200, 's'],
  [600, 'a'],
  [200, 'b'],
] as const;

export const scoreGrade = (score: number): string => grades.find(([least]) => score >= least)?.[1] ?? 'c';
