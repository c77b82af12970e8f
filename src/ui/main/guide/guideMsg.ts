/** The tutorial's own events. */
export const GuideMsg = {
  /** Marks an entry of the formation, or takes the mark away: on or off, and its place counted from 0. */
  Guide_Select_Msg: 'Guide_Select_Msg',
  GUIDE_COMPLETE_MSG: 'GUIDE_COMPLETE_MSG',
} as const;
