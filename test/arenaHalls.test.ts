/*
 * Drives a headless player through the arena halls, the pages of their modes and the rankings, and
 * checks what is shown there and what is asked of the server. Each test gets a new veteran in
 * `player`, which the helpers `tap`, `listOf` and `reach` share, and the open windows are closed
 * after it. A test comes to a page by taps or by `openPage`, waits until the page or a text is
 * there, and then reads texts, lists or sent messages. Where the moment of an answer matters,
 * `outside.delay` slows the server and is set back to 1 at the end.
 */
import { afterEach, beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { closeAll } from '../src/core/dialogs';
import { ArenaProtoManager } from '../src/data/config/arenas/arenaProtoManager';
import { type FuncOpen, q_funcopen } from '../src/data/config/qFuncopenProtoManger';
import { RankKind } from '../src/data/nodes/arenas/rankKind';
import { PageUIType as Page, type PageType } from '../src/framework/pageUIType';
import { services } from '../src/framework/services';
import { GameUtils } from '../src/framework/utils/gameUtils';
import { List } from '../src/platform/kit/list';
import { TextField } from '../src/platform/text/textField';
import { ReqCrossNotGetForceMsg } from '../src/protocol/crossArena';
import { CrossGvgGuildSimple } from '../src/protocol/crossGuildWar';
import { ResCrossLadderInfoMsg } from '../src/protocol/crossLadder';
import { ResExtraSeasonInfoMsg } from '../src/protocol/superRank';
import { pageInShow } from '../src/ui/common/smallWindows/getWayRows';
import type { OwnRow } from '../src/ui/features/rankings/rankRows';
import { openPage } from '../src/ui/framework/openPage';
import { link_Click } from '../src/ui/framework/utils/links';
import { outside, type Player } from './headless';
import { shownNodes } from './shownNodes';
import { newVeteran } from './stories';

vi.setConfig({ testTimeout: 120_000, hookTimeout: 120_000 });

/**
 * `ARENAS` is compared with the `q_belong` of an entrance, `CAMP_WAR` with the `q_id` of a row in
 * `q_funcopen`.
 */
const [ARENAS, CAMP_WAR] = [700, 204];

let player: Player;

/**
 * The things are tapped strictly one after the other, each scrolled into view first, so a later
 * name may belong to what an earlier tap has opened.
 */
async function tap(...things: string[]) {
  for (const what of things) {
    await player.scrollTo(what);
    await player.tap(what);
  }
}

/**
 * Climbs from a shown text to a list in its lineage. Neither step allows for a miss, so the text
 * must be on screen before this is called.
 */
const listOf = (text: string) => player.find(text)!.lineage.find(one => one instanceof List)!;

const reach = (page: PageType) => player.until(() => pageInShow()[0] === page, `page ${page}`);

beforeEach(async () => {
  player = await newVeteran();
});
afterEach(async () => {
  closeAll();
  await player.wait(500);
});

test('whoever has fights left or was challenged sees it before he has opened an arena', () => {
  const [crossArena, ladder, extraRank] = [701, 703, 704];
  const hasRP = (id: number) => services.data.RPData.hasRP(id);
  // `filter` keeps the order and drops the ids without a red point, so a failure names the very id
  // that lacks it. No page is opened before this.
  expect([crossArena, ladder, extraRank].filter(hasRP)).toEqual([crossArena, ladder, extraRank]);
});

// The cross arena stands here twice because both halls lead to it, and the way back must end in
// the hall from which the player came.
test.each([
  ['Great arena', 'Cross arena', Page.arena, Page.crossArena],
  ['Hall of wars', 'Cross arena', Page.crossSports, Page.crossArena],
  ['Hall of wars', 'Ladder', Page.crossSports, Page.crossLadder],
  ['Hall of wars', 'Masters', Page.crossSports, Page.extraRank],
  ['Hall of wars', 'Peak arena', Page.crossSports, Page.peakArena],
  ['Hall of wars', 'War of camps', Page.crossSports, Page.campWar],
])(
  'from the city through "%s" into "%s" and its shop, and back to the hall',
  async (building, mode, hall, page) => {
    await tap(building);
    await reach(hall);
    await tap(mode);
    await reach(page);
    if (page === Page.peakArena) await tap('Honours');
    await tap('Shop');
    await reach(Page.shop);
    // The first tap leaves the shop for the page of the mode, the second leaves that page for the
    // hall.
    await tap('LeavePageBox');
    await reach(page);
    await tap('LeavePageBox');
    await reach(hall);
  },
);

test('the last card of the great arena tells of the war of camps, and leads to it', async () => {
  await tap('Great arena');
  await reach(Page.arena);
  listOf('Statues').scrollPane.scrollToEnd();
  await player.wait(500);
  expect(player.text()).toContain('Leading camps');
  await tap('War of camps');
  await reach(Page.campWar);
  await tap('LeavePageBox');
});

test("a mode that this client doesn't know shows nothing of another's, and can't be tapped", async () => {
  const { entrances } = ArenaProtoManager.Instance;
  const { FuncOpenData } = services.data;
  const isOpen = ({ q_id }: FuncOpen) => FuncOpenData.funcHasOpen(q_id) && q_id !== CAMP_WAR;
  // On equal levels the earlier row stays, as the comparison is strict: of 10, 40 and 40 the first
  // 40 is taken. With no open row at all `reduce` would throw.
  const last = q_funcopen
    .values()
    .filter(isOpen)
    .reduce((a, b) => (b.q_needlv > a.q_needlv ? b : a));
  // The getter is replaced on the prototype, where the instance finds it. `entrances` was read
  // before that, so the spread holds the real entries, and the added one differs from the first of
  // them in its key alone.
  vi.spyOn(ArenaProtoManager.prototype, 'entrances', 'get').mockReturnValue([
    ...entrances,
    { ...entrances[0], q_key: last.q_id },
  ]);
  // Registered before the first expectation, so the getter is restored even when the test fails.
  onTestFinished(() => void vi.restoreAllMocks());
  openPage(Page.arena);
  await player.see('Statues');
  // The entries that leave the view are used again.
  listOf('Statues').scrollPane.scrollToEnd();
  await player.wait(500);
  // Rows count from 0, so the number of real entries of this hall is the index of the added one:
  // after five real entries it is row 5.
  const entry = listOf('Statues').rowOf(entrances.filter(({ q_belong }) => q_belong === ARENAS).length)!;
  // A node that is no text field, or whose text is empty, yields an empty array and vanishes in
  // `flatMap`; what remains are the texts that a player could read.
  expect(shownNodes(entry).flatMap(node => (node instanceof TextField && node.text) || [])).toEqual([]);
  expect(entry.touchable).toBe(false);
});

test('a season that begins while the player waits in the hall is asked for', async () => {
  await player.settle();
  openPage(Page.crossSports);
  await player.wait(1000);
  // The season begins 3 seconds from now and ends after an hour. The first look comes after 1.5
  // seconds, before the beginning, the second after 6.5 seconds, well past it.
  const [startTime, endTime] = [3, 3600].map(seconds => BigInt(GameUtils.ServerTime + 1000 * seconds));
  outside.world.tell(player.record, new ResCrossLadderInfoMsg({ runing: 0, startTime, endTime }));
  outside.world.tell(player.record, new ResExtraSeasonInfoMsg({ startTime, endTime }));
  await player.wait(1500);
  // Splitting gives one piece more than there are matches: 4 pieces mean three cards without a
  // season, and 2 pieces further down mean that one is left.
  expect(player.text().split('No season just now')).toHaveLength(4);
  await player.wait(5000);
  expect(player.text().split('No season just now')).toHaveLength(2);
});

test('the hall says when the war of camps begins only when the server has told that none is held', async () => {
  // Keeps the server's answer away long enough for the card to be read without it.
  outside.delay = 40;
  openPage(Page.crossSports);
  await player.see('War of camps');
  expect(player.text()).not.toContain('War of camps | Begins:');
  outside.delay = 1;
});

test('a hall that is left before the cross arena answers asks for nothing more', async () => {
  // Called for its effect alone: what was sent up to here must not count in the expectation at the
  // end.
  player.sent(ReqCrossNotGetForceMsg);
  outside.delay = 20;
  openPage(Page.arena);
  await player.wait(500);
  await tap('LeavePageBox');
  await player.wait(5000);
  outside.delay = 1;
  expect(player.sent(ReqCrossNotGetForceMsg)).toEqual([]);
});

test("the rank page's footer leads to the rankings of all servers and of the elements", async () => {
  link_Click('Panel_131');
  for (const [tab, kind] of [
    ['All servers', RankKind.crossGrade],
    ['Ladder', RankKind.ladder],
    ['Masters', RankKind.extraRank],
    ['Peak', RankKind.peak],
    ['Elements', RankKind.firstElement],
  ] as const) {
    await tap(tab);
    await player.wait(1000);
    const ranked = services.data.RankNode.getRankInfos(kind).length;
    // Two empty lists would also agree in length, so the ranking must first be shown to hold
    // something.
    expect(ranked, tab).toBeGreaterThan(0);
    expect((player.find('RankList') as List).numItems, tab).toBe(ranked);
  }
  // The ranking that was left there.
  await tap('All servers');
  await player.until(() => player.text().includes('Peak · season'), 'the peak arena');
});

test('a ranking that another node keeps comes whole when it is scrolled through', async () => {
  for (const [kind, ranked] of [
    [RankKind.extraRank, 37],
    [RankKind.peak, 64],
  ] as const) {
    openPage(Page.rank, 0, { args: kind });
    await player.wait(500);
    const list = player.find('RankList') as List;
    // The end of the list moves on as further places arrive, so one scroll isn't enough. The pause
    // lets the next part come before the list is scrolled again.
    for (let page = 1; page <= 3; page++) {
      list.scrollPane.scrollToEnd();
      await player.wait(500);
    }
    expect(list.numItems).toBe(ranked);
  }
});

test("the arrow beside the rankings' tabs leads to where it points, also after a lost connection", async () => {
  openPage(Page.rank);
  await player.see('RankList');
  const strip = (player.find('RankChoose') as List).scrollPane;
  await player.taps('More', 'Abyss');
  expect(strip.posX).toBe(strip.maxX);
  player.loseConnection();
  await player.wait(10_000);
  // At the far end of the strip the arrow is turned by 180 degrees and leads back. After the tap
  // the strip is at 0 and the arrow at 0 degrees again.
  expect(player.find('More')?.rotation).toBe(180);
  await player.tap('More');
  expect([strip.posX, player.find('More')?.rotation]).toEqual([0, 0]);
});

test("whoever's guild isn't in the war has no cup beside his place", async () => {
  openPage(Page.rank, 0, { args: RankKind.guildWar });
  await player.see('Dawn Watch');
  const own = player.find('myselfItem')! as OwnRow;
  expect([own.m_n2.isShown, own.m_cup.isShown]).toEqual([true, true]);
  // An empty bean takes the place of the player's own entry, and the dispatch makes the row draw
  // itself anew without a message from the server.
  vi.spyOn(services.data.RankNode, 'getMyRankInfo').mockReturnValue(new CrossGvgGuildSimple());
  services.data.onRank.dispatch();
  expect([own.m_n2.isShown, own.m_cup.isShown]).toEqual([false, false]);
});

test('a card whose mode is closed says once when it opens', async () => {
  // Only 701 is closed, at a level of 10, so no other card can add an opening level to the text.
  // Two pieces after the split then mean that it is said exactly once.
  vi.spyOn(services.data.FuncOpenData, 'funcHasOpen').mockImplementation(id => id !== 701);
  vi.spyOn(services.data.CharactorInfo, 'level', 'get').mockReturnValue(10);
  vi.spyOn(services.data.crossArenaNode, 'limitLv', 'get').mockReturnValue(true);
  for (const hall of [Page.arena, Page.crossSports]) {
    openPage(hall);
    await player.until(() => pageInShow()[0] === hall && player.text().includes('Cross arena'), 'the hall');
    await player.wait(500);
    expect(player.text().split('Opens at level').length).toBe(2);
  }
});
