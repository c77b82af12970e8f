/*
 * Shows how to put the game on the desktop and hands out the reward for it. On display, and again
 * after a claim, the dialog asks the server for the reward's state, and showState sets the button
 * from the reply. The dialog keeps no state of its own.
 */
import { ShareEntry } from '../../../data/config/sharingTables';
import { lang } from '../../../framework/utils/lang';
import {
  ReqShortcutGetRewardMsg,
  ReqShortcutRewardStateMsg,
  ResShortcutRewardStateMsg,
} from '../../../protocol/channelRewards';
import { dialog } from '../../framework/dialog';
import { rollRewards } from '../../framework/icons/rewardList';
import { layout } from '../../framework/layout';
import { CommonCom } from '../../packages/CommonCom';
import { art, shareRewards } from './parts';

const View = layout(CommonCom, 'SaveDeskGuideCom', {
  banner: 'm_bg1',
  guide: 'm_bg2',
  heading: 'm_title',
  about: 'm_desc',
  close: 'm_close',
  rewards: 'm_rewards',
  button: 'm_button',
});

const CLAIMABLE = 1;
const Style = { claim: 2, done: 3 } as const;

/** How to put the game on the phone's desktop, and the reward for it. */
export class SaveDeskGuideDlg extends dialog(View) {
  override initLogic() {
    const { banner, guide, heading, about, button } = this.ui;
    banner.url = art('hd_tjzm_banner.png');
    guide.url = art('hd_tjzm_ydt.png');
    heading.text = lang('204009');
    about.text = lang('204010');
    button.visible = false;
    this.hideUntilHeard(ResShortcutRewardStateMsg, button);
    this.click(button, () => {
      // The claim's own result isn't awaited. The question sent right after it brings the new
      // state, which the button then takes on.
      this.MsgDispatcher.sendNetData(new ReqShortcutGetRewardMsg());
      this.ask();
    });
  }

  override onDisplay() {
    rollRewards(this.ui.rewards, shareRewards(ShareEntry.shortcut));
    this.ask();
  }

  private ask() {
    this.request(new ReqShortcutRewardStateMsg(), ResShortcutRewardStateMsg, reply => this.showState(reply));
  }

  private showState({ state }: ResShortcutRewardStateMsg) {
    const { button } = this.ui;
    // State 1 gives a button that can be tapped, in style 2. Any other state gives one that takes
    // no taps, in style 3.
    const isDue = state === CLAIMABLE;
    button.visible = true;
    button.touchable = isDue;
    button.m_c1.selectedIndex = isDue ? Style.claim : Style.done;
    button.m_title.text = isDue ? lang('132') : lang('136');
  }
}
