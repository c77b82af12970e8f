import { numberPairs } from '../../src/framework/utils/text';
import {
  ReqSglEndZoneFightMsg,
  ReqSglEnterZoneFightMsg,
  ReqSglFightingAbilityMsg,
} from '../../src/protocol/fightReport';
import { ResGodInfoMsg } from '../../src/protocol/gods';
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
  ReqEnterSglZoneMsg,
  ReqLeaveSglZoneMsg,
  ReqSglZoneEndRecordMsg,
  ReqSglZoneFailMsg,
  ReqSvrFightSglZoneMsg,
  ResEndPanelBaseMsg,
  ResEndPanelItemsGodsMsg,
  ResEndPanelItemsMsg,
  ResEnterSglZoneMsg,
  ResLeaveSglZoneMsg,
  ResOnEnterSglZoneMsg,
} from '../../src/protocol/zoneFight';
import { SglZoneAwardItem } from '../../src/protocol/zoneRecords';
import { on, type Turn } from './handlers';
import { camp, details, troopOf } from './heroes';
import type { Player } from './player';
import { type Goods, give } from './wallet';

/** A fight of any mode, from the choice of heroes to its end. */
export interface Fight {
  zone: number;
  /** The stage, floor or opponent inside the zone. */
  place: number;
  /** What the mode tells when the fight begins. */
  begin?: () => WireMessage[];
  /** What happens when the player has won. Gives the reward. */
  win: () => Goods;
  /** Whether the player's troop wins when the server has to tell. */
  isWon?: () => boolean;
  /** Its client expects the panel that also lists the heroes. */
  namesHeroes?: boolean;
}

const WON = 0;
const LOST = 1;

const fights = new WeakMap<Player, Fight & { troops: readonly number[] }>();

/** Lets the player choose who fights. All that follows is answered here, but for the mode's own word for "won". */
export function prepareFight({ player, send }: Turn, fight: Fight, troops: readonly number[]): void {
  fights.set(player, { ...fight, troops });
  const groups = troops.map(troopIndex => new GodTroopShowGroup({ troopIndex }));
  send(new ResZoneFightSelectorMsg({ zoneModelId: fight.zone, groups }));
}

/** Ends the fight and shows what came of it. */
export function endFight(turn: Turn, isWon: boolean): void {
  const fight = fights.get(turn.player);
  if (!fight) return;
  fights.delete(turn.player);
  const endStatus = new BaseEndPanelStatus({
    status: isWon ? WON : LOST,
    zoneModelId: fight.zone,
    subModelId: fight.place,
  });
  if (!isWon) {
    turn.send(new ResEndPanelBaseMsg({ panelInfo: endStatus }));
    return;
  }
  const reward = fight.win();
  give(turn, reward);
  const awards = numberPairs(reward).map(([itemModelId, num]) => new SglZoneAwardItem({ itemModelId, num }));
  if (fight.namesHeroes)
    turn.send(new ResEndPanelItemsGodsMsg({ panelInfo: new EndPanelItemsGods({ endStatus, awards }) }));
  else turn.send(new ResEndPanelItemsMsg({ panelInfo: new EndPanelItems({ endStatus, awards }) }));
}

on(ReqSelectZoneFightGodsMsg, ({ player, send }, { zoneModelId, troopIndex }) => {
  const gods = camp(player).troops[troopIndex] ?? [];
  const subModelId = fights.get(player)?.place ?? 0;
  // The client fights with the details of all who take part.
  const heroes = (fights.get(player)?.troops ?? [troopIndex]).flatMap(troop => troopOf(player, troop));
  for (const hero of heroes) if (hero) send(new ResGodInfoMsg({ godInfo: details(hero) }));
  send(new ResZoneFightGodsMsg({ zoneModelId, gods }), new ResEnterSglZoneMsg({ zoneModelId, subModelId }));
});

on(ReqEnterSglZoneMsg, ({ player, send }) => {
  const fight = fights.get(player);
  if (!fight) return;
  const { zone, place, begin } = fight;
  send(...(begin?.() ?? []), new ResOnEnterSglZoneMsg({ zoneModelId: zone, subModelId: place }));
});

on(ReqSvrFightSglZoneMsg, turn => endFight(turn, fights.get(turn.player)?.isWon?.() ?? true));
on(ReqSglZoneFailMsg, turn => endFight(turn, false));

on(ReqLeaveSglZoneMsg, ({ player, send }) => {
  const zoneModelId = fights.get(player)?.zone ?? 0;
  fights.delete(player);
  send(new ResLeaveSglZoneMsg({ zoneModelId }));
});

// Reports by which a server could tell cheats. This one trusts everybody.
for (const report of [
  ReqSglEnterZoneFightMsg,
  ReqSglFightingAbilityMsg,
  ReqSglEndZoneFightMsg,
  ReqSglZoneEndRecordMsg,
]) {
  on<WireMessage>(report, () => undefined);
}
