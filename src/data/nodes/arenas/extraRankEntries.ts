/*
 * Turns the server's records of the extra rank into the objects that its model and screens use.
 * `ExtraPlayer` holds the role, grade and score, and its subclasses fill these through `fill`
 * before adding what is their own. An `ExtraMatch` can also be made from a table row, so robots
 * have the same shape as real opponents. `LastFightResult` stands apart and wraps a missed fight
 * as an end panel.
 */
import { GameConfig } from '../../../core/gameConfig';
import {
  PlayerAbilityInfo,
  RoleSimpleAttributeBean,
  type RoleSimpleBean,
} from '../../../protocol/roleRecords';
import type * as wire from '../../../protocol/superRank';
import type { ResEndPanelItemsMsg } from '../../../protocol/zoneFight';
import { SglZoneElfBase, SglZoneGodElfGroup, SglZoneGodElfInfo } from '../../../protocol/zoneRecords';
import { type ExtraBot, nameOfBot, q_bot_base, q_botlv_attbase } from '../../config/botTables';
import { CopyTypeName } from '../../config/copyTypeName';
import { endPanelOfReport } from '../../zoneFights/endPanels';
import { RoleInfo } from '../society/roleInfo';

/** Somebody of the extra rank. */
export class ExtraPlayer {
  readonly roleInfo = new RoleInfo();
  grade = 0;
  score = 0;

  get roleId(): bigint {
    return this.roleInfo.id;
  }

  updateRoleInfo(facade: RoleSimpleBean): void {
    this.roleInfo.setRoleInfo(facade);
  }
  /**
   * A grade is at least 1, so 0 from the server becomes 1.
   */
  updateGrade(grade: number): void {
    this.grade = Math.max(grade, 1);
  }
  updateScore(score: number): void {
    this.score = score;
  }

  protected fill(
    facade: RoleSimpleBean,
    { grade, points }: { grade: number; points: number | bigint },
  ): void {
    this.updateRoleInfo(facade);
    this.updateGrade(grade);
    this.updateScore(Number(points));
  }
}

/** An opponent. */
export class ExtraMatch extends ExtraPlayer {
  flg = 0;
  /** 1 for one who was matched before. */
  oldflg = 0;
  group?: SglZoneGodElfGroup;

  update({ facade, gradeInfo, flg, groupInfo }: wire.ExtraMatchBean): this {
    this.fill(facade, gradeInfo);
    // Both start with the server's value. The model's search show reads `oldflg`, and for robots
    // `proto2player` sets it separately.
    this.flg = this.oldflg = flg;
    this.group = groupInfo;
    return this;
  }

  /** Becomes the robot of a row. */
  updateByBot(row: ExtraBot): void {
    // The place in this list is the attribute's type, counted from 1: `q_rank` is type 1, the name
    // 2 and the total fight power 15. Adding or removing a value shifts all that follow.
    const values = [
      ...[row.q_rank, nameOfBot(row), row.q_botlv_att_id, row.q_facade_id, 1, '', 0, 1, 0, 0, 0, 0, 0, ''],
      ...[row.q_god_total_fightpower, 0, 1, -1, row.q_stageId],
    ];
    this.flg = 0;
    this.updateGrade(row.q_levelId);
    this.updateScore(row.q_points);
    // A robot appears as one from the player's own server, or from 0 while none is set.
    this.roleInfo.serverId = GameConfig.Server?.serverID ?? 0;
    this.roleInfo.setAttribute(
      values.map((value, i) => new RoleSimpleAttributeBean({ type: i + 1, value: String(value) })),
    );
    this.group = getNewSglZoneGodElfGroup(row);
  }
}

export class ExtraRank extends ExtraPlayer {
  rank = 0;
  likeCnt = 0;

  update(position: number, { facade, gradeInfo, likeCnt }: wire.ExtraRankBean): this {
    // The record's rank isn't read from the bean; the caller counts it from the page's first
    // position.
    this.fill(facade, gradeInfo);
    this.rank = position;
    this.likeCnt = likeCnt;
    return this;
  }
}

export class ExtraChampion extends ExtraPlayer {
  readonly time: number;

  constructor(bean: wire.ExtraChampionBean) {
    super();
    // Grade and points lie on the bean itself here, not in a `gradeInfo`, so it is passed for
    // both.
    this.fill(bean.facade, bean);
    this.time = Number(bean.beChampTime);
  }
}

/** The role is the opponent; grade and score are the player's after the fight. An odd `type` is a loss. */
export class ExtraReport extends ExtraPlayer {
  readonly type: number;
  readonly scoreChange: number;
  readonly oldGrade: number;
  readonly videoId: string;
  readonly time: number;

  constructor(bean: wire.ExtraReportBean) {
    super();
    this.fill(bean.eFacade, bean);
    this.type = bean.type;
    // A loss is always stored as zero or less: type 1 with 12 points gives -12, and -12 stays -12.
    // With an even type the number is kept as it comes.
    this.scoreChange = bean.type % 2 && bean.changePoints > 0 ? -bean.changePoints : bean.changePoints;
    this.oldGrade = bean.oldGrade;
    this.videoId = bean.videoId;
    this.time = Number(bean.time);
  }
}

/** A fight that has ended while the player was away. */
export class LastFightResult {
  readonly roleInfo: RoleInfo;
  readonly msg: ResEndPanelItemsMsg;

  constructor({ enemyFacade, status, awards, dynamicInfos }: wire.ResLastFightResultMsg) {
    this.roleInfo = new RoleInfo(enemyFacade);
    // Has the shape of a fresh fight's end panel, so `onFightResultHandler` can read both in the
    // same way.
    this.msg = endPanelOfReport({ zoneModelId: CopyTypeName.superWar, status }, dynamicInfos, awards);
  }
}

const PLACES = [1, 2, 3, 4, 5] as const;
/**
 * The stars of each robot god come from this one row, while its level comes from the robot's own
 * row.
 */
const STARS_ROW = 1;

/**
 * A place without a known god is left out, and the others keep their index: if place 2 is missing,
 * 1, 3, 4 and 5 remain.
 */
const getNewSglZoneGodElfGroup = (row: ExtraBot) =>
  new SglZoneGodElfGroup({ godElfs: PLACES.flatMap(place => getNewSglZoneGodElfInfo(place, row) ?? []) });

function getNewSglZoneGodElfInfo(
  index: (typeof PLACES)[number],
  row: ExtraBot,
): SglZoneGodElfInfo | undefined {
  // The place chooses the column, from `q_god_bot_id1` to `q_god_bot_id5`. The fight power is the
  // same for each god of a row, so five with 100 add up to 500 in `getFightPower`.
  const base = q_bot_base.find(row[`q_god_bot_id${index}`]);
  if (!base) return undefined;
  return new SglZoneGodElfInfo({
    modelId: base.q_modelId,
    starCnt: q_botlv_attbase.find(STARS_ROW)?.q_god_star ?? 0,
    level: row.q_botlv_att_id,
    index,
    baseInfo: new SglZoneElfBase({
      abilityInfo: new PlayerAbilityInfo({ fightPower: row.q_god_fightpower }),
    }),
  });
}
