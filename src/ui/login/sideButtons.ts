/*
 * Collects the buttons that the configuration and the SDK allow and fills the list on the login
 * screen in the order in which they were pushed. A press runs one of the caller's actions, opens
 * the dialog for moving a role or calls the SDK.
 */
import { ResPath } from '../../core/resPath';
import { SDKOperate } from '../../core/shell/sdkOperate';
import { cfg, isOn } from '../../framework/cfg';
import { DialogWindowType } from '../../framework/dialogTypes';
import { onPress } from '../framework/buttonEffects';
import { openDialog } from '../framework/openDialog';
import type { LoginPanel } from './loginPanel';

interface SideButton {
  icon: string;
  press: () => void;
}

interface Actions {
  openServers(): void;
  openNotices(): void;
  /** A role has come from another game. */
  roleMoved(): void;
}

const CONTACT = 'SdkOpenSettingContact';
/** Where the repair button stands in an edition with more buttons. */
const repairBelow = { x: 164, gap: 29 };

/** The column of buttons at the side of the login screen. */
export function showSideButtons({ ui }: LoginPanel, isZandro: boolean, actions: Actions): void {
  // Only 0 counts as not in review. A missing value becomes 'undefined' and hides the notice
  // button as well.
  const inReview = String(cfg.auditState) !== '0';
  const buttons: SideButton[] = [];
  if (!isOn(cfg.closeServerList)) buttons.push({ icon: 'kaiji_fwq', press: actions.openServers });
  if (String(cfg.enableCharMove) === '2') {
    const moveCharClick = () =>
      openDialog(DialogWindowType.CharMoveDlg, null, { isModal: true, callback: actions.roleMoved });
    buttons.push({ icon: 'kaiji_jsbd', press: moveCharClick });
  }
  if (!inReview) buttons.push({ icon: 'kaiji_gonggao', press: actions.openNotices });
  // Asked beforehand, so the button appears only where the SDK has the method.
  if (SDKOperate.hasSDKMethod(CONTACT)) {
    buttons.push({ icon: 'kaiji_kf', press: () => SDKOperate._callSDK(CONTACT) });
  }

  const { sideButtons: list, repair } = ui;
  list.visible = true;
  list.rows(({ icon, press }: SideButton, button) => {
    button.icon = ResPath.AppPreUrl + icon;
    button.title = '';
    onPress(button, press);
  });
  list.items = buttons;
  list.fitToRows();
  // Comes after `fitToRows`, as it needs the final height: a list at y 100 that is 240 high puts
  // the repair button at y 369.
  if (isZandro) repair.setPosition(repairBelow.x, list.y + list.height + repairBelow.gap);
}
