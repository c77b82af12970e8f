import { playButtonSound } from '../../../core/soundType';
import { clamp } from '../../../platform/clamp';
import type { View } from '../../../platform/kit/package';
import type { CommonCom } from '../../packages/CommonCom';
import { addButtonEffects, removeButtonEffect } from '../buttonEffects';
import { staysChosen } from '../drawnByMeans';

type CountSlider = View<(typeof CommonCom)['components']['CountSliderCom']>;

/** Lets the player choose a count from 1 on: by a slider, whose value is one less, and by its two buttons. */
export class Slider3Com {
  private com: CountSlider | undefined;
  private _count = 0;
  private asked = 0;
  private onUpdate: ((count: number) => void) | null = null;

  setCom(com: CountSlider): void {
    this.com = com;
  }

  setMax(max: number): void {
    if (!this.com) return;
    this.com.m_Slider.max = Math.max(max - 1, 1);
    this.com.touchable = max > 1;
  }

  get count(): number {
    return this._count;
  }
  set count(value: number) {
    if (value === this._count) return;
    this._count = value;
    if (this.com?.isOnStage) {
      this.com.m_Slider.value = Math.max(value - 1, 0);
      this.com.m_Slider.m_grip.m_name.text = String(value);
    }
    this.onUpdate?.(value);
  }

  /**
   * Lets the player choose anew, up to `max`, unless the old count `staysChosen`. Tells the count to begin with, and every
   * other one.
   */
  ask(max: number, start: number, changed: (count: number) => void): void {
    const first = staysChosen(this._count, max === this.asked) ? this._count : start;
    this.asked = max;
    this.setMax(max);
    this.update(changed);
    // The same count may have stood there for something else.
    this._count = 0;
    this.count = clamp(first, 1, Math.max(max, 1));
  }

  /** Hears every new count, whoever chose it. */
  update(callback: ((count: number) => void) | null): void {
    this.onUpdate = callback;
  }

  addListen(): void {
    if (!this.com) return;
    this.removeListen();
    const { m_Slider, m_Reduce, m_Add } = this.com;
    m_Slider.on('change', () => this.follow(), this);
    m_Reduce.on('click', () => this.step(-1), this);
    m_Add.on('click', () => this.step(1), this);
    for (const button of [m_Reduce, m_Add]) addButtonEffects(button);
  }

  removeListen(): void {
    if (!this.com) return;
    const { m_Slider, m_Reduce, m_Add } = this.com;
    for (const part of [m_Slider, m_Reduce, m_Add]) part.offOwner(this);
    for (const button of [m_Reduce, m_Add]) removeButtonEffect(button);
  }

  remove(): void {
    this.removeListen();
    this.com = undefined;
  }

  private follow(): void {
    this.count = this.com!.m_Slider.value + 1;
  }

  private step(by: 1 | -1): void {
    playButtonSound();
    const { value, max } = this.com!.m_Slider;
    if (by < 0 ? value > 0 : value < max) this.count += by;
  }
}
