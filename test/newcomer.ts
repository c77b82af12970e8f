/*
 * Plays a new account's first days by sending requests to a sandbox world, with no screen in
 * between, to find out which bosses stop him. A day is a loop of passing time, taking gifts,
 * growing heroes and fighting the next boss on trial. When the trial is lost, other sources of
 * strength are tried one after another. All steps work on the one player whom the visitor logged
 * in, and what a step brings stays for the later ones, so their order shapes the result.
 */
import { Ticket } from '../sandbox/content/summon';
import { presents } from '../sandbox/content/tutorial';
import { zoneId } from '../sandbox/content/zones';
import { World } from '../sandbox/game';
import { itemsOf } from '../sandbox/game/bag';
import { bossFight, stages } from '../sandbox/game/campaign';
import type { Turn } from '../sandbox/game/handlers';
import { abilityOf, camp, type Hero, MAIN_TROOP, troopOf } from '../sandbox/game/heroes';
import { bossRounds } from '../sandbox/game/skippedBoss';
import { amountOf, stock } from '../sandbox/game/wallet';
import { q_exped_target_reward } from '../src/data/config/campaignTables';
import { difficultiesOf } from '../src/data/config/copies/dailyCopies';
import { CostType, getUpStarConds } from '../src/data/config/gods/godStarRise';
import { q_god } from '../src/data/config/godTables';
import { DrawType } from '../src/data/config/holyLand/jiTanCostProtoManager';
import { q_item } from '../src/data/config/itemTables';
import { q_chaptertask, q_daily_reward, q_daily_task } from '../src/data/config/tasks/taskTables';
import { AWARD_SCRIPT, TaskKind } from '../src/data/nodes/tasks/taskData';
import { ALL_REWARDS } from '../src/data/nodes/welfare/onlineRewards';
import { sum } from '../src/framework/mathUtils';
import { seededRandom } from '../src/framework/random';
import { HOUR, MINUTE } from '../src/framework/utils/durations';
import { ReqGetOnlineRewardMsg } from '../src/protocol/benefits';
import { ReqMChapterGetBoxRewardMsg } from '../src/protocol/chapter';
import { ReqCommonScriptMsgMsg } from '../src/protocol/commonScript';
import { ReqJoinWingFBMsg, ReqWinWingFBMsg } from '../src/protocol/copies';
import { ReqReceiveActiveLevelRewardsMsg } from '../src/protocol/dailyActivity';
import { ReqExpedTargetRewardMsg } from '../src/protocol/expedition';
import { ReqFastFightingResultMsg } from '../src/protocol/fastFight';
import { ReqGodEquipOnekeyInlayMsg } from '../src/protocol/godEquip';
import { ConditionGod, ReqGodBreakMsg, ReqGodUpLvlMsg, ReqStarUpMsg } from '../src/protocol/gods';
import { ReqUseItemMsg } from '../src/protocol/items';
import { ReqDrawMsg } from '../src/protocol/luckyDraw';
import { ReqMailItemsMsg } from '../src/protocol/mail';
import { ReqChapterTaskRewardMsg, ReqReceiveActivityRewardsMsg } from '../src/protocol/tasks';
import { ReqEditGodTroopMsg, ResZoneFightSelectorMsg } from '../src/protocol/troops';
import type { WireMessage } from '../src/protocol/wire';
import { ReqEnterSglZoneMsg } from '../src/protocol/zoneFight';
import { only, testMachine, Visitor } from './visitor';

const GIFT = 5;
const PLACES = 5;
const [SITTINGS, BOSSES] = [3, 10];
/** From these levels on the player sees where he may take them. */
const Opens = { timeGifts: 3, tasks: 3, quickFight: 5, copyGold: 6, copyWing: 7, copyEXP: 8 };

/** Somebody's first days, as the server sees them. */
export class Newcomer {
  /**
   * The world is built on this same object, so time that `pass` lets go by is the server's time
   * too.
   */
  private readonly machine;
  private readonly visitor;
  /**
   * The day of the world on which `takeGifts` last asked for a quick fight, and -1 before the
   * first.
   */
  private quickFightDay = -1;

  constructor(seed = 7) {
    this.machine = { ...testMachine(), random: seededRandom(seed) };
    this.visitor = new Visitor(new World(this.machine));
    // The login comes first, because `act` needs the visitor's player.
    this.visitor.play('new');
    this.act(turn => stock(turn, Object.values(presents).join(';')));
  }

  get player() {
    return this.visitor.player;
  }
  act(step: (turn: Turn) => void) {
    this.visitor.world.act(this.player, step);
  }
  /**
   * Drops the answers. `fightDailies` needs one of them and therefore asks the visitor itself.
   */
  private ask(...requests: WireMessage[]) {
    for (const request of requests) this.visitor.ask(request);
  }

  pass(ms: number) {
    this.machine.pass(ms);
  }

  takeGifts() {
    // Read once: a level gained by the requests below opens nothing before the next call.
    const { level } = this.player;
    this.ask(new ReqMailItemsMsg({ mailIds: [1n, 2n] }), new ReqMChapterGetBoxRewardMsg());
    if (level >= Opens.timeGifts) this.ask(new ReqGetOnlineRewardMsg({ qid: ALL_REWARDS }));
    if (level >= Opens.tasks) {
      const claim = { scriptId: AWARD_SCRIPT.id, scriptMethod: AWARD_SCRIPT.method };
      // Every row is claimed without a look at whether the task is done; that is left to the
      // server.
      const claims = q_chaptertask.values().map(({ id }) => [String(TaskKind.chapter), String(id)]);
      this.ask(
        ...q_daily_task.keys().map(activityId => new ReqReceiveActivityRewardsMsg({ activityId })),
        ...claims.map(params => new ReqCommonScriptMsgMsg({ ...claim, params })),
      );
    }
    const today = this.visitor.world.day;
    // `playDay` comes here up to thirty times, but only the first time on each day of the world
    // asks for a fight.
    if (level >= Opens.quickFight && this.quickFightDay !== today) {
      this.quickFightDay = today;
      this.ask(new ReqFastFightingResultMsg());
    }
    // Chests come last, so that those which the requests above brought are opened as well. A chest
    // out of a chest waits for the next call.
    const chests = itemsOf(this.player).filter(({ itemModelId }) => q_item.get(itemModelId)?.q_type === GIFT);
    this.ask(...chests.map(({ itemId, num }) => new ReqUseItemMsg({ itemId, num })));
  }

  /** What a player finds who looks into all corners. */
  takeMore() {
    this.ask(
      ...q_exped_target_reward.keys().map(targetId => new ReqExpedTargetRewardMsg({ targetId })),
      ...[1, 2, 3].map(chapterId => new ReqChapterTaskRewardMsg({ chapterId })),
      ...q_daily_reward.keys().map(rewardId => new ReqReceiveActiveLevelRewardsMsg({ rewardId })),
    );
  }

  /** Spends what he has on his five, on the weakest first. */
  growHeroes() {
    const troop = this.troop;
    // Must rise with every success, since the loop ends after a round that leaves it as it was:
    // 12, then 15, then 15 again stops it. This rests on the requests changing these same hero
    // objects. An empty troop sums to 0 and skips the loop.
    const grown = () => sum(troop.map(({ level, breaks }) => level + breaks));
    for (let before = 0; before < grown(); ) {
      before = grown();
      // One level for each hero in a round, so that the first can't use up everything.
      for (const { id: godId } of troop.toSorted((a, b) => a.level - b.level))
        this.ask(new ReqGodUpLvlMsg({ godId, level: 1 }), new ReqGodBreakMsg({ godId }));
    }
    this.ask(...troop.map(({ id: godId }) => new ReqGodEquipOnekeyInlayMsg({ godId })));
  }

  /**
   * Empty places are left out, so an index here need not be the place in the troop. The array is
   * new at each call, and `changeTroop` may write to it.
   */
  get troop(): Hero[] {
    return troopOf(this.player).filter(hero => !!hero);
  }

  summon() {
    for (const [type, ticket] of [
      [DrawType.common, Ticket.common],
      [DrawType.high, Ticket.high],
    ])
      for (let left = amountOf(this.player, ticket) + 1; left > 0; left--)
        this.ask(new ReqDrawMsg({ type, count: 1 }));
  }

  /** Gives each a star for whom there are heroes to spare. Tells how many. */
  raiseStars(): number {
    let raised = 0;
    for (const hero of this.troop) {
      // Looked up anew for each hero, because the star before may have cost some of these.
      const spare = camp(this.player).heroes.filter(one => !this.troop.includes(one));
      const used: Hero[] = [];
      const elementOf = ({ model }: Hero) => q_god.get(model)?.q_troopId;
      for (const [type, stars, count] of getUpStarConds(hero.stars)) {
        // The stars must match exactly, so a better hero isn't spent on a lower condition. Nobody
        // may serve for two conditions.
        const fits = (one: Hero) =>
          one.stars === stars &&
          !used.includes(one) &&
          (type === CostType.any ||
            (type === CostType.sameModel ? one.model === hero.model : elementOf(one) === elementOf(hero)));
        used.push(...spare.filter(fits).slice(0, count));
      }
      const before = hero.stars;
      const conditionGods = [new ConditionGod({ godIds: used.map(({ id }) => id) })];
      this.ask(new ReqStarUpMsg({ godId: hero.id, conditionGods }));
      // Measured on the hero himself: a request that changes nothing adds 0.
      raised += hero.stars - before;
    }
    return raised;
  }

  /** Puts heroes of more stars in the place of the weakest. Tells how many. */
  changeTroop(): number {
    const troop = this.troop;
    const others = camp(this.player)
      .heroes.filter(hero => !troop.includes(hero) && !troop.some(({ model }) => model === hero.model))
      .sort((a, b) => b.stars - a.stars);
    let changed = 0;
    for (const other of others) {
      const weakest = troop.toSorted((a, b) => a.stars - b.stars)[0];
      // Checks the model again, since the troop changes on the way: of two equal newcomers only
      // the first gets in. With stars 3, 3, 4, 5, 5 and others of 5, 4 and 3, the first two
      // replace the threes, and the last fails against a weakest of 4.
      if (other.stars <= weakest.stars || troop.some(({ model }) => model === other.model)) continue;
      troop[troop.indexOf(weakest)] = other;
      changed++;
    }
    this.ask(new ReqEditGodTroopMsg({ index: MAIN_TROOP, godIds: troop.map(({ id }) => id) }));
    return changed;
  }

  /** Each daily dungeon that is open, as often as it is free, at the hardest that he has the power for. */
  fightDailies() {
    for (const flag of ['copyGold', 'copyEXP', 'copyWing'] as const) {
      if (this.player.level < Opens[flag]) continue;
      for (let entry = 0; entry < 2; entry++) {
        const own = sum(this.troop.map(hero => Number(abilityOf(hero).fightPower)));
        // The count serves as the index of the hardest, which needs rows in rising order of power.
        // Limits of 100, 200 and 300 against a power of 250 give 2.
        const hardest = difficultiesOf(zoneId(flag)).filter(row => row.q_limit_power <= own).length;
        for (let FBIndex = hardest; FBIndex > 0; FBIndex--) {
          const answers = this.visitor.ask(new ReqJoinWingFBMsg({ zoneId: zoneId(flag), FBIndex }));
          // Without this answer he wasn't let in, and the next easier one is tried.
          if (!only(answers, ResZoneFightSelectorMsg).length) continue;
          // The win is reported right after entering; no fight is played here.
          this.ask(new ReqEnterSglZoneMsg(), new ReqWinWingFBMsg({ zoneId: zoneId(flag) }));
          break;
        }
      }
    }
  }

  /** Two more hours of loot at once, for diamonds. */
  fightQuickly() {
    this.ask(new ReqFastFightingResultMsg());
  }

  get next(): number {
    return stages(this.player).next;
  }

  /** The share of life that the next boss leaves his heroes in so many fights; a lost one counts as 0. */
  tryBoss(times = 1): number[] {
    const left: number[] = [];
    this.act(turn => {
      for (let i = 0; i < times; i++) {
        const [{ winner, survivors }] = bossRounds(turn, this.next, [MAIN_TROOP], 0);
        const own = survivors.filter(({ teamID }) => teamID === 1);
        // Divided by all places, so the fallen count as 0: three survivors with full, half and
        // half life give 2 / 5 = 0.4.
        left.push(winner === 1 ? sum(own.map(({ hp, hpMax }) => hp / hpMax)) / PLACES : 0);
      }
    });
    return left;
  }

  /**
   * Books the win whatever the trial said, so that a boss who holds doesn't end the day.
   */
  passBoss() {
    this.act(turn => stock(turn, bossFight(turn, this.next).win()));
  }

  /**
   * Fights anew each time it is read.
   */
  private get isWinner(): boolean {
    return this.tryBoss()[0] > 0;
  }

  /**
   * A day with three sittings, and ten bosses in each, for somebody who looks after his heroes now and then. Gives the
   * stages that held at the first try, each with what helped in the end.
   */
  playDay(): Map<number, string> {
    const held = new Map<number, string>();
    for (let sitting = 0; sitting < SITTINGS; sitting++) {
      for (let boss = 0; boss < BOSSES && this.next > 0; boss++) {
        this.pass(4 * MINUTE);
        this.takeGifts();
        // Only before every second boss, so a stage may hold merely because loot lies unspent.
        // `findHelp` then answers "levels".
        if (boss % 2 === 0) this.growHeroes();
        // The stage is noted before `passBoss` moves on.
        if (!this.isWinner) held.set(this.next, this.findHelp());
        this.passBoss();
      }
      this.pass(sitting < SITTINGS - 1 ? 4 * HOUR : 15 * HOUR);
    }
    return held;
  }

  /** Tries what he has, the nearest first, until the boss falls. */
  private findHelp(): string {
    // The order counts: gains add up, so the name returned is the last step that was needed, not
    // the only one. "levels" does nothing itself, as the loop grows the heroes after each way.
    const ways = {
      levels() {},
      'summons and stars': () => {
        this.takeMore();
        this.summon();
        this.raiseStars();
        this.changeTroop();
      },
      'daily dungeons': () => this.fightDailies(),
      'a quick fight': () => this.fightQuickly(),
      'a second one': () => this.fightQuickly(),
      'a third one': () => this.fightQuickly(),
    };
    for (const [name, go] of Object.entries(ways)) {
      go();
      this.growHeroes();
      if (this.isWinner) return name;
    }
    return 'nothing';
  }
}
