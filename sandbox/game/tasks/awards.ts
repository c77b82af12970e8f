/*
 * Passes claims that come through the award script to the payer registered for their kind. A claim
 * of a kind without a payer is dropped unanswered.
 */
import { AWARD_SCRIPT } from '../../../src/data/nodes/tasks/taskData';
import { ReqCommonScriptMsgMsg } from '../../../src/protocol/commonScript';
import { on, type Turn } from '../handlers';

const payers = new Map<number, (turn: Turn, taskId: number) => void>();

/** Answers the claims of the tasks of a `TaskKind`. */
export function onAward(kind: number, pay: (turn: Turn, taskId: number) => void): void {
  // A second payer for the same kind replaces the first.
  payers.set(kind, pay);
}

on(ReqCommonScriptMsgMsg, (turn, { scriptId, scriptMethod, params: [kind, taskId] }) => {
  if (scriptId === AWARD_SCRIPT.id && scriptMethod === AWARD_SCRIPT.method)
    payers.get(Number(kind))?.(turn, Number(taskId));
});
