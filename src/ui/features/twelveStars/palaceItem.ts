/*
 * Draws one level of the tower into a list item: road, palace or box, name, reward box and
 * assistant's seat. `drawPalace` derives the kind and the states once and hands what they need to
 * `drawBoxes` and `drawSeat`. Pictures that do not apply are set to empty, so that an item drawn
 * earlier for another level does not keep them.
 */
import { ResPath } from '../../../core/resPath';
import { LevelType, type StarLevel } from '../../../data/config/stars/twelveStarProtoManger';
import { AssistKey } from '../../../data/nodes/gods/assisGodsDataNode';
import { NO_LEVEL } from '../../../data/nodes/stars/starAutoFight';
import { BoxState } from '../../../data/nodes/stars/twelveStarsNode';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { warpColorStr } from '../../../framework/utils/markup';
import { drawGod, type Part, starPicture } from './parts';

type Item = Part<'PalaceItem'>;

const Kind = { palace: 0, bigBox: 1, door: 2 } as const;
const HEIGHT = { usual: 396, lowest: 526 } as const;

/** The big box of the normal tower becomes the way into the harder ones. */
export const isDoor = ({ q_id, q_lv_type }: StarLevel) =>
  q_lv_type === LevelType.normalBox && services.data.TwelveStarsNode.getBoxState(q_id) === BoxState.taken;

export const assistOf = (level: number) =>
  services.data.AssisGodsNode.getAssisGodsInfo(AssistKey.starZone).get(level);

/** One level of the tower, with the road to the next. */
export function drawPalace(item: Item, level: StarLevel, isTop: boolean, isLowest: boolean): void {
  const node = services.data.TwelveStarsNode;
  const { q_id: id, q_name, q_name_icon } = level;
  const { mLevel: current } = node;
  const isBig = node.isBigBox(id);
  const state = node.getBoxState(id);
  // A big box is grey while its state is `ahead`, another level while it lies above the current
  // one: at 5, level 6 is grey and 5 is not. With `NO_LEVEL` no palace is grey.
  const isGrey = isBig ? state === BoxState.ahead : current !== NO_LEVEL && id > current;
  const hasSmallBox = !!level.q_box_reward && !isBig;
  // The door is tested first, since its level may count as a big box as well.
  const kind = isDoor(level) ? Kind.door : isBig ? Kind.bigBox : Kind.palace;

  item.m_oddEven.selectedIndex = Number(id % 2 === 0);
  item.m_type.selectedIndex = kind;
  item.m_max.selectedIndex = Number(isTop);
  item.height = isLowest ? HEIGHT.lowest : HEIGHT.usual;

  item.m_n0.url = starPicture('shier_road.png');
  // The top level has no next one, so it shows a road only if it has a small box.
  item.m_n0.visible = !isTop || hasSmallBox;
  item.m_n6.url = starPicture('shier_road1.png');
  item.m_n6.visible = isTop && hasSmallBox;
  item.m_n7.url = kind === Kind.bigBox ? starPicture('shier_road3.png') : '';
  item.m_n11.url = kind === Kind.door ? starPicture('shier_road4.png') : '';

  item.m_n1.m_n0.url = starPicture(id === current ? 'shier_palace2.png' : 'shier_palace1.png');
  // Without an icon name the empty value itself becomes the url, so no path is built around it.
  item.m_n2.url = q_name_icon && `${ResPath.sysUrl}${q_name_icon}.png`;
  item.m_n3.visible = id === current && !isBig;
  item.m_n4.visible = !!q_name;
  item.m_n4.m_n0.visible = false;
  item.m_n4.m_n2.html = warpColorStr(isGrey ? '#9A9A9A' : '#FFFFFF', q_name);
  item.m_n9.m_n0.url = kind === Kind.door ? starPicture('shier_door.png') : '';
  item.m_n8.visible = kind === Kind.door && node.getBigBoxGetCnt(LevelType.normalBox) === 1;

  item.m_n5.visible = hasSmallBox;
  drawBoxes(item, level, isBig, state);
  drawSeat(item.m_n13, level, current);
}

function drawBoxes({ m_n5: small, m_n10: big }: Item, level: StarLevel, isBig: boolean, state: number) {
  const isOpen = state === BoxState.taken;
  small.m_n1.visible = big.m_n1.visible = state === BoxState.ready;
  small.m_n0.url = starPicture('shier_baoxiangdi.png');
  small.m_n2.url = `${ResPath.commUrl}rewardBox${isOpen ? 2 : 1}.png`;
  // The picture numbers for base, closed and open: a taken normal box draws shier_boxdi1 and
  // shier_box2, a taken one of another type shier_boxdi2 and shier_box4.
  const [base, closed, open] = level.q_lv_type === LevelType.normalBox ? [1, 1, 2] : [2, 3, 4];
  big.m_n0.url = isBig ? starPicture(`shier_boxdi${base}.png`) : '';
  big.m_n2.url = isBig ? starPicture(`shier_box${isOpen ? open : closed}.png`) : '';
}

function drawSeat(seat: Part<'AssistSeat'>, { q_id, q_support_robot }: StarLevel, current: number) {
  const chosen = services.data.AssisGodsNode.GetChoosedGod(assistOf(q_id));
  seat.visible = !!q_support_robot;
  seat.m_n0.url = starPicture('shier_tsdi.png');
  seat.m_n4.text = lang(676);
  seat.m_n3.visible = !!chosen;
  // Shown for a level already passed without a choice: with the current level 5, level 3 qualifies
  // and 5 itself does not.
  seat.m_n5.visible = !!q_support_robot && !chosen && q_id < current;
  // Once a god is chosen the seat takes no more clicks.
  seat.touchable = !chosen;
  if (chosen) drawGod(seat.m_n3, chosen);
}
