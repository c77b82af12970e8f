/*
 * Decides which items a tab of the bag holds and in which order. `itemsOfTab` filters the bag with
 * the tab's `holds`, then sorts by `getPriority`, highest first, and by the lower item id among
 * equals. Both steps look at the item's config row, so an item without one is only found in the
 * tab that has no `holds`.
 */
import { ARTIFACT, type Item, ItemType, pieceTypes, q_item } from '../../../data/config/itemTables';
import { getItemRedPoint } from '../../../data/nodes/bag/itemRedPoint';
import type { ItemInfo } from '../../../protocol/itemRecords';

const isArtifact = (item: Item) => item.q_type === ItemType.godEquipment && item.q_kind === ARTIFACT;
const isGear = (item: Item) => item.q_type === ItemType.godEquipment && item.q_kind !== ARTIFACT;
const isPiece = (item: Item) => pieceTypes.includes(item.q_type);
const isArm = (item: Item) => item.q_type === ItemType.arm;

/** The tabs of the bag: their picture, and what they hold. The first holds everything. */
export const bagTabs: readonly { icon: string; holds?: (item: Item) => boolean }[] = [
  { icon: 'beibao_quanbu' },
  { icon: 'beibao_tssuipian', holds: isPiece },
  {
    icon: 'shenqi_daoju',
    // Takes what the other tabs leave over, so an item type that none of them knows lands here.
    holds: item => !isPiece(item) && item.q_type !== ItemType.godEquipment && !isArm(item),
  },
  { icon: 'beibao_zhuangbei', holds: isGear },
  { icon: 'tianming_shenqi', holds: isArtifact },
  { icon: 'emblem_wz1', holds: isArm },
];

/** The items of a tab: first what the player can do something with. */
export function itemsOfTab(bag: readonly ItemInfo[], tab: number): ItemInfo[] {
  const { holds } = bagTabs[tab];
  const isHeld = ({ itemModelId }: ItemInfo) => {
    const item = q_item.find(itemModelId);
    return !holds || (!!item && holds(item));
  };
  return bag
    .filter(isHeld)
    .map(item => ({ item, priority: getPriority(item) }))
    .sort((a, b) => b.priority - a.priority || a.item.itemModelId - b.item.itemModelId)
    .map(({ item }) => item);
}

/**
 * The first check that fits wins: a piece with a red point gets 60 and not 50. Items without a
 * config row share 30 with the ordinary ones and so come before gear at 20, artifacts at 10 and
 * arms at 9.
 */
export function getPriority(held: ItemInfo): number {
  const item = q_item.find(held.itemModelId);
  if (!item) return 30;
  if (item.q_type === ItemType.idleIncome && item.q_property) return 70;
  if (getItemRedPoint(held)) return 60;
  if (item.q_type === ItemType.godPiece) return 50;
  if (item.q_type === ItemType.artifactPiece) return 40;
  if (isArtifact(item)) return 10;
  if (isGear(item)) return 20;
  return isArm(item) ? 9 : 30;
}
