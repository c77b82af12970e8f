import { expect, test } from 'vitest';
import { q_item } from '../../src/data/config/itemTables';
import { q_funcopen } from '../../src/data/config/qFuncopenProtoManger';
import { q_chaptertask, q_daily_task } from '../../src/data/config/tasks/taskTables';
import { AWARD_SCRIPT, TaskKind } from '../../src/data/nodes/tasks/taskData';
import { ALL_REWARDS } from '../../src/data/nodes/welfare/onlineRewards';
import { sum } from '../../src/framework/mathUtils';
import { seededRandom } from '../../src/framework/random';
import { HOUR, MINUTE } from '../../src/framework/utils/durations';
import { ReqGetOnlineRewardMsg } from '../../src/protocol/benefits';
import { ReqMChapterGetBoxRewardMsg } from '../../src/protocol/chapter';
import { ReqCommonScriptMsgMsg } from '../../src/protocol/commonScript';
import { ReqFastFightingResultMsg } from '../../src/protocol/fastFight';
import { ReqGodEquipOnekeyInlayMsg } from '../../src/protocol/godEquip';
import { ReqGodBreakMsg, ReqGodUpLvlMsg } from '../../src/protocol/gods';
import { ReqUseItemMsg } from '../../src/protocol/items';
import { ReqMailItemsMsg } from '../../src/protocol/mail';
import { ReqReceiveActivityRewardsMsg } from '../../src/protocol/tasks';
import type { WireMessage } from '../../src/protocol/wire';
import { testMachine, Visitor } from '../../test/visitor';
import { presents } from '../content/tutorial';
import { itemsOf } from './bag';
import { bossFight, stages } from './campaign';
import type { Turn } from './handlers';
import { camp, MAIN_TROOP } from './heroes';
import { World } from './index';
import { bossRounds } from './skippedBoss';
import { stock } from './wallet';

const GIFT = 5;
/** From these levels on the player sees where he may take them. */
const Opens = { timeGifts: 3, tasks: 3, quickFight: 5 };

/** A player's first hour, as the server sees it. */
class Newcomer {
  private readonly machine = { ...testMachine(), random: seededRandom(7) };
  private readonly visitor = new Visitor(new World(this.machine));
  private hasFoughtQuickly = false;

  constructor() {
    this.visitor.play('new');
    this.act(turn => stock(turn, Object.values(presents).join(';')));
  }

  get player() {
    return this.visitor.player;
  }
  private act(step: (turn: Turn) => void) {
    this.visitor.world.act(this.player, step);
  }
  private ask(...requests: WireMessage[]) {
    for (const request of requests) this.visitor.ask(request);
  }

  pass(ms: number) {
    this.machine.pass(ms);
  }

  takeGifts() {
    const { level } = this.player;
    this.ask(new ReqMailItemsMsg({ mailIds: [1n, 2n] }), new ReqMChapterGetBoxRewardMsg());
    if (level >= Opens.timeGifts) this.ask(new ReqGetOnlineRewardMsg({ qid: ALL_REWARDS }));
    if (level >= Opens.tasks) {
      const claim = { scriptId: AWARD_SCRIPT.id, scriptMethod: AWARD_SCRIPT.method };
      const claims = q_chaptertask.values().map(({ id }) => [String(TaskKind.chapter), String(id)]);
      this.ask(
        ...q_daily_task.keys().map(activityId => new ReqReceiveActivityRewardsMsg({ activityId })),
        ...claims.map(params => new ReqCommonScriptMsgMsg({ ...claim, params })),
      );
    }
    if (level >= Opens.quickFight && !this.hasFoughtQuickly) {
      this.hasFoughtQuickly = true;
      this.ask(new ReqFastFightingResultMsg());
    }
    const chests = itemsOf(this.player).filter(({ itemModelId }) => q_item.get(itemModelId)?.q_type === GIFT);
    this.ask(...chests.map(({ itemId, num }) => new ReqUseItemMsg({ itemId, num })));
  }

  /** Spends what he has on his five, on the weakest first. */
  growHeroes() {
    const troop = camp(this.player).heroes.slice(0, 5);
    const grown = () => sum(troop.map(({ level, breaks }) => level + breaks));
    for (let before = 0; before < grown(); ) {
      before = grown();
      for (const { id: godId } of troop.toSorted((a, b) => a.level - b.level))
        this.ask(new ReqGodUpLvlMsg({ godId, level: 1 }), new ReqGodBreakMsg({ godId }));
    }
    this.ask(...troop.map(({ id: godId }) => new ReqGodEquipOnekeyInlayMsg({ godId })));
  }

  /** Meets the next boss some times, and wins in the end. Gives the share of life that a fight leaves his heroes. */
  beatBoss(times = 5): number {
    const stage = stages(this.player).next;
    let left = 0;
    this.act(turn => {
      for (let i = 0; i < times; i++) {
        const [{ winner, survivors }] = bossRounds(turn, stage, [MAIN_TROOP], 0);
        const own = survivors.filter(({ teamID }) => teamID === 1);
        if (winner === 1) left += sum(own.map(({ hp, hpMax }) => hp / hpMax)) / 5 / times;
      }
      stock(turn, bossFight(turn, stage).win());
    });
    return left;
  }
}

/** What the bosses of the first land leave a player who takes all his gifts, from 1-1 on. */
function playFirstLand(newcomer: Newcomer, growsHeroes: boolean, bosses = 10): number[] {
  return Array.from({ length: bosses }, () => {
    newcomer.pass(4 * MINUTE);
    newcomer.takeGifts();
    if (growsHeroes) newcomer.growHeroes();
    return newcomer.beatBoss();
  });
}

test('the bosses of the first land are fights: whoever grows his heroes wins them, and nobody else', () => {
  const left = playFirstLand(new Newcomer(), true).slice(2, 9);
  for (const share of left) expect(share).toBeGreaterThan(0.2);
  for (const share of left) expect(share).toBeLessThan(0.7);
  expect(playFirstLand(new Newcomer(), false).slice(2, 9)).toEqual(Array(7).fill(0));
});

test.each([3, 10])('a night after %i bosses opens a few new things, and not all of them', bosses => {
  const newcomer = new Newcomer();
  playFirstLand(newcomer, true, bosses);
  const before = newcomer.player.level;
  newcomer.pass(12 * HOUR);
  newcomer.takeGifts();
  const { level } = newcomer.player;
  const announced = q_funcopen
    .values()
    .filter(row => row.q_opendoor && row.q_needlv > before && row.q_needlv <= level);
  expect(level).toBeGreaterThan(before);
  expect(announced.length).toBeLessThanOrEqual(4);
});
