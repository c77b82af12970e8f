import { AwaitedNode } from '../awaitedNode';

/** The world level and what the idle fight has gathered. */
export class MainDataNode extends AwaitedNode {
  readonly worldLv: number = 0;
  // the reward box of the idle fight: how full it is, and what shines from it
  /** Seconds for which the troop has earned since the player last emptied it. */
  readonly hookTime: number = 0;
  readonly boxstate: number = 0;
  readonly effectid: number = -1;
  readonly LightActivity: number = 0;
  /** The journey's reward: how often it can be taken, and how much of the next one is there. */
  readonly expeditionNum: number = 0;
  readonly expeditionRate: number = 0;
}
