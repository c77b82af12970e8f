import { H5Console } from '../../framework/h5Console';
import { GetNumArray, numberPairs, split } from '../../framework/utils/text';
import { q_lvattr_base, q_mgroup, q_monster_model, q_sglzone_mon_factor } from './monsterTables';
import { WHOLE } from './shares';

// How tables name monsters. A monster info is "group,level,factor;..." by round, a group "monster,count;..." by place.

type Text = string | null | undefined;

/** One round or wave of a monster info. */
export class MonsterGroupStruct {
  groupID = 0;
  /** The row of `q_lvattr_base`. */
  level = 0;
  /** The row of `q_sglzone_mon_factor`. */
  copyID = 0;

  parse(text: string): this {
    [this.groupID = 0, this.level = 0, this.copyID = 0] = GetNumArray(text);
    return this;
  }
}

/** The text of an entry's group. A group without a row is empty, and the log says so. */
export function groupTextOf({ groupID }: MonsterGroupStruct): string {
  const row = q_mgroup.find(groupID);
  if (!row) H5Console.error(`The monster group ${groupID} has no row`);
  return row?.q_monGroup ?? '';
}

export const superMonsterConfigToMaxHp = (monsterInfo: Text) => _countStructHp(entriesOf(monsterInfo)[0]);

/** The hit points of a whole group; nothing when a row is missing. */
export function _countStructHp(entry: MonsterGroupStruct | null | undefined): number | undefined {
  if (!entry) return 0;
  let total = 0;
  for (const [id, count = 1] of numberPairs(groupTextOf(entry))) {
    if (!id) continue;
    const monster = q_monster_model.find(id);
    const level = q_lvattr_base.find(entry.level);
    const factor = q_sglzone_mon_factor.find(entry.copyID);
    if (!monster) H5Console.error(`The monster ${id} has no row`);
    else if (!factor) H5Console.error(`The zone factor ${entry.copyID} has no row`);
    else if (!level) H5Console.error(`The monster level ${entry.level} has no row`);
    if (!monster || !factor || !level) return undefined;
    total += Math.floor(((((level.q_maxhp * monster.q_r_maxhp) / WHOLE) * factor.q_r_maxhp) / WHOLE) * count);
  }
  return total;
}

export const entriesOf = (monsterInfo: Text) =>
  split(monsterInfo, ';')
    .filter(entry => entry !== '')
    .map(entry => new MonsterGroupStruct().parse(entry));
