/*
 * Runs a stage of a chapter in which health is carried from fight to fight. prepareTeams applies
 * the chapter's rule to the gods, gives them their saved health and places the enemies still
 * alive. At the end onEnding notes which star conditions were met, saveWounds uploads the health,
 * and tellMode reports the win or loss and opens the result. setCopyInfo has to come before
 * anything else, as the chapter, the time and both teams are read from info.
 */
import { D3Const } from '../../../d3/core/d3Const';
import { CopyTypeName } from '../../../data/config/copyTypeName';
import { groupTextOf } from '../../../data/config/monsterGroups';
import { q_mapbase } from '../../../data/config/monsterTables';
import { ChapterRule, q_transcend_main, type TsrStage } from '../../../data/config/voyage/tsrProtoMgr';
import type { Health } from '../../../data/troops/health';
import type { EndPanelMsg } from '../../../data/zoneFights/endPanels';
import { PageUIType } from '../../../framework/pageUIType';
import { services } from '../../../framework/services';
import { MonElfShowAbility } from '../../../protocol/transcend';
import { SglZoneAbilityBean } from '../../../protocol/zoneRecords';
import { TEAM_ENEMY, TEAM_MY } from '../../constants';
import { letAct } from '../../entry/baseFightAdapter';
import type { Player3D } from '../../fighter/player3D';
import { fightScreen } from '../../ports';
import type { ShowRecord } from '../../records';
import { EndType } from '../../zone/endRecord';
import { loadTeam2 } from '../../zone/enemyTeam';
import { configToList, getBossCfgFromIDList, tMonInfoToMap } from '../../zone/monsterTexts';
import { setHealth } from '../../zone/savedHealth';
import { WoundsFight } from '../../zone/woundsFight';
import { OverRoadFightUtil as Rules } from './overRoadFightUtil';
import { OverRoadStarCounter } from './overRoadStarCounter';

export interface OverRoadInfo {
  stage: TsrStage;
  seconds: number;
  /** What the chapter has left of the gods, and the stage of its monsters, by their place from 1 on. */
  savedGods: readonly SglZoneAbilityBean[];
  enemyHealth(place: number): Health;
}

const DEFEATED = 1;

/** A stage of the transcend road, under its chapter's rule. Both sides take their wounds into the next fight. */
export class OverRoadFight extends WoundsFight {
  protected readonly homePage = PageUIType.transcendRoad;
  private info!: OverRoadInfo;
  private fallenBefore: MonElfShowAbility[] = [];
  /** How it has ended, and the conditions that were met then. */
  private ended = { hasLeft: false, met: [] as number[] };

  setCopyInfo(info: OverRoadInfo) {
    this.info = info;
  }

  get chapter() {
    return q_transcend_main.find(this.info.stage.q_chapter);
  }

  /** Without a row it is empty ground. */
  loadMap(mapId: number | undefined) {
    const map = q_mapbase.find(mapId);
    if (map) fightScreen.page.setCopyName(map.mapName, '');
    // The scene is set up even without a row, but the name and the birth point need one.
    this.scene.initSceneWithMapData(map);
    if (map) this.scene.beginAtBirthPoint(map);
  }

  override onStandardInitFSM() {
    if (this.ending.isDecided) return;
    // This lets just the enemy team act; the player's gods aren't started here.
    letAct(this.fightersOf(TEAM_ENEMY));
    this.openings.handleGodSkillAfterBeginFight();
  }

  /** The rule comes before the look whether the fight is over: it may fell the rest of the troop. */
  protected override onFallen(fighter: Player3D) {
    const { isPetBB, isPhantom } = fighter.getFightData();
    // Fighters flagged as isPetBB or isPhantom don't set off the chapter's rule when they fall.
    if (this.chapter && !isPetBB && !isPhantom) Rules.handleSceneType4(this, fighter, this.chapter);
  }

  protected get seconds() {
    return this.info.seconds;
  }

  protected prepareTeams() {
    const gods = this.fightersOf(TEAM_MY);
    // The rule goes first, so the saved health is set on gods whose attributes it has already
    // changed.
    this.applyRule(gods);
    Rules.setPlayersHp(gods, this.info.savedGods);
    this.loadEnemies();
  }

  /** The stars are counted while the time still runs. */
  protected override onEnding(how: number) {
    const { inputs } = OverRoadStarCounter.exit(this, this.info.stage);
    const met = inputs.filter(({ finish }) => finish).map(({ config }) => config.q_key);
    // Kept because tellMode and showResult run later and need the state as it was at the ending.
    this.ended = { hasLeft: how === EndType.left, met };
  }

  protected saveWounds() {
    // Enemies that were dead before this fight were not placed on the field, so they are handed
    // over separately.
    Rules.uploadGodHpInfo(this, this.fallenBefore);
  }

  protected tellMode(isWon: boolean, records: ShowRecord[]) {
    const node = services.data.transcendRoad;
    const show = (panel: EndPanelMsg) => this.showResult(panel, records);
    if (isWon) node.reqTranscendWinFB(this.zoneModelId, this.ended.met, show);
    else node.reqTranscendFailFB(DEFEATED, show);
  }

  private applyRule(gods: readonly Player3D[]) {
    // A chapter has one type, so at most one of these applies; without a chapter row none does.
    const { chapter } = this;
    if (chapter?.q_type === ChapterRule.weakerByUse) Rules.handleAttrReduce(gods, chapter);
    if (chapter?.q_type === ChapterRule.evenCrit) Rules.handleAttrCrit(gods);
    if (chapter?.q_type === ChapterRule.weakerByElements) Rules.handleAttrReduceType5(gods, chapter);
  }

  private loadEnemies() {
    const { stage, enemyHealth } = this.info;
    const round = tMonInfoToMap(stage.q_mon_info).get(1);
    if (!round) return;
    const ids = configToList(groupTextOf(round));
    // A dead enemy becomes 0 and isn't removed, so the others keep their places. Of 11, 12 and 13
    // with the second dead, 11, 0 and 13 remain, and place 2 goes into fallenBefore.
    const living = ids.map((id, i) => (enemyHealth(i + 1).hp > 0 ? id : 0));
    this.fallenBefore = ids.flatMap((id, i) => {
      const ability = new SglZoneAbilityBean({ id: BigInt(id) });
      // An id of 0 is a place that was empty from the start, not a fallen enemy, and is left out.
      return id && !living[i] ? new MonElfShowAbility({ id: i + 1, pos: i + 1, ability }) : [];
    });
    const { ENEMY_BEGIN_X: x, ENEMY_BEGIN_Z: z } = D3Const;
    const monsters = loadTeam2(this, living, round.level, round.copyID, x, z, true);
    // Health is looked up by teamPos and not by index in monsters, where the gaps left by the dead
    // could shift the count.
    for (const monster of monsters) setHealth(monster, enemyHealth(monster.teamPos));
    // The name is sought among all ids, the dead included, so a troop keeps its boss's name after
    // the boss has fallen. Failing that, the first living monster gives it.
    const leader = getBossCfgFromIDList(ids) ?? monsters[0]?.identity.getMonsterCfg();
    fightScreen.page.setEnemyName(leader?.q_name ?? '');
  }

  private showResult(panel: EndPanelMsg, records: ShowRecord[]) {
    // The server's answer may arrive after the fight is gone, and then no result may open.
    if (this.isDeleted) return;
    this.telling.stopTelling();
    const { results } = fightScreen;
    const result = results.getWarResultVO(CopyTypeName.copyTsr, panel, records, null);
    // hasLeft goes along, so the window can tell a player who left from one who was beaten.
    // Without a result, no window opens.
    if (result)
      results.openWarResult(result, () => results.openPage(PageUIType.transcendRoad), this.ended.hasLeft);
  }
}
