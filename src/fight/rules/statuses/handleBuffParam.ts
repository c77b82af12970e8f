import { ChainType } from '../buffs/buffEffects';

/** Options for putting one buff on one fighter. */
export class HandleBuffParam {
  /** How the buff's chain is drawn between user and target. */
  chainType: number = ChainType.Straight;
  /** A buff that was spread from another fighter is not spread again. */
  isFromInfect = false;
  /** Milliseconds of the buff's time that count as run already. */
  runingTime = 0;
}
