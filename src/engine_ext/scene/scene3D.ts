import { Sprite3D, type Ticking } from './sprite3D';

/** The root of what one 3D view shows. Whoever owns the view moves it on once a frame. */
export class Scene3D extends Sprite3D {
  readonly ticking = new Set<Ticking>();
  /** Seconds of the current frame. */
  _time = 0;

  constructor(name = '') {
    super(name);
    this.scene = this;
  }

  protected override sceneAbove() {
    return this;
  }

  /** Moves on everything live: animators, particles. They may come and go meanwhile. */
  update(seconds: number) {
    this._time = seconds;
    for (const part of this.ticking) part.update(seconds);
  }
}
