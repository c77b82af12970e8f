/*
 * Fills the small and the big soul card from a table row and plays the sparkle on a big one. Both
 * sizes share fillFace for title, text, icon and rarity, and each then sets its own controllers.
 * The texts come from a separate table by soul id and fall back to empty strings, so a soul
 * without texts still gives a valid card.
 */
import { ResPath } from '../../../../core/resPath';
import { UI3DScene } from '../../../../d3/ui/ui3DScene';
import { type SoulRow, SoulTarget } from '../../../../data/config/adventure/soulColumns';
import { ModeTextProtoManager } from '../../../../data/config/modeTextProtoManager';
import { getGodJob } from '../../../../data/gods/godTexts';
import { getRarityName } from '../../../../data/text/godStars';
import { UBB2HTML } from '../../../../framework/utils/markup';
import { createView } from '../../../../platform/kit/build';
import { writeElement } from '../../../framework/icons/elements';
import { getALLText } from '../../../framework/utils/itemTexts';
import { setTextScale } from '../../../framework/utils/styling';
import { PageAdventure } from '../../../packages/PageAdventure';
import { AdvUtils } from '../advUtils';
import type { AdvPart } from '../parts';

export type BigCard = AdvPart<'AdvSoulCard2'>;
type SmallCard = AdvPart<'AdvSoulCard'>;

const TITLE_WIDTH = { small: 152, big: 256 };
const GLOW = 'UIEffect_yijixuanka';
const GLOW_OFFSET = { x: -158, y: -764 };

const textsOf = (id: number) => ModeTextProtoManager.Instance.getAdvBuffDesc(id);
export const detailsOf = (id: number): string => UBB2HTML(textsOf(id)?.q_buffDescadd ?? '');

export function newBigCard(): BigCard {
  const card = createView(PageAdventure, 'AdvSoulCard2');
  // The card scales and turns about a point in the middle of its width and 78 percent down. The
  // flight and the row of choices rely on this.
  card.setPivot(0.5, 0.78);
  return card;
}

export function fillSmallCard(card: SmallCard, soul: SoulRow) {
  fillFace(card, soul, TITLE_WIDTH.small);
  card.m_c1.selectedIndex = AdvUtils.getCtrlIndex(soul.q_buffQuality);
}

export function fillBigCard(card: BigCard, soul: SoulRow | undefined) {
  // An unknown soul leaves the card as it was, with any earlier face still on it; a caller that
  // reuses cards must hide it.
  if (!soul) return;
  const { q_bufftype: target, q_param } = soul;
  fillFace(card, soul, TITLE_WIDTH.big);
  card.m_c3.selectedIndex = AdvUtils.getCtrlIndex(soul.q_buffQuality);
  // Index 1 shows the element mark, index 0 the text in m_all.
  card.m_c2.selectedIndex = Number(target === SoulTarget.element);
  // What q_param means depends on the target: an element here, a job in the next branch, and it is
  // not read otherwise.
  if (target === SoulTarget.element) writeElement(card.m_ele, q_param);
  else if (target === SoulTarget.job) card.m_all.text = getGodJob(q_param);
  else card.m_all.text = target === SoulTarget.all ? getALLText() : '';
}

function fillFace(card: BigCard | SmallCard, soul: SoulRow, titleWidth: number) {
  const texts = textsOf(soul.q_id);
  card.m_title.text = texts?.q_buffName ?? '';
  setTextScale(card.m_title, titleWidth);
  card.m_desc.m_desc.html = UBB2HTML(texts?.q_buffDesc ?? '');
  card.m_icon.url = ResPath.getAdvBuffIcon(soul.q_buffIcon);
  card.m_rarityTxt.text = getRarityName(soul.q_buffQuality);
}

/** The sparkle of one card among those of a dialog. */
export class CardGlow {
  /**
   * One scene for each card that has ever glowed, reused when the same card glows again.
   */
  private readonly scenes = new Map<BigCard, UI3DScene>();

  play(card: BigCard) {
    // Clears the other cards' scenes too, so at most one card sparkles at a time.
    this.clear();
    const scene = this.scenes.get(card) ?? new UI3DScene(card.m_light3);
    this.scenes.set(card, scene);
    scene.loadEffectAtSprite(GLOW, card.m_light3, GLOW_OFFSET);
  }

  clear() {
    for (const scene of this.scenes.values()) scene.clear();
  }
}
