/*
 * Stores the players and likes of each zone that the server tells, and copies those of one zone
 * into the fields that the screens read. A choice is noted in `chosenZone` first; fresh lists are
 * then shown at once, others are asked for and shown when the answer passes through `takeZone`.
 * Both kinds of zone answers take that way, so late ones can't push aside a chosen zone that is
 * already known. Likes arrive separately: the total of a rank goes into its zone's list, the
 * player's own count for today into `likeCnt`.
 */
import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { GameUtils } from '../../../framework/utils/gameUtils';
import {
  ReqTopArenaLikeRankMsg,
  ReqTopHonorInfoMsg,
  ReqTopHonorZoneMsg,
  ResDayLikeCntMsg,
  ResTopArenaLikeRankMsg,
  ResTopHonorInfoMsg,
  ResTopHonorZoneMsg,
  type TopArenaPlayer,
  TopArenaRankLikeBean,
  type TopArenaZone,
} from '../../../protocol/topArena';
import { TopArenaProtoMgr } from '../../config/peakArena/topArenaProtoMgr';
import { DataNode } from '../dataNode';

export class TopHonorModel {
  static readonly MSG_UPDATE_HONOR = 'TopHonor_updateHonor';
  static readonly MSG_UPDATE_LIKE = 'TopHonor_updateLike';
  static readonly MSG_CAN_LIKECNT = 'TopHonor_canLikeCnt';

  /** Milliseconds for which a zone's lists are good. */
  overTime = 60000;
  myZoneId = 0;
  currZoneId = 0;
  /** The likes that the player has given today. */
  likeCnt = 0;
  prevZoneList: readonly TopArenaZone[] = [];
  /** Of the zone that is shown, best first. */
  playerList: readonly TopArenaPlayer[] = [];
  likeList: TopArenaRankLikeBean[] = [];
  // by zone
  honorDict = new Map<number, readonly TopArenaPlayer[]>();
  likeDict = new Map<number, TopArenaRankLikeBean[]>();
  /**
   * The server time in milliseconds until which a zone's lists are fresh.
   */
  timeDict = new Map<number, number>();
}

/** The eight best of the peak arena's last season, zone by zone, and their likes. */
export class TopHonorDataNode extends DataNode {
  private readonly model = new TopHonorModel();
  /** What the player has chosen last; 0 for his own zone. An earlier choice may be answered after it. */
  private chosenZone = 0;

  init(): void {
    this.onQuietly(ResTopHonorInfoMsg, message => {
      this.model.myZoneId = message.myZoneId;
      this.model.prevZoneList = message.prevZoneList;
      this.takeZone(message.myZoneId, message);
    });
    this.onQuietly(ResTopHonorZoneMsg, message => this.takeZone(message.zoneId, message));
    this.onQuietly(ResTopArenaLikeRankMsg, message => this.takeLike(message));
    this.onQuietly(ResDayLikeCntMsg, message => this.takeLikesOfToday(message));
    // Nobody can ask for it, and a server may tell it only after a like.
    MsgDispatcher.Instance.addListener(Message.NEW_DAY, this, () =>
      this.takeLikesOfToday(new ResDayLikeCntMsg()),
    );
  }

  override getData(): TopHonorModel {
    return this.model;
  }

  ZoneName(zoneId: number): string {
    return this.model.prevZoneList.find(zone => zone.id === zoneId)?.name ?? '';
  }

  /**
   * Both limits are exclusive: with a `maxLickCnt` of 3, a player who has given 2 likes may give
   * one more, and after 3 none.
   */
  canLike(player: TopArenaPlayer): boolean {
    const { lickIndex, maxLickCnt } = TopArenaProtoMgr.Instance;
    return player.index < lickIndex && this.model.likeCnt < maxLickCnt;
  }

  getLikeCount(rank: number): number {
    return this.model.likeList.find(likes => likes.rank === rank)?.likeCnt ?? 0;
  }

  newRankLikeBean(rank: number, likeCnt: number): TopArenaRankLikeBean {
    return new TopArenaRankLikeBean({ rank, likeCnt });
  }

  reqTopHonorInfo(): void {
    // Drops an earlier choice, so that the answer shows the player's own zone.
    this.chosenZone = 0;
    this.send(new ReqTopHonorInfoMsg());
  }

  reqTopHonorZone(zoneId: number, force = false): void {
    this.chosenZone = zoneId;
    // A zone that was never told counts as 0 and is therefore asked for. `force` asks even while
    // the lists are fresh.
    const isFresh = GameUtils.ServerTime < (this.model.timeDict.get(zoneId) ?? 0);
    if (isFresh && !force) this.showZone(zoneId);
    else this.send(new ReqTopHonorZoneMsg({ zoneId }));
  }

  reqTopArenaLikeRank(zoneId: number, likeRank: number): void {
    this.send(new ReqTopArenaLikeRankMsg({ zoneId, likeRank }));
  }

  private takeZone(zoneId: number, message: ResTopHonorInfoMsg | ResTopHonorZoneMsg): void {
    const { honorDict, likeDict, timeDict, overTime } = this.model;
    honorDict.set(zoneId, message.playerList);
    likeDict.set(zoneId, message.rankLikeInfo);
    // Told at 100000, a zone is reused until just before 160000.
    timeDict.set(zoneId, GameUtils.ServerTime + overTime);
    // If zone 1 is chosen and known, an answer for zone 2 leaves 1 on the screen. If the chosen
    // zone has no lists yet, or is 0, the zone just told is shown; the chosen one takes over when
    // its own answer comes.
    this.showZone(honorDict.has(this.chosenZone) ? this.chosenZone : zoneId);
  }

  private showZone(zoneId: number): void {
    const { model } = this;
    model.currZoneId = zoneId;
    model.playerList = model.honorDict.get(zoneId) ?? [];
    model.likeList = model.likeDict.get(zoneId) ?? [];
    MsgDispatcher.Instance.sendEvent(TopHonorModel.MSG_UPDATE_HONOR, this);
  }

  private takeLikesOfToday(message: ResDayLikeCntMsg): void {
    this.model.likeCnt = message.likeCnt;
    MsgDispatcher.Instance.sendEvent(TopHonorModel.MSG_CAN_LIKECNT, message);
  }

  private takeLike(message: ResTopArenaLikeRankMsg): void {
    const { zoneId, likeRank, likeCnt } = message;
    const list = this.model.likeDict.get(zoneId) ?? [];
    const known = list.find(likes => likes.rank === likeRank);
    // The server sends the new total, not an increase. The entry is changed in place, and
    // `likeList` is the same array while a told zone is shown, so `getLikeCount` sees it without
    // another `showZone`.
    if (known) known.likeCnt = likeCnt;
    else list.push(this.newRankLikeBean(likeRank, likeCnt));
    // Needed when the list was made just now; otherwise it puts back the same one.
    this.model.likeDict.set(zoneId, list);
    MsgDispatcher.Instance.sendEvent(TopHonorModel.MSG_UPDATE_LIKE, message);
  }
}
