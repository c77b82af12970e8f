/*
 * Drives a chapter from its entry dialog and explains what a locked chapter still needs. Opening a
 * chapter draws what the node knows and then requests the box counts, which fill the bars and
 * decide how a tap on a box is answered. Starting may first have to end another chapter, and both
 * starting and continuing go through enter, which opens the scene once the needed replies are in.
 * Replies are wrapped so that they act just while the dialog still shows the same chapter.
 */
import { whenAll } from '../../../../core/orders/whenAll';
import { ResPath } from '../../../../core/resPath';
import { tutorial } from '../../../../core/tutorial';
import { D3Cfg } from '../../../../d3/core/d3Cfg';
import { AdvProtoMgr } from '../../../../data/config/adventure/advProtoMgr';
import type { AdvChapter } from '../../../../data/config/adventure/advTables';
import { q_advmain } from '../../../../data/config/adventure/advTables';
import { q_expedition_stage } from '../../../../data/config/campaignTables';
import { FULL_RATE } from '../../../../data/nodes/adventure/adventureNode';
import { cfg } from '../../../../framework/cfg';
import { PageUIType } from '../../../../framework/pageUIType';
import { services } from '../../../../framework/services';
import { GlobalConst } from '../../../../framework/utils/globalConst';
import { lang } from '../../../../framework/utils/lang';
import { UBB2HTML, warpColorStr } from '../../../../framework/utils/markup';
import {
  type ResGodAdventureChapterMsg,
  ResGodAdventureEnterChapterMsg,
  ResGodAdventureNowChapterMsg,
  ResGodAdventurePanelMsg,
} from '../../../../protocol/godAdventure';
import { askFirst } from '../../../common/askFirst';
import { dialog } from '../../../framework/dialog';
import { layout } from '../../../framework/layout';
import { SetProcessRect } from '../../../framework/utils/styling';
import { PageAdventure } from '../../../packages/PageAdventure';
import { AdvFightCtrl } from '../advFightCtrl';
import { AdvUtils, BoxKind } from '../advUtils';
import { type AdvPart, CardLook, chapterLabels, chapterTexts, drawLockedCard, drawProgress } from '../parts';

const ChapterView = layout(PageAdventure, 'AdvChaterDlg', {
  frame: 'm_n0',
  card: 'm_card',
  bigBox: 'm_box0',
  smallBox: 'm_box1',
  start: 'm_start',
  goOn: 'm_continue',
  end: 'm_over',
  heading: 'm_title',
  desc: 'm_desc',
  state: 'm_c1',
});
const LockView = layout(PageAdventure, 'AdvLockDlg', {
  close: 'm_Close',
  card: 'm_card',
  heading: 'm_descName',
  needs: 'm_descTxt',
});

const START_CODE = 100094;
const HEADING_SIZE = { usual: 22, longWords: 18 };
/**
 * Languages whose heading is set in the smaller size.
 */
const LONG_WORDS = ['de', 'fr'];
const LOCK_SCALE = 2.5;
const tables = AdvProtoMgr.Instance;

/** Starts, continues or ends a chapter. */
export class AdvChaterDlg extends dialog(ChapterView) {
  override readonly renewal = 'showsAnew';
  private readonly node = services.data.AdventureData;
  /** By `BoxKind`; empty until the server has answered. */
  private readonly isFull = new Map<number, boolean>();

  override initLogic() {
    const { ui } = this;
    const labels = chapterLabels();
    ui.card.m_c1.selectedIndex = CardLook.inDialog;
    ui.start.title = labels.start;
    ui.goOn.title = labels.goOn;
    ui.end.title = labels.end;
    ui.heading.text = labels.title;
    ui.heading.fontSize = LONG_WORDS.includes(cfg.language ?? '')
      ? HEADING_SIZE.longWords
      : HEADING_SIZE.usual;
    ui.bigBox.m_box.url = ResPath.getGoodsIcon('chest-gold');
    ui.smallBox.m_box.url = ResPath.getGoodsIcon('chest');
    this.click(ui.start, this.start);
    this.click(ui.goOn, this.goOn);
    this.click(ui.end, this.end);
    this.click(ui.bigBox, () => this.showBoxes(BoxKind.big));
    this.click(ui.smallBox, () => this.showBoxes(BoxKind.small));
    this.listen(ResGodAdventurePanelMsg, this.drawProgress);
  }

  /** What is known already shows at once, so that nothing of the last chapter stays. */
  override fill(chapter: AdvChapter) {
    const { ui, node } = this;
    const texts = chapterTexts(chapter);
    this.title = tables.getChapterTitle(chapter.q_key);
    ui.card.m_name.text = texts?.q_chapter_name ?? '';
    this.drawProgress();
    ui.desc.html = UBB2HTML(texts?.q_chapter_desc ?? '');
    // Counts of the chapter shown before must not answer a tap on a box, so they go before the new
    // request is sent.
    this.isFull.clear();
    for (const box of [ui.bigBox, ui.smallBox]) {
      box.m_num.text = '';
      // Zero of one draws an empty bar while the totals are still to come.
      SetProcessRect(box.m_bar, 0, 1);
    }
    const showBoxes = this.ifStillThis((reply: ResGodAdventureChapterMsg) => this.drawBoxes(reply));
    node.reqAdvChapter(chapter.q_key, showBoxes);
  }

  /**
   * Runs on filling and again with each panel message, so progress and state follow the node while
   * the dialog is open. An unknown percentage counts as 0.
   */
  private drawProgress() {
    const { args: chapter, node, ui } = this;
    drawProgress(ui.card, chapter, node.getNowPercent(chapter.q_key) ?? 0);
    // Index 1 stands for the chapter under way, 0 for any other.
    ui.state.selectedIndex = Number(node.nowAdvId === chapter.q_key);
  }

  private drawBoxes({ bigBoxNum, smallBoxNum }: ResGodAdventureChapterMsg) {
    const draw = (kind: number, box: AdvPart<'ChapterBox'>, count: number, total: number) => {
      box.m_num.text = `${count}/${total}`;
      SetProcessRect(box.m_bar, count, total);
      // With 3 of 3 boxes the entry is true and a tap gives a tip; with 2 of 3 it is false and the
      // tap opens the reward list.
      this.isFull.set(kind, count === total);
    };
    draw(BoxKind.big, this.ui.bigBox, bigBoxNum, this.args.q_bigbox_num);
    draw(BoxKind.small, this.ui.smallBox, smallBoxNum, this.args.q_smallbox_num);
  }

  /**
   * The map has three answers: true means nothing is left to show, false opens the list, and a
   * missing entry means the counts haven't come, so the tap does nothing.
   */
  private showBoxes(kind: number) {
    if (this.isFull.get(kind)) services.floatTip(lang('110029'));
    else if (this.isFull.has(kind)) AdvUtils.openRsdRwdDlg(this.args.q_key, kind);
  }

  /**
   * One chapter runs at a time. With chapter 3 under way and 5 on show, the player is asked about
   * 3, then 3 is ended, and its reply enters 5. With none under way, or 5 itself, it is entered
   * directly.
   */
  private start() {
    const { q_key } = this.args;
    const other = this.node.nowAdvId;
    // Wrapped before the question is asked, so that an answer given after the dialog has moved on
    // doesn't enter this chapter.
    const send = this.ifStillThis(() => this.enter(q_key));
    tutorial.guide?.triggerGuideByCodeModel(START_CODE);
    if (!other || other === q_key) send();
    else askFirst(questionAbout(other), () => this.node.reqAdvEndChapter(other, send));
  }

  /**
   * While the adventure is active its scene is already there and hiding the dialog is enough;
   * otherwise the chapter has to be entered again.
   */
  private goOn() {
    if (AdvFightCtrl.isActive) this.onHideSelf();
    else this.enter(this.args.q_key);
  }

  /** A chapter that begins is also told as the one under way, before or after its state. */
  private enter(chapter: number) {
    // Who has left meanwhile isn't pulled in by a late answer.
    const setOut = this.ifStillThis(() => {
      this.onClose(PageUIType.adventure);
      this.onHideSelf();
      AdvFightCtrl.Instace.open();
    });
    // Continuing the current chapter waits for one message. A new one waits for two, so the scene
    // doesn't open before the node can know which chapter is under way.
    const needed =
      this.node.nowAdvId === chapter
        ? [ResGodAdventureEnterChapterMsg]
        : [ResGodAdventureEnterChapterMsg, ResGodAdventureNowChapterMsg];
    this.node.reqAdvEnterChapter(chapter, whenAll(needed, setOut));
  }

  private end() {
    // The closer is taken before the request, so the reply closes the showing in which the button
    // was pressed.
    const { node, closesThis: close } = this;
    const { q_key } = this.args;
    // A fully explored chapter passes false in place of the question, as no progress would be lost
    // by ending it.
    const isExplored = node.getNowPercent(q_key) === FULL_RATE;
    askFirst(!isExplored && questionAbout(q_key), () =>
      node.reqAdvEndChapter(q_key, () => {
        close();
        if (AdvFightCtrl.isActive) AdvFightCtrl.Instace.close();
      }),
    );
  }
}

/** Before a chapter ends that the player still explores. */
const questionAbout = (chapter: number) =>
  lang('110002', chapterTexts(q_advmain.find(chapter))?.q_chapter_name ?? '');

/** What a locked chapter needs. */
export class AdvLockDlg extends dialog(LockView) {
  override initLogic() {
    const { heading, card } = this.ui;
    heading.text = lang('funcopen_2');
    drawLockedCard(card);
    // With the pivot in the middle the lock grows evenly to all sides instead of away from its
    // corner.
    card.m_lock.setPivot(0.5, 0.5);
    card.m_lock.setScale(LOCK_SCALE);
  }

  override fill({ q_key, q_needStageId, q_needRate }: AdvChapter) {
    // The stage may be missing from the table; its name is then left blank in the text.
    const stage = q_expedition_stage.find(q_needStageId);
    this.ui.card.m_name.text = tables.getChapterTitle(q_key);
    this.ui.needs.html = [
      warpColorStr(GlobalConst.ORANGE, lang('110012')),
      lang('110013', stage ? D3Cfg.getStageName(stage) : ''),
      q_needRate > 0 ? lang('110014', tables.getChapterTitle(q_key - 1), q_needRate / 100) : '',
    ].join('<br>');
  }
}
