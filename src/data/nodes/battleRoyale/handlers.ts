/*
 * Connects the battle royale's network messages with its model and with the events and tips that
 * follow from them. `init` registers the listeners; most hand their message straight to the model,
 * and where an event belongs to it, that is sent afterwards, so that listeners find the new state.
 * Answers to the player's own orders are checked against tables of refusals. A change of stage has
 * the longest path: it clears what is outdated, asks for fresh data, stores the stage, and only
 * then prompts the player and tells the screens.
 */
import { whereabouts } from '../../../core/whereabouts';
import { H5Console } from '../../../framework/h5Console';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { PageUIType } from '../../../framework/pageUIType';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { clock } from '../../../platform/clock';
import * as wire from '../../../protocol/battleRoyale';
import { CastleState, parseNumbers, Stage } from '../../config/battleRoyale/rules';
import { q_battleroyale_stage } from '../../config/battleRoyale/tables';
import { funcHasOpen } from '../../config/qFuncopenProtoManger';
import type { BattleRoyaleDataNode } from './battleRoyaleDataNode';
import { BATTLE_ROYALE } from './battleRoyaleInfo';
import { MapEvent } from './mapEvent';

/**
 * The state of an answer whose order was carried out. It has no entry in the tables of refusals.
 */
const DONE = 0;
const TEAM_TIP_DELAY = 1000;
/** Who is shown the tip of a stage. */
const TipFor = { everybody: 0, standing: 1 };
/** Why the server has refused, by the answer's state. */
type Refusals = Readonly<Record<number, string>>;
const foundingRefusals: Refusals = {
  1: '205202',
  2: '205070',
  3: '205069',
  4: '205205',
  5: '205068',
  6: '205502',
};
/**
 * The three tables cannot be merged, as the same state means something else in each: 2 leads to
 * 205070 after a founding, but to 205056 after an order to a troop.
 */
const orderRefusals: Refusals = {
  1: '205202',
  2: '205056',
  3: '205069',
  4: '207003',
  5: 'royaleTooLate',
  6: '205068',
  7: '205216',
};
const moveRefusals: Refusals = {
  1: '205202',
  2: '205203',
  3: '205204',
  4: '205205',
  5: '205206',
  6: '205207',
  7: '205208',
  8: '205209',
  9: '205210',
};

/** Takes the answers and notices of the battle royale into the model, before any screen hears of them. */
export class BattleRoyaleDataRes {
  constructor(private readonly node: BattleRoyaleDataNode) {}

  /**
   * Registers each listener once per call, so it is meant to run once for a node.
   */
  init(): void {
    const data = this.node.getData();
    this.on(wire.ResBRSeasonInfoMsg, message => {
      // Must run before the season is stored, because it compares the message with the stage held
      // so far.
      this.announceMissed(message.season);
      data.setSeason(message);
    });
    this.on(wire.ResBRRankMsg, message => data.setRank(message));
    this.on(wire.ResBRViewMsg, message => data.setMapInfo(message));
    this.on(wire.NotifyBRViewBeanChangeMsg, message => data.updateMapInfo(message));
    this.on(wire.ResBRMyCastleInfoMsg, message => data.setMyCastle(message));
    this.on(wire.NotifyBRCastleInfoChangeMsg, message => data.updateMyCastle(message));
    this.on(wire.ResBREnterMap2PlayMsg, ({ state }) => this.onFounded(state));
    this.on(wire.ResAttackWarningMsg, message => data.setAttackwarnings(message));
    this.on(wire.NotifyAttackWarningMsg, message => data.updateAttackwarnings(message));
    this.on(wire.ResBRTroopOptMsg, message => {
      data.updateTroopState(message);
      tellRefusal(orderRefusals, message.state);
    });
    this.on(wire.ResBRRecordsMsg, message => data.setRecords(message));
    this.on(wire.NotifyBRRecordAddMsg, message => {
      // The model takes the records in first; the events below then go out one by one, also for a
      // record that was already known.
      data.updateRecords(message);
      for (const record of message.records)
        MsgDispatcher.Instance.sendEvent(MapEvent.SYNC_FIGHT_RECORD, record);
    });
    this.on(wire.NotifyBRStageMsg, message => this.onNotifyBRStageMsg(message));
    this.on(wire.ResBRMoveCityMsg, ({ state }) => this.onMoved(state));
    this.on(wire.ResBRViewObjDetailMsg, ({ viewObjId, detial }) =>
      data.mapInfo.setViewMineDetail(viewObjId, detial),
    );
    this.on(wire.NotifyBeenEliminateMsg, message => this.onNotifyBeenEliminateMsg(message));
    this.on(wire.NotifyTopOneMsg, message => data.setResult(message));
    this.on(wire.NotifyFightResultMsg, message =>
      MsgDispatcher.Instance.sendEvent(MapEvent.SYNC_FIGHT_RESULT, message),
    );
    const hub = MsgDispatcher.Instance;
    // The guide's messages are registered directly and so pass without the log line that `on`
    // writes.
    hub.addNetListen(this, message => data.guide.setData(message), wire.ResBRGuideInfoMsg);
    hub.addNetListen(this, message => data.guide.updateData(message), wire.ResBRGuideInfoChangeMsg);
  }

  private on<M extends object>(type: new () => M, handle: (message: M) => void): void {
    // The hub hands over a plain object. The class given at registration decides what it is, which
    // is why the cast holds.
    const follow = (message: object) => {
      H5Console.log(`Battle royale: ${type.name}`);
      handle(message as M);
    };
    MsgDispatcher.Instance.addNetListen(this, follow, type);
  }

  private onFounded(state: number): void {
    tellRefusal(foundingRefusals, state);
    // Nothing else tells whether the castle stands now.
    this.node.getReq().reqBRMyCastleInfo();
    if (state !== DONE) return;
    MsgDispatcher.Instance.sendEvent(MapEvent.CREATE_CITY);
    const isOnMap = () => whereabouts() === PageUIType.battleRoyale;
    // The page is looked up when the delay is over, not now, since the player may have left the
    // map in the meantime.
    clock.once(TEAM_TIP_DELAY, this, () => isOnMap() && services.windows.editorFightTeamTips());
    MsgDispatcher.Instance.sendEvent(MapEvent.RESET_GUIDE_CHECK);
  }

  private onMoved(state: number): void {
    tellRefusal(moveRefusals, state);
    // The model is not changed here; the answer only lets the tutorial look again at where the
    // player stands.
    if (state === DONE) MsgDispatcher.Instance.sendEvent(MapEvent.RESET_GUIDE_CHECK);
  }

  /** A stage that began during a lost connection shows by the season alone. */
  private announceMissed({ stageMId, startTime }: wire.BRSeasonBean): void {
    const known = this.node.getData().season.getStageId();
    // The first season after the login finds no known stage and announces nothing. If stage 3 was
    // known and the season says 5, a notice for 5 alone goes out. Once that is stored, the answer
    // to a renewed request finds the same stage, and the exchange ends.
    if (known === Stage.unknown || known === stageMId) return;
    const notice = new wire.NotifyBRStageMsg({ stageMId, startTime });
    // Dispatched like a message from the server, so that all listeners to the notice hear of it,
    // not just this class.
    MsgDispatcher.Instance.dispatchNet(wire.NotifyBRStageMsg.id, notice);
  }

  private onNotifyBRStageMsg(notice: wire.NotifyBRStageMsg): void {
    const { stageMId, startTime } = notice;
    const [data, req] = [this.node.getData(), this.node.getReq()];
    H5Console.log(`Battle royale: stage ${stageMId}`);
    if (stageMId === Stage.announced) this.forgetNewRecords();
    if (stageMId === Stage.opening) {
      // Done before anything below reads the castle, so the last season's castle no longer counts
      // as standing.
      data.forgetSeason();
      req.reqBRGuideInfo();
    }
    // A start time that differs from the held one means that the season's data is outdated. The
    // comparison needs the model as it was before the notice.
    if (startTime !== data.season.getStartTime() || stageMId === Stage.announced) req.reqBRRSeason();
    // Read before the stage is stored, because the check after it looks for the step from not
    // playing to playing.
    const wasPlaying = data.season.isStageBegin;
    data.setSeasonStage(notice);
    // A map that opened early knows no castles, and the player as out. It is asked for again.
    if (!wasPlaying && data.season.isStageBegin) data.clearData();

    const row = q_battleroyale_stage.get(stageMId);
    // A stage without a row stays stored, but brings neither prompts nor the event at the end.
    if (!row) return;
    const stands = data.myCastle.getState() === CastleState.standing;
    // the first one invites everybody who may come; elsewhere the others would only disturb
    const isInvited = !wasPlaying && funcHasOpen(BATTLE_ROYALE);
    const isConcerned = stands || isInvited || whereabouts() === PageUIType.battleRoyale;
    if (row.q_log > 0 && isConcerned) services.showPrompt(row.q_log);
    // The first number says who is meant, the second which prompt is shown. A pair of 1 and 500
    // shows prompt 500 only to players whose castle stands, 0 and 500 shows it to everybody.
    // Without a second number there is no tip.
    const [whom, tip] = parseNumbers(row.q_tips);
    if (tip !== undefined && (whom === TipFor.everybody || (whom === TipFor.standing && stands)))
      services.showPrompt(tip);
    MsgDispatcher.Instance.sendEvent(MapEvent.NEXT_STAGE, stageMId);
  }

  private onNotifyBeenEliminateMsg(notice: wire.NotifyBeenEliminateMsg): void {
    const data = this.node.getData();
    data.setOutFlg(notice);
    // From here on `setMyCastle` no longer finds a standing castle, so the next castle answer does
    // not note the same fall again.
    data.myCastle.setState(CastleState.out);
    this.forgetNewRecords();
  }

  /**
   * Removes only the marks of new records. The records themselves stay readable.
   */
  private forgetNewRecords(): void {
    this.node.getData().setFightRecordRp(false);
    this.node.getData().clearNewRecordIds();
  }
}

function tellRefusal(refusals: Refusals, state: number): void {
  // States without an entry, success among them, pass silently.
  if (state in refusals) services.floatTip(lang(refusals[state]));
}
