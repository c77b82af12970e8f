/*
 * Builds the boss fight of an activity from the arguments of an entry, and registers itself as
 * 'activityBoss' when the module is loaded.
 */
import { D3Const } from '../../d3/core/d3Const';
import type { ActRangeInfo } from '../../data/nodes/activities/activityRecords';
import type { Entered } from '../../data/zoneFights/zoneFight';
import { registerAdapter } from '../registry';
import { type ActivityBossCopy, ActivityBossFight } from './activityBossFight';
import { BossFightAdapter } from './bossFightAdapter';

export interface ActivityBossArguments extends Entered, ActivityBossCopy {
  bands: readonly ActRangeInfo[];
}

/**
 * Ties the name to its arguments, so that the compiler checks them.
 */
declare module '../registry' {
  interface FightArguments {
    activityBoss: ActivityBossArguments;
  }
}

export class ActivityBossFightAdapter extends BossFightAdapter {
  makeFight(args: ActivityBossArguments): ActivityBossFight {
    const fight = new ActivityBossFight();
    // The arguments extend ActivityBossCopy and serve as the copy themselves. Copy and bands must
    // be in place before enter, which starts the loading.
    fight.setCopyInfo(args);
    fight.setBossParam(args.bands);
    return this.enter(fight, args);
  }

  /** However many gods there are. */
  override onGetBeginFightDelay(): number {
    // Replaces the inherited delay, which grows by 370 ms with each god.
    return D3Const.INIT_FSM_DELAY;
  }
}

registerAdapter('activityBoss', ActivityBossFightAdapter);
