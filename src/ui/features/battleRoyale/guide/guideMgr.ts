import { BattleRoyaleProtoMgr } from '../../../../data/config/battleRoyale/battleRoyaleProtoMgr';
import { CastleState, Stage } from '../../../../data/config/battleRoyale/rules';
import { TASK_LESSON, type TaskRow } from '../../../../data/config/battleRoyale/tables';
import { H5Console } from '../../../../framework/h5Console';
import { services } from '../../../../framework/services';
import { clock } from '../../../../platform/clock';
import type { BattleRoyalePage } from '../battleRoyalePage';
import { royaleData, royaleReq } from '../map/mapUtils';
import type { BattleRoyaleScene } from '../map/scene';
import { type BattleRoyaleCheckParam, BattleRoyaleGuideIDS, BattleRoyaleTaskGuideChecker } from './checks';
import { BattleRoyaleGuide } from './guide';
import { BattleRoyaleGuideParam } from './guideParam';

const CHECK_PERIOD = 1000;
/** So many checks in a row find no window that is only on its way. */
const WINDOW_CHECKS = 3;

const tables = BattleRoyaleProtoMgr.Instance;
const nextGroup = (waiting: readonly number[] = []) =>
  tables.getNextGroupId([...royaleData().guide.getGroupIds(), ...waiting]);

/** Starts the lessons of the battle royale when the map calls for them, and saves those that are done. */
export class BattleRoyaleGuideMgr {
  static readonly Instance = new BattleRoyaleGuideMgr();

  private readonly checks = new BattleRoyaleGuideIDS();
  private readonly taskChecker = new BattleRoyaleTaskGuideChecker();
  private page?: BattleRoyalePage;
  /** It may stand in the page's view, so it lasts no longer than that. */
  private guide?: BattleRoyaleGuide;
  /** What has called for the lesson that is shown. */
  private called?: BattleRoyaleCheckParam;
  private checksWithoutWindow = 0;

  get isGuiding(): boolean {
    return !!this.guide?.isUIShow;
  }

  private get showsTaskLesson(): boolean {
    return this.isGuiding && !!this.guide?.isTaskGuide;
  }

  setPage(page: BattleRoyalePage | undefined, scene?: BattleRoyaleScene): void {
    this.guide?.dispose();
    this.guide = undefined;
    this.page = page;
    this.checks.setScene(scene);
    this.taskChecker.setScene(scene);
  }

  forgetPage(page: BattleRoyalePage): void {
    if (page === this.page) this.setPage(undefined);
  }

  /** Looks for the next lesson. That of a task is in the way, unless `kind` is `TASK_LESSON`: then it ends. */
  resetGuide(kind = 0): void {
    if (royaleData().season.getStageId() <= Stage.opening) return;
    const isInTheWay = this.isGuiding && !this.guide?.isTrigGuideType;
    if (kind !== TASK_LESSON && (isInTheWay || !nextGroup())) return;
    this.removeGuide();
    this.removeCheck();
    this.startCheck();
  }

  startCheck(): void {
    if (royaleData().guide.hasGuide) clock.loop(CHECK_PERIOD, this, this.checkTrigger);
  }

  removeCheck(): void {
    clock.clear(this, this.checkTrigger);
  }

  removeGuide(): void {
    this.stopWatching();
    this.guide?.hide();
  }

  checkTrigger(): void {
    const data = royaleData();
    if (!data.guide.hasGuide || hasDialogs() || this.showsTaskLesson || !data.myCastle.isTold) return;
    if (!nextGroup() || (data.myCastle.getState() !== CastleState.standing && !data.isCanCreateBase)) {
      this.removeCheck();
      return;
    }
    // What the map doesn't call for yet holds nothing back: an enemy doesn't wait for the player's first mine.
    const waiting: number[] = [];
    for (let group = nextGroup(); group; group = nextGroup(waiting)) {
      const lesson = group;
      const rows = tables.getGroupGuides(lesson);
      const check = this.checks.trigCheck(rows[0].q_trigEventId);
      if (check.isCompleted) saveGroup(lesson);
      else if (check.isTrigger) {
        const steps = BattleRoyaleGuideParam.getParamsByProtos(rows, check);
        this.show(steps, check, () => saveGroup(lesson));
        return;
      } else {
        check.showPlace();
        waiting.push(lesson);
      }
    }
  }

  trigGuide(click: number): void {
    if (this.guide?.isTaskGuide || royaleData().guide.hasGuide) this.guide?.trigGuide(click);
  }

  trigTaskGuide(task: TaskRow): void {
    const rows = tables.getTaskGuides(task.q_guide);
    if (this.showsTaskLesson || !rows.length) return;
    this.resetGuide();
    const check = this.taskChecker.getParam(task);
    this.show(BattleRoyaleGuideParam.getTaskParamsByProtos(rows, check), check);
  }

  /** No check for another runs while a lesson is shown. */
  private show(
    steps: readonly BattleRoyaleGuideParam[],
    check: BattleRoyaleCheckParam,
    onDone?: () => void,
  ): void {
    this.removeCheck();
    this.called = check;
    clock.loop(CHECK_PERIOD, this, this.watch);
    this.guide ??= new BattleRoyaleGuide();
    if (this.page) this.guide.setPage(this.page);
    this.guide.setGuides(steps, () => {
      onDone?.();
      this.startCheck();
    });
  }

  /**
   * A lesson may let the player tap nothing but its target. If that goes before the first tap, as a tile on which another
   * castle settles, the lesson goes too. So it does if he closes the window in which it was to go on.
   */
  private watch(): void {
    const { guide } = this;
    this.checksWithoutWindow = hasDialogs() ? 0 : this.checksWithoutWindow + 1;
    const isOver = guide?.isAtStart
      ? !hasDialogs() && !this.called?.isThere()
      : guide?.isInWindow && this.checksWithoutWindow >= WINDOW_CHECKS;
    if (!guide?.isUIShow) this.stopWatching();
    if (isOver) this.resetGuide(TASK_LESSON);
  }

  private stopWatching(): void {
    clock.clear(this, this.watch);
    this.checksWithoutWindow = 0;
  }
}

const hasDialogs = () => services.uiSystem.getOpeningDialogs().length > 0;

function saveGroup(group: number): void {
  H5Console.log(`完成组id：${group}`);
  royaleReq().reqBRSaveGuideGroupId(group);
  royaleData().guide.getGroupIds().push(group);
}
