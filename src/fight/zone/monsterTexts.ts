import { D3Const } from '../../d3/core/d3Const';
import { placesOfGroup } from '../../data/config/copyAllProtoManager';
import { entriesOf, type MonsterGroupStruct } from '../../data/config/monsterGroups';
import { q_monster_model } from '../../data/config/monsterTables';
import { JQ_Map } from '../../framework/jqMap';
import { numberPairs } from '../../framework/utils/text';
import type { MonsterRow } from '../fighter/fighterIdentity';

// What fights read from the texts by which tables name monsters.

type Text = string | null | undefined;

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

const rowsOf = (ids: readonly number[]) => ids.flatMap(id => q_monster_model.find(id) ?? []);
