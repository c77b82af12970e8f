/*
 * Creates a GuildBossFight, gives it the countdown and the finish callback, and leaves zone, gods
 * and entering to the inherited enter. The copy info is set before enter, so the callback is there
 * however early the fight ends. Loading the module registers the adapter as guildBoss.
 */
import type { Entered } from '../../data/zoneFights/zoneFight';
import type { ResSglZoneCountDownMsg } from '../../protocol/zoneFight';
import { registerAdapter } from '../registry';
import { BossFightAdapter } from './bossFightAdapter';
import { GuildBossFight, type OnGuildBossFinish } from './guildBossFight';

export interface GuildBossArguments extends Entered {
  countdown: ResSglZoneCountDownMsg;
  onFinish: OnGuildBossFinish;
}

declare module '../registry' {
  interface FightArguments {
    guildBoss: GuildBossArguments;
  }
}

export class GuildBossFightAdapter extends BossFightAdapter {
  makeFight(args: GuildBossArguments): GuildBossFight {
    const fight = new GuildBossFight();
    fight.setCopyInfo(args.countdown, args.onFinish);
    return this.enter(fight, args);
  }
}

registerAdapter('guildBoss', GuildBossFightAdapter);
