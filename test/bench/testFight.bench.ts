import { heroes } from '../../sandbox/content/heroes';
import { hurriedGame } from '../browser/hurriedGame';
import { TEAMS } from './fiveAgainstFive';

// Five against five on screen, under the battle page: the fight of `referee.bench.ts`.

/** Until the troops have met; and then as long as all are still standing. */
const ENTRY = 120;
const FRAMES = 400;
const TABS = { water: 'btnShui', fire: 'btnHuo', wood: 'btnMu', shadow: 'btnAn', light: 'btnGuang' };

export async function run(): Promise<Record<string, number>> {
  const game = await hurriedGame('testTool', { hash: '#test-fight' });
  for (const [side, team] of TEAMS.entries()) {
    await game.click('Team', side);
    for (const model of team) {
      const { element, name } = heroes.find(({ id }) => id === model)!;
      await game.click(TABS[element]);
      await game.pass(2);
      await game.click(`${model}${name}`);
    }
    await game.click('btnOk');
  }
  const inNewFight = async (measure: (frames: number) => Promise<number>) => {
    await game.click('Begin');
    await game.pass(ENTRY);
    return measure(FRAMES);
  };

  const results = {
    'a frame of the first fight, script': await inNewFight(game.script),
    'a frame of the next, script (aim: 3)': await inNewFight(game.script),
    'a frame, garbage [kB]': await inNewFight(game.garbage),
  };
  await game.close();
  return results;
}
