/*
 * Visits the game from the login screen on and checks the player's page, the change of account and
 * the settings. The helpers build on each other: visit gives a player at the login, enter brings
 * him into the city, and openOwnPage opens his page and returns its text. Stored settings, the
 * page's clock and the experience line are checked through what is shown and through the client's
 * data. The last test needs no player and draws a single honour item.
 */
import { beforeAll, expect, onTestFinished, test } from 'vitest';
import { outside, visit } from '../../../../test/headless';
import { shownNodes } from '../../../../test/shownNodes';
import { DisplayLayerManager } from '../../../core/displayLayerManager';
import { GameConfig } from '../../../core/gameConfig';
import { orders } from '../../../core/orders';
import { ScreenConfig } from '../../../core/screenConfig';
import { SetPageUtils } from '../../../core/setPageUtils';
import { services } from '../../../framework/services';
import { HOUR } from '../../../framework/utils/durations';
import { GameUtils } from '../../../framework/utils/gameUtils';
import { clock } from '../../../platform/clock';
import { createView } from '../../../platform/kit/build';
import { Loader } from '../../../platform/kit/loader';
import type { Slider } from '../../../platform/kit/slider';
import type { DisplayNode } from '../../../platform/node';
import { storage } from '../../../platform/storage';
import type { TextInput } from '../../../platform/text/textInput';
import { ResGuildRenameMsg } from '../../../protocol/guild';
import { drawPlace } from '../../common/honours';
import { CommonCom } from '../../packages/CommonCom';

type Visitor = Awaited<ReturnType<typeof visit>>;

/**
 * Done only when the login screen is gone and the city can be found, so later taps can't hit the
 * login.
 */
async function enter(player: Visitor): Promise<void> {
  await player.tap('Start');
  await player.until(() => !services.loginScreen.current && player.find('Market'), 'the city');
}

async function openOwnPage(player: Visitor): Promise<string> {
  await player.tap('CharactorIcon');
  await player.until(() => player.find('Change account'), 'the player’s page');
  // Gives the answers that the page asks for on opening time to arrive before the text is read.
  await player.wait(500);
  return player.text();
}

beforeAll(() => {
  outside.world.switches.tutorial = false;
});

test('a player leaves by his own page, and who comes next finds nothing of him', async () => {
  const player = await visit('anna');
  await enter(player);
  const anna = player.record;
  anna.name = 'Anna the First';
  // Gives anna 5000 gold and three of an item. Nora must later have gold 0, an empty bag and no
  // "5000" on her page.
  await player.receive('-1,5000;1500460001,3');
  const annasPage = await openOwnPage(player);
  expect(annasPage).toContain(String(anna.id));
  expect(annasPage).toContain('★★★');

  await player.tap('Change account');
  await player.until(() => player.find('OK'), 'a question');
  await player.tap('OK');
  await player.until(() => player.find('anna') && player.find('Start'), 'the login screen');
  expect(player.text()).not.toContain(String(anna.id));

  // The login field is found by its content, which is still the name of the player who left.
  const field = player.find('anna') as TextInput;
  field.focus();
  field.text = 'nora';
  await enter(player);
  const nora = player.record;
  expect(nora.account).toBe('nora');
  expect(services.data.CharactorInfo).toMatchObject({ personId: nora.id, level: 1, gold: 0 });
  expect(services.data.BagPack).toEqual([]);
  const norasPage = await openOwnPage(player);
  expect(norasPage).toContain(String(nora.id));
  for (const trace of ['Anna', String(anna.id), '5000']) expect(norasPage).not.toContain(trace);
});

test('settings take effect at once and are kept; a language waits for the next start', async () => {
  const player = await visit('sam');
  await enter(player);
  await openOwnPage(player);
  await player.tap('Settings');
  await player.until(() => player.find('Language'), 'the settings');
  // What a player has who never chose anything: 0 for these three, no language, and 1 for the news
  // switch.
  expect([SetPageUtils.getFluntIndex(), SetPageUtils.getShakeIndex(), SetPageUtils.getRollBgIndex()]).toEqual(
    [0, 0, 0],
  );
  expect([SetPageUtils.getUseLanguage(), SetPageUtils.getNewsSwitch(12)]).toEqual([null, 1]);

  await player.tap('Save battery');
  // The choice must reach both the running clock and the game's own value: 30 frames here, 60
  // after "Smooth".
  expect([clock.frameRate, GameUtils.gameFrameRate]).toEqual([30, 30]);
  await player.tap('Smooth');
  expect([clock.frameRate, SetPageUtils.getFluntIndex()]).toEqual([60, 1]);

  await player.tap('Русский');
  // The choice is stored at once, but the page only announces it for the next start.
  expect(SetPageUtils.getUseLanguage()).toBe('ru');
  expect(player.text()).toContain('from the next start on');

  const music = player.find('bgmSlider') as Slider;
  music.value = 30;
  // Setting the value alone tells nobody, so the events of a drag and its end are sent by hand. A
  // slider at 30 means a volume of 0.3, and the other volume stays 1.
  music.emit('change', undefined);
  music.emit('changeEnd', undefined);
  expect(GameConfig.musicVolume).toBe(0.3);
  expect(JSON.parse(storage.store.getItem('SoundSettings')!)).toEqual({ musicVolume: 0.3, soundVolume: 1 });

  await player.tap('select');
  expect(GameConfig.enableRollBG).toBe(false);

  // Others see the VIP level when the server has agreed.
  const shown = () => services.data.CharactorInfo.vipShowState;
  expect(shown()).toBe(0);
  await player.tap('Show it');
  await player.wait(200);
  expect(shown()).toBe(1);
});

// The sandbox stands shortly after 12:00 UTC. Going back 3.5 hours gives 08:30, labelled UTC-3,
// and 13 hours ahead is 01:00 on the next day.
test.each([
  [-3.5, /2024-06-01 08:\d\d:\d\d \(UTC-3\)/],
  [0, /2024-06-01 12:\d\d:\d\d \(UTC\+0\)/],
  [13, /2024-06-02 01:\d\d:\d\d \(UTC\+13\)/],
])('the page tells the server’s time, here %s hours from Greenwich', async (hours, time) => {
  const player = await visit('sam');
  // Has to be set before the player enters. The hook below puts it back to 0 even if the test
  // fails, since the world is shared.
  outside.world.zone = hours * HOUR;
  onTestFinished(() => void (outside.world.zone = 0));
  await enter(player);
  expect(await openOwnPage(player)).toMatch(time);
});

test('the page follows a new name of the guild', async () => {
  const player = await visit('veteran');
  await enter(player);
  await openOwnPage(player);
  const { guild: guildId } = services.data.CharactorInfo;
  // Delivered as if the server had sent it, and for the player's own guild, so the open page has
  // to show the name without being opened again.
  orders.deliver(new ResGuildRenameMsg({ guildId, guildName: 'Larks' }));
  await player.see('Larks');
});

test('no picture of the page hides the background that drifts behind it', async () => {
  const player = await visit('sam');
  await enter(player);
  await openOwnPage(player);
  const { WINDOW_WIDTH, WINDOW_HIGHT } = ScreenConfig;
  // A picture counts as a cover only if it reaches the window's size in both width and height.
  const covers = (node: DisplayNode) =>
    node instanceof Loader && node.width >= WINDOW_WIDTH && node.height >= WINDOW_HIGHT;
  expect(shownNodes(DisplayLayerManager.Instance.layer_PageUI).filter(covers)).toEqual([]);
});

test.each([
  ['has a next one', 1, ' | 17/'],
  ['is the highest', 200, ' | Highest level | '],
  ['is unknown to this client', 9999, ' | 17 | '],
])('the page tells how far the next level is, from one that %s', async (_, level, shown) => {
  const player = await visit('sam');
  await enter(player);
  // Changed before the page is opened, which reads them on display. Level 9999 is not in the
  // table, so only the 17 points are shown.
  Object.assign(services.data.CharactorInfo, { level, exp: 17n });
  expect(await openOwnPage(player)).toContain(shown);
});

// Place 3 has a rank picture of its own, place 5 is written without one, and a missing place has a
// third look.
test.each([
  { place: 3, look: [0, 3], shown: 'No. 3' },
  { place: 5, look: [1, 0], shown: 'No. 5' },
  { place: undefined, look: [2, 0], shown: 'None yet' },
])('the place $place in a ranking', ({ place, look, shown }) => {
  const item = createView(CommonCom, 'HonourItemCom');
  drawPlace(item, 'Arena', place);
  expect([item.m_type.selectedIndex, item.m_rank.selectedIndex]).toEqual(look);
  // The text stands in one of two fields, depending on the look, so the visible one is read.
  expect([item.m_n4, item.m_n5].find(field => field.visible)?.text).toBe(shown);
});
