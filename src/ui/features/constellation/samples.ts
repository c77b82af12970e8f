/*
 * Lists named situations of this feature, each a function that brings the screen into that state.
 * Most go through the dial and tap their way on from there.
 */
import type { Samples, Sitter } from '../../../../test/screens/sample';
import { PageUIType } from '../../../framework/pageUIType';
import { lang } from '../../../framework/utils/lang';
import { openPage } from '../../framework/openPage';
import { openResetDlg } from './constellationUtils';

const STARS_TAB = 1;

/**
 * Numbers are text keys and go through lang, strings are tapped as they are. So 126003 finds the
 * upgrade sheet's button by the title it bears at a break.
 */
const onDial =
  (...taps: (string | number)[]) =>
  async (player: Sitter) => {
    openPage(PageUIType.holyLand, STARS_TAB);
    // The page hides its signs until their data is known, so taps have to wait for one.
    await player.see('sign8');
    await player.wait(500);
    for (const what of taps) await player.tap(typeof what === 'number' ? lang(what) : what);
  };

export const samples: Samples = {
  'the dial'(player) {
    player.allow('at the edge of the screen', 'the dial is wider than the screen');
    player.allow('lies outside of what can be tapped', 'those signs come into reach when the dial turns');
    player.allow('(item_9/item/txt)', 'what is turned needs less room than the upright box around it');
    return onDial()(player);
  },
  'a locked sign': onDial('sign9'),
  'an unlocked sign': onDial('sign8'),
  'its skill': onDial('sign8', 'skill'),
  'its hero': onDial('sign8', 'contract'),
  'a break': onDial('sign7', 126003),
  'a reset': () => openResetDlg(8, 7, 1),
  'the skill that a break brings': onDial('sign7', 126003, 'breachBtn'),
};
