import { hurriedGame } from '../browser/hurriedGame';

// What a frame costs with the idle fight hidden behind the city, and with the road in view.

const FRAMES = 600;
/** Until the first packs are built and their models loaded. */
const WARM_UP = 300;

export async function run(): Promise<Record<string, number>> {
  const game = await hurriedGame('footerGroup');
  const results: Record<string, number> = {};
  const measure = async (name: string) => {
    await game.pass(WARM_UP);
    results[`${name}, script`] = await game.script(FRAMES);
    results[`${name}, garbage [kB]`] = await game.garbage(FRAMES);
  };

  await measure('hidden behind the city');
  await game.pressUntil('bossButton', 360, 1230);
  await measure('shown');
  await game.close();
  return results;
}
