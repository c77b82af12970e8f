/*
 * Turns private chat lines into JSON text in the device's storage and back. On the way out
 * `storedLine` flattens a line, its roles and its items into plain values; on the way in `lineOf`
 * builds the protocol objects again, together with the views of sender and receiver that
 * `PrivateChats` reads. The stored type is inferred from `storedLine`, so a field changed there
 * has to be followed in `lineOf`.
 */
import { H5Console } from '../../../framework/h5Console';
import { type LongParts, toLongParts } from '../../../framework/long';
import { defString, toNumber } from '../../../framework/utils/text';
import { storage } from '../../../platform/storage';
import { ChatInfoBean, GoodsInfoRes } from '../../../protocol/chat';
import { ItemInfo } from '../../../protocol/itemRecords';
import { RoleSimpleAttributeBean, RoleSimpleBean } from '../../../protocol/roleRecords';
import type { ChatEntry } from './chatChannel';
import { RoleInfo } from './roleInfo';

// Private lines as the device keeps them. An id stands there as a decimal text, and as its two halves, which count where
// the text is missing.

type StoredLine = ReturnType<typeof storedLine>;

/**
 * Writing and reading both go through this list, so a name added here is kept and restored alike.
 * The item's own id is a bigint and goes through `idOf` instead.
 */
const ITEM_NUMBERS = [
  'itemModelId',
  'num',
  'packageId',
  'gridId',
  'intensify',
  'lostTime',
  'fightPower',
] as const;

/**
 * An empty list removes the key, or conversations that were deleted down to the last would come
 * back at the next load. A failure is only logged: `PrivateChats` has reset its mark by then and
 * writes again only after another change.
 */
export function writeHistory(key: string, lines: readonly ChatEntry[]): void {
  try {
    if (lines.length) storage.store.setItem(key, JSON.stringify(lines.map(storedLine)));
    else storage.store.removeItem(key);
  } catch (error) {
    H5Console.log(`本地保存聊天信息错误：${error}`);
  }
}

/** What can't be read is thrown away whole. */
export function readHistory(key: string): ChatEntry[] {
  try {
    return (JSON.parse(storage.store.getItem(key) || '[]') as StoredLine[]).map(lineOf);
  } catch (error) {
    H5Console.log(`本地聊天信息解析错误：${error}`);
    // Otherwise the same text would fail again at every load.
    storage.store.removeItem(key);
    return [];
  }
}

/**
 * `>>> 0` reads the low half as unsigned. High 1 and low -1 give 4294967296 | 4294967295 =
 * 8589934591, whereas a bare -1n would set all upper bits and give -1. A text that is no integer
 * throws, which ends in `readHistory`.
 */
const idOf = (text: string | undefined, halves: LongParts): bigint =>
  text ? BigInt(text) : (BigInt(halves.high) << 32n) | BigInt(halves.low >>> 0);

const itemNumbers = (item: Partial<Record<(typeof ITEM_NUMBERS)[number], unknown>>) =>
  Object.fromEntries(ITEM_NUMBERS.map(name => [name, toNumber(item[name])])) as Record<
    (typeof ITEM_NUMBERS)[number],
    number
  >;

/**
 * `JSON.stringify` throws on a bigint, hence the text and the halves.
 */
const storedRole = ({ roleId, serverId, attributes }: RoleSimpleBean) => ({
  roleIdStr: String(roleId),
  roleId: toLongParts(roleId),
  serverId,
  attributes: attributes.map(({ type, value }) => ({ type, value })),
});

const roleOf = ({ roleIdStr, roleId, serverId, attributes }: ReturnType<typeof storedRole>) =>
  new RoleSimpleBean({
    roleId: idOf(roleIdStr, roleId),
    serverId: toNumber(serverId),
    attributes: attributes.map(
      ({ type, value }) => new RoleSimpleAttributeBean({ type: toNumber(type), value: defString(value) }),
    ),
  });

/**
 * Of the reds only the first one's id is kept, and only where `redPeaketIdStr` isn't set already.
 * `chattype` is left out, since `PrivateChats.add` sets it again.
 */
function storedLine(line: ChatEntry) {
  return {
    cidStr: String(line.cid),
    cid: toLongParts(line.cid),
    sender: line.sender.map(storedRole),
    receiver: line.receiver.map(storedRole),
    condition: line.condition,
    other: line.other.map(({ queryType, index, ItemInfo: item }) => ({
      queryType,
      index,
      ItemInfo: { itemIdStr: String(item.itemId), itemId: toLongParts(item.itemId), ...itemNumbers(item) },
    })),
    time: line.time,
    tranFlag: line.tranFlag ?? 0,
    redPeaketIdStr: line.redPeaketIdStr ?? defString(line.reds[0]?.redId),
  };
}

/**
 * A sender is required because `Sender` is made from the first one, and `PrivateChats.add` finds
 * the other side by it. A missing receiver is allowed and leaves `Receiver` undefined.
 */
function lineOf(stored: StoredLine): ChatEntry {
  if (!stored.sender.length) throw new Error('a line without a sender');
  const line: ChatEntry = new ChatInfoBean({
    cid: idOf(stored.cidStr, stored.cid),
    sender: stored.sender.map(roleOf),
    receiver: (stored.receiver ?? []).map(roleOf),
    condition: defString(stored.condition),
    other: (stored.other ?? []).map(
      ({ queryType, index, ItemInfo: item }) =>
        new GoodsInfoRes({
          queryType: toNumber(queryType),
          index: toNumber(index),
          ItemInfo: new ItemInfo({ itemId: idOf(item.itemIdStr, item.itemId), ...itemNumbers(item) }),
        }),
    ),
    time: toNumber(stored.time),
  });
  // Taken from the id just built, so it is right also where only the halves were stored.
  line.cidStr = String(line.cid);
  line.tranFlag = toNumber(stored.tranFlag);
  line.redPeaketIdStr = defString(stored.redPeaketIdStr);
  line.Sender = new RoleInfo(line.sender[0]);
  line.Receiver = line.receiver[0] && new RoleInfo(line.receiver[0]);
  return line;
}
