import { D3Const } from '../../d3/core/d3Const';
import { placesOfGroup } from '../../data/config/copyAllProtoManager';
import { D3ProtoManager } from '../../data/config/d3ProtoManager';
import { H5Console } from '../../framework/h5Console';
import { JQ_Map } from '../../framework/jqMap';
import { GetNumArray, numberPairs, split } from '../../framework/utils/text';
import type { MonsterRow } from '../fighter/fighterLook';
import { onFightReset } from '../registry';
import { WHOLE } from '../rules/rows';

// How tables name monsters. A monster info is "group,level,factor;..." by round, a group "monster,count;..." by place.

type Text = string | null | undefined;

const tables = D3ProtoManager.Instance;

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

/** A monster, and its place in its group from 1 on. */
export interface MonsterIDPos {
  id: number;
  pos: number;
}

/** By round, from 1 on. */
export function tMonInfoToMap(monsterInfo: Text): JQ_Map<number, MonsterGroupStruct> {
  const rounds = new JQ_Map<number, MonsterGroupStruct>();
  for (const [index, entry] of entriesOf(monsterInfo).entries()) rounds.set(index + 1, entry);
  return rounds;
}

/** By place, 0 for an empty one. A monster with a count takes so many places. */
export const configToList = (group: Text): number[] => placesOfGroup(group);

export const configToMonsterNum = (group: Text): number => configToList(group).filter(id => id !== 0).length;

/** The text of an entry's group. A group without a row is empty, and the log says so. */
export function groupTextOf({ groupID }: MonsterGroupStruct): string {
  const row = tables.getMonsterGroupProto(groupID);
  if (!row) H5Console.error(`The monster group ${groupID} has no row`);
  return row?.q_monGroup ?? '';
}

/** The first whose row calls it a boss. */
export function getBossCfgFromIDList(ids: readonly number[]): MonsterRow | undefined {
  return rowsOf(ids).find(row => row.q_type === D3Const.monsterType3);
}

/** From "point,point". */
export const tMonPosToList = (text: Text): number[] => numberPairs(text).flat();

/** From "point,point;point,point". */
export const tMonPosToListList = (text: Text): number[][] => numberPairs(text);

export function monsterIDListToMonsterIDPos(ids: readonly number[]): MonsterIDPos[] {
  return ids.flatMap((id, index) => (id ? { id, pos: index + 1 } : []));
}

export const m_monsterCfgs = new JQ_Map<string, MonsterRow[]>();
onFightReset(() => m_monsterCfgs.clear());

/** One row for each entry of each group, whatever its count. */
export function getMonsterConfig(monsterInfo: string): MonsterRow[] | undefined {
  const known = m_monsterCfgs.get(monsterInfo);
  if (known) return known;
  const groups = entriesOf(monsterInfo).map(({ groupID }) => tables.getMonsterGroupProto(groupID));
  const rows = rowsOf(groups.flatMap(group => numberPairs(group?.q_monGroup).map(([id]) => id)));
  if (!rows.length) return undefined;
  m_monsterCfgs.set(monsterInfo, rows);
  return rows;
}

export const superMonsterConfigToMaxHp = (monsterInfo: Text) => _countStructHp(entriesOf(monsterInfo)[0]);

/** The hit points of a whole group; nothing when a row is missing. */
export function _countStructHp(entry: MonsterGroupStruct | null | undefined): number | undefined {
  if (!entry) return 0;
  let total = 0;
  for (const [id, count = 1] of numberPairs(groupTextOf(entry))) {
    if (!id) continue;
    const monster = tables.getQMonsterModelProto(id);
    const level = tables.getQLvattrBaseProto(entry.level);
    const factor = tables.getQSglzoneMonFactorProto(entry.copyID);
    if (!monster) H5Console.error(`The monster ${id} has no row`);
    else if (!factor) H5Console.error(`The zone factor ${entry.copyID} has no row`);
    else if (!level) H5Console.error(`The monster level ${entry.level} has no row`);
    if (!monster || !factor || !level) return undefined;
    total += Math.floor(((((level.q_maxhp * monster.q_r_maxhp) / WHOLE) * factor.q_r_maxhp) / WHOLE) * count);
  }
  return total;
}

const entriesOf = (monsterInfo: Text) =>
  split(monsterInfo, ';')
    .filter(entry => entry !== '')
    .map(entry => new MonsterGroupStruct().parse(entry));

const rowsOf = (ids: readonly number[]) => ids.flatMap(id => tables.getQMonsterModelProto(id) ?? []);
