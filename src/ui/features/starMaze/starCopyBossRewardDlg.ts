import { ResPath } from '../../../core/resPath';
import { ScreenConfig } from '../../../core/screenConfig';
import { UI3DScene } from '../../../d3/ui/ui3DScene';
import { SailRobProtoMgr } from '../../../data/config/voyage/sailRobProtoMgr';
import { lang } from '../../../framework/utils/lang';
import { PersonalNoticeMsg } from '../../../protocol/notice';
import { onTap } from '../../framework/buttonEffects';
import { dialog } from '../../framework/dialog';
import { DialogWindowType } from '../../framework/dialogTypes';
import { layout } from '../../framework/layout';
import { openDialog } from '../../framework/openDialog';
import { string2Items } from '../../framework/utils/rewards';
import { showWhiteEffectWindow } from '../../framework/utils/whiteFlash';
import { PageOnePiece } from '../../packages/PageOnePiece';
import { maze } from './parts';

const View = layout(PageOnePiece, 'BoxDlgCom', {
  behind: 'm_n0',
  box: 'm_n1',
  before: 'm_n2',
  text: 'm_n3',
  fade: 'm_t0',
});

const BOX_OPENED = 200004;
const OF_THE_MAZE = 'starsmaze1';
const VOYAGE_BOX = 4;

/** The chest that the boss has left. A tap opens it. */
export class StarCopyBossRewardDlg extends dialog(View) {
  private isOpening = false;
  private backScene!: UI3DScene;
  private frontScene!: UI3DScene;

  initLogic() {
    this.backScene = new UI3DScene(this.ui.behind);
    this.frontScene = new UI3DScene(this.ui.before);
    this.ui.box.name = 'bossChest';
    onTap(this.View!, () => this.isOpening || maze().ReqStarsMazeGetBossReward());
    this.listen(PersonalNoticeMsg, ({ promptIndex, panelcontent: [about], values }) => {
      if (promptIndex === BOX_OPENED && about === OF_THE_MAZE && !this.isOpening) this.open(values);
    });
  }

  onDisplay() {
    const { box, text, behind } = this.ui;
    const layer = (number: number) =>
      ResPath.CommonUIPath + SailRobProtoMgr.Instance.getBoxName(VOYAGE_BOX, number);
    this.isOpening = false;
    box.m_n0.url = layer(2);
    box.m_n1.url = layer(1);
    box.scaleX = box.scaleY = text.alpha = 1;
    text.text = lang('127013');
    const y = -360 + ScreenConfig.UIPosY - ScreenConfig.iPhoneXOffset;
    this.backScene.loadEffectAtSprite('SD_HOU', behind, { x: -55, y });
  }

  onRemove() {
    this.backScene.clearEffect();
    this.frontScene.clearEffect();
  }

  private open(rewards: readonly string[]) {
    const { box, before, fade } = this.ui;
    this.isOpening = true;
    this.frontScene.loadEffectAtSprite('SD_BAOZ_QIANG', before, { x: -55, y: -250 });
    fade.play();
    box.m_t0.setHook('tag_white', () => this.nextFrame(() => showWhiteEffectWindow()));
    box.m_t0.play(() => {
      this.onHideSelf();
      openDialog(DialogWindowType.GetGiftTip, string2Items(rewards));
    });
  }
}
