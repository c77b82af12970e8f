/*
 * Draws a wheel of prizes, sends single and tenfold draws, and lets a light run to the prizes won.
 * The wheel widget brings both the prizes around the ring and the latest draw, whose stops are
 * indexes into that ring. After a draw is sent, the change message for this widget starts the run;
 * if that was missed, the next draw of the page starts it. WheelRun does the timing and calls back
 * to light cells and show the gains, while WheelBoxes handles the boxes below. The cells must
 * exist before the first draw, which fills them.
 */
import { ResPath } from '../../../../core/resPath';
import { itemIconUrl } from '../../../../data/config/itemProtoManager';
import { q_item } from '../../../../data/config/itemTables';
import { GlobalConst } from '../../../../framework/utils/globalConst';
import { lang } from '../../../../framework/utils/lang';
import { GetNumArray } from '../../../../framework/utils/text';
import { createView } from '../../../../platform/kit/build';
import type { Controller } from '../../../../platform/kit/controller';
import type { Loader } from '../../../../platform/kit/loader';
import type { DisplayNode } from '../../../../platform/node';
import type { TextField } from '../../../../platform/text/textField';
import { ResWidgetParamsChangeMsg, type WidgetInfo } from '../../../../protocol/activities';
import { type ActivityView, activityView } from '../../../common/activities/activityView';
import { widget } from '../../../common/activities/newActivityCom';
import { onTap } from '../../../framework/buttonEffects';
import { setIconQuality } from '../../../framework/icons/quality';
import { confirmDialog } from '../../../framework/utils/confirmations';
import { PageNewActivity } from '../../../packages/PageNewActivity';
import { changesOf, intoPicture, showRewardWindow } from '../parts';
import { WheelBoxes } from './wheelBoxes';
import { WheelRun } from './wheelRun';

const Own = { picture: 0, time: 1, free: 2, finished: 3, one: 4, ten: 5, wheel: 6, boxes: 7 } as const;
const WHEEL_MISSION = 2007;
/** Its first parameter is "number of the draw,stop,stop"; the others are the prizes around the ring. */
const WHEEL_WIDGET = 60;

/**
 * Left edges of the four columns; ROWS holds the top edges of the four rows.
 */
const COLUMNS = [28, 195, 361, 528];
const ROWS = [2, 153, 444, 594];
/** Ten times the row, and the column: clockwise from the upper left corner. */
const RING = [0, 1, 2, 3, 13, 23, 33, 32, 31, 30, 20, 10];
const m_RotaryItemBg_zi = 'hd_xyzp_wp_pic_zi';
const m_RotaryItemBg_huang = 'hd_xyzp_wp_pic_huang';
const ButtonPage = { price: 0, free: 1 } as const;

type Cell = ActivityView<'rotaryIconScaleAnimation'>;

interface DrawButton {
  button: DisplayNode & { m_c1: Controller; m_icon: Loader };
  price: TextField;
  free: TextField;
}

/** The lucky wheel: twelve prizes in a ring, and boxes for those who draw often. */
export class NewActivityBody_7 extends widget(activityView('body_7')) {
  private m_rotaryItemArr: Cell[] = [];
  /** Type, item and count, by ring position. */
  private m_rotaryDataArr: readonly number[][] = [];
  private boxes!: WheelBoxes;
  private readonly run = new WheelRun({
    cells: RING.length,
    // WheelRun knows only positions. A cell that is passed plays m_t0, and one where the light
    // stops plays m_t1.
    light: (position, isStop) =>
      isStop ? this._setTargetItemScale(position) : this._setRotaryItemScale(position),
    // The button goes at the last stop, but the mask stays until the gains are shown. A tap on it
    // in that time does nothing, because _fastBtn returns while the gains are waiting.
    onLastStop: () => {
      this.ui.m_fastBtn.visible = false;
    },
    showGains: stops => this.showGains(stops),
  });

  override initLogic() {
    const { m_down, m_fastBtn, m_fastMask } = this.ui;
    // The boxes are told apart by the index that goes with the click; they all share the key of
    // one widget.
    this.boxes = new WheelBoxes(m_down, index =>
      this.OnMisButtonClick(...this.keyOf(Own.boxes), true, index),
    );
    m_fastBtn.m_btnTxt.text = lang('102172');
    this.click(m_fastBtn, () => this.run._fastBtn());
    onTap(m_fastMask, () => this.run._fastBtn());
    this.listen(ResWidgetParamsChangeMsg, this._onRotaryCallBack);
    this._setRenderRotaryItem();
  }

  override onDisplay() {
    // The bar should stand at its value when the page appears, and move only on later changes.
    this.boxes.m_first_open = true;
  }

  override onResize() {
    this.fillPage();
  }

  override onRemove() {
    super.onRemove();
    this.boxes.stop();
    // Leaving in the middle of a run still shows what was won. Without a run this does nothing.
    this.run._onHappyGet();
  }

  draw() {
    const { m_bg, m_time, m_freeTxt, m_finishTxt, m_one, m_ten } = this.ui;
    this.walk({
      [Own.picture]: intoPicture(m_bg),
      [Own.time]: this.into(m_time),
      [Own.free]: this.into(m_freeTxt),
      [Own.finished]: this.into(m_finishTxt),
      [Own.one]: one =>
        this.drawButton({ button: m_one, price: m_one.m_oneValueTxt, free: m_one.m_oneFreeTxt }, one),
      [Own.ten]: one =>
        this.drawButton({ button: m_ten, price: m_ten.m_tenValueTxt, free: m_ten.m_tenFreeTxt }, one),
      [Own.wheel]: ({ params }) => {
        // The prizes are stored before a run may start, since the stops are looked up in this
        // array when the gains are shown.
        this.m_rotaryDataArr = params.slice(1).map(GetNumArray);
        for (const position of RING.keys()) this._setRotaryItemInfo(position);
        // He had left before the answer, or it was lost.
        if (this.node.takeDraw(this.activityId, params[0])) this.startRun(params[0]);
      },
      [Own.boxes]: ({ params }) => this.boxes.show(params),
    });
  }

  private _setRenderRotaryItem(): void {
    this.m_rotaryItemArr = RING.map((key, position) => {
      const cell = this.View!.add(createView(PageNewActivity, 'rotaryIconScaleAnimation'), 1);
      // A key splits into row and column: 23 is row 2 and column 3, so the cell stands at x 528
      // and y 444.
      const row = Math.floor(key / 10);
      // The top and bottom rows, corners included, have one background, and the four cells between
      // them at the sides have the other.
      const picture = row === 0 || row === ROWS.length - 1 ? m_RotaryItemBg_zi : m_RotaryItemBg_huang;
      cell.setPosition(COLUMNS[key % 10], ROWS[row]);
      // The whole wheel keeps to the middle of the page.
      cell.relation = { y: 0.5 };
      cell.m_rotaryItem.m_IconBg.url = `${ResPath.activityUrl}${picture}.png`;
      onTap(cell, () => {
        // Looked up at the time of the tap, so the handler stays right when a refresh brings other
        // prizes. Before the first data a tap does nothing.
        const prize = this.m_rotaryDataArr.at(position);
        if (prize) this.onItemClick(prize[1]);
      });
      return cell;
    });
    // No prizes are known yet, so this clears the cells.
    for (const position of RING.keys()) this._setRotaryItemInfo(position);
  }

  /**
   * Fills one cell from the prize at the same ring position. A missing prize, or an item that is
   * not in the table, leaves the name, icon and count empty and the quality at 0.
   */
  private _setRotaryItemInfo(position: number): void {
    const { m_Icon, m_Name } = this.m_rotaryItemArr[position].m_rotaryItem;
    const [, id, count] = this.m_rotaryDataArr[position] ?? [];
    const item = id ? q_item.find(id) : undefined;
    m_Name.text = item?.q_name ?? '';
    if (item) m_Name.strokeColor = GlobalConst.EquiptColor[item.q_quality];
    m_Icon.m_Icon.url = item ? itemIconUrl(id) : '';
    m_Icon.m_Txt.text = item ? String(count) : '';
    setIconQuality(m_Icon, item?.q_quality ?? 0);
  }

  private drawButton({ button, price, free }: DrawButton, { ctrlIndex, params }: WidgetInfo): void {
    const [title, , , itemId, count = 0] = this.GetButtonTitle(params);
    // The item decides which page the button shows, while the count decides below whether anything
    // is paid.
    button.m_c1.selectedIndex = itemId ? ButtonPage.price : ButtonPage.free;
    button.m_icon.url = itemId ? itemIconUrl(itemId) : '';
    price.text = String(count);
    free.text = title;
    // Only the single draw can be free and skip the question. The tenfold draw asks even when its
    // count is 0.
    const isFree = ctrlIndex === Own.one && count <= 0;
    // The offer is a function because the reason against it changes: a run may be turning, or a
    // reply may still be awaited.
    this.offers(button, () => ({
      whyNot: (this.run.m_rotarying || this.replyGuard.waits) && lang('wheelIsTurning'),
      costs: count > 0 ? [{ id: itemId, num: count }] : [],
      priceField: price,
      question: !isFree && (yes => confirmDialog(lang('102178', count), yes)),
      does: () => this.sendDraw(ctrlIndex),
    }));
  }

  private sendDraw(ctrlIndex: number): void {
    // The question may be answered after the page has gone.
    if (this.isDispose) return;
    // The callback runs when the reply arrives: it lets the next draw through and, for ten draws,
    // offers the way to skip the run.
    const isSent = this.OnMisButtonClick(...this.keyOf(ctrlIndex), true, -1, null, () => {
      this.replyGuard.end();
      if (ctrlIndex === Own.ten) this.showFastButton();
    });
    if (!isSent) return;
    // Another draw would light its stops before the prizes of this one have been shown.
    this.replyGuard.begin();
    // Hands over the draw text as it stands now, by which a later draw can be told from this one.
    this.node.beginDraw(this.activityId, this.lastDraw?.params[0]);
  }

  /** The run may begin after the reply has been heard. */
  private showFastButton(): void {
    this.nextFrame(() => {
      // If no run has begun by the next frame, both stay hidden.
      this.ui.m_fastBtn.visible = this.ui.m_fastMask.visible = this.run.m_rotarying;
    });
  }

  private _onRotaryCallBack(change: ResWidgetParamsChangeMsg): void {
    if (change.activityId !== this.activityId) return;
    const { lastDraw } = this;
    // Changes to other widgets of the activity must not start the wheel again.
    if (!changesOf(change, lastDraw?.widgetId).length) return;
    // The run starts right here, so the draw no longer counts as open.
    this.node.openDraws.delete(this.activityId);
    this.startRun(lastDraw!.params[0]);
  }

  /**
   * Searched anew on each access, so it gives the current data; undefined while the wheel widget
   * has not arrived.
   */
  private get lastDraw() {
    return this.missionsOf(WHEEL_MISSION)
      .flatMap(one => one.widgets)
      .find(({ type }) => type === WHEEL_WIDGET);
  }

  private startRun(draw: string): void {
    // The first number identifies the draw and is cut off: "7,3,11" runs to the stops 3 and 11.
    this.run._setStartRotaryData(GetNumArray(draw).slice(1));
  }

  private _setRotaryItemScale(position: number): void {
    this.select(position).m_t0.play();
  }

  private _setTargetItemScale(position: number): void {
    this.select(position).m_t1.play();
  }

  /**
   * Lights exactly one cell by hiding the selection of all others, then returns it for its
   * animation.
   */
  private select(position: number): Cell {
    for (const [i, cell] of this.m_rotaryItemArr.entries()) cell.m_select.visible = i === position;
    return this.m_rotaryItemArr[position];
  }

  private showGains(stops: readonly number[]): void {
    this.ui.m_fastBtn.visible = this.ui.m_fastMask.visible = false;
    // A stop without a known prize is left out of the window.
    const prizes = stops.map(stop => this.m_rotaryDataArr[stop]).filter(Boolean);
    showRewardWindow(prizes.map(([, itemModelId, num]) => ({ itemModelId, num })));
  }
}
