import { services } from '../../../framework/services';
import * as wire from '../../../protocol/godArms';
import type { ConsumeItem } from '../../../protocol/godEquip';
import { GodArmBean } from '../../../protocol/godRecords';
import { ResMyPlayerInfoMsg } from '../../../protocol/player';
import { askAboutGod, type Reply } from '../../gods/godRequests';
import { DataNode } from '../dataNode';

/**
 * The gods' arms. They live in the gods' records, which this keeps in step. An arm in the bag is named by its model
 * alone, a worn one by its god and its position as well.
 */
export class GodArmNode extends DataNode {
  /** What was rolled for arms of the bag, by their model. */
  private readonly waitingInBag = new Map<number, number>();

  init(): void {
    this.on(wire.ResGodArmInlayMsg, ({ godId, godArm }) => this.put(godId, [godArm]));
    this.on(wire.ResGodArmOnekeyInlayMsg, ({ godId, godArms }) => this.put(godId, godArms));
    this.on(wire.ResGodArmUnloadMsg, ({ godId, pos }) =>
      this.setArms(
        godId,
        this.armsOf(godId).filter(arm => arm.pos !== pos),
      ),
    );
    this.on(wire.ResGodArmOnekeyUnloadMsg, ({ godId }) => this.setArms(godId, []));

    // A rolled arm waits in `targetModelId` until it is kept or dropped.
    this.on(wire.ResGodArmBaptizeMsg, wire.ResGodArmEnchantmentMsg, ({ godId, pos, modelId, targetId }) =>
      this.refine(godId, modelId, new GodArmBean({ pos, modelId, targetModelId: targetId })),
    );
    this.on(wire.ResGodArmSaveMsg, wire.ResGodArmEnchantmentSaveMsg, ({ godId, pos, modelId, targetId }) =>
      this.refine(godId, modelId, new GodArmBean({ pos, modelId: targetId })),
    );
    this.on(wire.ResGodArmBaptizeCancelMsg, wire.ResGodArmEnchantmentCancelMsg, ({ godId, pos, modelId }) =>
      this.refine(godId, modelId, new GodArmBean({ pos, modelId })),
    );
    this.onQuietly(wire.ResGodArmDecomposeMsg, ({ items }) => services.windows.showHappyGetDialog(items));
    // Each login tells what still waits.
    this.onQuietly(ResMyPlayerInfoMsg, () => this.waitingInBag.clear());
  }

  // wearing

  reqInlayArm(godId: bigint, modelId: number, pos: number): void {
    this.send(new wire.ReqGodArmInlayMsg({ godId, modelId, pos }));
  }

  reqUnloadArm(godId: bigint, pos: number, callback?: Reply<wire.ResGodArmUnloadMsg>): void {
    askAboutGod(this, new wire.ReqGodArmUnloadMsg({ godId, pos }), wire.ResGodArmUnloadMsg, callback);
  }

  reqOneKeyWear(godId: bigint): void {
    this.send(new wire.ReqGodArmOnekeyInlayMsg({ godId }));
  }

  reqOneKeyUnload(godId: bigint): void {
    this.send(new wire.ReqGodArmOnekeyUnloadMsg({ godId }));
  }

  /** The model that the god wears there; 0 for none. */
  getArm(godId: bigint, pos: number): number {
    return this.armsOf(godId).find(arm => arm.pos === pos)?.modelId ?? 0;
  }

  // baptism and enchantment

  /** The result that was paid for and is neither kept nor dropped yet; 0 for none. */
  getWaitingResult(modelId: number, godId = 0n, pos = 0): number {
    if (!godId) return this.waitingInBag.get(modelId) ?? 0;
    return this.armsOf(godId).find(arm => arm.pos === pos)?.targetModelId ?? 0;
  }

  reqBaptizeArm(modelId: number, godId = 0n, pos = 0): void {
    this.send(new wire.ReqGodArmBaptizeMsg({ modelId, godId, pos }));
  }

  reqSaveBaptizeArm(modelId: number, godId = 0n, pos = 0, callback?: Reply<wire.ResGodArmSaveMsg>): void {
    this.ask(new wire.ReqGodArmSaveMsg({ modelId, godId, pos }), wire.ResGodArmSaveMsg, callback);
  }

  reqCancelBaptizeArm(modelId: number, godId = 0n, pos = 0): void {
    this.send(new wire.ReqGodArmBaptizeCancelMsg({ modelId, godId, pos }));
  }

  reqEnchantment(modelId: number, godId = 0n, pos = 0): void {
    this.send(new wire.ReqGodArmEnchantmentMsg({ modelId, godId, pos }));
  }

  reqEnchantmentSave(modelId: number, godId = 0n, pos = 0): void {
    this.send(new wire.ReqGodArmEnchantmentSaveMsg({ modelId, godId, pos }));
  }

  reqEnchantmentCancel(modelId: number, godId = 0n, pos = 0): void {
    this.send(new wire.ReqGodArmEnchantmentCancelMsg({ modelId, godId, pos }));
  }

  reqEnchantByArms(
    modelId: number,
    godId: bigint,
    pos: number,
    consumeItems: ConsumeItem[],
    callback?: Reply<wire.ResGodArmEnchantmentSaveMsg>,
  ): void {
    const request = new wire.ReqGodArmEnchantByArmsMsg({ modelId, godId, pos, consumeItems });
    this.ask(request, wire.ResGodArmEnchantmentSaveMsg, callback);
  }

  // composing

  /** The worn arm comes first, then those of the bag that are used up. */
  reqUpLvArm(
    godId: bigint,
    pos: number,
    modelIds: number[],
    callback?: Reply<wire.ResGodArmCompoundMsg>,
  ): void {
    this.ask(new wire.ReqGodArmUpLvMsg({ godId, pos, modelIds }), wire.ResGodArmCompoundMsg, callback);
  }

  /** A reply with model 0 tells of a failure. */
  reqCompArm(modelIds: number[], compoundModelId: number, callback?: Reply<wire.ResGodArmCompoundMsg>): void {
    this.ask(
      new wire.ReqGodArmCompoundMsg({ modelIds, compoundModelId }),
      wire.ResGodArmCompoundMsg,
      callback,
    );
  }

  reqOneKeyCompArm(groups: wire.GodArmGroup[], callback?: Reply<wire.ResGodArmOneKeyCompMsg>): void {
    this.ask(new wire.ReqGodArmOneKeyCompMsg({ groups }), wire.ResGodArmOneKeyCompMsg, callback);
  }

  reqDecomp(modelId: number, num: number): void {
    this.send(new wire.ReqGodArmDecomposeMsg({ modelId, num }));
  }

  private armsOf(godId: bigint): readonly GodArmBean[] {
    return services.data.GodData.getGodPicInfo(godId)?.arms ?? [];
  }

  private refine(godId: bigint, formerId: number, arm: GodArmBean): void {
    if (godId) this.put(godId, [arm]);
    else this.waitingInBag.set(formerId, arm.targetModelId);
  }

  /** Each takes the place of what is worn at its position. */
  private put(godId: bigint, arms: readonly GodArmBean[]): void {
    const kept = this.armsOf(godId).filter(worn => !arms.some(({ pos }) => pos === worn.pos));
    this.setArms(
      godId,
      [...kept, ...arms].sort((a, b) => a.pos - b.pos),
    );
  }

  private setArms(godId: bigint, arms: GodArmBean[]): void {
    services.data.GodData.changeRecords(godId, { arms });
  }
}
