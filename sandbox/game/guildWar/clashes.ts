import { CopyTypeName } from '../../../src/data/config/copyTypeName';
import { GVGMatchProtoMgr } from '../../../src/data/config/guildWar/gvgMatchProtoMgr';
import { Period } from '../../../src/data/nodes/guildWar/gvgMatchModel';
import { CrossGvgReport, WarReportTroops } from '../../../src/protocol/crossGuildWar';
import type { Match } from '../../referee/match';
import { recordMatch, sideOf, strengthened, toldRecord } from '../matches';
import type { World } from '../world';
import { type Army, ownerOf, simpleInfo, storedTroop, troopInfo } from './armies';
import type { Week } from './week';

/** Two guilds have fought: who wins a duel stays for the next, until a side has no troop left. */
export interface Clash {
  id: bigint;
  /** Milliseconds since 1970. */
  time: number;
  stage: number;
  sides: [Army, Army];
  /** For each duel, whether the first guild won it. */
  duels: boolean[];
  /** Other guilds' duels get their records when somebody asks. */
  recordIds?: string[];
  addScore: number;
}

/** Places of the ranking in the order of the bracket's slots: the best meet last. */
const SEEDING = [0, 15, 7, 8, 3, 12, 4, 11, 1, 14, 6, 9, 2, 13, 5, 10];

/** Stands in a slot that no guild has taken. */
const NOBODY: Army = {
  guildId: 0n,
  serverId: 0,
  name: '',
  badgeQid: 0,
  masterName: '',
  score: 0,
  cheerCnt: 0,
  troopIds: [],
  hideIds: [],
};

/** Also of a clash that was kept in a file. */
const isThere = ({ guildId }: Army) => guildId !== NOBODY.guildId;

type Fought = Pick<Clash, 'duels' | 'recordIds'>;

/** A guild that meets nobody goes on without a duel. */
export const isWon = ({ duels, sides }: Pick<Clash, 'duels' | 'sides'>): boolean =>
  duels.at(-1) ?? isThere(sides[0]);
const winnerOf = (clash: Clash) => clash.sides[isWon(clash) ? 0 : 1];
const count = (duels: readonly boolean[], won: boolean) => duels.filter(duel => duel === won).length;

/** Of two rival guilds, whose ids follow their strength: the stronger one's first troop beats all others. */
function told([first, second]: Clash['sides']): Fought {
  if (!isThere(first) || !isThere(second)) return { duels: [] };
  const isFirst = first.guildId < second.guildId;
  return { duels: (isFirst ? second : first).troopIds.map(() => isFirst) };
}

/** What the cheers for a guild give each of its heroes, as pairs of attribute and value. */
const cheersOf = ({ cheerCnt }: Army) =>
  Array.from(GVGMatchProtoMgr.Instance.cheerParam, ([id, bonus]) => [id, bonus * cheerCnt] as const);

/** The duels of a player's guild, which the referee fights at once. */
export function fought(world: World, sides: Clash['sides']): Fought {
  const [first, second] = sides;
  const duels: boolean[] = [];
  const recordIds: string[] = [];
  for (;;) {
    const [one, other] = [first.troopIds[count(duels, false)], second.troopIds[count(duels, true)]];
    if (one === undefined || other === undefined) return { duels, recordIds };
    const { isWon: firstWins, recordId } = recordMatch(world, matchOf(world, sides, one, other));
    duels.push(firstWins);
    recordIds.push(recordId);
  }
}

function matchOf(world: World, [first, second]: Clash['sides'], one: bigint, other: bigint): Match {
  const side = (army: Army, id: bigint) => {
    const owner = ownerOf(world, id);
    return [owner ? strengthened(sideOf(owner, storedTroop(world, id)), cheersOf(army).join(';')) : {}];
  };
  return { zone: CopyTypeName.copyGVG, attacker: side(first, one), defender: side(second, other) };
}

/**
 * The knockout as far as it has come: the guilds by slot, and the clashes at the places of their report ids. `fightOwn`
 * answers for those of the player's guild.
 */
export function knockout(
  ranked: readonly Army[],
  { number, turns }: Week,
  upTo: number,
  fightOwn: (clash: Clash) => Clash | undefined = () => undefined,
) {
  const slots = SEEDING.map(place => ranked[place] ?? NOBODY);
  const clashes: (Clash | undefined)[] = Array.from({ length: 15 });
  const placeOf = [
    (i: number) => Math.floor(i / 2) * 3 + (i % 2),
    (i: number) => i * 3 + 2,
    (i: number) => 12 + i,
    () => 14,
  ];
  let left = slots;
  for (let stage: number = Period.groups; stage <= upTo; stage++) {
    left = Array.from({ length: left.length / 2 }, (_, i) => {
      const sides: Clash['sides'] = [left[2 * i], left[2 * i + 1]];
      const place = placeOf[stage - Period.groups](i);
      const id = BigInt(number * 100 + place);
      const clash = { id, time: turns[stage - 1], stage, sides, ...told(sides), addScore: 0 };
      clashes[place] = fightOwn(clash) ?? clash;
      return winnerOf(clashes[place]);
    });
  }
  const winsOf = ({ guildId }: Army) =>
    clashes.filter(clash => clash && winnerOf(clash).guildId === guildId).length;
  return { slots, clashes, winsOf, champion: left.length === 1 ? left[0] : undefined };
}

export function reportOf(clash: Clash): CrossGvgReport {
  const {
    id,
    time,
    stage,
    sides: [first, second],
    duels,
    addScore,
  } = clash;
  return new CrossGvgReport({
    id,
    stage,
    type: Number(!isWon(clash)),
    time: Math.floor(time / 1000),
    guild1: simpleInfo(first),
    guild2: simpleInfo(second),
    addScore1: addScore,
    alive1: first.troopIds.length - count(duels, false),
    alive2: second.troopIds.length - count(duels, true),
  });
}

export function duelsOf(world: World, { sides, duels, recordIds }: Clash) {
  const [first, second] = sides;
  const warReport = duels.map((won, order) => {
    const before = duels.slice(0, order);
    const [one, other] = [first.troopIds[count(before, false)], second.troopIds[count(before, true)]];
    return new WarReportTroops({
      order,
      whoWin: won ? 1 : 2,
      recordId: recordIds?.[order] ?? toldRecord(world, matchOf(world, sides, one, other), won),
      troop1: troopInfo(world, one),
      troop2: troopInfo(world, other),
    });
  });
  return { winTimes1: count(duels, true), winTimes2: count(duels, false), warReport };
}
