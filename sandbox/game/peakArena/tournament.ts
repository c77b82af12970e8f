import { CopyTypeName } from '../../../src/data/config/copyTypeName';
import { PEAK_ARENA } from '../../../src/data/nodes/peakArena/peakRules';
import { GodAdjustAbilityBean, ReqGodAdjustInfoMsg, ResGodAdjustInfoMsg } from '../../../src/protocol/gods';
import * as wire from '../../../src/protocol/topArena';
import type { Side } from '../../referee';
import { on } from '../handlers';
import { abilityOf, details, findHero } from '../heroes';
import { toldRecord } from '../matches';
import { keep, type Player } from '../player';
import {
  entrant,
  godsOf,
  infoOf,
  isFavourite,
  type Line,
  levelled,
  linesOf,
  OWN_SEAT,
  OWN_ZONE,
  powerOf,
  SEATS,
  shown,
  takesPart,
} from './entrants';
import { seasonOf } from './season';

// The brackets. The stronger troops win, and among equals the season's number decides. A fight is fought when somebody
// watches it.

export interface Draw {
  viewer: Player;
  season: number;
  zone: number;
  /** How many periods have had their fights. */
  fought: number;
}

const GROUP_SIZE = 8;
const GROUP_PERIODS = 3;

/** The player's own matches of this season and the last, with the troops that he had then. */
const ownMatches = keep('peakMatches', () => ({
  played: [] as { season: number; period: number; lines: Line[]; fights: boolean[] }[],
}));

const luck = (...numbers: number[]) =>
  numbers.reduce((sum, number) => (sum * 31 + number * number + 7) % 1009, 1);

/** The seats of the two who play a match of a period. Matches are counted through the whole zone. */
export const pairOf = (draw: Draw, period: number, match: number) =>
  [winnerOf(draw, period - 1, 2 * match), winnerOf(draw, period - 1, 2 * match + 1)] as const;

export function winnerOf(draw: Draw, period: number, match: number): number {
  if (period === 0) return match;
  const [first, second] = pairOf(draw, period, match);
  return fightsOf(draw, period, match).at(-1) ? first : second;
}

/** Of each fight of a match, whether the first of the two wins it. Who wins two of them has won. */
function fightsOf(draw: Draw, period: number, match: number): boolean[] {
  const pair = pairOf(draw, period, match);
  const own = ownPlace(draw, pair);
  if (own >= 0) return ownMatch(draw, period, pair[1 - own]).fights.map(isWon => isWon === (own === 0));
  const [first, second] = pair.map(isFavourite);
  if (first !== second) return [first, first];
  const isWon = luck(draw.season, draw.zone, period, match) % 2 === 0;
  // Of three fights the loser takes the second.
  return luck(period, match) % 2 ? [isWon, !isWon, isWon] : [isWon, isWon];
}

const ownPlace = ({ viewer, zone }: Draw, pair: readonly number[]) =>
  zone === OWN_ZONE && takesPart(viewer) ? pair.indexOf(OWN_SEAT) : -1;

/** It is decided once: what he changes in his troops later counts for the next one. */
function ownMatch({ viewer, season }: Draw, period: number, rival: number) {
  const own = ownMatches(viewer);
  const known = own.played.find(match => match.season === season && match.period === period);
  if (known) return known;
  const lines = linesOf(viewer);
  const theirs = linesOf(entrant(viewer, OWN_ZONE, rival));
  const fights = lines.map((line, i) => powerOf(line) >= powerOf(theirs[i]));
  const match = { season, period, lines, fights: fights[0] === fights[1] ? fights.slice(0, 2) : fights };
  own.played = [...own.played.filter(old => old.season >= season - 1), match];
  return match;
}

export function winsOf(draw: Draw, seat: number): number {
  let wins = 0;
  while (wins < draw.fought && winnerOf(draw, wins + 1, seat >> (wins + 1)) === seat) wins++;
  return wins;
}

/** The place that the honours and the rankings show. */
export const rankOf = (draw: Draw, seat: number) => standings(draw).indexOf(seat) + 1;

/** The seats of a zone, best first. */
export function standings(draw: Draw): number[] {
  const wins = Array.from({ length: SEATS }, (_, seat) => winsOf(draw, seat));
  return [...wins.keys()].sort((a, b) => wins[b] - wins[a]);
}

export const reportId = ({ season, zone }: Draw, period: number, match: number) =>
  [season, zone, period, match].join('-');

export function groupsOf(draw: Draw): wire.TopArenaGroup[] {
  /** The eight who have come through `base` periods, from the `first` of them on. */
  const group = (index: number, base: number, first: number) => {
    const isDrawn = draw.fought >= base;
    const seats = Array.from({ length: isDrawn ? GROUP_SIZE : 0 }, (_, slot) =>
      winnerOf(draw, base, first + slot),
    );
    const playerList = seats.map((seat, slot) =>
      shown(entrant(draw.viewer, draw.zone, seat), slot, winsOf(draw, seat)),
    );
    const reports = [1, 2, 3].flatMap(level =>
      Array.from({ length: GROUP_SIZE >> level }, (_, i) => report(draw, base + level, (first >> level) + i)),
    );
    return new wire.TopArenaGroup({ index, playerList, reports });
  };
  const groups = Array.from({ length: SEATS / GROUP_SIZE }, (_, i) => group(i, 0, i * GROUP_SIZE));
  return [...groups, group(groups.length, GROUP_PERIODS, 0)];
}

function report(draw: Draw, period: number, match: number): wire.TopBattleSimpleBean {
  if (period > draw.fought) return new wire.TopBattleSimpleBean();
  return new wire.TopBattleSimpleBean({
    reportId: reportId(draw, period, match),
    matchBattleCnt: fightsOf(draw, period, match).length,
    winnerWinCnt: 2,
  });
}

on(wire.ReqTopReportMsg, ({ player, world, send }, message) => {
  const numbers = message.reportId.split('-').map(Number);
  const [season, zone, period, match] = numbers;
  const now = seasonOf(world);
  const isFought = season === now.number && period >= 1 && period <= now.fought && match < SEATS >> period;
  if (!isFought || !numbers.every(Number.isInteger)) {
    send(new wire.ResTopReportMsg());
    return;
  }
  const draw = { viewer: player, season, zone, fought: period };
  const pair = pairOf(draw, period, match);
  const fights = fightsOf(draw, period, match);
  const own = ownPlace(draw, pair);
  const [first, second] = pair.map((seat, place) => {
    const fighter = entrant(player, zone, seat);
    const lines = place === own ? ownMatch(draw, period, pair[1 - own]).lines : linesOf(fighter);
    return { fighter, lines };
  });
  const detailList = fights.map((isWon, i) => {
    const side = ({ fighter: { name, id: playerId }, lines }: typeof first): Side => ({
      name,
      playerId,
      gods: lines[i].map(hero => (hero ? details(levelled(hero)) : undefined)),
    });
    const sides = () => ({
      zone: CopyTypeName.copyPeakArena,
      attacker: [side(first)],
      defender: [side(second)],
    });
    return new wire.TopReportDetail({
      order: i + 1,
      whoWin: isWon ? 1 : 2,
      fightRecId: toldRecord(world, sides, isWon),
      godList1: godsOf(first.lines[i], isWon),
      godList2: godsOf(second.lines[i], !isWon),
    });
  });
  const time = Math.floor(world.now() / 1000);
  send(
    new wire.ResTopReportMsg({
      time,
      player1: infoOf(first.fighter),
      player2: infoOf(second.fighter),
      detailList,
    }),
  );
});

on(ReqGodAdjustInfoMsg, ({ player, send }, { godIds }) => {
  const godAbilityInfos = godIds.flatMap(godId => {
    const hero = findHero(player, godId);
    const abilityInfo = hero && abilityOf(levelled(hero));
    return hero ? new GodAdjustAbilityBean({ zoneModelId: PEAK_ARENA, godId, abilityInfo }) : [];
  });
  send(new ResGodAdjustInfoMsg({ godAbilityInfos }));
});
