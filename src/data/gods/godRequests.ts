/*
 * Sends the player's wishes about his gods to the server, one message for each call. With a
 * callback, the request goes to `askServer` together with the class of the reply to wait for;
 * without one it goes straight to the dispatcher and nothing here waits. Locks, levels, breaches,
 * stars and runes go through `askAboutGod`, which also compares god ids, while transfers, troops
 * and bag room take a reply by its class alone. No state is kept: the instance only serves as the
 * owner that `askServer` is given.
 */
import { askServer } from '../../core/orders';
import { MsgDispatcher } from '../../framework/msgDispatcher';
import {
  ReqGodBackMsg,
  ReqGodHighTransferMsg,
  ReqGodTransferMsg,
  ReqSelectRuneMsg,
  ResGodBackMsg,
  ResGodTransferMsg,
  ResSelectRuneMsg,
  type RuneSelect,
} from '../../protocol/godArms';
import {
  type ConditionGod,
  ReqBuyGodBagMsg,
  ReqComposeGodMsg,
  ReqComposeUniversalGodMsg,
  ReqGodBreakMsg,
  ReqGodIntroduceOpenMsg,
  ReqGodLockMsg,
  ReqGodResetMsg,
  ReqGodUpLvlMsg,
  ReqGodUpToMaxLvMsg,
  ReqStarUpMsg,
  ResGodBreakChangeMsg,
  ResGodLevelChangeMsg,
  ResGodLockChangeMsg,
  ResGodPackMsg,
  ResGodStarChangeMsg,
} from '../../protocol/gods';
import {
  ReqEditPreGodTroopMsg,
  ReqEditPreGodTroopNameMsg,
  ReqRemovePreGodTroopMsg,
  ReqTopPreGodTroopMsg,
  ResEditPreGodTroopMsg,
  ResEditPreGodTroopNameMsg,
} from '../../protocol/troops';
import type { WireMessage } from '../../protocol/wire';

/**
 * Null and a left-out callback mean the same: the request is sent and no reply is awaited.
 */
export type Reply<M> = ((reply: M) => void) | null;

/** Sends a request. Its callback passes over what the server tells of other gods meanwhile. */
export function askAboutGod<M extends { godId: bigint }>(
  owner: object,
  request: WireMessage & { godId: bigint },
  reply: new () => M,
  callback?: Reply<M>,
): void {
  // The class of a reply doesn't say whose it is. If god 5n is asked about and a change of god 7n
  // arrives first, the comparison fails for 7n and the callback is kept for 5n.
  if (callback) askServer(owner, request, reply, callback, ({ godId }) => godId === request.godId);
  else send(request);
}

/**
 * Looks the dispatcher up at each call, not when the module loads.
 */
const send = (request: object) => MsgDispatcher.Instance.sendNetData(request);

/** What the player asks the server to do with his gods. A callback runs when the data has taken the reply in. */
export class GodRequests {
  /**
   * `islock` is the state that is wanted, 1 for locked, and not a toggle.
   */
  sendGodLock(godId: bigint, islock: 0 | 1, callback?: Reply<ResGodLockChangeMsg>): void {
    askAboutGod(this, new ReqGodLockMsg({ godId, islock }), ResGodLockChangeMsg, callback);
  }

  /**
   * Takes a model's number, not the id of an own god.
   */
  reqGodIntroduceOpen(godModelId: number): void {
    send(new ReqGodIntroduceOpenMsg({ godModelId }));
  }

  // growth

  sendGodUpLvlMsg(godId: bigint, levels: number, callback?: Reply<ResGodLevelChangeMsg>): void {
    askAboutGod(this, new ReqGodUpLvlMsg({ godId, level: levels }), ResGodLevelChangeMsg, callback);
  }

  /**
   * Names no number of levels. The reply is the same level change as for `sendGodUpLvlMsg`.
   */
  reqGodUpToMaxLv(godId: bigint, callback?: Reply<ResGodLevelChangeMsg>): void {
    askAboutGod(this, new ReqGodUpToMaxLvMsg({ godId }), ResGodLevelChangeMsg, callback);
  }

  sendGodBreakMsg(
    godId: bigint,
    needGodIds: bigint[],
    repItemCnt: number,
    callback?: Reply<ResGodBreakChangeMsg>,
  ): void {
    askAboutGod(this, new ReqGodBreakMsg({ godId, needGodIds, repItemCnt }), ResGodBreakChangeMsg, callback);
  }

  /**
   * Material goes as `ConditionGod` records here, where a breach takes bare ids.
   */
  SendGodUpStarMsg(
    godId: bigint,
    conditionGods: ConditionGod[],
    runeModelId: number,
    callback?: Reply<ResGodStarChangeMsg>,
  ): void {
    askAboutGod(this, new ReqStarUpMsg({ godId, conditionGods, runeModelId }), ResGodStarChangeMsg, callback);
  }

  reqSelectGodRune(godId: bigint, runes: RuneSelect[], callback?: Reply<ResSelectRuneMsg>): void {
    askAboutGod(this, new ReqSelectRuneMsg({ godId, runes }), ResSelectRuneMsg, callback);
  }

  // taking growth back, or handing it on; a reply with state 0 tells of a failure

  sendGodResetMsg(godId: bigint): void {
    send(new ReqGodResetMsg({ godId }));
  }

  /**
   * No filter is given, so a reply with state 0 isn't held back here: the callback has to look at
   * the state before it takes the transfer as done.
   */
  reqGodTransfer(godId: bigint, costGodIds: bigint[], callback?: Reply<ResGodTransferMsg>): void {
    this.ask(new ReqGodTransferMsg({ godId, costGodIds }), ResGodTransferMsg, callback);
  }

  /**
   * Differs from `reqGodTransfer` in the request only; both wait for a `ResGodTransferMsg`.
   */
  reqGodHighTransfer(godId: bigint, costGodIds: bigint[], callback?: Reply<ResGodTransferMsg>): void {
    this.ask(new ReqGodHighTransferMsg({ godId, costGodIds }), ResGodTransferMsg, callback);
  }

  reqGodBack(godId: bigint, callback?: Reply<ResGodBackMsg>): void {
    this.ask(new ReqGodBackMsg({ godId }), ResGodBackMsg, callback);
  }

  // preset troops

  /** Troop 0 is a new one. */
  reqEditTroop(
    troopId: bigint,
    godIds: bigint[],
    name: string,
    callback?: Reply<ResEditPreGodTroopMsg>,
  ): void {
    this.ask(new ReqEditPreGodTroopMsg({ troopId, name, godIds }), ResEditPreGodTroopMsg, callback);
  }

  reqEditTroopName(troopId: bigint, name: string, callback?: Reply<ResEditPreGodTroopNameMsg>): void {
    this.ask(new ReqEditPreGodTroopNameMsg({ troopId, name }), ResEditPreGodTroopNameMsg, callback);
  }

  reqTopTroop(troopId: bigint): void {
    send(new ReqTopPreGodTroopMsg({ troopId }));
  }

  reqRemoveTroop(troopId: bigint): void {
    send(new ReqRemovePreGodTroopMsg({ troopId }));
  }

  // more gods, and room for them

  sendBuyGodBag(count: number, callback?: Reply<ResGodPackMsg>): void {
    this.ask(new ReqBuyGodBagMsg({ count }), ResGodPackMsg, callback);
  }

  /**
   * Both counts are plain numbers, so the compiler can't tell them apart if they are swapped:
   * `gods` 2 and `spent` 60 go out as `num` 2 and `itemNum` 60.
   */
  SendCompiseGodMsg(itemModelId: number, gods: number, spent: number): void {
    send(new ReqComposeGodMsg({ itemModelId, num: gods, itemNum: spent }));
  }

  /**
   * The item's model comes before the god's; the two counts follow as in `SendCompiseGodMsg`.
   */
  sendCompiseUniversalGodMsg(itemModelId: number, godModelId: number, gods: number, spent: number): void {
    send(new ReqComposeUniversalGodMsg({ itemModelId, godModelId, num: gods, itemNum: spent }));
  }

  /**
   * For replies that aren't matched by a god's id: the first argument to `askServer` is still this
   * instance, as in `askAboutGod`.
   */
  private ask<M extends object>(request: WireMessage, reply: new () => M, callback?: Reply<M>): void {
    if (callback) askServer(this, request, reply, callback);
    else send(request);
  }
}
