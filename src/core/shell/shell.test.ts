/*
 * Runs the client's shell code against a fake native object on `hostPage.native`. A test names the
 * offered operations with `givenShell`, may put ready texts in `answers`, and then reads `calls`,
 * its own callbacks, `cfg` or `GameConfig`. Login results take another way: the tests pass them to
 * `SDKOperate.setSkdData`, as the shell would, and step the clock by hand so that waiting code
 * runs. The recorders, the clock and the native object are shared, so they are set afresh before
 * each test.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { given, givenClient } from '../../../test/given';
import { q_recharge } from '../../data/config/moneyTables';
import { cfg } from '../../framework/cfg';
import { services } from '../../framework/services';
import { GameCtx } from '../../framework/utils/gameCtx';
import { lang } from '../../framework/utils/lang';
import { clock } from '../../platform/clock';
import { device } from '../../platform/device';
import { ResSystemDotMsg } from '../../protocol/connection';
import { GameConfig } from '../gameConfig';
import { hostPage } from '../hostPage';
import { pay, payButton } from './payment';
import { SDKHandler } from './sdkHandler';
import { SDKOperate } from './sdkOperate';

/** What the shell was asked for, and how it answers. */
let calls: [name: string, argument: unknown][];
/**
 * By operation. One without an entry is recorded but gets no answer, so its request stays open.
 */
let answers: Record<string, string>;
let alerts: string[];

/**
 * The client hands over the name of a global function, not the function itself, so a test can also
 * answer late by calling that global.
 */
const answer = (callback: string, text: string) =>
  (globalThis as unknown as Record<string, (text: string) => void>)[callback](text);

/** A shell that offers these operations. */
function givenShell(...operations: string[]) {
  // Replaces the whole object: operations of an earlier call are gone.
  hostPage.native = Object.fromEntries(
    operations.map(name => [
      name,
      (callback: string, argument?: string) => {
        calls.push([name, argument && JSON.parse(argument)]);
        // Answers before the call returns, so the settings test needs no clock. `in` lets an empty
        // text count as an answer too.
        if (name in answers) answer(callback, answers[name]);
      },
    ]),
  );
}

beforeEach(() => {
  calls = [];
  answers = {};
  alerts = [];
  delete hostPage.native;
  clock.reset();
  payButton.removeCD();
});

describe('settings of the shell', () => {
  // "uwp1" may sell only with `auditState` "0", so the first row is refused and the second
  // allowed. Text that is no JSON, or no shell at all, leaves selling on. The last row isn't
  // "uwp", so its refusal comes from `IS_MINI_IOS`.
  it.each([
    { answer: '{"language":"de","platForm":"uwp1"}', language: 'de', mayPay: false },
    { answer: '{"auditState":"0","platForm":"uwp1"}', language: 'en', mayPay: true },
    { answer: 'none', language: 'en', mayPay: true },
    { answer: undefined, language: 'en', mayPay: true },
    { answer: '{"runtime":"wx"}', agent: 'iPhone', language: 'en', mayPay: false },
  ])('start the game whatever comes: $answer', ({ answer, agent = '', language, mayPay }) => {
    device.agent = agent;
    givenClient();
    if (answer) {
      answers.SdkAppInfo = answer;
      givenShell('SdkAppInfo');
    }
    const goOn = vi.fn();
    SDKOperate.CALL_SDKOPERATE_HANDLER('SdkAppInfo', null, goOn);
    expect(goOn).toHaveBeenCalledOnce();
    expect([cfg.language, GameConfig.ios_pay_enabled]).toEqual([language, mayPay]);
    // The device object is shared; later tests would otherwise run on the iPhone of the last row.
    device.agent = '';
  });
});

describe('the login', () => {
  it('tells the login screen, even if that comes later than the shell', () => {
    givenClient();
    const success = vi.fn();
    SDKOperate.setSkdData('{"user_id":"u1","token":"t","setExtra":{"payGuide":1},"extension":{"ret":-6}}');
    // Time passes before anybody listens, so the result must be kept until the handler is set.
    clock.step(10);
    SDKHandler.setLoginHandler(null, success, null);
    clock.step(10);
    clock.step(10);
    expect(success).toHaveBeenCalledExactlyOnceWith(false);
    expect({ ...GameConfig }).toMatchObject({ uid: 'u1', token: 't', enablePayGuide: true, isQQGame: true });
  });

  it('takes no late answer about the old account for the new one', () => {
    givenClient();
    givenShell('SdkLogin', 'SdkSwitchAccount', 'SdkIsGuest');
    answers.SdkIsGuest = '0';
    const success = vi.fn();
    const wait = () => {
      for (let i = 0; i < 5; i++) clock.step(10);
    };
    SDKHandler.loginSDK(false, null, success, () => {});
    SDKOperate.setSkdData('{"user_id":"old"}');
    wait();
    SDKOperate.setSkdData('{"user_id":"old"}');
    wait();
    // From here the guest question stays open, while the account is told again and then switched.
    delete answers.SdkIsGuest;
    SDKOperate.setSkdData('{"user_id":"old","idNo":"1990-03-07"}');
    SDKHandler.loginSDK(true, null, success, () => {});
    // The globals carry the operation's name, which is how the late answer finds them. It belongs
    // to the old account and must not count as success for the switch.
    for (const name of Object.keys(globalThis).filter(name => name.includes('SdkIsGuest'))) answer(name, '0');
    wait();
    expect(success).toHaveBeenCalledOnce();
    answers.SdkIsGuest = '0';
    SDKOperate.setSkdData('{"user_id":"new"}');
    wait();
    // The second success is that of "new", and the `idNo` told for "old" is gone.
    expect([success.mock.calls.length, GameConfig.idNo]).toEqual([2, '']);
  });

  it('makes nobody a new player who is told twice, and lets nobody in again who has logged out', () => {
    givenClient();
    SDKOperate.initBridge();
    const success = vi.fn();
    SDKHandler.loginSDK(false, null, success, () => {});
    const tell = () => {
      SDKOperate.setSkdData('{"user_id":"known"}');
      clock.step(10);
      clock.step(10);
    };
    tell();
    // Cleared by hand, so that the second `tell` would show if it marked the player as new again.
    GameConfig.newPlayer = false;
    tell();
    expect([success.mock.calls.length, GameConfig.newPlayer]).toEqual([1, false]);
    (hostPage as unknown as { sdkLogout(): void }).sdkLogout();
    // This shell takes the login but never answers, so a further success could only come from the
    // result kept before the logout.
    givenShell('SdkLogin');
    SDKHandler.loginSDK(false, null, success, () => {});
    clock.step(10);
    clock.step(10);
    expect(success).toHaveBeenCalledOnce();
  });

  it('holds nobody to what was told of another account', () => {
    givenClient();
    const old = { user_id: 'old', setExtra: { payGuide: 1, recreateRole: 1 }, extra: { transferSwitch: 1 } };
    SDKOperate.setSkdData(JSON.stringify(old));
    // Leaves out every setting that the first result had; each must fall back instead of staying.
    SDKOperate.setSkdData('{"user_id":"new"}');
    expect([GameConfig.isRecreateRole, GameConfig.enablePayGuide]).toEqual([false, false]);
    expect(GameCtx.loginExtraData).toBeUndefined();
  });

  it('fails without a result, and sells nothing under review', () => {
    givenClient({}, { auditState: '1', cardType: '2' });
    const failure = vi.fn();
    SDKHandler.setLoginHandler(null, () => {}, failure);
    SDKOperate.setSkdData('');
    expect(failure).toHaveBeenCalledOnce();
    // `setSkdData` sets both to "0" whenever `auditState` is "1", with or without a result.
    expect([cfg.cardType, cfg.subscribeType]).toEqual(['0', '0']);
  });
});

describe('a payment', () => {
  const player = { personId: 7n, name: '[1001]Ann', level: 3, vipLv: 1 };
  const givenBuyer = (age: number, hasAuthed = true) => {
    // With 190 already in the month, 10 brings a buyer of 15 to exactly 200, which passes, and 20
    // to 210, which doesn't. At 17, 60 stays within 100 and 400, but 110 is over the 100 for one
    // purchase. At 18, the `adultAge`, neither limit holds.
    const limits = { rechargeLimit16: [50, 200], rechargeLimit18: [100, 400], rechargeMonth: 190 } as const;
    const tips = givenClient({
      CharactorInfo: player,
      authNode: { hasAuthed, mAge: age, adultAge: 18, ...limits },
    });
    // Keeps only the digits, so that a refusal is compared by its number.
    services.alert = text => alerts.push(text.replace(/\D/g, ''));
    given(
      q_recharge,
      [10, 20, 60, 110].map(price => ({ q_id: price, q_cost: price, q_type: 2, q_diamond: 5 })),
    );
    GameConfig.needRealNameAuth = true;
    givenShell('Recharge');
    return tips;
  };

  it.each([
    { age: 15, price: 10, refusal: undefined },
    { age: 15, price: 20, refusal: '107706' },
    { age: 17, price: 60, refusal: undefined },
    { age: 17, price: 110, refusal: '107710' },
    { age: 7, price: 10, refusal: '107709' },
    { age: 18, price: 110, refusal: undefined },
    { age: 30, hasAuthed: false, price: 10, refusal: '107711' },
  ])('of $price at the age of $age: $refusal', ({ age, hasAuthed, price, refusal }) => {
    givenBuyer(age, hasAuthed);
    pay(price);
    expect(alerts).toEqual(refusal ? [refusal] : []);
    expect(calls).toHaveLength(refusal ? 0 : 1);
  });

  it('is refused where no shell takes it', () => {
    const tips = givenBuyer(30);
    delete hostPage.native;
    // The same tip twice: a payment that no shell took must not block the next attempt.
    pay(10);
    pay(10);
    expect(tips).toEqual([lang('canNotCharge'), lang('canNotCharge')]);
  });

  it('is sent once at a time, and silences the heartbeat', () => {
    const tips = givenBuyer(30);
    const done = vi.fn();
    pay(10, undefined, 50, done);
    pay(10);
    // Only the first payment goes out; the second gets a tip. The id 7n is sent as text, and the
    // name loses its "[1001]".
    expect(calls).toEqual([
      [
        'Recharge',
        expect.objectContaining({ money: 10, coinNum: 0, type: 50, role_id: '7', role_name: 'Ann' }),
      ],
    ]);
    expect(tips).toHaveLength(1);
    expect(GameConfig.heartBeatPauseTime).toBe(30_000);
    answers.Recharge = '{"code":0}';
    for (let i = 0; i < 5; i++) clock.step(1000);
    pay(10, undefined, undefined, done);
    pay(999, undefined, undefined, done);
    // The first payment was never answered, so it adds no call. The 0 is the shell's code for the
    // second, and -1 is for 999, which isn't in the table.
    expect(done.mock.calls).toEqual([[0], [-1]]);
  });
});

it('counts events, under the platform’s own names where it has some', () => {
  // The key "-1" serves values without a name of their own: 300 gives "first" and "x" gives "any",
  // while 7 has its own "seven".
  givenClient(
    {},
    { eventList: { firtCharge: { '-1': 'first' }, completeStage: { '7': 'seven', '-1': 'any' } } },
  );
  givenShell('firebaseLogEvent', 'eventUpload');
  SDKOperate.fireBaseNotify(8, 'first_recharge_reward', 300);
  SDKOperate.fireBaseNotify(11, 'pass_stage', 7);
  SDKOperate.fireBaseNotify(11, 'pass_stage', 'x');
  SDKOperate.resSystemDot(new ResSystemDotMsg({ dotPoint: 9, values: ['40'] }));
  const named = calls
    .filter(([name]) => name === 'eventUpload')
    .map(([, event]) => (event as { eventName: string }).eventName);
  expect(named).toEqual(['first', 'seven', 'any']);
  // Point 9 becomes event 29 with "40" as a number. It is the last call, so no named upload
  // follows it.
  expect(calls.at(-1)).toEqual([
    'firebaseLogEvent',
    expect.objectContaining({ evenType: 29, buyDiamond: 40 }),
  ]);
});
