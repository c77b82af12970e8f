/*
 * Runs the panel of a card that is paid for with money and gives rewards by day, with a tile that
 * may advertise another activity. Each new activity info goes to draw, which reads the purchase
 * state, a count and the state of every reward from its missions and takes prices and rewards from
 * config. The tile is searched for separately, after a draw and on activity messages, and the list
 * is fitted below it each time.
 */
import { SDKOperate } from '../../../../core/shell/sdkOperate';
import { InnerActivityProtoMgr } from '../../../../data/config/activities/innerActivityProtoMgr';
import {
  InnerActivityId,
  type InnerActivityInfo,
  InnerState,
} from '../../../../data/nodes/activities/innerActivityInfo';
import { showMoneyTxtById } from '../../../../data/text/prices';
import { services } from '../../../../framework/services';
import { lang } from '../../../../framework/utils/lang';
import * as wire from '../../../../protocol/activities';
import { followedActivity } from '../../../common/activities/followedActivity';
import { welfarePanel } from '../../../common/welfarePanel';
import { layout } from '../../../framework/layout';
import { link_Click } from '../../../framework/utils/links';
import { mutilActivity } from '../../../packages/mutilActivity';
import { claimableFirst, type DayReward, drawDay } from '../dayRows';
import { headPicture } from '../parts';
import { findJumpTile, type JumpTile, targetOf } from './jumpTile';

const View = layout(mutilActivity, 'GloryMonthCardMain', {
  head: 'm_bg',
  about: 'm_desc',
  jump: 'm_jump',
  list: 'm_rewards',
  buy: 'm_recharge',
});

/**
 * Mission types in the activity's info. The first two are read at id 0, the rewards at the id of
 * their config row.
 */
const Mission = { purchase: 0, count: 1, reward: 2 } as const;
const GAP = 6;
const ACTIVITY_NEWS = [
  wire.ResActivityDetailInfoMsg,
  wire.ResActivitiesInfoMsg,
  wire.ResActivitiesClosedMsg,
  wire.ResWidgetParamsChangeMsg,
];

const tables = InnerActivityProtoMgr.Instance.gloryMonthCard;

/** The card that is bought for money and pays day by day. */
export class GloryMonthCardMain extends welfarePanel(View) {
  private readonly activityId = InnerActivityId.gloryMonthCard;

  override initLogic() {
    const { list, about } = this.ui;
    about.ubb = lang('gloryAbout');
    list.rows<DayReward>((reward, row) => {
      drawDay(reward, row);
      this.click(row.m_btn, () =>
        services.data.InnerActivity.reqInnerMissionDo(this.activityId, reward.id, Mission.reward),
      );
    });
    // These messages only concern the tile; the card's own changes come through followedActivity.
    for (const news of ACTIVITY_NEWS) this.listen(news, this.refreshJump);
  }

  override onDisplay() {
    this.own(followedActivity(this.activityId, info => this.draw(info)));
  }

  override onResize() {
    // The list's height is computed from the view's, so it has to be worked out again after each
    // resize.
    super.onResize();
    this.fitList();
  }

  private draw(info: InnerActivityInfo) {
    const { head, list, buy } = this.ui;
    // A mission that the info doesn't hold counts as not yet reached, so its button can't be used.
    const stateOf = (type: number, id: number) =>
      info.getMission(type, id)?.getBtnState() ?? InnerState.notYet;
    const count = Number(info.getMission(Mission.count, 0)?.getTextValue()[0]);
    // There may be no pack for this count, which is why the title and the tap below allow for a
    // missing payment.
    const payment = tables.getEveryWeekPackCfg(count);
    const state = stateOf(Mission.purchase, 0);
    head.url = headPicture('hd_ghyk_pic');
    buy.visible = true;
    buy.touchable = state === InnerState.ready;
    // The state's number picks the title: 1 shows the price, 2 says it is bought, and others leave
    // it empty. A new order of InnerState would mix these up.
    buy.title = ['', showMoneyTxtById(payment?.q_recharge_id ?? 0), lang('hasbuyed')][state] ?? '';
    buy.m_color.selectedPage = buy.touchable ? 'gold' : 'grey';
    // Bound again with every draw, because the handler holds the payment that belongs to the
    // current count.
    this.click(
      buy,
      () => payment && SDKOperate.pay(payment.q_recharge_id, undefined, payment.q_recharge_type),
    );
    list.items = claimableFirst(
      tables.getItems(count).map(({ q_id: id, q_day: day, q_reward }) => ({
        id,
        day,
        state: stateOf(Mission.reward, id),
        items: q_reward,
      })),
    );
    this.refreshJump();
  }

  private refreshJump() {
    // Hidden first, since findJumpTile stays silent when there is no tile, and an advert that has
    // ended would remain.
    this.ui.jump.visible = false;
    // The answer may come from the server after the panel is gone. Until it comes, the list takes
    // the place of the tile.
    findJumpTile(tile => !this.isDispose && this.showJump(tile));
    this.fitList();
  }

  private showJump(tile: JumpTile) {
    const { jump } = this.ui;
    jump.visible = true;
    jump.m_bg.url = tile.background;
    jump.m_icon.url = tile.icon;
    jump.m_name.text = tile.text;
    this.click(jump, () => {
      // Looked up at the tap, so it follows the activities that run at that moment.
      const target = targetOf(tile);
      if (target) link_Click(`activity_${target}`);
    });
    this.fitList();
  }

  private fitList() {
    const { jump, list } = this.ui;
    // With the tile at y 300 and 80 high, the list starts at 386, or at 306 when the tile is
    // hidden. In a view 900 high it is then 508 or 588 high.
    list.y = jump.y + (jump.visible ? jump.height : 0) + GAP;
    list.height = this.View!.height - list.y - GAP;
  }
}
