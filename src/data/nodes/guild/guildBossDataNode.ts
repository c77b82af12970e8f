import type { ModeData } from '../../replays/resultData';
import { AwaitedNode } from '../awaitedNode';

/** The guild's bosses. */
export class GuildBossDataNode extends AwaitedNode {
  showHurtDialog(_video: ModeData['data']): void {}
  PlayVideoRecord(_video: ModeData, _isRepeat: boolean): void {}
}
