import { point3 } from '../../../d3/ui/stageCamera';
import { UI3DScene } from '../../../d3/ui/ui3DScene';
import type { Sprite3D } from '../../../engine_ext/scene/sprite3D';
import { SECOND } from '../../../framework/utils/durations';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { PageBoss } from '../../packages/PageBoss';
import { devils, LAMP, pictureOf } from './parts';

const View = layout(PageBoss, 'HopeEffect', { lamp: 'm_hope' });

const EFFECT = 'UIEffect_shendeng_xuyuang';
const OFFSET = { x: -36, y: -225 };

/** The lamp is rubbed for a second; then the devil is called, whether the effect has loaded or not. */
export class DevilHopeEffectDlg extends dialog(View) {
  override readonly renewal = 'goesOn';
  private scene!: UI3DScene;
  private effect?: Sprite3D;

  override initLogic() {
    this.ui.lamp.m_n0.url = pictureOf(LAMP);
    this.scene = new UI3DScene(this.ui.lamp.m_n2);
    this.scene.setAutoClear(true);
  }

  override onDisplay() {
    const holder = this.ui.lamp.m_n2;
    this.scene.loadEffectAtSprite(EFFECT, holder, OFFSET, point3(1, 1, 1), effect => {
      this.effect = effect;
      this.showWishing(true);
    });
    this.later(SECOND, () => {
      this.showWishing(false);
      this.onHideSelf();
      devils().reqComingDevil();
    });
  }

  override onRemove() {
    this.effect = undefined;
    this.scene.clearEffect();
  }

  /** The effect's first child is the lamp at rest, its second the wish. */
  private showWishing(isWishing: boolean) {
    const [rest, wish] = (this.effect?.children ?? []) as Sprite3D[];
    if (rest) rest.active = !isWishing;
    if (wish) wish.active = isWishing;
  }
}
