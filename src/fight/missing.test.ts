/*
 * Whole fights are played to their end with something taken away, either files or rows of a table,
 * and the lines of the error log are counted. Each case hands `logOfFight` a function that does
 * the damage; it sets up the field, starts a test fight, steps through it until it is decided and
 * returns what was logged. A fight that never ends, or a `TypeError` in the log, fails the case
 * inside that helper, so the tests themselves look only at the number and the text of the lines.
 */
import { expect, test, vi } from 'vitest';
import { given } from '../../test/given';
import { beginBattle, givenField, STEP } from '../../test/givenFight';
import { lookAtFights } from '../../test/lookAtFights';
import { q_mapbase } from '../data/config/monsterTables';
import * as skillTables from '../data/config/skillTables';
import type { Table } from '../data/config/table';
import { H5Console } from '../framework/h5Console';
import { clock } from '../platform/clock';
import { report } from '../platform/report';
import { GameMessageHandler } from './entry/gameMessageHandler';
import type { TestFight } from './modes/testFight';

const TROOPS = { team1: [1002, 1003, 1006], team2: [1004, 1001, 1010], level: 30, allSkills: true };

/** Fights to the end. Gives all that was logged as an error; none of it may be an exception of the rules. */
async function logOfFight(spoil: () => void): Promise<string[]> {
  const field = givenField();
  // The damage is done after the field is set up and before the fight starts, so that everything
  // the fight loads or looks up already meets the gap.
  spoil();
  const logged: unknown[][] = [];
  const note = (...values: unknown[]) => void logged.push(values);
  vi.spyOn(H5Console, 'error').mockImplementation(note);
  vi.spyOn(report, 'error').mockImplementation(note);
  // Warnings are silenced and don't count towards the lines.
  vi.spyOn(report, 'warn').mockImplementation(() => {});
  const fight = GameMessageHandler.Instance.startTempFight('test', undefined) as TestFight;
  const step = async () => {
    // Turns a fight that hangs into a failure, as the loops below have no other bound.
    expect(clock.now).toBeLessThan(300_000);
    field.pass(STEP);
    // Gives pending promises and callbacks, such as those of loading, a turn before the next
    // frame. Without it the wait for the scene could spin without letting them run.
    await new Promise(setImmediate);
  };
  while (!fight.scene._scene) await step();
  const { isDecided, team1, team2 } = beginBattle(field, fight, TROOPS);
  // long enough for everybody to use each skill again
  for (const one of [...team1, ...team2]) one.health.setHpData(3 * one.health.getHpMax());
  while (!isDecided()) await step();
  GameMessageHandler.Instance.onTempFightOver(true);
  // Logged values are looked at one by one, as an exception may be passed along with a text.
  // Errors of other kinds are let through and stay in the result.
  expect(logged.flat().filter(value => value instanceof TypeError)).toEqual([]);
  return logged.map(values => values.join(' '));
}

test('a scene, a model and an effect that are missing cost one line of the log each, and not the fight', async () => {
  const lost = ['map_meadow.ls', 'M_archer_1.lh', 'skill_arrow.lh'];
  // A file is lost if its url contains one of the names, so the folder doesn't matter.
  const logged = await logOfFight(() => lookAtFights(url => lost.some(file => url.includes(file))));
  // an effect is tried again, ever more seldom
  expect(logged.length).toBeLessThan(lost.length + 5);
  // The set drops repeats and keeps the order of first appearance. The losses must therefore show
  // up as scene, model, effect, the order of `lost`.
  expect([...new Set(logged)]).toEqual(lost.map(file => expect.stringContaining(file)));
});

const { q_buffs, q_skills, q_skill_bullet, q_skill_totemevent, q_skill_effectevent, q_godskill } =
  skillTables;
const { q_skill_atkevent, q_skill_anievent, q_ani_time } = skillTables;

/** The rows whose id it picks are gone. */
const without =
  <R extends { q_id: number }>(table: Table<number, R>, isGone: (row: R) => unknown) =>
  () =>
    given(
      table,
      table.values().filter(row => !isGone(row)),
    );

// Each case names a gap and the rows to remove; the first empties its table. The hero 1002 stands
// in the first team of `TROOPS`, so a fight does meet the loss of his rows.
test.each([
  ['the map', without(q_mapbase, () => true)],
  ["a hero's skills", without(q_godskill, row => row.q_id === 1002)],
  ["a hero's times", without(q_ani_time, row => row.q_id === 1002)],
  ['a buff', without(q_buffs, row => row.q_piaozi === 'Frost')],
  ['a skill', without(q_skills, row => row.q_growSID === 10041)],
  ['a bullet', without(q_skill_bullet, row => row.q_amount === 3 && row.q_emitterType === 5)],
  ['a totem', without(q_skill_totemevent, row => row.q_interval === 2000)],
  ['an effect', without(q_skill_effectevent, row => row.q_effect === 'skill_arrow')],
  ['a blow', without(q_skill_atkevent, row => row.q_targetInjureActionTrigger)],
  ['an action', without(q_skill_anievent, row => row.q_shake)],
])('the missing row of %s costs at most one line of the log, and not the fight', async (_, spoil) => {
  // No line at all is fine too, for a gap that the rules pass over in silence.
  expect((await logOfFight(spoil)).length).toBeLessThan(2);
});
