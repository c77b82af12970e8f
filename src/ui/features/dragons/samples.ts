/*
 * Lists named states of the dragon screens, each with a function that brings the screen there.
 * Most start from the dragons' tab of the holy land page and tap their way in, and the rest open a
 * dialog directly with fixed arguments.
 */
import type { Samples, Sitter } from '../../../../test/screens/sample';
import { DragonMainInfo, DragonMainInfoParam } from '../../../data/nodes/holyLand/dragonMainInfo';
import { PageUIType } from '../../../framework/pageUIType';
import { services } from '../../../framework/services';
import * as DragonUtils from '../../common/dragons/dragonUtils';
import { openPage } from '../../framework/openPage';

const DRAGONS_TAB = 2;

/**
 * Returns the function for one sample. The taps are awaited in turn, since a later target may
 * appear only after the tap before it.
 */
const fromCards =
  (...taps: string[]) =>
  async (player: Sitter) => {
    openPage(PageUIType.holyLand, DRAGONS_TAB);
    for (const what of taps) await player.tap(what);
  };

/**
 * The taps go by names given in the screens' code, counted from zero: skill0 is the name that the
 * Skill panel gives its first icon. Renaming a node there breaks the samples that tap it.
 */
export const samples: Samples = {
  'all dragons': fromCards(),
  'what they give together': fromCards('preview'),
  feeding: fromCards('Cinder'),
  'ready for a star': fromCards('Icicle'),
  'still an egg': fromCards('Midnight'),
  'full-grown': fromCards('Nugget'),
  skills: fromCards('Cinder', 'tab1'),
  'a skill': fromCards('Cinder', 'tab1', 'skill0'),
  training: fromCards('Cinder', 'tab2'),
  'a trainer': fromCards('Cinder', 'tab2', 'slot1', 'god0'),
  'its ages': fromCards('Cinder', 'growPre'),
  'a preview': () =>
    DragonUtils.openDragonMainDlg(
      DragonMainInfoParam.getPreviewParam(DragonMainInfo.getPreviewDragonMainParam(8)),
    ),
  'those of a side': () =>
    DragonUtils.openDragonSkillPreDlg(
      [1, 0, 7].map(id => services.data.DragonNode.getData().getDragonInfo(id)),
    ),
  'who fights': () => DragonUtils.openFightDragonDlg([1], 0),
  'a new star': fromCards('Icicle', 'upStarBtn'),
};
