/*
 * Keeps the constellation data in step with server messages and sends the player's requests. A
 * request changes nothing here: the data moves when a message reaches a handler that `init`
 * registered. A change to a higher stage that unlocks a skill also opens the skill dialog. The
 * event that `notify` sends carries no data, so its listeners have to read the state again through
 * `getData`.
 */
import { hasTold } from '../../../core/orders';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { services } from '../../../framework/services';
import * as wire from '../../../protocol/constellation';
import { ConstellationProtoMgr } from '../../config/holyLand/constellationProtoMgr';
import { DataNode } from '../dataNode';
import { ConstellationInfo } from './constellationInfo';

export const SkillNews = { gained: 0, raised: 1 } as const;

const tables = ConstellationProtoMgr.Instance;

/** The constellations. Screens listen to the event that `ConstellationInfo` names. */
export class ConstellationNode extends DataNode {
  private readonly data = new ConstellationInfo();

  init(): void {
    const { data } = this;
    this.on(wire.ResConstellationInfoMsg, ({ constellations }) => data.setInfos(constellations));
    this.on(wire.ResConstellationUnlockMsg, ({ constellation }) => data.setInfo(constellation));
    this.on(wire.ResConstellationChangeMsg, ({ constellation }) => {
      const { modelId, stage } = constellation;
      // Read before `setInfo` overwrites the record. For a constellation not held yet it falls
      // back to the new stage, so the comparison below fails and no dialog opens.
      const before = data.getInfo(modelId)?.stage ?? stage;
      data.setInfo(constellation);
      // A rise from stage 2 to 3 opens the dialog if 3 passes `isUnlockSkill`: as raised when 2
      // passes too, as gained when it doesn't.
      if (stage > before && tables.isUnlockSkill(stage))
        openUpgradeSkill(modelId, tables.isUnlockSkill(before) ? SkillNews.raised : SkillNews.gained, stage);
    });
  }

  override getData(): ConstellationInfo {
    return this.data;
  }

  /** Whether the server has told which constellations the player has. */
  get knowsSigns(): boolean {
    // An empty store may mean no constellations or no answer yet; `hasTold` tells the two apart.
    return this.data.hasAny || hasTold(wire.ResConstellationInfoMsg);
  }

  reqConstellationInfo(): void {
    this.send(new wire.ReqConstellationInfoMsg());
  }

  reqUnlock(modelId: number): void {
    this.send(new wire.ReqConstellationUnlockMsg({ modelId }));
  }

  reqUpgrade(modelId: number): void {
    this.send(new wire.ReqConstellationUpgradeMsg({ modelId }));
  }

  reqUpStage(modelId: number): void {
    this.send(new wire.ReqConstellationUpStageMsg({ modelId }));
  }

  reqReset(modelId: number): void {
    this.send(new wire.ReqConstellationResetMsg({ modelId }));
  }

  reqBind(modelId: number, godId: bigint): void {
    this.send(new wire.ReqConstellationBindMsg({ modelId, godId }));
  }

  reqUnbind(modelId: number): void {
    this.send(new wire.ReqConstellationUnbindMsg({ modelId }));
  }

  protected override notify(): void {
    super.notify();
    MsgDispatcher.Instance.sendEvent(ConstellationInfo.UPDATE_CONSTELLATION_INFO, null);
  }
}

/**
 * The dialog takes `kind` before `signId`, the reverse of the parameters here.
 */
export function openUpgradeSkill(signId: number, kind: number, level: number): void {
  services.openDialog(DialogWindowType.ConstellationGotSkillDlg, {
    args: [kind, signId, level],
    isModal: true,
  });
}
