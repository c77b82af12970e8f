import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { PageUIType } from '../../../framework/pageUIType';
import { services } from '../../../framework/services';
import { ResMyPlayerInfoMsg, ResPlayerVipInfoMsg } from '../../../protocol/player';
import { openDialog } from '../../framework/openDialog';
import { registerDialog, registerPage, registerTabPage } from '../../framework/registry';
import { rechargeRules, vipRules } from './frameRules';
import { viewedTypes } from './viewedTypes';

declare module '../../framework/screenArgs' {
  interface DialogArgs {
    [Type.FirstRe]: import('./firstRe').FirstReArgs | null;
    /** The new level; the one before it comes as `others`. */
    [Type.VIPLevelUpTip]: number;
    /** The pack that stands first. */
    [Type.GiftPackWindow]: number | null;
  }
}

registerPage(PageUIType.vip, () => import('./pageVipCmd').then(m => m.Page_VipCmd), vipRules);
registerPage(PageUIType.recharge, () => import('./pageVipCmd').then(m => m.Page_VipCmd), rechargeRules);
registerTabPage('ReczhargePage', () => import('./reczhargePage').then(m => m.ReczhargePage));
registerTabPage('VipPage', () => import('./vipPage').then(m => m.VipPage));
registerPage(PageUIType.giftPackage, () => import('./giftPackage').then(m => m.GiftPackage));
registerDialog(Type.FirstRe, () => import('./firstRe').then(m => m.FirstRe));
registerDialog(Type.FirstReNew, () => import('./firstReNew').then(m => m.FirstReNew));
registerDialog(Type.VIPLevelUpTip, () => import('./vipLevelUpTip').then(m => m.VIPLevelUpTip));
registerDialog(Type.VIPRewardWindow, () => import('./vipRewardWindow').then(m => m.VIPRewardWindow));
registerDialog(Type.GiftPackWindow, () => import('./giftPackWindow').then(m => m.GiftPackWindow));

MsgDispatcher.Instance.addListener(Message.CHANGE_ACCOUNT, viewedTypes, () => viewedTypes.clear());

/** The VIP level of which the player knows. The data node forgets it as soon as the next one comes. */
const known: { level?: number } = {};

function followVipLevel(message: object): void {
  if (message instanceof ResMyPlayerInfoMsg) known.level = message.vipLv;
  if (!(message instanceof ResPlayerVipInfoMsg)) return;
  if (message.playerId !== services.data.CharactorInfo.personId) return;
  const before = known.level;
  known.level = message.vipLv;
  if (before !== undefined && message.vipLv > before && !services.isGuiding())
    openDialog(Type.VIPLevelUpTip, message.vipLv, { others: before, isModal: true });
}

MsgDispatcher.Instance.addNetListen(known, followVipLevel, ResMyPlayerInfoMsg, ResPlayerVipInfoMsg);
