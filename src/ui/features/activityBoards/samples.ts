/*
 * Names screens and tells how to reach them, for a test player who opens an activity and taps
 * through it. Most samples share `showing`, which returns a function that waits for its player; a
 * dialog that needs no activity is opened directly.
 */
import type { Samples, Sitter } from '../../../../test/screens/sample';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { openDialog } from '../../framework/openDialog';
import { link_Click } from '../../framework/utils/links';

/** Opens an activity and taps these things in it. */
const showing =
  (id: number, ...taps: string[]) =>
  async (player: Sitter) => {
    link_Click(`activity_${id}`);
    await player.wait(1500);
    // The taps run one after another, since a later one may aim at something that an earlier one
    // opens: "Fight" is tapped after "The gate".
    for (const what of taps) await player.tap(what);
  };

export const samples: Samples = {
  'the boss': showing(3151),
  'the ladder': showing(3152),
  'a stage': showing(3152, 'The gate'),
  'the formation of a trial': showing(3152, 'The gate', 'Fight'),
  'a podium': showing(3153),
  'a podium of all servers': showing(3154),
  flowers: showing(3155),
  'the rewards of flowers': showing(3155, 'Rewards'),
  goals: showing(3160),
  'the pass': showing(3156),
  'the golden pass': showing(3156, 'Go golden'),
  'the tasks of the pass': showing(3156, 'taskButton'),
  'points for the pass': showing(3156, 'Buy stars'),
  'the dice board': showing(3157),
  'the tasks of the board': showing(3157, 'task'),
  'the ranking of the board': showing(3157, 'Ranking'),
  'a face to choose': () => openDialog(Type.DiceSelectDlg),
  'the tower': showing(3158),
  'the tasks of a builder': showing(3158, 'Tasks'),
  'the tasks of all builders': showing(3158, 'Together'),
  'the best builders': showing(3158, 'Builders'),
  'the odds of a floor': showing(3158, 'n9'),
  // Written out because it has to wait another 9000 milliseconds after the last tap, which
  // `showing` doesn't offer.
  async 'the race against the boss'(player) {
    await showing(3151, 'Challenge', 'fight')(player);
    await player.wait(9000);
  },
};
