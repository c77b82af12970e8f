/*
 * Two reward dialogs that read their state from the shared WXNode and ask for it anew when they
 * are displayed. The first leaves the tap to a button that the platform lays over the window; the
 * second has a claim button that follows the state in the reply. In both, hasGone compares the
 * node's state with the one for a reward already taken, and the dialog closes on it.
 */
import { ScreenConfig } from '../../../core/screenConfig';
import { getFuncName } from '../../../data/config/qFuncopenProtoManger';
import { WXProtoMgr } from '../../../data/config/welfare/wxProtoMgr';
import { AUTHORIZED } from '../../../data/nodes/welfare/wxDataNode';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { Res360LoginInfoMsg } from '../../../protocol/invitation';
import { ResWeiXinLoginPanelMsg } from '../../../protocol/share';
import { dialog } from '../../framework/dialog';
import { rollRewards } from '../../framework/icons/rewardList';
import { layout } from '../../framework/layout';
import { CommonCom } from '../../packages/CommonCom';
import { art, ChannelFunction } from './parts';

const AuthorizeView = layout(CommonCom, 'WXLogin', {
  picture: 'm_n0',
  rewards: 'm_n1',
  button: 'm_n2',
  close: 'm_n3',
  heading: 'm_heading',
  about: 'm_about',
});

/** The reward for letting the game see the player's WeChat profile. Only the platform's own button may ask for that. */
export class WXLoginDlg extends dialog(AuthorizeView) {
  override initLogic() {
    const { picture, button, heading, about } = this.ui;
    const { WXNode } = services.data;
    picture.url = art('hd_sqyl_pic.jpg');
    heading.text = getFuncName(ChannelFunction.authorize);
    about.text = lang('aboutAuthorizing');
    button.title = lang('qd0021');
    // Serves as a placeholder: it stays hidden, while onDisplay reads its place and size for the
    // platform's button.
    button.visible = false;
    this.click(button, () => WXNode.ReqWXSDKAuthorize());
    this.closeWhenGone(ResWeiXinLoginPanelMsg);
  }

  override hasGone() {
    return services.data.WXNode.state === AUTHORIZED;
  }

  override onDisplay() {
    const { WXNode } = services.data;
    const { x, y, width, height } = this.ui.button;
    // The window is still on its way to the middle of the screen.
    const left = (ScreenConfig.WINDOW_WIDTH - this.View!.width) / 2;
    const top = (ScreenConfig.WINDOW_HIGHT - this.View!.height) / 2;
    rollRewards(this.ui.rewards, WXProtoMgr.Instance.authorizeRewards);
    WXNode.ReqWXAuthorizeInfo();
    // The platform's button needs screen coordinates, but x and y count from the window's corner.
    // On a screen 1000 wide, a window 600 wide gets left = 200, so a button at x = 250 goes to
    // 450.
    WXNode.SdkShowUserInfoBtn(lang('qd0021'), left + x, top + y, width, height);
  }

  override onRemove() {
    // The platform's button is no part of this view, so closing the window has to take it away
    // separately.
    services.data.WXNode.SdkHideUserInfoBtn();
  }
}

const BigPlayerView = layout(CommonCom, 'BigPlayer360Com', {
  picture: 'm_bg',
  close: 'm_close',
  rewards: 'm_rewards',
  button: 'm_button',
  heading: 'm_heading',
  about: 'm_about',
});

const Reward = { claimable: 1, claimed: 2 } as const;

/** The login reward of the 360 platform's big players. */
export class BigPlayer360Dlg extends dialog(BigPlayerView) {
  override initLogic() {
    const { picture, rewards, button, heading, about } = this.ui;
    const { WXNode } = services.data;
    picture.url = art('hd_360_bg.png');
    heading.text = getFuncName(ChannelFunction.bigPlayers);
    about.text = lang('aboutBigPlayers');
    rollRewards(rewards, WXProtoMgr.Instance.get360LoginRewards());
    button.title = lang('132');
    button.visible = false;
    this.hideUntilHeard(Res360LoginInfoMsg, button);
    this.click(button, () => WXNode.req360LoginGetReward());
    this.listen(Res360LoginInfoMsg, () => {
      // A state other than 1 hides the button again, so it can't be tapped while nothing is due.
      button.visible = WXNode.bigPlayer360.state === Reward.claimable;
      // After a claim the next login info carries state 2, and the dialog closes itself.
      if (this.hasGone()) this.onHideSelf();
    });
  }

  override hasGone() {
    return services.data.WXNode.bigPlayer360.state === Reward.claimed;
  }

  override onDisplay() {
    services.data.WXNode.req360LoginInfo();
  }
}
