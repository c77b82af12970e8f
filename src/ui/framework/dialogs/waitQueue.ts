import { fights } from '../../../core/fights';
import { GameConfig } from '../../../core/gameConfig';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { services } from '../../../framework/services';
import type { DialogWindowVO } from '../dialogVo';
import { mustFollow } from './joinedRewards';

/** What the queue asks of the screens in show. */
export interface Shown {
  /** The top dialog's type; nothing while no dialog is open. */
  readonly topDialog: number | undefined;
  readonly isPageOpen: boolean;
  readonly isMapOpen: boolean;
  /** The rewards that the player is looking at. */
  readonly rewards: DialogWindowVO | undefined;
}

/**
 * Dialogs of these types wait until the player can give them his mind. A bare number belongs to a dialog that this
 * client doesn't have.
 */
const waiting: readonly number[] = [
  Type.GetGiftTip,
  Type.LevelUp,
  Type.FirstRe,
  Type.GiftPackWindow,
  Type.ActivityAdWindow,
  Type.ActGiftPack,
  Type.ActivityGuideDlg,
  Type.DailyPushPackDlg,
  ...[11, 65, 82, 91, 186, 214, 231, 233, 253],
];
/** These come before all others, in this order. */
const first: readonly number[] = [Type.GetGiftTip, Type.LevelUp, 214, Type.ActivityGuideDlg, 11, 186];
/** None of them opens over another dialog, but for these two: they only avoid some. */
const notOver: Readonly<Record<number, readonly number[]>> = {
  [Type.LevelUp]: [
    Type.WarResultCmd,
    Type.WarResultHurtRcdWind,
    Type.GetGiftTip,
    Type.ItemInfoShowTips,
    Type.GodEquipTips,
    Type.OfficeRanksDlg,
    Type.GMLevelUpWindow,
    Type.OffLineExp,
  ],
  [Type.GetGiftTip]: [Type.GodEvolutionDialog],
};

const rank = ({ type }: DialogWindowVO) => (first.includes(type) ? first.indexOf(type) : first.length);

/** Dialogs that wait for their turn: one of each type, but for rewards that can't be joined, and the most urgent first. */
export class WaitQueue {
  readonly wList: DialogWindowVO[] = [];

  static needWait({ type, skipOrderOpen }: DialogWindowVO): boolean {
    return waiting.includes(type) && !skipOrderOpen;
  }

  /** A later opening of a type takes the place of the earlier, which it gives back. */
  add(vo: DialogWindowVO): DialogWindowVO | undefined {
    const before = this.wList.findLastIndex(one => one.type === vo.type && !mustFollow(one, vo));
    const [replaced] = before < 0 ? [] : this.wList.splice(before, 1);
    this.wList.push(vo);
    this.wList.sort((a, b) => rank(a) - rank(b));
    return replaced;
  }

  has(type: number): boolean {
    return this.wList.some(vo => vo.type === type);
  }

  /** Takes the next dialog out, if it may open now. */
  next(shown: Shown): DialogWindowVO | undefined {
    return this.isNextDue(shown) ? this.wList.shift() : undefined;
  }

  /** One that may not open holds back all behind it. */
  isNextDue(shown: Shown): boolean {
    const [head] = this.wList;
    if (!head || (shown.rewards && mustFollow(shown.rewards, head))) return false;
    return mayOpen(head.type, shown);
  }

  clear(): void {
    this.wList.length = 0;
  }
}

function mayOpen(type: number, { topDialog, isPageOpen, isMapOpen }: Shown): boolean {
  const state = services.engineState();
  if (state === GameConfig.StateLogin || state === GameConfig.StateLoading) return false;

  const isFighting = state === GameConfig.StateBattleTemp || fights.aboutToFight;
  const { GiftPackNode, ExpeditonNode } = services.data;
  if (type === Type.FirstRe || type === Type.ActivityGuideDlg) {
    if (services.isGuiding() || isPageOpen || isFighting) return false;
  }
  if (type === Type.GiftPackWindow && isFighting && GiftPackNode.hasNewGift) return false;
  if ((type === Type.ActGiftPack || type === Type.DailyPushPackDlg) && isFighting) return false;

  const hasDialog = topDialog !== undefined;
  if (isMapOpen && (hasDialog || ExpeditonNode.inSweeping)) return false;
  return !hasDialog || notOver[type]?.includes(topDialog) === false;
}
