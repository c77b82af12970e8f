/*
 * Start-up runs as a chain in which each step calls the next: a page that has a width, the
 * instant-game runtime if there is one, the settings of page and shell, the texture format, the
 * list of art versions, and last the game process. Constructing the object is enough to begin.
 * Several links wait for a callback, so a new step belongs behind the link whose results it needs.
 * What the steps hand on lies outside the class, in cfg, GameConfig, the loader and
 * ResourceVersion.
 */
import { cfg } from '../framework/cfg';
import { H5Console } from '../framework/h5Console';
import { Message } from '../framework/message';
import { MsgDispatcher } from '../framework/msgDispatcher';
import { clock } from '../platform/clock';
import { Loader } from '../platform/kit/loader';
import { page } from '../platform/page';
import { LoaderManager, loader } from '../platform/resources/loaderManager';
import { ResourceVersion } from '../platform/resources/resourceVersion';
import { ResourceURL } from '../platform/resources/url';
import { SoundManager } from '../platform/sound';
import { textSettings } from '../platform/text/measure';
import { artFolder, artVersion, manifestAddress, settleAddresses, settleTextureFormat } from './artVersion';
import { GameConfig } from './gameConfig';
import { GameProcess } from './gameProcess';
import { hostPage } from './hostPage';
import { ETransLangs } from './languages';
import { ScreenConfig } from './screenConfig';
import { SetPageUtils } from './setPageUtils';
import { SDKOperate } from './shell/sdkOperate';
import { showStatistics } from './statistics';

const LOOK_FOR_RUNTIME_EVERY = 100;
/** So many files one browser loads at a time. */
const UC_LOADS = 2;

/** Brings the client up: settings, shell, screen and art. Then the game runs by itself. */
export class GameMain {
  constructor() {
    // Only instant-game runtimes have this value.
    const begin = () => ('InstantGameBoost' in hostPage ? this.waitForRuntime() : this.init());
    // While the page has no width, the runtime isn't looked for either: begin tests hostPage only
    // when it is called.
    if (page.width > 0) begin();
    else page.onceResized(begin);
  }

  private waitForRuntime(): void {
    clock.loop(LOOK_FOR_RUNTIME_EVERY, this, () => {
      if (hostPage.InstantGameBoost !== true) return;
      // The loop ends before init runs, or its next round would bring the client up a second time.
      clock.clearAll(this);
      this.init();
    });
  }

  private init(): void {
    // The page's settings must be in cfg before GameConfig.init reads them. A page that has none
    // adds nothing, as Object.assign skips undefined.
    Object.assign(cfg, hostPage.cfg);
    GameConfig.init();
    SetPageUtils.restoreFrameRate();
    SDKOperate.initBridge();
    hostPage.rebuildAudioContext = () => SoundManager.rebuildAudioContext();
    const hub = MsgDispatcher.Instance;
    // The listener is added before the event goes out, so that the request finds its receiver. The
    // rest of the start hangs on the call of onSettings.
    hub.addListener(Message.CALL_SDKOPERATE, SDKOperate, SDKOperate.CALL_SDKOPERATE_HANDLER);
    hub.sendEvent(Message.CALL_SDKOPERATE, ['SdkAppInfo', this, this.onSettings]);
  }

  /** The shell has added its settings to those of the page. */
  private onSettings(): void {
    Loader.namesMissing = GameConfig.DEBUG;
    if (GameConfig.DEBUG) showStatistics();
    new ScreenConfig();
    const isGuess = settleTextureFormat();
    textSettings.LayoutCHN = cfg.LayoutCHN === true;
    textSettings.hasDecimalComma = cfg.language === 'ru';
    cfg.oslang ||= cfg.language || 'en';
    // With no oslang and the language "cs", oslang becomes "cs" above and then "en" here, as the
    // translation service's list has no "cs".
    if (!Object.hasOwn(ETransLangs, cfg.oslang)) cfg.oslang = 'en';
    this.startGame(isGuess);
  }

  private startGame(isGuess: boolean): void {
    if (GameConfig.IS_MINI_GAME && hostPage.jsLoader) {
      Object.assign(hostPage.jsLoader, { step: 0.0002, progress: 1 });
    }
    if (GameConfig.IS_UCH5_GAME) loader.maxLoader = UC_LOADS;
    settleAddresses();
    // Comes after settleAddresses, so that a resCdn setting has the last word on the base path.
    if (cfg.resCdn) ResourceURL.basePath = cfg.resCdn;
    ResourceVersion.key = cfg.manifestKey ?? '';
    this.loadVersions(isGuess);
  }

  /** Every server has plain pictures for its 3D art. Who has none in a phone's own format need not say so. */
  private loadVersions(isGuess: boolean): void {
    H5Console.log(`artResVer = ${artVersion()}`);
    // A guessed format gets a single try, as plain pictures can take its place. Otherwise there is
    // nothing to fall back on, and the loader tries practically without end.
    loader.retryNum = isGuess ? 0 : Number.MAX_SAFE_INTEGER;
    ResourceVersion.enable(manifestAddress(), () => {
      if (!isGuess || ResourceVersion.listsFolder(artFolder())) {
        this.onResVerEnabled();
        return;
      }
      cfg.d3PlatForm = 'web';
      // With false the check above passes whatever the manifest lists, so this happens once at
      // most.
      this.loadVersions(false);
    });
  }

  private onResVerEnabled(): void {
    loader.retryNum = LoaderManager.DEFAULT_RETRY_NUM;
    SDKOperate.urlBase(ResourceURL.basePath);
    SDKOperate.md5Cfg(ResourceVersion.manifest);
    // Reading the getter makes the client. It stands last because preloading starts inside it.
    GameProcess.Instance;
  }
}
