import { SECOND } from '../../../framework/utils/durations';
import { GetNumArray } from '../../../framework/utils/text';
import { clock } from '../../../platform/clock';
import { dialog } from '../../framework/dialog';
import { rollRewards } from '../../framework/icons/rewardList';
import { layout } from '../../framework/layout';
import { CommonCom } from '../../packages/CommonCom';

const View = layout(CommonCom, 'GetRewards', {
  frame: 'm_n12',
  form: 'm_c1',
  about: 'm_despTxt',
  list: 'm_list',
  sure: 'm_sureBtn',
  tip: 'm_tipsTxt',
});

/** How the openers look at it; they hand it over as the descriptor's `others`. */
interface Look {
  /** 0 with a button, 1 with a tip in its place. */
  type?: number;
  title?: string;
  desp?: string;
  /** "xuezhan" closes the dialog by itself. */
  flag?: string;
}

export type GetRewardsArgs = [
  /** "item,count" */
  rewards: readonly string[],
  button?: string | null,
  isEnabled?: boolean | null,
  tip?: string | null,
  /** 1: the tip is made anew every second. */
  countdown?: number,
  makeTip?: () => string,
];

const HEIGHT = { button: 500, tip: 420 } as const;
/** Of the tip. For a longer one the dialog grows. */
const ROOM = 60;
const SHORT_STAY = 5 * SECOND;

/** Shows what a box holds or a stage brings, and how to earn it. Its button answers the opener. */
export class GetRewards extends dialog(View) {
  protected override answersFirst = true;
  private makeTip: (() => string) | undefined;

  override initLogic() {
    this.click(this.ui.sure, () => this.answer());
  }

  override fill([rewards, button, isEnabled, tip, countdown, makeTip]: GetRewardsArgs) {
    const { form, about, list, sure } = this.ui;
    const { type = 0, title, desp, flag } = (this.dataVO?.others ?? {}) as Look;
    form.selectedIndex = type;
    this.title = title;
    about.text = desp ?? '';
    sure.title = button ?? '';
    sure.enabled = isEnabled === true;
    this.showTip(type === 1 ? tip : '');

    clock.clearAll(this);
    this.makeTip = countdown === 1 ? makeTip : undefined;
    if (this.makeTip) {
      this.countDown();
      clock.loop(SECOND, this, this.countDown);
    }
    if (flag === 'xuezhan') this.later(SHORT_STAY, () => this.onHideSelf());
    rollRewards(list, rewards.map(GetNumArray));
  }

  private countDown() {
    this.showTip(this.makeTip?.());
  }

  private showTip(text: string | null | undefined) {
    const { form, tip } = this.ui;
    tip.text = text ?? '';
    this.growTo((form.selectedIndex === 1 ? HEIGHT.tip : HEIGHT.button) + Math.max(tip.height - ROOM, 0));
  }
}
