/*
 * Shows the chosen heroes and the items they would give back, and runs the caller's onConfirm once
 * the player agrees. fill does the whole drawing from the ids in args and is repeated on each
 * change event of the gods, so the refund follows their present state. The hero list has no fixed
 * height, and makeRoom moves the refund below it.
 */
import { GodDataCtrl } from '../../../data/gods/godDataCtrl';
import { GodResetCounter, itemsOfRefund } from '../../../data/gods/godResetCounter';
import { lostByDismissal } from '../../../data/gods/precious';
import { cfg } from '../../../framework/cfg';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import type { GodPictorialInfo } from '../../../protocol/godRecords';
import { dialog } from '../../framework/dialog';
import { type GiftReward, showReward } from '../../framework/icons/rewardList';
import { layout } from '../../framework/layout';
import { PageGod } from '../../packages/PageGod';
import { ExtractLabel, extractLabel } from './extractLabels';
import { drawOwnGod, whyTooFewStay } from './parts';

export type ExtractPreviewArgs = readonly [godIds: readonly bigint[], onConfirm: () => void];

const GAP = 14;

const View = layout(PageGod, 'GodExtractPreview', {
  frame: 'm_n2',
  warning: 'm_labelDesc',
  note: 'm_n8',
  leaving: 'm_leaving',
  well: 'm_n12',
  refund: 'm_itemList',
  extract: 'm_btnExtract',
  reset: 'm_reset',
  resetsLeft: 'm_count',
});

/** The chosen heroes and what they give back, before they are taken apart. */
export class GodExtractPreview extends dialog(View) {
  private readonly counter = new GodResetCounter();
  /** What the heroes take up above the gifts. */
  private room = 0;

  override initLogic() {
    const { warning, note, leaving, refund, extract, reset, resetsLeft } = this.ui;
    this.title = extractLabel(ExtractLabel.previewTitle);
    this.answersFirst = true;
    warning.fontSize = ['de', 'en'].includes(cfg.language ?? '') ? 20 : 23;
    warning.html = lang('103023');
    note.text = lang('103027');
    extract.title = extractLabel(ExtractLabel.extract);
    // The layout also holds the parts of the reset dialog, which have no use here.
    reset.visible = resetsLeft.visible = false;
    leaving.visible = true;
    leaving.rows<GodPictorialInfo>((god, cell) => drawOwnGod(cell.m_hero, god));
    refund.rows<GiftReward>((reward, icon) => showReward(icon, reward));
    this.offers(extract, () => ({
      whyNot: whyTooFewStay(this.args[0]),
      loses: lostByDismissal(this.args[0]),
      does: () => this.answer(),
    }));
    // The heroes may have grown by an earlier order that is answered only now.
    this.listen(services.data.onChangGod, () => this.fill(this.args));
  }

  override fill([godIds, onConfirm]: ExtractPreviewArgs) {
    const { leaving, refund } = this.ui;
    this.callback = onConfirm;
    // An id without a record is left out of the list instead of leaving a gap.
    leaving.items = godIds.flatMap(id => GodDataCtrl.Instance.getGodPicByGodId(id) ?? []);
    // The height can be read only after the items are set, as it depends on their rows.
    this.makeRoom(leaving.rowsHeight + GAP);
    refund.items = itemsOfRefund(this.counter.countExtractResult(godIds));
  }

  /**
   * Moves the refund by the difference to the last call, so repeated fills don't add up. From 0 to
   * 150 it goes down by 150 and loses 150 in height; another 150 changes nothing, and 100 brings
   * it back up by 50. The lower edge stays in place.
   */
  private makeRoom(room: number) {
    const more = room - this.room;
    this.room = room;
    for (const part of [this.ui.well, this.ui.refund]) {
      part.y += more;
      part.height -= more;
    }
  }
}
