/*
 * Drives the expedition page as a player would. Each sample opens the page anew and reaches its
 * state by taps alone, mostly on texts found through their language keys, so the samples don't
 * depend on one another.
 */
import type { Samples } from '../../../../test/screens/sample';
import { PageUIType } from '../../../framework/pageUIType';
import { lang } from '../../../framework/utils/lang';
import { openPage } from '../../framework/openPage';

const open = () => openPage(PageUIType.godExpedition);

export const samples: Samples = {
  async 'the missions'(player) {
    open();
    await player.see(lang('716'));
  },
  async 'who is to go'(player) {
    open();
    await player.tap(lang('716'));
    await player.tap(lang('722'));
  },
  async 'a mission under way'(player) {
    open();
    for (const text of ['716', '722', '716']) await player.tap(lang(text));
    await player.wait(1000);
  },
  async 'the privileges'(player) {
    open();
    await player.tap('privilegeButton');
  },
};
