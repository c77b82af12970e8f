/*
 * Lists the rewards that were missed and gives them back one by one or all together. The table
 * passes through getResBackInfos, and redraw runs on each of the three server messages, so the
 * list follows a claim without bookkeeping of its own. Fresh data is asked for at each display and
 * when the countdown to the reset is over.
 */
import { asCost } from '../../../data/config/gods/costs';
import { FindBackResMgr } from '../../../data/config/welfare/smallWelfareTables';
import { FindBackType } from '../../../data/nodes/welfare/findBackResNode';
import { endsInText } from '../../../data/text/timeLeft';
import { services } from '../../../framework/services';
import { SECOND } from '../../../framework/utils/durations';
import { GameUtils } from '../../../framework/utils/gameUtils';
import { lang } from '../../../framework/utils/lang';
import {
  ResFindBackInfoMsg,
  ResFindBackOneKeyRewardMsg,
  ResFindBackRewardMsg,
} from '../../../protocol/benefits';
import { welfarePanel } from '../../common/welfarePanel';
import { rollRewards } from '../../framework/icons/rewardList';
import { layout } from '../../framework/layout';
import { mutilActivity } from '../../packages/mutilActivity';
import { headPicture } from './parts';
import { getOneKeyCost, getResBackInfos, type ResBackItemInfo } from './resBackUtils';

const View = layout(mutilActivity, 'ResBackPage', {
  head: 'm_bg',
  missed: 'm_items',
  everything: 'm_button',
  time: 'm_time',
  about: 'm_desc',
});

const RESET_HOUR = 5;
const secondsLeft = () => GameUtils.getToTomorrowCD(RESET_HOUR);

/** Gives back the rewards of daily features that the player has missed. */
export class ResBackPage extends welfarePanel(View) {
  override initLogic() {
    const { head, missed, everything, about } = this.ui;
    const node = services.data.FindBackResData;
    head.url = headPicture('hd_zyzh_bg');
    about.text = lang('140001');
    // The offer is a function because its price depends on what is missed when it is asked for;
    // here in initLogic the server may not have answered yet.
    this.offers(everything, () => ({
      title: lang('140004'),
      costs: getOneKeyCost(this.missed),
      does: () => node.reqOnekeyGetRewards(),
    }));
    missed.rows<ResBackItemInfo>(({ id, title, cost: price, rewards }, row) => {
      row.m_title.text = title;
      rollRewards(row.m_rewards, rewards);
      row.m_part.title = lang('140002');
      // The partial claim is sent directly and names no cost, while the full one below is an offer
      // with the row's price.
      this.click(row.m_part, () => node.reqFindBackReward(id, FindBackType.part));
      this.offers(row.m_all, () => ({
        title: lang('140003'),
        costs: [asCost(price)],
        does: () => node.reqFindBackReward(id, FindBackType.all),
      }));
    });
    this.listen(ResFindBackInfoMsg, this.redraw);
    this.listen(ResFindBackRewardMsg, this.redraw);
    this.listen(ResFindBackOneKeyRewardMsg, this.redraw);
    this.every(SECOND, this.showTime);
    this.whenOver(secondsLeft, () => node.reqFindBackInfo());
  }

  override onDisplay() {
    // Nothing is paid before the server has told its price.
    this.ui.everything.enabled = false;
    services.data.FindBackResData.reqFindBackInfo();
    this.showTime();
  }

  /**
   * Worked out anew at each read from the table and the node's present data. Hold the result if it
   * is needed twice, as redraw does.
   */
  private get missed(): ResBackItemInfo[] {
    return getResBackInfos(FindBackResMgr.Instance.findBackDatas);
  }

  private redraw() {
    const infos = this.missed;
    this.ui.missed.items = infos;
    // Undoes the lock that onDisplay set, provided there is something to give back.
    this.ui.everything.enabled = infos.length > 0;
  }

  private showTime() {
    this.ui.time.ubb = endsInText(secondsLeft());
  }
}
