/*
 * Leads a test player to named states of the main page by waiting for a text, tapping, pausing or
 * calling the page directly.
 */
import { shownInEdition } from '../../../test/screens/editions';
import type { Samples } from '../../../test/screens/sample';
import { NewMainCity } from './city/newMainCity';
import { PageMainCmd } from './pageMainCmd';

export const samples: Samples = {
  'the city': player => player.see('Market'),
  async 'the upper city'(player) {
    await player.see('Market');
    await player.wait(1500);
    // Does nothing if the city or its view is not there yet.
    NewMainCity.Instance?.View?.scrollPane?.scrollToStart();
  },
  'the icons of a platform': shownInEdition('community', async player => {
    PageMainCmd.Instance?.onFuncOpenChange();
    await player.see('Market');
  }),
  async 'the campaign'(player) {
    await player.tap('Fight');
    await player.wait(6000);
  },
};
