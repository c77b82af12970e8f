/*
 * Lists the odds of both wheels for the player's level, the senior wheel on top. `refresh` first
 * works out how high each list would like to be, then stacks captions and lists downwards and
 * shares out the room that the screen leaves. The dialog is grown to fit at the end.
 */
import { ScreenConfig } from '../../../core/screenConfig';
import { playSound, SoundType } from '../../../core/soundType';
import { HuntKind } from '../../../data/config/holyLand/treasureHuntProtoMgr';
import { services } from '../../../framework/services';
import { lang, langList } from '../../../framework/utils/lang';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { PageTanBao } from '../../packages/PageTanBao';
import { type ItemOdds, oddsOf, percentText } from './odds';
import { colouredName, type HuntView } from './parts';

const View = layout(PageTanBao, 'TanBaoPreview', {
  frame: 'm_bg',
  seniorCaption: 'm_senior',
  senior: 'm_ls_preview',
  ordinaryCaption: 'm_ordinary',
  ordinary: 'm_ls_preview_1',
});
const ROW_HEIGHT = 28;
const LINE_GAP = 6;
const TOP = 108;
const CAPTION_ROOM = 50;
const SECTION_GAP = 16;
const BOTTOM_MARGIN = 40;

/** What both wheels can give, and how likely it is. */
export class TanBaoPreview extends dialog(View) {
  override initLogic() {
    const { frame, senior, ordinary } = this.ui;
    this.title = lang('2801');
    this.clickSilently(frame.m_closeBtn, () => {
      playSound(SoundType.CLOSE);
      this.onHideSelf();
    });
    for (const list of [senior, ordinary]) {
      list.rows<ItemOdds>(({ itemId, rate }, row) => {
        const { m_name, m_rate } = row as HuntView<'PreviewRow'>;
        m_name.html = colouredName(itemId);
        m_rate.text = percentText(rate);
      });
    }
  }

  override refresh() {
    const { ui } = this;
    const { level } = services.data.CharactorInfo;
    const sections = [
      { kind: HuntKind.senior, caption: ui.seniorCaption, list: ui.senior },
      { kind: HuntKind.ordinary, caption: ui.ordinaryCaption, list: ui.ordinary },
    ].map(section => ({ ...section, odds: oddsOf(section.kind, level) }));
    // Two items share a row, and no gap follows the last: 5 items take 3 rows, 3 * 34 - 6 = 96. An
    // empty list would give -6, hence the floor of 0.
    const heights = sections.map(({ odds }) =>
      Math.max(Math.ceil(odds.length / 2) * (ROW_HEIGHT + LINE_GAP) - LINE_GAP, 0),
    );
    // No dialog gets higher than the screen: the longer list is cut, and scrolls.
    const around = TOP + 2 * (CAPTION_ROOM + SECTION_GAP) + BOTTOM_MARGIN;
    const room = ScreenConfig.WINDOW_HIGHT - ScreenConfig.UIPosY - around;
    let y = TOP;
    for (const [i, { kind, caption, list, odds }] of sections.entries()) {
      caption.text = langList('660')[kind - 1] ?? '';
      caption.y = y;
      list.y = y + CAPTION_ROOM;
      // Each list may have half the room, or all that the other leaves. With room for 400, wishes
      // of 500 and 100 get 300 and 100, while 500 and 500 get 200 each. `1 - i` needs exactly two
      // sections.
      list.height = Math.min(heights[i], Math.max(room / 2, room - heights[1 - i]));
      list.items = odds;
      y = list.y + list.height + SECTION_GAP;
    }
    this.growTo(y + BOTTOM_MARGIN);
  }
}
