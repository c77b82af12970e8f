/*
 * Draws a levelled progress bar, either at once or as a tween with an effect moving along it.
 * setProcess first ends whatever runs, then sets the bar directly or hands over to fill, which
 * loads the effect and starts the tween. Each tween step goes through follow, which moves the
 * anchor, the bar and the effect together. The shown value and the target are shared by these
 * methods.
 */
import { UI3DScene } from '../../../d3/ui/ui3DScene';
import type { Sprite3D } from '../../../engine_ext/scene/sprite3D';
import { lang } from '../../../framework/utils/lang';
import { LvStr } from '../../../framework/utils/text';
import { stopTweens, tween } from '../../../platform/tween';
import { SetProcessRect } from '../../framework/utils/styling';
import type { PantheonView } from './pantheonUtils';

const LEFT_END = 26;
const TRAVEL = 450 - LEFT_END;
const FILL_MS = 300;
const EFFECT_OFFSET = { x: 90, y: -155 };
/** The anchor goes about half of the way, since a scene counts an anchor's own x twice. */
const DIVISORS = [
  [0.2, 2.3],
  [0.4, 2.1],
  [0.6, 2.04],
  [0.9, 2.02],
] as const;

/** The bar of the resonance. A spark runs ahead of it while it fills. */
export class Progress {
  /**
   * An object and not a plain number, because the tween changes its property in place and
   * stopTweens finds the tween by the object.
   */
  private readonly shown = { value: 0 };
  private target = 0;
  private scene: UI3DScene | undefined;
  private effect: Sprite3D | undefined;

  constructor(private readonly view: PantheonView<'Progress'>) {
    view.m_title.text = lang('107230');
  }

  setLevel(current: number, max: number): void {
    this.view.m_curLv.text = `${LvStr}${current}/`;
    this.view.m_maxLv.text = LvStr + max;
  }

  setProcessText(text: string): void {
    this.view.m_num.text = text;
  }

  /**
   * A fill starts from the previous target, even if the last tween was cut short. After 20, a call
   * with 50 and animate runs the bar from 20 to 50. A value of 0 is drawn at once even when
   * animate is set.
   */
  setProcess(value: number, max: number, animate = false): void {
    this.clear();
    this.shown.value = this.target;
    this.target = value;
    if (animate && value > 0) {
      this.fill(max);
      return;
    }
    this.view.m_effectPos.x = max > 0 ? (TRAVEL * value) / max : 0;
    SetProcessRect(this.view.m_fg, value, max);
  }

  clear(): void {
    stopTweens(this.shown);
    this.effect = undefined;
    this.scene?.clearEffect();
  }

  private fill(max: number): void {
    // The scene is built at the first animated fill and kept for the later ones.
    if (!this.scene) {
      this.scene = new UI3DScene(this.view);
      this.scene.setAutoClear(true);
    }
    this.scene.loadEffectAtSprite(
      'eff_talent_charge',
      this.view.m_effectPos,
      EFFECT_OFFSET,
      undefined,
      effect => {
        this.effect = effect;
      },
    );
    tween(this.shown, { value: this.target }, FILL_MS, {
      update: () => this.follow(max),
      complete: () => this.clear(),
    });
  }

  private follow(max: number): void {
    const { m_effectPos, m_fg } = this.view;
    const ratio = this.shown.value / max;
    // The first bound above the ratio wins, so the bounds must stay in ascending order; from 0.9
    // on the divisor is 2. At a ratio of 0.5 it is 2.04, which gives 26 + 424 * 0.5 / 2.04, about
    // 130.
    const divisor = DIVISORS.find(([below]) => ratio < below)?.[1] ?? 2;
    m_effectPos.x = LEFT_END + (TRAVEL * ratio) / divisor;
    SetProcessRect(m_fg, this.shown.value, max);
    if (this.effect) this.scene?.setEffectPos(this.effect, m_effectPos, EFFECT_OFFSET);
  }
}
