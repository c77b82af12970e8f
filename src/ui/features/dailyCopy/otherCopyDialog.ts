/*
 * Shows the difficulties of one zone as rows, each with a sweep and a fight button, and a further
 * button that sweeps the whole zone at once. `fill` stores the zone, and `refresh` derives the
 * rows, the recommended difficulty, the counts and the scroll position from it; news from the
 * copies node runs `refresh` again. Both buttons of a row end in `spendEntry`, which uses an entry
 * that is left or buys one first. The list renderer reads `_protos` and `_recommDiff`, so both
 * have to be set before `numItems`.
 */
import { orders } from '../../../core/orders';
import { ResPath } from '../../../core/resPath';
import { tutorial } from '../../../core/tutorial';
import { priceAt } from '../../../data/config/arenas/ticketPrices';
import { type Difficulty, difficultiesOf } from '../../../data/config/copies/dailyCopies';
import { DIAMONDS } from '../../../data/config/currencies';
import { buyPricesOf } from '../../../data/nodes/copies/gemCopyDataNode';
import { sum } from '../../../framework/mathUtils';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import {
  ReqWingFBBuyCntMsg,
  ReqWingFBOnekeySweepMsg,
  ReqWingFBSweepMsg,
  ResBuyCntInfoMsg,
  ResWingPanelInfoMsg,
} from '../../../protocol/copies';
import { drawEntry } from '../../common/copies/difficultyButton';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { drawOffer, type Offer, takeUp } from '../../framework/offers';
import { setGListDrag } from '../../framework/utils/listDrag';
import { mustWait } from '../../framework/utils/mustWait';
import { _buyCntClickHandler } from '../../framework/utils/openings';
import { PageDailyCopy } from '../../packages/PageDailyCopy';
import { CopyRoad, sweep } from './copyRoad';
import { drawDifficulty, hardestInReach, recommend } from './difficultyRow';
import type { Zone } from './index';
import { type CopyView, showEntriesLeft } from './parts';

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

/** One daily copy: its difficulties, to fight or to sweep. */
export class OtherCopyDialog extends dialog(View) {
  private readonly copies = services.data.dailyCopyNode;
  /**
   * Unset until `fill` has run, whatever its type says; the getters below read it without a check.
   */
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
    this.offers(sweepAll, () => this.wholeSweep());
    this.clickSilently(entries, () => _buyCntClickHandler(this.zoneId));
    list.itemRenderer = (index, view) => {
      const row = this._protos[index];
      drawDifficulty(view, row, this.zoneId, this._recommDiff);
      // Named by difficulty and not by place in the list, so the row of difficulty 3 has `sweep3`
      // and `fight3` wherever it stands.
      view.m_n3.name = `sweep${row.q_difficulty}`;
      view.m_n8.name = `fight${row.q_difficulty}`;
      this.offerEntry(view.m_n3, row, 'sweep');
      this.offerEntry(view.m_n8, row, 'fight');
    };
    // News can come before `fill` has given a zone, and `refresh` would then fail on reading
    // `q_zoneid`.
    this.listen(this.copies.updateNotify, () => this._q_sglzone_cfg && this.refresh());
  }

  override onDisplay() {
    setGListDrag(this.ui.list);
  }

  override fill(zone: Zone) {
    this._q_sglzone_cfg = zone;
    // Forgets the row of the zone shown before. Otherwise a new zone whose reach has the same
    // index would stay at the top, as `showReach` scrolls only on a change.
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
    const hardest = hardestInReach(this.zoneId, this._recommDiff);
    // Takes the last row that is not above `hardest`: with difficulties 1, 2, 3, 4 and a hardest
    // of 2 it is index 1. The list moves only if this differs from the last time, so a refresh
    // leaves the player where he has scrolled to.
    const reach = this._protos.findLastIndex(row => row.q_difficulty <= hardest);
    if (reach !== this.reach) this.ui.list.scrollTo(reach);
    this.reach = reach;
  }

  private _freshCnt() {
    const { entries, offersSweepAll } = this.ui;
    showEntriesLeft(entries, this._q_sglzone_cfg);
    // Without difficulties the bound is Infinity, so the whole sweep is not offered. Otherwise the
    // last row decides: if its difficulty is 5, a `getMaxDiff` of 4 gives 'none' and 5 gives
    // 'offered'.
    const hardest = this._protos.at(-1)?.q_difficulty ?? Infinity;
    offersSweepAll.selectedPage = this.copies.getMaxDiff(this.zoneId) >= hardest ? 'offered' : 'none';
  }

  private offerEntry(button: CopyView<'CopyButton'>, row: Difficulty, kind: 'sweep' | 'fight') {
    // Given as a function, so the lock, the counts and the price are read anew whenever it is
    // called.
    const offer = drawEntry(button, kind, () => ({
      told: ResWingPanelInfoMsg,
      lock: this.lockOf(row),
      free: this._leftCnt,
      forSale: this._leftBuyCnt,
      price: this.copies.getFightCost(this.zoneId),
      does: () => this.spendEntry(row, kind),
    }));
    // The guide hears of the tap before the offer is taken up, even if the row turns out to be
    // locked.
    this.click(button, () => {
      tutorial.guide?.triggerGuideByCodeModel(GUIDE_ACTION);
      takeUp(offer);
    });
    drawOffer(button, offer);
  }

  private lockOf({ q_difficulty, q_limit_power }: Difficulty) {
    // One difficulty above the highest is open: with a `getMaxDiff` of 3, row 4 passes here and
    // row 5 is locked. If row 4 is above the recommended difficulty, it is still locked, with the
    // power it asks for. The result is false when nothing locks the row.
    if (q_difficulty > this.copies.getMaxDiff(this.zoneId) + 1) return lang('106051');
    return q_difficulty > this._recommDiff && lang('106014', q_limit_power);
  }

  private spendEntry(row: Difficulty, kind: 'sweep' | 'fight') {
    const { zoneId } = this;
    // No entry will be left then.
    if (mustWait(orders.isHandling(new ReqWingFBOnekeySweepMsg({ zoneId })))) return;
    const go = () => {
      if (kind === 'sweep') sweep(zoneId, new ReqWingFBSweepMsg({ zoneId, nDiffId: row.q_difficulty }));
      else new CopyRoad(zoneId, row, this.dataVO?.copy() ?? null).join();
    };
    // With no entry left one is bought first, and `go` is handed over to follow the answer, so the
    // copy is not started on an entry that has yet to be bought.
    if (this._leftCnt > 0) go();
    else this.request(new ReqWingFBBuyCntMsg({ zoneId, buyCnt: 1 }), ResBuyCntInfoMsg, go);
  }

  /** Spends all free entries, and those that can be bought. */
  private wholeSweep(): Offer {
    const { zoneId, _leftCnt, _leftBuyCnt } = this;
    const bought = this.copies.getFBInfo(zoneId)?.buyTimes ?? 0;
    // The price depends on how many were bought before: with 2 bought and 3 for sale, the prices
    // at 2, 3 and 4 are added up.
    const prices = Array.from({ length: _leftBuyCnt }, (_, k) => priceAt(buyPricesOf(zoneId), bought + k));
    const num = sum(prices);
    return {
      told: ResWingPanelInfoMsg,
      whyNot: _leftCnt + _leftBuyCnt <= 0 && lang('102221'),
      needsVip: true,
      costs: [{ id: DIAMONDS, num }],
      question: lang('106054', _leftCnt, _leftBuyCnt, num),
      does: () => sweep(zoneId, new ReqWingFBOnekeySweepMsg({ zoneId })),
    };
  }
}
