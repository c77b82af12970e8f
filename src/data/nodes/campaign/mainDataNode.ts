import { MINUTE_SECONDS } from '../../../framework/utils/durations';
import { GameUtils } from '../../../framework/utils/gameUtils';
import { clamp } from '../../../platform/clamp';
import { clock } from '../../../platform/clock';
import { ResMChapterBoxInfoMsg } from '../../../protocol/chapter';
import { ResCurrencyChangeMsg, ResMyPlayerInfoMsg } from '../../../protocol/player';
import { PushWorldLvMsg } from '../../../protocol/worldBoss';
import { currencyAmount, EXPEDITION_SCROLLS } from '../../config/currencies';
import { MainHookProto } from '../../config/mainHookProto';
import { DataNode } from '../dataNode';

const Shine = { none: -1, chest: 0, gold: 1, diamond: 2 } as const;
/** How the box looks from so many seconds on, the fullest first. */
const boxLooks = [
  { from: 240 * MINUTE_SECONDS, state: 2, shine: Shine.diamond },
  { from: 60 * MINUTE_SECONDS, state: 2, shine: Shine.chest },
  { from: 10 * MINUTE_SECONDS, state: 1, shine: Shine.gold },
  { from: MINUTE_SECONDS, state: 1, shine: Shine.none },
] as const;

/** What the main page shows of the world and of the idle fight's earnings. */
export class MainDataNode extends DataNode {
  worldLv = 0;
  /** When the box was last empty, in server time; nothing before the server has told. */
  private emptiedAt: number | undefined;
  private scrollLimit = 0;

  init(): void {
    this.on(PushWorldLvMsg, ({ worldLv }) => {
      this.worldLv = worldLv;
    });
    this.on(ResMChapterBoxInfoMsg, ({ hookTime, scrollLimit }) => {
      this.emptiedAt = GameUtils.ServerTime - 1000 * hookTime;
      this.scrollLimit = scrollLimit;
      // The box fills without a word from the server.
      clock.loop(1000 * MINUTE_SECONDS, this, this.notify);
    });
    this.onQuietly(ResCurrencyChangeMsg, ({ currencyId }) => {
      // The node that counts them hears the message after this one.
      if (currencyId === EXPEDITION_SCROLLS) clock.callLater(this, this.tellScrolls);
    });
    this.on(ResMyPlayerInfoMsg, () => {
      this.worldLv = this.scrollLimit = 0;
      this.emptiedAt = undefined;
      clock.clearAll(this);
    });
  }

  // the reward box

  /** Seconds for which the troop has earned since the player last emptied the box. */
  get hookTime(): number {
    if (this.emptiedAt === undefined) return 0;
    const seconds = Math.floor((GameUtils.ServerTime - this.emptiedAt) / 1000);
    return clamp(seconds, 0, MainHookProto.Instance.maxHookTime);
  }
  /** 0 empty, 1 filling, 2 full. */
  get boxstate(): number {
    return this.boxLook?.state ?? 0;
  }
  get effectid(): number {
    return this.boxLook?.shine ?? Shine.none;
  }
  /** 1 when the box holds no more. */
  get LightActivity(): number {
    return this.hookTime >= MainHookProto.Instance.maxHookTime ? 1 : 0;
  }
  private get boxLook() {
    const { hookTime } = this;
    return boxLooks.find(({ from }) => hookTime >= from);
  }

  // the scrolls that the idle fight finds for the heroes' expeditions

  get expeditionNum(): number {
    return currencyAmount(EXPEDITION_SCROLLS);
  }
  /** As a share of the most that can be held. */
  get expeditionRate(): number {
    return this.scrollLimit ? this.expeditionNum / this.scrollLimit : 0;
  }
  /** How many more can be held. */
  get expeditionRoom(): number {
    return Math.max(this.scrollLimit - this.expeditionNum, 0);
  }
  private tellScrolls(): void {
    this.notify();
  }
}
