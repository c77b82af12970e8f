import { closeScreens, coverScreen } from '../../core/connection/reconnectQuestion';
import { closeRealNameDialog, openRealNameDialog } from '../../core/dialogs';
import { DisplayLayerManager } from '../../core/displayLayerManager';
import { GameConfig } from '../../core/gameConfig';
import { hostPage } from '../../core/hostPage';
import { LoadingManager } from '../../core/loadingManager';
import { charMovedNewPlayer, checkLimitTime, nameAuthLimit } from '../../core/login/enterRules';
import { LoginLoading } from '../../core/login/loginLoading';
import { askNotices, listIn, type Notice } from '../../core/login/loginServer';
import { hasNews } from '../../core/login/notices';
import { RecentServers } from '../../core/login/recentServers';
import { MusicSystem } from '../../core/musicSystem';
import { valuesOfRefusal } from '../../core/playerName';
import { ResourceMgr } from '../../core/resourceMgr';
import { running } from '../../core/running';
import { uiRoot } from '../../core/screenConfig';
import type { ServerData } from '../../core/serverData';
import { SDKHandler } from '../../core/shell/sdkHandler';
import { SDKOperate } from '../../core/shell/sdkOperate';
import { playSound, SoundType } from '../../core/soundType';
import { tutorial } from '../../core/tutorial';
import { PromptProtoMgr } from '../../data/config/promptProtoMgr';
import { cfg, isOn } from '../../framework/cfg';
import { DialogWindowType } from '../../framework/dialogTypes';
import { H5Console } from '../../framework/h5Console';
import type { HTTPResult } from '../../framework/http';
import { Message } from '../../framework/message';
import { PageUIType } from '../../framework/pageUIType';
import { services } from '../../framework/services';
import { UIMsgType } from '../../framework/uiMsgType';
import { GameCtx } from '../../framework/utils/gameCtx';
import { GameUtils } from '../../framework/utils/gameUtils';
import { lang, langList } from '../../framework/utils/lang';
import { LocalStorge } from '../../framework/utils/localStorge';
import { clock } from '../../platform/clock';
import { device } from '../../platform/device';
import { loadCode } from '../../platform/lateLoads';
import { stage } from '../../platform/node';
import { page } from '../../platform/page';
import { report } from '../../platform/report';
import { ResCreateFailedMsg, ResLoginFailedMsg } from '../../protocol/login';
import { onTap } from '../framework/buttonEffects';
import { Composite } from '../framework/composite';
import { neighbours } from '../framework/neighbours';
import { openDialog } from '../framework/openDialog';
import { pages } from '../framework/registry';
import { Agreement } from './agreement';
import { backgroundOf, reuseBackground } from './background';
import { DeveloperLogin } from './developerLogin';
import { LoginPanel } from './loginPanel';
import { askAfterRefusal, openConfirmDialog } from './loginQuestions';
import { OpenPanels } from './openPanels';
import { showSideButtons } from './sideButtons';

/** Milliseconds in which a second press doesn't start the shell's login again. */
const SLIP = 1000;
/** Whoever has typed another account may press start next: the press comes before the question for the servers. */
const TAP = 300;
/** So long the shell's login covers the screen at most, and this screen the main page: something is amiss then. */
const LONGEST_WAIT = 15_000;
/** Milliseconds of loading that need no word. */
const UNNOTICED = 500;
/** A cover through which the screen can be seen. */
const VEIL = 1;
const NOTICE_RETRY = 2000;
const START_PRESSED = 1040;

/** The server may have announced its end to the game that was left. */
const isServerClosing = () => 'data' in services && !!services.data.ServerDataNode?.willCloseServer;

/**
 * The first screen, to which the client returns when the account changes or the connection is given up. It logs the
 * account in, lets the player choose a server and leads into the game, with the loading under its own bars.
 */
export class LoginCmd extends Composite {
  static Instance: LoginCmd | null = null;
  /** Whether its package is known to the kit. */
  static s_isLaunch = false;

  sdk_logined = false;
  m_isGuest = false;
  isSDKModalWait = false;
  private readonly _servers = new RecentServers();
  private _reqNotice = false;
  private notices: readonly Notice[] = [];
  private start_click_time = Number.NEGATIVE_INFINITY;
  /** The loading has ended: the role and the main page are on their way. */
  private isEntering = false;
  private panel!: LoginPanel;
  private panels!: OpenPanels;
  private agreement!: Agreement;
  private developer!: DeveloperLogin;
  private loading!: LoginLoading;
  /** Comes with the loading. */
  private entrance!: typeof import('./enterGame');

  constructor(
    private readonly _switchAccount = false,
    private readonly autoLogin = true,
  ) {
    super();
  }

  // coming and going

  override init(): void {
    H5Console.log('LoginCmd');
    LoginCmd.Instance = this;
    GameCtx.loginExtraData = undefined;
    closeScreens();
    tutorial.isCreatedMainCity = false;
    running.process.musicSystem.stopMusic();
    GameConfig.isUpdataMapInfo = true;
    running.process.connectSystem.heartSwitch = false;

    const background = backgroundOf(cfg.loginbgPic);
    reuseBackground(background);
    if (LoginCmd.s_isLaunch) this.later(UNNOTICED, this.coverLoading);
    LoadingManager.Instance.loadLoginRes(background, () => {
      if (LoginCmd.Instance !== this) return;
      clock.clear(this, this.coverLoading);
      coverScreen(false);
      this._initUI(background);
    });
    stage.on('visibilitychange', this.onVisibilituChange, this);
    if (device.onIOS && !this._switchAccount) stage.once('press', MusicSystem.iosClickToAddCnt, this);
  }

  /** Whoever returns because the connection is lost may have to wait for it here. */
  private coverLoading(): void {
    coverScreen(true);
  }

  /** All files are there. */
  private _initUI(background: string): void {
    if (!LoginCmd.s_isLaunch) ResourceMgr.Instance.addFuiPkgArr(['Login']);
    LoginCmd.s_isLaunch = true;
    hostPage.jsloader?.hideProcess?.();
    page.bringAhead();
    GameConfig.Server = null;
    GameUtils.inGaming = false;
    const layers = DisplayLayerManager.Instance;
    layers.layer_UI_Scene.visible = layers.layer_Game3D.visible = false;

    this.panel = new LoginPanel(this.isZandro);
    this.panels = new OpenPanels(this.panel.view);
    this.agreement = new Agreement(this.panel, this.isZandro, name => this.showRule(true, name));
    this.loading = new LoginLoading(this.panel, {
      load: async () => {
        await Promise.all([PageUIType.main, PageUIType.mainCity].map(type => pages.load(type)));
        this.entrance = await loadCode(() => import('./enterGame'));
      },
      enterGame: () => this.enterGame(),
    });
    this.developer = new DeveloperLogin(
      this.panel.ui.account,
      () => this.later(TAP, this.reqServerList),
      id => this._servers.choose(id),
    );
    const { background: picture } = this.panel.ui;
    picture.once('loaded', () => SDKOperate.SplashFinish());
    picture.url = background;
    this.setView(this.panel.view);
    uiRoot.add(this.panel.view);
    this.resize();
    this.panel.appear();

    if (tutorial.guide) this.MsgDispatcher.sendEvent(Message.DESTROY_GUIDE);
    this.MsgDispatcher.sendEvent(Message.BACK_LONGIN_PAGE);
    running.process.changeState(GameConfig.StateLoading);
    if (this.AutoLogin) this._doSDKLogin();
  }

  override initLogic(): void {
    const { background, down, repair, ageRating, channelPage, changeAccount } = this.panel.ui;
    for (const node of [repair, ageRating, channelPage, changeAccount]) node.visible = false;
    onTap(background, () => this.Start_Click());
    this.click(down.m_Start, () => this.Start_Click());
    this.click(down.m_start_vn, () => this.Start_Click());
    this.click(down.m_google_signin, () => this.Start_Click());
    this.click(down.m_ChangeServer, () => this.onServerList());
    this.click(down.m_register_vn, () => SDKOperate.OpenURL(langList('410')[1] ?? ''));
    this.click(repair, () => openConfirmDialog('55', '56', () => SDKOperate.clearLres()));
    this.click(ageRating, () => openDialog(DialogWindowType.AgeLimit, null, { isModal: true }));
    this.click(channelPage, () => SDKOperate.openFacebook());
    this.click(changeAccount, () => running.process.connectSystem.back2Login(true));
    this.listen(Message.SELECT_SERVER, () => this.SELECT_SERVER());
    this.listen(Message.STAGE_RESIZE, () => this.resize());
    this.listen(Message.RECONNECT_SOCKET, () => this.isEntering && this.enterGame());
    const { connectSystem } = running.process;
    this.listen(ResLoginFailedMsg, ({ reason }) => this.onRefused(reason, () => connectSystem.loginAgain()));
    this.listen(ResCreateFailedMsg, ({ reason }) => this.onRefused(reason, () => this.enterGame()));
  }

  override onDispose(): void {
    H5Console.log('LoginCmd is disposed');
    this._servers.stop();
    this.loading?.dispose();
    this.panels?.dispose();
    this.SDKModalWait(false);
    stage.offOwner(this);
    if (LoginCmd.Instance === this) LoginCmd.Instance = null;
  }

  private resize(): void {
    this.panel.resize();
    this.panels.fit();
  }

  /** The player is back: perhaps the servers can be reached now. */
  private onVisibilituChange(): void {
    if (!stage.pageVisible || !this.sdk_logined || GameConfig.Server || this.panel.loading) return;
    // Whoever is asked whether to try again decides himself.
    if (!GameUtils.dialogWindow?.hasShowingByWindowType(DialogWindowType.ConfirmDialog)) this.reqServerList();
  }

  /** The edition of one publishing channel, which has its own buttons and shows less of the others. */
  private get isZandro(): boolean {
    return !!cfg.zandroParam;
  }

  // the account

  /** Without a shell there is nothing to wait for. */
  private get AutoLogin(): boolean {
    return this.autoLogin || !SDKOperate.isSdkLogin;
  }

  private _doSDKLogin(): void {
    if (SDKOperate.isSdkLogin) this.SDKModalWait(true);
    const failed = () => this.SDKModalWait(false);
    SDKHandler.loginSDK(this._switchAccount, this, this.login_success, failed);
  }

  /** Covers the screen while the shell logs in, but not for ever: the shell may not answer. */
  private SDKModalWait(show: boolean): void {
    if (show === this.isSDKModalWait) return;
    this.isSDKModalWait = show;
    services.modalWait(show, show ? lang('LoginAfter') : '', { look: VEIL });
    if (show) this.later(LONGEST_WAIT, () => this.SDKModalWait(false));
  }

  /** The shell knows the account. */
  login_success(isGuest: boolean): void {
    if (this.isDispose) return;
    H5Console.log('the account is logged in');
    this.sdk_logined = true;
    this.m_isGuest = isGuest;
    this.SDKModalWait(false);
    const { repair, ageRating, channelPage, changeAccount } = this.panel.ui;
    repair.visible = true;
    ageRating.visible = this.hasAgeRating;
    channelPage.visible = changeAccount.visible = this.isZandro;
    this.agreement.show();
    if (!SDKOperate.isSdkLogin) this.developer.SetAccount();
    this.panel.showVersion();
    this.panel.isLoggedIn = true;
    this.panel.loading = false;
    showSideButtons(this.panel, this.isZandro, {
      openServers: () => this.onServerList(),
      openNotices: () => this.showNotice(),
      roleMoved: () => this.reqServerList(),
    });
    this.reqServerList();
    if (!GameConfig.needRealNameAuth || isGuest) return;
    const { hasAuthed, data } = running.process.antiAddictionSystem;
    if (hasAuthed) closeRealNameDialog();
    else if (data) openRealNameDialog();
  }

  private get hasAgeRating(): boolean {
    return String(cfg.overseasPkg) === '0' && !this.isZandro;
  }

  // the server

  reqServerList(): void {
    // A role that was moved here may come when the player has started already.
    if (this.isDispose || this.panel.loading) return;
    GameConfig.newPlayer = true;
    if (!SDKOperate.needCheckServerData) services.modalWait(true, lang('LoginAfter'), { look: VEIL });
    this._servers.ask(result => this.onLastServerList(result));
  }

  onLastServerList(result: HTTPResult): void {
    if (this.isDispose) return;
    services.modalWait(false);
    if (!this.lastServerList(result)) {
      // The reason, or the beginning of an answer that isn't one.
      report.error(`No list of servers: ${result.msg.slice(0, 200)}`);
      openConfirmDialog('201', 'ReLink_4', () => this.reqServerList(), '466');
      return;
    }
    if (this.charMovedNewPlayer || this.checkLimitTime()) return;
    const startsItself =
      Number(cfg.userSkipServer) === 1 || (Number(cfg.newUserSkipServer) === 1 && GameConfig.newPlayer);
    if (startsItself) {
      if (device.onIOS && !this._switchAccount) stage.once('press', MusicSystem.iosClickToPlayMusic, this);
      this.Start_Click();
      return;
    }
    running.process.musicSystem.playMusic('login');
    const { firstRule } = this.agreement;
    if (isOn(cfg.enableFirstOpenRule) && !this.agreement.isTicked && firstRule)
      this.showRule(true, firstRule);
    else if (!this._reqNotice && String(cfg.auditState) === '0') {
      this._reqNotice = true;
      askNotices(result => this._noticeList(result), NOTICE_RETRY);
    }
  }

  lastServerList(result: HTTPResult): boolean {
    return this._servers.take(result);
  }

  SELECT_SERVER(): void {
    const { Server } = GameConfig;
    if (!Server) return;
    this.panel.showServer(Server);
  }

  onServerList(): void {
    if (this.View?.isOnStage) this.panels.showServerList(true, this._servers.list);
  }

  // what lies over the screen

  /** What is new opens by itself. */
  private _noticeList(result: HTTPResult): void {
    const notices = listIn<Notice>(result, 'notices');
    // Nobody answered: they are asked for again with the servers.
    if (!notices) this._reqNotice = false;
    this.notices = notices ?? [];
    if (this.isDispose || this.panel.loading || this.panels.isOpen) return;
    if (hasNews(this.notices)) this.showNotice();
  }

  showNotice(show = true): void {
    this.panels?.showNotice(show, this.notices);
  }

  showRule(show = true, name = ''): void {
    this.panels?.showRule(show, name, agrees => this.agreement.accept(agrees));
  }

  showServerList(show = true): void {
    this.panels?.showServerList(show, this._servers.list);
  }

  // into the game

  /** Whether new players go to another game. They have been told then. */
  get charMovedNewPlayer(): boolean {
    return charMovedNewPlayer();
  }

  get nameAuthLimit(): boolean {
    return nameAuthLimit(this.m_isGuest);
  }

  checkLimitTime(): boolean {
    return checkLimitTime();
  }

  Start_Click(): void {
    if (SDKOperate.isSdkLogin && !this.sdk_logined) {
      if (clock.now - this.start_click_time < SLIP) return;
      this.start_click_time = clock.now;
      this._doSDKLogin();
      return;
    }
    if (this.panel.loading) return;
    // Where new players aren't let in, only his servers tell who is one.
    if (!this._servers.isTold && (GameConfig.isRecreateRole || String(cfg.enableCharMove) === '1')) {
      this.reqServerList();
      return;
    }
    if (this.charMovedNewPlayer || this.checkLimitTime()) return;
    playSound(SoundType.LOGIN_BUTTON);
    if (!this.agreement.isAccepted) {
      services.floatTip(lang('42'));
      return;
    }
    if (!GameConfig.uid) {
      this.developer.askForName();
      return;
    }
    const { antiAddictionSystem: rules } = running.process;
    if (GameConfig.needRealNameAuth && !rules.data) {
      // Who has told his real name before isn't asked again because an answer got lost.
      rules.reqAntiAddictionInfo(() =>
        rules.data ? this.Start_Click() : services.floatTip(lang('NetCrash')),
      );
      return;
    }
    if (this.nameAuthLimit || !this.mayEnter(GameConfig.Server)) return;
    this.startLoading();
  }

  /** Tells why the chosen server can't be entered. */
  private mayEnter(server: ServerData | null): boolean {
    if (!server) {
      H5Console.log('no server is chosen');
      if (isServerClosing()) services.floatTip(lang('ReLink_5'));
      else this.onServerList();
      return false;
    }
    if (GameConfig.isRecreateRole && (GameConfig.newPlayer || !this._servers.has(server.serverID))) {
      services.floatTip(lang('107716'));
      return false;
    }
    SDKOperate.CloseUserCenter();
    SDKOperate.showFavoriteGuide();
    GameUtils.sendGuidDot2Back(START_PRESSED, false);
    this.panels.closeAll();
    this.sendUIMsg(UIMsgType.closeDialog, DialogWindowType.AgeLimit);
    const { stateErrorTip, hasPlaceInFullServer } = server;
    if (!stateErrorTip || hasPlaceInFullServer) return true;
    this.askAgain(server);
    return false;
  }

  /** A server that was closed when this screen was told of it may have opened since. */
  private askAgain(server: ServerData): void {
    services.modalWait(true, lang('LoginAfter'), { look: VEIL });
    this._servers.renew(server, now => {
      services.modalWait(false);
      now.selectServer(() => this.startLoading());
    });
  }

  private startLoading(): void {
    H5Console.log(`start with ${GameConfig.uid}`);
    const { repair, ageRating, sideButtons, channelPage, changeAccount } = this.panel.ui;
    for (const node of [repair, sideButtons, channelPage, changeAccount]) node.visible = false;
    ageRating.visible = this.hasAgeRating && isOn(cfg.loadingShowAge);
    this.agreement.hide();
    clock.clear(this, this.reqServerList);
    this._servers.stop();
    this.isEntering = false;
    this.loading._load1();
    if (cfg.loadingbgPic) this.panel.showLoadingPicture(backgroundOf(cfg.loadingbgPic));
  }

  private enterGame(): void {
    this.isEntering = true;
    if (!SDKOperate.isSdkLogin) LocalStorge.rememberAccount(GameConfig.uid);
    this.entrance.enterGame(this);
  }

  /** Covers the main page until it is there. */
  leave(): void {
    this.isEntering = false;
    const patience = clock.now + LONGEST_WAIT;
    clock.frameLoop(1, this, () => {
      if (neighbours.mainPage?.View?.isOnStage) this.dispose();
      else if (clock.now > patience) {
        clock.clearAll(this);
        LoadingManager.Instance.onLoadError();
      }
    });
  }

  /** The server has told why. The loading waits: the player may try again or go back. */
  private onRefused(reason: number, tryAgain: () => void): void {
    if (!this.panel.loading) return;
    const leave = () => running.process.connectSystem.back2Login();
    const why = PromptProtoMgr.Instance.wrapText(reason, valuesOfRefusal(reason));
    askAfterRefusal(why || lang('NetCrash'), leave, tryAgain);
  }
}
