/*
 * Lists the states of the cross arena's screens for the screen tests, each under a name that says
 * what is to be seen. Most are reached by opening the page and tapping through named controls; a
 * few open a page or dialog directly with its arguments.
 */
import type { Sample, Samples } from '../../../../test/screens/sample';
import { CrossArenaFoot } from '../../../data/nodes/arenas/crossArenaFights';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { PageUIType } from '../../../framework/pageUIType';
import { services } from '../../../framework/services';
import { openDialog } from '../../framework/openDialog';
import { openPage } from '../../framework/openPage';

/**
 * Builds a sample that taps the names in order, so a later name may lie in a dialog that an
 * earlier tap opened. The taps wait until the node holds crossInfo. Without names the page is just
 * opened.
 */
const tapping =
  (...names: string[]): Sample =>
  async player => {
    openPage(PageUIType.crossArena);
    await player.until(() => services.data.crossArenaNode.crossInfo, 'the season');
    for (const name of names) await player.tap(name);
  };

export const samples: Samples = {
  'the standing': tapping(),
  reports: tapping('tab1'),
  // The records foot is passed on opening, so this covers the page starting on that tab and not
  // the tap that leads there.
  async 'reports, as after a replay'(player) {
    openPage(PageUIType.crossArena, CrossArenaFoot.records);
    await player.see('records');
  },
  'rewards by score': tapping('tab2'),
  'rewards by grade': tapping('tab3'),
  force: tapping('forceRate'),
  'the defence': tapping('team'),
  'the way to the peak': tapping('peak'),
  'who may enter the peak': tapping('peak', 'qualified1'),
  'the best three'(player) {
    // Has to come before the tapping, which is what brings the effect on.
    player.allow('Effect_trojanFireworks', 'they rise on both sides');
    return tapping('best')(player);
  },
  opponents: tapping('fight'),
  'three troops against three': tapping('fight', 'challenge0'),
  // Opens the cards without any fight, then turns one and waits for the hint on closing.
  async 'the cards after a fight'(player) {
    await player.press('Cards of the cross arena');
    openDialog(Type.ArenaCrossFlipCardDlg, null, { isModal: true });
    await player.tap('card1');
    await player.see('closeHint');
  },
};
