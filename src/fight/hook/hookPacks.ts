import type { MonsterGroupStruct } from '../../data/config/monsterGroups';
import { groupTextOf } from '../../data/config/monsterGroups';
import { q_monster_pos_cfg } from '../../data/config/monsterTables';
import { H5Console } from '../../framework/h5Console';
import { services } from '../../framework/services';
import { SECOND } from '../../framework/utils/durations';
import { clock } from '../../platform/clock';
import { TEAM_ENEMY, TEAM_MY } from '../constants';
import { EVERYBODY } from '../field/whoCounts';
import type { Player3D } from '../fighter/player3D';
import {
  configToList,
  configToMonsterNum,
  monsterIDListToMonsterIDPos,
  tMonInfoToMap,
  tMonPosToListList,
} from '../zone/monsterTexts';
import type { HookFight } from './hookFight';
import { HookFightHelper } from './hookFightHelper';
import { tagOf } from './hookPhases';
import { type MonsterPoint, ReplenishMonsterOperator } from './replenishMonsterOperator';

const FIRST_STAGE = 10001;
/** The first stage goes to and fro between two points; a global value names those of all others. */
const FIRST_STAGE_POINTS = ['5002', '5005'];
const MONSTER_POINTS = 1400002;
const STOCK_OF_A_KIND = 6;
const MOST_MONSTERS = 10;
/** Milliseconds until the next pack comes, unless the gods have just come back. */
const REFRESH_DELAY = 600;
/** Seconds of an empty field: from when on it is logged, and when a pack is sent for. */
const WATCHDOG = { logAfter: 3, refreshAt: 7 };
/** The share of their hit points that gods on the road get back in a second, and milliseconds for which they lie dead. */
const RECOVERY = 0.1;
const REVIVAL_DELAY = 3000;

/** The packs that come over the road, one after the other, for ever. */
export class HookPacks {
  /** The wave that comes next. */
  m_nowWave = 1;

  _replenishMonsterOperator: ReplenishMonsterOperator | null = null;

  /** 0 for the usual. */
  _refreshMonsterDelay = 0;

  private m_fixCount = 0;

  private m_isPos1 = true;

  constructor(private readonly fight: HookFight) {}

  delayToRefresh() {
    clock.once(this._refreshMonsterDelay || REFRESH_DELAY, this, this.refreshRound);
    this._refreshMonsterDelay = 0;
  }

  /** A boss round has no packs. */
  stopRefresh() {
    clock.clear(this, this.refreshRound);
  }

  /** After the last wave the first comes again. */
  refreshRound() {
    if (this.fight.m_fightingBoss) return;
    const monsterInfo = this.fight.campaign.m_config?.q_mon_info ?? '';
    this.innerRefreshRound(monsterInfo);
    this.m_nowWave = tMonInfoToMap(monsterInfo).get(this.m_nowWave + 1) ? this.m_nowWave + 1 : 1;
  }

  innerRefreshRound(monsterInfo: string) {
    const wave = tMonInfoToMap(monsterInfo).get(this.m_nowWave);
    if (!wave) return;
    const group = groupTextOf(wave);
    this.fight.bars.setFightMaxHpCount(1);
    this.fight.bars.m_lockShowEnemyMaxHp = true;
    this.makeMonsterList(configToList(group), wave);
    this.fight.drops.prepareDrop(configToMonsterNum(group));
  }

  makeMonsterList(ids: readonly number[], { level, copyID }: MonsterGroupStruct) {
    const replenisher = this._replenishMonsterOperator;
    this.fight.field.getPlayer3DPreparer().prepareMonsterIDList(ids, level, copyID, STOCK_OF_A_KIND);
    replenisher?.setMonsterIDList(monsterIDListToMonsterIDPos(ids), level, copyID);
    replenisher?.setCanUsePreparer(true);
    replenisher?.replenishMonsterInPointList(MOST_MONSTERS, this.getMonsterPosList());
  }

  getMonsterPosList(): MonsterPoint[][] {
    const text =
      this.fight.campaign.m_nowCopy === FIRST_STAGE
        ? FIRST_STAGE_POINTS[this.m_isPos1 ? 0 : 1]
        : services.globalValue(MONSTER_POINTS);
    this.m_isPos1 = !this.m_isPos1;
    return tMonPosToListList(text).map(ids => ids.flatMap(id => q_monster_pos_cfg.find(id) ?? []));
  }

  /** Whatever has gone wrong, the road is not empty for long. */
  _autoFixBug() {
    if (this.fight.m_fightingBoss) return;
    if (this.fight.isDeleted) clock.clear(this, this._autoFixBug);
    else if (this.fight.field.getPlayerManager().hasTeam(TEAM_ENEMY)) this.m_fixCount = 0;
    else if (++this.m_fixCount >= WATCHDOG.refreshAt) {
      this.m_fixCount = 0;
      this.delayToRefresh();
    }
    if (this.m_fixCount > WATCHDOG.logAfter)
      H5Console.log(`The road has been empty for ${this.m_fixCount} seconds`);
  }

  _clearMonster() {
    if (this.fight.isDeleted) return;
    const fighters = this.fight.field.getPlayerManager();
    for (const enemy of fighters.getAllTeamPlayer(TEAM_ENEMY, EVERYBODY)) {
      if (!this.fight.m_fightingBoss && tagOf(enemy)) this.saveMonster(enemy);
      else fighters.deletePlayer(enemy);
    }
    this.fight.rounds.clearBosses();
  }

  /** Pets and phantoms aren't kept: they end with their own kind. */
  saveMonster(monster: Player3D) {
    if (tagOf(monster)) this._replenishMonsterOperator?.saveMonster(monster);
  }

  /** On the road nobody stays dead. */
  handleTeam1Die(god: Player3D) {
    if (this.fight.m_fightingBoss || god.isPhantom() || god.isPetBB()) return;
    clock.once(REVIVAL_DELAY, this, () => {
      if (!god.isDeleted && god.isDie()) HookFightHelper.revive(god);
    });
  }

  start() {
    this._replenishMonsterOperator = new ReplenishMonsterOperator(this.fight);
    this.autoRecoverHp();
    clock.loop(SECOND, this, this._autoFixBug);
  }

  onDelete() {
    this._replenishMonsterOperator?.clear();
    clock.clearAll(this);
  }

  private autoRecoverHp() {
    clock.loop(SECOND, this, () => {
      if (this.fight.m_fightingBoss) return;
      for (const god of this.fight.fightersOf(TEAM_MY)) {
        god.health.setHp(
          Math.min(god.health.getHp() + Math.ceil(RECOVERY * god.health.getHpMax()), god.health.getHpMax()),
        );
      }
    });
  }
}
