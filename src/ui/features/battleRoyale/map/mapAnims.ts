/*
 * Plays short-lived visuals at a map position: 3D effects, package components with a transition,
 * and the crystal change label. The base class holds the life cycle: play stores the position and
 * end time, then calls the subclass's begin, and dispose ends it for good. An animation starts at
 * most once, so each showing needs a new object. The end time is only recorded here, and update
 * does not compare it with the clock.
 */
import type { Sprite3D } from '../../../../engine_ext/scene/sprite3D';
import { clock } from '../../../../platform/clock';
import { createView } from '../../../../platform/kit/build';
import type { Component } from '../../../../platform/kit/component';
import type { Transition } from '../../../../platform/kit/transition';
import type { DisplayNode } from '../../../../platform/node';
import { purpleIcon } from '../campItem';
import { MapCfg } from './mapCfg';
import type { BattleRoyaleScene } from './scene';
import { anchoredView, putOn, type ViewOf } from './views';

const LOSS_DELAY = 500;
let lastId = 0;

/** Something that plays at a pixel of the map. Without a positive duration it plays until it is stopped. */
export abstract class MapAnim {
  readonly id = ++lastId;
  playing = false;
  endTime = Infinity;
  x = 0;
  y = 0;
  protected isDisposed = false;

  constructor(
    protected readonly scene: BattleRoyaleScene,
    protected readonly layer: DisplayNode = scene.layerAnim,
  ) {}

  play(name: string, x: number, y: number, duration = 0): void {
    // A second call, or one after dispose, does nothing, so begin runs no more than once for an
    // object.
    if (this.playing || this.isDisposed) return;
    // The position must be stored before begin, which reads x and y. At clock time 1000 a duration
    // of 500 gives an end time of 1500, and a duration of 0 gives Infinity.
    Object.assign(this, { x, y, playing: true, endTime: duration > 0 ? clock.now + duration : Infinity });
    this.begin(name, duration > 0 ? 1 : Infinity);
  }

  update(): void {}

  dispose(): void {
    this.playing = false;
    this.isDisposed = true;
  }

  protected abstract begin(name: string, times: number): void;
}

/** A 3D effect. It lies over the screen, so it must follow the map. */
export class EffectAnim extends MapAnim {
  private eft3D?: Sprite3D;

  override update(): void {
    // Loading answers through a callback, so until then there is nothing to move.
    if (!this.eft3D) return;
    const { x, y } = this.scene.toScreenPos(this.x, this.y);
    this.d3.updateEffectPos(this.eft3D, x, y);
  }

  override dispose(): void {
    if (this.eft3D) this.d3.destroyEffect(this.eft3D);
    this.eft3D = undefined;
    super.dispose();
  }

  protected begin(name: string): void {
    const { x, y } = this.scene.toScreenPos(this.x, this.y);
    this.d3.loadEffect(name, x, y, effect => {
      // The animation may be disposed while its effect is still loading. dispose had nothing to
      // destroy then, so the late effect is destroyed here instead of being kept.
      if (this.isDisposed) this.d3.destroyEffect(effect);
      else this.eft3D = effect;
    });
  }

  private get d3() {
    return this.scene.getLayerD3Ctrl(this.layer);
  }
}

/** A component of the package that plays one of its transitions. */
export class TweenAnim extends MapAnim {
  private ui?: Component;
  private transName = 't0';

  setCtrl(name: string, index: number): void {
    // The component exists only after play, so an earlier call has no effect.
    const controller = this.ui?.controller(name);
    if (controller) controller.selectedIndex = index;
  }

  setTrans(name: string): void {
    // This must come before play to have an effect on what is played, since begin starts the
    // transition named at that moment.
    this.transName = name;
  }

  getTrans(): Transition | undefined {
    return this.ui?.transition(this.transName);
  }

  /** Sets the member at the end of a path, such as "m_anim.m_title.text", unless one on the way is missing. */
  setProp(path: string, value: unknown): void {
    const names = path.split('.');
    const last = names.pop()!;
    // For "m_anim.m_title.text" this goes from the component to m_anim and then to m_title, and
    // the line below sets text on it. A missing part turns the rest of the walk into undefined.
    const owner = names.reduce<object | undefined>((part, name) => part && Reflect.get(part, name), this.ui);
    if (owner) Reflect.set(owner, last, value);
  }

  override dispose(): void {
    this.getTrans()?.stop();
    this.ui?.dispose();
    this.ui = undefined;
    super.dispose();
  }

  protected begin(name: string, times: number): void {
    this.ui = createView(MapCfg.uiPkgName, name);
    if (!this.ui) return;
    this.ui.setPivot(0.5, 1, true);
    putOn(this.layer, this.ui, this);
    this.getTrans()?.play({ times });
  }
}

/** Crystal that is gained, or lost. */
export class RobGoldAnim extends MapAnim {
  private ui?: ViewOf<'ResourceChangeCom'>;
  private value = 0;

  setValue(value: number): void {
    // The value is read once, in begin, so it must be set before play.
    this.value = value;
  }

  override dispose(): void {
    this.ui?.m_t0.stop();
    this.ui?.m_t1.stop();
    this.ui?.dispose();
    this.ui = undefined;
    super.dispose();
  }

  protected begin(_name: string, times: number): void {
    // A change of zero shows nothing, though the animation still counts as playing.
    if (!this.value) return;
    const ui = (this.ui = anchoredView('ResourceChangeCom', 0.5, 1));
    putOn(this.layer, ui, this);
    const isGain = this.value > 0;
    const row = isGain ? ui.m_item1 : ui.m_item2;
    ui.m_c1.selectedIndex = isGain ? 0 : 1;
    row.m_icon.url = purpleIcon;
    // A loss brings its own minus sign: 50 becomes "+50" and -50 becomes "-50".
    row.m_num.text = isGain ? `+${this.value}` : String(this.value);
    // The row of a loss starts out transparent, as its transition waits LOSS_DELAY before it runs.
    row.alpha = isGain ? 1 : 0;
    if (isGain) ui.m_t0.play({ times });
    else ui.m_t1.play({ times, delay: LOSS_DELAY });
  }
}
