import type { StorySglzone } from '../../core/tutorial';
import { D3Const } from '../../d3/core/d3Const';
import type { GodWarChooseData } from '../../data/gods/godWarChooseData';
import { guarded } from '../../platform/report';
import type { BaseFight } from '../base/baseFight';
import { BaseFightAdapter, letDragonsEnter } from '../entry/baseFightAdapter';
import { beginFightAfter } from '../entry/fightEnterUtil';
import { fightScreen } from '../ports';
import { registerAdapter } from '../registry';
import type { ZoneMessage } from '../zone/copyFight';
import { GodFireFight, GuideStoryFight, type OnStoryFinish, type StoryFight } from './storyFight';

export interface StoryFightArguments {
  gods: readonly GodWarChooseData[];
  zone: ZoneMessage;
  config: StorySglzone;
  onFinish: OnStoryFinish;
}

declare module '../registry' {
  interface FightArguments {
    godFire: StoryFightArguments;
    guideStory: StoryFightArguments;
  }
}

export class GuideStoryFightAdapter extends BaseFightAdapter {
  makeFight({ gods, zone, config, onFinish }: StoryFightArguments): StoryFight {
    const fight = this.createFight();
    // the fight itself lets everybody begin
    fight.disableAutoFSM = fight.disableTeam1FSM = true;
    fight.setZoneInfo(zone, false, false);
    fight.setCopyInfo(config, onFinish);
    fight.loadMap();
    fight.setTestFightAddCamera();
    this.showUIDoor();
    const enter = () => {
      guarded("the entry of the player's gods", () => {
        BaseFightAdapter.godEnter(fight, gods, D3Const.INIT_FSM_DELAY, this.onGetDisplayEffect(), null, true);
        fight.setAllHpBarAlpha(0);
      });
      this.hideUIDoor();
      this.onHideUIDoorOver();
      this.onCustomCameraAction(fight);
      this.onGodsEntered(fight);
      beginFightAfter(this.onGetBeginFightDelay(), fight);
    };
    fight.awaitForSceneLoaded(enter, () => this.hideUIDoor());
    return fight;
  }

  override onCustomCameraAction(fight: BaseFight) {
    fight.setCameraDefaultPos();
  }

  override onGetBeginFightDelay(): number {
    return 1;
  }

  protected createFight(): StoryFight {
    return new GuideStoryFight();
  }

  protected onGodsEntered(_fight: BaseFight) {}
}

/** The same, with the player's dragons. */
export class GodFireFightAdapter extends GuideStoryFightAdapter {
  protected override createFight(): StoryFight {
    return new GodFireFight();
  }

  protected override onGodsEntered(fight: BaseFight) {
    letDragonsEnter(fight);
    fightScreen.page.dragonSkill.showAll();
  }
}

registerAdapter('guideStory', GuideStoryFightAdapter);
registerAdapter('godFire', GodFireFightAdapter);
