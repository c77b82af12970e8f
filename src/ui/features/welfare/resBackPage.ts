import { asCost, type CostInfo } from '../../../data/config/gods/costs';
import { itemIconUrl } from '../../../data/config/itemProtoManager';
import { FindBackResMgr } from '../../../data/config/welfare/smallWelfareTables';
import { FindBackType } from '../../../data/nodes/welfare/findBackResNode';
import { getRichIcon } from '../../../data/text/icons';
import { endsInText } from '../../../data/text/timeLeft';
import { services } from '../../../framework/services';
import { SECOND } from '../../../framework/utils/durations';
import { GameUtils } from '../../../framework/utils/gameUtils';
import { lang } from '../../../framework/utils/lang';
import { UBB2HTML } from '../../../framework/utils/markup';
import type { Component } from '../../../platform/kit/component';
import {
  ResFindBackInfoMsg,
  ResFindBackOneKeyRewardMsg,
  ResFindBackRewardMsg,
} from '../../../protocol/benefits';
import { welfarePanel } from '../../common/welfarePanel';
import { setIconItem3 } from '../../framework/icons/labels';
import { rollRewards } from '../../framework/icons/rewardList';
import { layout } from '../../framework/layout';
import { mutilActivity } from '../../packages/mutilActivity';
import { headPicture } from './parts';
import { getOneKeyCost, getResBackInfos, type ResBackItemInfo } from './resBackUtils';

const View = layout(mutilActivity, 'ResBackPage', {
  head: 'm_bg',
  missed: 'm_items',
  everything: 'm_button',
  cost: 'm_cost',
  time: 'm_time',
  about: 'm_desc',
});

const RESET_HOUR = 5;
const secondsLeft = () => GameUtils.getToTomorrowCD(RESET_HOUR);

/** Gives back the rewards of daily features that the player has missed. */
export class ResBackPage extends welfarePanel(View) {
  override initLogic() {
    const { head, missed, everything, cost, about } = this.ui;
    const node = services.data.FindBackResData;
    head.url = headPicture('hd_zyzh_bg');
    about.text = lang('140001');
    everything.title = lang('140004');
    // Room for several moneys.
    cost.m_txt.width = cost.width - cost.m_txt.x;
    this.offers(everything, () => ({
      costs: getOneKeyCost(this.missed),
      priceField: cost.m_txt,
      does: () => node.reqOnekeyGetRewards(),
    }));
    missed.rows<ResBackItemInfo>(({ id, title, cost: price, rewards }, row) => {
      row.m_title.text = title;
      showCosts(row.m_cost, [asCost(price)]);
      rollRewards(row.m_rewards, rewards);
      row.m_part.title = lang('140002');
      row.m_all.title = lang('140003');
      this.click(row.m_part, () => node.reqFindBackReward(id, FindBackType.part));
      this.offers(row.m_all, () => ({
        costs: [asCost(price)],
        priceField: row.m_cost.m_txt,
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

  private get missed(): ResBackItemInfo[] {
    return getResBackInfos(FindBackResMgr.Instance.findBackDatas);
  }

  private redraw() {
    const infos = this.missed;
    this.ui.missed.items = infos;
    this.ui.everything.enabled = infos.length > 0;
    showCosts(this.ui.cost, getOneKeyCost(infos));
  }

  private showTime() {
    this.ui.time.ubb = endsInText(secondsLeft());
  }
}

function showCosts(view: Component, [first, ...others]: readonly CostInfo[]): void {
  const more = others.map(({ id, num }) => ` + ${UBB2HTML(getRichIcon(id))}${num}`).join('');
  setIconItem3(view, itemIconUrl(first?.id ?? 0), `${first?.num ?? 0}${more}`);
}
