/*
 * Sells many pieces at once by their quality. The kind from the dialog's first argument and the
 * ticked qualities go to the bag's data, whose answer gives the pieces listed, the gold shown and
 * whether there is anything to sell. A tap on a quality changes `ticked` and calls `refresh`,
 * which reads `sale` anew. `sell` passes on the same kind, stars and qualities that the list was
 * made from.
 */
import { GOLD } from '../../../data/config/currencies';
import { ItemProtoManager, itemIconUrl } from '../../../data/config/itemProtoManager';
import { services } from '../../../framework/services';
import { lang, langList } from '../../../framework/utils/lang';
import { shortNumberByUnit } from '../../../framework/utils/text';
import type { ItemInfo } from '../../../protocol/itemRecords';
import { dialog } from '../../framework/dialog';
import { ItemClick } from '../../framework/icons/clicks';
import { itemUI } from '../../framework/icons/itemIcon';
import { setIconItem3 } from '../../framework/icons/labels';
import { layout } from '../../framework/layout';
import { warpColorStrByQuality } from '../../framework/utils/itemTexts';
import { PageBag } from '../../packages/PageBag';

const Sale = layout(PageBag, 'BatchSell', {
  frame: 'm_bg',
  tip: 'm_tip',
  qualities: 'm_qualities',
  sold: 'm_sold',
  gain: 'm_gain',
  sell: 'm_sell',
});

/** Better pieces are only sold one by one. */
const QUALITIES = [1, 2, 3, 4];

/** Sells all equipment, or all artifacts, of the qualities that the player ticks. */
export class BatchSellDlg extends dialog(Sale) {
  private readonly ticked = new Set<number>();

  override initLogic() {
    const { tip, qualities, sold, sell } = this.ui;
    this.title = lang('103024');
    tip.text = lang('batchSellTip');
    sell.title = lang('Sell');
    // With nothing to sell, `whyNot` is the text of the tip; otherwise it is false.
    this.offers(sell, () => ({
      whyNot: !this.sale.sellEquipsNum && lang('batchSellTip'),
      does: () => this.sell(),
    }));
    sold.rows<ItemInfo>(({ itemModelId, itemId }, icon) =>
      itemUI(icon, itemModelId, { itemId, click: ItemClick.tips }),
    );
    qualities.rows<number>((quality, row) => {
      row.name = `quality${quality}`;
      // Qualities begin at 1 and the texts at 0, so quality 3 has entry 2.
      row.m_title.html = warpColorStrByQuality(quality, langList('batchSellQualities')[quality - 1]);
      row.m_tick.visible = this.ticked.has(quality);
      this.click(row, () => {
        // `delete` returns false when the quality wasn't ticked, and only then is it added. One
        // tap ticks it and the next takes the tick away.
        if (!this.ticked.delete(quality)) this.ticked.add(quality);
        this.refresh();
      });
    });
  }

  override onOpen() {
    // Ticks kept from an earlier opening would put pieces up for sale that the player hasn't
    // chosen this time.
    this.ticked.clear();
  }

  override fill(_kind: readonly [kind: number]) {
    this.refresh();
  }

  override refresh() {
    const { qualities, sold, gain } = this.ui;
    // `sale` is worked out at each reading, so both values are taken from a single one.
    const { equips, getGold } = this.sale;
    qualities.items = QUALITIES;
    sold.items = equips;
    setIconItem3(gain, itemIconUrl(GOLD), shortNumberByUnit(getGold));
  }

  /** Stars make no difference here. */
  private get stars(): number[] {
    // Passes each star that occurs among the pieces once: pieces with 1, 3 and 3 stars give 1 and
    // 3.
    const pieces = services.data.BagData.getGodEquipList();
    return [
      ...new Set(pieces.map(({ itemModelId }) => ItemProtoManager.Instance.getProto(itemModelId).q_star)),
    ];
  }

  private get sale() {
    return services.data.BagData.getOneKeySellInfo(this.args[0], this.stars, [...this.ticked]);
  }

  private sell() {
    services.data.BagData.sendOneKeySellItemsMsg(this.args[0], this.stars, [...this.ticked]);
    // The dialog closes right after sending and doesn't wait for an answer.
    this.onHideSelf();
  }
}
