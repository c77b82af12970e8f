/*
 * Drives a state machine frame by frame and compares the order of entries and events in `log`. In
 * mode 1 a frame lasts 50 ms, so `run(n)` takes an action n times 50 ms further; entering alone
 * fires no event, not even one at 0. The variables are set anew before each test, and `mode` can
 * still change afterwards because the machine reads it through a function.
 */
import { beforeEach, expect, test } from 'vitest';
import { AttackEvent, BaseEvent, EventType, SoundEvent } from './machineEvents';
import { StateMachine, TransitionDelay, TransitionTrigger } from './smartStateMachine';

let log: string[];
let mode: number;
let machine: StateMachine<string>;

/** An action that logs its entering and its events, which fire at the given times. */
function action(name: string, ...times: number[]) {
  const made = machine.createAction(name);
  made.funcOnEnter = param => log.push(`${name}(${param ?? ''})`);
  made.onEvent = event => log.push(`${name}@${event.getStartTime()}`);
  for (const time of times) made.addEvent(new AttackEvent(1, time));
  return made;
}
const run = (frames: number) => {
  for (let i = 0; i < frames; i++) machine.onUpdate();
};

beforeEach(() => {
  log = [];
  mode = 1;
  machine = new StateMachine(
    null,
    () => 50,
    () => 100,
    () => mode,
  );
});

test('events fire once each, and those still to come fire as the delay ends the action', () => {
  const attack = action('attack', 0, 200, 500);
  const idle = action('idle', 0);
  const delay = new TransitionDelay(attack, idle);
  delay.setDelayTime(300);
  attack.addTransition(delay);
  attack.enter('skill');
  expect(log).toEqual(['attack(skill)']);
  run(5);
  expect(log).toEqual(['attack(skill)', 'attack@0', 'attack@200']);
  // The time passes the delay of 300 ms, so the event at 500 is fired early, before idle is
  // entered.
  run(2);
  expect(log.slice(3)).toEqual(['attack@500', 'idle()', 'idle@0']);
  log = [];
  // A new entry makes the events ready again and starts the time at 0; the parameter of the first
  // entry is not kept.
  attack.enter();
  run(1);
  expect(log).toEqual(['attack()', 'attack@0']);
});

test('a trigger waits for the protect time, and every transition of the flag is followed', () => {
  const idle = action('idle');
  const hit = action('hit');
  const die = action('die');
  for (const target of [hit, die]) {
    const transition = new TransitionTrigger(idle, target).setTriggerProtectTime(150);
    transition.setTriggerFlag('hurt');
    idle.addTransition(transition);
  }
  idle.enter();
  run(2);
  // 100 ms are short of 150, so this trigger is lost, not kept for later. The next frame reaches
  // exactly 150, which is enough; both transitions are then followed in the order of adding, which
  // leaves die as the current action.
  machine.trigger('hurt', 'x');
  machine.trigger('unknown');
  expect(machine.getAction()).toBe(idle);
  run(1);
  machine.trigger('hurt', 'x');
  expect(log).toEqual(['idle()', 'hit(x)', 'die(x)']);
  expect(machine.getAction()).toBe(die);
});

test('a forced entry drops the events to come, or fires them first', () => {
  action('idle');
  const attack = action('attack', 900);
  attack.enter();
  machine.enterForceAction('nowhere');
  machine.enterForceAction('idle');
  attack.enter();
  machine.enterForceActionFSR('idle');
  expect(log).toEqual(['attack()', 'idle()', 'attack()', 'attack@900', 'idle()']);
});

test.each(['die', 'attack'])('an event that forces the action %s is the last of its run', next => {
  const attack = action('attack', 0, 10);
  action('die');
  attack.onEvent = event => {
    log.push(`attack@${event.getStartTime()}`);
    // Both events are due in the first frame, but the one at 0 ends the run. With attack itself as
    // the target, the new run has to wait for the next frame; firing at once would force it again
    // without end.
    machine.enterForceAction(next);
  };
  attack.enter();
  run(1);
  expect(log).toEqual(['attack()', 'attack@0', `${next}()`]);
});

test('an event that forces an action as its own one ends is the last, too', () => {
  const attack = action('attack', 10, 20);
  action('die');
  // the delay is over with the first frame
  attack.addTransition(new TransitionDelay(attack, action('idle')));
  attack.onEvent = event => {
    log.push(`attack@${event.getStartTime()}`);
    machine.enterForceAction('die');
  };
  attack.enter();
  run(1);
  expect(log.filter(line => line.startsWith('attack@'))).toEqual(['attack@10']);
});

test.each([
  [1, 50],
  [2, 100],
  [3, 0.05],
  [4, 0],
])('in speed mode %i a frame lasts %d ms', (speedMode, step) => {
  mode = speedMode;
  const times = [0, 0.05, 50, 100];
  action('run', ...times).enter();
  run(1);
  // An event exactly at the frame's end still fires: a frame of 50 ms brings those at 0, 0.05 and
  // 50, one of 0 ms only the first.
  expect(log.slice(1)).toEqual(times.filter(time => time <= step).map(time => `run@${time}`));
});

test('an event may delete the machine', () => {
  const attack = action('attack', 0, 10);
  const delay = new TransitionDelay(attack, action('idle'));
  attack.addTransition(delay);
  attack.onEvent = () => {
    log.push('end');
    // Neither the event at 10, due in the same frame, nor the transition may follow, and a second
    // frame on the deleted machine must do nothing.
    machine.onDelete();
  };
  attack.enter();
  run(2);
  expect(log).toEqual(['attack()', 'end']);
});

test('events are made by their kind', () => {
  expect(BaseEvent.makeEvent(7, 250, EventType.SOUND)).toBeInstanceOf(SoundEvent);
  // The kinds run from 0 to 6, so 7 is the first without a class.
  expect(BaseEvent.makeEvent(7, 250, 7)).toBeNull();
});
