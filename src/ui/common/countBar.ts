import { playButtonSound } from '../../core/soundType';
import { clamp } from '../../platform/clamp';
import type { View } from '../../platform/kit/package';
import { addButtonEffects, onTap } from '../framework/buttonEffects';
import { staysChosen } from '../framework/drawnByMeans';
import type { CommonCom } from '../packages/CommonCom';

type Controls = Pick<
  View<(typeof CommonCom)['components']['CountSliderCom']>,
  'm_Slider' | 'm_Add' | 'm_Reduce'
>;

/** A slider with a plus and a minus, for counts that may begin at 0, and of which there may be none to choose. */
export class CountBar {
  count = 0;
  private least = 1;
  private most = 0;
  /** Whether the player has chosen the count himself. */
  private isChosen = false;

  constructor(
    private readonly controls: Controls,
    private readonly changed: (count: number) => void,
  ) {
    const { m_Slider, m_Add, m_Reduce } = controls;
    const choose = (count: number) => {
      this.isChosen = true;
      this.choose(count);
    };
    m_Slider.on('change', () => choose(m_Slider.value + this.least));
    for (const [button, step] of [
      [m_Add, 1],
      [m_Reduce, -1],
    ] as const) {
      addButtonEffects(button);
      onTap(button, () => {
        playButtonSound();
        choose(this.count + step);
      });
    }
  }

  /**
   * Begins anew and tells the first count, unless one that the player has chosen stays. The first is 1, so whoever taps on
   * without reading doesn't spend all that he has; where nothing is lost by that, it may `start` with more. Without a choice
   * the slider is full and fixed; plus and minus change nothing, and sound all the same.
   */
  ask(most: number, start = 1, least = 1): void {
    const { m_Slider } = this.controls;
    const before = [this.most, this.least];
    this.most = Math.max(most, 0);
    this.least = Math.min(least, this.most);
    const isSame = this.most === before[0] && this.least === before[1];
    m_Slider.max = Math.max(this.most - this.least, 1);
    m_Slider.touchable = this.most > this.least;
    this.isChosen &&= staysChosen(this.count, isSame);
    this.choose(clamp(this.isChosen ? this.count : start, this.least, this.most));
  }

  private choose(count: number): void {
    if (count < this.least || count > this.most) return;
    const { m_Slider } = this.controls;
    this.count = count;
    m_Slider.value = this.most > this.least ? count - this.least : 1;
    m_Slider.m_grip.m_name.text = String(count);
    this.changed(count);
  }
}
