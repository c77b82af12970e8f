import { GameConfig } from '../../core/gameConfig';
import { ResPath } from '../../core/resPath';
import { ScreenConfig } from '../../core/screenConfig';
import type { ServerData } from '../../core/serverData';
import { SDKOperate } from '../../core/shell/sdkOperate';
import { cfg, isOn } from '../../framework/cfg';
import { lang, langList } from '../../framework/utils/lang';
import { Label } from '../../platform/kit/label';
import { ease, tween } from '../../platform/tween';
import { layout } from '../framework/layout';
import { Login } from '../packages/Login';
import { floatLights } from './floatingLights';

export const View = layout(Login, 'LoginPanel', {
  background: 'm_Bg',
  lights: 'm_inc',
  sideButtons: 'm_bt_list',
  ageOfVietnam: 'm_18x',
  approval: 'm_banhaoCom',
  repair: 'm_repair',
  ageRating: 'm_limitAge',
  down: 'm_down',
  account: 'm_demo',
  consent: 'm_RP',
  rule: 'm_rule',
  newRule: 'm_rule_new',
  version: 'm_Version1',
  healthNotice: 'm_healthNotice',
  healthGround: 'm_healthGround',
  channelPage: 'm_n101',
  changeAccount: 'm_n102',
  look: 'm_type',
});

export const M_LOGIN_INFO = 0;
export const M_START_GAME = 1;
/** Further pages of the lower panel: two buttons that one language has, and the button of another login. */
const VIETNAMESE = 2;
const GOOGLE = 3;

/** How wide the bars are when they are full. */
const full = { bar1: 592, bar2: 584 };
/** Where the marker stands beside the end of bar 2, and between which places. */
const marker = { behind: 69, first: -17, last: 520, from: 50, to: 550 };

/** These runtimes log in by themselves, without a shell. */
const hasNoFields = () =>
  GameConfig.IS_TCMINI_GAME ||
  GameConfig.IS_TTMINI_GAME ||
  GameConfig.IS_BDMINI_GAME ||
  GameConfig.IS_VVMINI_GAME;

/** How the login screen looks: what it says, how it lies on the screen, and its bars. */
export class LoginPanel {
  readonly view = View.create();
  readonly ui = View.parts(this.view);
  /** Set it before the start page is shown again. */
  isLoggedIn = false;

  constructor(isZandro: boolean) {
    const { approval, ageOfVietnam, healthNotice, account, repair, consent, down } = this.ui;
    this.view.name = 'LoginPanel';
    this.ui.background.showsMissing = false;
    ageOfVietnam.visible = cfg.language === 'vn';
    if (ageOfVietnam.visible) ageOfVietnam.url = `${ResPath.UIPath}vn_18_pic.jpg`;
    approval.visible = !isZandro && isOn(cfg.gameMaster);
    approval.m_n0.color = '#ffffff';
    approval.m_n0.text = approvalNumber();
    healthNotice.visible = this.ui.healthGround.visible = !isZandro;
    healthNotice.text = lang('2302');
    account.m_aTitle.text = lang('2303');
    repair.title = lang('54');
    consent.visible = false;
    down.m_ChangeServer.m_select.text = lang('115');
    down.m_bar2.m_miao.url = `${ResPath.UIPath}loading_ship.png`;
    this.labelStart();
    this.loading = false;
    this.Progress1 = this.Progress2 = 0;
    floatLights(this.ui.lights);
  }

  private labelStart(): void {
    const { m_Start, m_start_vn, m_register_vn } = this.ui.down;
    const text = lang(Number(cfg.startTextType) === 1 ? '117Google' : '117');
    const label = m_Start.m_lbl;
    label.text = text;
    const isInApp = !!SDKOperate.bridge && !GameConfig.IS_MINI_GAME;
    label.stroke = GameConfig.IS_TTMINI_GAME ? 0 : 2;
    label.italic = !GameConfig.IS_TTMINI_GAME && !isInApp;
    m_start_vn.title = text;
    m_register_vn.title = langList('410')[0] ?? '';
  }

  /** The bars, or the way to start. Developers type their account only before the bars. */
  set loading(on: boolean) {
    const { look, down, account } = this.ui;
    look.selectedIndex = on ? M_START_GAME : M_LOGIN_INFO;
    down.m_type.selectedIndex = on ? M_START_GAME : this.startIndex;
    account.visible = !on && this.isLoggedIn && !SDKOperate.isSdkLogin && !hasNoFields();
  }
  get loading(): boolean {
    return this.ui.down.m_type.selectedIndex === M_START_GAME;
  }

  /** The page of the lower panel from which the game is started. Google's button stands there until it is pressed. */
  private get startIndex(): number {
    const asksGoogle = Number(cfg.startTextType) === 1 && SDKOperate.isSdkLogin && !this.isLoggedIn;
    if (asksGoogle) return GOOGLE;
    return cfg.language === 'vn' ? VIETNAMESE : M_LOGIN_INFO;
  }

  /** Behind the bars another picture may stand, with no lines over it. */
  showLoadingPicture(url: string): void {
    const { background, approval, healthNotice, healthGround } = this.ui;
    background.url = url;
    approval.visible = healthNotice.visible = healthGround.visible = false;
  }

  set Progress1(share: number) {
    this.ui.down.m_bar1.m_sp.width = full.bar1 * share;
  }

  set Progress2(share: number) {
    const { m_lbl, m_sp, m_miao } = this.ui.down.m_bar2;
    const width = full.bar2 * share;
    m_lbl.text = `${Math.floor(share * 100)}%`;
    m_sp.width = width;
    if (width <= marker.from) m_miao.x = marker.first;
    else m_miao.x = width >= marker.to ? marker.last : width - marker.behind;
  }

  set loadingText(text: string) {
    this.ui.down.m_bar1.m_lbl.text = text;
  }

  /** The chosen server on its button. */
  showServer(server: ServerData): void {
    const { m_state, m_state_sp, m_state_lbl, m_ServerName, m_n9 } = this.ui.down.m_ChangeServer;
    m_state.selectedIndex = server.opensLater ? 1 : 0;
    m_state_sp.url = server.StateUrl;
    m_state_lbl.text = server.StateFont;
    m_state_lbl.color = server.FontColor;
    m_ServerName.text = m_n9.m_n0.text = server.serverName;
    m_n9.m_n1.text = server.openingLine;
    this.ui.account.m_serverid.text = String(server.serverID);
    const [list] = this.ui.sideButtons.children;
    if (list instanceof Label) list.title = isOn(cfg.closeServerList) ? '' : server.serverName;
  }

  showVersion(): void {
    const { version, appVer, resVersion, language, banshu } = cfg;
    const app = appVer ? `${appVer}@${version}` : version;
    const isFixed = language === 'vn' && String(banshu) === '1';
    this.ui.version.text = isFixed ? 'App:1.0 Version:1.0' : `App:${app} Version:${resVersion}`;
  }

  /** The view is as wide as the design and as high as the screen, behind a notch as well; its picture covers all. */
  resize(): void {
    const { WINDOW_WIDTH: width, WINDOW_HIGHT: height, UIPosX, iPhoneXOffset } = ScreenConfig;
    const { background, lights } = this.ui;
    this.view.setPosition(0, iPhoneXOffset);
    this.view.setSize(ScreenConfig.WINDOW_DESIGN_WIDTH, height);
    for (const part of [background, lights]) {
      part.setPosition(-UIPosX, 0);
      part.setSize(width, height);
    }
  }

  /** The controls rise into their places. */
  appear(): void {
    const { down } = this.ui;
    const { y } = down;
    down.alpha = 0;
    down.y = y + 60;
    tween(down, { y, alpha: 1 }, 450, { arrives: true, ease: ease.cubicOut });
  }
}

/** The number under which an authority allows the game, by edition. */
function approvalNumber(): string {
  const numbers = (cfg.banhao ?? {}) as Record<string, string | undefined>;
  return numbers[String(cfg.subPkgId)] ?? '';
}
