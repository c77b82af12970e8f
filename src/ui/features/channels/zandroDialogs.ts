/*
 * Builds the popups that lead the player to two of the channel's rewards, and one that shows its
 * VIP contact. Both tips share a layout and an abstract base: a subclass supplies a record of
 * picture, texts and ids, and the base reads it to wire the buttons and to fill the view. The VIP
 * dialog keeps no copy of the channel's settings but reads them at each tap and display, so a
 * value that changes meanwhile is picked up.
 */
import { ResPath } from '../../../core/resPath';
import { SDKOperate } from '../../../core/shell/sdkOperate';
import { getFuncName } from '../../../data/config/qFuncopenProtoManger';
import { ShareEntry } from '../../../data/config/sharingTables';
import { lang } from '../../../framework/utils/lang';
import { copyText } from '../../common/copyText';
import { dialog } from '../../framework/dialog';
import { rollRewards } from '../../framework/icons/rewardList';
import { layout } from '../../framework/layout';
import { link_Click } from '../../framework/utils/links';
import { CommonCom } from '../../packages/CommonCom';
import { art, ChannelFunction, shareRewards } from './parts';
import { zandroParam } from './zandroParam';

const TipView = layout(CommonCom, 'ZandroTipCom', {
  picture: 'm_n0',
  left: 'm_n1',
  right: 'm_n2',
  rewards: 'm_n3',
  later: 'm_n4',
  go: 'm_n5',
  close: 'm_n6',
  heading: 'm_heading',
  about: 'm_about',
  kind: 'm_type',
});

/** Advertises a reward of the publishing channel, and leads to its panel in the welfare hub. */
abstract class ZandroTip extends dialog(TipView) {
  /**
   * The base's field initialisers and constructor run before those of a subclass, so this record
   * can be read in initLogic and onDisplay but not while the base is being constructed.
   */
  protected abstract readonly tip: {
    kind: number;
    functionId: number;
    picture: string;
    about: string;
    entry: number;
  };

  override initLogic() {
    this.ui.kind.selectedIndex = this.tip.kind;
    this.click(this.ui.later, () => this.onHideSelf());
    this.click(this.ui.go, () => {
      // The function id that names the heading also picks the link's target, so the two can't
      // drift apart.
      link_Click(`Panel_128_${this.tip.functionId}_1`);
      this.onHideSelf();
    });
  }

  override onDisplay() {
    const { picture, left, right, rewards, later, go, heading, about } = this.ui;
    picture.url = art(this.tip.picture);
    left.url = right.url = `${ResPath.CommonUIPath}hd_tslb_dl.png`;
    heading.text = getFuncName(this.tip.functionId);
    about.text = this.tip.about;
    later.title = lang('220003');
    go.title = lang('220004');
    rollRewards(rewards, shareRewards(this.tip.entry));
  }
}

export class ZandroBindTip extends ZandroTip {
  protected readonly tip = {
    kind: 0,
    functionId: ChannelFunction.bind,
    picture: 'hd_zhbd_tc.png',
    about: lang('220002'),
    entry: ShareEntry.bind,
  };
}

export class ZandroGroupTip extends ZandroTip {
  protected readonly tip = {
    kind: 1,
    functionId: ChannelFunction.group,
    picture: 'hd_jrsq_tc.png',
    about: lang('218009'),
    entry: ShareEntry.group,
  };
}

const VIPView = layout(CommonCom, 'VIPInvitationDlg', {
  picture: 'm_n0',
  copy: 'm_n1',
  open: 'm_n2',
  close: 'm_n3',
  contact: 'm_n4',
  heading: 'm_heading',
  about: 'm_about',
});

/** The channel's contact for its VIP players. */
export class ZandroVIPDlg extends dialog(VIPView) {
  override initLogic() {
    this.click(this.ui.copy, () => copyText(zandroParam().vipLine));
    this.click(this.ui.open, () => {
      // A channel may have no such operation in its settings, and the tap then does nothing.
      const { lineFunc } = zandroParam();
      if (lineFunc) SDKOperate._callSDK(lineFunc);
    });
  }

  override onDisplay() {
    const { picture, open, contact, heading, about } = this.ui;
    picture.url = art('hd_vip_line.jpg');
    heading.text = getFuncName(ChannelFunction.vipLine);
    about.text = lang('aboutVipLine');
    open.title = lang('219001');
    // The setting is optional, and without it the field is empty.
    contact.text = zandroParam().vipLine ?? '';
  }
}
