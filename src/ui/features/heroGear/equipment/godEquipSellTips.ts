/*
 * Shows a card for selling one stack from the bag: a counter runs from one piece to the whole
 * stack with the gold it brings, and the button sends the order and closes the card.
 */
import { GOLD } from '../../../../data/config/currencies';
import { ItemProtoManager } from '../../../../data/config/itemProtoManager';
import { services } from '../../../../framework/services';
import { lang } from '../../../../framework/utils/lang';
import type { ItemInfo } from '../../../../protocol/itemRecords';
import { CountCard } from '../shared/countCard';

/** Sells equipment of the bag. */
export class GodEquipSellTips extends CountCard {
  override fill([stack]: readonly [ItemInfo]) {
    const amount = (count: number) => ItemProtoManager.Instance.getSellItemsGetNum(stack.itemModelId, count);
    this.beginStack(stack);
    this.addCounter({
      label: lang('106029'),
      most: stack.num,
      start: 1,
      leftEnd: 1,
      gain: { modelId: GOLD, amount },
    });
    this.addButtons([{ title: lang('Sell'), act: () => this.sell(stack.itemId) }]);
    this.end();
  }

  private sell(itemId: bigint) {
    // With nothing counted no order goes out, and the card stays open.
    if (this.count <= 0) return;
    services.data.BagData.sendSellItemMsg(itemId, this.count);
    this.onHideSelf();
  }
}
