/*
 * Two dialogs share one layout, and the `kind` controller picks the look. `DownloadAppGift` asks
 * the server for an account and password when shown, fills them in when the answer comes and
 * empties them on removal. `ForceDownloadApp` asks for nothing: it shows its reward and opens the
 * download address, and in one mode it fades out and hides itself.
 */
import { GameConfig } from '../../../core/gameConfig';
import { SDKOperate } from '../../../core/shell/sdkOperate';
import { GiftPackProtoManager } from '../../../data/config/giftPackProtoManager';
import { cfg, isOn } from '../../../framework/cfg';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { UIMsgType } from '../../../framework/uiMsgType';
import { lang } from '../../../framework/utils/lang';
import { numberPairs } from '../../../framework/utils/text';
import { stopTweens, tween } from '../../../platform/tween';
import { ReqTransferAppPanelMsg, ResTransferAppPanelMsg } from '../../../protocol/channelRewards';
import { copyText } from '../../common/copyText';
import { dialog } from '../../framework/dialog';
import { rollRewards } from '../../framework/icons/rewardList';
import { layout } from '../../framework/layout';
import { appLook } from '../../framework/utils/appLook';
import { CommonCom } from '../../packages/CommonCom';

const View = layout(CommonCom, 'AppDownloadCom', {
  picture: 'm_n0',
  close: 'm_n1',
  rewards: 'm_n2',
  account: 'm_n3',
  password: 'm_n4',
  rewardLabel: 'm_n5',
  button: 'm_n6',
  text: 'm_n7',
  about: 'm_about',
  kind: 'm_size',
});

const Kind = { transfer: 0, download: 1 } as const;
const CLOSES_ITSELF = 1;
const Fade = { after: 3000, time: 300 } as const;
const ITEM_TIPS = [
  Type.GodEquipTips,
  Type.UseItemDialog,
  Type.WearFashionTips,
  Type.GodArtifacetTips,
  Type.ItemInfoShowTips,
];

/** The account with which the player can go on in the app, and his reward for moving there. */
export class DownloadAppGift extends dialog(View) {
  /**
   * Undefined until the answer has come, and again after removal. The copy buttons read it when
   * tapped, so they follow the latest answer.
   */
  private login?: ResTransferAppPanelMsg;
  /** The settings may take the close button away. */
  override onTapBeside = () => this.onHideSelf();

  override initLogic() {
    const { kind, picture, account, password, rewardLabel, button } = this.ui;
    kind.selectedIndex = Kind.transfer;
    picture.url = appLook.appDownLoadTexture;
    account.m_n0.text = lang('5901');
    password.m_n0.text = lang('5902');
    rewardLabel.text = lang('5907');
    account.m_icon.title = password.m_icon.title = lang('copyText');
    this.click(account.m_icon, () => copyText(this.login?.account));
    this.click(password.m_icon, () => copyText(this.login?.password));
    this.click(button, this.getApp);
    this.listen(ResTransferAppPanelMsg, this.showLogin);
  }

  override onDisplay() {
    const { close, text, button, rewards } = this.ui;
    const { IS_MINI_GAME } = GameConfig;
    close.visible = !isOn(cfg.advertAppDownLoad);
    text.ubb = IS_MINI_GAME ? lang('5905') : lang('5906');
    button.title = IS_MINI_GAME ? lang('5904') : appLook.appDownLoadText;
    rollRewards(rewards, numberPairs(GiftPackProtoManager.Instance.q_transfer_app?.q_reward));
    // Sent at each display, because `onRemove` has thrown away the login of the time before.
    this.MsgDispatcher.sendNetData(new ReqTransferAppPanelMsg());
  }

  /** The next player on this device must not find the password here. */
  override onRemove() {
    // Called without a login, it forgets the stored one and empties both fields.
    this.showLogin();
  }

  private showLogin(login?: ResTransferAppPanelMsg) {
    this.login = login;
    this.ui.account.m_n1.text = login?.account ?? '';
    this.ui.password.m_n1.text = login?.password ?? '';
  }

  /** A mini game may not lead out of its host. */
  private getApp() {
    const address = cfg.appDownLoadUrl;
    // In a mini game the address is copied instead of opened, and only handed over once the login
    // has come. Elsewhere it opens directly, and an empty setting opens nothing.
    if (GameConfig.IS_MINI_GAME) copyText(this.login && address);
    else if (address) SDKOperate.OpenURL(address);
  }
}

/** Offers the app, with the reward for downloading it. */
export class ForceDownloadApp extends dialog(View) {
  /** It may be fading. */
  override readonly renewal = 'goesOn';
  /** Apart from the view, whose own tweens open and close it. */
  private readonly fading = { alpha: 1 };

  override initLogic() {
    const { kind, picture, button, about } = this.ui;
    kind.selectedIndex = Kind.download;
    picture.url = appLook.appDownLoadTexture;
    about.text = lang('aboutApp');
    button.title = appLook.appDownLoadText;
    this.click(button, () => {
      const address = GameConfig.IS_ON_IOS ? cfg.appDownLoadUrlForIOS : cfg.appDownLoadUrl;
      if (address) SDKOperate.OpenURL(address, true);
    });
  }

  override onDisplay() {
    rollRewards(this.ui.rewards, numberPairs(GiftPackProtoManager.Instance.q_download_app?.q_reward));
  }

  /**
   * Only mode 1 starts the fade: it waits 3000 ms, fades for 300 ms and hides the dialog after
   * about 3.3 seconds. A missing mode, 0 or null leaves it open.
   */
  override fill(mode = 0) {
    // Comes before the mode is looked at, so filling a dialog that is halfway faded brings it back
    // to full opacity, and a new fade starts its wait from the beginning.
    this.stopFading();
    if (mode !== CLOSES_ITSELF) return;
    tween(this.fading, { alpha: 0 }, Fade.time, {
      delay: Fade.after,
      // The tween moves the separate object, and this copies its value to the view. Stopping the
      // fade therefore leaves the view's own tweens alone.
      update: () => (this.View!.alpha = this.fading.alpha),
      complete: () => this.onHideSelf(),
    });
  }

  override onRemove() {
    this.stopFading();
  }

  override onLeave() {
    for (const type of ITEM_TIPS) this.sendUIMsg(UIMsgType.closeDialog, type);
  }

  private stopFading() {
    stopTweens(this.fading);
    // During the wait the value is still 1 and the view is not touched, so an opening tween in
    // progress is not cut short. Once the fade has begun, both values go back to 1 together, or
    // the next opening would start half transparent.
    if (this.fading.alpha < 1) this.View!.alpha = this.fading.alpha = 1;
  }
}
