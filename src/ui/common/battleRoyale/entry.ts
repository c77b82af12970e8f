import { DisplayLayerManager } from '../../../core/displayLayerManager';
import { GameConfig } from '../../../core/gameConfig';
import { PageUIType } from '../../../framework/pageUIType';
import { services } from '../../../framework/services';
import { link_Click } from '../../framework/utils/links';

/** Both lead back to the hall of wars. */
export const openRoyaleLobby = (): void => link_Click('panel_2051', PageUIType.crossSports);
export const openRoyaleMap = (): void => link_Click('panel_2052', PageUIType.crossSports);

/** Which page is open, or a fight. */
const place = () =>
  services.engineState() === GameConfig.StateBattleTemp
    ? GameConfig.StateBattleTemp
    : DisplayLayerManager.Instance.pageUI_InShow && DisplayLayerManager.Instance.pageInShowUIType;

/**
 * The way into the battle royale. `onMap` runs when the map has opened on a fresh view. Who has gone elsewhere before
 * the server answers stays there.
 */
export function openBattleRoyale(onMap?: () => void): void {
  const node = services.data.BattleRoyaleNode;
  const { season } = node.getData();
  const from = place();
  const arrive = () => {
    if (place() !== from && place()) return;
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
