import type { SFRecord } from '../../data/replays/entries';
import { H5Console } from '../../framework/h5Console';
import { kindOf } from './entryKinds';

export class SFRReader {
  /** The entries of a stored record, in its order. It comes from the net: what is no entry is left out. */
  static read(record: unknown): SFRecord[] {
    if (!Array.isArray(record)) {
      H5Console.error('The record of a fight is no list');
      return [];
    }
    const entries: SFRecord[] = [];
    for (const stored of record) {
      const type = Array.isArray(stored) ? stored[1] : undefined;
      const [Class] = kindOf(type) ?? [];
      if (!Class) {
        H5Console.log(`SFRReader没有找到命令解析 type[${type}]`);
        continue;
      }
      const entry = new Class();
      entry.readFromArray(stored);
      entries.push(entry);
    }
    return entries;
  }
}
