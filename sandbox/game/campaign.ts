import { q_exped_target_reward, q_expedition_stage } from '../../src/data/config/campaignTables';
import { DropOutManager } from '../../src/data/config/copies/dropOutManager';
import { q_god_debris } from '../../src/data/config/godLookTables';
import { q_expedition_mon_build, q_hook_mon_build } from '../../src/data/config/monsterTables';
import { MINUTE } from '../../src/framework/utils/durations';
import { numberPairs } from '../../src/framework/utils/text';
import {
  ExpedDropInfo,
  ReqExpedGetStageIdMsg,
  ReqExpedTargetRewardMsg,
  ReqExpedWinMsg,
  ReqExpedWinWaveMsg,
  ReqJoinExpedFBMsg,
  ResExpedDropsMsg,
  ResExpedGetStageIdMsg,
  ResExpedHookChangeMsg,
  ResExpedStageIdChangeMsg,
  ResExpedTargetInfosMsg,
  ResExpedTargetRewardMsg,
  ResJoinExpedFBMsg,
} from '../../src/protocol/expedition';
import { SglDropMsgInfo } from '../../src/protocol/itemRecords';
import { EXPERIENCE, GOLD, HERO_EXPERIENCE } from '../content/items';
import { zoneId } from '../content/zones';
import { badge } from './badges';
import { playerButton } from './buttons';
import { endFight, type Fight, prepareFight } from './fights';
import { opensWhile } from './functions';
import { on, onEnter, onReport, type Turn } from './handlers';
import { camp, MAIN_TROOP, oneOfEachKind, troopOf } from './heroes';
import { keep, type Player, passedSince } from './player';
import { judgeBoss } from './skippedBoss';
import { forVeteran } from './veteran';
import { award } from './wallet';

const ENTERED = 1;
const AT_ONCE = 1;
const NO_STAGE = -1;
const PIECES = 5;
export const BOSS_TROOPS = [MAIN_TROOP, 136, 137];

/** How many stages were won, and when the player first tried the next. */
const campaign = keep('campaign', () => ({ won: 0, firstTry: 0 }));
/** The rewards for coming far that the player has taken. */
const claimed = keep('campaignRewards', () => ({ ids: [] as number[] }));

/** The stage to fight for, the stage where the troop waits meanwhile, and the last one that was won. */
export function stages(player: Player) {
  const all = q_hook_mon_build.keys();
  const { won } = campaign(player);
  const done = all[won - 1] ?? 0;
  return { next: all[won] ?? NO_STAGE, waiting: done || all[0], done };
}

/** Where the troop of a player waits and earns. */
export const waitingStage = (player: Player) => stages(player).waiting;

/** The last stage that a player has won, 0 for none. */
export const doneStage = (player: Player) => stages(player).done;

/** How many bosses a player has beaten, if none is left that he could face. */
export const allBossesBeaten = (player: Player) =>
  stages(player).next === NO_STAGE ? campaign(player).won : 0;

function minutesStuck({ player, world }: Turn): number {
  const own = campaign(player);
  return own.firstTry ? Math.floor(passedSince(own, 'firstTry', world.now()) / MINUTE) : 0;
}

on(ReqExpedGetStageIdMsg, turn => {
  const { player, send } = turn;
  const stagnateTime = minutesStuck(turn);
  const { next, waiting, done } = stages(player);
  send(new ResExpedGetStageIdMsg({ nStageId: next, nHookStageId: waiting, doneStageId: done, stagnateTime }));
});

on(ReqJoinExpedFBMsg, (turn, { fightType }) => {
  const { next } = stages(turn.player);
  if (next === NO_STAGE) return;
  campaign(turn.player).firstTry ||= turn.world.now();
  prepareFight(
    turn,
    bossFight(turn, next),
    BOSS_TROOPS.slice(0, q_expedition_mon_build.get(next)?.q_troopNum),
  );
  if (fightType === AT_ONCE) turn.send(new ResJoinExpedFBMsg({ state: ENTERED }));
});

/** What the stage promises, with more pieces of its hero. */
const guardedAt = (stage: number) =>
  DropOutManager.Instance.getDropShow(q_expedition_stage.get(stage)?.q_hookItemDrop ?? 0)
    .map(([id, count]) => `${id},${q_god_debris.find(id) ? PIECES : count}`)
    .join(';');

export function bossFight(turn: Turn, stage: number): Fight {
  const { player, send } = turn;
  const { won } = campaign(player);
  // About what the levels cost that five heroes need for the bosses to come.
  const spoils = `${GOLD},${3500 + 450 * won};${HERO_EXPERIENCE},${600 + 4 * won ** 2};${guardedAt(stage)}`;
  const monDropList = numberPairs(spoils).map(([modelId, num]) => new SglDropMsgInfo({ modelId, num }));
  return {
    zone: zoneId('copyExped'),
    place: stage,
    begin: () => [new ResExpedDropsMsg({ allDropinfosList: [new ExpedDropInfo({ nWave: 1, monDropList })] })],
    judge: () => judgeBoss(turn, stage, BOSS_TROOPS, minutesStuck(turn)),
    win() {
      campaign(player).won++;
      campaign(player).firstTry = 0;
      const { next, waiting, done } = stages(player);
      send(
        new ResExpedStageIdChangeMsg({ nStageId: next, doneStageId: done }),
        new ResExpedHookChangeMsg({ nStageId: waiting }),
      );
      return `${EXPERIENCE},${60 + 40 * won};${spoils}`;
    },
  };
}

onReport(ReqExpedWinWaveMsg);
on(ReqExpedWinMsg, turn => endFight(turn, true));

// rewards for coming far

const dueRewards = (player: Player) =>
  q_exped_target_reward
    .values()
    .filter(({ q_id, q_need }) => q_need <= doneStage(player) && !claimed(player).ids.includes(q_id));

onEnter(({ player, send }) => send(new ResExpedTargetInfosMsg({ targetIds: claimed(player).ids })));

on(ReqExpedTargetRewardMsg, (turn, { targetId }) => {
  const due = dueRewards(turn.player).find(({ q_id }) => q_id === targetId);
  if (!due) return;
  claimed(turn.player).ids.push(targetId);
  award(turn, due.q_reward);
  turn.send(new ResExpedTargetRewardMsg({ targetId }));
});

const STAGE_REWARDS = 4002;
badge(STAGE_REWARDS, ({ player }) => dueRewards(player).length);
opensWhile(STAGE_REWARDS, ({ player }) => claimed(player).ids.length < q_exped_target_reward.keys().length);

/** The veteran is in the last chapter, and has left the last of his rewards lying. */
const STAGES_AHEAD = 6;

forVeteran(({ player }) => {
  campaign(player).won = q_hook_mon_build.keys().length - STAGES_AHEAD;
  claimed(player).ids = dueRewards(player)
    .slice(0, -1)
    .map(({ q_id }) => q_id);
});

/** His further troops share the half-grown heroes of whom the first has no twin. */
forVeteran(({ player }) => {
  const { troops } = camp(player);
  const taken = troopOf(player).map(hero => hero?.model);
  const ids = oneOfEachKind(player)
    .filter(({ model }) => !taken.includes(model))
    .map(hero => hero.id);
  const [, second, third] = BOSS_TROOPS;
  troops[second] = ids.slice(-6, -3);
  troops[third] = ids.slice(-3);
});

playerButton('Give', 'The way to the last boss', ({ player, send }) => {
  campaign(player).won = q_hook_mon_build.keys().length - 1;
  const { next, waiting, done } = stages(player);
  send(new ResExpedGetStageIdMsg({ nStageId: next, nHookStageId: waiting, doneStageId: done }));
});
