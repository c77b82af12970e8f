/*
 * Connects the server's messages about inner activities with the handler that holds their state,
 * and sends the player's requests. Each incoming message first changes the handler and only then
 * raises an event, so listeners that read the handler see the new state. The handler is one object
 * for the life of the node; starting again empties it instead of replacing it.
 */
import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import * as wire from '../../../protocol/innerActivities';
import type { WireMessage } from '../../../protocol/wire';
import { DataNode } from '../dataNode';
import { InnerActivityHandler } from './innerActivityHandler';

const { ADD_ACTIVITY_ID, UPDATE_ACTIVITY_INFO, CLOSE_ACTIVITY } = InnerActivityHandler;

/** The activities whose form is fixed, and whose rules stand in tables. */
export class InnerActivityDataNode extends DataNode {
  private readonly handler = new InnerActivityHandler();

  init(): void {
    // Drops the lists and records of an earlier run before new messages are listened for.
    this.handler.init();
    this.on(wire.ResInnerActivitiesInfoMsg, message => this._updateActivitiesInfo(message));
    this.on(wire.ResInnerActivityDetailInfoMsg, message => this._updateActivitieDetailInfo(message));
    this.on(wire.ResInnerActivitiesClosedMsg, message => this._updateActivitiesClosed(message));
    this.on(wire.ResInnerMissionInfoChangeMsg, message => this._updateMissionInfoChange(message));
    this.on(wire.ResInnerUpdateSimpleInfoMsg, message => this._updateSimpleInfo(message));
  }

  override getData(): InnerActivityHandler {
    return this.handler;
  }

  reqInnerActivityDetail(
    activityId: number,
    callback?: ((reply: wire.ResInnerActivityDetailInfoMsg) => void) | null,
  ): void {
    this.ask(
      new wire.ReqInnerGetActivityDetailsMsg({ activityId }),
      wire.ResInnerActivityDetailInfoMsg,
      callback,
      ({ detail }) => detail.activityId === activityId,
    );
  }

  reqInnerMissionDo(activityId: number, mId: number, missionType: number, aParamStr = ''): WireMessage {
    const request = new wire.ReqInnerMissionDoMsg({ activityId, mId, missionType, aParamStr });
    this.send(request);
    // The caller gets the very message that was sent.
    return request;
  }

  reqInnerOpenPanel(activityId: number): void {
    this.send(new wire.ReqInnerOpenPanelProcessMsg({ activityId }));
  }

  reqInnerClosePanel(activityId: number): void {
    this.send(new wire.ReqInnerClosePanelProcessMsg({ activityId }));
  }

  private _updateActivitiesInfo({ activityIds }: wire.ResInnerActivitiesInfoMsg): void {
    // The list replaces the old one as a whole; ids that it lacks are no longer open.
    this.handler.setActivityIds(activityIds);
    MsgDispatcher.Instance.sendEvent(ADD_ACTIVITY_ID);
  }

  private _updateActivitieDetailInfo(message: wire.ResInnerActivityDetailInfoMsg): void {
    this.handler.setActivityDetailInfo(message.detail);
    // Listeners get the whole message and, after it, the id, by which they can pass over other
    // activities.
    MsgDispatcher.Instance.sendEvent(UPDATE_ACTIVITY_INFO, message, message.detail.activityId);
    MsgDispatcher.Instance.sendEvent(Message.BuySourceData);
  }

  private _updateActivitiesClosed({ activityIds }: wire.ResInnerActivitiesClosedMsg): void {
    // Only the ids go. Details stay readable through the handler after closing.
    this.handler.delActivityIds(activityIds);
    MsgDispatcher.Instance.sendEvent(CLOSE_ACTIVITY);
  }

  private _updateMissionInfoChange(message: wire.ResInnerMissionInfoChangeMsg): void {
    // Without a detail for this activity the handler changes nothing, yet both events still go
    // out.
    this.handler.changeMissionInfo(message);
    MsgDispatcher.Instance.sendEvent(UPDATE_ACTIVITY_INFO, message, message.activityId);
    MsgDispatcher.Instance.sendEvent(Message.BuySourceData);
  }

  private _updateSimpleInfo(message: wire.ResInnerUpdateSimpleInfoMsg): void {
    // This alters just the activity's day, and unlike the detail and mission updates it raises no
    // BuySourceData.
    this.handler.setSimple(message.simpleInfo);
    MsgDispatcher.Instance.sendEvent(UPDATE_ACTIVITY_INFO, message, message.simpleInfo.activityId);
  }
}
