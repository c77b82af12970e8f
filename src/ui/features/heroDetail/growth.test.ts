/*
 * Plays the hero page without a screen: a test signs in an account with `play`, opens the page on
 * a chosen hero, taps by text or node name, then reads the text shown, the messages sent and the
 * client's hero data. The server side lives in `outside`: its `delay` makes answers late, and its
 * `world` sends news unasked. Both this delay and the config tables are shared between tests, so a
 * test that changes them has to put them back. Heroes are looked up after `play`, when the
 * account's data is there.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { removeItems } from '../../../../sandbox/game/bag';
import { outside, type Player, play } from '../../../../test/headless';
import { isOpen } from '../../../../test/stories';
import { closeDialogByType } from '../../../core/dialogs';
import { held } from '../../../data/config/gods/costs';
import { q_affix } from '../../../data/config/gods/godEquipTables';
import { q_god, q_god_lv, q_god_star } from '../../../data/config/godTables';
import { q_skill } from '../../../data/config/skillTables';
import { GodDataCtrl } from '../../../data/gods/godDataCtrl';
import { GodIntroduceParam, IntroduceType } from '../../../data/gods/godIntroduceParam';
import { SkillInfoPanelStruct } from '../../../data/gods/skillInfoPanelStruct';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { getColorByArgs } from '../../../framework/utils/markup';
import type { DisplayNode } from '../../../platform/node';
import { pointer } from '../../../platform/pointer';
import { ReqSelectRuneMsg, ResSelectRuneMsg, RuneSelect } from '../../../protocol/godArms';
import { AffixAttribute, type GodPictorialInfo, MagicweaponBean } from '../../../protocol/godRecords';
import {
  ReqGodBreakMsg,
  ReqGodUpLvlMsg,
  ReqStarUpMsg,
  ResDecomposeGodMsg,
  ResGodAttributeChangeMsg,
  ResGodLevelChangeMsg,
} from '../../../protocol/gods';
import { PantheonResonBean, ResPantheonInfoMsg } from '../../../protocol/pantheon';
import { PlayerAbilityInfo } from '../../../protocol/roleRecords';
import type { WireMessage } from '../../../protocol/wire';
import { PushWorldLvMsg } from '../../../protocol/worldBoss';
import { introduceGod, openGodInfoPanel } from '../../common/gods/godDialogs';
import { GodInfoPage, GodTab } from '../../common/gods/godPage';
import { skillTexts } from './skillTexts';

const gods = GodDataCtrl.Instance;
/**
 * Ids as `receive` takes them: "-1,100000;-12,10000" gives two things, parted by a semicolon, each
 * as id and amount.
 */
const [GOLD, STONE] = [-1, 1500450020];
/**
 * Ids of models, not of heroes: a player can have several heroes of one model, told apart by
 * `godId`.
 */
const [ARDAN, FENNA, BAO] = [1001, 1002, 1007];
/**
 * A function, so that the page's hero is read anew at each use; a value kept from before an answer
 * could be outdated.
 */
const shown = () => GodInfoPage.Instance!.godInfo!;

/**
 * Opens the page on the first hero that fits `which`. The cards are put in ascending order of
 * `godId` and `lastIndex` is set to his place, so that the arrows have a known order: "next" leads
 * to the next higher id.
 */
async function open(player: Player, which: (god: GodPictorialInfo) => boolean, tab: number = GodTab.UpLvl) {
  // The ids are bigints, and a comparator has to give a number, hence the conversion of the
  // difference.
  gods.godCardsData = gods.godCardInfos.sort((a, b) => Number(a.godId - b.godId));
  gods.lastIndex = gods.godCardsData.findIndex(({ godId }) => which(gods.getGodPicByGodId(godId)!));
  // When no hero fits, `lastIndex` is -1 and this line throws, so a wrong account or filter shows
  // here and not in a later check.
  const { modelId, godId } = gods.godCardsData[gods.lastIndex];
  openGodInfoPanel(GodIntroduceParam.getGodCardsParam(IntroduceType.ownGod, modelId, godId, null, tab));
  // The id is compared too, because "Growth" may already stand there from a hero opened before.
  await player.until(() => player.find('Growth') && shown().godId === godId, 'the hero’s page');
  await player.wait(200);
}

/**
 * The pointer gets a position and no node, so the middle of the node has to lie in view and
 * uncovered for the tap to reach it.
 */
function tapOn(node: DisplayNode) {
  const { x, y } = node.localToStage(node.width / 2, node.height / 2);
  pointer.tap(x, y);
}

/**
 * There is no wait between the taps, so the second comes before an answer to the first. The tests
 * use it to prove that one order is sent, not two.
 */
function doubleTapOn(node: DisplayNode) {
  tapOn(node);
  tapOn(node);
}

/**
 * Sends news in the player's name from the server's side, without a request from the client.
 */
const tell = (player: Player, news: WireMessage) =>
  outside.world.act(player.record, ({ send }) => send(news));

/**
 * Finds an empty slot by its count, "0 of `count`". Once filled, the slot reads "1 of 1", so
 * calling this twice with 1 fills two different slots of one hero each.
 */
const fillSlot = (player: Player, count: number) =>
  player.taps(getColorByArgs(0, count), 'Choose for me', 'sure');

test('a newcomer reads where hero experience comes from, over his hero', async () => {
  const anna = await play({ account: 'learner' });
  await anna.receive('-12,777');
  await open(anna, god => god.godId === 1n);
  // The amount itself is the label to tap, which works as long as the head writes it unshortened.
  await anna.taps(String(held(-12)));
  await anna.until(() => anna.text().includes('Enemies of the campaign drop it'), 'the way to it');
  // The hero's page has to stay open beneath the window that tells the way.
  expect(anna.find('Growth')).toBeTruthy();
});

// Goes from level 1 by a tap of 5 to 6, then by the remaining 4 to the cap of 10, and through the
// breach to a cap of 20.
test('a held button raises a hero to its cap; a breach lifts the cap and brings a skill', async () => {
  const anna = await play({ account: 'grower' });
  await anna.receive(`${GOLD},100000;-12,10000`);
  await open(anna, god => god.godId === 1n);
  await anna.taps('Level +5');
  expect(shown().level).toBe(6);
  expect(anna.text()).toMatch(/Attack.\+\d+/);

  // The place is taken before the press, since the button's title, by which it is found, changes
  // while it is held.
  const { x, y } = anna.find('Level +4')!.localToStage(100, 30);
  pointer.press(x, y);
  // A second is long enough for the repeat, which begins after 300 ms and comes every 100 ms, to
  // run past the last level.
  await anna.wait(1000);
  pointer.release(x, y);
  expect(shown().level).toBe(10);
  // The order of the requests and further ones do not matter here; what counts is that 5 and then
  // the remaining 4 were asked for.
  expect(anna.sent(ReqGodUpLvlMsg).map(({ level }) => level)).toEqual(expect.arrayContaining([5, 4]));

  // The held button has gone on to the breach.
  await anna.see('Unlocks a skill');
  // Without this the next tap could buy the breach instead of telling where the stones are.
  expect(held(STONE)).toBe(0);
  await anna.taps('breachBtn');
  expect(anna.text()).toMatch(/The shop has some.*Rising stone.* needed/);
  closeDialogByType(DialogWindowType.InsufficientTip);
  // Leaves time for a wrongly sent request to turn up before the list is checked.
  await anna.wait(1000);
  expect(anna.sent(ReqGodBreakMsg)).toEqual([]);

  await anna.receive(`${STONE},10`);
  doubleTapOn(anna.find('breachBtn')!);
  await anna.see('Limit raised!');
  await anna.wait(400);
  // Two taps, one order: the second must not cost the stones again.
  expect(anna.sent(ReqGodBreakMsg)).toHaveLength(1);
  // The cap before and after the breach stand side by side, 10 and 20.
  expect(anna.text()).toMatch(/Highest level \| 10 \| 20 \| Attack/);
  await anna.taps('godIcon_0');
  expect(anna.text()).toContain('Bigger Swing');
  await anna.taps('A new skill!');
  expect(anna.find('/20')).toBeDefined();
});

test('who goes on from a breach by three quick taps buys no level with them', async () => {
  const anna = await play({ account: 'eager' });
  await anna.receive(`${GOLD},100000;-12,10000;${STONE},10`);
  await open(anna, god => god.godId === 1n);
  await anna.wait(1000);
  // Taken while the button still lies open; later the taps go to this place, whatever window
  // covers it.
  const { x, y } = anna.find('upLvlBtn')!.localToStage(140, 33);
  // 1 + 5 + 4 = 10 is the cap, so the third tap on the button opens the breach and the fourth
  // carries it out.
  await anna.taps('Level +5', 'Level +4', 'upLvlBtn', 'breachBtn');
  await anna.see('Limit raised!');
  await anna.wait(1500);
  // Reading the sent messages also takes them off the list. This drops the two orders for 5 and 4
  // levels, so that the check below sees the quick taps alone.
  anna.sent(ReqGodUpLvlMsg);
  for (let tap = 0; tap < 3; tap++) {
    pointer.tap(x, y);
    await anna.wait(450);
  }
  // Proves that the taps did close the window; otherwise an empty list of orders would say little.
  expect(anna.find('Limit raised!')).toBeUndefined();
  expect(anna.sent(ReqGodUpLvlMsg)).toEqual([]);
});

// The level and the attributes come in two messages here, with a pause between them, and the gain
// must still be shown.
test('what a level brings rises also when the server tells it later', async () => {
  const anna = await play({ account: 'veteran5' });
  await open(anna, god => god.godId === 1n);
  const { level, abilityInfo } = shown();
  // The level tab does this before its own order. Here the level comes unasked, so the test has to
  // keep the old state itself for the comparison.
  gods.setLastGodInfo(1n);
  tell(anna, new ResGodLevelChangeMsg({ godId: 1n, level: level + 1 }));
  await anna.wait(300);
  // A copy with 77 more attack: the client's own record stays as it was, and the gain to be read
  // is exactly +77.
  const abilityinfo = new PlayerAbilityInfo({ ...abilityInfo, attack: abilityInfo.attack + 77 });
  tell(anna, new ResGodAttributeChangeMsg({ godId: 1n, abilityinfo, abilityinfoPve: abilityinfo }));
  await anna.until(() => /Attack.\+77/.test(anna.text()), 'the gain');
});

test('a hero is free to grow as soon as the pantheon has told that it is high enough', async () => {
  const early = await play({ account: 'veteranWhoIsEarly' });
  const row = q_god_lv.get(1)!;
  // Makes level 1 wait for pantheon level 2. The row belongs to a table that other tests read, so
  // it is put back even when a check fails.
  Object.assign(row, { q_pantheon_lv: 2 });
  onTestFinished(() => void Object.assign(row, { q_pantheon_lv: 0 }));
  await open(early, god => god.level === 1);
  // The title without a number belongs to the state in which the pantheon holds the hero back; a
  // tap then explains and buys nothing.
  await early.taps('Level up');
  expect(early.text()).toContain('The pantheon must reach level 2 first.');
  tell(early, new ResPantheonInfoMsg({ resonBean: new PantheonResonBean({ level: 2 }) }));
  // No tap comes between the news and this check: the page has to draw itself anew.
  await early.see('Level +5');
});

test('a star uses up the chosen heroes, never one that is locked, in a troop or being raised', async () => {
  const aldric = await play({ account: 'veteran' });
  const young = (god: GodPictorialInfo) => god.modelId === FENNA && god.level === 1;
  const locked = gods.GodPicInfos.find(god => god.modelId === FENNA && god.level === 50)!;
  // Compares the objects themselves, not ids, so the hero found above and the one of the page's
  // list must be the same record.
  await open(aldric, god => god === locked);
  await aldric.taps('lockIcon');
  expect(aldric.text()).toContain('Fenna is locked now.');

  // The slots are still empty, so this tap has to be refused with a notice.
  await aldric.taps('next', 'Star up', 'upStarBtn');
  expect(aldric.text()).toContain('That is not enough');
  // The first of the two young heroes is the one being raised, the second is free to be used up.
  const [raised, twin] = gods.GodPicInfos.filter(young);
  expect(shown().godId).toBe(raised.godId);
  await fillSlot(aldric, 1);
  await fillSlot(aldric, 1);
  await aldric.receive(`${GOLD},1`);
  const count = gods.GodNnum;
  doubleTapOn(aldric.find('upStarBtn')!);
  await aldric.see('A new star!');

  const [{ conditionGods }, second] = aldric.sent(ReqStarUpMsg);
  // The double tap must have sent a single order.
  expect(second).toBeUndefined();
  // The order groups the used heroes by slot; they are laid together to be searched as one list.
  const used = conditionGods.flatMap(({ godIds }) => godIds);
  expect(used).toContain(twin.godId);
  expect(used).not.toContain(locked.godId);
  // Two slots of one hero each were filled, so the player has two heroes fewer, and the raised one
  // goes from three stars to four.
  expect([shown().starCnt, gods.GodNnum]).toEqual([4, count - 2]);
});

test('a star that is on its way keeps no other hero from his', async () => {
  const aldric = await play({ account: 'veteranWhoRaisesTwo' });
  await open(aldric, god => god.modelId === FENNA && god.level === 1, GodTab.UpStar);
  // The details of both heroes have come then.
  await aldric.taps('next');
  await aldric.wait(300);
  await aldric.taps('up');
  await aldric.wait(300);
  await fillSlot(aldric, 1);
  await fillSlot(aldric, 1);
  await aldric.receive(`${GOLD},1`);
  // With a late answer the page turns to the next hero while the first one's star is still on its
  // way.
  outside.delay = 170;
  await aldric.taps('upStarBtn', 'next');
  await aldric.wait(500);
  await aldric.taps('upStarBtn');
  // The notice about empty slots shows that the tap was taken up for this hero and not swallowed
  // by the order of the other.
  expect(aldric.text()).toContain('That is not enough');
  outside.delay = 1;
});

test('an awakening asks about rare heroes and brings the chosen rune, which can be changed', async () => {
  const aldric = await play({ account: 'veteran2' });
  await open(aldric, god => god.modelId === BAO && god.starCnt === 10, GodTab.UpStar);
  // The third awakening is star 13, out of reach for a hero of 10 stars, so its tap explains the
  // condition.
  await aldric.taps('★★★');
  expect(aldric.text()).toContain('Opens with awakening 3.');

  await aldric.taps('★', 'rune');
  await aldric.see('Blade');
  // The name is a text inside the entry; the entry around it is what takes the tap.
  tapOn(aldric.find('Blade')!.parent!);
  await aldric.taps('sure');
  // One slot takes two heroes, the other one, hence the two different counts.
  await fillSlot(aldric, 2);
  await fillSlot(aldric, 1);
  await aldric.receive(`${GOLD},1`);
  await aldric.taps('upStarBtn');
  expect(aldric.text()).toContain('Precious heroes will be used up');
  await aldric.taps('Cancel');
  // Cancelling the question must leave the order unsent, with the heroes still in their slots for
  // the next try.
  expect(aldric.sent(ReqStarUpMsg)).toEqual([]);
  // The player is faster than the news of the rune.
  outside.delay = 10;
  await aldric.taps('upStarBtn', 'OK', 'Awakened!');
  await aldric.see('A new rune!');
  outside.delay = 1;
  expect(aldric.text()).toContain('strikes first');
  await aldric.taps('A new rune!');
  // The first awakening is star 11, that is 10 + 1, and the rune belongs to that star.
  expect(shown()).toMatchObject({ starCnt: 11, runes: [{ star: 11, modelId: 2 }] });

  await aldric.taps('★', 'sure');
  // Confirming the rune he already has changes nothing, so nothing is sent.
  expect(aldric.sent(ReqSelectRuneMsg)).toEqual([]);
  await aldric.taps('★');
  await aldric.see('Runes');
  // Index 2 is the third rune in the row, the one with `modelId` 3.
  tapOn(aldric.find('items')!.children[0].child('runes')!.children[2]);
  await aldric.taps('sure');
  expect(shown().runes).toMatchObject([{ star: 11, modelId: 3 }]);
});

test('an awakening that the world level opens can be begun at once', async () => {
  const veteran = await play({ account: 'veteranWhoWaitsForTheWorld' });
  // Star 13 is the third awakening of a hero who has 12 stars.
  const row = q_god_star.get(13)!;
  const { q_needlv, q_needworldlv } = row;
  // Level 999 is set out of the hero's reach, which leaves the world level as the way to open the
  // awakening.
  Object.assign(row, { q_needlv: 999, q_needworldlv: 500 });
  onTestFinished(() => void Object.assign(row, { q_needlv, q_needworldlv }));
  await open(veteran, god => god.starCnt === 12, GodTab.UpStar);
  await veteran.taps('★★★');
  expect(veteran.text()).toContain('500');
  // Exactly the needed world level, 500, has to be enough.
  tell(veteran, new PushWorldLvMsg({ worldLv: 500 }));
  await veteran.wait(200);
  await veteran.taps('★★★');
  expect(veteran.find('New rune')).toBeDefined();
});

test('a late awakening leaves that of the next hero open, which the player has begun since', async () => {
  const veteran = await play({ account: 'veteranWhoAwakensTwo' });
  const awakening = (star: number) => (god: GodPictorialInfo) => god.starCnt === star;
  await open(veteran, awakening(12), GodTab.UpStar);
  // The hero with 12 stars was opened before, and "next" leads to him from this one later on.
  await open(veteran, awakening(10), GodTab.UpStar);
  await veteran.taps('★');
  await fillSlot(veteran, 2);
  await fillSlot(veteran, 1);
  outside.delay = 60;
  // The order is confirmed for the first hero; before its answer comes, the player has turned to
  // the next one and opened his awakening.
  await veteran.taps('upStarBtn', 'OK', 'next', '★★★');
  // Checked before and after the answer, so that a window closed by it would be noticed.
  expect(veteran.find('New rune')).toBeDefined();
  await veteran.see('Awakened!');
  outside.delay = 1;
  expect(veteran.find('New rune')).toBeDefined();
});

test('from the collection to a hero, whose head leads to gold, as often as the day allows', async () => {
  const anna = await play({ account: 'saver' });
  // Starts at `card0`, index 0, so one step forward has to give `lastIndex` 1.
  await anna.taps('Heroes', 'card0', 'next', 'Growth');
  expect(gods.lastIndex).toBe(1);
  const before = held(GOLD);
  // The first money in the head is gold.
  tapOn(anna.find('list_money')!.children[0]);
  await anna.taps('Free');
  await anna.wait(200);
  await anna.taps('Free');
  // Both taps on "Free" are made before this check, yet the gold rises once, by 5000; the second
  // brings the refusal.
  expect(held(GOLD)).toBe(before + 5000);
  expect(anna.text()).toContain('Come back tomorrow.');
});

test('the crystals in the head lead to recycling, and from there back to the tab that was open', async () => {
  const aldric = await play({ account: 'veteran3' });
  await aldric.taps('Heroes', 'Book', 'card0');
  await aldric.see('GodModelSpr');
  // Goes from the model to the head of the same page, so it does not matter which `list_money` a
  // search would find first. Index 1 is the crystals.
  tapOn(aldric.find('GodModelSpr')!.parent!.child('head')!.child('list_money')!.children[1]);
  await aldric.until(() => !aldric.find('GodModelSpr') && !aldric.find('Book'), 'recycling');
  await aldric.wait(1000);
  await aldric.taps('LeavePageBox');
  // The player came from the book, so going back has to show the book again and not the first tab.
  await aldric.see('activitynum');
});

test('the menu of a hero folds with a choice, with another tab and with its button', async () => {
  const anna = await play({ account: 'reader' });
  await open(anna, god => god.godId === 1n);
  // Three ways to fold the menu: a choice, whose own window is closed again by "×", another tab,
  // and the menu button itself.
  for (const fold of [['Story', '×'], ['Equip'], ['More']]) {
    await anna.taps('More');
    expect(anna.find('Share')).toBeDefined();
    await anna.taps(...fold);
    expect(anna.find('Share')).toBeUndefined();
  }
});

test('details that never came are asked for again when the page opens', async () => {
  const aldric = await play({ account: 'veteran4' });
  // Looks for a hero of whom the client has the short record but not yet the details.
  const hero = gods.GodPicInfos.find(({ godId }) => !gods.getGodInfoByGodId(godId))!;
  // Swallows the next outgoing message, which is the request below. Later ones go through, so the
  // page can get its answer if it asks again.
  vi.spyOn(MsgDispatcher.Instance, 'sendNetData').mockImplementationOnce(() => {});
  gods.SendGodDetailInfoMsg(hero.godId);
  await open(aldric, god => god === hero);
  expect(shown().modelId).toBe(hero.modelId);
});

test('heroes who are used up while the player chooses leave the choice', async () => {
  const aldric = await play({ account: 'veteranWhoChoosesLate' });
  await open(aldric, god => god.modelId === FENNA && god.level === 1, GodTab.UpStar);
  await aldric.taps(getColorByArgs(0, 1), 'Choose for me');
  expect(aldric.text()).toContain('Chosen: 1/1');
  // The young hero may have three stars himself, so he is taken out of the list below; without him
  // the page would lose its subject.
  const godId = gods.GodPicInfos.filter(god => god.starCnt === 3).map(god => god.godId);
  tell(aldric, new ResDecomposeGodMsg({ godId: godId.filter(id => id !== shown().godId) }));
  await aldric.see('Chosen: 0/1');
});

test('a link to a hero’s potential opens it as soon as his details have come', async () => {
  const aldric = await play({ account: 'veteranWithALink' });
  const hero = gods.GodPicInfos.find(({ godId }) => !gods.getGodInfoByGodId(godId))!;
  // The answer must come after the page has been asked for, otherwise the details would be there
  // before the tab is chosen.
  outside.delay = 10;
  // Calls the opener directly, since `open` would wait for the page's "Growth" tab and the link
  // goes to another one.
  openGodInfoPanel(
    GodIntroduceParam.getGodCardsParam(IntroduceType.ownGod, hero.modelId, hero.godId, null, GodTab.Paten),
  );
  await aldric.see('Each hero has a potential of its own.');
  outside.delay = 1;
});

test('a new rune leaves those of the other stars, though the answer may tell it alone', async () => {
  const aldric = await play({ account: 'veteranWithTwoRunes' });
  await open(aldric, god => god.starCnt === 12, GodTab.UpStar);
  // The news names star 11 alone; the rune of star 12, which the hero has already, must survive
  // it.
  const runes = [new RuneSelect({ star: 11, modelId: 2 })];
  tell(aldric, new ResSelectRuneMsg({ godId: shown().godId, runes }));
  await aldric.wait(200);
  expect(shown().runes).toMatchObject([{ star: 11, modelId: 2 }, { star: 12 }]);
});

const { WHITE, GRAY } = GlobalConst;
// The columns are the skill's level, the hero's breaches, the colours of levels 2 and 3, and the
// place of the line that names a need. At level 2, for example, the line for level 2 is white,
// that for level 3 is grey and, at index 1, tells what it needs; -1 means that no line does.
test.each([
  ['not unlocked', 1, 0, [GRAY, GRAY], -1],
  ['of level 1', 1, 1, [GRAY, GRAY], 0],
  ['of level 2', 2, 1, [WHITE, GRAY], 1],
  ['of level 3', 3, 1, [WHITE, WHITE], -1],
])('the higher levels of a skill %s', async (_, level, breaches, colors, withNeed) => {
  await play();
  const skill = SkillInfoPanelStruct.creatFromInfo(10012, level, ARDAN, breaches);
  // The first level is dropped, so index 0 in the checks below means level 2.
  const [, ...higher] = skillTexts(q_skill.get(10012)!, skill).levels;
  expect(higher.map(line => /#\w+/.exec(line)?.[0])).toEqual(colors);
  expect(higher.findIndex(line => line.includes('needs'))).toBe(withNeed);
});

test('the page stays with the hero and the tab to which the player has turned when the connection is lost', async () => {
  const anna = await play({ account: 'veteran' });
  await open(anna, god => god.godId === 1n);
  await anna.taps('next', 'tab1');
  const { godId } = shown();
  anna.loseConnection();
  await anna.wait(5000);
  // The first value proves that "next" did leave hero 1; the other two prove that the same hero
  // and the same tab came back.
  expect([godId === 1n, shown().godId, !!anna.find('Wear the best')]).toEqual([false, godId, true]);
});

test('a star that comes late closes the choice of heroes for it', async () => {
  const aldric = await play({ account: 'veteranWhoChoosesAgain' });
  await open(aldric, god => god.modelId === FENNA && god.level === 1, GodTab.UpStar);
  await fillSlot(aldric, 1);
  await fillSlot(aldric, 1);
  outside.delay = 20;
  // The second tap opens the choice again through a filled slot, "1 of 1", while the order for the
  // star is still on its way.
  await aldric.taps('upStarBtn', getColorByArgs(1, 1));
  expect(aldric.text()).toContain('Choose heroes');
  await aldric.see('A new star!');
  outside.delay = 1;
  expect(aldric.text()).not.toContain('Choose heroes');
});

test('who uses up a hero for a star reads which rare attributes go with him', async () => {
  const aldric = await play({ account: 'veteranWhoChoosesTheBest' });
  await open(aldric, god => god.modelId === FENNA && god.level === 1, GodTab.UpStar);
  await fillSlot(aldric, 1);
  const affixId = q_affix.values().find(row => row.q_is_confirm === 1)!.q_id;
  const attrs = [new AffixAttribute({ type: 2, value: 500 })];
  // Which hero "Choose for me" takes is left open, so the weapon is given to all of them.
  for (const god of gods.GodPicInfos) god.magicweapon = new MagicweaponBean({ affixId, attrs });
  await fillSlot(aldric, 1);
  await aldric.taps('upStarBtn');
  // The name of the attribute is left open; its value 500 shows that it comes from the weapon made
  // above.
  expect(aldric.text()).toMatch(/• the weapon’s attributes “\S+ 500”/);
  // The question is still unanswered, so no order may have gone out.
  expect(aldric.sent(ReqStarUpMsg)).toEqual([]);
});

test('the arrows lead to the neighbours, though the collection was sorted anew behind the page', async () => {
  const aldric = await play({ account: 'veteranWhoseHeroHasRisen' });
  await aldric.taps('Heroes');
  // The last place is chosen because a hero who gains levels can move forward from it when the
  // list is sorted anew.
  const last = gods.godCardsData.length - 1;
  const { modelId, godId } = gods.godCardsData[last];
  gods.lastIndex = last;
  openGodInfoPanel(GodIntroduceParam.getGodCardsParam(IntroduceType.ownGod, modelId, godId));
  await aldric.taps('Level +5');
  aldric.loseConnection();
  await aldric.wait(5000);
  const place = gods.godCardsData.findIndex(card => card.godId === godId);
  // Without this move the check below would prove nothing. It also makes sure that a next hero
  // exists at `place + 1`.
  expect(place).toBeLessThan(last);
  await aldric.taps('next');
  expect(shown().godId).toBe(gods.godCardsData[place + 1].godId);
});

test('a picture that was opened alone leads to nobody, also after a lost connection', async () => {
  const aldric = await play({ account: 'veteranWhoLooksAtOne' });
  await aldric.taps('Heroes');
  introduceGod(BAO);
  await aldric.see('Hero book');
  aldric.loseConnection();
  await aldric.wait(5000);
  // The list of cards is filled, so the missing arrow comes from the way the picture was opened
  // and not from an empty collection.
  expect([gods.godCardsData.length > 0, aldric.find('next')]).toEqual([true, undefined]);
});

test('the window of a breach closes when the hero is reset by an earlier order', async () => {
  const aldric = await play({ account: 'veteranWhoResets' });
  await open(aldric, god => god.level === 40);
  const { godId } = shown();
  // The reset is ordered first but answered late, so the breach window can be opened in between.
  outside.delay = 20;
  gods.sendGodResetMsg(godId);
  await aldric.taps('upLvlBtn');
  // The window has to be open before the reset arrives, or its absence at the end would mean
  // nothing.
  expect(aldric.find('breachBtn')).toBeDefined();
  await aldric.until(() => shown().level === 1, 'the reset');
  outside.delay = 1;
  await aldric.wait(100);
  expect(aldric.find('breachBtn')).toBeUndefined();
});

test('a hero whose stars end among the awakenings leads back to his runes', async () => {
  const aldric = await play({ account: 'veteranWithAllStars' });
  const model = q_god.get(BAO)!;
  const { q_star_max } = model;
  // With a maximum of 10 the hero has no further star to gain, yet his page must let him open the
  // window twice.
  Object.assign(model, { q_star_max: 10 });
  onTestFinished(() => void Object.assign(model, { q_star_max }));
  await open(aldric, god => god.modelId === BAO && god.starCnt === 10, GodTab.UpStar);
  await aldric.taps('★', 'Cancel', '★');
  // The window was cancelled once, so this finds its second opening.
  expect(aldric.find('Cancel')).toBeDefined();
});

test('nothing is sent for a star when a chosen hero is used up while the player is asked', async () => {
  const aldric = await play({ account: 'veteranWhoIsAsked' });
  await open(aldric, god => god.modelId === BAO && god.starCnt === 10, GodTab.UpStar);
  await aldric.taps('★');
  await fillSlot(aldric, 2);
  await fillSlot(aldric, 1);
  await aldric.taps('upStarBtn');
  // Takes in the chosen heroes by their five stars; the hero on the page has ten and stays.
  const used = gods.GodPicInfos.filter(({ starCnt }) => starCnt === 5).map(({ godId }) => godId);
  tell(aldric, new ResDecomposeGodMsg({ godId: used }));
  await aldric.wait(300);
  // The player agrees after the heroes are gone, so the order has to be checked again at this
  // moment.
  await aldric.taps('OK');
  expect(aldric.sent(ReqStarUpMsg)).toEqual([]);
});

test('who lacks stones for a star reads where he gets them, and is asked for no hero', async () => {
  const aldric = await play({ account: 'veteranWithoutStones' });
  await open(aldric, god => god.modelId === BAO && god.starCnt === 10, GodTab.UpStar);
  await aldric.taps('★');
  await fillSlot(aldric, 2);
  await fillSlot(aldric, 1);
  // Done after the slots are filled, so that the stones are what is lacking. The infinite amount
  // takes however many he has.
  outside.world.act(aldric.record, turn => removeItems(turn, STONE, Number.POSITIVE_INFINITY));
  await aldric.wait(300);
  await aldric.taps('upStarBtn');
  await aldric.wait(500);
  // The lack of stones has to be told before the question about precious heroes, not together with
  // it.
  expect([isOpen(DialogWindowType.InsufficientTip), isOpen(DialogWindowType.AlertDialog)]).toEqual([
    true,
    false,
  ]);
});
