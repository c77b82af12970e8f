/*
 * Counts what one fighter loses and gains until thresholds are passed, lets its buffs veto
 * actions, works out its collider radius and shows the effects of its death. Losses and gains
 * enter through onCutHp and onAddSp, which add them to counters kept for this fighter and send one
 * event to its controller for each threshold passed. Loads and timers finish later, so their
 * callbacks look at the fighter again instead of relying on what was true at the call. After
 * onDelete the fighter is gone: the buff questions answer yes and late effects go back to their
 * pools.
 */
import { playSound } from '../../core/soundType';
import { center } from '../../d3/core/center';
import { D3Const } from '../../d3/core/d3Const';
import { DelayCore, GameDelayTask } from '../../d3/core/delayCore';
import { WSTimer } from '../../d3/core/wsTimer';
import { Other3DResLoader } from '../../d3/res/other3DResLoader';
import { q_globalcfg } from '../../data/config/globalProto';
import type { Sprite3D } from '../../engine_ext/scene/sprite3D';
import { H5Console } from '../../framework/h5Console';
import type { BaseFight } from '../base/baseFight';
import type { FightBuff } from '../rules/buffs/fightBuff';
import { buffsOf } from './buffReads';
import { HUDPool, HUDPoolType } from './hud/hudPool';
import type { Player3D } from './player3D';

const SOUL_EFFECT = 'SceneEffect_Hun';
const DIE_EFFECT_HEIGHT = 2;
/** Of game time. */
const DIE_EFFECT_TIME = 1000;
const INJURE_EFFECT_TIME = 400;
/**
 * Key of the row in q_globalcfg that getColliderRange falls back on.
 */
const COLLIDER_RANGE_VALUE = 1000602;
const USUAL_COLLIDER_RANGE = 1.2;

/** Serves one fighter: tells its controller of thresholds, asks its buffs, and shows its death. */
export class Player3DHelper {
  // of 10000 of the maximum
  static readonly HPPer5 = 500;
  static readonly HPPer10 = 1000;
  static readonly HPPer25 = 2500;
  static readonly HPPer30 = 3000;
  static readonly HPPer40 = 4000;
  static readonly HPPer50 = 5000;
  /**
   * The SP thresholds are plain points, whereas the HP ones are shares of the maximum.
   */
  static readonly SP100 = 100;
  static readonly SP1000 = 1000;
  static readonly SP2000 = 2000;
  static readonly SP3000 = 3000;

  /**
   * Each counter holds what has come in since its threshold last fired, and the remainder carries
   * over to the next call.
   */
  private readonly hpCounters = countersFor(HP_THRESHOLDS);
  private readonly spCounters = countersFor(SP_THRESHOLDS);
  private m_injureEffectPlaying = false;

  constructor(private m_player: Player3D | null) {}

  /** A loss of hit points, after shields. */
  onCutHp(amount: number) {
    const player = this.m_player;
    if (!player) return;
    const { skillData } = player.getFightData();
    if (skillData.aklsBeInjureCounterEnable) {
      skillData.aklsBeInjureCounter += amount;
      H5Console.log(`阿喀琉斯 承伤+${amount} 总计${skillData.aklsBeInjureCounter}`);
    }
    // The injury counter above runs even when the rules switch these events off.
    if (!player.getFight().rules.enableCutHpPer) return;
    const max = player.health.getHpMax();
    // All sums are raised before the first event goes out, so a handler that leads back here finds
    // them complete. The cap at the maximum limits how many events a single huge hit can cause.
    for (const counter of this.hpCounters) counter.sum = Math.min(counter.sum + amount, max);
    for (const counter of this.hpCounters) {
      const step = (max * counter.threshold) / 10000;
      // With a maximum of 20000 and the threshold 500 a step is 1000: a loss of 2500 fires twice
      // and leaves 500. A sum that exactly equals the step waits for the next loss. A maximum of 0
      // makes the step 0, and without the first condition the loop would never end.
      while (step > 0 && counter.sum > step) {
        counter.sum -= step;
        player.getCPU()?.onCutHpPerEvent(counter.threshold);
      }
    }
  }

  onAddSp(amount: number) {
    for (const counter of this.spCounters) counter.sum += amount;
    for (const counter of this.spCounters) {
      // A gain of 250 fires the threshold 100 twice and leaves 50, while the larger thresholds
      // just keep the 250. The sums drain even when there is no controller to tell.
      while (counter.sum > counter.threshold) {
        counter.sum -= counter.threshold;
        this.m_player?.getCPU()?.onAddSpEvent(counter.threshold);
      }
    }
  }

  /** No other hit spark is shown for a while. */
  triggerInjureEffectPlaying() {
    this.m_injureEffectPlaying = true;
    afterStretchedTime(INJURE_EFFECT_TIME, () => {
      this.m_injureEffectPlaying = false;
    });
  }

  isInjureEffectPlaying(): boolean {
    return this.m_injureEffectPlaying;
  }

  /**
   * The delay is given in animation frames and turned into milliseconds by the length of one
   * frame. Deleting the fighter doesn't cancel the sound.
   */
  playSkillSound(frames: number, sound: string) {
    afterStretchedTime(WSTimer.frameTime * frames, () => playSound(sound));
  }

  /**
   * Multiplies the monster's scaled radius by the god's, where a missing config counts as 1. A
   * monster with q_body_r 2 and q_scale 150 gives 3, and a fighter with neither config gives 1.
   */
  getColliderRangeFromCfg(): number {
    const monster = this.m_player?.identity.getMonsterCfg();
    const radius = monster ? (monster.q_body_r * monster.q_scale) / 100 : 1;
    return radius * (this.m_player?.identity.getGodCfg()?.q_body_r ?? 1);
  }

  getColliderRange(): number {
    const radius = this.getColliderRangeFromCfg();
    // Only a product of 0 or NaN gets past this line, since a missing config already counts as 1.
    // Then the global row decides, and the constant comes last.
    if (radius) return radius;
    const row = q_globalcfg.find(COLLIDER_RANGE_VALUE);
    if (row) return Number(row.q_val);
    H5Console.warn("can't find global data colliderRange in 1000602!!!");
    return USUAL_COLLIDER_RANGE;
  }

  buffCanNormalAttack(): boolean {
    return this.buffsAllow(allowsNormalAttack);
  }

  buffCanAllSkill(): boolean {
    return this.buffsAllow(allowsSkills);
  }

  buffCanBigSkill(): boolean {
    return this.buffsAllow(allowsBigSkill);
  }

  buffCanAddHp(): boolean {
    return this.buffsAllow(allowsHealing);
  }

  showDieLingHun() {
    // The soul is loaded once and kept on the fighter's look, so later deaths only switch it on
    // again.
    if (this.m_player?.look.m_dieHun) {
      this.m_player.look.m_dieHun.active = true;
      return;
    }
    Other3DResLoader.Instance.load(SOUL_EFFECT, soul => {
      const player = this.m_player;
      // While the soul was loading the fighter may have been deleted, or a second call may have
      // attached another soul. The spare one is recycled, so a fighter never holds two.
      if (!player || player.look.m_dieHun) {
        Other3DResLoader.Instance.recycle(SOUL_EFFECT, soul);
        return;
      }
      player.addToComponentSkill(soul);
      soul.position.set(0, 0, 0);
      soul.rotation.set(0, 0, 0);
      // the fighter may be up again by now
      soul.active = player.m_dieState;
      player.look.m_dieHun = soul;
    });
  }

  showDieEffect() {
    showDieEffectAt(() => {
      // Asked only when the effect is ready, so it appears where the fighter is by then; a deleted
      // fighter gives null and nothing is shown.
      const player = this.m_player;
      return player && { fight: player.getFight(), x: player.getX(), z: player.getZ() };
    });
  }

  onDelete() {
    if (!this.m_player) return;
    // The soul is reached through the fighter, so it must be handed back before m_player is
    // cleared.
    Other3DResLoader.Instance.recycle(SOUL_EFFECT, this.m_player.look.m_dieHun);
    this.m_player.look.m_dieHun = null;
    this.m_player = null;
  }

  private buffsAllow(allows: (buff: FightBuff) => boolean): boolean {
    // One refusal is enough to forbid the action, and the buffs after it aren't asked. Without a
    // fighter or without buffs the action is allowed.
    return !this.m_player || buffsOf(this.m_player).every(allows);
  }
}

/**
 * The counter fields of the class use these constants and countersFor when an instance is built,
 * not when the class is defined. An instance built before this module has run to its end would
 * fail on them.
 */
const { HPPer5, HPPer10, HPPer25, HPPer30, HPPer40, HPPer50, SP100, SP1000, SP2000, SP3000 } = Player3DHelper;
const HP_THRESHOLDS = [HPPer5, HPPer10, HPPer25, HPPer30, HPPer40, HPPer50];
const SP_THRESHOLDS = [SP100, SP1000, SP2000, SP3000];

/**
 * Builds new objects on each call, so fighters share the thresholds but not the sums.
 */
const countersFor = (thresholds: readonly number[]) => thresholds.map(threshold => ({ threshold, sum: 0 }));

const allowsNormalAttack = (buff: FightBuff) => buff.onCanUseNormalAttack();
const allowsSkills = (buff: FightBuff) => buff.onCanUseAllSkill();
const allowsBigSkill = (buff: FightBuff) => buff.onCanUseBigSkill();
const allowsHealing = (buff: FightBuff) => buff.onCanAddHp();

/** `where` is asked when the effect is there; without a place it goes back to its pool. */
export function showDieEffectAt(where: () => { fight: BaseFight; x: number; z: number } | null | undefined) {
  const show = (effect: Sprite3D) => {
    const place = where();
    if (!place) {
      putBack(effect);
      return;
    }
    place.fight.getSceneLayer().add(effect);
    effect.position.set(place.x, DIE_EFFECT_HEIGHT, place.z);
    effect.rotation.set(0, 0, 0);
    afterStretchedTime(DIE_EFFECT_TIME, () => putBack(effect));
  };
  // A pooled effect is shown at once, within this call; otherwise the same function runs when the
  // load is done.
  const pooled = HUDPool.get<Sprite3D>(HUDPoolType.SceneEffect_Die);
  if (pooled) show(pooled);
  else Other3DResLoader.Instance.load(D3Const.DieEffect, show);
}

function afterStretchedTime(ms: number, call: () => void) {
  DelayCore.Instance.add(new GameDelayTask(ms, call));
}

function putBack(effect: Sprite3D) {
  // The effect may have been destroyed while its timer ran, and it must not enter the pool in that
  // state.
  if (effect.destroyed) return;
  // Without a layer to park it in, the effect is destroyed instead of pooled.
  if (!center.layerPool) {
    effect.destroy();
    return;
  }
  center.layerPool.add(effect);
  HUDPool.add(HUDPoolType.SceneEffect_Die, effect);
}
