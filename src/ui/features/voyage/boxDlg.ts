import { ScreenConfig } from '../../../core/screenConfig';
import { UI3DScene } from '../../../d3/ui/ui3DScene';
import { MAP_BOX, SailRobProtoMgr } from '../../../data/config/voyage/sailRobProtoMgr';
import { SailEvent } from '../../../data/nodes/voyage/sailRecords';
import { SailRobModel } from '../../../data/nodes/voyage/sailRobModel';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { PersonalNoticeMsg } from '../../../protocol/notice';
import { BoxBean, type ResUWEventsChangeMsg } from '../../../protocol/voyage';
import { onTap } from '../../framework/buttonEffects';
import { dialog } from '../../framework/dialog';
import { DialogWindowType } from '../../framework/dialogTypes';
import { layout } from '../../framework/layout';
import { openDialog } from '../../framework/openDialog';
import { string2Items } from '../../framework/utils/rewards';
import { showWhiteEffectWindow } from '../../framework/utils/whiteFlash';
import { PageOnePiece } from '../../packages/PageOnePiece';
import { drawBox } from './shipParts';

const View = layout(PageOnePiece, 'BoxDlgCom', {
  behind: 'm_n0',
  box: 'm_n1',
  before: 'm_n2',
  text: 'm_n3',
  fade: 'm_t0',
});

/** Its `panelcontent` names the event or the box, its `values` what was inside. */
const BOX_OPENED = 200004;

/** A closed box, which a tap opens. The opener's callback runs when its rewards have been seen. */
export class BoxDlg extends dialog(View) {
  private eventId?: number;
  private boxId?: number;
  private isOpening = false;
  private backScene!: UI3DScene;
  private frontScene!: UI3DScene;

  initLogic() {
    this.backScene = new UI3DScene(this.ui.behind);
    this.frontScene = new UI3DScene(this.ui.before);
    this.ui.box.name = 'treasureBox';
    onTap(this.View!, () => {
      if (this.eventId !== undefined) services.data.sailRob.reqDoEvent(this.eventId);
      else if (this.boxId === MAP_BOX) services.data.sailRob.reqTreasureReward();
    });
    this.listen(PersonalNoticeMsg, ({ promptIndex, panelcontent: [about], values }) => {
      const isMine = [this.eventId, this.boxId].includes(Number.parseInt(about, 10));
      if (promptIndex === BOX_OPENED && isMine && !this.isOpening) this.open(values);
    });
    this.listen(SailRobModel.MSG_DEL_SAIL_EVTS, ({ ids }: ResUWEventsChangeMsg) => {
      if (this.eventId !== undefined && ids.includes(this.eventId)) this.onHideSelf();
    });
  }

  onDisplay() {
    const y = -360 + ScreenConfig.UIPosY - ScreenConfig.iPhoneXOffset;
    this.backScene.loadEffectAtSprite('SD_HOU', this.ui.behind, { x: -55, y });
  }

  onRemove() {
    this.backScene.clearEffect();
    this.frontScene.clearEffect();
  }

  fill(shown: SailEvent | number) {
    const { box, text } = this.ui;
    const isEvent = shown instanceof SailEvent;
    this.eventId = isEvent ? shown.id : undefined;
    this.boxId = isEvent ? (shown.info instanceof BoxBean ? shown.info.mId : undefined) : shown;
    this.isOpening = false;
    const row = SailRobProtoMgr.Instance.q_voyage_box_protos.find(this.boxId);
    drawBox(box, this.boxId ?? 0);
    box.scaleX = box.scaleY = text.alpha = 1;
    text.text = row ? lang(row.q_text) : '';
  }

  private open(rewards: readonly string[]) {
    const { box, before, fade } = this.ui;
    const { callback } = this;
    this.isOpening = true;
    this.frontScene.loadEffectAtSprite('SD_BAOZ_QIANG', before, { x: -55, y: -250 });
    fade.play();
    box.m_t0.setHook('tag_white', () => this.nextFrame(() => showWhiteEffectWindow()));
    box.m_t0.play(() => {
      this.onHideSelf();
      openDialog(DialogWindowType.GetGiftTip, string2Items(rewards), { hideHandler: () => callback?.() });
    });
  }
}
