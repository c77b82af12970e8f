// The numbers and names by which the server says what an activity, a mission or a widget is.

export const ActivityType = {
  cashBack: 'CashBack',
  devilShop: 'DevilBefallShop',
  homer: 'HomerEpic',
  greatGiftPack: 'GreatGiftPackAdvert',
  pushedGift: 'PushGiftPack',
  achieveGift: 'AdvertAchieveGift',
  sevenDayLogin: 'SevenDaysLoginPlusRecharge',
  /** Each of its missions is an advert for the main page. */
  advert: 'PopupAdvert',
  sevenDayTarget: 'SevenDayTarget',
  /** One day of it; `sort` is the day. */
  sevenDayTargetDay: 'TargetSubTasks',
  targetMerge: 'TargetTaskMerge',
  targetMergeTask: 'TargetSubTaskMerge',
  serverTargetMerge: 'ServerTargetTaskMerge',
  serverTargetMergeTask: 'NewServerTargetSubTask',
} as const;

/** Parts of other activities, without a place of their own. */
export const SUB_ACTIVITIES: readonly string[] = [
  ActivityType.sevenDayTargetDay,
  ActivityType.targetMergeTask,
  ActivityType.serverTargetMergeTask,
];

/** Functions that show activities. */
export const ActivityPanelId = {
  grouped: 129,
  godHeart: 3002,
  dailyFirstCharge: 3321,
  giftPacks: 9001,
} as const;

/** The functions that stand for the foot tabs 1, 2 and 3 of the grouped panel. */
export const TAB_FUNCTIONS: readonly number[] = [1291, 1292, 1293];

export const WidgetType = {
  rewards: 11,
  itemsWanted: 17,
  fraction: 20,
  bar: 21,
  percent: 22,
  countdown: 32,
  button: 40,
  heroesWanted: 71,
  mixWanted: 72,
} as const;

/** Stands for a `WidgetType` where a requirement is taken from the bag without a choice. */
export const PLAIN_ITEM = -1;

export const ButtonState = { notYet: 1, ready: 2, done: 3 } as const;

/** The first number of a reward's text. */
export const RewardType = { item: 1, hero: 2 } as const;
