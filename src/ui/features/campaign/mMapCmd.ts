import { ScreenConfig } from '../../../core/screenConfig';
import {
  type Chapter,
  chapterOf,
  ExpeditionProtoManager2,
  nameOfStage,
  type Stage,
} from '../../../data/config/campaignTables';
import { funcHasOpen } from '../../../data/config/qFuncopenProtoManger';
import { ExpeditionNode, type SweepStep } from '../../../data/nodes/campaign/expeditionNode';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { PageUIType } from '../../../framework/pageUIType';
import { services } from '../../../framework/services';
import { UIMsgType } from '../../../framework/uiMsgType';
import { lang } from '../../../framework/utils/lang';
import { UBB2HTML } from '../../../framework/utils/markup';
import { getDigits } from '../../../framework/utils/text';
import { ResExpedGetStageIdMsg } from '../../../protocol/expedition';
import { onTap } from '../../framework/buttonEffects';
import { layout } from '../../framework/layout';
import { openDialog } from '../../framework/openDialog';
import { page } from '../../framework/page';
import type { PageArgsVO } from '../../framework/pageArgs';
import { uiState } from '../../framework/utils/uiState';
import { PageSelectMap } from '../../packages/PageSelectMap';
import {
  type ChapterCell,
  drawChapter,
  emptyChapter,
  type StageInfo,
  showMap,
  showOwnHead,
} from './chapterCell';
import { SweepFigure } from './sweepFigure';

const View = layout(PageSelectMap, 'Map', {
  land: 'm_land',
  chapters: 'm_n0',
  label: 'm_n2',
  shownName: 'm_n3',
  progress: 'm_n4',
  right: 'm_n5',
  left: 'm_n6',
  currentName: 'm_n7',
  worldLevel: 'm_n8',
  sweepNotice: 'm_n9',
  sweep: 'm_sweep',
  state: 'm_state',
  guideShow: 'm_t0',
});

const State = { browse: 0, guide: 2 } as const;
const PAGE_WIDTH = 720;
const CHAPTERS_AHEAD = 10;
/** Changes that follow one another so closely are drawn at once. */
const REDRAW_DELAY = 100;
const WORLD_LEVEL = 10001;

/** One map for each chapter of the campaign, side by side. In its guide mode it only shows itself, and closes. */
export class mMapCmd extends page(View) {
  private chapters: readonly Chapter[] = [];
  private shownChapter = 0;
  private currentStageItem: StageInfo | undefined;
  private figure: SweepFigure | undefined;
  private opening: PageArgsVO | undefined;

  private get node() {
    return services.data.ExpeditonNode;
  }
  protected override get locked() {
    return uiState.isMapGuide;
  }
  get isHeadMoving(): boolean {
    return !!this.figure?.isMoving;
  }

  override initLogic() {
    const { chapters, label, shownName, currentName, progress, left, right, worldLevel, sweep } = this.ui;
    this.hideUntilTold(ResExpedGetStageIdMsg, chapters, shownName, currentName, progress);
    chapters.rows<Chapter>((chapter, cell) => this.drawCell(chapter, cell as ChapterCell));
    chapters.recycled = (_, cell) => emptyChapter(cell as ChapterCell);
    chapters.scrollsToTapped = false;
    label.text = lang('1706');
    worldLevel.title = lang('worldLv');
    left.name = 'previousChapter';
    right.name = 'nextChapter';
    this.click(right, () => chapters.turnPage(1));
    this.click(left, () => chapters.turnPage(-1));
    this.click(worldLevel, () => openDialog(DialogWindowType.WorldLevel, null, { isModal: true }));
    this.click(sweep, () => openDialog(DialogWindowType.ExpedSweepDlg, null, { isModal: true }));
    this.listen(ExpeditionNode.MSG_SWEEP_UPDATE_STAGEID, (step: SweepStep) => this.hop(step));
  }

  override onOpen() {
    this.shownChapter = this.node.ChapterId;
  }

  override onDisplay() {
    const { chapters, state, guideShow } = this.ui;
    this.sendUIMsg(UIMsgType.background, '', 'worldmap');
    chapters.on('scrollEnd', this.settleSoon, this);
    const { ChapterId } = this.node;
    // A map that had only one chapter so far begins at the player's.
    if (this.chapters.length < 2) this.shownChapter = ChapterId;
    this.chapters = chaptersUpTo(ChapterId);
    state.selectedIndex = State.browse;
    this.View!.alpha = 1;
    chapters.items = this.chapters;
    this.jumpTo(this.shownChapter);
    this.setMapInfo();
    chapters.redraw();
    if (!uiState.isMapGuide) {
      this.node.ReqExpedOneKeyList();
      return;
    }
    guideShow.play(() => {
      uiState.isMapGuide = false;
      this.onClose(PageUIType.campaignMap);
    });
  }

  override onResize() {
    this.View?.setSize(PAGE_WIDTH, ScreenConfig.WINDOW_HIGHT - ScreenConfig.UIPosYForFringe);
  }

  override fill(_info?: unknown, opening?: PageArgsVO | null) {
    if (opening) this.opening = opening;
    this.redrawSoon();
  }

  private redrawSoon() {
    this.later(REDRAW_DELAY, this.refresh);
  }

  override refresh() {
    this.setMapInfo();
    this.ui.chapters.redraw();
    // A new login ends a sweep in the middle of a hop.
    if (!this.node.inSweeping) this.endSweep();
  }

  private setMapInfo() {
    const { node, ui, shownChapter } = this;
    this.currentStageItem = undefined;
    ui.sweepNotice.visible = false;
    ui.state.selectedIndex = uiState.isMapGuide ? State.guide : State.browse;
    ui.shownName.text = node.getMapName(shownChapter);
    ui.currentName.text = node.mChaperName;
    const [label, share] =
      shownChapter === node.ChapterId ? ['1707', node.mProgress] : ['1710', node.GetPropInfo(shownChapter)];
    const isKnown = share > 0 || node.knowsPlayersOf(shownChapter);
    ui.progress.html = isKnown ? UBB2HTML(lang(label, `${getDigits(share)}%`)) : '';
    ui.worldLevel.visible = funcHasOpen(WORLD_LEVEL);
    ui.sweep.visible = node.sweepStageId > 0 && !uiState.isMapGuide;
    ui.sweep.title = lang('sweepTo', nameOfStage(node.sweepStageId));
  }

  // turning pages

  private jumpTo(chapterId: number) {
    const index = this.chapters.findIndex(({ q_key }) => q_key === chapterId);
    this.ui.chapters.scrollPane.setPos(PAGE_WIDTH * Math.max(index, 0), 0);
    this.shownChapter = chapterId;
    this.settleSoon();
  }

  private settleSoon() {
    this.nextFrame(this.settle);
  }

  private settle() {
    const { land, chapters, left, right } = this.ui;
    const x = chapters.scrollPane.posX;
    right.visible = x < PAGE_WIDTH * (this.chapters.length - 1);
    left.visible = x > 0;
    const chapter = this.chapters[Math.ceil(x / PAGE_WIDTH)];
    if (!chapter) return;
    this.shownChapter = chapter.q_key;
    showMap(land, chapter);
    this.node.ReqChpaterPassInfo(chapter.q_key);
    // Its name needs no reply.
    this.redrawSoon();
  }

  // the stages

  private drawCell(chapter: Chapter, cell: ChapterCell) {
    drawChapter(chapter, cell, (stage, info, isCurrent) => {
      if (isCurrent) this.currentStageItem = info;
      onTap(info.m_n6, () => this.tapStage(stage));
      this.click(info.m_n7, () => openDialog(DialogWindowType.OfficeRanksDlg));
    });
  }

  private tapStage(stage: Stage) {
    this.playBtnSound();
    if (this.locked) return;
    const { q_stageId } = stage;
    const hasPlayers = this.node.GetPlayerInfos(chapterOf(q_stageId), q_stageId).length > 0;
    if (hasPlayers || q_stageId === this.node.m_expedition_stage?.q_stageId)
      openDialog(DialogWindowType.MapInfoWindow, stage, { isFullScreen: true });
  }

  // the sweep

  private hop(step: SweepStep) {
    this.figure ??= new SweepFigure(this.View!);
    if (step.chapterId !== this.shownChapter) this.jumpTo(step.chapterId);
    if (this.currentStageItem) showOwnHead(this.currentStageItem, false);
    this.setTouchable(false);
    this.ui.sweepNotice.m_n1.visible = false;
    this.figure.hop(step, () => this.setTouchable(true));
  }

  private endSweep() {
    this.figure?.dispose();
    this.figure = undefined;
    this.setTouchable(true);
  }

  private setTouchable(on: boolean) {
    const { chapters, left, right } = this.ui;
    chapters.touchable = left.touchable = right.touchable = chapters.scrollPane.touch = on;
  }

  override onRemove() {
    const { chapters, guideShow } = this.ui;
    chapters.offOwner(this);
    chapters.items = [];
    guideShow.stop();
    this.endSweep();
  }

  override onLeave() {
    // Whoever closes the page before its show has ended must not leave it locked for the next time.
    uiState.isMapGuide = false;
    const { opening } = this;
    this.opening = undefined;
    opening?.tellClosed();
  }
}

/** All chapters up to this one, and the next few; only the first before the server has told where the player is. */
function chaptersUpTo(chapterId: number): Chapter[] {
  const all = ExpeditionProtoManager2.Instance.Chapteres;
  if (!chapterId) return all.slice(0, 1);
  const current = Math.max(
    all.findIndex(({ q_key }) => q_key === chapterId),
    0,
  );
  return all.filter(({ q_key }, index) => q_key <= chapterId || index <= current + CHAPTERS_AHEAD);
}
