/*
 * Runs the dialog in which the player turns the cells of a map, peeks at its picture with the eye
 * and gets a box for the full set of pieces. Opening it requests the treasure info; one message
 * then redraws the whole map and another shows the result of a single turn. What has been found is
 * read from the voyage data each time, while the dialog keeps the cards, the map's id and a few
 * flags. Once the last piece is in, a box flies to the middle and tryBox offers the reward, after
 * which the cards are covered and the map is redrawn.
 */
import { sysPicture } from '../../../core/resPath';
import { UI3DScene } from '../../../d3/ui/ui3DScene';
import { costsOf } from '../../../data/config/gods/costs';
import { inBag, itemIconUrl } from '../../../data/config/itemProtoManager';
import {
  MAP_BOX,
  MAP_CELLS,
  q_voyage_map,
  SailRobProtoMgr,
} from '../../../data/config/voyage/sailRobProtoMgr';
import { NO_PIECE } from '../../../data/nodes/voyage/sailRecords';
import { SailRobModel } from '../../../data/nodes/voyage/sailRobModel';
import { voyage } from '../../../data/nodes/voyage/sailRobUtils';
import { thisPlayer } from '../../../framework/ofPlayer';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { lang } from '../../../framework/utils/lang';
import { inColor, UBB2HTML } from '../../../framework/utils/markup';
import { getWidth } from '../../../framework/utils/measure';
import { GetNumArray } from '../../../framework/utils/text';
import { clock } from '../../../platform/clock';
import type { ResUWTurnTreasureMsg } from '../../../protocol/voyage';
import { dialog } from '../../framework/dialog';
import { drawByMeans } from '../../framework/drawnByMeans';
import { layout } from '../../framework/layout';
import { takeUp } from '../../framework/offers';
import { GetItemTips } from '../../framework/tips/getItemTips';
import { priceColour } from '../../framework/utils/itemTexts';
import { opBoxReward } from '../../framework/utils/uiOpeners';
import { PageOnePiece } from '../../packages/PageOnePiece';
import { BoxMoveAnimation } from './boxMoveAnimation';
import { CardState, TreasureCard, TURN_TIME } from './treasureCard';

const View = layout(PageOnePiece, 'TreasureDlgCom', {
  frame: 'm_n0',
  eye: 'm_n1',
  cost: 'm_n4',
  grid: 'm_n5',
  progress: 'm_n6',
  label: 'm_n7',
});

const Time = { gate: 500, effect: 200, item: 1000, eye: 1000, flight: 800 } as const;
const EFFECT_GRID = { x: 64, y: -220, stepX: 175, stepY: 183, columns: 4 } as const;
const BOX_RISE = 76;

const tables = SailRobProtoMgr.Instance;
/**
 * Entries marked NO_PIECE are left out, so the length of this list is the progress. Without
 * treasure info the list is empty.
 */
const pieces = () =>
  voyage()
    .getTreasureInfo()
    ?.posInfos.filter(({ image }) => image !== NO_PIECE) ?? [];
const isFound = (cell: number) => pieces().some(({ pos }) => pos === cell);
/**
 * Needs both an unclaimed reward, which is 0 here, and a piece for every cell. Without treasure
 * info it is false, as undefined is not 0.
 */
const isBoxDue = () => voyage().getTreasureInfo()?.reward === 0 && pieces().length >= MAP_CELLS;
const pictureOf = (mapId: number, cell: number) => {
  // Cells count from 1, but the table is asked for names from 0, so cell 1 asks for name 0.
  const folder = tables.get_map_path(mapId);
  return folder ? folder + tables.get_map_name(cell - 1) : '';
};

/** The treasure map: the player turns its cells until he has found all pieces, and gets its box. */
export class TreasureDlg extends dialog(View) {
  /** By cell, from 1. */
  private readonly m_items = new Map<number, TreasureCard>();
  /**
   * Falls for 500 ms after an accepted tap, so quick taps on several cells start a single turn.
   */
  private m_isCanFlip = true;
  /** While the box is offered, the next map waits. */
  private m_isBestReward = false;
  private m_isSee = false;
  private m_mapId = 0;
  private flight!: BoxMoveAnimation;
  private scene?: UI3DScene;

  override initLogic() {
    this.title = lang('117002');
    this.ui.label.text = lang('117029');
    this.flight = new BoxMoveAnimation(this.View!);
    this.click(this.ui.eye, () => {
      this.peek(!this.m_isSee);
      // Drops the countdown of an earlier tap; otherwise it would end the new peek before its full
      // second is over.
      clock.clear(this, this.endPeek);
      this.later(Time.eye, this.endPeek);
    });
    this.listen(SailRobModel.MSG_UPDATE_TREASURE_INFO, this.redraw);
    this.listen(SailRobModel.MSG_UPDATE_TREASURE_PIECE, this.onTurned);
  }

  override onDisplay() {
    this.m_isCanFlip = true;
    // Hidden until drawCards fills it, so that a map from an earlier opening isn't shown while the
    // info is on its way.
    this.ui.grid.visible = false;
    this.m_isBestReward = false;
    voyage().reqTreasureInfo();
  }

  override onRemove() {
    this.dropCards();
    this.scene?.clearEffect();
    if (this.flight.isPlaying()) this.flight.stop();
  }

  private get map() {
    return q_voyage_map.get(this.m_mapId);
  }

  private redraw() {
    this.m_mapId = voyage().getTreasureInfo()?.mId ?? 0;
    if (this.m_mapId <= 0) return;
    if (!this.m_isBestReward) {
      this.setEye(false);
      this.drawProgress();
      this.drawCost();
      this.drawCards();
    }
    // Runs on every update with a valid map, so a full map whose box was not taken offers it as
    // soon as the dialog is opened again.
    this.tryBox();
  }

  private drawCards() {
    this.dropCards();
    this.ui.grid.visible = true;
    for (let cell = 1; cell <= MAP_CELLS; cell++) {
      // The grid's children count from 0, so cell 1 draws on m_n0. The cast only gives the
      // computed name a type that the grid knows.
      const view = this.ui.grid[`m_n${cell - 1}` as 'm_n0'];
      const card = new TreasureCard(view, tapped => this.turn(tapped));
      card.setIndex(cell);
      card.setInfo(pictureOf(this.m_mapId, cell));
      card.setState(isFound(cell) ? CardState.uncovered : CardState.covered);
      this.m_items.set(cell, card);
    }
  }

  private dropCards() {
    // The tweens run on the grid's views, which are used again by the next cards. An old turn left
    // running would go on moving a view that now belongs to another card.
    for (const card of this.m_items.values()) card.clearTween();
    this.m_items.clear();
  }

  private drawProgress() {
    const found = inColor(GlobalConst.GREEN, pieces().length);
    this.ui.progress.html = UBB2HTML(`${this.map?.q_name ?? ''}（${found}/${MAP_CELLS}）`);
  }

  private drawCost() {
    const { map, ui } = this;
    const { m_icon: icon, m_title: title } = ui.cost;
    const [id, num] = GetNumArray(map?.q_cost);
    ui.cost.visible = !!id;
    if (!id) return;
    icon.url = itemIconUrl(id);
    drawByMeans(ui.cost, () => {
      const count = inColor(priceColour({ id, num }, GlobalConst.GREEN), inBag(id));
      title.width = getWidth(title, UBB2HTML(`${count}/${num}`));
    });
  }

  // turning

  private turn(cell: number) {
    const card = this.m_items.get(cell);
    if (!card || card.isPlaying || !this.m_isCanFlip) return;
    // With the box due, a tap on any cell leads to the box instead of a turn. While the box is in
    // flight the tap does nothing, since the flight calls tryBox itself when it ends.
    if (isBoxDue()) {
      if (!this.flight.isPlaying()) this.tryBox();
      return;
    }
    this.m_isCanFlip = false;
    this.later(Time.gate, () => {
      this.m_isCanFlip = true;
    });
    takeUp(() => ({
      costs: costsOf(this.map?.q_cost),
      // Tested when the offer is carried out: a card that is open by then, found or shown by the
      // eye, sends no request.
      does: () => card.isFlipped || voyage().reqTurnTreasure(cell, tellFound),
    }));
  }

  private onTurned({ mId, posInfo: { pos, image }, items }: ResUWTurnTreasureMsg) {
    const card = this.m_items.get(pos);
    // What the server has told must show, also on a card that the eye is turning.
    card?.clearTween();
    if (card && image === NO_PIECE) this.showItem(card, items[0], pictureOf(mId, pos));
    else if (card) {
      // The delay of 200 ms equals TURN_TIME, so the effect meets the opened card. The effect's
      // grid counts from 0, hence pos - 1.
      this.later(Time.effect, () => this.sparkle(pos - 1));
      card.setInfo(pictureOf(mId, pos));
      card.onBackFlip();
    }
    this.drawCost();
    this.drawProgress();
    // The voyage data is asked again after this turn, so the flight starts from the card that
    // completed the map.
    if (card && isBoxDue()) this.flyBox(card);
  }

  private showItem(card: TreasureCard, found: string | undefined, mapPicture: string) {
    // The second number is the item's id; the first is its type, as tellFound reads it.
    const [, item] = GetNumArray(found);
    // An item without an icon leaves the picture on the card as it was.
    if (itemIconUrl(item)) card.setInfo(itemIconUrl(item));
    card.onBackFlip(() => {
      this.later(Time.item, () => {
        // The eye may be turning the card when the second is over, and onFrontFlip would then be
        // refused. The map's picture returns only after the card is covered, so the change isn't
        // seen.
        card.clearTween();
        card.onFrontFlip(() => card.setInfo(mapPicture));
      });
    });
  }

  private sparkle(index: number) {
    const { x, y, stepX, stepY, columns } = EFFECT_GRID;
    // Index 5 stands in column 1 of row 1, which gives x = 64 + 175 = 239 and y = -220 + 183 =
    // -37.
    const place = { x: x + stepX * (index % columns), y: y + stepY * Math.floor(index / columns) };
    // Created with the first effect and kept for later ones; onRemove clears its effect but not
    // the scene.
    this.scene ??= new UI3DScene(this.ui.grid);
    this.scene.loadEffectAtSprite('UIEffect_voyage_flop', this.ui.grid, place);
  }

  // the eye

  private setEye(isOn: boolean) {
    this.m_isSee = isOn;
    this.ui.eye.url = sysPicture(isOn ? 'gvg_icon_see' : 'gvg_icon_nosee');
  }

  private peek(isOn: boolean) {
    this.setEye(isOn);
    for (const [cell, card] of this.m_items) {
      if (isFound(cell)) continue;
      // A turn that is passed over would leave the card open for good.
      card.clearTween();
      // The card may still carry the icon of an item from showItem, so the map's picture is put
      // back before it is shown.
      card.setInfo(pictureOf(this.m_mapId, cell));
      if (isOn) card.onBackFlip();
      else card.onFrontFlip();
    }
  }

  private endPeek() {
    // The player may have closed the eye himself before the countdown ended.
    if (this.m_isSee) this.peek(false);
  }

  // the box

  private flyBox({ item }: TreasureCard) {
    const { flight } = this;
    const { grid } = this.ui;
    flight.setBox();
    // A card's position is relative to the grid, so the grid's own position is added to it.
    flight.setBoxStartPos(grid.x + item.x - item.width / 2, grid.y + item.y);
    flight.setBoxStartScale(0);
    flight.setBoxEndPos(this.View!.width / 2, this.View!.height / 2 - BOX_RISE);
    flight.setBoxEndScale(1);
    flight.addComplete(() => this.tryBox());
    flight.start(Time.flight);
  }

  private tryBox() {
    if (!isBoxDue()) return;
    this.m_isBestReward = true;
    opBoxReward(MAP_BOX, () => {
      // Has to fall before the redraw below, which would otherwise skip the drawing and leave the
      // finished map standing.
      this.m_isBestReward = false;
      // It was left closed: a tap on the map offers it again.
      if (isBoxDue()) return;
      // All cards turn together, and only the last cell's card carries the redraw, so the map is
      // rebuilt once and not once per card.
      for (const [cell, card] of this.m_items)
        card.onFrontFlip(cell === MAP_CELLS ? () => this.redraw() : undefined);
    });
  }
}

/** When the card has turned, though the map may be closed by then. */
function tellFound({ items: [found] }: ResUWTurnTreasureMsg): void {
  // The numbers arrive as type, item, count, while the tips take item, count, type: 1, 500, 3 is
  // passed on as 500, 3, 1. The timer belongs to the player and not to the dialog.
  const [type, item, count] = GetNumArray(found);
  if (item) clock.once(TURN_TIME, thisPlayer, () => GetItemTips.Instance.setItemArr([[item, count, type]]));
}
