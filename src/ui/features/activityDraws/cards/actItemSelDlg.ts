/*
 * A dialog in which the player picks the grand prize for a floor of cards. It is filled with the
 * floor's number, the present pick and the candidates; a tap on a row only changes the pick inside
 * the dialog. The opener hears of it when the player confirms, and cancelling just hides the
 * dialog.
 */
import { PromptProtoMgr } from '../../../../data/config/promptProtoMgr';
import { services } from '../../../../framework/services';
import { GlobalConst } from '../../../../framework/utils/globalConst';
import { lang } from '../../../../framework/utils/lang';
import { warpColorStr } from '../../../../framework/utils/markup';
import type { ActivityView } from '../../../common/activities/activityView';
import { onTap } from '../../../framework/buttonEffects';
import { dialog } from '../../../framework/dialog';
import { ItemClick } from '../../../framework/icons/clicks';
import { itemUI, showItem } from '../../../framework/icons/itemIcon';
import { itemUIMask, Overlay } from '../../../framework/icons/overlay';
import { layout } from '../../../framework/layout';
import { PageNewActivity } from '../../../packages/PageNewActivity';
import type { BestItem } from './floors';

const View = layout(PageNewActivity, 'ActItemSelDlg', {
  frame: 'm_n6',
  about: 'm_desc',
  heading: 'm_desc2',
  picked: 'm_item',
  list: 'm_list',
  sure: 'm_sure',
  cancel: 'm_cancel',
});

export type PrizeChoiceArgs = readonly [
  level: number,
  pick: BestItem | undefined,
  candidates: readonly BestItem[],
];

const Prompt = { locked: 180001, noneLeft: 180002 } as const;

/** Lets the player choose the grand prize of a floor of cards. */
export class ActItemSelDlg extends dialog(View) {
  /**
   * The floor being played, against which each candidate's first allowed floor is compared.
   */
  private m_cur = 0;
  private pick?: BestItem;

  override initLogic() {
    const { about, heading, sure, cancel, list } = this.ui;
    this.title = lang('forest_adventure1');
    about.ubb = lang('forest_adventure2');
    heading.ubb = lang('forest_adventure3');
    sure.title = lang('save');
    cancel.title = lang('cancel');
    // The reason is worked out when the button is used, so a pick made after the dialog opened
    // counts. Without a pick the player is told to choose first.
    this.offers(sure, () => ({
      whyNot: !this.pick && lang('chooseFirst'),
      does: () => this.pick && this.answer(this.pick),
    }));
    this.click(cancel, () => this.onHideSelf());
    list.rows<BestItem>((candidate, row) => this.drawRow(candidate, row));
  }

  /**
   * The level and the pick must be set before the list gets its items, because drawing a row reads
   * both.
   */
  override fill([level, pick, candidates]: PrizeChoiceArgs) {
    this.m_cur = level;
    this.pick = pick;
    this.ui.list.items = candidates;
    this.drawPick();
  }

  private drawRow(candidate: BestItem, row: ActivityView<'LimitedPrize'>): void {
    const { index, item, belong, curProgress, maxProgress } = candidate;
    // With a maximum of 5 and 3 used up, the row reads 2/5 in green; at 5 it reads 0/5 in red.
    const left = maxProgress - curProgress;
    const isLocked = this.m_cur < belong[0];
    const mark = index === this.pick?.index ? Overlay.ticked : Overlay.none;
    row.name = `prize${index}`;
    row.m_num.html = `${warpColorStr(left > 0 ? GlobalConst.GREEN : GlobalConst.RED, left)}/${maxProgress}`;
    showItem(row.m_item, item.itemModelId, item.num, ItemClick.none);
    // The lock hides the tick: a candidate that starts on floor 2 looks locked on floor 1 even if
    // it is the pick.
    itemUIMask(row.m_item, isLocked ? Overlay.locked : mark);
    // Locked comes before used up, so a prize that is both names the floor. A tap on the present
    // pick does nothing.
    onTap(row, () => {
      if (isLocked) services.floatTip(PromptProtoMgr.Instance.wrapText(Prompt.locked, belong[0]));
      else if (left <= 0) services.showPrompt(Prompt.noneLeft);
      else if (index !== this.pick?.index) {
        this.pick = candidate;
        // All rows are drawn again, since the tick has to leave the former row as well.
        this.ui.list.redraw();
        this.drawPick();
      }
    });
  }

  private drawPick(): void {
    const { picked } = this.ui;
    if (this.pick) showItem(picked, this.pick.item.itemModelId, this.pick.item.num);
    else itemUI(picked, null, { click: ItemClick.none });
  }
}
