/*
 * Opens the dragon screens through `openPage` and `openDialog`, so that callers needn't know the
 * argument shape that each dialog takes. The dialogs share one `modal` option object, and the page
 * is opened and closed by its page type. Buying a training slot goes through `takeUp` instead: the
 * costs and the question are handed over as an offer, and the request to the server waits inside
 * it.
 */
import { asCost } from '../../../data/config/gods/costs';
import type { DragonMainInfoParam } from '../../../data/nodes/holyLand/dragonMainInfo';
import { getRichIcon } from '../../../data/text/icons';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { PageUIType } from '../../../framework/pageUIType';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { rich } from '../../../framework/utils/text';
import type { DragonBean } from '../../../protocol/dragons';
import type { SimpleItem } from '../../../protocol/itemRecords';
import { neighbours } from '../../framework/neighbours';
import { takeUp } from '../../framework/offers';
import { openDialog } from '../../framework/openDialog';
import { openPage } from '../../framework/openPage';

// The screens about dragons that several features open.

export { openUpStarSuccessDlg } from '../../../data/nodes/holyLand/dragonDataNode';

export type ShownDragon = Pick<DragonBean, 'dragonId' | 'level' | 'stars' | 'skillInfos'>;

/**
 * Shared by several dialogs, so it is spread into a new object where an option has to be added,
 * and not changed in place.
 */
const modal = { isModal: true };

export const openDragonMainDlg = (args: DragonMainInfoParam) => openPage(PageUIType.dragons, 0, { args });

export function closeDragonMain(): void {
  // `closePage` names no page, so the check for the dragon page comes first; otherwise the call
  // could reach a frame that shows something else. Without a frame nothing happens.
  if (services.uiSystem.hasOpeningPage(PageUIType.dragons)) neighbours.frame?.closePage();
}

export const openAllPreviewDlg = () => openDialog(Type.DragonAllAttrsDlg, null, modal);

export const openGrowPreviewDlg = (dragonId: number, stars: number, onClose?: (() => void) | null) =>
  openDialog(Type.DragonGrowPreDlg, [dragonId, stars], { ...modal, callback: onClose ?? null });

export const openSkillUpLvDlg = (
  dragonId: number,
  skillId: number,
  level: number,
  mainLevel: number,
  stars: number,
  canUpgrade = false,
) => openDialog(Type.DragonSkillUpLvDlg, { dragonId, skillId, level, mainLevel, stars, canUpgrade }, modal);

export const openDragonSkillPreDlg = (dragons: readonly (ShownDragon | null | undefined)[]) =>
  openDialog(Type.DragonSkillPreDlg, [dragons], modal);

export const openFightDragonDlg = (troopIds: readonly number[], copyType: number) =>
  openDialog(Type.FightDragonDlg, { troopIds, copyType }, modal);

/** Asks whether a training slot is worth its price. */
export function openUnlockTrain(trainId: number, costs: readonly SimpleItem[]): void {
  // Each cost becomes its icon followed by its number, joined without a separator, because the
  // next icon already divides them.
  const price = costs.map(({ itemModelId, num }) => getRichIcon(itemModelId) + num).join('');
  takeUp(() => ({
    costs: costs.map(asCost),
    question: lang('128021', rich(price)),
    // The slot is requested here and nowhere else in this function, so opening the question alone
    // sends nothing.
    does: () => services.data.DragonNode.reqActivateTrain(trainId),
  }));
}
