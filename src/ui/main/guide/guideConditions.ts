import { CopyAllProtoManager } from '../../../data/config/copyAllProtoManager';
import { CopyTypeName } from '../../../data/config/copyTypeName';
import { hasGodEquipCanWearOrReplace } from '../../../data/config/gods/equipWearing';
import type { GuideStep } from '../../../data/config/guideTables';
import { funcHasOpen } from '../../../data/config/qFuncopenProtoManger';
import { GodDataCtrl } from '../../../data/gods/godDataCtrl';
import { GameCenter } from '../../../fight/entry/gameCenter';
import { CopyUtil } from '../../../fight/zone/copyUtil';
import { H5Console } from '../../../framework/h5Console';
import { services } from '../../../framework/services';
import { progress } from './progress';

/** What a trigger tells of itself. */
export interface TriggerValues {
  /** The model of the hero who may use the great skill. */
  useSkillGodId?: number;
  /** Gets true for each step that the trigger starts, and false for each that it refuses. */
  useSkillResultList?: boolean[];
}

/** What the command store adds to every trigger. */
export interface GameValues {
  nowHookStageId?: number;
}

export interface GuideCmdConditionInput {
  guideCfg: GuideStep;
  /** 0 for the conditions that start the step, 1 for those that skip it. */
  cfgIndex: 0 | 1;
  /** The condition's place in their text. */
  conditionIndex: number;
  inputParam: TriggerValues;
  globalParam: GameValues;
}

export interface GuideCmdConditionOutput {
  result: boolean;
}

type Test = (args: readonly number[], input: GuideCmdConditionInput) => boolean;

/** One kind of condition. Its arguments stand behind its type in the step's text. */
export class GuideCmdCondition {
  constructor(
    private readonly type: number,
    private readonly holds: Test,
  ) {}

  getType(): number {
    return this.type;
  }

  exec(input: GuideCmdConditionInput): GuideCmdConditionOutput {
    const [, ...args] = getSelfCondtionCfg(input).map(Number);
    return { result: this.holds(args, input) };
  }
}

/** The condition's own part of its step's text: the type, then the arguments. */
export function getSelfCondtionCfg({ guideCfg, cfgIndex, conditionIndex }: GuideCmdConditionInput): string[] {
  const text = cfgIndex === 0 ? guideCfg.q_trigCond : guideCfg.q_skipCond;
  return (text.split(';')[conditionIndex] ?? '').split(',');
}

export function isEnougeOperator(a: number, b: number, operator: number): boolean {
  return operator === 1 ? a > b : operator === 2 ? a === b : operator === 3 && a < b;
}

const idleTroop = 101;

const itemCount = (model: number) =>
  (services.data.BagPack ?? []).reduce((sum, item) => sum + (item.itemModelId === model ? item.num : 0), 0);
const standsIn = (troop: number, models: readonly number[]) => {
  const team = services.data.WarTeamData.getWarTeam(troop);
  return GodDataCtrl.Instance.GodPicInfos.some(
    god => models.includes(god.modelId) && team.includes(god.godId),
  );
};
const rechargeIsOpen = (...stages: (1 | 2 | 3 | 4)[]) =>
  stages.every(stage => services.data.RechargeNode.getRechargeState(stage) === 0);

const conditions: Readonly<Record<string, readonly [type: number, holds: Test]>> = {
  GuideCmdCondUseGodSkill: [
    2,
    ([stage, first, second = 0], { inputParam: { useSkillGodId }, globalParam: { nowHookStageId } }) =>
      !!useSkillGodId && stage === nowHookStageId && [first, second].includes(useSkillGodId),
  ],
  /** The chapter lies behind the player. */
  GuideCmdCompleteChater: [
    3,
    ([chapter], { globalParam: { nowHookStageId = 0 } }) => Math.floor(nowHookStageId / 10000) > chapter,
  ],
  GuideCmdGodUpLevel: [
    4,
    ([level, ...models]) =>
      (GodDataCtrl.Instance.GodPicInfos.find(god => models.includes(god.modelId))?.level ?? 0) >= level,
  ],
  GuideCmdCompareGodCount: [
    5,
    ([count, operator]) => isEnougeOperator(GodDataCtrl.Instance.GodPicInfos.length, count, operator),
  ],
  GuideCmdCompareGoodsCount: [
    6,
    ([model, count, operator]) => isEnougeOperator(itemCount(model), count, operator),
  ],
  GuideCmdCompareFriendCount: [
    7,
    ([count, operator]) => isEnougeOperator(services.data.getSociDataByType(1)?.size ?? 0, count, operator),
  ],
  /** One of these heroes fights in the idle fight. */
  GuideCmdGodIsFight: [8, models => standsIn(idleTroop, models)],
  /** Each of these functions has a reward to take. */
  GuideCmdCanGetAllCreateRewards: [9, functions => functions.every(id => services.data.RPData.hasRP(id))],
  GuideCmdIsOpenFun: [
    10,
    ([mode, ...functions]) =>
      mode === 1 ? functions.every(funcHasOpen) : mode !== 2 || !functions.some(funcHasOpen),
  ],
  GuideCmdHasGodLevel: [11, ([level]) => GodDataCtrl.Instance.GodPicInfos.every(god => god.level <= level)],
  /** These groups are done. */
  GuideCmdIsOldGroupId: [12, groups => groups.every(progress.checkGroupIdIsComplete)],
  // the fight runs twice or three times as fast, and whether it may
  GuideCmdIsQuickFight: [13, () => GameCenter.getQuickFightSpeed() >= 2],
  GuideCmdIsOpenQuickFight: [14, () => GameCenter.canSpeedUpX2],
  GuideCmdIsAutoFight: [15, ([flag]) => GameCenter.autoUseBigSkill === (flag === 1)],
  GuideCmdIsOpenAutoFight: [
    16,
    (_, { globalParam: { nowHookStageId = 0 } }) => !CopyUtil.hideAutoFightOnHook(nowHookStageId),
  ],
  GuideCmdHasSacrificePotential: [
    17,
    () => {
      const info = services.data.SacrificeData?.getData().info;
      return !!info && info.potencyCanGet !== 1;
    },
  ],
  GuideCmdIsQuickThreeFight: [18, () => GameCenter.getQuickFightSpeed() >= 3],
  GuideCmdIsOpenQuickThreeFight: [19, () => GameCenter.canSpeedUpX3],
  GuideCmdCondTryGodUseGodSkill: [
    20,
    ([copyType, ...models], { inputParam: { useSkillGodId } }) =>
      !!useSkillGodId && copyType === CopyTypeName.copyTryGod && models.includes(useSkillGodId),
  ],
  GuideCmdCondBuyFirstPay: [
    21,
    ([tier]) => (tier === 1 ? rechargeIsOpen(1, 2) : tier === 2 && rechargeIsOpen(3, 4)),
  ],
  GuideCmdCondGodIsOnFightTeam: [22, ([troop, ...models]) => standsIn(troop, models)],
  GuideCmdCondFightTeamIsFull: [
    23,
    ([troop = idleTroop]) =>
      services.data.WarTeamData.getWarTeam(troop).filter(id => id > 0n).length >=
      CopyAllProtoManager.Instance.get_max_fight_god_num(troop),
  ],
  GuideCmdCondHasMaxPowerGodLevel: [
    24,
    ([choice, level, operator]) => {
      const god = GodDataCtrl.Instance.getMaxPowerGod(choice);
      return !!god && isEnougeOperator(god.level, level, operator);
    },
  ],
  GuideCmdCondHasMaxPowerGodEquip: [
    25,
    ([choice]) => {
      const god = GodDataCtrl.Instance.getMaxPowerGod(choice);
      return !god || hasGodEquipCanWearOrReplace(god.equips, god.reincarnateLv) < 0;
    },
  ],
};

/** The conditions by their type. */
export class GuideCmdConditionStorage {
  static readonly Instance = new GuideCmdConditionStorage();

  private readonly byType = new Map(
    Object.values(conditions).map(([type, holds]) => [type, new GuideCmdCondition(type, holds)]),
  );

  getCondition(type: number | string): GuideCmdCondition | undefined {
    const condition = this.byType.get(Number(type));
    if (!condition) H5Console.log(`未添加引导条件：${type}`);
    return condition;
  }
}
