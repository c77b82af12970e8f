import { services } from '../../../framework/services';
import { GameUtils } from '../../../framework/utils/gameUtils';
import { lang } from '../../../framework/utils/lang';
import { UBB2HTML } from '../../../framework/utils/markup';
import { secondToTimeStr } from '../../../framework/utils/times';
import { clock } from '../../../platform/clock';
import type { View } from '../../../platform/kit/package';
import type { PageArenaCopy } from '../../packages/PageArenaCopy';

// What the arena's panels share.

type Components = (typeof PageArenaCopy)['components'];
export type ArenaView<Name extends keyof Components> = View<Components[Name]>;

/** The card of a player is opened from an arena's record or list. */
export const FROM_ARENA = 5;

export const attemptsText = () => lang('atktimes', services.data.arenaEnterCntData.attemptsLeft);

/** Writes each second how long the season lasts, until it is over. */
export class SeasonCountdown {
  /** Milliseconds */
  private _seasonEndTime = 0;
  private _seasonCding = false;

  constructor(private readonly field: { html: string }) {}

  startSeasonCD(endSeconds = services.data.arenaSeasonNode.getSeasonEndTime()): void {
    this._seasonEndTime = 1000 * endSeconds;
    if (!this.updateSeasonCD() || this._seasonCding) return;
    this._seasonCding = true;
    clock.loop(1000, this, this.updateSeasonCD);
  }

  /** True while the season runs. */
  updateSeasonCD(): boolean {
    const left = this._seasonEndTime - GameUtils.ServerTime;
    const runs = left > 0;
    this.field.html = runs
      ? UBB2HTML(`${lang('107015')} [color=#00FF00]${secondToTimeStr(left / 1000)}[/color]`)
      : lang('107003');
    if (!runs) this.stopSeasonCD();
    return runs;
  }

  stopSeasonCD(): void {
    this._seasonCding = false;
    clock.clearAll(this);
  }
}
