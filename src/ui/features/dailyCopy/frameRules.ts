import { services } from '../../../framework/services';
import type { FrameRules } from '../../framework/pages/frameRules';
import { USUAL_MONEYS } from '../../framework/pages/frameRules';

/** A global value: "0" closes the last tab. */
const HAS_LAST_TAB = 1400004;

/** Those of the mine and of the sacrifice, by their tabs. */
const ownMoneys: Readonly<Record<number, readonly number[]>> = {
  1: [1500450100, 1500450110, 1500450120, 1500450130],
  2: [-41, 1500450201, 1500450202],
};

export const dailyCopyRules: FrameRules = {
  changes: ['onChangeDailyCopy'],
  // The function of the dungeons has the red points of all tabs.
  describeTab: tab => (tab ? {} : { hasRP: services.data.dailyCopyNode.totalLimitCnt > 0 }),
  moneys: tab => ownMoneys[tab] ?? USUAL_MONEYS,
  tabNames: names => (services.globalValue(HAS_LAST_TAB) === '0' ? names.slice(0, -1) : names),
};
