import { DialogWindowType } from '../../../framework/dialogTypes';
import type { PageType } from '../../../framework/pageUIType';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import type { CrossArenaPlayerInfo } from '../../../protocol/crossArena';
import { priceAt } from '../../config/arenas/ticketPrices';

/** What the modes between servers ask of the UI. */
export interface CrossWindows {
  /** A question with two buttons. */
  askToConfirm(text: string, onConfirmed: () => void): void;
  /** Opens the page of a mode again, which keeps its way back. */
  openCrossPage(type: PageType, tab?: number): void;
  showCrossArenaPlayer(player: CrossArenaPlayerInfo): void;
  showExtraRankPlayer(roleId: bigint, serverId: number, entry: object, withTroops: boolean): void;
  openLadderReportDlg(): void;
  openExRankReportDlg(): void;
}

const Prompt = { noChallenge: 103205, noneToBuy: 238001 } as const;

export interface TicketOffer {
  /** How many may still be bought today, and how many were. */
  left: number;
  bought: number;
  prices: readonly number[];
  /** The player wanted to fight, not to buy. */
  fromChallenge: boolean;
  buy(count: number): void;
}

/** Sells further challenges of the ladder or the extra rank. */
export function offerTickets({ left, bought, prices, fromChallenge, buy }: TicketOffer): void {
  if (left <= 0) {
    services.showPrompt(fromChallenge ? Prompt.noChallenge : Prompt.noneToBuy);
    return;
  }
  const args = {
    msg: lang('122', left),
    title: lang('102160'),
    butMsg: lang('102153'),
    buyable: left,
    moneyType: '{d}',
    prices: Array.from({ length: left }, (_, k) => priceAt(prices, bought + k)),
    call: (count: number) =>
      count > 0 && count <= left ? buy(count) : services.showPrompt(Prompt.noneToBuy),
  } as const;
  services.openDialog(DialogWindowType.BuyChallengle, { args });
}
