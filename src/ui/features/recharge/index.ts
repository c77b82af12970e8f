import { announce } from '../../../core/announcements';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { ofPlayer } from '../../../framework/ofPlayer';
import { PageUIType } from '../../../framework/pageUIType';
import { services } from '../../../framework/services';
import { ResMyPlayerInfoMsg, ResPlayerVipInfoMsg } from '../../../protocol/player';
import { openDialog } from '../../framework/openDialog';
import { registerDialog, registerPage, registerTabPage } from '../../framework/registry';
import { rechargeRules, vipRules } from './frameRules';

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

/** The VIP level of which the player knows. The data node forgets it as soon as the next one comes. */
const known = ofPlayer({ playerId: 0n, level: 0 });

function followVipLevel(message: object): void {
  const { playerId, level: before } = known;
  const celebrate = (level: number) =>
    openDialog(Type.VIPLevelUpTip, level, { others: before, isModal: true });
  if (message instanceof ResMyPlayerInfoMsg) {
    const { personId, vipLv } = message;
    Object.assign(known, { playerId: personId, level: vipLv });
    // Paying takes the player out of the game, and often costs the line that would have told of the new level.
    if (personId === playerId && vipLv > before) announce('news', () => celebrate(vipLv), Type.VIPLevelUpTip);
  } else if (message instanceof ResPlayerVipInfoMsg && message.playerId === playerId) {
    known.level = message.vipLv;
    if (message.vipLv > before && !services.isGuiding()) celebrate(message.vipLv);
  }
}

MsgDispatcher.Instance.addNetListen(known, followVipLevel, ResMyPlayerInfoMsg, ResPlayerVipInfoMsg);
