/*
 * Follows what the gods wear and carry by listening to server replies and writing them into the
 * gods' records, which `GodData` holds. The `send…` and `req…` methods only put a request on its
 * way and change nothing locally; the change comes when the reply reaches a handler that `init`
 * registered. Worn items are edited in place through `wear` and `takeOff`, while weapons and slots
 * are replaced through `changeRecords`. The getters read the same records back, so they show new
 * equipment only once the server has answered. The compose counts are the one thing stored in the
 * node itself.
 */
import { services } from '../../../framework/services';
import { GameUtils } from '../../../framework/utils/gameUtils';
import * as wire from '../../../protocol/godEquip';
import { getGodEquipSlots } from '../../config/gods/equipStrength';
import { partOf } from '../../config/gods/equipWearing';
import { q_godequip_part, q_streng_resonate } from '../../config/gods/godEquipTables';
import { ARTIFACT } from '../../config/itemTables';
import { GodDataCtrl } from '../../gods/godDataCtrl';
import { askAboutGod, type Reply } from '../../gods/godRequests';
import { DataNode } from '../dataNode';

/**
 * Looked up on each call, so loading this module does not need `services.data` to be ready.
 */
const gods = () => services.data.GodData;

/** The gods' equipment, artifacts and weapons. They live in the gods' records, which this keeps in step. */
export class GodEquipDataNode extends DataNode {
  /**
   * Empty until the first `ResGodEquipInfoMsg`, and replaced as a whole by each later one.
   */
  private composeCounts: readonly wire.GodEquipComposeCount[] = [];

  /**
   * Several replies have two handlers here: one that updates the records and a quiet one that
   * shows the returned items.
   */
  init(): void {
    this.on(wire.ResGodEquipInlayMsg, wire.ResGodEquipUpgradeMsg, ({ godId, itemModelId }) =>
      this.wear(godId, [itemModelId]),
    );
    this.on(wire.ResGodEquipOnekeyInlayMsg, ({ godId, itemModelId }) => this.wear(godId, itemModelId));
    // The reply names an item, but the comparison is by part: whatever the god wears on that
    // item's part comes off, even if its id differs.
    this.on(wire.ResGodEquipDemountMsg, ({ godId, itemModelId }) =>
      this.takeOff(godId, part => part === partOf(itemModelId)),
    );
    // Taking everything off leaves the artifact on, so the filter must keep excluding that part.
    this.on(wire.ResGodEquipOnkeyDemountMsg, ({ godId }) => this.takeOff(godId, part => part !== ARTIFACT));
    this.on(wire.ResGodEquipInfoMsg, ({ composeCounts }) => {
      this.composeCounts = composeCounts;
    });

    this.on(
      wire.ResGodMagicActivateMsg,
      wire.ResGodMagicUpgradeMsg,
      wire.ResGodMagicTransformMsg,
      wire.ResGodMagicSaveMsg,
      ({ godId, magicweapon }) => gods().changeRecords(godId, { magicweapon }),
    );
    // A reset also stamps the player's data with the time of the reset. The server time is divided
    // by 1000 and rounded down, so 1999 becomes 1.
    this.on(wire.ResGodMagicResetMsg, ({ godId, magicweapon }) => {
      gods().changeRecords(godId, { magicweapon });
      services.data.CharactorAllInfo.magicWeaponResetTime = Math.floor(GameUtils.ServerTime / 1000);
    });
    this.on(
      wire.ResGodSecretActivateMsg,
      wire.ResGodSecretUpgradeMsg,
      wire.ResGodSecretResetMsg,
      ({ godId, secretweapon }) => gods().changeRecords(godId, { secretweapon }),
    );

    // The reply carries one slot, while `changeRecords` gets the full list, so the other slots
    // must be carried over. With slots 1, 2, 3 and a new slot 2, the others are 1 and 3, the
    // joined list is 1, 3, 2, and sorting restores 1, 2, 3. A god without info starts from an
    // empty list.
    this.on(wire.ResGodSlotUpgradeMsg, ({ godId, slot }) => {
      const others =
        gods()
          .getGodPicInfo(godId)
          ?.slots.filter(({ slotId }) => slotId !== slot.slotId) ?? [];
      gods().changeRecords(godId, { slots: [...others, slot].sort((a, b) => a.slotId - b.slotId) });
    });
    // Unlike an upgrade, a reset brings the complete list, so nothing has to be merged.
    this.on(wire.ResGodSlotResetMsg, ({ godId, slots }) => gods().changeRecords(godId, { slots }));
    this.onQuietly(
      wire.ResGodMagicResetMsg,
      wire.ResGodSecretResetMsg,
      wire.ResGodSlotResetMsg,
      ({ items }) => services.windows.showHappyGetDialog(items),
    );
  }

  // what a god wears

  /** One entry for each part: the item that is worn there, or nothing. */
  getGodEquips(godId: bigint): (number | undefined)[] {
    // An unknown god counts as wearing nothing: the result still has an entry for each part, all
    // undefined.
    return this.GetGodEquips(gods().getGodPicInfo(godId)?.equips ?? []);
  }

  /**
   * Works on bare item ids, so it also serves lists that are not a god's own. The order is that of
   * the part table, not of the ids: with parts 1, 2, 3 and items for 3 and 1, the result is the
   * item for 1, undefined, the item for 3. If two ids share a part, the first wins.
   */
  GetGodEquips(itemIds: readonly number[]): (number | undefined)[] {
    return q_godequip_part.keys().map(part => itemIds.find(id => partOf(id) === part));
  }

  /**
   * An empty part gives 0 here, where `getGodEquips` gives undefined.
   */
  getGodEquipModelId(godId: bigint, part: number): number {
    return (
      gods()
        .getGodPicInfo(godId)
        ?.equips.find(id => partOf(id) === part) ?? 0
    );
  }

  /** The resonance that the god's weakest slot reaches. */
  getEquipResonanceCfg(godId: bigint) {
    // One low slot holds the whole god back: strengths 12, 20 and 15 count as 12.
    const weakest = Math.min(
      ...getGodEquipSlots().map(slot => GodDataCtrl.Instance.getEquipStrengthLv(godId, slot)),
    );
    // Takes the last row whose threshold is met, which is the highest only while the table's rows
    // ascend by `q_lv1`. With thresholds 5, 10, 15 and a weakest slot of 12, the row for 10 is
    // returned; below 5 the result is undefined.
    return q_streng_resonate.values().findLast(level => level.q_lv1 <= weakest);
  }

  /** How often the player has composed each piece. */
  override getData(): readonly wire.GodEquipComposeCount[] {
    return this.composeCounts;
  }

  /**
   * Keeps at most one item for each part it touches: an item replaces the one on its part, or is
   * appended if the part is free. An upgraded item thus takes the place of its predecessor without
   * a separate removal.
   */
  private wear(godId: bigint, itemIds: readonly number[]): void {
    // A god can have more than one record, and each has its own list to change.
    for (const { equips } of gods().recordsOf(godId)) {
      for (const itemId of itemIds) {
        const index = equips.findIndex(worn => partOf(worn) === partOf(itemId));
        if (index < 0) equips.push(itemId);
        else equips[index] = itemId;
      }
    }
  }

  private takeOff(godId: bigint, isTaken: (part: number | undefined) => boolean): void {
    for (const { equips } of gods().recordsOf(godId)) {
      // The array is emptied and refilled in place, because `equips` is only a local name:
      // assigning a filtered copy to it would leave the record unchanged.
      equips.splice(0, equips.length, ...equips.filter(worn => !isTaken(partOf(worn))));
    }
  }

  // wearing

  sendWearMsg(
    godId: bigint,
    itemModelId: number,
    part: number,
    callback?: Reply<wire.ResGodEquipInlayMsg>,
  ): void {
    // The part goes out with the request, but the handler in `init` works it out again from the
    // item in the reply.
    askAboutGod(
      this,
      new wire.ReqGodEquipInlayMsg({ godId, itemModelId, part }),
      wire.ResGodEquipInlayMsg,
      callback,
    );
  }

  sendDemountMsg(godId: bigint, part: number, callback?: Reply<wire.ResGodEquipDemountMsg>): void {
    askAboutGod(this, new wire.ReqGodEquipDemountMsg({ godId, part }), wire.ResGodEquipDemountMsg, callback);
  }

  sendOneKeyWearMsg(godId: bigint, callback?: Reply<wire.ResGodEquipOnekeyInlayMsg>): void {
    askAboutGod(
      this,
      new wire.ReqGodEquipOnekeyInlayMsg({ godId }),
      wire.ResGodEquipOnekeyInlayMsg,
      callback,
    );
  }

  /**
   * Takes no callback; the outcome shows only in the records, once the reply has run `takeOff`.
   */
  sendOneKeyDemountMsg(godId: bigint): void {
    this.send(new wire.ReqGodEquipOnkeyDemountMsg({ godId }));
  }

  // artifacts

  /** The god is 0 for an artifact in the bag. */
  sendGodEquipUpLevelMsg(
    itemModelId: number,
    consumeItems: wire.ConsumeItem[],
    godId: bigint,
    callback?: Reply<wire.ResGodEquipUpgradeMsg>,
  ): void {
    // The reply goes through `wear` like a newly worn item, so the upgraded one replaces the old
    // one on the same part.
    this.ask(
      new wire.ReqGodEquipUpgradeMsg({ godId, itemModelId, consumeItems }),
      wire.ResGodEquipUpgradeMsg,
      callback,
    );
  }

  sendGodArtifactComposite(
    itemModelId: number,
    num: number,
    callback?: Reply<wire.ResGodArtifactCompoundMsg>,
  ): void {
    // `init` has no handler for this reply, so only the callback learns of the result.
    this.ask(
      new wire.ReqGodArtifactCompoundMsg({ itemModelId, num }),
      wire.ResGodArtifactCompoundMsg,
      callback,
    );
  }

  // composing

  reqGodEquipInfo(): void {
    // The answer fills what `getData` returns.
    this.send(new wire.ReqGodEquipInfoMsg());
  }

  sendGodEquipComposeMsg(
    itemModelId: number,
    num: number,
    callback?: Reply<wire.ResGodEquipCompoundMsg>,
  ): void {
    // Composing does not touch the stored counts; they change only when `ResGodEquipInfoMsg`
    // arrives.
    this.ask(new wire.ReqGodEquipCompoundMsg({ itemModelId, num }), wire.ResGodEquipCompoundMsg, callback);
  }

  sendOneKeyGodEquipsComposeMsg(slot: number, callback?: Reply<wire.ResGodEquipOnekeyCompoundMsg>): void {
    this.ask(new wire.ReqGodEquipOnekeyCompoundMsg({ slot }), wire.ResGodEquipOnekeyCompoundMsg, callback);
  }

  reqGodEquipToJob(
    itemModelId: number,
    num: number,
    targetModelId: number,
    buffItemId: number,
    buffItemNum: number,
    callback?: Reply<wire.ResGodEquipToJobMsg>,
  ): void {
    const request = new wire.ReqGodEquipToJobMsg({
      itemModelId,
      num,
      targetModelId,
      buffItemId,
      buffItemNum,
    });
    this.ask(request, wire.ResGodEquipToJobMsg, callback);
  }

  reqGodEquipJobComp(
    itemModelId: number,
    num: number,
    buffItemId: number,
    buffItemNum: number,
    callback?: Reply<wire.ResGodEquipJobCompoundMsg>,
  ): void {
    const request = new wire.ReqGodEquipJobCompoundMsg({ itemModelId, num, buffItemId, buffItemNum });
    this.ask(request, wire.ResGodEquipJobCompoundMsg, callback);
  }

  // weapons

  reqGodMagicActivate(godId: bigint, callback?: Reply<wire.ResGodMagicActivateMsg>): void {
    askAboutGod(this, new wire.ReqGodMagicActivateMsg({ godId }), wire.ResGodMagicActivateMsg, callback);
  }

  /** With `lock` 1 the weapon keeps its affixes. */
  reqGodMagicUpgrade(godId: bigint, lock: number, callback?: Reply<wire.ResGodMagicUpgradeMsg>): void {
    askAboutGod(this, new wire.ReqGodMagicUpgradeMsg({ godId, lock }), wire.ResGodMagicUpgradeMsg, callback);
  }

  reqGodMagicTransform(godId: bigint, callback?: Reply<wire.ResGodMagicTransformMsg>): void {
    // The transformed weapon is written to the records as soon as this reply comes, before
    // `reqGodMagicSave` is sent; the reply to saving then writes the weapon again.
    askAboutGod(this, new wire.ReqGodMagicTransformMsg({ godId }), wire.ResGodMagicTransformMsg, callback);
  }

  reqGodMagicSave(godId: bigint, callback?: Reply<wire.ResGodMagicSaveMsg>): void {
    askAboutGod(this, new wire.ReqGodMagicSaveMsg({ godId }), wire.ResGodMagicSaveMsg, callback);
  }

  reqGodMagicReset(godId: bigint): void {
    this.send(new wire.ReqGodMagicResetMsg({ godId }));
  }

  reqGodSecretActivate(godId: bigint, callback?: Reply<wire.ResGodSecretActivateMsg>): void {
    askAboutGod(this, new wire.ReqGodSecretActivateMsg({ godId }), wire.ResGodSecretActivateMsg, callback);
  }

  reqGodSecretUpgrade(godId: bigint, callback?: Reply<wire.ResGodSecretUpgradeMsg>): void {
    askAboutGod(this, new wire.ReqGodSecretUpgradeMsg({ godId }), wire.ResGodSecretUpgradeMsg, callback);
  }

  reqGodSecretReset(godId: bigint, callback?: Reply<wire.ResGodSecretResetMsg>): void {
    // Resetting this weapon records no reset time, unlike `reqGodMagicReset`.
    askAboutGod(this, new wire.ReqGodSecretResetMsg({ godId }), wire.ResGodSecretResetMsg, callback);
  }

  // strengthening

  reqGodSlotUpgrade(godId: bigint, slotId: number, levels: number): void {
    // `levels` travels in the field `level`. Nothing is added up here: the slot's new state comes
    // whole with the reply.
    this.send(new wire.ReqGodSlotUpgradeMsg({ godId, slotId, level: levels }));
  }

  reqGodSlotReset(godId: bigint): void {
    this.send(new wire.ReqGodSlotResetMsg({ godId }));
  }
}
