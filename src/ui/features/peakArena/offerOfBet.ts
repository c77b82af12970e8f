import { MatchStage } from '../../../data/nodes/peakArena/topArenaModel';
import { services } from '../../../framework/services';
import type { TopGuessRecord } from '../../../protocol/topArena';
import type { Offer } from '../../framework/offers';
import { openPeakBetDlg } from '../../framework/utils/uiOpeners';
import { BetPrompt } from './odds';

/** The only bet of the round, on this side of the match: the player says how many chips. */
export const offerOfBet = (side: 1 | 2, match: TopGuessRecord | null): Offer => ({
  whyNot:
    services.data.topArena.nowMatchStage !== MatchStage.guess
      ? BetPrompt.closed
      : !!match?.guessWin && BetPrompt.placed,
  does: () => openPeakBetDlg(side),
});
