import { orders } from '../../core/orders';
import { ResPath } from '../../core/resPath';
import { running } from '../../core/running';
import { UI3DScene } from '../../d3/ui/ui3DScene';
import { BoxLayer, SailRobProtoMgr } from '../../data/config/voyage/sailRobProtoMgr';
import { DialogWindowType } from '../../framework/dialogTypes';
import type { Loader } from '../../platform/kit/loader';
import { PersonalNoticeMsg } from '../../protocol/notice';
import { dialog } from '../framework/dialog';
import { layout } from '../framework/layout';
import { openDialog } from '../framework/openDialog';
import type { Renewal } from '../framework/showing';
import { string2Items } from '../framework/utils/rewards';
import { showWhiteEffectWindow } from '../framework/utils/whiteFlash';
import { PageOnePiece } from '../packages/PageOnePiece';

const View = layout(PageOnePiece, 'BoxDlgCom', {
  behind: 'm_n0',
  box: 'm_n1',
  before: 'm_n2',
  text: 'm_n3',
  fade: 'm_t0',
});

/** Its `panelcontent` names the chest, its `values` what was inside. */
const BOX_OPENED = 200004;
/** After so long the line may have died in silence. A new one brings the player back to the screen with the chest. */
const PATIENCE = 7000;

/** The two layers of one of the voyage's boxes. */
export function drawBox(box: { m_n0: Loader; m_n1: Loader }, boxId: number): void {
  const pictureOf = (layer: number) => {
    const name = SailRobProtoMgr.Instance.getBoxName(boxId, layer);
    return name && ResPath.CommonUIPath + name;
  };
  box.m_n0.url = pictureOf(BoxLayer.back);
  box.m_n1.url = pictureOf(BoxLayer.front);
}

/**
 * A closed chest, which a tap opens. The opener's callback runs when its rewards have been seen, or when the player
 * leaves it closed.
 */
export abstract class ChestDialog extends dialog(View) {
  /** Its screen offers it again if it is still there. What it has given is seen to the end. */
  override renewal: Renewal = 'closes';
  protected isOpening = false;
  /** The player has tapped it, and sees what comes of that. */
  private isClaimed = false;
  private backScene!: UI3DScene;
  private frontScene!: UI3DScene;

  protected abstract claim(): void;
  /** Whether a notice that names this is about the chest that is shown. */
  protected abstract isNamed(name: string): boolean;

  override initLogic() {
    this.backScene = new UI3DScene(this.ui.behind);
    this.frontScene = new UI3DScene(this.ui.before);
    this.ui.box.name = 'chest';
    this.tapAnywhere(() => this.onTapped());
    this.listen(PersonalNoticeMsg, ({ promptIndex, panelcontent: [name = ''], values }) => {
      if (promptIndex === BOX_OPENED && this.isNamed(name) && !this.isOpening) this.open(values);
    });
  }

  override onDisplay() {
    this.backScene.loadEffectAtSprite('SD_HOU', this.ui.behind, { x: -55, y: -360 });
  }

  override onRemove() {
    if (!this.isOpening) this.callback?.();
    this.isOpening = this.isClaimed = false;
    this.renewal = 'closes';
    this.backScene.clearEffect();
    this.frontScene.clearEffect();
  }

  /** The device's back button leaves it closed, unless it opens already. */
  override goBack() {
    if (!this.isClaimed && !this.isOpening) this.onHideSelf();
  }

  protected showClosed(boxId: number, words: string) {
    drawBox(this.ui.box, boxId);
    this.ui.text.text = words;
  }

  private onTapped() {
    if (this.isOpening) return;
    const { closesThis } = this;
    this.isClaimed = true;
    this.claim();
    // A chest that has gone meanwhile is refused, and no notice comes.
    orders.afterAnswers(() => !this.isOpening && closesThis());
    this.later(PATIENCE, () => running.process.connectSystem.heartCheck());
  }

  private open(rewards: readonly string[]) {
    const { box, before, fade } = this.ui;
    const { callback } = this;
    this.isOpening = true;
    this.renewal = 'goesOn';
    this.frontScene.loadEffectAtSprite('SD_BAOZ_QIANG', before, { x: -55, y: -250 });
    fade.play();
    box.m_t0.setHook('tag_white', () => this.nextFrame(() => showWhiteEffectWindow()));
    box.m_t0.play(() => {
      this.onHideSelf();
      openDialog(DialogWindowType.GetGiftTip, string2Items(rewards), { hideHandler: () => callback?.() });
    });
  }
}
