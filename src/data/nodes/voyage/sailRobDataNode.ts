/*
 * Turns the server's messages into the state of the voyage and offers the requests that the views
 * send. `init` must run first, as it prepares the model and registers the handlers. A request
 * usually just goes out; its reply reaches a handler, which updates the model, works out what
 * depends on it and then raises a model event for the views. Ship, sea, treasure map, reports,
 * tasks and red points share the one model but hardly touch each other, and a clock keeps the
 * countdowns of the sea.
 */
import { askServer } from '../../../core/orders';
import type { MessageClass } from '../../../framework/msgDispatcher';
import { services } from '../../../framework/services';
import { MINUTE, SECOND } from '../../../framework/utils/durations';
import { secondsUntil } from '../../../framework/utils/times';
import { clock } from '../../../platform/clock';
import { ResDecomposeGodMsg } from '../../../protocol/gods';
import { ResCurrencyChangeMsg, ResMyPlayerInfoMsg } from '../../../protocol/player';
import { ResEditGodTroopGroupMsg, ResEditGodTroopMsg, ResGodTroopInfosMsg } from '../../../protocol/troops';
import * as wire from '../../../protocol/voyage';
import { WHOLE } from '../../config/shares';
import { EShipPartType, q_voyage_award, SailRobProtoMgr } from '../../config/voyage/sailRobProtoMgr';
import { placeEvents } from './eventSlots';
import { SailFights } from './sailFights';
import { EventChange, SailEvent, SailTaskInfo, TaskState } from './sailRecords';
import { SailRobModel as Model } from './sailRobModel';
import { applyPartEffect, SailPart, type ShipPart } from './shipPart';

/** The voyage: keeps its model as the server tells, and sends its requests. */
export class SailRobDataNode extends SailFights {
  /**
   * Held beside the model and undefined until the server has described the map for the first time.
   */
  private treasure?: wire.UWTreasureBean;

  /**
   * The model is set up before the task list, which is written into it, and before handlers that
   * change it are registered.
   */
  init(): void {
    this._data.init();
    this.initTaskList();
    this.onQuietly(wire.ResWarshipMsg, message => this.onResShipInfo(message));
    this.onQuietly(wire.ResShipPartMsg, message => this.onResShipPart(message));
    this.onQuietly(wire.ResUWEventsMsg, message => this.onResSailEvents(message));
    this.onQuietly(wire.ResNextEevntFlashTimeMsg, message => this.onNextEevntFlashTime(message));
    this.onQuietly(wire.ResUWEventsFlashMsg, message => this.onResUWEventsFlash(message));
    this.onQuietly(wire.ResUWEventsChangeMsg, message => this.onResSailEventsChange(message));
    this.onQuietly(wire.ResCurResourcesMsg, message => this.onResCurResources(message));
    this.onQuietly(wire.ResWarInfoMsg, message => this.onResWarInfo(message));
    this.onQuietly(wire.ResUWGetTreasureInfoMsg, message => this.onResTreasureInfo(message));
    this.onQuietly(wire.ResUWTurnTreasureMsg, message => this.onResTurnTreasure(message));
    this.onQuietly(wire.ResUWReportsMsg, message => this.onResRobReports(message));
    this.onQuietly(wire.ResUWGetTaskInfoMsg, message => this.onResGetTaskInfo(message));
    this.onQuietly(wire.ResUWGetTaskRewardMsg, message => this.onResGetTaskReward(message));
    this.onQuietly(wire.ResNewRableReportMsg, message => this.onResNewRevengeReport(message));
    this.onQuietly(wire.ResUWUpdateInsideRedPointMsg, message => this.onResUpdateInsideRedPoint(message));
    this.onQuietly(wire.ResUWPanelInfoMsg, message => this.onResPanelInfo(message));
    this.watchParts();
  }

  override getData(): Model {
    return this._data;
  }

  // the ship

  getShipPart(type: number): ShipPart | undefined {
    return this._data.getShipPart(type);
  }

  /**
   * One piece of either good is enough here, whereas the harvest red point waits for a certain
   * share of pearls.
   */
  get checkCanHarvest(): boolean {
    return this._data.curStoreWoods > 0 || this._data.curStorePearls > 0;
  }

  reqShipInfo(): void {
    this.send(new wire.ReqWarshipMsg());
  }
  reqUpgradeShipPart(type: number): void {
    this.send(new wire.ReqShipPartMsg({ type }));
  }
  reqCurResources(): void {
    this.send(new wire.ReqCurResourcesMsg());
  }
  reqGetResources(): void {
    this.send(new wire.ReqGetResourcesMsg());
    // The store is asked for again at once, because its reply is what brings the new amounts into
    // the model.
    this.reqCurResources();
  }

  /**
   * Raises a part to a level and carries its effect into the model. An unknown part is ignored,
   * and one without table data for its level has no effect to apply.
   */
  updateShipPartLevel(part: ShipPart | undefined, level: number): void {
    part?.updateLevel(level);
    if (part?.info) applyPartEffect(this._data, part.info);
  }

  private onResShipInfo({ warship }: wire.ResWarshipMsg): void {
    for (const { type, lv } of warship.parts) this.updateShipPartLevel(this.getShipPart(type), lv);
    // Comes after the levels, since a larger store or a better output moves the mark for
    // collecting.
    this.checkHarvest();
    this._data.raise(Model.MSG_UPDATE_SHIP_INFO);
  }

  /**
   * The same steps as for the whole ship, for one part, with the message passed on to the views.
   */
  private onResShipPart(message: wire.ResShipPartMsg): void {
    this.updateShipPartLevel(this.getShipPart(message.shipPart.type), message.shipPart.lv);
    this.checkHarvest();
    this._data.raise(Model.MSG_UPDATE_SHIP_PART, message);
  }

  private onResCurResources(message: wire.ResCurResourcesMsg): void {
    const model = this._data;
    const [woods = 0, pearls = 0] = message.resBean.resources;
    // Unchanged amounts raise no event, so the views aren't redrawn for nothing.
    if (woods !== model.curStoreWoods || pearls !== model.curStorePearls) {
      [model.curStoreWoods, model.curStorePearls] = [woods, pearls];
      model.raise(Model.MSG_UPDATE_RESOURCE, message);
    }
    // Runs even when nothing changed: the timer that led to this request is spent, and a store
    // still short of the mark needs a new one.
    this.checkHarvest();
  }

  /** Follows the store and the parts of the ship. */
  private checkHarvest(): void {
    const model = this._data;
    const { curStorePearls: pearls } = model;
    // The mark is a share of the pearl store: with room for 100 and a `redDot` of 5000 it lies at
    // 50. Woods play no part.
    const worthCollecting = (model.maxStorePearls * SailRobProtoMgr.Instance.redDot) / WHOLE;
    model.setRedPointFlag('hasHarvestRp', pearls >= worthCollecting);
    // The output counts per minute: from 20 pearls to 50 at 10 each takes 3. Rounding up avoids
    // asking too early.
    const minutes = Math.ceil((worthCollecting - pearls) / model.pearlProduce.unitOutput);
    // At or above the mark the result isn't positive, and without output it is infinite or not a
    // number; in these cases no timer is set.
    if (minutes > 0 && minutes < Infinity) clock.once(minutes * MINUTE, this, this.reqCurResources);
  }

  /** The node listens for the parts, which are made anew with every account. */
  private watchParts(): void {
    // Read at the time of each message, so the listeners don't hold on to the parts of a former
    // account.
    const parts = () => this._data.shipParts.values();
    this.onQuietly(ResCurrencyChangeMsg, ({ currencyId }) => {
      // Only parts that cost the changed currency can have become affordable or too dear.
      for (const part of parts()) if (part.costParams.has(currencyId)) part.checkLvUp();
    });
    this.onQuietly(ResMyPlayerInfoMsg, () => {
      for (const part of parts()) {
        part.checkLvUp();
        part.setCheckValue(false);
      }
    });
    this.onQuietly(
      ResDecomposeGodMsg,
      ResEditGodTroopMsg,
      ResEditGodTroopGroupMsg,
      ResGodTroopInfosMsg,
      () => {
        // Decomposing a god or editing troops can change who is on the sail's team, so it is
        // checked after each of these messages.
        const sail = this.getShipPart(EShipPartType.SAIL);
        if (sail instanceof SailPart) sail.checkTeam();
      },
    );
  }

  // the sea

  getSailEvent(eventId: number): SailEvent | undefined {
    return this._data.sailEvents.find(({ id }) => id === eventId);
  }

  /**
   * The player's id is part of the key, so that accounts on one device don't overwrite each
   * other's places.
   */
  getSlotKey(): string {
    return `sailEventSlots_${services.data.CharactorInfo.personId}`;
  }

  reqSailEvents(): void {
    this.send(new wire.ReqUWEventsMsg());
  }

  /** Opens a box, takes a beaten boss's reward, asks for a ship's preview or for the fight with a boss. */
  reqDoEvent<C extends MessageClass>(
    eId: number,
    caller?: object,
    callback?: (reply: InstanceType<C>) => void,
    ...replies: C[]
  ): void {
    // With a callback the reply classes must be given too, as they tell which answer to wait for;
    // without one the request is simply sent.
    const request = new wire.ReqUWEventMsg({ eId });
    if (callback) askServer(caller ?? this, request, replies, callback);
    else this.send(request);
  }

  /** Starting it while it runs changes nothing. */
  startTimer(): void {
    if (!clock.has(this, this.onTick)) clock.loop(SECOND, this, this.onTick);
    // The first tick comes at once, otherwise the views would show old countdowns for a second.
    this.onTick();
  }

  stopTimer(): void {
    clock.clear(this, this.onTick);
  }

  updateEventsPos(): void {
    placeEvents(this._data, this.getSlotKey());
  }

  /**
   * Refreshes the countdowns and asks for new events at the moment the sea's own countdown runs
   * out.
   */
  private onTick(): void {
    const model = this._data;
    // Must be read before the update. Going from 1 to 0 sends the request, while staying at 0 on
    // later ticks doesn't send it again.
    const wasWaiting = model.cdEventRefresh > 0;
    this.updateRefreshCD();
    this.updateEventCD();
    model.raise(Model.MSG_UPDATE_TIMER);
    if (wasWaiting && !model.cdEventRefresh) this.reqSailEvents();
  }

  private updateRefreshCD(): void {
    this._data.cdEventRefresh = secondsUntil(this._data.eventRefreshTime);
  }

  /** Only ships have a time of their own: all else stays until the refresh. */
  private updateEventCD(): void {
    for (const event of this._data.sailEvents) {
      const { info } = event;
      // False for boxes and bosses, and 0 for a ship without an end of its own; both fall back to
      // the refresh time below.
      const ownEnd = info instanceof wire.WarshipFacadeBean && Number(info.expireTime);
      event.cdExpire = secondsUntil(ownEnd || this._data.eventRefreshTime);
    }
  }

  /**
   * The red point stands while at least one box on the sea is unopened.
   */
  private checkBoxEvent(): void {
    const isClosedBox = ({ info }: SailEvent) => info instanceof wire.BoxBean && !info.openFlg;
    this._data.setRedPointFlag('hasBoxReword', this._data.sailEvents.some(isClosedBox));
  }

  /**
   * Brings all that depends on the list of events up to date, and must therefore follow each
   * change of it.
   */
  private settleEvents(): void {
    if (this._data.sailEvents.length) this.updateEventsPos();
    else this._data.eventSlots.fill(null);
    this.checkBoxEvent();
    this.updateEventCD();
  }

  /** An event that is known stays the same object: dialogs hold it. */
  private onResSailEvents(message: wire.ResUWEventsMsg): void {
    const model = this._data;
    // Set before the events are settled, because `placeEvents` reads it to decide whether places
    // of absent events may be forgotten.
    model.setRedPointFlag('isEventRefreshed', message.flashflg === 1);
    model.eventRefreshTime = Number(message.flashTime);
    this.updateRefreshCD();
    // The old list is still in place while this runs, so known ids are found in it. Events that
    // the message doesn't name drop out.
    model.sailEvents = message.uwevents.map(record =>
      (this.getSailEvent(record.eId) ?? new SailEvent()).init(record),
    );
    this.settleEvents();
    model.raise(Model.MSG_INIT_SAIL_EVTS, message);
  }

  /**
   * Needs nothing but the time, so the refresh message below can be handed to it as well.
   */
  private onNextEevntFlashTime({ flashTime }: { flashTime: bigint }): void {
    this._data.eventRefreshTime = Number(flashTime);
    this.updateRefreshCD();
    this._data.raise(Model.MSG_UPDATE_REFRESH_TIME);
  }

  private onResUWEventsFlash(message: wire.ResUWEventsFlashMsg): void {
    this._data.setRedPointFlag('isEventRefreshed', message.flashflg === 1);
    this.onNextEevntFlashTime(message);
    // Before the main view has been opened, only the flag and the time are kept and no events are
    // fetched.
    if (this._data.hasOpenedMainUI) this.reqSailEvents();
  }

  /**
   * Applies additions, removals and changes to the list, settles the events and only then tells
   * the views, which thus find slots and countdowns ready.
   */
  private onResSailEventsChange(message: wire.ResUWEventsChangeMsg): void {
    const model = this._data;
    const { flg, ids, uwevents } = message;
    if (flg === EventChange.removed)
      model.sailEvents = model.sailEvents.filter(({ id }) => !ids.includes(id));
    else
      for (const record of uwevents) {
        const known = this.getSailEvent(record.eId);
        // An added event that is already known is updated, not doubled. A changed one that isn't
        // known is ignored.
        if (known) known.init(record);
        else if (flg === EventChange.added) model.sailEvents.push(new SailEvent().init(record));
      }
    this.settleEvents();
    if (flg === EventChange.added) model.raise(Model.MSG_ADD_SAIL_EVTS, message);
    else
      model.raise(
        flg === EventChange.removed ? Model.MSG_DEL_SAIL_EVTS : Model.MSG_UPDATE_SAIL_EVTS,
        message,
      );
  }

  /**
   * Keeps the latest answer whatever its kind, which is stored as `type`. Missing amounts become
   * 0. No event is raised, so a view must wait for the message itself.
   */
  private onResWarInfo({ flg, warInfoBean }: wire.ResWarInfoMsg): void {
    const [woods = 0, pearls = 0] = warInfoBean.resources.resources;
    this._data.robPreview = { type: flg, woods, pearls, defGods: warInfoBean.groupInfo };
  }

  // the treasure map

  getTreasureInfo(): wire.UWTreasureBean | undefined {
    return this.treasure;
  }

  reqTreasureInfo(): void {
    this.send(new wire.ReqUWGetTreasureInfoMsg());
  }
  /** Cells count from 1. */
  reqTurnTreasure(pos: number, callback: (reply: wire.ResUWTurnTreasureMsg) => void): void {
    this.ask(new wire.ReqUWTurnTreasureMsg({ pos }), wire.ResUWTurnTreasureMsg, callback);
  }
  /**
   * Asks for the map again after the reward, so that the model of it follows what the server then
   * holds.
   */
  reqTreasureReward(): void {
    this.send(new wire.ReqUWTreasureRewardMsg());
    this.reqTreasureInfo();
  }

  private onResTreasureInfo({ treasure }: wire.ResUWGetTreasureInfoMsg): void {
    this.treasure = treasure;
    this._data.raise(Model.MSG_UPDATE_TREASURE_INFO);
  }

  private onResTurnTreasure(message: wire.ResUWTurnTreasureMsg): void {
    const { treasure } = this;
    const { posInfo } = message;
    // The turned cell replaces its former entry and moves to the end, so cells must be found by
    // `pos`, not by index. Before the map is known only the event is raised.
    if (treasure)
      treasure.posInfos = [...treasure.posInfos.filter(({ pos }) => pos !== posInfo.pos), posInfo];
    this._data.raise(Model.MSG_UPDATE_TREASURE_PIECE, message);
  }

  // reports

  /** Begins with the newest again, which the player has then seen. */
  openReports(): void {
    // These values must be reset before the request, which takes its starting point from the page
    // and is not sent at all once the end is reached.
    Object.assign(this._data, { reportPage: 1, reportEnd: false, hasOpenedRecordUI: true });
    this._data.setRedPointFlag('hasNewRecord', false);
    this.reqRobReports();
  }

  /** The next page, if there is one. */
  reqRobReports(): void {
    const { reportPage, reportSpan: cnt, reportEnd } = this._data;
    // Pages count from 1: with a span of 10, page 1 starts at 0 and page 3 at 20.
    if (!reportEnd) this.send(new wire.ReqUWReportsMsg({ from: (reportPage - 1) * cnt, cnt }));
  }

  private onResRobReports({ from, reports }: wire.ResUWReportsMsg): void {
    const model = this._data;
    // Whoever was attacked since the last page finds its end on this one, too.
    const all = [...model.robReports.slice(0, from), ...reports];
    // The map keeps a report's first position but its latest content. Reports 3, 2 followed by 2,
    // 1 become 3, 2, 1. A page from 0 replaces the whole list.
    model.robReports = [...new Map(all.map(report => [report.reportId, report])).values()];
    // Points at the page after this one: with a span of 10, a reply from 20 was page 3 and gives
    // 4.
    model.reportPage = Math.floor(from / model.reportSpan) + 2;
    // A page that isn't full is the last. If the last one happens to be full, one more request
    // brings an empty page and ends it.
    model.reportEnd = reports.length < model.reportSpan;
    model.raise(Model.MSG_UPDATE_ROB_REPORT);
  }

  /**
   * Sets the mark that `openReports` clears; the report itself is fetched only with the list.
   */
  private onResNewRevengeReport(message: wire.ResNewRableReportMsg): void {
    this._data.setRedPointFlag('hasNewRecord', true);
    this._data.raise(Model.MSG_NEW_REVENGE_REPORT, message);
  }

  // tasks

  reqGetTaskInfo(): void {
    this.send(new wire.ReqUWGetTaskInfoMsg());
  }
  reqGetTaskReward(taskId: number): void {
    this.send(new wire.ReqUWGetTaskRewardMsg({ taskId }));
  }

  /**
   * One task for each row of the table, with no progress until the server tells.
   */
  private initTaskList(): void {
    this._data.taskList = q_voyage_award.values().map(row => new SailTaskInfo().init(row));
  }

  private onResGetTaskInfo(message: wire.ResUWGetTaskInfoMsg): void {
    // Progress is counted by type, so tasks with different totals can share one value.
    const counts = new Map(message.taskTypeValues.map(({ taskType, value }) => [taskType, value]));
    for (const task of this._data.taskList) {
      // A count of 7 towards a total of 5 shows as 5, and a type the server doesn't mention counts
      // as 0.
      task.progress = Math.min(counts.get(task.info?.q_type ?? 0) ?? 0, task.total);
      // The full answer sets the state both ways, so a task that is no longer listed as done is
      // open again.
      task.state = message.doneTasks.includes(task.id) ? TaskState.rewarded : TaskState.open;
    }
    this.tellTasks(message);
  }

  private onResGetTaskReward(message: wire.ResUWGetTaskRewardMsg): void {
    // Here tasks are only ever marked as rewarded; their progress and the state of the others
    // stay.
    for (const task of this._data.taskList)
      if (message.doneTasks.includes(task.id)) task.state = TaskState.rewarded;
    this.tellTasks(message);
  }

  private tellTasks(message: object): void {
    const model = this._data;
    // Must follow the change of states: a task is ready when it is complete but not yet rewarded.
    model.taskIds = model.taskList.filter(task => task.isReady).map(({ id }) => id);
    model.raise(Model.MSG_UPDATE_TASKS, message);
    model.setRedPointFlag('taskHasRp', model.taskIds.length > 0);
  }

  // the server's red points

  getRedPoint(kind: number): boolean {
    return this._data.redPointInfo.some(({ type, num }) => type === kind && num > 0);
  }

  reqPanelInfo(): void {
    this.send(new wire.ReqUWPanelInfoMsg());
  }

  private onResUpdateInsideRedPoint({ redPointInfo }: wire.ResUWUpdateInsideRedPointMsg): void {
    // This message tells only some kinds. Entries of the kinds it names are replaced, the others
    // are kept.
    const kept = this._data.redPointInfo.filter(old => !redPointInfo.some(({ type }) => type === old.type));
    this.onResPanelInfo({ redPointInfo: [...kept, ...redPointInfo] });
  }

  /**
   * Replaces the whole list, so a partial update has to be merged before it comes here.
   */
  private onResPanelInfo({ redPointInfo }: { redPointInfo: wire.UWRedPointBean[] }): void {
    this._data.redPointInfo = redPointInfo;
    this._data.raise(Model.MSG_UPDATE_REDPOINT);
  }
}
