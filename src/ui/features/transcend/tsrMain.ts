/*
 * Runs the main page of the road as a chain of requests and replies. Showing the page asks for the
 * general info, whose reply settles the chosen chapter and asks for that chapter; the second reply
 * draws its text, stages, targets and rule. Progress is kept in the shared data node, and the
 * drawing methods read it from there. The chosen index ties the parts together: whoever changes it
 * must ask for the chapter again, or the stages would not follow.
 */
import { ResPath } from '../../../core/resPath';
import { PromptProtoMgr } from '../../../data/config/promptProtoMgr';
import {
  q_transcend_main,
  type TsrChapter,
  TsrProtoMgr,
  type TsrStage,
} from '../../../data/config/voyage/tsrProtoMgr';
import { TsrRedPoint } from '../../../data/nodes/voyage/tsrDataNode';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { GetNumArray, rich } from '../../../framework/utils/text';
import * as wire from '../../../protocol/transcend';
import { askFirst } from '../../common/askFirst';
import { introduceGod } from '../../common/gods/godDialogs';
import { godItemUInil } from '../../framework/icons/heroIcon';
import { layout } from '../../framework/layout';
import { openDialog } from '../../framework/openDialog';
import { page } from '../../framework/page';
import { PageTranscendRoad } from '../../packages/PageTranscendRoad';
import { drawFace, type TsrPart } from './parts';
import { ProgressEffect } from './progressEffect';
import { TsrGodUseTips, TsrUtils } from './ruleTips';
import { SceneItem } from './sceneItem';
import { TsrDownInfo } from './tsrDownInfo';

const View = layout(PageTranscendRoad, 'TsrMainCom', {
  chapters: 'm_topList',
  left: 'm_arrowLeft',
  right: 'm_arrowRight',
  about: 'm_stageInfo',
  map: 'm_scene',
  targets: 'm_down',
  rewards: 'm_reward',
  reset: 'm_reset',
  flyingRule: 'm_useTips',
  rule: 'm_useTips2',
});

const Prompt = { completed: 110050, closed: 110051 } as const;
const ARROW_STEP = 215;
const CHAPTERS_IN_VIEW = 3;
const FULL_RATING = 10000;
const BAR_TIME = 500;
const NONE = -1;

const tables = TsrProtoMgr.Instance;

/** The chapters of the transcend road, and the stages of the chosen one. */
export class TsrMain extends page(View) {
  private readonly node = services.data.transcendRoad;
  private readonly m_tops = q_transcend_main.values();
  /**
   * A position in m_tops, not a chapter key.
   */
  private m_selIndex = 0;
  /** The chapter from which the player went to fight. */
  private m_lastIndex = NONE;
  /**
   * True from opening until the first info reply. Later info replies redraw the page but leave the
   * player's choice alone.
   */
  private m_isFisrt = true;
  /** The chapter that was last brought into view. From there the player scrolls by himself. */
  private shownIndex = NONE;
  /**
   * Item i shows stage i of the chosen chapter.
   */
  private readonly m_scenes: SceneItem[] = [];
  /**
   * Items taken off the map wait here, hidden, until a chapter with more stages needs them.
   */
  private readonly m_scenesPool: SceneItem[] = [];
  private downInfo!: TsrDownInfo;
  private bars!: readonly ProgressEffect[];
  private flyingRule!: TsrGodUseTips;

  override initLogic() {
    const { ui } = this;
    const { m_atk, m_def, m_rec, m_help } = ui.about;
    this.downInfo = new TsrDownInfo(ui.targets);
    this.bars = [m_atk, m_def, m_rec].map(bar => new ProgressEffect(bar.m_fg, BAR_TIME));
    this.flyingRule = new TsrGodUseTips(ui.flyingRule);
    ui.rewards.title = lang('110307');
    ui.reset.title = lang('110306');
    ui.chapters.scrollsToTapped = false;
    ui.chapters.itemRenderer = (index, cell) => this.drawChapter(index, cell);
    // The arrows depend on the first cell in view, so each scroll must redraw them.
    ui.chapters.on('scroll', this.drawArrows, this);
    this.click(ui.left, () => this.scrollBy(-ARROW_STEP));
    this.click(ui.right, () => this.scrollBy(ARROW_STEP));
    this.click(ui.rewards, () => openDialog(Type.TsrServersRewardDlg));
    this.click(ui.reset, () => this.askToReset('110311'));
    this.click(m_help, () => {
      if (this.chapter) introduceGod(this.chapter.q_head);
    });

    this.listen(wire.ResTranscendInfoMsg, this.onMainInfo);
    this.listen(wire.ResTranscendChapterInfoMsg, this.onChapterInfo);
    // A reset changes the stages, so the chosen chapter is asked for again and redrawn from that
    // reply.
    this.listen(wire.ResTranscendResetMsg, this.askForChapter);
    this.listen(wire.ResTranscendGetTargetMsg, this.drawTargets);
    this.listen(wire.ResTranscendUpdateRedInfosMsg, this.drawRedPoint);
  }

  /** The last visit may have ended in another chapter. */
  override onOpen() {
    const { chapters, about, reset, rule, targets } = this.ui;
    this.m_isFisrt = true;
    this.m_selIndex = 0;
    this.shownIndex = NONE;
    // The list stays empty until the info reply, because the cells' lock and completion marks come
    // from the node.
    chapters.numItems = 0;
    for (const part of [about, reset, rule, targets]) part.visible = false;
    this.drawArrows();
    this.hideStages();
  }

  override onDisplay() {
    this.node.reqTranscendInfo();
  }

  override onRemove() {
    for (const bar of this.bars) bar.clear();
    this.flyingRule.stop();
  }

  /**
   * Undefined if the table has no chapters, which is why callers check it before use.
   */
  private get chapter(): TsrChapter | undefined {
    return this.m_tops[this.m_selIndex];
  }

  private onMainInfo({ nowChapterId }: wire.ResTranscendInfoMsg) {
    if (this.m_isFisrt) {
      const current = this.m_tops.findIndex(({ q_key }) => q_key === nowChapterId);
      const completed = this.m_tops.findLastIndex(({ q_key }) => this.node.isChapterCompleted(q_key));
      // The chapter in progress comes first, then the last completed one, then the first of all.
      // With no current chapter and those at 0 to 2 completed, index 2 is chosen; with none
      // completed, the -1 is raised to 0.
      this.m_selIndex = current === NONE ? Math.max(completed, 0) : current;
      // Coming back from a fight outranks the server's current chapter. The memory is cleared
      // right after, so it works for one return only.
      if (this.m_lastIndex !== NONE) this.m_selIndex = this.m_lastIndex;
      this.m_lastIndex = NONE;
    }
    this.m_isFisrt = false;
    this.drawChapters();
    this.askForChapter();
    this.drawRedPoint();
  }

  private askForChapter() {
    if (this.chapter) this.node.reqChapterInfo(this.chapter.q_key);
  }

  private onChapterInfo({ chapterInfo }: wire.ResTranscendChapterInfoMsg) {
    const { chapter, node } = this;
    // Done before the check below, so the marks in the list are renewed even by a reply for a
    // chapter no longer chosen.
    this.drawChapters();
    // On a slow line the player may have chosen another meanwhile.
    if (chapter?.q_key !== chapterInfo.chapterId) return;
    this.ui.about.visible = true;
    this.drawAbout(chapter);
    this.drawStages(chapter);
    this.drawTargets();
    // Only the chapter in progress can be reset, so the button is missing while another one is
    // looked at.
    this.ui.reset.visible = node.mainInfo?.nowChapterId === chapter.q_key;
    this.drawRule(chapter);
  }

  // the list of chapters

  private drawChapters() {
    // The extra cell at the end announces what is coming soon.
    this.ui.chapters.numItems = this.m_tops.length + 1;
    // Scrolls only after the choice has changed; otherwise each reply would pull the list back
    // from where the player had moved it.
    if (this.shownIndex !== this.m_selIndex) this.ui.chapters.scrollTo(this.m_selIndex);
    this.shownIndex = this.m_selIndex;
    this.drawArrows();
  }

  private drawChapter(index: number, cell: TsrPart<'TsrChapterCell'>) {
    // With five chapters the list has six cells, and index 5 finds no chapter. Everything below
    // must therefore cope with undefined.
    const chapter = this.m_tops.at(index);
    const isOpen = !!chapter && this.node.isOpenChapter(chapter.q_key);
    cell.name = `chapter${index + 1}`;
    cell.m_bg.url = `${ResPath.UIPath}cy_k1.png`;
    cell.m_chapter.text = chapter?.q_title ?? '';
    cell.m_comingSoon.text = lang('funcopen_5');
    cell.m_isComingSoon.selectedIndex = Number(!chapter);
    cell.m_isCompleted.selectedIndex = Number(!!chapter && this.node.isChapterCompleted(chapter.q_key));
    // The coming-soon cell counts as locked too.
    cell.m_isLock.selectedIndex = Number(!isOpen);
    cell.m_isSelect.selectedIndex = Number(!!chapter && index === this.m_selIndex);
    if (chapter) drawFace(cell.m_god, chapter.q_head);
    else godItemUInil(cell.m_god);
    this.click(cell, () => this.chooseChapter(index, isOpen));
  }

  /**
   * The order of the checks matters: the last cell has no chapter to hand to the lock dialog, and
   * a tap on the chosen chapter must not ask the server again.
   */
  private chooseChapter(index: number, isOpen: boolean) {
    const chapter = this.m_tops.at(index);
    if (!chapter) services.floatTip(lang('funcopen_5'));
    else if (index === this.m_selIndex) return;
    else if (!isOpen) openDialog(Type.TsrChapterLockDlg, [chapter]);
    else {
      // The highlight does not move yet. It follows when the chapter's reply redraws the list,
      // which then also scrolls to the new index.
      this.m_selIndex = index;
      this.hideStages();
      this.askForChapter();
    }
  }

  private drawArrows() {
    const { firstInView: first, numItems } = this.ui.chapters;
    // Behind the chapters stands what is coming soon.
    const count = numItems - 1;
    this.ui.left.visible = first > 0;
    // With six chapters and the first at the left edge, 6 > 3 shows the right arrow. Scrolled to
    // index 3 it stays, as 3 < 4, and at index 4 it goes. An empty list gives a count of -1 and
    // hides both arrows.
    this.ui.right.visible = first > 0 ? first < count - 2 : count > CHAPTERS_IN_VIEW;
  }

  private scrollBy(distance: number) {
    const pane = this.ui.chapters.scrollPane;
    pane?.setPos(pane.posX + distance, 0, true);
  }

  // the chosen chapter

  private drawAbout({ q_text1, q_text2, q_attribute }: TsrChapter) {
    const ratings = GetNumArray(q_attribute);
    this.ui.about.m_title.ubb = q_text1;
    this.ui.about.m_desc.text = q_text2;
    // The ratings must stand in the order in which initLogic built the bars. A missing one is
    // drawn as 0.
    for (const [i, bar] of this.bars.entries()) bar.setValue(ratings[i] ?? 0, FULL_RATING).play();
  }

  /** Until the server has told their chapter: the node would take the wounds of another into the fight. */
  private hideStages() {
    for (const item of this.m_scenes) item.show(false);
  }

  private drawStages({ q_key }: TsrChapter) {
    const { m_scenes: items, m_scenesPool: pool, node } = this;
    const stages = tables.chapterDic.get(q_key) ?? [];
    // Going from five stages to three takes the first two items off, and the others move up and
    // get new stages below. Going from three to five gives a negative count, which splice treats
    // as 0, so nothing is removed.
    for (const spare of items.splice(0, items.length - stages.length)) {
      spare.show(false);
      pool.push(spare);
    }
    for (const [i, stage] of stages.entries()) {
      // An item already in this place is kept, then a spare one is used, and only then is a new
      // one built on the map.
      const item = (items[i] ??= pool.shift() ?? new SceneItem(this.ui.map));
      item.setCfg(stage, node.isOpenStage(stage.q_key));
      item.setStars(node.getStageStars(stage.q_key));
      item.show(true);
      item.setOnClick((tapped, isOpen) => this.onStage(tapped, isOpen));
    }
  }

  /**
   * Goes from the plainest refusal to the fight: closed stage, completed chapter, another chapter
   * in progress. Only a stage that passes all of these opens the stage dialog.
   */
  private onStage(stage: TsrStage | undefined, isOpen: boolean) {
    const { mainInfo } = this.node;
    if (!isOpen) PromptProtoMgr.ShowText(Prompt.closed);
    else if (!stage || !mainInfo) return;
    else if (this.node.isChapterCompleted(stage.q_chapter)) PromptProtoMgr.ShowText(Prompt.completed);
    else if (![0, stage.q_chapter].includes(mainInfo.nowChapterId)) this.askToReset('110312');
    else {
      // Keeps the chosen index for onMainInfo, which returns to it on the first info reply after
      // the page is opened again.
      const callback = () => {
        this.m_lastIndex = this.m_selIndex;
      };
      openDialog(Type.TsrStageDlg, [stage], { callback });
    }
  }

  private askToReset(question: string) {
    // The reset concerns the chapter in progress, which may differ from the chosen one. If there
    // is none in the table, no question is asked.
    const current = q_transcend_main.find(this.node.mainInfo?.nowChapterId);
    if (current)
      askFirst(lang(question, rich(current.q_text1)), () => this.node.reqTranscendReset(current.q_key));
  }

  private drawRule(chapter: TsrChapter) {
    const { rule } = this.ui;
    // The tips of the previous chapter must end before this one decides whether it has any.
    this.flyingRule.stop();
    rule.visible = tables.isNeedEventTips(chapter.q_key);
    if (!rule.visible) return;
    const text = TsrUtils.getEventTipsContent(chapter);
    rule.m_content.ubb = text;
    if (this.node.isFirstEnterChapter()) this.flyingRule.show(text, rule);
  }

  private drawTargets() {
    const { mainInfo } = this.node;
    // Without the main info there is no star total to draw, so the whole part is hidden.
    this.ui.targets.visible = !!mainInfo;
    if (mainInfo) this.downInfo.setStars(mainInfo.targetInfo.stars);
  }

  private drawRedPoint() {
    this.ui.rewards.m_rp.visible = this.node.getRedPoint(TsrRedPoint.passRewards);
  }
}
