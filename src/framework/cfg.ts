/** Most flags arrive as the texts "0" and "1", some as numbers or true and false. `isOn` reads them all. */
export type Setting = string | number | boolean | null;

/** The text "0" is off too. The native shell's answers are read in the same way. */
export const isOn = (setting: Setting | undefined): boolean =>
  !['', '0', 'false', 'null'].includes(String(setting ?? '').toLowerCase());

/**
 * The start-up settings. The host page gives them before the client starts, and the native shell adds its own.
 * A missing key reads as absent.
 */
export interface Cfg {
  // the client and its art
  debug?: Setting;
  /** For the test commands that play a replay: the base address of a store, and the path of the local simulator. */
  testReplayUrl?: string;
  simulatorPath?: string;
  language?: string;
  languageList?: unknown;
  /** The language into which players' texts are translated. */
  oslang?: string;
  transHost?: string;
  /** Offers to translate other players' lines. */
  translate?: Setting;
  /** Chinese line breaking, between any two characters. */
  LayoutCHN?: boolean;
  /** Texture format of 3D art: "web", "etc1", "pvrtc" or "astc". */
  d3PlatForm?: string;
  disableGPUInstance?: Setting;
  uiQuality?: Setting;
  /** Base address of art and tables; empty for addresses beside the page. */
  resCdn?: string;
  spareResCdns?: string[];
  resVersion?: Setting;
  manifestEncrypt?: Setting;
  /** With which the resource server scrambles its list of versions. */
  manifestKey?: string;
  enableMusic?: Setting;
  enableSound?: Setting;
  guideVoice?: Setting;

  // the build and the device
  platForm?: string;
  /** The outside runtime that runs the client: "wx", "qq", "tt", "tc", "bd", "vv", "mz", "ls" or "fb". */
  runtime?: string;
  packageId?: Setting;
  subPkgId?: Setting;
  overseasPkg?: Setting;
  /** "0" for a normal build, "1" for the one under store review. */
  auditState?: Setting;
  banshu?: Setting;
  appVer?: Setting;
  version?: Setting;
  jsVersion?: Setting;
  deviceId?: string;
  ad?: Setting;

  // login
  /** Base address of the login server, for its lists of game servers. */
  url?: string;
  /** Its address for all else. */
  dataUrl?: string;
  /** The password that every direct login to a game server gives. */
  loginPassword?: string;
  /** Whether the first request to the login server is encrypted, and with which id and key. No other is. */
  qamAeEnable?: Setting;
  qamGaId?: string;
  qamAeKey?: string;
  closeServerList?: Setting;
  userSkipServer?: Setting;
  newUserSkipServer?: Setting;
  enableCharMove?: Setting;
  loginbgPic?: unknown;
  loadingbgPic?: unknown;
  bgVersion?: Setting;
  loadingShowAge?: Setting;
  startTextType?: Setting;
  gameMaster?: Setting;
  /** The number under which an authority allows the game, by `subPkgId`. */
  banhao?: unknown;
  enableRule?: Setting;
  showRuleType?: Setting;
  enableFirstOpenRule?: Setting;
  agreementRuleId?: Setting;

  // money
  moneyType?: string;
  cardType?: Setting;
  subscribeType?: Setting;
  subscribeChannel?: string;
  subscribeParam?: unknown;
  enableSubscribe?: Setting;
  enableRechargeTips?: Setting;
  firstChargeType?: Setting;
  enableDrawRate?: Setting;

  // switches of single features
  enableGuideDot?: Setting;
  enableJumpPage?: Setting;
  enableBreakSiege?: Setting;
  /** The rules of the runner. */
  breakThroughParam?: Partial<
    Record<
      | 'enableLoop'
      | 'enableBullet'
      | 'enableRoadblock'
      | 'bossPosX'
      | 'stagePassEvent'
      | 'playerHp'
      | 'bulletInjure'
      | 'roadblockInjure',
      Setting
    >
  >;
  enableQQPack?: Setting;
  isHCChannel?: Setting;
  enableShare?: Setting;
  enableInvite?: Setting;
  enableAuthorize?: Setting;
  enableRedPack?: Setting;
  enableComplainPlayer?: Setting;
  /** Exactly false: players can't choose whether others see their VIP level. */
  enableVipShowFlg?: Setting;
  /** "1": help comes from an outside service. */
  faqPlatform?: Setting;
  /** What that service wants to know of the game. Each of its two styles has a domain. */
  faqParams?: Partial<Record<'appId' | 'appKey' | 'appName' | 'language' | 'domain' | 'domain2', string>> & {
    style?: number;
  };
  enableFBDiscord?: Setting;
  forbidChat?: Setting;
  chatLimitChannel?: Setting;
  specialRedPointDemsa?: Setting;
  activityNPCRedPoint?: Setting;
  showNoticeIcon?: Setting;
  /** Whether the buildings of the main city are pictures without transparency, which are added to what lies below. */
  cityJpg?: Setting;
  siaState?: Setting;
  /** The sponsorship service: its test and its real API, a video for creators without a channel, its home page. */
  siaParam?: Partial<Record<'devUrl' | 'apiUrl' | 'roomUrl' | 'siaUrl' | 'gameKey', string>>;

  // platforms and adverts
  PublicAcc?: Setting;
  addDeskType?: Setting;
  advertAppDownLoad?: Setting;
  appAdvertUrl?: string;
  appDownLoadParam?: unknown;
  appDownLoadUrl?: string;
  appDownLoadUrlForIOS?: string;
  bigPlayerParam?: unknown;
  downLoadIcon?: string;
  eventList?: unknown;
  iosFbShield?: Setting;
  iosWxShieldTime?: Setting;
  iosWxShieldVIP?: Setting;
  mainCafeIcon?: Setting;
  ttVideoRecMinTime?: Setting;
  videoChannelParam?: unknown;
  zandroParam?: unknown;
}

/** Without a prototype, so that no key from outside can mean more than its name. Fill it with Object.assign. */
export const cfg: Cfg = Object.create(null);
