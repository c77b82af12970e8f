import { H5Console } from '../../../framework/h5Console';
import { decodeBean } from '../../../protocol/beanBytes';
import type { RecordClass, WireRecord } from '../../../protocol/wire';

/** A packed record that is cut short is passed over, so that the others of its message still count. */
export function readBean<R extends WireRecord>(bytes: readonly number[], type: RecordClass<R> | undefined) {
  try {
    return decodeBean(bytes, type);
  } catch {
    H5Console.log(`Battle royale: a packed ${type?.name} can't be read`);
    return undefined;
  }
}
