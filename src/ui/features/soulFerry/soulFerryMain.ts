/*
 * Runs the ferry's page: six berths, three pop-up windows and a scrolling sea. Each display asks
 * the server for the panel's state, and until the first answer the berths and the refresh button
 * stay hidden. Changes of the node come in through refresh, which draws counters and prices at
 * once, the ships a little later, and the ship and grab windows if they are open. Taps are decided
 * from the node's state: a free enemy ship opens the grab window, while the own berth collects a
 * reward, opens the ship window or tells that no trips are left.
 */
import { hasTold, orders } from '../../../core/orders';
import { ResPath } from '../../../core/resPath';
import { UI3DScene } from '../../../d3/ui/ui3DScene';
import { GOLD } from '../../../data/config/currencies';
import { PromptProtoMgr } from '../../../data/config/promptProtoMgr';
import { ferrySettings, freshTargetNeed } from '../../../data/nodes/voyage/ferryRules';
import { Message } from '../../../framework/message';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { warpColorStr } from '../../../framework/utils/markup';
import { shortNumberByUnit } from '../../../framework/utils/text';
import { clock } from '../../../platform/clock';
import * as wire from '../../../protocol/soulFerry';
import { layout } from '../../framework/layout';
import { page } from '../../framework/page';
import { mustWait } from '../../framework/utils/mustWait';
import { showHappyGetDialog } from '../../framework/utils/rewardWindows';
import { PageSoulFerry } from '../../packages/PageSoulFerry';
import { Berth, OWN_SLOT } from './berth';
import { GrabWindow } from './grabWindow';
import { type FerryPart, scenery } from './parts';
import { RecordWindow } from './recordWindow';
import { ShipWindow } from './shipWindow';

const View = layout(PageSoulFerry, 'SoulFerryCom', {
  sea: 'm_map',
  effects: 'm_effLayer',
  slot0: 'm_ship1',
  slot1: 'm_ship2',
  slot2: 'm_ship3',
  slot3: 'm_ship5',
  slot4: 'm_ship4',
  own: 'm_mship',
  ferries: 'm_tip1',
  grabs: 'm_tip2',
  records: 'm_bt1',
  refresh: 'm_bt2',
  shipWindow: 'm_window1',
  grabWindow: 'm_window2',
  recordWindow: 'm_window3',
});

const NO_FERRY_LEFT = 103101;
const SHIP_DELAY = 100;
const SEA_WIDTH = 720;
/** Design units in a second. */
const SEA_SPEED = 30;

/**
 * Green while something is left, red at zero.
 */
const inColour = (left: number) => warpColorStr(left > 0 ? '#00FF00' : '#FF0000', left);

/** The sea of the soul ferry: the player's ship, and five that he may grab. */
export class SoulFerryMain extends page(View) {
  private readonly node = services.data.SoulFerryData;
  private scene: UI3DScene | undefined;
  private enemies!: readonly Berth[];
  private berth!: Berth;
  private shipWindow!: ShipWindow;
  private grabWindow!: GrabWindow;
  private recordWindow!: RecordWindow;

  override initLogic() {
    const { ui } = this;
    // All six berths share one scene, made when the first of them asks for it.
    const scene = () => (this.scene ??= new UI3DScene(ui.effects));
    // The order is that of enemyList, not of the view names: slot 3 is m_ship5 and slot 4 is
    // m_ship4.
    const slots = [ui.slot0, ui.slot1, ui.slot2, ui.slot3, ui.slot4];
    this.enemies = slots.map((view, slot) => new Berth(view, slot, scene));
    this.berth = new Berth(ui.own, OWN_SLOT, scene);
    this.initWindow();

    for (const picture of this.sea) picture.url = scenery('linhun_bj3');
    ui.ferries.m_title.text = lang('270');
    ui.grabs.m_title.text = lang('279');
    ui.records.m_title.text = lang('285');
    ui.records.m_icon.url = `${ResPath.sysUrl}linhun_icon_zdjl.png`;
    ui.records.m_kuang.visible = false;
    ui.refresh.m_title.text = lang('ferry_refresh');
    ui.refresh.m_icon.url = `${ResPath.sysUrl}linhun_icon_gxwj.png`;
    ui.refresh.m_kuang.m_coin.url = ResPath.getGoodsIcon('money_1');

    for (const [slot, view] of slots.entries()) this.click(view, () => this.shipClick(slot));
    this.click(ui.own, this.mShipClick);
    this.click(ui.records, () => this.recordWindow.show());
    this.offers(ui.refresh, () => ({
      costs: [{ id: GOLD, num: freshTargetNeed(this.node.freshCount) }],
      priceField: ui.refresh.m_kuang.m_price,
      does: () => this.MsgDispatcher.sendNetData(new wire.ReqFreshtargetShipsMsg()),
    }));
    // Before that all berths would seem to be free, and the own one would offer to send off a second ship.
    this.hideUntilTold(wire.ResFerrySglPanelInfoMsg, ...slots, ui.own);
    this.listen(services.data.onSoulFerryChange, this.refresh);
    this.listen(Message.SOCKET_CLOSED, this.hideWindows);
    this.every(1000, this.drawOwnShip);
  }

  override onDisplay() {
    clock.frameLoop(1, this, this.moveSea);
    this.MsgDispatcher.sendNetData(new wire.ReqFerrySglPanelInfoMsg());
  }

  override onRemove() {
    for (const berth of [...this.enemies, this.berth]) berth.clear();
  }

  override onLeave() {
    this.hideWindows();
  }

  override refresh() {
    const { ui, node } = this;
    const { q_ferry_cnt: maxFerryCount, q_rob_cnt, q_free_fresh_cnt } = ferrySettings();
    const price = freshTargetNeed(node.freshCount);
    const { m_type, m_price, m_free } = ui.refresh.m_kuang;
    // Until the server has told, nobody knows what is left today, and whether other ships are still free.
    ui.ferries.visible = ui.grabs.visible = ui.refresh.visible = hasTold(wire.ResFerrySglPanelInfoMsg);
    this.later(SHIP_DELAY, this.drawShips);
    drawCount(ui.ferries, node.leftCount, maxFerryCount);
    drawCount(ui.grabs, node.leftGrabs, q_rob_cnt);
    m_type.selectedIndex = Number(price <= 0);
    m_price.text = shortNumberByUnit(price);
    // With two free refreshes and one used this reads 1/2, the 1 in green.
    m_free.html = `${lang('free')} ${inColour(q_free_fresh_cnt - node.freshCount)}/${q_free_fresh_cnt}`;
    // Only open windows are drawn, as drawing the ship window can start its roulette. The record
    // window is left out: it draws itself when its own reply comes.
    for (const window of [this.shipWindow, this.grabWindow]) if (window.hasParent) window.draw();
  }

  private initWindow() {
    const { ui } = this;
    this.shipWindow = this.own(new ShipWindow(ui.shipWindow, this.View!));
    this.grabWindow = this.own(new GrabWindow(ui.grabWindow, this.View!));
    this.recordWindow = this.own(new RecordWindow(ui.recordWindow, this.View!));
    // The windows getter reads the three fields, so they must be filled before this loop.
    for (const window of this.windows) window.init();
  }

  private get windows() {
    return [this.shipWindow, this.grabWindow, this.recordWindow];
  }

  private hideWindows() {
    for (const window of this.windows) window.hide();
  }

  private get sea() {
    const { m_map0, m_map1, m_map2, m_map3, m_map4, m_map5 } = this.ui.sea;
    return [m_map0, m_map1, m_map2, m_map3, m_map4, m_map5];
  }

  /** The ships lie still, and the sea passes. */
  private moveSea() {
    // The shift runs from 0 to 720 in 24 seconds and starts over. At 30000 ms it is 900 % 720 =
    // 180, which puts picture 2 at -180 and picture 3 at 540. At the wrap each picture takes its
    // neighbour's place, and as all share one image no jump shows.
    const passed = ((clock.now * SEA_SPEED) / 1000) % SEA_WIDTH;
    for (const [i, picture] of this.sea.entries()) picture.x = (i - 2) * SEA_WIDTH - passed;
  }

  private drawShips() {
    this.drawOwnShip();
    // Slots beyond the end of the list are passed undefined, so each berth is told of a vanished
    // ship too.
    for (const [slot, berth] of this.enemies.entries()) berth.showEnemy(this.node.enemyList[slot]);
  }

  private drawOwnShip() {
    const { mShip } = this.node;
    this.berth.showOwn(mShip);
    // With a ship of his own at sea the player has nothing to prepare. The start of a ferry closes
    // the window through here, by the redraw or by the tick of every second.
    if (mShip) this.shipWindow.hide();
  }

  private shipClick(slot: number) {
    const ship = this.node.enemyList[slot];
    // Other ships are about to come in their place.
    const isLeaving = orders.isHandling(new wire.ReqFreshtargetShipsMsg());
    if (!ship || mustWait(isLeaving)) return;
    if (ship.ableRobed !== 1) {
      services.floatTip(lang('ferry_robbed'));
      return;
    }
    // Set first, as show draws at once and needs the target to find the ship.
    this.grabWindow.target = ship;
    this.grabWindow.show();
  }

  private mShipClick() {
    const { mShip, leftCount } = this.node;
    if (mShip) {
      // Still at sea, so the tap does nothing. Once leftTime is down to 0 the same tap collects
      // the reward.
      if (mShip.leftTime > 0) return;
      this.order(new wire.ReqRewardFerryMsg(), wire.ResRewardFerryMsg, ({ items }) =>
        showHappyGetDialog(items),
      );
    } else if (leftCount > 0) this.shipWindow.show();
    else PromptProtoMgr.ShowText(NO_FERRY_LEFT);
  }
}

function drawCount(counter: FerryPart<'FerryCount'>, left: number, most: number) {
  counter.m_count.html = `${inColour(left)}/${most}`;
}
