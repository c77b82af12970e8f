/*
 * Shows one item with a title and a description and lets the player confirm it, cancel or close.
 * The caller makes the parameter object, and `fill` takes the texts, the item and the callback
 * from it. Each of the three buttons wired in `initLogic` ends in `answer` with its own code from
 * `Answer`, and the code tells the caller which way the dialog was left.
 */
import { lang } from '../../../../framework/utils/lang';
import { ButtonInfo, drawButton } from '../../../common/chat/helpParams';
import { dialog } from '../../../framework/dialog';
import { ItemClick } from '../../../framework/icons/clicks';
import { itemUI } from '../../../framework/icons/itemIcon';
import { layout } from '../../../framework/layout';
import { PageGuild } from '../../../packages/PageGuild';

const View = layout(PageGuild, 'ConfirmSelectDlg', {
  frame: 'm_bgCom',
  desc: 'm_desc',
  item: 'm_item',
  sure: 'm_sure',
  cancel: 'm_cancel',
});

const Answer = { closed: 0, cancelled: 1, sure: 2 } as const;

export class ConfirmSelectDlgParam {
  title = '';
  desc = '';
  itemModelId = 0;
  /** 0 closed, 1 cancelled, 2 sure: only that comes with the item. */
  onItemCb?: (answer: number, itemModelId?: number) => void;
  sure = new ButtonInfo(1, lang('sure'));
  cancel = new ButtonInfo(1, lang('cancel'));

  /**
   * `Object.assign` writes over the defaults of a fresh parameter, so both buttons keep their
   * standard captions.
   */
  static getGuildConfirmSelectParam(itemModelId: number, onItemCb: ConfirmSelectDlgParam['onItemCb']) {
    return Object.assign(new ConfirmSelectDlgParam(), {
      title: lang('107187'),
      desc: lang('107188'),
      itemModelId,
      onItemCb,
    });
  }
}

/** Asks whether it shall be this item. */
export class ConfirmSelectDlg extends dialog(View) {
  override initLogic() {
    const { frame, sure, cancel } = this.ui;
    this.click(frame.m_closeBtn, () => this.answer(Answer.closed));
    this.click(cancel, () => this.answer(Answer.cancelled));
    // Reads the id at the tap, so the answer carries the item of the argument that the dialog
    // holds at that moment.
    this.click(sure, () => this.answer(Answer.sure, this.args[0].itemModelId));
  }

  override fill([param]: [ConfirmSelectDlgParam]) {
    const { desc, item, sure, cancel } = this.ui;
    // A parameter without a callback sets null here, which also drops one kept from an earlier
    // filling.
    this.callback = param.onItemCb ?? null;
    this.title = param.title;
    desc.ubb = param.desc;
    itemUI(item, param.itemModelId, { click: ItemClick.tips });
    sure.title = param.sure.title;
    drawButton(cancel, param.cancel);
  }
}
