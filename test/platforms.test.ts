/*
 * Checks purchases, adverts, shares and gifts that depend on the platform around the game. Nearly
 * everything starts with enter, which logs a fresh veteran in, hangs a sandbox shell on
 * hostPage.native and returns helpers bound to both. A test then presses buttons, answers in the
 * platform's place by calling the callback the shell was given, and waits for the reward window.
 * The switches on outside slow, deafen or kill the line to the server, and loseConnection forces a
 * new login, so that rewards are also tried across a break. Switches and cfg values are shared, so
 * the tests set them back themselves.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { makeOverlay } from '../sandbox/web/overlay';
import { makePlatformShell } from '../sandbox/web/platformShell';
import { GameConfig } from '../src/core/gameConfig';
import { hostPage } from '../src/core/hostPage';
import { QQGameUtils } from '../src/core/shell/qqGameInfo';
import { SDKOperate } from '../src/core/shell/sdkOperate';
import { OrderKey } from '../src/data/config/secretOrderMgr';
import { OrderType, RewardLine } from '../src/data/nodes/activities/secretDataNode';
import { InviteModel } from '../src/data/nodes/welfare/inviteModel';
import { SIA_API } from '../src/data/nodes/welfare/siaApi';
import { showMoneyTxtById } from '../src/data/text/prices';
import { cfg } from '../src/framework/cfg';
import { DialogWindowType } from '../src/framework/dialogTypes';
import { H5Console } from '../src/framework/h5Console';
import { MsgDispatcher } from '../src/framework/msgDispatcher';
import { PageUIType } from '../src/framework/pageUIType';
import { services } from '../src/framework/services';
import { UIMsgType } from '../src/framework/uiMsgType';
import { GameCtx } from '../src/framework/utils/gameCtx';
import { GameUtils } from '../src/framework/utils/gameUtils';
import { GlobalConst } from '../src/framework/utils/globalConst';
import { lang } from '../src/framework/utils/lang';
import { warpColorStr } from '../src/framework/utils/markup';
import * as wire from '../src/protocol';
import { openDialog } from '../src/ui/framework/openDialog';
import { link_Click } from '../src/ui/framework/utils/links';
import * as openers from '../src/ui/framework/utils/uiOpeners';
import { cashier, outside, play, startAfresh } from './headless';
import { answer, payingShell } from './payingShell';
import { inEdition } from './screens/editions';

// The shell hangs on the shared hostPage and the spies sit on shared objects such as globalThis
// and H5Console, so what one test leaves there would reach the next.
afterEach(() => {
  delete hostPage.native;
  vi.restoreAllMocks();
});

/** A new veteran on a phone with the sandbox's shell. */
async function enter() {
  startAfresh();
  await (await play({ account: 'veteran' })).untakeRewards();
  // What he has claimed is told at the login.
  const veteran = await play({ account: 'veteran' });
  const orders: Record<string, unknown>[] = [];
  const ask = async (operation: string, argument: string) => {
    orders.push(JSON.parse(argument));
    return answer(operation, argument);
  };
  // Later entries win over earlier ones of the same name, so SdkOpenUrl is the mock whatever the
  // two shells bring. The paying shell goes through ask, which notes each order before answering
  // it.
  const shell = {
    ...payingShell(ask),
    ...makePlatformShell(hostPage as never, makeOverlay()),
    SdkOpenUrl: vi.fn(),
  };
  hostPage.native = shell;
  const see = (what: string) => veteran.until(() => veteran.find(what), what);
  // Waits for the thing and then 600 more, so that a window just opened can settle. Tests that
  // must tap before an answer is in call veteran.tap directly.
  const tap = async (what: string) => {
    await see(what);
    await veteran.wait(600);
    await veteran.tap(what);
  };
  const isShown = (type: number) => !!GameUtils.dialogWindow?.hasShowingByWindowType(type);
  /** Waits for the window with what he has got, and closes it. */
  const getsReward = async () => {
    // Closing the window is part of the check: left open, it would satisfy the next call without a
    // new reward.
    await veteran.until(() => isShown(DialogWindowType.GetGiftTip), 'a reward');
    services.sendUIMsg(UIMsgType.closeDialog, DialogWindowType.GetGiftTip);
    await veteran.wait(600);
  };
  return { veteran, shell, orders, see, tap, isShown, getsReward };
}

test('the free line of a secret order is claimed, and the paid one after it is bought', async () => {
  const { veteran, orders, see, tap, isShown, getsReward } = await enter();
  const { secretNode } = services.data;
  link_Click(`Panel_128_${OrderKey.god}_2`);
  await see('80/100');
  await tap('Claim all');
  await getsReward();
  // Each pair tells whether the free and the paid gift of a step are claimed. '1,0' is a free gift
  // taken with the paid one still locked; step 4 stays '0,0' after 'Claim all'. Once the order is
  // paid, step 3 becomes 1 and 1.
  expect([1, 3, 4].map(id => secretNode.hasGetReward(OrderType.god, 0, id).join())).toEqual([
    '1,0',
    '1,0',
    '0,0',
  ]);
  await tap('Claim all');
  await see('There is nothing to claim now.');

  await tap('Unlock');
  // That it is paid is lost with the connection.
  outside.isDeaf = true;
  await tap(showMoneyTxtById(80100));
  await veteran.wait(1000);
  veteran.loseConnection();
  await veteran.wait(200);
  outside.isDeaf = false;
  // That the offer still stands shows that the news of the payment really was missed. The line
  // hears again by now, so the login after the break has to tell of the purchase and thereby end
  // the offer.
  expect(isShown(DialogWindowType.BuyOrderDlg)).toBe(true);
  await veteran.until(() => !isShown(DialogWindowType.BuyOrderDlg), 'the end of the offer');
  await veteran.until(() => veteran.text().includes(lang('paymentArrived')), 'the news of the payment');
  await tap('OK');
  expect(orders).toMatchObject([{ productId: '80100', type: 55 }]);
  await tap('Claim all');
  await getsReward();
  expect(secretNode.hasGetReward(OrderType.god, 0, 3)).toEqual([1, 1]);
  expect(veteran.find('Unlock')).toBeFalsy();
});

test('an order in pages goes on to the next, sells each apart, and books quick claims on their own pages', async () => {
  const { veteran, orders, tap, getsReward } = await enter();
  const { secretNode } = services.data;
  const { expedition } = OrderType;
  link_Click(`Panel_128_${OrderKey.expedition}_2`);
  await tap('Claim all');
  await getsReward();
  expect(secretNode.getNowPages(expedition)).toBe(2);
  await tap('Unlock');
  await tap(showMoneyTxtById(80302));
  await veteran.until(() => secretNode.extarOpen(expedition, 2) === 1, 'the paid line');
  expect(orders).toMatchObject([{ productId: '80302', type: 62 }]);
  expect(secretNode.extarOpen(expedition, 1)).toBe(0);

  // Two claims leave back to back, the first for page 2 and the second for page 1. The first
  // answer arrives when page 1 was the last one asked for, and must still be booked on page 2:
  // step 6 there ends with its free gift open and its paid one taken.
  secretNode.ReqSecretReward(expedition, 6, RewardLine.paid, 2);
  secretNode.ReqSecretReward(expedition, 1, RewardLine.normal, 1);
  await veteran.wait(200);
  expect(secretNode.hasGetReward(expedition, 2, 6)).toEqual([0, 1]);
});

test('an advert earns a twist of the capsule machine; one that is broken off earns nothing', async () => {
  const { veteran, shell, see, tap, getsReward } = await enter();
  link_Click('Panel_13005');
  // Holds the platform's answer until the test gives it. The shell is handed the name of a global
  // function, which the mock looks up on globalThis; calling end with '1' reports an advert
  // watched to its end, and '0' one broken off.
  let end = (_isWatched: string) => {};
  vi.spyOn(shell, 'SdkShowRewardedAd').mockImplementation(answer => {
    end = Reflect.get(globalThis, answer);
  });
  await tap('Watch an advert');
  end('0');
  await see('The advert was not watched to its end.');
  expect(veteran.sent(wire.ReqViewAdsWatchedMsg)).toEqual([]);
  await tap('Watch an advert');
  veteran.loseConnection();
  await veteran.wait(100);
  end('1');
  await getsReward();
  expect(veteran.sent(wire.ReqViewAdsWatchedMsg)).toHaveLength(1);
  await tap('Watch an advert');
  // The line is dead, and nobody has noticed yet.
  outside.isDead = true;
  // The advert ends while messages go nowhere and the client still believes in its line. The
  // reward can only come after the new login, so the claim has to outlast the break.
  end('1');
  await veteran.wait(1000);
  veteran.loseConnection();
  outside.isDead = false;
  await getsReward();

  await tap('Capsules');
  await see('Turns left: 2');
  for (const _turn of [1, 2]) {
    await tap('↻');
    await getsReward();
  }
  // Two adverts gave two turns, and both are spent. This third tap must send nothing, so the count
  // stays at 2.
  await tap('↻');
  expect(veteran.sent(wire.ReqViewadsTwistedEggMsg)).toHaveLength(2);

  await tap('Advert pass');
  await tap(showMoneyTxtById(130082));
  await getsReward();
  await see(`Left: ${warpColorStr(GlobalConst.DEEP_RED, 0)}`);
  expect(veteran.find(showMoneyTxtById(130082))).toBeUndefined();
});

test('nothing is sold, and no advert offered, before the server has told what the player has had', async () => {
  const { veteran, see, tap } = await enter();
  const prices = [1201, 130082].map(showMoneyTxtById);
  outside.delay = 20;
  const early: boolean[] = [];
  // The order matters: the third entry taps a tab on the page that the second one has opened.
  for (const [open, offer] of [
    [() => link_Click('Panel_128_211'), prices[0]],
    [() => link_Click('Panel_13005'), 'Watch an advert'],
    [() => tap('Advert pass'), prices[1]],
  ] as const) {
    await open();
    await veteran.wait(1000);
    // Notes whether the offer shows while the answer is outstanding; the wait after it proves that
    // it does come. The findings are compared only after the delay is back at 1, so a failure
    // there leaves no slow line behind.
    early.push(!!veteran.find(offer));
    await see(offer);
  }
  outside.delay = 1;
  expect(early).toEqual([false, false, false]);
});

test('what adverts have earned is never said as it was at an earlier visit, nor as nothing', async () => {
  const { veteran, see, tap, getsReward } = await enter();
  const earn = async () => {
    MsgDispatcher.Instance.sendNetData(new wire.ReqViewAdsWatchedMsg());
    await getsReward();
  };
  await earn();
  link_Click('Panel_13005');
  await tap('Capsules');
  await see('Turns left: 1');
  await veteran.open(PageUIType.bag);
  await earn();
  outside.delay = 20;
  link_Click('Panel_13005');
  await tap('Capsules');
  // Two twists are earned by now, but the client last heard of one. Until the new answer is in,
  // the old number may not be shown.
  expect(veteran.find('Turns left: 1')).toBeUndefined();
  await see('Turns left: 2');

  outside.delay = 1;
  link_Click('Panel_13005');
  await tap('Advert tasks');
  await veteran.wait(500);
  outside.delay = 20;
  await veteran.press('A day later');
  const nothing = warpColorStr(GlobalConst.DEEP_RED, 0);
  // Here the wait is meant to fail: its rejection after 4000 shows that no red zero was seen while
  // the new day's numbers were on their way. The slash sets a count of the form 0/n apart from
  // other zeros.
  await expect(veteran.until(() => veteran.text().includes(`${nothing}/`), 'a zero', 4000)).rejects.toThrow();
  outside.delay = 1;
});

test('whoever leaves the capsule machine before its answer sees his prize all the same', async () => {
  const { veteran, shell, see, tap, getsReward } = await enter();
  vi.spyOn(shell, 'SdkShowRewardedAd').mockImplementation(answer => Reflect.get(globalThis, answer)('1'));
  link_Click('Panel_13005');
  await tap('Watch an advert');
  await getsReward();
  outside.delay = 20;
  await tap('Capsules');
  // How many turns he has is yet to be told.
  await veteran.tap('↻');
  expect(veteran.find('None are left.')).toBeUndefined();
  await see('Turns left: 1');
  await veteran.tap('↻');
  await veteran.open(PageUIType.bag);
  outside.delay = 1;
  await getsReward();
  expect(veteran.sent(wire.ReqViewadsTwistedEggMsg)).toHaveLength(1);
});

test('a creator is bound by his pay code, shares in purchases, and is let go', async () => {
  const { veteran, orders, see, tap, getsReward } = await enter();
  await inEdition('sponsors', async () => {
    link_Click('Panel_15001');
    await tap('My creator');
    await tap('Sponsor');
    await see('Type a pay code first.');
    SDKOperate.setClipboarTxt('OWL-7');
    await tap('Paste');
    // The login that follows asks whom he sponsors.
    veteran.loseConnection();
    await veteran.wait(3000);
    await tap('Sponsor');
    await veteran.until(() => services.data.WXNode.fanTitle === 'Owlet', 'the fan title');
    cashier.lookAway();
    SDKOperate.pay(130083);
    expect(orders).toMatchObject([{ payCode: 'OWL-7' }]);
    await getsReward();

    const fetched = vi.spyOn(globalThis, 'fetch');
    // Each request gets one failed answer, queued before it is sent. These are fetch calls 0 and
    // 1, so the binding that follows is calls[2]. Neither failure may wipe the creator or the list
    // already known.
    for (const ask of [SIA_API.sponsor_get, SIA_API.creator_list]) {
      fetched.mockResolvedValueOnce(new Response('{"resultCode":-1}'));
      ask();
    }
    SIA_API.sponsor_create('Nullam');
    await see('That pay code was not accepted.');
    expect(JSON.parse(String(fetched.mock.calls[2][1]?.body)).payCode).toBe('Nullam');
    expect([SIA_API.bindAnchor?.payCode, !!SIA_API.anchorList?.length]).toEqual(['OWL-7', true]);

    // Asked at a login, and answered when that is no longer true.
    let answerLate = (_answer: Response) => {};
    // Hands out a promise that stays open and keeps its resolver in answerLate. The question is
    // thus asked while the player still sponsors and answered after he has stopped; the stale
    // answer must not bring OWL-7 back.
    fetched.mockReturnValueOnce(new Promise(done => (answerLate = done)));
    SIA_API.sponsor_get();
    await tap('Stop sponsoring');
    await tap(lang('sure'));
    await veteran.until(() => !services.data.WXNode.fanTitle, 'the end of the title');
    answerLate(new Response('{"resultCode":1,"data":{"payCode":"OWL-7"}}'));
    await veteran.wait(500);
    expect(SIA_API.bindAnchor).toBeNull();
  })();
});

test('the game knows whom the player sponsors, though its line breaks just then', async () => {
  const { veteran } = await enter();
  await inEdition('sponsors', async () => {
    // The binding goes by fetch and succeeds although the game's line is dead. Word of it to the
    // game server is lost, so the title can appear only if it is told again after the break.
    outside.isDead = true;
    SIA_API.sponsor_create('OWL-7');
    await veteran.until(() => SIA_API.bindAnchor, 'the binding');
    veteran.loseConnection();
    outside.isDead = false;
    await veteran.until(() => services.data.WXNode.fanTitle === 'Owlet', 'the fan title');
  })();
});

test("the channel's gifts are paid once, that for binding only to a bound account", async () => {
  const { veteran, see, tap, getsReward } = await enter();
  await inEdition('zandro', async () => {
    link_Click('Panel_128_14003_1');
    await tap('Claim');
    await see('Bind your account first.');
    await tap('Bind account');
    await tap('Claim');
    await getsReward();
    for (const [entry, button] of [
      [14001, 'Share now'],
      [14002, 'Like it'],
      [14005, 'Join the group'],
    ] as const) {
      link_Click(`Panel_128_${entry}_1`);
      await veteran.wait(1000);
      // The button leads out of the game, whose line dies meanwhile.
      outside.isDead = true;
      await tap(button);
      await veteran.wait(500);
      veteran.loseConnection();
      outside.isDead = false;
      await getsReward();
      await see('Claimed');
    }
  })();
  expect(veteran.sent(wire.ReqZRBindAccountRewardMsg)).toHaveLength(1);
});

test('a gift of the channel is offered once the server has told that it is there', async () => {
  const { veteran, see } = await enter();
  await inEdition('zandro', async () => {
    outside.delay = 20;
    link_Click('Panel_128_14001_1');
    await see('Share');
    await veteran.wait(500);
    const isEarly = !!veteran.find('Share now');
    await see('Share now');
    outside.delay = 1;
    expect(isEarly).toBe(false);
  })();
});

test('rewards for shares are seen once the server has told how many there were', async () => {
  const { veteran, see } = await enter();
  outside.delay = 20;
  openers.openWXShareDlg();
  await see('Share and win');
  await veteran.wait(500);
  // 'Share and win' is on the page already, so this relies on find not taking a part of a text for
  // the button 'Share'.
  const isEarly = !!veteran.find('Share');
  await see('Share');
  outside.delay = 1;
  expect(isEarly).toBe(false);
});

test('shares, logins, shortcuts and levels each bring their gift', async () => {
  const { veteran, shell, tap, isShown, getsReward } = await enter();
  const closeAll = () => services.sendUIMsg(UIMsgType.closeDialog, 'HideAll');
  for (const [open, ...buttons] of [
    [openers.openWXShareDlg, 'Share', 'Claim'],
    [openers.openFBShareDlg, 'Share', 'Claim'],
    [openers.openSaveDeskGuideDlg, 'Claim'],
    [openers.openBigPlayer360Dlg, 'Claim'],
    [() => openDialog(DialogWindowType.QQRewardWindow), lang('getreward')],
  ] as const) {
    open();
    for (const button of buttons) await tap(button);
    await getsReward();
    closeAll();
    await veteran.wait(600);
  }
  expect(services.data.WXNode.shareCDTime).toBeGreaterThan(0);

  const shown = vi.spyOn(shell, 'SdkShowUserInfoBtn');
  const hidden = vi.spyOn(shell, 'SdkHideUserInfoBtn');
  openers.openWXLoginDlg();
  await veteran.until(() => shown.mock.calls.length, "the platform's button");
  // The platform's own button can't be tapped here, so its callback is called instead: the first
  // argument names the global function. One reward, a closed window and a single call to hide the
  // button must follow.
  Reflect.get(globalThis, shown.mock.calls[0][0])('1');
  await getsReward();
  expect([isShown(DialogWindowType.WXLoginDlg), hidden.mock.calls.length]).toEqual([false, 1]);

  link_Click('Panel_1805');
  await veteran.scrollTo('Claim');
  await tap('Claim');
  await getsReward();
  const { QQGameData } = services.data;
  expect(QQGameData.lvGiftInfos.filter(({ qId }) => QQGameData.isGotLvGift(qId))).toHaveLength(1);
});

test('the gifts of a platform begin with the first tab again, also before the server has answered', async () => {
  const { veteran, tap } = await enter();
  const showsLevels = () => veteran.text().includes('Reach level');
  link_Click('Panel_1801');
  await tap('Level gifts');
  await veteran.until(showsLevels, 'the gifts for levels');
  services.sendUIMsg(UIMsgType.closeAll);
  await veteran.wait(600);
  outside.delay = 20;
  link_Click('Panel_1801');
  await veteran.wait(1000);
  // Read while the answer is still under way, when a tab kept from the last visit would show. The
  // delay is reset before the check.
  const isLeftOver = showsLevels();
  outside.delay = 1;
  expect(isLeftOver).toBe(false);
});

test('a red packet fills the balance, from which a gear is withdrawn', async () => {
  const { veteran, see, tap, getsReward } = await enter();
  await veteran.press('Begin the cash-back');
  outside.delay = 20;
  link_Click('Panel_1812');
  await see('Red packet');
  expect(veteran.find('Take it'), 'before the server has told').toBeUndefined();
  outside.delay = 1;
  await tap('Not yet');
  await tap('Red packet');
  await tap('Take it');
  await see('0.50 yuan went to your balance.');
  services.sendUIMsg(UIMsgType.closeDialog, DialogWindowType.RedPacketResult);
  await tap('Withdraw');
  await tap('Take it');
  await getsReward();
  await see('Claimed');
});

test('the window for moving to the app can be left also without its close button', async () => {
  const { veteran, isShown } = await enter();
  cfg.advertAppDownLoad = '1';
  openers.showDownLoadAppDlg(false);
  await veteran.until(() => isShown(DialogWindowType.DownloadAppGift), 'the window');
  hostPage.backButtonEvent?.();
  await veteran.until(() => !isShown(DialogWindowType.DownloadAppGift), 'the way back');
  cfg.advertAppDownLoad = undefined;
});

test('the offer of the app takes no window away in which the player is busy', async () => {
  Object.assign(cfg, { advertAppDownLoad: '1', appDownLoadParam: { delayTime: 3 } });
  const { veteran, isShown } = await enter();
  openDialog(DialogWindowType.ChangeName, [0]);
  await veteran.wait(4000);
  expect(isShown(DialogWindowType.ChangeName)).toBe(true);
  services.sendUIMsg(UIMsgType.closeDialog, DialogWindowType.ChangeName);
  // The offer was held back while the name was being changed, not dropped: it comes once that
  // window is closed.
  await veteran.until(() => isShown(DialogWindowType.ForceDownloadApp), 'the offer');
  Object.assign(cfg, { advertAppDownLoad: undefined, appDownLoadParam: undefined });
});

test('the offer of the app closes itself, and a page outside opens only if it is one of the web', async () => {
  const { veteran, shell, tap, isShown } = await enter();
  openers.showDownLoadAppDlg(true, true);
  // Still open at 2900 and gone by 2900 + 1200 = 4100, so it closes itself somewhere in between.
  await veteran.wait(2900);
  expect(isShown(DialogWindowType.ForceDownloadApp)).toBe(true);
  await veteran.wait(1200);
  expect(isShown(DialogWindowType.ForceDownloadApp)).toBe(false);

  vi.spyOn(H5Console, 'error').mockImplementation(() => {});
  for (const address of ['javascript:steal()', 'https://example.org/']) {
    openDialog(DialogWindowType.JumpPageDlg, ['res/ui/jump_page.jpg', address]);
    await tap('img');
  }
  // Both pictures were tapped, but only the web address may reach the shell. It travels as JSON in
  // the second argument, after the callback's name.
  expect(shell.SdkOpenUrl.mock.calls.map(([, asked]) => JSON.parse(asked).address)).toEqual([
    'https://example.org/',
  ]);
});

test("the platform's messages are offered in their order, up to the limit", async () => {
  const { veteran, shell } = await enter();
  const errors = vi.spyOn(H5Console, 'error');
  vi.spyOn(GameCtx, 'subscribeTmplIds', 'get').mockReturnValue([
    { msgId: '5', tmplId: 'five' },
    { msgId: '2', tmplId: 'two' },
  ]);
  const offer = vi
    .spyOn(shell, 'SdkSubscribe')
    .mockImplementation(answer => Reflect.get(globalThis, answer)('{"two":"reject","five":"accept"}'));
  cfg.enableSubscribe = '1';
  for (let i = 0; i < 4; i++) {
    services.data.WXNode.onMsgPush();
    await veteran.wait(200);
  }
  cfg.enableSubscribe = undefined;
  // The list gave message 5 before message 2, while the offer runs by msgId: 2, then 5.
  expect(offer.mock.calls[0][1]).toBe('{"tmplIds":["two","five"]}');
  // The player refuses two and accepts five, so only 5 is reported each time. Four pushes lead to
  // three reports, which is the limit.
  expect(veteran.sent(wire.ReqChangeSubscribeMsg).map(({ mIds }) => mIds)).toEqual([[5], [5], [5]]);
  expect(errors).not.toHaveBeenCalled();
});

test('rewards for inviting stand finished first and claimed last', () => {
  const invites = new InviteModel();
  const mission = (id: number, value: number, alreadyReceived = 0) =>
    new wire.MissionInfo({
      id,
      alreadyReceived,
      progress: new wire.ProgressBeanInvitation({ value, maxValue: 3 }),
    });
  invites.initiMissions([mission(1, 3, 1), mission(2, 1), mission(3, 3), mission(4, 2)]);
  invites.updateRoles(31, []);
  // Mission 3 is finished at 3 of 3 and unclaimed, so it leads and makes get_reward true. Missions
  // 4 and 2 follow with 2 and 1 of 3, and mission 1, finished but already claimed, goes last.
  expect([invites.iMission.map(({ id }) => id), invites.get_reward, invites.Page]).toEqual([
    [3, 4, 2, 1],
    true,
    3,
  ]);
});

test('a membership can be renewed where the login has told of none, and ends with the next login', () => {
  GameConfig.blueInfo = null;
  QQGameUtils.updateQQGameInfo({ ret: 0, is_blue_vip: 1, blue_vip_level: 4 });
  // The update works from null and takes what it is given: a level of 4 and, with no word of a
  // yearly membership, false for that. The empty login info then clears both.
  expect([QQGameUtils.isBlueVip, QQGameUtils.isYearVip, QQGameUtils.qqBlueLv]).toEqual([true, false, 4]);
  QQGameUtils.setQQGameInfo({});
  expect([QQGameUtils.isBlueVip, QQGameUtils.qqBlueLv]).toEqual([false, 0]);
});
