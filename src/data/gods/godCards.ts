/*
 * Makes the cards that lists of gods show, and puts such lists in order. A card starts out blank
 * and is filled by its constructor or by the caller, as `GodDataCtrl` does. The sorts then compare
 * the card's own fields; only the one for pictures also looks up the model's row.
 */
import { DefenceGod } from '../../protocol/shownRecords';
import { q_god } from '../config/godTables';
import { getSortTroopId } from './godTexts';

/** One card of a list of gods: an own god, or the picture of a model. */
export class GodCardInfo {
  /** 0 on a picture. */
  godId = 0n;
  modelId = -1;
  star = 0;
  level = 0;
  breakcnt = 0;
  power = 0;
  status = 0;
  fightStatus = 0;
  isLock = 0;
  reincarnateLv = 0;
  isIconLock = false;
  LockDes = '';
  isSelect = false;
  /** For a model that the player never had. */
  grayed = false;
  hasRedPoint = false;

  constructor(from?: number | DefenceGod | null) {
    if (typeof from === 'number') this.modelId = from;
    else if (from instanceof DefenceGod && from.godDetailInfo) {
      const { modelId, level, starCnt, reincarnateLv } = from.godDetailInfo;
      Object.assign(this, { modelId, level, star: starCnt, reincarnateLv });
    }
  }
}

export const CardSort = { level: 0, star: 1, power: 2 } as const;

type Key = 'reincarnateLv' | 'level' | 'star' | 'power' | 'modelId';

const highestFirst =
  (...keys: Key[]) =>
  (cards: GodCardInfo[]): GodCardInfo[] =>
    cards.sort((a, b) => {
      // The first key that differs decides alone: by level, a card with reincarnateLv 1 and level
      // 10 goes before one with 0 and 200. If none differs, the stable sort keeps the fighter that
      // `godCardInfos` puts first in front.
      const key = keys.find(one => a[one] !== b[one]);
      return key ? b[key] - a[key] : 0;
    });

/** The orders of cards. Each sorts its list in place. */
export const GodCardList = {
  sortOnLevel: highestFirst('reincarnateLv', 'level', 'star', 'power', 'modelId'),
  sortOnStar: highestFirst('star', 'power', 'reincarnateLv', 'level', 'modelId'),
  sortOnPower: highestFirst('power', 'star', 'reincarnateLv', 'level', 'modelId'),

  godSort(cards: GodCardInfo[], kind: number): GodCardInfo[] {
    if (kind === CardSort.star) return GodCardList.sortOnStar(cards);
    // Any kind other than star and power falls back to the order by level.
    return kind === CardSort.power ? GodCardList.sortOnPower(cards) : GodCardList.sortOnLevel(cards);
  },

  /** For pictures. */
  godCardsSort: (cards: GodCardInfo[]): GodCardInfo[] =>
    cards.sort((a, b) => b.star - a.star || byModelRow(a, b) || a.modelId - b.modelId),
};

function byModelRow(first: GodCardInfo, second: GodCardInfo): number {
  const [a, b] = [q_god.get(first.modelId), q_god.get(second.modelId)];
  // Without both rows there is nothing to compare, so `godCardsSort` goes on to the lower modelId.
  if (!a || !b) return 0;
  return (
    a.q_t1 - b.q_t1 ||
    getSortTroopId(a.q_troopId) - getSortTroopId(b.q_troopId) ||
    b.q_newOrder - a.q_newOrder ||
    a.q_tierOrder - b.q_tierOrder
  );
}
