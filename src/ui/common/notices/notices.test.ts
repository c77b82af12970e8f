/*
 * Tests the notices with a headless player, who is started once and shared, so what one test
 * leaves behind can still be there in the next. Some tests open a dialog and read or tap what is
 * on the screen; others call `needOf` or fill a dialog directly.
 */
import { beforeAll, expect, test, vi } from 'vitest';
import { givenDialog } from '../../../../test/givenDialog';
import { type Player, play } from '../../../../test/headless';
import { GameConfig } from '../../../core/gameConfig';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { services } from '../../../framework/services';
import type { TextField } from '../../../platform/text/textField';
import { ActivityDetailInfo, ActivityMissionInfo, WidgetInfo } from '../../../protocol/activities';
import { openDialog } from '../../framework/openDialog';
import { needOf } from './funcOpenTip';
import { ServerPushDialog } from './serverPushDialog';

let player: Player;
beforeAll(async () => {
  player = await play();
});

test('a notice with one button has it in the middle, and follows its link', async () => {
  openDialog(Type.ServerPushDialog, '|Look!||There,Tips_231900');
  await player.wait(600);
  // The third part of the notice is empty, so the left button is hidden and the right one stands
  // at 242 instead of 398.
  expect([player.find('QX'), player.find('QD')?.x]).toEqual([undefined, 242]);
  await player.tap('There');
  await player.wait(300);
  expect(player.text()).toContain('That cannot be done now.');
  expect(player.text()).not.toContain('Look!');
});

test.each([
  ['开', 'center'],
  ['开'.repeat(50), 'left'],
])('in Chinese a short notice stands in the middle, a long one at the left', (text, align) => {
  // The dialog reads this global switch while it is filled. It is put back before the check, so
  // that a failed check does not leave it on for later tests.
  GameConfig.IS_CN_TW = true;
  const { part } = givenDialog(ServerPushDialog, `|${text}`);
  GameConfig.IS_CN_TW = false;
  expect(part<TextField>('contentTxt').align).toBe(align);
});

// Level 1 with VIP 0 is met already, so the function is just closed now. Level 1 is not named
// beside a VIP level, and 999 outweighs the VIP level.
test.each([
  [1, 0, /closed/i],
  [20, 0, /level\s.*\]20\[/],
  [1, 3, /^Opens with VIP .*\]3\[/],
  [20, 3, /\]20\[.*\]3\[/],
  [999, 3, /soon/],
])('a function of level %i and VIP %i says what it needs', (q_needlv, q_needvip, words) => {
  expect(needOf({ q_id: 1, q_needlv, q_needvip })).toMatch(words);
});

test('the welcome answers once, also when it is closed just before its time', async () => {
  const callback = vi.fn();
  openDialog(Type.CharWelcomTip, null, { callback });
  await player.until(() => player.find('close'), 'the welcome');
  // A tap now starts a fade-out of 200, so the timer at 5000 runs out in the middle of it and
  // could cause a second answer.
  await player.wait(4850);
  await player.tap('close');
  expect(callback).not.toHaveBeenCalled();
  await player.wait(1000);
  expect(callback).toHaveBeenCalledOnce();
});

test('the guide of a new server shows the rewards and the button of its mission', async () => {
  const widgets = [
    new WidgetInfo({ ctrlIndex: 2, params: ['1,-1,777'] }),
    new WidgetInfo({ ctrlIndex: 3, params: ['2', '1_Wait', '2_Join'] }),
  ];
  const activity = new ActivityDetailInfo({
    missions: [new ActivityMissionInfo({ modelType: 2064, widgets })],
  });
  // The activity is known at once, so the dialog fills itself without a request.
  vi.spyOn(services.data.ActivityNode, 'GetActivityInfoByID').mockReturnValue(activity);
  openDialog(Type.NewServerGuideDlg, [5n]);
  await player.wait(600);
  expect(player.text()).toMatch(/777.*Join/);
});
