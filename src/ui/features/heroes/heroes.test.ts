/*
 * Plays the hero screens headlessly against a sandbox server: taps go through the real pages, and
 * the checks read the shown text, the client's data and the messages sent. The tests share the
 * player variable, and most play the same collector account, so what one gains can still be there
 * in the next. Tests that need another state play an account of their own. Slow and broken lines
 * are made with outside.delay, outside.isDead and loseConnection, which have to be set back for
 * the tests that follow.
 */
import { beforeAll, beforeEach, expect, onTestFinished, test } from 'vitest';
import { talentSkills } from '../../../../sandbox/content/potential';
import { camp } from '../../../../sandbox/game/heroes';
import { cashier, outside, type Player, play } from '../../../../test/headless';
import { closeAll, closeDialogByType } from '../../../core/dialogs';
import { held } from '../../../data/config/gods/costs';
import { q_god_fetters } from '../../../data/config/gods/godFateProtoMgr';
import { BEADS, GOLDEN_BEADS } from '../../../data/config/holyLand/sacrificeProtoMgr';
import { GodDataCtrl } from '../../../data/gods/godDataCtrl';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { longJson } from '../../../framework/long';
import { PageUIType } from '../../../framework/pageUIType';
import { services } from '../../../framework/services';
import { GameUtils } from '../../../framework/utils/gameUtils';
import { lang } from '../../../framework/utils/lang';
import { shortNumberByUnit } from '../../../framework/utils/text';
import { pointer } from '../../../platform/pointer';
import { gameScreen } from '../../../platform/screen';
import type { TextField } from '../../../platform/text/textField';
import { ReqGodFettersActivateMsg, ReqGodFettersOpenPanelMsg } from '../../../protocol/fetters';
import { ResDecomposeGodMsg } from '../../../protocol/gods';
import { ReqGodTalentFillMsg, ReqGodTalentSaveMsg, ReqGodTalentTransformMsg } from '../../../protocol/talent';
import { neighbours } from '../../framework/neighbours';
import { openDialog } from '../../framework/openDialog';
import { openAnyPage } from '../../framework/openPage';
import { openGodDetailDialog } from '../../framework/utils/heroDialogs';
import { openPotenSwitchDlg } from '../../framework/utils/openings';

/**
 * God ids are bigints, so comparisons need 1n; 1 === 1n is false.
 */
const ARDAN = 1n;
const DIAMONDS = -2;
/** The button that begins the automatic transforms: its title ends with their price. */
const START = 'n4';
const gods = GodDataCtrl.Instance;
/**
 * Looked up at each call, so a check after a reply sees the god as it is then. It fails on a
 * player who does not have him.
 */
const ardan = () => gods.getGodInfoByGodId(ARDAN)!;
const isOpen = (type: number) => !!GameUtils.dialogWindow?.hasShowingByWindowType(type);
/**
 * The open types are filtered out before the first is closed, so closing one does not disturb the
 * search.
 */
const closeDialogs = () => Object.values(Type).filter(isOpen).forEach(closeDialogByType);
const nameOf = (skill?: number) => talentSkills.find(({ id }) => id === skill)!.name;
/**
 * Looks at the first talent slot, and gives undefined when no skill in it has state 1.
 */
const activeSkill = () => ardan().talents[0].skills.find(({ state }) => state === 1)?.modelId;

let player: Player;

async function openArdan() {
  closeAll();
  await player.taps('Heroes');
  // The card's number is its place in the current list, which depends on filter and order, so it
  // is searched for and not written down.
  await player.taps(`card${gods.godCardsData.findIndex(card => card.godId === ARDAN)}`);
}

// The level is raised once and has to outlast the later logins, since beforeEach plays the same
// account again without setting it.
beforeAll(async () => {
  player = await play({ account: 'collector' });
  player.record.level = 60;
});

// Each begins in the town, whatever the others have left open.
beforeEach(async () => {
  player = await play({ account: 'collector' });
});

test('the collection is filtered and sorted, and leads to the heroes that it shows', async () => {
  await player.taps('Heroes');
  expect(player.text()).toContain('5/100');
  expect(player.find('card0')!.child('fightsSign')!.visible).toBe(true);
  // This tab leaves two of the five heroes. Their order is computed from their powers, so the
  // check holds when the powers change.
  await player.taps('tab3');
  expect([player.text().includes('2/100'), gods.godCardsData.map(card => card.modelId)]).toEqual([
    true,
    [1003, 1002].toSorted((a, b) => power(b) - power(a)),
  ]);
  // No hero belongs under this tab, so there must be no first card either.
  await player.taps('tab4');
  expect(player.find('card0')).toBeUndefined();
  // Back to all heroes, then ordered by power through the menu. The second card must open the hero
  // at index 1 of the order just chosen.
  await player.taps('tab0', 'selectClick', 'Power', 'card1');
  const powers = gods.godCardsData.map(card => card.power);
  expect([powers, gods.lastIndex, isOpen(Type.GodInfoPage)]).toEqual([
    powers.toSorted((a, b) => b - a),
    1,
    true,
  ]);
  closeDialogs();

  await player.taps('Book');
  // Something arrives while the book is open. The list must remain that of the book, 12 entries
  // with 5 owned, and not fall back to the owned heroes.
  await player.receive('-1,100');
  expect(player.text()).toContain('[color=#00FF00]5[/color]/12');
  expect(gods.godCardsData).toHaveLength(12);
});

/**
 * Taken from all known gods and not from the filtered cards, so it works under any tab. The test
 * above may use it, since its body runs after the module has been read.
 */
const power = (modelId: number) => gods.GodPicInfos.find(god => god.modelId === modelId)!.fightPower;

test('heroes who are given up late leave the collection, and the menu of its orders stays open', async () => {
  // The second tap opens the menu of orders, which must outlive the change of the list.
  await player.taps('Heroes', 'selectClick');
  expect(player.text()).toContain('5/100');
  // Any hero but Ardan, because later tests on this account need him.
  const { godId } = gods.GodPicInfos.find(god => god.godId !== ARDAN)!;
  // The message is sent from the server's side without a request, as when a reply comes late.
  outside.world.act(player.record, ({ send }) => send(new ResDecomposeGodMsg({ godId: [godId] })));
  await player.until(() => player.text().includes('4/100'), 'the shorter list');
  expect(player.find('Power')).toBeDefined();
});

test('a page that is opened for a card shows its hero, once', async () => {
  // The first argument is the card's index and the second the target within the page, as the check
  // below shows.
  openAnyPage(PageUIType.gods, 0, { args: [2, 1] });
  await player.until(() => isOpen(Type.GodInfoPage), 'the hero');
  expect([gods.lastIndex, gods.godInfoPageArgs[0].target]).toEqual([2, 1]);
  closeDialogs();
  // The arguments must be used up by the first opening. If the page kept them, the hero would come
  // back after being closed.
  await player.wait(1000);
  expect(isOpen(Type.GodInfoPage)).toBe(false);
});

test('a fate needs its heroes, and rewards them once', async () => {
  await player.taps('Heroes', 'Fates', 'fate0', 'Claim');
  // Too few heroes: the tip opens and no activation is sent, so the client itself holds the
  // request back.
  expect([isOpen(Type.InsufficientTip), player.sent(ReqGodFettersActivateMsg)]).toEqual([true, []]);
  await player.taps('Summon new heroes');
  await player.until(() => !player.find('fate1'), 'the summons');
  neighbours.frame!.closePage();
  await player.until(() => player.find('fate1'), 'the way back to the fates');
  await player.taps('bg0', 'fate1');
  const before = held(DIAMONDS);
  const [first] = player.find('fate1')!.child('attrs')!.children;
  // The place is computed once, before the taps, because the button is gone after the activation.
  const { x, y } = first.child('actBtn')!.localToStage(20, 20);
  // Two taps in a row, before a reply can come. The diamonds must still grow by 40, the reward of
  // one activation.
  pointer.tap(x, y);
  pointer.tap(x, y);
  await player.until(() => isOpen(Type.GetGiftTip), 'the reward');
  expect([held(DIAMONDS) - before, first.child('actBtn')!.visible]).toEqual([40, false]);
  closeDialogs();

  // Reading the sent messages also removes them. This call empties the list, so that the wait
  // below is met by a new request.
  player.sent(ReqGodFettersOpenPanelMsg);
  // With the page still open, a renewed connection has to make it ask for the panel again.
  player.loseConnection();
  await player.until(() => player.sent(ReqGodFettersOpenPanelMsg).length, 'the question', 30_000);
});

test('a fate shows all that it brings, however much that is', async () => {
  const fate = q_god_fetters.get(7020)!;
  const { q_attr, q_activate_reward } = fate;
  // The table row is shared by all tests of this module, so its true values are put back even if a
  // check fails.
  onTestFinished(() => void Object.assign(fate, { q_attr, q_activate_reward }));
  // Six attributes and four rewards, enough to push the row beyond its least height.
  const bonuses = [10, 2, 12, 110, 114, 102].map(id => `${id},1000`).join(';');
  Object.assign(fate, { q_attr: bonuses, q_activate_reward: `${DIAMONDS},1;-1,1;-12,1;1500450020,1` });
  await player.taps('Heroes', 'Fates', 'fate2');
  const [row, next] = player.find('fate2')!.child('attrs')!.children;
  const text = row.child('attrTxt') as TextField;
  // The text must end above the next row, which shows that the row's height follows its content.
  expect(text.y + text.textHeight).toBeLessThan(next.y - row.y);
  const icons = row.child('rewards')!.children;
  expect(icons).toHaveLength(4);
  const { x } = icons[3].localToStage(icons[3].width, 0);
  // The right edge of the last reward stays left of the button, so a full line of rewards does not
  // run under it.
  expect(x).toBeLessThan(row.child('actBtn')!.localToStage(0, 0).x);
});

test('a skin is gained, looked at in the gallery, worn and taken off', async () => {
  await player.press('A skin');
  await player.until(() => isOpen(Type.GetGiftTip), 'the new skin');
  closeDialogs();
  await player.taps('Heroes', 'Skins');
  expect(player.text()).toContain('1</font>/2');
  await player.taps('skin8102');
  // Opened from the gallery, the skin is shown in a preview without an owned god, so the button
  // for wearing is not there.
  expect([isOpen(Type.GodSkinDlg), player.find('wear')]).toEqual([true, undefined]);
  await player.taps('skill');
  expect(player.text()).toContain('The same skill, in finer clothes.');

  await openArdan();
  // For the owned hero the same dialog does have the button, and the skin in possession is the one
  // selected at first.
  await player.taps('skinFunc', 'wear');
  expect([ardan().skinModelId, !!player.find('Worn')]).toEqual([8101, true]);
  // He lacks this skin. It is of the quality that comes in one way, so the shop is named and the
  // chests are not.
  await player.taps('look8102', 'wear');
  expect(player.text()).toContain('The shop sells pieces of skins');
  expect(player.text()).not.toContain('Lucky chests may hold pieces');
  closeDialogByType(Type.GoToDlg);
  // The button works both ways: on the worn skin it takes it off, which leaves 0 as the worn id.
  await player.taps('look8101', 'wear');
  expect(ardan().skinModelId).toBe(0);
});

test('who looks at another skin while one is put on goes on looking at it', async () => {
  await player.press('A skin');
  await player.until(() => isOpen(Type.GetGiftTip), 'the new skin');
  closeDialogs();
  await openArdan();
  await player.taps('skinFunc');
  // The slow reply leaves time to tap another skin while the first is still being put on.
  outside.delay = 20;
  await player.tap('wear');
  await player.tap('look8102');
  outside.delay = 1;
  await player.until(() => ardan().skinModelId, 'the skin');
  await player.wait(100);
  // The mark shows in the list, but the button does not carry the title of a worn skin, so the
  // reply has not moved the selection back.
  expect([!!player.find('Worn'), player.find(lang('106426'))]).toEqual([true, undefined]);
});

test('a held button charges a slot until it is full; it breaks through, and its skill can be changed', async () => {
  await player.receive(`${BEADS},1000;${GOLDEN_BEADS},10;-1,500000;${DIAMONDS},1000`);
  await openArdan();
  await player.taps('potenFunc', 'slot2');
  // The third slot is still closed and says what opens it.
  expect(player.text()).toContain('Opens when a slot reaches level 2.');
  await player.taps('One attribute', 'Charge');
  // Charging with this choice sends nothing, so the messages counted below come from the held
  // button alone.
  expect(player.sent(ReqGodTalentFillMsg)).toEqual([]);
  await player.taps('All attributes');

  const { x, y } = player.find('Charge')!.localToStage(20, 20);
  pointer.press(x, y);
  // Held far longer than the slot needs. The charge must stop by itself at 10, with at most ten
  // requests, although the finger is still down.
  await player.wait(6000);
  pointer.release(x, y);
  expect(ardan().talents[0].exp).toBe(10);
  expect(player.sent(ReqGodTalentFillMsg).length).toBeLessThanOrEqual(10);

  await player.taps('Break through');
  await player.wait(2000);
  await player.taps('Higher caps', 'tab1', 'Free skill');
  // The skill is already on its way here, but neither the dialog nor the mark may give it away
  // before the roulette stops.
  expect([isOpen(Type.PotenSkillActivate), player.find('Active')]).toEqual([false, undefined]);
  await player.until(() => isOpen(Type.PotenSkillActivate), 'the roulette’s end');
  // The mark and the name sit in the same entry, two levels above the mark, so this checks that
  // the right skill is marked.
  expect(player.find('Active')?.parent?.parent?.child('n5')).toMatchObject({ text: nameOf(activeSkill()) });
  await player.taps('Skill awakened');

  // The skill is transformed, turned into its book and learnt from it, and the slot is reset.
  const first = activeSkill();
  // Transforming offers a new skill, and taking it replaces the old one and closes the dialog.
  await player.taps('Transform', 'roll', 'Take this one', 'Skill awakened');
  const second = activeSkill();
  expect([second === first, isOpen(Type.PotenSwitchDlg)]).toEqual([false, false]);
  // The first tap is on the slot's button, the second on the one that confirms.
  await player.taps('Unlearn', 'Unlearn');
  expect([activeSkill(), isOpen(Type.PotenDecomp)]).toEqual([undefined, false]);
  // The skill was turned into its book, and using the book brings the same skill back.
  await player.taps('Tap anywhere to go on', nameOf(second), 'OK', 'Skill awakened');
  expect(activeSkill()).toBe(second);

  const beads = held(BEADS);
  await player.taps('Reset', '100 Reset');
  // A reset empties the slot and gives 18 beads back. The button goes, since there is nothing left
  // to reset.
  expect([ardan().talents[0].exp, held(BEADS) - beads, player.find('Reset')]).toEqual([0, 18, undefined]);
});

test('the preview of a hero leaves its record alone', async () => {
  closeDialogs();
  // The preview gets the very object that is checked, so a reference would compare equal whatever
  // happened. The text taken before shows any change. Plain JSON.stringify would throw on the
  // bigint ids.
  const before = longJson(ardan());
  openGodDetailDialog({ godId: ARDAN, modelId: 1001, god: ardan(), preview: 1 });
  await player.taps('Arms and potential');
  expect(longJson(ardan())).toBe(before);
});

test('a chest bursts at a tap anywhere, also on a long phone, and shows its contents once', async () => {
  closeDialogs();
  onTestFinished(() => gameScreen.setScreenSize(720, 1280));
  // A screen taller in proportion than the usual 720 by 1280, which is restored when the test
  // ends.
  gameScreen.setScreenSize(1080, 2340);
  let shown = 0;
  openDialog(Type.DevilBoxAnim, 7, { isModal: true, hideHandler: () => shown++ });
  await player.see('Tap to open');
  await player.wait(400);
  // Close to the upper edge, far from the chest, to show that the whole screen takes the tap.
  pointer.tap(360, 20);
  await player.until(() => !isOpen(Type.DevilBoxAnim), 'the chest’s end');
  expect(shown).toBe(1);
});

test('automatic transforms stop at a ticked skill, which is not rolled over unasked', async () => {
  // He has ticked one rare skill, and the others are rolled over.
  cashier.lookAway();
  player = await play({ account: 'veteran' });
  openDialog(Type.PotenMainDlg, ARDAN, { isModal: true });
  // These two taps leave nothing ticked, so the start is refused with a hint. The next tap on
  // Lucky Star ticks it as the single goal.
  await player.taps('tab1', 'Auto', 'Inner Fire', 'Lucky Star', START);
  expect(player.text()).toContain('Choose at least one skill.');
  await player.taps('Lucky Star', START);
  // The number of rolls is open, so the limit is generous. The automatic run has to end by itself
  // when the skill comes up.
  await player.until(() => !services.data.potenNode.isAuto, 'the lucky roll', 120_000);
  expect(nameOf(ardan().talents[0].modelId)).toBe('Lucky Star');
  player.sent(ReqGodTalentTransformMsg);
  // A roll by hand would lose the skill, so a question appears and nothing is sent until it is
  // answered.
  await player.taps('roll');
  await player.wait(3000);
  expect([player.text().includes('• the skill “Lucky Star”'), player.sent(ReqGodTalentTransformMsg)]).toEqual(
    [true, []],
  );

  // A reset would take it, too.
  closeDialogs();
  openDialog(Type.PotenMainDlg, ARDAN, { isModal: true });
  await player.taps('tab1', 'Reset', '100 Reset');
  expect(player.text()).toContain('• the skill “Lucky Star”');
});

test('who keeps a skill while the next automatic roll is on its way stops the rolls, and keeps nothing unseen', async () => {
  // He has ticked none.
  cashier.lookAway();
  player = await play({ account: 'veteranWhoKeepsTooLate' });
  onTestFinished(() => void Object.assign(outside, { delay: 1 }));
  const none = [0];
  // Opened straight in automatic mode with an empty choice, so no skill stops the run by being
  // wished for.
  openPotenSwitchDlg(ARDAN, 1, true, none);
  await player.until(() => player.find('Take this one'), 'the first roll');
  player.sent(ReqGodTalentTransformMsg);
  // The line is slowed after the first offer, so that the next roll stays on its way long enough
  // for a tap.
  outside.delay = 20;
  await player.until(() => player.sent(ReqGodTalentTransformMsg).length, 'the next roll');
  await player.tap('Take this one');
  await player.wait(5000);
  // The tap stops the run, but saves nothing: the roll on its way replaces the offer, and the
  // player would keep a skill that he has not seen.
  expect([player.sent(ReqGodTalentSaveMsg), player.sent(ReqGodTalentTransformMsg)]).toEqual([[], []]);
  outside.delay = 1;
  const seen = ardan().talents[0].modelId;
  // Now that the new offer is on the screen, the same tap keeps exactly that skill.
  await player.taps('Take this one');
  expect(activeSkill()).toBe(seen);
});

test('a lost connection ends the automatic transforms, and starts none', async () => {
  player = await play({ account: 'veteranWhoseLineBreaks' });
  openDialog(Type.PotenMainDlg, ARDAN, { isModal: true });
  await player.taps('tab1', 'Auto', 'Lucky Star', START);
  expect(services.data.potenNode.isAuto).toBe(true);
  player.loseConnection();
  await player.wait(3000);
  // Requests from before the break are dropped here, so the check below counts those after it.
  player.sent(ReqGodTalentTransformMsg);
  await player.wait(5000);
  expect([isOpen(Type.PotenSwitchDlg), player.sent(ReqGodTalentTransformMsg)]).toEqual([true, []]);
});

test('a transform waits for its reply, but not for ever', async () => {
  player = await play({ account: 'veteranOnSlowLine' });
  openDialog(Type.PotenMainDlg, ARDAN, { isModal: true });
  await player.taps('tab1', 'Transform');
  outside.isDead = true;
  // No reply comes, so the second tap must be held back and one request remains.
  await player.taps('roll', 'roll');
  outside.isDead = false;
  expect(player.sent(ReqGodTalentTransformMsg)).toHaveLength(1);
  // After this wait the missing reply no longer blocks the button, and a new roll goes out.
  await player.wait(30_000);
  await player.taps('roll');
  expect(player.sent(ReqGodTalentTransformMsg)).toHaveLength(1);
});

test('who gives a rare skill up is asked once, and not again while the next is on its way', async () => {
  player = await play({ account: 'veteranInLuck' });
  onTestFinished(() => void Object.assign(outside, { delay: 1 }));
  openDialog(Type.PotenMainDlg, ARDAN, { isModal: true });
  await player.taps('tab1', 'Transform');
  // The rare skill is written into the client's record by hand, so the first roll has to ask about
  // it.
  ardan().talents[0].modelId = talentSkills.find(({ name }) => name === 'Lucky Star')!.id;
  outside.delay = 40;
  // Roll, consent, roll again. The last tap falls while the reply is on its way, so it must
  // neither repeat the question nor send a second request.
  await player.taps('roll', 'OK', 'roll');
  expect([
    player.text().includes('• the skill “Lucky Star”'),
    player.sent(ReqGodTalentTransformMsg).length,
  ]).toEqual([false, 1]);
});

test('the tip of another player’s hero shows his record, not that of an own hero with the same id', async () => {
  // This login makes the rival the current player, so the hero read next is his. His power is
  // noted before the collector comes back.
  const owner = (await play({ account: 'veteranRival' })).record.id;
  const { modelId, abilityInfo } = ardan();
  const power = shortNumberByUnit(abilityInfo.fightPower);
  player = await play({ account: 'collector' });
  // Both players have a hero with this id, so the owner's id alone tells them apart.
  openGodDetailDialog({ ownerId: owner, godId: ARDAN, modelId });
  await player.until(() => player.find(power), 'the power of his hero');
});

test('room for more heroes is bought with diamonds', async () => {
  player = await play({ account: 'veteran2' });
  const [before, room] = [held(DIAMONDS), gods.godBagMax];
  await player.taps('Heroes', 'numClick', 'Buy');
  await player.until(() => gods.godBagMax > room, 'more room');
  // Each added place costs 10 diamonds: 5 more would take 50.
  expect(before - held(DIAMONDS)).toBe(10 * (gods.godBagMax - room));
  expect(player.text()).toContain(`/${gods.godBagMax}`);
});

test('a free skill is found by the roulette also after the line broke', async () => {
  player = await play({ account: 'veteran' });
  openDialog(Type.PotenMainDlg, ARDAN, { others: 2, isModal: true });
  await player.taps('tab1');
  player.loseConnection();
  // Time to connect again with the dialog still open, before the free skill is asked for.
  await player.wait(5000);
  await player.taps('Free skill');
  await player.until(() => isOpen(Type.PotenSkillActivate), 'the roulette’s end');
  closeDialogByType(Type.PotenSkillActivate);

  // The server has taken the skill out, but the reply never came.
  camp(player.record).heroes[0].potential![2].skill = 0;
  // After the second break the dialog has to show the slot as the server has it, so the button to
  // unlearn disappears.
  player.loseConnection();
  await player.until(() => !player.find('Unlearn'), 'the slot as it is', 30_000);
});
