import type { ResZoneFightSelectorMsg } from '../../protocol/troops';
import { ResOnEnterSglZoneMsg } from '../../protocol/zoneFight';
import type { GodWarChooseData } from '../gods/godWarChooseData';
import { warpChooseGodInfos } from '../troops/fightingGods';
import { closeDialog, FightWindow } from './warResult';
import { type Entered, ZoneFight } from './zoneFight';

const road = new ZoneFight();

/** The way into a fight inside a scene that is explored: the player forms his troop, and the server opens the zone. */
export function formForExploring(
  selector: ResZoneFightSelectorMsg,
  request: object,
  begin: (zone: ResOnEnterSglZoneMsg, gods: GodWarChooseData[]) => void,
): void {
  const onEntered = ({ fighters }: Entered) => {
    road.check();
    road.clientFight([ResOnEnterSglZoneMsg], zone => {
      closeDialog(FightWindow.formation);
      begin(zone, warpChooseGodInfos(fighters.gods));
    });
  };
  road.form(selector, { onEntered }, request);
}
