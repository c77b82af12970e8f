/*
 * Leads a player through a maze of stages: he enters a difficulty, walks from node to node, deals
 * with the events he finds and fetches a reward after the boss. One run at a time lives in his
 * record, from the entry until he gives up or takes that reward, and heroes' wounds, blessings and
 * props last through all its stages. Each fight is tied to its event by run.fought. Whether the
 * referee decides it or the client reports a win, win settles the event.
 */
import { monstersOf } from '../../src/data/config/copyAllProtoManager';
import { q_god } from '../../src/data/config/godTables';
import {
  monsterTextOf,
  q_stars_maze_buff,
  q_stars_maze_event,
  q_stars_maze_main,
  q_stars_maze_node,
  q_stars_maze_stage,
  StarCopyMgr,
  Stuff,
} from '../../src/data/config/stars/starCopyMgr';
import { Change } from '../../src/data/nodes/stars/mazeChanges';
import { EventState, ExInfo } from '../../src/data/nodes/stars/starCopyInfo';
import { LOWEST_QUALITY } from '../../src/data/nodes/stars/starCopyNode';
import { UNHURT } from '../../src/data/troops/health';
import { TroopIndex } from '../../src/data/troops/troopIndex';
import { GlobalConst } from '../../src/framework/utils/globalConst';
import { GetNumArray } from '../../src/framework/utils/text';
import { PersonalNoticeMsg } from '../../src/protocol/notice';
import * as wire from '../../src/protocol/starsMaze';
import { ResSglZoneCountDownMsg } from '../../src/protocol/zoneFight';
import { DIAMONDS, GOLD } from '../content/items';
import {
  BEAT_THE_ELITE,
  BOSS_STAGE,
  Ev,
  FIRST_MAZE,
  MAP,
  MazeBuffs,
  nodeIdOf,
  stageIdOf,
} from '../content/starMaze';
import { zoneId } from '../content/zones';
import { referee } from '../referee';
import { playerButton } from './buttons';
import { countFights, endFight, prepareFight } from './fights';
import { on, type Turn } from './handlers';
import { abilityOf, camp, findHero, oneOfEachKind } from './heroes';
import { sideOf, strengthened } from './matches';
import { keep } from './player';
import { refuse } from './refuse';
import { forVeteran } from './veteran';
import { award, give, pay } from './wallet';
import { beansOf, leftOf, saveInto, type Wounds, withWounds } from './wounds';

const ZONE = zoneId('starsMaze');
const TROOP = TroopIndex.starMaze;
const SECONDS = 90;
const BOX_OPENED = 200004;
const FIGHT_REWARD = `${GOLD},3000`;
const tables = StarCopyMgr.Instance;

/**
 * A finished event stays in the stage's list, but live leaves it out. The monsters' wounds are
 * kept here so that a fight tried again finds the fallen ones still fallen.
 */
interface Event {
  node: number;
  eventId: bigint;
  eventKey: number;
  state: number;
  /** By place. */
  monsters: Wounds;
}

function newStage(fb: number, number: number) {
  const id = stageIdOf(fb, number);
  // The boss stage has a single node with the boss on it. All other stages share the same map.
  const waiting = number === BOSS_STAGE ? [[Ev.boss]] : MAP.map(([, , events]) => events);
  const events = waiting.flatMap((keys, place) =>
    keys.map((eventKey, i): Event => {
      const node = nodeIdOf(id, place + 1);
      // The id is the node with the event's index as a last digit: the second event of node 57
      // gets 571. This stays unique as long as a node holds no more than ten events.
      return { node, eventId: BigInt(10 * node + i), eventKey, state: EventState.fresh, monsters: {} };
    }),
  );
  const node = nodeIdOf(id, 1);
  // The first node counts as explored from the start. A bossReward of 1 means that a reward waits
  // to be fetched.
  return { id, number, node, explored: [node], events, negatives: [] as number[], bossReward: 0 };
}

/**
 * Wounds go by model and not by hero id, so two heroes of one model share them. A model without an
 * entry is unhurt.
 */
const newRun = (fb: number, difficulty: number, stage = 1) => ({
  difficulty,
  stage: newStage(fb, stage),
  buffs: [] as number[],
  /** By model. */
  gods: {} as Wounds,
  stuff: { [Stuff.health]: 1, [Stuff.anger]: 1 } as Record<number, number>,
  /** The event that is fought. */
  fought: 0n,
});
type Run = ReturnType<typeof newRun>;

/**
 * The chosen maze in fb outlives the run; whether one is going on is told by run alone. Day -1
 * makes the first look at the counts start a day.
 */
const record = keep('starMaze', () => ({
  fb: 0,
  run: null as Run | null,
  /** The highest passed difficulty, by maze. */
  best: {} as Record<number, number>,
  today: { day: -1, entered: 0, bought: 0 },
}));

function countsOf({ player, world }: Turn) {
  // Besides reading the counts this starts them afresh on a new day, so it has to be called before
  // own.today is checked or changed.
  const own = record(player);
  if (own.today.day !== world.day) own.today = { day: world.day, entered: 0, bought: 0 };
  return { challengCnt: own.today.entered, buyEnterCnt: own.today.bought, todayBuyCnt: own.today.bought };
}

/**
 * Difficulties count from 1, rows from 0. A difficulty that isn't in the table gives undefined, by
 * which spendEntry knows it as closed.
 */
const rewardOf = (fb: number, difficulty: number) =>
  tables.get_stars_maze_difficulty(fb)[difficulty - 1]?.q_reward_show;
const live = ({ stage }: Run) => stage.events.filter(({ state }) => state !== EventState.finished);
/**
 * A stage that has no elite counts as passed too.
 */
const isPassed = (run: Run) => !live(run).some(({ eventKey }) => eventKey === Ev.elite);
/**
 * A mimic blocks the way only once it has shown itself; before that the player may walk on.
 */
const blocks = ({ eventKey, state }: Event) =>
  eventKey === Ev.blocker || (eventKey === Ev.mimic && state === EventState.changed);
/**
 * Only the node where the player stands matters: a blocker elsewhere holds nobody up.
 */
const blockersOf = (run: Run) => live(run).filter(event => event.node === run.stage.node && blocks(event));

// what the client is told

const beanOf = ({ eventId, eventKey, state }: Event) =>
  new wire.StarsMazeEventBean({ eventId, eventKey, state });
const eventsOn = (run: Run, nodeId: number) =>
  live(run)
    .filter(({ node }) => node === nodeId)
    .map(beanOf);
const exBeans = (values: Record<number, number>) =>
  Object.entries(values).map(
    ([type, value]) => new wire.StarsMazeExBean({ infoType: Number(type), strParam: String(value) }),
  );

const monsterBean = ({ eventId, monsters }: Event) =>
  new wire.StarsMazeMonBean({
    eventId,
    monAbilitys: beansOf(monsters).map(
      ability =>
        new wire.SglZoneMonShowAbilityBean({ id: Number(ability.id), pos: Number(ability.id), ability }),
    ),
  });

const conditionOf = (run: Run) =>
  new wire.StarsMazePassBean(
    run.stage.number === BOSS_STAGE
      ? {}
      : { passId: BEAT_THE_ELITE, strParam: String(Ev.elite), passState: Number(isPassed(run)) },
  );

/**
 * Events are told only for explored nodes, but the monsters' wounds for all live events of the
 * stage. Tips travel in the same list as the props and win over them where the keys are equal.
 */
function stageBean(run: Run, tips: Record<number, number> = {}) {
  const { id, node, explored, negatives, bossReward } = run.stage;
  const stageInfo = new wire.StarsMazeStageBean({
    stageId: id,
    nowNode: node,
    exploreNodes: explored.map(nodeId => new wire.StarsMazeNodeShowBean({ nodeId })),
    passCondition: conditionOf(run),
    bossReward,
    buffIds: run.buffs,
    negativeStates: negatives,
    nodeInfos: explored.map(nodeId => new wire.StarsMazeNodeBean({ nodeId, events: eventsOn(run, nodeId) })),
    monAbilitys: live(run).map(monsterBean),
  });
  return new wire.StarsMazeFbBean({
    stageInfo,
    godAbilitys: beansOf(run.gods),
    exInfo: exBeans({ ...run.stuff, ...tips }),
  });
}

function sendPanel(turn: Turn): void {
  const { fb, run, best } = record(turn.player);
  const mazes = tables.mainKeys.map(
    fbId =>
      new wire.StarsMazeSimpleBean({
        fbId,
        nowStageId: (fbId === fb && run?.stage.id) || 0,
        passDiffId: best[fbId] ?? 0,
      }),
  );
  // An fbId of 0 tells the client that no run is going on, even if a maze has been chosen.
  turn.send(new wire.ResStarsMazePanelMsg({ fbId: run ? fb : 0, mazes, ...countsOf(turn) }));
}

// entries

on(wire.ReqStarsMazePanelMsg, sendPanel);

on(wire.ReqStarsMazeTicketMsg, (turn, { count }) => {
  const { todayBuyCnt: bought } = countsOf(turn);
  // A count of at least 1 is also what lets the sum below do without a starting value: reduce
  // throws on an empty list.
  if (count < 1 || bought + count > tables.ticketsForSale(turn.player.vip)) return refuse(turn);
  // Each ticket is priced by how many were bought before it. With 2 bought today, 3 more cost the
  // prices at 2, 3 and 4.
  const prices = Array.from({ length: count }, (_, i) => tables.ticketPrice(bought + i));
  if (!pay(turn, `${DIAMONDS},${prices.reduce((sum, price) => sum + price)}`)) return;
  record(turn.player).today.bought += count;
  turn.send(new wire.ResStarsMazeTicketMsg(countsOf(turn)));
});

on(wire.ReqStarsMazeEnterFbMsg, (turn, { fbId }) => {
  const own = record(turn.player);
  // Choosing a maze only remembers it. An entry is spent later, with the difficulty, and a run
  // that is still going on must end first.
  if (own.run || !q_stars_maze_main.find(fbId)) return refuse(turn);
  own.fb = fbId;
  turn.send(new wire.ResStarsMazeEnterFbMsg({ fbId, passDiffId: own.best[fbId] ?? 0 }));
});

/** For a difficulty at most so far `ahead` of the highest that was passed. */
function spendEntry(turn: Turn, fb: number, difficulty: number, ahead: number): boolean {
  const { challengCnt, buyEnterCnt } = countsOf(turn);
  const own = record(turn.player);
  // With difficulty 3 as the best, entering goes up to 4 (ahead is 1) and sweeping up to 3 (ahead
  // is 0). The maze must be the one chosen before.
  const isOpen =
    !own.run && fb === own.fb && !!rewardOf(fb, difficulty) && difficulty <= (own.best[fb] ?? 0) + ahead;
  const may = isOpen && challengCnt < tables.freeCnt + buyEnterCnt;
  // The refusal is sent from here, so callers just stop on false.
  if (may) own.today.entered++;
  else refuse(turn);
  return may;
}

on(wire.ReqStarsMazeEnterDiffMsg, (turn, { fbId, diffId }) => {
  if (spendEntry(turn, fbId, diffId, 1)) {
    const run = (record(turn.player).run = newRun(fbId, diffId));
    turn.send(
      new wire.ResStarsMazeEnterDiffMsg({ fbId, diffId, fbInfo: stageBean(run, { [ExInfo.blueTip]: 1 }) }),
    );
  }
});

on(wire.ReqStarsMazeSweepMsg, (turn, { fbId, diffId }) => {
  if (!spendEntry(turn, fbId, diffId, 0)) return;
  // Nobody gets past a stage's guard without a fight.
  countFights(turn, ZONE, BOSS_STAGE);
  award(turn, rewardOf(fbId, diffId));
});

// the walk

/** An answer that needs a run. */
const inRun =
  <M>(answer: (turn: Turn, run: Run, message: M) => void) =>
  (turn: Turn, message: M) => {
    // The run is looked up anew for each message, as it may have been ended or replaced since the
    // last one.
    const { run } = record(turn.player);
    if (run) answer(turn, run, message);
    else refuse(turn);
  };

on(
  wire.ReqStarsMazeEndStageMsg,
  inRun(({ player, send }, run) => {
    // Giving up keeps the entry spent and brings no reward.
    record(player).run = null;
    send(new wire.ResStarsMazeEndStageMsg({ stageId: run.stage.id }));
  }),
);

on(
  wire.ReqStarsMazeEnterStageMsg,
  inRun((turn, run, { stageId }: wire.ReqStarsMazeEnterStageMsg) => {
    const { id, number } = run.stage;
    // If the way isn't free, the answer simply shows the present stage again. A new stage starts
    // without curses and explored nodes, while blessings, wounds and props belong to the run and
    // go along.
    if (stageId === id + 1 && number < BOSS_STAGE && isPassed(run) && !blockersOf(run).length)
      run.stage = newStage(record(turn.player).fb, number + 1);
    turn.send(new wire.ResStarsMazeEnterStageMsg({ fbInfo: stageBean(run) }));
  }),
);

on(
  wire.ReqStarsMazeChooseNodeMsg,
  inRun((turn, run, { nodeId }: wire.ReqStarsMazeChooseNodeMsg) => {
    const { stage } = run;
    // Nodes already explored can be reached from anywhere, even past a blocker. A new one must be
    // connected to the present node, with no blocker there.
    const isNew = !stage.explored.includes(nodeId);
    const isNear = GetNumArray(q_stars_maze_node.find(stage.node)?.q_connect).includes(nodeId);
    if (isNew && (!isNear || blockersOf(run).length)) return refuse(turn);
    stage.node = nodeId;
    // The newest node goes to the front, and stageBean tells the nodes in this order.
    if (isNew) stage.explored.unshift(nodeId);
    turn.send(
      new wire.ResStarsMazeEventChangeMsg({ nodeId, oper: Change.added, events: eventsOn(run, nodeId) }),
      new wire.ResStarsMazeChooseNodeMsg({ nodeId, firstExplore: Number(isNew) }),
    );
  }),
);

function setState({ send }: Turn, event: Event, state: number): void {
  // The state is stored first because the bean is made from the event itself.
  event.state = state;
  send(new wire.ResStarsMazeEventStateChangeMsg({ nodeId: event.node, events: [beanOf(event)] }));
}

function addStuff({ send }: Turn, run: Run, kind: number, count: number): void {
  // A negative count uses props up, so the caller must have seen that there are some.
  run.stuff[kind] += count;
  send(new wire.ResStarsMazeExInfoChangeMsg({ exInfo: exBeans(run.stuff) }));
}

/** A stone gives the next blessing; when there is none left, fog. */
function touchStone({ send }: Turn, run: Run): void {
  // Blessings come in the order of MazeBuffs, each once in a run. The first stone after the last
  // blessing brings fog and further ones do nothing, until a new stage clears the curses.
  const buff = Object.values(MazeBuffs).find(id => !run.buffs.includes(id));
  const { id: stageId, negatives } = run.stage;
  if (buff) {
    run.buffs.push(buff);
    send(new wire.ResStarsMazeBuffChangeMsg({ oper: Change.added, buffIds: [buff] }));
  } else if (!negatives.length) {
    negatives.push(Ev.fog);
    send(
      new wire.ResStarsMazeNegativeStatesChangeMsg({
        stageId,
        oper: Change.added,
        negativeEventKeys: negatives,
      }),
    );
  }
}

on(
  wire.ReqStarsMazeProcessEventMsg,
  inRun((turn, run, { nodeId, eventId }: wire.ReqStarsMazeProcessEventMsg) => {
    // The event must be on the node where the player stands. The nodeId of the message isn't used
    // for this, only sent back.
    const event = live(run).find(one => one.eventId === eventId && one.node === run.stage.node);
    // While something blocks the node, nothing but the blocker itself can be dealt with.
    if (!event || (blockersOf(run).length && !blocks(event))) refuse(turn);
    else if (event.eventKey === Ev.mimic && !blocks(event)) setState(turn, event, EventState.changed);
    else if (event.eventKey === Ev.box || event.eventKey === Ev.stone) {
      // Finished before its effect, so a box or a stone works only once. Boxes give health on the
      // first stage and anger on the later ones.
      setState(turn, event, EventState.finished);
      if (event.eventKey === Ev.stone) touchStone(turn, run);
      else addStuff(turn, run, run.stage.number === 1 ? Stuff.health : Stuff.anger, 1);
    } else return offerFight(turn, run, event);
    // Reached by refusals, mimics that have just shown themselves, boxes and stones. Events that
    // lead to a fight have returned above without this answer.
    turn.send(new wire.ResStarsMazeProcessEventMsg({ nodeId, eventId }));
  }),
);

on(
  wire.ReqStarsMazeUsePropsMsg,
  inRun((turn, run, { eventType, paramList }: wire.ReqStarsMazeUsePropsMsg) => {
    // The client names the prop by an event type, so each kind is translated until one matches.
    const kind = Object.values(Stuff).find(stuff => tables.exType2eventType(stuff) === eventType);
    const model = q_god.find(paramList[0])?.q_id;
    // An hp of 0 is a fallen hero, whom no prop can help. A hero without an entry has just not
    // been hurt yet.
    if (!kind || !model || !run.stuff[kind] || run.gods[model]?.hp === 0) return refuse(turn);
    const filled = kind === Stuff.health ? { hp: GlobalConst.maxHp } : { anger: GlobalConst.maxSp };
    // Only one of the two values is filled: health leaves the anger as it was, and the other way
    // round.
    run.gods[model] = { ...(run.gods[model] ?? UNHURT), ...filled };
    addStuff(turn, run, kind, -1);
    turn.send(godsNews(run), new wire.ResStarsMazeUsePropsMsg({ eventType, paramList }));
  }),
);

on(
  wire.ReqStarsMazeGetBossRewardMsg,
  inRun((turn, run) => {
    const own = record(turn.player);
    const { fb, best } = own;
    const reward = rewardOf(fb, run.difficulty);
    if (!run.stage.bossReward) return refuse(turn);
    // The run ends before the reward is given, so a second request is refused for want of a run.
    own.run = null;
    // Passing a lower difficulty again doesn't lower the record: with 4 as the best, a finished
    // run at 2 leaves 4.
    best[fb] = Math.max(best[fb] ?? 0, run.difficulty);
    give(turn, reward, { shownBy: PersonalNoticeMsg });
    turn.send(
      new PersonalNoticeMsg({
        promptIndex: BOX_OPENED,
        panelcontent: ['starsmaze1'],
        values: reward.split(';'),
      }),
      new wire.ResStarsMazeGetBossRewardMsg({ bossReward: 0 }),
    );
  }),
);

// fights

const godsNews = (run: Run) => new wire.ResStarsMazeGodAbilitysChangeMsg({ godAbilitys: beansOf(run.gods) });

on(wire.ReqStarsMazeGodInfoMsg, ({ player, send }, { godIds }) => {
  // Ids that belong to none of the player's heroes are left out of the answer.
  const godAbilityInfos = godIds
    .flatMap(id => findHero(player, id) ?? [])
    .map(hero => new wire.StarsMazeGodBean({ godId: hero.id, abilityInfo: abilityOf(hero) }));
  send(new wire.ResStarsMazeGodInfoMsg({ godAbilityInfos }));
});

function offerFight(turn: Turn, run: Run, event: Event): void {
  // Both win and the handler that saves wounds find their event by this id, so it must be set
  // before the fight begins.
  run.fought = event.eventId;
  const begin = () => [new ResSglZoneCountDownMsg({ countDown: SECONDS })];
  // The referee's way through the fight: a win settles the event at once. After a loss the event
  // stays live and can be tried again, with the wounds the heroes took.
  const judge = () => {
    const isWon = letRefereeFight(turn, run, event);
    if (isWon) win(turn, run);
    return { isWon, facts: {} };
  };
  const fight = { zone: ZONE, place: run.stage.id, begin, judge, win: () => FIGHT_REWARD };
  prepareFight(turn, { ...fight, namesHeroes: true, advises: true }, [TROOP]);
}

/** What the blessings and the curses of a run do to its heroes. */
const attributesIn = ({ buffs, stage }: Run) =>
  [
    ...buffs.map(id => q_stars_maze_buff.get(id)?.q_attrs),
    ...stage.negatives.map(key => q_stars_maze_event.find(key)?.q_attrs),
  ]
    .filter(Boolean)
    .join(';');

/** The referee knows the heroes' wounds and the fallen monsters. */
function letRefereeFight(turn: Turn, run: Run, event: Event): boolean {
  const row = q_stars_maze_event.find(event.eventKey);
  const stage = q_stars_maze_stage.find(run.stage.id);
  const [group, level] = row && stage ? GetNumArray(monsterTextOf(row, stage)) : [];
  // Places count from 1, as in the event's wounds, so i + 1 finds the right monster. Empty places
  // and monsters with an hp of 0 are left out; a living one is passed on by model and level only.
  const monsters = monstersOf(group).flatMap((model, i) =>
    model && event.monsters[i + 1]?.hp !== 0 ? { model, level } : [],
  );
  const side = strengthened(sideOf(turn.player, TROOP), attributesIn(run));
  const gods = side.gods?.flatMap(god => god ?? []) ?? [];
  // The run keeps wounds by model, but the side is matched by hero id. The keys are changed here
  // and back again after the fight.
  const wounds = gods.flatMap(({ godId, modelId }) =>
    run.gods[modelId] ? [[godId, run.gods[modelId]]] : [],
  );
  const team1 = withWounds(side, Object.fromEntries(wounds));
  const { winner, survivors } = referee({
    team1,
    team2: { monsters },
    zone: ZONE,
    seed: turn.world.roll(1e9),
  });
  const left = leftOf(side, survivors);
  // Stored for each hero who took part, after a loss as well as after a win, so it must come
  // before the news to the client.
  for (const { godId, modelId } of gods) run.gods[modelId] = left[String(godId)];
  turn.send(godsNews(run));
  return winner === 1;
}

function win(turn: Turn, run: Run): void {
  // Only live events are searched, so a win told twice settles the event and sends its news just
  // once.
  const event = live(run).find(({ eventId }) => eventId === run.fought);
  if (!event) return;
  // This has to come before conditionOf, which calls the stage passed only when no live elite is
  // left.
  setState(turn, event, EventState.finished);
  if (event.eventKey === Ev.elite) {
    turn.send(
      new wire.ResStarsMazePassInfoChangeMsg({ passCondition: conditionOf(run) }),
      new wire.ResStarsMazeExInfoChangeMsg({ exInfo: exBeans({ [ExInfo.stagePassed]: run.stage.id }) }),
    );
  }
  if (event.eventKey === Ev.boss) {
    // The run stays open until the reward is fetched; that handler is the one to end it and to
    // note the passed difficulty.
    run.stage.bossReward = 1;
    turn.send(new wire.ResStarsMazeGetBossRewardMsg({ bossReward: 1 }));
  }
}

on(
  wire.ReqStarsMazeSaveAbilityMsg,
  inRun((turn, run, { godAbilitys, monAbilitys }: wire.ReqStarsMazeSaveAbilityMsg) => {
    const event = live(run).find(({ eventId }) => eventId === run.fought);
    if (!event) return;
    saveInto(run.gods, godAbilitys);
    // The monsters start from an empty record, so the report replaces all that was known of them,
    // while the heroes' wounds are written into the existing one.
    event.monsters = saveInto(
      {},
      monAbilitys.map(({ ability }) => ability),
    );
    turn.send(
      godsNews(run),
      new wire.ResStarsMazeMonAbilitysChangeMsg({ monAbilitys: [monsterBean(event)] }),
    );
  }),
);

on(
  wire.ReqStarsMazeWinFBMsg,
  inRun((turn, run) => {
    // Here the client has played the fight itself. The event is settled in the same way as after
    // the referee's verdict, and then the fight is closed as won.
    win(turn, run);
    endFight(turn, true);
  }),
);

// for those who try things

function putInto(title: string, stage: number, prepare: (run: Run) => void): void {
  // The prepared run takes the place of any that is going on and spends no entry. The panel is
  // sent so that the client learns of it.
  playerButton('Stars', `Star maze: ${title}`, turn => {
    const run = newRun(FIRST_MAZE, 1, stage);
    prepare(run);
    Object.assign(record(turn.player), { fb: FIRST_MAZE, run });
    sendPanel(turn);
  });
}

putInto('half way', 1, ({ stage, buffs }) => {
  // Listed with the newest first, as the walk would have left them, so the player stands on place
  // 3.
  stage.explored = [3, 4, 2, 1].map(place => nodeIdOf(stage.id, place));
  stage.node = stage.explored[0];
  stage.negatives.push(Ev.fog);
  buffs.push(MazeBuffs.attack);
});
putInto('before the boss', BOSS_STAGE, () => {});
// With no events left and the reward waiting, all that remains is to fetch it.
putInto('the boss is beaten', BOSS_STAGE, ({ stage }) => Object.assign(stage, { events: [], bossReward: 1 }));

/** He has passed the first difficulty of the first maze. */
forVeteran(({ player }) => {
  const worthy = oneOfEachKind(player)
    .filter(({ model }) => (q_god.find(model)?.q_initQuality ?? 0) >= LOWEST_QUALITY)
    .sort((a, b) => b.level - a.level);
  // The five highest levels among the heroes of sufficient quality. If there are fewer, the other
  // places get 0n.
  camp(player).troops[TROOP] = Array.from({ length: 5 }, (_, place) => worthy[place]?.id ?? 0n);
  // With this, difficulty 1 can be swept and difficulty 2 entered.
  record(player).best[FIRST_MAZE] = 1;
});
