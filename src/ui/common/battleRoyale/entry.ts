import { DisplayLayerManager } from '../../../core/displayLayerManager';
import { GameConfig } from '../../../core/gameConfig';
import { PageUIType } from '../../../framework/pageUIType';
import { services } from '../../../framework/services';
import { link_Click } from '../../framework/utils/links';

/** Both lead back to the hall of wars. */
export const openRoyaleLobby = (): void => link_Click('panel_2051', PageUIType.crossSports);
export const openRoyaleMap = (): void => link_Click('panel_2052', PageUIType.crossSports);

/** The fight or the page that the player is in; nothing on the main page. */
function place() {
  const { pageUI_InShow, pageInShowUIType } = DisplayLayerManager.Instance;
  if (services.engineState() === GameConfig.StateBattleTemp) return GameConfig.StateBattleTemp;
  return pageUI_InShow ? pageInShowUIType : undefined;
}

/**
 * The way into the battle royale. `onMap` runs when the map has opened on a fresh view. Who has gone elsewhere before
 * the server answers stays there.
 */
export function openBattleRoyale(onMap?: () => void): void {
  const node = services.data.BattleRoyaleNode;
  const { season } = node.getData();
  const from = place();
  const arrive = () => {
    const isElsewhere = place() !== undefined && place() !== from;
    if (isElsewhere) return;
    if (season.isBeforePlay) {
      openRoyaleLobby();
      return;
    }
    openRoyaleMap();
    onMap?.();
  };
  if (!season.isBeforePlay) node.getReq().reqBRView(() => node.getReq().reqBRMyCastleInfo(arrive));
  else if (season.hasHistory) openRoyaleLobby();
  else openRoyaleMap();
}
