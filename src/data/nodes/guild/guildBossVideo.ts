/*
 * Holds what one fight against the season's boss needs for its replay and its result, and derives
 * both sides from it for the result windows. The record may arrive later than the object; until
 * then the fight rows and the enemy are undefined. The player's side comes from the chosen row of
 * the ranking if there is one, and otherwise from the player's own record.
 */
import { GameConfig } from '../../../core/gameConfig';
import type { ShowRecord } from '../../../fight/records';
import { services } from '../../../framework/services';
import { GetNumArray } from '../../../framework/utils/text';
import { GodPictorialInfo } from '../../../protocol/godRecords';
import type { GuildSeasonBossDmgRankBean } from '../../../protocol/guildBoss';
import type { RoleSimpleBean } from '../../../protocol/roleRecords';
import type { ResEndPanelItemsMsg } from '../../../protocol/zoneFight';
import { CopyAllProtoManager } from '../../config/copyAllProtoManager';
import { q_guildboss_lv } from '../../config/guild/guildBossProtoMgr';
import { q_monster_model } from '../../config/monsterTables';
import { EnemyInfo } from '../../enemyInfo';
import type { ReplayObject } from '../../replays/replayObject';
import { VideoFightUtil } from '../../replays/videoFightUtil';
import { PlayerInfo } from '../player/playerInfo';
import { RoleInfo } from '../society/roleInfo';

const MONSTER_TEAM = 1;

/** Where a replay was started. */
export const VideoFrom = { challenge: 0, ranking: 1 } as const;

/** A line of the ranking that is shown beside a fight. */
export class BossDmgRank {
  dmg = 0;
  maxDmg = 0;
  readonly roleInfo = new RoleInfo(null, GameConfig.Server?.serverID);

  updateRole(role: RoleSimpleBean | PlayerInfo): this {
    fill(this.roleInfo, role);
    return this;
  }
}

/** One fight against the season's boss, as its replay and its result need it. */
export class GuildBossVideo {
  /** Played again from the result window. */
  repeatPlay = false;
  fromType: number = VideoFrom.challenge;
  bossMId = 0;
  lvMid = 0;
  record?: ReplayObject;
  /** The row of the ranking that was chosen, if the replay is one of those. */
  dmgRecord?: GuildSeasonBossDmgRankBean;
  serverMsg?: ResEndPanelItemsMsg;
  skip = false;
  mDmgRank?: BossDmgRank;
  private fighter?: RoleInfo;

  constructor(public videoId = '') {}

  /**
   * Worked out from the record at each read, so nothing has to be refreshed when the record
   * arrives.
   */
  get clientFightData(): ShowRecord[] | undefined {
    return this.record && VideoFightUtil.getInjureRecordsFromVideo(this.record);
  }

  /**
   * Each read refills and returns the same view, so a holder of it sees later changes. The guild's
   * badge and name are written only when the view is made.
   */
  get roleInfo(): RoleInfo {
    const isNew = !this.fighter;
    this.fighter ??= new RoleInfo();
    const { CharactorInfo: own } = services.data;
    fill(this.fighter, this.dmgRecord?.facade ?? own);
    if (isNew) this.fighter.write({ guildBadge: own.badgeQid, guildName: own.guildName });
    return this.fighter;
  }

  get targetInfo(): EnemyInfo | undefined {
    // The first enemy row that was recorded names the monster; with no such row there is no enemy
    // to show.
    const modelId = this.clientFightData?.find(row => row.teamID === GameConfig.TEAM_ID_ENEMY)?.monsterID;
    if (modelId === undefined) return undefined;
    // These two numbers only feed the power; the level shown is lvMid.
    const [level, factor] = GetNumArray(q_guildboss_lv.find(this.lvMid)?.q_mon_factor ?? '');
    const fightPower = CopyAllProtoManager.getMonsterPower(modelId, level, factor);
    const player = new GodPictorialInfo({ modelId, level: this.lvMid, fightPower });
    const name = q_monster_model.find(modelId)?.q_name ?? '';
    return Object.assign(new EnemyInfo(), { type: MONSTER_TEAM, name, monsters: [player], player });
  }
}

/**
 * The player's own record needs the current server's id beside it, while a role from the wire is
 * taken as it is.
 */
function fill(view: RoleInfo, role: RoleSimpleBean | PlayerInfo): void {
  if (role instanceof PlayerInfo) view.setRoleInfoByPlayerInfo(role, GameConfig.Server?.serverID);
  else view.setRoleInfo(role);
}
