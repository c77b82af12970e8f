/*
 * Shows a closed chest with an effect behind it, and at a tap plays the burst and closes. The
 * filling picks the kind, which then selects the chest, its animations and the places of both
 * effects. During the shaking a tagged moment runs the opener's hide handler early, so that the
 * contents come up before the dialog has gone.
 */
import { UI3DScene } from '../../../d3/ui/ui3DScene';
import { lang } from '../../../framework/utils/lang';
import { randomNum } from '../../../framework/utils/text';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { showWhiteEffectWindow } from '../../framework/utils/whiteFlash';
import { PageBoss } from '../../packages/PageBoss';

const View = layout(PageBoss, 'BoxRewardAnim', {
  backLayer: 'm_layer_back',
  frontLayer: 'm_layer_front',
  kind: 'm_type',
  logo: 'm_logo',
  logoFades: 'm_tween_logo',
  chest0: 'm_box_1',
  chest1: 'm_box_2',
  chest2: 'm_box_3',
  chest3: 'm_box_4',
  swell0: 'm_tween_box_1',
  swell1: 'm_tween_box_2',
  swell2: 'm_tween_box_3',
  swell3: 'm_tween_box_4',
});

/**
 * The effect places and the numbered parts of the layout go by these numbers, so a new kind needs
 * an entry in each.
 */
const KINDS = [0, 1, 2, 3] as const;
type Kind = (typeof KINDS)[number];

/** Where the effects stand on their layers, by the kind of the chest. */
const BACK_PLACES = [
  { x: -140, y: -550 },
  { x: -145, y: -550 },
  { x: -145, y: -530 },
  { x: -145, y: -530 },
];
const FRONT_PLACES = [
  { x: -135, y: -555 },
  { x: -140, y: -555 },
  { x: -135, y: -540 },
  { x: -145, y: -545 },
];

/** A devil's chest, which bursts at a tap. The opening's hide handler shows what was in it. */
export class DevilBoxAnim extends dialog(View) {
  override readonly renewal = 'goesOn';
  private kind: Kind = 0;
  private isBursting = false;
  private back!: UI3DScene;
  private front!: UI3DScene;

  override initLogic() {
    this.back = new UI3DScene(this.ui.backLayer);
    this.front = new UI3DScene(this.ui.frontLayer);
    this.ui.logo.m_title.text = lang('tapChest');
    this.tapAnywhere(() => this.burst());
  }

  override fill(kind: number | null = null) {
    // Kind 0 is found and kept, since ?? passes over only null and undefined. No kind, or an
    // unknown one such as 7, gets a random one.
    this.kind = KINDS.find(one => one === kind) ?? KINDS[randomNum(0, KINDS.length - 1)];
    this.ui.kind.selectedIndex = this.kind;
    // The dialog is used again, and without this the next chest would ignore its tap.
    this.isBursting = false;
    this.back.loadEffectAtSprite('SD_HOU', this.ui.backLayer, BACK_PLACES[this.kind]);
  }

  override onRemove() {
    this.back.clearEffect();
    this.front.clearEffect();
  }

  private burst() {
    // Further taps would start the animations again and load the front effect twice.
    if (this.isBursting) return;
    this.isBursting = true;
    const { ui, kind } = this;
    ui.logoFades.play(() =>
      this.front.loadEffectAtSprite('SD_BAOZ_QIANG', ui.frontLayer, { ...FRONT_PLACES[kind] }),
    );
    ui[`swell${kind}`].play();
    const shaking = ui[`chest${kind}`].m_t0;
    // The hook is set before playing starts, so that the tagged moment can't pass unheard.
    shaking.setHook('tag_white', () => this.showContents());
    shaking.play(() => this.onHideSelf());
  }

  private showContents() {
    const opening = this.dataVO;
    if (!opening) return;
    const { hideHandler } = opening;
    // Taken out before the call, so that the hiding at the end of the shaking doesn't run it a
    // second time.
    opening.hideHandler = null;
    hideHandler?.();
    this.nextFrame(() => showWhiteEffectWindow());
  }
}
