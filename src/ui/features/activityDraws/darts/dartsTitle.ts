/*
 * Runs an activity where thrown darts score on balloons and the scores fill a target whose reward
 * can be claimed. A redraw parses the activity's widgets and missions into the balloon layout and
 * the targets, fills the page from them and ends the reply guard. A tap on a throw passes the
 * checks in throwDart, lets the scene play the flight, and then reports the value the scene gives
 * back through the mission's button. The guard is held from the launch until the next redraw, so
 * no second throw starts in between. Apart from this, a frame loop moves the reward list, sharing
 * its position and wrapping length with the scroll listener and drawTarget.
 */
import { inBag, itemIconUrl } from '../../../../data/config/itemProtoManager';
import { ButtonState } from '../../../../data/nodes/activities/activityKinds';
import type { ActItemInfo } from '../../../../data/nodes/activities/activityRecords';
import type { ActButtonInfo } from '../../../../data/nodes/activities/buttonInfo';
import { buttonAt, numberAt, paramsAt, textAt } from '../../../../data/nodes/activities/widgetParams';
import { services } from '../../../../framework/services';
import { GlobalConst } from '../../../../framework/utils/globalConst';
import { warpColorStr } from '../../../../framework/utils/markup';
import { numberPairs, warpWords } from '../../../../framework/utils/text';
import { clock } from '../../../../platform/clock';
import type { ActivityMissionInfo } from '../../../../protocol/activities';
import { type ActivityView, activityView } from '../../../common/activities/activityView';
import { widget } from '../../../common/activities/newActivityCom';
import { fillList } from '../../../common/activities/rewardIcons';
import { onTap } from '../../../framework/buttonEffects';
import { drawByMeans } from '../../../framework/drawnByMeans';
import { ItemClick } from '../../../framework/icons/clicks';
import { showItem } from '../../../framework/icons/itemIcon';
import { itemUIMask, Overlay } from '../../../framework/icons/overlay';
import { takeUp } from '../../../framework/offers';
import { showHelpDialog } from '../../../framework/utils/confirmations';
import { showPriceNumber } from '../../../framework/utils/itemTexts';
import { SetProcessRect } from '../../../framework/utils/styling';
import { clearBackground, intoPicture } from '../parts';
import { DartsScene, MISSED, type Title21BalloonLayout } from './dartsScene';

/**
 * Indexes into the activity's own widgets. The missions number their widgets separately, which is
 * why targetOf and throwOf use plain numbers.
 */
const Own = {
  picture: 0,
  time: 1,
  darts: 2,
  scores: 3,
  target: 4,
  balloons: 5,
  rewardTitle: 7,
  helpTitle: 8,
  help: 9,
  scoreText: 10,
} as const;
/**
 * Model types that tell the missions holding a target from those offering a throw.
 */
const Mission = { target: 2056, throw: 2057 } as const;
const Prompt = { claimFirst: 230001, missed: 230002, tooFewDarts: 80206 } as const;
/** Ten times the width of a reward with its gap. */
const SCROLL_PER_REWARD = 1360;

/**
 * One target, read from a single mission. Both scores are parameters of the same widget, and the
 * state of the button decides what a tap on the reward does.
 */
interface Title21Target {
  name: string;
  items: ActItemInfo[];
  reward: ActItemInfo;
  curScore: number;
  maxScore: number;
  button?: ActButtonInfo;
}

interface Title21Throw {
  /** Of darts. */
  count: number;
  /**
   * Shown on the button with its red point. The offer in throwDart is built from the count and the
   * item of m_cost instead.
   */
  cost: ActItemInfo;
  button?: ActButtonInfo;
}

/**
 * Drops an entry with fewer than two numbers, so the callers can destructure both halves without
 * checking.
 */
const wholePairs = (text: string) => numberPairs(text).filter(pair => pair.length > 1);

/** Darts at balloons. Their scores fill the bar of one target after the other. */
export class NewActivityTitle_21 extends widget(activityView('title_21')) {
  private scene!: DartsScene;
  /**
   * Kept from the last draw so that the balloons can be set up again after a throw without parsing
   * the widgets anew.
   */
  private m_balloonLayout: Title21BalloonLayout[] = [];
  /** The targets, by the index of their mission. */
  private m_sessions = new Map<number, Title21Target>();
  /**
   * Where the automatic scroll stands. It has to follow the list when the player drags it, or the
   * next frame would jump back.
   */
  private m_posX = 0;
  /**
   * The position at which the scroll starts over. Zero means that no rewards are laid out yet, and
   * the loop stays idle.
   */
  private m_length = 0;

  override initLogic() {
    const { m_help, m_items, m_targetCom } = this.ui;
    this.scene = new DartsScene(m_targetCom, (ms, report) => this.afterEffect(ms, report));
    // The dialog opens only when both the title and the text are there.
    this.click(m_help, () => {
      const [title, content] = [Own.helpTitle, Own.help].map(ctrlIndex => textAt(this.widgets, ctrlIndex));
      if (title && content) showHelpDialog(null, title, content);
    });
    // The list must loop, because scrollRewards runs on past the end of a single set of rewards.
    m_items.looping = true;
    m_items.on('scroll', () => {
      this.m_posX = m_items.scrollPane.posX;
    });
  }

  /**
   * With the length at zero the loop does nothing until drawTarget has filled the list.
   */
  override onOpen() {
    this.m_posX = this.m_length = 0;
  }

  override onDisplay() {
    clearBackground();
    clock.frameLoop(1, this, this.scrollRewards);
  }

  override onResize() {
    this.fillPage();
  }

  override onRemove() {
    super.onRemove();
    this.scene.clear();
  }

  /**
   * Ends the reply guard before anything else, since fresh data is what a throw or a claim was
   * waiting for. The layout and the targets are parsed before the parts that read them are drawn.
   */
  draw() {
    const { ui, widgets } = this;
    this.replyGuard.end();
    this.walk({
      [Own.picture]: intoPicture(ui.m_bg),
      [Own.time]: this.into(ui.m_time),
      [Own.rewardTitle]: this.into(ui.m_rewardTitle),
    });
    // The first number of a pair is the position and the second the balloon, so the pair 3 and 7
    // puts balloon 7 at position 3.
    this.m_balloonLayout = wholePairs(textAt(widgets, Own.balloons, 1)).map(([pos, id]) => ({ pos, id }));
    // Keyed by mission index because the target widget names the current target by that index, not
    // by its place in the list.
    this.m_sessions = new Map(this.missionsOf(Mission.target).map(one => [one.index, this.targetOf(one)]));
    fillList(ui.m_scores, wholePairs(textAt(widgets, Own.scores)), (row, [color, score]) => {
      row.m_c1.selectedIndex = color;
      row.m_num.text = warpWords(textAt(widgets, Own.scoreText), score);
    });
    // If the widget names no known target, the target part of the page keeps what it showed
    // before.
    if (this.target) this.drawTarget(this.target);
    drawByMeans(ui.m_left, () => this.drawThrows());
    this.scene.setBalloonInfo(this.m_balloonLayout);
  }

  private drawThrows(): void {
    const { ui } = this;
    // Sorted by count, so the smaller throw stands on the left whatever the order of the missions:
    // counts 10 and 1 give 1 left and 10 right. A third mission would not be drawn, and a side
    // without a mission is left as it is.
    const [left, right] = this.missionsOf(Mission.throw)
      .map(one => this.throwOf(one))
      .sort((a, b) => a.count - b.count);
    ui.m_costIcon.url = itemIconUrl(this.m_cost.mid);
    ui.m_costNum.text = String(inBag(this.m_cost.mid));
    if (left) this.drawThrow(ui.m_left, left);
    if (right) this.drawThrow(ui.m_right, right);
  }

  private get m_cost(): ActItemInfo {
    return this.getActItemInfo(textAt(this.widgets, Own.darts));
  }

  private get target(): Title21Target | undefined {
    return this.m_sessions.get(numberAt(this.widgets, Own.target, 1));
  }

  private targetOf(mission: ActivityMissionInfo): Title21Target {
    const { widgets } = mission;
    return {
      name: textAt(widgets, 1),
      items: this.getActItemInfos(paramsAt(widgets, 2)),
      reward: this.getActItemInfo(textAt(widgets, 3)),
      curScore: numberAt(widgets, 4),
      maxScore: numberAt(widgets, 4, 1),
      button: buttonAt(mission, 5),
    };
  }

  /**
   * The button of widget 4 goes first; widget 3 is read only when there is none.
   */
  private throwOf(mission: ActivityMissionInfo): Title21Throw {
    return {
      count: numberAt(mission.widgets, 1),
      cost: this.getActItemInfo(textAt(mission.widgets, 2)),
      button: buttonAt(mission, 4) ?? buttonAt(mission, 3),
    };
  }

  /**
   * Three states show here: a tick once the reward is taken, a glow while it can be claimed, and
   * neither before that.
   */
  private drawTarget({ name, items, reward, curScore, maxScore, button }: Title21Target): void {
    const { m_title, m_processFg, m_processText, m_reward, m_guang, m_items } = this.ui;
    const state = button?.buttonInfo.state;
    m_title.text = name;
    SetProcessRect(m_processFg, curScore, maxScore);
    m_processText.html = `${warpColorStr(GlobalConst.GREEN, curScore)}/${maxScore}`;
    // The icon's own click is turned off because the tap below chooses between claiming and
    // showing the item.
    showItem(m_reward, reward.mid, reward.num, ItemClick.none);
    itemUIMask(m_reward, state === ButtonState.done ? Overlay.ticked : Overlay.none);
    m_guang.visible = state === ButtonState.ready;
    onTap(m_reward, () => {
      if (button && state === ButtonState.ready) this.press(button);
      else this.onItemClick(reward.mid);
    });
    fillList(m_items, items, (icon, { mid, num }) => showItem(icon, mid, num));
    // A whole number of list lengths, so that the jump back to 0 lands on the same picture. Five
    // rewards give 6800.
    this.m_length = SCROLL_PER_REWARD * items.length;
  }

  private drawThrow(view: ActivityView<'RightButton'>, option: Title21Throw): void {
    const { mid, num } = option.cost;
    view.m_title.text = option.button?.buttonInfo.text ?? '';
    view.m_icon.url = itemIconUrl(mid);
    showPriceNumber(view.m_oneValueTxt, { id: mid, num });
    view.m_redpoint.visible = inBag(mid) >= num;
    this.click(view, () => this.throwDart(option));
  }

  /**
   * The text carries the score of a throw and is left out for a claim. The guard starts only if
   * the click was accepted.
   */
  private press({ index, ctrlIndex }: ActButtonInfo, text?: string): void {
    if (this.OnMisButtonClick(this.activityId, index, ctrlIndex, true, -1, text)) this.replyGuard.begin();
  }

  /**
   * Ignores taps while an answer is due. A full target is checked before the darts, so the player
   * is told to claim first even when darts are short too. With 7 darts and a throw of 10 the
   * second prompt applies, and if neither holds, whyNot is false.
   */
  private throwDart({ count, button }: Title21Throw): void {
    if (this.replyGuard.waits) return;
    takeUp(() => {
      const { mid } = this.m_cost;
      const isFull = this.target?.button?.buttonInfo.state === ButtonState.ready;
      return {
        whyNot: isFull ? Prompt.claimFirst : inBag(mid) < count && Prompt.tooFewDarts,
        costs: [{ id: mid, num: count }],
        does: () => this.launch(button),
      };
    });
  }

  /**
   * The guard begins here and not in press, because the flight takes time and a tap during it must
   * not start another throw.
   */
  private launch(button: ActButtonInfo | undefined): void {
    // The answer may fill the target.
    this.replyGuard.begin();
    this.scene.launch(value => {
      // The balloons are put back before the result is looked at, so this happens for a null value
      // as well.
      this.scene.setBalloonInfo(this.m_balloonLayout);
      if (value === null || !button) return;
      // A miss is prompted and still reported, since the darts of that throw have to be accounted
      // for through the same button.
      if (value === MISSED) services.showPrompt(Prompt.missed);
      this.press(button, String(value));
    });
  }

  /**
   * Moves the list by one pixel a frame. While the player holds it, the position is only copied,
   * so the scroll goes on from where it was let go. With a length of 6800 the step after 6799 is
   * 0.
   */
  private scrollRewards(): void {
    const { scrollPane } = this.ui.m_items;
    if (!this.m_length) return;
    if (scrollPane.inUse) {
      this.m_posX = scrollPane.posX;
      return;
    }
    this.m_posX = this.m_posX + 1 < this.m_length ? this.m_posX + 1 : 0;
    scrollPane.posX = this.m_posX;
  }
}
