/*
 * Names the recharge screens and gives each a function that brings it up, mostly by following a
 * panel link. The new VIP level has its dialog opened directly, for level 9 with 8 as the former
 * one.
 */
import { shownInEdition } from '../../../../test/screens/editions';
import type { Samples } from '../../../../test/screens/sample';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { openDialog } from '../../framework/openDialog';
import { link_Click } from '../../framework/utils/links';

/**
 * Returns a function, so that the link is followed when the sample runs and not while the table is
 * built.
 */
const link = (text: string) => () => link_Click(text);

export const samples: Samples = {
  'diamonds for money': link('Panel_127'),
  'cards to subscribe to': shownInEdition('store', async player => {
    link_Click('Panel_127');
    await player.see('$4.99 a month');
  }),
  'a level with a black card': link('Panel_116'),
  'the first VIP level': link('Panel_116_1'),
  'a new VIP level': () => openDialog(Type.VIPLevelUpTip, 9, { others: 8, isModal: true }),
  'the VIP gift of an office': link('Panel_206'),
  'packs of the week': link('Panel_128_118'),
  'packs of the month, as a page of their own': link('Panel_1861'),
  'the first payment': link('Panel_117'),
  'the starter pack': link('Panel_1170'),
  'packs for a while': link('Panel_601'),
};
