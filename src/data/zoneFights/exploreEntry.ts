import type { ResZoneFightSelectorMsg } from '../../protocol/troops';
import { ResOnEnterSglZoneMsg } from '../../protocol/zoneFight';
import type { GodWarChooseData } from '../gods/godWarChooseData';
import { AssistKey } from '../nodes/gods/assisGodsDataNode';
import { warpChooseGodInfos } from '../troops/fightingGods';
import { WarTeamMsg } from '../troops/warTeamMsg';
import { type Entered, ZoneFight } from './zoneFight';

const road = new ZoneFight();

/**
 * The way into a fight inside a scene that is explored: the player forms his troop, and the server opens the zone.
 * A mode whose fights may be skipped gives `skip`, which takes the place of `begin` when the player wishes so.
 */
export function formForExploring(
  selector: ResZoneFightSelectorMsg,
  request: object,
  begin: (zone: ResOnEnterSglZoneMsg, gods: GodWarChooseData[]) => void,
  skip?: () => void,
): void {
  const onEntered = ({ fighters }: Entered) => {
    road.check();
    if (skip && road.isSkipped) {
      skip();
      return;
    }
    road.clientFight([ResOnEnterSglZoneMsg], zone => {
      WarTeamMsg.Instance.closeFormation();
      begin(zone, warpChooseGodInfos(fighters.gods, AssistKey.mercenary));
    });
  };
  road.form(selector, { onEntered }, request);
}
