/*
 * Sets up a duel between two troops of gods. The fight gets its rules and data first; when the
 * scene has loaded, both troops are built without their passive skills, given their bonuses and
 * joined by their dragons. The camera and the entry tasks follow, and last the gods are let loose.
 * Loading the module registers the adapter as 'compare'.
 */
import { D3Const } from '../../d3/core/d3Const';
import { GodDataCtrl } from '../../data/gods/godDataCtrl';
import type { CompareArguments } from '../../data/nodes/arenas/compareNotes';
import { services } from '../../framework/services';
import { guarded } from '../../platform/report';
import type { GodInfo } from '../../protocol/godRecords';
import type { ResZoneFightGodsMsg } from '../../protocol/troops';
import type { BaseFight } from '../base/baseFight';
import { TEAM_ENEMY, TEAM_MY } from '../constants';
import {
  addBonuses,
  BaseFightAdapter,
  buildWithoutPassives,
  type EnemyBonuses,
  letDragonsEnter,
} from '../entry/baseFightAdapter';
import { FightEnterUtil } from '../entry/fightEnterUtil';
import { GameCenter } from '../entry/gameCenter';
import { DynamicFormation } from '../fighter/dynamicFormation';
import type { Player3D } from '../fighter/player3D';
import { fightScreen } from '../ports';
import { registerAdapter } from '../registry';
import { runArenaCamera } from '../videos/videoFunc';
import { CopyUtil } from '../zone/copyUtil';
import { CompareFight } from './compareFight';

declare module '../registry' {
  interface FightArguments {
    compare: CompareArguments;
  }
}

/** Milliseconds that the troops stand before they begin. */
const BEGIN_DELAY = 1500;
/**
 * The depth at which the formation of team 2 is laid out; team 1 starts from the scene's own point
 * instead.
 */
const ENEMY_Z = -36;

export class CompareFightAdapter extends BaseFightAdapter {
  makeFight(args: CompareArguments): CompareFight {
    // Holds until the fight is deleted, where CompareFight restores the player's setting.
    GameCenter.forceAutoUseBigSkill();
    const fight = new CompareFight();
    fight.rules.showAutoUseBigSkillUIButton = fight.rules.team2ForceSkill = false;
    fight.rules.team2BigSkillSpShow = fight.rules.enableLvRestrain = true;
    fight.setGoldInfo(args.fighters);
    fight.setZoneInfo(args.zone, { showTitle: false });
    // Must come before the loading, because loadTeam2Gods reads the enemy's gods from the fight.
    fight.setCopyInfo(args);
    fight.camera.setPVPFightAddCamera();
    this.autoLoadAndEnterFightX(fight, args.fighters);
    return fight;
  }

  autoLoadAndEnterFightX(fight: CompareFight, fighters: ResZoneFightGodsMsg) {
    // Runs when the scene is there, since the places of team 1 depend on it.
    const enter = () => {
      this.hideUIDoor();
      guarded('the entry of a duel', () => {
        this.loadTeam1Gods(fight, fighters);
        this.loadTeam2Gods(fight);
        // The bars of both troops exist by now and stay invisible during the entry.
        fight.bars.setAllHpBarAlpha(0);
        letDragonsEnter(fight);
        // One list feeds both the dragons on the field and the enemy's skills on the page, so the
        // two agree.
        const dragons = services.data.DragonNode.getData().getEnemyFightDragons();
        fight.field.getDragonFightManager().team2DragonEnter(dragons);
        fightScreen.page.dragonSkill.setEnemySkill(dragons);
      });
      this.onCustomCameraAction(fight);
      FightEnterUtil.doTaskTeam1Hide(fight);
      FightEnterUtil.doTaskTeam1Display(fight);
      FightEnterUtil.doTaskTeam2Effect(fight);
      // Handing over letLoose here keeps the gods passive and without a will of their own while
      // they enter.
      FightEnterUtil.doTaskBeginFight(fight, BEGIN_DELAY, () => letLoose(fight));
    };
    this.showUIDoor();
    // The door is hidden by both callbacks, so it doesn't stay closed whichever of them is called.
    fight.scene.awaitForSceneLoaded(enter, () => this.hideUIDoor());
  }

  override onCustomCameraAction(fight: BaseFight) {
    runArenaCamera(fight);
  }

  loadTeam1Gods(fight: BaseFight, { gods: ids }: ResZoneFightGodsMsg) {
    const home = fight.scene.getMainCharBeginPos();
    // Entries without data, or for which no god is built, drop out. The others keep their own pos:
    // if the second of three is missing, the gods at 1 and 3 don't close up.
    const gods = GodDataCtrl.Instance.warpChooseGodInfos(ids).flatMap(({ godInfo, pos, troopIndex }) => {
      const god = godInfo && buildWithoutPassives(fight, godInfo, pos, TEAM_MY);
      if (!god) return [];
      stand(god, DynamicFormation.getTeam1Pos(home.x, home.z, pos));
      god.getFightData().troopIndex = troopIndex ?? 0;
      god.look.dressTryOnCloth();
      return god;
    });
    const { titleId, guanzhiLv } = services.data.CharactorInfo;
    const titleModelId = services.data.grabStatue.getMyTitleId();
    // The bonuses come from the player's own data and go to the gods just built, in one go.
    addBonuses(gods, { titleId, guanzhiLv, titleModelId, hallowAttr: CopyUtil.getHallowAttr(0) });
  }

  loadTeam2Gods(fight: CompareFight) {
    // Just the first group fights. Without a message or a group, team 2 stays empty.
    const [group] = fight._godElfsMessage?.groups ?? [];
    if (!group) return;
    const { truncheonLv: guanzhiLv, titleModelId, titleId } = group.affectAttInfo;
    this.inputTeam2GodInfo5(fight, GodDataCtrl.Instance.changeGodInfoArr(group.godElfs), {
      hallowAttr: CopyUtil.getHallowAttrTeam2(0),
      guanzhiLv,
      titleModelId,
      titleId,
    });
  }

  inputTeam2GodInfo5(fight: BaseFight, infos: readonly GodInfo[], bonuses: EnemyBonuses) {
    // Places count from 1, so the order of the list decides the formation: the god at index 0
    // takes place 1.
    for (const [index, info] of infos.entries()) this.loadSingleGodTeam2(fight, info, index + 1);
    // After the loop, when the whole of team 2 is on the field; an earlier call would miss those
    // still to come.
    addBonuses(fight.field.getPlayerManager().getAllTeamPlayer(TEAM_ENEMY), bonuses);
  }

  /** The builder dresses the gods of team 2. */
  loadSingleGodTeam2(fight: BaseFight, info: GodInfo, place: number) {
    // Nothing may be built, and then the place stays empty.
    const god = buildWithoutPassives(fight, info, place, TEAM_ENEMY);
    if (god) stand(god, DynamicFormation.getTeam2Pos(D3Const.ENEMY_BEGIN_X, ENEMY_Z, place));
  }
}

const stand = (god: Player3D, { x, z }: { x: number; z: number }) => god.setPosition(x, 0, z);

/**
 * Gives the gods what buildWithoutPassives left out. As both troops are complete by now, a passive
 * skill that looks at other fighters finds them all.
 */
function letLoose(fight: BaseFight) {
  for (const teamID of [TEAM_MY, TEAM_ENEMY]) {
    for (const god of fight.field.getPlayerManager().getAllTeamPlayer(teamID)) {
      // Before the god's mind starts, so that his first decision already reckons with his passive
      // skills.
      god.appleCPUPassiveSkill();
      god.mind.initLogicFSM();
    }
  }
}

registerAdapter('compare', CompareFightAdapter);
