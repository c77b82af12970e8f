/*
 * Plays through the windows for heroes' gear in a headless client with a sandbox world behind it,
 * and checks texts, records and sent messages. Apart from two tests that name their account, each
 * logs in a fresh veteran, opens a tab or dialog and taps things by their name or label. Slow
 * answers are made by raising outside.delay; it is shared, so the tests set it back to 1 once the
 * late reply has done its work. Some tests change the sandbox's record or send an order past the
 * window, to let something happen that the open window didn't ask for.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { armId, GEM_DUST, SPECIAL } from '../../../../sandbox/content/arms';
import { AMULET, gearId, JOB_SWORD } from '../../../../sandbox/content/gear';
import {
  affixOf,
  FIRST_MAGIC_WEAPON,
  lanternId,
  MAGIC_DUST,
  SEALING_WAX,
  SECRET_SCROLL,
  WHETSTONE,
} from '../../../../sandbox/content/gearGrowth';
import { removeItems } from '../../../../sandbox/game/bag';
import { findHero } from '../../../../sandbox/game/heroes';
import { gearOf } from '../../../../sandbox/game/heroGear';
import { pay } from '../../../../sandbox/game/wallet';
import { centreOf } from '../../../../test/hand';
import { outside, type Player, play } from '../../../../test/headless';
import { closeDialogByType } from '../../../core/dialogs';
import { ResPath } from '../../../core/resPath';
import { SoundType } from '../../../core/soundType';
import { q_godemblem, q_skin } from '../../../data/config/godLookTables';
import { held } from '../../../data/config/gods/costs';
import { GodArmProtoMgr } from '../../../data/config/gods/godArmProtoMgr';
import { GodEquipProtoManager } from '../../../data/config/gods/godEquipProtoManager';
import { q_affix } from '../../../data/config/gods/godEquipTables';
import { ItemProtoManager } from '../../../data/config/itemProtoManager';
import { GodDataCtrl } from '../../../data/gods/godDataCtrl';
import { GodIntroduceParam, IntroduceType } from '../../../data/gods/godIntroduceParam';
import { GodRedPointCtrl } from '../../../data/gods/godRedPointCtrl';
import { isRareAffix } from '../../../data/gods/precious';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { sum } from '../../../framework/mathUtils';
import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import type { Component } from '../../../platform/kit/component';
import type { List } from '../../../platform/kit/list';
import { pointer } from '../../../platform/pointer';
import { ReqGodArmBaptizeMsg, ReqGodArmEnchantmentMsg, ReqGodArmSaveMsg } from '../../../protocol/godArms';
import {
  ReqGodEquipDemountMsg,
  ReqGodEquipUpgradeMsg,
  ReqGodMagicTransformMsg,
  ReqGodSecretResetMsg,
  ReqGodSecretUpgradeMsg,
  ResGodSecretUpgradeMsg,
} from '../../../protocol/godEquip';
import { ResDecomposeGodMsg } from '../../../protocol/gods';
import type { MessageClass } from '../../../protocol/wire';
import { GodTab } from '../../common/gods/godPage';
import * as GodUtils from '../../common/gods/godUtils';
import { partsOf } from '../../framework/icons/parts';
import { openDialog } from '../../framework/openDialog';
import { getItemDialogShow } from '../../framework/utils/itemDialogs';
import { openGodSkinDlg } from '../../framework/utils/uiOpeners';
import type { GodArmEnchantItem } from './arms/godArmEnchantData';
import { GodArmEnchantData } from './arms/godArmEnchantData';
import { warningAbout } from './artifacts/godArtifactUpLevelDlg';
import { EquipSuitInfo } from './equipment/equipSuitInfo';
import { equipChoices } from './equipment/godEquipChangeTips';
import { oneOf, wornFirst } from './shared/choiceDialog';
import { MagicChange } from './weapons/magicWeaponDlg';

/** The veteran's heroes: without gear, with all kinds of it, and with divine fire but no weapons yet. */
const [BARE, DRESSED, READY] = [1n, 2n, 3n];

/**
 * Looks the hero up at each call, so an expectation after a reply reads the current record and not
 * one kept from before.
 */
const hero = (id: bigint) => GodDataCtrl.Instance.getGodInfoByGodId(id)!;
/**
 * Goes by the arm's position, not its place in the list; an empty position gives undefined.
 */
const armAt = (id: bigint, pos: number) => hero(id).arms.find(arm => arm.pos === pos);
/**
 * Opens the card of an item as the bag's page would.
 */
const inBag = (id: number) =>
  getItemDialogShow(ItemProtoManager.Instance.getItemByMId(id).item_s!, 'BagPage');

// The spies sit on objects that the tests share, so one left behind would change the tests that
// follow.
afterEach(() => {
  vi.restoreAllMocks();
});

let veterans = 0;
/**
 * The counter gives each call an account of its own, so no test starts with what another has worn
 * or spent.
 */
const newVeteran = () => play({ account: `veteran${++veterans}` });

/**
 * Logs in first, because the hero's model is read from the client's data. It returns once the
 * first slot of the tab can be found, so callers may tap at once.
 */
async function onTab(godId: bigint, tab: number): Promise<Player> {
  const player = await newVeteran();
  GodUtils.openGodInfoPanel(
    GodIntroduceParam.getGodCardsParam(IntroduceType.ownGod, hero(godId).modelId, godId, null, tab),
  );
  await player.until(() => player.find(tab === GodTab.Arm ? 'arm1' : 'part1'), 'the tab');
  return player;
}

/**
 * To be called only when a gain is due, as it waits for the window to appear before closing it.
 */
async function dismissGains(player: Player) {
  await player.see('clickBg');
  closeDialogByType(Type.GetGiftTip);
  await player.wait(600);
}

test('a hero wears the best at one tap, grows stronger by it, and takes it off again', async () => {
  const player = await onTab(BARE, GodTab.Equip);
  const power = hero(BARE).abilityInfo.fightPower;
  await player.taps('Wear the best');
  // The better sword takes divine fire.
  expect(hero(BARE).equips.toSorted()).toEqual([1, 2, 3, 4, AMULET].map(part => gearId(part, 5)));
  // With the best artifact on, its slot has nothing more to point at.
  expect(GodRedPointCtrl.Instance.getArtifactRp(BARE)).toBe(false);
  expect(hero(BARE).abilityInfo.fightPower).toBeGreaterThan(power);

  await player.taps('part1');
  expect(player.text()).toContain('Sunrise suit (4)');
  // Taking one piece off brings the label "Wear the best" back, since the bag then has something
  // for the empty slot. After the second wearing the same button offers to take things off.
  await player.taps('Take off', 'Wear the best', 'Take all off');
  // The amulet stays: taking all off covers the equipment but not the artifact.
  expect(hero(BARE).equips).toEqual([gearId(AMULET, 5)]);
  expect(held(gearId(1, 5))).toBe(1);
});

test('the card of a worn piece closes with it, also when the answer is lost', async () => {
  const player = await onTab(DRESSED, GodTab.Equip);
  await player.taps('part1');
  // With the answer lost, its callback can't close the card. The hero's record no longer lists the
  // piece, though, and PieceTips.hasGone goes by that.
  await player.loseAnswerTo('Take off');
  await player.until(() => !player.find('Take off'), 'the card to close');
  expect(hero(DRESSED).equips).not.toContain(gearId(1, 4));
});

test('a piece that is put on by hand bursts in its slot', async () => {
  const player = await onTab(BARE, GodTab.Equip);
  const sounds: unknown[] = [];
  // Collects the sounds that are asked for. The dressing sound comes from burst, after its checks
  // for a known slot and a visible tab, so hearing it shows that the effect was reached.
  MsgDispatcher.Instance.addListener(Message.Play_Sound, sounds, (sound: unknown) => sounds.push(sound));
  await player.taps('part2', 'choice0');
  expect(hero(BARE).equips).toHaveLength(1);
  expect(sounds).toContain(SoundType.DRESS_EQUIP);
});

test('a piece that another hero wears is swapped after a question; divine fire is asked for', async () => {
  const player = await onTab(BARE, GodTab.Equip);
  // The first tap puts make 5 on the bare hero's part 2, so the swap with the dressed one, who has
  // make 4, must leave each with the other's piece.
  await player.taps('Wear the best', 'part2', 'Replace', 'Replace');
  expect(player.text()).toContain('Take it away?');
  await player.taps(lang('sure'));
  expect(hero(BARE).equips).toContain(gearId(2, 4));
  expect(hero(DRESSED).equips).toContain(gearId(2, 5));

  await player.receive(`${gearId(1, 2)},1`);
  // The piece named as worn is moved to the front. The one on another hero comes last, although
  // its make is higher than that of the pieces before it.
  const choices = wornFirst(equipChoices(BARE, 1), gearId(1, 2));
  expect(choices.map(({ item, god }) => [item.itemModelId, god?.godId])).toEqual([
    [gearId(1, 2), undefined],
    [JOB_SWORD, undefined],
    [gearId(1, 1), undefined],
    [gearId(1, 4), DRESSED],
  ]);

  openDialog(Type.GodEquipChangeTips, [BARE, 1, null]);
  await player.wait(600);
  await player.taps('choice0');
  expect(player.text()).toContain('That takes divine fire 1.');
});

test('a piece that another hero has got since he was asked for his old one stays with him', async () => {
  const player = await onTab(BARE, GodTab.Equip);
  await player.taps('part2', 'Replace');
  // While the question is still open, the other hero puts on a different piece. The answer given
  // next is about one he no longer wears, so nothing may be taken from him.
  services.data.GodEquipData.sendWearMsg(DRESSED, gearId(2, 5), 2);
  await player.wait(500);
  await player.taps(lang('sure'));
  expect(hero(DRESSED).equips).toContain(gearId(2, 5));
});

test('the choice of a piece follows what the hero has put on since it opened', async () => {
  const player = await onTab(BARE, GodTab.Equip);
  outside.delay = 20;
  await player.taps('Wear the best', 'part2');
  // The window opened before the reply, so at first it doesn't know of the piece; the next line
  // waits until it has followed the hero's new record.
  expect(player.find('Take off')).toBeUndefined();
  await player.see('Take off');
  outside.delay = 1;
  await player.tap('choice0');
  // Five pieces were put on, so four are left without the helmet.
  await player.until(() => hero(BARE).equips.length === 4, 'the helmet to come off');
});

test('a button that becomes another choice’s under the finger does nothing', async () => {
  const player = await onTab(BARE, GodTab.Equip);
  outside.delay = 20;
  await player.taps('Wear the best', 'part2');
  const { x, y } = centreOf(player.find('choice0')!);
  // The finger goes down on one choice and up after the list has changed, when the same spot means
  // "Take off". That release must send nothing, while a full tap afterwards sends one order.
  pointer.press(x, y);
  await player.see('Take off');
  outside.delay = 1;
  pointer.release(x, y);
  expect(player.sent(ReqGodEquipDemountMsg)).toEqual([]);
  await player.tap('choice0');
  expect(player.sent(ReqGodEquipDemountMsg)).toHaveLength(1);
});

// Each case gives the worn pieces as part and make, then the suit and whether it is active for 2,
// 3 and 4 pieces. With makes 4, 3 and 5 the best two are 5 and 4, so the suit of two is 4; the
// best three go down to 3; a fourth piece is missing, so that line is inactive. In the second case
// the amulet doesn't count, or its make 5 would complete a pair with the other 5.
test.each([
  [
    [
      [1, 4],
      [2, 3],
      [3, 5],
    ],
    [
      [4, true],
      [3, true],
      [9, false],
    ],
  ],
  [
    [
      [1, 5],
      [2, 1],
      [AMULET, 5],
    ],
    [
      [9, false],
      [9, false],
      [9, false],
    ],
  ],
  [
    [
      [1, 5],
      [2, 5],
      [3, 4],
      [4, 3],
    ],
    [
      [5, true],
      [4, true],
      [3, true],
    ],
  ],
])('the weakest of the best pieces decides the suit: %j', async (worn, lines) => {
  await play({ account: 'anna' });
  const ids = worn.map(([part, make]) => gearId(part, make));
  // The 9 is handed in as the piece's own suit and comes back on each line that isn't active.
  const suits = [2, 3, 4].map(sum => new EquipSuitInfo().getEquipSuit(sum, 0, ids, { q_suitId: 9 }));
  expect(suits.map(({ suitId, isAct }) => [suitId, isAct])).toEqual(lines);
});

test('slots are strengthened up to a limit, and a reset gives all back', async () => {
  const player = await onTab(BARE, GodTab.Equip);
  // Counted before anything is spent, so the reset can be held to giving back the full amount.
  const stones = held(WHETSTONE);
  await player.taps('Strengthen', 'Reset all slots');
  expect(player.text()).toContain('No slot is strengthened yet.');
  // Two single steps and three of five make 17. The button then offers just the 3 that are left to
  // the limit, which makes 20, and one more step is refused with a text about the rank.
  await player.taps('part3', 'one', 'one', 'five', 'five', 'five');
  await player.taps('Strengthen ×3', 'one');
  expect(GodDataCtrl.Instance.getEquipStrengthLv(BARE, 3)).toBe(20);
  expect(player.text()).toContain('The hero needs the rank');
  await player.taps('Reset all slots', 'reset');
  expect([GodDataCtrl.Instance.getEquipStrengthLv(BARE, 3), held(WHETSTONE)]).toEqual([0, stones]);
});

test('what a reset gives back follows an order that is answered late', async () => {
  const player = await onTab(DRESSED, GodTab.Equip);
  await player.taps('Strengthen');
  outside.delay = 20;
  await player.taps('one', 'Reset all slots');
  // The reset window opens while the level is still on its way, so it first shows a refund without
  // it; the new sum has to appear without reopening.
  expect(player.text()).toContain('Take it back');
  expect(player.text()).not.toContain('48000');
  await player.see('48000');
  outside.delay = 1;
});

// Each case holds the word for the title, the taps that lead to the window, the button that must
// wait, and the message it must not send yet.
test.each<[string, string[], string, MessageClass]>([
  ['taken back', ['mwk', 'Upgrade', 'Level up', 'closeBtn', 'Reset'], 'reset', ReqGodSecretResetMsg],
  [
    'transformed',
    ['syk', 'Level up', 'Level up', 'OK', 'closeBtn', 'syk', 'Transform'],
    'Transform',
    ReqGodMagicTransformMsg,
  ],
])(
  'a weapon is %s only when its next level has come, whose price is another',
  async (_, way, button, Order) => {
    const player = await onTab(DRESSED, GodTab.Equip);
    // The first two taps are made on a quick line. The rest happen while the level-up is
    // unanswered, so the final button meets a price that is about to change.
    await player.taps(...way.slice(0, 2));
    outside.delay = 120;
    await player.taps(...way.slice(2), button);
    expect([player.sent(Order), player.text()]).toEqual([[], expect.stringContaining(lang('stillOnItsWay'))]);
    outside.delay = 1;
  },
);

test('a weapon is taken back while another hero’s next level is on its way', async () => {
  const player = await onTab(DRESSED, GodTab.Equip);
  await player.taps('mwk', 'Reset');
  outside.delay = 120;
  // Sent past the window for a different hero. Waiting is kept per hero, so this open order must
  // not hold up the dressed hero's reset.
  MsgDispatcher.Instance.sendNetData(new ReqGodSecretUpgradeMsg({ godId: BARE }));
  await player.taps('reset');
  expect(player.sent(ReqGodSecretResetMsg)).toHaveLength(1);
  outside.delay = 1;
});

test('pieces are sold from the bag, and arms are broken up', async () => {
  const player = await newVeteran();
  await player.receive(`${gearId(3, 3)},1`);
  // The bag may hold dust already, so what was there before is taken off at the end.
  const dust = held(GEM_DUST);
  inBag(gearId(3, 3));
  await player.taps('Sell', 'Reduce', 'Add', 'Sell');
  expect(held(gearId(3, 3))).toBe(1);
  inBag(armId(1, 2, 2));
  await player.taps('Break up', 'Add', 'Break up');
  expect([held(armId(1, 2, 2)), held(GEM_DUST) - dust]).toEqual([0, 20]);
});

test('who finds an artifact before he can use it reads so on its card, and from which level on', async () => {
  const player = await newVeteran();
  const { FuncOpenData } = services.data;
  // Keeps the original function before the spy replaces it; calling it through the object inside
  // the mock would lead back into the mock.
  const { funcHasOpen } = FuncOpenData;
  // Function 1607 reads as closed, and other ids still get their true answer.
  const closed = vi.spyOn(FuncOpenData, 'funcHasOpen').mockImplementation(id => {
    return id !== 1607 && funcHasOpen.call(FuncOpenData, id);
  });
  inBag(gearId(AMULET, 1));
  await player.taps('Wear');
  expect(player.text()).toContain('Artifacts open when you reach level 17.');
  // The card stays open while the function opens. The same button must now lead on, as its reason
  // for refusing is asked for at each tap.
  closed.mockRestore();
  await player.taps('Wear');
  expect(player.text()).toContain('Pantheon');
});

test('an artifact rises on the least of the others, and never eats itself', async () => {
  const player = await onTab(DRESSED, GodTab.Equip);
  await player.taps('sqk', 'Level up', 'Level up');
  // Nothing has been put in yet, so the second tap is refused.
  expect(player.text()).toContain('That is not enough experience.');
  await player.taps('Put in all', 'Level up');
  // Six amulets of the lowest make are used up, while better ones are left alone.
  expect(player.sent(ReqGodEquipUpgradeMsg)).toMatchObject([
    { godId: DRESSED, consumeItems: [{ itemModelId: gearId(AMULET, 1), num: 6 }] },
  ]);
  expect(hero(DRESSED).equips).toContain(gearId(AMULET, 3));
  await dismissGains(player);

  // Given without a hero, so it is a lantern in the bag that rises here and not a worn one.
  openDialog(Type.GodArtifactUpLevelDlg, { itemModelId: lanternId(1) });
  await player.wait(600);
  await player.taps('Put in all');
  expect(player.text()).toContain('380/300');
  // Of two lanterns one is put in, and the other rises: only the best amulets are left.
  expect(player.text()).toContain('Artifacts | ★★★★★ | 4 | Put in all');

  const costs = (...ids: number[]) => ids.map(itemModelId => ({ itemModelId }));
  expect(warningAbout(gearId(AMULET, 1), costs(lanternId(2), gearId(AMULET, 2)))).toBe('106421');
  expect(warningAbout(gearId(AMULET, 1), costs(gearId(AMULET, 2), lanternId(2), lanternId(1)))).toBe(
    '106420',
  );
});

test('an artifact that was reopened before its reply goes on from its new level, with what is left of the bag', async () => {
  const player = await onTab(DRESSED, GodTab.Equip);
  const opening = { itemModelId: gearId(AMULET, 2), godId: DRESSED };
  // Hands over a fresh copy at each opening, still with the old model id, so the second window
  // begins with an id that the reply will make outdated.
  const reopen = async () => {
    openDialog(Type.GodArtifactUpLevelDlg, { ...opening });
    await player.taps('Put in all');
  };
  await reopen();
  outside.delay = 20;
  // The order goes out on a slow line and its window is closed at once. The next one therefore
  // opens before the artifact has risen.
  await player.taps('upLevelButton', 'closeBtn');
  await reopen();
  await player.until(() => hero(DRESSED).equips.includes(gearId(AMULET, 3)), 'the reply');
  outside.delay = 1;
  await dismissGains(player);
  // Zero of the new level's need: what was put in before the reply is gone from the bar, and the
  // bar belongs to the risen artifact.
  expect(player.text()).toContain(
    `0/${GodEquipProtoManager.Instance.getGodArtifact(gearId(AMULET, 3))?.q_upExp}`,
  );
});

test('a late reply closes the window that asked, not one that was opened since', async () => {
  const player = await onTab(BARE, GodTab.Equip);
  await player.taps('part2');
  outside.delay = 20;
  // The window that asked for part 2 is closed by hand, and one for part 3 is open when the reply
  // arrives. That reply may close its own window and no other.
  await player.taps('choice0', 'closeBtn', 'part3');
  await player.until(() => hero(BARE).equips.length, 'the reply');
  outside.delay = 1;
  await player.wait(600);
  expect(player.find('choice0')).toBeDefined();
});

test('the magic weapon is activated, raised with its attributes kept, and reset once in a while', async () => {
  const player = await onTab(READY, GodTab.Equip);
  // This hero has no weapon yet, so the first tap activates it. The second one, after the gain is
  // dismissed, opens its card.
  await player.taps('syk');
  await dismissGains(player);
  await player.taps('syk');
  // The first weapon can't be transformed, so its card has no such button.
  expect(player.find('Transform')).toBeUndefined();
  await player.taps('Level up', 'Keep its attributes', 'Level up');
  await dismissGains(player);
  // The affix has moved to the next weapon but kept its index 0, which is what keeping the
  // attributes means here.
  expect(hero(READY).magicweapon.affixId).toBe(affixOf(FIRST_MAGIC_WEAPON + 1, 0));
  await player.taps('closeBtn', 'syk', 'Reset', 'reset');
  expect(hero(READY).magicweapon.modelId).toBe(FIRST_MAGIC_WEAPON);

  openDialog(Type.MagicWeaponDlg, [hero(DRESSED), 0]);
  // The text comes only once the countdown has run down to it, so this wait is given a limit of
  // its own.
  await player.until(() => player.text().includes('00:59:50'), 'the countdown', 15_000);
});

test('a magic weapon’s card follows a reset whose answer comes late, and shows the hero’s skin', async () => {
  const player = await onTab(DRESSED, GodTab.Equip);
  const [skin] = q_skin.values();
  await player.wait(500);
  // Changes the client's record alone, which is enough for the icon that the card draws.
  services.data.GodData.changeRecords(DRESSED, { skinModelId: skin.q_id });
  await player.taps('syk');
  expect(partsOf(player.find('god') as Component).m_icon?.url).toBe(ResPath.get_God_Head(skin.q_icon));
  await player.taps('Reset');
  outside.delay = 30;
  // The card is opened again before the reset is answered. It still shows the higher weapon then
  // and has to drop the button for transforming when the reply comes.
  await player.taps('reset', 'syk');
  await player.until(() => hero(DRESSED).magicweapon.modelId === FIRST_MAGIC_WEAPON, 'the reply');
  outside.delay = 1;
  await dismissGains(player);
  expect(player.find('Transform')).toBeUndefined();
});

test('a rare result of a transform is given up only after a question', async () => {
  const player = await onTab(DRESSED, GodTab.Equip);
  const rare = affixOf(FIRST_MAGIC_WEAPON + 1, 3);
  await player.taps('syk', 'Transform');
  // Rolls until the rare affix is waiting, at most 40 times. The condition is checked before each
  // tap, because one more tap on a rare result would bring up the question.
  for (let tries = 0; tries < 40 && hero(DRESSED).magicweapon.notSaveAffixId !== rare; tries++)
    await player.taps('Transform');
  // The rare result is waiting now, so this tap must ask before rolling again.
  await player.taps('Transform');
  expect(player.text()).toContain('Give them up?');
  closeDialogByType(Type.AlertDialog);
  await player.taps('Save');
  // Saving moves the waiting affix into place and leaves 0, which stands for no result.
  expect(hero(DRESSED).magicweapon).toMatchObject({ affixId: rare, notSaveAffixId: 0 });
  await dismissGains(player);

  // The next level would draw others, and a reset has the first ones.
  const asks = () => {
    // Reads whether the question is there and then closes it, so the next check can't find the old
    // one. The s flag lets the dot run over line breaks in the window's text.
    const isAsked = /• the weapon’s attributes “Attack \d+, .*Go on\?/s.test(player.text());
    closeDialogByType(Type.AlertDialog);
    return isAsked;
  };
  openDialog(Type.GodMagicResetDlg, [hero(DRESSED)]);
  await player.taps('reset');
  // The affix is still the rare one, so the reset has waited for the answer. The checks on the
  // other ways of losing it follow the same pattern.
  expect([asks(), hero(DRESSED).magicweapon.affixId]).toEqual([true, rare]);
  closeDialogByType(Type.GodMagicResetDlg);
  openDialog(Type.GodExtractPreview, [[hero(DRESSED).godId], () => {}]);
  await player.taps('btnExtract');
  expect(asks()).toBe(true);
  closeDialogByType(Type.GodExtractPreview);
  openDialog(Type.MagicWeaponUpDlg, [hero(DRESSED), MagicChange.upgrade]);
  await player.taps('Level up');
  expect([asks(), hero(DRESSED).magicweapon.affixId]).toEqual([true, rare]);
  await player.taps('Keep its attributes', 'Level up');
  // With the attributes kept there is nothing to lose: no question comes, and the raised weapon's
  // affix is still rare.
  expect([asks(), isRareAffix(hero(DRESSED).magicweapon.affixId)]).toEqual([false, true]);
});

test('whoever raises a magic weapon reads which attributes go, what it costs to keep them, and what has come', async () => {
  const player = await onTab(DRESSED, GodTab.Equip);
  await player.taps('syk', 'Level up');
  // The price for keeping the attributes, 2, stands right beside the choice, after the picture of
  // the item.
  expect(player.text()).toMatch(/Keep its attributes \| \[img\S+ ?\S*\]2 \|/);
  await player.taps('Level up');
  // The choice to keep them wasn't made, so the window names what will be lost before it goes on.
  expect(player.text()).toContain('• the weapon’s attributes “Attack 120, ');
  await player.taps('OK');
  // A new day shows the window anew meanwhile.
  MsgDispatcher.Instance.sendEvent(Message.NEW_DAY);
  await player.see('clickBg');
  expect(player.text()).toMatch(/Weapon attributes.*Before: Attack 120, .*Now: /s);
  // A raised weapon must be shown as a change with before and after, not as one just gained, even
  // when the new day draws the window again.
  expect(player.text()).not.toContain('It is yours!');
});

test('attributes that have no next level can’t be paid for to be kept', async () => {
  const player = await onTab(DRESSED, GodTab.Equip);
  // Makes each lookup of an affix fail, so the current attributes seem to have no counterpart on
  // the next level.
  vi.spyOn(q_affix, 'find').mockImplementation(() => undefined);
  openDialog(Type.MagicWeaponUpDlg, [hero(DRESSED), MagicChange.upgrade]);
  const price = held(SEALING_WAX);
  await player.taps('Keep its attributes', 'Level up');
  // The wax is counted before and after: the refusal must come before anything is paid.
  expect([player.text().includes('can’t have these'), held(SEALING_WAX)]).toEqual([true, price]);
});

test('the secret weapon is activated, raised and reset', async () => {
  const player = await onTab(READY, GodTab.Equip);
  await player.taps('mwk');
  await dismissGains(player);
  await player.taps('mwk', 'Upgrade', 'Level up', 'Level up', 'closeBtn');
  // The weapon starts at level 1 and is raised twice, which gives 3; the reset then brings it back
  // to 1.
  expect(hero(READY).secretweapon).toMatchObject({ lvId: 3, skillLv: 2 });
  await player.taps('Reset', 'reset');
  expect(hero(READY).secretweapon.lvId).toBe(1);
});

// Each case names the taps that lead to the window, the button that pays, and the item whose count
// is read from the text.
test.each([
  { way: ['Strengthen'], button: 'one', price: WHETSTONE },
  { way: ['mwk', 'Upgrade'], button: 'Level up', price: SECRET_SCROLL },
  { way: ['syk', 'Level up', 'Keep its attributes'], button: 'Level up', price: MAGIC_DUST },
])('$way: after a payment whose reply was lost the window shows the next price', async one => {
  const { way, button, price } = one;
  const player = await onTab(DRESSED, GodTab.Equip);
  // Builds the pattern from the count held now: with 50 in the bag it looks for "50", the closing
  // tag, a slash and the price. It yields undefined while the window still shows an older count.
  const shownPrice = () => player.text().match(new RegExp(`>${held(price)}</font>/\\d+`))?.[0];
  await player.taps(...way);
  const before = shownPrice();
  expect(before).toBeDefined();
  await player.loseAnswerTo(button);
  // Waits until the text agrees with the bag again and differs from before, so both a stale count
  // and a stale price would fail.
  await player.until(() => shownPrice() && shownPrice() !== before, 'the next price');
});

test('a late reply about one hero leaves the window with the next one', async () => {
  const player = await onTab(DRESSED, GodTab.Equip);
  // Swallows the requests but remembers their arguments, so the test can decide when the reply
  // comes.
  const ask = vi.spyOn(services.data.GodEquipData, 'reqGodSecretUpgrade').mockReturnValue();
  for (const godId of [DRESSED, READY]) {
    openDialog(Type.SecretWeaponUpDlg, hero(godId));
    await player.wait(600);
    if (godId === DRESSED) {
      await player.taps('Level up');
      closeDialogByType(Type.SecretWeaponUpDlg);
    }
  }
  // The second argument of the first call is the callback for the dressed hero. It is run by hand
  // after his window has closed and the other hero's has opened.
  const [[, tell]] = ask.mock.calls;
  tell?.(new ResGodSecretUpgradeMsg({ godId: DRESSED, secretweapon: hero(DRESSED).secretweapon }));
  await player.taps('Level up');
  // The second order must name the hero now on show, which fails if the late reply has put the
  // first one back.
  expect(ask.mock.calls.map(([godId]) => godId)).toEqual([DRESSED, READY]);
});

test('a window is about the hero for whom it opens, also while his newest details are on their way', async () => {
  const player = await onTab(READY, GodTab.Equip);
  await player.taps('mwk');
  await dismissGains(player);
  // Opens and closes the window for another hero first, so that anything it remembers of him would
  // show up in the order below.
  openDialog(Type.SecretWeaponUpDlg, hero(DRESSED));
  await player.wait(600);
  closeDialogByType(Type.SecretWeaponUpDlg);

  outside.delay = 30;
  await player.tap('Wear the best');
  // Waits for the moment when the client knows its details of the hero to be out of date; the
  // window is opened in just that gap.
  await player.until(() => !services.data.GodData.isCurrent(READY), 'a change of the hero');
  await player.taps('mwk', 'Upgrade', 'Level up');
  outside.delay = 1;
  expect(player.sent(ReqGodSecretUpgradeMsg).map(({ godId }) => godId)).toEqual([READY]);
});

test('arms are worn at one tap, raised, and swapped with another hero', async () => {
  const player = await onTab(BARE, GodTab.Arm);
  await player.taps('Take all off');
  expect(player.text()).toContain('This hero wears no arms.');
  await player.taps('Wear the best');
  // The list goes from 5 to 7: position 6 stays empty even after the best arms are put on.
  expect(hero(BARE).arms.map(arm => arm.pos)).toEqual([1, 2, 3, 4, 5, 7, 8]);
  await player.wait(1000);
  await player.taps('Wear the best');
  expect(player.text()).toContain('Your bag has no better arms');

  // Read before the swap, since afterwards this arm is expected on the other hero.
  const former = armAt(BARE, 7)?.modelId;
  await player.taps('arm8', 'Replace', 'Replace');
  // The other hero's choice is refused for position 8 because of the skill, and then allowed for
  // position 7, where the arm it replaces makes way.
  expect(player.text()).toContain('already wears an arm with this skill');
  await player.taps('closeBtn', 'arm7', 'Replace', 'Replace');
  expect([armAt(BARE, 7)?.modelId, armAt(DRESSED, 7)?.modelId]).toEqual([armId(SPECIAL, 1, 2, 5), former]);

  openDialog(Type.ArmUpLvDlg, [armAt(BARE, 4)!.modelId, hero(BARE), 4]);
  await player.taps('upLevelButton');
  // The order is tried with nothing put in first, so the refusal is seen before the five arms are
  // spent.
  expect(player.text()).toContain('Put in five arms first.');
  await player.taps('Put in all', 'upLevelButton');
  expect(q_godemblem.find(armAt(BARE, 4)!.modelId)?.q_level).toBe(2);
});

test('an enchanted arm is used up only by him who chooses it, and after a question', async () => {
  const player = await onTab(DRESSED, GodTab.Arm);
  const [plain, enchanted] = [armId(SPECIAL, 1, 2), armId(SPECIAL, 2, 2, 6)];
  // Fills the plain arms up to exactly four and adds an enchanted one, so the five that are needed
  // can't be reached with plain arms alone.
  await player.receive(`${plain},${4 - held(plain)};${enchanted},1`);
  openDialog(Type.ArmUpLvDlg, [armId(SPECIAL, 1, 2, 5), hero(DRESSED), 7]);
  // The second tap finds just the enchanted arm left, which "Put in all" doesn't take; the count
  // stays at 4 of 5 with a text that says why.
  await player.taps('Put in all', 'Put in all');
  expect(player.text()).toMatch(/4<\/font>\/5.*The rest is enchanted/s);
  // Taps the fifth row itself, which is how the player chooses the enchanted arm on purpose.
  const { x, y } = centreOf((player.find('bag') as List).children[4]);
  pointer.tap(x, y);
  await player.wait(500);
  await player.taps('upLevelButton');
  expect(player.text()).toMatch(/• the enchantment “It shines.*• the enchantment “It blazes/s);
  // The question names both enchantments and is still open, so neither arm may have changed yet.
  expect([held(enchanted), armAt(DRESSED, 7)?.modelId]).toEqual([1, armId(SPECIAL, 1, 2, 5)]);
});

test('the choice of an arm follows what other heroes have put on since it opened', async () => {
  const player = await onTab(DRESSED, GodTab.Arm);
  await player.taps('Wear the best');
  // Opened for the bare hero before the other one changes his arms, so the list has to follow a
  // change it didn't cause.
  openDialog(Type.GodArmChangeTips, [hero(BARE), 1, 1, 0]);
  await player.see('choice0');
  // On a slow line an earlier choice is answered now.
  services.data.GodArmData.reqInlayArm(DRESSED, armId(1, 1, 1), 4);
  await player.wait(500);
  // The list begins with what has come back to the bag.
  await player.taps('choice0');
  // The first choice is the arm that has just come back, not the one that stood first when the
  // window opened.
  expect(armAt(BARE, 1)?.modelId).toBe(armId(1, 2, 2));
});

test('on a slow line a window offers no arms that an earlier one uses up', async () => {
  const player = await onTab(BARE, GodTab.Arm);
  await player.taps('Wear the best');
  const arm = armAt(BARE, 4)!.modelId;
  // Finds the list again at each call, because the window that holds it is closed and another
  // opened in between.
  const offered = () => (player.find('bag') as List).numItems;
  openDialog(Type.ArmUpLvDlg, [arm, hero(BARE), 4]);
  await player.taps('Put in all');
  const before = offered();
  outside.delay = 20;
  await player.taps('upLevelButton', 'closeBtn');
  // This window belongs to another hero and opens while the five arms are still being used up.
  openDialog(Type.ArmUpLvDlg, [armAt(DRESSED, 1)!.modelId, hero(DRESSED), 1]);
  await player.until(() => armAt(BARE, 4)!.modelId !== arm, 'the reply');
  outside.delay = 1;
  await player.wait(600);
  // Five arms went into the first order, so the new window must offer five fewer than before.
  expect(offered()).toBe(before - 5);
});

test.each([
  ['a new level', () => openDialog(Type.ArmUpLvDlg, [armId(1, 1, 1), hero(DRESSED), 1])],
  ['an enchantment', () => openDialog(Type.GodArmEnchantDlg, [armId(SPECIAL, 1, 2)])],
])('the arms that %s can use up follow the bag, and what is put in stays', async (_, open) => {
  const player = await onTab(DRESSED, GodTab.Arm);
  open();
  await player.wait(600);
  const rows = (name: string) => (player.find(name) as List).items as unknown[];
  // Rows for an enchantment are stacks with a number, and a row without one counts as a single
  // arm, so the same sum serves both windows.
  const count = () => sum(rows('bag').map(row => (row as Partial<GodArmEnchantItem>).num ?? 1));
  await player.taps('Put in all');
  const [before, putIn] = [count(), JSON.stringify(rows('costs'), (_key, value) => String(value))];
  await player.receive(`${armId(1, 1, 1)},2`);
  await player.wait(500);
  // Two arms were received, and they must show up among those on offer without touching what is
  // already put in.
  expect(count()).toBe(before + 2);
  expect(JSON.stringify(rows('costs'), (_key, value) => String(value))).toBe(putIn);
});

test.each([
  ['a new level', () => openDialog(Type.ArmUpLvDlg, [armId(1, 1, 1), hero(DRESSED), 1])],
  ['an enchantment', () => openDialog(Type.GodArmEnchantDlg, [armId(SPECIAL, 1, 2)])],
  ['an artifact', () => openDialog(Type.GodArtifactUpLevelDlg, { itemModelId: lanternId(1) })],
])(
  'what is put in for %s stays through a lost connection, and is gone at the next opening',
  async (_, open) => {
    const player = await newVeteran();
    // Copies each entry, so a later change to the window's own objects can't alter the remembered
    // list as well.
    const putIn = () =>
      (player.find('costs') as List).items.map(item => (item instanceof Object ? { ...item } : item));
    open();
    await player.taps('Put in all');
    const before = putIn();
    player.loseConnection();
    // Leaves time for the connection to come back, with the window open all the while.
    await player.wait(10_000);
    expect(putIn()).toEqual(before);
    await player.taps('closeBtn');
    open();
    await player.wait(600);
    // Closing ends the choice: the new window may have places, but none of them is filled.
    expect(putIn().some(item => item !== undefined)).toBe(false);
  },
);

test('a baptism that was paid for waits when its window is torn away', async () => {
  const player = await onTab(DRESSED, GodTab.Arm);
  await player.taps('arm2', 'Baptize', 'Baptize', 'closeBtn');
  expect(player.text()).toContain('The result is not saved.');
  // The result waits in the arm's own record, and that is how the next window finds it.
  const result = armAt(DRESSED, 2)?.targetModelId;
  // Closes the question and then the window without an answer, as when something else removes
  // them.
  closeDialogByType(Type.AlertDialog);
  closeDialogByType(Type.GodArmBaptize);
  await player.taps('arm2', 'Baptize', 'Save');
  expect(armAt(DRESSED, 2)).toMatchObject({ modelId: result, targetModelId: 0 });
});

test('a result whose reply was lost with the connection comes with the next', async () => {
  const player = await onTab(DRESSED, GodTab.Arm);
  await player.taps('arm2', 'Baptize');
  // Writes the result into the sandbox's record alone, so the client learns of it only with the
  // next connection.
  gearOf(findHero(player.record, DRESSED)!).arms[2].target = armId(2, 1, 2);
  player.loseConnection();
  await player.until(() => player.find('Save'), 'the result', 30_000);
});

test('what was rolled for an arm of the bag waits as well, also over a new login', async () => {
  // A fixed name, because the second login below has to reach the same account and find the result
  // there.
  let player = await play({ account: 'veteranWithResult' });
  const ruby = armId(1, 2, 2);
  inBag(ruby);
  await player.taps('Baptize', 'Baptize');
  // Remembered before the new login, so the arm that is saved later can be compared with the one
  // rolled now.
  const result = services.data.GodArmData.getWaitingResult(ruby);
  player = await play({ account: 'veteranWithResult' });
  inBag(ruby);
  await player.taps('Baptize', 'Save');
  // After saving, the result lies in the bag and 0 tells that nothing is waiting any more.
  expect([held(result) > 0, services.data.GodArmData.getWaitingResult(ruby)]).toEqual([true, 0]);
  await player.see(`${ItemProtoManager.Instance.getProto(result).q_name} +1`);
});

test('nothing is saved while a roll is under way, and a lost reply leaves a way on', async () => {
  const player = await onTab(DRESSED, GodTab.Arm);
  await player.taps('arm2', 'Baptize', 'Baptize');
  // No answers come from here on, so the second roll stays open while "Save" is tapped.
  outside.isDead = true;
  await player.taps('Baptize', 'Save');
  outside.isDead = false;
  // Saving now could keep another result than the one on show, so the tap must not send anything.
  expect(player.sent(ReqGodArmSaveMsg)).toEqual([]);
  expect(armAt(DRESSED, 2)?.targetModelId).toBeGreaterThan(0);
  // After the wait the lost roll no longer blocks the window, and the result can be saved.
  await player.wait(30_000);
  await player.taps('Save');
  expect(armAt(DRESSED, 2)?.targetModelId).toBe(0);
});

test('a first enchantment can be paid for with other arms', async () => {
  const player = await newVeteran();
  const rune = armId(SPECIAL, 1, 2);
  inBag(rune);
  await player.taps('Enchant', 'Use other arms', 'Put in all', 'Enchant');
  // held serves as the filter, so a count of 0 drops out: exactly one enchanted form of the rune
  // is in the bag.
  expect(GodArmProtoMgr.Instance.getGodarmEnchants(rune).filter(held)).toHaveLength(1);
});

test('no more arms are put in than an earlier order has left', async () => {
  const player = await newVeteran();
  inBag(armId(SPECIAL, 1, 2));
  await player.taps('Enchant', 'Use other arms');
  const bag = player.find('bag') as List;
  const stacks = bag.items as readonly GodArmEnchantItem[];
  // Four of them would fill the bar.
  const place = stacks.findIndex(({ num }) => num > 4);
  const { itemModelId } = stacks[place];
  await player.tap(bag.rowOf(place)!);
  await player.see(lang('106412'));
  // Takes all but one of the stack away on the server's side while the window still offers the
  // larger number.
  outside.world.act(player.record, turn => pay(turn, `${itemModelId},${held(itemModelId) - 1}`));
  await player.wait(500);
  await player.taps(lang('106412'));
  // One arm is worth 10 of the 40, so just the one that is left was put in.
  expect(player.text()).toContain('Experience | 10/40');
});

test('a rare enchantment is replaced only after a question, and the window goes on with the new arm', async () => {
  const player = await onTab(DRESSED, GodTab.Arm);
  await player.taps('arm7', 'Enchant', 'Enchant');
  // Kept before saving: the arm must turn into exactly this one after the question.
  const result = armAt(DRESSED, 7)?.targetModelId;
  await player.taps('Save');
  expect(player.text()).toContain('Replace it?');
  await player.taps(lang('sure'));
  await dismissGains(player);
  expect(armAt(DRESSED, 7)?.modelId).toBe(result);
  // With the result taken over, the window stands at the new arm with nothing waiting to be saved.
  expect(player.find('Save')).toBeUndefined();
});

test('a window stays with the arm of the bag that it has enchanted, though another of its kind lies there', async () => {
  const player = await newVeteran();
  const rune = armId(SPECIAL, 1, 2);
  inBag(rune);
  await player.taps('Enchant', 'Enchant', 'Save');
  await dismissGains(player);
  player.loseConnection();
  await player.wait(4000);
  // Called for its effect alone: the enchantments sent so far are taken out, so the next reading
  // begins with the order that follows.
  player.sent(ReqGodArmEnchantmentMsg);
  await player.taps('Enchant');
  const [{ modelId }] = player.sent(ReqGodArmEnchantmentMsg);
  // The order names the enchanted arm, although a plain one of the same kind still lies in the bag
  // and could be mistaken for it after the new connection.
  expect([held(rune), GodArmProtoMgr.Instance.isEnchant(modelId)]).toEqual([1, true]);
});

test('on a slow line a window that opens behind "Save" goes on with the new arm', async () => {
  const player = await onTab(DRESSED, GodTab.Arm);
  await player.taps('arm2', 'Baptize', 'Baptize');
  const result = armAt(DRESSED, 2)?.targetModelId;
  outside.delay = 20;
  // The window is opened again while the saving is unanswered, so it still meets the old arm and
  // its result.
  await player.taps('Save', 'arm2', 'Baptize');
  await player.until(() => armAt(DRESSED, 2)?.modelId === result, 'the new arm');
  outside.delay = 1;
  expect(player.find('Save')).toBeUndefined();
  await player.taps('Baptize');
  // A new roll goes through, which shows that the window has moved on to the arm that was saved.
  expect(armAt(DRESSED, 2)?.targetModelId).toBeGreaterThan(0);
});

test.each<[string, number, MessageClass]>([
  ['Enchant', armId(SPECIAL, 1, 2), ReqGodArmEnchantmentMsg],
  ['Baptize', armId(1, 2, 2), ReqGodArmBaptizeMsg],
])('while "%s" is being saved nothing is paid for another arm of that kind', async (way, arm, Roll) => {
  const player = await newVeteran();
  inBag(arm);
  await player.taps(way, way);
  await player.wait(600);
  // Empties the record of rolls made so far, so the check below sees those made during the saving.
  player.sent(Roll);
  outside.delay = 60;
  await player.taps('Save');
  // If the window has gone after "Save", it is opened again from the bag, where another arm of the
  // kind lies.
  if (!player.find('Save')) {
    inBag(arm);
    await player.taps(way);
  }
  await player.taps(way);
  // Neither a roll nor a question may come: the result is no longer given up, as it is being
  // saved.
  expect([player.sent(Roll), player.text()]).toEqual([[], expect.not.stringContaining('Give it up?')]);
  await player.taps('closeBtn');
  expect(player.text()).not.toContain('is not saved');
  outside.delay = 1;
});

test('a rare result that is being saved is not asked about, and is never rolled over', async () => {
  const player = await onTab(DRESSED, GodTab.Equip);
  const rare = affixOf(FIRST_MAGIC_WEAPON + 1, 3);
  // Puts the rare result on the server's side and, in the next line, into the client's record, so
  // both agree without rolling for it.
  gearOf(findHero(player.record, DRESSED)!).magic.pending = rare;
  Object.assign(hero(DRESSED).magicweapon, { notSaveAffixId: rare });
  await player.taps('syk', 'Transform');
  outside.delay = 20;
  await player.taps('Save', 'Transform');
  expect(player.text()).not.toContain('Give them up?');
  // The rare affix arrives in its place, which it could not if the tap on "Transform" had rolled
  // over it.
  await player.until(() => hero(DRESSED).magicweapon.affixId === rare, 'the reply');
  outside.delay = 1;
});

test('a new level that comes late is no result of a transform', async () => {
  const player = await onTab(DRESSED, GodTab.Equip);
  // Remembered to tell when the level-up has been answered, as that changes the weapon's model.
  const { modelId } = hero(DRESSED).magicweapon;
  await player.taps('syk', 'Level up');
  outside.delay = 30;
  await player.taps('Level up', 'OK', 'closeBtn', 'syk', 'Transform');
  await player.until(() => hero(DRESSED).magicweapon.modelId !== modelId, 'the reply');
  outside.delay = 1;
  await player.wait(800);
  // The place for a result still shows as unknown: the new level's attributes must not be taken
  // for something rolled.
  expect(player.find('unknown')).toBeDefined();
});

test.each<[string, () => void, () => void]>([
  [
    'raises an arm',
    () => openDialog(Type.ArmUpLvDlg, [armAt(DRESSED, 1)!.modelId, hero(DRESSED), 1]),
    () => services.data.GodArmData.reqUnloadArm(DRESSED, 1),
  ],
  [
    'enchants an arm',
    () => openDialog(Type.GodArmEnchantDlg, [armAt(DRESSED, 7)!.modelId, hero(DRESSED), 7]),
    () => services.data.GodArmData.reqUnloadArm(DRESSED, 7),
  ],
  [
    'raises an artifact',
    () => openDialog(Type.GodArtifactUpLevelDlg, { itemModelId: gearId(AMULET, 2), godId: DRESSED }),
    () => services.data.GodEquipData.sendDemountMsg(DRESSED, AMULET),
  ],
])('the window that %s closes when an earlier order takes that off', async (_, open, takeOff) => {
  const player = await onTab(DRESSED, GodTab.Equip);
  open();
  await player.see('Put in all');
  // Ordered straight through the data, as by a tap made before the window opened. Once the piece
  // is off, the window has nothing left to work on and must close.
  takeOff();
  await player.wait(300);
  expect(player.find('Put in all')).toBeUndefined();
});

test('the card of a worn piece stays when its like in the bag is sold by an earlier order', async () => {
  const player = await onTab(DRESSED, GodTab.Equip);
  const sword = gearId(1, 4);
  // Now the same sword is both worn and in the bag, and the card has to keep the two apart.
  await player.receive(`${sword},1`);
  outside.delay = 60;
  // The sale is ordered first and answered after the card has opened. The card shows a worn piece,
  // so the end of the bag's stack must not close it.
  services.data.BagData.sendSellItemMsg(
    services.data.BagPack.find(one => one.itemModelId === sword)!.itemId,
    1,
  );
  await player.taps('part1');
  await player.until(() => !held(sword), 'the sale');
  await player.wait(3000);
  outside.delay = 1;
  expect(player.find('Take off')).toBeDefined();
});

// Each case gives the word for the title, how the window opens, and something in it that can be
// looked for.
test.each<[string, () => void, string]>([
  ['a piece', () => openDialog(Type.GodEquipChangeTips, [DRESSED, 1, null]), 'choice0'],
  ['an arm', () => openDialog(Type.GodArmChangeTips, [hero(DRESSED), 1, 1, 0]), 'choice0'],
  ['strength', () => GodUtils.openGodEquipStrength(DRESSED, 1), 'Reset all slots'],
  ['a skin', () => openGodSkinDlg(0, hero(DRESSED), hero(DRESSED).modelId, 1, null), 'wear'],
  ['potential', () => openDialog(Type.PotenMainDlg, DRESSED), 'slot1'],
])(
  'the window that gives a hero %s closes when he is given up by an earlier order',
  async (_, open, part) => {
    const player = await newVeteran();
    open();
    await player.see(part);
    // Lets the server announce that the hero is gone, with no order from the window on show.
    outside.world.act(player.record, ({ send }) => send(new ResDecomposeGodMsg({ godId: [DRESSED] })));
    await player.wait(300);
    expect(player.find(part)).toBeUndefined();
  },
);

test('arms that find no place stay in the bag, and the enchanted one is no material', async () => {
  await newVeteran();
  const data = new GodArmEnchantData(1);
  const countOf = (id: number) => data.items.find(item => item.itemModelId === id)?.num;
  // Set before the list is built, so the arm to be enchanted can be left out of the material.
  data.setItem(oneOf(armId(SPECIAL, 1, 2)));
  data.setItems();
  const [first, second] = data.items;
  // The two portions of the first stack, 1 and 2, merge into one cost of 3 worth 30, and the
  // second stack stays whole in the bag.
  data.putCosts([first.withCount(1), second, first.withCount(2)]);
  expect([data.costs[0]?.num, data.progress.value]).toEqual([3, 30]);
  expect([first.itemModelId, second.itemModelId, armId(SPECIAL, 1, 2)].map(countOf)).toEqual([
    first.num - 3,
    second.num,
    1,
  ]);
  // Taking the cost out again must return the three arms and bring the progress back to 0.
  data.deleteCosts([data.costs[0]!]);
  expect([countOf(first.itemModelId), data.progress.value]).toEqual([first.num, 0]);
});

test('what a hero’s arms bring in all follows an order that is answered late', async () => {
  const player = await onTab(DRESSED, GodTab.Arm);
  // Takes the last match, as the text of the whole screen may hold more than one such line.
  const attack = () =>
    player
      .text()
      .match(/Attack<\/font> (\d+)/g)
      ?.at(-1);
  await player.taps('check');
  const before = attack();
  closeDialogByType(Type.AttributePanel2);
  await player.wait(300);
  outside.delay = 60;
  await player.taps('Wear the best', 'check');
  // Right after the order the old sum still stands. The first value must hold a digit, so two
  // missing texts can't pass for equal ones.
  expect([before, attack()]).toEqual([expect.stringMatching(/\d/), before]);
  await player.until(() => attack() !== before, 'the arms that he wears now');
  outside.delay = 1;
});

test.each([
  ['divine fire', 3, {}],
  ['the level at which its slot opens, as he was reset', 2, { level: 1 }],
])('only after a question an arm outgrows a hero who lacks %s', async (_, level, now) => {
  const player = await onTab(BARE, GodTab.Arm);
  await player.receive(`${armId(1, 1, level)},7;${armId(2, 1, level)},2;${armId(3, 1, level)},2`);
  await player.taps('Wear the best');
  // Changes the server's record and then the client's in the same way. The first case passes an
  // empty object, since that hero already lacks the divine fire.
  Object.assign(findHero(player.record, BARE)!, now);
  services.data.GodData.changeRecords(BARE, now);
  openDialog(Type.ArmUpLvDlg, [armAt(BARE, 1)!.modelId, hero(BARE), 1]);
  await player.taps('Put in all', 'upLevelButton');
  // The arm is still worn, because the window has asked and not yet been answered.
  expect(armAt(BARE, 1)).toBeDefined();
});

test('a raised arm that has become the like of another of its hero is said to be in the bag', async () => {
  const player = await onTab(DRESSED, GodTab.Arm);
  const [anger, calm] = [armId(SPECIAL, 1, 2), armId(SPECIAL, 2, 2)];
  await player.receive(`${anger},6;${calm},1`);
  // The two skills are put on positions 7 and 8, so that raising the first can turn it into the
  // like of the second.
  services.data.GodArmData.reqInlayArm(DRESSED, anger, 7);
  services.data.GodArmData.reqInlayArm(DRESSED, calm, 8);
  await player.wait(1000);
  openDialog(Type.ArmUpLvDlg, [anger, hero(DRESSED), 7]);
  // Fixes the dice, so the raised arm gets the skill that the hero already has on position 8.
  vi.spyOn(outside.world, 'roll').mockReturnValue(1);
  await player.taps('Put in all', 'upLevelButton');
  await player.see('It worked!');
  // The new arm can't be worn beside its like: position 7 is empty and the arm is in the bag,
  // which the text must say.
  expect([armAt(DRESSED, 7), held(armId(SPECIAL, 2, 3))]).toEqual([undefined, 1]);
  expect(player.text()).toContain('already wears an arm with this skill');
});

test('a hero whom divine fire has made anew wears the best arms at one tap', async () => {
  const player = await onTab(BARE, GodTab.Arm);
  // The two sides name the same values differently: fire and stars here are reincarnateLv and
  // starCnt in the client. Both must be changed alike, or the order would be judged by other
  // values than the window.
  Object.assign(findHero(player.record, BARE)!, { fire: 1, level: 1, stars: 3 });
  services.data.GodData.changeRecords(BARE, { reincarnateLv: 1, level: 1, starCnt: 3 });
  await player.taps('Wear the best');
  expect(hero(BARE).arms).not.toEqual([]);
});

test('a better arm takes the place of one with the same skill at one tap', async () => {
  const player = await onTab(BARE, GodTab.Arm);
  await player.taps('Wear the best');
  await player.receive(`${armId(SPECIAL, 1, 3)},1`);
  await player.wait(1000);
  await player.taps('Wear the best');
  // The better arm lands on position 7 itself, so the one with the same skill has made way for it.
  expect(armAt(BARE, 7)?.modelId).toBe(armId(SPECIAL, 1, 3));
});

test('a hero isn’t given the arm of another in return when he wears its like', async () => {
  const player = await onTab(BARE, GodTab.Arm);
  const calm = armId(SPECIAL, 2, 2);
  const { GodArmData } = services.data;
  await player.receive(`${calm},1`);
  // The bare hero's arm is of the kind that the dressed one wears enchanted on position 7. It
  // can't go to him in return for the arm on 8, yet the swap itself must still succeed.
  GodArmData.reqInlayArm(BARE, armId(SPECIAL, 1, 2), 7);
  GodArmData.reqInlayArm(DRESSED, calm, 8);
  await player.wait(1000);
  await player.taps('arm7', 'Replace', 'choice3');
  expect([armAt(BARE, 7)?.modelId, player.text().includes('That cannot be done now')]).toEqual([calm, false]);
});

test('artifacts that are left in the list aren’t said to be none', async () => {
  const player = await onTab(BARE, GodTab.Equip);
  const [amulet, lantern] = [gearId(AMULET, 1), lanternId(1)];
  outside.world.act(player.record, turn => {
    // Leaves a single plain amulet and, with the next line, no plain lantern. That amulet is the
    // one to be raised, so "Put in all" finds none of them to take.
    removeItems(turn, amulet, held(amulet) - 1);
    removeItems(turn, lantern, held(lantern));
  });
  await player.wait(1000);
  openDialog(Type.GodArtifactUpLevelDlg, { itemModelId: amulet });
  await player.taps('Put in all');
  expect(player.text()).not.toContain('There is no artifact to put in.');
});

test('a hero who was reset can give his arms back', async () => {
  const player = await onTab(BARE, GodTab.Arm);
  await player.taps('Wear the best');
  openDialog(Type.GodResetDlg, [hero(BARE)]);
  // The reset sets the hero back to level 1 but leaves his arms on, and taking them off must work
  // at that level too.
  await player.taps('reset', 'OK');
  await dismissGains(player);
  await player.taps('Take all off');
  expect([hero(BARE).level, hero(BARE).arms]).toEqual([1, []]);
});

test('a hero who was reset takes no arm from another that he can’t wear yet', async () => {
  const player = await onTab(BARE, GodTab.Arm);
  await player.taps('Wear the best');
  openDialog(Type.GodResetDlg, [hero(BARE)]);
  await player.taps('reset', 'OK');
  await dismissGains(player);
  // The arm chosen here is on another hero. The check of the slot's level, 60, has to come before
  // it is taken from him.
  await player.taps('arm7', 'Replace', 'choice2');
  expect(player.text()).toContain(lang('armSlotOpens', 60));
  expect(armAt(DRESSED, 7)).toBeDefined();
});
