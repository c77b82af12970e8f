/*
 * Holds the rules, questions and drawing helpers shared by the screens that use up heroes. The
 * why-functions return either the refusal text or false, so a caller can test and show the same
 * value. ElementTabs remembers the chosen element and calls its owner back on a change, and
 * isOfElement then decides which heroes belong under that tab.
 */
import { ALL_ELEMENTS, q_god } from '../../../data/config/godTables';
import { GodDataCtrl } from '../../../data/gods/godDataCtrl';
import { isCommonGod, isGodInTroops, isSpecialGod, onLock } from '../../../data/gods/godRules';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import type { Component } from '../../../platform/kit/component';
import type { View } from '../../../platform/kit/package';
import type { GodInfo } from '../../../protocol/godRecords';
import { openGodInTeamsTips, TroopWarning } from '../../common/gods/godWarnings';
import { HeroClick } from '../../framework/icons/clicks';
import { godItemUI } from '../../framework/icons/heroIcon';
import { itemUIMask, Overlay } from '../../framework/icons/overlay';
import { type GiftReward, RewardKind } from '../../framework/icons/rewardList';
import { openDialog } from '../../framework/openDialog';
import { getGodEleIcons } from '../../framework/utils/functionIcons';
import { CENTRED, TabUI, TabUIParam } from '../../framework/widgets/tabUI';
import type { PageGod } from '../../packages/PageGod';

// What the screens share that use heroes up.

export type PageGodView<Name extends keyof (typeof PageGod)['components']> = View<
  (typeof PageGod)['components'][Name]
>;

const TAB_WIDTH = 68;
/** The player keeps enough for a troop. */
const FEWEST_KEPT = 5;

/**
 * A model without a table row, or without a troop id, counts as element 0.
 */
export const elementOf = (god: { modelId: number }): number => q_god.get(god.modelId)?.q_troopId ?? 0;

/**
 * The ALL_ELEMENTS tab does not accept everybody: a hero belongs there if his element is a common
 * or a special one. Any other tab needs an exact match.
 */
export function isOfElement(god: { modelId: number }, tab: number): boolean {
  const element = elementOf(god);
  return tab === ALL_ELEMENTS ? isCommonGod(element) || isSpecialGod(element) : element === tab;
}

export const isBlocked = ({ godId }: { godId: bigint }): boolean => onLock(godId) || isGodInTroops(godId);

/**
 * With 12 heroes, dismissing 7 leaves 5 and gives false; dismissing 8 leaves 4 and gives the text.
 */
export const whyTooFewStay = (dismissed: readonly bigint[]): string | false =>
  GodDataCtrl.Instance.GodNnum - dismissed.length < FEWEST_KEPT && lang('103028');

export const whyLocked = ({ godId }: { godId: bigint }): string | false => onLock(godId) && lang('106038');

/** What is asked before a hero begins anew or goes, with what follows for those in the pantheon. */
export const withPantheon = (godId: bigint, question: string): string =>
  services.data.PantheonDataNode.sinksWith(godId) ? `${lang('pantheonSinks')}\n\n${question}` : question;

/** A locked hero is never taken, one in a troop only after a warning. */
export function askToTake(godId: bigint, take: () => void): void {
  if (onLock(godId, true)) return;
  // Any answer other than these two drops the order, so take must hold everything that depends on
  // consent.
  openGodInTeamsTips(godId, answer => {
    if (answer === TroopWarning.inNoTroop || answer === TroopWarning.sure) take();
  });
}

export function drawOwnGod(
  icon: Component,
  god: { modelId: number; godId: bigint },
  overlay: number = Overlay.none,
): void {
  godItemUI(icon, { modelId: god.modelId, godId: god.godId, click: HeroClick.none });
  itemUIMask(icon, overlay);
}

export function showReceived(rewards: readonly GiftReward[]): void {
  if (rewards.length) openDialog(DialogWindowType.GetGiftTip, rewards);
}

export const heroReward = (
  god: Pick<GodInfo, 'modelId' | 'level' | 'starCnt' | 'reincarnateLv'>,
): GiftReward => ({
  type: RewardKind.hero,
  itemModelId: god.modelId,
  num: 1,
  level: god.level,
  star: god.starCnt,
  fireLv: god.reincarnateLv,
});

/** The bar that narrows a list of heroes down to an element. */
export class ElementTabs {
  element = ALL_ELEMENTS;
  private readonly bar: TabUI;

  /**
   * The owner's isHeld is asked at each attempted change; while it is true the bar stays put.
   */
  constructor(view: ConstructorParameters<typeof TabUI>[0], onChange: () => void, isHeld = () => false) {
    this.bar = new TabUI(view);
    this.bar.setListAlign(CENTRED);
    this.bar.setTabItemWidth(TAB_WIDTH);
    this.bar.on(TabUI.MSG_ITEM_CHANGING, this, () => {
      if (isHeld()) this.bar.preventChange();
    });
    this.bar.on(TabUI.MSG_ITEM_CHANGED, this, (index: number) => {
      // Set before the callback, because onChange may read element to filter the list.
      this.element = index;
      onChange();
    });
  }

  /**
   * Without an argument the last element is kept, so a redraw does not lose the player's choice.
   */
  show(element = this.element): void {
    this.element = element;
    this.bar.update(new TabUIParam(element, getGodEleIcons()));
  }
}
