/*
 * Plays on a line that is slow, silent or broken, and checks that the player is neither told what
 * the server hasn't said nor made to pay twice. The stories share "outside", which governs the
 * line, and "player", which is renewed before each of them. A typical one slows the line, acts,
 * looks before the reply is in and again afterwards, then makes the line quick, closes what is
 * open and lets a second pass. Reading the sent orders empties their list, so a bare call to
 * "sent" marks where counting begins.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { Token } from '../sandbox/content/activityDraws';
import { Ticket } from '../sandbox/content/summon';
import { removeItems } from '../sandbox/game/bag';
import { stock } from '../sandbox/game/wallet';
import { closeAll, closeDialogByType } from '../src/core/dialogs';
import { DisplayLayerManager } from '../src/core/displayLayerManager';
import { GameConfig } from '../src/core/gameConfig';
import { askServer, hasTold } from '../src/core/orders';
import { running } from '../src/core/running';
import { uiRoot } from '../src/core/screenConfig';
import { whereabouts } from '../src/core/whereabouts';
import { CopyTypeName } from '../src/data/config/copyTypeName';
import { DIAMONDS, EXPERIENCE } from '../src/data/config/currencies';
import { q_funcopen } from '../src/data/config/qFuncopenProtoManger';
import { GodDataCtrl } from '../src/data/gods/godDataCtrl';
import { RankKind } from '../src/data/nodes/arenas/rankKind';
import { type DialogType, DialogWindowType } from '../src/framework/dialogTypes';
import { Message } from '../src/framework/message';
import { MsgDispatcher } from '../src/framework/msgDispatcher';
import { PageUIType } from '../src/framework/pageUIType';
import { services } from '../src/framework/services';
import { GameUtils } from '../src/framework/utils/gameUtils';
import { lang } from '../src/framework/utils/lang';
import { clock } from '../src/platform/clock';
import { Window } from '../src/platform/kit/window';
import type { DisplayNode } from '../src/platform/node';
import { pointer } from '../src/platform/pointer';
import { TextField } from '../src/platform/text/textField';
import type { TextInput } from '../src/platform/text/textInput';
import { ReqMissionDoMsg } from '../src/protocol/activities';
import { ResOnlineLoopInfoMsg } from '../src/protocol/benefits';
import { ReqChatMsg } from '../src/protocol/chat';
import { ResCrossArenaEventMsg, ResCrossGradeRankMsg } from '../src/protocol/crossArena';
import { ReqDragonFightSetMsg } from '../src/protocol/dragons';
import { ReqFastFightingResultMsg } from '../src/protocol/fastFight';
import { ReqGodArmEnchantmentSaveMsg, ReqGodArmSaveMsg } from '../src/protocol/godArms';
import { ReqGodMagicSaveMsg } from '../src/protocol/godEquip';
import { ReqDecomposeGodMsg } from '../src/protocol/gods';
import { ResGuildMemberOnlineMsg } from '../src/protocol/guild';
import { GuildRedPacketBean } from '../src/protocol/guildHelp';
import { ReqBuyAdvTicketMsg, ReqDrawMsg } from '../src/protocol/luckyDraw';
import { MercSimpleInfo, ResMyLentMercMsg } from '../src/protocol/mercenaries';
import { ReqRankInfoMsg } from '../src/protocol/rankings';
import { ReqShareInfoMsg, ResShareInfoMsg } from '../src/protocol/share';
import { ReqRefreshItemsMsg, ReqShopInfoMsg } from '../src/protocol/shop';
import { ReqGodTalentSaveMsg } from '../src/protocol/talent';
import { ReqHuntMsg } from '../src/protocol/treasureHunt';
import type { MessageClass, WireMessage } from '../src/protocol/wire';
import { ReqEnterSglZoneMsg, ReqSvrFightSglZoneMsg } from '../src/protocol/zoneFight';
import { openFightDragonDlg } from '../src/ui/common/dragons/dragonUtils';
import { PeakUtils } from '../src/ui/common/peakArena/peakUtils';
import { ShopKind } from '../src/ui/features/adventure/dungeon/dgaUtils';
import { neighbours } from '../src/ui/framework/neighbours';
import { openAnyDialog, openDialog } from '../src/ui/framework/openDialog';
import { openPage } from '../src/ui/framework/openPage';
import { confirmDialog } from '../src/ui/framework/utils/confirmations';
import { _openBuyDialog } from '../src/ui/framework/utils/openings';
import {
  OpenQuickFightDialog,
  openCorpsUseItemDlg,
  openHornChatDlg,
} from '../src/ui/framework/utils/uiOpeners';
import { centreOf, FRAME } from './hand';
import { cashier, outside, type Player, play } from './headless';
import { samplesOf } from './screens/features';
import { Sitting, uiSystem } from './screens/sitting';
import { shownNodes } from './shownNodes';
import { A_FIGHT, isOpen, newVeteran } from './stories';

/** Frames that a message travels: a reply comes after five seconds. */
const SLOW = 50;
const SECOND = 1000;
const ALTAR_TAB = 2;
const TROOPS_TAB = 4;
const GUILD_HELPERS = 3;

let player: Player;

// What is free once a day, who has been beaten, and what is still on its way: the next story must not meet it.
beforeEach(async () => {
  // A story that failed halfway may have left the line slow or dead, so it is put right before the
  // login. "isDeaf" isn't among these settings: the story that uses it has to switch it back
  // itself.
  Object.assign(outside, { delay: 1, isDead: false, isReachable: true, hasGate: false });
  player = await newVeteran();
  await player.settle();
});

test('when a boss can be challenged again is told when the server has told it', async () => {
  // Some attempts are used up as of now, so there is a time to tell until the next one.
  player.record.kept.worldBoss = { free: 1, since: outside.world.now() };
  outside.delay = SLOW;
  openPage(PageUIType.worldBoss);
  // A reply takes about five seconds. After three the time can't be known yet and must not be
  // shown; within the next three it has to come.
  await player.wait(3 * SECOND);
  expect(player.text()).not.toContain('One more in');
  await player.until(() => player.text().includes('One more in'), 'the time', 3 * SECOND);
  outside.delay = 1;
  closeAll();
  await player.wait(SECOND);
});

test('whoever waits on a line that has fallen silent sees it on any screen, can go elsewhere, and plays on when it is back', async () => {
  const says = () => player.text().includes(lang('awaitsServer'));
  // The line stays connected but no answer comes, which the client can notice only by waiting.
  outside.isDead = true;
  openPage(PageUIType.shop);
  await player.wait(2 * SECOND);
  // Two seconds of silence are still borne without a word; after four the player is told that the
  // server is awaited.
  expect(says()).toBe(false);
  await player.wait(2 * SECOND);
  expect(says()).toBe(true);
  // The request of the shop is still open, yet the player can leave. The note goes with him to the
  // bag, for it belongs to the line and not to a page.
  await player.taps('LeavePageBox', 'Bag');
  expect([whereabouts(), says()]).toEqual([PageUIType.bag, true]);
  outside.isDead = false;
  await player.until(() => !says(), 'an answer', 40 * SECOND);
  closeAll();
  await player.settle();
});

test.each([
  ['miracles', 0, 'tenBtnLotteryMiracleDraw', Token.miracle],
  ['dragons', 2, 'btnTen', Ticket.dragon],
])(
  'whoever draws %s on after a lost connection, far from the altar, is asked for diamonds',
  async (_, tab, ten, ticket) => {
    outside.world.act(player.record, turn => {
      // Takes away whatever tickets there are and gives exactly ten. They pay for one draw of ten,
      // so the next ten can be had for diamonds only.
      removeItems(turn, ticket, Number.POSITIVE_INFINITY);
      stock(turn, `${ticket},10`);
    });
    openPage(PageUIType.altar, tab);
    await player.see(ten);
    await player.scrollTo(ten);
    await player.tap(ten);
    // The result of the draw is read on another page, so the offer of ten more can't lean on the
    // altar being open.
    openPage(PageUIType.bag);
    await player.taps('Skip');
    await player.see('Ten more');
    player.loseConnection();
    // The loss is awaited before the return. Without this step the old connection would still
    // count as standing, and the second wait would end at once.
    await player.until(() => !running.process.connectSystem.IS_SERVER_CONNECT, 'the loss');
    await player.until(() => running.process.connectSystem.IS_SERVER_CONNECT, 'the server');
    await player.settle();
    // The two kinds of draw use different requests, so both are gathered. The bare call that
    // follows drops the draw already made.
    const paid = () => [ReqMissionDoMsg, ReqDrawMsg].flatMap(type => player.sent<WireMessage>(type));
    paid();
    await player.taps('Ten more', 'Cancel');
    // The question was answered with "Cancel". An order sent here would mean that the client had
    // paid before asking.
    expect(paid()).toEqual([]);
    closeAll();
  },
);

test('a player’s place by score and the force in his box are told when the server has told them', async () => {
  const textOf = (name: string) => (player.find(name) as TextField).text;
  outside.delay = SLOW;
  openPage(PageUIType.crossArena);
  await player.taps('tab2');
  // Until the reply is in, the place stays blank; a number would be taken for the server's word.
  expect(textOf('place')).toBe('');
  // The box is opened while the first reply is still on its way, so the two answers are awaited
  // together.
  openAnyDialog(DialogWindowType.ForceDescWindow);
  await player.wait(6 * SECOND);
  expect(textOf('place')).toMatch(/^\d+$/);
  // The amount must begin with a digit from 1 to 9, so that a mere 0 out of 3000 doesn't pass for
  // an answer.
  expect(textOf('amount')).toMatch(/[1-9]\d*<\/font>\/3000/);
  outside.delay = 1;
  closeAll();
  await player.wait(SECOND);
});

test('a free skill that comes late is shown at once to who has gone on to the tab of charges', async () => {
  // Slots are counted from 1 and the list of talents from 0, so slot 2 is found at place 1 further
  // down.
  const FULL_SLOT = 2;
  openAnyDialog(DialogWindowType.PotenMainDlg, 1n, { others: FULL_SLOT, isModal: true });
  await player.taps('tab1');
  outside.delay = SLOW;
  // The skill is asked for and the tab left at once, so the answer finds the player elsewhere in
  // the same window.
  await player.taps('Free skill', 'tab0');
  await player.until(
    () => !!services.data.GodData.getGodInfo(1n)?.talents[FULL_SLOT - 1].freeUse,
    'the skill',
  );
  // The data is there first; two frames are left for the window to open upon it.
  await player.wait(2 * FRAME);
  expect(isOpen(DialogWindowType.PotenSkillActivate)).toBe(true);
  outside.delay = 1;
  closeAll();
  await player.wait(SECOND);
});

test('a page that opens while a hero is still growing shows what he has become', async () => {
  cashier.lookAway();
  const gods = GodDataCtrl.Instance;
  const [godId] = services.data.WarTeamData.fighters;
  // The level that the hero is about to reach, as text: one at level 40 would be sought as "41".
  const next = String(gods.getGodPicByGodId(godId)!.level + 1);
  outside.delay = SLOW;
  gods.sendGodUpLvlMsg(godId, 1);
  openPage(PageUIType.gods, TROOPS_TAB);
  await player.wait(SECOND);
  // Whole texts are compared here, not parts of them, so "41" isn't found in "141".
  expect(texts()).not.toContain(next);
  await player.until(() => texts().includes(next), 'the next level', 10 * SECOND);
  outside.delay = 1;
  closeAll();
  await player.wait(SECOND);
});

// The last column is the order that would keep the rolled result. It is the one that must not
// leave while a new roll is under way.
test.each<[feature: string, sample: string, roll: string, keep: string, request: MessageClass]>([
  ['potential', 'another skill', 'roll', 'Take this one', ReqGodTalentSaveMsg],
  ['heroGear', 'transforming the magic weapon', 'Transform', 'Save', ReqGodMagicSaveMsg],
  ['heroGear', 'a baptism', 'Baptize', 'Save', ReqGodArmSaveMsg],
  ['heroGear', 'enchanting', 'Enchant', 'Save', ReqGodArmEnchantmentSaveMsg],
])('%s, %s: what is being rolled can’t be kept unseen, though a day begins', async (...one) => {
  const [feature, sample, roll, keep, request] = one;
  const sitting = new Sitting(player);
  // The sample ends with an earlier result on show, which is why the button to keep it is there
  // before anything is rolled.
  await sitting.run((await samplesOf(feature))[sample]);
  await player.see(keep);
  outside.delay = SLOW;
  // The new roll has been ordered and its result is unknown. Keeping it now would accept something
  // the player hasn't seen, so he gets a note instead.
  await player.taps(roll, keep);
  expect(player.text()).toContain(lang('stillOnItsWay'));
  // A new day makes parts of the client refresh themselves, and that must not release the button
  // before the answer comes.
  MsgDispatcher.Instance.sendEvent(Message.NEW_DAY);
  player.sent(request);
  // Four taps, each about a second after the one before, fit into the five seconds of the reply.
  for (let tap = 0; tap < 4; tap++) {
    await player.wait(SECOND - 2 * FRAME);
    await player.tap(keep);
  }
  // Read before the reply can arrive, since keeping is allowed after that. It is compared at the
  // very end, so that the line and the screen are in order again even if the comparison fails.
  const sent = player.sent(request);
  await player.wait(2 * SLOW * FRAME);
  outside.delay = 1;
  await sitting.end();
  // What left on the slow line holds up what the next one asks.
  await player.wait(SLOW * FRAME);
  expect(sent).toEqual([]);
});

// A case tells how to reach the button, which button it is, and which order pays. "seconds" is the
// number of taps and is 5 unless given, about as long as one reply takes.
test.each<{ what: string; open(): unknown; button: string; request: MessageClass; seconds?: number }>([
  {
    what: 'new goods in a shop',
    open: () => openPage(PageUIType.shop),
    button: 'freshBt',
    request: ReqRefreshItemsMsg,
  },
  {
    what: 'a quick fight',
    open: () => OpenQuickFightDialog(),
    button: 'Free',
    request: ReqFastFightingResultMsg,
  },
  {
    what: 'a hunt for treasure',
    open: () => openPage(PageUIType.treasureHunt),
    button: 'btn_tanbao1',
    request: ReqHuntMsg,
  },
  {
    what: 'a horn',
    async open() {
      openHornChatDlg();
      await player.see('Speaking horn');
      // The horn needs words before it can be sent, so they are entered as part of opening it.
      (player.find('Text') as TextInput).enter('Hear me');
    },
    button: 'n4',
    request: ReqChatMsg,
  },
  {
    // The troop is saved and chosen before, and each takes its time.
    what: 'the entry to a boss',
    async open() {
      openPage(PageUIType.worldBoss);
      await player.taps('Btn');
    },
    button: 'fight',
    request: ReqEnterSglZoneMsg,
    seconds: 14,
  },
])('$what is paid once on a slow line, however often the player taps', async one => {
  const { open, button, request, seconds = 5 } = one;
  await open();
  await player.see(button);
  await player.wait(SECOND);
  // Opening the screen may have sent such an order already; only those from here on are counted.
  player.sent(request);

  outside.delay = SLOW;
  for (let tap = 0; tap < seconds; tap++) {
    // The button may have left the screen after an earlier tap. Then the second simply passes, and
    // the rounds keep their rhythm.
    if (player.find(button)) await player.tap(button);
    await player.wait(SECOND - 2 * FRAME);
  }
  expect(player.sent(request)).toHaveLength(1);

  // Long enough for an order to travel out and its answer to travel back, so that nothing of this
  // case arrives in the next one.
  await player.wait(2 * SLOW * FRAME);
  outside.delay = 1;
  closeAll();
  await player.wait(SECOND);
});

test('a question that comes again while its answer is on its way closes with that answer', async () => {
  const { SpendDiamondConfirm } = DialogWindowType;
  openPage(PageUIType.shop);
  await player.see('freshBt');
  // The first refreshes go through without a question, so the button is tapped until one comes.
  // The line is still quick here, and a second is enough for each answer.
  while (!isOpen(SpendDiamondConfirm)) {
    await player.tap('freshBt');
    await player.wait(SECOND);
  }
  outside.delay = SLOW;
  // The refreshes made on the way here sent orders, too, and are forgotten.
  player.sent(ReqRefreshItemsMsg);
  await player.taps('QD');
  await player.wait(SECOND);
  // The first question has been confirmed and its order is out. This tap brings the question back
  // while the shop still shows the old goods.
  await player.taps('freshBt');
  await player.wait(2 * SECOND);
  // Some three seconds after the order the second question is still open; three more and the
  // answer has closed it, without a second order.
  expect(isOpen(SpendDiamondConfirm)).toBe(true);
  await player.wait(3 * SECOND);
  expect(isOpen(SpendDiamondConfirm)).toBe(false);
  expect(player.sent(ReqRefreshItemsMsg)).toHaveLength(1);
  outside.delay = 1;
  closeAll();
  await player.wait(SECOND);
});

test('a window that opens again before its purchase is answered tells the next price then', async () => {
  openPage(PageUIType.dailyCopy, ALTAR_TAB);
  await player.taps('speedUp');
  // Cuts the text of the screen into its pieces and keeps those that begin with "Left today" or
  // end in "Speed up", which are the attempts left and the button with its price.
  const offer = () =>
    player
      .text()
      .split(' | ')
      .filter(text => /^Left today|Speed up$/.test(text));
  const before = offer();
  outside.delay = SLOW;
  // Buys and opens the window again before the answer, so it can show no more than the old offer.
  await player.taps('button', 'speedUp');
  expect(offer()).toEqual(before);
  await player.wait(5 * SECOND);
  // Taken from the window that stayed open. It must differ from the old offer and equal what a
  // newly opened window says, which proves that the answer has reached it.
  const after = offer();
  outside.delay = 1;
  closeDialogByType(DialogWindowType.GetGiftTip);
  closeDialogByType(DialogWindowType.SpeedUpDlg);
  await player.taps('speedUp');
  expect(after).not.toEqual(before);
  expect(offer()).toEqual(after);
  closeAll();
  await player.wait(SECOND);
});

test('a window that opens again before its choice is answered shows that choice then', async () => {
  const open = async () => {
    openFightDragonDlg([1], 0);
    await player.see('place0');
  };
  await open();
  outside.delay = SLOW;
  player.sent(ReqDragonFightSetMsg);
  // Empties the first place and confirms. The window is then closed and opened again while the
  // server still knows the former choice.
  await player.taps('place0', 'button');
  closeDialogByType(DialogWindowType.FightDragonDlg);
  await player.wait(SECOND);
  await open();
  await player.wait(8 * SECOND);
  outside.delay = 1;
  await player.taps('button');
  // The second order sends what the reopened window showed after the answer. Had it kept the old
  // choice, its first place would hold a dragon again and not 0.
  const [first, second] = player.sent(ReqDragonFightSetMsg);
  expect(first.fightDragons[0]).toBe(0);
  expect(second).toEqual(first);
  await player.wait(SECOND);
});

test.each([
  { feature: 'sacrifice', offer: 'more enchantings', opener: 'countLine' },
  { feature: 'devil', offer: 'more wishes', opener: 'n41' },
])('$offer, offered again while they are paid for, close with the answer: the next cost more', async one => {
  const { ItemBatchHandleTips3 } = DialogWindowType;
  await new Sitting(player).run((await samplesOf(one.feature))[one.offer]);
  outside.delay = SLOW;
  // Pays and opens the same offer again at once. It still names the old price, so the answer has
  // to close it rather than let it be accepted.
  await player.taps('button', one.opener);
  expect(isOpen(ItemBatchHandleTips3)).toBe(true);
  await player.wait(5 * SECOND);
  expect(isOpen(ItemBatchHandleTips3)).toBe(false);
  outside.delay = 1;
  closeAll();
  await player.wait(SECOND);
});

test('the formation comes with the first answer, however often the player challenges his enemy', async () => {
  openPage(PageUIType.arenaHall);
  await player.taps('n75');
  await player.see('Challenge');
  outside.delay = SLOW;
  // Five taps in about five seconds. If each one started the question anew, the formation would
  // come about five seconds after the last tap and not right after this loop.
  for (let tap = 0; tap < 5; tap++) {
    await player.tap('Challenge');
    await player.wait(SECOND - 2 * FRAME);
  }
  await player.until(() => isOpen(DialogWindowType.SelectGodPage), 'the formation', SECOND);
  await player.wait(2 * SLOW * FRAME);
  outside.delay = 1;
  closeAll();
  await player.wait(SECOND);
});

test('a formation that takes two answers comes with the second, however often the player taps', async () => {
  const sitting = new Sitting(player);
  await sitting.run((await samplesOf('activityBoards'))['a stage']);
  outside.delay = SLOW;
  // Two answers of about five seconds follow one upon the other here, so ten taps cover both. The
  // formation must then be there within a second.
  for (let tap = 0; tap < 10; tap++) {
    await player.tap('Fight');
    await player.wait(SECOND - 2 * FRAME);
  }
  await player.until(() => isOpen(DialogWindowType.SelectGodPage), 'the formation', SECOND);
  await player.wait(2 * SLOW * FRAME);
  outside.delay = 1;
  await sitting.end();
});

// "ask" sends a question from one window, and "open" brings up a window of the same type about
// something else. An answer that closed by type alone would close the wrong one.
test.each<{ what: string; ask(): Promise<void>; open(): unknown; window: DialogType }>([
  {
    what: 'goods for the legion',
    async ask() {
      // Nine of each of the two goods, so that neither window finds its item wanting.
      await player.receive('1500460001,9;1500460004,9');
      openCorpsUseItemDlg(1);
      await player.taps('n4');
    },
    open: () => openCorpsUseItemDlg(2),
    window: DialogWindowType.CorpsUseItem,
  },
  {
    what: 'attempts in the arena',
    async ask() {
      _openBuyDialog(CopyTypeName.copyAthletics);
      await player.taps('sure');
    },
    open: () => _openBuyDialog(CopyTypeName.copyGold),
    window: DialogWindowType.BuyChallengle,
  },
  {
    what: 'a comment on a match',
    async ask() {
      PeakUtils.sendBulletDlg();
      await player.see('Send');
      (player.find('n2') as TextInput).enter('Well done');
      await player.taps('Send');
    },
    open: PeakUtils.sendBulletDlg,
    window: DialogWindowType.SendBulletDlg,
  },
  {
    what: 'troops in a row',
    async ask() {
      PeakUtils.ReqEditGodTroop(PeakUtils.Teams[0]);
      await player.taps('fight', 'fight', 'fight');
    },
    open: () => PeakUtils.ReqEditGodTroop(PeakUtils.Teams[1]),
    window: DialogWindowType.SelectGodPage,
  },
  {
    what: 'the players of the ladder',
    async ask() {
      services.data.LadderNode.ReqCrossLadderPanelInfo();
    },
    open: () => services.data.LadderNode.ReqCrossLadderSelectGod(),
    window: DialogWindowType.SelectGodPage,
  },
  {
    what: 'a red packet',
    async ask() {
      const { GuildNode } = services.data;
      await player.press('A member sends a red packet');
      await player.until(() => GuildNode.canGetPkgs.length, 'the packet');
      services.windows.openRedPkgTip(GuildNode.canGetPkgs[0]);
      await player.taps('hint');
    },
    // A packet other than the one asked about, told apart by its id.
    open: () => services.windows.openRedPkgTip(new GuildRedPacketBean({ redId: 1n })),
    window: DialogWindowType.RedPkgTipDialog,
  },
])('$what: a late answer leaves the window alone that was opened since', async one => {
  // Late enough to find the second window open, and short enough for the three seconds waited
  // below.
  outside.delay = 15;
  await one.ask();
  // The window that asked is gone before its answer comes, so the answer has nothing left to
  // close.
  closeAll();
  await player.wait(2 * FRAME);
  await one.open();
  await player.wait(3 * SECOND);
  outside.delay = 1;
  expect(isOpen(one.window)).toBe(true);
  closeAll();
  await player.wait(SECOND);
});

/** What can be read on the page and in the windows over it. */
function texts(): string[] {
  // The layers for tips, notices and pop-ups are left out, because what they show passes by
  // itself. The page layer is also in that list, lest it be counted among the windows and read
  // twice.
  const { layer_PageUI, layer_Tip, layer_Notice, layer_Popup } = DisplayLayerManager.Instance;
  const passing: DisplayNode[] = [layer_PageUI, layer_Tip, layer_Notice, layer_Popup];
  const windows = uiRoot.children.filter(one => one instanceof Window && !passing.includes(one));
  return [layer_PageUI, ...windows]
    .flatMap(shownNodes)
    .flatMap(node => (node instanceof TextField && node.text ? node.text : []));
}

/** The same without the numbers, which may have changed meanwhile. */
const words = () => texts().map(text => text.replace(/\d+/g, '#'));

test.each([
  ['shop', 'the market'],
  ['rankings', 'by power'],
  ['arena', 'the arena'],
  ['arena', 'the opponents'],
  ['dragons', 'who fights'],
  ['campaign', 'the map'],
  ['crossArena', 'the standing'],
  ['activityOffers', 'the offer of the level track'],
  ['devil', 'the ranking'],
  ['devil', 'the wish pool'],
  ['welfare', 'an activity among the gifts'],
  ['recharge', 'packs of the month, as a page of their own'],
  ['idle', 'a free quick fight'],
  ['adverts', 'their capsule machine'],
  ['activityBoards', 'a podium'],
  ['activityBoards', 'the best builders'],
])('%s, %s: a screen that stays open is filled again after a lost connection', async (feature, sample) => {
  const sitting = new Sitting(player);
  await sitting.run((await samplesOf(feature))[sample]);
  await player.wait(3 * SECOND);
  // Numbers are replaced for the comparison: "Left: 12/30" and "Left: 11/30" both become "Left:
  // #/#", so a countdown that has moved on doesn't look like a loss.
  const before = words();
  // A screen with nothing on it would pass the comparison below without proving anything, so at
  // least six texts are demanded.
  expect(before.length).toBeGreaterThan(5);
  player.loseConnection();
  await player.wait(5 * SECOND);
  const after = words();
  // Words that have been added are allowed. What counts is that none of the earlier ones has gone.
  expect(before.filter(word => !after.includes(word))).toEqual([]);
  await sitting.end();
});

test.each([
  ['adventure', 'a chapter'],
  ['abyss', 'a floor'],
  ['heroDetail', 'gold for diamonds'],
  ['heroDetail', 'a breach'],
  ['friends', 'the search'],
  ['welfare', 'signing in'],
  ['voyage', 'reports'],
  ['worldBoss', 'the ranking'],
  ['guild', 'the journal'],
  ['sacrifice', 'the log'],
  ['extraRank', 'reports'],
  ['statues', 'who has taken it'],
  ['settings', 'the trophy wall'],
  ['welfare', 'a fund'],
  ['runner', 'the stages'],
  ['tasks', 'the tasks of the week'],
])('%s, %s: a window that opens on a dead line is filled by the next login', async (feature, name) => {
  // The sample is run twice: once on a good line to learn what the window says, and once on a dead
  // one.
  const sample = (await samplesOf(feature))[name];
  const sitting = new Sitting(player);
  await sitting.run(sample);
  await player.wait(SECOND);
  const before = words();
  await sitting.end();

  // The client forgets what it has just been told.
  player = await play({ account: GameConfig.uid });
  await player.wait(SECOND);
  outside.isDead = true;
  // Set before the window opens, because opening it is awaited on a line that doesn't answer.
  // After a second the server can answer again and the connection breaks, which brings the login
  // that must fill the window.
  clock.once(SECOND, {}, () => {
    outside.isDead = false;
    player.loseConnection();
  });
  await sitting.run(sample);
  await player.wait(5 * SECOND);
  const after = words();
  expect(before.filter(word => !after.includes(word))).toEqual([]);
  await sitting.end();
});

test.each([
  ['crossArena', 'opponents', 'challenge', () => services.data.crossArenaNode.opponents],
  ['arena', 'the records', 'replay', () => services.data.ArenaReport],
] as const)('%s, %s are fetched again after a lost connection', async (feature, sample, button, listed) => {
  const sitting = new Sitting(player);
  await sitting.run((await samplesOf(feature))[sample]);
  // Only the length is kept, since the new login empties the list itself.
  const before = listed().length;
  player.loseConnection();
  // Seeing the list empty proves that the old entries are gone. Otherwise the lengths would agree
  // without anything having been fetched.
  await player.until(() => !listed().length, 'the new login');
  await player.wait(SECOND);
  expect(listed()).toHaveLength(before);
  // The rows are numbered from 0: with five of them, the last button is the one ending in 4. It
  // shows that the page was filled again along with the data.
  expect(player.find(`${button}${before - 1}`)).toBeDefined();
  await sitting.end();
});

test('a lost connection neither lights nor puts out a red point', async () => {
  // Goes through the ids of all functions that can open and keeps those with a red point at this
  // moment.
  const lit = () => [...q_funcopen.keys()].filter(id => services.data.RPData.hasRP(id));
  const [crossArena, ladder, smelt] = [701, 703, 502];
  // A visit puts the last one out.
  openPage(PageUIType.smelt);
  await player.wait(2 * SECOND);
  closeAll();
  await player.wait(SECOND);
  const before = lit();
  // Two lit and one out: a comparison that started with none lit could not notice a point going
  // out.
  expect([crossArena, ladder, smelt].map(id => before.includes(id))).toEqual([true, true, false]);
  player.loseConnection();
  await player.wait(5 * SECOND);
  expect(lit()).toEqual(before);
});

test('a login lights no red point that goes out when the server has told more', async () => {
  outside.delay = 10;
  const lit = new Set<number>();
  const taken = new Set<number>();
  const look = {};
  // Looks at every frame, as a point may be lit for a moment only. One that was ever lit and is
  // dark later lands in "taken".
  clock.frameLoop(1, look, () => {
    // Before the game has begun and while the login screen stands, the points mean nothing yet.
    if (!GameUtils.inGaming || services.loginScreen.current) return;
    for (const id of q_funcopen.keys()) {
      if (services.data.RPData.hasRP(id)) lit.add(id);
      else if (lit.has(id)) taken.add(id);
    }
  });
  await play({ account: 'veteranWhoIsToldLate' });
  await player.wait(10 * SECOND);
  // The object given as the owner of the loop is also what ends it; without this the loop would
  // run on through the next stories.
  clock.clearAll(look);
  // If no point was ever lit, none could go out, and the check below would be empty.
  expect(lit.size).toBeGreaterThan(0);
  expect([...taken]).toEqual([]);
});

test('a level of which the lost connection should have told is shown with what it brings', async () => {
  const player = await play({ account: 'whoRisesUnheard' });
  // The experience is booked on the server while the client hears nothing of it. It hears again
  // before the new login, from which it has to learn of the level.
  outside.isDeaf = true;
  await player.receive(`${EXPERIENCE},200`);
  player.loseConnection();
  outside.isDeaf = false;
  await player.see('New level!');
  await player.see('Now open');
});

test('a lost connection leaves the ranking that the player has chosen', async () => {
  openPage(PageUIType.rank);
  await player.wait(SECOND);
  await player.tap('Campaign');
  player.loseConnection();
  await player.wait(5 * SECOND);
  // The last request is the one that counts. A page that fell back to its first ranking after the
  // login would have asked for that one last.
  expect(player.sent(ReqRankInfoMsg).at(-1)).toMatchObject({ sortId: RankKind.expedition });
  closeAll();
});

test('a list that a new login has emptied isn’t called empty while its page asks for it', async () => {
  openPage(PageUIType.rank);
  await player.wait(3 * SECOND);
  outside.delay = 15;
  player.loseConnection();
  // Fourteen seconds are watched frame by frame, because the note could flash up between the
  // emptying of the list and the new answer.
  for (let passed = 0; passed < 14 * SECOND; passed += FRAME) {
    await player.wait(FRAME);
    expect(player.text()).not.toContain(lang('emptyList'));
  }
  outside.delay = 1;
  closeAll();
});

test('a ranking says that nobody is in it when its own answer says so, not that of another', async () => {
  const nobody = lang('noRank');
  outside.delay = SLOW;
  // The ladder is asked for two seconds before the other ranking, so its answer arrives while the
  // page already waits for the second. It must not be taken for an empty result.
  openPage(PageUIType.rank, 0, { args: RankKind.ladder });
  await player.wait(2 * SECOND);
  openPage(PageUIType.rank, 0, { args: RankKind.crossGrade });
  await player.until(() => {
    // Checked at each look while waiting, so a note that comes and goes is caught as well.
    expect(player.text()).not.toContain(nobody);
    return player.find('Red Fox');
  }, 'the ranking');
  outside.delay = 1;
  // Now the ranking's own answer is empty, and this time the page has to say that nobody is in it.
  outside.world.tell(player.record, new ResCrossArenaEventMsg({ type: 0 }), new ResCrossGradeRankMsg());
  await player.see(nobody);
  closeAll();
  await player.wait(SECOND);
});

test("the player's place in a ranking is shown when the server has told it", async () => {
  outside.delay = SLOW;
  openPage(PageUIType.rank, 0, { args: RankKind.level });
  await player.wait(2 * SECOND);
  // A player whose server has not been told yet would read as one of server 0. The line with his
  // place must be absent until the answer names server 1.
  expect(player.find('S0')).toBeUndefined();
  await player.see(lang('jswdpm'));
  expect(player.find('S1')).toBeDefined();
  outside.delay = 1;
  closeAll();
  await player.wait(SECOND);
});

test("a new login doesn't take the player's likes in the arena's ranking", async () => {
  // Searches inside the player's own row, for the other rows have a number by the same name. While
  // the row itself is away, there is nothing to find.
  const likes = () => {
    const own = player.find('myselfItem');
    return own && shownNodes(own).find(({ name }) => name === 'num');
  };
  openPage(PageUIType.rank, 0, { args: RankKind.arena });
  await player.until(likes, 'the likes');
  outside.delay = 10;
  player.loseConnection();
  // The new login takes a while, and any frame of it could show a 0 where the likes stood.
  for (let passed = 0; passed < 8 * SECOND; passed += FRAME) {
    await player.wait(FRAME);
    expect(likes()).not.toMatchObject({ text: '0' });
  }
  // The loop only says what the likes are not. This makes sure that they are still there at the
  // end.
  expect(likes()).toBeDefined();
  outside.delay = 1;
  closeAll();
  await player.wait(SECOND);
});

test('the cross arena tells the place by score when the new login has told it', async () => {
  openPage(PageUIType.crossArena);
  await player.see('By score: 15');
  // The page is closed before the break, so no open page asks for the place again during the
  // login.
  closeAll();
  player.loseConnection();
  await player.wait(5 * SECOND);
  outside.delay = SLOW;
  openPage(PageUIType.crossArena);
  await player.wait(2 * SECOND);
  // The place was known before the break. It may not be shown again from memory, but only when it
  // has been told on the new connection.
  expect(player.text()).not.toContain('By score');
  await player.see('By score: 15');
  outside.delay = 1;
  closeAll();
  await player.wait(SECOND);
});

test('the gifts for a day online stay as they are until the new login has told of them', async () => {
  openAnyDialog(DialogWindowType.DailyOnline);
  await player.until(() => player.text().includes(lang('2102')), 'the time of the next gift');
  outside.delay = 20;
  player.loseConnection();
  // A new connection forgets what the server has told. Waiting for that first keeps the next wait
  // from ending on the word of the old connection.
  await player.until(() => !hasTold(ResOnlineLoopInfoMsg), 'a new connection');
  await player.until(() => {
    // The note has to stand at each look from the break to the server's new word, and not merely
    // at the end.
    expect(player.text()).toContain(lang('2102'));
    return hasTold(ResOnlineLoopInfoMsg);
  }, 'the server’s word');
  outside.delay = 1;
  closeAll();
  await player.wait(SECOND);
});

test.each<{ what: string; open(): unknown; node: string }>([
  { what: 'the price of other goods in the market', open: () => openPage(PageUIType.shop), node: 'freshBt' },
  {
    what: 'whether the player may open the lair',
    open: () => openPage(PageUIType.guild, 1, { args: 1 }),
    node: 'open',
  },
])('a new login leaves standing $what', async ({ open, node }) => {
  open();
  // Joins what is written on and in the node. While the node is away this is an empty text, which
  // counts as false and lets the wait go on.
  const said = () => {
    const found = player.find(node);
    const texts = found ? shownNodes(found).filter(one => one instanceof TextField) : [];
    return texts.map(({ text }) => text).join(' ');
  };
  await player.until(said, 'the answer');
  await player.wait(2 * SECOND);
  // Taken after two quiet seconds, when late changes to the text have settled, as it is compared
  // to the letter from here on.
  const before = said();
  outside.delay = 10;
  player.loseConnection();
  // Eight seconds cover the loss and the login; the text must be the same in every frame of them.
  for (let passed = 0; passed < 8 * SECOND; passed += FRAME) {
    await player.wait(FRAME);
    expect(said()).toBe(before);
  }
  outside.delay = 1;
  closeAll();
  openPage(PageUIType.main);
  await player.wait(SECOND);
});

test('the rankings keep their tabs when the line breaks, and when the player comes back to them', async () => {
  openPage(PageUIType.rank);
  await player.taps('All servers');
  player.loseConnection();
  // The break comes while the tabs of all servers are chosen. Tapping another group afterwards
  // shows that the row of tabs has survived it.
  await player.wait(5 * SECOND);
  await player.taps('Elements');
  openPage(PageUIType.shop);
  await player.wait(SECOND);
  // Closing the shop leads back to the rankings, where the tabs of "Elements" must still be out,
  // as "Water" shows.
  neighbours.frame!.closePage();
  await player.see('Water');
  await player.taps('All servers');
  await player.see('Ladder');
  closeAll();
});

test.each([
  ['office', 'a mark that can rise', 'upgrade'],
  ['dragons', 'ready for a star', 'upStarBtn'],
])('%s, %s: a payment whose answer was lost is seen before the next', async (feature, name, button) => {
  const sample = (await samplesOf(feature))[name];
  const sitting = new Sitting(player);
  await sitting.run(sample);
  const before = texts();
  // The payment reaches the server and its answer doesn't reach the client, which must learn of it
  // from the next login.
  await player.loseAnswerTo(button);
  await player.wait(5 * SECOND);
  const after = texts();
  await sitting.end();
  // Opened anew, the window shows the true state. The one that stayed open must say the same, and
  // something other than before the payment.
  await sitting.run(sample);
  expect(after).not.toEqual(before);
  expect(after).toEqual(texts());
  await sitting.end();
});

test.each([
  ['corps', 'bread for the soldiers', 'n4', DialogWindowType.CorpsUseItem],
  ['potential', 'a skill becomes a book', 'Unlearn', DialogWindowType.PotenDecomp],
  ['guildBoss', 'a cheer', 'n5', DialogWindowType.CheerTipDlg],
  ['guild', 'the question before asking', 'sure', DialogWindowType.SelectGodPieceDlg],
  ['heroGear', 'a worn piece of a suit', 'Take off', DialogWindowType.GodEquipTips],
  ['adventure', 'a bomb to take', 'Take', DialogWindowType.AdvEventDlg],
  ['adventure', 'a choice of souls', 'Claim', DialogWindowType.AdvSoulSelDlg],
])(
  '%s, %s: what was done isn’t offered again when its answer is lost',
  async (feature, name, button, type) => {
    const sitting = new Sitting(player);
    await sitting.run((await samplesOf(feature))[name]);
    // If the window had never opened, the wait for its closing would succeed at once.
    expect(isOpen(type)).toBe(true);
    await player.loseAnswerTo(button);
    await player.until(() => !isOpen(type), 'the window to close');
    // It may close before the line is back.
    await player.wait(5 * SECOND);
    await sitting.end();
  },
);

test.each([
  ['items', 'a box of the bag', 'Open', DialogWindowType.GetGiftTip],
  ['idle', 'a free quick fight', 'Free', DialogWindowType.GetGiftTip],
])(
  '%s, %s: the player sees what he has got, though the answer was lost',
  async (feature, name, button, type) => {
    const sitting = new Sitting(player);
    await sitting.run((await samplesOf(feature))[name]);
    await player.loseAnswerTo(button);
    // The rewards have to come by another way than the answer, which is gone for good.
    await player.until(() => isOpen(type), 'what he has got');
    await sitting.end();
  },
);

const loseQuickFight = () =>
  player.loseAnswerTo(async () => MsgDispatcher.Instance.sendNetData(new ReqFastFightingResultMsg()));

test('what a lost answer has brought joins the rewards that the player is reading', async () => {
  // A window with seven diamonds is already being read when the rewards of the fight come in.
  openDialog(DialogWindowType.GetGiftTip, [{ itemModelId: DIAMONDS, num: 7 }]);
  await player.see(lang('409'));
  await loseQuickFight();
  const rewards = () => uiSystem().getDlgViewByType(DialogWindowType.GetGiftTip)?.dialogVo.args as unknown[];
  // The new rewards are added behind the old ones: the list grows beyond one entry and the seven
  // diamonds keep the first place.
  await player.until(() => rewards().length > 1, 'the rewards of the fight');
  expect(rewards()[0]).toMatchObject({ num: 7 });
  closeAll();
});

test('what a lost answer has brought is told, too, when the line breaks again right after the login', async () => {
  // Breaks the line once more in the very moment of the return. It listens a single time, or each
  // new connection would be broken in turn.
  MsgDispatcher.Instance.addListenerOnce(Message.RECONNECT_SOCKET, null, () => player.loseConnection());
  await loseQuickFight();
  await player.until(() => isOpen(DialogWindowType.GetGiftTip), 'the rewards of the fight');
  closeAll();
});

test('an order that the client gives by itself is no tap that was lost', async () => {
  // Leaves fifteen seconds without a tap, so that the order below can't be put down to an earlier
  // one.
  await player.wait(15 * SECOND);
  outside.isDead = true;
  MsgDispatcher.Instance.sendNetData(new ReqFastFightingResultMsg());
  await player.wait(SECOND);
  player.loseConnection();
  outside.isDead = false;
  // The spy listens and lets the texts through, so it shows whether the player was told that a tap
  // was lost.
  const said = vi.spyOn(services.texts, 'ShowText');
  await player.wait(10 * SECOND);
  expect(said).not.toHaveBeenCalledWith('lostTap');
  said.mockRestore();
});

test('who comes back after a day reads only what was earned since, whatever answer was lost before', async () => {
  await loseQuickFight();
  await player.press('A day later');
  await player.until(() => isOpen(DialogWindowType.OffLineExp), 'the report');
  await player.wait(3 * SECOND);
  // The report of the day away is enough. A second window would bring up rewards from before,
  // which the lost fight had already booked.
  expect(isOpen(DialogWindowType.GetGiftTip)).toBe(false);
  closeAll();
  await player.wait(SECOND);
});

test.each([
  { when: 'on its way', isSent: true },
  { when: 'about to be sent', isSent: false },
])('a dismissal that was $when when the connection broke is said to be lost', async ({ isSent }) => {
  await player.press('Weak heroes to take apart');
  await player.open(PageUIType.airship);
  await player.taps('hero0', 'btnExtract');
  // For an order on its way the server falls silent first, so that it leaves and stays unanswered.
  // In the other case the line is good and breaks right after the tap.
  outside.isDead = isSent;
  await player.tap('btnExtract');
  if (isSent) await player.until(() => player.sent(ReqDecomposeGodMsg).length, 'the order');
  player.loseConnection();
  outside.isDead = false;
  await player.see(lang('lostTap'));
  closeAll();
  await player.wait(SECOND);
});

test('a horn whose answer was lost is known to be out, and the window stays as it was left', async () => {
  openHornChatDlg();
  await player.see('Speaking horn');
  const field = player.find('Text') as TextInput;
  field.enter('Hear me');
  // The first text made of digits alone is the number of horns. One that began at 5 would have to
  // read 4 once the lost order is known to have worked.
  const count = Number(texts().find(text => /^\d+$/.test(text)));
  await player.loseAnswerTo('n4');
  await player.see('Everybody has heard you.');
  // The horn is used up, yet the words stay in the field, for the window is kept just as it was.
  expect([texts().includes(`${count - 1}`), field.text]).toEqual([true, 'Hear me']);
  closeAll();
});

test.each([
  { mode: 'the arena', page: PageUIType.arenaHall, challenge: () => player.taps('n75', 'Challenge') },
  {
    mode: 'the ladder',
    page: PageUIType.crossLadder,
    async challenge() {
      // While somebody's challenge is unread, the fight isn't looked for.
      await player.taps('Reports', 'closeBtn');
      const { LadderNode } = services.data;
      LadderNode.ReqCrossLadderChallenge(LadderNode.Players[4]);
      await player.see('Formation');
    },
  },
  {
    mode: 'the cross arena',
    page: PageUIType.crossArena,
    challenge: () => player.taps('Find a rival', 'challenge2'),
  },
])(
  'a fight of $mode whose end was lost with the connection still shows its result',
  async ({ page, challenge }) => {
    await player.open(page);
    await challenge();
    // Forgets earlier fights, so that the wait below sees the order of this one.
    player.sent(ReqSvrFightSglZoneMsg);
    await player.loseAnswerTo(async () => {
      await player.taps('fight');
      // A troop that isn't full brings a question first, and the fight begins only when it is
      // confirmed.
      if (player.text().includes('empty places')) await player.taps('OK');
      // The line may break only after the order has left. Otherwise the fight would never begin,
      // and there would be no result to show.
      await player.until(() => player.sent(ReqSvrFightSglZoneMsg).length, 'the fight');
    });
    // The fight is watched to its end before the result comes, so the limit is that of a whole
    // fight.
    await player.until(() => isOpen(DialogWindowType.WarResultCmd), 'the result', A_FIGHT);
    await player.wait(2000);
    await player.taps('sureBtn');
    await player.wait(SECOND);
    closeAll();
    // The result may have led back to a window.
    await player.wait(SECOND);
    closeAll();
  },
);

test.each([
  ['crossArena', 'the standing', 'Red Fox'],
  ['crossArena', 'the standing', 'Winners'],
  ['voyage', 'reports', 'Revenge'],
  ['voyage', 'a sea boss', 'Challenge'],
  ['starMaze', 'the difficulties', 'fight1'],
  ['guild', 'who lends a hero', 'stars'],
])('%s, %s: what "%s" opens late opens nothing elsewhere', async (feature, name, button) => {
  const sitting = new Sitting(player);
  await sitting.run((await samplesOf(feature))[name]);
  outside.delay = SLOW;
  // What was tapped is still being asked for when the player leaves for his bag. Its window would
  // now open over a page it has nothing to do with.
  await sitting.tap(button);
  await sitting.end();
  openPage(PageUIType.bag);
  // A second longer than the way there and back, so the answer has surely come before the look at
  // the dialogs.
  await player.wait(2 * SLOW * FRAME + SECOND);
  outside.delay = 1;
  expect(services.uiSystem.hasDialogOpening()).toBe(false);
  await sitting.end();
  // What left on the slow line holds up what the next one asks.
  await player.wait(SLOW * FRAME);
});

test('another question in the place of that about the connection leaves nobody without one', async () => {
  outside.isReachable = false;
  player.loseConnection();
  await player.see('Try again');
  // Takes the place of the question about the connection, so nobody can tap "Try again" any more.
  // The client has to find its way back by itself.
  confirmDialog('Really?');
  await player.see('Really?');
  outside.isReachable = true;
  await player.until(() => running.process.connectSystem.IS_SERVER_CONNECT, 'the server');
  closeAll();
});

test('the town has the way to a battle of islands that began during a lost connection', async () => {
  // The server's announcement is lost on the dead line, so the town can learn of the battle from
  // the new login only.
  outside.isDead = true;
  await player.press('Start a battle of islands');
  player.loseConnection();
  outside.isDead = false;
  // Before its next stage, of which the server tells.
  await player.see('prompt8', 6 * SECOND);
});

test('a late answer closes the window that was opened since about the same, and would offer it again', async () => {
  const other = await play({ account: 'veteranWhoOpensTwice' });
  const sitting = new Sitting(other);
  await sitting.run((await samplesOf('heroDetail'))['a breach']);
  // What the window was opened with is kept, to open a second one about the very same thing.
  const { dialogVo } = uiSystem().getOpeningDialogs().at(-1)!;
  outside.delay = 15;
  await other.taps('breachBtn');
  closeDialogByType(DialogWindowType.GodBreakCom);
  // Unlike a window about something else, this one would offer a breach that has already been paid
  // for, so the late answer has to close it.
  openAnyDialog(DialogWindowType.GodBreakCom, [...(dialogVo.args as unknown[])]);
  await other.wait(2 * FRAME);
  // Checked before the answer, so that the closing at the end is known to be the answer's doing.
  expect(isOpen(DialogWindowType.GodBreakCom)).toBe(true);
  await other.see('Limit raised!');
  outside.delay = 1;
  expect(isOpen(DialogWindowType.GodBreakCom)).toBe(false);
  await sitting.end();
});

test('the reward for pinning the game is offered, though the town asks for it at the same time', async () => {
  const other = await play({ account: 'veteranWhoPins' });
  await other.press('A day later');
  await other.wait(3 * SECOND);
  outside.delay = 10;
  openAnyDialog(DialogWindowType.QQRewardWindow);
  // The window has asked and waits. Only then does somebody else put the same question, as the
  // town does, and neither may lose its answer to the other.
  await other.until(() => other.sent(ReqShareInfoMsg).length, 'its question');
  askServer({}, new ReqShareInfoMsg(), ResShareInfoMsg, () => {});
  await other.see(lang('getreward'), 5 * SECOND);
  outside.delay = 1;
});

test.each([
  ['cities of the camps', () => openPage(PageUIType.campWar), 'kills'],
  ['forces in the box of the cross arena', () => openPage(PageUIType.crossArena), 'boxAmount'],
  ['rewards for adverts', () => openAnyDialog(DialogWindowType.AdTaskDlg), 'Claim'],
  ['tributes of the day', () => openAnyDialog(DialogWindowType.GuildTreeDialog), 'gx_bt'],
  [
    'applications for heroes',
    () => openDialog(DialogWindowType.GuildAssGodDlg, new MercSimpleInfo()),
    'Open applications: [color=#00FF00]0[/color]/3',
  ],
])('the %s are shown when the server has told of them', async (_, open, what) => {
  const other = await play({ account: 'veteranWhoCountsFast' });
  outside.delay = SLOW;
  open();
  await other.wait(3 * SECOND);
  // After three seconds the reply is still out. A figure or button shown now would rest on nothing
  // but a value the client starts with.
  expect(other.find(what)).toBeUndefined();
  await other.wait(5 * SECOND);
  outside.delay = 1;
  closeAll();
  await other.wait(SECOND);
});

test('nobody is told to borrow a hero before the server has told whom he has borrowed', async () => {
  // Holds back the one message that tells whom the player has borrowed, while the rest of the page
  // is filled as usual.
  outside.isLate = id => id === ResMyLentMercMsg.id;
  const other = await play({ account: 'veteranWhoBorrows' });
  openPage(PageUIType.guild, GUILD_HELPERS);
  await other.see(lang('guildOffered'));
  // The offers are there, which shows that the page has been filled. The advice to borrow must
  // still wait for the message that was held back.
  expect(other.find(lang('guildNoHelper'))).toBeUndefined();
  outside.release();
  await other.see(lang('guildNoHelper'));
  closeAll();
  await other.wait(SECOND);
});

test('a list says that it is empty when the server has told so, and not before', async () => {
  const reader = await play({ account: 'veteranWhoReadsFast' });
  const saysSo = () =>
    /There is nothing here|Nobody has (fought|hurt him)|No records yet|Nothing is for sale/.test(
      reader.text(),
    );
  const sitting = new Sitting(reader);
  // The screens that speak too soon are gathered by name, so that a failure lists them together
  // instead of stopping at the first.
  const early: string[] = [];
  for (const [feature, name] of [
    ['guild', 'who wants my heroes'],
    ['guildBoss', 'the best fights'],
    ['devil', 'the ranking'],
    ['worldBoss', 'the ranking'],
    ['guildWar', 'the records'],
    ['statues', 'who has taken it'],
    ['arena', 'the records'],
    ['crossArena', 'reports'],
  ]) {
    outside.delay = SLOW;
    await sitting.run((await samplesOf(feature))[name]);
    if (saysSo()) early.push(`${feature}: ${name}`);
    // The line is made quick again for each screen, since the next sample has to open from a clean
    // start.
    outside.delay = 1;
    await sitting.end();
  }
  expect(early).toEqual([]);

  outside.delay = SLOW;
  openAnyDialog(DialogWindowType.DgaShopDlg, ShopKind.dungeon);
  await reader.wait(SECOND);
  expect(saysSo()).toBe(false);
  outside.delay = 1;
  // The shop is really empty, so the same note that was wrong a second after opening is right once
  // the server has answered.
  await reader.until(saysSo, 'the note in the empty shop');
  await sitting.end();
});

test('nobody asks for the player’s heroes only when the server has said so', async () => {
  const says = () => player.text().includes('Nobody is asking for your heroes.');
  outside.delay = SLOW;
  openAnyDialog(DialogWindowType.GuildAssGodMgrDlg);
  await player.taps('Request');
  // The answer isn't in yet. An empty list means nothing at this point, and the sentence may come
  // only with the server's word.
  expect(says()).toBe(false);
  await player.until(says, 'the answer');
  outside.delay = 1;
  closeAll();
  await player.wait(SECOND);
});

test('whoever has earned packets for his guild doesn’t read first that he has none', async () => {
  outside.delay = SLOW;
  openAnyDialog(DialogWindowType.GuildRedPkg);
  await player.taps('Earned');
  // The packets are still being asked for, so saying there are none would be wrong in this case:
  // the reply brings one that is ready.
  expect(player.text()).not.toContain('You have no packets');
  await player.see('Ready');
  outside.delay = 1;
  closeAll();
  await player.wait(SECOND);
});

test('a gate that answers heartbeats ahead of the server keeps nobody from his fights', async () => {
  // Set before the login, so that the whole session runs behind the gate. An answered heartbeat
  // then doesn't show that the server has dealt with what was asked before it.
  outside.hasGate = true;
  player = await play({ account: 'veteranBehindAGate' });
  openPage(PageUIType.arenaHall);
  await player.taps('n75', 'Challenge');
  await player.until(() => isOpen(DialogWindowType.SelectGodPage), 'the formation');
  outside.hasGate = false;
});

test.each([
  ['the ladder', PageUIType.crossLadder, 'n8'],
  ['the masters', PageUIType.extraRank, 'n4'],
  ['the star maze', PageUIType.starMaze, 'n4'],
  ['the bosses', PageUIType.worldBoss, 'addCount'],
])(
  'a challenge of %s is offered with one tap, as soon as its price is known, which grows with each',
  async (_, page, button) => {
    const account = 'veteranWhoBuys';
    // What is written after "More entries", and nothing while the button "sure" is away. So one
    // function tells both whether the offer is open and what it costs.
    const offer = () => (player.find('sure') ? player.text().split('More entries')[1] : undefined);
    player = await play({ account });
    await player.open(page);
    // Buys one entry and asks for another, which leaves the second offer with its higher price on
    // the screen.
    await player.taps(button, 'sure', button);
    const second = offer();
    expect(second).toBeDefined();
    player.loseConnection();
    await player.wait(5 * SECOND);
    await player.taps(button);
    // After the break the price is that of the second entry still, and not that of the first.
    expect(offer()).toBe(second);

    player = await play({ account });
    outside.delay = SLOW;
    openPage(page);
    await player.wait(SECOND);
    await player.taps(button);
    // The client has just begun again and doesn't know the price. It shows no offer rather than a
    // wrong one, and the tap is remembered until the price comes.
    expect(offer()).toBeUndefined();
    await player.until(offer, 'the offer', 10 * SECOND);
    outside.delay = 1;
    expect(offer()).toBe(second);
  },
);

test.each([
  {
    what: 'the hall of the arenas',
    hall: PageUIType.arena,
    tap: 'Cross arena',
    isThere: () => whereabouts() === PageUIType.crossArena,
  },
  {
    what: 'the hall of wars',
    hall: PageUIType.crossSports,
    tap: 'Cross arena',
    isThere: () => whereabouts() === PageUIType.crossArena,
  },
  {
    what: 'the cross arena',
    hall: PageUIType.crossArena,
    tap: 'Find a rival',
    isThere: () => isOpen(DialogWindowType.CrossOpponentsDlg),
  },
  {
    what: 'the masters',
    hall: PageUIType.extraRank,
    tap: 'Find a match',
    isThere: () => isOpen(DialogWindowType.ExRankMatchDlg),
  },
  {
    what: 'the mine',
    hall: PageUIType.mine,
    tap: 'up',
    isThere: () => isOpen(DialogWindowType.AlertDialog),
  },
  {
    what: 'the expeditions',
    hall: PageUIType.godExpedition,
    tap: 'oneKeyButton',
    isThere: () => player.text().includes(lang('737')),
  },
])(
  '$what: a tap that needs what the server is still telling waits for that',
  async ({ hall, tap, isThere }) => {
    player = await play({ account: 'veteranInAHurry' });
    outside.delay = SLOW;
    openPage(hall);
    await player.wait(SECOND);
    await player.tap(tap);
    // Nothing may happen yet, but the tap isn't lost: it is given once, and what it asks for opens
    // when the data is in.
    expect(isThere()).toBe(false);
    await player.until(isThere, 'what was tapped', 15 * SECOND);
    outside.delay = 1;
    closeAll();
    await player.wait(SECOND);
  },
);

test('a battle of islands that is announced during a login begins with the champions of the last one', async () => {
  // Slowed before the login this time, so that the announcement arrives while the client is still
  // being told the rest.
  outside.delay = SLOW;
  player = await play({ account: 'veteranWhoLogsInSlowly' });
  await player.press('Start a battle of islands');
  await player.taps('prompt8');
  // There is no page to name while the way is being found, so the first one that can be named is
  // the one that was opened.
  await player.until(() => whereabouts() !== undefined, 'the way to the battle');
  expect(whereabouts()).toBe(PageUIType.battleRoyaleShow);
  outside.delay = 1;
  closeAll();
  await player.wait(SECOND);
});

test('a double tap on a tab opens its shop, though the tabs have moved under the finger', async () => {
  const player = await play({ account: 'veteranTapsTabsTwice' });
  await player.open(PageUIType.shop);
  await player.see('tab4');
  await player.wait(1000);
  // Measured once and used for both taps. The finger stays where it is, while the tabs move after
  // the first tap and another may lie under it.
  const { x, y } = centreOf(player.find('tab4')!);
  player.sent(ReqShopInfoMsg);
  for (const _ of [1, 2]) {
    pointer.tap(x, y);
    await player.wait(300);
  }
  // A second request would mean that the second tap had opened the shop which slid under the
  // finger.
  expect(player.sent(ReqShopInfoMsg)).toHaveLength(1);
});

// "orders" holds how many orders each tap should send, and its length is the number of taps. At
// 300 milliseconds the second tap is taken for part of a double tap and sends nothing, while the
// third, 600 after the first, orders again.
test.each([
  { when: 'on a quiet line', pause: 700, news: false, orders: [1, 1, 1, 1, 1, 1, 1, 1] },
  { when: 'while the guild tells its news', pause: 700, news: true, orders: [1, 1, 1, 1, 1, 1, 1, 1] },
  { when: 'and not by a double tap', pause: 300, news: false, orders: [1, 0, 1, 0, 1, 0] },
])('what the server has refused can be ordered again at once $when', async ({ pause, news, orders }) => {
  cashier.lookAway();
  openAnyDialog(DialogWindowType.JiTanBuyItemDialog);
  await player.see('n6');
  await player.wait(SECOND);
  // Emptied on the server's side, so that it refuses the purchase whatever the client believes.
  player.record.money[DIAMONDS] = 0;
  const { x, y } = centreOf(player.find('n6')!);
  const sent: number[] = [];
  for (const _tap of orders) {
    pointer.tap(x, y);
    // News that has nothing to do with the order arrives right after each tap. It must not be
    // mistaken for the answer, nor hold up the next order.
    if (news) outside.world.tell(player.record, new ResGuildMemberOnlineMsg());
    await player.wait(pause);
    // Read after each pause, so the count belongs to one tap alone.
    sent.push(player.sent(ReqBuyAdvTicketMsg).length);
  }
  expect(sent).toEqual(orders);
  closeAll();
});
