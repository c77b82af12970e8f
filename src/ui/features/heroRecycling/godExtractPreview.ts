import { GodResetCounter, itemsOfRefund } from '../../../data/gods/godResetCounter';
import { lostWithHeroes } from '../../../data/gods/precious';
import { cfg } from '../../../framework/cfg';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { dialog } from '../../framework/dialog';
import { type GiftReward, showReward } from '../../framework/icons/rewardList';
import { layout } from '../../framework/layout';
import { PageGod } from '../../packages/PageGod';
import { ExtractLabel, extractLabel } from './extractLabels';
import { whyTooFewStay } from './parts';

export type ExtractPreviewArgs = readonly [godIds: readonly bigint[], onConfirm: () => void];

const View = layout(PageGod, 'GodExtractPreview', {
  frame: 'm_n2',
  warning: 'm_labelDesc',
  note: 'm_n8',
  refund: 'm_itemList',
  extract: 'm_btnExtract',
  reset: 'm_reset',
  resetsLeft: 'm_count',
});

/** What the chosen heroes give back, before they are taken apart. */
export class GodExtractPreview extends dialog(View) {
  private readonly counter = new GodResetCounter();

  override initLogic() {
    const { warning, note, refund, extract, reset, resetsLeft } = this.ui;
    this.title = extractLabel(ExtractLabel.previewTitle);
    this.answersFirst = true;
    warning.fontSize = ['de', 'en'].includes(cfg.language ?? '') ? 20 : 23;
    warning.html = lang('103023');
    note.text = lang('103027');
    extract.title = extractLabel(ExtractLabel.extract);
    reset.visible = resetsLeft.visible = false;
    refund.rows<GiftReward>((reward, icon) => showReward(icon, reward));
    this.offers(extract, () => ({
      whyNot: whyTooFewStay(this.args[0]),
      loses: lostWithHeroes(this.args[0]),
      does: () => this.answer(),
    }));
    // The heroes may have grown by an earlier order that is answered only now.
    this.listen(services.data.onChangGod, () => this.fill(this.args));
  }

  override fill([godIds, onConfirm]: ExtractPreviewArgs) {
    this.callback = onConfirm;
    this.ui.refund.items = itemsOfRefund(this.counter.countExtractResult(godIds));
  }
}
