/*
 * Draws a progress bar with reward boxes placed along it by the points they require. show can be
 * called again at will: box views are kept in a list and reused, and each call first ends the
 * movement of the one before. A tap claims a box that is claimable and previews it in other
 * states.
 */
import { ResPath } from '../../../core/resPath';
import { RewardState } from '../../../data/nodes/tasks/pointBoxes';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { lang } from '../../../framework/utils/lang';
import { createView } from '../../../platform/kit/build';
import type { DisplayNode } from '../../../platform/node';
import { stopTweens, tween } from '../../../platform/tween';
import type { ActiveLevelRewardBean } from '../../../protocol/dailyActivity';
import { openDialog } from '../../framework/openDialog';
import { CommonCom } from '../../packages/CommonCom';
import type { TaskPart } from './parts';

const BOX_Y = -19;
const MOVE_TIME = 250;

const newBox = () => createView(CommonCom, 'ProgressBoxItemCom');

/** The points of the day or the week, and the boxes along them. */
export class PointsBar {
  private readonly _boxList: ReturnType<typeof newBox>[] = [];

  constructor(
    private readonly view: TaskPart<'ActivityBar'>,
    private readonly click: (box: DisplayNode, act: () => void) => void,
    private readonly claim: (box: ActiveLevelRewardBean) => void,
  ) {}

  /** A tap asks for the boxes anew: what is in them may be told late. */
  show(points: number, boxesOfNow: () => readonly ActiveLevelRewardBean[], moves: boolean): void {
    const boxes = boxesOfNow();
    const { m_progress: bar } = this.view;
    // The highest requirement sets the full length. The 1 keeps an empty list from giving minus
    // infinity and the division below from dividing by zero.
    bar.max = Math.max(...boxes.map(box => box.activeLevelRequired), 1);
    // Views beyond the present count leave the screen but stay in the list, ready for a longer set
    // of boxes.
    for (const spare of this._boxList.slice(boxes.length)) spare.removeSelf();
    for (const [i, box] of boxes.entries()) {
      const view = this.view.add((this._boxList[i] ??= newBox()));
      // With the bar at 50, a width of 400 and a maximum of 100, a box for 60 points is centred at
      // 50 + 240 = 290.
      const mark = bar.x + (bar.width * box.activeLevelRequired) / bar.max;
      view.name = `box${i}`;
      view.m_box.url = `${ResPath.newBoxName}${box.rewardsState === RewardState.taken ? 2 : 1}.png`;
      view.m_guang.visible = box.rewardsState === RewardState.claimable;
      view.m_num.text = String(box.activeLevelRequired);
      view.setPosition(mark - view.width / 2, BOX_Y);
      this.click(view, () => {
        // Looked up by position at the time of the tap, since the state may have changed after
        // drawing.
        const now = boxesOfNow()[i];
        if (now.rewardsState === RewardState.claimable) this.claim(now);
        else preview(now);
      });
    }
    // Before the value is set, or an older tween would carry it on to its former goal.
    this.stop();
    if (!moves || points <= 0) bar.value = points;
    else {
      // A bar at 0 starts its movement from 1; other values move on from where they are.
      bar.value ||= 1;
      tween(bar, { value: points }, MOVE_TIME, { delay: 1 });
    }
  }

  stop(): void {
    stopTweens(this.view.m_progress);
  }
}

function preview({ rewards, rewardsState, activeLevelRequired }: ActiveLevelRewardBean): void {
  // Each reward becomes a text of id and count, such as `5001,3`.
  const goods = rewards.map(({ itemId, itemCount }) => `${itemId},${itemCount}`);
  const button = lang(rewardsState === RewardState.taken ? '136' : '132');
  openDialog(DialogWindowType.GetRewards, [goods, button, false, lang('525', activeLevelRequired)], {
    others: { type: 1, title: lang('264') },
    scaleTween: true,
    lucency: true,
    isFullScreen: true,
    showGetWays: false,
  });
}
