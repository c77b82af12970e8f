/*
 * Draws the sea with the player's ship, the events around it, a countdown and four buttons with
 * red points. Ship and events are SeaItems in one map by slot; event views are made on first need
 * and later hidden instead of removed. onDisplay draws what the model already holds, then requests
 * fresh data, and the model's messages run the matching draw methods. The timer started there is
 * stopped in onRemove.
 */
import { commonPicture } from '../../../core/resPath';
import { ScreenConfig } from '../../../core/screenConfig';
import { funcHasOpen, getFuncName } from '../../../data/config/qFuncopenProtoManger';
import { SailRobProtoMgr } from '../../../data/config/voyage/sailRobProtoMgr';
import { NO_SLOT, PanelRedPoint } from '../../../data/nodes/voyage/sailRecords';
import { SailRobModel } from '../../../data/nodes/voyage/sailRobModel';
import { voyage } from '../../../data/nodes/voyage/sailRobUtils';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { toDateTime } from '../../../framework/utils/times';
import { clock } from '../../../platform/clock';
import { createView } from '../../../platform/kit/build';
import { layout } from '../../framework/layout';
import { page } from '../../framework/page';
import { link_Click } from '../../framework/utils/links';
import { opRecordDlg, opRewardDlg, opTreasureDlg } from '../../framework/utils/uiOpeners';
import { PageOnePiece } from '../../packages/PageOnePiece';
import { SeaItem } from './seaItem';
import { voyagePicture } from './shipParts';

const View = layout(PageOnePiece, 'OnePieceMainCom', {
  water: 'm_n0',
  sea: 'm_n1',
  ownShip: 'm_n9',
  timePlate: 'm_n10',
  time: 'm_n14',
  treasure: 'm_n11',
  tasks: 'm_n12',
  records: 'm_n13',
  secret: 'm_n15',
});

const SECRET_ORDER = 806;
/**
 * Kept free for the player's ship, which is why events are shifted by one: an event with pos 0
 * lies in slot 1.
 */
const OWN_SLOT = 0;
const WATER_TILES = 3;
const DRIFT_FRAMES = 5;

/**
 * None of these requests is waited for. Their results reach the page through the model's messages,
 * so the draw methods must not count on an order among them.
 */
function askForAll() {
  const node = voyage();
  node.reqShipInfo();
  node.reqSailEvents();
  node.reqCurResources();
  node.reqGetTaskInfo();
  node.reqPanelInfo();
}

/** The sea, with the player's ship and what he may meet. */
export class OnePieceMain extends page(View) {
  /** By slot. That of an event is its `pos` + 1. */
  private readonly events = new Map<number, SeaItem>();

  override initLogic() {
    const { water, ownShip, treasure, tasks, records, secret } = this.ui;
    ownShip.name = 'ownShip';
    // The ship's view comes from the layout, unlike those of events, so it is entered here once.
    // The loops that place or hide events skip its slot.
    this.events.set(OWN_SLOT, new SeaItem(ownShip));
    water.itemRenderer = (_, tile) => {
      tile.m_n0.url = commonPicture('dhh_bg1.jpg');
    };
    // The drift in onDisplay moves in one direction without end, which needs a list that wraps
    // round.
    water.looping = true;
    const secretTitle = getFuncName(SECRET_ORDER);
    for (const [button, title, icon, open] of [
      [treasure, lang('117002'), 'map', opTreasureDlg],
      [tasks, lang('117003'), 'gift', opRewardDlg],
      [records, lang('117004'), 'scroll', opRecordDlg],
      [secret, secretTitle, 'letter', () => link_Click(`Panel_128_${SECRET_ORDER}_2`)],
    ] as const) {
      // Object.assign writes through the button's setters, so this has the same effect as setting
      // title and icon one by one.
      Object.assign(button, { title, icon: voyagePicture(icon) });
      this.click(button, open);
    }

    const M = SailRobModel;
    this.listen(services.data.WarTeamData.updateNotify, this.drawOwnShip);
    for (const event of [M.MSG_UPDATE_SHIP_INFO, M.MSG_UPDATE_SHIP_PART, M.MSG_UPDATE_RESOURCE])
      this.listen(event, this.drawOwnShip);
    for (const event of [
      M.MSG_INIT_SAIL_EVTS,
      M.MSG_ADD_SAIL_EVTS,
      M.MSG_DEL_SAIL_EVTS,
      M.MSG_UPDATE_SAIL_EVTS,
    ])
      this.listen(event, this.drawEvents);
    this.listen(M.MSG_UPDATE_TIMER, this.drawTimes);
    this.listen(M.MSG_UPDATE_REDPOINT, this.drawRedPoints);
    // The server marks the map while its next turn can be paid.
    this.listen(services.data.BagData.meansChanged, () => voyage().reqPanelInfo());
    this.listen(services.data.onFuncOpenChange, this.drawSecretOrder);
    this.listen(services.data.onRPDataChange, this.drawSecretOrder);
  }

  override onDisplay() {
    const node = voyage();
    const model = node.getData();
    Object.assign(model, { onceOpenedUI: true, hasOpenedMainUI: true, isEventRefreshed: false });
    this.ui.water.numItems = WATER_TILES;
    let last = clock.now;
    clock.frameLoop(DRIFT_FRAMES, this, () => {
      // The mean time of one frame since the last call. With 80 ms over 5 frames it is 16, so 0.16
      // is taken off the position.
      const frameTime = (clock.now - last) / DRIFT_FRAMES;
      last = clock.now;
      const { scrollPane } = this.ui.water;
      // Rounding down turns even a small step into a whole pixel: 100 - 0.16 becomes 99. A mean
      // frame of 150 ms takes off 1.5 and gives 98.
      scrollPane.posX = Math.floor(scrollPane.posX - frameTime / 100);
    });
    // Runs drawRedPoints through its listener, which draws the player's ship and the secret button
    // as well.
    model.raise(SailRobModel.MSG_UPDATE_REDPOINT);
    node.startTimer();
    // Drawn before the requests go out, so events already known appear without waiting for a
    // reply.
    this.drawEvents();
    askForAll();
  }

  override onRemove() {
    for (const item of this.events.values()) item.clear();
    // He has seen what the tide brought while he was here.
    Object.assign(voyage().getData(), { hasOpenedMainUI: false, isEventRefreshed: false });
    voyage().stopTimer();
  }

  override onResize() {
    const { UIPosX, WINDOW_WIDTH, WINDOW_HIGHT, UIPosYForFringe, iPhoneXOffset } = ScreenConfig;
    const view = this.View!;
    // Takes back the horizontal offset of the page, so that the sea starts at the window's edge.
    view.x = -UIPosX;
    view.setSize(WINDOW_WIDTH, WINDOW_HIGHT - UIPosYForFringe);
    this.ui.water.y = iPhoneXOffset;
    // Event places depend on the window's size and are worked out again. The player's ship is left
    // where the layout puts it.
    for (const [slot, item] of this.events) if (slot !== OWN_SLOT) place(item, slot);
    clock.callLater(this, this.updateEff);
  }

  private updateEff() {
    for (const item of this.events.values()) item.placeEffects(ScreenConfig.WINDOW_WIDTH);
  }

  private drawOwnShip() {
    this.events.get(OWN_SLOT)?.showOwnShip();
  }

  private drawEvents() {
    // Events with NO_SLOT have no place on the sea and are not drawn.
    const placed = voyage()
      .getData()
      .sailEvents.filter(({ pos }) => pos !== NO_SLOT);
    // Slots without an event are hidden first. Their items stay in the map, so itemAt can use them
    // again for a later event.
    for (const [slot, { view }] of this.events)
      if (slot !== OWN_SLOT && !placed.some(({ pos }) => pos + 1 === slot)) view.visible = false;
    for (const event of placed) {
      const item = this.itemAt(event.pos + 1);
      item.view.name = `event${event.id}`;
      place(item, event.pos + 1);
      item.showEvent(event);
    }
  }

  private itemAt(slot: number): SeaItem {
    let item = this.events.get(slot);
    if (!item) {
      const view = createView(PageOnePiece, 'SailEventItemCom');
      // The third argument makes the pivot the anchor as well, so place() sets the middle of the
      // view and not its corner.
      view.setPivot(0.5, 0.5, true);
      this.ui.sea.add(view);
      this.events.set(slot, (item = new SeaItem(view)));
    }
    return item;
  }

  private drawTimes() {
    // At zero or below, both the text and its plate disappear.
    const left = voyage().getData().cdEventRefresh;
    this.ui.time.text = left > 0 ? lang('117001', toDateTime(left)) : '';
    this.ui.timePlate.visible = left > 0;
    for (const item of this.events.values()) item.showTime();
  }

  private drawRedPoints() {
    const { records, tasks, treasure } = this.ui;
    const model = voyage().getData();
    this.drawOwnShip();
    records.m_n0.visible = model.hasNewRecord;
    tasks.m_n0.visible = model.taskHasRp;
    treasure.m_n0.visible = voyage().getRedPoint(PanelRedPoint.treasure);
    this.drawSecretOrder();
  }

  private drawSecretOrder() {
    this.ui.secret.visible = funcHasOpen(SECRET_ORDER);
    this.ui.secret.m_n0.visible = services.data.RPData.hasRP(SECRET_ORDER);
  }
}

/**
 * Scales the table's position from the design size to the window, each axis on its own. With a
 * design width of 720 and a window of 1080, an x of 100 becomes 150.
 */
function place({ view }: SeaItem, slot: number): void {
  const { WINDOW_WIDTH, WINDOW_HIGHT, WINDOW_DESIGN_WIDTH, WINDOW_DESIGN_HEIGHT } = ScreenConfig;
  const [x, y] = SailRobProtoMgr.Instance.getShipPos(slot);
  view.setPosition((x * WINDOW_WIDTH) / WINDOW_DESIGN_WIDTH, (y * WINDOW_HIGHT) / WINDOW_DESIGN_HEIGHT);
}
