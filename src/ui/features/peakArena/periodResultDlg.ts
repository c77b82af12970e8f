/*
 * Tells the player how a period of the peak arena ended for him, with a badge, a general text and
 * one about his own fight. Filling it looks up the player's outcome and the period's texts, then
 * shows the closing hint after a short delay. A period without an entry in TEXTS leaves both texts
 * empty instead of failing.
 */
import { OwnFight } from '../../../data/nodes/peakArena/topArenaDataNode';
import { services } from '../../../framework/services';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { lang } from '../../../framework/utils/lang';
import { PeakUtils } from '../../common/peakArena/peakUtils';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { PagePeakArena } from '../../packages/PagePeakArena';

const View = layout(PagePeakArena, 'PeriodResult', {
  badge: 'm_badge',
  about: 'm_about',
  own: 'm_own',
  go: 'm_go',
  hint: 'm_hint',
  fought: 'm_c1',
});

/**
 * A key and the numbers that go into its text: ['113089', 64, 32] is spread into lang('113089',
 * 64, 32).
 */
type Text = readonly [key: string, ...values: number[]];

/** By period. */
const TEXTS: Readonly<Record<number, readonly [about: Text, won: Text, lost: Text]>> = {
  1: [
    ['113089', 64, 32],
    ['113082', 32],
    ['113086', 32],
  ],
  2: [
    ['113089', 32, 16],
    ['113082', 16],
    ['113086', 16],
  ],
  3: [
    ['113089', 16, 8],
    ['113082', 8],
    ['113086', 8],
  ],
  4: [['113089', 8, 4], ['113083'], ['113086', 4]],
  5: [['113090'], ['113084'], ['113087']],
  6: [['113091'], ['113085'], ['113088']],
};
/** Milliseconds before a tap anywhere closes it. */
const HELD = 500;

/** What a period has decided, and whether the player goes on. */
export class PeriodResultDlg extends dialog(View) {
  override readonly renewal = 'goesOn';
  protected override answersFirst = true;

  override initLogic() {
    const { about, go, hint } = this.ui;
    about.color = GlobalConst.ORANGE;
    this.closesAnywhere(hint, lang('1304'));
    go.title = lang('113081');
    this.click(go, () => this.answer());
  }

  override onDisplay() {
    this.ui.hint.visible = false;
  }

  override fill([period]: readonly [period: number]) {
    const { badge, about, own, hint, fought } = this.ui;
    const outcome = services.data.topArena.meJoinFight(period);
    const texts = TEXTS[period]?.map(text => lang(...text)) ?? [];
    fought.selectedIndex = Number(outcome !== OwnFight.none);
    // The outcome serves as the index into the texts, so the order about, won, lost must agree
    // with the numbers of OwnFight. A player who didn't fight is caught first and gets no text of
    // his own.
    own.text = outcome === OwnFight.none ? '' : (texts[outcome] ?? '');
    about.text = texts[0] ?? '';
    badge.url = PeakUtils.GetPeriodIcon(period);
    this.later(HELD, () => {
      hint.visible = true;
    });
  }
}
