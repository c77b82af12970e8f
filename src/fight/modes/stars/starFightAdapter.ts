/*
 * Builds a star fight from the server's messages and brings both teams onto its field once the
 * scene has loaded. makeFight hands the fight back after setting it up, and the private entry step
 * does the rest: guards first, then the player's gods, then the saved wounds, the camera and the
 * dragons. The fighting itself starts after a further delay. Guards saved with 0 hit points aren't
 * built at all, and the first of the others who can be built leads the troop.
 */
import { D3Const } from '../../../d3/core/d3Const';
import { FightDebugSetting } from '../../../d3/core/fightDebugSetting';
import { WSTimer } from '../../../d3/core/wsTimer';
import { GodDataCtrl } from '../../../data/gods/godDataCtrl';
import { AssistKey } from '../../../data/nodes/gods/assisGodsDataNode';
import type { StarFightArguments } from '../../../data/nodes/stars/twelveStarsNode';
import { warpChooseGodInfos } from '../../../data/troops/fightingGods';
import { H5Console } from '../../../framework/h5Console';
import { guarded } from '../../../platform/report';
import type { ResSglGodElfsSglZoneFightInfoMsg } from '../../../protocol/zoneFight';
import type { BaseFight } from '../../base/baseFight';
import { TEAM_ENEMY } from '../../constants';
import {
  BaseFightAdapter,
  buildWithoutPassives,
  letAct,
  letDragonsEnter,
} from '../../entry/baseFightAdapter';
import { afterGameTime, begin } from '../../entry/fightEnterUtil';
import type { Player3D } from '../../fighter/player3D';
import { registerAdapter } from '../../registry';
import { runArenaCamera } from '../../videos/videoFunc';
import { CopyUtil } from '../../zone/copyUtil';
import { StarFight } from './starFight';

/**
 * Ties the key 'star' to the type of its arguments; the registration at the end has to use the
 * same key.
 */
declare module '../../registry' {
  interface FightArguments {
    star: StarFightArguments;
  }
}

const ENEMY_Z = -36;
const LEADER_PLACE = 1;

export class StarFightAdapter extends BaseFightAdapter {
  makeFight(args: StarFightArguments): StarFight | null {
    return this.makeFightEx(args);
  }

  /** No fight against a troop of which nobody is left. */
  makeFightEx(args: StarFightArguments): StarFight | null {
    const { EnemyGodElfs: enemies } = args;
    if (!enemies.godElfs.length) {
      H5Console.log('The star has 0 enemy gods: no fight begins');
      return null;
    }
    const fight = new StarFight();
    fight.setZoneInfo(args.ResEnterSglZone, { showTitle: false });
    // This has to be set before the entry, because restoreWounds reads both lists of abilities
    // from it.
    fight.setCopyInfo({
      abilities: args.ResSglZoneGodsAbility.ability,
      enemyAbilities: enemies.fightAbilitys,
      seconds: args.ResSglZoneCountDown.countDown,
      enemyName: args.EnemyGodsStarBean?.roleName ?? '',
      onFinish: args.CallBack,
    });
    fight.rules.enableLvRestrain = fight.rules.team2ForceSkill = false;
    fight.camera.setPVPFightAddCamera();
    this.showUIDoor();
    fight.scene.awaitForSceneLoaded(
      () => this.enter(fight, args),
      () => this.hideUIDoor(),
    );
    return fight;
  }

  override onCustomCameraAction(fight: BaseFight) {
    runArenaCamera(fight);
  }

  private enter(fight: StarFight, { EnemyGodElfs, ResZoneFightGods }: StarFightArguments) {
    // Declared outside the guarded step because letEnemiesAct reads it after the delay. Until
    // loadEnemies has returned it is an empty list.
    let enemies: Player3D[] = [];
    fight.countdown.stopUILimitTime();
    this.hideUIDoor();
    guarded('the entry of the twelve stars', () => {
      enemies = this.loadEnemies(fight, EnemyGodElfs);
      const gods = warpChooseGodInfos(ResZoneFightGods.gods, AssistKey.starZone);
      const effect = this.onGetDisplayEffect();
      BaseFightAdapter.godEnter(fight, gods, D3Const.INIT_FSM_DELAY, effect, CopyUtil.getHallowAttr(0), true);
      fight.restoreWounds();
      fight.bars.setAllHpBarAlpha(0);
    });
    this.onCustomCameraAction(fight);
    letDragonsEnter(fight);
    // The two debug switches work separately: tsStand2 keeps the guards from being set going,
    // monsterStand leaves out the big skills at the start.
    const letEnemiesAct = () => {
      if (!FightDebugSetting.tsStand2) letAct(enemies);
      if (!FightDebugSetting.monsterStand) fight.beginBossFSM();
    };
    afterGameTime(D3Const.INIT_FSM_DELAY * WSTimer.getGameSpeed(), fight, () => begin(fight, letEnemiesAct));
  }

  private loadEnemies(fight: StarFight, message: ResSglGodElfsSglZoneFightInfoMsg) {
    const { godElfs, fightAbilitys, affectAttInfo } = message;
    // A guard without a saved entry counts as unhurt; both the id and 0 hit points must match for
    // him to be left out.
    const hasFallen = (god: bigint) => fightAbilitys.some(({ id, hp }) => id === god && hp === 0);
    const others = GodDataCtrl.Instance.changeGodInfoArr(godElfs.filter(({ godId }) => !hasFallen(godId)));
    // Each try takes one god off the list, so the leader isn't among those who enter after him. If
    // the first of three can't be built and the second can, the second leads and only the third is
    // left in others.
    let leader: Player3D | null = null;
    // His passive skills begin with those of the others, on top of the troop's bonuses. Who can't be built leads nobody.
    while (!leader && others.length)
      leader = buildWithoutPassives(fight, others.shift()!, LEADER_PLACE, TEAM_ENEMY);
    // This happens when all guards have fallen or none of them can be built; the entry then goes
    // on without enemies.
    if (!leader) return [];
    leader.setPosition(D3Const.ENEMY_BEGIN_X, 0, ENEMY_Z);
    const { truncheonLv: guanzhiLv, titleModelId, titleId } = affectAttInfo;
    return this.enemyGodEnterScene(fight, others, false, leader, { guanzhiLv, titleModelId, titleId });
  }
}

// Registration is a side effect of loading this module, so it has to be imported before a 'star'
// fight is asked for.
registerAdapter('star', StarFightAdapter);
