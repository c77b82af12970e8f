/*
 * Draws the voyage's layered ship, the lists of what a part costs or yields, and rows of goods
 * amounts. setShipTexture picks a loader for each part through the order of one array and fills it
 * with the picture for the part's level; showDialogShip puts a caption on top of that. The part
 * lists take their numbers from config text, pair them with items where needed, and leave the
 * drawing of each cell to onItemRender.
 */
import { commonPicture } from '../../../core/resPath';
import type { UI3DScene } from '../../../d3/ui/ui3DScene';
import { inBag, itemIconUrl } from '../../../data/config/itemProtoManager';
import {
  type AnyShipPart,
  EShipPartType,
  levelOfPart,
  SailGoods,
  SailRobProtoMgr,
} from '../../../data/config/voyage/sailRobProtoMgr';
import { services } from '../../../framework/services';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { lang } from '../../../framework/utils/lang';
import { inColor, inGreen, UBB2HTML } from '../../../framework/utils/markup';
import { getWidth } from '../../../framework/utils/measure';
import { LvStr, numberPairs } from '../../../framework/utils/text';
import type { List } from '../../../platform/kit/list';
import type { Loader } from '../../../platform/kit/loader';
import type { View } from '../../../platform/kit/package';
import type { PageOnePiece } from '../../packages/PageOnePiece';

// How the voyage's screens draw ships, boxes and amounts.

type Components = (typeof PageOnePiece)['components'];
/**
 * Ties a component's name to the type of its view, so a misspelt name or child fails at compile
 * time.
 */
export type Part<Name extends keyof Components> = View<Components[Name]>;
type Field = 'q_upgrade' | 'q_param1' | 'q_pursuit_consume';

const tables = SailRobProtoMgr.Instance;
const { DEEP_GREEN, DEEP_RED, WHITE } = GlobalConst;
const { HEAD, PADDLE, DEPOT, SAIL, CANNON, BODY } = EShipPartType;
/**
 * The order is the mapping: a type's place here selects the loader at the same place in
 * getGLoader. CANNON stands at index 4 and so draws on m_n4.
 */
const LAYERS = [BODY, DEPOT, PADDLE, SAIL, CANNON, HEAD] as readonly number[];
/** Their values are wood and pearls. */
const COUNT_GOODS = [PADDLE, DEPOT, CANNON, BODY] as readonly number[];

export const voyagePicture = (name: string) => commonPicture(`voyage/${name}.png`);

export function getGLoader(ship: Part<'ShipCom'>, type: number): Loader | undefined {
  // A type that is not in LAYERS gives index -1, which reads as undefined, so callers have to
  // check the result.
  return [ship.m_n0, ship.m_n1, ship.m_n2, ship.m_n3, ship.m_n4, ship.m_n5][LAYERS.indexOf(type)];
}

/** The effect comes with the cannon. Without a name the one that runs is kept. */
export function setShipTexture(
  ship: Part<'ShipCom'>,
  scene: UI3DScene | undefined,
  place: { x: number; y: number },
  parts: Iterable<AnyShipPart>,
  effect: string,
  onLoaded?: Parameters<UI3DScene['loadEffectAtSprite']>[4],
): void {
  for (const part of parts) {
    const loader = getGLoader(ship, part.type);
    if (!loader) continue;
    // Only the layers of the passed parts are written. A layer whose part is not in the list keeps
    // the picture it had.
    loader.url = tables.get_part_texture(part.type, levelOfPart(part)) ?? '';
    if (part.type !== CANNON || !scene || !effect) continue;
    scene.clearEffect();
    // The scale is passed as the numbers the ship has at this moment, so scale the ship before
    // calling this.
    scene.loadEffectAtSprite(effect, ship.m_n6, place, { x: ship.scaleX, y: ship.scaleY, z: 1 }, onLoaded);
  }
}

/** The large ship of a dialog, with its level and name. */
export function showDialogShip(
  { ship, caption }: { ship: Part<'ShipCom'>; caption: { text: string } },
  scene: UI3DScene,
  parts: readonly AnyShipPart[],
  loadsEffect: boolean,
): void {
  const level = tables.getShipLevel(parts);
  // Below 0 nobody has told the parts yet.
  caption.text = level < 0 ? '' : `${LvStr}${level} ${tables.getShipName(parts)}`;
  // The dialog stands in the middle of a taller screen already.
  setShipTexture(ship, scene, { x: 109, y: 272 }, parts, loadsEffect ? 'UIEffect_voyage_ship_02' : '');
}

/** Lists a field of the player's own part at its level. */
export function setItemList(
  type: number,
  list: List<Part<'Amount'>>,
  field: 'q_upgrade' | 'q_param1',
  fontSize = 20,
  fitsWidth = false,
): void {
  const values = numberPairs(services.data.sailRob.getShipPart(type)?.info?.[field]);
  const areGoods = field === 'q_param1' && COUNT_GOODS.includes(type);
  const goods = Object.values(SailGoods);
  // For counted goods the first number of a pair is the amount, and the item comes from the
  // position: the amounts 30 and 5 become [goods[0], 30] and [goods[1], 5]. Pairs beyond the known
  // goods are cut off.
  const entries = areGoods ? values.slice(0, goods.length).map(([amount], i) => [goods[i], amount]) : values;
  list.itemRenderer = (index, cell) => onItemRender(type, field, fontSize, fitsWidth, entries, index, cell);
  list.numItems = entries.length;
}

export function onItemRender(
  type: number,
  field: Field,
  fontSize: number,
  fitsWidth: boolean,
  entries: readonly (readonly number[])[],
  index: number,
  cell: Part<'Amount'>,
): void {
  // Both can end the drawing early: a cell that is gone, or an index for which this list has no
  // entry.
  if (cell.disposed || !entries[index]) return;
  const [item, amount] = entries[index];
  const held = inBag(item);
  // All three texts are built before one is picked by field. With 3 held and 5 needed, an upgrade
  // reads 3/5 with the 3 in red; holding exactly 5 counts as enough.
  const text = UBB2HTML(
    {
      q_upgrade: `${inColor(held < amount ? DEEP_RED : DEEP_GREEN, held)}/${amount}`,
      q_param1: type === PADDLE ? inGreen(lang('eachMinute', amount)) : String(amount),
      q_pursuit_consume: inColor(held < amount ? DEEP_RED : WHITE, amount),
    }[field],
  );
  cell.m_icon.url = itemIconUrl(item);
  // Set before the measuring below, since the width of a text depends on its font size.
  cell.m_title.fontSize = fontSize;
  if (fitsWidth) cell.m_title.width = getWidth(cell.m_title, text);
  else cell.m_title.html = text;
}

/** Wood and pearls, as they are. */
export function showAmounts(
  list: List<Part<'Amount'>>,
  amounts: readonly (string | number)[],
  width?: number,
) {
  const goods = Object.values(SailGoods);
  list.itemRenderer = (index, cell) => {
    cell.m_icon.url = itemIconUrl(goods[index]);
    cell.m_title.fontSize = 22;
    cell.m_title.html = String(amounts[index]);
    if (width) cell.width = width;
  };
  // The shorter list sets the number of cells, so neither lookup in the renderer runs past its
  // end: three amounts for two goods draw two cells.
  list.numItems = Math.min(amounts.length, goods.length);
}
