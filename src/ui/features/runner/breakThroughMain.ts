/*
 * Runs the screen of a stage from the first tap to the answer at its end. reset builds a fresh
 * fight and shows the prompt, begin starts it, and onEnded records the outcome and asks whether to
 * go on, which leads back to reset or closes the screen. The opener hears of the outcome only in
 * onRemove, whichever way the screen was left. There is at most one fight at a time, owned and
 * destroyed here.
 */
import { BreakThroughProtoMgr } from '../../../data/config/adventure/breakThroughProtoMgr';
import { thisPlayer } from '../../../framework/ofPlayer';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { clock } from '../../../platform/clock';
import { onTap } from '../../framework/buttonEffects';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { onAddListFit } from '../../framework/utils/placing';
import { SetProcessRect } from '../../framework/utils/styling';
import { MGBreakThrough } from '../../packages/MGBreakThrough';
import {
  BreakThoughUtils,
  Choice,
  commonPictureUrl,
  isInReview,
  pictureUrl,
  RunResult,
} from './breakThoughUtils';
import { BreakThroughStage } from './breakThroughStage';
import { BreakThroughFight } from './run/breakThroughFight';
import type { RunPart } from './run/parts';

const View = layout(MGBreakThrough, 'BreakThroughMain', {
  ground: 'm_bg',
  scene: 'm_scene',
  prompt: 'm_start',
  startArea: 'm_startClick',
  guide: 'm_guide',
  progress: 'm_progress',
  skip: 'm_skinBtn',
  skipLabel: 'm_skinTxt',
});

const SUCCESS_DELAY = 500;

/** The screen of a run. */
export class BreakThroughMain extends dialog(View) {
  override readonly renewal = 'goesOn';
  private fight: BreakThroughFight | undefined;
  /**
   * Undefined until a run ends. A later run on the same screen replaces it.
   */
  private result: number | undefined;

  override initLogic() {
    const { ui } = this;
    ui.ground.url = commonPictureUrl('cf_bg.jpg');
    ui.prompt.m_start.url = pictureUrl('cf_zi2.png');
    ui.prompt.m_words.text = lang('runnerTapToStart');
    ui.guide.m_desc.url = pictureUrl('cf_zi1.png');
    ui.guide.m_words.text = lang('runnerDrag');
    ui.skipLabel.text = lang('220009');
    onAddListFit(this.View!, ui.scene, 0);
    onTap(ui.startArea, () => this.begin());
    this.click(ui.skip, this.skip);
  }

  override onDisplay() {
    this.result = undefined;
    this.reset();
  }

  override onRemove() {
    // Taken out of the field before anything else and called last, when the fight has been
    // destroyed, so the opener can start something new at once.
    const callback = this.callback as ((result?: number) => void) | null;
    this.callback = null;
    this.fight?.destroy();
    this.fight = undefined;
    callback?.(this.result);
  }

  private reset() {
    this.showProgress(0);
    // The old fight must go before its successor is built on the same view.
    this.fight?.destroy();
    this.fight = new BreakThroughFight(this.View as RunPart<'BreakThroughMain'>);
    this.ui.prompt.visible = this.ui.startArea.visible = true;
  }

  private begin() {
    // Both listeners are set before action, so that nothing the run reports from its start is
    // lost.
    this.fight?.onComplete(result => this.onEnded(result));
    this.fight?.onProgress(progress => this.showProgress(progress));
    this.fight?.action();
    this.ui.prompt.visible = this.ui.startArea.visible = false;
  }

  private showProgress(progress: number) {
    SetProcessRect(this.ui.progress.m_fg, progress, BreakThroughProtoMgr.Instance.getMaxProgress());
  }

  private onEnded(result: number) {
    const { BreakThroughData: node } = services.data;
    const answer = this.onChoice(this.reset);
    // Whatever isn't a win counts as lost, so the opener gets one of the two known values.
    this.result = result === RunResult.won ? RunResult.won : RunResult.lost;
    if (this.result === RunResult.lost) {
      BreakThoughUtils.openFail(answer);
      return;
    }
    // Reached by a won run alone, and sent at once, without waiting for the delay or the player's
    // answer.
    node.reqTempleRunPass(node.playedStageId);
    const praise = this.ifStillThis(() => BreakThoughUtils.openSuccess(answer));
    // Who leaves at once sees his reward all the same.
    clock.once(SUCCESS_DELAY, thisPlayer, () => {
      praise();
      BreakThoughUtils.openRewardDlg();
    });
  }

  private skip() {
    // In this state the fight pauses behind a question, and going on resumes the same run instead
    // of resetting it. Otherwise the screen closes without asking and then sends the event.
    if (isInReview()) {
      this.fight?.pause();
      BreakThoughUtils.openCloseGame(this.onChoice(() => this.fight?.continue()));
    } else {
      this.onHideSelf();
      this.MsgDispatcher.sendEvent(BreakThroughStage.CHAPTER_CLOSE);
    }
  }

  /** An answer that comes when the screen has gone changes nothing. */
  private onChoice(goOn: () => void) {
    return (choice: number) => {
      if (!this.hasParent) return;
      // Called with this because reset is handed over as a bare method and would otherwise lose
      // its object.
      if (choice === Choice.goOn) goOn.call(this);
      else this.onHideSelf();
    };
  }
}
