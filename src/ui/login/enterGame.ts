import { DisplayLayerManager } from '../../core/displayLayerManager';
import { fights } from '../../core/fights';
import { GameConfig } from '../../core/gameConfig';
import { LoadingManager } from '../../core/loadingManager';
import { running } from '../../core/running';
import { SDKOperate } from '../../core/shell/sdkOperate';
import { onceTold } from '../../core/whenTold';
import { cfg } from '../../framework/cfg';
import { H5Console } from '../../framework/h5Console';
import { PageUIType } from '../../framework/pageUIType';
import { services } from '../../framework/services';
import { UIMsgType } from '../../framework/uiMsgType';
import { GameUtils } from '../../framework/utils/gameUtils';
import { GlobalConst } from '../../framework/utils/globalConst';
import { clock } from '../../platform/clock';
import { ResMyPlayerInfoMsg } from '../../protocol/player';
import { openBreakThrough } from '../common/openRunner';
import { neighbours } from '../framework/neighbours';
import type { LoginCmd } from './loginCmd';

const CDN_DOWNLOADED = 7;
const LOOK_FOR_CITY_EVERY = 100;

/** The end of the loading. A new account gets its role first; then the main page opens, and the login screen leaves. */
export function enterGame(login: Pick<LoginCmd, 'isDispose' | 'leave'>): void {
  const { connectSystem, musicSystem } = running.process;
  const createMain = () => {
    // The player may have gone back to the login meanwhile.
    if (!login.isDispose) _createMain(() => login.leave());
  };

  if (GlobalConst.newRoleFlag) {
    connectSystem.reqCreateCharacter(() => {
      if (GameConfig.enableBreakSiege) {
        openBreakThrough(() => _initGuide());
        // Before the player's record comes, nobody knows what is open to him.
        onceTold(ResMyPlayerInfoMsg, () => clock.callLater({}, createMain));
      } else _initGuide(createMain);
      fights.preloadGodResWhenNoChar?.();
      musicSystem.playMapMusic(fights.mainCityMap?.());
    });
    return;
  }
  const begin = () => {
    _initGuide(createMain);
    SDKOperate.fireBaseNotify(CDN_DOWNLOADED);
  };
  if (GameConfig.enableBreakSiege && String(cfg.auditState) === '1') openBreakThrough(begin);
  else begin();
}

/** Starts the tutorial, if there is one, and then the main page unless it is there already. */
function _initGuide(createMain: () => void = () => {}): void {
  services.createGuide(createMain);
}

function _createMain(leaveLogin: () => void): void {
  running.process.musicSystem.stopMusic();
  services.sendUIMsg(UIMsgType.openPanel, PageUIType.main);
  services.modalWait(false);
  GameUtils.inGaming = true;
  const layers = DisplayLayerManager.Instance;
  layers.layer_UI_Scene.visible = layers.layer_Game3D.visible = true;
  H5Console.log('the main page opens');
  leaveLogin();
  LoadingManager.Instance.onGameLoadRes();

  clock.clearAll(_createMain);
  clock.loop(LOOK_FOR_CITY_EVERY, _createMain, () => {
    const city = neighbours.mainCity;
    if (!city?.View?.isShown) return;
    clock.clearAll(_createMain);
    city.playNPCFlyAnim?.();
  });
}
