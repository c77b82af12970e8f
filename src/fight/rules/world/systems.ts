/*
 * Holds the work that a frame does on one fighter: sliding, unlocking the big skill, and running
 * timers, thought and lasting statuses. The state lies in the fighter's components; the systems
 * only change it and read the fight's pauses through their world. Game time follows the game
 * speed, while normal time is game time divided by the usual speed.
 */
import { WSTimer } from '../../../d3/core/wsTimer';
import { MathUtils } from '../../../framework/mathUtils';
import type { Player3D } from '../../fighter/player3D';
import { payDelayedInjure } from '../damage/hpCut';
import { isMapColliderHereFight, isOtherPeopleHere } from '../util/places';
import type { OperateBigSkillCDCom, PlayerDataCom, SlideCom } from './components';
import type { GameWorld } from './gameWorld';

/** A slide has arrived when it is nearer than this on both axes. */
const ARRIVED = 1;
/**
 * In game time: a light of 2 is back at 1 after 100 ms.
 */
const CLOTH_FADE_PER_MS = 0.01;
const HP_BAR_FADE_MS = 500;

export class SystemBase {
  constructor(readonly gameWorld: GameWorld) {}
}

/**
 * Counts in game time, so a slowed game keeps the button locked for longer. The time isn't
 * refilled here: whoever locks again has to set a new one.
 */
export class OperateBigSkillCDSystem extends SystemBase {
  update(com: OperateBigSkillCDCom) {
    if (!com.m_operateUseBigSkillCD) return;
    com.m_operateUseBigSkillCDTime -= WSTimer.delta();
    if (com.m_operateUseBigSkillCDTime <= 0) com.m_operateUseBigSkillCD = false;
  }
}

export class SlideSystem extends SystemBase {
  update(player: Player3D) {
    // This slide has no time budget. It ends by arriving, by being blocked or with its fighter.
    if (player.comSlide.m_slideUpdateRun) this.slide(player, player.comSlide);
    const { list } = player.comSlideAction;
    // Backwards, so that removing an entry doesn't shift those still to come. Several slides in
    // the list each move the fighter in the same frame.
    for (let i = list.length - 1; i >= 0; i--) {
      const action = list[i];
      this.slide(player, action);
      // Time is taken after the step, so even a budget of -1 gives one step. With 30 ms and frames
      // of 25 there are two: 30, 5, -20.
      if (action.m_slideUpdateRun) action.m_time -= player.getDelta();
      if (action.m_time <= 0) action.m_slideUpdateRun = false;
      if (!action.m_slideUpdateRun) list.splice(i, 1);
    }
  }

  private slide(player: Player3D, slide: SlideCom) {
    if (player.isDeleted || !this.moves(player, slide)) slide.m_slideUpdateRun = false;
  }

  /** Takes one step; tells whether there is more of the way to go. */
  private moves(
    player: Player3D,
    { slideToX, slideToZ, m_speedFactor, m_ignoreCollision }: SlideCom,
  ): boolean {
    const fromX = player.getX();
    const fromZ = player.getZ();
    const length = MathUtils.distance(fromX, fromZ, slideToX, slideToZ);
    // Already at the goal; going on would divide by zero.
    if (!length) return false;
    // The speed is in units per 1000 ms. For 25 ms, speed 20 and 10 units to go, the share is
    // 0.05, a step of 0.5.
    const share = (player.getDelta() / length) * 0.001 * m_speedFactor;
    const overshoots = Math.abs(share) > 1;
    const x = overshoots ? slideToX : fromX + (slideToX - fromX) * share;
    const z = overshoots ? slideToZ : fromZ + (slideToZ - fromZ) * share;
    // Checked before moving, so a blocked fighter keeps his last free place and the slide ends.
    // Ignoring collisions lets him through fighters, but not through the map.
    if (!m_ignoreCollision && isOtherPeopleHere(player, x, z)) return false;
    if (isMapColliderHereFight(player.getFight(), x, z)) return false;
    player.setPosition(x, 0, z);
    // Measured on each axis: 0.9 off on both counts as arrived, though the distance is about 1.27.
    return Math.abs(x - slideToX) >= ARRIVED || Math.abs(z - slideToZ) >= ARRIVED;
  }
}

/** Counts a fighter's timers down and lets it think and act. */
export class PlayerDataSystem extends SystemBase {
  update(player: Player3D) {
    if (player.isDeleted) return;
    const gameDelta = WSTimer.delta();
    const normalDelta = gameDelta / WSTimer.resetSpeed;
    const com = player.comPlayerData;
    // These three come before the pause check, so they run on while the fighters are stopped.
    this.updateLockAttckTime(com, gameDelta);
    this.updateClothLight(player, gameDelta);
    this.updateHpBarShow(player);
    if (this.gameWorld.fight?.pauses.stopPlayerUpdate) return;

    // a record moves its fighters itself
    if (com.m_beginFSM && !this.gameWorld.fight?.isServerFight) {
      if (this.gameWorld.fight?.pauses.isHalted) player.mind.stand();
      else player.mind.updateFSM(gameDelta);
    }
    player.getCPU()?.onUpdate(normalDelta);
    player.motion.getStateMachine()?.onUpdate();
    // Thinking or the state machine may have deleted the fighter.
    if (player.isDeleted) return;
    player.onAutoUpdateComponent();
    this.updatePlayerFightData(player, normalDelta);
  }

  private updateLockAttckTime(com: PlayerDataCom, delta: number) {
    if (com.m_lockAttackTime > 0) com.m_lockAttackTime -= delta;
  }

  private updateClothLight(player: Player3D, delta: number) {
    const com = player.comPlayerData;
    if (com.m_clothLight <= 1) return;
    com.m_clothLight = Math.max(1, com.m_clothLight - CLOTH_FADE_PER_MS * delta);
    player.look.getAvatarRenderer()?.setClothColor(com.m_clothLight);
  }

  private updateHpBarShow(player: Player3D) {
    const com = player.comPlayerData;
    // The fade waits until the show time is used up. At 25 ms a frame the bar then loses 0.05 of
    // its alpha each time.
    if (com.m_showHpBarTime > 0) com.m_showHpBarTime -= player.getDelta();
    else if (com.m_hpBarAlpha > 0) {
      com.m_hpBarAlpha -= player.getDelta() / HP_BAR_FADE_MS;
      player.labels.setHpBarAlpha(com.m_hpBarAlpha);
    }
  }

  /** What is due after a fight's end waits for the next battle: nobody falls or stands up behind a victory. */
  private updatePlayerFightData(player: Player3D, delta: number) {
    if (this.gameWorld.fight?.m_checkedFightOver) return;
    const statuses = player.getFightData().skillData.timeStatusList;
    // The length is read anew each round, so a status added by another's update runs in this frame
    // too. The ended ones go afterwards, from the back.
    for (let i = 0; i < statuses.length; i++) statuses[i].onUpdate(delta);
    for (let i = statuses.length - 1; i >= 0; i--) if (statuses[i].isEnded()) statuses.splice(i, 1);
    payDelayedInjure(player);
  }
}
