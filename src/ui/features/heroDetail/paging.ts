import type { GodCardInfo } from '../../../data/gods/godCards';
import { GodDataCtrl } from '../../../data/gods/godDataCtrl';
import { GodIntroduceParam, IntroduceType } from '../../../data/gods/godIntroduceParam';

const gods = GodDataCtrl.Instance;

/** The index of the card before or after the shown one. Heroes that were used up since the page opened are passed over. */
export function neighbourCard(shown: GodIntroduceParam, step: 1 | -1): number | undefined {
  const cards = gods.godCardsData;
  for (let index = placeOf(shown) + step; index >= 0 && index < cards.length; index += step) {
    const { godId } = cards[index];
    if (!godId || gods.getGodPicByGodId(godId)) return index;
  }
  return undefined;
}

/** The collection below may have been sorted anew since the page opened, as after a lost connection. */
function placeOf({ godId, godMid }: GodIntroduceParam): number {
  const place = gods.godCardsData.findIndex(card => (godId ? card.godId === godId : card.modelId === godMid));
  return place < 0 ? gods.lastIndex : place;
}

export function paramOfCard({ godId, modelId, star }: GodCardInfo, tab: number): GodIntroduceParam {
  const type = godId ? IntroduceType.ownGod : IntroduceType.picture;
  return GodIntroduceParam.getGodCardsParam(type, modelId, godId, star, tab);
}
