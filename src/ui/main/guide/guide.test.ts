/*
 * Plays the tutorial as a whole through `GuideSystem`. `enter` gives the rows of the steps, sets
 * up a small main page, creates the guide and delivers the player's progress, so that a test
 * begins with its first step. Steps are then moved on by codes, by taps or by events such as a
 * closed socket, while `pass` lets time go by. The system and the state around it are shared by
 * all tests, so `afterEach` has to take the guide down.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { given } from '../../../../test/given';
import { givenPlayer } from '../../../../test/givenPlayer';
import { GameConfig } from '../../../core/gameConfig';
import { running } from '../../../core/running';
import { tutorial } from '../../../core/tutorial';
import { q_globalcfg } from '../../../data/config/globalProto';
import { q_god } from '../../../data/config/godTables';
import { type GuideStep, q_guide, q_guide_talk } from '../../../data/config/guideTables';
import { q_sglzone_cfg } from '../../../data/config/zoneTables';
import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { services } from '../../../framework/services';
import { Component } from '../../../platform/kit/component';
import { DisplayNode, stage } from '../../../platform/node';
import { pointer } from '../../../platform/pointer';
import { AbyssFBInfo } from '../../../protocol/abyss';
import {
  ReqStorySaveTalkGroupMsg,
  ResStoryGetTalkGroupMsg,
  ResStoryNowTalkMsg,
} from '../../../protocol/story';
import { hasBanUIDialogsOnGuide } from '../../framework/dialogs/guideBan';
import { guardTaps } from '../../framework/guardTaps';
import { neighbours } from '../../framework/neighbours';
import { findTarget } from './findTarget';
import { TriggerType } from './guideProto';
import { guideState } from './guideState';
import { GuideSystem } from './guideSystem';
import { GuideUtils } from './guideUtils';
import { _hasSaveGuideGroupId } from './savedGroups';

const { Instance: system } = GuideSystem;
const hub = MsgDispatcher.Instance;

/** What lies behind the tutorial. */
let screen: DisplayNode;

/** A forced step that waits for a code. Its group is the hundreds of its number. */
const step = (q_guideId: number, more: Partial<GuideStep> = {}): Partial<GuideStep> => ({
  q_guideId,
  q_groupId: Math.floor(q_guideId / 100),
  q_guideType: 2,
  q_triggerType: TriggerType.codeModel,
  q_triggerOperate: q_guideId,
  q_clipPosition: '360,640',
  q_clipShapeSize: '100,80',
  ...more,
});

/** A player who comes into the game with these steps before him, or behind him. */
function enter(steps: readonly Partial<GuideStep>[], talkGroupList: number[] = [], talkId = 0) {
  const player = givenPlayer();
  given(q_guide, steps);
  given(q_guide_talk, [{ q_id: 1, q_desc: 'Hello!' }]);
  services.loginScreen = { current: null, open() {} };
  // Asks at the time of the question, since the state changes while a test runs.
  services.isGuiding = () => guideState.isGuiding;
  const rightColumn: string[] = [];
  const page = {
    View: screen.add(new Component()),
    showChatPanel() {},
    setTouchEffect() {},
    openLeftList() {},
    // Both calls are noted in order, so a test can see that the column was hidden and given back.
    setRightHide: () => rightColumn.push('hidden'),
    setRightShow: () => rightColumn.push('shown'),
  };
  const hints = { changeBossGuideActivity() {}, chageMainCityAttackGuide() {} };
  neighbours.mainPage = { ...page, ...hints } as never;
  const told: string[] = [];
  // Two signals go into one list, which shows their order and whether one is absent.
  hub.addListener(Message.Complete_Get_Guide_Info, null, () => told.push('progress'));
  GuideUtils.createGuide(() => told.push('goes on'));
  player.tell(new ResStoryNowTalkMsg({ talkId }));
  player.tell(new ResStoryGetTalkGroupMsg({ talkGroupList }));
  player.pass(600);
  // A function, because most of the saving happens after `enter` has returned.
  const saved = () => player.asked(ReqStorySaveTalkGroupMsg).map(({ talkGroup }) => talkGroup);
  return { ...player, told, saved, rightColumn };
}

beforeEach(() => {
  screen = new DisplayNode();
  // Index 0 is the back of the stage, so whatever the tutorial adds lies in front.
  stage.add(screen, 0);
  vi.spyOn(console, 'log').mockImplementation(() => {});
});
afterEach(() => {
  // The guide goes first, while the screen and the page that it may still use are there.
  hub.sendEvent(Message.DESTROY_GUIDE);
  screen.dispose();
  tutorial.guide = neighbours.mainPage = null;
});

// The lists hold finished groups: with group 1 done the player starts at 200, with both done the
// tutorial is closed and the current step is -1. Talk 7 closes it as well, but without the event
// for the progress.
it.each([
  ['has begun to play', [], 0, true, 100, ['goes on', 'progress']],
  ['was away in the middle', [1], 0, true, 200, ['goes on', 'progress']],
  ['has done all', [1, 2], 0, false, -1, ['goes on', 'progress']],
  ['is known to the server as a grown player', [], 7, false, -1, ['goes on']],
])('whoever %s', (_, done, talkId, isOpen, current, events) => {
  const { told } = enter([step(100, { q_nextId: 200 }), step(200)], done, talkId);
  expect([guideState.isOpenGuide, system.curGuideId, told]).toEqual([isOpen, current, events]);
});

it('no lesson waits for a player without a tutorial', () => {
  const waits = (talkId: number) => {
    // Group 1 is done in both cases, so what is left is the lesson for level 30, and the talk
    // number alone makes the difference.
    const { data } = enter([step(100), step(200, { q_trigLv: 30, q_isMustGuide: 1 })], [1], talkId);
    data.CharactorInfo.level = 30;
    return GuideUtils.isTrigLevel();
  };
  expect([waits(7), waits(0)]).toEqual([false, true]);
});

// Mind the values: 0 in `q_isMustGuide` marks a forced lesson, which holds the player, and 1 one
// that doesn't.
it.each([
  ['a forced lesson', 0, false],
  ['no other lesson', 1, true],
])('a player may be held in his fight by %s', (_, q_isMustGuide, mayLeave) => {
  enter([step(100, { q_isMustGuide })]);
  expect(GuideUtils.isCompleteMustGuide()).toBe(mayLeave);
});

it('goes from step to step, and keeps each', () => {
  const { saved } = enter([step(100, { q_nextId: 200 }), step(200, { q_nextId: 300 }), step(300)]);
  system.triggerGuideByCodeModel(100);
  // Step 100 leads to another group, so leaving it saves group 1.
  expect([system.curGuideId, saved()]).toEqual([200, [1]]);
  // The code of a step that is already over must not move the next one on.
  system.triggerGuideByCodeModel(100);
  expect(system.curGuideId).toBe(200);
  // Showing the current step again changes nothing: its code still works, and group 2 is saved
  // once.
  system._showGuide(200);
  system.triggerGuideByCodeModel(200);
  system.triggerGuideByCodeModel(300);
  expect(saved()).toEqual([1, 2, 3]);
  // Nothing of the tutorial is left.
  expect([guideState.isGuiding, guideState.isOpenGuide]).toEqual([false, false]);
});

it('a lesson that was passed over counts as done', () => {
  const { saved } = enter([step(100), step(200), step(300), step(500)]);
  // Going from step 100 to 500 passes groups 1, 2 and 3, which are saved; group 5 is just
  // beginning and isn't.
  _hasSaveGuideGroupId(500, null, 100);
  expect(saved()).toEqual([1, 2, 3]);
});

it('a lesson of several steps is done with its last', () => {
  const { saved } = enter([step(100, { q_nextId: 101 }), step(101, { q_nextId: 200 }), step(200)]);
  system.triggerGuideByCodeModel(100);
  // Steps 100 and 101 share group 1, so nothing is saved until 101 hands over to 200.
  expect([system.curGuideId, saved()]).toEqual([101, []]);
  system.triggerGuideByCodeModel(101);
  expect([system.curGuideId, saved()]).toEqual([200, [1]]);
});

it('behind a forced lesson that leads to no other the next one begins', () => {
  const { pass } = enter([step(100), step(200)]);
  system.triggerGuideByCodeModel(100);
  // Without a `q_nextId` there is no current step for a moment; the next forced lesson is found
  // with some delay.
  expect(system.curGuideId).toBe(0);
  pass(1500);
  expect(system.curGuideId).toBe(200);
});

it('a step without a row leaves the player free', () => {
  enter([step(100), step(200)]);
  // There is nothing to show for 999, so guiding has to end instead of holding the player.
  system._showGuide(999);
  expect([system.curGuideId, guideState.isGuiding]).toEqual([0, false]);
});

it('a press goes through the hole only, and moves the step on that waits for it', () => {
  const { pass } = enter([
    step(100, { q_triggerType: TriggerType.target, q_nextId: 200 }),
    step(200, { q_triggerType: TriggerType.screen, q_guideType: 1 }),
  ]);
  const button = screen.add(new DisplayNode());
  // The button fills the screen, so each tap would reach it if the cover let it through.
  button.setSize(720, 1280);
  let pressed = 0;
  button.on('click', () => pressed++);
  // Outside of the hole: neither the button nor the step gets this tap.
  pointer.tap(100, 300);
  pass(100);
  expect([pressed, system.curGuideId]).toEqual([0, 100]);
  // Inside the hole, where one tap does both: it clicks the button and moves the step on.
  pointer.tap(380, 660);
  pass(100);
  expect([pressed, system.curGuideId]).toEqual([1, 200]);
  // Step 200 takes a press anywhere and ends the lesson, but the button behind must not get that
  // press.
  pointer.tap(100, 300);
  pass(100);
  expect([pressed, guideState.isGuiding]).toEqual([1, false]);
});

it('points at what a step names, waits while it is covered, and gives up what never comes', () => {
  const { pass } = enter([
    // The tutorial's own cover has a part called n1, too.
    step(100, { q_target: 'n1/cup', q_clipPosition: '', q_clipShapeSize: '', q_nextId: 200 }),
    step(200, { q_target: 'dragon', q_nextId: 300 }),
    step(300),
  ]);
  expect(system.guideComIsShow()).toBe(true);
  const named = (name: string, parent: DisplayNode, x: number) => {
    const node = parent.add(new DisplayNode());
    Object.assign(node, { name, x, width: 60, height: 60 });
    return node;
  };
  // The positions add up: n1 at 100 and the cup at 200 put it at 300 to 360 on the stage. A tap at
  // 330 hits it, one at 420 doesn't.
  const cup = named('cup', named('n1', screen, 100), 200);
  pass(1000);
  const pressed: string[] = [];
  cup.on('click', () => pressed.push('cup'));
  pointer.tap(330, 30);
  pointer.tap(420, 30);
  expect(pressed).toEqual(['cup']);

  // Added last, the window lies in front of the cup. The guide withdraws, but keeps its step for
  // the whole ten seconds, since the target exists and is merely covered.
  const window = named('window', screen, 0);
  window.setSize(720, 1280);
  pass(10_000);
  expect([system.guideComIsShow(), system.curGuideId]).toEqual([false, 100]);
  window.dispose();
  pass(1000);
  expect(system.guideComIsShow()).toBe(true);

  // Nothing is ever called "dragon" here, so this step can end in one way only: by being given up.
  system._showGuide(200);
  let isLoading = true;
  services.uiSystem.isBringing = () => isLoading;
  pass(10_000);
  expect(system.curGuideId, 'while its page is loading').toBe(200);
  isLoading = false;
  // The time spent loading must not count, or the step would be given up the moment loading ends.
  // It takes a further wait to get to step 300.
  pass(1000);
  expect(system.curGuideId, 'when its page has just come').toBe(200);
  pass(10_000);
  expect(system.curGuideId).toBe(300);
});

it('points at a building of the city, whatever place its row names besides', () => {
  const building = screen.add(new DisplayNode());
  Object.assign(building, { x: 40, y: 60, width: 100, height: 100 });
  neighbours.mainCity = { getIcon: () => building, scrollToView() {} } as never;
  const { pass } = enter([step(100, { q_triggerType: TriggerType.cityIcon, q_nextId: 200 }), step(200)]);
  pass(1000);
  // The building reaches from 40 to 140 and from 60 to 160, so this is its middle. The row's own
  // place, 360,640, would put the hole elsewhere.
  pointer.tap(90, 110);
  pass(100);
  expect(system.curGuideId).toBe(200);
  // `afterEach` clears the main page but not the city, so the test does it itself.
  neighbours.mainCity = null;
});

it('holds dialogs back, except the one that the step opens and the question after a lost connection', () => {
  enter([step(100, { q_onSpecificUI: '1,79' })]);
  // 79 is the dialog that the step names in `q_onSpecificUI`, 500 the question after a lost
  // connection; 1 has no such reason and is held back.
  expect([79, 1, 500].map(hasBanUIDialogsOnGuide)).toEqual([false, true, false]);
  system._showGuide(0);
  expect([79, 1].map(hasBanUIDialogsOnGuide)).toEqual([false, false]);
});

it('goes on after a lost connection, from the step itself or from where it says', () => {
  enter([step(100, { q_nextId: 200 }), step(200, { q_linkReId: 100 }), step(300, { q_isFight: 1 })]);
  // Loses the connection and gets it back. In between the guide has to be gone altogether; the
  // answer tells where it stands afterwards.
  const breakOff = () => {
    hub.sendEvent(Message.SOCKET_CLOSED);
    expect([guideState.isGuiding, system.guideComIsShow()]).toEqual([false, false]);
    hub.sendEvent(Message.RECONNECT_SOCKET);
    return [system.curGuideId, guideState.isGuiding];
  };
  expect(breakOff()).toEqual([100, true]);
  expect(system.guideComIsShow()).toBe(true);
  system._showGuide(200);
  // Step 200 names 100 in `q_linkReId`, so the player resumes there.
  expect(breakOff()).toEqual([100, true]);
  system._showGuide(300);
  // A step with `q_isFight` stays the current one, but isn't shown again.
  expect(breakOff()).toEqual([300, false]);

  // During a battle the link isn't followed either: 200 stays current and out of sight, although
  // it would lead back to 100 elsewhere.
  services.engineState = () => GameConfig.StateBattleTemp;
  system._showGuide(200);
  expect(breakOff()).toEqual([200, false]);
});

it('a connection lost while the hand is still to come doesn’t leave the screen blocked', () => {
  const { pass } = enter([
    step(100, { q_triggerType: TriggerType.target, q_arrowDelay: 1500, q_countdown: '60', q_nextId: 200 }),
    step(200),
  ]);
  // The hand is due after 1500 and `enter` has let 600 pass, so the connection breaks while it is
  // still awaited.
  hub.sendEvent(Message.SOCKET_CLOSED);
  // Longer than the rest of the delay: a timer left running would go off now, without a
  // connection.
  pass(5000);
  hub.sendEvent(Message.RECONNECT_SOCKET);
  pass(2000);
  pointer.tap(380, 660);
  pass(100);
  expect(system.curGuideId).toBe(200);
});

it('a fight that stands still for a step goes on when the connection is lost', () => {
  enter([step(100, { q_trigCond: '20,30,7', q_isMustGuide: 1 })]);
  given(q_sglzone_cfg, [{ q_zoneid: 30, q_clientFlag: 'copyTryGod' }]);
  const release = vi.fn();
  services.engineState = () => GameConfig.StateBattleTemp;
  // Zone 30 and hero 7 are what the condition "20,30,7" asks for. True means that the fight stands
  // still until `release` is called.
  expect(system.checkIsTriggerGodEnergy(30, 0, 7, release)).toBe(true);
  expect(release).not.toHaveBeenCalled();
  hub.sendEvent(Message.SOCKET_CLOSED);
  expect(release).toHaveBeenCalledOnce();
  // Whenever it stands still again, the player sees what for.
  hub.sendEvent(Message.RECONNECT_SOCKET);
  expect(system.checkIsTriggerGodEnergy(30, 0, 7, release)).toBe(true);
  expect([guideState.isGuiding, system.guideComIsShow()]).toEqual([true, true]);
});

it('makes way for a fight’s end, and comes back to the same step, whatever happens meanwhile', () => {
  const { pass } = enter([step(100, { q_nextId: 200 }), step(200)]);
  // All rounds use the same guide, so each starts from the step that the one before has restored.
  for (const [meanwhile, comeBack] of [
    [() => {}, () => system.onOutWarGoBackToGuide()],
    [() => {}, () => system.fightCompleteStartGuide()],
    [() => hub.sendEvent(Message.RECONNECT_SOCKET), () => system.onOutWarGoBackToGuide()],
  ]) {
    system.forceCloseGuide();
    meanwhile();
    // A reconnection alone must not bring the guide back while the fight still has the screen.
    expect(guideState.isGuiding).toBe(false);
    comeBack();
    pass(1500);
    expect([system.curGuideId, guideState.isGuiding, system.guideComIsShow()]).toEqual([100, true, true]);
  }
});

it('goes on behind the lesson of a level that was reached in the fight', () => {
  const ofLevel = step(2000, { q_isMustGuide: 1, q_trigLv: 1, q_nextId: 2100 });
  const { pass } = enter([step(100), ofLevel, step(2100, { q_isMustGuide: 1 })]);
  Object.assign(running.process.connectSystem, { IS_SERVER_CONNECT: true });
  system.forceCloseGuide();
  system.fightCompleteStartGuide();
  // Comes while the return to step 100 is still under way, and takes precedence over it.
  system.onGuideByLevel(true);
  pass(300);
  expect(system.curGuideId).toBe(2000);
  system.triggerGuideByCodeModel(2000);
  system.triggerGuideByCodeModel(2100);
  pass(3000);
  // The lesson ends with 2100, which leads nowhere, so the interrupted step 100 has to be picked
  // up again.
  expect(system.curGuideId).toBe(100);
});

it('a hero whom a step gives is shown once', () => {
  enter([step(100), step(200, { q_openUI: '1,5,1,7' })]);
  given(q_god, [{ q_id: 7 }]);
  services.uiSystem = { hasDialogOpening: () => false } as never;
  const showSimulatedDraw = vi.fn();
  services.windows = { showSimulatedDraw } as never;
  // Step 200 isn't the current one; its command is run directly, and hero 7 must not be shown a
  // second time.
  GuideUtils.triggerSpecificCmd(200);
  expect(showSimulatedDraw).toHaveBeenCalledOnce();
});

it('whoever skips a lesson gets back what its later steps would have given back', () => {
  // Behaviour 5 hides the right column and 6 shows it. Whoever skips at step 100 never gets to
  // 101, whose 6 would have done so.
  const { rightColumn } = enter([
    step(100, { q_beforeBehavior: '5,0', q_nextId: 101 }),
    step(101, { q_afterBehavior: '6,0' }),
    step(200, { q_isMustGuide: 1 }),
  ]);
  expect(rightColumn).toEqual(['hidden']);
  findTarget('skinBtn')!.emit('click', {} as never);
  expect([system.curGuideId, rightColumn]).toEqual([0, ['hidden', 'shown']]);
});

it('a lesson that is broken off gives back what its later steps would have given back', () => {
  // No row here has behaviour 6, so "shown" has to come from breaking off itself.
  const { rightColumn } = enter([step(100, { q_beforeBehavior: '5,0', q_nextId: 101 }), step(101)]);
  system.forceCloseGuide();
  expect(rightColumn).toEqual(['hidden', 'shown']);
});

it('a quick third tap, meant for a window that has just gone, skips no lesson', () => {
  const { pass } = enter([step(100), step(200, { q_isMustGuide: 1 })]);
  // A point just inside the skip button, taken before the window covers it, so that all three taps
  // land on the same spot.
  const { x, y } = findTarget('skinBtn')!.localToStage(9, 9);
  const tapAfter = (ms: number) => {
    pass(ms);
    pointer.tap(x, y);
    return system.curGuideId;
  };
  guardTaps(() => false);
  const window = stage.add(new DisplayNode());
  window.setSize(stage.width, stage.height);
  window.on('click', () => window.dispose());
  // The first tap closes the window. The second, 200 later, lands on the button and is ignored;
  // the third, after another 1000, skips the lesson and leaves 0.
  expect([tapAfter(0), tapAfter(200), tapAfter(1000)]).toEqual([100, 100, 0]);
});

it('a talk is a step: it moves on with its last line', () => {
  const { pass } = enter([step(100, { q_guideType: 0, q_talkId: 1, q_nextId: 200 }), step(200)]);
  // A talk has its own display, so the cover with the hole doesn't show. The talk has a single
  // line, which one tap finishes.
  expect([system.curGuideId, system.guideComIsShow()]).toEqual([100, false]);
  pointer.tap(300, 300);
  pass(100);
  expect([system.curGuideId, system.guideComIsShow()]).toEqual([200, true]);
});

it('a talk is out of sight while another map comes, and then waits where it was', () => {
  const { pass } = enter([step(100, { q_guideType: 0, q_talkId: 1, q_nextId: 200 }), step(200)]);
  const tapAt = (y: number) => {
    pointer.tap(300, y);
    pass(100);
    return system.curGuideId;
  };
  system.hideGuideCom();
  // A hidden talk takes no taps, so the step stays at 100; shown again, the talk ends with the
  // next one.
  const hidden = tapAt(600);
  system.showGuideCom();
  expect([hidden, tapAt(500)]).toEqual([100, 200]);
});

it('lessons for levels come once', () => {
  const lesson = (level: number) => step(level * 100, { q_isMustGuide: 1, q_trigLv: level });
  const { data, saved } = enter([lesson(10), lesson(15), lesson(20)]);
  Object.assign(running.process.connectSystem, { IS_SERVER_CONNECT: true });
  data.CharactorInfo.level = 17;
  system.onGuideByLevel();
  // At level 17 the lesson of 15 begins, not that of 10 or 20. Its group is saved at the start,
  // not the end.
  expect([system.curGuideId, saved()]).toEqual([1500, [15]]);
  system._showGuide(0);
  // The level is unchanged and its lesson saved, so nothing begins, not even the lesson of 10 that
  // was passed over.
  system.onGuideByLevel();
  expect(system.curGuideId).toBe(0);
});

it('the lesson of the abyss comes once, from its floor on', () => {
  const { data, saved } = enter([step(700, { q_isMustGuide: 1, q_triggerType: 0 })]);
  given(q_globalcfg, [{ q_id: '1030001', q_val: '3,700' }]);
  const passedfloor = vi.spyOn(data.AbyssNode, 'getAbyssInfo');
  const beginsAt = (floor: number) => {
    passedfloor.mockReturnValue(new AbyssFBInfo({ passedfloor: floor }));
    system._showGuide(0);
    system.onAbyssTrigger();
    return system.curGuideId === 700;
  };
  // The order matters: floor 2 is too early, 4 begins the lesson and saves it, and 5 finds it
  // done.
  expect([2, 4, 5].map(beginsAt)).toEqual([false, true, false]);
  expect(saved()).toEqual([7]);
});
