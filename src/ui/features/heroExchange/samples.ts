/*
 * Brings the exchange tab into three states, each one step further: opened, a hero tapped, an
 * exchange asked for.
 */
import type { Samples } from '../../../../test/screens/sample';
import { PageUIType } from '../../../framework/pageUIType';
import { openPage } from '../../framework/openPage';

const EXCHANGE_TAB = 1;

export const samples: Samples = {
  'nobody to exchange yet': () => openPage(PageUIType.elementStar, EXCHANGE_TAB),
  async 'a hero to exchange'(player) {
    openPage(PageUIType.elementStar, EXCHANGE_TAB);
    await player.tap('hero0');
  },
  async 'a proposal'(player) {
    openPage(PageUIType.elementStar, EXCHANGE_TAB);
    await player.tap('hero0');
    await player.tap('btnExchange');
    // The proposal comes as a reply, so the sample isn't ready before its save button is there.
    await player.see('btnSave');
  },
};
