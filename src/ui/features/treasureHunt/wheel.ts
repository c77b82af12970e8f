/*
 * Shows hunt rewards in the cells of a disc and spins an arrow against it until both meet at the
 * chosen cell. `start` runs a frame loop that turns the disc while `auto` is set; a spin or a
 * renewal effect clears that flag for its time. `spin` holds stops computed in advance, so a spin
 * cut short still lands on its result. After `start`, `leave` must be called to remove the loop,
 * the timers and the effects.
 */
import { ResPath } from '../../../core/resPath';
import { playSound, SoundType } from '../../../core/soundType';
import { UI3DScene } from '../../../d3/ui/ui3DScene';
import { HuntKind, TreasureHuntProtoMgr } from '../../../data/config/holyLand/treasureHuntProtoMgr';
import { randomNum } from '../../../framework/utils/text';
import { clock } from '../../../platform/clock';
import type { Loader } from '../../../platform/kit/loader';
import type { DisplayNode } from '../../../platform/node';
import { GREY } from '../../../platform/node';
import { type Easing, ease, stopTweens, tween } from '../../../platform/tween';
import type { RewardConfig } from '../../../protocol/treasureHunt';
import { ItemClick } from '../../framework/icons/clicks';
import { showItem } from '../../framework/icons/itemIcon';
import type { HuntView } from './parts';

const CELLS = 8;
const TURN = 360;
const CELL_ANGLE = TURN / CELLS;
const EXTRA_TURNS = 3;
const ARROW_DELAY = 30;
const IDLE_DEGREES_PER_MS = 0.004;
const RENEWAL_PAUSE = 1000;

type Leg = readonly [rotation: number, ms: number, easing: Easing];

/**
 * JavaScript's % keeps the sign of the left side, so -30 must be lifted by a turn to become 330.
 */
const withinTurn = (angle: number) => ((angle % TURN) + TURN) % TURN;

/** The disc with its eight cells, and the arrow that turns against it. */
export class Wheel {
  /** While it is set, the disc turns slowly by itself. */
  auto = false;
  private spin: { target: number; arrowStop: number; discStop: number; onEnd?: () => void } | undefined;
  private arrowCell = 0;
  private readonly cells: readonly HuntView<'WheelCell'>[];
  /**
   * The item last shown in each cell, kept between draws so that a change can be told from a first
   * showing.
   */
  private readonly shownItems: number[] = [];
  private readonly effects: UI3DScene[] = [];

  constructor(
    private readonly disc: HuntView<'Disc'>,
    private readonly arrow: Loader,
  ) {
    this.cells = Array.from({ length: CELLS }, (_, i) => disc.child(`icon${i}`) as HuntView<'WheelCell'>);
  }

  get isSpinning(): boolean {
    return !!this.spin;
  }

  start(): void {
    this.auto = true;
    clock.frameLoop(1, this, this.idle);
  }

  leave(): void {
    for (const scene of this.effects) scene?.clearEffect();
    // Comes before `auto` is cleared, because ending a spin sets the flag. It also runs the spin's
    // `onEnd`.
    this.stopSpinAnim();
    clock.clearAll(this);
    this.auto = false;
  }

  dress(kind: number): void {
    this.arrow.url = `${ResPath.UIPath}TB_selection_${kind === HuntKind.ordinary ? 2 : 0}.png`;
    this.disc.m_bg.url = `${ResPath.UIPath}TB_turntable_${kind}.png`;
  }

  showCells(rewards: readonly RewardConfig[], withEffect: boolean): void {
    // What the other wheel has shown there must not stay for a reward that no row describes.
    for (const cell of this.cells) cell.visible = false;
    for (const { qid, index, valid } of rewards) {
      const row = TreasureHuntProtoMgr.Instance.getProto(qid);
      // Locations count from 1; a missing row gives -1, where no cell exists, and the reward is
      // skipped.
      const at = (row?.q_location ?? 0) - 1;
      const [, itemId, count] = row?.q_itemList[index] ?? [];
      const cell = this.cells[at];
      if (!cell || itemId === undefined) continue;
      const isTaken = valid !== 0;
      cell.visible = true;
      showItem(cell.m_icon, itemId, count, ItemClick.tipsAndWays);
      cell.m_n1.visible = isTaken;
      cell.m_icon.saturation = isTaken ? GREY : 0;
      if (withEffect && !isTaken && (this.shownItems[at] ?? itemId) !== itemId) this.showRenewal(at);
      else this.effects[at]?.clearEffect();
      this.shownItems[at] = itemId;
    }
  }

  /** Ends with the target cell under the arrow. */
  animateSpin(target: number, onEnd?: () => void): void {
    if (this.spin) return;
    const { disc, arrow } = this;
    const luck = randomNum(0, CELLS - 1);
    // From cell 1 to target 3 with luck 2 the arrow makes 2 + 24 + 2 = 28 steps, or 1260 degrees.
    // Luck shifts where on the screen it stops, not which cell wins.
    const steps = ((target - this.arrowCell + CELLS) % CELLS) + EXTRA_TURNS * CELLS + luck;
    const arrowStop = arrow.rotation + CELL_ANGLE * steps;
    // Ten whole turns change nothing on the screen but keep the falling angle above zero: the disc
    // loses less than six turns.
    disc.rotation += 10 * TURN;
    // The remainder brings the target under the arrow. With the disc at 3600, target 3 and an
    // arrow stop of 1260 it is 315, so the disc stops at 3600 - 1395 - 720 = 1485, and 1485 + 3 *
    // 45 is 1260 plus one turn.
    const middleTurn = EXTRA_TURNS * TURN + withinTurn(disc.rotation + CELL_ANGLE * target - arrowStop);
    const discStop = disc.rotation - middleTurn - 2 * TURN;
    const middleMs = 1200 + 100 * luck;
    this.spin = { target, arrowStop, discStop, onEnd };
    this.auto = false;
    arrow.visible = true;

    const discLegs: Leg[] = [
      [disc.rotation - TURN, 1000, ease.quadIn],
      [discStop + TURN, middleMs, ease.linear],
      [discStop, 1000, ease.quadOut],
    ];
    const arrowLegs: Leg[] = [
      [arrow.rotation + TURN, 1000, ease.quadIn],
      [arrowStop - TURN, middleMs, ease.linear],
      [arrowStop, 1200, ease.quadOut],
    ];
    this.travel(disc, discLegs, 0, () => {
      disc.rotation = withinTurn(disc.rotation);
    });
    // The arrow starts 30 ms later and brakes 200 ms longer, so the disc has run its legs when
    // this ends the spin.
    this.travel(arrow, arrowLegs, ARROW_DELAY, () => {
      this.stopSpinAnim(false);
      playSound(SoundType.ROLL_END);
    });
    playSound(SoundType.ROLL_START);
  }

  stopSpinAnim(stopsDisc = true): void {
    const { spin, disc, arrow } = this;
    if (!spin) return;
    if (stopsDisc) stopTweens(disc);
    stopTweens(arrow);
    arrow.rotation = withinTurn(spin.arrowStop);
    disc.rotation = withinTurn(spin.discStop);
    this.updateAngle();
    this.arrowCell = spin.target;
    this.spin = undefined;
    this.auto = true;
    arrow.visible = false;
    // Called last, when `spin` is already unset, so the callback may start another spin at once.
    spin.onEnd?.();
  }

  private travel(node: DisplayNode, [leg, ...rest]: readonly Leg[], delay: number, onEnd: () => void): void {
    const [rotation, ms, easing] = leg;
    tween(node, { rotation }, ms, {
      delay,
      ease: easing,
      update: () => this.updateAngle(),
      complete: () => (rest.length ? this.travel(node, rest, 0, onEnd) : onEnd()),
    });
  }

  /** The cells hang upright, like the cabins of a big wheel. */
  private updateAngle(): void {
    for (const cell of this.cells) cell.rotation = -this.disc.rotation;
  }

  private idle(): void {
    if (!this.auto) return;
    // At 0.004 degrees per ms a full turn takes 90 seconds.
    this.disc.rotation = withinTurn(this.disc.rotation - IDLE_DEGREES_PER_MS * clock.delta);
    this.updateAngle();
  }

  private showRenewal(at: number): void {
    const holder = this.cells[at].m_effect;
    const scene = (this.effects[at] ??= new UI3DScene(holder));
    scene.clearEffect();
    scene.loadEffectAtSprite('UIEffect_TanBaoSucceed', holder, { x: 38, y: 35 }, undefined, effect => {
      // Turns the effect to the cell's angle on the screen, in radians: cell 2 with the disc at 30
      // gives 90 - 30 = 60 degrees.
      effect.rotation.z = ((CELL_ANGLE * at - this.disc.rotation) * Math.PI) / 180;
    });
    this.auto = false;
    clock.once(RENEWAL_PAUSE, this, this.resume);
  }

  private resume(): void {
    // If a spin began during the pause, the idle turning stays off until that spin ends.
    this.auto = !this.spin;
  }
}
