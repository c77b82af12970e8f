import { orders } from '../../../core/orders';
import { playSound, SoundType } from '../../../core/soundType';
import type { Point3 } from '../../../d3/ui/stageCamera';
import { point3 } from '../../../d3/ui/stageCamera';
import { UI3DScene } from '../../../d3/ui/ui3DScene';
import { clock } from '../../../platform/clock';
import type { DisplayNode } from '../../../platform/node';
import type { GiftReward } from '../../framework/icons/rewardList';
import { ReplyGuard } from '../../framework/replyGuard';
import { showReceived } from './parts';

/** How a transfer or a return looks and sounds. */
export interface Rite {
  standing: readonly string[];
  effect: string;
  at: Point3;
  sound: string;
}

export const middleOf = ({ width, height }: DisplayNode) => ({ x: width / 2, y: height / 2 });

/** Where the effects of the tabs stand in their scenes. */
export const ALTAR = point3(0.1, -5.2, 0);
const EFFECT_MS = 950;

export const TRANSFER_RITE: Rite = {
  standing: ['UIEffect_godtransfer_01', 'UIEffect_godtransfer_02'],
  effect: 'UIEffect_godtransfer_03',
  at: point3(0, -5.2, 0),
  sound: SoundType.TRANSFER,
};

export const RETURN_RITE: Rite = {
  standing: ['UIEffect_godreturn_01', 'UIEffect_godreturn_02'],
  effect: 'UIEffect_godreturn_03',
  at: ALTAR,
  sound: SoundType.REGRESSION,
};

/** Sends the request, and calls `done` with what the player has got, or with nothing after a refusal. */
export type Deed = (done: (rewards?: readonly GiftReward[]) => void) => void;

/** What a screen does around its deed. It hears nothing more of one that it left. */
export interface CeremonyHost {
  beforeSending?(): void;
  succeeded(): void;
  failed?(): void;
}

/** The way of a transfer or a return from the player's word to his rewards, with its effects. */
export class Ceremony {
  readonly below: UI3DScene;
  private readonly above: UI3DScene;
  private readonly guard = new ReplyGuard();
  /** What the player waits for. On a slow line he may have left it, and begun another. */
  private awaited?: Deed;

  constructor(
    ground: DisplayNode,
    whole: DisplayNode,
    private readonly host: CeremonyHost,
  ) {
    this.below = new UI3DScene(ground);
    this.above = new UI3DScene(whole);
  }

  get isBusy(): boolean {
    return this.guard.waits;
  }

  /** The effect plays over the node, or where the tabs have their altar. */
  perform(rite: Rite, deed: Deed, over?: DisplayNode): void {
    if (this.isBusy) return;
    this.guard.begin();
    this.awaited = deed;
    clock.once(EFFECT_MS, this, () => this.send(deed));
    playSound(rite.sound);
    this.above.clearEffect();
    if (over) this.above.loadEffectWithin(rite.effect, over, middleOf(over));
    else this.above.loadEffectEx(rite.effect, rite.at);
  }

  clearEffects(): void {
    this.below.clearEffect();
    this.above.clearEffect();
  }

  /** The player leaves the screen. While it is only shown anew, the deed goes on. */
  end(): void {
    this.guard.end();
    this.awaited = undefined;
    clock.clearAll(this);
  }

  private send(deed: Deed): void {
    this.host.beforeSending?.();
    deed(rewards => {
      if (rewards) showReceived(rewards);
      this.conclude(deed, !!rewards);
    });
    // A server may refuse without a word.
    orders.afterAnswers(() => this.conclude(deed, false));
  }

  private conclude(deed: Deed, isDone: boolean): void {
    if (this.awaited !== deed) return;
    this.end();
    if (isDone) this.host.succeeded();
    else this.host.failed?.();
  }
}
