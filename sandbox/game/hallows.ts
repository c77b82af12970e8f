/*
 * Keeps the hallows that each player owns and answers the requests that grow them, reset them and
 * hand them to troops. A growth request checks the record, pays the price and only then changes
 * it, so a refused step leaves it as it was. Levels rise up to the cap of the present stage, and
 * then a break is needed, which may unlock halos. Whatever goes on the wire passes through
 * `fieldsOf`, and troops refer to a hallow only by its model id.
 */
import { HallowsProtoManager } from '../../src/data/config/holyLand/hallowsProtoManager';
import { q_holyspirit } from '../../src/data/config/holyLand/hallowTables';
import * as wire from '../../src/protocol/holy';
import { HolyBean, HolyHaloBean } from '../../src/protocol/shownRecords';
import { ResGodTroopEditHolyMsg } from '../../src/protocol/troops';
import { SglZoneHolyInfo } from '../../src/protocol/zoneRecords';
import { HALLOW_DUST, HALO_SPARK, REFINING_OIL } from '../content/hallows';
import { playerButton } from './buttons';
import { on, type Turn } from './handlers';
import { keep, type Player } from './player';
import { refuse, refused } from './refuse';
import { forVeteran } from './veteran';
import { award, pay, stock } from './wallet';

interface Hallow {
  level: number;
  stage: number;
  /**
   * Refinements done. They all cost the same, so this number is enough to work out what they took.
   */
  count: number;
  /**
   * Rises by meeting conditions, without a price, so a reset has nothing to return for it.
   */
  spirit: number;
  /** Levels of those that are unlocked. */
  halos: Record<number, number>;
}

const tables = HallowsProtoManager.Instance;
/**
 * By model id. An id without an entry is a hallow that the player doesn't own.
 */
const hallows = keep('hallows', () => ({}) as Record<number, Hallow | undefined>);
/** The hallow of each troop. */
export const carriedHallows = keep('carriedHallows', () => ({}) as Record<number, number | undefined>);

/**
 * Halos aren't passed in but follow from the stage: at stage 2 it has those of all break rows up
 * to 2, each at level 1.
 */
function grown(id: number, level = 1, stage = 0): Hallow {
  const hallow = { level, stage, count: 0, spirit: 0, halos: {} };
  unlockHalos(id, hallow);
  return hallow;
}

/**
 * `q_unlock_halo` counts from 1, so 1 picks the first id of the hallow's halos, and a row without
 * it opens none. All rows up to the stage are gone through again each time; `??=` keeps the levels
 * that halos have already reached.
 */
function unlockHalos(id: number, hallow: Hallow): void {
  for (const { q_id, q_unlock_halo } of tables.holyrelic_break)
    if (q_unlock_halo && q_id <= hallow.stage) hallow.halos[tables.get_haloIds(id)[q_unlock_halo - 1]] ??= 1;
}

const fieldsOf = (modelId: number, { level, stage, count, spirit, halos }: Hallow) => ({
  modelId,
  level,
  stage,
  count,
  spiritLvl: spirit,
  halos: Object.entries(halos).map(([halo, level]) => new HolyHaloBean({ modelId: Number(halo), level })),
});

/** A hallow that nobody owns, for made-up opponents. */
export const newZoneHallow = (id: number, level: number, stage: number) =>
  new SglZoneHolyInfo(fieldsOf(id, grown(id, level, stage)));

/** The hallow of a troop as its opponents see it; hallow 0 for none. */
export function zoneHallow(player: Player, troop: number): SglZoneHolyInfo {
  const id = carriedHallows(player)[troop] ?? 0;
  const hallow = hallows(player)[id];
  return new SglZoneHolyInfo(hallow ? fieldsOf(id, hallow) : {});
}

/** What the hallow of a troop adds to its power. */
export function hallowPower(player: Player, troop: number): number {
  const hallow = zoneHallow(player, troop);
  // A hallow whose spirit level has no row simply gets no power from it.
  const spirit = tables.get_q_holyspirit(hallow.spiritLvl);
  return hallow.modelId ? tables.powerOf(hallow) + (spirit?.q_power ?? 0) : 0;
}

export function unlockHallow({ player, send }: Turn, holyModelId: number): void {
  // An owned hallow is left alone, since a new record would wipe out its growth.
  if (hallows(player)[holyModelId] || !tables.get_holyrelic(holyModelId)) return;
  hallows(player)[holyModelId] = grown(holyModelId);
  send(new wire.ResHolyUnlockMsg({ holyModelId }));
}

/** A step without a price is beyond the top. */
const payFor = (turn: Turn, price: string | undefined) => (price ? pay(turn, price) : refused(turn));
/**
 * The cap is that of the present stage: with a `q_maxLv` of 10, level 9 can still rise and level
 * 10 needs a break. A stage without a row has cap 0, which stops levelling, and the break then
 * fails for want of a price.
 */
const isAtItsCap = ({ level, stage }: Hallow) => level >= (tables.get_holyrelic_break(stage)?.q_maxLv ?? 0);

on(wire.ReqHolyInfoMsg, ({ player, send }) => {
  const holies = Object.entries(hallows(player)).map(
    ([id, hallow]) => new HolyBean(fieldsOf(Number(id), hallow!)),
  );
  send(new wire.ResHolyInfoMsg({ holies }));
});

on(wire.ReqHolyUpgradeMsg, (turn, { holyModelId }) => {
  const hallow = hallows(turn.player)[holyModelId];
  if (!hallow || isAtItsCap(hallow)) return refuse(turn);
  // The row of the present level holds the price of the next one. The level rises inside the
  // reply, so the client gets the new number.
  if (payFor(turn, tables.get_holyrelic_level(hallow.level)?.q_cost))
    turn.send(new wire.ResHolyUpgradeMsg({ holyModelId, level: ++hallow.level }));
});

on(wire.ReqHolyUpStageMsg, (turn, { holyModelId }) => {
  const hallow = hallows(turn.player)[holyModelId];
  if (!hallow || !isAtItsCap(hallow)) return refuse(turn);
  if (!payFor(turn, tables.get_holyrelic_break(hallow.stage)?.q_cost)) return;
  hallow.stage++;
  // Has to follow the raised stage, or the halo of the new stage would stay locked until the next
  // break.
  unlockHalos(holyModelId, hallow);
  turn.send(new wire.ResHolyUpStageMsg({ holyModelId, stage: hallow.stage }));
});

on(wire.ReqHolyRefineMsg, (turn, { holyModelId }) => {
  const hallow = hallows(turn.player)[holyModelId];
  if (!hallow || hallow.count >= tables.maxRefineCount(hallow.level)) return refuse(turn);
  if (pay(turn, tables.q_cost_item.join(';')))
    turn.send(new wire.ResHolyRefineMsg({ holyModelId, count: ++hallow.count }));
});

on(wire.ReqHaloUpdateMsg, (turn, { holyModelId, haloModelId }) => {
  const halos = hallows(turn.player)[holyModelId]?.halos;
  if (!halos) return refuse(turn);
  if (payFor(turn, tables.get_holyrelic_halo(haloModelId, halos[haloModelId])?.q_cost))
    turn.send(new wire.ResHaloUpdateMsg({ holyModelId, haloModelId, level: ++halos[haloModelId] }));
});

on(wire.ReqHolySpiritActiveMsg, (turn, { holyModelId }) => {
  const hallow = hallows(turn.player)[holyModelId];
  const next = hallow && tables.get_q_holyspirit(hallow.spirit + 1);
  // Levels count together over all halos: two halos at 3 and 2 meet a `q_halo_lv` of 5.
  const haloLevels = Object.values(hallow?.halos ?? {}).reduce((sum, level) => sum + level, 0);
  if (
    next &&
    hallow.level >= next.q_skill_lv &&
    haloLevels >= next.q_halo_lv &&
    hallow.count >= next.q_refine_lv
  )
    turn.send(new wire.ResHolySpiritActiveMsg({ holyModelId, level: ++hallow.spirit }));
  else refuse(turn);
});

/** Gives back all that was spent on it. */
on(wire.ReqHolyResetMsg, (turn, { holyModelId }) => {
  const hallow = hallows(turn.player)[holyModelId];
  if (!hallow) return refuse(turn);
  // Nothing records what was spent, so it is worked out from the growth. Each row pays for the
  // step that leaves it: level 4 gives back rows 1 to 3, stage 2 gives back rows 0 and 1, and a
  // halo at 3 its rows 1 and 2. A change to how a step is priced must be made here too.
  const spent: (string | undefined)[] = Array(hallow.count).fill(tables.q_cost_item.join(';'));
  for (let level = 1; level < hallow.level; level++) spent.push(tables.get_holyrelic_level(level)?.q_cost);
  for (let stage = 0; stage < hallow.stage; stage++) spent.push(tables.get_holyrelic_break(stage)?.q_cost);
  for (const [halo, reached] of Object.entries(hallow.halos))
    for (let level = 1; level < reached; level++)
      spent.push(tables.get_holyrelic_halo(Number(halo), level)?.q_cost);
  // Missing prices are dropped first, as they would leave empty parts in the joined text.
  award(turn, spent.filter(Boolean).join(';'));
  // Stays owned but starts anew at level 1 and stage 0. Troops that carry it keep it, as they hold
  // only the id.
  hallows(turn.player)[holyModelId] = grown(holyModelId);
  turn.send(new wire.ResHolyResetMsg({ holyModelId }));
});

on(wire.ReqGodTroopEditHolyMsg, ({ player, send }, { index, holyModelId }) => {
  const carried = carriedHallows(player);
  // Asking for the hallow that the troop already carries takes it off, and so does an id that the
  // tables don't know.
  const putsOn = carried[index] !== holyModelId && !!tables.get_holyrelic(holyModelId);
  carried[index] = putsOn ? holyModelId : 0;
  send(new ResGodTroopEditHolyMsg({ index, holyModelId, state: putsOn ? 1 : 0 }));
});

const MATERIALS = `${HALLOW_DUST},900;${HALO_SPARK},120;${REFINING_OIL},80`;

/** The strongest has a red point while it can grow. */
function fullGrown(id: number): Hallow {
  const hallow = grown(id, tables.max_skill_level, tables.max_grade_level);
  for (const halo of Object.keys(hallow.halos))
    hallow.halos[Number(halo)] = tables.get_max_halo_lv(Number(halo));
  // The number of rows serves as the top spirit level, which holds while they are numbered from 1
  // without gaps.
  return { ...hallow, count: tables.maxRefineCount(hallow.level), spirit: q_holyspirit.size() };
}

// One half grown, one before a break, one at its top, and one yet to be found.
forVeteran(turn => {
  Object.assign(hallows(turn.player), {
    1: { ...grown(1, 12, 2), count: 6 },
    2: grown(2, 5),
    3: fullGrown(3),
  });
  stock(turn, MATERIALS);
});

playerButton('Give', 'A hallow, and what it grows with', turn => {
  // Once all are owned this falls back to 0, the id for no hallow; the materials come in either
  // case.
  unlockHallow(turn, tables.holyIds.find(id => !hallows(turn.player)[id]) ?? 0);
  stock(turn, MATERIALS);
});
