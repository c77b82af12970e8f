/*
 * Runs a box whose free reward has to be taken before the wheel of eight can be drawn from. The
 * state lives in the data node and is read anew through `box()`, so the dialog itself keeps only
 * the slots and the animation. A button calls `ask`, the answer goes to `showPrize`, and that
 * turns the wheel if need be before it refreshes the view and opens the prize window. Leaving
 * early asks first and then gives up the rest.
 */
import { orders } from '../../../core/orders';
import { ResPath } from '../../../core/resPath';
import { ItemProtoManager, itemIconUrl } from '../../../data/config/itemProtoManager';
import { q_turntable_box_item } from '../../../data/config/itemTables';
import { TurntableDraw } from '../../../data/nodes/welfare/rotateBoxDataNode';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import type { View } from '../../../platform/kit/package';
import { ResMyPlayerInfoMsg } from '../../../protocol/player';
import { ReqTurntableBoxRewardMsg, type TurntableBox } from '../../../protocol/turntable';
import { askFirst } from '../../common/askFirst';
import { dialog } from '../../framework/dialog';
import { setPageTextTip } from '../../framework/icons/labels';
import { itemUIMask, Overlay } from '../../framework/icons/overlay';
import { layout } from '../../framework/layout';
import { openDialog } from '../../framework/openDialog';
import { RotateAnimation, RotateItem } from '../../framework/widgets/rotateAnimation';
import { PageBoxes } from '../../packages/PageBoxes';
import { drawGiftEntry } from './giftContents';

const Wheel = layout(PageBoxes, 'RotateRewardBox', {
  back: 'm_bg',
  name: 'm_title',
  tips: 'm_tips',
  leave: 'm_close',
  free: 'm_free',
  takeFree: 'm_freeButton',
  draw: 'm_button',
  stage: 'm_c1',
});
type Slot = View<(typeof PageBoxes)['components']['WheelSlot']>;

/**
 * The free reward takes index 0 and the wheel 1 to 8, so a slot's place in `pool` is its index
 * less one.
 */
const FREE_INDEX = 0;
const DRAWN = 2;
const TIPS_FROM_BOX = 61;

const node = () => services.data.RotateBoxNode;
const box = () => node().getData();

/** A box with a free reward, and eight more that are drawn one by one for a price. */
export class RotateRewardBoxDlg extends dialog(Wheel) {
  override readonly renewal = 'goesOn';
  private pool: readonly Slot[] = [];
  private highlight!: RotateAnimation;

  /** Whoever left before the answer wouldn't see the wheel turn. */
  protected override get locked(): boolean {
    // The message is built here only to ask `orders` about it; the sending is done in `ask`.
    const { turntableId } = box().data;
    return this.highlight.isPlaying || orders.isHandling(new ReqTurntableBoxRewardMsg({ turntableId }));
  }

  override initLogic() {
    const view = this.View as ReturnType<typeof Wheel.create>;
    const { takeFree, draw, leave } = this.ui;
    // The order matters: `refresh` and `showPrize` both find a reward's slot by its place in this
    // array.
    this.pool = ([0, 1, 2, 3, 4, 5, 6, 7] as const).map(place => view[`m_item${place}`]);
    this.highlight = new RotateAnimation(this.pool.map(slot => new RotateItem(slot)));
    takeFree.title = lang('getreward1');
    draw.m_form.selectedPage = 'cost';
    this.click(takeFree, () => this.ask(TurntableDraw.free));
    // Only the first entry of `consumes` is the price of the next draw. `slice` gives an empty
    // list when there is none, where reading the entry itself would fail.
    this.offers(draw, () => ({
      costs: box()
        .data.consumes.slice(0, 1)
        .map(({ itemId, itemNum }) => ({ id: itemId, num: itemNum })),
      priceField: draw.m_num,
      does: () => this.ask(TurntableDraw.wheel),
    }));
    this.click(leave, () => this.leave());
    // A login forgets the box, a new day doesn't.
    this.listen(ResMyPlayerInfoMsg, () => this.onHideSelf());
  }

  override onDisplay() {
    this.highlight.setInit();
    for (const slot of this.pool) slot.m_select.visible = false;
    this.refresh();
  }

  override onRemove() {
    // Keeps the wheel from turning on after the dialog is gone.
    this.highlight.stop();
  }

  override refresh() {
    const { back, name, tips, free, stage, draw } = this.ui;
    const { itemModelId, leftCnt, consumes } = box().data;
    const picture = q_turntable_box_item.find(itemModelId)?.q_bg;
    back.url = picture ? ResPath.CommonUIPath + picture + ResPath.FileType[1] : '';
    name.text = ItemProtoManager.Instance.getProto(itemModelId).q_name;
    setPageTextTip(tips, lang('15002', leftCnt));

    // Once the free reward is drawn, the stage changes to the paid page and the wheel's slots lose
    // their lock.
    const isBegun = box().getRewardByIndex(FREE_INDEX)?.state === DRAWN;
    stage.selectedPage = isBegun ? 'paid' : 'free';
    free.m_select.visible = !isBegun;
    drawSlot(free, FREE_INDEX, false);
    for (const [place, slot] of this.pool.entries()) drawSlot(slot, place + 1, !isBegun);

    // Without a price there is nothing to write on the button, so it is hidden and the rest is
    // skipped.
    const [price] = consumes;
    draw.visible = isBegun && !!price;
    if (!price) return;
    draw.m_costTitle.text = lang('15001', price.count);
    draw.m_costIcon.url = itemIconUrl(price.itemId);
    draw.m_num.text = String(price.itemNum);
  }

  private ask(kind: number) {
    // The id is read at the time of the tap. An answer without `addInfos` entries passes
    // undefined, which `showPrize` allows for.
    node().reqTurntableBoxReward(box().data.turntableId, kind, ({ addInfos }) => this.showPrize(addInfos[0]));
  }

  /**
   * The free reward, a missing prize and a dialog already closed skip the wheel and go straight to
   * `show`. Otherwise the wheel is started for place `index - 1`: a prize of index 5 is slot 4 of
   * `pool`.
   */
  private showPrize(prize: TurntableBox | undefined) {
    // Held back until the wheel has stopped, as this refresh marks the prize as claimed and would
    // give it away during the turn.
    const show = () => {
      this.refresh();
      if (prize) openDialog(Type.GetGiftTip, [{ itemModelId: prize.itemId, num: prize.itemNum }]);
    };
    // He may have left after all, when the answer took long.
    if (!prize || prize.index === FREE_INDEX || !this.hasParent) show();
    else this.highlight.start(prize.index - 1, box().getGotIndexs(prize.index), show);
  }

  private leave() {
    // With all rewards taken nothing can be lost, so no question is asked.
    if (box().isComplete()) {
      this.onHideSelf();
      return;
    }
    askFirst(lang('15003'), () => {
      node().reqTurntableBoxGiveUp();
      this.onHideSelf();
    });
  }
}

/**
 * A slot without a reward is drawn with id 0 and count 0. The lock goes before the claimed mark,
 * so a locked slot shows `done` whatever its state.
 */
function drawSlot({ m_item }: Slot, index: number, isLocked: boolean): void {
  const reward = box().getRewardByIndex(index);
  drawGiftEntry(m_item, [reward?.itemId ?? 0, reward?.itemNum ?? 0], TIPS_FROM_BOX);
  itemUIMask(m_item, isLocked ? Overlay.done : reward?.state === DRAWN ? Overlay.claimed : Overlay.none);
}
