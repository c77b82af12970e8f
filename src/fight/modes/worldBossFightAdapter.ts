/*
 * Makes a WorldBossFight from the server's monsters and passes it, with the arguments, to the
 * inherited enter.
 */
import type { Entered } from '../../data/zoneFights/zoneFight';
import type { ResGenSglMonWithHpMsg } from '../../protocol/zoneFight';
import { registerAdapter } from '../registry';
import { BossFightAdapter } from './bossFightAdapter';
import { type OnWorldBossFinish, WorldBossFight } from './worldBossFight';

export interface WorldBossArguments extends Entered {
  monsters: ResGenSglMonWithHpMsg;
  bossId: number;
  onFinish: OnWorldBossFinish;
}

declare module '../registry' {
  interface FightArguments {
    worldBoss: WorldBossArguments;
  }
}

export class WorldBossFightAdapter extends BossFightAdapter {
  makeFight(args: WorldBossArguments): WorldBossFight {
    // Only the first monster counts. An empty list gives undefined, and makeBoss then returns
    // without making a boss.
    return this.enter(new WorldBossFight(args.bossId, args.monsters.sglmonWithHp[0], args.onFinish), args);
  }
}

registerAdapter('worldBoss', WorldBossFightAdapter);
