/*
 * Two panels of free gifts, one for hours of the day and one for days of the weekend, on a shared
 * base that draws the rows. Each panel turns its table and the node's states into TimedGift
 * objects when the server answers, and the base derives the look and the offer from them. They
 * notice the passing of time differently: the daily panel asks the server every minute, the
 * weekend panel when its countdown is over.
 */
import { DailyLoginProtoMgr, WeekendProtoMgr } from '../../../data/config/welfare/smallWelfareTables';
import { endsInText } from '../../../data/text/timeLeft';
import { services } from '../../../framework/services';
import { MINUTE, SECOND } from '../../../framework/utils/durations';
import { lang, langList } from '../../../framework/utils/lang';
import { numberPairs } from '../../../framework/utils/text';
import {
  ResDailyGetGiftMsg,
  ResDailyGiftInfoMsg,
  ResWeekendGetGiftMsg,
  ResWeekendGiftInfoMsg,
} from '../../../protocol/giftPack';
import { welfarePanel } from '../../common/welfarePanel';
import { rollRewards } from '../../framework/icons/rewardList';
import { layout } from '../../framework/layout';
import { mutilActivity } from '../../packages/mutilActivity';
import { headPicture } from './parts';

const View = layout(mutilActivity, 'Page', { head: 'm_nav', gifts: 'm_items', about: 'm_desc' });

/**
 * The values that getState of the two nodes is compared with. A missed meal is 3 but a missed day
 * is -1, so each panel names its own in its titles.
 */
const State = { early: 0, due: 1, claimed: 2, mealMissed: 3, dayMissed: -1 } as const;
const Row = { open: 1, claimed: 2 } as const;
/**
 * Place in the text list 604 of the title for a meal that is still to come.
 */
const NOT_YET = 2;

interface TimedGift {
  when: string;
  reward: string;
  state: number;
  /** None for a state that the panel doesn't know. */
  button: string | undefined;
  claim(): void;
}

/** Free gifts, each of which has its time. */
class TimedGifts extends welfarePanel(View) {
  override initLogic() {
    this.ui.gifts.rows<TimedGift>(({ when, reward, state, button, claim }, row) => {
      row.m_desp.text = when;
      rollRewards(row.m_list, numberPairs(reward));
      row.m_type.selectedIndex = state === State.claimed ? Row.claimed : Row.open;
      // A claimed gift gets no offer, and its button isn't drawn any further.
      if (state === State.claimed) return;
      row.m_btn.title = button ?? '';
      row.m_btn.m_color.selectedPage = 'gold';
      // A due gift has false as whyNot and can be claimed; in the other states the row's time text
      // is the reason. claim is taken out of its object, so it must not use this, which is why the
      // panels pass arrow functions.
      this.offers(row.m_btn, () => ({ whyNot: state !== State.due && when, does: claim }));
    });
  }
}

/** For being there at some hours of the day. */
export class DinnerGift extends TimedGifts {
  override onDisplay() {
    this.listen(ResDailyGiftInfoMsg, this.redraw);
    this.listen(ResDailyGetGiftMsg, this.redraw);
    const ask = () => services.data.DailyLoginGfitData.reqGiftInfo();
    ask();
    // The server doesn't tell when the next meal is ready.
    this.every(MINUTE, ask);
  }

  private redraw() {
    const node = services.data.DailyLoginGfitData;
    // States without an entry here give an undefined title, which the row shows as an empty one.
    const titles: Record<number, string> = {
      [State.early]: langList('604')[NOT_YET],
      [State.due]: lang('132'),
      [State.mealMissed]: lang('132'),
    };
    this.ui.head.url = headPicture('hd_mrkz_pic');
    this.ui.gifts.items = DailyLoginProtoMgr.Instance.dinnerGifts.map(
      ({ q_id, q_start, q_close, q_reward }): TimedGift => ({
        when: lang('5001', q_start, q_close),
        reward: q_reward,
        state: node.getState(q_id),
        button: titles[node.getState(q_id)],
        claim: () => node.reqGetGift(q_id),
      }),
    );
  }
}

/** For being there on the days of the weekend. */
export class WeekendGift extends TimedGifts {
  /**
   * Whether this display has started its timer. redraw runs on every answer and would otherwise
   * start one more each time.
   */
  private isCounting = false;

  override onDisplay() {
    this.isCounting = false;
    this.listen(ResWeekendGetGiftMsg, this.redraw);
    this.listen(ResWeekendGiftInfoMsg, this.redraw);
    const node = services.data.WeekendGfitData;
    node.reqWeekendGiftInfo();
    // The end of the countdown brings a new request, so an open panel gets the states that follow.
    this.whenOver(
      () => node.cd,
      () => node.reqWeekendGiftInfo(),
    );
  }

  private redraw() {
    const node = services.data.WeekendGfitData;
    const days = langList('111003');
    const titles: Record<number, string> = {
      [State.early]: lang('132'),
      [State.due]: lang('132'),
      [State.dayMissed]: lang('4003'),
    };
    this.ui.head.url = headPicture('hd_zmfl_pic');
    this.showTime();
    if (!this.isCounting) this.every(SECOND, this.showTime);
    this.isCounting = true;
    this.ui.gifts.items = WeekendProtoMgr.Instance.weekendGfits.map(
      ({ q_id, q_start, q_reward }): TimedGift => ({
        when: lang('4001', days[q_start] || days[0]),
        reward: q_reward,
        state: node.getState(q_id),
        button: titles[node.getState(q_id)],
        claim: () => node.reqWeekendGetGift(q_id),
      }),
    );
  }

  private showTime() {
    this.ui.about.ubb = endsInText(services.data.WeekendGfitData.cd);
  }
}
