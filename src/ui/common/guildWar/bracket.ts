import { FINAL_TAB, Period, type Slot } from '../../../data/nodes/guildWar/gvgMatchModel';
import { services } from '../../../framework/services';

// A tab of the knockout has seven slots and three fights: 0 against 1, 2 against 3, and their winners, 4 against 5.

export const FIGHTS = [0, 1, 2] as const;
export const LAST_FIGHT = 2;
export const WINNER_SLOT = 6;

export const periodOfFight = (tab: number, fight: number): number =>
  (tab === FINAL_TAB ? Period.semiFinals : Period.groups) + Number(fight === LAST_FIGHT);

export function slotsOfTab(tab: number): Slot[] {
  const { gvgMatch } = services.data;
  return tab === FINAL_TAB
    ? [Period.semiFinals, Period.final, Period.rest].flatMap(period =>
        gvgMatch.getDieOutGuildsInFinalTab(period),
      )
    : [Period.groups, Period.groupFinals, Period.semiFinals].flatMap(period =>
        gvgMatch.getDieOutGuildsInGroupTab(tab, period),
      );
}
