/*
 * Named scenes that bring the chat and its announcements into a state worth looking at. Two merely
 * open a dialog; the others lead a Sitter through presses, taps and waits, because what they show
 * takes time to appear. Those set in the chat panel share openChat, which shows the panel before
 * it taps a tab.
 */
import type { Samples, Sitter } from '../../../../test/screens/sample';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { services } from '../../../framework/services';
import { neighbours } from '../../framework/neighbours';
import { openDialog } from '../../framework/openDialog';
import { openHornChatDlg } from '../../framework/utils/uiOpeners';

/**
 * Kind 2 and id 1, in the order of ShareArgs, which leads ShareDlg into its trophy branch.
 */
const A_TROPHY = [2, 1] as const;

async function openChat(player: Sitter, tab: string) {
  // The main page must exist by now; without it this line throws and no tab is tapped.
  neighbours.mainPage!.showChatPanel(true);
  await player.tap(tab);
  await player.wait(300);
  player.lookAt('ChatCom');
}

export const samples: Samples = {
  'a line for the horn': () => openHornChatDlg(),
  'sharing a trophy': () => openDialog(DialogWindowType.ShareDlg, A_TROPHY),
  async 'a horn and a title over the main page'(player) {
    await player.wait(2000);
    await player.press('A neighbour blows a horn');
    await player.press('A famous player arrives');
    await player.see('desc');
    await player.wait(300);
    player.lookAt('HornBroadCastCom');
  },
  async 'news over the main page'(player) {
    await player.press('News runs over the main page');
    await player.see('RollTextTip');
    await player.wait(3000);
    player.lookAt('BroadCast');
    player.allow('at the edge of RollTextTip', 'the line runs through the bar');
  },
  async 'the chat'(player) {
    await player.press('A famous player arrives');
    await player.press('Announce a pause of the server');
    // Until it has passed by.
    await player.wait(10_000);
    await openChat(player, 'All');
    // Sent once the tab is open; the wait after it leaves the line time to appear.
    services.data.ChatNode.sendChatMsg(
      0,
      'Yes, Granny, we all have eaten @1@ and now we are off to see the boss!',
    );
    await player.wait(300);
  },
  async 'quick phrases'(player) {
    await openChat(player, 'World');
    await player.tap('quick_bt');
    player.lookAt('QuickChat');
  },
  async 'a private conversation'(player) {
    await player.press('A private line');
    await openChat(player, 'Private');
  },
};
