/*
 * Carries one dragon across the field along z: in to the attack point, where its attack begins,
 * and on to the far side, where it deletes itself. The constructor starts the loading and joins
 * the update loop; place and angle are to be set before fly, which begins the first leg. From
 * there on flags switch the steps in onUpdate, each raising the next. Loads may answer late, so
 * what belongs to the flight is given back if it has ended meanwhile.
 */
import { playSound } from '../../core/soundType';
import { D3Const } from '../../d3/core/d3Const';
import { UpdateCore } from '../../d3/core/updateCore';
import { WSTimer } from '../../d3/core/wsTimer';
import { Other3DResLoader, releaseEffect } from '../../d3/res/other3DResLoader';
import { D3ResCounter } from '../../d3/res/referenceCounters';
import { DragonProtoMgr } from '../../data/config/holyLand/dragonProtoMgr';
import { q_dragon_fight } from '../../data/config/skillTables';
import type { Sprite3D } from '../../engine_ext/scene/sprite3D';
import { clock } from '../../platform/clock';
import type { BaseFight } from '../base/baseFight';
import { AnimationConstants, TEAM_MY } from '../constants';
import type { DragonFightManager } from './dragonFightManager';
import type { DragonPlayer } from './dragonPlayer';
import { FightDragonAtkHandler } from './fightDragonAtkHandler';
import { FightDragonObj } from './fightDragonObj';

/**
 * The x at which the body waits until the first update places it.
 */
const OUT_OF_SIGHT = -500;
/** Speeds are units in so many milliseconds of game time. */
const SPEED_UNIT = 30;
const SHADOW_HEIGHT = 0.5;
/** Milliseconds of real time. */
const ATTACK_SHAKE = { delay: 1600, degree: 5, times: 30 };
const ATTACK_EFFECT_LIFE = 5000;

const effects = Other3DResLoader.Instance;

/** One flight of a dragon over the field, with the cast of its main skill. It ends by itself. */
export class FightDragon {
  static readonly runAnimationSpeed = 1;
  static readonly dragonHeightOffset = -3;
  /**
   * Team 1 flies from 50 over 35 to -50, team 2 from -60 over -25 to 40. At a speed of 1.4 the way
   * in takes team 1 about 321 ms (15 / 1.4 * 30) and team 2 750 ms.
   */
  static readonly team1BeginZ = 50;
  static readonly team2BeginZ = -60;
  static readonly team1AtkZ = 35;
  static readonly team2AtkZ = -25;
  static readonly team1FlyEnterSpeed = 1.4;
  static readonly team2FlyEnterSpeed = 1.4;
  static readonly team1OutZ = -50;
  static readonly team2OutZ = 40;
  static readonly team1FlyOutSpeed = 1.4;
  static readonly team2FlyOutSpeed = 1.4;
  /** Milliseconds of game time from the attack point to the cast, and until it flies on. */
  static readonly atkDelay = 500;
  /**
   * So short that a usual frame covers it: the dragon flies on in the frame in which it arrives,
   * and the cast follows while it is under way.
   */
  static readonly flyOutDelay = 1;

  isDeleted = false;
  readonly m_flyPoint = { x: 0, y: 0, z: 0 };

  private m_beginX = 0;
  private m_angle = 0;
  /** It enters, waits at the attack point, flies out. */
  private m_step1Enable = false;
  private m_step2Enable = false;
  private m_step3Enable = false;
  private m_atkEnable = false;
  private m_flySpeed = 0;
  private m_toZ = 0;
  private m_addDragonAtkTime = 0;
  private m_addStep3Time = 0;
  private readonly m_obj = new FightDragonObj();
  private m_shadow: Sprite3D | null = null;
  private m_runEffect: Sprite3D | null = null;

  constructor(
    private readonly m_fight: BaseFight,
    readonly m_dp: DragonPlayer,
    private readonly m_manager: DragonFightManager,
  ) {
    const { dragonID, stars } = m_dp.m_param;
    this.m_obj.setPosition(OUT_OF_SIGHT, 0, 0);
    this.show(this.m_obj.getGameObject());
    this.m_obj.setAniSpeed(FightDragon.runAnimationSpeed);
    // The run effect waits for the model because it is linked to one of the model's nodes.
    this.m_obj.dressCloth(DragonProtoMgr.Instance.getDragonModel(dragonID, stars), () =>
      this.playRunEffect(),
    );
    effects.load(D3Const.DragonShadowName, shadow => {
      // Arrived after the end, when onDelete can no longer give it back.
      if (this.isDeleted) effects.recycle(D3Const.DragonShadowName, shadow);
      else this.show((this.m_shadow = shadow));
    });
    UpdateCore.Instance.add(this);
  }

  setBeginPos(x: number) {
    this.m_beginX = x;
  }

  setAngle(angle: number) {
    this.m_angle = angle;
    this.m_obj.setAngle(angle);
  }

  fly() {
    const { isTeam1 } = this;
    this.m_flyPoint.x = this.m_beginX;
    this.m_flyPoint.z = isTeam1 ? FightDragon.team1BeginZ : FightDragon.team2BeginZ;
    this.m_toZ = isTeam1 ? FightDragon.team1AtkZ : FightDragon.team2AtkZ;
    this.m_flySpeed = isTeam1 ? FightDragon.team1FlyEnterSpeed : FightDragon.team2FlyEnterSpeed;
    const voice = this.row?.q_showVoice;
    if (voice) playSound(voice);
    this.m_step1Enable = true;
  }

  /** A step that begins in a frame also runs in it, so the dragon never stands still. */
  onUpdate() {
    // Not divided by resetSpeed, unlike the time in DragonPlayer, so a flight counts game time and
    // not milliseconds of the fight.
    const elapsed = WSTimer.delta();
    if (this.m_step1Enable && this.advance(elapsed)) {
      this.m_step1Enable = false;
      this.attack();
    }
    if (this.m_step2Enable && (this.m_addStep3Time += elapsed) >= FightDragon.flyOutDelay) {
      this.m_step2Enable = false;
      this.flyOut();
    }
    // By now the dragon is about 23 units past the attack point (500 / 30 * 1.4). The delay has to
    // stay shorter than the way out, about 1393 ms for team 2, or the flight would be deleted
    // before its cast.
    if (this.m_atkEnable && (this.m_addDragonAtkTime += elapsed) >= FightDragon.atkDelay) {
      this.m_atkEnable = false;
      FightDragonAtkHandler.handleAtk(this.m_fight, this.m_dp);
    }
    if (this.m_step3Enable && this.advance(elapsed)) {
      this.m_step3Enable = false;
      this.onDelete();
    }
    this.place();
  }

  getCfgY(): number {
    return (this.row?.q_fly_y ?? 0) + FightDragon.dragonHeightOffset;
  }

  /** It outlasts the flight. */
  playAttackEffect(x: number, z: number) {
    const name = this.row?.q_main_effect;
    if (!name) return;
    // Counted before the load begins, so that another user's release can't bring the count to zero
    // while this one is waiting. Each reference is paired with one call of release.
    D3ResCounter.addReference(name);
    effects.load(name, effect => {
      this.show(effect);
      effect.position.set(x, 0, z);
      effect.angleY = this.m_angle;
      clock.once(ATTACK_EFFECT_LIFE, effect, () => release(name, effect));
    });
  }

  playRunEffect() {
    const { row } = this;
    if (!row?.q_run_effect) return;
    D3ResCounter.addReference(row.q_run_effect);
    effects.load(row.q_run_effect, effect => {
      if (this.isDeleted) {
        release(row.q_run_effect, effect);
        return;
      }
      this.show((this.m_runEffect = effect));
      effect.position.copy(this.m_obj.getLocalPosition());
      effect.angleY = this.m_angle;
      // Without a ready animator the effect isn't linked, and stays where the body was.
      this.animator?.linkSprite3DToAvatarNode(row.q_pos, effect);
    });
  }

  onDelete() {
    if (this.isDeleted) return;
    this.isDeleted = true;
    if (this.m_runEffect) {
      // Has to come before the body is deleted, since the animator can't be reached once the model
      // is gone.
      this.animator?.unLinkSprite3DToAvatarNode(this.m_runEffect);
      // The row exists here, because a run effect is only kept when its name was found in that
      // row.
      release(this.row!.q_run_effect, this.m_runEffect);
    }
    if (this.m_shadow) effects.recycle(D3Const.DragonShadowName, this.m_shadow);
    this.m_runEffect = this.m_shadow = null;
    this.m_obj.onDelete();
    UpdateCore.Instance.remove(this);
  }

  private get isTeam1(): boolean {
    return this.m_dp.teamID === TEAM_MY;
  }

  private get row() {
    return q_dragon_fight.find(this.m_dp.m_param.getFightKey());
  }

  /** The model may be missing yet, or gone with the scene. */
  private get animator() {
    const model = this.m_obj.getCloth();
    return model && !model.sprite3D.destroyed && model.wsAnimator.animator ? model.wsAnimator : null;
  }

  /** Tells whether it has reached the end of this leg. */
  private advance(elapsed: number): boolean {
    const step = (elapsed / SPEED_UNIT) * this.m_flySpeed;
    const left = this.m_toZ - this.m_flyPoint.z;
    // A last step that would reach or pass the target lands exactly on it, so a leg ends at -50
    // and not at -50.6. Before that, a frame of 30 ms moves the dragon 1.4 units, in the direction
    // given by the sign of the distance left.
    const hasArrived = Math.abs(left) <= step;
    this.m_flyPoint.z = hasArrived ? this.m_toZ : this.m_flyPoint.z + Math.sign(left) * step;
    return hasArrived;
  }

  private attack() {
    this.m_manager.showShake(ATTACK_SHAKE.delay, ATTACK_SHAKE.degree, ATTACK_SHAKE.times);
    this.playAttackEffect(this.m_flyPoint.x, this.m_flyPoint.z);
    // Both counts start together: the wait for the cast and the wait for flying on run side by
    // side, not one after the other.
    this.m_addDragonAtkTime = this.m_addStep3Time = 0;
    this.m_atkEnable = this.m_step2Enable = true;
  }

  private flyOut() {
    this.m_obj.setAniSpeed(FightDragon.runAnimationSpeed);
    this.m_obj.playAction(AnimationConstants.RUN);
    this.m_toZ = this.isTeam1 ? FightDragon.team1OutZ : FightDragon.team2OutZ;
    this.m_flySpeed = this.isTeam1 ? FightDragon.team1FlyOutSpeed : FightDragon.team2FlyOutSpeed;
    this.m_step3Enable = true;
  }

  private place() {
    const { x, z } = this.m_flyPoint;
    this.m_obj.setPosition(x, this.getCfgY(), z);
    const shadow = this.m_shadow;
    if (!shadow || shadow.destroyed) return;
    const size = this.m_dp.m_param.getShadowScale();
    shadow.position.set(x, SHADOW_HEIGHT, z);
    shadow.angleY = this.m_angle;
    shadow.scale.set(size, 1, size);
  }

  /** A flight goes on when its fight is gone, but is seen no more. */
  private show(sprite: Sprite3D) {
    if (!this.m_fight.isDeleted) this.m_fight.getSceneLayer().add(sprite);
  }
}

/**
 * Destroys one sprite and gives back its reference; the resource itself is released only when
 * nobody else holds one.
 */
function release(name: string, effect: Sprite3D) {
  effect.destroy();
  if (D3ResCounter.removeReference(name) <= 0) releaseEffect(name);
}
