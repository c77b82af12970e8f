/*
 * Plays talks through their controller and checks what the player can read and which callbacks are
 * told. Each test starts with a new player, four linked rows and a new controller, then moves time
 * on by hand and taps the stage. The waits matter: they must outlast the fade before the first tap
 * and the slide before the next one.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { given } from '../../../../test/given';
import { givenPlayer } from '../../../../test/givenPlayer';
import { DisplayLayerManager } from '../../../core/displayLayerManager';
import { q_guide_talk } from '../../../data/config/guideTables';
import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { services } from '../../../framework/services';
import { type DisplayNode, stage } from '../../../platform/node';
import { pointer } from '../../../platform/pointer';
import { TextField } from '../../../platform/text/textField';
import { TalkCtrl } from './talkCtrl';
import { TalkInfo, TalkParam } from './talkInfo';

const layer = DisplayLayerManager.Instance.layer_Popup;
let talks: TalkCtrl;
let pass: (ms: number) => void;
const done = vi.fn();

/** What can be read in the bubbles, from top to bottom. */
function read(): string[] {
  const texts = (node: DisplayNode): TextField[] => {
    if (!node.visible || node.alpha === 0) return [];
    return node instanceof TextField && node.name === 'contentTxt' ? [node] : node.children.flatMap(texts);
  };
  return texts(layer)
    .sort((a, b) => a.parent!.y - b.parent!.y)
    .map(field => field.text);
}
/**
 * The 300 ms outlast the slide of 250 ms, so that the next tap is taken.
 */
const tap = () => {
  pointer.tap(stage.width / 2, stage.height / 2);
  pass(300);
};

beforeEach(() => {
  ({ pass } = givenPlayer({ name: 'Anna' }));
  done.mockClear();
  // The rows lead from 1 to 4, whose next id of 0 ends the talk.
  given(
    q_guide_talk,
    [1, 2, 3, 4].map(q_id => ({
      q_id,
      q_nextId: q_id < 4 ? q_id + 1 : 0,
      q_is_hero: q_id % 2,
      q_name: '{0}',
      q_desc: `${q_id} {0}`,
    })),
  );
  talks = new TalkCtrl();
  talks.initTalk();
});
// All tests share one popup layer, so a talk still open has to be ended here.
afterEach(() => {
  MsgDispatcher.Instance.sendEvent(Message.SOCKET_CLOSED);
  pass(50);
});

// The second of the two quick taps falls into the slide and is ignored. When the fourth line
// comes, the second has faded out at the top, which leaves two to read.
it('shows at most three lines, and tells the end once', () => {
  talks.startGuideTalk(1, null, done);
  pass(600);
  expect(read()).toEqual(['1 Anna']);
  pointer.tap(300, 300);
  pointer.tap(300, 300);
  pass(300);
  expect(read()).toEqual(['1 Anna', '2 Anna']);
  tap();
  tap();
  expect(read()).toEqual(['3 Anna', '4 Anna']);
  expect(done).not.toHaveBeenCalled();
  tap();
  expect([read(), done.mock.calls.length]).toEqual([[], 1]);
});

// The second talk adds one call to the first, hence two in the end.
it('a talk without a line is over at once; one whose row is missing shows an empty bubble', () => {
  talks.startHookTalk(0, null, done);
  expect([read(), done.mock.calls.length]).toEqual([[], 1]);
  talks.startHookTalk(99, null, done);
  pass(600);
  expect(read()).toEqual(['']);
  tap();
  expect(done).toHaveBeenCalledTimes(2);
});

// Zero-width spaces are taken out before comparing, since only the visible letters matter.
it('shows the name of the player letter by letter, whatever tags it holds', () => {
  services.data.CharactorInfo.name = '<b>A</b>[color=#ff0000]';
  talks.startGuideTalk(1, null, done);
  pass(600);
  expect(read()[0].replaceAll('\u200b', '')).toBe('1 <b>A</b>[color=#ff0000]');
});

// Both events are sent twice: a second loss must not forget who waits, and a second login must not
// tell them again.
it('a lost connection ends it; whoever waits for it goes on after the new login, but for the tutorial', () => {
  const hub = MsgDispatcher.Instance;
  const guideDone = vi.fn();
  talks.startHookTalk(1, null, done);
  talks.startGuideTalk(1, null, guideDone);
  pass(600);
  hub.sendEvent(Message.SOCKET_CLOSED);
  hub.sendEvent(Message.SOCKET_CLOSED);
  expect([read(), done.mock.calls.length]).toEqual([[], 0]);
  hub.sendEvent(Message.RECONNECT_SOCKET);
  hub.sendEvent(Message.RECONNECT_SOCKET);
  expect([done.mock.calls.length, guideDone.mock.calls.length]).toEqual([1, 0]);
});

// Hiding the first talk must not leave the shared view invisible for the second.
it('one that ends out of sight leaves the next one to be seen', () => {
  talks.startGuideTalk(1, null, done);
  talks.showGuideTalkCom(false);
  talks.closeGuideTalk();
  talks.startGuideTalk(4, null, done);
  pass(600);
  expect(read()).toEqual(['4 Anna']);
});

// After 100 ms the fade is still running; it has to reach full opacity under the new talk.
it('one that takes the place of another while that comes into view is seen as well', () => {
  talks.startGuideTalk(1, null, done);
  pass(100);
  talks.startGuideTalk(4, null, done);
  pass(600);
  expect([read(), layer.children.at(-1)?.alpha]).toEqual([['4 Anna'], 1]);
});

// The callback gets id 5 at the start and id 6 at the tap.
it('each line is told before it is shown', () => {
  const talk = new TalkParam();
  const told: number[] = [];
  const line = (id: number, next: number) =>
    talk.talks.set(id, new TalkInfo().getTalkByCommon(id, next, 0, 1, 0, '', 'Me', `line ${id}`));
  line(5, 6);
  line(6, 0);
  Object.assign(talk, { talkId: 5, singleTalkCb: (id: number) => told.push(id), completeTalkCb: done });
  talks.startCommonTalk(talk);
  pass(600);
  tap();
  expect(told).toEqual([5, 6]);
});

// Row 2 leads back to row 1, yet the second tap closes the talk instead of showing `one` again.
it('lines that lead in a circle end when all are read', () => {
  given(q_guide_talk, [
    { q_id: 1, q_nextId: 2, q_desc: 'one' },
    { q_id: 2, q_nextId: 1, q_desc: 'two' },
  ]);
  talks.startGuideTalk(1);
  pass(600);
  tap();
  expect(read()).toEqual(['one', 'two']);
  tap();
  expect(read()).toEqual([]);
});
