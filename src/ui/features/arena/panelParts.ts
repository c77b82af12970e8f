import { hasTold } from '../../../core/orders';
import { services } from '../../../framework/services';
import { SECOND } from '../../../framework/utils/durations';
import { lang } from '../../../framework/utils/lang';
import { UBB2HTML } from '../../../framework/utils/markup';
import { secondsUntil, secondToTimeStr } from '../../../framework/utils/times';
import { clock } from '../../../platform/clock';
import type { View } from '../../../platform/kit/package';
import { ResArenaSeasonInfoMsg } from '../../../protocol/arena';
import type { PageArenaCopy } from '../../packages/PageArenaCopy';

// What the arena's panels share.

type Components = (typeof PageArenaCopy)['components'];
export type ArenaView<Name extends keyof Components> = View<Components[Name]>;

/** The card of a player is opened from an arena's record or list. */
export const FROM_ARENA = 5;

export const attemptsText = () => lang('atktimes', services.data.arenaEnterCntData.attemptsLeft);

/** Writes each second how long the season lasts. The server tells by itself when the next one ends. */
export class SeasonCountdown {
  constructor(private readonly field: { html: string }) {}

  startSeasonCD(): void {
    clock.loop(SECOND, this, this.updateSeasonCD);
    this.updateSeasonCD();
  }

  stopSeasonCD(): void {
    clock.clearAll(this);
  }

  private updateSeasonCD(): void {
    const left = secondsUntil(SECOND * services.data.arenaSeasonNode.getSeasonEndTime());
    const over = hasTold(ResArenaSeasonInfoMsg) ? lang('107003') : '';
    this.field.html =
      left > 0 ? UBB2HTML(`${lang('107015')} [color=#00FF00]${secondToTimeStr(left)}[/color]`) : over;
  }
}
