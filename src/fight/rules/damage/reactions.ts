/*
 * Makes a hit visible on its target: a knock, a push backwards, and a flash or a named effect. The
 * event row of the attack chooses the knock and the effect, while the push comes from a row of its
 * own. A buff that ignores control stops both knock and push. Slides can also be queued on the
 * fighter's slide component, next to those already there.
 */
import { D3Const } from '../../../d3/core/d3Const';
import { FightDebugSetting } from '../../../d3/core/fightDebugSetting';
import { WHOLE } from '../../../data/config/shares';
import { q_skill_moveevent } from '../../../data/config/skillTables';
import { WMath } from '../../../framework/gamelib/wMath';
import { H5Console } from '../../../framework/h5Console';
import { TEAM_ENEMY } from '../../constants';
import { StateMachineHelper } from '../../fighter/animation/stateMachineHelper';
import type { Player3D } from '../../fighter/player3D';
import { showBriefEffect } from '../../missiles/briefEffect';
import type { AtkEventRow } from '../rows';
import { CampType } from '../targets/cpuUtil';
import { buffIgnoreControlAction } from '../util/buffQueries';
import { getAtkInjureEffect } from '../util/effectNames';
import { playInjureEffect } from '../util/effects';
import { feignsDeath, tellEveryone } from '../util/people';
import { SingleSlideAction } from '../world/components';
import { SkillParamEx } from './hitRecords';

/**
 * Compared with q_targetInjureActionTrigger of the event row, so these texts have to match the
 * table exactly.
 */
const KNOCK_BACK = '击退';
const KNOCK_UP = '击飞';
const HIT_FLASH = 2;

export function handleTargetInjureAction(attacker: Player3D, target: Player3D, event: AtkEventRow) {
  const reaction = event.q_targetInjureActionTrigger;
  if (feignsDeath(target) || (reaction !== KNOCK_BACK && reaction !== KNOCK_UP)) return;
  const knock = new SkillParamEx();
  // Asked before the knock starts, because the target's CPU can call it off through
  // beStrikeEffective.
  target.getCPU()?.onPrepareBeStrike(attacker, knock);
  if (!knock.beStrikeEffective || buffIgnoreControlAction(target)) return;
  const machine = target.motion.getStateMachine();
  if (reaction === KNOCK_BACK) {
    StateMachineHelper.enterStrike(machine, null);
    return;
  }
  StateMachineHelper.forceEnterIdle(machine);
  StateMachineHelper.enterStrikeUp(machine, null);
  // Attacker and onlookers are told after the state change, so their skills find the target
  // already struck up.
  attacker.getCPU()?.onStrikeUpOther(target);
  tellEveryone(target, cpu => cpu.onSeePeopleBeStrikeUp(target));
}

export function handleTargetMove(_attacker: Player3D, target: Player3D, moveEventId: number) {
  if (!moveEventId || buffIgnoreControlAction(target)) return;
  const move = q_skill_moveevent.find(moveEventId);
  // Both columns are divided by WHOLE, and the speed gets a tenth on top: a q_speed of 20000
  // becomes 2.2.
  if (move) target.motion.slideBack(move.q_distance / WHOLE, ((move.q_speed / WHOLE) * 11) / 10, false);
  else H5Console.log(`Move event ${moveEventId} has no row`);
}

/** Queues a slide beside those that the fighter is making. */
export function addSingleSlideAction(
  fighter: Player3D,
  x: number,
  z: number,
  speedFactor: number,
  time: number,
  ignoreCollision = false,
) {
  const slide = new SingleSlideAction();
  slide.slideToX = WMath.sliceNumberf3(x);
  slide.slideToZ = WMath.sliceNumberf3(z);
  // Compares the coordinates after sliceNumberf3, so a slide to the spot where the fighter stands
  // is never queued.
  if (slide.slideToX === fighter.getX() && slide.slideToZ === fighter.getZ()) return;
  slide.m_speedFactor = speedFactor;
  slide.m_ignoreCollision = ignoreCollision;
  slide.m_slideUpdateRun = true;
  slide.m_time = time;
  fighter.comSlideAction.list.push(slide);
}

export const needPlayInjureEffect = (fighter: Player3D) => fighter.teamID === TEAM_ENEMY;

export function showHit(attacker: Player3D, target: Player3D, event: AtkEventRow | undefined) {
  const name = event ? getAtkInjureEffect(event, attacker) : D3Const.InjureEffectName;
  if (name !== D3Const.InjureEffectName) {
    // A named effect takes the place of the flash. With CampType.Both neither of them is shown.
    if (event?.q_campType !== CampType.Both)
      showBriefEffect(name, attacker, effect => effect.position.copy(target.getLocalPosition()));
  } else if (needPlayInjureEffect(target)) {
    if (FightDebugSetting.showSkill) playInjureEffect(target);
    // Set even while showSkill is off, which holds back just the effect above.
    target.comPlayerData.m_clothLight = HIT_FLASH;
  }
}
