/*
 * Holds a table of tutorial lessons, each a list of guide steps with optional actions of the
 * player around them. The steps come from a function, so a lesson can first walk to a screen,
 * change config tables or read positions, and then build its steps from what it found. Where the
 * first step waits for an event that no earlier step brings about, start brings it about. As the
 * same player goes through the whole table, what one lesson changes in his game or in the tables
 * can still be there in the next.
 */
import { expect } from 'vitest';
import { CopyTypeName } from '../src/data/config/copyTypeName';
import { q_adventures } from '../src/data/config/entranceTables';
import { q_globalcfg } from '../src/data/config/globalProto';
import { q_funcopen } from '../src/data/config/qFuncopenProtoManger';
import { GodDataCtrl } from '../src/data/gods/godDataCtrl';
import { GameCenter } from '../src/fight/entry/gameCenter';
import { advScene } from '../src/fight/explore/adventure/advSceneMsg';
import { DialogWindowType as Dialog } from '../src/framework/dialogTypes';
import { PageUIType as Page } from '../src/framework/pageUIType';
import { services } from '../src/framework/services';
import type { List } from '../src/platform/kit/list';
import type { Point } from '../src/platform/matrix';
import { pointer } from '../src/platform/pointer';
import { ReqDrawMsg } from '../src/protocol/luckyDraw';
import { ReqSacrificeCompoundMsg } from '../src/protocol/sacrifice';
import { GodInfoPage } from '../src/ui/common/gods/godPage';
import { AdvFightCtrl } from '../src/ui/features/adventure/advFightCtrl';
import { neighbours } from '../src/ui/framework/neighbours';
import { openDialog } from '../src/ui/framework/openDialog';
import { onClickButton } from '../src/ui/main/buttons/openFunction';
import { findTarget } from '../src/ui/main/guide/findTarget';
import { FightMoment, TriggerType } from '../src/ui/main/guide/guideProto';
import { GuideSystem } from '../src/ui/main/guide/guideSystem';
import { GuideType } from '../src/ui/main/guide/stepView';
import { given } from './given';
import { centreOf } from './hand';
import type { Player } from './headless';
import { followTo, press, type Step, talk } from './lessons';
import { samplesOf } from './screens/features';
import { Sitting } from './screens/sitting';
import { confirmResult, isOpen } from './stories';

export interface Lesson {
  /** Asked for when the player is there, as some steps name his stage or his heroes. */
  steps(player: Player): readonly Step[] | Promise<readonly Step[]>;
  /** What the player does by himself once the lesson is there. */
  start?(player: Player): unknown;
  /** The steps that are never shown. */
  readonly skipped?: readonly number[];
  /** What must have come of it. */
  check?(player: Player): unknown;
}

/**
 * For lessons whose steps are fixed. A lesson that also needs start or check spreads the result
 * and adds them beside it.
 */
const simply = (...steps: Step[]): Lesson => ({ steps: () => steps });
/**
 * Meant as the third argument of press or talk, whose fields are spread last and so win over the
 * defaults.
 */
const on = (page: number): Step => ({ q_openUI: `0,${page}` });
/** The lesson pauses behind this step, until the next one's moment comes. */
const pause: Step = { q_nextId: 0 };
/**
 * Many lessons share this one object. That is possible because giveLesson copies each step into a
 * new row and leaves the step as it was.
 */
const leave = press('Head/LeavePageBox', 100003);
/**
 * A function and not a value, as the answer depends on the heroes the player has at that moment.
 */
const strongest = () => GodDataCtrl.Instance.getMaxPowerGod(1)!;
/**
 * Shows a prepared screen outside the tutorial, often to set off the trigger that a lesson's first
 * step waits for. The name must match a sample of the feature exactly, or there is nothing to
 * call.
 */
const sample = async (feature: string, name: string, player: Player) =>
  (await samplesOf(feature))[name](new Sitting(player));
const guide = GuideSystem.Instance;

const ABYSS_GUIDE = '1030001';
const GREAT_ARENA = 700;
const THIRD_MODE = 1603;
/**
 * How many places of the altar mergingDrag looks through, counted from 0 to 11.
 */
const DESKS = 12;

/** By what they teach. One veteran takes them all, in this order. */
export const lessons: Readonly<Record<string, Lesson>> = {
  'a hero and his gear': simply(
    press('footerGroup/icon1', 100078),
    press('card0', 100016),
    press('tabs/tab1', 100090),
    press('equipList/part1', 100091),
    press('choice0', 100092),
    press('equipList/part2', 200023),
    press('closeBtn'),
    press('equip/wear', 100072),
    press('head/LeavePageBox', 100003),
  ),
  'the strongest hero, moved under the hand': {
    // The press on card2 must end on the page of the strongest hero, whichever card he had before.
    // The check asks for him anew and compares the ids.
    steps: () => [press('card2', 200017, { ...on(Page.gods), q_godInPos: '1,3' }), press('tabs/tab0')],
    check: () => expect(GodInfoPage.Instance?.godInfo?.godId).toBe(strongest().godId),
  },
  'a level': simply(press('upLvlBtn', 100032, { q_openUI: '1,286,1010,1' })),
  gear: simply(
    press('equip/wear', 100072, { q_openUI: '1,286,1004,2' }),
    press('choice0', 100092, { q_openUI: '1,96' }),
  ),
  arms: simply(press('arm1', 0, { q_openUI: '1,286,1004,4' }), press('choice0', 200005)),
  fates: simply(
    press('FootItems#2', 100074, on(Page.gods)),
    press('fate0/bg0', 100075),
    press('actBtn', 200015),
  ),
  summon: simply(
    press('oneBtn2', 100006, on(Page.altar)),
    press('sureBtn', 100019),
    press('FootItems#1', 200001),
    press('one', 200002),
  ),
  forge: simply(press('composieBtn/button', 200025, on(Page.smelt))),
  expedition: simply(
    press('taskList#0/expedButton', 100058, on(Page.godExpedition)),
    press('godBagList#0', 100098),
    press('oneKeyExpedButton', 100059),
    press('expedButton', 100060),
    leave,
  ),
  'daily copies': {
    ...simply(press('copyGold', 100013, on(Page.dailyCopy)), press('sweep1', 100062)),
    // Returned and not just called, so that the caller can wait for it.
    check: player => confirmResult(player),
  },
  adventure: simply(
    press('items#0', 200006, on(Page.adventureMain)),
    press('list#0', 100093),
    press('closeBtn'),
  ),
  arena: {
    // The first press has no target and no code. Its trigger would be the press itself, but the
    // fields given here replace that with the city icon of function 700.
    steps: () => [
      press('', 0, {
        q_triggerType: TriggerType.cityIcon,
        q_triggerOperate: GREAT_ARENA,
        q_beforeBehavior: '3',
        q_afterBehavior: '4',
      }),
      press('MShow/n0#0'),
      press('changePanel/n75'),
      press('list#0/challenge', 100009),
      press('gods#1', 100049),
    ],
    async start(player) {
      // Ids begin at 1, so this stops at the press on MShow/n0#0. While that step runs, the list
      // it points into must not scroll, or the item could slip away from under the hand.
      await followTo(player, 2);
      await player.see('wenhaoBox');
      expect((findTarget('MShow/n0') as List).scrollPane.touch).toBe(false);
    },
  },
  pantheon: simply(
    press('cell0', 100095, on(Page.pantheon)),
    press('closeBtn'),
    press('cell1'),
    press('hero0', 100096),
    press('sure', 100097),
  ),
  friends: simply(
    press('addFri', 100054, on(Page.society)),
    press('addFriendBtn', 100055),
    press('closeBtn', 200037),
  ),
  devils: simply(press('hopeBtn', 100077, on(Page.devil)), press('fight_bt', 100076), press('LeavePageBox')),
  'twelve stars': simply(
    press('palace8104', 100010, on(Page.twelveStars)),
    press('start_bt', 100011),
    press('gods#0', 100048),
  ),
  sacrifice: simply(
    press('FootItems#2', 100074, on(Page.dailyCopy)),
    press('myDown/buy', 200031),
    press('god_0', 200033),
  ),
  market: simply(press('listBuy#0', 100007, on(Page.shop)), press('QD')),
  hallows: {
    ...simply(talk(TriggerType.codeModel, 100066), press('FootItems#1', 200001), leave),
    // The first step is a talk that waits for code 100066. No step before it could bring that
    // about, so the player clicks the button of function 148 himself.
    start: () => onClickButton(148),
  },
  dragons: simply(press('FootItems#2', 100074, on(Page.altar)), leave),
  potential: {
    ...simply(talk(TriggerType.dialog, Dialog.PotenMainDlg), press('n3', 200035)),
    // The sample opens the dialog that the talk has as its trigger.
    start: player => sample('potential', 'charging a slot', player),
  },
  'a breach': {
    ...simply(talk(TriggerType.codeModel, 100032), press('breachBtn', 200039)),
    start: player => sample('heroDetail', 'a breach', player),
  },
  'a tip that goes by itself': simply(
    press('', 0, { q_guideType: GuideType.tip, q_triggerType: 0, q_countdown: '2' }),
  ),
  'a merging drag': mergingDrag(),
  abyss: {
    steps: () => [talk(), press(`zone${CopyTypeName.copyChasm}`), press('floorButton22', 100063)],
    async start(player) {
      // The old rows are read first and handed back with the new one, as the list given here
      // becomes the table's content. This happens before the page opens, so the page already finds
      // the new row.
      const rows = q_globalcfg.values();
      given(q_globalcfg, [...rows, { q_id: ABYSS_GUIDE, q_val: '3,1' }]);
      await player.open(Page.abyss);
    },
  },
  'seven gifts': {
    ...simply(talk(TriggerType.codeModel, 100070), press('n5', 200026)),
    start: () => onClickButton(3320),
  },
  'a formation that the step closes': {
    steps: () => [talk(0, 100018, { q_isMustGuide: 0 })],
    async start(player) {
      // The order matters: the formation may only open once the talk is running. Opened earlier,
      // it wouldn't show that the step closes it. A second later the dialog must be gone.
      await player.until(() => guide.curGuideId === 1, 'the talk');
      await sample('formation', 'against the boss of a stage', player);
      await player.wait(1000);
      expect(isOpen(Dialog.SelectGodPage)).toBe(false);
    },
  },
  'the small icon of the friends': simply(press('smallIcon2', 100012), leave),
  'chapter tasks': simply(
    press('footerGroup/n322'),
    press('chaterTaskIcon', 100042),
    press('Button_Get', 100043),
    press('closeBtn', 100044),
  ),
  'gifts for staying': {
    ...simply(talk(TriggerType.codeModel, 100069), press('n3', 100075), press('n1', 100074)),
    start: () => onClickButton(2001),
  },
  'a dialog that opens': {
    ...simply(talk(TriggerType.dialog, Dialog.Daily), press('box3')),
    start: () => openDialog(Dialog.Daily),
  },
  'a picture of a hero': simply(
    talk(0, 0, { ...pause, q_isMustGuide: 0, q_afterBehavior: '11,3' }),
    talk(TriggerType.godShow, 3),
  ),
  'a hero as a gift': simply(press('sureBtn', 100019, { q_openUI: '1,5,2,1004' })),
  'a hero who joins': simply(talk(0, 0, { q_isMustGuide: 0, q_afterBehavior: '12,1004' }), press('keepBtn')),
  'the quick fight': simply(press('closeBtn', 0, { q_openUI: '1,20' })),
  'the halos': simply(press('closeBtn', 200029, { q_openUI: '1,63' })),
  'the way to the expeditions': simply(press('expeditionCom', 100057), leave),
  'a chapter task that leads somewhere': {
    ...simply(talk(TriggerType.codeModel, 100042), press('Button_Go', 200013)),
    start: () => onClickButton(4001),
  },
  'the other cards': simply(
    press('card1', 100036, on(Page.gods)),
    press('head/LeavePageBox', 100003),
    press('card3', 200018),
  ),
  'the other draws': {
    ...simply(press('oneBtn1', 100005, on(Page.altar)), press('sureBtn', 100019), press('tenBtn2', 200016)),
    // This lesson presses two draw buttons, oneBtn1 and then tenBtn2, and earlier lessons draw
    // too. So only the last request is looked at.
    check: player => expect(player.sent(ReqDrawMsg).at(-1)).toMatchObject({ type: 2 }),
  },
  'a fourth tab': simply(press('FootItems#3', 200030, on(Page.gods))),
  'the rest of a troop': {
    ...simply(
      talk(TriggerType.dialog, Dialog.SelectGodPage),
      press('gods#2', 100050),
      press('gods#3', 100051),
      press('gods#4', 100052),
    ),
    start: player => sample('formation', 'a troop with rules', player),
  },
  'a sale of pieces': {
    ...simply(talk(TriggerType.dialog, Dialog.ItemBatchHandleTips4), press('n101', 100073)),
    start: player => sample('items', 'selling pieces', player),
  },
  'a way to grow after a defeat': {
    ...simply(talk(TriggerType.dialog, Dialog.WarResultCmd), press('list_fail#0', 200044), leave),
    start: player => sample('results', 'a defeat', player),
  },
  'the dungeon': {
    ...simply(press('items#1', 200007, on(Page.adventureMain))),
    check: player => player.see('Dungeon troop'),
  },
  'another mode of the adventure': simply(press('items#2', 2000201, on(Page.adventureMain)), leave),
  'all guilds, whose tab lies beyond the edge': simply(press('FootItems#5', 100015, on(Page.guild)), leave),
  'a step that is skipped': {
    ...simply(
      press('nothing', 0, { q_skipCond: '5,1,3;10,1,132', q_skipId: '3,2' }),
      press('footerGroup/icon2', 100026),
      leave,
    ),
    skipped: [1],
  },
  'a new troop': {
    // Asked for late, because the trigger names the stage that the player has reached by now, and
    // the fights of other lessons may move it.
    steps: () => [talk(TriggerType.stageTroop, services.data.ExpeditonNode.HookStageId)],
    async start(player) {
      openDialog(Dialog.HookTeamOpenDlg, [1]);
      await player.taps('OK');
    },
  },
  'no offer during a step': {
    ...simply(talk(TriggerType.dialog, Dialog.FirstRe, { q_onSpecificUI: `1,${Dialog.FirstRe}` })),
    // Opening the offer is itself the trigger of the only step. Once that step runs, the offer has
    // half a second to disappear.
    async start(player) {
      openDialog(Dialog.FirstRe);
      await followTo(player, 1);
      await player.wait(500);
      expect(isOpen(Dialog.FirstRe)).toBe(false);
    },
  },
  'the boss of the road': {
    // The walk to the road comes before the steps are returned, so bossButton is already in sight
    // when the first one begins. The nine steps get the ids 1 to 9, and start relies on that when
    // it names steps 2 and 6. Whoever inserts a step must adapt those numbers.
    async steps(player) {
      await takeToTheRoad(player);
      return [
        press('bossButton', 100001, { q_beforeBehavior: '5', q_afterBehavior: '6' }),
        press('gods#0', 100048, { q_warTeamGodInPos: '2,1', q_beforeBehavior: '7,1' }),
        press('gods#0', 0, { q_warTeamGodInPos: '2,1', q_afterBehavior: '8,1' }),
        press('fight', 100002, pause),
        talk(TriggerType.bossFight, FightMoment.wave, pause),
        talk(TriggerType.bossFight, FightMoment.boss, {
          ...pause,
          q_beforeBehavior: '1',
          q_afterBehavior: '2',
        }),
        talk(TriggerType.dialog, Dialog.WarResultCmd),
        press('sureBtn', 200042, { ...pause, q_isMustGuide: 1 }),
        talk(TriggerType.bossFight, FightMoment.over, pause),
      ];
    },
    async start(player) {
      // Step 2 is the first press on gods#0. The half second lets the list settle before its order
      // is read.
      await followTo(player, 2);
      await player.see('gods');
      await player.wait(500);
      const bag = findTarget('gods') as List;
      // The second strongest hero must head the list now, as the step asks for '2,1' in
      // q_warTeamGodInPos. The target gods#0 then points at him.
      expect(bag.items[0]).toMatchObject({ godId: GodDataCtrl.Instance.getMaxPowerGod(2)!.godId });
      expect(findTarget('team/bg1')).toBeDefined();
      // Step 6 is the talk at FightMoment.boss. Steps 4 and 5 end in a pause, so it can't begin
      // before its own moment comes, and by then the fight must stand still for the guide.
      await followTo(player, 6);
      expect(GameCenter.displayFight?.pauses.isStopForGuide()).toBe(true);
    },
  },
  'a level that is reached at a boss': {
    // The only step is a talk bound to level 100 that gives the hand nothing to press. So start
    // has to fight the boss and confirm the result.
    async steps(player) {
      await takeToTheRoad(player);
      return [talk(0, 0, { q_trigLv: 100 })];
    },
    async start(player) {
      await player.taps('bossButton', 'fight');
      await confirmResult(player);
    },
  },
  'a trial, and its great skill': {
    // The numbers 1001 to 1012 are joined by commas inside the template, so the condition reads
    // "20,", then the type of the copy, then "1001,1002" and so on up to "1012".
    steps: () => [
      talk(0, 0, { ...pause, q_isMustGuide: 0, q_afterBehavior: '10,0' }),
      talk(TriggerType.trialFight, 1, pause),
      press('card0', 0, {
        q_isMustGuide: 1,
        q_trigCond: `20,${CopyTypeName.copyTryGod},${Array.from({ length: 12 }, (_, i) => 1001 + i)}`,
      }),
    ],
    check: player => confirmResult(player),
  },
  'the troops for the last boss': {
    ...simply(
      talk(TriggerType.dialog, Dialog.HookBossTeamDialog),
      press('n7', 200019),
      press('gods#0', 100048),
    ),
    start: player => sample('formation', 'the troops for the last boss', player),
  },
  'setting out': {
    ...simply(press('list#0', 100093, on(Page.adventure)), press('start', 100094)),
    async check(player) {
      // While there is no scene yet the question gives undefined, which counts as "not yet", so
      // the wait simply goes on.
      await player.until(() => advScene()?.canWalk, 'the ruins');
      // Closed here, as the same veteran goes on to the next lesson and would otherwise still
      // stand in the ruins.
      AdvFightCtrl.Instace.close();
    },
  },
  'a hub of the dailies': entrance(1490, Page.dailyCopy, 100061),
  'the way to the statue': entrance(159, Page.soulStatue, 200041),
  'a third mode of the adventure': {
    steps() {
      // The function must exist before the mode that refers to it by q_openid. The table of
      // adventures then holds this one row alone, which is why items#0 is sure to be the new mode.
      giveFunction(THIRD_MODE, Page.abyss);
      given(q_adventures, [{ q_id: 1, q_openid: THIRD_MODE, q_bg: 'mode_ruins' }]);
      return [press('items#0', 200020, on(Page.adventureMain)), talk()];
    },
    // The last talk could also run over the wrong page, so the page itself is asked for.
    check: () => expect(services.uiSystem.hasOpeningPage(Page.abyss)).toBe(true),
  },
};

/**
 * If there is no main page, the call is skipped without a word, and the outcome rests on the wait
 * for the button alone.
 */
async function takeToTheRoad(player: Player): Promise<void> {
  neighbours.mainPage?.showHookFight();
  await player.see('Fight the boss');
}

/** Opens a function that leads to this page, as an operator's table may and the sandbox's doesn't. */
function giveFunction(q_id: number, q_ui_type: number): void {
  // A row with the same id is dropped first, so the function is in the table once, however often
  // this is called. The rest of the table stays as it was.
  const others = q_funcopen.values().filter(row => row.q_id !== q_id);
  given(q_funcopen, [...others, { q_id, q_ui_type }]);
  // The row only describes the function. This entry in the player's own data goes with it, so that
  // he has the function too.
  services.data.FuncOpenData.funcList.set(q_id, 1);
}

/** The button of such a function begins a lesson on its page. */
function entrance(functionId: number, page: number, code: number): Lesson {
  return {
    ...simply(talk(TriggerType.codeModel, code), leave),
    // The row has to be there before the click, which looks for the function by its id.
    start() {
      giveFunction(functionId, page);
      onClickButton(functionId);
    },
  };
}

/** Two like gods of the altar become one. The places are read off the screen before the lesson begins. */
function mergingDrag(): Lesson {
  // Filled by steps and read by start, so steps must have run first. Until then the list is empty,
  // and taking from and to out of it gives nothing to drag.
  let desks: (Point & { slot: number })[] = [];
  return {
    async steps(player) {
      await player.open(Page.dailyCopy);
      await player.taps('Altar');
      const altar = services.data.SacrificeData.getData();
      // An empty place gives undefined, which the search below passes over.
      const models = Array.from({ length: DESKS }, (_, pos) => altar.getGodByPos(pos)?.modelId);
      // Finds the first model that occurs again further on. With the models 7, none, 5, 7 that is
      // place 0, as the last 7 is at place 3, and the pair becomes 0 and 3. Of three alike, the
      // first and the last are taken. The altar must hold such a pair.
      const first = models.findIndex((model, pos) => model && models.lastIndexOf(model) > pos);
      // Places count from 0 in the names on the screen, such as god_0, but slots count from 1 in
      // the guide's table.
      desks = [first, models.lastIndexOf(models[first])].map(pos => ({
        slot: pos + 1,
        ...centreOf(player.find(`god_${pos}`)!),
      }));
      // Leaves the altar again, because the lesson's own first step enters it by FootItems#2.
      await player.tap('LeavePageBox');
      const [from, to] = desks;
      // The start is written twice, then come the end and the two slots. A drag from 100,200 in
      // slot 1 to 300,200 in slot 4 gives "100,200,100,200,300,200,1,4".
      const q_clipPosition = [from.x, from.y, from.x, from.y, to.x, to.y, from.slot, to.slot].join();
      return [
        press('FootItems#2', 100074, on(Page.dailyCopy)),
        press('', 0, { q_clipPosition, q_clipShapeSize: '100,100' }),
      ];
    },
    async start(player) {
      await followTo(player, 2);
      // The places were read on an earlier visit, so they are right only when the screen has come
      // to rest where it stood then.
      await player.wait(1500);
      const [from, to] = desks;
      pointer.press(from.x, from.y);
      // Moves in three parts with pauses, so the game sees a drag and not a jump. From x 100 to x
      // 300 the finger passes 160 and 220 and ends at 300.
      for (const share of [0.3, 0.6, 1]) {
        await player.wait(100);
        pointer.move(from.x + share * (to.x - from.x), from.y + share * (to.y - from.y));
      }
      pointer.release(to.x, to.y);
    },
    // Exactly one request: none means that the drag was missed, two that it was taken twice.
    check: player => expect(player.sent(ReqSacrificeCompoundMsg)).toHaveLength(1),
  };
}
