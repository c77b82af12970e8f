/*
 * Counts down to the end of the role's first day and then offers a reward for pinning the mini
 * game. On display the window starts checkTime, which repeats itself each second and asks the
 * server for the state once the wait is over. The reply goes to showState, as does a successful
 * claim, so the button and the done sign are set in one place. Separately, a marker and a help
 * text are placed by the host's menu button if its rectangle is known.
 */
import { hostPage } from '../../../core/hostPage';
import { ScreenConfig } from '../../../core/screenConfig';
import { DropOutManager } from '../../../data/config/copies/dropOutManager';
import { getFuncName } from '../../../data/config/qFuncopenProtoManger';
import { q_share, ShareEntry } from '../../../data/config/sharingTables';
import { services } from '../../../framework/services';
import { dayBegin } from '../../../framework/utils/calendar';
import { DAY } from '../../../framework/utils/durations';
import { fullVerPath } from '../../../framework/utils/fileAddress';
import { GameUtils } from '../../../framework/utils/gameUtils';
import { lang } from '../../../framework/utils/lang';
import { rich } from '../../../framework/utils/text';
import { toDateTime } from '../../../framework/utils/times';
import { ReqShareInfoMsg, ReqShareMsg, ResShareInfoMsg, ResShareMsg } from '../../../protocol/share';
import { fillList } from '../../common/activities/rewardIcons';
import { dialog } from '../../framework/dialog';
import { rollRewards } from '../../framework/icons/rewardList';
import { layout } from '../../framework/layout';
import { neighbours } from '../../framework/neighbours';
import { CommonCom } from '../../packages/CommonCom';
import { art, ChannelFunction } from './parts';

const View = layout(CommonCom, 'QQMiniReward', {
  frame: 'm_n0',
  picture: 'm_n1',
  emblem: 'm_n2',
  rewards: 'm_n3',
  steps: 'm_n6',
  claim: 'm_n7',
  marker: 'm_n8',
  help: 'm_n9',
  about: 'm_n10',
  done: 'm_n11',
});

/**
 * Claimable is 0 here, so a state has to be compared and not tested for truth.
 */
const TopState = { claimable: 0, claimed: 1 } as const;
const SUCCESS = 1;
/** From the corner of the host's menu button. */
const MARKER = { x: -137, y: 90 } as const;

/** Rewards pinning the mini game to the top of its host's menu, from the role's second day on. */
export class QQRewardWindow extends dialog(View) {
  override initLogic() {
    const { picture, emblem, claim, marker, help, about } = this.ui;
    this.title = getFuncName(ChannelFunction.pinning);
    picture.url = art('sq_bg.png');
    emblem.url = art('sq_icon_title.png');
    marker.visible = help.visible = false;
    about.text = lang('107602');
    this.click(claim, this.claim);
  }

  override onDisplay() {
    const { help, rewards, steps, done } = this.ui;
    const menu = art('sq_icon_1.png');
    done.visible = false;
    this.checkTime();
    help.ubb = lang('107601', rich(`[img=40,26,0,middle]${fullVerPath(menu)}[/img]`));
    const drop = q_share.find(ShareEntry.pinning)?.q_value;
    if (drop) rollRewards(rewards, DropOutManager.Instance.getDropShow(drop));
    fillList(steps, [lang('107603'), lang('107604'), lang('107605'), lang('107606')], (cell, step) => {
      // A step with {0} in its text shows the menu's picture in its cell, and the placeholder
      // itself is cut out of the text.
      cell.m_n2.url = menu;
      cell.m_n2.visible = step.includes('{0}');
      cell.m_n3.text = step.replace(/\{\d+\}/g, '');
    });
    this.pointAtMenu();
  }

  private pointAtMenu() {
    const menu = hostPage.getMenuButtonRect?.();
    // A host that tells no rectangle gets no marker and no help, as there is nothing to point at.
    if (!menu) return;
    const { marker, help } = this.ui;
    const { UIPosX, UIPosY, UIPosYForFringe } = ScreenConfig;
    // With the button at x = 300, y = 20 and 32 high, offsets of 10 and 5 and a fringe of 20, the
    // marker goes to 300 - 137 + 20 = 183 and 20 + 32 + 90 - 5 - 10 = 127.
    marker.setPosition(
      menu.x + MARKER.x + 2 * UIPosX,
      menu.y + menu.h + MARKER.y - UIPosY - UIPosYForFringe / 2,
    );
    marker.visible = help.visible = true;
  }

  private checkTime() {
    const { claim } = this.ui;
    const created = GameUtils.timeToSrvZoneMs(services.data.CharactorInfo.createtime * 1000);
    // The wait ends at the midnight after creation and not 24 hours later: a role made at 22:00
    // waits two hours.
    const left = dayBegin(created) + DAY - GameUtils.SrvZoneTimeMs;
    claim.visible = left > 0;
    // The return ends the countdown. The button stays hidden until the reply shows whether the
    // reward is still there.
    if (left <= 0) {
      this.request(new ReqShareInfoMsg(), ResShareInfoMsg, ({ setTopState }) => this.showState(setTopState));
      return;
    }
    claim.touchable = false;
    claim.m_color.selectedPage = 'grey';
    // Rounded up, so the last 400 ms still read as one second and not as zero.
    claim.title = toDateTime(Math.ceil(left / 1000));
    this.later(1000, this.checkTime);
  }

  private showState(state: number) {
    const { claim, done } = this.ui;
    // Undoes what the countdown did to the button, which was grey and took no taps.
    claim.visible = claim.touchable = state === TopState.claimable;
    claim.m_color.selectedPage = 'gold';
    claim.title = lang('getreward');
    done.visible = state === TopState.claimed;
  }

  /** The main page must hear of the reward also when this window has been closed meanwhile. */
  private claim() {
    const onReply = ({ key, state }: ResShareMsg) => {
      // Replies for other share entries and failed claims change nothing, so the button stays
      // ready for another try.
      if (key !== ShareEntry.pinning || state !== SUCCESS) return;
      if (this.isShowing) this.showState(TopState.claimed);
      neighbours.mainPage?.refreshDowns();
    };
    this.order(new ReqShareMsg({ key: ShareEntry.pinning }), ResShareMsg, onReply);
  }
}
