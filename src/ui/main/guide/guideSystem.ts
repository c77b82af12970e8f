import { announce } from '../../../core/announcements';
import { GameConfig } from '../../../core/gameConfig';
import { running } from '../../../core/running';
import type { Guide } from '../../../core/tutorial';
import { onceTold } from '../../../core/whenTold';
import { CopyTypeName } from '../../../data/config/copyTypeName';
import { q_globalcfg } from '../../../data/config/globalProto';
import { type GuideStep, q_guide } from '../../../data/config/guideTables';
import { services } from '../../../framework/services';
import { GameUtils } from '../../../framework/utils/gameUtils';
import { GetNumArray } from '../../../framework/utils/text';
import { ResExpedGetStageIdMsg } from '../../../protocol/expedition';
import { GuideCmdTriggerInput } from './guideCmd';
import { GuideCmdStorage } from './guideCmdStorage';
import { getGuideByCondition } from './guideCondUtils';
import { FightMoment, GuideProto, TriggerType } from './guideProto';
import { GuideRunner } from './guideRunner';
import { guideState } from './guideState';
import { progress } from './progress';
import { saveCompleteGroupId } from './savedGroups';
import { codeModelTable } from './triggerTables';

/** Conditions that ask which hero may use the great skill: in the campaign, and in a trial. */
const GreatSkill = { campaign: 2, trial: 20 } as const;
const ABYSS_GUIDE = 1030001;
/** The moment of the campaign's lessons at which the notice of a new troop has closed. */
export const AFTER_NOTICE = 2;

/** The floor at which the lesson of the abyss begins, and its first step. */
export function abyssGuide() {
  const [floor = 0, stepId = 0] = GetNumArray(q_globalcfg.find(ABYSS_GUIDE)?.q_val);
  const passed = services.data.AbyssNode.getAbyssInfo(CopyTypeName.copyChasm)?.passedfloor;
  return { step: q_guide.find(stepId), floor, passed };
}

/** The tutorial, as the rest of the game speaks to it. For a player who has none, it hears nothing. */
export class GuideSystem extends GuideRunner implements Guide {
  private static instance?: GuideSystem;
  static get Instance(): GuideSystem {
    return (GuideSystem.instance ??= new GuideSystem());
  }

  override initGuide(): void {
    super.initGuide();
    // The game may have ended while the notice was open, which comes only once.
    onceTold(ResExpedGetStageIdMsg, () => {
      const step = GuideProto.Instance.getExpedGuide();
      if (step && GuideProto.Instance.isExpedTriggerType(step, AFTER_NOTICE))
        announce('lesson', () => this.onExpedTrigger(AFTER_NOTICE));
    });
  }

  // ---- points of the game

  triggerGuideByCodeModel(code: number): void {
    if (guideState.isGuiding) this._triggerGuideByDic(code, codeModelTable);
    else this.reach(TriggerType.codeModel, code);
  }

  /** A dialog moves the step on that waits for it, or begins the lesson that belongs to it. */
  onOpenDialogTrigger(dialogType: number): void {
    this.reach(TriggerType.dialog, dialogType);
  }

  /** A lesson that the server has asked for, when its moment comes. */
  checkServerTrigger(kind: number): void {
    const node = services.data.GuideDataNode;
    if (!guideState.isOpenGuide || !node?.hasTriggerType(kind)) return;
    if (this.reach(TriggerType.server, kind)) node.removeType(kind);
  }

  checkCloseGodShow(showType: number): void {
    this.reach(TriggerType.godShow, showType);
  }

  // ---- in fights

  checkEnterTryGodFight(configId: number): void {
    this.reach(TriggerType.trialFight, configId);
  }
  checkEnterExpedFightGuide(): void {
    this.reach(TriggerType.bossFight, FightMoment.wave);
  }
  onHookBossRefresh(): void {
    this.reach(TriggerType.bossFight, FightMoment.boss);
  }
  /** After a victory the player comes back by this way, after a defeat by the next. */
  fightCompleteStartGuide(): void {
    this.reach(TriggerType.bossFight, FightMoment.over);
  }
  onOutWarGoBackToGuide(): void {
    this.reach(TriggerType.bossFight, FightMoment.back);
  }
  /** The campaign map has shown where the player is now. */
  resume(): void {
    this.showGuideCom();
  }

  checkIsTriggerGodEnergy(
    copyType: number,
    _chapter: number,
    godModelId: number,
    release: () => void,
  ): boolean {
    if (!guideState.isOpenGuide) return false;
    const useSkillResultList: boolean[] = [];
    const param = { useSkillGodId: godModelId, useSkillResultList };
    if (copyType === CopyTypeName.copyExped) {
      const canTriggerConditions = [GreatSkill.campaign];
      GuideCmdStorage.Instance.triggerAllCmd(new GuideCmdTriggerInput({ canTriggerConditions, param }));
    } else if (copyType === CopyTypeName.copyTryGod) {
      const step = getGuideByCondition(GreatSkill.trial, {
        cfgIndex: 0,
        conditionIndex: 0,
        inputParam: param,
        globalParam: {},
      });
      if (step && !progress.checkGroupIdIsComplete(step.q_groupId)) {
        GuideCmdStorage.Instance.triggerAllCmd(
          new GuideCmdTriggerInput({
            specific: step.q_guideId,
            canTriggerConditions: [GreatSkill.trial],
            param,
          }),
        );
      }
    }
    if (useSkillResultList[0]) this.releaseFight = release;
    return useSkillResultList.includes(true);
  }

  // ---- lessons for those who have come far enough

  private get isFree(): boolean {
    const isFighting = services.engineState() === GameConfig.StateBattleTemp;
    // Windows close with the game, too, and nobody would see what follows them.
    return guideState.isOpenGuide && !guideState.isGuiding && !isFighting && !GameUtils.isChangeAcc;
  }

  /** A window that is open is read first. */
  private waits(begin: () => void): boolean {
    const isCovered = services.uiSystem.hasDialogOpening();
    if (isCovered) announce('lesson', begin);
    return isCovered;
  }

  onGuideByLevel(fromHook = false): void {
    if (!this.isFree || !running.process.connectSystem.IS_SERVER_CONNECT) return;
    if (fromHook && GuideProto.Instance.getExpedGuide()) return;
    const step = stepOfLevel(services.data.CharactorInfo.level);
    if (isNew(step) && !this.waits(() => this.onGuideByLevel(fromHook))) this.teach(step);
  }

  onAbyssTrigger(): void {
    if (!this.isFree) return;
    const { step, floor, passed } = abyssGuide();
    if (passed !== undefined && passed >= floor) this.teach(step);
  }
  checkAbyssFloor(): void {
    this.onAbyssTrigger();
  }

  onExpedTrigger(kind: number): void {
    if (!this.isFree) return;
    const step = GuideProto.Instance.getExpedGuide();
    if (!step || !GuideProto.Instance.isExpedTriggerType(step, kind)) return;
    if (!this.waits(() => this.onExpedTrigger(kind))) this.teach(step);
  }

  /** Each of these lessons is offered once: it counts as done when it begins. */
  private teach(step: GuideStep | undefined): void {
    if (!isNew(step)) return;
    this.trigger(step.q_guideId);
    saveCompleteGroupId(step.q_guideId);
  }

  /** Moves the running step on if it waits for this, or begins the lesson that does. */
  private reach(triggerType: number, what: number): boolean {
    if (!guideState.isOpenGuide) return false;
    const waits = (step: GuideStep) => step.q_triggerType === triggerType && step.q_triggerOperate === what;
    if (guideState.isGuiding) {
      const { row } = this;
      if (!row || !waits(row)) return false;
      this.moveOn(row);
      return true;
    }
    const step = q_guide.values().find(one => waits(one) && isOwnBeginning(one));
    this.trigger(step?.q_guideId ?? 0);
    return !!step;
  }
}

const isNew = (step: GuideStep | undefined): step is GuideStep =>
  !!step && !progress.checkGroupIdIsComplete(step.q_groupId);

/** Whether a lesson begins with this step, which neither the order of forced lessons nor a level brings about. */
function isOwnBeginning(step: GuideStep): boolean {
  const { q_groupId, q_isMustGuide, q_trigLv } = step;
  if (q_isMustGuide === 0 || q_trigLv > 0 || progress.checkGroupIdIsComplete(q_groupId)) return false;
  return q_guide.values().find(one => one.q_groupId === q_groupId) === step;
}

/** The lesson of exactly this level, else that of the highest level below it. */
export function stepOfLevel(level: number): GuideStep | undefined {
  const byLevel = GuideProto.Instance.saveGuideByPlayerLevel;
  return (
    byLevel.get(level) ??
    [...byLevel.values()].sort((a, b) => a.q_trigLv - b.q_trigLv).findLast(step => step.q_trigLv <= level)
  );
}
