/*
 * Decides which buttons a player's card shows and carries out what they do. cardButtons picks the
 * keys from the relation, the flags of the request, the guild jobs and the ladder rank; the caller
 * then looks up the tapped key in actions. Nothing is cached: the rules read the current data at
 * each call, and the two guild actions that ask a question first check the rules again after the
 * answer. Ladder cards have a set of their own, without social or guild buttons.
 */
import { GameConfig } from '../../../core/gameConfig';
import { CutName } from '../../../core/playerName';
import { GuildJob, q_guildpower } from '../../../data/config/guild/guildRights';
import type { LadderPlayer } from '../../../data/nodes/arenas/ladderData';
import { isRobot, type PickedFrom } from '../../../data/nodes/player/robots';
import { RelationType } from '../../../data/nodes/society/relationInfo';
import type { RoleInfo } from '../../../data/nodes/society/roleInfo';
import { cfg } from '../../../framework/cfg';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { services } from '../../../framework/services';
import { UIMsgType } from '../../../framework/uiMsgType';
import { lang } from '../../../framework/utils/lang';
import { ArenaRankPlayerInfo } from '../../../protocol/arena';
import { CrossArenaPlayerInfo } from '../../../protocol/crossArena';
import { ReqGuildJobChangeMsg, ReqGuildKickMsg } from '../../../protocol/guild';
import { ResPlayerInfoMsg } from '../../../protocol/playerInfo';
import { askFirst } from '../../common/askFirst';
import { openDialog } from '../../framework/openDialog';
import type { PlayerInfoParam } from '../../framework/utils/playerLookup';
import { ownGuildMembers } from './guildMembers';

// What a player's card offers, and what comes of it.

/** A number is also the key of its button's title. */
export const Action = {
  unblock: 476,
  befriend: 415,
  whisper: 411,
  duel: 640,
  block: 413,
  complain: 641,
  changeJob: 499,
  handOver: 419,
  expel: 418,
  ladderFight: 'ladder_fight',
  ladderSweep: 'ladder_sweep',
} as const;

/**
 * The key finds both the title, if it is a number, and the handler in actions, so a new Action
 * needs an entry there as well.
 */
export interface CardButton {
  key: (typeof Action)[keyof typeof Action];
  title: string;
}

/** The main page's notice that opens a private chat. */
const PRIVATE_CHAT = 2;

const has = <Key extends string>(data: unknown, key: Key): data is Record<Key, unknown> =>
  typeof data === 'object' && data !== null && key in data;

/**
 * Tells by the fields alone, so any object with both of them passes, whatever its class.
 */
export const isLadderPlayer = (data: unknown): data is LadderPlayer =>
  has(data, 'botModelId') && has(data, 'rank');

/** A robot of the battle royale brings along what the server would tell of a player. */
export const readyMadeInfo = ({ data }: PlayerInfoParam): ResPlayerInfoMsg | undefined =>
  has(data, 'player') && data.player instanceof ResPlayerInfoMsg ? data.player : undefined;

/**
 * Null becomes undefined; apart from that the type is only asserted, not checked.
 */
export const pickedFrom = ({ data }: PlayerInfoParam) => (data ?? undefined) as PickedFrom | undefined;

/**
 * Three signs are tried: info brought along, a great arena player without a server id, and last
 * the general test by request type, id and data.
 */
export const showsRobot = (param: PlayerInfoParam): boolean =>
  !!readyMadeInfo(param) ||
  // Every player of the great arena is of some server.
  (param.data instanceof CrossArenaPlayerInfo && !param.data.playerInfo.serverId) ||
  isRobot(param.reqType, param.roleId, pickedFrom(param));

export function cardButtons(param: PlayerInfoParam): CardButton[] {
  // The player's own card never has buttons, whatever the flags say.
  if (!param.showBtn || param.roleId === services.data.CharactorInfo.personId) return [];
  if (param.isLadder) return ladderButtons(param.data);
  const keys = [...socialActions(param), ...(param.guildBtn ? guildActions(param.roleId) : [])];
  // The lists hold false or undefined where a button isn't offered; those drop out here and the
  // order of the others is kept.
  return keys.flatMap(key => (key ? [{ key, title: lang(key) }] : []));
}

function ladderButtons(entry: unknown): CardButton[] {
  if (!entry) return [];
  const { myRank, leftCnt } = services.data.LadderNode.getData();
  const fight = { key: Action.ladderFight, title: lang('117017') };
  const sweep = { key: Action.ladderSweep, title: leftCnt > 0 ? lang('129011', leftCnt) : lang('quickatk') };
  // Sweeping needs a rank of one's own and an opponent below it, which means a larger number: from
  // rank 10 one can sweep 30 but not 3. A rank of 0 leaves only the fight.
  return myRank > 0 && isLadderPlayer(entry) && entry.rank > myRank ? [fight, sweep] : [fight];
}

function socialActions(param: PlayerInfoParam) {
  const isListed = (relation: number) => services.data.SociData.isListed(relation, param.roleId);
  // Blocking outweighs the rest: until he is unblocked, no other social button appears. Guild
  // buttons are still added by the caller.
  if (isListed(RelationType.blackList)) return [Action.unblock];
  return [
    !isListed(RelationType.friends) && Action.befriend,
    Action.whisper,
    param.compBtn && Action.duel,
    param.blackBtn && Action.block,
    !!Number(cfg.enableComplainPlayer) && !showsRobot(param) && Action.complain,
  ];
}

/** By the jobs of now: other officers give them too, and a member may have left since his card was opened. */
function guildActions(roleId: bigint) {
  // Undefined for somebody who isn't in the player's own guild, which ends in an empty list below.
  const jobOf = (member: bigint) => ownGuildMembers().find(({ id }) => id === member)?.guildJob;
  const own = jobOf(services.data.CharactorInfo.personId);
  const job = jobOf(roleId);
  // A smaller number is the higher job, and rights count only over lower ones. A 20 facing a 30
  // gets the rights of 20; facing another 20 or a 10 he gets none.
  const rights = own && job && own < job ? q_guildpower.find(own) : undefined;
  if (!job || !rights) return [];
  // Somebody directly below the leader can't be raised any further; the leader's place is given
  // away by handOver alone.
  const canRaise = job > GuildJob.viceLeader && rights.q_upjob === 1;
  // The lowest job can't sink, so without the right to raise, no job button is left for a plain
  // member.
  const canLower = job < GuildJob.member && rights.q_downjob === 1;
  return [
    (canRaise || canLower) && Action.changeJob,
    rights.q_attorn_president === 1 && Action.handOver,
    rights.q_remove === 1 && Action.expel,
  ];
}

/** Over the question the member may leave, or get another job. */
const canStill = (action: CardButton['key'], roleId: bigint): boolean =>
  guildActions(roleId).some(one => one === action);

/**
 * Every key needs an entry, which the Record type enforces. The handlers get the role that the
 * card shows, and ignore it where the id is enough.
 */
export const actions: Readonly<Record<CardButton['key'], (param: PlayerInfoParam, role: RoleInfo) => void>> =
  {
    [Action.unblock]: ({ roleId }) =>
      services.data.SociData.ReqDeleteRelation(RelationType.blackList, [roleId]),
    [Action.befriend]: ({ roleId }) => relate(RelationType.apply, roleId, lang('cardApplied')),
    [Action.block]: ({ roleId }) => relate(RelationType.blackList, roleId, lang('cardBlocked')),
    [Action.whisper]({ roleId, chatCb }) {
      // The message goes out first, then the opener's callback, if there is one.
      services.sendUIMsg(UIMsgType.notifyPage, { type: PRIVATE_CHAT, data: roleId });
      chatCb?.();
    },
    [Action.duel]: ({ roleId, compFrom, compFromS }, role) =>
      services.data.ArenaReportNode.onCompareNotes(compFromS, roleId, compareView(role), compFrom, role),
    [Action.complain]: complainPlayer,
    // No question and no second check here: the dialog gets the id, the shortened name and the job
    // as the card knew it.
    [Action.changeJob]: ({ roleId }, { name, guildJob }) =>
      openDialog(
        DialogWindowType.GuildJobChange,
        { roleId, playerName: CutName(name), guildJob },
        { isModal: true },
      ),
    [Action.handOver]: ({ roleId: userId }, { name }) =>
      askFirst(lang('cardHandOver', CutName(name)), () => {
        // The question may stay open for long, so the right is tested again on the answer. If it
        // is gone, nothing is sent and nothing is said.
        if (canStill(Action.handOver, userId))
          MsgDispatcher.Instance.sendNetData(new ReqGuildJobChangeMsg({ userId, newJob: GuildJob.leader }));
      }),
    [Action.expel]: ({ roleId: userId }, { name }) =>
      askFirst(lang('cardExpel', CutName(name)), () => {
        if (canStill(Action.expel, userId))
          MsgDispatcher.Instance.sendNetData(new ReqGuildKickMsg({ userId }));
      }),
    [Action.ladderFight]({ data }) {
      // The data of a request is untyped, so an entry without a rank and model id sends nothing.
      if (isLadderPlayer(data)) services.data.LadderNode.ReqCrossLadderChallenge(data);
    },
    [Action.ladderSweep]({ data }) {
      if (isLadderPlayer(data)) services.data.LadderNode.ReqCrossLadderSweep(data);
    },
  };

function relate(relation: number, roleId: bigint, done: string): void {
  services.data.SociData.ReqAddRelation(relation, [roleId], ({ type }) => {
    // The tip waits for the answer and appears only if that is about the relation asked for, so a
    // different type passes silently.
    if (type === relation) services.floatTip(done);
  });
}

/**
 * Ids are turned into strings for the complaint. Without a current server its id is sent as 0, and
 * without a package id that field is empty.
 */
function complainPlayer({ roleId, serverId }: PlayerInfoParam, role: RoleInfo): void {
  const { personId, name } = services.data.CharactorInfo;
  const complaint = {
    packageId: String(cfg.packageId ?? ''),
    sendId: String(personId),
    sendName: name,
    playerName: CutName(role.name),
    serverId: GameConfig.Server?.serverID ?? 0,
    playerId: String(roleId),
    targetServerId: serverId,
  };
  openDialog(DialogWindowType.ComplainPlayerDlg, complaint, { isModal: true });
}

/** The player as a duel shows its enemy. */
const compareView = (role: RoleInfo) =>
  new ArenaRankPlayerInfo({
    name: role.name,
    level: role.level,
    vipLv: role.viptype,
    truncheonLv: role.officeRank,
    avatarId: role.avatarid,
    avFrameId: role.avatarFrameMid,
    blueLevel: role.blueLv,
    blueLuxury: role.superBlue,
    blueYear: role.yearBlue,
    isblue: role.isBlue,
    titleId: role.titleId,
  });
