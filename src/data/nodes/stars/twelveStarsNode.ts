import type { ShowRecord } from '../../../fight/records';
import type { ModeData } from '../../replays/resultData';
import { AwaitedNode } from '../awaitedNode';

/** The twelve stars. */
export class TwelveStarsNode extends AwaitedNode {
  showHurtDialog(_recordId: string | undefined, _records: readonly ShowRecord[], _others: ModeData): void {}
  PlayVideoRecord(_recordId: string, _context: ModeData['data'], _isRepeat: boolean): void {}
}
