import { MsgDispatcher } from '../../../framework/msgDispatcher';
import type { UWRedPointBean, UWReportBean } from '../../../protocol/voyage';
import { EShipPartType, SailRobProtoMgr } from '../../config/voyage/sailRobProtoMgr';
import { ProduceInfo, RobPreviewInfo, type SailEvent, type SailTaskInfo } from './sailRecords';
import { SailPart, ShipPart } from './shipPart';

type RedPointFlag = 'isEventRefreshed' | 'hasNewRecord' | 'taskHasRp' | 'hasBoxReword' | 'hasHarvestRp';

/** The player's voyage: his ship, the sea, the tasks and the reports. */
export class SailRobModel {
  static readonly MSG_UPDATE_SHIP_INFO = 'SailRob_updateShipInfo';
  static readonly MSG_UPDATE_SHIP_PART = 'SailRob_updateShipPart';
  static readonly MSG_INIT_SAIL_EVTS = 'SailRob_initSailEvts';
  static readonly MSG_UPDATE_REFRESH_TIME = 'SailRob_updateRefreshTime';
  static readonly MSG_ADD_SAIL_EVTS = 'SailRob_addSailEvts';
  static readonly MSG_DEL_SAIL_EVTS = 'SailRob_delSailEvts';
  static readonly MSG_UPDATE_SAIL_EVTS = 'SailRob_updateSailEvts';
  static readonly MSG_UPDATE_RESOURCE = 'SailRob_updateResource';
  static readonly MSG_UPDATE_TREASURE_INFO = 'SailRob_updateTreasureInfo';
  static readonly MSG_UPDATE_TREASURE_PIECE = 'SailRob_updateTreasurePiece';
  static readonly MSG_UPDATE_ROB_REPORT = 'SailRob_updateRobReport';
  /** The defenders of the ship at which the player looks are known. */
  static readonly MSG_ROB_PREVIEW = 'SailRob_robPreview';
  static readonly MSG_UPDATE_TIMER = 'SailRob_updateTimer';
  static readonly MSG_UPDATE_TASKS = 'SailRob_updateTasks';
  static readonly MSG_NEW_REVENGE_REPORT = 'SailRob_newRevengeReport';
  static readonly MSG_UPDATE_REDPOINT = 'SailRob_updateRedPoint';

  /** One by one, or all of them with the tide. */
  static readonly EVENTS_MAY_BE_GONE = [SailRobModel.MSG_DEL_SAIL_EVTS, SailRobModel.MSG_INIT_SAIL_EVTS];

  // the ship, and what its parts do
  shipParts: ReadonlyMap<number, ShipPart> = new Map();
  shipLevel = 0;
  maxEventNum = 0;
  openEventTypes: number[] = [];
  woodProduce = new ProduceInfo();
  pearlProduce = new ProduceInfo();
  maxStoreWoods = 0;
  maxStorePearls = 0;
  curStoreWoods = 0;
  curStorePearls = 0;
  maxFightGods = 0;
  maxFightTeams = 0;
  maxRobWoods = 0;
  minRobWoods = 0;
  maxRobPearls = 0;
  minRobPearls = 0;
  maxProtectWoods = 0;
  maxProtectPearls = 0;

  // the sea
  /** In the server's order. */
  sailEvents: SailEvent[] = [];
  eventSlots: (SailEvent | null)[] = [];
  /** Slots by event id, as they are stored on the device. Null until they are read. */
  evtPosDict: Record<string, number> | null = null;
  /** Milliseconds of the server. */
  eventRefreshTime = 0;
  /** Seconds until then. */
  cdEventRefresh = 0;
  robPreview = new RobPreviewInfo();
  onePieces: number[] = [];

  taskList: SailTaskInfo[] = [];
  /** Complete, and not yet rewarded. */
  taskIds: number[] = [];

  robReports: UWReportBean[] = [];
  /** The next to ask for. */
  reportPage = 1;
  reportSpan = 10;
  reportEnd = false;

  // what red points are made of
  redPointInfo: UWRedPointBean[] = [];
  onceOpenedUI = false;
  hasOpenedMainUI = false;
  hasOpenedRecordUI = false;
  /** Since the sea was last shown. */
  isEventRefreshed = false;
  hasNewRecord = false;
  taskHasRp = false;
  hasBoxReword = false;
  hasHarvestRp = false;

  /** Begins anew, as the same object. */
  init(): this {
    Object.assign(this, new SailRobModel());
    const changed = () => this.raise(SailRobModel.MSG_UPDATE_REDPOINT);
    const partOf = (type: number) => new (type === EShipPartType.SAIL ? SailPart : ShipPart)(type, changed);
    this.shipParts = new Map(Object.values(EShipPartType).map(type => [type, partOf(type)]));
    this.eventSlots = Array(SailRobProtoMgr.Instance.getMaxSlots()).fill(null);
    return this;
  }

  getShipPart(type: number): ShipPart | undefined {
    return this.shipParts.get(type);
  }

  /** Tells of it, if it is a change. */
  setRedPointFlag(flag: RedPointFlag, value: boolean): void {
    if (this[flag] === value) return;
    this[flag] = value;
    this.raise(SailRobModel.MSG_UPDATE_REDPOINT);
  }

  raise(event: string, ...told: unknown[]): void {
    MsgDispatcher.Instance.sendEvent(event, ...told);
  }
}
