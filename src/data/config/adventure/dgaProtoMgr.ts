import { table } from '../table';
import { soulColumns } from './soulColumns';

export const q_dungeon_buff = table('q_dungeon_buff', soulColumns);

export class DgaProtoMgr {
  static readonly Instance = new DgaProtoMgr();

  readonly getDgaBuff = q_dungeon_buff.find;
}
