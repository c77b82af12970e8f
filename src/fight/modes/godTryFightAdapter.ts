/*
 * Turns the arguments of a god trial into a GodTryFight and enters it with the chosen gods. The
 * zone and the copy info are set before enter, since the fight reads its stage, its time and its
 * callbacks once it begins. Loading the module registers the adapter as godTry.
 */
import type { GodWarChooseData } from '../../data/gods/godWarChooseData';
import { registerAdapter } from '../registry';
import type { ZoneMessage } from '../zone/copyFight';
import { GodTryFight, type OnTrialBegin, type TrialData, type TrialStage } from './godTryFight';
import { WaveFightAdapter } from './storyFightAdapter';
import type { OnWaveFinish } from './waveFight';

export interface GodTryArguments {
  gods: readonly GodWarChooseData[];
  zone: ZoneMessage;
  data: TrialData;
  stage: TrialStage;
  onBegin: OnTrialBegin;
  onFinish: OnWaveFinish;
}

declare module '../registry' {
  interface FightArguments {
    godTry: GodTryArguments;
  }
}

export class GodTryFightAdapter extends WaveFightAdapter {
  makeFight({ gods, zone, data, stage, onBegin, onFinish }: GodTryArguments): GodTryFight {
    const fight = new GodTryFight();
    fight.setZoneInfo(zone);
    fight.setCopyInfo(data, stage, onBegin, onFinish);
    return this.enter(fight, gods);
  }
}

registerAdapter('godTry', GodTryFightAdapter);
