import { MsgDispatcher } from '../../framework/msgDispatcher';
import { GameUtils } from '../../framework/utils/gameUtils';
import { ReqHeartMsg, ResHeartMsg } from '../../protocol/connection';
import {
  ReqSetClientRoleParamMsg,
  ResClientRoleParamsMsg,
  ResMyPlayerInfoMsg,
  ResSetClientRoleParamStatusMsg,
} from '../../protocol/player';
import type { WireMessage } from '../../protocol/wire';

/** The parameter that stands in for heartbeats. No function of the game has such a number. */
const MARK = ReqHeartMsg.id;

/**
 * Tells when the server has answered all that it was asked so far: that is when it answers the heartbeat behind it.
 *
 * But a gate may answer heartbeats by itself, ahead of the server. So each login has the server keep a parameter, which
 * only it can answer, and sends a heartbeat behind that. If the heartbeat is answered first, parameters tell from then on.
 *
 * The parameter's value is a number that rises. The next login tells the last that has reached the server. Nobody may
 * believe that of a server that refuses some, or tells an older one than it has kept.
 */
export class AnswerMarks {
  private hasGate = false;
  /** The numbers that are on their way, in their order, and what runs with the answers. */
  private underway: { number: number; then: () => void }[] = [];
  private number = 0;
  /** The last number that the server says it has kept. */
  private kept = Infinity;

  /** `beat` sends a heartbeat, and runs what it is given with the answer. `onLogin` hears the last number of before. */
  constructor(
    private readonly beat: (then?: () => void) => void,
    private readonly onLogin: (number: number) => void,
  ) {}

  /** Another server may be without a gate. */
  forget(): void {
    this.hasGate = false;
    this.kept = Infinity;
  }

  /** After a login nothing comes that was asked before. */
  begin(): void {
    this.underway = [];
  }

  /** `then` runs when the server has answered all that was asked before. */
  send(then: () => void): void {
    this.beat(this.hasGate ? undefined : then);
    if (this.hasGate) this.sendNumber(then);
  }

  /** Goes ahead of what may be lost. Gives the number that the server gets, or 0 if it keeps none. */
  sendAhead(): number {
    return this.kept < Infinity ? this.sendNumber(() => {}) : 0;
  }

  /** `then` runs with the answer. The number rises also from one device of the player to the next. */
  private sendNumber(then: () => void): number {
    this.number = Math.max(this.number + 1, GameUtils.ServerTime);
    this.underway.push({ number: this.number, then });
    MsgDispatcher.Instance.sendNetData(new ReqSetClientRoleParamMsg({ key: MARK, value: `${this.number}` }));
    return this.number;
  }

  /** Whether the server tells with this that it has answered what was asked before. */
  isMark(message: object): boolean {
    return this.hasGate ? isParameter(message) : message instanceof ResHeartMsg;
  }

  hear(message: WireMessage): void {
    if (message instanceof ResMyPlayerInfoMsg) this.lookForGate();
    if (message instanceof ResClientRoleParamsMsg) {
      const last = Number(message.params.find(({ key }) => key === MARK)?.value);
      if (last >= this.kept) this.onLogin(last);
    }
    if (!isParameter(message)) return;
    const first = this.underway.shift();
    this.kept = first && message.status === 0 ? first.number : Infinity;
    first?.then();
  }

  private lookForGate(): void {
    let isOvertaken = false;
    this.sendNumber(() => {
      this.hasGate = isOvertaken;
    });
    this.beat(() => {
      isOvertaken = true;
    });
  }
}

const isParameter = (message: object): message is ResSetClientRoleParamStatusMsg =>
  message instanceof ResSetClientRoleParamStatusMsg && message.key === MARK;
