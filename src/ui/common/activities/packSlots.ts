import {
  type ActOptionalReward,
  type OptionalSelection,
  type RewardChoice,
  SlotType,
} from '../../../data/nodes/activities/optionalReward';
import type { List } from '../../../platform/kit/list';
import { ItemClick, setTap } from '../../framework/icons/clicks';
import { itemUInil, showItem } from '../../framework/icons/itemIcon';
import { showChangeIcon } from '../../framework/icons/marks';
import { itemUIMask, Overlay } from '../../framework/icons/overlay';
import { openActOptionalGift } from '../../framework/utils/uiOpeners';
import { fillList } from './rewardIcons';

/** The prompt for a pack that is bought while a slot is empty. */
export const FILL_ALL_SLOTS = 134001;

/** Shows the fixed items of a pack and its slots. A tap on a slot lets the player choose. */
export function drawSlots(
  list: List,
  reward: ActOptionalReward,
  emptyLook: number,
  onChoice: RewardChoice,
): void {
  fillList(list, reward.optionalItems, (icon, { type, item, optionalItem: slot, isEmpty }) => {
    const isOptional = type === SlotType.optional;
    if (item) showItem(icon, item.itemModelId, item.num);
    else if (isEmpty) itemUInil(icon);
    else showItem(icon, slot.selectItemMid, slot.getSelectItemNum(), ItemClick.none);
    itemUIMask(icon, isEmpty ? emptyLook : Overlay.none);
    showChangeIcon(icon, isOptional && !isEmpty);
    if (isOptional) setTap(icon, () => chooseFor(slot, onChoice));
  });
}

/** Lets the player choose what a slot is to hold. */
export function chooseFor(slot: OptionalSelection, onChoice: RewardChoice): void {
  const candidates = slot.selects.map(({ itemModelId, num }) => `${itemModelId},${num}`).join(';');
  openActOptionalGift(1, candidates, (_count, [[itemId]]) => {
    onChoice(slot.missionIdx, slot.ctrlIdx, slot.selectGroupId, String(itemId));
    // The slot is no longer empty: what is asked next reaches the server after this.
    slot.choose(itemId);
  });
}
