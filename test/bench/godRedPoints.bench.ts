/*
 * Builds a player with 500 gods and 300 stacks of items out of made-up tables and protocol
 * messages, then times the code that decides on red points. Tables come first, then the data
 * system, then the messages, so that the messages find both in place. All measurements share this
 * one state and each gives the median of repeated runs.
 */
import { orders } from '../../src/core/orders';
import { q_godemblem } from '../../src/data/config/godLookTables';
import { q_godemblem_open } from '../../src/data/config/gods/godArmProtoMgr';
import { q_godequip, q_godequip_part } from '../../src/data/config/gods/godEquipTables';
import { q_god, q_god_break, q_god_lv, q_god_star } from '../../src/data/config/godTables';
import { ItemType, q_item } from '../../src/data/config/itemTables';
import { DataSystem } from '../../src/data/dataSystem';
import { GodCardList } from '../../src/data/gods/godCards';
import { GodDataCtrl } from '../../src/data/gods/godDataCtrl';
import { GodRedPointCtrl } from '../../src/data/gods/godRedPointCtrl';
import { redPointRules } from '../../src/data/nodes/functions/redPointRules';
import { services } from '../../src/framework/services';
import { clock } from '../../src/platform/clock';
import { GodPictorialInfo } from '../../src/protocol/godRecords';
import { ResGodLevelChangeMsg, ResGodPictorialsMsg } from '../../src/protocol/gods';
import { ItemInfo } from '../../src/protocol/itemRecords';
import { ResMyPlayerInfoMsg } from '../../src/protocol/player';
import type { WireMessage } from '../../src/protocol/wire';
import { given, givenClient } from '../given';

const GODS = 500;
const IN_PANTHEON = 30;
const MODELS = 100;
const STACKS = 300;

/**
 * Counts from 1, not from 0, as the ids of gods, items and most table rows here do.
 */
const times = <T>(length: number, make: (n: number) => T) => Array.from({ length }, (_, i) => make(i + 1));
const tell = (message: WireMessage) => orders.deliver(message);

/** The dearest case: a full bag, and nothing in it that makes a god red, so that every rule runs to its end. */
export async function run(): Promise<Record<string, number>> {
  givenClient();
  givenTables();
  const data = new DataSystem();
  services.data = data;
  data.addToEngine();
  data.addToEngine2();
  const items = times(STACKS, id => new ItemInfo({ itemId: BigInt(id), itemModelId: id, num: 1 }));
  tell(new ResMyPlayerInfoMsg({ personId: 1n, level: 100, items }));
  // Replaced on this one instance, so that no function counts as locked and cuts a rule short.
  data.FuncOpenData.funcHasOpen = () => true;
  const pictorialInfos = times(GODS, n => {
    // Levels run from 1 to 9 and stars from 1 to 7, below the 10 that the tables allow, so no god
    // is at its maximum. God 30, the last with `keepLvl` 1, has level 1 + 3 = 4 and 1 + 2 = 3
    // stars.
    const growth = { level: 1 + (n % 9), starCnt: 1 + (n % 7), keepLvl: n <= IN_PANTHEON ? 1 : 0 };
    return new GodPictorialInfo({
      godId: BigInt(n),
      modelId: 1 + (n % MODELS),
      fightPower: (n * 7919) % 5000,
      equips: [1, 2, 3, 4],
      ...growth,
    });
  });
  tell(new ResGodPictorialsMsg({ pictorialInfos }));
  data.GodData.openedGodModelIds = times(MODELS, id => id);

  const points = GodRedPointCtrl.Instance;
  const rules = Object.keys(redPointRules).map(Number);
  // Guards the premise of the bench: if a change of tables or rules turns a god red, the run stops
  // instead of reporting times that are too good.
  if (points.getGodBagRedPoint(0)) throw new Error('A red god ends the search early');
  // The two methods handed over bare are called without their object, so they have to work without
  // a `this` from the call. The message about god 99 carries level 5 in every run, so only the
  // first one differs from the level 1 it was given above.
  const results = {
    [`red points of ${GODS} gods`]: median(points.setMainGodRedPoint),
    "the statue's red point": median(points.GatherSoulRP),
    'a message about one god': median(() => tell(new ResGodLevelChangeMsg({ godId: 99n, level: 5 }))),
    'all that badges ask, as each second': median(() => rules.forEach(id => data.RPData.hasRP(id))),
    'make and sort their cards': median(() => GodCardList.sortOnLevel(GodDataCtrl.Instance.godCardInfos)),
  };
  clock.reset();
  return results;
}

/**
 * The id ranges interlock: items 1 to 100 are god equipment with a row each in `q_godequip`, items
 * 101 to 300 are matched by the 200 emblems. Kind and type agree as well, because 100 is divisible
 * by 4: item 101 has kind 2 and emblem 101 has type 2.
 */
function givenTables(): void {
  given(
    q_god,
    times(MODELS, q_id => ({ q_id, q_troopId: 1 + (q_id % 5), q_initStar: 1, q_star_max: 10 })),
  );
  given(
    q_god_lv,
    times(10, q_id => ({ q_id, q_cost: '-1,100;-12,10' })),
  );
  given(q_god_break, [{ q_id: 0, q_maxLv: 10 }]);
  given(
    q_god_star,
    times(10, q_id => ({ q_id, q_maxLv: 10, q_cost_gods: '1,1,1;3,1,2;4,9,1' })),
  );
  given(
    q_godequip_part,
    times(7, q_id => ({ q_id })),
  );
  given(
    q_item,
    times(STACKS, q_id => ({
      q_id,
      q_type: q_id <= 100 ? ItemType.godEquipment : ItemType.arm,
      q_kind: 1 + (q_id % 4),
    })),
  );
  given(
    q_godequip,
    times(100, q_Id => ({ q_Id })),
  );
  given(
    q_godemblem,
    times(200, n => ({ q_Id: 100 + n, q_type: 1 + (n % 4), q_god_fire_lv: 1 })),
  );
  given(
    q_godemblem_open,
    times(14, q_Id => ({ q_Id, q_type: 1 + (q_Id % 4) })),
  );
}

/**
 * Of 21 sorted times, index 10 is the middle one, so a slow first run or a pause hardly counts.
 * The comparison is needed, since a plain sort orders numbers as text, 10 before 9.
 */
function median(work: () => unknown): number {
  const measured = times(21, () => {
    const start = performance.now();
    work();
    return performance.now() - start;
  });
  return measured.sort((a, b) => a - b)[measured.length >> 1];
}
