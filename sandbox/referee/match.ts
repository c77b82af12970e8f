import { SFRecord, type StoredEntry } from '../../src/data/replays/entries';
import { type ReplayObject, RoundResult } from '../../src/data/replays/replayObject';
import { referee, type Verdict } from '.';
import type { Side } from './bout';

/** Two players, each with one troop or with several. */
export interface Match {
  zone: number;
  place?: number;
  attacker: readonly Side[];
  defender: readonly Side[];
  /**
   * - "single", for `onPlayFightVideoArena` and its like: the first troops fight. It is the rule for one troop.
   * - "bestOf", for `onPlayFightVideoPVP`: troop against troop, until a side has won most. The rule for several.
   * - "relay", for `onPlayFightVideoOcean`: who wins a round stays, wounds and all, until a side has no troop left.
   */
  rule?: 'single' | 'bestOf' | 'relay';
}

export interface MatchVerdict {
  /** By the attacker. */
  isWon: boolean;
  rounds: Verdict[];
  /** All rounds in one. */
  replay: ReplayObject;
}

const ATTACKER = 1;
/** Milliseconds in which the last of a round falls, before the field is cleared. */
const ROUND_BREAK = 1200;

export function refereeMatch(match: Match, seed: number): MatchVerdict {
  const { zone, place, attacker, defender, rule = attacker.length > 1 ? 'bestOf' : 'single' } = match;
  const rounds: Verdict[] = [];
  const won = () => rounds.filter(({ winner }) => winner === ATTACKER).length;
  const lost = () => rounds.length - won();
  const fight = (team1: Side = {}, team2: Side = {}) => {
    const firstIds = rounds.at(-1)?.nextIds;
    rounds.push(referee({ team1, team2, zone, place, firstIds, seed: seed + rounds.length }));
  };

  if (rule === 'single') {
    fight(attacker[0], defender[0]);
    return { isWon: won() > 0, rounds, replay: rounds[0].replay };
  }
  if (rule === 'bestOf') {
    const count = Math.max(attacker.length, defender.length);
    do fight(attacker[rounds.length], defender[rounds.length]);
    while (rounds.length < count && 2 * Math.max(won(), lost()) <= count);
    return { isWon: won() > lost(), rounds, replay: join(rounds, won() > lost()) };
  }
  const wounded = (side: Side | undefined, team: number): Side | undefined => {
    const last = rounds.at(-1);
    if (last?.winner !== team) return side;
    return { ...side, carriedOver: last.survivors.filter(({ teamID }) => teamID === team) };
  };
  do fight(wounded(attacker[lost()], 1), wounded(defender[won()], 2));
  while (lost() < attacker.length && won() < defender.length);
  const isWon = won() >= defender.length;
  const replay = join(rounds, isWon);
  for (const team of [1, 2] as const) {
    replay.otherMsg[`roundFightLongIDTeam${team}`] = rounds.map(({ replay: { otherMsg } }) => {
      const standing = otherMsg[`saveData${team}`]?.filter(([, hp]) => Number(hp) > 0).map(([id]) => id);
      return standing ?? (otherMsg[`godInfos${team}`] ?? []).map(god => god.godId!);
    });
  }
  return { isWon, rounds, replay };
}

function join(rounds: readonly Verdict[], isWon: boolean): ReplayObject {
  const record: StoredEntry[] = [];
  let begin = 0;
  for (const [index, { replay, duration }] of rounds.entries()) {
    for (const [time, type, ...values] of replay.record) {
      if (type !== SFRecord.TYPE_END_FIGHT) record.push([begin + Number(time), type, ...values]);
    }
    const isLast = index === rounds.length - 1;
    const end = begin + duration + (isLast ? 0 : ROUND_BREAK);
    record.push(
      isLast ? [end, SFRecord.TYPE_END_FIGHT, isWon ? 1 : 2] : [end, SFRecord.TYPE_PVP_NEXT_ROUND, 1],
    );
    begin = end;
  }

  const told = rounds.map(({ replay }) => replay.otherMsg);
  const { version, zoneModelId, subModelId, selfName, enemyName, affectAttInfo1, affectAttInfo2 } = told[0];
  const results = rounds.map(({ winner }, index) => ({
    index,
    result: winner === ATTACKER ? RoundResult.team1Won : RoundResult.team2Won,
  }));
  return {
    record,
    otherMsg: {
      version,
      zoneModelId,
      subModelId,
      selfName,
      enemyName,
      affectAttInfo1,
      affectAttInfo2,
      godInfosList1: told.map(round => round.godInfos1 ?? []),
      godInfosList2: told.map(round => round.godInfos2 ?? []),
      team1PosList: told.map(round => round.team1Pos ?? []),
      team2PosList: told.map(round => round.team2Pos ?? []),
      injureRecordList: told.map(round => round.injureRecord ?? []),
      ReqCrossArenaResultMsg: { results },
    },
  };
}
