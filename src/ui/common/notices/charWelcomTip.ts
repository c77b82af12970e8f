/*
 * Shows a picture that fades in, waits and fades out before it answers. The button and the timer
 * set in `onDisplay` both lead to `leave`, and `isLeaving` lets just the first of them through.
 * The glow on the button is loaded when the fade-in has ended.
 */
import { ResPath } from '../../../core/resPath';
import { UI3DScene } from '../../../d3/ui/ui3DScene';
import { stopTweens, tween } from '../../../platform/tween';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { CommonCom } from '../../packages/CommonCom';

const View = layout(CommonCom, 'WelcomeTip', { button: 'm_close', art: 'm_bg' });

const FADE_IN = 500;
const STAY = 5000;
const FADE_OUT = 200;
const GLOW = { name: 'UIEffect_youxi_anniu', offset: { x: -264, y: -797 }, scale: { x: 0.97, y: 1, z: 1 } };

/** A picture that greets the player and goes by itself. */
export class CharWelcomTip extends dialog(View) {
  override readonly renewal = 'goesOn';
  protected override answersFirst = true;
  private isLeaving = false;
  private scene: UI3DScene | undefined;

  override initLogic() {
    this.ui.art.url = `${ResPath.UIPath}H-pic-1.png`;
    this.click(this.ui.button, this.leave);
  }

  override onDisplay() {
    this.isLeaving = false;
    this.View!.alpha = 0;
    tween(this.View!, { alpha: 1 }, FADE_IN, { complete: () => this.showGlow() });
    this.later(STAY, this.leave);
  }

  override onRemove() {
    stopTweens(this.View!);
    this.scene?.clearEffect();
  }

  private showGlow() {
    const { button } = this.ui;
    this.scene ??= new UI3DScene(button);
    this.scene.loadEffectAtSprite(GLOW.name, button, { ...GLOW.offset }, GLOW.scale);
  }

  private leave() {
    // The timer can run out during the fade-out: after a press at 4900 the fade lasts until 5100,
    // and the timer at 5000 would start it again.
    if (this.isLeaving) return;
    this.isLeaving = true;
    // Ends a fade-in that is still running, which would pull the alpha the other way.
    stopTweens(this.View!);
    tween(this.View!, { alpha: 0 }, FADE_OUT, { complete: () => this.answer() });
  }
}
