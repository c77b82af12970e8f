import { sum } from '../../src/framework/mathUtils';
import {
  ReqSglEndZoneFightMsg,
  ReqSglEnterZoneFightMsg,
  ReqSglFightingAbilityMsg,
} from '../../src/protocol/fightReport';
import {
  GodTroopShowGroup,
  ReqSelectZoneFightGodsMsg,
  ResZoneFightGodsMsg,
  ResZoneFightSelectorMsg,
} from '../../src/protocol/troops';
import type { WireMessage } from '../../src/protocol/wire';
import {
  BaseEndPanelStatus,
  EndPanelItems,
  EndPanelItemsGods,
  ReqCountDownOverSglZoneMsg,
  ReqEnterSglZoneMsg,
  ReqLeaveSglZoneMsg,
  ReqSglZoneEndRecordMsg,
  ReqSglZoneFailMsg,
  ReqSvrFightSglZoneMsg,
  ResEndPanelBaseMsg,
  ResEndPanelBecomeStrongMsg,
  ResEndPanelItemsGodsMsg,
  ResEndPanelItemsMsg,
  ResEnterSglZoneMsg,
  ResLeaveSglZoneMsg,
  ResOnEnterSglZoneMsg,
} from '../../src/protocol/zoneFight';
import { DynamicSglZoneInfo } from '../../src/protocol/zoneRecords';
import { on, onReport, onTime, type Turn, told } from './handlers';
import { camp, fightsFor, type Hero, named, troopOf } from './heroes';
import type { Player } from './player';
import { awardsOf, type Goods, give } from './wallet';
import { forgetWay, rememberBeginning, rememberWay, walkAgain } from './wayIntoFight';

/** A fight of any mode, from the choice of heroes to its end. */
export interface Fight {
  zone: number;
  /** The stage, floor or opponent inside the zone. */
  place: number;
  /** What the mode tells when the troop is chosen. */
  chosen?: () => WireMessage[];
  /** What the mode tells when the fight begins. */
  begin?: () => WireMessage[];
  /** What happens when the player has won. Gives the reward. */
  win: () => Goods;
  /** Fights it when the server has to. Without this the player wins. */
  judge?: () => { isWon: boolean; facts: Facts };
  /** Its client expects the panel that also lists the heroes. */
  namesHeroes?: boolean;
  /** Its client expects the panel of a loss that also shows how to grow stronger. */
  advises?: boolean;
  /** What the mode answers when the client says that the time is over. */
  timeOver?: (turn: Turn) => void;
  /** Takes the place of the usual defeat when the player has lost or left. */
  stop?: (turn: Turn) => void;
  /** Fights it for the server and answers, all in its own way. */
  serve?: (turn: Turn) => void;
}

/** What an end panel tells besides the rewards. */
export type Facts = Record<string, string | number | bigint>;

const WON = 0;
/** The entry of an end record that names the best hero and his damage. */
const BEST_HERO = '6';
const LOST = 1;

interface RunningFight extends Fight {
  troops: readonly number[];
  /** The best hero of the last round, and his damage. */
  best?: { id: string; damage: number };
  /** What each of the player's heroes has dealt by himself: without the hallow, which counts for the best. */
  dealt?: readonly { id: string; damage: number }[];
}

const fights = new WeakMap<Player, RunningFight>();

const moreFacts: ((turn: Turn, zone: number) => Facts | undefined)[] = [];

/** Adds a feature's facts to the end panels of all zones. */
export function inEndPanel(facts: (typeof moreFacts)[number]): void {
  moreFacts.push(facts);
}

const troopWatchers: ((turn: Turn, zone: number, heroes: readonly Hero[]) => void)[] = [];

/** Runs when the player sends heroes into any zone. */
export function onTroopSent(watch: (typeof troopWatchers)[number]): void {
  troopWatchers.push(watch);
}

/** For a mode that sends its own selector, or none. */
export function expectFight(turn: Turn, fight: Fight, troops: readonly number[]): void {
  fights.set(turn.player, { ...fight, troops: troops.map(named) });
  turn.player.fightDay = turn.world.day;
  rememberWay(turn);
}

/** Whether the player's last fight is one of this day. One that has gone on over midnight takes no entry of the new day. */
export const beganToday = ({ player, world }: Turn): boolean => player.fightDay === world.day;

function forget(player: Player): void {
  fights.delete(player);
  forgetWay(player);
}

onTime(turn => {
  const { player } = turn;
  if (fights.has(player)) return;
  walkAgain(turn, () => fights.get(player)?.begin?.());
  if (!fights.has(player)) forgetWay(player);
});

/** Lets the player choose who fights. All that follows is answered here, but for the mode's own word for "won". */
export function prepareFight(turn: Turn, fight: Fight, troops: readonly number[]): void {
  expectFight(turn, fight, troops);
  const groups = troops.map(troopIndex => new GodTroopShowGroup({ troopIndex }));
  turn.send(new ResZoneFightSelectorMsg({ zoneModelId: fight.zone, groups }));
}

/** Ends the fight and shows what came of it. `judged` are the facts of one that the server has fought. */
export function endFight(turn: Turn, isWon: boolean, judged?: Facts): void {
  const fight = fights.get(turn.player);
  if (!fight) return;
  forget(turn.player);
  const endStatus = new BaseEndPanelStatus({
    status: isWon ? WON : LOST,
    zoneModelId: fight.zone,
    subModelId: fight.place,
  });
  const more = moreFacts.map(facts => facts(turn, fight.zone));
  const dynamicInfos = Object.entries<Facts[string]>(
    Object.assign({}, judged ?? bestHeroOf(fight), ...more),
  ).map(([key, value]) => new DynamicSglZoneInfo({ key, value: String(value) }));
  if (!isWon) {
    const Panel = judged || fight.advises ? ResEndPanelBecomeStrongMsg : ResEndPanelBaseMsg;
    turn.send(new Panel({ panelInfo: endStatus, dynamicInfos }));
    return;
  }
  const reward = fight.win();
  give(turn, reward, { shownBy: ResEndPanelItemsGodsMsg });
  const awards = awardsOf(reward);
  if (fight.namesHeroes || judged)
    turn.send(
      new ResEndPanelItemsGodsMsg({ panelInfo: new EndPanelItemsGods({ endStatus, awards }), dynamicInfos }),
    );
  else
    turn.send(new ResEndPanelItemsMsg({ panelInfo: new EndPanelItems({ endStatus, awards }), dynamicInfos }));
}

/** Counts fights of which no end panel of their own tells: those of a sweep. */
export function countFights({ player, world }: Turn, zoneModelId: number, times: number): void {
  const panel = new ResEndPanelBaseMsg({ panelInfo: new BaseEndPanelStatus({ zoneModelId }) });
  for (let i = 0; i < times; i++) told(player, world, panel);
}

/** Zones that are joined when the troop is chosen, not before: their mode tells when they are entered. */
export const joinedLate = new Set<number>();

on(ReqSelectZoneFightGodsMsg, (turn, { zoneModelId, troopIndex }) => {
  const { player, send } = turn;
  if (joinedLate.has(zoneModelId)) forget(player);
  const gods = camp(player).troops[troopIndex] ?? [];
  const subModelId = fights.get(player)?.place ?? 0;
  const heroes = (fights.get(player)?.troops ?? [troopIndex])
    .flatMap(troop => troopOf(player, troop))
    .filter(hero => !!hero);
  for (const watch of troopWatchers) watch(turn, zoneModelId, heroes);
  send(new ResZoneFightGodsMsg({ zoneModelId, gods }));
  if (!joinedLate.has(zoneModelId)) send(new ResEnterSglZoneMsg({ zoneModelId, subModelId }));
  send(...(fights.get(player)?.chosen?.() ?? []));
});

on(ReqEnterSglZoneMsg, ({ player, send }) => {
  const fight = fights.get(player);
  if (!fight) return;
  const { zone, place, begin } = fight;
  send(...(begin?.() ?? []), new ResOnEnterSglZoneMsg({ zoneModelId: zone, subModelId: place }));
  rememberBeginning(player);
});

on(ReqSvrFightSglZoneMsg, turn => {
  const fight = fights.get(turn.player);
  if (fight?.serve) {
    forget(turn.player);
    fight.serve(turn);
    return;
  }
  const verdict = fight?.judge?.();
  endFight(turn, verdict?.isWon ?? true, verdict?.facts);
});
on(ReqCountDownOverSglZoneMsg, turn => fights.get(turn.player)?.timeOver?.(turn));
on(ReqSglZoneFailMsg, turn => {
  const stop = fights.get(turn.player)?.stop;
  if (stop) stop(turn);
  else endFight(turn, false);
});

on(ReqLeaveSglZoneMsg, turn => {
  const { player, send } = turn;
  fights.get(player)?.stop?.(turn);
  const zoneModelId = fights.get(player)?.zone ?? 0;
  forget(player);
  send(new ResLeaveSglZoneMsg({ zoneModelId }));
});

on(ReqSglZoneEndRecordMsg, ({ player }, { endInfos }) => {
  const [id, damage] = endInfos.find(({ key }) => key === BEST_HERO)?.paramList ?? [];
  const fight = fights.get(player);
  if (fight && damage) fight.best = { id, damage: Number(damage) };
});

on(ReqSglEndZoneFightMsg, ({ player }, { fightSummary }) => {
  const fight = fights.get(player);
  if (!fight) return;
  fight.dealt = fightSummary
    .filter(({ fightUId }) => fightsFor(player, fightUId))
    .map(({ fightUId, dmgAll }) => ({ id: String(fightUId), damage: Number(dmgAll) }));
});

/** The end panel shows the best hero's damage, and its share in that of the whole troop. */
function bestHeroOf({ best, dealt = [] }: RunningFight): Facts {
  if (!best) return {};
  const own = dealt.find(({ id }) => id === best.id)?.damage;
  const share = own ? own / sum(dealt.map(({ damage }) => damage)) : 1;
  return { mvpGodId: best.id, mvpGodDmg: best.damage, allDmg: Math.round(best.damage / share) };
}

// Reports by which a server could tell cheats. This one trusts everybody.
onReport(ReqSglEnterZoneFightMsg, ReqSglFightingAbilityMsg);
