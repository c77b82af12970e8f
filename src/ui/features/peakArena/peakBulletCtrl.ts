/*
 * Takes comments from the guess model one at a time, holds each for its delay and then moves it
 * left frame by frame. The update loop drives this: takeNext fills `ready` from a lane with room,
 * launch turns it into a flying view, and land puts the view into the pool for reuse. start and
 * stop only switch the loop, while init also drops all comments when the account changes. The
 * constructor registers listeners, which stay until onDispose is called.
 */
import type { Bullet } from '../../../data/nodes/peakArena/topGuessModel';
import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { random } from '../../../framework/random';
import { services } from '../../../framework/services';
import { plain } from '../../../framework/utils/text';
import { clock } from '../../../platform/clock';
import { createView } from '../../../platform/kit/build';
import type { Component } from '../../../platform/kit/component';
import { stage } from '../../../platform/node';
import { PagePeakArena } from '../../packages/PagePeakArena';
import type { Part } from './parts';

type Flying = Bullet & { view: Part<'BulletTalk'> };

const LANE_GAP = 10;
/** Wider than any comment. */
const MEASURING_WIDTH = 2000;

/** Lets the comments fly across a layer from right to left, in lanes. */
export class PeakBulletCtrl {
  private flying: Flying[] = [];
  private readonly pool: Part<'BulletTalk'>[] = [];
  /** Taken from the queue; it waits out its delay. */
  private ready: Bullet | null = null;
  private takenAt = 0;
  /**
   * Separate from isRunning: on a hidden page the loop stays registered, but update returns at
   * once.
   */
  private isPaused = false;
  private isRunning = false;
  private ownId = 0n;

  constructor(private readonly layer: Component) {
    stage.on('visibilitychange', this.onVisibilityChange, this);
    MsgDispatcher.Instance.addListener(Message.CHANGE_ACCOUNT, this, this.init);
  }

  start(): void {
    if (this.isRunning) return;
    this.isRunning = true;
    // Read at each start, as the account may have changed since the last one.
    this.ownId = services.data.CharactorAllInfo?.personId ?? 0n;
    clock.frameLoop(1, this, this.update);
  }

  /** The comments stay where they are, and move on at the next start. */
  stop(): void {
    this.isRunning = false;
    clock.clear(this, this.update);
  }

  init(): void {
    this.stop();
    this.takenAt = 0;
    this.ready = null;
    this.isPaused = false;
    // Landing moves the flying views into the pool, so the next line disposes of them as well.
    for (const bullet of this.flying.toReversed()) this.land(bullet);
    for (const view of this.pool.splice(0)) view.dispose();
  }

  onDispose(): void {
    this.init();
    stage.offOwner(this);
    MsgDispatcher.Instance.removeListener(Message.CHANGE_ACCOUNT, this);
  }

  private onVisibilityChange(): void {
    this.isPaused = !stage.pageVisible;
  }

  private update(): void {
    if (this.isPaused) return;
    if (!this.ready) this.takeNext();
    // A comment with a delay of 0 is launched in the same frame in which it was taken.
    if (this.ready && clock.now - this.takenAt >= this.ready.delay) this.launch(this.ready);
    for (const bullet of this.flying.toReversed()) {
      bullet.view.x -= bullet.speed;
      // A view 200 wide lands once its x is below -200, when its right edge has left the layer.
      if (bullet.view.x < -bullet.view.width) this.land(bullet);
    }
  }

  private takeNext(): void {
    const { topGuess } = services.data;
    const lanes = topGuess.getData().maxBulletRows;
    const first = Math.floor(random() * lanes);
    for (let tried = 0; tried < lanes; tried++) {
      // With 3 lanes and a first of 2 the order is 2, 0, 1. A lane is passed over while a comment
      // still reaches beyond the right edge.
      const lane = (first + tried) % lanes;
      if (this.flying.some(({ row, view }) => row === lane && view.x + view.width > this.layer.width))
        continue;
      this.ready = topGuess.popBullet(lane);
      this.takenAt = clock.now;
      return;
    }
  }

  private launch(bullet: Bullet): void {
    const { row, color, commet } = bullet;
    const view = this.pool.pop() ?? createView(PagePeakArena, 'BulletTalk');
    view.name = 'comment';
    const { m_n1: words } = view;
    // Those of one lane keep their distance.
    const speed = this.flying.find(ahead => ahead.row === row)?.speed ?? bullet.speed;
    // A pooled view still has the width of its last comment, so it is widened before the new text
    // is measured.
    view.width = MEASURING_WIDTH;
    words.text = plain(commet.content);
    words.color = color;
    view.width = Math.ceil(words.textWidth) + 2 * words.x + 2;
    // On the wire a comment without a sender has an empty one.
    view.m_kuang.selectedIndex = Number((commet.facade?.roleId || this.ownId) === this.ownId);
    view.setPosition(this.layer.width, (view.height + LANE_GAP) * row);
    this.layer.add(view);
    this.flying.push({ ...bullet, speed, view });
    this.ready = null;
  }

  private land(bullet: Flying): void {
    this.flying = this.flying.filter(other => other !== bullet);
    bullet.view.removeSelf();
    this.pool.push(bullet.view);
  }
}
