/*
 * Holds one table from a page's number to the class that shows it and the packages and pictures it
 * needs, and splits it by column into two maps when the module loads. Rows are written out or
 * built with atlas, and entries does the splitting. A number without a value in one column is left
 * out of that map alone, so a lookup there gives undefined while the other map may still know the
 * page.
 */
import type { PageFiles } from '../../../core/loadingManager';

/**
 * A null class name marks a page whose files are listed though no class is named, as for 36.
 * Leaving out the second element means that no files are named, as for 1.
 */
type PageType = readonly [className: string | null, files?: PageFiles];

/** The files of a package with a picture of its own, and the packages that it needs besides. */
export const atlas = (name: string, ...more: string[]): PageFiles => [
  [name, ...more],
  [`${name}_atlas0.png`],
];
/**
 * Gives the packages PageNewActivity and PageLuckyCat, but one picture,
 * PageNewActivity_atlas0.png, since atlas names a picture for its first package alone. Where a
 * second package needs its picture too, the row must be written out, as 26 is.
 */
const activities = atlas('PageNewActivity', 'PageLuckyCat');
/**
 * Rows that take this list instead of the one above do without PageLuckyCat.
 */
const newActivity = atlas('PageNewActivity');
/**
 * The rows that name this constant share one array, so changing it in place would change the files
 * of those pages together. A page that needs more gets a list of its own.
 */
const multi = atlas('mutilActivity');

/** Every page by its number: its class, which its feature registers, and what is loaded before it opens. */
const types: Readonly<Record<number, PageType>> = {
  0: [
    'PageMainCmd',
    [
      ['PageMain'],
      ['PageMain_atlas0.png', 'PageMain_atlas0_1.png', 'PageMain_atlas0_2.png', 'PageMain_atlas10.png'],
    ],
  ],
  1: ['PageCmd'],
  2: ['Page_TanBao', atlas('PageTanBao', 'PageShop')],
  3: ['Page_BagCmd', [['PageBag']]],
  4: ['Page_ShopCmd', [['PageShop', 'PageBoss'], ['PageBoss_atlas0.png']]],
  5: ['Page_GodCmd', atlas('PageGod')],
  6: ['Page_GodInfoCmd', atlas('PageGod')],
  7: ['onlineBenefitActivityPanel', [['PageOnlineBenefits']]],
  8: ['Page_VipCmd', atlas('PageVip')],
  9: ['Page_SocityCmd', [['PageSociety']]],
  10: ['GiftPackage', [['PageVip']]],
  11: ['Page_SetCmd', [['PageSetting']]],
  12: ['Page_HolyLand', [['PageHallows', 'PageConstellation', 'PageDragon'], ['PageDragon_atlas0.png']]],
  13: ['MonthCardPanel', [['PageMonthCard']]],
  14: ['Page_JiTan', atlas('PageJiTan2')],
  15: ['Page_GVG', [['PageGVG']]],
  16: ['Page_VipCmd', atlas('PageVip')],
  18: ['Page_Arena', [['PageArena']]],
  19: ['Page_Map', [['PageSelectMap']]],
  20: ['Page_Rank', [['PageRank']]],
  21: ['Investment', [['PageCarnival']]],
  22: ['Page_GuildCmd', [['PageGuild', 'PageShop', 'PageBoss'], ['PageBoss_atlas0.png']]],
  23: [
    'Page_DailyCopyCmd',
    [
      ['PageDailyCopy', 'PageGodExpedition', 'PageMine', 'PageSacrifice', 'PageCorps'],
      ['PageDailyCopy_atlas0.png', 'PageMine_atlas0.png', 'PageSacrifice_atlas0.png'],
    ],
  ],
  24: ['Page_BossCopy', atlas('PageBoss')],
  25: ['ResBackPage', multi],
  26: [
    'Page_onlineBenefit',
    [
      ['mutilActivity', 'PageNewActivity'],
      ['mutilActivity_atlas0.png', 'PageNewActivity_atlas0.png'],
    ],
  ],
  29: ['Page_NewActivity', activities],
  30: ['Page_AirShip', atlas('PageGod')],
  31: ['RssCardPanel', [['PageMonthCard']]],
  32: ['PageSecretOrder', [['PageSecretOrder']]],
  34: ['Page_Smelt', [['PageSmelt']]],
  35: ['DailySignInPanel', [['PageDailySignIn']]],
  36: [null, [['PageLuckyCat']]],
  37: ['Page_DevilComing', atlas('PageBoss', 'PageShop')],
  38: ['Page_TwelveStars', [['PageTwelveStars']]],
  39: ['Page_Abyss', [['PageAbyss']]],
  40: ['Page_OnePiece', atlas('PageOnePiece')],
  41: [null, [['PageXueZhan']]],
  42: ['Page_SoulFerry', [['PageSoulFerry']]],
  43: ['Page_ArenaCmd', [['PageArenaCopy']]],
  45: ['NewMainCity', [['PageMainCity']]],
  46: [null, [['PageAchieve']]],
  48: [
    'Page_ElementStar',
    [
      ['PageElementStar', 'PageJiTan2', 'PageGodExchange'],
      ['PageJiTan2_atlas0.png', 'shui_pic.png', 'huo_pic.png', 'mu_pic.png', 'guangan_pic.png'],
    ],
  ],
  49: ['Page_Cross_Sports', [['PageArena']]],
  51: ['CodeAwardPanel', [['PageCodeAward']]],
  52: ['Page_Activity_NPC', [['PageActivityNPC']]],
  53: ['Page_ServiceActivity', activities],
  54: ['Page_GodExpedition', [['PageGodExpedition']]],
  56: ['PrivilegeCardCmd', [['PagePrivilegeCard']]],
  57: ['Page_GatherSoulGodStatue', [['PageGatherSoulGodStatue', 'PageGodExchange']]],
  58: ['Page_Pantheon', [['PagePantheon']]],
  59: ['Page_ArenaCross', atlas('PageArena', 'PageCrossArena')],
  60: ['Page_Adventuer', atlas('PageAdventure')],
  61: ['Page_QQBlue', [['PageQQGame']]],
  62: ['Page_QQHall', [['PageQQGame']]],
  63: ['Page_QQMini', [['PageQQGame']]],
  64: ['Page_PeakArena', [['PagePeakArena']]],
  65: ['Page_AdventuerMain', atlas('PageAdventure')],
  66: ['Page_LvRewardGift', [['PageQQGame']]],
  67: ['Page_NewActivity2', activities],
  68: ['LuxuryFund', multi],
  69: ['DinnerGift', multi],
  70: ['WeekendGift', multi],
  71: ['Page_Camp', atlas('PagePowerWar')],
  72: ['Page_Gbs', atlas('PageDailyCopy')],
  73: ['Page_TranscendRoad', [['PageTranscendRoad', 'PageAdventure'], ['PageAdventure_atlas0.png']]],
  74: ['Page_Mine', atlas('PageMine')],
  75: ['Page_Activity', newActivity],
  76: ['LifeCardPage', multi],
  77: [
    'Page_StarCopy',
    [
      ['PageStarCopy', 'PageDailyCopy'],
      ['PageStarCopy_atlas0.png', 'PageDailyCopy_atlas0.png'],
    ],
  ],
  78: ['DevEveryWeekPage', multi],
  79: ['Page_Cross_Ladder', atlas('PageCrossLadder')],
  80: ['Page_DragonMain', atlas('PageDragon')],
  81: ['Page_Extra_Rank', atlas('PageSuperDan')],
  82: ['Page_InnerActivityMain', activities],
  83: ['SubscribePage', multi],
  84: ['GloryMonthCardMain', multi],
  85: [
    'Page_BattleRoyale',
    [
      ['PageBattleRoyale', 'D3FightFont'],
      ['PageBattleRoyale_atlas0.png', 'PageBattleRoyale_atlas1.png', 'D3FightFont_atlas0.png'],
    ],
  ],
  86: [
    'Page_BattleRoyaleShow',
    [['PageBattleRoyale'], ['PageBattleRoyale_atlas0.png', 'PageBattleRoyale_atlas1.png']],
  ],
  87: ['Page_LimitDraw', newActivity],
  88: ['Page_IncentiveAd', newActivity],
  89: ['ZandroSharePage', multi],
  90: ['ZandroLikePage', multi],
  91: ['ZandroBindPage', multi],
  92: ['ZandroGroupPage', multi],
  93: ['Page_SIA_Main', newActivity],
  10001: ['CommonGiftPage', multi],
};

/**
 * The two maps needn't have the same keys. Page 36 has files but no name, so nameList lacks it;
 * page 1 has a name but no files, so uiPackNameList lacks it.
 */
export const UITypeName = {
  /** The name of the class that shows a page type. */
  nameList: new Map(entries(([name]) => name ?? undefined)),
  uiPackNameList: new Map(entries(([, files]) => files)),
};

/**
 * Undefined from pick is the sign to leave a row out. A column that marks its gaps otherwise must
 * convert them first, as nameList does with null.
 */
function entries<T>(pick: (type: PageType) => T | undefined): [number, T][] {
  // Object.entries hands the page numbers over as strings, and flatMap lets a row yield one pair
  // or none.
  return Object.entries(types).flatMap(([type, row]) => {
    const value = pick(row);
    // A Map tells '25' from 25, so without Number a lookup by page number would miss. The pair is
    // wrapped once more because flatMap takes off one level: [[25, files]] adds the pair [25,
    // files].
    return value === undefined ? [] : [[Number(type), value] as [number, T]];
  });
}
