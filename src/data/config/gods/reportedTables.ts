import { ResPath } from '../../../core/resPath';
import { type Columns, table } from '../table';

// Tables without which hardly a screen with heroes works: the log tells when one wasn't loaded.

export const godTable = <C extends Columns>(name: string, columns: C) =>
  table(name, columns, { missing: () => `天神表读取： 不存在 path: ${ResPath.getProto(name)}` });

export const gearTable = <C extends Columns>(name: string, columns: C) =>
  table(name, columns, { missing: () => `god equip datasheet no path: ${ResPath.getProto(name)}` });
