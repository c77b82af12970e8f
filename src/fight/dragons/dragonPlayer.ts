/*
 * Holds a dragon's passive skills and fires them, either when an event with their condition comes
 * in or when their own countdown runs out. Both ways meet in one method, which builds a status
 * from the skill's row, applies it in the name of the hidden fighter and counts the use if it
 * succeeded. That fighter is built on first demand from the team and the numbers of that moment,
 * so the team has to be set before. Countdowns stand still until the fight has begun.
 */
import { D3Key } from '../../d3/core/d3Key';
import { UpdateCore } from '../../d3/core/updateCore';
import { WSTimer } from '../../d3/core/wsTimer';
import { q_skills } from '../../data/config/skillTables';
import { H5Console } from '../../framework/h5Console';
import { GodInfo } from '../../protocol/godRecords';
import { PlayerAbilityInfo } from '../../protocol/roleRecords';
import type { BaseFight } from '../base/baseFight';
import { TEAM_MY } from '../constants';
import { FightDataGetterGod } from '../fighter/getters/fightDataGetterGod';
import { Player3D } from '../fighter/player3D';
import { CPUDragon } from '../rules/control/cpuDragon';
import { FightSkillUtil } from '../rules/control/fightSkillUtil';
import { statusOf } from '../rules/control/passiveSkill';
import { SkillsConstant } from '../rules/control/skillsConstant';
import type { SkillParamEx } from '../rules/damage/hitRecords';
import type { SkillRow } from '../rules/rows';
import type { DragonFightParam } from './dragonFightParam';
import { DragonPassiveSkill } from './dragonPassiveSkill';

/** Something has happened for which passive skills may wait. */
export interface DragonEvent {
  /** A code of `SkillsConstant`. */
  condition: number;
  skillTarget: Player3D | null;
  spEx: SkillParamEx | null;
}

/** A dragon in a fight. It stands nowhere, and acts through a fighter whom nobody sees. */
export class DragonPlayer {
  teamID: number = TEAM_MY;
  beginFight = false;
  isDeleted = false;
  readonly m_passiveSkillList: DragonPassiveSkill[] = [];
  private m_player: Player3D | null = null;

  constructor(
    private readonly m_fight: BaseFight,
    readonly m_param: DragonFightParam,
  ) {
    UpdateCore.Instance.add(this);
  }

  /** A skill without a row is logged and left out. */
  learnPassiveSkill(skillID: number, tParam: string) {
    const row = q_skills.find(skillID);
    if (!row) {
      H5Console.error(`The passive skill ${skillID} of dragon ${this.m_param.dragonID} has no row`);
      return;
    }
    const passive = new DragonPassiveSkill(row);
    passive.setTParam(tParam);
    this.m_passiveSkillList.push(passive);
  }

  /** The hidden fighter. */
  getPlayer(): Player3D {
    return (this.m_player ??= this.makePlayer());
  }

  triggerEvent({ condition, skillTarget, spEx }: DragonEvent) {
    for (const passive of this.m_passiveSkillList)
      if (waitsFor(passive, condition)) this.triggerPassiveSkill(passive, skillTarget, passive.skills, spEx);
  }

  triggerPassiveSkill(
    passive: DragonPassiveSkill,
    target: Player3D | null,
    skills: SkillRow,
    spEx: SkillParamEx | null,
  ) {
    // the skill before this one may have ended the fight
    if (this.isDeleted || passive.isRunning) return;
    const self = this.getPlayer();
    const status = statusOf(skills, self, target);
    if (spEx) status.addStatusParam(D3Key.STATUS_PARAM_KEY_PARAMEX, spEx);
    if (passive.tParam) status.setTemplateParam(passive.tParam);
    // The status may raise the very event that this skill waits for, which would lead back here
    // without end. The flag is lowered in the finally block, since a status that throws would
    // otherwise block the skill for the rest of the fight.
    passive.isRunning = true;
    try {
      status.extra();
      FightSkillUtil.handleStatusResultAutoTarget(status, self, target);
    } finally {
      passive.isRunning = false;
    }
    // A status that didn't succeed uses up nothing of a limited skill.
    if (status.statusSucceed) passive.addCount();
  }

  onUpdate() {
    const fight = this.m_fight;
    if (
      !this.beginFight ||
      fight.m_checkedFightOver ||
      fight.scene.isMapMaskShowing() ||
      fight.rules.pauseAddDragonTime
    )
      return;
    const elapsed = WSTimer.delta() / WSTimer.resetSpeed;
    for (const passive of this.m_passiveSkillList) {
      if (!waitsFor(passive, SkillsConstant.c_25)) continue;
      if (passive.nextTriggerTime === -1) {
        // The values have to be in the row before the period is read from it in the next step.
        if (passive.tParam) passive.applyTemplateParam();
        passive.nextTriggerTime = passive.skills.q_ratio;
      }
      // The first frame is counted too, so a skill with a q_ratio of 6000 fires one full period
      // after the fight's begin and not at once.
      passive.nextTriggerTime -= elapsed;
      if (passive.nextTriggerTime > 0) continue;
      // Restarted before the skill runs, so the next period begins even if the skill is refused or
      // throws. What went below 0 is dropped.
      passive.nextTriggerTime = passive.skills.q_ratio;
      this.triggerPassiveSkill(passive, null, passive.skills, null);
    }
  }

  onDelete() {
    if (this.isDeleted) return;
    this.isDeleted = true;
    UpdateCore.Instance.remove(this);
    // There is no fighter to delete if the dragon hasn't acted yet.
    this.m_player?.onDelete();
  }

  private makePlayer(): Player3D {
    const { attack, hpMax } = this.m_param;
    const ability = () => new PlayerAbilityInfo({ attack });
    const player = new Player3D(this.m_fight);
    player.teamID = this.teamID;
    player.setCPU(new CPUDragon().setPlayer(player));
    player.fightDataGetter = new FightDataGetterGod(player);
    player.identity.setGodInfo(new GodInfo({ abilityInfo: ability(), abilityInfoPve: ability() }));
    player.health.setHpData(hpMax);
    return player;
  }
}

/**
 * Asked anew for each event and each frame, so a timed skill that has used up its limit also stops
 * counting down.
 */
const waitsFor = (passive: DragonPassiveSkill, condition: number) =>
  Number(passive.skills.q_condition) === condition && passive.hasCount();
