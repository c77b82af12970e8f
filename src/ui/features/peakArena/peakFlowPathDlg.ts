/*
 * Shows the four steps of a season, filled once in initLogic, and a countdown that is drawn anew
 * every second.
 */
import { lang } from '../../../framework/utils/lang';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { PagePeakArena } from '../../packages/PagePeakArena';
import { peakPicture, seasonCountdown } from './parts';

const View = layout(PagePeakArena, 'FlowPathDlg', {
  frame: 'm_n0',
  steps: 'm_steps',
  countdown: 'm_countdown',
});

/** The first of each step's three texts. */
const STEPS = [113030, 113033, 113036, 113039];

/** How a season runs. */
export class PeakFlowPathDlg extends dialog(View) {
  override initLogic() {
    this.title = lang('113029');
    // The text ids run on within a step: the second begins at 113033, so it takes 113033 to
    // 113035, and its index 1 gives the picture df_lc_bg2.jpg.
    this.ui.steps.rows<number>((firstText, step, index) => {
      step.m_picture.url = peakPicture(`df_lc_bg${index + 1}.jpg`);
      for (const [line, text] of [step.m_title, step.m_when, step.m_about].entries())
        text.text = lang(firstText + line);
    });
    this.ui.steps.items = STEPS;
    this.every(1000, this.refresh);
  }

  override refresh() {
    this.ui.countdown.html = seasonCountdown('113020', '<br>');
  }
}
