/*
 * Ready-made situations for looking at the activity pages, each a function that brings a player to
 * one of them. Most go through one helper that begins the activity, waits for it to be the open
 * one and follows the panel link; the others follow the link directly or play on from there.
 */
import type { Samples, Sitter } from '../../../../test/screens/sample';
import { closeDialogByType } from '../../../core/dialogs';
import { InnerActivityId } from '../../../data/nodes/activities/innerActivityInfo';
import { InnerOpenFuncId } from '../../../data/nodes/functions/innerOpenFuncId';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { services } from '../../../framework/services';
import { link_Click } from '../../framework/utils/links';

const showing =
  (name: string, functionId: number, ...taps: string[]) =>
  async (player: Sitter) => {
    await player.press(`Begin ${name}`);
    // The link is followed only once the activity is the open one, since its panel has the same
    // id.
    await player.until(() => InnerOpenFuncId() === functionId, name);
    link_Click(`Panel_${functionId}`);
    await player.wait(1500);
    for (const what of taps) await player.tap(what);
  };

export const samples: Samples = {
  'the target of the month': () => link_Click('Panel_3009'),
  async 'a box that is days ahead'(player) {
    link_Click('Panel_3009');
    await player.tap('600');
  },
  'the week target': showing('the week target', 3004),
  'the sprint': showing('the sprint', 3005),
  'the bounty': showing('the bounty', 3006),
  'the lucky cards': showing('the lucky cards', 3007),
  async 'a picked card'(player) {
    // Sends the request past the page's own tap handlers, so flags that the page sets on a tap
    // stay unset here.
    const press = async (mId: number, type: number, ms: number) => {
      services.data.InnerActivity.reqInnerMissionDo(InnerActivityId.passion, mId, type);
      await player.wait(ms);
    };
    await showing('the lucky cards', 3007)(player);
    // Both tasks are claimed before the draw, and the gift window of each is closed so that it
    // doesn't cover the page.
    for (const task of [4130, 4131]) {
      await press(task, 1, 1000);
      closeDialogByType(DialogWindowType.GetGiftTip);
    }
    await player.tap('Draw');
    await player.wait(2500);
    // Type 2 is the pick, and 5 is the slot of the card.
    await press(5, 2, 250);
  },
  'the first week': showing('the first week', 3001),
  'a bargain of the first week': showing('the first week', 3001, 'Bargain'),
  'the server target': showing('the server target', 3003),
};
