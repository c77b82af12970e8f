/*
 * Lists the screens around the player's page by name, each with the steps that bring it up. An
 * entry is a function that gets a player; most are built by tapping, while the others open a page
 * or dialog with arguments of their own.
 */
import type { Sample, Samples } from '../../../../test/screens/sample';
import type { DialogType } from '../../../framework/dialogTypes';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { PageUIType } from '../../../framework/pageUIType';
import { openAnyDialog, openDialog } from '../../framework/openDialog';
import { openPage } from '../../framework/openPage';

/**
 * The role whose trophy wall is shown as somebody else's; role ids are bigints.
 */
const GRANNY = 1n;

const tapping =
  (type: DialogType, ...taps: string[]): Sample =>
  async player => {
    // The dialog comes first and the taps follow one by one, since a tap may need what the one
    // before it has opened.
    openAnyDialog(type);
    for (const what of taps) await player.tap(what);
  };

export const samples: Samples = {
  'the profile': () => openPage(PageUIType.settings),
  'the settings': tapping(Type.SystemSettingDlg),
  heads: tapping(Type.ChangeHead),
  frames: tapping(Type.ChangeHead, 'tab1', 'portrait2002'),
  titles: tapping(Type.ChangeHead, 'tab2', 'First through the Gate'),
  'card frames': tapping(Type.ChangeHead, 'tab3'),
  'a new name': () => openDialog(Type.ChangeName, [0]),
  'the trophy wall': tapping(Type.EgoWall),
  'the wall of somebody else': () => openDialog(Type.EgoWall, { roleId: GRANNY }),
  'questions and answers': tapping(Type.FAQ, 'topic0'),
  'ways to grow': tapping(Type.BecomeStrongerWindow),
  'where resources come from': tapping(Type.BecomeStrongerWindow, 'Resources', 'header'),
  'good troops': tapping(Type.BecomeStrongerWindow, 'Troops'),
  'the name of a new role': player => player.press('Ask for a name'),
};
