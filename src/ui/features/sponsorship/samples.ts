/*
 * Scripted visits to the sponsorship screens for the screen tests. Each sample opens the same
 * panel by its link and then taps its way to the view it is about.
 */
import { shownInEdition } from '../../../../test/screens/editions';
import type { Samples } from '../../../../test/screens/sample';
import { SIA_API } from '../../../data/nodes/welfare/siaApi';
import { link_Click } from '../../framework/utils/links';

export const samples: Samples = {
  'the creators': shownInEdition('sponsors', async player => {
    link_Click('Panel_15001');
    await player.tap('Refresh');
    await player.see('Owl Tactics');
  }),
  'entering a code': shownInEdition('sponsors', async player => {
    link_Click('Panel_15001');
    await player.tap('My creator');
  }),
  'a sponsored creator': shownInEdition('sponsors', async player => {
    SIA_API.sponsor_create('OWL-7');
    // The page opens only once bindAnchor is set, so that it is first drawn with the creator.
    await player.until(() => SIA_API.bindAnchor, 'the binding');
    link_Click('Panel_15001');
    await player.tap('My creator');
  }),
};
