/*
 * Lists the rounds of a series in a dialog, one numbered row per round with its outcome mark and a
 * button that runs the round's own callback.
 */
import { lang } from '../../../framework/utils/lang';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { PageResult } from '../../packages/PageResult';
import { resultMark } from './resultView';

const View = layout(PageResult, 'RoundRecords', { frame: 'm_n0', list: 'm_list' });

export interface Round {
  isWon: boolean;
  /** Shows its damage record. */
  open(): void;
}

/** The fights of a series, each with the way to its damage record. */
export class RoundRecordsDlg extends dialog(View) {
  override initLogic() {
    // `open` is taken off its round here and passed on bare, so it must not rely on `this`.
    this.ui.list.rows<Round>(({ isWon, open }, row, index) => {
      row.m_mark.url = resultMark(isWon);
      row.m_title.text = lang('resultRound', index + 1);
      row.m_button.title = lang('resultDetails');
      this.click(row.m_button, open);
    });
  }

  override fill(rounds: readonly Round[]) {
    this.title = lang('jsshtj');
    this.ui.list.items = rounds;
  }
}
