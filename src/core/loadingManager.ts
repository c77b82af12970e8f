import { cfg } from '../framework/cfg';
import { H5Console } from '../framework/h5Console';
import { services } from '../framework/services';
import { GameUtils } from '../framework/utils/gameUtils';
import { lang } from '../framework/utils/lang';
import { clock } from '../platform/clock';
import { device } from '../platform/device';
import { hopeForNews, pictureNews } from '../platform/pictures';
import { report } from '../platform/report';
import { LoaderManager, loader } from '../platform/resources/loaderManager';
import { ResourceVersion } from '../platform/resources/resourceVersion';
import { ResourceURL } from '../platform/resources/url';
import { manifestAddress } from './artVersion';
import { GameConfig } from './gameConfig';
import { hostPage } from './hostPage';
import { LoadGroupInfo, Priority } from './loadInfo';
import { ResourceMgr } from './resourceMgr';
import { ResPath } from './resPath';
import { running } from './running';

type Callback = () => void;
type Progress = (share: number) => void;
/** The UI packages and the atlas pictures that a page needs. */
export type PageFiles = readonly [packages?: readonly string[] | null, pictures?: readonly string[] | null];

/** Milliseconds between two rounds of tries. */
const loginPause = 3000;
const EFFECTS = 'Z_effec_pkg';
const CITY_PICTURES = { phone: ['', '2', '3'], wide: ['_pc', '_pc2', '_pc3'] };

/** Leads the loads of the start, of the login and of pages. */
export class LoadingManager {
  static readonly Instance = new LoadingManager();

  // Which files belong to which 3D resource.
  static readonly DISPOSE_URL_SKILL = 'res/jsd/disposeResSkill.json';
  static readonly DISPOSE_URL_GOD = 'res/jsd/disposeResGod.json';
  static readonly DISPOSE_URL_MAP = 'res/jsd/disposeResMap.json';
  static readonly DISPOSE_URL_OTHER = 'res/jsd/disposeResOther.json';

  /** Whether the start-up package is there. */
  preloadOK = false;

  // the start

  /** Loads what the login screen stands on, and opens it. There is no game without: it never gives up. */
  preLoading(): void {
    loader.retryNum = Number.MAX_SAFE_INTEGER;
    this._loadGroup([`${ResPath.UIPath}AppPreload_atlas0.png`, ResPath.getFuiUrl('AppPreload')], 'asset', {
      onComplete: () => {
        loader.retryNum = LoaderManager.DEFAULT_RETRY_NUM;
        this.preloadOK = true;
        this.readPageTables();
      },
    });
  }

  /** The host page brings the tables that the login screen needs, now or later. */
  private readPageTables(): void {
    const tables = hostPage.PROTO;
    if (!tables) {
      hostPage.onload_proto = () => {
        hostPage.onload_proto = undefined;
        H5Console.log('onload_proto');
        this.readPageTables();
      };
      report.info('wait for PROTO');
      return;
    }
    for (const [name, rows] of Object.entries(tables)) {
      ResourceMgr.Instance.setProtoRes(ResPath.getProto(name), rows);
    }
    delete hostPage.PROTO;
    this._onPreLoading();
  }

  private _onPreLoading(): void {
    ResourceMgr.Instance.addFuiPkgArr(['AppPreload']);
    const { musicSystem } = running.process;
    musicSystem.setSoundOpen();
    musicSystem.setMusicOpen();
    if (!services.loginScreen.current) services.loginScreen.open(false, true);
  }

  /** Loads the login screen, however often it takes. Without its background it opens all the same: that comes later. */
  loadLoginRes(background: string, done: Callback): void {
    const file = ResPath.getFuiUrl('Login');
    const again = () => {
      ResourceMgr.Instance.clearByUrl(file);
      clock.once(loginPause, {}, () => this.loadLoginRes(background, done));
    };
    this._loadGroup([background, file], 'loginRes', {
      onComplete: () => (ResourceMgr.Instance.getResByUrl(file)?.data ? done() : again()),
    });
  }

  // on the way into the game

  /** Loads the packages and pictures that the game begins with. */
  loadUIAsset(done: Callback, progress: Progress, failed: Callback): void {
    GameUtils.sendGuidDot2Back(1050, false);
    const isPhone = device.onMobile && !device.onIPad;
    const city = CITY_PICTURES[isPhone ? 'phone' : 'wide'];
    const files = [
      ...services.artFiles.getResProto([0, 2, 1, 3], 0, [0, 1, 2]),
      ...city.map(which => `${ResPath.mainCityPath}zjm_city_bg${which}.jpg`),
    ];
    if (GameConfig.enableBreakSiege) {
      files.push(ResPath.getFuiUrl('MGBreakThrough'), `${ResPath.UIPath}MGBreakThrough_atlas0.png`);
    }
    this._loadGroup(files, 'ui', {
      totalProgress: progress,
      onError: failed,
      onComplete: () => {
        this.setPackageItemExtension();
        done();
      },
    });
  }

  /** The films of this package play by themselves: the UI has a class for them. */
  setPackageItemExtension(): void {
    ResourceMgr.Instance.addFuiPkgArr([EFFECTS]);
  }

  loadResDispose(done: Callback, failed: Callback, progress: Progress): void {
    const lists = [
      LoadingManager.DISPOSE_URL_SKILL,
      LoadingManager.DISPOSE_URL_GOD,
      LoadingManager.DISPOSE_URL_MAP,
      LoadingManager.DISPOSE_URL_OTHER,
    ];
    const [spare] = cfg.spareResCdns ?? [];
    const addressOf = (list: string) =>
      spare?.includes(':') ? spare + (ResourceURL.customFormat?.(list) ?? list) : list;
    const resources = ResourceMgr.Instance;
    this._loadGroup(lists.map(addressOf), 'asset', {
      totalProgress: progress,
      onError: failed,
      onComplete: () => {
        for (const list of lists) {
          if (addressOf(list) !== list) resources.moveRes(addressOf(list), list);
          this.reuseString(resources.getResByUrl(list)?.data as Record<string, unknown>);
        }
        done();
      },
    });
  }

  /** Holds equal texts of an object in memory only once. */
  reuseString(object: Record<string, unknown>): void {
    const texts = new Map<unknown, unknown>();
    for (const key in object) {
      const value = object[key];
      if (texts.has(value)) object[key] = texts.get(value);
      else texts.set(value, value);
    }
  }

  /** Loads the rest while the player plays. */
  onGameLoadRes(): void {
    this._loadGroup(services.artFiles.getResProto([0, 1, 2], 1, [0, 1]), null, {
      oneByone: true,
      priority: Priority.background,
      cacheMem: false,
      onComplete: () => ResourceMgr.Instance.addFuiPkgArr(services.artFiles.getFuiPkg(1, [0, 1])),
    });
  }

  /** Tells the player that the game can't go on, and leads back to the login screen. Newer files may have other names. */
  onLoadError(): void {
    services.alert(lang('NetCrash'), {
      sortingTop: true,
      showClose: false,
      onOk: () => {
        ResourceVersion.enable(manifestAddress(), () => {});
        running.process.connectSystem.back2Login();
      },
    });
  }

  // pages

  /** Loads what a page needs behind a cover. `failed` is called in place of `done` when a package is missing, or the list of them. */
  onLoadPegeUI(files: PageFiles | null | undefined, done: Callback, failed: Callback = () => {}): void {
    if (!files) {
      H5Console.error('加载资源没有配置 ！！！');
      failed();
      return;
    }
    const [packages, pictures] = files;
    let isWaiting = true;
    services.modalWait(true, '', {
      look: 1,
      onEnded: () => {
        isWaiting = false;
      },
    });
    const endWait = () => {
      if (isWaiting) services.modalWait(false);
    };
    const open = () => {
      done();
      endWait();
    };
    this._onLoadPageResFui(packages, () => {
      const missing = packages?.find(name => !ResourceMgr.Instance.hasPackage(name));
      if (missing) {
        endWait();
        H5Console.error(`资源未加载：${missing}`);
        services.floatTip(lang('NetCrash'));
        failed();
      } else if (pictures) this._onLoadPic(pictures, open);
      else open();
    });
  }

  private _onLoadPageResFui(packages: readonly string[] | null | undefined, next: Callback): void {
    if (!packages) {
      H5Console.error('a page names no packages');
      next();
      return;
    }
    const resources = ResourceMgr.Instance;
    const files = packages.filter(name => !resources.hasPackage(name)).map(ResPath.getFuiUrl);
    if (!files.length) {
      next();
      return;
    }
    this._loadGroup(files, 'inGame', {
      onComplete: () => {
        resources.addFuiPkgArr(packages);
        next();
      },
    });
  }

  private _onLoadPic(pictures: readonly string[], done: Callback): void {
    const files = pictures.filter(name => name).map(name => ResPath.UIPath + name);
    this._loadGroup(files, 'openPage', { onComplete: done });
  }

  /** Loads the package and atlases of a film. One that is out of reach comes when the network is back. */
  loadFuiAnimRes(name: string, atlases: string | readonly string[], done: Callback, owner?: object): void {
    const resources = ResourceMgr.Instance;
    if (resources.hasPackage(name)) {
      done.call(owner);
      return;
    }
    const file = ResPath.getFuiUrl(name);
    const files = [file, ...[atlases].flat().map(atlas => ResPath.UIPath + atlas)];
    this._loadGroup(files, 'animRes', {
      priority: Priority.background,
      onComplete: () => {
        resources.addFuiPkgArr([name]);
        if (resources.hasPackage(name) || !loader.mayCome(file)) {
          done.call(owner);
          return;
        }
        pictureNews.once('back', () => this.loadFuiAnimRes(name, atlases, done, owner));
        hopeForNews(file);
      },
    });
  }

  private _loadGroup(
    files: readonly string[],
    tag: string | null,
    { oneByone, cacheMem, ...how }: Partial<LoadGroupInfo>,
  ): void {
    ResourceMgr.Instance.loadGroup(Object.assign(new LoadGroupInfo(files, tag, oneByone, cacheMem), how));
  }
}
