/*
 * Receives the timed events of a fighter's actions and carries them out. Attack events go to the
 * fighter's skills with a number for the kind of blow; other events share one switch, which uses
 * the event's id to find a table row for effects, sounds, shakes and moves. Nothing is kept
 * between events except the flag that a camera shake is running.
 */
import { playSound } from '../../../core/soundType';
import { D3Const } from '../../../d3/core/d3Const';
import { FightDebugSetting } from '../../../d3/core/fightDebugSetting';
import { PlayerUtil } from '../../../d3/core/playerUtil';
import {
  q_skill_effectevent,
  q_skill_moveevent,
  q_skill_shakeevent,
  q_soundevent,
} from '../../../data/config/skillTables';
import { AttackEvent, type BaseEvent, EventType } from '../../../framework/gamelib/machineEvents';
import { H5Console } from '../../../framework/h5Console';
import { CameraShake } from '../../base/cameraShake';
import { GameCenter } from '../../entry/gameCenter';
import { SkillEffectFactory } from '../../missiles/skillEffectFactory';
import { NextSkillParam } from '../../rules/control/cpuBaseTS';
import { getSkillEffectWithSkin } from '../../rules/util/effectNames';
import type { Player3D } from '../player3D';
import { BigSkillParam } from './actions';

/**
 * Makes a handler for one step of a combo. Normal and special attacks share the kinds 1 to 3, so
 * the first step of either arrives as 1.
 */
const attack = (kind: number) => (event: BaseEvent, player: Player3D) => {
  if (event instanceof AttackEvent) player.skills.useSkill(true, kind, event);
  else handleGlobalEvent(event, player);
};

/**
 * Kinds 4 to 6 belong to the specials. The ignored parameter keeps the three-argument form in
 * which the action table calls these handlers directly.
 */
const special = (kind: number) => (event: BaseEvent, _param: unknown, player: Player3D) => {
  if (event instanceof AttackEvent) player.skills.useSkill(false, kind, event);
  else handleGlobalEvent(event, player);
};

/** Turns the timed events of a fighter's actions into what it does. */
export const PlayerFightEventHandler = {
  handleAttack1Event: attack(1),
  handleAttack2Event: attack(2),
  handleAttack3Event: attack(3),
  handleSpAttack1Event: attack(1),
  handleSpAttack2Event: attack(2),
  handleSpAttack3Event: attack(3),
  handleSp1Event: special(4),
  handleSp2Event: special(5),
  handleSp3Event: special(6),
  handleSkill3Event,
  handleGlobalEvent,
  handleMoveEvent,
  lookAndSlide,
} as const;

function handleSkill3Event(event: BaseEvent, param: unknown, player: Player3D) {
  if (!(event instanceof AttackEvent)) {
    handleGlobalEvent(event, player);
    return;
  }
  // Stays null unless the player pressed the button; only then does the selector get a request
  // marked fromOperate.
  let request: NextSkillParam | null = null;
  if (param instanceof BigSkillParam && param.fromOperate) {
    request = new NextSkillParam();
    request.fromOperate = true;
  }
  // The skill is looked up at each attack event, not once when the action begins.
  player.skills._useSkillOnBigSkill(player.skills.getSkillSelector().peek(request), event);
}

function handleGlobalEvent(event: BaseEvent, player: Player3D) {
  const fight = player.getFight();
  switch (event.kind) {
    case EventType.EFFCT:
      playEffect(event.getID(), player);
      break;
    case EventType.MOVE:
      // The lunge is left out in a server fight, just as faceTarget leaves out the turn.
      if (!fight.isServerFight) handleMoveEvent(event, player);
      break;
    case EventType.SOUND:
      if (fight.rules.playSound) playSoundEvent(event.getID());
      break;
    case EventType.UNPAUSE:
      player.bigSkill.onUnpauseEvent();
      break;
    case EventType.CAUTIONBOX:
      player.skills.onCautionBoxEvent(event);
      break;
    case EventType.SHAKE:
      if (GameCenter.getShake()) shake(event.getID(), player);
      break;
  }
}

function playEffect(id: number, player: Player3D) {
  const row = q_skill_effectevent.find(id);
  // A missing row and a row without an effect are logged differently, and this happens before the
  // display settings are asked, so gaps in the tables show up even when effects are hidden.
  if (!row?.q_effect) {
    H5Console.log(row ? `特效事件[${id}] 没有特效资源` : `特效事件不存在[${id}]`);
    return;
  }
  const fight = player.getFight();
  if (!fight.isShow || !FightDebugSetting.showSkill) return;
  const name = getSkillEffectWithSkin(player, row);
  const layer = fight.getSceneLayer();
  // Cases compare strictly, so the column is turned into a number first. A position other than
  // these three plays nothing.
  switch (Number(row.q_effectPos)) {
    case D3Const.EffPos1:
      SkillEffectFactory.Instance.playSelfSkillEffect(player, name, layer);
      break;
    case D3Const.EffPos2:
      SkillEffectFactory.Instance.playSelfPostionSkillEffect(player, name, layer);
      break;
    case D3Const.EffPos3:
      // One effect is played at the place of each totem listed under the index; an empty list
      // plays none.
      for (const totem of player.getTotemManager().getTotemListByIndex(Number(row.q_posParam))) {
        SkillEffectFactory.Instance.playChainTotemSkillEffect(
          player,
          name,
          layer,
          totem.getX(),
          totem.getZ(),
        );
      }
      break;
  }
}

function playSoundEvent(id: number) {
  const row = q_soundevent.find(id);
  // Unlike effects, a missing sound is passed over without a log.
  if (row) playSound(row.q_sound);
}

function shake(id: number, player: Player3D) {
  const row = q_skill_shakeevent.find(id);
  if (!row) {
    H5Console.log(`找不到震屏事件[${id}]`);
    return;
  }
  // Shakes don't stack or queue: one that comes while another runs is dropped. The flag is raised
  // before the start and isn't lowered here, so the end of a shake has to do that.
  if (CameraShake.ing) return;
  CameraShake.ing = true;
  new CameraShake().runItWithCfg(player.getFight().getCamera(), row);
}

/** A lunge at the main target that stops before its body; a negative distance is a leap back. Rows count in 10000ths. */
function handleMoveEvent(event: BaseEvent, player: Player3D) {
  const row = q_skill_moveevent.find(event.getID());
  if (!row) {
    H5Console.log(`No move event ${event.getID()}`);
    return;
  }
  const target = player.targets.getMainTarget();
  if (!target) return;
  const [x, z] = player.motion.getPositionXZ();
  const apart = PlayerUtil.distance(x, z, target.getX(), target.getZ());
  // On the same spot there is no direction to move in, and the share below would divide by zero.
  if (!apart) return;
  // The gap between the bodies: 10 apart with ranges of 1 and 2 leaves 7. Overlapping bodies give
  // 0, so a lunge then goes nowhere.
  const room = Math.max(
    0,
    apart - player.motion.getPeopleColliderRange() - target.motion.getPeopleColliderRange(),
  );
  // With 10 apart and room for 7, a row of 50000 means 5 and a share of 0.5, while 90000 is cut
  // from 9 to 7. A row of -20000 gives -0.2, a point behind the fighter, and room doesn't limit
  // it.
  const share = Math.min(row.q_distance / 10000, room) / apart;
  const point = { x: x + (target.getX() - x) * share, z: z + (target.getZ() - z) * share };
  lookAndSlide(player, target, point, row.q_speed / 10000);
}

function lookAndSlide(player: Player3D, target: Player3D, point: { x: number; z: number }, speed: number) {
  // Turns by the target and not by the point, since in a leap back the two lie in opposite
  // directions.
  player.targets.lookAtTarget(target, true);
  player.motion.slideToPoint(point.x, point.z, speed, true);
}
