/*
 * Turns the widget parameters of a stage's mission into a deal of cards and lays that deal out on
 * the board. A deal is read once in its constructor and doesn't change; what is newly won comes
 * from comparing its record with an earlier one that the caller hands in. The layout then decides
 * for each card whether it simply shows a side, flips or is revealed as a win.
 */
import { drawCostOf, paramsAt } from '../../../data/nodes/activities/widgetParams';
import { GetNumArray, numberPairs, toNumber } from '../../../framework/utils/text';
import { clock } from '../../../platform/clock';
import type { ActivityMissionInfo } from '../../../protocol/activities';
import { BoardState, type CardBoard } from './cardBoard';
import { type Prize, showPrize } from './pageParts';

/** The widgets of a stage's mission in the merged activity. */
export const DealWidget = { points: 2, pool: 3, start: 6, won: 9, state: 10, remaining: 11 } as const;

const LOSERS_WAIT = 800;
const WINNER_SHINES = 2000;

/**
 * "1,3;4,2" becomes slot 1 with pool index 3 and slot 4 with pool index 2.
 */
const slotsIn = (record: string) => new Map(numberPairs(record).map(([slot, index]) => [slot, index]));

/** The cards of one stage, as its mission tells them. Records are "slot,index in the pool;…". */
export class Deal {
  readonly moneyType: number;
  readonly cost: number;
  readonly points: number;
  readonly isFaceDown: boolean;
  readonly wonRecord: string;
  readonly won: ReadonlyMap<number, number>;
  readonly newlyWon: ReadonlyMap<number, number>;
  readonly remaining: ReadonlyMap<number, number>;
  private readonly pool = new Map<number, Prize>();

  /** What is won and wasn't in `lastRecord` is new. An empty record counts, none doesn't. */
  constructor(
    readonly mission: ActivityMissionInfo,
    lastRecord?: string,
  ) {
    const value = (ctrlIndex: number) => paramsAt(mission.widgets, ctrlIndex)[1] ?? '';
    ({ moneyType: this.moneyType, cost: this.cost } = drawCostOf(mission));
    this.points = toNumber(value(DealWidget.points));
    this.isFaceDown = toNumber(value(DealWidget.state)) === BoardState.faceDown;
    this.wonRecord = value(DealWidget.won);
    this.won = slotsIn(this.wonRecord);
    // The old record is cut out as text: "1,3" taken from "1,3;4,2" leaves ";4,2", so slot 4 is
    // new. This relies on the record growing at its end; if the old text isn't found in it, all
    // its wins count as new.
    this.newlyWon = slotsIn(lastRecord === undefined ? '' : this.wonRecord.replace(lastRecord, ''));
    this.remaining = slotsIn(value(DealWidget.remaining));
    for (const [index, itemModelId, num] of paramsAt(mission.widgets, DealWidget.pool).map(GetNumArray))
      this.pool.set(index, { itemModelId, num });
  }

  prizeAt(slot: number): Prize | undefined {
    // An index of 0 is kept, because only a missing slot falls through to the next map. A slot in
    // neither map ends in NaN, for which the pool has no prize.
    return this.pool.get(this.won.get(slot) ?? this.remaining.get(slot) ?? Number.NaN);
  }
}

/** Cards move only for a change of parameters. */
export function layOut(board: CardBoard, deal: Deal, isChange: boolean): void {
  board.reset();
  for (const card of board.cards) {
    const prize = deal.prizeAt(card.slot);
    const isWon = deal.won.has(card.slot);
    if (prize) card.showPrize(prize);
    card.markWon(isWon);
    if (deal.isFaceDown) {
      if (isWon) card.showFront();
    } else if (!isChange) card.showFront();
    else if (!deal.newlyWon.has(card.slot)) {
      if (card.showsBack) card.flip(LOSERS_WAIT);
    } else {
      // The mark was set above for all wins; a new one loses it until the reveal is over and the
      // winner has shone.
      card.markWon(false);
      card.reveal(() => {
        // The page may be gone by the time the clock fires, hence the look at the view.
        clock.once(WINNER_SHINES, board, () => card.view.disposed || card.markWon(deal.won.has(card.slot)));
        if (prize) showPrize(prize);
      });
    }
  }
  if (!deal.isFaceDown) return;
  const hidden = board.cards.filter(card => !deal.won.has(card.slot));
  // A last remaining card is turned down without movement, as is any board that is laid out
  // without a change.
  board.turnDown(hidden, isChange && deal.remaining.size > 1);
}
