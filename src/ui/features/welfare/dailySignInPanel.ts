/*
 * Draws a month of sign-in days and keeps it in step with the server. Opening the panel asks for
 * the month; the reply builds a SignInComp for each day, fills the list and sets the time of the
 * next day, which drives the countdown and the next request. A click goes to the day itself, which
 * reaches back through the callbacks set in makeDay to show an item, offer a make-up or reload the
 * whole month.
 */
import { DIAMONDS } from '../../../data/config/currencies';
import { q_sign_reward } from '../../../data/config/giftPackProtoManager';
import { timeLeftText } from '../../../data/text/timeLeft';
import { daysOfMonth, plainClock } from '../../../framework/utils/calendar';
import { SECOND } from '../../../framework/utils/durations';
import { GameUtils } from '../../../framework/utils/gameUtils';
import { lang } from '../../../framework/utils/lang';
import { GetNumArray } from '../../../framework/utils/text';
import { secondsUntil } from '../../../framework/utils/times';
import { ReqSignInfoMsg, ResSignInfoMsg, type SignInfo } from '../../../protocol/benefits';
import { welfarePanel } from '../../common/welfarePanel';
import { ItemClick } from '../../framework/icons/clicks';
import { showItem } from '../../framework/icons/itemIcon';
import { layout } from '../../framework/layout';
import { takeUp } from '../../framework/offers';
import { PageDailySignIn } from '../../packages/PageDailySignIn';
import { showItemInfo } from './online/onlineReward';
import { headPicture } from './parts';
import { SignInComp, SignStatus } from './signInComp';

const View = layout(PageDailySignIn, 'Main', { head: 'm_AdPicture', list: 'm_SignInList', timer: 'm_timer' });

/** The days of the month, each with a gift for signing in. A missed one can be made up for diamonds. */
export class DailySignInPanel extends welfarePanel(View) {
  private days: SignInComp[] = [];
  /** Server time at which the next day begins. */
  private nextDay = 0;

  override initLogic() {
    const { head, list } = this.ui;
    head.url = headPicture('signIn');
    list.rows<SignInComp>((day, cell, index) => {
      // The whole cell handles the click below, so the icon gets no click of its own.
      showItem(cell.m_gitem, day.getItemId, day.getNum, ItemClick.none);
      cell.m_n10.text = lang('DayX', index + 1);
      cell.m_Green.visible = cell.m_DidSingIn.visible = day.getStatus === SignStatus.signed;
      cell.m_ReSignIn.visible = day.getStatus === SignStatus.missed;
      cell.m_Select.visible = day.getStatus === SignStatus.today;
      // A cell can be redrawn after its day has stopped being today, so the endless animation has
      // to be stopped explicitly.
      if (cell.m_Select.visible) cell.m_t1.play({ times: Infinity });
      else cell.m_t1.stop();
      this.click(cell, () => day.onClickItem());
    });
    this.listen(ResSignInfoMsg, ({ SignInfo }) => this.showMonth(SignInfo));
    this.every(SECOND, this.drawTime);
    this.whenOver(() => secondsUntil(this.nextDay), this.askForMonth);
  }

  override onDisplay() {
    this.askForMonth();
  }

  private askForMonth() {
    this.MsgDispatcher.sendNetData(new ReqSignInfoMsg());
  }

  private showMonth(info: SignInfo) {
    const { list } = this.ui;
    // The message names only the month. The year comes from the clock of the server's zone and
    // matters for February, which has 28 or 29 days.
    const length = daysOfMonth(plainClock(GameUtils.SrvZoneTimeMs).year, info.month);
    // One table serves all months, cut to the month's length: a month of 30 days takes the first
    // 30 rows. The rows therefore have to be in the order of the days.
    this.days = q_sign_reward
      .values()
      .slice(0, length)
      .map(({ q_id, q_reward }) => this.makeDay(q_id, q_reward, info));
    list.items = this.days;
    // nowday counts from 1 and the rows from 0, so day 12 scrolls to row 11.
    list.scrollTo(info.nowday - 1);
    // The server tells the seconds left. They are kept as a point in time, so each tick can work
    // out the rest anew without counting down. With nothing left this is 0, and drawTime then
    // leaves the text alone.
    this.nextDay = info.leftUpdateSec > 0 ? GameUtils.ServerTime + info.leftUpdateSec * SECOND : 0;
    this.drawTime();
  }

  private makeDay(dayOfMonth: number, reward: string, info: SignInfo): SignInComp {
    // The first two numbers of the reward are the item and its count; any further ones are
    // ignored.
    const [itemId, count] = GetNumArray(reward);
    const day = new SignInComp();
    day.setClickEvent(showItemInfo);
    // The day supplies the number of diamonds and the action to carry out. The same number is
    // charged and named in the question, so the two can't differ.
    day.setRemedyEvent((num, does) =>
      takeUp(() => ({ costs: [{ id: DIAMONDS, num }], question: lang('signMakeUp', num), does })),
    );
    day.setReloadEvent((signed, after) => this.reload(signed, after));
    day.init(dayOfMonth, itemId, count, info);
    return day;
  }

  /**
   * A day may call this after the panel has closed, hence the check. Every day takes the new info,
   * not just the one signed, and the list is redrawn before the animation starts. Day 5 plays it
   * on row 4, if the list has that row at the moment.
   */
  private reload(signed: number, info: SignInfo) {
    if (this.isDispose) return;
    const { list } = this.ui;
    for (const day of this.days) day.loadNewStatus(info);
    list.redraw();
    list.rowOf(signed - 1)?.m_t0.play();
  }

  private drawTime() {
    if (this.nextDay)
      this.ui.timer.ubb = `${lang('signNextDay')} ${timeLeftText(secondsUntil(this.nextDay))}`;
  }
}
