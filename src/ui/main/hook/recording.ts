/*
 * Mirrors the runtime's screen recorder on a button. A tap only asks the SDK to record; the change
 * of state is noticed by a poll that setRcdButton runs once a second. On a change, setRcdBtn
 * starts or stops a faster timer for the running time, and at the end of a film videoStopHandler
 * decides whether to offer sharing.
 */
import { SDKOperate } from '../../../core/shell/sdkOperate';
import { cfg } from '../../../framework/cfg';
import { H5Console } from '../../../framework/h5Console';
import { services } from '../../../framework/services';
import { GameCtx } from '../../../framework/utils/gameCtx';
import { lang } from '../../../framework/utils/lang';
import { secondToTimeStr } from '../../../framework/utils/times';
import { clock } from '../../../platform/clock';
import { alert } from '../../framework/alerts';
import { addButtonEffects, onTap } from '../../framework/buttonEffects';
import type { MainView } from '../mainView';
import type { PageState } from '../pageState';

const State = { idle: 0, recording: 1 } as const;
const usualLeastTime = 3;
const confirmed = 2;

/** Records the screen, where the runtime can, and offers to share the film. */
export class Recording {
  private recState: number = State.idle;
  /**
   * The clock's milliseconds when the poll noticed the start, so the time shown can lag a little
   * behind the film.
   */
  private since = 0;

  constructor(
    private readonly view: MainView,
    private readonly page: PageState,
  ) {
    addButtonEffects(view.m_record, 1);
    onTap(view.m_record, () => SDKOperate._callSDK('SdkRecordVideo'));
  }

  private get isVideoSupport(): boolean {
    return !!GameCtx.ttVideoInfo && SDKOperate.hasSDKMethod('SdkRecordVideo');
  }

  /** Shows the button and places it. */
  setRcdButton(): void {
    const { m_record: button } = this.view;
    button.visible = this.isVideoSupport && this.page.m_Type !== 0;
    this.place();
    // The film may end while the button is hidden.
    if (this.isVideoSupport) clock.loop(1000, this, this.setRcdBtn);
    else clock.clear(this, this.setRcdBtn);
  }

  /** In a fight the button stands on the small icons, whose number changes. */
  place(): void {
    const { m_record: button, m_littleIcons: icons, m_leftButtons: column } = this.view;
    if (this.page.m_Type === 2) button.setPosition(icons.x, icons.y - button.height);
    else button.setPosition(column.x + column.width + 11, column.y + 13);
  }

  /** Follows what the runtime does. */
  setRcdBtn(): void {
    const state = GameCtx.ttVideoInfo?.recState ?? State.idle;
    // Without this return each poll would set `since` anew, and the running time would keep
    // jumping back to zero.
    if (state === this.recState) return;
    // Compared before recState is overwritten, as the end of a film shows only in the old and new
    // state together.
    if (this.recState === State.recording && state === State.idle) this.videoStopHandler();
    this.recState = state;
    const { m_record: button } = this.view;
    button.m_state.selectedIndex = state;
    if (state === State.recording) {
      this.since = clock.now;
      this.setRcdTime();
      clock.loop(200, this, this.setRcdTime);
    } else {
      clock.clear(this, this.setRcdTime);
      button.title = '';
    }
  }

  private setRcdTime(): void {
    this.view.m_record.title = secondToTimeStr(Math.floor((clock.now - this.since) / 1000));
  }

  videoStopHandler(): void {
    const video = GameCtx.ttVideoInfo;
    if (!video) {
      H5Console.log('无法获取录屏信息');
      return;
    }
    // A minimum that is unset, zero or not a number falls back to 3.
    const least = Number(cfg.ttVideoRecMinTime) || usualLeastTime;
    // The duration is in milliseconds and the minimum in seconds: 2500 is under 3 * 1000, so the
    // player is prompted with 3.
    if (video.duration < least * 1000) services.showPrompt(234001, [least]);
    else if (!video.videoPath) H5Console.log('视频地址为空');
    else {
      const share = (answer: number) => {
        // Any other answer closes the matter without sharing.
        if (answer === confirmed) SDKOperate.shareVideoRecord();
      };
      alert(lang('qd0043'), share, { sortingTop: true });
    }
  }
}
