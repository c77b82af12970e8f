/*
 * Tests the requests to the login server, the values read from the page, the sound settings and
 * the writing of numbers and texts. The replaced `fetch` notes each address in `asked` and answers
 * with what `reply` holds at that moment, so a test sets `reply` before it calls. Messages for the
 * player arrive in `tips`, and `beforeEach` renews the shared settings that the requests read.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { given, givenClient } from '../../../test/given';
import { GameConfig } from '../../core/gameConfig';
import { q_lang } from '../../data/config/langProtoMgr';
import { storage } from '../../platform/storage';
import { cfg } from '../cfg';
import { GameCtx } from './gameCtx';
import { GameUtils, type TransferRole } from './gameUtils';
import { LocalStorge } from './localStorge';
import { checkNameStrLength, getDigits, shortNumberByUnit, split, toNumber, warpWords } from './text';

/**
 * The id is 2^53 + 1, which a number can't hold exactly: it would turn into 9007199254740992. It
 * has to stay a text all the way into the address.
 */
const role: TransferRole = { serverId: 3, account: 'old', roleId: '9007199254740993' };
let asked: URL[];
let reply: object;
let tips: string[];

beforeEach(() => {
  tips = givenClient();
  Object.assign(cfg, { dataUrl: 'http://login', packageId: '8' });
  GameConfig.uid = 'u1';
  GameConfig.TRY_RECONNECT_CNT = 0;
  asked = [];
  vi.stubGlobal('fetch', async (url: string) => {
    asked.push(new URL(url));
    // Each request needs a new `Response`, because a body can be read only once.
    return new Response(JSON.stringify(reply));
  });
});
afterEach(() => vi.unstubAllGlobals());

const query = () => Object.fromEntries(asked[0].searchParams);

it('reports events, and names the role only when there is one and it is wanted', () => {
  reply = { code: 0 };
  // This signature is the number of fields it is given. The "10" below shows that signing comes
  // after the other ten fields are set, and before `jqsign` itself is added.
  vi.stubGlobal('jqsign', (params: object) => Object.keys(params).length);
  GameUtils.sendDotBack(1040);
  // There is no await, so the request must have gone out before `sendDotBack` returns.
  expect(asked[0].pathname).toBe('/login-server/dot');
  expect(query()).toMatchObject({
    dotId: '1040',
    uid: 'u1',
    packageId: '8',
    serverId: '',
    roleId: '',
    jqsign: '10',
  });

  givenClient({ CharactorAllInfo: { personId: 12n, name: 'Ann' } });
  cfg.dataUrl = 'http://login';
  asked = [];
  GameUtils.sendDotBack(1130);
  GameUtils.sendDotBack(1130, false);
  expect(asked.map(url => url.searchParams.get('roleId'))).toEqual(['12', '']);
});

it('asks which roles a code moves, and tells why none', async () => {
  given(q_lang, [{ q_id: '5717', q_text: 'Wrong code' }]);
  const found: TransferRole[][] = [];
  reply = { code: 0, roleInfo: [role] };
  GameUtils.CheckTransferInfo('abc', roles => found.push(roles));
  await expect.poll(() => found).toEqual([[role]]);
  expect(query()).toEqual({ code: 'abc', account: 'u1' });

  reply = { code: 16 };
  GameUtils.CheckTransferInfo('abc', roles => found.push(roles));
  await expect.poll(() => tips).toEqual(['Wrong code']);
  // The tip has arrived by now, so the refused answer has been dealt with and the callback was not
  // called a second time.
  expect(found).toHaveLength(1);
});

it('moves a role, over another one only if there is one', async () => {
  reply = { code: 0 };
  await new Promise<void>(done => GameUtils.Transfer2Game('abc', role, null, done));
  // The comparison is with the whole query, so it also shows that no `cover` fields are sent when
  // there is no role to replace.
  expect(query()).toEqual({
    code: 'abc',
    account: 'u1',
    inServerId: '3',
    selectedAccount: 'old',
    selectedRoleId: role.roleId,
    packageId: '8',
  });
  GameUtils.Transfer2Game('abc', role, { account: 'new', roleId: '5' });
  // `query` reads the first request only, and this is the second one of the test.
  expect(Object.fromEntries(asked[1].searchParams)).toMatchObject({ coverAccount: 'new', coverRoleId: '5' });
});

it('tells when a role can’t be moved, and takes a lost answer for what it was', async () => {
  given(q_lang, [
    { q_id: '5718', q_text: 'Too old' },
    { q_id: 'NetCrash', q_text: 'No connection' },
  ]);
  reply = { code: 57 };
  GameUtils.Transfer2Game('abc', role, null);
  await expect.poll(() => tips).toEqual(['Too old']);

  // Keeps the working `fetch`, which the last step puts back after a single failure.
  const { fetch } = globalThis;
  vi.stubGlobal('fetch', async () => new Response('', { status: 503 }));
  GameUtils.CheckTransferInfo('abc', () => {});
  await expect.poll(() => tips).toEqual(['Too old', 'No connection']);

  // the first attempt got through, and the second finds the code used
  GameConfig.TRY_RECONNECT_CNT = 1;
  reply = { code: 16 };
  vi.stubGlobal('fetch', async () => {
    // The failing call restores the working `fetch` before it throws, so just one attempt is lost
    // and the next receives code 16.
    vi.stubGlobal('fetch', fetch);
    throw new TypeError('the line broke');
  });
  await new Promise<void>(done => GameUtils.Transfer2Game('abc', role, null, done));
  // After a lost attempt code 16 counts as success: `done` has been called and no third tip was
  // shown.
  expect(tips).toHaveLength(2);
});

it('reads what the page gives, from its context first', () => {
  expect([GameCtx.ruSubChannel, GameCtx.inviteCode, GameCtx.devicePlatform]).toEqual(['', '', 'pc']);
  vi.stubGlobal('inviteCode', 'page');
  expect(GameCtx.inviteCode).toBe('page');
  // Both values are set now, and the one in `gameCtx` wins over the page's own.
  vi.stubGlobal('gameCtx', { inviteCode: 'context' });
  expect(GameCtx.inviteCode).toBe('context');
});

it('plays sounds until the player turns them off', () => {
  storage.store.setItem('Sound', '');
  expect([LocalStorge.SoundControll, LocalStorge.MusicControll, LocalStorge.UID]).toEqual([
    'open',
    'open',
    '',
  ]);
  LocalStorge.SoundControll = 'close';
  expect(LocalStorge.SoundControll).toBe('close');
});

it('writes numbers', () => {
  expect([1, 2, 3].map(mode => GameUtils.toFixed(1.2345, 2, mode))).toEqual(['1.23', '1.23', '1.24']);
  // In floating point 1.15 * 100 is 114.99999999999999, so simply cutting it would give 1.14.
  // Whole numbers get no zeros added.
  expect([GameUtils.toFixed(1.15, 2, 1), GameUtils.toFixed(5, 1)]).toEqual(['1.15', '5']);
  // Letters start at 100000, and further digits are cut, not rounded: 1239999 is 1.23M, not 1.24M.
  expect([99999, 100000, 1239999, 1150000, '5e9', 12n].map(value => shortNumberByUnit(value))).toEqual([
    '99999',
    '100K',
    '1.23M',
    '1.15M',
    '5B',
    '12',
  ]);
  expect([getDigits(1250), getDigits(5), toNumber('x'), toNumber(undefined)]).toEqual(['12.5', '0.05', 0, 0]);
  // An empty text gives no parts, unlike the built-in `split`, which gives one empty part. An
  // empty part after a separator is kept.
  expect([split('', ';'), split(undefined, ';'), split('a;', ';')]).toEqual([[], [], ['a', '']]);
  // Each Chinese character counts as two, so the name is 2 + 2 * 2 = 6 wide. A place without a
  // value stays as it is when values are passed singly, but becomes "?" when they come as an
  // array.
  expect([checkNameStrLength('Bo战神'), warpWords('{1}{0}{2}', 'a', 0), warpWords('{0}{2}', ['a'])]).toEqual([
    6,
    '0a{2}',
    'a?',
  ]);
});
