/*
 * Mirrors the part of the map the server has shown and tells the screens of its changes. A view
 * fills the maps of castles, mines, troops and rogue camps, and later notices alter single objects
 * in them. For such a notice the caller has to keep an order: `_updateBRView`, then `_showOutLog`,
 * then `_deleteBRView` for each id. Objects are kept by id and mostly changed in place, and the
 * events carry the held object itself.
 */
import { CutName } from '../../../core/playerName';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { warpWords } from '../../../framework/utils/text';
import {
  BRCastleViewBean,
  BRMineDetailBean,
  type BRMineViewBean,
  BRMoveCityBean,
  BRRogueViewBean,
  type BRViewDynamicBean,
  DefenceViewBean,
  type NotifyBRViewBeanChangeMsg,
  OccupierBean,
  type ResBRViewMsg,
  TroopInMapBean,
} from '../../../protocol/battleRoyale';
import { decodeBean, mapViewBeans } from '../../../protocol/beanBytes';
import { GuildSimpleBean, RoleSimpleBean } from '../../../protocol/roleRecords';
import { BattleRoyaleProtoMgr } from '../../config/battleRoyale/battleRoyaleProtoMgr';
import { Setting } from '../../config/battleRoyale/tables';
import { PromptProtoMgr } from '../../config/promptProtoMgr';
import { RoleInfo } from '../society/roleInfo';
import { BattleRoyaleLog } from './log';
import { InfoEvent, MapEvent } from './mapEvent';

/** What the server has shown of the map. */
export class BattleRoyaleMapInfo {
  readonly mapCastle = new Map<bigint, BRCastleViewBean>();
  readonly mapMine = new Map<bigint, BRMineViewBean>();
  readonly mapTeam = new Map<bigint, TroopInMapBean>();
  /** The rogue camps. */
  readonly mapBuff = new Map<bigint, BRRogueViewBean>();
  /**
   * Comes separately from the views, when a mine's detail is asked for or changes.
   */
  readonly mineDetail = new Map<bigint, BRMineDetailBean>();
  beenEliminateCnt = 0;
  /** Whether a whole view has come since it was emptied, or asked for anew. */
  hasView = false;

  init(): void {
    for (const held of [this.mapCastle, this.mapMine, this.mapTeam, this.mapBuff, this.mineDetail])
      held.clear();
    this.beenEliminateCnt = 0;
    this.hasView = false;
  }

  /** What is held may have ended while nobody told of it. It stands until the next view, or the player would have no castle. */
  expire(): void {
    this.hasView = false;
  }

  setView(view: ResBRViewMsg): void {
    // Only the first view after a reset or `expire` replaces what is held. Later ones are merged
    // in, so objects they do not name remain.
    if (!this.hasView) this.init();
    for (const castle of view.castleBeans) this.mapCastle.set(castle.castleId, castle);
    for (const mine of view.mineBeans) this.mapMine.set(mine.mineId, mine);
    for (const troop of view.troopBeans) this.mapTeam.set(troop.troopId, troop);
    for (const rogue of view.rogueBeans) this.mapBuff.set(rogue.rogueId, rogue);
    // The server's count is taken as it is. Between views `_deleteBRView` counts on from it.
    this.beenEliminateCnt = view.beenEliminateCnt;
    this.hasView = true;
    // Sent when all maps are filled, so that listeners can read any of them.
    MsgDispatcher.Instance.sendEvent(MapEvent.MAP_VIEW_SYNC);
    MsgDispatcher.Instance.sendEvent(InfoEvent.BR_ADD_DEL_CASTLE_MSG);
  }

  setViewMineDetail(id: bigint, { beanBytes }: BRViewDynamicBean): void {
    const detail = decodeBean(beanBytes, BRMineDetailBean);
    if (detail) this.mineDetail.set(id, detail);
  }

  getGuildCount(): number {
    // Castles without a guild are filtered out. Three castles with the guilds 7, 7 and none give
    // 1.
    return new Set([...this.mapCastle.values()].map(castle => castle.guildId).filter(Boolean)).size;
  }

  _updateBRView({ objId, dynamicBean }: NotifyBRViewBeanChangeMsg): void {
    for (const { flg, beanBytes } of dynamicBean) {
      const change = decodeBean(beanBytes, mapViewBeans.get(flg));
      // Bytes that yield no bean are passed over, and the rest of the list is still applied.
      if (change) this.apply(objId, change);
    }
  }

  /** Reads the castles, so it comes before their removal. */
  _showOutLog({ ids }: NotifyBRViewBeanChangeMsg): void {
    const prompt = BattleRoyaleProtoMgr.Instance.getMainOfNumber(Setting.outPrompt);
    // The ids may also belong to troops or rogues. Those are not found among the castles and drop
    // out through the empty list.
    for (const { facade } of ids.flatMap(id => this.mapCastle.get(id) ?? [])) {
      const text = warpWords(
        PromptProtoMgr.Instance.getProtoText(prompt),
        CutName(new RoleInfo(facade).name),
      );
      MsgDispatcher.Instance.sendEvent(InfoEvent.BR_LOG_MSG, new BattleRoyaleLog().setDesc(text));
    }
  }

  _deleteBRView(id: bigint): void {
    // Only a castle counts as an elimination; a vanished troop or rogue leaves the number alone.
    if (this.mapCastle.has(id)) {
      this.beenEliminateCnt++;
      MsgDispatcher.Instance.sendEvent(InfoEvent.BR_ADD_DEL_CASTLE_MSG);
    }
    // Mines are missing here, so an id of a mine removes nothing and sends no event.
    const kinds = [
      [this.mapCastle, MapEvent.DELETE_CITY],
      [this.mapBuff, MapEvent.DELETE_ROGUE],
      [this.mapTeam, MapEvent.DELETE_TROOP],
    ] as const;
    const [held, event] = kinds.find(([objects]) => objects.has(id)) ?? [];
    if (!held || !event) return;
    // Fetched before the deletion, since the event hands the removed object to its listeners.
    const removed = held.get(id);
    held.delete(id);
    MsgDispatcher.Instance.sendEvent(event, removed);
  }

  /**
   * The class of the change decides what it touches. Whole beans for castles, troops and rogues
   * add or replace an object, partial ones alter a castle or mine that is already held. A new
   * guild sets both its facade and the id, because counting guilds relies on the id.
   */
  private apply(id: bigint, change: object): void {
    if (change instanceof BRCastleViewBean) {
      this.mapCastle.set(change.castleId, change);
      MsgDispatcher.Instance.sendEvent(MapEvent.SYNC_CITY, change);
      MsgDispatcher.Instance.sendEvent(InfoEvent.BR_ADD_DEL_CASTLE_MSG);
    } else if (change instanceof RoleSimpleBean) this.changeCastle(id, { facade: change });
    else if (change instanceof GuildSimpleBean)
      this.changeCastle(id, { guildFacade: [change], guildId: change.guildId });
    else if (change instanceof DefenceViewBean) this.changeCastle(id, { defenceSize: change.defenceSize });
    else if (change instanceof BRMoveCityBean) this.moveCastle(change);
    else if (change instanceof OccupierBean) {
      // A change for a mine that no view has shown is ignored. Otherwise the occupier's castle id
      // becomes the mine's `castleId`.
      const mine = this.mapMine.get(id);
      if (mine)
        MsgDispatcher.Instance.sendEvent(
          MapEvent.SYNC_MINE,
          Object.assign(mine, { defenceSize: change.defenceSize, castleId: change.occupierCastleId }),
        );
    } else if (change instanceof TroopInMapBean) {
      this.mapTeam.set(id, change);
      MsgDispatcher.Instance.sendEvent(MapEvent.SYNC_TROOP, change);
    } else if (change instanceof BRRogueViewBean) {
      this.mapBuff.set(id, change);
      MsgDispatcher.Instance.sendEvent(MapEvent.SYNC_ROGUE, change);
    } else if (change instanceof BRMineDetailBean) this.mineDetail.set(id, change);
  }

  private changeCastle(id: bigint, fields: Partial<BRCastleViewBean>): void {
    const castle = this.mapCastle.get(id);
    // The fields are written into the held castle, so whoever already refers to it sees them too.
    // An unknown castle is not created from a partial change.
    if (castle) MsgDispatcher.Instance.sendEvent(MapEvent.SYNC_CITY, Object.assign(castle, fields));
  }

  private moveCastle({ castleId, moveTo }: BRMoveCityBean): void {
    const castle = this.mapCastle.get(castleId);
    if (!castle) return;
    // Kept before the point is replaced, because the event needs both the castle at its new place
    // and the tile it left.
    const left = castle.point;
    castle.point = moveTo;
    MsgDispatcher.Instance.sendEvent(MapEvent.MOVE_CITY, castle, left);
  }
}
