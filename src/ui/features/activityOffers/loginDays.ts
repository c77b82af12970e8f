/*
 * Arranges the missions of the seven-day login into two tabs of days and picks the tab and the day
 * to show. `loginTabsOf` goes through the missions once for each tab, taking rewards and button
 * from different widgets. The choosing functions look only at day and state, and rely on the
 * rising order of days that `loginTabsOf` sets up.
 */
import { ButtonState } from '../../../data/nodes/activities/activityKinds';
import { getButtonInfo } from '../../../data/nodes/activities/buttonInfo';
import { paramsAt } from '../../../data/nodes/activities/widgetParams';
import type { ActivityMissionInfo } from '../../../protocol/activities';

// The days of the seven-day login, and which of them is shown first.

/** The reward for coming, and the second one of each day. */
export const LoginTab = { login: 0, extra: 1 } as const;

export interface LoginDay {
  day: number;
  /** Of the mission. */
  index: number;
  dayTitle: string;
  rewards: readonly string[];
  button: readonly string[];
  ctrlIndex: number;
  title: string;
  state: number;
}

/** By tab, each by rising days. */
export type LoginTabs = readonly (readonly LoginDay[])[];
type DayState = Pick<LoginDay, 'day' | 'state'>;

const TITLE = 1;
/**
 * In the order of `LoginTab`, since the position in the result is the tab. The number under
 * `button` also becomes the `ctrlIndex` of the day.
 */
const WIDGETS = [
  { rewards: 2, button: 4 },
  { rewards: 3, button: 5 },
] as const;

export function loginTabsOf(missions: readonly ActivityMissionInfo[]): LoginTabs {
  // `missionType` is the number of the day here. `toSorted` copies, so the caller's array keeps
  // its order.
  const days = missions.toSorted((a, b) => a.missionType - b.missionType);
  return WIDGETS.map(({ rewards, button: ctrlIndex }) =>
    days.map(({ missionType: day, index, widgets }) => {
      const button = paramsAt(widgets, ctrlIndex);
      const [title, state] = getButtonInfo(button);
      const dayTitle = paramsAt(widgets, TITLE)[0] ?? '';
      return { day, index, dayTitle, rewards: paramsAt(widgets, rewards), button, ctrlIndex, title, state };
    }),
  );
}

/**
 * The second reward can be acted on before it is ready, the login reward only when it is.
 */
export const canActOn = (tab: number, { state }: DayState): boolean =>
  state === ButtonState.ready || (tab === LoginTab.extra && state === ButtonState.notYet);

function dayAfterClaimed(days: readonly DayState[]): number {
  // With days 1 to 3 of 7 done the result is 4; with all 7 done, 8 is held down to 7. With none
  // done, or without any days, it is 1.
  const claimed = days.findLast(({ state }) => state === ButtonState.done)?.day ?? 0;
  return Math.min(claimed + 1, days.at(-1)?.day ?? 1);
}

export function _setDefaultInfo(tabs: readonly (readonly DayState[])[]): [tab: number, day: number] {
  // Tried from top to bottom, so a ready reward in either tab goes before an extra one that isn't
  // due yet. Within a tab the earliest day wins.
  for (const [tab, state] of [
    [LoginTab.login, ButtonState.ready],
    [LoginTab.extra, ButtonState.ready],
    [LoginTab.extra, ButtonState.notYet],
  ]) {
    const found = tabs[tab].find(day => day.state === state);
    if (found) return [tab, found.day];
  }
  return [LoginTab.login, dayAfterClaimed(tabs[LoginTab.login])];
}

/** The day that a tab shows when the player turns to it. */
export const _selectTitleDef = (tab: number, days: readonly DayState[]): number =>
  days.find(day => canActOn(tab, day))?.day ?? dayAfterClaimed(days);
