/*
 * Three pages of gifts built on the common base GiftTabs. Each page supplies a banner, its tabs,
 * the table of gifts, and the node's answers on whether a gift is taken or may be taken. In follow
 * a page first listens for its two replies and then asks the server for the state; either reply
 * draws the page anew. A claim goes out through the node, and its result comes back by the same
 * route.
 */
import { GameConfig } from '../../../core/gameConfig';
import { QQGameUtils } from '../../../core/shell/qqGameInfo';
import { SDKOperate } from '../../../core/shell/sdkOperate';
import { GiftType, q_blue_diamond, q_hclevel, q_qqhall } from '../../../data/config/welfare/qqGameProtoMgr';
import { lang } from '../../../framework/utils/lang';
import * as wire from '../../../protocol/channelRewards';
import { type GiftTab, GiftTabs } from './giftTabs';

const threeTabs = (platform: string): GiftTab[] => [
  [GiftType.newPlayer, `icon_${platform}_new`, lang('qd0004')],
  [GiftType.daily, `icon_${platform}_day`, lang('qd0005')],
  [GiftType.level, `icon_${platform}_level`, lang('qd0006')],
];

/** The gifts of the QQ game hall, and of its mini games. */
export class QQHallPage extends GiftTabs {
  /**
   * Must stand above banner and tabs, because fields are initialised in written order and both
   * read it. Outside the mini game it is qqgame, which gives hd_qqgame_pic and icon_qqgame_new.
   */
  private readonly platform = GameConfig.IS_QQ_MINIGAME ? 'qq' : 'qqgame';
  protected readonly banner = `hd_${this.platform}_pic`;
  protected readonly tabs = threeTabs(this.platform);
  protected readonly gifts = q_qqhall.values();
  /**
   * Asks the node at the time of the call, so a redraw sees the state that the last reply left
   * there.
   */
  protected isGot = (giftId: number) => this.node.isGotQQGift(giftId);
  protected isAllowGet = (giftId: number) => this.node.isAllowGetQQGift(giftId);

  protected follow() {
    this.listen(wire.ResQQPrivilegePanelMsg, this.redraw);
    this.listen(wire.ResQQPrivilegeGetRewardMsg, this.redraw);
    this.node.reqQQPvilPanel();
  }

  protected claim(giftId: number) {
    this.node.reqQQPvilGetReward(giftId);
  }
}

/** The gifts of blue diamond members. Who is none is led to become one. */
export class QQBluePage extends GiftTabs {
  protected readonly banner = 'hd_blue_pic';
  protected readonly tabs = threeTabs('blue');
  protected readonly gifts = q_blue_diamond.values();
  protected isGot = (giftId: number) => this.node.isGotQQBlueGift(giftId);
  protected isAllowGet = (giftId: number) => this.node.isAllowGetQQBlueGift(giftId);

  protected follow() {
    this.listen(wire.ResQQBluePrivilegePanelMsg, this.redraw);
    this.listen(wire.ResQQBluePrivilegeGetRewardMsg, this.redraw);
    this.node.reqQQBluePanel();
  }

  protected claim(giftId: number) {
    // Someone who is no member sends no claim, so the gift is left as it was and has to be tapped
    // again after joining.
    if (QQGameUtils.isBlueVip) this.node.reqQQBlueGetReward(giftId);
    else SDKOperate.openBlueVip();
  }
}

/** The game hall's gifts for levels. */
export class LvRewardGift extends GiftTabs {
  protected readonly banner = 'hd_blue_pic';
  protected readonly tabs: GiftTab[] = [[GiftType.level, 'icon_blue_new', lang('qd0004')]];
  protected readonly gifts = q_hclevel.values();
  protected isGot = (giftId: number) => this.node.isGotLvGift(giftId);
  protected isAllowGet = (giftId: number) => this.node.isAllowGetLvGift(giftId);

  protected follow() {
    this.listen(wire.ResLevelPrivilegePanelMsg, this.redraw);
    this.listen(wire.ResLevelPrivilegeGetRewardMsg, this.redraw);
    this.node.reqLvGiftPanel();
  }

  protected claim(giftId: number) {
    this.node.reqLvGiftGetReward(giftId);
  }
}
