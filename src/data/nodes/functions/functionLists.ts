/** The pages of the seven-day targets. The first open one is the inner activity; the first of all is the default. */
export const SevenDayActivityKeys: readonly number[] = [3003, 3001, 3004, 3005, 3006, 3007];

/** Function 3009 is open when one of these inner activities is. */
export const InnerActivityCommonKeys: readonly number[] = [3010];

/** Online rewards, drawn without an icon in a style of their own. */
export const OnLineKeys: readonly number[] = [2001, 2004, 2005];

/** The secret orders. They need payment and their opening day, and their panels are asked one by one. */
export const SecretKeys: readonly number[] = [801, 802, 803, 804, 805, 806, 807, 808, 809, 810, 811, 812];

/** Cards: hidden where cards may not be sold. */
export const CARD_FUNCTIONS: readonly number[] = [185, 211, 212];

/** Closed where the player can't pay. */
export const PAID_FUNCTIONS: readonly number[] = [127, 116, 206, 601];

/** The zones of the abyss, in the order of their functions from 1570 on. */
export const ABYSS_FUNCTIONS: readonly number[] = [1570, 1571, 1572, 1573, 1574, 1575, 1576];

/** Panels of activities: open while an activity runs in them. Welfare entries may add more. */
export const ACTIVITY_PANELS: readonly number[] = [
  129, 1290, 1298, 1299, 1300, 341, 195, 201, 332, 3320, 5001, 7001, 7002, 7003, 7004, 7005, 7006, 9001, 9003,
  3321, 1901, 11001, 1812, 3002, 3003, 7008,
];

/** What runtimes on iOS don't want to show: for a while after the first login, or while the store looks at it. */
export const wxShield: readonly number[] = [
  1807, 1809, 1817, 120, 122, 123, 125, 130, 142, 166, 201, 202, 230, 401, 421, 423, 1250, 1252, 1253, 1254,
  1210, 1255, 2053, 4001, 2004, 2005,
];
export const fbShield: readonly number[] = [
  116, 127, 186, 1864, 197, 1860, 1861, 1821, 117, 1170, 3321, 185, 1863, 212, 211, 801, 802, 803, 804, 805,
  806, 807, 808, 809, 810, 811, 812, 9002, 3011, 3012,
];
