/*
 * Starts what a player gets on entering: requests go out at once, while the app offer and the jump
 * page wait for timers. The configuration and the open functions decide which of the optional
 * parts take place.
 */
import { announce } from '../../core/announcements';
import { cfg } from '../../framework/cfg';
import { DialogWindowType } from '../../framework/dialogTypes';
import { MsgDispatcher } from '../../framework/msgDispatcher';
import { services } from '../../framework/services';
import { clock } from '../../platform/clock';
import { ReqFirstRechargeInfoMsg } from '../../protocol/recharge';
import { FloatScreen } from '../common/chat/floatScreen';
import { openJumpPageDlg } from '../framework/utils/links';
import { openCharMoveCodeDlg, showDownLoadAppDlg } from '../framework/utils/uiOpeners';

const APP_DOWNLOAD = 1819;
const quietTime = 500;

/** What waits for a player who comes into the game. The timers belong to `owner`. */
export function receivePlayer(owner: object): void {
  const { FuncOpenData, CharactorNode } = services.data;
  MsgDispatcher.Instance.sendNetData(new ReqFirstRechargeInfoMsg());
  // The value '1' asks for the code here, whereas the button on the login screen that moves a role
  // needs '2'.
  if (String(cfg.enableCharMove) === '1') CharactorNode.ReqChangePacketOpenPanel(openCharMoveCodeDlg);
  if (FuncOpenData.funcHasOpen(APP_DOWNLOAD)) {
    // Given in seconds: 3 waits 3000 ms, and a missing setting waits 0.
    const { delayTime = 0 } = (cfg.appDownLoadParam ?? {}) as { delayTime?: number };
    const { ForceDownloadApp } = DialogWindowType;
    clock.once(1000 * Number(delayTime), owner, () =>
      announce('offer', () => showDownLoadAppDlg(true, true), ForceDownloadApp),
    );
  }
  clock.once(quietTime, owner, () => {
    // Tested when the timer fires, so a guide started in the meantime also holds the jump page
    // back. The titles start in either case.
    if (!services.isGuiding()) openJumpPageDlg();
    FloatScreen.Inst.startTitle();
  });
}
