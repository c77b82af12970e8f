/*
 * Holds the functions whose red point takes more than the usual look at counts, children and
 * activities, as a table from function id to rule. The data node looks a rule up after it has
 * found the function open, and hands it an object to ask about the function's own count or about
 * other functions. Those are answered by the node in turn, with their own rules, so a point deep
 * below can light a whole chain of entrances. Rules keep no state: they read nodes, settings and
 * config tables anew each time they are asked.
 */
import { GameConfig } from '../../../core/gameConfig';
import { cfg, isOn } from '../../../framework/cfg';
import { PageUIType } from '../../../framework/pageUIType';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { GetNumArray } from '../../../framework/utils/text';
import { q_adventures, q_arena_entrance } from '../../config/entranceTables';
import { GlobalProto } from '../../config/globalProto';
import { q_funcopen } from '../../config/qFuncopenProtoManger';
import { ArmCompoundParser } from '../../gods/armCompoundParser';
import { getGodPicRedPoint, hasGodExtractRp } from '../../gods/godRedPointCtrl';
import { isOpenPage } from '../../gods/smeltRedPoints';
import { getBagRedPoint } from '../bag/itemRedPoint';
import { GUILD_BOSS_ZONE } from '../copies/copyBossNode';
import { RechargeState } from '../money/rechargeNode';
import { newOffice } from '../player/newOffice';
import { SailRobUtils } from '../voyage/sailRobUtils';
import { InnerActivityCommonKeys } from './functionLists';
import { InnerOpenFuncId } from './innerOpenFuncId';

/** What a rule may ask. */
export interface RedPoints {
  /** Whether the function's own count is above 0. */
  readonly isCounted: boolean;
  /** Whether one of these functions shows. */
  shows(...functionIds: number[]): boolean;
  /** Whether it would show without a rule of its own. */
  showsAsUsual(): boolean;
}
/**
 * Replaces the usual answer entirely. Children and activities registered at the node have no
 * effect on a function with a rule, unless the rule calls `showsAsUsual`. Rules ask each other
 * through `shows` with no guard against circles, so a function must not be reachable from itself.
 */
type Rule = (points: RedPoints) => boolean;

/** Shows with its own count, with any of these functions, or when something else is to be seen. */
const own =
  (children: readonly number[] = [], more: () => boolean = () => false): Rule =>
  ({ isCounted, shows }) =>
    isCounted || shows(...children) || more();

const roleParam = (key: number) => services.data.CharactorNode.getClientRoleParams(key);
/** The client remembers at the server what the player has looked at. */
const whileParam =
  (key: number, ...values: number[]): Rule =>
  () =>
    values.includes(roleParam(key));

/** Shows also with what waits on another tab of its page. */
const withTabs =
  (page: number): Rule =>
  ({ isCounted, shows }) =>
    isCounted ||
    shows(...q_funcopen.values().flatMap(row => (row.q_ui_type === page && row.q_page_foot ? row.q_id : [])));

/**
 * Without an activity, the id may be undefined or 0n. Both give 0, and the node isn't asked.
 */
const activityCount = (id: bigint | undefined) => (id ? services.data.ActivityNode.GetRedPoint(id) : 0);

const canFightInCrossArena = () => {
  const { isOpen, freeFightCnt } = services.data.crossArenaNode;
  return isOpen && freeFightCnt > 0;
};

const FIRST_RECHARGE_STAGES = [1, 2, 3, 4] as const;
/**
 * One claimable stage is enough, and the search ends at the first.
 */
const hasRechargeReward = () =>
  FIRST_RECHARGE_STAGES.some(
    stage => services.data.RechargeNode.getRechargeState(stage) === RechargeState.claimable,
  );

/**
 * Reads the table when asked, not when the rules are built, so rows loaded later count. With a row
 * that has `q_belong` 700 and `q_key` 701, hall 700 shows whenever 701 does; rows of other halls
 * add nothing.
 */
const arenaHall =
  (hall: number): Rule =>
  ({ isCounted, shows }) =>
    isCounted || shows(...q_arena_entrance.values().flatMap(way => (way.q_belong === hall ? way.q_key : [])));

/**
 * The function's own count comes first, so the shield can't hide it.
 */
const adventures: Rule = ({ isCounted, shows }) => {
  const { isZRShield, zandroShieldIds } = services.data.FuncOpenData;
  const ways = q_adventures.values().map(way => way.q_openid);
  // With the shield off, every way is asked. With it on, the listed ids are left out, and a point
  // on one of them no longer reaches this entrance.
  return isCounted || shows(...ways.filter(id => !isZRShield || !zandroShieldIds.includes(id)));
};

/** Functions that the server's helper on the main page watches. */
const helperFunctions = () => GetNumArray(lang('806').replaceAll('|', ','));

/** Functions whose red point is more than a count. */
export const redPointRules: Readonly<Record<number, Rule>> = {
  // the player
  102: own([], getBagRedPoint),
  103: own([175, 107]),
  107: own([], () => newOffice.getNewGMIcon || services.data.BagData.markRP),
  175: own([176, 177], () => services.data.CharactorNode.avatarRedCount > 0),
  145: own([1450]),

  // gods and gear
  101: points => own([168, 7004, 7005, 7006, 6005])(points) && GlobalProto.Instance.isRpLevel(1001413),
  // Needs both the count and the level; neither is enough alone.
  126: ({ isCounted }) => isCounted && GlobalProto.Instance.isRpLevel(1001414),
  137: getGodPicRedPoint,
  139: own([], hasGodExtractRp),
  148: own([6001, 6002, 6003]),
  // A count from the server has no effect here. The page flag hides the point once set, and the
  // node clears it at login, so the point can return then.
  170: () => ArmCompoundParser.hasRP() && !isOpenPage.armCompound,
  182: own([139]),
  503: own([502, 170]),

  // the guild
  140: own([141, 1710, 142]),
  144: own([808], () => {
    const { GuildBossNode, BossNode } = services.data;
    // Either boss is enough. As 163 asks 144, the point shows there as well.
    return GuildBossNode.canFightBoss || BossNode.getBossRedPoint(GUILD_BOSS_ZONE);
  }),
  163: own([140, 144, 1720]),

  // arenas and fights between players
  155: own([1551], () => services.data.arenaEnterCntData.hasFreeCount),
  200: own([805]),
  // Only the node's answer matters: a count stored for 204 is never read.
  204: () => services.data.campArena.getRp(),
  205: own(
    [],
    () => services.data.BattleRoyaleNode.getData().getEnterRp() || services.data.taskNode.brRedPoint,
  ),
  700: arenaHall(700),
  701: own([809, 7011], canFightInCrossArena),
  702: arenaHall(702),
  703: own([810], () => services.data.LadderNode.getData().beChalled === 1),
  704: own([812], () => services.data.ExtraRank.getData().challenge > 0),
  // Entry comes before all else: while it is barred, neither the function's own count nor 8001 or
  // 8002 can light the point.
  1701: points => services.data.gvgMatch.canEnter && own([8001, 8002])(points),
  1705: own([1706, 1707]),
  1707: own([], () => services.data.topArena.getData().redpoint > 0),

  // adventures
  149: withTabs(PageUIType.dailyCopy),
  157: own([], () => {
    const { AbyssNode } = services.data;
    // One zone with a sweep left lights the entrance, whatever the others have.
    return AbyssNode._all_element_cfg.some(zone => AbyssNode.hasSweeps(zone.q_id));
  }),
  1490: own([149, 1605, 1608, 13001]),
  1600: adventures,
  1602: own([807]),
  1604: own([806], () => SailRobUtils.hasRp),
  1614: own([811]),

  // money
  116: ({ isCounted }) => isCounted && !services.data.VipNode.openVIP,
  117: own([], hasRechargeReward),
  127: own([116]),
  186: own([1864]),
  // A count alone isn't enough: the point stays dark as long as the pay guide is enabled.
  197: ({ isCounted }) => isCounted && !GameConfig.enablePayGuide,

  // activities
  1280: ({ isCounted, shows }) => isOn(cfg.activityNPCRedPoint) || isCounted || shows(...helperFunctions()),
  // Follows a single activity whose id is read at each ask, so the point moves along when the id
  // changes. The function's own count isn't looked at.
  3001: () => activityCount(services.data.ActivityNode.SevenDTargetID) > 0,
  3002: () => activityCount(services.data.ActivityNode.TargetTaskMergeId) > 0,
  3003: () => activityCount(services.data.ActivityNode.ServerTargetTaskMergeId) > 0,
  3008: ({ isCounted, shows }) => {
    const inner = InnerOpenFuncId();
    // -1 stands for no inner function, and then only the own count decides.
    return isCounted || (inner !== -1 && shows(inner));
  },
  // Shows purely for the listed functions; a count of its own would not light it.
  3009: ({ shows }) => shows(...InnerActivityCommonKeys),
  8010: () => activityCount(services.data.ActivityNode.homerID) > 0,
  13005: own([13006, 13008]),
  15001: own([15002, 15003]),

  // platforms
  1809: ({ showsAsUsual }) => String(cfg.enableShare) !== '3' && showsAsUsual(),
  1810: whileParam(1810, 0, 2),
  1811: whileParam(1811, 0, 1),
  1816: whileParam(1816, 0, 1),
};
