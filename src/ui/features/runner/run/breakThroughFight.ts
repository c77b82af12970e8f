/*
 * Runs a game from its first step to its result. On each frame of the platform clock `step`
 * advances `runClock`, which drives the road, the fireballs, the needle, the dragging and the hit
 * timers, and then checks whether the team is used up. The scene reports events that reach the
 * team to `meet`, which changes the team's count and may halt the road for a while. Halting and
 * pausing are kept apart: a halt stops road and fireballs, a pause stops `runClock` itself.
 */
import { RoadKind } from '../../../../data/config/adventure/breakThroughProtoMgr';
import { clock } from '../../../../platform/clock';
import { MovieClip } from '../../../../platform/kit/movieClip';
import type { DisplayNode } from '../../../../platform/node';
import { BreakThoughUtils, RunResult } from '../breakThoughUtils';
import { BreakThroughBullet, type Fireball } from './breakThroughBullet';
import { BreakThroughRotationAnim } from './breakThroughRotationAnim';
import { BreakThroughSceneAnim } from './breakThroughSceneAnim';
import { BreakThroughtPlayer, Gain } from './breakThroughtPlayer';
import type { EventObject } from './eventObject';
import { HIT_TIME, type RunPart, runClock } from './parts';
import { MIDDLE } from './perspective';

const FIREBALL = { every: 2600, reach: 80 };
/** The guide goes when the player has dragged so far, or after this time. */
const GUIDE = { distance: 40, stays: 3000 };
/** The blows at the boss go on while his bar drains. */
const BOSS_TIME = 1000;

/** The rules of a run: gates grow the team, foes cost it runners, and it is lost when none is left. */
export class BreakThroughFight {
  private readonly scene: BreakThroughSceneAnim;
  private readonly team: BreakThroughtPlayer;
  private readonly fireballs: BreakThroughBullet;
  private readonly needle: BreakThroughRotationAnim;
  private isRunning = false;
  private isPaused = false;
  /** Those that a pause has stopped. */
  private films: readonly MovieClip[] = [];
  private tellEnd: ((result: number) => void) | undefined;

  constructor(private readonly view: RunPart<'BreakThroughMain'>) {
    this.scene = new BreakThroughSceneAnim(view.m_scene);
    this.team = new BreakThroughtPlayer(view.m_scene);
    this.fireballs = new BreakThroughBullet(view.m_scene);
    this.needle = new BreakThroughRotationAnim(view.m_add2);
    view.m_scene.m_team.x = MIDDLE;
    view.m_guide.visible = true;
    view.m_add2.visible = view.m_mask.visible = false;
  }

  /** It is told a `RunResult`, once. */
  onComplete(tell: (result: number) => void) {
    this.tellEnd = tell;
  }

  /**
   * Has to be called before `action`, because the scene passes the callback on to the events when
   * it starts.
   */
  onProgress(tell: (progress: number) => void) {
    this.scene.onProgress(tell);
  }

  action() {
    this.isRunning = true;
    clock.frameLoop(1, this, this.step);
    this.team.play();
    // The distance is signed and comes at release: a drag of 40 to the left gives -40 and hides
    // the guide, one of 39 does not.
    this.team.onMoveHandler(distance => Math.abs(distance) >= GUIDE.distance && this.hideGuide());
    this.fireballs.addTrigger(fireball => this.checkFireball(fireball));
    this.scene.start(met => this.meet(met));
    runClock.once(GUIDE.stays, this, this.hideGuide);
    // A turn that falls in a halt is skipped, not made up for later.
    runClock.loop(FIREBALL.every, this, () => this.scene.playing() && this.fireballs.put());
  }

  pause() {
    // A second pause would find no film playing and overwrite the list, so that `continue` would
    // restart none of them.
    if (this.isPaused) return;
    this.isPaused = true;
    this.films = filmsIn(this.view.m_scene).filter(({ playing }) => playing);
    for (const film of this.films) film.playing = false;
    this.scene.exiting();
    this.fireballs.exiting();
    this.team.setEnableMove(false);
  }

  continue() {
    this.isPaused = false;
    for (const film of this.films) film.playing = true;
    this.scene.exitCancel();
    this.fireballs.exitCancel();
    // Once the run has ended, dragging stays off.
    this.team.setEnableMove(this.isRunning);
  }

  destroy() {
    clock.clearAll(this);
    runClock.clearAll(this);
    for (const part of [this.scene, this.team, this.fireballs, this.needle]) part.destroy();
  }

  private step() {
    if (this.isPaused) return;
    runClock.step(clock.delta);
    // Checked after `runClock` has moved on, so a loss that lands in this frame also ends the run
    // in this frame.
    if (this.team.getCount() <= 0) this.end(RunResult.lost);
  }

  private hideGuide() {
    this.view.m_guide.visible = false;
    this.team.removeMoveHandler();
  }

  private meet(met: EventObject) {
    const { kind, params, strength } = met.event;
    const side = this.team.getX() < MIDDLE ? -1 : 1;
    // For obstacles the first number is the side they stand on, -1 or 1. For gates `params` holds
    // a pair of gain and value for each side instead. A team exactly at `MIDDLE` counts as being
    // on the right.
    const isInTheWay = params[0]?.[0] === side;
    if (kind === RoadKind.gates) this.passGate(met, side < 0 ? params[0] : params[1]);
    else if (kind === RoadKind.needle) this.swingNeedle(params.flat());
    else if (kind === RoadKind.monsters) this.fightMonsters(met);
    else if (kind === RoadKind.boss) this.fightBoss(met);
    else if (isInTheWay) {
      if (kind === RoadKind.champion) met.fightChampion();
      this.team.reduce(strength, kind === RoadKind.champion);
    }
  }

  /**
   * A missing pair leaves gain and value undefined, which `addEvent` ignores.
   */
  private passGate({ eventItem }: EventObject, [gain, value]: readonly number[] = []) {
    eventItem.visible = false;
    this.team.addEvent(gain, value);
  }

  /**
   * The needle has its own loop on `runClock`, so it swings while road and fireballs are halted,
   * and its callback ends the halt.
   */
  private swingNeedle(gains: readonly number[]) {
    this.halt();
    this.view.m_mask.visible = true;
    this.needle.start(gains, sector => {
      this.view.m_mask.visible = false;
      this.team.addEvent(Gain.add, gains[sector]);
      this.goOn();
    });
  }

  private fightMonsters(group: EventObject) {
    this.halt();
    group.fightMonster();
    this.team.reduce(group.event.strength);
    runClock.once(HIT_TIME, this, this.goOn);
  }

  /** Each runner takes one of his hit points, and falls by it. */
  private fightBoss(boss: EventObject) {
    const { strength } = boss.event;
    this.halt();
    boss.setBOSSHp(strength);
    boss.playFightBOSSEffect();
    // With 50 hit points against 30 runners the bar is given 20 and the team drops to 0, which
    // loses the run. With 30 against 50, 20 runners are left.
    boss.reduceBOSSHp(strength - this.team.getCount());
    this.team.reduce(strength, true);
    runClock.once(BOSS_TIME, this, () =>
      boss.killBOSS(() => (BreakThoughUtils.enableLoop() ? this.goOn() : this.end(RunResult.won))),
    );
  }

  private checkFireball(fireball: Fireball) {
    // The positions are compared as they stand, so the fireballs' layer and the team need the same
    // origin. A fireball 48 across and 64 down is exactly 80 away and still hits.
    const distance = Math.hypot(fireball.x - this.team.getX(), fireball.y - this.team.getY());
    if (!fireball.visible || distance > FIREBALL.reach) return;
    // Hidden, not removed: it falls on until `BreakThroughBullet` disposes it, and the check above
    // keeps it from hitting twice.
    fireball.visible = false;
    this.team.reduce(BreakThoughUtils.bulletInjure());
  }

  /**
   * Leaves the `exiting` flags alone, so a pause that begins and ends during a needle swing does
   * not set the road going early.
   */
  private halt() {
    this.scene.pause();
    this.fireballs.pusse();
  }

  private goOn() {
    this.scene.play();
    this.fireballs.play();
  }

  private end(result: number) {
    // The first result stands and a later one is dropped. Clearing `clock` below also ends the
    // stepping of `runClock` from here, which freezes whatever was under way.
    if (!this.isRunning) return;
    this.isRunning = false;
    clock.clearAll(this);
    this.team.setEnableMove(false);
    this.tellEnd?.(result);
  }
}

const filmsIn = (node: DisplayNode): MovieClip[] =>
  node instanceof MovieClip ? [node] : node.children.flatMap(filmsIn);
