/*
 * Answers the client's questions about the war from `report`, changes the player's own war record
 * when he cures, buys energy or claims, and moves his war along in `onTime`. Garrison pay gathers
 * in `war.box` until he collects it or the end of the war mails it. The time step pays first, then
 * closes a war he missed and begins the current one, and only then stores the new period and
 * stage. That order matters, because the earlier steps rely on the stored values of the last
 * visit.
 */
import * as tables from '../../../src/data/config/campWar/campArenaProtoMgr';
import { q_vip } from '../../../src/data/config/vipProtoManager';
import { OPERATIONS } from '../../../src/data/nodes/campWar/campGods';
import { CampUtil } from '../../../src/data/nodes/campWar/campUtil';
import { TroopIndex } from '../../../src/data/troops/troopIndex';
import { GlobalConst } from '../../../src/framework/utils/globalConst';
import { numberPairs } from '../../../src/framework/utils/text';
import * as wire from '../../../src/protocol/campWar';
import { SimpleItem } from '../../../src/protocol/itemRecords';
import { ResGodTroopSpecialMsg, SpecialGodTroop } from '../../../src/protocol/troops';
import { TaskKind } from '../../content/campWar';
import { DIAMONDS } from '../../content/items';
import { say } from '../../content/say';
import { timetable } from '../buttons';
import { on, onEnter, onSettle, onTime, type Turn } from '../handlers';
import { copyMainTroop } from '../heroes';
import { sendMail } from '../mail';
import { type Player, passedSince } from '../player';
import { refuse } from '../refuse';
import { forVeteran } from '../veteran';
import { award, give, pay } from '../wallet';
import * as report from './reports';
import * as state from './war';
import { front, OWN_CAMP, warOf } from './war';

// What the player asks of the war, his gods' cure and energy, his rewards, and the passing of time.

const { CampSetting } = tables;
const BEST_FIGHTERS = 3;

const warOver = {
  title: say('War of camps', 'Война лагерей'),
  text: say('The war is over. Here is your share.', 'Война окончена. Вот ваша доля.'),
};

/** Tells him what he can claim. */
function tellRewards(turn: Turn): void {
  const boxState = Number(warOf(turn).box.length > 0);
  turn.send(report.redPoints(turn), new wire.ResCrossSvsGetDefendRewardNotifyMsg({ boxState }));
}

on(wire.ReqCrossSvsInfoMsg, turn => turn.send(report.warInfo(turn)));
on(wire.ReqCrossSvsEnterMsg, turn => {
  // This flag lets `endWar` show the final panel even to a player who has done nothing in the war.
  front(turn.player).isWatching = true;
  tellRewards(turn);
});
on(wire.ReqCrossSvsLeaveMsg, ({ player }) => {
  front(player).isWatching = false;
});
onEnter(({ player }) => {
  // Clears a flag left over from a session that ended without the leave request.
  front(player).isWatching = false;
});

on(wire.ReqCrossSvsMyDefendTroopMsg, turn => turn.send(report.myTroops(turn)));
on(wire.ReqCrossSvsGetAttackAttributesMsg, turn =>
  turn.send(new wire.ResCrossSvsGetAttackAttributesMsg(report.abilities(turn))),
);
on(wire.ReqCrossSvsGetDefendAttributesMsg, turn =>
  turn.send(new wire.ResCrossSvsGetDefendAttributesMsg(report.abilities(turn))),
);
on(wire.ReqCrossSvsGetAttackCntMsg, turn =>
  turn.send(new wire.ResCrossSvsGetAttackCntMsg({ attackCnt: warOf(turn).deeds[TaskKind.attacks] })),
);
on(wire.ReqCrossSvsKillRankMsg, (turn, { rankType }) =>
  turn.send(new wire.ResCrossSvsKillRankMsg({ rankType, ...report.fighterRanks(turn) })),
);
on(wire.ReqCrossSvsLogMsg, turn =>
  turn.send(
    new wire.ResCrossSvsLogMsg({ eventLogList: warOf(turn).log.map(line => report.logRecord(turn, line)) }),
  ),
);
on(wire.ReqCrossSvsFightBackBuffMsg, turn => {
  const buff = Number(report.blessedCamp(turn) === OWN_CAMP);
  turn.send(new wire.ResCrossSvsFightBackBuffMsg({ buff }));
});
on(wire.ReqCrossSvsGetGuardCityInfosMsg, turn => {
  const guardInfos = report.guards(turn);
  // A visit counts only while patrols stand somewhere. With none, the client gets 0 and the
  // counter stays as it is.
  const enterCnt = guardInfos.length && ++warOf(turn).guardVisits;
  turn.send(new wire.ResCrossSvsGetGuardCityInfosMsg({ enterCnt, guardInfos }));
});

// cures

const revivalsOf = (turn: Turn, godId: bigint) =>
  new wire.CrossSvsGodReliveCnt({ godId, reliveCnt: state.timesIn(warOf(turn).revivals, godId) });

on(wire.ReqCrossSvsReviveGodListMsg, turn => {
  // A fight writes a record for each of its heroes, even one who comes out at full health, so
  // those at `maxHp` are left out here.
  const hurt = warOf(turn).wounds.filter(({ hp }) => hp < GlobalConst.maxHp);
  const gods = hurt.flatMap(wound => report.godInfo(turn, turn.player, wound));
  const counts = hurt.map(({ godId }) => revivalsOf(turn, godId));
  turn.send(
    new wire.ResCrossSvsReviveGodListMsg({
      attackGodList: gods.filter(({ godId }) => !state.isStationed(turn, godId)),
      defenseGodList: gods.filter(({ godId }) => state.isStationed(turn, godId)),
      attackGodsReliveCnt: counts,
      defenseGodsReliveCnt: counts,
    }),
  );
});

on(wire.ReqCrossSvsReviveMsg, (turn, { godIds, team, operType }) => {
  const war = warOf(turn);
  // The comparison with zero binds tighter than `===`: a revival picks only the fallen, and any
  // other operation only the wounded who still live. Ids that don't fit the operation are passed
  // over, and the request is refused if none remain.
  const cured = war.wounds.filter(
    ({ godId, hp }) => godIds.includes(godId) && hp <= 0 === (operType === OPERATIONS.revive),
  );
  if (!cured.length) return refuse(turn);
  // Heroes whose waiting time is over are cured free of charge. For the others the price depends
  // on how often that same hero has been cured in this war, so each is priced on his own before
  // the sum is paid.
  const price = cured
    .filter(wound => state.cureWait(turn.world, wound) > 0)
    .reduce(
      (sum, { godId }) =>
        sum + CampUtil.priceOf(CampSetting.revivePrices, state.timesIn(war.revivals, godId)),
      0,
    );
  // Nothing has changed up to here, so a failed payment leaves wounds and counts untouched.
  if (!pay(turn, `${DIAMONDS},${price}`)) return;
  war.wounds = war.wounds.filter(wound => !cured.includes(wound));
  // Free cures are recorded too and so count towards later prices. The push comes before the
  // answer, whose counts must include this cure.
  war.revivals.push(...cured.map(({ godId }) => godId));
  turn.send(
    new wire.ResCrossSvsReviveMsg({
      team,
      operType,
      godsReliveCnt: cured.map(({ godId }) => revivalsOf(turn, godId)),
    }),
  );
});

// energy

const purchasesLeft = (turn: Turn) =>
  (q_vip.find(turn.player.vip)?.q_buyCampPhysical ?? 0) - state.today(turn).bought;

on(wire.ReqCrossSvsGetGodPhysicalMsg, turn =>
  turn.send(new wire.ResCrossSvsGetGodPhysicalMsg(report.energies(turn))),
);
on(wire.ReqCrossSvsGetGodPhysicalCntMsg, turn =>
  turn.send(new wire.ResCrossSvsGetGodPhysicalCntMsg({ leftCnt: purchasesLeft(turn) })),
);
on(wire.ReqCrossSvsBuyGodPhysicalMsg, turn => {
  const today = state.today(turn);
  // Without spent energy there is nothing to restore, so the purchase is refused before any
  // payment.
  if (purchasesLeft(turn) <= 0 || !today.spent.length) return refuse(turn);
  if (!pay(turn, `${DIAMONDS},${CampUtil.priceOf(CampSetting.energyPrices, today.bought)}`)) return;
  today.bought++;
  // Gives one point back to each hero by dropping the first entry of his id: [7, 7, 9] becomes
  // [7], so hero 7 still lacks one and hero 9 none.
  today.spent = today.spent.filter((id, i, all) => all.indexOf(id) !== i);
  turn.send(new wire.ResCrossSvsUpdateGodPhysicalMsg(report.energies(turn)));
});

// rewards

on(wire.ReqCrossSvsActiveTaskMsg, turn =>
  turn.send(new wire.ResCrossSvsActiveTaskMsg({ taskList: report.tasks(turn) })),
);

on(wire.ReqCrossSvsTaskRewardMsg, (turn, { taskId }) => {
  if (!report.claimable(turn).some(task => task.taskId === taskId)) return refuse(turn);
  warOf(turn).claimed.push(taskId);
  award(turn, tables.q_camparena_task.get(taskId)!.q_awards);
  turn.send(new wire.ResCrossSvsTaskRewardMsg({ taskId }), report.redPoints(turn));
});

/**
 * Merges goods by id, in order of first appearance: ["5,10", "7,1;5,2"] becomes [[5, 12], [7, 1]].
 * Joining such pairs with ";" gives a goods string again.
 */
function summed(goods: readonly string[]): [id: number, count: number][] {
  const counts = new Map<number, number>();
  for (const [id, count] of numberPairs(goods.join(';'))) counts.set(id, (counts.get(id) ?? 0) + count);
  return [...counts];
}

on(wire.ReqCrossSvsGetDefendRewardMsg, turn => {
  // `splice(0)` reads and empties the box in one step, so the same pay can't be collected twice.
  const goods = summed(warOf(turn).box.splice(0));
  give(turn, goods.join(';'), { shownBy: wire.ResCrossSvsGetDefendRewardMsg });
  const items = goods.map(([itemModelId, num]) => new SimpleItem({ itemModelId, num: BigInt(num) }));
  turn.send(new wire.ResCrossSvsGetDefendRewardMsg({ items }));
});

function payGuards(turn: Turn): void {
  const war = warOf(turn);
  // Pay stops at the end of the war, even if the player comes back much later.
  const until = Math.min(turn.world.now(), state.endOf(war));
  for (const { city, troop } of state.ownTroops(turn)) {
    const interval = state.payInterval(turn.world, city);
    const times = Math.floor(passedSince(troop, 'paidUntil', until) / interval);
    if (times <= 0) continue;
    const { q_defprofit1, q_defprofit2 } = state.rowOf(city);
    const earned = numberPairs(`${q_defprofit1};${q_defprofit2}`).map(
      ([id, count]) => `${id},${count * times}`,
    );
    // Moves on by the paid intervals only, not to the present, so the remainder isn't lost. With
    // an interval of 10 minutes and 25 passed, two are paid and the last 5 minutes count next
    // time.
    troop.paidUntil += times * interval;
    // Merging keeps one "id,count" entry per item, however many payments come in.
    war.box = summed([...war.box, ...earned]).map(String);
    turn.send(new wire.ResCrossSvsGetDefendRewardNotifyMsg({ boxState: 1 }), report.cityChanged(turn, city));
  }
}

/** Who has taken part gets his prizes by mail, and sees the end wherever he is: the war may end during his last fight. */
function endWar(turn: Turn): void {
  const serverRank = report.campRanks(turn);
  const { killRank, myRank } = report.fighterRanks(turn);
  // The award rows are matched by position: the camp ranked first gets the first row, the second
  // the next.
  const forCamp =
    tables.q_camparena_season_award.values()[serverRank.findIndex(({ camp }) => camp === OWN_CAMP)];
  // Both ends of a range belong to it. A rank outside all of them earns no prize for place, hence
  // the empty string further down.
  const forPlace = tables.q_camparena_score_award
    .values()
    .find(({ q_begin, q_end }) => q_begin <= myRank.rank && myRank.rank <= q_end);
  const hasTakenPart = Object.keys(warOf(turn).deeds).length > 0;
  if (hasTakenPart) {
    const tasks = report.claimable(turn).map(({ taskId }) => taskId);
    // Marking the tasks and emptying the box keeps what is mailed here from being claimed again
    // afterwards.
    warOf(turn).claimed.push(...tasks);
    const unclaimed = [
      ...tasks.map(id => tables.q_camparena_task.get(id)!.q_awards),
      ...warOf(turn).box.splice(0),
    ];
    const prizes = summed([forCamp.q_awards, forPlace?.q_awards ?? '', ...unclaimed]);
    sendMail(turn, warOver.title, warOver.text, prizes.join(';'));
    tellRewards(turn);
  }
  if (hasTakenPart || front(turn.player).isWatching)
    turn.send(new wire.ResCrossSvsEndPanelInfoMsg({ serverRank, mvpRank: killRank.slice(0, BEST_FIGHTERS) }));
}

/** Heroes who hold a city can't be spent: for the client they stand in special troops. Those it was told of. */
const toldTroops = new WeakMap<Player, string>();
// A new session has been told nothing yet, so the next settling must send the troops again.
onEnter(({ player }) => void toldTroops.delete(player));
onSettle(turn => {
  if (!front(turn.player).war.start) return;
  const troops = state
    .ownTroops(turn)
    .map(({ troop: { godIds } }) => new SpecialGodTroop({ index: TroopIndex.campGarrison, godIds }));
  // The ids joined into one string serve as a fingerprint of the garrison. No troops give an empty
  // string, which equals the default below: a player without troops gets no message, but one who
  // has just lost his last troop does.
  const all = String(troops.map(({ godIds }) => godIds));
  if ((toldTroops.get(turn.player) ?? '') === all) return;
  toldTroops.set(turn.player, all);
  turn.send(new ResGodTroopSpecialMsg({ troops }));
});

// time

timetable('the war of camps', state.nextPeriodTime);

onTime(turn => {
  const own = front(turn.player);
  // He has never looked at it.
  if (!own.war.start) return;
  // Uses the period stored at the last visit. Pay must come first, because `endWar` mails the box
  // and `beginWar` starts another war.
  if (own.period > 0) payGuards(turn);
  if (own.war.start !== state.warStart(turn.world)) {
    // He was away when it ended.
    if (own.period > 0) endWar(turn);
    state.beginWar(turn);
  }
  const [period, stage] = [state.periodOf(turn.world), state.patrolStage(turn.world)];
  // A copy is needed, since the next line overwrites `own`. It is taken after `beginWar`, so the
  // comparisons see what that has left behind.
  const before = { ...own };
  Object.assign(own, { period, stage });
  if (stage !== before.stage)
    turn.send(new wire.ResCrossSvsUpdateGuardCityInfosMsg({ guardInfos: report.guards(turn) }));
  // A negative stored period is no real predecessor, so the new one is kept without being
  // announced.
  if (period === before.period || before.period < 0) return;
  turn.send(report.warInfo(turn), new wire.ResCrossSvsStageChangeMsg({ stage: period }));
  // Period 0 is the time without a war, so changing to it ends the one just fought. Its last pay
  // is already in the box from the start of this step.
  if (!period) endWar(turn);
});

forVeteran(({ player }) => {
  // An attack is refused without living heroes in this slot, so the veteran gets his main troop
  // there.
  copyMainTroop(player, TroopIndex.campAttack);
});
