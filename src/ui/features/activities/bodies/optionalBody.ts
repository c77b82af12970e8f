/*
 * Shows a task's reward slots, lets the player fill the optional ones and claims the reward. Each
 * draw() builds a new ActOptionalReward from the widgets, sorts it and then has the list drawn
 * from it. A tap on an optional slot, or a claim with a slot still empty, opens the choice, which
 * is sent to the server as a mission request.
 */
import {
  type ActOptionalItem,
  ActOptionalReward,
  type OptionalSelection,
  OptionalWidget,
  SlotType,
} from '../../../../data/nodes/activities/optionalReward';
import { services } from '../../../../framework/services';
import { lang } from '../../../../framework/utils/lang';
import type { Component } from '../../../../platform/kit/component';
import { activityView } from '../../../common/activities/activityView';
import { widget } from '../../../common/activities/newActivityCom';
import { chooseFor } from '../../../common/activities/packSlots';
import { ItemClick, setTap } from '../../../framework/icons/clicks';
import { itemUInil, showItem } from '../../../framework/icons/itemIcon';
import { showChangeIcon } from '../../../framework/icons/marks';
import { itemUIMask, Overlay } from '../../../framework/icons/overlay';
import { listSplitFrameHandler } from '../../../framework/utils/listGrowth';
import { drawClaim } from './claimButton';

const ROWS_A_FRAME = 5;

/** A task whose reward has slots that the player fills by choice. */
export class NewActivityBody_15 extends widget(activityView('body_15')) {
  private optionalReward!: ActOptionalReward;

  override initLogic() {
    // Reads the field when a row is drawn, not now, so the handler set here once follows each
    // reward that draw() puts in its place.
    this.ui.m_list.itemRenderer = (index, icon) =>
      this.drawSlot(icon, this.optionalReward.optionalItems[index]);
    this.clickSilently(this.ui.m_button, this.claim);
  }

  draw() {
    const { ui, missionIndex } = this;
    const reward = new ActOptionalReward(this.activityId);
    this.optionalReward = reward;
    this.walk({
      1: ({ params }) => drawClaim(ui, params),
      2: one => this.SetProgress(one, ui.m_per, ui.m_tip_1),
      3: this.into(ui.m_tip_0),
      4: ({ params }) => reward.setItems(params),
      [OptionalWidget.chosen]: ({ params }) =>
        reward.setSelecteds(params, missionIndex, OptionalWidget.chosen),
      [OptionalWidget.offered]: ({ params }) =>
        reward.setSelectItems(params, missionIndex, OptionalWidget.chosen),
    });
    // Sorting waits until the walk has filled in items, choices and offers. The list is sized
    // afterwards, because its rows are looked up by their index in the sorted array.
    reward.sort();
    listSplitFrameHandler(ui.m_list, false, reward.optionalItems.length, ROWS_A_FRAME);
    this.roll(ui.m_list);
  }

  private drawSlot(icon: Component, slot: ActOptionalItem | undefined): void {
    if (!slot) return;
    const { item, optionalItem } = slot;
    const isOptional = slot.type === SlotType.optional;
    // A fixed item comes first, then the player's pick, shown without a click of its own, and last
    // the mask of an empty slot.
    if (item) showItem(icon, item.itemModelId, item.num);
    else if (!slot.isEmpty)
      showItem(icon, optionalItem.selectItemMid, optionalItem.getSelectItemNum(), ItemClick.none);
    else {
      itemUInil(icon);
      itemUIMask(icon, Overlay.emptyHero);
    }
    showChangeIcon(icon, isOptional && !slot.isEmpty);
    // Filled optional slots stay tappable, so a choice can be changed.
    if (isOptional) setTap(icon, () => this.choose(optionalItem));
  }

  private choose(slot: OptionalSelection, andThen?: () => void): void {
    const { activityId } = this;
    // andThen runs once the request is sent, without waiting for its answer.
    chooseFor(slot, (...choice) => {
      this.node.ReqMissionDo(activityId, ...choice);
      andThen?.();
    });
  }

  private claim(): void {
    // Two names are enough to tell none, one and several empty slots apart. With several, each tap
    // on the button asks for the first one only; with one, the tip follows the choice.
    const [empty, another] = this.optionalReward.optionalItems.filter(slot => slot.isEmpty);
    if (!empty) this.OnMisButtonClick(...this.keyOf(1));
    else if (another) this.choose(empty.optionalItem);
    // Who has tapped "Claim" before may believe that he has it now.
    else this.choose(empty.optionalItem, () => services.floatTip(lang('chosenNowClaim')));
  }
}
