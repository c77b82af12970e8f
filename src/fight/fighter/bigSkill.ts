import { D3Const } from '../../d3/core/d3Const';
import { D3Util } from '../../d3/core/d3Util';
import { DelayCore, DelayTask } from '../../d3/core/delayCore';
import { WSTimer } from '../../d3/core/wsTimer';
import { AnimationConstants } from '../constants';
import { GodEnergyManager } from '../field/godEnergyManager';
import { collectKuangTargets } from '../rules/util/areas';
import { buffCanAllSkill, buffCanBigSkill } from '../rules/util/buffQueries';
import { playGodBigSkillJuQi } from '../rules/util/effects';
import { dragonEvents, tellEveryone } from '../rules/util/people';
import { BigSkillParam } from './animation/actions';
import { StateMachineHelper } from './animation/stateMachineHelper';
import type { Player3D } from './player3D';

/** The game's speed while a big skill is displayed. */
export const BIG_SKILL_GAME_SPEED = 0.0001;

/** Whether a fighter's time is the game's, or runs on while its own big skill stops the game. */
export const SpeedMode = { GAME: 1, RESET: 2 } as const;

const SHAFT_CODE = 105;
/** Milliseconds of game time in which the player can't ask again. */
const OPERATE_COOL_DOWN = 1000;
/** Milliseconds of real time, for a model whose animation doesn't say. */
const DEFAULT_PAUSE = 500;
/** So much later than the animation's own event comes the fallback. */
const FALLBACK_MARGIN = 100;

/** The mask is drawn between the two. */
const TRANSPARENT_QUEUE = 3000;
const ABOVE_THE_MASK = TRANSPARENT_QUEUE + 5;
const DIMMED = 0.5;

/** A fighter's big skill, and its display: the map darkens, and time all but stops for everybody else. */
export class BigSkill {
  _speedMode: number = SpeedMode.GAME;
  private m_UnpauseTime = -1;
  /** Set exactly while the display runs. */
  private fallback: DelayTask | null = null;

  constructor(private readonly player: Player3D) {}

  /** The display runs. */
  get m_waitUnpauseEvent(): boolean {
    return this.fallback !== null;
  }

  /** The player has pressed the button. */
  onOperateUseBigSkill() {
    const { player } = this;
    if (!player.comPlayerData.m_beginFSM || player.comOperateBigSkillCD.m_operateUseBigSkillCD) return;
    if (player.getFightData().thanatosis || player.isDie()) return;
    StateMachineHelper.forceEnterIdle(player.motion.getStateMachine());
    const former = player.targets.peekMainTarget();
    if (!former || former.isDie() || former.isDeleted)
      player.targets.lookAtTarget(player.targets.getMainTarget(), true);
    player.effects.hideSkillEffectAngle();
    StateMachineHelper.enterSkill(player.motion.getStateMachine(), new BigSkillParam(true));
  }

  /** Tells whether it went off. A buff that forbids it may come of the very news: the anger is spent all the same. */
  onSkill3(): boolean {
    const { player } = this;
    const fight = player.getFight();
    if (player.isDeleted || !fight.rules.canUseBigSkill) return false;
    const data = player.getFightData();
    player.getCPU()?.handlePreSkill(player.skills.makeSkillUse(), data.tsModelID);
    if (!data.bigSkillNoConsumeSp) player.anger.setSp(1);
    if (player.teamID === 1) {
      fight.bigSkillLock.godEnergyLockTime();
      GodEnergyManager.Instance.showClickEffect(data.tsLongID);
    }
    player.getBuffManager().onBuffTriggerPlayerUseBigSkill();
    tellEveryone(player, cpu => cpu.onSeePeopleUseBigSkill(player));

    if (player.isDeleted || !buffCanAllSkill(player) || !buffCanBigSkill(player)) return false;
    player.getCPU()?.onUseBigSkillOnlyOnce(player.targets.getMainTarget());
    dragonEvents(player)?.onPeopleUseBigSkill(player);
    if (player.teamID === 1 || (player.teamID === 2 && fight.rules.team2BigSkillSpShow))
      this._innerBigSkillDisplay();
    else player.look.playAction(AnimationConstants.SKILL3, true);
    player.mind.setLockAttackTime(D3Const.ANI_TIME_SKILL3_INTERVAL);
    return true;
  }

  /** Milliseconds of real time after which the display ends at the latest; -1 when the animation doesn't say. */
  getUnpauseTime(): number {
    if (this.m_UnpauseTime < 0) {
      const pause = D3Util.collectUnpauseEvent(this.player.getFightData().tsModelID, SHAFT_CODE);
      if (pause > 0) this.m_UnpauseTime = pause / WSTimer.resetSpeed + FALLBACK_MARGIN;
    }
    return this.m_UnpauseTime;
  }

  /** Ends the display, if one runs. Time goes on when the last caster is through. */
  onUnpauseEvent() {
    if (!this.fallback) return;
    DelayCore.Instance.remove(this.fallback);
    this.fallback = null;
    this._speedMode = SpeedMode.GAME;
    const fight = this.player.getFight();
    // it has put the speed back itself, and the next fight may have stopped it again
    if (fight.isDeleted) return;

    this._bigSkillNext();
    const caster = fight.field
      .getPlayerManager()
      .members()
      .find(other => other.bigSkill.m_waitUnpauseEvent);
    if (caster) spotlight(caster);
    // a speed that somebody else has set meanwhile, as the slow motion at a fight's end, is theirs to end
    else if (WSTimer.gameSpeed === BIG_SKILL_GAME_SPEED) WSTimer.gameSpeed = WSTimer.resetSpeed;
  }

  private _innerBigSkillDisplay() {
    const { player } = this;
    if (player.isDeleted || player.getFight().isDeleted) return;
    player.comOperateBigSkillCD.m_operateUseBigSkillCD = true;
    player.comOperateBigSkillCD.m_operateUseBigSkillCDTime = OPERATE_COOL_DOWN;
    spotlight(player);
    WSTimer.gameSpeed = BIG_SKILL_GAME_SPEED;
    this._speedMode = SpeedMode.RESET;
    player.look.playAction(AnimationConstants.SKILL3, true);

    if (this.fallback) DelayCore.Instance.remove(this.fallback);
    const pause = this.getUnpauseTime();
    this.fallback = new DelayTask(pause > 0 ? pause : DEFAULT_PAUSE, () => this.onUnpauseEvent());
    DelayCore.Instance.add(this.fallback);
    playGodBigSkillJuQi(player);
  }

  private _bigSkillNext() {
    const { player } = this;
    const fight = player.getFight();
    player.skills.getSkillScope().removeAll();
    fight.scene.hideMapMask();
    light(player, TRANSPARENT_QUEUE, 1);
    for (const other of fight.field.getPlayerManager().members()) light(other, TRANSPARENT_QUEUE, 1);
  }
}

/** Darkens all but the casters and those whom this one's skill will reach. */
function spotlight(caster: Player3D) {
  const fight = caster.getFight();
  fight.scene.showMapMask(caster.getX(), caster.getZ());
  for (const other of fight.field.getPlayerManager().members())
    if (!other.bigSkill.m_waitUnpauseEvent) light(other, TRANSPARENT_QUEUE, DIMMED);
  for (const lit of [caster, ...collectKuangTargets(caster)]) light(lit, ABOVE_THE_MASK, 1);
}

function light(player: Player3D, queue: number, alpha: number) {
  player.look.getAvatarRenderer()?.setRenderQueue(queue);
  player.labels.setHpBarAlphaFactor(alpha);
  player.getComNameText().setNameTextAlpha(alpha);
}
