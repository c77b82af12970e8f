import { ItemProtoManager } from '../../../data/config/itemProtoManager';
import { ARTIFACT, type Item, ItemType, pieceTypes } from '../../../data/config/itemTables';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { ItemInfo } from '../../../protocol/itemRecords';
import { ReqUseItemMsg } from '../../../protocol/items';
import { openAnyDialog, openDialog } from '../openDialog';
import type { ArgsOfDialog, DialogOpening } from '../screenArgs';

// Which dialog tells about an item, by what the item is and where the player tapped it.

/** From where an item's dialog is opened. Any other number stands for a view from elsewhere. */
export const ItemOrigin = { bag: 4, hero: 5, artifact: 6 } as const;

/** The pages whose names `getItemDialogShow` knows. The player is never sent away from a shop. */
export type ItemPage = 'BagPage' | 'GodPage' | 'shop' | 'Change';

/** What the player wants to do with an item of his bag. */
export interface ItemUse {
  num: number;
  itemId: bigint;
  itemMid: number;
}

interface ItemShowing {
  callback?: ((...answer: never[]) => void) | null;
  /** What the item's dialog needs to know besides, such as the hero who wears it. */
  extra?: readonly unknown[];
  showGetWays?: boolean;
}

/** Types of items that are used from the bag, and of those that are worn. */
const usable: readonly number[] = [5, 7, 16, 20, 21, 25, 26];
const fashion: readonly number[] = [9, 11];
/** What the player has of these changes without a word from the bag. */
const countedAnew: readonly number[] = [-1, -2, -5, -6, -7, -8, -9, -12, -13];

export function getItemDialogShow00(
  record: Readonly<ItemInfo>,
  { origin = 0, callback = null, extra = [], showGetWays = true }: ItemShowing & { origin?: number } = {},
): void {
  const { item, args } = present(record);
  const [type, shown] = dialogFor(item, args, origin, extra, showGetWays);
  const usesItself = type === DialogWindowType.UseItemDialog;
  openAnyDialog(type, shown, {
    others: origin,
    callback: callback ?? (usesItself ? _onItemUse : null),
    showGetWays,
  });
}

const originOfPage: Partial<Record<ItemPage, number>> = { BagPage: ItemOrigin.bag, GodPage: ItemOrigin.hero };

/** The same by the page on which the item was tapped. */
export function getItemDialogShow(
  record: Readonly<ItemInfo>,
  page: ItemPage | null = null,
  { showGetWays = true, ...showing }: ItemShowing = {},
): void {
  const origin = page ? originOfPage[page] : undefined;
  getItemDialogShow00(record, { ...showing, origin, showGetWays: showGetWays && page !== 'shop' });
}

/** The dialog keeps a record of its own: the one that the item manager hands out is filled anew by its next answer. */
function present(record: Readonly<ItemInfo>): { item: Item | undefined; args: ItemInfo } {
  const items = ItemProtoManager.Instance;
  const args = new ItemInfo(record);
  if (countedAnew.includes(args.itemModelId)) args.num = items.getBagNumByMid(args.itemModelId);
  return { item: items.getProto(args.itemModelId), args };
}

function dialogFor(
  item: Item | undefined,
  record: ItemInfo,
  origin: number,
  [first, second]: readonly unknown[],
  showGetWays: boolean,
): DialogOpening {
  const type = Number(item?.q_type);
  const inBag = origin === ItemOrigin.bag;
  const ofHero = origin === ItemOrigin.hero;
  const { itemModelId, itemId } = record;
  if (type === ItemType.godEquipment) {
    const isArtifact = Number(item?.q_kind) === ARTIFACT;
    const place = ofHero ? 1 : isArtifact && origin === ItemOrigin.artifact ? 3 : 2;
    const dialog = isArtifact ? DialogWindowType.GodArtifacetTips : DialogWindowType.GodEquipTips;
    return [dialog, inBag ? [0, record] : [place, record, first]];
  }
  if (type === ItemType.arm) {
    const arm = [showGetWays ? 1 : 0, itemModelId, itemId] as const;
    return [DialogWindowType.GodArmInfoDlg, ofHero ? [2, ...arm, first, second] : [inBag ? 1 : 0, ...arm]];
  }
  if (inBag) {
    if (usable.includes(type)) return [DialogWindowType.UseItemDialog, record];
    if (pieceTypes.includes(type)) return [DialogWindowType.DebrisComposeDlg, itemModelId];
    if (fashion.includes(type)) return [DialogWindowType.WearFashionTips, record];
  }
  return [DialogWindowType.ItemInfoShowTips, record];
}

/** Uses an item of the bag. Boxes whose content can be chosen ask for the choice first. */
export function _onItemUse({ num, itemId, itemMid }: ItemUse): void {
  const type = ItemProtoManager.Instance.getProto(itemMid)?.q_type;
  const cb = (id: bigint, _: unknown, choice: readonly number[]) => _sendItemUseResult(id, num, choice);
  const args = { itemId, itemMid, num, cb };
  if (type === ItemType.rewardChoice) openDialog(DialogWindowType.OptionalGiftDialog, args);
  else if (type === ItemType.godChoice) openDialog(DialogWindowType.GodOptionalGiftDlg, args);
  else _sendItemUseResult(itemId, num);
}

export function _sendItemUseResult(itemId: bigint, num: number, choice?: readonly number[] | null): void {
  MsgDispatcher.Instance.sendNetData(new ReqUseItemMsg({ itemId, num, params: [...(choice ?? [])] }));
}

/** Tells what a box of type 21 may hold. */
export function openItemRandomDlg(item: Item): void {
  openDialog(DialogWindowType.ItemRandomPreDlg, [item]);
}

/** Shows rewards that can be had. Without a title the dialog has its own. */
export function openItemsPreviewDlg(
  title: string | null,
  rewards: ArgsOfDialog<typeof DialogWindowType.ItemsPreviewDlg>[1],
): void {
  openDialog(DialogWindowType.ItemsPreviewDlg, [title, rewards]);
}
