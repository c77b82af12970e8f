/*
 * Named samples for the screen tests, each a function that opens one of the arena's pages. `onTab`
 * passes the tab as the page's argument, or undefined when none is given.
 */
import type { Samples } from '../../../../test/screens/sample';
import { ArenaTab } from '../../../data/nodes/arenas/arenaSeasonDataNode';
import { PageUIType } from '../../../framework/pageUIType';
import { openPage } from '../../framework/openPage';

const onTab = (tab?: number) => () => openPage(PageUIType.arenaHall, 0, { args: tab });

export const samples: Samples = {
  'the hall': () => openPage(PageUIType.arena),
  'the hall of all servers': () => openPage(PageUIType.crossSports),
  'the arena': onTab(),
  'the opponents': onTab(ArenaTab.challenge),
  'the records': onTab(ArenaTab.records),
  'the daily prizes': onTab(ArenaTab.daily),
  'the season prizes': onTab(ArenaTab.season),
};
