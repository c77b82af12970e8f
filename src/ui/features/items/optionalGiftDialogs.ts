/*
 * Lets the player pick rewards from a box before it is opened. Each subclass looks up in its own
 * table how many picks are allowed and hands that to `offer`, which builds the entries and fills
 * the list. The row renderer set in `initLogic` draws them against `chosen`. A tap on a row runs
 * `choose`, which changes `chosen` and sets the list again; the button runs `confirm`, which turns
 * the picks into parameters for the callback.
 */
import { ItemType, q_drop_item, q_god_item } from '../../../data/config/itemTables';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { dialog } from '../../framework/dialog';
import { ItemClick } from '../../framework/icons/clicks';
import { godItemUIType } from '../../framework/icons/heroIcon';
import { itemUIType } from '../../framework/icons/itemIcon';
import { layout } from '../../framework/layout';
import { setTextScale } from '../../framework/utils/styling';
import { PageBoxes } from '../../packages/PageBoxes';
import { drawGiftEntry, type GiftEntry, GodOptionalInfo, giftContents } from './giftContents';

const Choice = layout(PageBoxes, 'OptionalGift', {
  frame: 'm_n0',
  tip: 'm_tip1',
  list: 'm_list',
  sure: 'm_button',
});

export interface OptionalGiftArgs {
  itemId: bigint;
  itemMid: number;
  /** How many boxes are opened, if not one: the choice counts for all of them. */
  num?: number;
  /** Gets the choices in the order in which they were made. */
  cb?: (itemId: bigint, count: number, params: readonly number[]) => void;
}

const NAME_WIDTH = 106;

/** Lets the player choose what he takes out of a box: as much as he is allowed, for the box is gone afterwards. */
abstract class GiftChoice extends dialog(Choice) {
  /** Says what comes of several boxes. */
  protected abstract readonly ofAll: 'itemsOfAll' | 'heroesOfAll';
  private entries: readonly GiftEntry[] = [];
  /**
   * Positions in `entries`, in the order of the taps. They hold only as long as the entries keep
   * their order.
   */
  private chosen: number[] = [];
  /** Nothing for a box without a row. */
  private selectCount: number | undefined;

  override initLogic() {
    const { list, sure } = this.ui;
    this.title = lang('3001');
    sure.title = lang('sure');
    this.offers(sure, () => ({
      whyNot: this.chosen.length < this.needed && lang('3002', this.needed),
      does: () => this.confirm(),
    }));
    list.rows<GiftEntry>((entry, { m_item, m_gou, m_gouBg }, index) => {
      drawGiftEntry(m_item, entry, ItemClick.tipsAndWays);
      if (entry instanceof GodOptionalInfo) godItemUIType(m_item, 0);
      else itemUIType(m_item, 0);
      setTextScale(m_item.m_name, NAME_WIDTH);
      m_gou.visible = this.chosen.includes(index);
      // The samples tap a row by this name, such as `choice1`.
      m_gouBg.name = `choice${index}`;
      this.click(m_gouBg, () => this.choose(index));
    });
  }

  protected offer(
    { itemMid, num = 1, cb }: OptionalGiftArgs,
    q_type: number,
    selectCount: number | undefined,
  ) {
    this.callback = cb ?? null;
    this.selectCount = selectCount;
    // A later fill of the open dialog keeps the picks already made.
    if (this.isFirstFill) this.chosen = [];
    // Item counts are multiplied by the number of boxes, so an entry of 5 with `num` 3 is shown as
    // 15. Gods are passed on as they are. The order stays, since `chosen` and `confirm` go by
    // position.
    this.entries = giftContents({ q_id: itemMid, q_type }).map(entry =>
      entry instanceof GodOptionalInfo ? entry : ([entry[0], entry[1] * num] as const),
    );
    const rule = selectCount === undefined ? '' : lang('3002', selectCount);
    this.ui.tip.text = num > 1 ? `${rule}\n${lang(this.ofAll, num)}` : rule;
    this.ui.list.items = this.entries;
  }

  abstract override fill(args: OptionalGiftArgs): void;

  /**
   * Capped by what is there: with 3 picks allowed but 2 entries, 2 are enough for the button.
   * Without a row it is 0.
   */
  private get needed() {
    return Math.min(this.selectCount ?? 0, this.entries.length);
  }

  private choose(index: number) {
    // A second tap takes a pick back. Where one pick is allowed, a new tap replaces it instead of
    // being refused. With 2 allowed and `[4, 1]` chosen, a tap on 4 leaves `[1]`, while a tap on 0
    // changes nothing and floats a tip.
    if (this.chosen.includes(index)) this.chosen = this.chosen.filter(one => one !== index);
    else if (this.selectCount === 1) this.chosen = [index];
    else if (this.chosen.length >= (this.selectCount ?? 0)) services.floatTip(lang('3003', this.selectCount));
    else this.chosen.push(index);
    // Ticks are read from `chosen` while a row is drawn, so the list is set again after a tap.
    this.ui.list.items = this.entries;
  }

  /** Items are named by their place in the row, gods by their model. */
  private confirm() {
    // Without a row `needed` is 0 and doesn't hold the button back, so the answer is stopped here.
    if (this.selectCount === undefined) return;
    const params = this.chosen.map(index => {
      const entry = this.entries[index];
      return entry instanceof GodOptionalInfo ? entry.modelId : index;
    });
    this.answer(this.args.itemId, 1, params);
  }
}

export class OptionalGiftDialog extends GiftChoice {
  protected override readonly ofAll = 'itemsOfAll';

  fill(args: OptionalGiftArgs) {
    this.offer(args, ItemType.rewardChoice, q_drop_item.find(args.itemMid)?.q_select_num);
  }
}

export class GodOptionalGiftDlg extends GiftChoice {
  protected override readonly ofAll = 'heroesOfAll';

  fill(args: OptionalGiftArgs) {
    this.offer(args, ItemType.godChoice, q_god_item.find(args.itemMid)?.q_select_num);
  }
}
