/*
 * Runs the state machine with systems that only log when they are attached and detached, so the
 * order of `calls` is the proof. Machine and engine are new for each test, but the systems added
 * with `addSingleton` hang on a static list and outlast it, so they must not carry anything from
 * one test to the next.
 */
import { beforeEach, expect, test } from 'vitest';
import { Engine, System } from './engine';
import { EngineStateMachine } from './engineState';

let calls: string[];
class Named extends System {
  override addToEngine() {
    calls.push(`+${this.constructor.name}`);
  }
  override removeFromEngine() {
    calls.push(`-${this.constructor.name}`);
  }
}
class UI extends Named {}
class Connection extends Named {}
class HookFight extends Named {}
class TempFight extends Named {}

let machine: EngineStateMachine;
const running = () => machine.engine.systems.map(system => system.constructor.name);

beforeEach(() => {
  machine = new EngineStateMachine(new Engine());
  const hook = machine.createState('hook');
  const temp = machine.createState('temp');
  for (const type of [UI, Connection, HookFight]) hook.addSingleton(type);
  for (const type of [UI, Connection, TempFight]) temp.addSingleton(type);
  calls = [];
});

test('a change tells only the systems that one of the states lacks', () => {
  // This one belongs to no state, so no change may detach it.
  machine.engine.addSystem(new Named());
  machine.changeState('hook');
  const ui = machine.engine.getSystem(UI);
  calls = [];
  machine.changeState('hook');
  machine.changeState('temp');
  expect(calls).toEqual(['-HookFight', '+TempFight']);
  expect(running()).toEqual(['Named', 'UI', 'Connection', 'TempFight']);
  expect(machine.engine.getSystem(UI)).toBe(ui);
  expect(machine.state).toBe('temp');
});

test('an unknown state fails and changes nothing', () => {
  machine.changeState('hook');
  expect(() => machine.changeState('moon')).toThrow("Engine state moon doesn't exist");
  expect([machine.state, ...running()]).toEqual(['hook', 'UI', 'Connection', 'HookFight']);
});

test('a change asked for by a system comes after the one that runs', () => {
  class Impatient extends Named {
    override addToEngine() {
      super.addToEngine();
      // The machine is still inside its first change, so the request is only noted, and the state
      // has no name until every system of `start` is attached. HookFight therefore still comes and
      // goes before the systems of `temp` arrive.
      machine.changeState('temp');
      expect(machine.state).toBe('');
    }
  }
  const start = machine.createState('start');
  start.addInstance(new Impatient());
  start.addSingleton(HookFight);
  machine.changeState('start');
  expect(calls).toEqual([
    '+Impatient',
    '+HookFight',
    '-Impatient',
    '-HookFight',
    '+UI',
    '+Connection',
    '+TempFight',
  ]);
  expect(machine.state).toBe('temp');
});
