import type { GodCardInfo } from '../../../data/gods/godCards';
import { GodDataCtrl } from '../../../data/gods/godDataCtrl';
import { GodIntroduceParam, IntroduceType } from '../../../data/gods/godIntroduceParam';

const gods = GodDataCtrl.Instance;

/**
 * The index of the card before or after the shown one. Heroes that were used up since the page opened are passed over. The
 * collection below may have been sorted anew, as after a lost connection; who isn't in it was opened alone.
 */
export function neighbourCard(shown: GodIntroduceParam, step: 1 | -1): number | undefined {
  const cards = gods.godCardsData;
  const place = cards.findIndex(card => isOf(card, shown));
  if (place < 0) return undefined;
  for (let index = place + step; index >= 0 && index < cards.length; index += step) {
    const { godId } = cards[index];
    if (!godId || gods.getGodPicByGodId(godId)) return index;
  }
  return undefined;
}

const isOf = (card: GodCardInfo, { godId, godMid }: GodIntroduceParam) =>
  card.godId ? card.godId === godId : !godId && card.modelId === godMid;

export function paramOfCard({ godId, modelId, star }: GodCardInfo, tab: number): GodIntroduceParam {
  const type = godId ? IntroduceType.ownGod : IntroduceType.picture;
  return GodIntroduceParam.getGodCardsParam(type, modelId, godId, star, tab);
}
