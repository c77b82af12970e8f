import { PlayerUtil } from '../../../d3/core/playerUtil';
import { WHOLE } from '../../../data/config/shares';
import { WArray } from '../../../framework/gamelib/wArray';
import { H5Console } from '../../../framework/h5Console';
import { JQ_Map } from '../../../framework/jqMap';
import { SECOND } from '../../../framework/utils/durations';
import type { Player3D } from '../../fighter/player3D';
import { BuffCommon } from '../buffs/buffCommon';
import { FightSkillUtil } from '../control/fightSkillUtil';
import { SkillParamEx } from '../damage/hitRecords';
import type { BuffRow, SkillRow } from '../rows';
import { isPlayerImmuneBuff } from '../util/buffQueries';
import { fightLog } from '../util/fightLog';
import { fightOf } from '../util/people';
import { BaseStatus } from './baseStatus';
import { buffOf, buffOfTemplate } from './buffTemplates';
import type { HandleBuffParam } from './handleBuffParam';
import { reportOnce } from './reportOnce';
import { BUFF_ADD_TIME, ParamMap901Key } from './scriptKeys';
import { StatusId } from './statusId';
import { StatusUtil } from './statusUtil';
import { WStatusUtil } from './wStatusUtil';

type Fighter = Player3D | null | undefined;

const DEBUFF = 1;

/** Puts the buffs of a skill row on the skill's targets. It leaves no result, and fails without a skill row. */
export class Status706 extends BaseStatus {
  /** The way of every buff into a fight that is not a replay. Only the target's buff manager tells whether it arrived. */
  static handleSingleBuffToTarget(
    buffID: number,
    user: Fighter,
    target: Fighter,
    attackTarget: Fighter,
    skills: SkillRow | null = null,
    status: BaseStatus | null = null,
    options: HandleBuffParam | null = null,
  ) {
    if (!user || !target || user.isDeleted || target.isDeleted || target.isDie()) return;
    if (FightSkillUtil.isPlayerAniSkill(user, target)) return;
    const shared = buffOf(skills, buffID);
    if (!shared) return reportOnce(`There is no buff ${buffID}`);
    const row =
      skills && status?.isTemplate() ? buffOfTemplate(shared, skills, status.getTemplateParam()) : shared;

    fightLog(user, () => `gives buff ${buffID} to ${target.getDebugName()}`);
    if (wardsOff(target, user, row)) return;
    const time = durationOf(row, user, target);
    // A hook or the time script may have killed the target.
    if (time === 0 || target.isDeleted || target.isDie()) return;

    const buff = new BuffCommon(
      user,
      target,
      attackTarget ?? null,
      row,
      status?.getCalculateValueParamMap() ?? null,
    );
    if (options) {
      buff.isFromInfect = options.isFromInfect;
      buff.chainType = options.chainType;
    }
    buff.time.setTime(Math.floor(time));
    if (options?.runingTime) buff.time.setRunningTime(options.runingTime);
    if (row.q_loopTime) buff.time.setInterval(SECOND * row.q_loopTime);
    target.getBuffManager()?.addBuff(buff);
    // Also when the manager has refused it, or has only stacked the one that was there.
    buff.run();

    const added = eventOf(row);
    added.isDebuff = row.q_is_debuff;
    user.getCPU()?.onPrepareToAddBuff(target, added);
    target.getCPU()?.onAlreadyBeAddBuff(user, added);
  }

  extra() {
    this.reset();
    const { _self: self, _target: target, _skills: skills } = this;
    this.statusSucceed = false;
    if (!skills || !this.conditionsHold()) return;
    // The one roll in which an enemy's resistance counts.
    if (!WStatusUtil.checkRight(StatusUtil.getSkillsChance(skills, self), self, target)) return;
    // Collected once, so that all buffs go to the same fighters even when these are drawn.
    const targets =
      self && skills.q_skill_target ? FightSkillUtil.collectSkillTarget(skills, self, target) : [target];
    for (const id of WArray.splitStringToNumberArray(StatusUtil.getSkillsBuffID(skills, self), ';')) {
      this.handleSingleBuff(id, skills, target, targets);
    }
    // Only now: a buff can set off the very passive skill that gives it, and that run of this status may fail.
    this.statusSucceed = true;
  }

  private handleSingleBuff(
    buffID: number,
    skills: SkillRow,
    attackTarget: Fighter,
    targets: readonly Fighter[],
  ) {
    if (buffID === 0) return reportOnce(`Skill ${skills.q_id} gives the buff 0`);
    for (const target of targets)
      Status706.handleSingleBuffToTarget(buffID, this._self, target, attackTarget, skills, this);
  }
}

/** Immunity comes first, so that it spares the target's count of debuffs to swallow; its passives come last. */
function wardsOff(target: Player3D, user: Player3D, row: BuffRow): boolean {
  if (isPlayerImmuneBuff(target, row.q_type)) {
    fightLog(target, () => `is immune to buff ${row.q_id}`);
    return true;
  }
  const { skillData } = target.getFightData();
  if (row.q_is_debuff === DEBUFF && skillData.immuneDeBuffCount > 0) {
    skillData.immuneDeBuffCount--;
    return true;
  }
  const offered = eventOf(row);
  target.getCPU()?.onPrepareBeAddBuff(user, offered);
  if (offered.buffEffective) return false;
  // Written also while the rest of the log is off.
  const line = `${target.getDebugName()} resists buff ${row.q_id} by a passive skill`;
  fightOf(target)?.onReceiveFightLog(PlayerUtil.logColor(target.teamID, line));
  return true;
}

/** In milliseconds, not rounded. */
function durationOf(row: BuffRow, user: Player3D, target: Player3D): number {
  let time = SECOND * row.q_Tvalue;
  if (row.q_time_script) time += scriptedTime(row.q_time_script, user, target);

  const asked = eventOf(row);
  asked.isDebuff = row.q_is_debuff;
  asked.inputBuffTime = time;
  asked.outputAddBuffTime = 0;
  user.getCPU()?.onUseBuffToTarget(target, asked);
  time += asked.outputAddBuffTime;

  const { extraBuffTimeMap, extraDebuffTimerPer } = user.getFightData().skillData;
  const extra = extraBuffTimeMap.get(row.q_id);
  if (extra !== undefined) {
    time += extra;
    H5Console.log(`Buff ${row.q_id} lasts ${extra} ms longer`);
  }
  if (row.q_is_debuff === DEBUFF && extraDebuffTimerPer >= 0) time *= 1 + extraDebuffTimerPer / WHOLE;
  return time;
}

function scriptedTime(script: string, user: Player3D, target: Player3D): number {
  const added = new JQ_Map<string, number>();
  added.set(BUFF_ADD_TIME, 0);
  const status = StatusUtil.makeStatus(StatusId.Script).setSelf(user).setTarget(target);
  status.add901ParamMapValue(ParamMap901Key.buffAddTimeDic, added);
  status.doScript(script);
  return added.get(BUFF_ADD_TIME) ?? 0;
}

function eventOf(row: BuffRow): SkillParamEx {
  const event = new SkillParamEx();
  event.buffID = row.q_id;
  event.buffType = row.q_type;
  event.buffBType = row.q_typeB;
  return event;
}
