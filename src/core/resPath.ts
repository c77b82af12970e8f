import { cfg } from '../framework/cfg';

/** Folders of UI packages and pictures by language. Chinese has two, by quality. */
const UI_FOLDERS: Readonly<Record<string, string>> = {
  cs: 'res/uics/',
  it: 'res/uiit/',
  fr: 'res/uifr/',
  pl: 'res/uipl/',
  de: 'res/uide/',
  ru: 'res/uiru/',
  ja: 'res/uija/',
  th: 'res/uith/',
  vn: 'res/uivn/',
  ko: 'res/uiko/',
  idn: 'res/uiidn/',
  en: 'res/uien/',
  tw: 'res/uitw/',
  tw2: 'res/uitw2/',
};

const COMMON = 'res/comui/';
const ICONS = 'res/icon/';

/** The address of a picture by the name, number or file name that tables give. */
const picture = (folder: string, name: string | number, ending = '.png') =>
  /\.\w+$/.test(String(name)) ? folder + name : folder + name + ending;

/** Pictures of one kind, in a folder of their own. */
const icons = (folder: string) => (name: string | number) => picture(`${ICONS}${folder}/`, name);

/** Where every kind of resource lies. */
export class ResPath {
  /** UI packages and pictures of the player's language. */
  static get UIPath(): string {
    const folder = Object.hasOwn(UI_FOLDERS, cfg.language ?? '') ? UI_FOLDERS[cfg.language!] : undefined;
    if (folder) return ResPath.suitablePath(folder);
    return String(cfg.uiQuality) === '1' ? ResPath.suitablePath('res/ui/') : 'res/uil/';
  }

  /** For devices that have a folder of their own. Here all share one. */
  static suitablePath(folder: string): string {
    return folder;
  }

  // Packages and tables.

  /** The file that describes a package's pictures. */
  static getFuiUrl(name: string): string {
    return `${ResPath.UIPath}${name}.fui`;
  }

  /** The key under which the UI kit knows a package. */
  static getPkgUrl(name: string): string {
    return ResPath.UIPath + name;
  }

  /** The key of a configuration table among the loaded resources. */
  static getProto(name: string): string {
    return `proto/${name}`;
  }

  /** The table that such a key names. */
  static tableOf(key: string): string | undefined {
    return /^proto\/(.+)$/.exec(key)?.[1];
  }

  /** A file of many configuration tables. */
  static getDataSheet(name: string): string {
    return `res/data/${name}`;
  }

  /** Goes before the name of an item of the start-up package. */
  static readonly AppPreUrl = 'ui://AppPreload/';

  // Folders and beginnings of names, to which callers add the rest.

  static readonly CommonUIPath = COMMON;
  static readonly Icon = ICONS;
  static readonly sysUrl = `${COMMON}sys/`;
  static readonly mainUrl = `${COMMON}main/`;
  static readonly commUrl = `${COMMON}comm/`;
  static readonly mainCityPath = `${COMMON}maincity/`;
  static readonly UBBIcon = `${COMMON}ubb/`;
  static readonly vipAtlas = `${COMMON}vip/`;
  static readonly AbyssPath = `${COMMON}abyss/`;
  static readonly BattleRoyaleUrl = `${COMMON}battleroyale/`;
  static readonly ConstellationUrl = `${COMMON}constellation/`;
  static readonly GVGPath = `${COMMON}gvg/`;
  static readonly HallowsPath = `${COMMON}hallows/`;
  static readonly QQGame = `${COMMON}qqgame/`;
  static readonly advUrl = `${COMMON}adventure/`;
  static readonly peakTopPath = `${COMMON}peaktop/`;
  static readonly twelveStarUI = `${COMMON}twelvestar/`;
  static readonly activityUrl = 'res/ui/activity/';
  /** Then 1 for the closed box or 2 for the open one. */
  static readonly newBoxName = `${COMMON}comm/box_`;
  static readonly jianglihuode_url = `${COMMON}comm/jianglihuode.png`;

  /** Backgrounds of dialogs and pages by number. */
  static readonly DialogBG: readonly string[] = [0, 1, 2, 3, 4, 5, 6].map(n => `${COMMON}bg/dialog_${n}.jpg`);
  /** File endings of icons and of backgrounds. */
  static readonly FileType = ['.png', '.jpg'] as const;

  /** The clock before a countdown, also for texts with tags in square brackets and in angle brackets. */
  static readonly clockPicture = `${COMMON}ubb/clock.png`;
  static readonly clockURL = `[img=24,24,0,middle]${ResPath.clockPicture}[/img]`;
  static readonly clockHTMLURL = `<img src="${ResPath.clockPicture}" width="24" height="24" align="middle"/>`;

  // Pictures that tables name.

  static readonly getGoodsIcon = icons('goods');
  static readonly getMoneySmallIcon = icons('money');
  static readonly getRechargeIcon = icons('recharge');
  static readonly getBuff = icons('buff');
  static readonly getEquipDefualtIcon = icons('equipslot');
  static readonly getArmUnknownIcon = icons('armslot');
  static readonly getMagicWeaponIcon = icons('magicweapon');
  static readonly ItemColor = icons('itemframe');
  static readonly ItemQualityBg = icons('itemquality');

  static readonly get_God_Head = icons('godhead');
  static readonly getGodHeadsIcon = icons('godhead');
  static readonly getBossIcon = icons('bosshead');
  static readonly getTalkHead = icons('talkhead');
  static readonly getSacrificeHead = icons('sacrifice');
  static readonly getGodSkillIcon = icons('skill');
  static readonly getGodRarityBg = icons('godrarity');
  static readonly getPotenIcon = icons('talent');
  static readonly getEgoIcon = icons('ego');
  static readonly getFatePic = icons('fate');
  static readonly godTroopBg = icons('element');
  static readonly getEleHaloIcon = icons('halo');
  static readonly dragonIcon = icons('dragon');

  static readonly getFrameIcon = icons('headframe');
  static readonly getCardFrameIcon = icons('cardframe');
  static readonly getTitleIcon = icons('title');
  static readonly getOfficer = icons('officer');
  static readonly getGradeIcon = icons('grade');
  static readonly getMedal = icons('medal');
  static readonly getSexIconUrl = icons('sex');
  static readonly getEmoji = icons('emoji');

  static readonly getActivityIcon = icons('activity');
  static readonly getReFirstUrl = icons('firstcharge');
  static readonly getCampIcon = icons('camp');
  static readonly getCampBg = icons('campbg');
  static readonly getAdvBuffIcon = icons('advbuff');
  static readonly getAdvCardBG = icons('advcard');
  static readonly getAdvTotemIcon = icons('advtotem');
  static readonly getDailyCopy = icons('dailycopy');
  static readonly getMapTexture = icons('map');

  /** The tabs of a page's foot add "_" and their number. */
  static getMenuIcon(name: string): string {
    return `${ICONS}menu/${name}`;
  }
  static getBgUrlByName(name: string): string {
    return picture(`${COMMON}bg/`, name, '.jpg');
  }
  static getMainIcon(name: string): string {
    return picture(ResPath.mainUrl, name);
  }
  static GVGIconPath(name: string): string {
    return picture(`${ResPath.GVGPath}icon/`, name);
  }
  static GetFightTipImg(name: string): string {
    return picture(`${COMMON}fighttip/`, name);
  }
  static getGodEquipBg(): string {
    return `${ICONS}equipslot/bg.png`;
  }
  static getGodDefaultHeadIcon(): string {
    return `${ICONS}godhead/default.png`;
  }
  static crossAreanScoreIcon(): string {
    return `${ICONS}money/crossarena.png`;
  }
}

/** A picture of the folder `sysUrl`, by its name with or without the ending; empty without a name. */
export const sysPicture = (name: string | undefined): string =>
  name ? `${ResPath.sysUrl}${name.replace(/\.png$/, '')}.png` : '';

/** A picture that all languages share, by its file name. */
export const commonPicture = (file: string): string => ResPath.CommonUIPath + file;
