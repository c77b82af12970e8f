import { orders } from '../../../core/orders';
import { ResPath } from '../../../core/resPath';
import { tutorial } from '../../../core/tutorial';
import { priceAt } from '../../../data/config/arenas/ticketPrices';
import { type Difficulty, difficultiesOf } from '../../../data/config/copies/dailyCopies';
import { currencyAmount, DIAMONDS } from '../../../data/config/currencies';
import { VipProtoManager } from '../../../data/config/vipProtoManager';
import { buyPricesOf } from '../../../data/nodes/copies/gemCopyDataNode';
import { PageUIType, VIP_TAB } from '../../../framework/pageUIType';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import {
  ReqWingFBBuyCntMsg,
  ReqWingFBOnekeySweepMsg,
  ReqWingFBSweepMsg,
  ResBuyCntInfoMsg,
} from '../../../protocol/copies';
import { askFirst, ifConfirmed } from '../../common/askFirst';
import { alertOK } from '../../framework/alerts';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { backTo, openPage } from '../../framework/openPage';
import { canPay, showInsufficientTip } from '../../framework/utils/costs';
import { setGListDrag } from '../../framework/utils/listEffects';
import { mustWait } from '../../framework/utils/mustWait';
import { _buyCntClickHandler } from '../../framework/utils/openings';
import { PageDailyCopy } from '../../packages/PageDailyCopy';
import { CopyRoad, sweep } from './copyRoad';
import { drawDifficulty, isLimit, isWithinReach, recommend, sweepLevel } from './difficultyRow';
import type { Zone } from './index';
import { showEntriesLeft } from './parts';

const View = layout(PageDailyCopy, 'OtherCopy', {
  frame: 'm_n0',
  header: 'm_n1',
  entries: 'm_n3',
  list: 'm_n4',
  name: 'm_n5',
  about: 'm_n6',
  power: 'm_n8',
  sweepAll: 'm_n9',
  offersSweepAll: 'm_onekey',
});

const GUIDE_ACTION = 100062;
const NOTHING_TO_BUY = 28023;

/** One daily copy: its difficulties, to fight or to sweep. */
export class OtherCopyDialog extends dialog(View) {
  private readonly copies = services.data.dailyCopyNode;
  private _q_sglzone_cfg!: Zone;
  private _protos: readonly Difficulty[] = [];
  private _recommDiff = 0;
  /** The last row that the player can go for now, -1 for none. */
  private reach = -1;

  private get zoneId(): number {
    return this._q_sglzone_cfg.q_zoneid;
  }
  private get _leftCnt(): number {
    return this.copies.getLeftCnt(this.zoneId);
  }
  private get _leftBuyCnt(): number {
    return this.copies.getLeftBuyCnt(this.zoneId);
  }

  override initLogic() {
    const { entries, list, power, sweepAll } = this.ui;
    this.title = lang('dailyCopyTitle');
    power.m_n3.text = lang('106052');
    sweepAll.title = lang('106053');
    this.click(sweepAll, () => this.offerSweepAll());
    this.clickSilently(entries, () => _buyCntClickHandler(this.zoneId));
    list.itemRenderer = (index, view) => {
      const row = this._protos[index];
      drawDifficulty(view, row, this.zoneId, this._recommDiff);
      view.m_n3.name = `sweep${row.q_difficulty}`;
      view.m_n8.name = `fight${row.q_difficulty}`;
      this.click(view.m_n3, () => this.act(row, true));
      this.click(view.m_n8, () => this.act(row, false));
    };
    this.listen(this.copies.updateNotify, () => this._q_sglzone_cfg && this.refresh());
  }

  override onDisplay() {
    setGListDrag(this.ui.list);
  }

  override fill(zone: Zone) {
    this._q_sglzone_cfg = zone;
    this.reach = -1;
    this.ui.list.scrollTo(0);
    this.refresh();
  }

  override refresh() {
    const { name, header, about, list, power } = this.ui;
    const zone = this._q_sglzone_cfg;
    const ownPower = Number(services.data.CharactorAllInfo.totalFightPower);
    this._protos = difficultiesOf(this.zoneId);
    this._recommDiff = recommend(this._protos, ownPower);
    name.text = zone.q_zone_name;
    header.m_bg.url = zone.q_bgUI && ResPath.getDailyCopy(zone.q_bgUI);
    about.ubb = this._protos[0]?.q_des ?? '';
    power.m_n2.m_Power.text = String(ownPower);
    this._freshCnt();
    list.numItems = this._protos.length;
    this.showReach();
  }

  /** On a slow line the server tells only after the opening what has been passed. */
  private showReach() {
    const reach = this._protos.findLastIndex(row =>
      isWithinReach(this.zoneId, row.q_difficulty, this._recommDiff),
    );
    if (reach !== this.reach) this.ui.list.scrollTo(reach);
    this.reach = reach;
  }

  private _freshCnt() {
    const { entries, offersSweepAll, sweepAll } = this.ui;
    showEntriesLeft(entries, this._q_sglzone_cfg);
    const hardest = this._protos.at(-1)?.q_difficulty ?? Infinity;
    offersSweepAll.selectedPage = this.copies.getMaxDiff(this.zoneId) >= hardest ? 'offered' : 'none';
    sweepAll.touchable = this._leftCnt + this._leftBuyCnt > 0;
    sweepAll.m_c1.selectedPage = sweepAll.touchable ? 'live' : 'disabled';
  }

  private act(row: Difficulty, isSweep: boolean) {
    tutorial.guide?.triggerGuideByCodeModel(GUIDE_ACTION);
    this.whenKnown(() => this.begin(row, isSweep));
  }

  /**
   * On a slow line the player may come before the server has told how far he is, and how often he has been here. One that
   * tells nothing of that still lets him fight.
   */
  private whenKnown(act: () => void) {
    if (this.copies.getFBInfo(this.zoneId)) act();
    else orders.afterAnswers(this.ifStillThis(act));
  }

  private begin(row: Difficulty, isSweep: boolean) {
    const { zoneId } = this;
    // No entry will be left then.
    const isSweepingAll = orders.isHandling(new ReqWingFBOnekeySweepMsg({ zoneId }));
    if (mustWait(isSweepingAll) || this.refuses(row, isSweep)) return;
    const go = () => {
      if (isSweep) sweep(zoneId, new ReqWingFBSweepMsg({ zoneId, nDiffId: row.q_difficulty }));
      else new CopyRoad(zoneId, row, this.dataVO?.copy() ?? null).join();
    };
    if (this._leftCnt > 0) go();
    else if (canPay([DIAMONDS, this.copies.getFightCost(zoneId)]))
      this.request(new ReqWingFBBuyCntMsg({ zoneId, buyCnt: 1 }), ResBuyCntInfoMsg, go);
  }

  /** Tells the player what stands in his way, if anything does. */
  private refuses(row: Difficulty, isSweep: boolean): boolean {
    const vip = VipProtoManager.Instance;
    if (row.q_difficulty > this.copies.getMaxDiff(this.zoneId) + 1) services.floatTip(lang('106051'));
    else if (row.q_difficulty > this._recommDiff) services.floatTip(lang('106014', row.q_limit_power));
    else if (this._leftCnt + this._leftBuyCnt <= 0) {
      if (services.data.CharactorInfo.vipLv < vip.maxVIPLv) services.floatTip(lang('102221'));
      else services.showPrompt(NOTHING_TO_BUY);
    } else if (isSweep && isLimit()) {
      const back = backTo(PageUIType.dailyCopy);
      const seeVip = ifConfirmed(() => openPage(PageUIType.vip, VIP_TAB, back));
      alertOK(lang('586', sweepLevel(), vip.sweep_viplv), seeVip, { okTitle: lang('102209') });
    } else return false;
    return true;
  }

  private offerSweepAll() {
    const { zoneId, _leftCnt, _leftBuyCnt } = this;
    const bought = this.copies.getFBInfo(zoneId)?.buyTimes ?? 0;
    const prices = Array.from({ length: _leftBuyCnt }, (_, k) => priceAt(buyPricesOf(zoneId), bought + k));
    const cost = prices.reduce((sum, price) => sum + price, 0);
    if (currencyAmount(DIAMONDS) < cost) showInsufficientTip(DIAMONDS, () => this.onHideSelf());
    else
      askFirst(lang('106054', _leftCnt, _leftBuyCnt, cost), () =>
        sweep(zoneId, new ReqWingFBOnekeySweepMsg({ zoneId })),
      );
  }
}
