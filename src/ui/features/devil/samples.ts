/*
 * Describes how to bring the feature's screens into view for the screen tests. Most samples open
 * the page and tap their way on; the others first press a named control that stages an event, then
 * wait until its result can be seen in the data or on screen. The waits matter, because the step
 * after them relies on that state.
 */
import type { Samples, Sitter } from '../../../../test/screens/sample';
import { fights } from '../../../core/fights';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { PageUIType } from '../../../framework/pageUIType';
import { services } from '../../../framework/services';
import { openPage } from '../../framework/openPage';

/**
 * Builds a sample from names to tap. They are tapped strictly one after another, as a later one
 * may exist only once an earlier tap has opened its window; without names the page is just opened.
 */
const by =
  (...taps: string[]) =>
  async (player: Sitter) => {
    openPage(PageUIType.devil);
    for (const what of taps) await player.tap(what);
  };

export const samples: Samples = {
  'the devils': by(),
  'the rewards': by('preview'),
  'the ranking': by('rank_bt'),
  'the tickets': by('ticket'),
  'more wishes': by('n41'),
  'the wish pool': by('hopeBoss'),
  'the devils of friends': by('bt_friend'),
  'the killer pool': by('bt_unrivaled'),
  'the shop of the event': () => openPage(PageUIType.devil, 1),
  async 'a friend calls'(player) {
    await player.press('A friend calls for help against a devil');
    // The call has to be in the node's queue before it can be triggered.
    await player.until(() => services.data.DevilNode.askFriendDataLen, 'the call');
    services.data.DevilNode.askFriendTrigger();
  },
  async 'the lamp is rubbed'(player) {
    const effect = () => services.uiSystem.getDlgViewByType(DialogWindowType.DevilHopeEffectDlg);
    await by('hopeBtn', 'QD')(player);
    await player.until(effect, 'the effect');
  },
  async 'a devil comes'(player) {
    await player.press('A devil comes');
    await player.see('fight_bt');
  },
  async 'the shop between events'(player) {
    await player.press('The event of the devils ends or begins');
    // Opened any sooner, the page would still find the shop activity and show the shop of the
    // event.
    await player.until(() => !services.data.DevilNode.beHaveShopActivity(), 'the end');
    openPage(PageUIType.devil, 1);
  },
  'a wish that was made': by('hopeBoss', 'wish37103'),
  async 'the fight'(player) {
    await player.press('A devil comes');
    await player.tap('fight_bt');
    await player.tap('fight');
    // Waits for the fight itself, then five seconds more so that it is under way.
    await player.until(() => fights.center?.tempFight, 'the fight');
    await player.wait(5000);
  },
};
