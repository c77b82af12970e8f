import { closeAll, closeDialogByType } from '../../core/dialogs';
import { fights } from '../../core/fights';
import { DialogWindowType } from '../../framework/dialogTypes';
import { Message } from '../../framework/message';
import { MsgDispatcher } from '../../framework/msgDispatcher';
import { ofPlayer } from '../../framework/ofPlayer';
import { services } from '../../framework/services';
import { fetchReplay } from '../replays/fetchRecord';
import type { ReplayArguments } from '../replays/replayArguments';
import type { ReplayObject } from '../replays/replayObject';
import { WarTeamMsg } from '../troops/warTeamMsg';

/** A fight of the server that has been watched, skipped, or can't be shown. */
export interface Watched<Context> {
  recordId: string;
  /** Nothing for a fight whose record wasn't played. */
  record?: ReplayObject;
  context: Context;
}

/** What a mode does its own way. The context is what it must know of one fight: the enemy, the end panel, a report. */
export interface ReplayMode<Context> {
  /** Hands the arguments to the mode's replay entry of `fights.handler`. */
  play(handler: NonNullable<typeof fights.handler>, args: ReplayArguments, context: Context): void;
  /** Both are true for a report, as a rule. */
  flags(context: Context): Pick<ReplayArguments, 'showsLoading' | 'canLeave'>;
  /** Opens the result window. The replay is deleted when that closes. */
  showResult(watched: Watched<Context>): void;
  /** Opens the statistics, to which a replay leads back that was started there. */
  showStatistics?(watched: Watched<Context>, onHidden: () => void): void;
}

/** The fight whose result was shown last. */
const shown = ofPlayer<{ recordId?: string; playAgain?: () => void }>({});

/** Plays this fight again, if its result is the one that was shown last. */
export const playAgain = (recordId: string) => (recordId === shown.recordId ? shown.playAgain : undefined);

/** The road from a record's id to the result window, on which it ends whatever becomes of the record. */
export class ReplayRoad<Context> {
  /** The download node forgets its records when the player leaves the arenas; these stay until he changes his account. */
  readonly cachedRecord = new Map<string, ReplayObject>();
  /** The replay that was asked for last, as long as its record is on its way. */
  private awaited?: object;

  constructor(private readonly mode: ReplayMode<Context>) {
    // Another server may name another fight by the same id.
    ofPlayer(this);
  }

  /** After a fight of the server: its replay, or its result at once if it is skipped or has no record. */
  showFight(recordId: string | undefined, context: Context, isSkipped: boolean): void {
    if (recordId && !isSkipped) this.PlayVideoRecord(recordId, context);
    else this.onPlayVideoFinish(recordId ?? '', undefined, context);
  }

  PlayVideoRecord(recordId: string, context: Context, fromStatistics = false): void {
    clearResults();
    this.load(recordId, record => {
      if (record) this.onPlayFightVideo(recordId, record, context, fromStatistics);
      else this.onPlayVideoFinish(recordId, undefined, context);
    });
  }

  /** From the cache at once, else from the store. Of two calls in a row only the later is answered. */
  load(recordId: string, done: (record?: ReplayObject) => void): void {
    const asking = (this.awaited = {});
    const take = (id: string, record?: ReplayObject) => {
      if (id === recordId && this.awaited === asking) done(record);
    };
    const cached = this.cachedRecord.get(recordId);
    if (cached) take(recordId, cached);
    else fetchReplay(recordId, take);
  }

  onPlayFightVideo(recordId: string, record: ReplayObject, context: Context, fromStatistics = false): void {
    const onFinish = () => this.onPlayVideoFinish(recordId, record, context, fromStatistics);
    const args = { replay: record, onFinish, onLoaded: closeAll, ...this.mode.flags(context) };
    this.cachedRecord.set(recordId, record);
    if (fights.handler) this.mode.play(fights.handler, args, context);
    else onFinish();
  }

  onPlayVideoFinish(
    recordId: string,
    record: ReplayObject | undefined,
    context: Context,
    fromStatistics = false,
  ): void {
    WarTeamMsg.Instance.closeFormation();
    Object.assign(shown, { recordId, playAgain: () => this.PlayVideoRecord(recordId, context, true) });
    const watched = { recordId, record, context };
    const showResult = () => this.mode.showResult(watched);
    if (fromStatistics && this.mode.showStatistics) this.mode.showStatistics(watched, showResult);
    else showResult();
  }
}

/** Makes way for a replay: the windows of the last result close, and the fight behind them ends. */
export function clearResults(): void {
  services.uiSystem.leaveResults();
  closeDialogByType(DialogWindowType.WarResultHurtRcdWind);
  closeDialogByType(DialogWindowType.WarResultCmd);
  MsgDispatcher.Instance.sendEvent(Message.Copy_Reward_Panel_Close);
}
