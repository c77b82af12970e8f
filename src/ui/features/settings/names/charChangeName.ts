/*
 * Lets the player settle the sex and name of a new role, starting from a random name. Opening
 * reports the panel to the server, takes over the present sex and suggests a name to match it.
 * Confirming sends the sex and then the name, and the answer to the name leads to finish, which
 * notifies the SDK and closes the dialog.
 */
import { ResPath } from '../../../../core/resPath';
import { SDKOperate } from '../../../../core/shell/sdkOperate';
import { RoleNameProtoManager } from '../../../../data/config/roleProtoManagers';
import { services } from '../../../../framework/services';
import { lang } from '../../../../framework/utils/lang';
import { dialog } from '../../../framework/dialog';
import { getPlayerIconId } from '../../../framework/icons/avatars';
import { layout } from '../../../framework/layout';
import { openSaveDeskGuideDlg } from '../../../framework/utils/uiOpeners';
import { CommonCom } from '../../../packages/CommonCom';
import { checkedName } from './nameRule';
import { NAMING_PANEL } from './namingPanel';

const View = layout(CommonCom, 'ChangeNameDlg', {
  frame: 'm_n0',
  back: 'm_n2',
  name: 'm_name',
  sexLabel: 'm_sexTitle',
  man: 'm_selectIcon_man',
  woman: 'm_selectIcon_women',
  manPicture: 'm_icon_man',
  womanPicture: 'm_icon_women',
  sex: 'm_sex',
  sure: 'm_button',
});

/**
 * These values serve both as pages of the sex controller and as what is sent to the server.
 */
const Sex = { man: 1, woman: 2 } as const;
const Portrait = { man: 1001, woman: 1002 } as const;
/** The kind of renaming that costs nothing. */
const NEW_ROLE = 2;
const NAMED_EVENT = 15;
const RATING_AFTER_NAME = 1;

/** Lets a new role choose its sex and its name. */
export class CharChangeName extends dialog(View) {
  override readonly renewal = 'showsAnew';
  private nameBefore = '';

  override initLogic() {
    const { back, name, sexLabel, man, woman, manPicture, womanPicture, sex, sure } = this.ui;
    this.title = lang('2207');
    for (const picture of [back.m_n0, back.m_n1, back.m_n2, back.m_n3])
      picture.url = `${ResPath.UIPath}cj_di.png`;
    manPicture.url = getPlayerIconId(Portrait.man);
    womanPicture.url = getPlayerIconId(Portrait.woman);
    sure.title = lang('sure');
    name.m_nameTitle.text = lang('2202');
    sexLabel.text = lang('2204');
    // Clears the suggestion, so the player needn't delete it before typing a name.
    name.m_input.on('focus', () => {
      name.m_input.text = '';
    });
    for (const [button, choice] of [
      [man, Sex.man],
      [woman, Sex.woman],
    ] as const)
      this.click(button, () => {
        sex.selectedIndex = choice;
      });
    this.click(name.m_sz, this.suggest);
    this.click(sure, this.confirm);
  }

  override onOpen() {
    this.nameBefore = services.data.CharactorInfo.name;
    services.data.ServerDataNode.reqPanelOpened(NAMING_PANEL, 1);
    // Must come before suggest, which picks the name by the page selected here.
    this.ui.sex.selectedIndex = services.data.CharactorInfo.sex;
    this.suggest();
  }

  /** That the server has taken the name may have been lost with the connection. */
  override onDisplay() {
    // finish hides the dialog, so it waits for the next frame and doesn't close it in the middle
    // of being displayed. The comparison relies on the name noted in onOpen.
    if (services.data.CharactorInfo.name !== this.nameBefore) this.nextFrame(this.finish);
  }

  override onLeave() {
    openSaveDeskGuideDlg();
  }

  private suggest() {
    const names = RoleNameProtoManager.Instance;
    // Any page but that of the woman, even 0, gets a male name.
    this.ui.name.m_input.text =
      this.ui.sex.selectedIndex === Sex.woman ? names.randomFemale : names.randomMale;
  }

  private confirm() {
    const name = checkedName(this.ui.name.m_input.text);
    // A name of the wrong length stops here, before the sex is sent, so neither request goes out.
    if (name === undefined) return;
    const { CharactorNode } = services.data;
    CharactorNode.reqChangeSex(this.ui.sex.selectedIndex, NEW_ROLE);
    // Sent last, because its answer ends the dialog.
    CharactorNode.reqChangeName(name, NEW_ROLE, () => this.finish());
  }

  private finish() {
    SDKOperate.fireBaseNotify(NAMED_EVENT);
    SDKOperate.scoreNotice(RATING_AFTER_NAME);
    // The answer may come when the dialog is already gone. The SDK is still notified then, but
    // there is nothing left to hide.
    if (!this.isDispose) this.onHideSelf();
  }
}
