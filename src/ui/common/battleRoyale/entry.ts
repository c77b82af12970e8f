import { whenTold } from '../../../core/whenTold';
import { ifStillHere } from '../../../core/whereabouts';
import { PageUIType } from '../../../framework/pageUIType';
import { services } from '../../../framework/services';
import { ResBRSeasonInfoMsg } from '../../../protocol/battleRoyale';
import { link_Click } from '../../framework/utils/links';

/** Both lead back to the hall of wars. */
export const openRoyaleLobby = (): void => link_Click('panel_2051', PageUIType.crossSports);
export const openRoyaleMap = (): void => link_Click('panel_2052', PageUIType.crossSports);

/** The way into the battle royale. `onMap` runs when the map has opened on a fresh view. */
export function openBattleRoyale(onMap?: () => void): void {
  const node = services.data.BattleRoyaleNode;
  const { season } = node.getData();
  const open = () => {
    if (season.isBeforePlay) {
      openRoyaleLobby();
      return;
    }
    openRoyaleMap();
    onMap?.();
  };
  const arrive = ifStillHere(open, undefined, openBattleRoyale);
  if (!season.isBeforePlay) node.getReq().reqBRView(() => node.getReq().reqBRMyCastleInfo(arrive));
  else whenTold(ResBRSeasonInfoMsg, () => (season.hasHistory ? openRoyaleLobby() : openRoyaleMap()));
}
