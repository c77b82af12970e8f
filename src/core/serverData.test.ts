/*
 * Checks how a server's state decides whether it gets selected, whether a refusal floats up and
 * whether the player enters, and then how name, look, port and kind derive from the entry. Each
 * table case runs one selection on a fresh server and compares the floated tips with the expected
 * text.
 */
import { afterEach, describe, expect, it, vi } from 'vitest';
import { given, givenClient } from '../../test/given';
import { q_lang } from '../data/config/langProtoMgr';
import { GameConfig } from './gameConfig';
import { ServerData, type ServerEntry } from './serverData';

/**
 * Built from local date parts with months counted from 0, so 2 is March, as the expected
 * "2024-03-05, 09:30" shows.
 */
const opening = new Date(2024, 2, 5, 9, 30).getTime();
/**
 * The entry is spread last, so even an explicit undefined replaces a default.
 */
const server = (entry: Partial<ServerEntry>) =>
  new ServerData({ id: 9, ip: 'game.example', port: 1, startTime: opening, ...entry } as ServerEntry);
const texts = [
  { q_id: '533', q_text: 'closed' },
  { q_id: '535', q_text: 'full' },
  { q_id: '536', q_text: 'opens {0}' },
  { q_id: 'funcopen_5', q_text: 'soon' },
  { q_id: '537', q_text: 'a|b|c|d|e|f|g|h', q_isArr: 1 },
];

afterEach(() => vi.unstubAllGlobals());

describe('choosing a server', () => {
  it.each([
    { state: 0, chosen: true, tip: 'closed' },
    { state: 3, chosen: true, tip: undefined },
    { state: 4, chosen: true, tip: 'full' },
    { state: 4, role: 'Ann', chosen: true, tip: undefined },
    { state: 5, chosen: false, tip: 'opens 2024-03-05, 09:30\nsoon' },
    { state: 5, force: true, chosen: true, tip: undefined, enters: false },
    { state: 99, chosen: true, tip: undefined },
  ])('%o', ({ state, role, force, chosen, tip, enters = !tip }) => {
    const tips = givenClient();
    given(q_lang, texts);
    GameConfig.Server = null;
    const one = server({ state });
    one.setData(role);
    const enter = vi.fn();
    one.selectServer(enter, force);
    expect(GameConfig.Server === one).toBe(chosen);
    expect(tips).toEqual(tip ? [tip] : []);
    expect(enter).toHaveBeenCalledTimes(enters ? 1 : 0);
  });
});

it('knows its name, look, port and kind', () => {
  givenClient();
  given(q_lang, texts);
  const langName = '{"en":"Alpha","de":""}';
  expect(server({ langName }).serverName).toBe('Alpha');
  expect(server({ langName, name: 'Own' }).serverName).toBe('Own');
  const { StateUrl, StateFont, FontColor } = server({ state: 5 });
  expect([StateUrl, StateFont, FontColor]).toEqual(['ui://AppPreload/gonggao_weihu1', 'g', '#7D7D7D']);
  expect(server({ state: 99 }).FontColor).toBe('#FFFFFF');
  vi.stubGlobal('location', { protocol: 'https:' });
  expect(server({ enport: 2 }).serverPort).toBe(2);
  // A local address never counts as secure, so the plain port wins even under https.
  expect(server({ enport: 2, ip: '192.168.1.7' }).serverPort).toBe(1);
  expect(server({ ip: undefined }).isSecure).toBe(true);
  // Both ends of a test range belong to it: 1010010 is the last inside.
  expect([1010010, 1010011].map(id => server({ id }).isTestServer)).toEqual([true, false]);
});
