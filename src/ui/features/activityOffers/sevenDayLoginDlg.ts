/*
 * Shows a login activity as two tabs of days, with the rewards and the button of one chosen day.
 * Messages and replies lead to _setInfo, which passes the detail on to SetData, or hides the
 * dialog when the activity is over. draw splits the missions into tabs, picks a tab and a day if
 * sDay is undefined, and leaves the rest to _updateInfo. Clicks on tabs and days go to _updateInfo
 * directly and work on the data already held.
 */
import { ResPath } from '../../../core/resPath';
import { SDKOperate } from '../../../core/shell/sdkOperate';
import { tutorial } from '../../../core/tutorial';
import { ActivityType, ButtonState } from '../../../data/nodes/activities/activityKinds';
import { SpecialRedPoint } from '../../../data/nodes/activities/specialRedPoint';
import { Message } from '../../../framework/message';
import { lang } from '../../../framework/utils/lang';
import { GetNumArray, toNumber } from '../../../framework/utils/text';
import { drawButton } from '../../common/activities/activityUtils';
import { widget } from '../../common/activities/newActivityCom';
import { fillItems, fillList } from '../../common/activities/rewardIcons';
import { ShownActivity } from '../../common/activities/shownActivity';
import { type ButtonKey, WaitingButton } from '../../common/activities/waitingButton';
import { ItemClick } from '../../framework/icons/clicks';
import { showItem } from '../../framework/icons/itemIcon';
import { layout } from '../../framework/layout';
import { PageNewActivity } from '../../packages/PageNewActivity';
import {
  _selectTitleDef,
  _setDefaultInfo,
  canActOn,
  type LoginDay,
  LoginTab,
  type LoginTabs,
  loginTabsOf,
} from './loginDays';

const View = layout(PageNewActivity, 'SevenDayLoginDlg', {
  picture: 'm_n0',
  loginTab: 'm_n1',
  extraTab: 'm_n2',
  days: 'm_n3',
  rewards: 'm_n4',
  button: 'm_n5',
  close: 'm_n6',
  dayTitle: 'm_n7',
  emblem: 'm_n8',
  name: 'm_name',
  time: 'm_time',
});

const GUIDE_CODE = 200026;
const EXTRA_CLAIMED_EVENT = 32;
const NOTED_DAY = 2;
const DAYS_IN_LINE = 4;

/**
 * Either sign is enough: a day whose own state is not ready is still marked if the red point rule
 * says so for its button.
 */
const isDue = ({ state, button }: LoginDay) =>
  state === ButtonState.ready ||
  SpecialRedPoint.Instace.activityDataRp.isButtonParamsRp(button, ButtonState.ready);

/** A reward for each day on which the player comes, and a second one that costs money. */
export class SevenDayLoginDlg extends widget(View) {
  override readonly renewal = 'showsAnew';
  private readonly activity = new ShownActivity(ActivityType.sevenDayLogin);
  /** Whether the login reward of the second day has been claimed here. */
  m_isGetReward = false;
  private m_typeDic: LoginTabs = [[], []];
  private type: number = LoginTab.login;
  /** Nothing until the dialog has chosen a day by itself. */
  private sDay?: number;
  /** Whether the player has turned to a day himself, or pressed its button. */
  private isChosen = false;
  /** One for all days: only the shown day's wait is seen. */
  private readonly wait = new WaitingButton();

  override initLogic() {
    this.ui.loginTab.m_title.text = lang('sevenLoginFree');
    this.ui.extraTab.m_title.text = lang('sevenLoginPaid');
    this.click(this.ui.loginTab, () => this._onTypeClick(LoginTab.login));
    this.click(this.ui.extraTab, () => this._onTypeClick(LoginTab.extra));
    // Refreshes of other activities are ignored. A close message needs no such test, since
    // _setInfo looks up whether this activity is over.
    this.listen(Message.NewActivity_Refresh, (id: bigint) => id === this.activity.id && this._setInfo());
    this.listen(Message.NewActivity_CloseActivity, this._setInfo);
  }

  override onOpen() {
    // Without a day, the next draw chooses both tab and day anew.
    this.sDay = undefined;
    this.isChosen = false;
    this.activity.begin();
  }

  override onDisplay() {
    const { id } = this.activity;
    // What was known before may be of yesterday.
    const chooseAgain = this.ifStillThis(() => {
      // A late reply must not move the player away from a day he chose. Otherwise clearing sDay
      // lets the default follow from the new data.
      if (this.isChosen) return;
      this.sDay = undefined;
      this._setInfo();
    });
    if (id) this.node.ReqActivityInfo(id, chooseAgain);
  }

  override onRemove() {
    super.onRemove();
    this.wait.stop();
  }

  override refresh() {
    // Only _setButton shows it again, so no button of an earlier state can be pressed while there
    // is no day to draw.
    this.ui.button.visible = false;
    this._setInfo();
  }

  private _setInfo(): void {
    const { detail, isOver } = this.activity;
    if (detail) this.SetData(detail.activityId, detail.activityWidgets, true, detail);
    else if (isOver) this.onHideSelf();
  }

  draw() {
    const { picture, emblem, name, time } = this.ui;
    name.text = this.node.getActTopInfo(this.activityId)?.displayName ?? '';
    time.text = '';
    this.walk({
      0: () => this.loadURL(picture, `${ResPath.UIPath}hd_7tdl_pic.png`),
      1: () => this.loadURL(emblem, `${ResPath.UIPath}hd_7tdl_pic_1.png`),
      2: countdown => {
        time.visible = toNumber(countdown.params[1]) > 0;
        this.SetText(countdown, time);
      },
    });
    this.m_typeDic = loginTabsOf(this.detail?.missions ?? []);
    // The result is a tab and a day: [1, 2] means the second day of the extra gifts. A day already
    // held outlives every redraw.
    if (this.sDay === undefined) [this.type, this.sDay] = _setDefaultInfo(this.m_typeDic);
    this._updateInfo();
  }

  /**
   * The day held so far belongs to the other tab, so a fitting one is worked out from the new
   * tab's list. Going through _onDayClick makes this count as the player's own choice.
   */
  private _onTypeClick(tab: number): void {
    this.type = tab;
    this._onDayClick(_selectTitleDef(tab, this.m_typeDic[tab]));
  }

  private _onDayClick(day: number): void {
    this.isChosen = true;
    this.sDay = day;
    this._updateInfo();
  }

  private _updateInfo(): void {
    const { loginTab, extraTab, days, dayTitle, rewards } = this.ui;
    // The position in this pair serves as tab number and as index into m_typeDic, so its order has
    // to match LoginTab.
    for (const [tab, view] of [loginTab, extraTab].entries()) {
      view.m_state.selectedIndex = Number(tab === this.type);
      view.m_rp.visible = this.m_typeDic[tab].some(isDue);
    }
    const chosen = this.m_typeDic[this.type].find(({ day }) => day === this.sDay);
    // If the tab lacks the chosen day, only the tabs have been updated; the list, rewards and
    // button stay as they are.
    if (!chosen) return;
    fillList(days, this.m_typeDic[this.type], (cell, entry, index) => {
      // In the line, the first reward stands for the whole day. Its second and third numbers are
      // the item and the count.
      const [, itemId, count] = GetNumArray(entry.rewards[0]);
      showItem(cell.m_n0, itemId, count, ItemClick.none);
      cell.m_n1.text = lang('DayX', entry.day);
      cell.m_c1.selectedIndex = Number(entry.state === ButtonState.done);
      // Index 3 gives 0 and index 4 gives 1, so the fifth day begins the second line.
      cell.m_line.selectedIndex = Math.floor(index / DAYS_IN_LINE);
      cell.m_rp.visible = isDue(entry);
      cell.m_n2.visible = entry === chosen;
      this.click(cell, () => this._onDayClick(entry.day));
    });
    dayTitle.text = chosen.dayTitle;
    fillItems(rewards, chosen.rewards);
    this.roll(rewards);
    this._setButton(chosen);
  }

  private _setButton(entry: LoginDay): void {
    const { button } = this.ui;
    // The request, the timer and the wait all go by these three values.
    const key: ButtonKey = [this.activityId, entry.index, entry.ctrlIndex];
    const isExtra = this.type === LoginTab.extra;
    const isReady = entry.state === ButtonState.ready;
    const _setButtonState = () => {
      drawButton(button, entry.title, canActOn(this.type, entry));
      button.m_redPoint.visible = isDue(entry);
    };
    const claim = () => {
      // Noted as the claim is sent, without waiting for an answer, and only for day 2 of the login
      // tab.
      if (!isExtra && isReady && entry.day === NOTED_DAY) this.m_isGetReward = true;
      this.playBtnSound();
      this.node.ReqMissionDo(...key);
      if (isExtra && isReady) SDKOperate.fireBaseNotify(EXTRA_CLAIMED_EVENT);
    };
    button.visible = true;
    // The former day's wait has to end before the button is drawn for this one.
    this.wait.stop();
    // The payment has come through.
    if (isExtra && isReady) this.wait.timer.removeTimeInfo(...key);
    if (isExtra) this.wait.show(button, key, _setButtonState);
    else _setButtonState();
    // claim plays the sound itself, so the click adds none. An extra gift hands claim to the wait,
    // while a login reward is claimed at once.
    this.clickSilently(button, () => {
      this.isChosen = true;
      tutorial.guide?.triggerGuideByCodeModel(GUIDE_CODE);
      if (isExtra) this.wait.press(claim);
      else claim();
    });
  }
}
