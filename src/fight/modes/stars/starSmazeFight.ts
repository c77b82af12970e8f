/*
 * Runs a maze fight from the event's data: it gives the player's gods the attributes of the
 * collected buffs, sets up the monsters who still live, and puts back the health that both sides
 * had saved. setCopyInfo must come first, since the other steps read from what it stores.
 * Afterwards the health of both teams is sent through the maze's data node, and the result goes to
 * the caller's callback.
 */
import { D3Const } from '../../../d3/core/d3Const';
import { WSTimer } from '../../../d3/core/wsTimer';
import type { MazeBuff, MazeEvent } from '../../../data/config/stars/starCopyMgr';
import type { MazeFightArguments } from '../../../data/nodes/stars/mazeFightRoad';
import { PageUIType } from '../../../framework/pageUIType';
import { services } from '../../../framework/services';
import { numberPairs } from '../../../framework/utils/text';
import { SglZoneMonShowAbilityBean } from '../../../protocol/starsMaze';
import { SglZoneAbilityBean } from '../../../protocol/zoneRecords';
import { TEAM_ENEMY, TEAM_MY } from '../../constants';
import { BaseFightAdapter, letAct } from '../../entry/baseFightAdapter';
import { afterStretchedTime } from '../../entry/fightEnterUtil';
import { fightScreen } from '../../ports';
import type { ShowRecord } from '../../records';
import { handleNormalAddAttr } from '../../rules/util/attributeBonus';
import type { CopyFight } from '../../zone/copyFight';
import { CopyUtil } from '../../zone/copyUtil';
import { loadTeam2 } from '../../zone/enemyTeam';
import { abilityOf, lastingFighters, logSaved, setHealth } from '../../zone/savedHealth';
import { WoundsFight } from '../../zone/woundsFight';

export const ConfigType = { negative: 1, buff: 2 } as const;

/** A buff or a negative state of the maze, as its fight takes it. */
export class StarSmazeBuff {
  configType = 0;
  event?: MazeEvent;
  buff?: MazeBuff;
}

/**
 * The zone is left out because it goes to the fight by setZoneInfo, and the raw buffs are replaced
 * by their split form.
 */
type MazeInfo = Omit<MazeFightArguments, 'zone' | 'buffs'> & { buffs: readonly StarSmazeBuff[] };

/** The fight against the monsters of an event of the star maze. */
export class StarSmazeFight extends WoundsFight {
  protected readonly homePage = PageUIType.starMaze;
  private info!: MazeInfo;

  setCopyInfo(info: MazeInfo) {
    this.info = info;
  }

  /** The wounds come last: a bonus to the hit points fills them up. */
  loadTeam1(displayEffect: number) {
    const { gods: choices, buffs } = this.info;
    const gods = BaseFightAdapter.godEnter(this, choices, 0, displayEffect, CopyUtil.getHallowAttr(0));
    // The pairs of all buffs end up in one list, and each god gets the whole of it: two buffs with
    // two pairs and one pair make three bonuses per god. Where a buff row is present it is used,
    // otherwise the event's.
    const bonuses = buffs.flatMap(({ buff, event }) => numberPairs((buff ?? event)?.q_attrs));
    for (const god of gods) {
      const saved = services.data.starCopyNode.getData().godAbilitys.get(god.getFightData().tsModelID);
      for (const [attribute, amount] of bonuses) handleNormalAddAttr(god, attribute, amount);
      if (saved) setHealth(god, saved);
    }
  }

  protected get seconds() {
    return this.info.countdown.countDown;
  }

  protected prepareTeams() {
    const { enemy, factor } = this.info;
    // Saved places count from 1 while the monster list counts from 0, hence the i + 1 below.
    const savedAt = (place: number) => enemy.monability?.find(({ pos }) => pos === place)?.ability;
    // A 0 keeps the place of a missing or fallen monster, so that the others don't move up. Models
    // 11, none and 13, with the third saved at 0 hit points, become 11, 0 and 0.
    const living = enemy.monsters.map((monster, i) =>
      savedAt(i + 1)?.hp === 0 ? 0 : (monster?.modelId ?? 0),
    );
    // The first monster present gives the level for the whole team; without any monster it is 1.
    const level = enemy.monsters.find(Boolean)?.level ?? 1;
    const { ENEMY_BEGIN_X: x, ENEMY_BEGIN_Z: z } = D3Const;
    const monsters = loadTeam2(this, living, level, factor, x, z, true);
    for (const monster of monsters) {
      const saved = savedAt(monster.teamPos);
      if (saved) setHealth(monster, saved);
    }
    fightScreen.page.setEnemyName(enemy.name);
    afterStretchedTime(D3Const.INIT_FSM_DELAY * WSTimer.getGameSpeed(), this, () => {
      // The fight may have been decided during the wait, and then nobody may be set going any
      // more.
      if (this.ending.isDecided) return;
      letAct([...this.fightersOf(TEAM_MY), ...this.fightersOf(TEAM_ENEMY)]);
      this.openings.handleGodSkillAfterBeginFight();
    });
  }

  protected saveWounds() {
    const earlier = this.info.enemy.monability ?? [];
    // Returning an empty array drops an entry, so this filters and maps in one step: place 1 at 0
    // hit points and place 2 at 50 give just [1].
    const fallen = earlier.flatMap(({ pos, ability }) => (ability.hp === 0 ? pos : []));
    StarSmazeFightUtil.saveHpDataToServer(this, fallen);
  }

  protected tellMode(isWon: boolean, records: ShowRecord[]) {
    this.info.onFinish(isWon, records, this.zoneModelId);
  }
}

export const StarSmazeFightUtil = {
  /**
   * The maze knows gods by their models, and monsters by their places. The places where one fell before this fight are
   * named again: what is saved of an event may take the place of what was.
   */
  saveHpDataToServer(fight: CopyFight, fallenBefore: readonly number[] = []) {
    const gods = lastingFighters(fight, TEAM_MY).map(god =>
      abilityOf(god, BigInt(god.getFightData().tsModelID)),
    );
    // The beans for the earlier fallen carry a place and no hit points. They can't clash with the
    // second part, because prepareTeams didn't put those monsters on the field.
    const abilities = [
      ...fallenBefore.map(pos => new SglZoneAbilityBean({ id: BigInt(pos) })),
      ...lastingFighters(fight, TEAM_ENEMY).map(monster => abilityOf(monster, BigInt(monster.teamPos))),
    ];
    // The id can serve as the place again, since both parts above were built with the place as
    // their id.
    const monsters = abilities.map(
      ability => new SglZoneMonShowAbilityBean({ id: Number(ability.id), pos: Number(ability.id), ability }),
    );
    logSaved(gods, monsters);
    services.data.starCopyNode.ReqStarsMazeSaveAbility(fight.zoneModelId, gods, monsters);
  },
};
