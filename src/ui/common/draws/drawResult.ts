import { DialogWindowType } from '../../../framework/dialogTypes';
import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { services } from '../../../framework/services';
import { clock } from '../../../platform/clock';
import { ReqDrawMsg, type ReqUsePowerMsg, ResDrawResultMsg } from '../../../protocol/luckyDraw';
import { openDialog } from '../../framework/openDialog';
import { ReplyGuard } from '../../framework/replyGuard';

// The way from a press to the window with the results. It belongs to no screen, so that a draw which was paid is shown
// wherever the player has gone meanwhile.

/** What the window of results takes as the `others` of its opening. */
export interface DrawSettings {
  /** The kind of draw. */
  type: number;
  /** 1 or 10; 0 for what can't be bought again. */
  count: number;
  /** Shows what was gained elsewhere, in batches. */
  simulate?: boolean;
  lastcount?: boolean;
  /** Of an activity's draw: its price, and what the opener needs to draw again. */
  limitCost?: readonly [itemId: number, count: number];
  limitReq?: readonly unknown[];
  /** Reveals the best result, and all others with it. */
  skipAll?: boolean;
  /** The window calls it when all results lie open. */
  onRevealed?: () => void;
}

type DrawAgain = (type: number) => void;

interface Asked {
  /** A draw for power doesn't know its kind. */
  type?: number;
  drawAgain?: DrawAgain;
  onShown?: () => void;
  /** Of an activity's draw; without an answer it was the last one. */
  nextDraw?: () => NextDraw | undefined;
}

/** What the window needs to offer an activity's draw once more. */
export interface NextDraw extends Required<Pick<DrawSettings, 'limitCost' | 'limitReq'>> {
  drawAgain(): void;
}

interface Show {
  limits?: Partial<DrawSettings>;
  result: ResDrawResultMsg;
  drawAgain?: DrawAgain;
  skipAll?: boolean;
}

/** The kind under which the window shows the draws of activities. */
const ACTIVITY_DRAW = 3;
const LOOK_AGAIN = 100;
const owner = {};
const guard = new ReplyGuard();
let asked: Asked[] = [];
/** Results that wait for the window. */
let waiting: Show[] = [];
let revealing: Show | undefined;

/** Draws, unless a draw is on its way, and shows the result. Without `drawAgain` the window offers no further one. */
export function sendDraw(
  request: ReqDrawMsg | ReqUsePowerMsg,
  drawAgain?: DrawAgain,
  onShown?: () => void,
): void {
  const type = request instanceof ReqDrawMsg ? request.type : undefined;
  ask({ type, drawAgain, onShown }, () => services.data.JiTanData.reqDraw(request));
}

/** The same for a draw that `send` asks of an activity. */
export function sendActivityDraw(send: () => void, nextDraw: () => NextDraw | undefined): void {
  ask({ nextDraw }, send);
}

function ask(draw: Asked, send: () => void): void {
  if (guard.waits) return;
  guard.begin();
  const hub = MsgDispatcher.Instance;
  hub.removeNetListen(owner, onResult);
  hub.addNetListen(owner, onResult as (message: object) => void, ResDrawResultMsg);
  asked.push(draw);
  send();
}

export function openDrawResult(result: ResDrawResultMsg, drawAgain?: DrawAgain): void {
  showInTurn({ result, drawAgain });
}

function showInTurn(show: Show): void {
  if (revealing) showLater(show);
  else open(show);
}

function onResult(result: ResDrawResultMsg): void {
  // A refused draw has no reply and stays in the list: the newest that fits is meant.
  const at = asked.findLastIndex(({ type = result.type }) => type === result.type);
  if (at < 0) return;
  const [{ drawAgain, onShown, nextDraw }] = asked.splice(at, 1);
  guard.end();
  if (nextDraw) openActivityResult(result, nextDraw());
  else openDrawResult(result, drawAgain);
  onShown?.();
}

/** Also when the activity has ended meanwhile: the player has paid. */
function openActivityResult(result: ResDrawResultMsg, next: Partial<NextDraw> = {}): void {
  const { drawAgain, ...limits } = next;
  showInTurn({ result, drawAgain, limits: { ...limits, type: ACTIVITY_DRAW } });
}

function open(show: Show): void {
  const { result, drawAgain, skipAll } = show;
  if (!result.rollItems.length) return;
  revealing = show;
  const onRevealed = () => {
    if (revealing === show) revealing = undefined;
  };
  const others: DrawSettings = {
    type: result.type,
    count: drawAgain ? result.count : 0,
    skipAll,
    onRevealed,
    ...show.limits,
  };
  openDialog(DialogWindowType.DrawResultDlg, result.rollItems, {
    bgType: 3,
    bgAlpha: 0.95,
    scaleTween: false,
    hasD3effect: true,
    others,
    callback: drawAgain ?? null,
    forceRunHandler: true,
    hideHandler: () => {
      // Closed in the middle of the show: all of it comes once more, at one stroke.
      if (revealing === show && !skipAll) showLater({ ...show, skipAll: true });
      onRevealed();
    },
  });
}

function showLater(show: Show): void {
  waiting.push(show);
  clock.loop(LOOK_AGAIN, owner, showWaiting);
}

function showWaiting(): void {
  if (services.uiSystem.hasDialogOpening(DialogWindowType.DrawResultDlg)) return;
  const next = waiting.shift();
  if (next) open(next);
  else clock.clearAll(owner);
}

MsgDispatcher.Instance.addListener(Message.CHANGE_ACCOUNT, owner, () => {
  asked = [];
  waiting = [];
  revealing = undefined;
});
