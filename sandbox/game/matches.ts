import { addToAbility } from '../../src/data/config/godBaseAbility';
import type { OtherMsg } from '../../src/data/replays/replayObject';
import { EndStatus, endPanelOfReport, toDynamicInfos } from '../../src/data/zoneFights/endPanels';
import { sum } from '../../src/framework/mathUtils';
import { numberPairs } from '../../src/framework/utils/text';
import { GodInfo } from '../../src/protocol/godRecords';
import { PlayerAbilityInfo } from '../../src/protocol/roleRecords';
import { GodTroopShowGroup, GodTroopShowInfo, ResZoneFightSelectorMsg } from '../../src/protocol/troops';
import { ResEndPanelBaseMsg, ResEndPanelItemsGodsMsg } from '../../src/protocol/zoneFight';
import { SglZoneElfBase, SglZoneGodElfInfo } from '../../src/protocol/zoneRecords';
import type { Honours, Side } from '../referee';
import { type Match, type MatchVerdict, refereeMatch } from '../referee/match';
import { zoneDragons } from './dragons';
import { expectFight } from './fights';
import { zoneHallow } from './hallows';
import { onEnter, type Turn } from './handlers';
import { details, MAIN_TROOP, troopOf } from './heroes';
import type { Player } from './player';
import { storeRecord } from './recordStore';
import { awardsOf, type Goods, give } from './wallet';
import type { World } from './world';

// Fights between players, which the referee fights and clients replay.

export interface Told {
  /** By the attacker. */
  isWon: boolean;
  recordId: string;
}

export type Outcome = MatchVerdict & Told;

/** A player's attack on somebody, which the server fights when the client asks for it. */
export interface Challenge extends Omit<Match, 'attacker'> {
  /** The player's own. They are read when the fight begins. */
  troops: readonly number[];
  /** Changes ranks, counts and reports. Gives what the player gets, and what the end panel tells besides the record. */
  settle(outcome: Outcome, turn: Turn): { reward?: Goods; facts?: Parameters<typeof toDynamicInfos>[0] };
  /** The end panel has no place for rewards, as in the cross arena. */
  isPlain?: boolean;
}

/** A mode keeps so many of a player's fights: endless ones would make his record too long to play on. */
export const KEPT_REPORTS = 60;

/** Lets a mode whose reports begin with the oldest forget the first ones whenever their player comes back. */
export function forgetOldFights(keptBy: (player: Player) => { reports: unknown[] }): void {
  onEnter(({ player }) => {
    const own = keptBy(player);
    own.reports = own.reports.slice(-KEPT_REPORTS);
  });
}

const SEEDS = 1e9;
/** Whoever has so many times the other's fight power is told to have won: with some luck he does. */
const CLEAR_LEAD = 1.05;
/** More than any fight has needed to end as told. */
const TRIES = 20;

const honours: ((player: Player) => Honours)[] = [];

/** Adds what a feature gives a player's troops in the fights of the referee. The client adds it to its own. */
export function inSide(honour: (typeof honours)[number]): void {
  honours.push(honour);
}

/** A troop of a player or neighbour, as it is now. */
export const exactSide = (player: Player, troop: number): Side => ({
  name: player.name,
  playerId: player.id,
  gods: troopOf(player, troop).map(hero => hero && details(hero)),
  hallow: zoneHallow(player, troop),
  dragons: zoneDragons(player),
  honours: Object.assign({}, ...honours.map(honour => honour(player))),
});

/** The same; if the troop is empty, his main troop stands in. */
export const sideOf = (player: Player, troop = MAIN_TROOP): Side =>
  exactSide(player, troopOf(player, troop).some(Boolean) ? troop : MAIN_TROOP);

/**
 * Opens the formation window against a defender. The choice of heroes, the fight, its record and the end panel are
 * answered here. A mode whose client expects no selector passes `false`.
 *
 *     challenge(turn, { zone, troops: [ATTACK], defender: [sideOf(enemy)], settle: ({ isWon, recordId }) => ({ reward }) });
 */
export function challenge(turn: Turn, terms: Challenge, withSelector = true): void {
  const { zone, place = 0, troops, defender } = terms;
  expectFight(turn, { zone, place, win: () => '', serve: later => fightChallenge(later, terms) }, troops);
  if (withSelector) turn.send(selectorAgainst(zone, troops, defender));
}

/** Fights a challenge at once, and answers with its end panel. */
export function fightChallenge(turn: Turn, { troops, settle, isPlain, ...match }: Challenge): Outcome {
  const attacker = troops.map(troop => sideOf(turn.player, troop));
  const outcome = recordMatch(turn.world, { ...match, attacker });
  const { reward = '', facts } = settle(outcome, turn);
  give(turn, reward, { shownBy: ResEndPanelItemsGodsMsg });
  const panel = endPanelOfReport(
    {
      status: outcome.isWon ? EndStatus.won : EndStatus.lost,
      zoneModelId: match.zone,
      subModelId: match.place ?? 0,
    },
    toDynamicInfos({ recordId: outcome.recordId, ...facts }),
    awardsOf(reward),
  );
  const { panelInfo, dynamicInfos } = panel;
  turn.send(isPlain ? new ResEndPanelBaseMsg({ panelInfo: panelInfo.endStatus, dynamicInfos }) : panel);
  return outcome;
}

/** Lets the referee fight now, and stores the record. `more` is what this mode's replays need besides. */
export function recordMatch(world: World, match: Match, more?: OtherMsg): Outcome {
  const seed = world.roll(SEEDS);
  const recordId = storeRecord(world, () => {
    const { replay } = refereeMatch(match, seed);
    return { ...replay, otherMsg: { ...replay.otherMsg, ...more } };
  });
  return { ...refereeMatch(match, seed), recordId };
}

/** A fight that took place unseen, as an old report tells of it. The stronger side has won. */
export function unseenMatch(world: World, match: Match): Told {
  const isWon = isStronger(match);
  return { isWon, recordId: toldRecord(world, match, isWon) };
}

/**
 * The record id of a fight whose winner is told before it is fought. It costs nothing until somebody watches: then the
 * fight is fought, with other luck each time until it ends as told. One that never does has no record.
 */
export const toldRecord = (world: World, match: Match, isWon: boolean): string =>
  storeRecord(world, () => {
    for (let seed = 0; seed < TRIES; seed++) {
      const verdict = refereeMatch(match, seed);
      if (verdict.isWon === isWon) return verdict.replay;
    }
    return undefined;
  });

/** Whether the attacker is. Between equals the referee decides, which takes a moment. */
export function isStronger(match: Match): boolean {
  const [attacker, defender] = [match.attacker, match.defender].map(strengthOf);
  const isClear = Math.max(attacker, defender) > CLEAR_LEAD * Math.min(attacker, defender);
  return isClear ? attacker > defender : refereeMatch(match, 0).isWon;
}

/** By fight power. Two troops aren't twice as strong as one: it beats the first, and is only wounded when the second comes. */
export const strengthOf = (troops: readonly Side[]): number =>
  Math.hypot(...troops.map(({ gods = [] }) => sum(gods.map(god => god?.abilityInfo.fightPower ?? 0))));

/** For each of the player's troops, whom it would meet. */
export function selectorAgainst(zoneModelId: number, troops: readonly number[], defender: readonly Side[]) {
  const groups = troops.map((troopIndex, index) => {
    const side = defender[index] ?? {};
    return new GodTroopShowGroup({
      troopIndex,
      showInfo: elvesOf(side).map(elfInfo => new GodTroopShowInfo({ elfInfo, pos: elfInfo.index })),
      holyInfo: side.hallow?.modelId ? [side.hallow] : [],
      dragons: [...(side.dragons ?? [])],
    });
  });
  return new ResZoneFightSelectorMsg({ zoneModelId, groups });
}

/** A side's heroes as another player's client hears of them. */
export function elvesOf({ gods = [], playerId: ownerId, name: ownerName }: Side): SglZoneGodElfInfo[] {
  return gods.flatMap((god, place) => {
    if (!god) return [];
    const baseInfo = new SglZoneElfBase({
      elfId: god.godId,
      abilityInfo: god.abilityInfo,
      skills: god.skills,
    });
    return new SglZoneGodElfInfo({
      ...god,
      breakCnt: god.breakcnt,
      ownerId,
      ownerName,
      index: place + 1,
      baseInfo,
    });
  });
}

/** A side whose heroes have more of these attributes: what a mode gives or sells for its own fights. */
export function strengthened(side: Side, attributes: string): Side {
  const gains = numberPairs(attributes);
  return withAbilities(side, ability => addToAbility(ability, gains));
}

/** A side whose heroes hit and last so many times as much. */
export const scaled = (side: Side, factor: number): Side =>
  withAbilities(side, ability => {
    ability.attack = Math.ceil(ability.attack * factor);
    ability.maxHp = BigInt(Math.ceil(Number(ability.maxHp) * factor));
  });

/** Fights against monsters read an ability of their own. */
function withAbilities(side: Side, change: (ability: PlayerAbilityInfo) => void): Side {
  const changed = (ability: PlayerAbilityInfo) => {
    const copy = new PlayerAbilityInfo({ ...ability });
    change(copy);
    return copy;
  };
  const gods = side.gods?.map(
    god =>
      god &&
      new GodInfo({
        ...god,
        abilityInfo: changed(god.abilityInfo),
        abilityInfoPve: changed(god.abilityInfoPve),
      }),
  );
  return { ...side, gods };
}
