import { numberPairs } from '../../framework/utils/text';
import type { ItemInfo } from '../../protocol/itemRecords';
import { held } from '../config/gods/costs';
import { GodArmProtoMgr, type q_godemblem_baptism } from '../config/gods/godArmProtoMgr';
import type { Row } from '../config/table';
import { getArmLevel, getArmType, getBagArms, slice, sliceArms } from './armUtils';
import { isGodArmMaxLv } from './godRules';
import { isEnchanted } from './precious';

export const ARMS_FOR_ONE = 3;
/** Chances are parts of this. */
export const CERTAIN = 10_000;
const MOST_PACKETS = 30;
/** More of one stack are never sent. */
const MOST_PIECES = ARMS_FOR_ONE * MOST_PACKETS;

/** Three arms of a type and a level, which may become one of the next. */
export class ArmCompoundPacket {
  /** One entry for each piece. */
  readonly items: ItemInfo[] = [];
  readonly costCfg: Row<typeof q_godemblem_baptism> | undefined;
  /** Whether it is sent, and whether it can be paid for. */
  gou = true;
  enough = true;
  addItemMID = 0;
  addItemRate = 0;

  constructor(
    readonly type: number,
    readonly level: number,
  ) {
    this.costCfg = GodArmProtoMgr.Instance.getGodArmBaptizeCfgByTypeLevel(type, level);
  }

  get isFull(): boolean {
    return this.items.length >= ARMS_FOR_ONE;
  }
}

export class ArmCompoundParseResult {
  constructor(readonly packetArr: readonly ArmCompoundPacket[] = []) {}

  hasEnoughPacket(): boolean {
    return this.packetArr.length > 0;
  }
}

/** Only the player himself gives up an enchantment. */
const plainArms = () => getBagArms().filter(arm => !isEnchanted(arm.itemModelId));

/** Packs the arms of the bag, to compound many at once. */
export class ArmCompoundParser {
  static getResult(
    filter: boolean,
    levels: readonly number[],
    types: readonly number[],
  ): ArmCompoundParseResult {
    const all = plainArms();
    const arms = filter
      ? ArmCompoundParser.filterArmsType(ArmCompoundParser.filterArmsLevel(all, levels), types)
      : all;
    const packets = sliceArms(arms)
      .values()
      .flatMap(pack)
      .filter(packet => packet.isFull)
      .sort((a, b) => a.level - b.level || a.type - b.type)
      .filter(({ costCfg }) => !costCfg || isGodArmMaxLv(costCfg.q_needEmblemLevel))
      .slice(0, MOST_PACKETS);
    markUnpaid(packets);
    return new ArmCompoundParseResult(packets);
  }

  static addItemRate(
    { packetArr }: ArmCompoundParseResult,
    itemId: number,
    count: number,
    rate: number,
  ): void {
    for (const packet of packetArr.slice(0, count)) {
      packet.addItemMID = itemId;
      packet.addItemRate = rate;
    }
  }

  static filterArmsLevel(arms: readonly ItemInfo[], levels: readonly number[]): ItemInfo[] {
    return arms.filter(arm => levels.includes(getArmLevel(arm)));
  }

  static filterArmsType(arms: readonly ItemInfo[], types: readonly number[]): ItemInfo[] {
    return arms.filter(arm => types.includes(getArmType(arm)));
  }

  /** Counts stacks, not pieces. */
  static hasRP(): boolean {
    return sliceArms(plainArms())
      .values()
      .some(arms =>
        slice(arms, getArmLevel)
          .values()
          .some(alike => alike.length >= ARMS_FOR_ONE),
      );
  }
}

/** Of arms of one type. */
function pack(arms: readonly ItemInfo[]): ArmCompoundPacket[] {
  const packets: ArmCompoundPacket[] = [];
  const filling = new Map<number, ArmCompoundPacket>();
  for (const arm of arms) {
    const level = getArmLevel(arm);
    for (let piece = 0; piece < Math.min(arm.num, MOST_PIECES); piece++) {
      let packet = filling.get(level);
      if (!packet || packet.isFull) {
        packet = new ArmCompoundPacket(getArmType(arm), level);
        filling.set(level, packet);
        packets.push(packet);
      }
      packet.items.push(arm);
    }
  }
  return packets;
}

/** What a packet can't pay still counts, so that no later one jumps the queue. */
function markUnpaid(packets: readonly ArmCompoundPacket[]): void {
  const totals = new Map<number, number>();
  for (const packet of packets) {
    for (const [id, count] of numberPairs(packet.costCfg?.q_synth)) {
      const total = (totals.get(id) ?? 0) + count;
      totals.set(id, total);
      if (total > held(id)) packet.enough = packet.gou = false;
    }
  }
}
