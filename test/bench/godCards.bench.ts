/*
 * Fills the data layer with made-up heroes through a protocol message, opens the page that lists
 * them and operates it by taps and scrolling. One function does this for a given number of heroes
 * and puts that number into the names of its times, so the results of both sizes fit into one
 * record. Tables and data system are set up once and shared by all rounds.
 */
import { orders } from '../../src/core/orders';
import { q_god } from '../../src/data/config/godTables';
import { DataSystem } from '../../src/data/dataSystem';
import { services } from '../../src/framework/services';
import { clock } from '../../src/platform/clock';
import type { Component } from '../../src/platform/kit/component';
import type { List } from '../../src/platform/kit/list';
import { stage } from '../../src/platform/node';
import { pointer } from '../../src/platform/pointer';
import { GodPictorialInfo } from '../../src/protocol/godRecords';
import { ResGodPictorialsMsg } from '../../src/protocol/gods';
import { GodCards } from '../../src/ui/features/heroes/godCards';
import { createCommand } from '../../src/ui/framework/composite';
import { given, givenClient } from '../given';
import { shownNodes } from '../shownNodes';

const MODELS = 100;
const FRAMES = 200;

const times = <T>(length: number, make: (n: number) => T) => Array.from({ length }, (_, i) => make(i + 1));

/** The collection with a screenful of heroes and with 500: the second costs hardly more. */
export async function run(): Promise<Record<string, number>> {
  givenClient();
  given(
    q_god,
    times(MODELS, q_id => ({ q_id, q_troopId: (q_id % 5) + 1, q_initStar: 3 })),
  );
  const data = new DataSystem();
  services.data = data;
  data.addToEngine();
  data.addToEngine2();
  // Only warms the code up. Its times are dropped, or the round with 60 heroes would bear the cost
  // of all first calls.
  collectionOf(500);
  return { ...collectionOf(60), ...collectionOf(500) };
}

function collectionOf(count: number): Record<string, number> {
  // The powers are scattered to give the sort some work: heroes 1, 2 and 3 get 2919, 838 and 3757.
  // The model ids repeat after 100, so 500 heroes are five of each model.
  const pictorialInfos = times(
    count,
    n =>
      new GodPictorialInfo({
        godId: BigInt(n),
        modelId: (n % MODELS) + 1,
        level: n % 97,
        starCnt: n % 10,
        fightPower: (n * 7919) % 5000,
      }),
  );
  const message = new ResGodPictorialsMsg({ pictorialInfos });
  orders.deliver(message);
  const page = createCommand(GodCards);
  const results: Record<string, number> = {};
  // The step of the clock is part of the measured time, so that work left for the next frame
  // counts too.
  const measure = (name: string, work: () => void, rounds = 1) => {
    const start = performance.now();
    for (let i = 0; i < rounds; i++) {
      work();
      clock.step(16);
    }
    results[`${count} heroes: ${name}`] = (performance.now() - start) / rounds;
  };
  const find = (name: string) => shownNodes(stage).find(node => node.name === name) as Component;
  const tap = (name: string) => {
    const node = find(name);
    const { x, y } = node.localToStage(node.width / 2, node.height / 2);
    pointer.tap(x, y);
  };

  measure('open', () => {
    stage.add(page.View!);
    page.performDisplay(null, 0);
  });
  tap('selectClick');
  measure('sort', () => tap('selectList'));
  const { scrollPane } = find('godCardsList') as List;
  measure(
    'a frame of scrolling',
    () => {
      // Goes on by 40 a round and wraps to the top 900 short of the content's end.
      scrollPane.posY = (scrollPane.posY + 40) % (scrollPane.contentHeight - 900);
    },
    FRAMES,
  );
  // `find` takes the first node of a name on the stage, so this page has to go before the next
  // size opens its own.
  page.dispose();
  return results;
}
