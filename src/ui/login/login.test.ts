/*
 * Plays the way from the login screen into the game, and back, against the world and the site of
 * the sandbox. A test gets its player from visit, which stops at the login screen, or from play,
 * which goes on into the game, and then taps what the player would tap. That
 * services.loginScreen.current is empty serves as the sign that the main page has opened, since
 * the login screen leaves right after it. Trouble comes from three sides: mocked answers of the
 * site, the switches of the world, and cut connections. These are shared by the tests, so they
 * have to be put back after each one.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { prompts } from '../../../sandbox/content/prompts';
import { stock } from '../../../sandbox/game/wallet';
import { makeOverlay } from '../../../sandbox/web/overlay';
import { file, json } from '../../../sandbox/web/replies';
import { makeShell } from '../../../sandbox/web/shell';
import { centreOf } from '../../../test/hand';
import { outside, play, visit } from '../../../test/headless';
import { GameConfig } from '../../core/gameConfig';
import { hostPage } from '../../core/hostPage';
import { running } from '../../core/running';
import { SDKOperate } from '../../core/shell/sdkOperate';
import { cfg } from '../../framework/cfg';
import { PageUIType } from '../../framework/pageUIType';
import { services } from '../../framework/services';
import type { Component } from '../../platform/kit/component';
import type { List } from '../../platform/kit/list';
import { codeSource } from '../../platform/lateLoads';
import { pointer } from '../../platform/pointer';
import { report } from '../../platform/report';
import { transport } from '../../platform/resources/httpRequest';
import { gameScreen } from '../../platform/screen';
import { storage } from '../../platform/storage';
import type { TextInput } from '../../platform/text/textInput';
import { confirmDialog } from '../framework/utils/confirmations';
import type { LoginCmd } from './loginCmd';

const { world, site } = outside;

// Puts back what the tests change outside of themselves, also when one of them fails halfway. A
// server state of 3 lets players in, and 0 for refuseLogin refuses nobody.
afterEach(() => {
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
  delete hostPage.native;
  GameConfig.needRealNameAuth = GameConfig.isRecreateRole = false;
  cfg.enableCharMove = cfg.zandroParam = undefined;
  outside.isReachable = true;
  Object.assign(world.switches, { refuseLogin: 0, heartbeats: true, serverState: 3 });
});

/** Nobody answers this question any more. */
function loseAnswers(question: string) {
  // The real method is taken out before the spy replaces it, and needs site handed back as its
  // this when other questions pass through. The spy is returned so that a test can end the silence
  // with mockRestore.
  const { answer } = site;
  return vi
    .spyOn(site, 'answer')
    .mockImplementation((url, ...rest) =>
      url.pathname.includes(question)
        ? Promise.reject(new Error('nobody is there'))
        : answer.call(site, url, ...rest),
    );
}

/** Answers to these questions wait until they are let go. */
function holdAnswers(questions: RegExp): () => void {
  const { answer } = site;
  const waiting: (() => void)[] = [];
  vi.spyOn(site, 'answer').mockImplementation((url, ...rest) =>
    questions.test(url.pathname)
      ? new Promise(done => waiting.push(() => done(answer.call(site, url, ...rest))))
      : answer.call(site, url, ...rest),
  );
  // The list is emptied as it is worked off, so the function can be called again and then frees
  // just the questions that have come since.
  return () => waiting.splice(0).forEach(bring => bring());
}

test('every server is listed, and tells why it can’t be entered', async () => {
  const ben = await visit('ben');
  await ben.tap('Change server');
  expect(ben.text()).toContain('Moon Valley');
  await ben.until(() => ben.find('Old worlds'), 'the areas');
  await ben.tap('Old worlds');
  for (const [server, why] of [
    ['Old Oak', 'This server is full'],
    ['Sleepy Lake', 'being looked after'],
  ]) {
    await ben.tap(server);
    expect(ben.text()).toContain(why);
  }
});

test('who has no server to play on reads it, and finds those that come later', async () => {
  const ben = await visit('ben');
  // Mocked to read what is reported, and also to keep the expected error from reaching the real
  // report.
  const logged = vi.spyOn(report, 'error').mockReturnValue();
  const { answer } = site;
  const empty = vi
    .spyOn(site, 'answer')
    .mockImplementation(async (url, ...rest) =>
      url.pathname.includes('serverList') ? json({ code: 0, servers: [] }) : answer.call(site, url, ...rest),
    );
  // A server kept from the visit would be entered without looking at the list.
  GameConfig.Server = null;
  await ben.tap('Start');
  await ben.see('There is no server to play on just now. Please come back later.');
  expect(logged).toHaveBeenCalledWith('The login server lists no game servers');
  empty.mockRestore();
  // The list is asked for again on Start; with servers in it, the player gets to choose one.
  await ben.tap('Start');
  await ben.until(() => ben.find('Old worlds'), 'the areas');
});

test.each([false, true])('a server that has opened since is entered (chosen anew: %s)', async chosenAnew => {
  // Set before the visit, so the login screen comes up with a server that is closed. The state
  // changes behind its back later, and Start must not rely on what the screen knew first.
  world.switches.serverState = 1;
  const ben = await visit('ben');
  await ben.tap('Start');
  await ben.see('This server is being looked after. Please come back later.');
  world.switches.serverState = 3;
  if (chosenAnew) {
    await ben.tap('Change server');
    await ben.until(() => ben.find('Old worlds'), 'the areas');
    await ben.tap('Sunny Hill');
  }
  await ben.tap('Start');
  await ben.until(() => !services.loginScreen.current, 'the main page');
});

test.each([
  { enableCharMove: '1', isRecreateRole: false },
  { enableCharMove: '0', isRecreateRole: true },
])(
  'nobody is taken for a new player before his servers are known: %o',
  async ({ enableCharMove, isRecreateRole }) => {
    const ben = await visit('ben');
    Object.assign(cfg, { enableCharMove });
    Object.assign(GameConfig, { isRecreateRole });
    // Either setting makes it matter whether the player already has roles somewhere. A lost answer
    // isn't an empty one: the player is asked what to do, and Start puts the same question to him
    // again.
    loseAnswers('lastServerList');
    (services.loginScreen.current as LoginCmd).reqServerList();
    await ben.taps('Cancel', 'Start', 'Cancel');
  },
);

test('who types another account plays with it at once', async () => {
  const ben = await visit('ben');
  const field = ben.find('ben') as TextInput;
  field.focus();
  // Setting the text tells nobody yet. The account changes when the field loses the focus, here
  // through the tap on Start, so that one tap has to both change the account and log it in.
  field.text = 'nora';
  await ben.tap('Start');
  await ben.until(() => !services.loginScreen.current, 'the main page');
  expect(ben.record.account).toBe('nora');
});

test('a guest finds his game again, though somebody else has played in his browser since', async () => {
  // Without a kept name the login screen makes one up, a guest's name, and the test has to read it
  // from GameConfig.
  storage.store.setItem('uid', '');
  await visit('');
  const guest = GameConfig.uid;
  await play({ account: guest });
  // The page /sandbox does this.
  const veteran = await visit('veteran');
  // The guest's name stands among the recent accounts; tapping it fills the field and changes the
  // account as if it had been typed.
  await veteran.tap(guest);
  await veteran.tap('Start');
  await veteran.until(() => !services.loginScreen.current, 'the main page');
  expect(veteran.record.account).toBe(guest);
});

test('a browser that keeps nothing says so', async () => {
  storage.store.isFleeting = () => true;
  const ben = await visit('ben');
  ben.find('This browser remembers nothing');
  // This was assigned, not spied on, so restoreAllMocks wouldn't remove it, and later tests would
  // find the recent names hidden.
  delete storage.store.isFleeting;
});

test('news that come late leave open what the player looks at, and so does a late list of servers', async () => {
  storage.store.setItem('seenNotices', '1');
  // The pattern minds capitals: lastServerList, with its big S, isn't held back.
  const bring = holdAnswers(/noticeList|serverList/);
  const ben = await visit('ben');
  await ben.tap('Change server');
  // Lets go what was asked so far, the news among it. They must not cover the list of servers that
  // the player has opened in the meantime.
  bring();
  await ben.until(() => ben.find('Old worlds'), 'the areas');
  await ben.tap('×');
  // Opening the list once more asks for the servers again, and this question waits. The areas
  // already known can be tapped meanwhile.
  await ben.tap('Change server');
  await ben.wait(500);
  await ben.tap('Old worlds');
  // The second list arrives after the player has picked an area. Building the view anew from its
  // start would take Old Oak away from him.
  bring();
  await ben.wait(500);
  expect(ben.text()).toContain('Old Oak');
});

test('all stands in its place on a phone that is turned while the login screen or its list of servers comes in', async () => {
  const ben = await visit('ben');
  // Measures where Start and an area stand after the screen has grown from 1280 to 1500, with the
  // given wait between the opening and the turning.
  const placesAfter = async (wait: number) => {
    gameScreen.setScreenSize(720, 1280);
    running.process.connectSystem.back2Login();
    await ben.until(() => ben.find('Start'), 'the login screen');
    await ben.wait(wait);
    gameScreen.setScreenSize(720, 1500);
    await ben.wait(1500);
    const start = centreOf(ben.find('Start')!);
    gameScreen.setScreenSize(720, 1280);
    await ben.tap('Change server');
    await ben.until(() => ben.find('New worlds'), 'the areas');
    await ben.wait(wait);
    gameScreen.setScreenSize(720, 1500);
    await ben.wait(1500);
    return [start, centreOf(ben.find('New worlds')!)];
  };
  // After 1500 ms everything has come to rest before the phone is turned, so these places are the
  // measure. With no wait the turning falls into the opening itself, and must lead to the same
  // places.
  const late = await placesAfter(1500);
  expect(await placesAfter(0)).toEqual(late);
  // The screen is shared by the tests, and its size isn't among the things afterEach puts back.
  gameScreen.setScreenSize(720, 1280);
});

test('the time until an edition opens passes also for who changes his account', async () => {
  // 20,000 ms lie between the two times. Ben waits 10,000 and Ann 11,000, together 21,000; a
  // countdown begun anew for Ann would still have 9,000 to go and keep Start shut.
  cfg.zandroParam = { limitTime: 1_000_020_000, serverTime: 1_000_000_000 };
  const ben = await visit('ben');
  await ben.wait(10_000);
  await visit('ann');
  await ben.wait(11_000);
  await ben.tap('Start');
  await ben.until(() => ben.find('100%'), 'the loading');
});

test('news that are known are shown also when nobody tells them again', async () => {
  const ben = await visit('ben');
  // Closes the board again after reading it, so the second reading starts from the same state as
  // the first.
  const read = async () => {
    (services.loginScreen.current as LoginCmd).showNotice();
    await ben.wait(1000);
    const seen = ben.text();
    await ben.tap('OK');
    return seen;
  };
  // Here no question at all is answered, so what the board shows must be known since the visit.
  const lost = vi.spyOn(site, 'answer').mockRejectedValue(new Error('nobody is there'));
  const seen = await read();
  expect(seen).toContain('found');
  lost.mockRestore();
  expect(await read()).toBe(seen);
});

test('of the news only the tapped one moves, and it stays open when they are asked for again', async () => {
  const ben = await visit('ben');
  const board = services.loginScreen.current as LoginCmd;
  // Asked for afresh each time, because a tapped row changes its place among the children.
  const rows = () => (ben.find('list') as List).children as Component[];
  // The height tells a row that is unfolded from one that shows its title alone.
  const open = () => rows().map(row => row.height > 100);
  board.showNotice();
  await ben.wait(1000);
  pointer.click(rows()[1].child('bg')!);
  await ben.wait(500);
  board.showNotice();
  await ben.wait(500);
  // The row was second when it was tapped and now stands first, still open, though the board has
  // been asked for again in between.
  expect(open()).toEqual([true, false, false]);
  expect(rows()[0].child('title')).toHaveProperty('m_text.text', expect.stringContaining('found'));
  pointer.click(rows()[0].child('bg')!);
  // Checked without a wait: the row is back in second place at once, but still high. Its folding
  // takes time, and is over 500 ms later.
  expect(open(), 'it folds in its usual place').toEqual([false, true, false]);
  await ben.wait(500);
  expect(open()).toEqual([false, false, false]);
});

test('terms of several pages are read to their end', async () => {
  const ben = await visit('ben');
  vi.spyOn(site, 'answer').mockResolvedValue(file('.txt', 'Be kind to the goblins.\n'.repeat(100)));
  (services.loginScreen.current as LoginCmd).showRule(true, 'house');
  await ben.see('1/3');
  const { x, y } = centreOf(ben.find('content')!);
  // Far more than the text is long, so the scrolling has to stop at the last page by itself.
  pointer.wheel(x, y, 5000);
  await ben.see('3/3');
});

test('what a player was asked in the game is asked no more at the login screen', async () => {
  const ben = await play({ account: 'ben' });
  // The question is left open on purpose; going to the login screen has to clear it away.
  confirmDialog('Leave the guild?', () => {});
  await ben.see('OK');
  await visit('ben');
  expect(ben.text()).not.toContain('Leave the guild?');
  await ben.tap('Start');
});

test('a login that the server refuses can be tried again', async () => {
  world.switches.refuseLogin = prompts.serverIsBusy;
  const ben = await visit('ben');
  await ben.tap('Start');
  await ben.until(() => ben.find('Try again'), 'a way on');
  world.switches.refuseLogin = 0;
  await ben.tap('Try again');
  await ben.until(() => !services.loginScreen.current, 'the main page');
  expect(ben.record.account).toBe('ben');
});

test('who is refused by a server that hangs up has time to choose what to do', async () => {
  world.switches.refuseLogin = prompts.serverIsBusy;
  const ben = await visit('ben');
  await ben.tap('Start');
  await ben.until(() => ben.find('Try again'), 'a way on');
  ben.loseConnection();
  await ben.wait(5000);
  // While the player is still choosing, the game must not connect again on its own, or the
  // question would be overtaken.
  expect(world.connections.size).toBe(0);
  world.switches.refuseLogin = 0;
  await ben.tap('Try again');
  await ben.until(() => !services.loginScreen.current, 'the main page');
});

test('a role that the server refuses can be made also after a lost connection', async () => {
  const nora = await visit('nora the new');
  const { globalValue } = services;
  // Swapped by hand and not through a spy, so the test itself puts the real function back, and
  // does so before the second try.
  services.globalValue = () => '';
  await nora.tap('Start');
  await nora.until(() => nora.find('Try again'), 'a way on');
  services.globalValue = globalValue;
  nora.loseConnection();
  await nora.wait(5000);
  await nora.tap('Try again');
  await nora.until(() => !services.loginScreen.current, 'the main page');
});

test('an account of the shell plays when it has told its real name, also if the first answer gets lost', async () => {
  const mina = await visit('mina');
  // This storage answers mina whatever it is asked for.
  vi.stubGlobal('localStorage', { getItem: () => 'mina' });
  hostPage.native = makeShell(async () => '', globalThis as never, makeOverlay(), { realName: true });
  // The shell must be in place before the login screen is built, because the screen that visit
  // opened knew nothing of it.
  running.process.connectSystem.back2Login();
  await mina.see('Your real name');
  for (const [box, words] of Object.entries({ n4: 'Mina', n5: '110101199001011234' }))
    ((mina.find(box) as Component).child('n1') as TextInput).text = words;
  const lost = vi.spyOn(site, 'answer').mockRejectedValue(new Error('nobody is there'));
  await mina.tap('Verify');
  await mina.see('This could not be loaded. Please check your connection.');
  // The form stays as it was filled in: after the lost answer a second tap on Verify is enough.
  lost.mockRestore();
  await mina.tap('Verify');
  await mina.tap('Start');
  await mina.until(() => !services.loginScreen.current, 'the main page');
  expect(mina.record.account).toBe('mina');

  const forgotten = loseAnswers('queryRealNamePlayer');
  // What the system holds from the first login is thrown away, so it has to ask again, and this
  // time gets no answer.
  running.process.antiAddictionSystem.data = null;
  running.process.connectSystem.back2Login();
  await mina.see('Start');
  // The screen has asked as well, and the same words don't float over themselves.
  await mina.wait(3000);
  await mina.tap('Start');
  await mina.until(() => mina.text().includes('check your connection'), 'the reason');
  // A lost answer doesn't mean that the name is unknown. The player reads about his connection
  // instead of being sent through the form once more.
  expect(mina.find('Your real name')).toBeUndefined();
  forgotten.mockRestore();
  await mina.taps('Start');
  await mina.until(() => !services.loginScreen.current, 'the main page');
});

test('who changes his account in the shell, and not in the game, begins anew with the other one', async () => {
  await play({ account: 'olga' });
  const tell = (user_id: string) => SDKOperate.setSkdData(JSON.stringify({ user_id }));
  // This shell does nothing when asked to log in, so the account comes from what tell reports.
  hostPage.native = { SdkLogin: () => {} };
  running.process.connectSystem.back2Login();
  // The same account as the one playing comes first; the change to paul follows when the game is
  // open, and has to lead back to the login by itself.
  tell('olga');
  const player = await visit('olga');
  await player.tap('Start');
  await player.until(() => !services.loginScreen.current, 'the main page');
  tell('paul');
  // The button can stand there before the server is known, and Start would then not lead straight
  // into the game.
  await player.until(() => player.find('Start') && GameConfig.Server, 'the login screen');
  await player.taps('Start');
  await player.until(() => !services.loginScreen.current, 'the main page');
  expect(player.record.account).toBe('paul');
});

test('tables that can’t be read lead back to the start', async () => {
  report.error = () => {};
  const { send } = transport;
  vi.spyOn(transport, 'send').mockImplementation(request =>
    request.url.includes('data.ss')
      ? Promise.resolve({ status: 200, data: new TextEncoder().encode('<h1>502</h1>').buffer })
      : send(request),
  );
  const ben = await visit('ben');
  await ben.tap('Start');
  await ben.see('OK');
  // Restored before OK is tapped, so that the way back runs with the real answers.
  vi.restoreAllMocks();
  await ben.tap('OK');
  await ben.until(() => ben.find('Start'), 'the login screen');
});

test.each([false, true])('the game goes on after a lost connection (tutorial: %s)', async tutorial => {
  const carl = await play({ account: `carl ${tutorial}`, tutorial });
  // Lets the page settle, because its whole text is compared after the reconnection.
  await carl.wait(3000);
  const shown = carl.text();
  carl.loseConnection();
  await carl.wait(500);
  expect(carl.text()).toContain('Connecting again');
  await carl.wait(3000);
  expect(carl.text()).toBe(shown);
  expect(carl.record.account).toBe(`carl ${tutorial}`);

  // The second half cuts the way out as well. Now connecting again can't succeed, and the player
  // has to be asked; trying again in vain brings the same question back.
  outside.isReachable = false;
  carl.loseConnection();
  await carl.until(() => carl.find('To the login'), 'the question');
  await carl.wait(600);
  await carl.tap('Try again');
  await carl.until(() => carl.find('To the login'), 'the question again');
  await carl.wait(600);
  outside.isReachable = true;
  await carl.tap('To the login');
  await carl.until(() => services.loginScreen.current, 'the login screen');
});

test('who goes back to the login because the last part of the game doesn’t come finds nothing of the game there', async () => {
  const player = await visit('veteran');
  const { bring } = codeSource;
  vi.spyOn(codeSource, 'bring').mockImplementation(load =>
    String(load).includes('guideUtils') ? Promise.reject(new Error('offline')) : bring(load),
  );
  await player.tap('Start');
  await player.until(() => player.find('To the login'), 'the question');
  await player.wait(1000);
  await player.tap('To the login');
  // Long enough for a main page that is still on its way to appear. It must not open over the
  // login screen, and enterGame checks for that before it creates the page.
  await player.wait(5000);
  expect(player.find('Heroes')).toBeUndefined();
  vi.restoreAllMocks();
  await player.tap('Start');
  await player.until(() => !services.loginScreen.current, 'the main page');
});

test('who isn’t let in again after a lost connection is asked what to do', async () => {
  const finn = await play({ account: 'finn' });
  // The server can be reached but refuses the login, unlike in the test above where the connection
  // itself fails.
  world.switches.refuseLogin = prompts.serverIsBusy;
  finn.loseConnection();
  await finn.until(() => finn.find('To the login'), 'the question');
  await finn.wait(600);
  world.switches.refuseLogin = 0;
  await finn.tap('Try again');
  await finn.wait(3000);
  expect(finn.record.account).toBe('finn');
  expect(finn.find('To the login')).toBeUndefined();
});

test('a server that falls silent is asked anew', async () => {
  const dora = await play({ account: 'dora' });
  // Remembered to tell afterwards whether the silent connection was really given up and replaced.
  const [before] = world.connections;
  world.switches.heartbeats = false;
  await dora.wait(34_000);
  // Heartbeats return before the last wait, or the new connection would be just as silent as the
  // old one.
  world.switches.heartbeats = true;
  await dora.wait(3000);
  expect(world.connections.has(before)).toBe(false);
  expect(dora.record.account).toBe('dora');
});

test('nothing of an account is left for the next one', async () => {
  const look = async (player: Awaited<ReturnType<typeof play>>) => {
    await player.wait(3000);
    // Two players differ in their names, so the name is replaced before their pages are compared.
    return player.text().replaceAll(player.record.name, 'the player');
  };
  const gina = await play({ account: 'gina' });
  const fresh = await look(gina);
  world.act(gina.record, turn => stock(turn, '-1,70000;-2,500'));
  // Proves that the text depends on the account. If it stayed the same here, the comparison with
  // hugo would show nothing.
  expect(await look(gina)).not.toBe(fresh);
  // Gina leaves with another page open, which must not be there for the next account either.
  await gina.open(PageUIType.treasureHunt);

  const hugo = await play({ account: 'hugo' });
  expect(await look(hugo)).toBe(fresh);
  expect(services.data.CharactorInfo.personId).toBe(hugo.record.id);
});
