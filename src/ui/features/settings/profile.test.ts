/*
 * Plays through the player's page and the dialogs around it in a headless client with a sandbox
 * server: looks, titles, names, trophies, help, the growth guide and grades. A typical test starts
 * a player, taps by caption or node name, and then compares the shown text, the client's data and
 * the requests sent. The world behind outside is shared, so tests that raise its delay to watch a
 * late answer set it back to 1 when they are through. Requests are handed out once: sent gives
 * those made since it was last asked for that kind.
 */
import { expect, test, vi } from 'vitest';
import { newPlayer } from '../../../../sandbox/game/player';
import { outside, type Player, play } from '../../../../test/headless';
import { isOpen } from '../../../../test/stories';
import { closeDialogByType } from '../../../core/dialogs';
import { hostPage } from '../../../core/hostPage';
import { ResPath } from '../../../core/resPath';
import { isFullGodStar } from '../../../data/config/gods/godLevels';
import { GodDataCtrl } from '../../../data/gods/godDataCtrl';
import { cfg } from '../../../framework/cfg';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { services } from '../../../framework/services';
import { GameUtils } from '../../../framework/utils/gameUtils';
import { createView } from '../../../platform/kit/build';
import type { Component } from '../../../platform/kit/component';
import type { Loader } from '../../../platform/kit/loader';
import type { TextInput } from '../../../platform/text/textInput';
import { ReqTitleChangeMsg } from '../../../protocol/appearance';
import { ItemInfo } from '../../../protocol/itemRecords';
import { ReqChangePlayerNameMsg } from '../../../protocol/player';
import { topicsOf } from '../../common/faq/faqTopics';
import { drawArenaGrade, drawLeagueGrade } from '../../common/honours';
import { openDialog } from '../../framework/openDialog';
import { getItemDialogShow00, ItemOrigin } from '../../framework/utils/itemDialogs';
import { link_Click } from '../../framework/utils/links';
import { CommonCom } from '../../packages/CommonCom';

/**
 * Milliseconds, given to the longer tests as their time limit.
 */
const SLOW = 60_000;

/**
 * Starts a session for the account and opens the profile, from where most of the tests go on.
 */
async function atProfile(account: string): Promise<Player> {
  const player = await play({ account });
  await player.taps('CharactorIcon');
  return player;
}

test('the profile shows the dragons as soon as the server has told of them', async () => {
  const player = await atProfile('veteranWhoAsksFirst');
  const dragons = services.data.DragonNode.getData();
  // Waits for the client's own data and not for the screen, so that the check below proves the
  // open page redraws itself when the dragons arrive.
  await player.until(() => dragons.hasDragonActive(), 'the dragons');
  await player.wait(100);
  expect(player.text()).toContain(`Dragons | ${dragons.getAllPower()} | Lv.`);
});

test(
  'a player wears another head, frame, title and card, and takes the title off',
  async () => {
    const player = await atProfile('veteran1');
    // "None yet" stands at an honour without a place or grade, so a single one of them makes this
    // false.
    const isAllKnown = () => !player.text().includes('None yet');
    expect(isAllKnown(), 'all places and grades are known without a visit to their modes').toBe(true);
    player.loseConnection();
    await player.wait(10_000);
    expect(isAllKnown(), 'also after a lost connection').toBe(true);
    // Each look is chosen and then confirmed. The node names carry the ids, so portrait1002 must
    // end up as avatar 1002 and portrait2001 as frame 2001.
    await player.taps('New look', 'portrait1002', 'Wear it', 'tab1', 'portrait2001', 'Wear it');
    await player.taps('tab3', 'Sunrise', 'Wear it', 'tab2', 'First through the Gate', 'Wear it');
    expect(services.data.CharactorInfo).toMatchObject({
      avatar: 1002,
      avatarFrame: 2001,
      cardFrameId: 2,
      titleId: 2,
    });
    // Taking the title off brings titleId from 2 to 0. It stays 0 after the last tap, so "Wear it"
    // must have no effect on this other title.
    await player.taps('Take off', 'Keeper of Old Maps', 'Wear it');
    expect(services.data.CharactorInfo.titleId).toBe(0);
  },
  SLOW,
);

test('what the player wears is selected, however late the server tells it, and not what he tried on last time', async () => {
  const player = await atProfile('veteranInTheMirror');
  const { TitleNode } = services.data;
  // Puts the title on through the node, without the dialog, so that the dialog has not yet seen it
  // when it opens.
  TitleNode.reqTitleChange(2);
  // Looks the card up anew at each call, because the dialog is closed and opened again in between.
  const cardShown = () => ((player.find('cardFrame') as Component).child('frame') as Loader).url;
  await player.taps('New look', 'tab3');
  const worn = cardShown();
  // Starlight is only tried on: the picture changes, but the dialog is closed without "Wear it",
  // so nothing of it may remain at the next opening.
  await player.taps('Starlight');
  expect(cardShown()).not.toBe(worn);
  await player.taps('closeBtn');

  // Resets what the client knows of titles, and the delay keeps the answer away for a while. The
  // dialog therefore opens without "Take off" and has to add it when the answer comes.
  TitleNode.getData().init();
  outside.delay = 20;
  await player.taps('New look', 'tab2');
  expect(player.text()).not.toContain('Take off');
  await player.see('Take off');
  await player.tap('tab3');
  expect(cardShown()).toBe(worn);
  outside.delay = 1;
});

test('who puts a title on and chooses another before the answer has that before him, and not "Take off"', async () => {
  const player = await atProfile('veteranOfTwoTitles');
  await player.taps('New look', 'tab2', 'First through the Gate');
  // With the answer held back, the second title can be chosen while the first is still on its way.
  outside.delay = 20;
  await player.tap('Wear it');
  await player.tap('Keeper of Old Maps');
  await player.until(() => services.data.CharactorInfo.titleId === 2, 'the answer');
  outside.delay = 1;
  // The title now worn is 2, but the one selected is another; "Take off" would belong to the
  // selected one only if it were worn.
  expect(player.find('Take off')).toBeUndefined();
  await player.taps('First through the Gate');
  expect(player.find('Take off')).toBeDefined();
});

test('a title looks locked only when the server has told that it is', async () => {
  const first = await atProfile('veteranInAHurry');
  await first.taps('New look', 'tab2', 'First through the Gate', 'Wear it');
  // A second session of the same account: the server knows the title from the first one, while
  // this client must still be told.
  const player = await play({ account: 'veteranInAHurry' });
  outside.delay = 60;
  await player.taps('CharactorIcon', 'New look', 'tab2');
  const isListed = () => !!player.find('Keeper of Old Maps');
  expect(isListed()).toBe(false);
  // Tapped while the list is unknown, this must neither send a change nor take the worn title off,
  // as the empty list of requests at the end shows.
  await player.tap('Wear it');
  await player.until(isListed, 'the titles');
  outside.delay = 1;
  expect(player.find('Take off')).toBeDefined();
  expect(player.sent(ReqTitleChangeMsg)).toEqual([]);
});

test(
  'a new name has a good length and is paid once, with a card if there is one',
  async () => {
    const player = await atProfile('anna');
    const taken = 'Bertram';
    // Puts another player of this name into the sandbox world, so that the server refuses it to
    // anna.
    outside.world.players.unshift(newPlayer(99n, taken, 0));
    const write = (name: string) => {
      (player.find('NewName') as TextInput).text = name;
    };
    const confirm = async (name: string) => {
      write(name);
      await player.tap('QD');
    };
    await player.taps('New name');
    // Without diamonds or a card the first try must lead to the dialog about more diamonds and
    // send nothing.
    await confirm('Penniless');
    await player.until(() => isOpen(DialogWindowType.InsufficientTip), 'a way to more diamonds');
    closeDialogByType(DialogWindowType.InsufficientTip);
    await player.receive('-2,200');
    // One letter is too short. The empty list below covers this try and the one without money.
    await confirm('x');
    expect(player.sent(ReqChangePlayerNameMsg)).toEqual([]);
    // Two confirmations in a row may send only one request, since the second comes before the
    // answer to the first. Here objType 1 stands for paying with diamonds.
    await confirm(taken);
    await confirm(taken);
    expect(player.sent(ReqChangePlayerNameMsg)).toMatchObject([{ objType: 1 }]);
    await player.wait(400);
    await confirm(taken);
    // The refusal must free the button again: this is one new request, because the earlier one was
    // already handed out above.
    expect(player.sent(ReqChangePlayerNameMsg), 'after the refusal').toHaveLength(1);
    await player.taps('closeBtn');
    // Two cards arrive. Zoe uses the first, which shows as objType 0 though diamonds were accepted
    // before, and Kim uses the second.
    await player.receive('1500500180,2');
    await player.taps('New name');
    await confirm('Zoe');
    await player.wait(500);
    expect(player.sent(ReqChangePlayerNameMsg)).toMatchObject([{ newname: 'Zoe', objType: 0 }]);
    expect(player.find('NewName')).toBeUndefined();
    expect(player.find('Zoe')).toBeDefined();

    await player.taps('New name');
    await player.tap('NewName');
    write('Kim');
    player.loseConnection();
    await player.wait(10_000);
    expect((player.find('NewName') as TextInput).text, 'what is typed stays').toBe('Kim');
    // The server takes the name but its answer is lost. The dialog must close all the same, show
    // the new name and not send the request twice.
    await player.loseAnswerTo('QD');
    await player.until(() => !player.find('NewName'), 'the end of the question');
    expect(player.find('Kim')).toBeDefined();
    expect(player.sent(ReqChangePlayerNameMsg)).toHaveLength(1);

    // The tips of a card lead here, too, and another card is left.
    await player.receive('1500500180,2');
    getItemDialogShow00(new ItemInfo({ itemModelId: 1500500180, num: 2 }), { origin: ItemOrigin.bag });
    await player.taps('Use');
    write('Lee');
    await player.loseAnswerTo('QD');
    await player.until(() => !isOpen(DialogWindowType.ItemInfoShowTips), 'the end of the tips');
    expect(player.find('Lee')).toBeDefined();
    expect(player.sent(ReqChangePlayerNameMsg)).toHaveLength(1);

    // Opened with 1 in place of 0, the same dialog only hands the text to its callback; renaming
    // the player would show up as a request.
    const callback = vi.fn();
    openDialog(DialogWindowType.ChangeName, [1, 'Troop', 'Its name'], { callback });
    await player.wait(500);
    write('Wolves');
    await player.tap('sure');
    expect(callback.mock.calls).toEqual([['Wolves']]);
    expect(player.sent(ReqChangePlayerNameMsg)).toEqual([]);
  },
  SLOW,
);

test(
  'the trophy wall pays what was earned, and a trophy can be shared',
  async () => {
    const player = await atProfile('veteran2');
    const { CharactorInfo, RPData } = services.data;
    const before = CharactorInfo.diamond;
    await player.until(() => RPData.hasRP(9701), 'the red point');
    await player.taps('Trophies', 'Claim', 'Tap anywhere to go on', 'Claim', 'Tap anywhere to go on');
    // The two claims together bring 150 diamonds, after which no reward is left and the red point
    // goes out.
    expect(CharactorInfo.diamond - before).toBe(150);
    expect(RPData.hasRP(9701)).toBe(false);
    // The heartbeat that follows a claim brings the server's offset.
    await player.wait(1000);
    // Noon UTC on 31 January (months count from 0) is 01:00 on 1 February with an offset of 13
    // hours. The expected date is therefore 2024-02-01 and not 2024-01-31.
    services.data.CharactorNode.egoInfo!.cups[0].time = BigInt(Date.UTC(2024, 0, 31, 12));
    GameUtils.tzOffset = 13 * 3600;
    await player.taps('Spring Cleaning');
    expect(player.find('Share')).toBeDefined();
    expect(player.text(), 'the day is that of the server').toContain('2024-02-01');
  },
  SLOW,
);

test('help that doesn’t arrive says so, and comes at the next opening', async () => {
  const player = await atProfile('cid');
  // Builds a new response for each call, because the body of a response can be read only once.
  const fetched = vi
    .spyOn(globalThis, 'fetch')
    .mockImplementation(async () => new Response('', { status: 502 }));
  await player.taps('Help');
  await player.until(() => player.text().includes('could not be loaded'), 'a word about it');
  // From here on fetch works again. Finding topic1 proves that the failure was not kept as the
  // result.
  fetched.mockRestore();
  await player.taps('OK', 'Help', 'topic1');
});

test(
  'one topic of the help is open at a time, also at the second opening',
  async () => {
    const player = await atProfile('ben');
    // Opens the help twice before choosing a topic, so that anything left over from the first
    // opening would show.
    await player.taps('Help', 'OK', 'Help', 'topic1');
    expect(player.text()).toContain('Give one each day');
    await player.taps('topic0');
    expect(player.text()).toContain('Do they fight');
    expect(player.text()).not.toContain('Give one each day');
    await player.taps('OK');

    const init = vi.fn();
    // Stands in for the host page's own help. With these settings the Help button must call it,
    // and the domain it receives is the one set as domain2.
    hostPage.elvah5 = { init };
    Object.assign(cfg, { faqPlatform: '1', faqParams: { style: 2, domain: 'one', domain2: 'two' } });
    await player.taps('Help');
    expect(init.mock.calls).toMatchObject([
      [{ domain: 'two', appName: 'Olympia', userUid: String(player.record.id) }],
    ]);
  },
  SLOW,
);

test('questions are gathered by topic; a reply without a list has none', () => {
  // The topics A, B, A put q0 and q2 under A and q1 under B. Each <BR> turns into a line break,
  // and two blank lines part the questions of a topic.
  const list = ['A', 'B', 'A'].map((model, i) => ({ model, quest: `q${i}`, answer: 'a<BR>b' }));
  expect(topicsOf({ list })).toEqual([
    { title: 'A', content: 'q0\na\nb\n\n\nq2\na\nb' },
    { title: 'B', content: 'q1\na\nb' },
  ]);
  // No reply, a reply without a list and a list that is no array must each yield no topics and
  // must not throw.
  expect([null, {}, { list: 3 }].flatMap(topicsOf)).toEqual([]);
});

test(
  'the growth guide shows one tab’s entries, and leads to the office, where a mark is activated and raised',
  async () => {
    const player = await play({ account: 'veteran3' });
    await player.taps('Advice', 'Troops');
    await player.tap('Resources');
    await player.tap('Grow');
    await player.wait(500);
    // Two texts of the guide that must not be seen here; either would mean that entries of another
    // tab are still shown.
    expect(player.text()).not.toMatch(/The storm|For summons/);

    // Reads the level from the bag's data; it is undefined while no mark is active at that
    // position.
    const markAt = (position: number) => services.data.BagData.getImprintEquipt(position)?.level;
    await player.taps('go', 'mark3');
    expect(markAt(3)).toBe(1);
    await player.taps('mark3', 'Level up');
    expect(markAt(3)).toBe(2);
  },
  SLOW,
);

test(
  'the growth guide leads to the tab of a hero who can rise, though a stronger one has all his stars',
  async () => {
    const player = await play({ account: 'veteranWhoRises' });
    link_Click('Panel_20003');
    await player.see('Star up');
    const cards = GodDataCtrl.Instance.godCardsData;
    // The index of the hero the page has chosen, read after the page is up. The hero at 0 has all
    // his stars, so the link must have passed over him.
    const shown = GodDataCtrl.Instance.lastIndex;
    expect(isFullGodStar(cards[0].modelId, cards[0].star)).toBe(true);
    expect(isFullGodStar(cards[shown].modelId, cards[shown].star)).toBe(false);
  },
  SLOW,
);

test(
  'a new role isn’t asked again for the name that the server has taken while the line broke',
  async () => {
    const player = await play({ account: 'annaWhoGetsAName' });
    openDialog(DialogWindowType.CharChangeName);
    await player.see('OK');
    // The server has stored the name although no answer came, so after the reconnection the dialog
    // has to close without a second try.
    await player.loseAnswerTo('OK');
    await player.until(() => !player.find('Choose your look'), 'the dialog to close');
  },
  SLOW,
);

test(
  'a new role that is asked for its name once more goes on writing it',
  async () => {
    const player = await play({ account: 'annaWhoWrites' });
    await player.press('Ask for a name');
    await player.see('Choose your look');
    const input = player.find('input') as TextInput;
    input.type('Annabel');
    // A second request while the dialog is open must leave the typed text alone and bring up no
    // other dialog.
    await player.press('Ask for a name');
    await player.wait(1000);
    expect([input.text, isOpen(DialogWindowType.SaveDeskGuideDlg)]).toEqual(['Annabel', false]);
  },
  SLOW,
);

test(
  'a grade has the picture of its group, not one of its own number',
  async () => {
    await play();
    // A single item built without any page, and used again for each draw, so leftovers of the draw
    // before would be noticed.
    const item = createView(CommonCom, 'HonourItemCom');
    for (const draw of [drawArenaGrade, drawLeagueGrade]) {
      draw(item, '', 5);
      // Grade 5 has to show the icon of group 2 and a name ending in II or 2; an icon 5 would mean
      // that the grade was taken for the group.
      expect(item.m_n10.url).toBe(ResPath.getGradeIcon('2'));
      expect(item.m_n5.text).toMatch(/ (II|2)$/);
      // Grade 0 and one beyond the table must also clear the picture that grade 5 has just left in
      // the item.
      for (const unknown of [0, 999]) {
        draw(item, '', unknown);
        expect([item.m_n10.url, item.m_n5.text]).toEqual(['', 'None yet']);
      }
    }
  },
  SLOW,
);
