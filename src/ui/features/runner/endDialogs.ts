/*
 * Asks the player how to proceed when a run is won, lost or about to be left. Most of the work is
 * putting texts and pictures in place and turning a button into an answer. Two buttons of the
 * success dialog do more: next first asks the data node to start the open stage, and exit takes
 * down the runner's other screens itself.
 */
import { closeDialogByType } from '../../../core/dialogs';
import { GameConfig } from '../../../core/gameConfig';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { ResTempleRunInfoMsg } from '../../../protocol/templeRun';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { MGBreakThrough } from '../../packages/MGBreakThrough';
import { BreakThoughUtils, Choice, commonPictureUrl, isInReview, pictureUrl } from './breakThoughUtils';
import { BreakThroughStage } from './breakThroughStage';

// The small dialogs that end or interrupt a run. They answer with a `Choice`, the device's back button as `close` does.

const shared = { picture: 'm_bg', words: 'm_title' } as const;
const SuccessView = layout(MGBreakThrough, 'BreakThroughSuccessDlg', {
  ...shared,
  edition: 'm_c1',
  close: 'm_button',
  next: 'm_next',
  exit: 'm_exit',
});
const FailView = layout(MGBreakThrough, 'BreakThroughFailDlg', {
  ...shared,
  close: 'm_close',
  again: 'm_again',
});
const CloseView = layout(MGBreakThrough, 'BreakThroughCloseDlg', {
  ...shared,
  sure: 'm_sure',
  close: 'm_cancel',
});

const node = () => services.data.BreakThroughData;

export class BreakThroughSuccessDlg extends dialog(SuccessView) {
  override readonly renewal = 'goesOn';

  override initLogic() {
    const { picture, words, close, next, exit } = this.ui;
    picture.url = pictureUrl('chenggong.png');
    words.text = lang('220010');
    close.m_btText.text = lang('sure');
    next.m_btText.text = GameConfig.IS_CN_TW ? '下一关' : lang('runnerNext');
    exit.m_btText.text = GameConfig.IS_CN_TW ? '退出小游戏' : lang('runnerExit');
    this.click(close, () => this.answer(Choice.leave));
    this.click(next, this.startNext);
    this.click(exit, this.exit);
    this.listen(ResTempleRunInfoMsg, this.refresh);
  }

  /**
   * Runs again on each `ResTempleRunInfoMsg`, because the open stage id, on which the next button
   * depends, can change while the dialog is showing.
   */
  override refresh() {
    const { edition, next } = this.ui;
    edition.selectedIndex = Number(!isInReview());
    next.visible = !isInReview() && node().getData().getOpenStageId() !== BreakThoughUtils.maxStageId;
  }

  /**
   * Answers only once the start is granted. After a refusal the dialog stays open, and the player
   * can still choose another button.
   */
  private startNext() {
    node().reqStart(node().getData().getOpenStageId(), this, mayRun => {
      if (mayRun) this.answer(Choice.goOn);
    });
  }

  /**
   * `closeDialogByType` deals with the main screen only. The stage list is reached through the
   * event, which `BreakThroughStage` listens for and meets by hiding itself; without it the list
   * would stay open.
   */
  private exit() {
    this.onHideSelf();
    closeDialogByType(DialogWindowType.BreakThroughMain);
    this.MsgDispatcher.sendEvent(BreakThroughStage.CHAPTER_CLOSE);
  }
}

export class BreakThroughFailDlg extends dialog(FailView) {
  override readonly renewal = 'goesOn';
  override initLogic() {
    const { picture, words, close, again } = this.ui;
    picture.url = pictureUrl('shibai.png');
    words.text = lang('220016');
    close.m_btText.text = lang('220017');
    again.m_btText.text = lang('220018');
    this.click(close, () => this.answer(Choice.leave));
    // Unlike next in the success dialog, this sends no start request before it answers.
    this.click(again, () => this.answer(Choice.goOn));
  }
}

export class BreakThroughCloseDlg extends dialog(CloseView) {
  override readonly renewal = 'goesOn';
  override initLogic() {
    const { picture, words, sure, close } = this.ui;
    picture.url = commonPictureUrl('tuichu.png');
    words.text = lang('220019');
    sure.m_btText.text = lang('sure');
    close.m_btText.text = lang('cancel');
    this.click(sure, () => this.answer(Choice.leave));
    // Cancelling means that the run continues, so `close`, and with it the device's back button,
    // gives `goOn` here, while in the other two dialogs it gives `leave`.
    this.click(close, () => this.answer(Choice.goOn));
  }
}
