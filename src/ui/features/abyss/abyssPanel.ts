/*
 * Runs the abyss page, which shows either the row of zones or the floors of the chosen zone with
 * the next reward and a bar below. The abyss node holds the state: `curZoneId` and `inSubZone`
 * decide what `refresh` draws, and `enter` changes them and notifies the listeners. Opening the
 * page asks the server for the current state, and later news lead back to `refresh`. Tapping a
 * floor's button fights or sweeps it, while tapping other parts of the row opens its details. The
 * list scrolls when the zone or the progress has changed, not on other news.
 */
import { ResPath } from '../../../core/resPath';
import { tutorial } from '../../../core/tutorial';
import { AbyssProtoManager, type AbyssZone } from '../../../data/config/copies/abyssProtoManager';
import { CopyTypeName } from '../../../data/config/copyTypeName';
import { getFuncName } from '../../../data/config/qFuncopenProtoManger';
import { VipProtoManager } from '../../../data/config/vipProtoManager';
import { RankKind } from '../../../data/nodes/arenas/rankKind';
import { AbyssText } from '../../../data/nodes/copies/abyssUtil';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { H5Console } from '../../../framework/h5Console';
import { PageUIType } from '../../../framework/pageUIType';
import { services } from '../../../framework/services';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { lang } from '../../../framework/utils/lang';
import { rich } from '../../../framework/utils/text';
import { ResAbyssSglPanelInfoMsg } from '../../../protocol/abyss';
import { ResBreakFightFlgMsg } from '../../../protocol/zoneFight';
import { onTap, takerOf, tap } from '../../framework/buttonEffects';
import { rollRewards } from '../../framework/icons/rewardList';
import { layout } from '../../framework/layout';
import { openDialog } from '../../framework/openDialog';
import { openPage } from '../../framework/openPage';
import { page } from '../../framework/page';
import { link_Click } from '../../framework/utils/links';
import { setGListDrag } from '../../framework/utils/listDrag';
import { _openBuyDialog, getAbssyNotOpenTip } from '../../framework/utils/openings';
import { PageAbyss } from '../../packages/PageAbyss';
import { drawFloor } from './floorRow';
import { type AbyssView, dropOf, getText, progressHtml } from './parts';
import { areSweepsSoldOut, sweep } from './sweeping';
import { drawZoneEntry } from './zoneEntry';

const View = layout(PageAbyss, 'AbyssPanel', {
  picture: 'm_n3',
  floors: 'm_n0',
  bar: 'm_n1',
  nextReward: 'm_n4',
  zones: 'm_n2',
  type: 'm_type',
});
const Bar = layout(PageAbyss, 'AbyssDownCom', {
  rank: 'm_n1',
  rankLabel: 'm_n3',
  rewards: 'm_n2',
  rewardsLabel: 'm_n4',
  rewardsPoint: 'm_n7',
  sweeps: 'm_n5',
  buy: 'm_n6',
  order: 'm_n8',
  orderLabel: 'm_n9',
  fights: 'm_n12',
});

const SECRET_ORDER = 804;
const SIXTH_ZONE = 1576;
const GUIDE_FIGHT = 100063;
/**
 * How many rows are listed beyond the last passed floor, as far as the zone has that many.
 */
const FLOORS_AHEAD = 20;
/** The row of zones that each slot shows. The main tower has two: alone in the middle, or beside the sixth zone. */
const ROW_OF_SLOT = [0, 1, 2, 3, 3, 4, 5, 6];

const tables = AbyssProtoManager.Instance;
/**
 * Green while something is left, otherwise the colour given as `none`.
 */
const colored = (count: number, none: string) => `[color=${count > 0 ? '#00FF00' : none}]${count}[/color]`;

/** The zones of the abyss, and the floors of one of them. */
export class AbyssPanel extends page(View) {
  private readonly abyss = services.data.AbyssNode;
  /** The zone and passed floor to which the list was scrolled: other news leave it where the player has put it. */
  private scrolledFor = '';

  private get bar() {
    return Bar.parts(this.ui.bar);
  }

  override initLogic() {
    const { floors, nextReward, zones, bar } = this.ui;
    const { rank, rewards, rewardsLabel, buy, order, orderLabel } = this.bar;
    // Which zones are locked, and how far he has come.
    this.hideUntilTold(ResAbyssSglPanelInfoMsg, zones, floors, nextReward, bar);
    floors.scrollsToTapped = false;
    // The list counts from 0, the floors from 1.
    floors.itemRenderer = (index, view) => this.showFloor(index + 1, view);
    rewardsLabel.text = getText(AbyssText.stageRewards);
    order.url = ResPath.getActivityIcon('icon_syml');
    orderLabel.text = getFuncName(SECRET_ORDER);
    rewards.name = 'stageRewards';
    this.click(rewards, () => this.claimOrList());
    nextReward.name = 'nextReward';
    // All of the row but the icons, which tell about themselves.
    nextReward.on('click', ({ target }) => {
      if (takerOf(target) === nextReward) tap(nextReward, () => this.claimOrList());
    });
    this.offers(buy, () => ({
      whyNot: areSweepsSoldOut() && lang('3308'),
      needsVip: true,
      does: () => _openBuyDialog(this.abyss.curZoneId),
    }));
    this.click(order, () => link_Click(`Panel_${SECRET_ORDER}`));
    this.click(rank, () => {
      // Worked out at the tap, since the current zone changes while the page lives.
      const args = this.isMainTower ? RankKind.abyss : RankKind.abyssElement;
      openPage(PageUIType.rank, 0, { args });
    });
    this.listen(this.abyss.updateNotify, this.refresh);
    this.listen(services.data.onFuncOpenChange, this.refresh);
    this.listen(ResBreakFightFlgMsg, () => floors.redraw());
  }

  override onDisplay() {
    const { abyss } = this;
    // Forgets the last position, so that each opening scrolls to the player's progress again.
    this.scrolledFor = '';
    // If there is just one abyss to show, the choice of zones is skipped. Otherwise a player who
    // was among the floors returns to the same zone.
    if (abyss.onlyAbyss) this.enter(abyss.onlyAbyss.cfg.q_id);
    else if (abyss.inSubZone) this.enter(abyss.curZoneId);
    abyss.ReqAbyssSglPanelInfo();
    setGListDrag(this.ui.floors);
  }

  override onRemove() {
    this.ui.floors.numItems = 0;
  }

  override refresh() {
    // News may come while the page is not on display; `onDisplay` asks for fresh data anyway.
    if (!this.hasParent) return;
    const functions = services.data.FuncOpenData;
    const hasSixthZone = functions.funcHasOpen(SIXTH_ZONE);
    this.ui.type.selectedPage = this.abyss.inSubZone ? 'floors' : 'zones';
    if (this.abyss.inSubZone) {
      this.showFloors();
      this.showNextReward();
      this.showBar();
    } else this.showZones(hasSixthZone);
    this.ui.picture.url = `${ResPath.AbyssPath}${hasSixthZone ? 'infinite_bg_kq' : 'infinite_bg'}.jpg`;
    this.bar.order.visible = this.bar.orderLabel.visible = functions.funcHasOpen(SECRET_ORDER);
    tutorial.guide?.onAbyssTrigger();
  }

  private get isMainTower(): boolean {
    return this.abyss.curZoneId === CopyTypeName.copyChasm;
  }

  // the zones

  private showZones(hasSixthZone: boolean) {
    const { m_n0, m_n1, m_n2, m_n3, m_n4, m_n5, m_n6, m_n7 } = this.ui.zones;
    // Slots `m_n3` and `m_n4` both show row 3, the main tower, so one of them has to be hidden.
    // With the sixth zone open, `m_n4` and `m_n5` stand side by side; without it, `m_n3` stands
    // alone.
    const hidden = hasSixthZone ? [m_n3] : [m_n4, m_n5];
    // Going back to the zones makes the next entry scroll afresh, even into the same zone with the
    // same progress.
    this.scrolledFor = '';
    for (const [index, slot] of [m_n0, m_n1, m_n2, m_n3, m_n4, m_n5, m_n6, m_n7].entries()) {
      // A slot whose row is missing from the configuration gets undefined here and is hidden.
      const zone = this.abyss._all_element_cfg.at(ROW_OF_SLOT[index]);
      slot.visible = !!zone && !hidden.includes(slot);
      if (!zone) continue;
      drawZoneEntry(slot, zone);
      slot.name = `zone${zone.q_id}`;
      this.click(slot, () => this.choose(zone));
    }
  }

  private choose(zone: AbyssZone) {
    const [, isUnlocked, condition] = this.abyss.getOpenData(zone.q_id);
    // A locked zone answers with a tip: the one for its function if there is any, otherwise the
    // condition from the node.
    if (isUnlocked) this.enter(zone.q_id);
    else services.floatTip(getAbssyNotOpenTip(zone.q_func) || condition);
  }

  private enter(zoneId: number) {
    // Both values are set before `dispatch`, because a refresh reads them to choose between zones
    // and floors.
    this.abyss.curZoneId = zoneId;
    this.abyss.inSubZone = true;
    this.abyss.ReqAbyssSglzoneTorchInfo(zoneId);
    this.abyss.dispatch();
  }

  // the floors

  private showFloors() {
    const { abyss } = this;
    const { floors } = this.ui;
    const { Passedfloor: passed, newFloor } = abyss;
    // With 10 floors passed, 30 rows are listed; with 95 passed and a `MaxFloor` of 100, it is
    // 100.
    floors.numItems = Math.min(passed + FLOORS_AHEAD, abyss.MaxFloor);
    const shown = `${abyss.curZoneId},${passed}`;
    // An empty list can't be scrolled. Otherwise the place is left alone if zone and progress are
    // the same and no newly passed floor waits to be shown.
    if (!floors.numItems || (shown === this.scrolledFor && !newFloor)) return;
    // A skipped fight leaves the page behind its result: the way up waits until the player sees it.
    if (newFloor && services.uiSystem.hasDialogOpening(DialogWindowType.WarResultCmd)) return;
    this.scrolledFor = shown;
    // With 10 floors passed the list starts at index 9, which is floor 10. After a new pass it
    // starts at index 8, floor 9, and then glides to index 9, so both end at the same place.
    const first = Math.max(passed - (newFloor ? 2 : 1), 0);
    floors.scrollTo(first, { first: true });
    if (!newFloor) return;
    // Reset before the rest, so that a further refresh doesn't play the way up again.
    abyss.newFloor = 0;
    floors.redraw();
    floors.scrollTo(Math.min(first + 1, floors.numItems - 1), { first: true, animated: true });
  }

  private showFloor(floor: number, view: AbyssView<'AbyssLayerItem'>) {
    const zoneId = this.abyss.curZoneId;
    if (!zoneId) return;
    const row = tables.getAbyssZoneProto(zoneId, floor);
    // Set both ways, so a view hidden for a missing floor appears again once it draws one that
    // exists.
    view.visible = !!row;
    if (!row) {
      H5Console.error(`The abyss zone ${zoneId} has no floor ${floor}`);
      return;
    }
    drawFloor(view, row);
    view.m_n5.name = `floorButton${floor}`;
    view.m_n1.name = `floor${floor}`;
    this.click(view.m_n5, () => this.fightOrSweep(floor));
    this.click(view.m_n12, () => services.data.arenaSeasonNode.ReqBreakFightFlg(zoneId));
    for (const part of [view.m_n1, view.m_n7, view.m_n8, view.m_n9])
      onTap(part, () => openDialog(DialogWindowType.AbyssLayerInfoPanel, floor, { isModal: true }));
  }

  private fightOrSweep(floor: number) {
    tutorial.guide?.triggerGuideByCodeModel(GUIDE_FIGHT);
    // With 10 floors passed, floor 11 starts a fight, floors 1 to 10 are swept, and a tap on floor
    // 12 or above does nothing.
    const next = this.abyss.Passedfloor + 1;
    if (floor === next) this.abyss.ReqJoinAbyssSgl(floor);
    else if (floor < next) sweep(floor);
  }

  // below them

  private showNextReward() {
    const { nextReward } = this.ui;
    // The first entry of the list is the stage shown. It is hidden if there is none or if its
    // reward has already been taken.
    const [stage] = this.abyss.rewardList;
    nextReward.visible = !!stage && !this.abyss.alreadyGet(stage);
    if (!stage) return;
    rollRewards(nextReward.m_n1, dropOf(stage.q_stage_reward));
    nextReward.m_n2.html = progressHtml(this.abyss.Passedfloor, stage.q_id);
  }

  private claimOrList() {
    const { abyss } = this;
    // The claim names the first stage of the list, so `hasRewardCanGet` must not be true while the
    // list is empty. If nothing can be claimed, the tap opens the list of all stages.
    if (abyss.hasRewardCanGet) abyss.ReqAbyssSglStageReward(abyss.rewardList[0].q_floor);
    else openStageRewards();
  }

  private showBar() {
    const { abyss } = this;
    const { rank, rankLabel, rewardsPoint, sweeps, buy, fights } = this.bar;
    const vip = VipProtoManager.Instance;
    rank.visible = rankLabel.visible = abyss.curZoneId !== CopyTypeName.copyChasm6;
    // The text holds several parts separated by commas, of which the first is the label.
    [rankLabel.text] = lang(this.isMainTower ? 'AbyssRankName' : 'godElementRank').split(',');
    rewardsPoint.visible = abyss.hasRewardCanGet;
    // Players who may sweep see the sweeps left out of the free maximum, with the number in red at
    // 0. Others see a text with the VIP level that allows it.
    sweeps.ubb = vip.canSweep_abyss
      ? `${getText(AbyssText.sweepsLeft)} ${colored(abyss.LeftTimes, GlobalConst.DEEP_RED)}/${vip.maxSweepFree}`
      : lang('102217', vip.sweep_viplv_abyss);
    buy.visible = vip.max_buySweep_abyss !== 0;
    const zone = tables.get_q_element_cfg(abyss.curZoneId);
    // A `q_challenge` of 0 hides the count of fights. With 5 and a count of 2 it reads 2/5, the 2
    // in green; a count of 0 turns red.
    fights.visible = !!zone && zone.q_challenge > 0;
    if (zone)
      fights.ubb = lang('3302', rich(`${colored(abyss.getCount(zone), '#FF0000')}/${zone.q_challenge}`));
  }
}

const openStageRewards = () => openDialog(DialogWindowType.AbyssRewardPanel, null, { isModal: true });
