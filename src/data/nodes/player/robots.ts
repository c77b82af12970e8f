/*
 * Finds the config row behind a robot and builds from it the same message that describes a real
 * player. The row comes from a table chosen by the kind of list; the entry from which the robot
 * was picked then overrules the row wherever it knows power, look or gods. `robotInfo` needs a
 * row, while `robotRow` may find none, so the lookup has to be checked before the message is
 * built.
 */
import type { ArenaRankDefGodInfo } from '../../../protocol/arena';
import { ResPlayerInfoMsg } from '../../../protocol/playerInfo';
import { RoleSimpleAttributeBean, RoleSimpleBean } from '../../../protocol/roleRecords';
import { DefenceGod } from '../../../protocol/shownRecords';
import {
  type Bot,
  nameOfBot,
  q_arena_bot,
  q_bot_base,
  q_bot_facade,
  q_botlv_attbase,
  q_ladder_bot,
  q_super_bot,
  q_voyage_bot,
} from '../../config/botTables';
import { q_god } from '../../config/godTables';
import { godForShow } from './godForShow';

/** The lists in which players meet robots. Any other number stands for the arena. */
export const RobotKind = { ladder: 2, extraRank: 3, voyage: 8 } as const;

/** The entry from which a player was picked. Each list tells something else about him. */
export interface PickedFrom {
  /** On the ladder a robot has a number of its own; players have 0. */
  botModelId?: number;
  /**
   * Taken as they are, ahead of `roleInfo.attributes` and `efacade`; no fight power is added to
   * them.
   */
  attributes?: RoleSimpleAttributeBean[];
  roleInfo?: { fightPower?: Power; attributes?: RoleSimpleAttributeBean[] };
  efacade?: RoleSimpleBean;
  /**
   * If it is there, even empty, it alone decides level and stars: a god it doesn't name is shown
   * with 0 of both. Only without it does the config tell them.
   */
  defGodInfo?: ArenaRankDefGodInfo[];
  // how strong his troop is
  teamFightPower?: Power;
  /**
   * Stands behind `teamFightPower` and before `power` when the troop's strength is looked up.
   */
  troopPower?: Power;
  power?: Power;
}
/**
 * The two can't be mixed in arithmetic, so a power from the list is only compared with 0 and
 * turned into text.
 */
type Power = number | bigint;

/**
 * Counted from 1, because the number is also the end of a column name, `q_god_bot_id1` to
 * `q_god_bot_id5`.
 */
const PLACES = [1, 2, 3, 4, 5] as const;
/**
 * The same number as `RoleCode.fightPower` in roleInfo.ts; the two must stay equal.
 */
const FIGHT_POWER = 15;

/** The row of a player who is a robot. */
export function robotRow(kind: number, playerId: bigint, from?: PickedFrom): Bot | undefined {
  if (kind === RobotKind.ladder) {
    const count = BigInt(q_ladder_bot.size());
    // A model id of 0 counts as none. Then the player's id is folded onto the table: with 50 rows,
    // 123n gives 23n. The check of `count` matters because a bigint modulo 0n throws.
    return q_ladder_bot.find(from?.botModelId || (count ? playerId % count : undefined));
  }
  if (kind === RobotKind.extraRank) return q_super_bot.find(playerId);
  if (kind === RobotKind.voyage) return q_voyage_bot.find(playerId);
  return q_arena_bot.find(playerId);
}

export function isRobot(kind: number, playerId: bigint, from?: PickedFrom): boolean {
  // On the ladder a row can be found for a real player's id too, since ids are folded onto the
  // table, so only a positive model id proves a robot. In the other lists the row itself is the
  // proof.
  return kind === RobotKind.ladder ? (from?.botModelId ?? 0) > 0 : !!robotRow(kind, playerId);
}

/** Makes up what the server would tell about a robot, were it a player. */
export function robotInfo(row: Bot, playerId: bigint, serverId: number, from: PickedFrom = {}) {
  // Without a known power the troop counts as five gods of the row's strength, however many places
  // are filled: 1000 gives 5000.
  const power = troopPower(from) ?? 5 * row.q_god_fightpower;
  return new ResPlayerInfoMsg({
    playerId,
    roleInfo: new RoleSimpleBean({
      roleId: playerId,
      serverId,
      attributes: facade(row, playerId, power, from),
    }),
    arenaGods: PLACES.flatMap(place => godAt(row, place, from) ?? []),
  });
}

function troopPower({ teamFightPower, troopPower, power, roleInfo }: PickedFrom): Power | undefined {
  // The first power above 0 wins, in this order. With `teamFightPower` 0 and `power` 800 the
  // result is 800; if none is above 0 it is undefined, and the caller falls back to the row.
  return [teamFightPower, troopPower, power, roleInfo?.fightPower].find(known => known && known > 0);
}

/**
 * An empty place gives undefined, which `robotInfo` drops from its list. The gods that remain may
 * be fewer than five, so each carries its own `troopPos`.
 */
function godAt(row: Bot, troopPos: number, { defGodInfo }: PickedFrom): DefenceGod | undefined {
  const modelId = q_bot_base.find(row[`q_god_bot_id${troopPos}`])?.q_modelId;
  if (!modelId) return undefined;
  const met = defGodInfo?.find(god => god.godModelId === modelId);
  const { level, starCnt } = defGodInfo
    ? { level: met?.level ?? 0, starCnt: met?.godStarCnt ?? 0 }
    : strengthOf(row, modelId);
  // The power is the row's own for one god, even where the list told another one for the whole
  // troop.
  const godDetailInfo = godForShow(modelId, { level, starCnt, fightPower: row.q_god_fightpower });
  return new DefenceGod({ troopPos, godDetailInfo });
}

function strengthOf(row: Bot, modelId: number) {
  // A row without a strength id of its own, or with 0, is looked up by its level instead.
  const strength = q_botlv_attbase.find(row.q_god_botlv_att_id || row.q_botlv);
  const god = q_god.get(modelId);
  // Stars are kept between the god's first and highest number. With limits 3 and 10, a strength of
  // 12 gives 10 and one of 1 gives 3; a god missing from `q_god` gets 0.
  return {
    level: strength?.q_show_lv ?? row.q_god_botlv_att_id,
    starCnt: god ? Math.min(god.q_star_max, Math.max(god.q_initStar, strength?.q_god_star ?? 0)) : 0,
  };
}

/** The list's own entry knows best what the robot looks like. */
function facade(row: Bot, playerId: bigint, power: Power, from: PickedFrom): RoleSimpleAttributeBean[] {
  const known = from.attributes ?? from.roleInfo?.attributes;
  if (known) return known;
  if (!from.efacade) return invented(row, playerId, power);
  const { attributes } = from.efacade;
  // The power is written into the entry's own `efacade`, not into a copy. Looking for the
  // attribute first keeps a second call from adding it twice.
  const shown = attributes.find(attribute => attribute.type === FIGHT_POWER);
  if (shown) shown.value = String(power);
  else attributes.push(new RoleSimpleAttributeBean({ type: FIGHT_POWER, value: String(power) }));
  return attributes;
}

function invented(row: Bot, playerId: bigint, power: Power): RoleSimpleAttributeBean[] {
  const look = q_bot_facade.find(row.q_facade_id);
  const values: Record<number, unknown> = {
    1: playerId,
    2: nameOfBot(row),
    3: row.q_botlv_att_id,
    4: look?.q_avatarId ?? '',
    5: look?.q_gender ?? '',
    6: '',
    8: 1,
    14: '',
    [FIGHT_POWER]: power,
    16: look?.q_avatarFrameId ?? '',
    17: 1,
    18: -1,
  };
  // Types 1 to 18 in order. Those without a value above, such as 7 or 9, become '0', while an
  // empty text stays empty, because `??` replaces only null and undefined.
  return Array.from({ length: 18 }, (_, i) => {
    return new RoleSimpleAttributeBean({ type: i + 1, value: String(values[i + 1] ?? 0) });
  });
}
