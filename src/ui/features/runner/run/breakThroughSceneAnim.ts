/*
 * Moves the layers of the scene in one frame step with the same time delta, so that they keep pace
 * with one another. `start` connects the event callbacks and begins the loop on `runClock`; the
 * step does nothing while either of the two flags holds it.
 */
import { BreakThroughEventAnim, type OnEvent } from './breakThroughEventAnim';
import { runClock, type Scene } from './parts';
import { BreakThroughRoadAnim, BreakThroughTreeAnim } from './scenery';

/** Lets the road, the buildings and the events come towards the player. */
export class BreakThroughSceneAnim {
  private readonly road: BreakThroughRoadAnim;
  private readonly buildings: BreakThroughTreeAnim;
  private readonly events: BreakThroughEventAnim;
  private isPlaying = false;
  /**
   * Separate from `isPlaying`, so that cancelling an exit does not end a halt made for a fight.
   */
  private isExiting = false;
  private tellProgress: (progress: number) => void = () => {};

  constructor(scene: Scene) {
    this.road = new BreakThroughRoadAnim(scene);
    this.buildings = new BreakThroughTreeAnim(scene);
    this.events = new BreakThroughEventAnim(scene);
  }

  play() {
    this.isPlaying = true;
  }
  pause() {
    this.isPlaying = false;
  }
  exiting() {
    this.isExiting = true;
  }
  exitCancel() {
    this.isExiting = false;
  }
  playing(): boolean {
    return this.isPlaying && !this.isExiting;
  }

  /** For the next `start`. */
  onProgress(tell: (progress: number) => void) {
    this.tellProgress = tell;
  }

  start(onEvent: OnEvent) {
    if (this.playing()) return;
    this.play();
    this.events.onEventCb(onEvent);
    this.events.onProgress(this.tellProgress);
    // The callbacks must be in place by now: the events have been on their way since the
    // constructor, and one that reached the team before would go unheard.
    this.step();
    runClock.frameLoop(1, this, this.step);
  }

  getStage(): number {
    return this.events.getStage();
  }

  destroy() {
    runClock.clearAll(this);
    for (const part of [this.road, this.buildings, this.events]) part.destroy();
  }

  private step() {
    if (!this.playing()) return;
    this.road.updateRoad(runClock.delta);
    this.buildings.updateTree(runClock.delta);
    this.events.updateEvent(runClock.delta);
  }
}
