/** The pages of the seven-day targets. The first open one is the inner activity; the first of all is the default. */
export const SevenDayActivityKeys = [3003, 3001, 3004, 3005, 3006, 3007] as const;
/** Function 3009 is open when one of these inner activities is. */
export const InnerActivityCommonKeys = [3010] as const;
/** Online rewards, drawn without an icon in a style of their own. */
export const OnLineKeys = [2001, 2004, 2005] as const;
/** The secret orders. They need payment and their opening day, and their panels are asked one by one. */
export const SecretKeys = [801, 802, 803, 804, 805, 806, 807, 808, 809, 810, 811, 812] as const;
