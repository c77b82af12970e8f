import { itemIconUrl } from '../../../../data/config/itemProtoManager';
import { GlobalConst } from '../../../../framework/utils/globalConst';
import { lang } from '../../../../framework/utils/lang';
import { warpColorStr } from '../../../../framework/utils/markup';
import { clamp } from '../../../../platform/clamp';
import type { ItemInfo } from '../../../../protocol/itemRecords';
import { staysChosen } from '../../../framework/drawnByMeans';
import { itemUICnt } from '../../../framework/icons/itemIcon';
import { GearCard } from './gearCard';
import { itemRow, labelled } from './parts';

interface Counting {
  /** What stands before the count. */
  label: string;
  most: number;
  start: number;
  /** The count for which the slider's left end stands; a count is never below 1. */
  leftEnd: 0 | 1;
  /** What the player gets for a count. */
  gain?: { modelId: number; amount(count: number): number };
}

/** A stack of the bag, and how many of it can be put in now. */
export type PutInArgs<Stack> = readonly [stack: Stack, left: () => number];

/** A card on which the player says how many of a stack he means. */
export abstract class CountCard extends GearCard {
  override readonly renewal = 'closes';
  private counting: Counting = { label: '', most: 1, start: 1, leftEnd: 1 };

  override initLogic() {
    super.initLogic();
    const { m_Add, m_Reduce } = this.ui.counter.m_slider;
    this.click(m_Add, () => this.setCount(this.count + 1));
    this.click(m_Reduce, () => this.setCount(this.count - 1));
    this.slider.on('change', () => this.showCount());
  }

  /** 0 only for an empty stack. */
  protected get count(): number {
    const { leftEnd, most } = this.counting;
    return clamp(this.slider.value + leftEnd, 1, most);
  }

  protected addCounter(counting: Counting): void {
    const { counter, gain } = this.ui;
    const before = this.count;
    const isSame = counting.most === this.counting.most;
    this.counting = counting;
    this.slider.max = Math.max(counting.most - counting.leftEnd, 1);
    this.setCount(staysChosen(before, isSame) ? before : counting.start);
    this.add(counter);
    if (!counting.gain) return;
    gain.m_title.text = lang('106030');
    gain.m_icon.url = itemIconUrl(counting.gain.modelId);
    this.add(gain);
  }

  /** For what gives a stack away: its plain name, and how many there are. */
  protected beginStack({ itemModelId, num }: Pick<ItemInfo, 'itemModelId' | 'num'>): void {
    const name = warpColorStr(GlobalConst.BLUE_GRAY2, itemRow(itemModelId).q_name);
    this.beginItem(itemModelId, { name, part: labelled(lang('106028'), num) });
  }

  /** For what hands a part of a stack to the window below. */
  protected addPutIn(most: number, chosen: (count: number) => unknown): void {
    itemUICnt(this.ui.icon, most);
    this.addCounter({ label: lang('106419'), most, start: most, leftEnd: 0 });
    const act = () => this.count > 0 && this.answer(chosen(this.count));
    this.addButtons([{ title: lang('106412'), act }]);
  }

  private get slider() {
    return this.ui.counter.m_slider.m_Slider;
  }

  private setCount(count: number) {
    const { leftEnd, most } = this.counting;
    this.slider.value = Math.max(Math.min(count, most) - leftEnd, 0);
    this.showCount();
  }

  private showCount() {
    const { label, gain } = this.counting;
    this.ui.counter.m_sellNumTxt.html = `${label} ${warpColorStr(GlobalConst.DEEP_GREEN, this.count)}`;
    if (gain) this.ui.gain.m_num.text = String(gain.amount(this.count));
  }
}
