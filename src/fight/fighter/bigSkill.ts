import { D3Const } from '../../d3/core/d3Const';
import { D3Util } from '../../d3/core/d3Util';
import { DelayCore, DelayTask } from '../../d3/core/delayCore';
import { WSTimer } from '../../d3/core/wsTimer';
import { AnimationConstants } from '../constants';
import { GodEnergyManager } from '../field/godEnergyManager';
import { FightUtil } from '../rules/util/fightUtil';
import { dragonEvents, tellEveryone } from '../rules/util/people';
import { BigSkillParam } from './animation/actions';
import { StateMachineHelper } from './animation/stateMachineHelper';
import { SpeedMode } from './fighterMotion';
import type { Player3D } from './player3D';

/** The game's speed while a big skill is displayed. */
export const BIG_SKILL_GAME_SPEED = 0.0001;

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
  private m_UnpauseTime = -1;
  /** Set exactly while the display runs. */
  private fallback: DelayTask | null = null;

  constructor(private readonly player: Player3D) {}

  get isDisplayed(): boolean {
    return this.fallback !== null;
  }

  /** The player has pressed the button. */
  request() {
    const { player } = this;
    if (!player.comPlayerData.m_beginFSM || player.comOperateBigSkillCD.m_operateUseBigSkillCD) return;
    if (player.getFightData().thanatosis || player.isDie()) return;
    StateMachineHelper.forceEnterIdle(player.getStateMachine());
    const former = player.peekMainTarget();
    if (!former || former.isDie() || former.isDeleted) player.lookAtTarget(player.getMainTarget(), true);
    player.hideSkillEffectAngle();
    StateMachineHelper.enterSkill(player.getStateMachine(), new BigSkillParam(true));
  }

  /** Tells whether it went off. A buff that forbids it may come of the very news: the anger is spent all the same. */
  cast(): boolean {
    const { player } = this;
    const fight = player.getFight();
    if (player.isDeleted || !fight.rules.canUseBigSkill) return false;
    const data = player.getFightData();
    player.getCPU()?.handlePreSkill(player.makeSkillUse(), data.tsModelID);
    if (!data.bigSkillNoConsumeSp) player.setSp(1);
    if (player.teamID === 1) {
      fight.bigSkillLock.godEnergyLockTime();
      GodEnergyManager.Instance.showClickEffect(data.tsLongID);
    }
    player.getBuffManager().onBuffTriggerPlayerUseBigSkill();
    tellEveryone(player, cpu => cpu.onSeePeopleUseBigSkill(player));

    const helper = player.getHelper();
    if (player.isDeleted || !helper.buffCanAllSkill() || !helper.buffCanBigSkill()) return false;
    player.getCPU()?.onUseBigSkillOnlyOnce(player.getMainTarget());
    dragonEvents(player)?.onPeopleUseBigSkill(player);
    if (player.teamID === 1 || (player.teamID === 2 && fight.rules.team2BigSkillSpShow))
      this._innerBigSkillDisplay();
    else player.playAction(AnimationConstants.SKILL3, true);
    player.setLockAttackTime(D3Const.ANI_TIME_SKILL3_INTERVAL);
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
    this.player._speedMode = SpeedMode.GAME;
    const fight = this.player.getFight();
    // it has put the speed back itself, and the next fight may have stopped it again
    if (fight.isDeleted) return;

    this._bigSkillNext();
    const caster = fight
      .getPlayerManager()
      .members()
      .find(other => other.m_waitUnpauseEvent);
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
    FightUtil.playGodBigSkillJuQi(player);
    WSTimer.gameSpeed = BIG_SKILL_GAME_SPEED;
    player._speedMode = SpeedMode.RESET;
    player.playAction(AnimationConstants.SKILL3, true);

    if (this.fallback) DelayCore.Instance.remove(this.fallback);
    const pause = this.getUnpauseTime();
    this.fallback = new DelayTask(pause > 0 ? pause : DEFAULT_PAUSE, () => this.onUnpauseEvent());
    DelayCore.Instance.add(this.fallback);
  }

  private _bigSkillNext() {
    const { player } = this;
    const fight = player.getFight();
    player.getSkillScope().removeAll();
    fight.scene.hideMapMask();
    light(player, TRANSPARENT_QUEUE, 1);
    for (const other of fight.getPlayerManager().members()) light(other, TRANSPARENT_QUEUE, 1);
  }
}

/** Darkens all but the casters and those whom this one's skill will reach. */
function spotlight(caster: Player3D) {
  const fight = caster.getFight();
  fight.scene.showMapMask(caster.getX(), caster.getZ());
  for (const other of fight.getPlayerManager().members())
    if (!other.m_waitUnpauseEvent) light(other, TRANSPARENT_QUEUE, DIMMED);
  for (const lit of [caster, ...FightUtil.collectKuangTargets(caster)]) light(lit, ABOVE_THE_MASK, 1);
}

function light(player: Player3D, queue: number, alpha: number) {
  player.getAvatarRenderer()?.setRenderQueue(queue);
  player.setHpBarAlphaFactor(alpha);
  player.getComNameText().setNameTextAlpha(alpha);
}
