/*
 * Maps the name of a screen state to the steps that bring a player there. Most entries follow one
 * link and tap a fixed row of things, and longer rows go further into the same activity. Where an
 * answer opens a gift window, the sample waits for that window and closes it.
 */
import { after, type Samples, type Sitter } from '../../../../test/screens/sample';
import { closeDialogByType } from '../../../core/dialogs';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { services } from '../../../framework/services';
import { link_Click } from '../../framework/utils/links';

/** Follows a link and taps these things there. */
const showing =
  (link: string, ...taps: string[]) =>
  async (player: Sitter) => {
    // The pauses let the opened window, and then the result of each tap, settle before the next
    // step looks for its target.
    link_Click(link);
    await player.wait(1500);
    for (const what of taps) {
      await player.tap(what);
      await player.wait(700);
    }
  };

export const samples: Samples = {
  'the lucky wheel': showing('activity_3101'),
  'the choice of a hero': showing('activity_3102', 'Grand prize', 'god1007'),
  'reels with a hero': showing('activity_3102', 'Grand prize', 'god1007', 'Save'),
  'reels with an empty slot': showing('activity_3103'),
  'the choice of a grand prize': showing('activity_3104', 'Deal', 'prize1'),
  'the prizes of a floor': showing('activity_3104', 'Deal', 'prize1', 'Save'),
  'dealt cards': after('the prizes of a floor', async player => {
    // The prizes were saved by the earlier sample, so the same tap now leads to the cards and not
    // to the choice of a prize.
    await showing('activity_3104', 'Deal')(player);
    await player.wait(1500);
    await player.tap('card8');
  }),
  async 'the lucky cat'(player) {
    player.allow('UIEffect_luckyCat', 'it plays around the cat, below the icons');
    await showing('activity_3105', 'Stroke the cat')(player);
    // The window opens some time after the tap. Closing it without this wait could come too early
    // and leave it covering the cat.
    await player.until(() => services.uiSystem.hasDialogOpening(DialogWindowType.GetGiftTip), 'the prize');
    closeDialogByType(DialogWindowType.GetGiftTip);
  },
  darts: showing('activity_3106'),
  gems: showing('activity_3107'),
  'the counter of gems': showing('activity_3107', 'The counter'),
  'a vote': showing('activity_3108', 'option1_2'),
  async 'a vote that was cast'(player) {
    await showing('activity_3108', 'option1_2', 'option2_1', 'Vote')(player);
    // As with the cat, the thanks must have opened before they can be closed, so that the vote
    // itself is what remains in view.
    await player.until(() => services.uiSystem.hasDialogOpening(DialogWindowType.GetGiftTip), 'the thanks');
    closeDialogByType(DialogWindowType.GetGiftTip);
  },
  'a ladder of rewards': showing('activity_3109'),
  'a hero to transfer': showing('activity_3110', 'card1', 'choice0', 'OK'),
  'a light hero to transfer': showing('activity_3110', 'tab5', 'card1', 'choice0', 'OK'),
  'a skin to transfer': showing('activity_3111', 'card1', 'choice0', 'OK'),
  'the limited draw': showing('panel_7008'),
  'its packs': showing('panel_7008', 'gift'),
  'the draws of the altar': showing('panel_101'),
};
