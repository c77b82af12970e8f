import { CopyTypeName } from '../../../src/data/config/copyTypeName';
import { PEAK_ARENA } from '../../../src/data/nodes/peakArena/peakRules';
import { TroopGroup } from '../../../src/data/troops/troopIndex';
import { GodAdjustAbilityBean, ReqGodAdjustInfoMsg, ResGodAdjustInfoMsg } from '../../../src/protocol/gods';
import * as wire from '../../../src/protocol/topArena';
import { peakSettings } from '../../content/peakArena';
import { on } from '../handlers';
import { abilityOf, findHero, type Hero } from '../heroes';
import { sideOf, toldRecord } from '../matches';
import type { Player } from '../player';
import { entrant, godsOf, infoOf, OWN_SEAT, OWN_ZONE, SEATS, shown } from './entrants';
import { PERIODS, seasonOf } from './season';

// The brackets. Who wins follows from the season's number; a fight is fought when somebody watches it.

export interface Draw {
  season: number;
  zone: number;
  /** How many periods have had their fights. */
  fought: number;
}

const GROUP_SIZE = 8;
const GROUP_PERIODS = 3;
/** So far the player comes. */
const OWN_WINS = 4;

const luck = (...numbers: number[]) =>
  numbers.reduce((sum, number) => (sum * 31 + number * number + 7) % 1009, 1);

/** The seats of the two who play a match of a period. Matches are counted through the whole zone. */
export const pairOf = (draw: Draw, period: number, match: number) =>
  [winnerOf(draw, period - 1, 2 * match), winnerOf(draw, period - 1, 2 * match + 1)] as const;

export function winnerOf(draw: Draw, period: number, match: number): number {
  if (period === 0) return match;
  const pair = pairOf(draw, period, match);
  const own = draw.zone === OWN_ZONE ? pair.indexOf(OWN_SEAT) : -1;
  if (own >= 0) return pair[period <= OWN_WINS ? own : 1 - own];
  return pair[luck(draw.season, draw.zone, period, match) % 2];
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
const fightCount = (period: number, match: number) => 2 + (luck(period, match) % 2);

export function groupsOf(viewer: Player, draw: Draw): wire.TopArenaGroup[] {
  /** The eight who have come through `base` periods, from the `first` of them on. */
  const group = (index: number, base: number, first: number) => {
    const seats = Array.from({ length: GROUP_SIZE }, (_, slot) => winnerOf(draw, base, first + slot));
    const playerList = seats.map((seat, slot) =>
      shown(entrant(viewer, draw.zone, seat), slot, winsOf(draw, seat)),
    );
    const reports = [1, 2, 3].flatMap(level =>
      Array.from({ length: GROUP_SIZE >> level }, (_, i) => report(draw, base + level, (first >> level) + i)),
    );
    return new wire.TopArenaGroup({ index, playerList: draw.fought >= base ? playerList : [], reports });
  };
  const groups = Array.from({ length: SEATS / GROUP_SIZE }, (_, i) => group(i, 0, i * GROUP_SIZE));
  return [...groups, group(groups.length, GROUP_PERIODS, 0)];
}

function report(draw: Draw, period: number, match: number): wire.TopBattleSimpleBean {
  const told = {
    reportId: reportId(draw, period, match),
    matchBattleCnt: fightCount(period, match),
    winnerWinCnt: 2,
  };
  return new wire.TopBattleSimpleBean(period <= draw.fought ? told : {});
}

on(wire.ReqTopReportMsg, ({ player, world, send }, message) => {
  const [season, zone, period, match] = message.reportId.split('-').map(Number);
  if (!(period >= 1 && period <= PERIODS && period <= seasonOf(world).fought && match < SEATS >> period)) {
    send(new wire.ResTopReportMsg());
    return;
  }
  const draw = { season, zone, fought: period };
  const pair = pairOf(draw, period, match);
  const [first, second] = pair.map(seat => entrant(player, zone, seat));
  const isMatchWon = winnerOf(draw, period, match) === pair[0];
  const troops = TroopGroup.peakArena.slice(0, fightCount(period, match));
  const detailList = troops.map((troop, i) => {
    // Of three fights the loser takes the second.
    const isWon = troops.length === 3 && i === 1 ? !isMatchWon : isMatchWon;
    const sides = () => ({
      zone: CopyTypeName.copyPeakArena,
      attacker: [sideOf(first, troop)],
      defender: [sideOf(second, troop)],
    });
    return new wire.TopReportDetail({
      order: i + 1,
      whoWin: isWon ? 1 : 2,
      fightRecId: toldRecord(world, sides, isWon),
      godList1: godsOf(first, troop, isWon),
      godList2: godsOf(second, troop, !isWon),
    });
  });
  const time = Math.floor(world.now() / 1000);
  send(new wire.ResTopReportMsg({ time, player1: infoOf(first), player2: infoOf(second), detailList }));
});

/** What heroes can do here, where all have the same level. */
export function levelled(heroes: readonly Hero[]): ResGodAdjustInfoMsg {
  const godAbilityInfos = heroes.map(hero => {
    const abilityInfo = abilityOf({ ...hero, level: peakSettings.godLv });
    return new GodAdjustAbilityBean({ zoneModelId: PEAK_ARENA, godId: hero.id, abilityInfo });
  });
  return new ResGodAdjustInfoMsg({ godAbilityInfos });
}

on(ReqGodAdjustInfoMsg, ({ player, send }, { godIds }) =>
  send(levelled(godIds.flatMap(godId => findHero(player, godId) ?? []))),
);
