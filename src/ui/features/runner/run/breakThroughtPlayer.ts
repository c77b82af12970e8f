/*
 * Keeps the number of runners, shows it and lets the pointer move the team sideways. Gains change
 * the count at once, while losses take effect after `HIT_TIME`, so a count read in between is
 * still the old one. Dragging switches between two sets of stage listeners: one waits for a press,
 * the other for the release or leave that ends it. No press is heard before `play`, and the timers
 * and the drag loop stand still whenever `runClock` does.
 */
import { BreakThroughProtoMgr } from '../../../../data/config/adventure/breakThroughProtoMgr';
import { randomNum } from '../../../../framework/utils/text';
import { clamp } from '../../../../platform/clamp';
import type { MovieClip } from '../../../../platform/kit/movieClip';
import { stage } from '../../../../platform/node';
import { pointer } from '../../../../platform/pointer';
import { BreakThoughUtils, pictureUrl } from '../breakThoughUtils';
import { Film, loadFilm } from './films';
import { HIT_TIME, make, type RunPart, runClock, type Scene } from './parts';

export const Gain = { add: 1, multiply: 2 } as const;

const LEFTMOST = 30;
const RIGHTMOST = 690;
/** A hit begins up to so many steps late, so that figures never flash together. */
const HIT_DELAY = { step: 100, steps: 6 };

/** The running team, which the player drags from side to side. */
export class BreakThroughtPlayer {
  private readonly team: RunPart<'BreakThroughTeam'>;
  /**
   * A single figure stands for the team whatever its size; the number beside it tells how many
   * runners there are.
   */
  private figures = [make('BreakThroughPlayer')];
  private count = BreakThoughUtils.playerHp();
  private canMove = false;
  private pressX = 0;
  private grabOffset = 0;
  private tellMove: ((distance: number) => void) | undefined;

  constructor(private readonly scene: Scene) {
    const team = (this.team = scene.m_team);
    loadFilm(team.m_kuo, Film.growth);
    for (const figure of this.figures) {
      figure.m_player.url = pictureUrl('cf_player.png');
      figure.m_cloud.visible = figure.m_cloudEffect.visible = figure.m_yun2.visible = false;
      loadFilm(figure.m_cloudEffect, Film.dust);
      loadFilm(figure.m_shouji, Film.hit);
      loadFilm(figure.m_shouji2, Film.bigHit);
      team.m_node.add(figure).setPosition((team.width - figure.width) / 2, (team.height - figure.height) / 2);
    }
    this.drawCount();
  }

  play() {
    this.canMove = true;
    for (const figure of this.figures) figure.m_cloudEffect.visible = figure.m_yun2.visible = true;
    this.awaitPress();
  }

  setEnableMove(canMove: boolean) {
    this.canMove = canMove;
  }

  getX(): number {
    return this.team.x;
  }
  getY(): number {
    return this.team.y;
  }
  getCount(): number {
    return this.count;
  }

  /** It hears at each release how far the team has moved since the press. */
  onMoveHandler(tell: (distance: number) => void) {
    this.tellMove = tell;
  }
  removeMoveHandler() {
    this.tellMove = undefined;
  }

  /** `kind` is a `Gain`. */
  addEvent(kind: number, value: number) {
    // Put this way round, the test turns away undefined and NaN as well as zero and negative
    // values.
    if (!(value > 0)) return;
    if (kind === Gain.add) this.add(value);
    else if (kind === Gain.multiply) this.add(this.count * value - this.count);
  }

  reduce(amount: number, big = false) {
    const [first] = this.figures;
    if (first) this.playHit(big ? first.m_shouji2 : first.m_shouji, (big ? Film.bigHit : Film.hit).frames);
    runClock.once(HIT_TIME, this, () => {
      // Subtracts from the count as it is now, so gains made since the hit are kept. A loss of 5
      // from 3 gives 0, not -2.
      this.count = Math.max(this.count - amount, 0);
      this.drawCount();
      for (const figure of this.figures) figure.m_shouji.visible = figure.m_shouji2.visible = false;
    });
  }

  destroy() {
    runClock.clearAll(this);
    stage.offOwner(this);
    // The team node belongs to the scene and is left to it; the figures were made here and are
    // disposed here.
    for (const figure of this.figures.splice(0)) figure.dispose();
    this.count = 0;
  }

  private add(gained: number) {
    this.count += gained;
    this.drawCount();
    if (!BreakThroughProtoMgr.Instance.getTeamCfg(gained + this.figures.length)) return;
    const { m_kuo: growth } = this.team;
    growth.visible = true;
    growth.setPlaySettings(0, growth.frame - 1, 1, -1, () => {
      growth.visible = false;
    });
  }

  private playHit(clip: MovieClip, frames: number) {
    runClock.once(HIT_DELAY.step * randomNum(0, HIT_DELAY.steps), this, () => {
      if (clip.disposed) return;
      const first = randomNum(0, frames - 1);
      clip.visible = true;
      clip.setPlaySettings(first, first - 1);
    });
  }

  private drawCount() {
    this.team.m_count.m_count.text = String(this.count);
  }

  // dragging

  private awaitPress() {
    // Drops the release and leave listeners of the last drag, so that the two sets are never
    // active together.
    stage.offOwner(this);
    stage.on('press', this.onPress, this);
  }

  private onPress() {
    if (!this.canMove) return;
    stage.offOwner(this);
    stage.on('release', this.onRelease, this);
    stage.on('leave', this.onRelease, this);
    this.pressX = this.team.x;
    // Keeps the team from jumping to the pointer. Pressed at 400 with the team at 360, the offset
    // is 40, and moving to 500 puts the team at 460; moving to 800 would give 760, which is held
    // at 690.
    this.grabOffset = this.pointerX - this.team.x;
    this.drag();
    runClock.frameLoop(1, this, this.drag);
  }

  private drag() {
    // Tested in each frame, so that disabling movement in mid-drag holds the team without ending
    // the drag.
    if (this.canMove) this.team.x = clamp(this.pointerX - this.grabOffset, LEFTMOST, RIGHTMOST);
  }

  private onRelease() {
    // The net distance since the press: from 360 to 300 is -60, and a drag out and back counts as
    // 0.
    this.tellMove?.(this.team.x - this.pressX);
    runClock.clear(this, this.drag);
    this.awaitPress();
  }

  private get pointerX(): number {
    return this.scene.disposed ? 0 : this.scene.stageToLocal(pointer.x, pointer.y).x;
  }
}
