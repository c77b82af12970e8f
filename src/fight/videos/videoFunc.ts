import type { ReplayArguments } from '../../data/replays/replayArguments';
import type { AffectAttInfo } from '../../data/replays/replayObject';
import { lang } from '../../framework/utils/lang';
import { SglZoneDragonBean, SglZoneDragonSkillBean } from '../../protocol/zoneRecords';
import type { BaseFight } from '../base/baseFight';
import { CameraArena } from '../base/cameraMoves';
import { FightEnterUtil } from '../entry/fightEnterUtil';
import { fightScreen } from '../ports';
import type { RecordedFight } from './recordedFight';

const CAMERA_BEGIN = { x: 0, y: 0, z: -45 };

/** The steps by which replays begin. */
export const VideoFunc = {
  showLoadingDoor(withText: boolean) {
    fightScreen.showDoor(withText ? lang('812') : undefined);
  },

  /** Opens the door when the scene has come, and also if the replay has gone by then. */
  whenLoaded(fight: RecordedFight, enter: () => void) {
    const loaded = () => {
      fightScreen.hideDoor();
      if (!fight.isOver) enter();
    };
    fight.scene.awaitForSceneLoaded(loaded, () => fightScreen.hideDoor());
  },

  showControls({ canLeave, showsLoading }: ReplayArguments) {
    fightScreen.page.setLeaveIconShow(canLeave);
    fightScreen.page.setSkipBtnShow(true, !showsLoading);
  },

  /** They stay hidden until the troops enter. */
  fillDragons(mine: AffectAttInfo | undefined, theirs: AffectAttInfo | undefined) {
    const { dragonSkill } = fightScreen.page;
    dragonSkill.hideAll();
    dragonSkill.setMySkill(dragonsOf(mine));
    dragonSkill.setEnemySkill(dragonsOf(theirs));
  },

  /** Both troops appear, and the fight begins a second later. */
  enterTroops(fight: BaseFight) {
    fight.bars.setAllHpBarAlpha(0);
    fightScreen.page.dragonSkill.showAll();
    FightEnterUtil.doTaskTeam1Hide(fight);
    FightEnterUtil.doTaskTeam1Display(fight);
    FightEnterUtil.doTaskTeam2Effect(fight);
    FightEnterUtil.doTaskBeginFight(fight);
  },
};

/** The camera swings in. `banner` takes the place of the duel's. */
export function runArenaCamera(fight: BaseFight, banner?: () => void) {
  fight.camera.setScriptedCamera(true);
  const camera = new CameraArena(fight, CAMERA_BEGIN);
  if (banner) camera.setEffectFunc(banner);
  camera.run();
}

const dragonsOf = (side: AffectAttInfo | undefined) =>
  (side?.dragons ?? []).map(
    dragon =>
      new SglZoneDragonBean({
        ...dragon,
        skillInfos: dragon?.skillInfos?.map(skill => new SglZoneDragonSkillBean(skill)),
        dragonAttributes: [],
      }),
  );
