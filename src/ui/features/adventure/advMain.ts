/*
 * Draws one card for each chapter and a closing card without one, and decides what a tap on a card
 * opens. Showing the page asks for the adventure's data, and the list is filled only in the reply,
 * because each card reads its progress from that data. A progress of undefined is what marks a
 * chapter as locked, both for the look of its card and for the dialog that a tap brings up.
 */
import { tutorial } from '../../../core/tutorial';
import { AdvProtoMgr } from '../../../data/config/adventure/advProtoMgr';
import { type AdvChapter, q_advmain } from '../../../data/config/adventure/advTables';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { layout } from '../../framework/layout';
import { openDialog } from '../../framework/openDialog';
import { page } from '../../framework/page';
import { onAddListFit } from '../../framework/utils/placing';
import { PageAdventure } from '../../packages/PageAdventure';
import { AdvUtils } from './advUtils';
import { type AdvPart, CardLook, drawLockedCard, drawProgress } from './parts';

const View = layout(PageAdventure, 'AdvMain', { cards: 'm_list' });
const FIRST_CARD_CODE = 100093;
const tables = AdvProtoMgr.Instance;

/** The chapters of the adventure, and a last card for those to come. */
export class AdvMain extends page(View) {
  private readonly node = services.data.AdventureData;

  override initLogic() {
    this.ui.cards.rows<AdvChapter | undefined>((chapter, card, index) => this.drawCard(chapter, card, index));
    onAddListFit(this.View!, this.ui.cards, -20);
  }

  override onDisplay() {
    this.node.reqAdventurePanel(() => {
      // The reply can come after the page has been disposed, and its list must not be filled then.
      if (!this.isDispose) this.ui.cards.items = [...q_advmain.values(), undefined];
    });
  }

  private drawCard(chapter: AdvChapter | undefined, card: AdvPart<'AdvCard'>, index: number) {
    // Undefined means locked, while 0 is a real rate of an open chapter. The tests below therefore
    // compare with undefined and don't ask whether the rate is truthy.
    const rate = chapter && this.node.getNowPercent(chapter.q_key);
    card.m_name.text = chapter ? tables.getChapterTitle(chapter.q_key) : lang('funcopen_5');
    card.m_rp.visible = !!chapter && rate === 0 && AdvUtils.hasRedPoint(chapter.q_key);
    if (chapter && rate !== undefined) {
      card.m_c1.selectedIndex = CardLook.open;
      drawProgress(card, chapter, rate);
    } else drawLockedCard(card);
    this.click(card, () => this._onItemClick(index, rate !== undefined, chapter));
  }

  private _onItemClick(index: number, isUnlocked: boolean, chapter: AdvChapter | undefined) {
    if (index === 0) tutorial.guide?.triggerGuideByCodeModel(FIRST_CARD_CODE);
    if (chapter) openDialog(isUnlocked ? Type.AdvChaterDlg : Type.AdvLockDlg, chapter);
    else services.floatTip(lang('funcopen_5'));
  }
}
