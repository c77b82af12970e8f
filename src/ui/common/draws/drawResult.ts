import { DialogWindowType } from '../../../framework/dialogTypes';
import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { services } from '../../../framework/services';
import { clock } from '../../../platform/clock';
import { type ReqDrawMsg, type ReqUsePowerMsg, ResDrawResultMsg } from '../../../protocol/luckyDraw';
import { openDialog } from '../../framework/openDialog';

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
/** Results that wait for the window. */
let waiting: Show[] = [];
let revealing: Show | undefined;

/** Draws, unless the same is on its way, and shows the result. Without `drawAgain` the window offers no further one. */
export function sendDraw(
  request: ReqDrawMsg | ReqUsePowerMsg,
  drawAgain?: DrawAgain,
  onShown?: () => void,
): void {
  services.data.JiTanData.reqDraw(request, result => {
    openDrawResult(result, drawAgain);
    onShown?.();
  });
}

/** The button of an activity that draws. */
interface DrawButton {
  activityId: bigint;
  missionIndex: number;
  ctrlIndex: number;
}

/** The same for the draw of an activity; `nextDraw` answers nothing when it was the last one. */
export function sendActivityDraw(
  { activityId, missionIndex, ctrlIndex }: DrawButton,
  nextDraw: () => NextDraw | undefined,
): void {
  const heard = (result: ResDrawResultMsg) => {
    openActivityResult(result, nextDraw());
  };
  const { ActivityNode } = services.data;
  ActivityNode.ReqMissionDo(activityId, missionIndex, ctrlIndex, 0, '', false, heard, ResDrawResultMsg);
}

export function openDrawResult(result: ResDrawResultMsg, drawAgain?: DrawAgain): void {
  showInTurn({ result, drawAgain });
}

function showInTurn(show: Show): void {
  if (revealing) showLater(show);
  else open(show);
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
  waiting = [];
  revealing = undefined;
});
