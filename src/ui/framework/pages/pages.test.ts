import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { given, givenClient } from '../../../../test/given';
import { DisplayLayerManager } from '../../../core/displayLayerManager';
import { type FightPage, fights } from '../../../core/fights';
import { GameConfig } from '../../../core/gameConfig';
import { hostPage } from '../../../core/hostPage';
import { q_item } from '../../../data/config/itemTables';
import { q_lang } from '../../../data/config/langProtoMgr';
import { q_funcopen } from '../../../data/config/qFuncopenProtoManger';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { H5Console } from '../../../framework/h5Console';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { PageUIType as Page, type PageType } from '../../../framework/pageUIType';
import { services } from '../../../framework/services';
import { Signal } from '../../../framework/signal';
import { UIMsgType } from '../../../framework/uiMsgType';
import { GameUtils } from '../../../framework/utils/gameUtils';
import { clock } from '../../../platform/clock';
import { Component } from '../../../platform/kit/component';
import type { Label } from '../../../platform/kit/label';
import { definePackage } from '../../../platform/kit/package';
import { report } from '../../../platform/report';
import { transport } from '../../../platform/resources/httpRequest';
import { loader } from '../../../platform/resources/loaderManager';
import type { Composite } from '../composite';
import { getDialogWindowVO, getPageArgsVO } from '../descriptors';
import { dialog } from '../dialog';
import { layout } from '../layout';
import { neighbours } from '../neighbours';
import { backTo, openAnyPage } from '../openPage';
import { page } from '../page';
import { PageArgsVO } from '../pageArgs';
import { LazyClasses, pages, registerDialog, registerPage, registerTabPage } from '../registry';
import { offerAfterLogin } from '../system/offerAfterLogin';
import { offerUI } from '../system/offerUI';
import type { UISystem } from '../system/uiSystem';
import { HandlerClickEventWithCloseAndOpenOther, linkToHookFight } from '../utils/links';
import { ModalWait } from '../utils/uiNav';
import { uiState } from '../utils/uiState';
import { PageCmd } from './pageCmd';
import { footTabs } from './pageFooter';
import { TabbedPage } from './tabbedPage';

/**
 * The smallest package that a page can be laid out from: one component with a single text, which
 * the views below use under different names.
 */
const Test = definePackage('TestPages', 'testpage', { One: { children: [['n0', 'text']] } });
const View = layout(Test, 'One', { text: 'm_n0' });

const log: unknown[] = [];
/**
 * Handed to the client as onExpedition, so a test can announce a change there by dispatching it.
 */
const onChange = new Signal();

/**
 * Logs the tab and the args that reach a page. Missing values become null, so the expectations can
 * be written without undefined.
 */
class OnePage extends page(View) {
  override fill(_data: unknown, args: PageArgsVO | null) {
    log.push(['fill', args?.openFootIndex ?? null, args?.args ?? null]);
  }
  override onRemove() {
    log.push('left');
  }
}
/**
 * The names are those under which the two tab pages are registered below; an index past 1 gives
 * undefined.
 */
class Tabs extends TabbedPage {
  protected tabName = (index: number) => ['first', 'second'][index];
}
/**
 * Differs from Tabs in this answer alone, which lets one test compare what a second tap on the
 * chosen tab does.
 */
class AnewTabs extends Tabs {
  protected override opensAnew = () => true;
}
class Note extends dialog(View) {}
/**
 * Hides its close control, which makes it the dialog that the back button must leave open.
 */
class Question extends dialog(layout(Test, 'One', { close: 'm_n0' })) {
  override initLogic() {
    this.ui.close.visible = false;
  }
}

// Plain pages stand under the features' numbers, with their rules.
import.meta.glob(
  '../../features/{campaign,elementSummon,guild,guildWar,innerActivities,peakArena,rankings,recharge}/index.ts',
  { eager: true },
);
/**
 * Pages with tabs. The loop below adds plain ones, and both kinds take precedence over what is
 * registered under the same number.
 */
const standIns = new Map<number, new () => Composite>([
  [Page.elementStar, Tabs],
  [Page.society, AnewTabs],
]);
for (const type of [
  Page.guildWar,
  Page.campaignMap,
  Page.rank,
  Page.guild,
  Page.crossSports,
  Page.peakArena,
  Page.sevenDays,
  Page.crossLadder,
])
  standIns.set(type, OnePage);
/** Pages that no list of the client has. */
const [UNREGISTERED, WITHOUT_FILES] = [501, 502] as number[] as PageType[];
for (const type of [Page.society, Page.abyss, Page.crossSports, Page.crossLadder, WITHOUT_FILES])
  registerPage(type, async () => OnePage);
/**
 * The methods are taken from the prototype because the replacements below call them; calling
 * pages.get inside its own replacement would recurse without end.
 */
const { get, load } = LazyClasses.prototype;
// Assigned to this one object, so other instances of LazyClasses keep their own behaviour.
pages.get = type => standIns.get(type) ?? get.call(pages, type);
pages.load = async type => standIns.get(type) ?? load.call(pages, type);
// These names must match what tabName returns in Tabs.
registerTabPage('first', async () => OnePage);
registerTabPage('second', async () => OnePage);
for (const type of [Type.WarResultCmd, Type.ConfirmDialog, Type.FAQ]) registerDialog(type, async () => Note);
registerDialog(Type.ExteaRewards, async () => Question);

/**
 * Read through a function at the time of the call, so a test changes the engine's state by
 * assigning to this variable.
 */
let state: string;
const system = () => services.uiSystem as UISystem;

beforeEach(() => {
  // Reset first, so that time stepped in an earlier test doesn't count in this one.
  clock.reset();
  // Function 5 is the one that is closed. Tests that need something locked point a page or a tab
  // to it.
  givenClient({
    FuncOpenData: { funcHasOpen: (id: number) => id !== 5, isZRShield: false, zandroShieldIds: [] },
    RPData: { hasRP: () => false },
    onExpedition: onChange,
    ExpeditonNode: { inSweeping: false },
    ActivityNode: {},
  } as object);
  // Ties functions to pages and tabs. Smelt has 5 and is therefore closed; the cross ladder has 6,
  // which one test closes later.
  given(q_funcopen, [
    { q_id: 1, q_ui_type: Page.campaignMap, q_title: 'Campaign?7' },
    { q_id: 2, q_ui_type: Page.elementStar, q_title: 'Stars ' },
    { q_id: 3, q_ui_type: Page.elementStar, q_page_foot: 1, q_title: 'Exchange' },
    { q_id: 4, q_ui_type: Page.crossSports },
    { q_id: 6, q_ui_type: Page.crossLadder },
    { q_id: 5, q_ui_type: Page.smelt },
  ]);
  // The bar separates the tabs' names, so this gives the element star two tabs.
  given(q_lang, [{ q_id: 'MenuPageElementStar', q_text: 'Stars|Exchange', q_isArr: 1 }]);
  state = GameConfig.StateGameing;
  services.engineState = () => state;
  services.loginScreen = { current: null, open() {} };
  services.loadViews = async () => true;
  // Answers each request at once with a failure, so no test depends on a network.
  transport.send = async () => ({ status: 404, data: undefined });
  loader.retryNum = 0;
  report.warn = report.error = () => {};
  // The view is really added to the scene's layer, because tests read its visibility when a page
  // covers it.
  neighbours.mainPage = { View: DisplayLayerManager.Instance.layer_UI_Scene.add(new Component()) } as never;
  // Stubs without effect for methods of the main page; PageSlots, for one, calls
  // changeKFButton_TTGAME both when a page covers it and when the page goes.
  for (const name of [
    'changeKFButton_TTGAME',
    'changeBossGuideActivity',
    'changeBoxGuideActivity',
    'chageMainCityAttackGuide',
  ])
    Object.assign(neighbours.mainPage!, { [name]() {} });
  offerUI();
  offerAfterLogin();
  // Comes last, so that a test's log begins with its own first page.
  log.length = 0;
});

afterEach(async () => {
  // Pages and dialogs outlive a test otherwise, as the system is shared; the wait lets the closing
  // finish.
  services.sendUIMsg(UIMsgType.closeAll);
  await pass();
});

/**
 * Lets promises settle before time moves on: a frame is four turns of the event loop and then a
 * step of 50. The default of three frames makes twelve turns and 150 on the clock.
 */
async function pass(frames = 3) {
  for (let i = 0; i < frames; i++) {
    for (let turn = 0; turn < 4; turn++) await new Promise(done => setTimeout(done));
    clock.step(50);
  }
}
/**
 * Takes the same way as a request from the game, by message, and returns when the opening has had
 * time to finish or fail.
 */
async function open(type: PageType, args?: PageArgsVO) {
  services.sendUIMsg(UIMsgType.openPage, type, args);
  await pass();
}
/**
 * pageInShowUIType keeps the last page's number after that page is removed, so it counts only
 * while the system says that a page is open.
 */
const shown = () => (system().hasOpeningPage() ? DisplayLayerManager.Instance.pageInShowUIType : undefined);

// The map comes first and refuses to close while the guide is on. The second page then replaces it
// and does close, which shows that the guide holds the player on the map alone.
test('the guided entry of the campaign map holds the player there, and nowhere else', async () => {
  uiState.isMapGuide = true;
  for (const type of [Page.campaignMap, Page.crossSports]) {
    await open(type);
    PageCmd.Instance!.CloseView();
    expect(shown()).toBe(type === Page.campaignMap ? Page.campaignMap : undefined);
  }
  // This flag belongs to the shared state and would otherwise hold the player in later tests too.
  uiState.isMapGuide = false;
});

// Goes from a page that hides the main page to one that shows it, so the visibility must be set
// anew with the change and not only on closing.
test('a page covers the main page, the campaign map leaves it visible', async () => {
  const main = neighbours.mainPage!.View!;
  await open(Page.crossSports);
  expect([shown(), main.visible]).toEqual([Page.crossSports, false]);
  await open(Page.campaignMap);
  expect([shown(), main.visible]).toEqual([Page.campaignMap, true]);
  services.sendUIMsg(UIMsgType.closePage, Page.campaignMap);
  expect([shown(), main.visible, log.at(-1)]).toEqual([undefined, true, 'left']);
  await open(Page.campaignMap);
  // The page is open and has been filled once; the signal must fill it again without another
  // opening, which gives the two equal entries.
  onChange.dispatch();
  expect(log.slice(-2)).toEqual([
    ['fill', null, null],
    ['fill', null, null],
  ]);
});

test('the way to a page may lead elsewhere, or nowhere', async () => {
  const prompts: unknown[] = [];
  services.showPrompt = id => prompts.push(id);
  // getData returns this same object, so assigning another errCode below changes what the next
  // request finds.
  const match = { errCode: 0 };
  Object.assign(services.data, { gvgMatch: { getData: () => match }, topArena: { hasMatchStarted: true } });

  await open(Page.smelt);
  expect(shown()).toBeUndefined(); // its function is closed
  // With this off, the request for vip must end in a confirmation dialog.
  GameConfig.ios_pay_enabled = false;
  await open(Page.vip);
  expect(
    system()
      .getOpeningDialogs()
      .map(view => view.dialogType),
  ).toEqual([Type.ConfirmDialog]);
  // Each of these codes stops the request with a prompt of its own: 11 gives 111074, 9 gives
  // 111075 and 2 gives 111076.
  for (const errCode of [11, 9, 2]) {
    match.errCode = errCode;
    await open(Page.guildWar);
  }
  expect([shown(), prompts]).toEqual([undefined, [111074, 111075, 111076]]);
  // Code 6 is the one that leads elsewhere instead of stopping: the guild's page opens in place of
  // the guild war.
  match.errCode = 6;
  await open(Page.guildWar);
  expect(shown()).toBe(Page.guild);

  // Asks for tab 0 while matches have started, and the page is filled with tab 1.
  await open(Page.peakArena, getPageArgsVO(false, 0));
  expect(log.at(-1)).toEqual(['fill', 1, null]);
  // No key is passed, so one is chosen and written into the args, where the page finds 3003.
  await open(Page.sevenDays, getPageArgsVO());
  expect(log.at(-1)).toEqual(['fill', 0, 3003]);
});

// Four ways to fail, one after another along the path: the function is closed, no class is
// registered, no files are named, or the files don't load.
test.each([
  [Page.smelt, "Function 5 isn't open for this player"],
  [UNREGISTERED, "Page 501 can't open: no feature registers it"],
  [WITHOUT_FILES, "Page 502 can't open: pages/pageTypes.ts names no packages for it"],
  [Page.abyss, "Page 39 can't open: a package is missing among PageAbyss"],
])('the log tells why page %i stays closed, and nobody waits for it', async (type, reason) => {
  const logged: unknown[] = [];
  vi.spyOn(H5Console, 'Console').mockImplementation((_, text) => logged.push(text));
  // Loading fails for the abyss alone, so the other rows must stop for their own reasons.
  services.loadViews = async () => type !== Page.abyss;
  await open(type);
  // Restored before the comparison, so a failed expectation doesn't leave the console replaced for
  // later tests.
  vi.restoreAllMocks();
  // A failed opening must also end the waiting, or later requests would find the system still
  // busy. Other lines may stand in the log beside the reason.
  expect([shown(), system().isBringing(0), logged]).toEqual([
    undefined,
    false,
    expect.arrayContaining([reason]),
  ]);
});

test('the foot names its tabs, locks what is closed, and shows one tab for one ranking', async () => {
  // The number after # is the function that a tab needs. Servers has 5, which is closed, so its
  // row shows the lock.
  given(q_lang, [
    { q_id: 'MenuPageRank', q_text: 'All#1|Servers#5|Elements#7', q_isArr: 1 },
    { q_id: 'MenuPageGuild', q_text: 'Hall|Boss|Guilds', q_isArr: 1 },
    { q_id: '106', q_text: 'Find a guild' },
  ]);
  // Reads the rows as they are drawn, name and lock together, so a wrong label and a wrong lock
  // both show in one comparison.
  const tabs = () => {
    const { foot } = PageCmd.Instance!['ui' as never] as { foot: Component };
    const rows = (foot.child('FootItems') as Component).children as Component[];
    return rows.map(row => {
      const isLocked = row.child('lock')!.visible;
      return `${(row.child('menuName') as unknown as { text: string }).text}${isLocked ? ' locked' : ''}`;
    });
  };
  await open(Page.rank);
  expect(tabs()).toEqual(['All', 'Servers locked', 'Elements']);
  // Asking with -5 leaves a single row, and the page is filled with tab 0 although 2 was passed;
  // the -5 itself arrives unchanged.
  await open(Page.rank, Object.assign(getPageArgsVO(false, 2), { args: -5 }));
  expect([tabs(), log.at(-1)]).toEqual([['Servers locked'], ['fill', 0, -5]]);
  // without a guild there is one way: to find one
  await open(Page.guild, getPageArgsVO(false, 3));
  // The foot shrinks to one tab here as well, so the tab 3 that was asked for becomes 0.
  expect([tabs(), log.at(-1)]).toEqual([['Guilds'], ['fill', 0, null]]);
});

// Begins at tab 2, Skills, with a guild, and takes the guild away while the page is open.
test('who is expelled while he looks at his guild comes to the first tab, also in the head, the foot and the way back', async () => {
  given(q_lang, [{ q_id: 'MenuPageGuild', q_text: 'Hall|Boss|Skills|Guilds', q_isArr: 1 }]);
  given(q_funcopen, [
    { q_id: 8, q_ui_type: Page.guild, q_title: 'Hall' },
    { q_id: 9, q_ui_type: Page.guild, q_page_foot: 2, q_title: 'Skills' },
  ]);
  const player = { guild: 1 };
  const onGuild = new Signal();
  Object.assign(services.data, { CharactorInfo: player, onGuild });
  await open(Page.guild, getPageArgsVO(false, 2));
  const { head } = PageCmd.Instance!['ui' as never] as { head: Component };
  // Two signals are sent, one while the guild is still there and one after it is gone. The second
  // title is the one compared.
  const titles = [0, 1].map(guild => {
    player.guild = guild;
    onGuild.dispatch();
    return (head.child('Name') as unknown as { text: string }).text;
  });
  expect([titles[1], log.at(-1)]).toEqual(['Hall', ['fill', 0, null]]);
  // The layers' own record of the tab must follow, since the head and the fill alone wouldn't show
  // that it still held 2.
  expect(DisplayLayerManager.Instance.pageInShowUIFoot).toBe(0);
});

// Both functions report news here, so the dark first tab can't come from the data: footTabs must
// itself keep it unlit.
test('news of the knockout light its own tab, and not that of the points race', () => {
  given(q_funcopen, [
    { q_id: 1701, q_ui_type: Page.guildWar },
    { q_id: 8002, q_ui_type: Page.guildWar, q_page_foot: 1 },
  ]);
  const lit = [1701, 8002];
  Object.assign(services.data, { gvgMatch: {}, RPData: { hasRP: (id: number) => lit.includes(id) } });
  expect(footTabs(Page.guildWar, ['Race', 'Knockout'], null).map(tab => tab.hasRP)).toEqual([false, true]);
});

test('tabs change the page, its title and its moneys', async () => {
  const onChangeBagPack = new Signal();
  // Held in a variable because the count is changed later, in the same object that the bag
  // contains.
  const crystals = { itemModelId: 1500500090, num: 3 };
  Object.assign(services.data, { onChangeBagPack, BagPack: [crystals] });
  given(q_item, [{ q_id: crystals.itemModelId }]);
  await open(Page.elementStar, getPageArgsVO(false, 1));
  const { head, foot } = PageCmd.Instance!['ui' as never] as { head: Component; foot: Component };
  const title = () => (head.child('Name') as unknown as { text: string }).text;
  // Reads the ids in the head's list, which differ between the two tabs: three moneys for
  // Exchange, two for Stars.
  const moneys = () =>
    (head.child('list_money') as unknown as { items: { id: number }[] }).items.map(({ id }) => id);
  expect([title(), moneys(), log]).toEqual(['Exchange', [-2, -1, -22], [['fill', 1, null]]]);
  const list = foot.child('FootItems') as Component;
  // Stands in for a tap on the first tab. The old tab must be left before the new one is filled,
  // as the log's order shows.
  list.emit('itemClick', list.children[0]);
  await pass();
  expect([title(), moneys(), log.slice(1)]).toEqual(['Stars', [-2, 1500500090], ['left', ['fill', 0, null]]]);
  const held = () => ((head.child('list_money') as Component).children.at(-1) as Label).title;
  crystals.num = 5;
  // The count was changed before without notice; this signal is what makes the head read it again.
  onChangeBagPack.dispatch();
  expect(held()).toBe('5');

  // What a page holds itself stays in the head until the page takes it back.
  const hub = MsgDispatcher.Instance;
  // The page puts its own list in place of the tab's, and the event after it must not bring the
  // tab's list back.
  hub.sendEvent(PageCmd.updateMoney, [[{ itemModelId: 7, num: 3n }]]);
  hub.sendEvent('BuySourceData');
  expect(moneys()).toEqual([7]);
  // Null ends the page's own list, and the moneys of the current tab return.
  hub.sendEvent(PageCmd.updateMoney, null);
  expect(moneys()).toEqual([-2, 1500500090]);
});

// Without args there is no object to keep the chosen tab in at first, yet the tap on the third row
// must lead to tab 2 and stay there.
test('a page that was opened without arguments stays on the tab that the player taps', async () => {
  given(q_lang, [{ q_id: 'MenuPageRank', q_text: 'All#1|Servers#2|Elements#7', q_isArr: 1 }]);
  await open(Page.rank);
  const { foot } = PageCmd.Instance!['ui' as never] as { foot: Component };
  const list = foot.child('FootItems') as Component;
  list.emit('itemClick', list.children[2]);
  await pass();
  // expect.anything() accepts whatever isn't null or undefined, so some args must have reached the
  // page without their value being fixed here.
  expect(log.at(-1)).toEqual(['fill', 2, expect.anything()]);
});

// The two pages differ in opensAnew: with it the tap fills the page once more, without it nothing
// is logged.
test.each([
  [Page.elementStar, 0],
  [Page.society, 1],
])('a chosen tab of page %i that is tapped again is filled %i times', async (type, times) => {
  given(q_lang, [{ q_id: 'MenuPageSociety', q_text: 'Friends|Mail', q_isArr: 1 }]);
  await open(type, getPageArgsVO());
  const { foot } = PageCmd.Instance!['ui' as never] as { foot: Component };
  const list = foot.child('FootItems') as Component;
  // Drops the entry from opening, so that what is counted comes from the tap.
  log.length = 0;
  list.emit('itemClick', list.children[0]);
  await pass();
  expect(log.length).toBe(times);
});

test('leaving a page leads to where its opener wants', async () => {
  const closed: string[] = [];
  // The callback runs when the page is closed by hand, and with no target named nothing opens
  // after it.
  await open(Page.crossSports, Object.assign(getPageArgsVO(), { closePageCb: () => closed.push('closed') }));
  PageCmd.Instance!.CloseView();
  expect([shown(), closed]).toEqual([undefined, ['closed']]);

  await open(
    Page.crossSports,
    getPageArgsVO(true, 0, Object.assign(getDialogWindowVO(Type.FAQ), { args: 'back' })),
  );
  // Asks for another descriptor of the same dialog while the page is open. The one that the page
  // holds must keep its 'back'.
  getDialogWindowVO(Type.FAQ);
  PageCmd.Instance!.CloseView();
  await pass();
  expect([shown(), system().getDlgViewByType(Type.FAQ)?.dialogVo.args]).toEqual([undefined, 'back']);

  // Carries a way back of its own and is handed on to the next page, so that two closings lead
  // through two pages before none is left.
  const target = new PageArgsVO(0, null, true, Page.campaignMap);
  await open(
    Page.crossSports,
    Object.assign(getPageArgsVO(true, 0, null, target), { closeAndOpenPageType: Page.crossLadder }),
  );
  for (const next of [Page.crossLadder, Page.campaignMap, undefined]) {
    PageCmd.Instance!.CloseView();
    await pass();
    expect(shown()).toBe(next);
  }
});

// Each part enters a row of pages and then compares the whole way out, where undefined means that
// no page is shown.
test('a page that is opened from another leads back there, and on to where the player had come from', async () => {
  const wayOut = async () => {
    const way: unknown[] = [];
    // At most four closings, so a way back that runs in circles ends in a failed comparison and
    // not in an endless loop.
    for (let i = 0; i < 4 && shown() !== undefined; i++) {
      PageCmd.Instance!.CloseView();
      await pass();
      way.push(shown());
    }
    return way;
  };
  // Waits after each step, because the way back depends on the page that is shown when the next
  // one opens.
  const enter = async (...steps: Parameters<typeof openAnyPage>[]) => {
    for (const step of steps) {
      openAnyPage(...step);
      await pass();
    }
  };
  // The way back must restore the tab and args too: the element star is filled again with 1 and 7,
  // not with its first tab.
  await enter([Page.crossSports], [Page.elementStar, 1, { args: 7 }], [Page.crossLadder]);
  PageCmd.Instance!.CloseView();
  await pass();
  expect([shown(), log.at(-1)]).toEqual([Page.elementStar, ['fill', 1, 7]]);
  expect(await wayOut()).toEqual([Page.crossSports, undefined]);

  // Another tab of the same page changes nothing, and an opener may name the way back himself.
  await enter([Page.crossSports], [Page.elementStar], [Page.elementStar, 1]);
  expect(await wayOut()).toEqual([Page.crossSports, undefined]);
  // Names the page that would have been the way back anyway, and what lay behind it must still be
  // reached.
  await enter([Page.crossSports], [Page.elementStar], [Page.crossLadder, 0, backTo(Page.elementStar)]);
  expect(await wayOut()).toEqual([Page.elementStar, Page.crossSports, undefined]);
  // The map wasn't on the player's path, so it takes the place of cross sports, and nothing
  // follows it.
  await enter([Page.crossSports], [Page.crossLadder, 0, backTo(Page.campaignMap)]);
  expect(await wayOut()).toEqual([Page.campaignMap, undefined]);

  // Who goes round in circles comes out, and the same page with something else on it is another place.
  await enter([Page.crossSports], [Page.elementStar], [Page.crossLadder], [Page.elementStar]);
  expect(await wayOut()).toEqual([Page.crossSports, undefined]);
  // The args are 7 and 8 on the same tab, so these are two places and both stay on the way.
  await enter([Page.elementStar, 1, { args: [7] }], [Page.crossLadder], [Page.elementStar, 1, { args: [8] }]);
  expect(await wayOut()).toEqual([Page.crossLadder, Page.elementStar, undefined]);

  // A page that has closed meanwhile is passed over with the second tap.
  await enter([Page.crossSports], [Page.crossLadder], [Page.elementStar]);
  // Closes function 6, that of the cross ladder, after the player has been there.
  vi.spyOn(services.data.FuncOpenData, 'funcHasOpen').mockImplementation(id => id !== 6);
  // The first closing can't lead to the cross ladder and leaves the element star shown; the second
  // goes past it to cross sports.
  expect(await wayOut()).toEqual([Page.elementStar, Page.crossSports, undefined]);
  vi.restoreAllMocks();

  // A fight closes all, and its result opens the page again. Whoever left it by himself begins anew.
  await enter([Page.crossSports], [Page.elementStar]);
  // Closing everything by message keeps the way back, unlike leaving by hand: the page opened next
  // still leads to cross sports.
  services.sendUIMsg(UIMsgType.closeAll);
  await pass();
  await open(Page.elementStar);
  expect(await wayOut()).toEqual([Page.crossSports, undefined]);
  // By now the player has closed his way out himself, so the same page opens without anything
  // behind it.
  await open(Page.elementStar);
  expect(await wayOut()).toEqual([undefined]);

  // So does he who has followed a link to the road.
  Object.assign(neighbours.mainPage!, { openWithoutPage() {}, showHookFight() {} });
  GameUtils.inGaming = true;
  // Both ways of leaving must forget the path, so that the page opened afterwards leads nowhere.
  for (const leave of [() => HandlerClickEventWithCloseAndOpenOther('Panel_110'), linkToHookFight]) {
    await enter([Page.crossSports], [Page.elementStar]);
    leave();
    await open(Page.elementStar);
    expect(await wayOut()).toEqual([undefined]);
  }

  // What lay over the town is a place of its own, also when the page was the last that he had visited.
  await enter([Page.elementStar, 0, { cover: { type: Page.crossSports, args: new PageArgsVO() } }]);
  expect(await wayOut()).toEqual([Page.crossSports, undefined]);
});

// Piles up things that can be left and removes them from the top, so the order of the steps is the
// order in which the back button must consider them.
test('the back button goes one step back from wherever the player is', async () => {
  const back = () => hostPage.backButtonEvent!();
  const done: unknown[] = [];
  // splice empties the list as it returns it, so a step reports what it caused itself and nothing
  // from before.
  const step = async () => {
    back();
    await pass(1);
    return done.splice(0);
  };
  MsgDispatcher.Instance.addListener('CloseWarResultPage', done, answer => done.push(answer));
  neighbours.mainPage!.showChatPanel = show => done.push(`chat ${show}`);
  fights.page = { isLeaveVisible: false, onLeave: () => void done.push('leave fight') } as FightPage;
  // Records its closing without changing anything, so the test switches its flags and removes it
  // by hand.
  const scene = { isActive: true, isFighting: true, close: () => done.push('close scene') };

  await open(Page.crossSports);
  services.openDialog(Type.WarResultCmd, {});
  services.openDialog(Type.FAQ, {});
  await pass();
  // While the player is being guided the button does nothing, and both dialogs stay.
  services.isGuiding = () => true;
  expect([await step(), system().getOpeningDialogs().length]).toEqual([[], 2]);
  services.isGuiding = () => false;
  // Closes the upper dialog, the FAQ, and leaves the result below it.
  expect([await step(), system().getOpeningDialogs().length]).toEqual([[], 1]);
  // The war result isn't closed by the button but told of it by an event, so it is still counted.
  expect([await step(), system().getOpeningDialogs().length]).toEqual([[true], 1]);
  services.sendUIMsg(UIMsgType.closeDialog, Type.WarResultCmd);
  // What can't be closed by hand waits for its answer.
  services.openDialog(Type.ExteaRewards, {});
  await pass();
  expect([await step(), system().getOpeningDialogs().length]).toEqual([[], 1]);
  services.sendUIMsg(UIMsgType.closeDialog, Type.ExteaRewards);

  GameUtils.ChatShow = true;
  // The stub merely records the call, so the flag has to be cleared by hand before the next step.
  expect(await step()).toEqual(['chat false']);
  GameUtils.ChatShow = false;
  // An active scene comes before the page: while it fights the fight is left, and after that the
  // scene itself is closed.
  neighbours.explorations.push(scene);
  expect(await step()).toEqual(['leave fight']);
  scene.isFighting = false;
  expect(await step()).toEqual(['close scene']);
  neighbours.explorations.pop();
  // In this state the button works only if leaving is visible; until then the step does nothing,
  // even though a page is open.
  state = GameConfig.StateBattleTemp;
  expect(await step()).toEqual([]);
  Object.assign(fights.page, { isLeaveVisible: true });
  expect(await step()).toEqual(['leave fight']);
  state = GameConfig.StateGameing;
  // The page has lasted through everything above it, and now the next step closes it.
  expect(shown()).toBe(Page.crossSports);
  await step();
  expect(shown()).toBeUndefined();
  // One more tap with nothing left to close and no native host set must simply pass.
  await step();

  // From the road it leads to the city, and from there out of the game, but not while a screen is still loading over it.
  hostPage.native = { ShowExitView: () => done.push('leave game') };
  neighbours.mainPage!.setBattleStatus = isOnRoad => done.push(`road ${isOnRoad}`);
  state = GameConfig.StateBattle;
  expect(await step()).toEqual(['road false']);
  state = GameConfig.StateGameing;
  // A waiting screen blocks the way out of the game, and removing it lets the next tap through.
  ModalWait(true, '', { look: 1 });
  expect(await step()).toEqual([]);
  ModalWait(false);
  expect(await step()).toEqual(['leave game']);
  // hostPage is shared, so the fake host is taken away again.
  hostPage.native = undefined;
});
