import type { PageType } from '../../../framework/pageUIType';
import { lang } from '../../../framework/utils/lang';
import type { CrossArenaPlayerInfo } from '../../../protocol/crossArena';
import type { Offer } from '../../../ui/framework/offers';
import { forToday } from '../../text/forToday';
import { type Tickets, ticketOffer } from '../ticketOffer';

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

/** Further challenges of the ladder or the extra rank. Who wanted to fight, and not to buy, reads that none are left. */
export const crossTickets = (tickets: Tickets, fromChallenge: boolean): Offer =>
  ticketOffer({
    ...tickets,
    msg: forToday(lang('122', tickets.left)),
    soldOut: fromChallenge ? Prompt.noChallenge : Prompt.noneToBuy,
  });
