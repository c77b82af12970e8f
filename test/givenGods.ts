/*
 * Gives tests a logged-in player with chosen gods and items, over growth tables small enough to
 * reckon by hand. The player is made first and the tables next, so that the rows are in place when
 * the gods arrive. Items and currencies are written straight into the client's data, while gods
 * and their details come as server messages through `tell`, which throws if a handler has failed.
 */
import { q_god, q_god_break, q_god_fire, q_god_lv, q_god_star } from '../src/data/config/godTables';
import { q_property } from '../src/data/config/propertyTables';
import { GodInfo, GodPictorialInfo } from '../src/protocol/godRecords';
import { ResGodInfoMsg, ResGodPictorialsMsg } from '../src/protocol/gods';
import { ItemInfo } from '../src/protocol/itemRecords';
import { given } from './given';
import { givenPlayer } from './givenPlayer';

export const BREACH_STONE = 1500450020;

/**
 * A player with these gods, numbered from 1, and with so many of each item; -1 is gold and -12 crystal. Models 1 to 5
 * have that element and reach star 3. A level costs 100 gold and 10 crystal; each star allows ten levels more and one
 * breach more.
 */
export function givenGods(gods: readonly Partial<GodPictorialInfo>[], bag: Record<number, number> = {}) {
  const player = givenPlayer();
  givenGrowthTables();
  const own = (counts: Record<number, number>) => {
    // The keys of an object are strings, hence `Number`. The currencies, with negative keys, get a
    // stack here too, which the filter below drops.
    const stacks = Object.entries(counts).map(
      ([id, num], i) => new ItemInfo({ itemId: BigInt(i + 1), itemModelId: Number(id), num }),
    );
    player.data.BagData.setData(stacks.filter(stack => stack.itemModelId > 0));
    // A currency that the counts leave out becomes 0, so a later call of `own` must name gold and
    // crystal again to keep them.
    Object.assign(player.data.CharactorInfo, { gold: counts[-1] ?? 0, crystal: counts[-12] ?? 0 });
  };
  own(bag);
  const pictorialInfos = gods.map(
    (god, i) => new GodPictorialInfo({ godId: BigInt(i + 1), modelId: 1, level: 1, starCnt: 1, ...god }),
  );
  player.tell(new ResGodPictorialsMsg({ pictorialInfos }));

  /** The server sends a god's details. */
  const tellDetails = (godId: bigint, more: Partial<GodInfo> = {}) => {
    // Starts from what the client holds of the god at this moment; `more` stands last and so
    // overrides it.
    const godInfo = new GodInfo({ ...player.data.GodData.getGodPicInfo(godId), ...more });
    player.tell(new ResGodInfoMsg({ godInfo }));
    return godInfo;
  };
  return { ...player, own, tellDetails, gods: pictorialInfos };
}

function givenGrowthTables(): void {
  given(
    q_god,
    [1, 2, 3, 4, 5].map(q_id => ({
      q_id,
      q_troopId: q_id,
      q_initStar: 1,
      q_star_max: 3,
      q_skillId: '11,0;12;13;14;15',
      q_attrs: '2,1000;10,100',
      q_attr_factor: '2,10000;10,15000',
      q_is_godfire: 1,
    })),
  );
  given(
    q_god_lv,
    Array.from({ length: 30 }, (_, i) => ({
      q_id: i + 1,
      q_cost: '-1,100;-12,10',
      q_attrs: `10,${10 * (i + 1)}`,
    })),
  );
  // Row 0 ends at level 10 and adds nothing; row 2 ends at level 30 and adds 100 to property 10.
  given(
    q_god_break,
    [0, 1, 2].map(q_id => ({
      q_id,
      q_maxLv: 10 * (q_id + 1),
      q_cost: `-1,500;${BREACH_STONE},5`,
      q_attrs: `10,${50 * q_id}`,
    })),
  );
  // Star 2 ends at level 20 with 1 breach and a factor of 11000; star 3 at level 30 with 2
  // breaches and 12000.
  given(
    q_god_star,
    [1, 2, 3].map(q_id => ({
      q_id,
      q_maxLv: 10 * q_id,
      q_breakcnt: q_id - 1,
      q_attrs_factor: `10,${9000 + 1000 * q_id}`,
    })),
  );
  given(q_god_fire, [{ q_id: 1, q_godfire_cost: '77,1' }]);
  given(q_property, [
    { q_property_id: 2, q_property_name: 'Life', q_type: 1, q_sort: 1 },
    { q_property_id: 10, q_property_name: 'Attack', q_type: 1, q_sort: 2 },
    { q_property_id: 120, q_property_name: 'Dodge', q_type: 2, q_isPercent: 1, q_showType: 2 },
    { q_property_id: 122, q_property_name: 'Critical', q_type: 2, q_isPercent: 1, q_showType: 1 },
  ]);
}
