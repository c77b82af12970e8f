/*
 * Runs the contest for statues, fought against guardians who grow with each taking. A challenge is
 * checked against the day's tickets, the rest time and the statue's next level, and its outcome is
 * written down only when the fight settles. The state is kept by player: a list of takings for
 * each statue, the one statue held, the wins and the tickets. The length of a takings list is the
 * statue's level, so old entries are blanked and not removed. Ticket counts have to be read
 * through the daily refresh, or yesterday's would be used.
 */
import {
  GbsId,
  GbsProtoMgr,
  GbsSetting,
  q_statue_task,
  q_statue_title,
} from '../../src/data/config/copies/gbsProtoMgr';
import { StatueTaskState } from '../../src/data/nodes/copies/grabStatueModel';
import { HOUR } from '../../src/framework/utils/durations';
import { StatueOwner, StatueReport } from '../../src/protocol/roleRecords';
import { DefenceGod } from '../../src/protocol/shownRecords';
import * as wire from '../../src/protocol/statue';
import { DIAMONDS, HONOUR } from '../content/items';
import { STATUE_TASKS } from '../content/statues';
import { STATUE_TROOP } from '../content/troops';
import { zoneId } from '../content/zones';
import { monsterSide } from './abyss';
import { badge } from './badges';
import { shownDragons } from './dragons';
import { on, onEnter, type Turn } from './handlers';
import { fightBonus, readyTroop } from './heroes';
import { challenge, inSide, KEPT_REPORTS, sideOf, toldRecord } from './matches';
import { roleOf } from './people';
import { keep, type Player } from './player';
import { refuse } from './refuse';
import { forVeteran } from './veteran';
import { award, pay } from './wallet';

// Each player contends with the neighbours for statues of his own.

const ZONE = zoneId('copyGbs');
const STATUES = 1715;
const TICKETS_A_DAY = 3;
/** Milliseconds from a challenge to the next. */
const REST = 60_000;
/** By statue, the neighbours who hold them at first: each is strong enough for its guardians. */
const FIRST_HOLDERS: Readonly<Record<number, number>> = {
  [GbsId.god]: 3,
  [GbsId.legend1]: 0,
  [GbsId.epic2]: 2,
};

const tables = GbsProtoMgr.Instance;

/**
 * `from` is absent when the statue stood free at the time, and in the first taking that a
 * neighbour is given.
 */
interface Taking {
  by: bigint;
  from?: bigint;
  time: number;
  /** A neighbour's fight is only told: it has no record of its own. */
  recordId?: string;
}

const contest = keep('statues', () => ({
  /** By statue, the first taking first. Of old ones only their number still matters. */
  takings: {} as Record<number, (Taking | null)[]>,
  held: 0,
  wins: 0,
  rewarded: [] as number[],
  restUntil: 0,
  day: -1,
  tickets: 0,
  bought: 0,
}));

// The held statue doubles as the player's title: it goes into his side here, and its attributes
// strengthen him in the next line.
inSide(player => ({ titleModelId: contest(player).held }));
fightBonus(player => q_statue_title.find(contest(player).held)?.q_attr ?? '');

/**
 * Tickets are topped up to the daily number, not added to: 1 left over becomes 3, while 5 stay 5.
 * The kept object itself is changed and returned, so whatever a caller writes to it lasts.
 */
function today({ player, world: { day } }: Turn) {
  const own = contest(player);
  return own.day === day
    ? own
    : Object.assign(own, { day, bought: 0, tickets: Math.max(own.tickets, TICKETS_A_DAY) });
}

/**
 * The list is made when a statue is first looked at. If a neighbour stands at its index in
 * FIRST_HOLDERS, it opens with his taking, dated an hour back; otherwise it is empty. Callers get
 * the kept array itself, and a won challenge pushes to it.
 */
function takingsOf({ player, world }: Turn, statue: number): (Taking | null)[] {
  const { takings } = contest(player);
  const neighbour: Player | undefined = world.neighbours[FIRST_HOLDERS[statue]];
  takings[statue] ??= neighbour ? [{ by: neighbour.id, time: world.now() - HOUR }] : [];
  return takings[statue];
}

onEnter(({ player }) => {
  // The negative end counts from the back, so the last KEPT_REPORTS entries stay. If that were 10,
  // a list of 12 would lose its first two and still have length 12; a shorter list is left alone.
  for (const all of Object.values(contest(player).takings)) all.fill(null, 0, -KEPT_REPORTS);
});

const somebody = ({ player, world }: Turn, id?: bigint) =>
  [player, ...world.neighbours].find(one => one.id === id);
const ownerOf = (player?: Player) => new StatueOwner(player ? { role: roleOf(player) } : {});

/** The player holds one statue at a time: that which he has left stands free. */
function holderOf(turn: Turn, statue: number): Player | undefined {
  // The latest taking names the holder. For the player it counts only while `held` still points to
  // this statue; a neighbour needs no such check.
  const holder = somebody(turn, takingsOf(turn, statue).at(-1)?.by);
  return holder === turn.player && contest(holder).held !== statue ? undefined : holder;
}

function guardiansOf(statue: number, level: number) {
  // Above the top promotion the guardians stop growing: with a top of 5, level 8 meets those of
  // level 5.
  const promotion = tables.getPromotion(Math.min(level, tables.getCfgValue(GbsSetting.topPromotion)));
  return monsterSide(promotion ? tables.getEnemyStr(statue, promotion) : '');
}

const statuesOf = (turn: Turn) =>
  Object.values(GbsId).map(
    modelId =>
      new wire.StatueInfo({
        modelId,
        owner: ownerOf(holderOf(turn, modelId)),
        evolCnt: takingsOf(turn, modelId).length,
      }),
  );

/**
 * A task's id is its place in STATUE_TASKS plus one, and `rewarded` stores these ids, so
 * reordering the list would shift rewards already taken. Rewarded wins over finished: with 3 wins
 * needed and 3 made, the state is finished until the reward is claimed.
 */
function tasksOf(player: Player): wire.StatueTask[] {
  const { wins, rewarded } = contest(player);
  return STATUE_TASKS.map((needed, i) => {
    const reached = wins >= needed ? StatueTaskState.finished : StatueTaskState.open;
    return new wire.StatueTask({
      taskId: i + 1,
      progress: wins,
      state: rewarded.includes(i + 1) ? StatueTaskState.rewarded : reached,
    });
  });
}

/** What a fight changes, and no request asks for. */
function tellOwn(turn: Turn): void {
  const { held, tickets, bought } = today(turn);
  turn.send(
    new wire.ResStatueTitleChanageMsg({ titleId: held }),
    new wire.ResStatueBuyInfoMsg({ ticket: tickets, buyCnt: bought }),
  );
}

on(wire.ReqStatueInfoMsg, turn => {
  tellOwn(turn);
  // BigInt throws on a fraction, so the time is floored first.
  const cdTime = BigInt(Math.floor(today(turn).restUntil));
  turn.send(new wire.ResStatueInfoMsg({ cdTime, statueList: statuesOf(turn), tasks: tasksOf(turn.player) }));
});
on(wire.ReqStatueHeadInfoMsg, turn =>
  turn.send(new wire.ResStatueHeadInfoMsg({ statueList: statuesOf(turn) })),
);

on(wire.ReqStatueTroopInfoMsg, (turn, { modelId }) => {
  const holder = holderOf(turn, modelId);
  const gods = (holder && sideOf(holder).gods) ?? [];
  // Empty places are skipped, but the others keep their position: gods at indexes 0 and 2 are sent
  // as 1 and 3.
  const defendGods = gods.flatMap((godDetailInfo, i) =>
    godDetailInfo ? new DefenceGod({ troopPos: i + 1, godDetailInfo }) : [],
  );
  turn.send(
    new wire.ResStatueTroopInfoMsg({ modelId, defendGods, dragons: holder ? shownDragons(holder) : [] }),
  );
});

on(wire.ReqStatueReportMsg, (turn, { modelId }) => {
  // Blanked takings drop out here, yet `i` still runs over the whole list, so the remaining
  // reports keep their level and id.
  const reports = takingsOf(turn, modelId).flatMap((taking, i) => {
    if (!taking) return [];
    const { by, from, time, recordId } = taking;
    const owner = somebody(turn, by) ?? turn.player;
    // Needed only where the taking has no record: the fight is then told anew, against the
    // guardians of the level that was won.
    const match = {
      zone: ZONE,
      place: modelId,
      attacker: [sideOf(owner)],
      defender: [guardiansOf(modelId, i + 1)],
    };
    return new StatueReport({
      reportId: BigInt(100 * modelId + i),
      recordId: recordId ?? toldRecord(turn.world, match, true),
      evolCnt: i + 1,
      owner: ownerOf(owner),
      loser: ownerOf(somebody(turn, from)),
      time: BigInt(Math.floor(time)),
    });
  });
  // Newest first. The reversal is done in place, but on the new array from flatMap, so the takings
  // keep their order.
  turn.send(new wire.ResStatueReportMsg({ modelId, reportList: reports.reverse() }));
});

on(wire.ReqStatueBuyInfoMsg, (turn, { count }) => {
  const own = today(turn);
  // The limit is for the whole day: with 5 for sale and 3 bought, a count of 2 passes and 3 is
  // refused.
  if (count < 1 || own.bought + count > tables.getCfgValue(GbsSetting.ticketsForSale)) return refuse(turn);
  if (!pay(turn, `${DIAMONDS},${tables.getCfgValue(GbsSetting.ticketPrice)}`, count)) return;
  own.bought += count;
  own.tickets += count;
  tellOwn(turn);
});

// Counts the rewards that are ready to claim; a claimed one no longer has the finished state.
badge(
  STATUES,
  ({ player }) => tasksOf(player).filter(({ state }) => state === StatueTaskState.finished).length,
);

on(wire.ReqStatueTaskRewardMsg, (turn, { taskId }) => {
  // This also refuses an id outside the list, whose state is undefined, and a second claim, whose
  // state is already rewarded.
  if (tasksOf(turn.player)[taskId - 1]?.state !== StatueTaskState.finished) return refuse(turn);
  contest(turn.player).rewarded.push(taskId);
  award(turn, q_statue_task.get(taskId)?.q_reward ?? '');
  turn.send(new wire.ResStatueTaskRewardMsg({ taskId }));
});

on(wire.ReqStatueChallengeMsg, (turn, { modelId, evolCnt }) => {
  const own = today(turn);
  const isReady = own.tickets > 0 && own.restUntil <= turn.world.now();
  // The client has to name the next level: after 4 takings only 5 is accepted, so a request made
  // from an outdated view is refused.
  if (!q_statue_title.find(modelId) || !isReady || evolCnt !== takingsOf(turn, modelId).length + 1)
    return refuse(turn);
  challenge(turn, {
    zone: ZONE,
    place: modelId,
    troops: [readyTroop(turn, STATUE_TROOP)],
    defender: [guardiansOf(modelId, evolCnt)],
    // Runs when the fight is over, with a turn of its own. A loss costs the ticket and starts the
    // rest as well.
    settle({ isWon, recordId }, later) {
      const time = later.world.now();
      own.tickets--;
      own.restUntil = time + REST;
      if (isWon) {
        // `from` is worked out before the push and before `held` changes. Later, the winner would
        // be found as the previous holder of the statue.
        takingsOf(later, modelId).push({
          by: later.player.id,
          from: holderOf(later, modelId)?.id,
          time,
          recordId,
        });
        own.held = modelId;
        own.wins++;
      }
      tellOwn(later);
      // Honour grows with the level: 50 for the first, 150 for the third, and nothing for a loss.
      return { reward: isWon ? `${HONOUR},${50 * evolCnt}` : '' };
    },
  });
});

forVeteran(({ player }) => {
  contest(player).wins = 1;
});
