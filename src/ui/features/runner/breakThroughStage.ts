/*
 * Shows the runner's stage list and launches a stage from it. Opening the dialog requests the
 * progress data; the list stays hidden until that is known, and later info messages or campaign
 * changes redraw it. The run button and a click on a row both end in `start`, which looks up the
 * stage's state again before it asks to play. The dialog keeps no progress itself: what it draws
 * is read from the data node each time.
 */
import {
  BreakThroughProtoMgr,
  q_temple_run_stage_info,
} from '../../../data/config/adventure/breakThroughProtoMgr';
import type { Row } from '../../../data/config/table';
import { StageState } from '../../../data/nodes/adventure/breakThroughNode';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { ResTempleRunInfoMsg } from '../../../protocol/templeRun';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { MGBreakThrough } from '../../packages/MGBreakThrough';
import { BreakThoughUtils, pictureUrl } from './breakThoughUtils';
import type { RunPart } from './run/parts';

type Stage = Row<typeof q_temple_run_stage_info>;

const View = layout(MGBreakThrough, 'BreakThroughStage', {
  map: 'm_panel',
  heading: 'm_title',
  stages: 'm_stages',
  run: 'm_button',
  close: 'm_back',
});

/** By `StageState`. */
const STATE_TEXTS = ['runnerOpen', 'runnerLocked', 'runnerNeedsCampaign'];

const tables = BreakThroughProtoMgr.Instance;
const node = () => services.data.BreakThroughData;
const stateOf = ({ q_id, q_need_exped }: Stage) => node().getData().isPassStage(q_id, q_need_exped);

/** The runner's chapters with their stages. */
export class BreakThroughStage extends dialog(View) {
  /** The player leaves the runner from one of its other screens. */
  static readonly CHAPTER_CLOSE = 'BreakThrough_chapterClose';

  override initLogic() {
    const { ui } = this;
    ui.map.m_bg.url = pictureUrl('cf_map.jpg');
    ui.run.title = lang('runnerRun');
    ui.stages.rows<Stage>((stage, row) => this.drawStage(stage, row));
    this.click(ui.run, () => this.start(this.stageToPlay));
    this.listen(ResTempleRunInfoMsg, this.refresh);
    // The campaign opens stages.
    this.listen(services.data.onExpedition, this.refresh);
    this.listen(BreakThroughStage.CHAPTER_CLOSE, () => this.onHideSelf());
  }

  /**
   * Nothing is drawn from here: `refresh` fills the dialog when `ResTempleRunInfoMsg` arrives.
   */
  override onDisplay() {
    node().reqTempleRunInfo();
  }

  override onResize() {
    this.fillScreen();
  }

  override refresh() {
    const { heading, stages, run } = this.ui;
    const { isKnown } = node().getData();
    run.visible = heading.visible = stages.visible = isKnown;
    if (!isKnown) return;
    const chapters = tables.getChapters().keys();
    const passed = chapters.filter(id => node().getData().isPassChapter(id));
    heading.text = lang('runnerChapters', passed.length, chapters.length);
    stages.items = tables.getStages().values();
  }

  /** When all are passed, the last again. */
  private get stageToPlay(): Stage | undefined {
    // The last passed stage serves only when the table has no row for the open id. If neither id
    // has a row, the result is undefined and `start` does nothing.
    const progress = node().getData();
    return (
      q_temple_run_stage_info.find(progress.getOpenStageId()) ??
      q_temple_run_stage_info.find(progress.getMaxPassStageId())
    );
  }

  private drawStage(stage: Stage, row: RunPart<'MapStageItem'>) {
    const state = stateOf(stage);
    // Relies on stage ids rising in the order of play: with 12 as the highest passed id, stage 12
    // is passed and 13 is not.
    const isPassed = stage.q_id <= node().getData().getMaxPassStageId();
    // Takes the first chapter whose `q_need_stage` is not below this stage: with chapters needing
    // 5 and 10, stage 7 falls in the second. This needs the chapters in rising order. A stage
    // beyond the last of them falls back to chapter 1.
    const chapter =
      tables
        .getChapters()
        .values()
        .find(({ q_need_stage }) => q_need_stage >= stage.q_id)?.q_id ?? 1;
    row.m_name.text = lang('runnerStageOfChapter', chapter, tables.numberOf(stage.q_id));
    row.m_stateTxt.text = lang(isPassed ? 'runnerPassed' : STATE_TEXTS[state]);
    row.m_passed.visible = isPassed;
    row.m_state.selectedIndex = state;
    row.m_icon.m_icon.url = pictureUrl(`cf_chapter${chapter}.png`);
    row.m_icon.m_state.selectedIndex = Number(state !== StageState.playable);
    this.click(row, () => this.start(stage));
  }

  private start(stage: Stage | undefined) {
    if (!stage) return;
    // Rows can be clicked in whatever state they are, so a locked stage gets as far as this check
    // and is answered with the reason.
    if (stateOf(stage) !== StageState.playable) {
      services.floatTip(lang(STATE_TEXTS[stateOf(stage)]));
      return;
    }
    // On a refusal the dialog stays as it is.
    node().reqStart(stage.q_id, this, mayRun => {
      if (mayRun) BreakThoughUtils.openStageGame();
    });
  }
}
