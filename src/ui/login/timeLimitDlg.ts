/*
 * Shows the time left as days, hours, minutes and seconds and hides the dialog when none remains.
 * `fill` turns the given duration into an end time, and `tick` works out the rest from it every
 * second, so a late tick doesn't make the countdown wrong. One button leads to the notices of the
 * login screen, the other into the SDK.
 */
import { ResPath } from '../../core/resPath';
import { SDKOperate } from '../../core/shell/sdkOperate';
import { services } from '../../framework/services';
import { DAY_SECONDS, HOUR_SECONDS, MINUTE_SECONDS } from '../../framework/utils/durations';
import { lang, langList } from '../../framework/utils/lang';
import { fillZero } from '../../framework/utils/text';
import { clock } from '../../platform/clock';
import { dialog } from '../framework/dialog';
import { layout } from '../framework/layout';
import { Login } from '../packages/Login';
import type { LoginCmd } from './loginCmd';

const View = layout(Login, 'LoginForbidDlg', {
  picture: 'm_n0',
  news: 'm_n1',
  service: 'm_n2',
  days: 'm_n3',
  hours: 'm_n4',
  minutes: 'm_n5',
  seconds: 'm_n6',
  heading: 'm_heading',
  daysUnit: 'm_n3Unit',
  hoursUnit: 'm_n4Unit',
  minutesUnit: 'm_n5Unit',
  secondsUnit: 'm_n6Unit',
});

/** Counts down to the opening of an edition, given the milliseconds until then. */
export class TimeLimitDlg extends dialog(View) {
  /** It counts from its opening. */
  override readonly renewal = 'goesOn';
  /** On the device's clock, which goes on while the phone sleeps. */
  private end = 0;

  override initLogic() {
    const { picture, news, service, heading, daysUnit, hoursUnit, minutesUnit, secondsUnit } = this.ui;
    const captions = langList('opensIn');
    // The order must match the text list: the heading first, then the units from days to seconds.
    // A missing entry leaves its label empty.
    [heading, daysUnit, hoursUnit, minutesUnit, secondsUnit].forEach((caption, i) => {
      caption.text = captions[i] ?? '';
    });
    picture.url = `${ResPath.UIPath}kfdjs_bg.png`;
    news.title = lang('107718');
    service.title = lang('107719');
    this.click(news, () => this.openNews());
    this.click(service, () => SDKOperate.openFacebook());
  }

  override fill(left: number) {
    this.end = clock.wallTime() + left;
    // Drawn right away, as the first tick comes only after a second.
    this.show(left);
    // Drops the timer of an earlier `fill` before a new one starts.
    clock.clear(this, this.tick);
    clock.loop(1000, this, this.tick);
  }

  private tick() {
    // After a long sleep the end may lie in the past; the lower bound keeps negative numbers off
    // the display and lets the dialog close.
    const left = Math.max(this.end - clock.wallTime(), 0);
    this.show(left);
    if (!left) this.onHideSelf();
  }

  private show(left: number) {
    // Rounds up, so 400 ms still show as 1 second and zero appears only when the time is over.
    const seconds = Math.ceil(left / 1000);
    const { ui } = this;
    ui.days.text = fillZero(Math.floor(seconds / DAY_SECONDS));
    // Each unit takes what the larger one leaves: 90061 seconds give 1 day, 1 hour, 1 minute and 1
    // second.
    ui.hours.text = fillZero(Math.floor((seconds % DAY_SECONDS) / HOUR_SECONDS));
    ui.minutes.text = fillZero(Math.floor((seconds % HOUR_SECONDS) / MINUTE_SECONDS));
    ui.seconds.text = fillZero(seconds % MINUTE_SECONDS);
  }

  private openNews() {
    const login = services.loginScreen.current as LoginCmd | null;
    // Without a login screen there is nowhere to show the news, and the countdown stays open.
    if (!login) return;
    login.showNotice();
    this.onHideSelf();
  }
}
