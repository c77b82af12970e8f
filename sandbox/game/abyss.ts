/*
 * Answers the client's messages about a tower of floors in several zones: torches, fights, sweeps,
 * bought sweeps, stage rewards and rankings. What a player has reached is kept in one record, and
 * the handlers get at it through `today` and `torchesOf`, which first bring it up to the present.
 * A fight is prepared with functions for its start, judgement and win, and only the win changes
 * the progress. Sweeps and stage rewards then depend on the highest floor passed.
 */
import {
  AbyssProtoManager,
  q_abyss_buff,
  q_abyss_element,
} from '../../src/data/config/copies/abyssProtoManager';
import { monstersOf } from '../../src/data/config/copyAllProtoManager';
import { NO_LIMIT, q_vip } from '../../src/data/config/vipProtoManager';
import { HOUR } from '../../src/framework/utils/durations';
import { GetNumArray } from '../../src/framework/utils/text';
import * as wire from '../../src/protocol/abyss';
import { ResSglZoneCountDownMsg } from '../../src/protocol/zoneFight';
import { FIRST_TROOP, FREE_TORCHES } from '../content/abyss';
import { DIAMONDS } from '../content/items';
import { zoneId as zoneNamed } from '../content/zones';
import type { Side } from '../referee';
import { dropOf, paySweep, priceOfPurchases } from './dailyCopy';
import { beganToday, endFight, prepareFight } from './fights';
import { on, type Turn } from './handlers';
import { readyTroop } from './heroes';
import { recordMatch, sideOf } from './matches';
import { roleOf } from './people';
import { keep, type Player, passedSince } from './player';
import { refuse } from './refuse';
import { forVeteran } from './veteran';
import { award, pay } from './wallet';

const MAIN_TOWER = zoneNamed('copyChasm');
const FIGHT_SECONDS = 90;
const BuffTarget = { heroes: 1, monsters: 2 } as const;

const tables = AbyssProtoManager.Instance;

/**
 * The counts from `entercnt` to `buyTimes` hold for one day, while `passedfloor` and `stageReward`
 * stay for good.
 */
const newZone = () => ({
  day: 0,
  entercnt: 0,
  sweepedcnt: 0,
  buyTimes: 0,
  passedfloor: 0,
  stageReward: [] as number[],
});
const abyss = keep('abyss', () => ({
  zones: {} as Record<number, ReturnType<typeof newZone>>,
  /** By the parameter that holds their price. */
  torches: {} as Record<number, { count: number; since: number }>,
}));

/** The floor of the main tower, or the best of the other zones. */
export function rankedFloor(player: Player, inElements: boolean): number {
  const counted = Object.entries(abyss(player).zones).filter(
    ([id]) => (Number(id) !== MAIN_TOWER) === inElements,
  );
  // The 0 stands for a player without such a zone, as the maximum of nothing would be -Infinity.
  return Math.max(0, ...counted.map(([, zone]) => zone.passedfloor));
}

/** The monsters of "group,level,factor". */
export function monsterSide(text: string): Side {
  const [group, level, factor] = text.split(',').map(Number);
  return { monsters: monstersOf(group).map(model => ({ model, level, factor })) };
}

/**
 * Gives the kept object itself, so callers change the record through it. Someone with 7 floors
 * passed and 2 sweeps made has 7 and 0 on the next day.
 */
function today({ player, world: { day } }: Turn, zoneId: number) {
  const { zones } = abyss(player);
  zones[zoneId] ??= newZone();
  if (zones[zoneId].day !== day)
    Object.assign(zones[zoneId], { day, entercnt: 0, sweepedcnt: 0, buyTimes: 0 });
  return zones[zoneId];
}

/**
 * The third zone of the table has troop `FIRST_TROOP + 2`. A row put in between would therefore
 * shift the troops of all zones behind it.
 */
const troopFor = (zoneId: number) =>
  FIRST_TROOP + q_abyss_element.values().findIndex(({ q_id }) => q_id === zoneId);

/**
 * All zones but these two share kind 1001, and thus one stock of torches. The number is also the
 * parameter with the price.
 */
const torchKind = (zoneId: number) => ({ [MAIN_TOWER]: 1, [zoneNamed('copyChasm6')]: 3001 })[zoneId] ?? 1001;

function torchesOf({ player, world }: Turn, zoneId: number) {
  const { torches } = abyss(player);
  const now = world.now();
  torches[torchKind(zoneId)] ??= { count: FREE_TORCHES, since: now };
  const own = torches[torchKind(zoneId)];
  // Only whole hours count. After two and a half, `grown` is 2 and `since` moves on by two hours,
  // so the half hour isn't lost.
  const grown = Math.floor(passedSince(own, 'since', now) / HOUR);
  // Growth stops at `FREE_TORCHES`, but bought torches may lie above it. If that were 10, then 8
  // torches and 3 hours would make 10, while 14 would stay 14.
  own.count = Math.max(own.count, Math.min(own.count + grown, FREE_TORCHES));
  // With a full stock the clock starts anew, so time spent full can't be saved up for later.
  own.since = own.count >= FREE_TORCHES ? now : own.since + grown * HOUR;
  return own;
}

on(wire.ReqAbyssSglzoneTorchInfoMsg, (turn, { zoneMId }) => {
  const { count: torchCnt, since } = torchesOf(turn, zoneMId);
  // `torchesOf` has just taken off the whole hours, so what remains is at most one hour. 30
  // seconds before the next torch this gives 30, and 0 when the stock is full.
  const freeTorchRecSec = torchCnt < FREE_TORCHES ? Math.ceil((since + HOUR - turn.world.now()) / 1000) : 0;
  turn.send(
    new wire.ResAbyssSglzoneTorchInfoMsg({
      torchInfo: new wire.AbyssTorchInfo({ zoneMId, torchCnt, freeTorchRecSec }),
    }),
  );
});

on(wire.ReqAbyssSglPanelInfoMsg, turn => {
  const abyssFBInfo = q_abyss_element
    .values()
    .map(({ q_id: zoneId }) => new wire.AbyssFBInfo({ ...today(turn, zoneId), zoneId }));
  turn.send(new wire.ResAbyssSglPanelInfoMsg({ abyssFBInfo }));
});

on(wire.ReqBuyTorchMsg, (turn, { zoneMId, count }) => {
  // The count is checked before paying, since a negative one would take torches away.
  if (count < 1 || !pay(turn, `${DIAMONDS},${tables.getParam(torchKind(zoneMId))}`, count)) return;
  torchesOf(turn, zoneMId).count += count;
});

// Only a win burns a torch and counts as a fight.
on(wire.ReqJoinAbyssSglMsg, (turn, { zoneId, qId: floor }) => {
  const row = tables.getAbyssZoneProto(zoneId, floor);
  const { passedfloor } = today(turn, zoneId);
  // Floors go strictly in order: after floor 6 only 7 is open. Beyond the last floor there is no
  // row.
  if (!row || floor !== passedfloor + 1) return refuse(turn);
  // The client offers one.
  if (torchesOf(turn, zoneId).count < 1) return;
  // Asks for the zone again, because the day may have changed during the fight, and the old counts
  // must be cleared before `entercnt` grows.
  const win = () => {
    const zone = today(turn, zoneId);
    zone.passedfloor = floor;
    if (beganToday(turn)) zone.entercnt++;
    torchesOf(turn, zoneId).count--;
    return `${dropOf(row.q_first_reward)};${dropOf(row.q_reward)}`;
  };
  const judge = () => {
    // Ids without a row in the table drop out here.
    const buffs = GetNumArray(row.q_buffid).flatMap(id => q_abyss_buff.get(id) ?? []);
    const skillsOf = (target: number) =>
      buffs.filter(buff => buff.q_targetType === target).map(buff => buff.q_skills);
    // The troop is looked up when the fight is judged, not when it is prepared.
    const sides = {
      attacker: [{ ...sideOf(turn.player, troopFor(zoneId)), skills: skillsOf(BuffTarget.heroes) }],
      defender: [{ ...monsterSide(row.q_monster), skills: skillsOf(BuffTarget.monsters) }],
    };
    const { isWon, recordId } = recordMatch(turn.world, { zone: zoneId, place: floor, ...sides });
    return { isWon, facts: { recordId, skip: 1 } };
  };
  const begin = () => [new ResSglZoneCountDownMsg({ countDown: FIGHT_SECONDS })];
  prepareFight(turn, { zone: zoneId, place: floor, begin, win, judge, namesHeroes: true, advises: true }, [
    readyTroop(turn, troopFor(zoneId)),
  ]);
});

on(wire.ReqWinAbyssSglMsg, turn => endFight(turn, true));

on(wire.ReqSweepAbyssSglMsg, (turn, { zoneId, qId: floor }) => {
  const zone = today(turn, zoneId);
  // With 2 free sweeps and 1 bought, the third passes (2 < 3) and the fourth is refused.
  const allowed = (q_vip.get(turn.player.vip)?.q_free_sweep_abyss ?? 0) + zone.buyTimes;
  if (floor > zone.passedfloor || zone.sweepedcnt >= allowed) return refuse(turn);
  zone.sweepedcnt++;
  paySweep(turn, zoneId, dropOf(tables.getReward(zoneId, floor)));
});

on(wire.ReqAbyssSglBuyTimesMsg, (turn, { zoneId, buyTimes: count }) => {
  const zone = today(turn, zoneId);
  const limit = q_vip.get(turn.player.vip)?.q_buyAbyss ?? 0;
  // At a limit of 5 with 3 bought, 2 more pass and 3 are refused as a whole. Without a row for the
  // VIP level the limit is 0.
  if (count < 1 || (limit !== NO_LIMIT && zone.buyTimes + count > limit)) return refuse(turn);
  // The price depends on how many were bought before, so `buyTimes` may grow only after paying.
  if (!pay(turn, priceOfPurchases(zoneId, zone.buyTimes, count))) return;
  zone.buyTimes += count;
  turn.send(new wire.ResAbyssSglBuyTimesMsg({ zoneId, buyTimes: zone.buyTimes }));
});

on(wire.ReqAbyssSglStageRewardMsg, (turn, { zoneId, qid }) => {
  const zone = today(turn, zoneId);
  const stage = tables.getStageRewards(zoneId).find(row => row.q_floor === qid);
  // The names mislead: `q_floor` is the number by which a stage is asked for and remembered, and
  // `q_id` is the floor that must be passed.
  if (!stage || stage.q_id > zone.passedfloor || zone.stageReward.includes(qid)) return refuse(turn);
  zone.stageReward.push(qid);
  award(turn, dropOf(stage.q_stage_reward));
  turn.send(new wire.ResAbyssSglStageRewardMsg({ zoneId, qid }));
});

// The fastest, then the weakest of the neighbours who have come so far.
on(wire.ReqAbyssSglzonePassInfoMsg, ({ world, send }, { zoneMId, zoneSubMId: floor }) => {
  // Floor 10 gives 30 and 14000. The place in this list is also `infoFlg`, so the first neighbour
  // gets the first value.
  const values = [20 + floor, 1400 * floor];
  const passMsgInfo = world.neighbours
    .filter(one => one.level >= floor)
    .slice(0, values.length)
    .map(
      (one, infoFlg) =>
        new wire.AbyssRolePassMsgInfo({ role: roleOf(one), infoFlg, values: [String(values[infoFlg])] }),
    );
  send(new wire.ResAbyssSglzonePassInfoMsg({ zoneMId, zoneSubMId: floor, passMsgInfo }));
});

forVeteran(turn => {
  // Takes `q_floor`, as the handler of stage rewards does, so these three count as already
  // collected.
  const taken = tables
    .getStageRewards(MAIN_TOWER)
    .slice(0, 3)
    .map(stage => stage.q_floor);
  Object.assign(today(turn, MAIN_TOWER), { passedfloor: 22, stageReward: taken });
  today(turn, zoneNamed('copyChasm1')).passedfloor = 6;
});
