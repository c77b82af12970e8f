/*
 * Lets the player pick a sex and a name, checks the name's length and asks the server for the
 * role. The dialog starts with a sex and a name already drawn, so confirming at once is possible.
 * `m_selectSex` leads to the class, the portrait and the kind of name. The opener follows along
 * through three callbacks: on showing, on each reply, and on success.
 */
import { roleRequest } from '../../core/connection/loginRequests';
import { GameConfig } from '../../core/gameConfig';
import { NAME_LENGTH_PROMPT, nameLimits } from '../../core/playerName';
import { ResPath } from '../../core/resPath';
import { playSound } from '../../core/soundType';
import { q_job_config, RoleNameProtoManager } from '../../data/config/roleProtoManagers';
import { services } from '../../framework/services';
import { lang } from '../../framework/utils/lang';
import { checkNameStrLength, randomNum, removeSpaceStr } from '../../framework/utils/text';
import { ResCreateFailedMsg, ResLoginFailedMsg, ResLoginSuccessMsg } from '../../protocol/login';
import { dialog } from '../framework/dialog';
import { getPlayerIconId } from '../framework/icons/avatars';
import { layout } from '../framework/layout';
import { Login } from '../packages/Login';

const View = layout(Login, 'CreateRole', {
  logo: 'm_logo',
  textBack: 'm_txtBg1',
  nameBack: 'm_txtBg2',
  content: 'm_content',
  name: 'm_name',
  sexTitle: 'm_sexTitle',
  man: 'm_selectIcon_man',
  woman: 'm_selectIcon_women',
  sex: 'm_sex',
  confirm: 'm_btnBg',
  confirmTitle: 'm_btnTitle',
});

type Reply = ResLoginSuccessMsg | ResLoginFailedMsg | ResCreateFailedMsg;

export interface RoleCallbacks {
  /** The dialog is shown. */
  cb?: () => void;
  /** The server has answered a wish for a role. */
  cb2?: (reply: Reply) => void;
  /** The role is made. */
  cb3?: () => void;
}

const MAN = 1;
const WOMAN = 2;

const classOf = (sex: number) => q_job_config.get(sex);
/**
 * A class that is missing, or an icon that is no number, gives 0.
 */
const portraitOf = (sex: number) => Number(classOf(sex)?.q_head_icon) || 0;

/** Lets the player choose sex and name of a new role. Without it a role is made with the usual ones. */
export class CreateRoleDialog extends dialog(View) {
  private m_selectSex = 0;
  private m_callBack2: RoleCallbacks['cb2'];
  private m_callBack3: RoleCallbacks['cb3'];

  override initLogic() {
    const { logo, textBack, nameBack, content, name, sexTitle, man, woman, confirm, confirmTitle } = this.ui;
    logo.url = `${ResPath.UIPath}cj_icon_logo.png`;
    textBack.url = nameBack.url = `${ResPath.UIPath}cj_di.png`;
    content.m_font.text = lang('2201');
    name.m_nameTitle.text = lang('2202');
    sexTitle.text = lang('2204');
    confirmTitle.text = lang('2205');
    name.m_c1.selectedIndex = 0;
    // Each focus empties the field, so a drawn name needn't be deleted before typing.
    name.m_input.on('focus', () => {
      name.m_input.text = '';
    });
    this.click(name.m_sz, () => this.drawName());
    const people = [
      [man, MAN],
      [woman, WOMAN],
    ] as const;
    for (const [person, sex] of people) {
      person.icon = getPlayerIconId(portraitOf(sex));
      this.click(person, () => this.select(sex));
    }
    this.click(confirm, () => this.create());

    // The order matters: `drawName` reads the sex, and the look below reads both the name and the
    // sex.
    this.select(randomNum(MAN, WOMAN));
    this.drawName();
    // The client shows them before there is a role.
    const look = { name: name.m_input.text, avatar: portraitOf(this.m_selectSex) };
    for (const record of [services.data.CharactorInfo, services.data.CharactorAllInfo]) {
      if (record) Object.assign(record, look);
    }
  }

  override onDisplay() {
    playSound('voice_0');
  }

  override fill({ cb, cb2, cb3 }: RoleCallbacks = {}) {
    this.m_callBack2 = cb2;
    this.m_callBack3 = cb3;
    // A success switches the button off, so it must be switched on again for the next opening.
    this.ui.confirm.touchable = true;
    cb?.();
  }

  /** The class of the chosen sex. */
  private get m_cfg() {
    return classOf(this.m_selectSex);
  }

  private select(sex: number) {
    // One number serves as the sex, the key of the class and the page of the controller, so the
    // three must keep the same numbering. A name already in the field stays.
    this.m_selectSex = this.ui.sex.selectedIndex = sex;
  }

  private drawName() {
    const { randomMale, randomFemale } = RoleNameProtoManager.Instance;
    this.ui.name.m_input.text = this.m_selectSex === MAN ? randomMale : randomFemale;
  }

  private create() {
    const typed = this.ui.name.m_input.text;
    // Spaces go before the length is measured, so the check counts exactly what is sent.
    const name = GameConfig.IS_CN_TW ? removeSpaceStr(typed) : typed;
    const length = checkNameStrLength(name);
    // Both limits are themselves allowed.
    if (length < services.limits.minCharLen || length > services.limits.maxCharLen) {
      services.showPrompt(NAME_LENGTH_PROMPT, nameLimits());
      return;
    }
    const message = roleRequest({ name, sex: this.m_cfg?.q_sex, job: this.m_cfg?.q_job_type });
    this.request<new () => Reply>(
      message,
      [ResLoginSuccessMsg, ResLoginFailedMsg, ResCreateFailedMsg],
      reply => {
        // Failures are handed on too. After one, this handler leaves the button usable, so the
        // player can try again.
        this.m_callBack2?.(reply);
        if (!(reply instanceof ResLoginSuccessMsg)) return;
        // The role exists now, and a second tap would ask for another.
        this.ui.confirm.touchable = false;
        this.m_callBack3?.();
      },
    );
  }
}
