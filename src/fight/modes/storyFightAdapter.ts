/*
 * Leads the player's gods into fights of a single wave and registers two kinds of story fight. The
 * abstract adapter holds the shared entry: await the scene, place the gods, open the door, set the
 * camera, call a hook and schedule the beginning. The concrete adapters prepare the fight and its
 * map, or fill in the hook.
 */
import { D3Const } from '../../d3/core/d3Const';
import type { StorySglzone } from '../../data/config/zoneTables';
import type { GodWarChooseData } from '../../data/gods/godWarChooseData';
import { guarded } from '../../platform/report';
import type { BaseFight } from '../base/baseFight';
import { BaseFightAdapter, letDragonsEnter } from '../entry/baseFightAdapter';
import { beginFightAfter } from '../entry/fightEnterUtil';
import { fightScreen } from '../ports';
import { registerAdapter } from '../registry';
import type { ZoneMessage } from '../zone/copyFight';
import { StoryFight } from './storyFight';
import type { OnWaveFinish, WaveFight } from './waveFight';

export interface StoryFightArguments {
  gods: readonly GodWarChooseData[];
  zone: ZoneMessage;
  config: StorySglzone;
  onFinish: OnWaveFinish;
}

declare module '../registry' {
  interface FightArguments {
    godFire: StoryFightArguments;
    guideStory: StoryFightArguments;
  }
}

/** Leads the gods to a single wave. */
export abstract class WaveFightAdapter extends BaseFightAdapter {
  /**
   * The fight is returned as the type it came in, so makeFight can pass a StoryFight on without a
   * cast.
   */
  protected enter<Fight extends WaveFight>(fight: Fight, gods: readonly GodWarChooseData[]): Fight {
    // the fight itself lets everybody begin
    fight.rules.disableAutoFSM = fight.rules.disableTeam1FSM = true;
    fight.camera.setTestFightAddCamera();
    this.showUIDoor();
    const enter = () => {
      guarded("the entry of the player's gods", () => {
        BaseFightAdapter.godEnter(fight, gods, D3Const.INIT_FSM_DELAY, this.onGetDisplayEffect(), null, true);
        fight.bars.setAllHpBarAlpha(0);
      });
      this.hideUIDoor();
      this.onHideUIDoorOver();
      this.onCustomCameraAction(fight);
      this.onGodsEntered(fight);
      beginFightAfter(this.onGetBeginFightDelay(), fight);
    };
    fight.scene.awaitForSceneLoaded(enter, () => this.hideUIDoor());
    return fight;
  }

  override onCustomCameraAction(fight: BaseFight) {
    fight.camera.setCameraDefaultPos();
  }

  override onGetBeginFightDelay(): number {
    return 1;
  }

  /**
   * Called after the gods have entered and the camera is set, but before the beginning is
   * scheduled. It does nothing unless a subclass overrides it.
   */
  protected onGodsEntered(_fight: BaseFight) {}
}

export class GuideStoryFightAdapter extends WaveFightAdapter {
  makeFight({ gods, zone, config, onFinish }: StoryFightArguments): StoryFight {
    const fight = new StoryFight();
    // The zone is told not to load its map because the story chooses one. The order matters:
    // loadMap reads the configuration that setCopyInfo stores, and the entry then waits for that
    // scene.
    fight.setZoneInfo(zone, { showTitle: false, loadMap: false });
    fight.setCopyInfo(config, onFinish);
    fight.loadMap();
    return this.enter(fight, gods);
  }
}

/** The same, with the player's dragons. */
export class GodFireFightAdapter extends GuideStoryFightAdapter {
  protected override onGodsEntered(fight: BaseFight) {
    letDragonsEnter(fight);
    fightScreen.page.dragonSkill.showAll();
  }
}

// Both keys take the same arguments; the choice of key decides whether the dragons come along.
registerAdapter('guideStory', GuideStoryFightAdapter);
registerAdapter('godFire', GodFireFightAdapter);
