/*
 * Opens the dialogs of the login part in a running headless game and checks what they show and
 * what they ask of the outside world. One player, logged in once, serves the whole file, so a
 * dialog or mock left over from one test would disturb the next. The tests about moving roles
 * replace the answers of the site, and some hold an answer back with a promise to act while the
 * dialog still waits.
 */
import { afterEach, beforeAll, expect, test, vi } from 'vitest';
import { json } from '../../../sandbox/web/replies';
import { outside, play } from '../../../test/headless';
import type { DialogType } from '../../framework/dialogTypes';
import { DialogWindowType as Type } from '../../framework/dialogTypes';
import { MsgDispatcher } from '../../framework/msgDispatcher';
import { services } from '../../framework/services';
import { UIMsgType } from '../../framework/uiMsgType';
import { clock } from '../../platform/clock';
import type { TextInput } from '../../platform/text/textInput';
import { ReqHeartMsg } from '../../protocol/connection';
import { ReqCreateCharacterMsg } from '../../protocol/login';
import { openAnyDialog } from '../framework/openDialog';

let player: Awaited<ReturnType<typeof play>>;

beforeAll(async () => {
  player = await play({ account: 'mover' });
});
// Mocks go first, so that the closing runs on the real clock and the real network calls. The 500
// ms let the dialogs finish closing before the next test opens its own.
afterEach(async () => {
  vi.restoreAllMocks();
  services.sendUIMsg(UIMsgType.closeAll);
  await player.wait(500);
});

/**
 * Settings come last in the spread, so a test can add a callback or even override isModal. The 800
 * ms cover the loading of the dialog's code, which is imported on first use.
 */
async function open(type: DialogType, args: unknown = null, settings = {}) {
  openAnyDialog(type, args, { isModal: true, ...settings });
  await player.wait(800);
}

test('the countdown ends with the dialog', async () => {
  // Days, hours, minutes and seconds, in this order. A box that isn't on the stage gives
  // undefined, which is how the test sees that the dialog has gone.
  const figures = () =>
    ['n3', 'n4', 'n5', 'n6'].map(name => (player.find(name) as TextInput | undefined)?.text);
  // This is 1 day, 1 hour, 1 minute and 1.9 seconds; a second that has begun counts as a whole
  // one, hence 02 at the end.
  await open(Type.TimeLimitDlg, 90_061_900);
  expect(figures()).toEqual(['01', '01', '01', '02']);
  services.sendUIMsg(UIMsgType.closeDialog, Type.TimeLimitDlg);
  await open(Type.TimeLimitDlg, 1500);
  expect(figures()).toEqual(['00', '00', '00', '02']);
  await player.wait(500);
  expect(figures()).toEqual(['00', '00', '00', '01']);
  await player.wait(1500);
  expect(figures()[0]).toBeUndefined();
  await open(Type.TimeLimitDlg, 7_200_000);
  // Taken before the spy is set: the mock calls it, and would call itself without end if it looked
  // up clock.wallTime again.
  const now = clock.wallTime;
  // The wall clock jumps an hour ahead while the timers run on as usual. Of two hours a little
  // less than one is left, so a countdown that merely counted its ticks would still show 01 for
  // the hours.
  vi.spyOn(clock, 'wallTime').mockImplementation(() => now() + 3_600_000);
  await player.wait(1000);
  expect(figures().slice(0, 3), 'the phone has slept for an hour').toEqual(['00', '00', '59']);
});

/**
 * One number serves as server, role and level, so the ids in a request tell which role was meant:
 * role(2, 'Bob') lives on World 2 and has the role id '2'.
 */
const role = (id: number, name: string) => ({
  serverId: id,
  serverName: `World ${id}`,
  account: `old${id}`,
  roleId: `${id}`,
  level: id,
  roleName: name,
});

test('a role stays where it is when the dialog was closed before the answer', async () => {
  const asked: string[] = [];
  let reply = () => {};
  vi.spyOn(outside.site, 'answer').mockImplementation(async ({ pathname }) => {
    if (!pathname.includes('transfer')) return json({});
    asked.push(pathname);
    // The question hangs here until the test calls reply, which stands for nothing before this
    // line has run.
    await new Promise<void>(done => (reply = done));
    return json({ code: 0, roleInfo: [role(1, 'Ann')] });
  });
  await open(Type.CharMoveDlg);
  (player.find('n5') as TextInput).text = 'abc';
  await player.tap('OK');
  services.sendUIMsg(UIMsgType.closeDialog, Type.CharMoveDlg);
  await player.wait(500);
  // A second dialog of the same kind is open when the answer to the first one arrives. Taking the
  // answer for its own, it would go on to move Ann, and a second path would be recorded.
  await open(Type.CharMoveDlg);
  reply();
  await player.wait(500);
  expect(asked).toHaveLength(1);
});

test('who taps again while his role is on its way isn’t told that its code has been used', async () => {
  let arrive = () => {};
  let isUsed = false;
  vi.spyOn(outside.site, 'answer').mockImplementation(async ({ pathname }) => {
    if (pathname.includes('checkTransfer'))
      return json(isUsed ? { code: 16 } : { code: 0, roleInfo: [role(1, 'Ann')] });
    if (!pathname.includes('transfer2Game')) return json({});
    // From the moment the move is asked for, the code counts as used, though the move isn't
    // answered yet. A second check would therefore get code 16.
    isUsed = true;
    await new Promise<void>(done => (arrive = done));
    return json({ code: 0 });
  });
  const done = vi.fn();
  await open(Type.CharMoveDlg, null, { callback: done });
  (player.find('n5') as TextInput).text = 'abc';
  for (let taps = 0; taps < 2; taps++) {
    await player.tap('OK');
    await player.wait(500);
  }
  expect(player.text()).not.toContain('used already');
  arrive();
  await player.wait(500);
  expect(done).toHaveBeenCalledOnce();
});

test('of two roles with one transfer code the chosen one stays', async () => {
  const asked: URLSearchParams[] = [];
  let answer: object = { code: 16 };
  // The variable is read at the time of the question, so a new value of answer changes the replies
  // from then on.
  vi.spyOn(outside.site, 'answer').mockImplementation(async ({ pathname, searchParams }) => {
    if (pathname.includes('transfer')) asked.push(searchParams);
    return json(answer);
  });
  const done = vi.fn();
  await open(Type.CharMoveDlg, null, { callback: done });
  // An empty field sends no question at all.
  await player.tap('OK');
  expect(asked).toEqual([]);

  const code = player.find('n5') as TextInput;
  code.text = 'abc';
  await player.tap('OK');
  expect(player.text()).toContain('This code has been used already.');

  answer = { code: 0, roleInfo: [role(1, 'Ann'), role(2, 'Bob')] };
  await player.tap('OK');
  await player.wait(800);
  expect(player.text()).toContain('From the server World 2');
  // The text names the server of the role that would go. Choosing Bob turns it from World 2 to
  // World 1, and the last request then keeps role 2 and gives up role 1.
  await player.tap('Bob');
  expect(player.text()).toContain('From the server World 1');
  await player.tap('OK');
  await player.wait(300);
  expect(player.text()).toContain('• Ann');
  await player.tap('OK');
  await player.wait(300);
  expect(Object.fromEntries(asked.at(-1)!)).toMatchObject({
    code: 'abc',
    inServerId: '2',
    selectedRoleId: '2',
    coverRoleId: '1',
  });
  expect(done).toHaveBeenCalledOnce();
});

test('a role’s name has its limits', async () => {
  const sent: object[] = [];
  const told = vi.fn();
  await open(Type.CreateRoleDialog, { cb: told });
  expect(told).toHaveBeenCalledOnce();
  // Nothing reaches the server from here on, so no role is really made. Heartbeats are left out of
  // the record because they come by themselves at times the test doesn't control.
  vi.spyOn(MsgDispatcher.Instance, 'sendNetData').mockImplementation(message => {
    if (!(message instanceof ReqHeartMsg)) sent.push(message);
  });
  const field = player.find('input') as TextInput;
  expect(field.text).toMatch(/^\w+ \w+$/);
  const name = async (text: string) => {
    field.text = text;
    await player.tap('btnBg');
  };
  // The limit itself is still allowed: one letter more sends nothing, exactly maxCharLen letters
  // send the request.
  await name('x'.repeat(services.limits.maxCharLen + 1));
  expect(sent).toEqual([]);
  await name('x'.repeat(services.limits.maxCharLen));
  expect(sent).toEqual([expect.any(ReqCreateCharacterMsg)]);
});
