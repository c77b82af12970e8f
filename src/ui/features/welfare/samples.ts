/*
 * Names the welfare screens for the screen tests, each with the steps that lead to it. Many only
 * follow a link into the welfare hub; others first wait for a function to open, prepare a state,
 * or tap their way further and look for a text that shows they have arrived.
 */
import { shownInEdition } from '../../../../test/screens/editions';
import type { Samples, Sitter } from '../../../../test/screens/sample';
import { funcHasOpen } from '../../../data/config/qFuncopenProtoManger';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { link_Click } from '../../framework/utils/links';
import { OnlineGuideCtrl } from './online/onlineGuideCtrl';

/**
 * Returns a function, so the link is followed when the sample runs and not when the table is
 * built. entry(1871) follows Panel_128_1871, where 128 is the hub's own number and 1871 the
 * function to choose in it.
 */
const entry = (funcId: number) => () => link_Click(`Panel_128_${funcId}`);

/** The frames of what can be claimed go on pulsing when the rest of their icon is drawn. */
const withPulses = (funcId: number) => async (player: Sitter) => {
  // The link would come too early for a function that hasn't opened yet.
  await player.until(() => funcHasOpen(funcId), 'the rewards');
  link_Click(`Panel_${funcId}`);
  player.allow('sel_frame', 'it pulses');
};

export const samples: Samples = {
  'the meals': entry(1871),
  'the weekend': entry(1872),
  'what was missed': entry(1873),
  'packs for money': entry(1874),
  'the card for life': entry(1875),
  'signing in': entry(1876),
  'benefits for staying': entry(1877),
  'a gift code': entry(188),
  'the investment': entry(186),
  'a fund': entry(1878),
  'the month cards': entry(185),
  async 'the glory card'(player) {
    entry(1821)();
    await player.see('More offers among the events');
  },
  'a subscribed card': entry(211),
  "the angel's favour": entry(3011),
  'a favour that the store renews': shownInEdition('store', async player => {
    entry(3012)();
    await player.see('Settings');
  }),
  async 'an activity among the gifts'(player) {
    entry(1880)();
    await player.see('Breakfast at the inn');
  },
  'privilege cards': entry(197),
  async 'the question before a privilege'(player) {
    entry(197)();
    await player.tap('500');
    await player.see('QD');
  },
  'packs for growth': entry(9002),
  'the series online': withPulses(2001),
  'the counter online': () => link_Click('Panel_2004'),
  // The order matters: the time online is set before the window opens, and the tap waits for the
  // full counter, because the button of TenOnline takes no touch before that.
  async 'the full counter'(player) {
    await player.press('Two hours online');
    link_Click('Panel_2004');
    await player.see('Full');
    await player.tap('Claim');
  },
  'a day online': withPulses(2005),
  async 'the way to the offers'(player) {
    OnlineGuideCtrl.Inst.addTopInfo(DialogWindowType.OnlineGuideDlg);
    await player.see('Take a look');
  },
};
