/*
 * Plays through the welfare hub and its neighbours: meals, packs, activities, secret orders,
 * benefits for staying online and gift codes. A test logs in with play, reaches a panel mostly
 * through link_Click, and then judges by the text on screen, the messages sent or the data in
 * services. Many cases are about timing, which the shared object outside controls: delay slows the
 * answers, while isLate picks messages that are held until release(). To hold back what a login
 * brings, isLate has to be set before that login begins.
 */
import { expect, test, vi } from 'vitest';
import { offers } from '../sandbox/content/offers';
import { GIFT_CODE } from '../sandbox/content/onlineRewards';
import { hasTold } from '../src/core/orders';
import { SDKOperate } from '../src/core/shell/sdkOperate';
import { OrderKey } from '../src/data/config/secretOrderMgr';
import { showMoneyTxtById } from '../src/data/text/prices';
import { DialogWindowType } from '../src/framework/dialogTypes';
import { MsgDispatcher } from '../src/framework/msgDispatcher';
import { PageUIType } from '../src/framework/pageUIType';
import { services } from '../src/framework/services';
import { lang } from '../src/framework/utils/lang';
import type { Button } from '../src/platform/kit/button';
import type { List } from '../src/platform/kit/list';
import { pointer } from '../src/platform/pointer';
import type { TextInput } from '../src/platform/text/textInput';
import { ActivityInfo, ReqMissionDoMsg, ResActivitiesInfoMsg } from '../src/protocol/activities';
import { ResOnlineBenefitsMsg } from '../src/protocol/benefits';
import { ReqRechargeMsg } from '../src/protocol/recharge';
import { ReqSecretPanelMsg, ReqSecretRewardMsg, ResSecretPanelMsg } from '../src/protocol/secretOrder';
import { link_Click } from '../src/ui/framework/utils/links';
import { outside, play, startAfresh } from './headless';
import { isOpen } from './stories';

/**
 * Made a number, so that a sum such as before + 80_000 is plain arithmetic.
 */
const gold = () => Number(services.data.CharactorInfo.gold);

test('in the welfare hub the veteran takes a meal, finds back what he missed, buys the life card and claims from it', async () => {
  const veteran = await play({ account: 'veteran' });
  // Waits for the thing to appear before tapping it, as most of these taps follow an answer from
  // the server.
  const tap = async (what: string) => {
    await veteran.until(() => veteran.find(what), what);
    await veteran.tap(what);
  };
  await tap('Benefits');
  await tap('Claim');
  const meals = services.data.DailyLoginGfitData;
  // One of the three is enough, so the test doesn't depend on which meal Claim has taken.
  await veteran.until(() => [1, 2, 3].some(id => meals.getState(id) === 2), 'the meal');
  await tap('closeTip');

  // Slow answers leave a moment in which the button is there and its price is not. With the usual
  // delay of 1 that moment could pass unseen.
  outside.delay = 20;
  await tap('Find back');
  await veteran.see('Find all back');
  const everything = veteran.find('button') as Button;
  expect(everything.enabled, 'before its price is known').toBe(false);
  outside.delay = 1;
  await veteran.until(() => everything.enabled && everything.title.endsWith('90'), 'the price of everything');
  // Read after the meal has been claimed, so its reward can't mix with the sums below.
  const before = gold();
  await veteran.tap(everything);
  await veteran.until(() => !veteran.find('Quick fights'), 'an empty list');
  expect(gold()).toBe(before + 80_000);
  expect(everything.enabled).toBe(false);
  await tap('closeTip');

  await tap('Life card');
  // Stands in for the payment outside the game: the purchase goes straight to the server as a
  // recharge message with the same qid.
  vi.spyOn(SDKOperate, 'pay').mockImplementation(qid =>
    MsgDispatcher.Instance.sendNetData(new ReqRechargeMsg({ qid })),
  );
  await tap(showMoneyTxtById(offers.lifeCard.id));
  // A second tap at once would count as a slip of the finger.
  await veteran.wait(1000);
  await tap('Claim');
  await veteran.until(() => veteran.find('Claimed'), "the card's rewards");
  // Still counted from before the finding back: 80,000 came from that, so the life card must have
  // added 10,000.
  expect(gold()).toBe(before + 90_000);
});

// The number serves twice, for the red point and for the link: 1861 is asked of hasRP and opened
// as Panel_128_1861.
test.each([
  ['Monthly', 1861],
  ['Gifts', 118],
])('the free pack among the %s ones has a red point until it is claimed', async (tab, funcId) => {
  // The pack must still be unclaimed, or the wait for its red point would run out.
  startAfresh();
  const veteran = await play({ account: 'veteran' });
  const hasPoint = () => services.data.RPData.hasRP(funcId);
  await veteran.until(hasPoint, 'the red point');
  link_Click(`Panel_128_${funcId}`);
  await veteran.see(tab);
  await veteran.see('Take it');
  await veteran.tap('Take it');
  await veteran.until(() => !hasPoint(), 'its end');
});

test('an activity that stands in the hub is claimed there, and makes room for the next panel', async () => {
  const veteran = await play({ account: 'veteran' });
  link_Click('Panel_128_1880');
  await veteran.until(() => veteran.find('Breakfast at the inn'), 'the activity');
  await veteran.wait(600);
  await veteran.tap('Claim');
  // An array has to match in length too, so a second claim message would fail here as well.
  expect(veteran.sent(ReqMissionDoMsg)).toMatchObject([{ activityId: 2904n }]);
  link_Click('Panel_128_1871');
  await veteran.until(() => !veteran.find('Breakfast at the inn'), 'the meals');
});

test.each([
  ['meals were shown between', ['Meals', 'Late fair']],
  ['both run under one function', ['Late fair']],
])(
  'nothing of an activity stays in the hub when another is chosen, however late the server tells of that: %s',
  async (_, taps) => {
    const veteran = await play({ account: 'veteran' });
    await veteran.settle();
    link_Click('Panel_128_1880');
    await veteran.see('Breakfast at the inn');
    // It belongs to panel 1880, just as the breakfast does, so in the second case the function
    // stays the same and only the activity changes.
    const fair = new ActivityInfo({
      activityId: 1n,
      belongPanel: '1880',
      displayName: 'Late fair',
      sort: 9999,
    });
    // Handed directly to the handler, as if the server had just sent it.
    services.data.ActivityNode.messageHandler(new ResActivitiesInfoMsg({ activities: [fair] }));
    for (const entry of taps) {
      await veteran.scrollTo(entry);
      await veteran.tap(entry);
      await veteran.wait(600);
    }
    // Compared as a boolean, so a failure prints true or false and not a whole view with all its
    // children.
    expect(veteran.find('Breakfast at the inn') === undefined).toBe(true);
  },
);

test('who has scrolled to the end of the hub is still there after a lost connection', async () => {
  const veteran = await play({ account: 'veteran' });
  link_Click('Panel_128_1871');
  await veteran.until(() => veteran.find('theActivities'), 'the hub');
  await veteran.wait(600);
  const { scrollPane } = veteran.find('theActivities') as List;
  // Ten short of the end, so that a jump to the start and a jump to the very end would both be
  // noticed.
  const place = scrollPane.maxX - 10;
  scrollPane.posX = place;
  veteran.loseConnection();
  await veteran.wait(6000);
  expect(scrollPane.posX).toBe(place);
});

test('a secret order stays as it is until the new login has told of it', async () => {
  const veteran = await play({ account: 'veteran' });
  link_Click(`Panel_128_${OrderKey.god}_2`);
  await veteran.until(() => veteran.find('Lv.3'), 'the level of the order');
  veteran.loseConnection();
  const asked = () => veteran.sent(ReqSecretPanelMsg).length > 0;
  asked();
  // The expectation is inside the condition and so runs at each poll: the level has to stay
  // visible up to the moment the question goes out.
  await veteran.until(() => {
    expect(veteran.find('Lv.3')).toBeTruthy();
    return asked();
  }, 'the question about the orders');
});

test('the rewards of a secret order can be claimed when the server has told which are due', async () => {
  // Set before play, because the login already brings this message.
  outside.isLate = id => id === ResSecretPanelMsg.id;
  const veteran = await play({ account: 'veteran' });
  await veteran.untakeRewards();
  link_Click(`Panel_128_${OrderKey.god}_2`);
  await veteran.see(lang('secret_order9'));
  // Gives a button that shouldn't be there time to show up before its absence is checked.
  await veteran.wait(500);
  expect(veteran.find(lang('736'))).toBeUndefined();
  outside.release();
  await veteran.taps(lang('736'), 'closeTip');
});

test('a double tap on a reward of a secret order claims none that has moved under the finger', async () => {
  startAfresh();
  const veteran = await play({ account: 'veteran' });
  await veteran.untakeRewards();
  link_Click(`Panel_128_${OrderKey.god}_2`);
  await veteran.see('30000');
  await veteran.wait(500);
  await veteran.tap('30000');
  await veteran.wait(200);
  // Taps the same spot again, not the same reward: a tap by name would look for '30000' wherever
  // it has moved to.
  pointer.tap(pointer.x, pointer.y);
  expect(veteran.sent(ReqSecretRewardMsg)).toHaveLength(1);
});

test('while a lost connection comes back, benefits for staying online rest, or wait to be claimed, as before', async () => {
  const veteran = await play({ account: 'veteranWhoRests' });
  await veteran.open(PageUIType.onlineBenefits);
  // Cuts the screen down to what can be compared over time. A countdown changes constantly, so it
  // becomes a fixed word: 'Claim | 04:59 | Hello' gives 'Claim' and 'rests'.
  const offers = () =>
    veteran
      .text()
      .replace(/\d+:\d+/, 'rests')
      .split(' | ')
      .filter(text => /Claim|rests/.test(text));
  await veteran.tap('Claim');
  await veteran.until(() => offers().includes('rests'), 'the rest');
  const before = offers();
  // Set only after the first login, so the panel is filled and just the answer to the new login is
  // held back.
  outside.isLate = id => id === ResOnlineBenefitsMsg.id;
  veteran.loseConnection();
  // Once this message counts as untold again, the new login is under way, and what the panel shows
  // can only be from before.
  await veteran.until(() => !hasTold(ResOnlineBenefitsMsg), 'the login');
  await veteran.wait(2000);
  expect(offers()).toEqual(before);
  outside.release();
});

test('a plain link shows what it names, also where several functions share a panel', async () => {
  const veteran = await play({ account: 'veteran' });
  // The two rows with '$4.99' are kept apart by one with '$9.99', so a price left over from the
  // previous panel can't pass for the next.
  for (const [id, text] of [
    [1874, "Traveller's pack"],
    [1879, '$19.99'],
    [212, '$4.99'],
    [3012, '$9.99'],
    [3011, '$4.99'],
  ] as const) {
    link_Click(`panel_${id}`);
    await veteran.see(text);
  }
});

test('who leaves before a gift code is answered still sees what it has brought', async () => {
  const veteran = await play({ account: 'veteranInAHurry' });
  link_Click('Panel_128_188');
  await veteran.see('CodeIpt');
  (veteran.find('CodeIpt') as TextInput).enter(GIFT_CODE);
  // Slowed only after the code is entered, so that the link below leaves the panel before the
  // answer comes.
  outside.delay = 10;
  await veteran.tap('GainBtn');
  link_Click('Panel_128_1871');
  await veteran.until(() => isOpen(DialogWindowType.GetGiftTip), 'what the code has brought');
  outside.delay = 1;
});
