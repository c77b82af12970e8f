/*
 * Three dialogs share one layout and a base class that sets its look, heading and text. The
 * invitation has a fixed picture and a button that opens Discord; the other two only show a
 * picture named by a config row. The heading comes from the function's name, so it matches the id
 * given to `describe`.
 */
import { SDKOperate } from '../../../core/shell/sdkOperate';
import { getFuncName } from '../../../data/config/qFuncopenProtoManger';
import { VipProtoManager } from '../../../data/config/vipProtoManager';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { CommonCom } from '../../packages/CommonCom';
import { art, ChannelFunction } from './parts';

const View = layout(CommonCom, 'PlatformInviteCom', {
  picture: 'm_n0',
  close: 'm_n1',
  button: 'm_n2',
  heading: 'm_heading',
  about: 'm_about',
  kind: 'm_c1',
});

const Kind = { invitation: 0, picture: 1 } as const;

/** Tells where the game's people are found outside of it. */
abstract class PlatformInvite extends dialog(View) {
  protected describe(kind: number, functionId: number, about: string) {
    this.ui.kind.selectedIndex = kind;
    this.ui.heading.text = getFuncName(functionId);
    this.ui.about.text = about;
  }

  /**
   * Without a row the picture stays as it was, and heading and text still appear.
   */
  protected showPicture(row: { q_pic: string } | undefined) {
    if (row) this.ui.picture.url = art(`${row.q_pic}.jpg`);
  }
}

export class FBDiscord extends PlatformInvite {
  /**
   * Nothing here depends on data that may change, so once is enough.
   */
  override initLogic() {
    const { picture, button } = this.ui;
    this.describe(Kind.invitation, ChannelFunction.discord, lang('aboutDiscord'));
    picture.url = art('vip_yq_bg.jpg');
    button.title = lang('qd0022');
    this.click(button, () => SDKOperate.openDiscord());
  }
}

export class PublicAccount extends PlatformInvite {
  /**
   * Runs at each display, so the picture row is looked up anew every time the dialog is shown.
   */
  override onDisplay() {
    this.describe(Kind.picture, ChannelFunction.publicAccount, lang('aboutPublicAccount'));
    this.showPicture(VipProtoManager.Instance.get_q_qqgroup());
  }
}

export class VIPService extends PlatformInvite {
  override onDisplay() {
    this.describe(Kind.picture, ChannelFunction.vipService, lang('aboutVipService'));
    // This row comes from the character's data rather than straight from a table, which is another
    // reason to read it on display.
    this.showPicture(services.data.CharactorNode.q_vip_service);
  }
}
