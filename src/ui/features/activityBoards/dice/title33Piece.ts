/*
 * Moves the player's piece over the cells of a path and reports when it has arrived. jumpGrids()
 * picks the way of moving from the cell that the piece is leaving: a beam for a teleport, a pause
 * and then hops for two steps forward, plain hops otherwise. All three end in arrive(), which
 * shows the tip and effect of the new cell and then calls the caller back. Timers and tweens carry
 * the move along, so stop() has to end them before the view is disposed.
 */
import { UI3DScene } from '../../../../d3/ui/ui3DScene';
import {
  MonopolyEvent,
  MonopolyProtoMgr,
  q_monopoly,
} from '../../../../data/config/activities/monopolyProtoMgr';
import { services } from '../../../../framework/services';
import { clock } from '../../../../platform/clock';
import { createView } from '../../../../platform/kit/build';
import { stopTweens, tween } from '../../../../platform/tween';
import { PageNewActivity } from '../../../packages/PageNewActivity';
import type { Title33Cell } from './title33Cell';

/**
 * The offset from a cell's corner to the spot where the piece stands.
 */
const ON_CELL = { x: 37, y: -4 } as const;
/** Milliseconds. */
const Time = { hop: 350, beforeTwoSteps: 500, reappear: 300 } as const;
const LAST_BEAM_FRAME = 6;
const REWARD_EFFECT = ['UIEffect_wupin_01', { x: 30, y: 50 }] as const;

const board = MonopolyProtoMgr.Instance;
const placeOn = ({ com }: Title33Cell) => ({ x: com.x + ON_CELL.x, y: com.y + ON_CELL.y });

/** The player's piece on the dice board. */
export class Title33Piece {
  readonly m_com = Object.assign(createView(PageNewActivity, 'Title33PieceCom'), { touchable: false });
  /** During a move already its last cell. */
  private m_posId = 0;
  private m_playing = false;
  private m_complete?: () => void;
  private scene?: UI3DScene;

  /**
   * An unknown cell leaves the piece and its id as they are.
   */
  setPos(cell: Title33Cell | undefined): void {
    if (!cell) return;
    Object.assign(this.m_com, placeOn(cell));
    this.m_posId = cell.id;
  }

  getPosId(): number {
    return this.m_posId;
  }

  isPlaying(): boolean {
    return this.m_playing;
  }

  /** Whether the cell moves the piece on, without dice. */
  isEvent(path: readonly Title33Cell[]): boolean {
    const cell = q_monopoly.find(this.m_posId);
    return path.length > 0 && !!cell && (board.isTp(cell) || board.isTwoStepsForward(cell));
  }

  /** An empty path is done at once. */
  jumpGrids(path: readonly Title33Cell[], complete: () => void): void {
    const last = path.at(-1);
    if (!last) {
      complete();
      return;
    }
    // Must be read before m_posId changes below, since the cell being left decides how the piece
    // moves.
    const [teleports, waits] = [MonopolyEvent.teleport, MonopolyEvent.twoSteps].map(type =>
      this.standsOn(type),
    );
    this.m_complete = complete;
    this.m_playing = true;
    this.m_posId = last.id;
    if (teleports) this.teleport(last);
    else if (waits) clock.once(Time.beforeTwoSteps, this, () => this.hop(path));
    else this.hop(path);
  }

  /**
   * Breaks off a move without calling the caller back itself. It also undoes a half-played
   * teleport by showing the figure again and hiding the beam.
   */
  stop(): void {
    this.scene?.clearEffect();
    this.m_playing = false;
    this.m_com.m_xhh.visible = true;
    this.m_com.m_t0.stop(true);
    this.hideBeam();
    stopTweens(this.m_com);
    clock.clearAll(this);
  }

  private standsOn(type: number): boolean {
    return board.isThisEvent(this.m_posId, type);
  }

  /**
   * Takes one cell per tween and calls itself with the rest, so three cells take 3 × 350 = 1050
   * ms. The path must not be empty, which jumpGrids() sees to.
   */
  private hop([next, ...rest]: readonly Title33Cell[]): void {
    this.m_com.m_t0.play();
    tween(this.m_com, placeOn(next), Time.hop, {
      complete: () => (rest.length ? this.hop(rest) : this.arrive()),
    });
  }

  /**
   * The first beam plays where the piece was. When it ends, the piece is moved unseen and the
   * second beam starts at the new cell. The figure returns 300 ms later by its own timer, so the
   * arrival doesn't wait for the second beam to end.
   */
  private teleport(to: Title33Cell): void {
    const { m_xhh: figure } = this.m_com;
    figure.visible = false;
    this.playBeam(() => {
      this.setPos(to);
      this.playBeam(() => this.hideBeam());
      clock.once(Time.reappear, this, () => {
        figure.visible = true;
        this.arrive();
      });
    });
  }

  private playBeam(ended: () => void): void {
    const { m_tpEffect, m_beam } = this.m_com;
    m_tpEffect.visible = m_beam.visible = true;
    m_tpEffect.setPlaySettings(0, LAST_BEAM_FRAME, 1, -1, ended);
  }

  private hideBeam(): void {
    const { m_tpEffect, m_beam } = this.m_com;
    m_tpEffect.visible = m_beam.visible = m_tpEffect.playing = false;
  }

  private arrive(): void {
    const tip = board.getEventTip(this.m_posId);
    if (tip) services.floatTip(tip);
    if (this.standsOn(MonopolyEvent.item) && this.m_com.isOnStage) {
      // The effect scene is made on the first reward and used again for later ones.
      this.scene ??= new UI3DScene(this.m_com.m_effectNode);
      this.scene.loadEffectAtSprite(REWARD_EFFECT[0], this.m_com.m_effectNode, REWARD_EFFECT[1]);
    }
    // Cleared before the call, because the caller may start the next move at once. The other way
    // round, the flag of that new move would be wiped.
    this.m_playing = false;
    this.m_complete?.();
  }
}
