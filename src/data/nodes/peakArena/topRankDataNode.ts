/*
 * Collects the ranking page by page into one map for each zone and remembers which zone and page
 * were told last. The first answer brings the zone list and page 1, later ones any page; both pass
 * through `take`, which merges them and sends the event. `chosen` holds the last zone asked for,
 * so that scrolling doesn't ask for the old one.
 */
import { OwnChoices } from '../../../core/orders/ownChoices';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import {
  ReqTopRankInfoMsg,
  ReqTopRankZoneMsg,
  ResTopRankInfoMsg,
  ResTopRankZoneMsg,
  type TopArenaZone,
  type TopRankItem,
} from '../../../protocol/topArena';
import { LAST_RANK } from '../arenas/rankKind';
import { DataNode } from '../dataNode';

export class TopRankModel {
  static readonly MSG_UPDATE_RANK = 'TopRank_updateRank';

  zoneList: readonly TopArenaZone[] = [];
  /** By zone, then by rank. */
  readonly zoneRankDict = new Map<number, Map<number, TopRankItem>>();
  showZone = 0;
  showPage = 0;
  seasonCnt = 0;
}

/** The ranking of the peak arena, zone by zone. */
export class TopRankDataNode extends DataNode {
  private readonly model = new TopRankModel();
  /** The zone that the player has chosen last. */
  private readonly chosen = new OwnChoices<'zone', number>();

  init(): void {
    this.onQuietly(ResTopRankInfoMsg, message => {
      this.model.zoneList = message.zoneList;
      this.take(message, 1);
    });
    this.onQuietly(ResTopRankZoneMsg, message => this.take(message, message.fromIndex));
  }

  override getData(): TopRankModel {
    return this.model;
  }

  get ZoneName(): string {
    return this.model.zoneList.find(zone => zone.id === this.model.showZone)?.name ?? '';
  }

  /**
   * An unknown zone gets an empty map that is stored at once, so `take` can write straight into
   * the result.
   */
  getRankDict(zoneId: number): Map<number, TopRankItem> {
    const ranks = this.model.zoneRankDict.get(zoneId) ?? new Map<number, TopRankItem>();
    this.model.zoneRankDict.set(zoneId, ranks);
    return ranks;
  }

  reqTopRankInfo(): void {
    this.send(new ReqTopRankInfoMsg());
  }

  /** `fromIndex` is the page, from 1. */
  reqTopRankZone(zoneId: number, fromIndex: number): void {
    this.send(new ReqTopRankZoneMsg({ zoneId, fromIndex }));
    this.chosen.note(['zone', zoneId]);
  }

  /** A page of the zone that is shown, unless the player has just chosen another one. */
  reqShownZone(page: number): void {
    const { showZone } = this.model;
    // Sends nothing before the first answer, while `showZone` is 0. With zone 1 shown and zone 2
    // just chosen it also stays silent, since a late page of zone 1 would switch the screen back.
    if (showZone && (this.chosen.get('zone') ?? showZone) === showZone) this.reqTopRankZone(showZone, page);
  }

  private take(message: ResTopRankInfoMsg | ResTopRankZoneMsg, showPage: number): void {
    const { showZone, seasonCnt, rankList } = message;
    // Must come before the new items are stored. A change of season empties all zones, not only
    // the one told.
    if (seasonCnt !== this.model.seasonCnt) this.model.zoneRankDict.clear();
    Object.assign(this.model, { showZone, showPage, seasonCnt });
    for (const item of rankList) if (item.rank <= LAST_RANK) this.getRankDict(showZone).set(item.rank, item);
    MsgDispatcher.Instance.sendEvent(TopRankModel.MSG_UPDATE_RANK, message);
  }
}
