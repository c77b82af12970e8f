/*
 * Drags the battle royale map with the pointer and times a frame for maps that differ in what they
 * hold and in where the view lies. Client, tables and data system are set up once. Each run then
 * fills the shared map model from a protocol message, opens a scene on it, drags, and takes the
 * scene away, so that the next run starts with its own.
 */
import { running } from '../../src/core/running';
import * as tables from '../../src/data/config/battleRoyale/tables';
import { DataSystem } from '../../src/data/dataSystem';
import { services } from '../../src/framework/services';
import { GameUtils } from '../../src/framework/utils/gameUtils';
import { clock } from '../../src/platform/clock';
import { createView } from '../../src/platform/kit/build';
import { stage } from '../../src/platform/node';
import { pointer } from '../../src/platform/pointer';
import { BRCastleViewBean, PointBean, ResBRViewMsg, TroopInMapBean } from '../../src/protocol/battleRoyale';
import { BattleRoyaleScene } from '../../src/ui/features/battleRoyale/map/scene';
import { PageBattleRoyale } from '../../src/ui/packages/PageBattleRoyale';
import { given, givenClient } from '../given';

const FRAMES = 600;
const CASTLES = 100;
const MARCHES = 200;
/** After this the marches off the screen have given their views back. */
const SETTLING = 11_000;

const times = <T>(length: number, make: (i: number) => T) => Array.from({ length }, (_, i) => make(i));
/**
 * Makes numbered columns: `q_block` with 0, 1, 0, 0 becomes `q_block1` to `q_block4`, of which the
 * second is 1.
 */
const cells = (name: string, values: readonly number[]) =>
  Object.fromEntries(values.map((value, i) => [name + (i + 1), value]));

/** Script time of a frame while the map is dragged: it follows what is in view, not what is on the map. */
export async function run(): Promise<Record<string, number>> {
  givenClient();
  givenMap();
  Object.assign(running, { process: { musicSystem: { playMusic() {} } } });
  const data = new DataSystem();
  services.data = data;
  data.addToEngine();
  data.addToEngine2();
  // A warm-up with the full map, whose time is dropped.
  drag(CASTLES, MARCHES, 25);
  return {
    'a frame, empty map': drag(0, 0, 25),
    'a frame, 100 castles and 200 marches out of view': drag(CASTLES, MARCHES, 45),
    'a frame, 100 castles and 200 marches around the view': drag(CASTLES, MARCHES, 12),
  };
}

function givenMap(): void {
  const areas = { 201: '0,0,52,52', 202: '8,8,36,36', 203: '16,16,20,20', 204: '20,20,12,12' };
  const settings = { 101: '4,4', 102: '52,52', 502: '2500', 503: '12', ...areas };
  given(
    tables.q_battleroyale_main,
    Object.entries(settings).map(([id, q_value]) => ({ q_id: Number(id), q_value })),
  );
  given(
    tables.q_battleroyale_map,
    times(13, y => ({
      q_id: y + 1,
      ...cells(
        'q_grid',
        times(13, () => 1),
      ),
    })),
  );
  given(
    tables.q_battleroyale_grid,
    times(4, y => ({ q_id: 1001 + y, ...cells('q_block', [0, y % 2, 0, 0]) })),
  );
}

/** The castles fill the lower part of the map. The view is dragged in circles around a tile of the diagonal. */
function drag(castles: number, marches: number, around: number): number {
  // Castles take every second tile from 2 to 20 both ways: number 37 is at x = 16, y = 8. A view
  // around tile 12 is therefore in their midst and one around 45 far off.
  const home = (i: number) =>
    new PointBean({ x: 2 + 2 * (i % 10), y: 2 + 2 * Math.floor((i % CASTLES) / 10) });
  // BigInt throws on a fraction, hence the rounding.
  const now = BigInt(Math.floor(GameUtils.ServerTime));
  const model = services.data.BattleRoyaleNode.getData();
  // The model outlives the run, so the castles and marches of the last one have to go first.
  model.clearData();
  model.setMapInfo(
    new ResBRViewMsg({
      castleBeans: times(castles, i => new BRCastleViewBean({ castleId: BigInt(i + 1), point: home(i) })),
      troopBeans: times(marches, i => {
        // March 0 goes from 2, 2 to 4, 4. Settling and dragging step the clock by 11,000 + 600 *
        // 16 = 20,600 ms, far less than the 60,000 of a march, so all are still under way at the
        // end.
        const way = {
          beginPoint: home(i),
          targetPoint: home(i + 11),
          beginTime: now,
          endTime: now + 60_000n,
        };
        return new TroopInMapBean({ troopId: BigInt(1000 + i), castleId: BigInt((i % CASTLES) + 1), ...way });
      }),
    }),
  );
  const scene = new BattleRoyaleScene(stage.add(createView(PageBattleRoyale, 'BattleRoyaleMap')));
  scene.onDisplay();
  scene.locateToCentre(around, around);
  clock.step(SETTLING);

  pointer.press(660, 640);
  const start = performance.now();
  for (let frame = 0; frame < FRAMES; frame++) {
    // Frame 0 gives 660, 640, just where the pointer was pressed, so the map does not jump. The
    // path stays between 60 and 660 across and 140 and 1140 down; one round takes about 126
    // frames.
    pointer.move(360 + 300 * Math.cos(frame / 20), 640 + 500 * Math.sin(frame / 20));
    clock.step(16);
  }
  const time = (performance.now() - start) / FRAMES;
  pointer.release(660, 640);
  scene.onRemove();
  scene.view.dispose();
  return time;
}
