/*
 * Taps blindly on a paid button while a window of gains opens over it, and demands that the game
 * asks before it pays. Each case opens a page, taps its way towards the button and repeats the
 * trial at three tapping speeds. Payments are caught as messages on their way out, questions are
 * found among the open dialogs, and the first of either ends the tapping.
 */
import { expect, test } from 'vitest';
import { closeSome } from '../src/core/dialogs';
import { DrawType } from '../src/data/config/holyLand/jiTanCostProtoManager';
import { DialogWindowType } from '../src/framework/dialogTypes';
import { Message } from '../src/framework/message';
import { MsgDispatcher } from '../src/framework/msgDispatcher';
import { type PageType, PageUIType } from '../src/framework/pageUIType';
import { pointer } from '../src/platform/pointer';
import { isPayment, type WireMessage } from '../src/protocol/wire';
import { openDialog } from '../src/ui/framework/openDialog';
import { openPage } from '../src/ui/framework/openPage';
import { link_Click } from '../src/ui/framework/utils/links';
import { centreOf } from './hand';
import { uiSystem } from './screens/sitting';
import { isOpen, newVeteran } from './stories';

/**
 * Game milliseconds of tapping in a round: at most 27 taps with a pause of 150, 10 with 400 and 5
 * with 900.
 */
const PATIENCE = 4000;
/**
 * Returns a function, since the table below is built before a player is logged in.
 */
const page =
  (type: PageType, tab = 0) =>
  () =>
    openPage(type, tab);
const link = (to: string) => () => link_Click(to);
const altar = (tab: number) => page(PageUIType.altar, tab);

// A row holds a name, the way in, the button that pays by its name or text, and then the taps to
// make beforehand.
test.each<[string, () => void, string, ...string[]]>([
  ['arms', altar(1), 'ten'],
  ['dragons', altar(2), 'btnTen'],
  ['heroes of one element', page(PageUIType.elementStar), 'tenBtn'],
  [
    'heroes',
    () => openPage(PageUIType.altar, 0, { args: [DrawType.friendship] }),
    `tenBtn${DrawType.friendship}`,
  ],
  ['a feast', altar(0), 'tenBtnLotteryDraw'],
  ['miracles', altar(0), 'tenBtnLotteryMiracleDraw'],
  ['the limited draw', link('panel_7008'), 'ten'],
  ['the wheel', link('activity_3101'), 'ten'],
  ['the reels', link('activity_3102'), 'ten', 'ten', 'god1007', 'Save'],
  ['a card', link('activity_3104'), 'card7', 'Deal', 'prize1', 'Save', 'Deal'],
  ['the cat', link('activity_3105'), 'Stroke the cat'],
  ['darts', link('activity_3106'), 'Throw ×1'],
  ['the treasure hunt', page(PageUIType.treasureHunt), 'btn_tanbao15'],
  ['expeditions', page(PageUIType.godExpedition), 'refreshButton', 'refreshButton', 'refreshButton'],
  ['the guild’s skills', page(PageUIType.guild, 2), 'Learn'],
  ['the pantheon', page(PageUIType.pantheon), 'resonate', 'activate'],
])(
  'a thumb that closes a window of gains and taps on is asked before it pays for %s',
  async (_, go, button, ...before) => {
    const paid: WireMessage[] = [];
    const isAsked = () =>
      uiSystem()
        .getOpeningDialogs()
        .some(one => one.isQuestion);
    const player = await newVeteran();
    go();
    await player.wait(1500);
    await player.taps(...before);
    for (const pause of [150, 400, 900]) {
      // A question left open from the round before would end the tapping loop at once.
      closeSome([]);
      await player.wait(1500);
      await player.scrollTo(button);
      // The place is taken before the window covers the button. `player.tap` would wait or throw
      // there, so the pointer taps bare coordinates.
      const { x, y } = centreOf(player.find(button)!);
      const note = (message: WireMessage) => isPayment(message) && paid.push(message);
      MsgDispatcher.Instance.addListener(Message.SEND_NET_DATA, paid, note);
      openDialog(DialogWindowType.GetGiftTip, [{ itemModelId: -1, num: 5 }]);
      await player.until(() => isOpen(DialogWindowType.GetGiftTip), 'the gains');
      for (let passed = 0; passed < PATIENCE && !isAsked() && !paid.length; passed += pause) {
        pointer.tap(x, y);
        await player.wait(pause);
      }
      MsgDispatcher.Instance.removeListener(Message.SEND_NET_DATA, paid, note);
      // Silence fails as well: with neither a payment nor a question the second value stays false.
      expect([paid, isAsked()]).toEqual([[], true]);
    }
  },
);
