/*
 * Describes how a test player reaches the advert screens, by link and by button title.
 */
import type { Samples } from '../../../../test/screens/sample';
import { link_Click } from '../../framework/utils/links';

/**
 * Waits for the watching page before tapping, as the buttons tapped here stand on it.
 */
const behind =
  (title?: string): Samples[string] =>
  async player => {
    link_Click('Panel_13005');
    await player.see('Watch an advert');
    if (title) await player.tap(title);
  };

export const samples: Samples = {
  'watching adverts': behind(),
  'their tasks': behind('Advert tasks'),
  'their capsule machine': behind('Capsules'),
  'the pass card': async player => {
    link_Click('Panel_13005');
    await player.tap('Advert pass');
  },
};
