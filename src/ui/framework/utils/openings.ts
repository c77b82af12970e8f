import { playButtonSound } from '../../../core/soundType';
import { CopyTypeName } from '../../../data/config/copyTypeName';
import { q_funcopen } from '../../../data/config/qFuncopenProtoManger';
import { VipProtoManager } from '../../../data/config/vipProtoManager';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { services } from '../../../framework/services';
import { lang, langList } from '../../../framework/utils/lang';
import { rich } from '../../../framework/utils/text';
import { ResActivitiesClosedMsg } from '../../../protocol/activities';
import { openDialog } from '../openDialog';
import { link_Click } from './links';

const never = 999;
/** A prompt. */
const allBought = 28023;

/** What the player lacks for a function of the abyss; nothing when he lacks nothing. */
export function getAbssyNotOpenTip(functionId: number): string {
  const row = q_funcopen.get(functionId);
  if (!row) return '';
  if (row.q_needlv === never) return lang('funcopen_5');
  const { AbyssNode, CharactorInfo } = services.data;
  const passed = AbyssNode.getAbyssInfo(CopyTypeName.copyChasm)?.passedfloor ?? -1;
  const needed = (key: string, value: number) => lang(key, rich(`[color=#00FF00]${value}[/color]`));
  if (row.q_needabyss2) return passed < row.q_needabyss2 ? needed('3301', row.q_needabyss2) : '';
  return [
    CharactorInfo.level < row.q_needlv && needed('funcopen_3', row.q_needlv),
    CharactorInfo.vipLv < row.q_needvip && needed('584', row.q_needvip),
    row.q_needabyss && passed < row.q_needabyss && needed('3301', row.q_needabyss),
  ]
    .filter(Boolean)
    .join('/');
}

/** Tells that a higher VIP level allows more, unless the player has the highest. */
export function showVipLevelTip(text: string): void {
  if (services.data.CharactorInfo.vipLv >= VipProtoManager.Instance.maxVIPLv) services.showPrompt(allBought);
  else openDialog(DialogWindowType.InsufficientTip, text, { others: 'vip', isModal: true });
}

/** Sells further attempts at a copy, as far as the player's VIP level allows. */
export function _buyCntClickHandler(zoneId: number): void {
  playButtonSound();
  if (services.data.dailyCopyNode.getLeftBuyCnt(zoneId) > 0) _openBuyDialog(zoneId);
  else showVipLevelTip(langList('BuyChallengle')[0] ?? '');
}

export function _openBuyDialog(zoneId: number): void {
  openDialog(DialogWindowType.BuyChallengle, zoneId, { isModal: true });
}

/** The offer for a first payment, on one of its tabs. */
export function showFirstRecharge(kind?: number, tab?: number): void {
  openDialog(DialogWindowType.FirstRe, kind === undefined ? null : [kind, tab], { isModal: true });
}

export function openDailyFirstCharge(): void {
  link_Click('Panel_3321');
}

export function showNameAuthDialog(): void {
  openDialog(DialogWindowType.RealNameAuthDlg, null, { isModal: true });
}

/** Lets the player choose among the talents that a hero's slot may get. */
export function openPotenSwitchDlg(
  godId: bigint,
  slotId: number,
  flag = false,
  autoIds: number[] = [],
): void {
  const { potenNode } = services.data;
  Object.assign(potenNode, { godId, slotId, isAuto: false, autoIds });
  openDialog(DialogWindowType.PotenSwitchDlg, flag, {
    isModal: true,
    hideHandler: () => Object.assign(potenNode, { godId: null, slotId: null, isAuto: false, autoIds: [] }),
  });
}

/** For tests by hand: closes all activities that want attention, as the server would. */
export function ActivitiesCloseTest(): void {
  const { ActivityNode, RPData } = services.data;
  const activityIds = [...ActivityNode.m_redPoint].filter(([, count]) => count > 0).map(([id]) => id);
  const message = new ResActivitiesClosedMsg({ activityIds });
  ActivityNode.messageHandler(message);
  RPData.updateData(message);
}
