/*
 * Turns taps and drags on the desks into requests to the server and draws the gods as the altar's
 * data has them. `ItemDragMerge` recognises the gesture and asks back through the callbacks given
 * here; tap, move, merge and sale each have their own request. Desks with an unanswered change are
 * kept out of new drags, and while a merge effect plays, redraws and further drags wait. The owner
 * calls `setGods` after changes and pairs `addDragEvent` with `removeDragEvent`.
 */
import { tutorial } from '../../../core/tutorial';
import { DESKS, q_sacrifice_god, SPIRIT } from '../../../data/config/holyLand/sacrificeProtoMgr';
import { PromptProtoMgr } from '../../../data/config/promptProtoMgr';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { UBB2HTML } from '../../../framework/utils/markup';
import { rich } from '../../../framework/utils/text';
import { getSmallIcon } from '../../common/messageMarkup';
import { mustWait } from '../../framework/utils/mustWait';
import { GuideSystem } from '../../main/guide/guideSystem';
import { DragState, ItemDragMerge } from './itemDragMerge';
import {
  altar,
  altarNode,
  type GodCard,
  Prompt,
  protos,
  type SacrificeView,
  setCanCompoundCard,
  setGodCard,
  setNilGodCard,
  showSellGetItem,
} from './sacrificeUtils';

const DESK_TAPPED = 200033;

/** The desks of the player's altar: their gods are tapped, moved, merged and sold. */
export class SacrificeGodsOperate {
  private readonly desks: SacrificeView<'Desk'>[];
  private readonly cards: GodCard[];
  private readonly drag: ItemDragMerge<GodCard>;
  private readonly mergeEffect: SacrificeMergeEffect;

  constructor(
    private readonly view: SacrificeView<'MyDown'>,
    private readonly afterEffect: (ms: number, order: () => void) => void,
  ) {
    const panel = view.m_panel;
    // Finds the children by name, so index and desk number agree: `god_7` ends up at index 7.
    const children = <T>(prefix: string) =>
      Array.from({ length: DESKS }, (_, pos) => panel.child(prefix + pos) as T);
    this.desks = children('desk_');
    this.cards = children('god_');
    this.mergeEffect = new SacrificeMergeEffect(panel.m_merge);
    this.drag = new ItemDragMerge(this.cards, {
      move: (from, to) => {
        // The source was checked when the drag began, but the target can have a change pending as
        // well, and moving there could affect another god than the one seen.
        if (isAtRest(to)) altarNode().reqSacrificeMove(from, to);
      },
      click: pos => this.click(pos),
      // A desk whose god is about to change passes for empty, so he can't be picked up and sold or
      // merged in place of his successor.
      isEmpty: pos => !altar().getGodByPos(pos) || !isAtRest(pos),
      canChange: () => !this.mergeEffect.isPlaying(),
      merge: (from, to, card) => this.merge(from, to, card),
      isSame: (from, to) => this.isSame(from, to),
    });
    this.drag.addDragCb((state, pos) => this.showDrag(state, pos));
    this.drag.addMoveTargetCb(
      panel.m_sell,
      pos => altarNode().reqSellGod(pos, () => showSellGetItem(altar().soldGod)),
      () => !services.isGuiding() && !this.mergeEffect.isPlaying(),
    );
  }

  setGods(): void {
    // A redraw now would show the card that has become half of the effect. It is left out, and the
    // next call catches up.
    if (this.mergeEffect.isPlaying()) return;
    for (const [pos, card] of this.cards.entries()) {
      const god = altar().getGodByPos(pos);
      card.visible = !!god;
      if (god) setGodCard(card, god.modelId);
      else setNilGodCard(card);
      this.desks[pos].m_c1.selectedIndex = altar().isGo(pos) ? 1 : 0;
    }
  }

  addDragEvent(): void {
    this.drag.addDragEvent();
  }

  removeDragEvent(): void {
    this.mergeEffect.stop();
    this.drag.removeDragEvent();
  }

  private click(pos: number): void {
    tutorial.guide?.triggerGuideByCodeModel(DESK_TAPPED);
    if (!altar().getGodByPos(pos)) return;
    // Without a configuration the limit is 0, and the altar counts as full.
    const isFull = altar().getSacrificeCount() >= (protos.mainCfg?.q_people_toplimit ?? 0);
    // A god on the altar is taken back even when it is full, so this comes before the check for
    // room.
    if (altar().isGo(pos)) altarNode().reqScrificeBack(pos);
    else if (isFull && !altar().moves.get(pos)) PromptProtoMgr.ShowText(Prompt.altarFull);
    else altarNode().reqScrificeGo(pos);
  }

  private isSame(from: number, to: number): boolean {
    // While the guide is running, no pair but the one it asks for can be merged.
    if (this.mergeEffect.isPlaying() || (services.isGuiding() && !isGuidedMove(from, to))) return false;
    const level = altar().getGodByPos(from)?.modelId;
    // Two empty desks would both give undefined, hence the check of the first; gods of the highest
    // level have nothing to merge into.
    return level !== undefined && level === altar().getGodByPos(to)?.modelId && !protos.isMaxLv(level);
  }

  private merge(from: number, to: number, card: GodCard): void {
    const god = altar().getGodByPos(from);
    // Data may have changed since the gesture, so the card that was handed over is shown again and
    // nothing is sent.
    if (!god || !isAtRest(to)) {
      card.visible = true;
      return;
    }
    const panel = this.view.m_panel;
    const effect = panel.m_merge;
    panel.setChildIndex(effect, panel.children.length - 1);
    // The effect is anchored at its middle, so it gets the card's middle: a card at x 100 with a
    // width of 80 puts it at 140.
    effect.setPosition(card.x + card.width / 2, card.y + card.height / 2);
    for (const half of [effect.m_god_0, effect.m_god_1]) setGodCard(half, god.modelId);
    // It is one of the halves now. Should the server refuse, the next redraw brings it back.
    this.cards[from].visible = false;
    // The request waits for the effect to end. The effect is stopped before it is sent, or
    // `setGods` would ignore the redraw that follows the answer.
    this.afterEffect(this.mergeEffect.start(), () => {
      this.mergeEffect.stop();
      // The page can be gone by the time this runs, and its cards with it.
      if (!card.disposed) card.visible = true;
      // The desk that keeps the merged god comes first, the reverse of `reqSacrificeMove`.
      altarNode().reqSacrificeCompound(to, from);
      GuideSystem.Instance.onMoveDone();
    });
  }

  private showDrag(state: number, pos = -1): void {
    const { m_panel, m_go, m_buy, m_gods } = this.view;
    const isDragging = state === DragState.begun;
    // Stays undefined when no drag is on, so the loop below also takes the marks off all cards at
    // the end.
    const level = isDragging ? altar().getGodByPos(pos)?.modelId : undefined;
    for (const [other, card] of this.cards.entries())
      setCanCompoundCard(card, level !== undefined && altar().getGodByPos(other)?.modelId === level);
    if (level !== undefined) {
      const price = q_sacrifice_god.get(level)?.q_price ?? 0;
      m_panel.m_sell.m_title.html = UBB2HTML(lang('123028', rich(getSmallIcon(String(SPIRIT))), price));
    }
    m_panel.m_sell.visible = isDragging;
    // The buttons give way to the place to sell during a drag and return with its end.
    m_go.visible = m_buy.visible = m_gods.visible = !isDragging;
  }
}

/** Whether no earlier order is about to change who stands at a desk. If one is, the player is told so. */
const isAtRest = (pos: number): boolean => !mustWait(!!altar().changes.get(pos));

/** The guide counts desks from 1. */
const isGuidedMove = (from: number, to: number) =>
  GuideSystem.Instance.isMoveGuide() && GuideSystem.Instance.isOnChangePos(from + 1, to + 1);

/** Two cards slide into one. */
class SacrificeMergeEffect {
  private playing = false;

  constructor(private readonly view: SacrificeView<'GodsCompEffect'>) {
    // Makes the middle of the effect its anchor, which the position given in `merge` relies on.
    view.setPivot(0.5, 0.5, true);
  }

  /** Gives the milliseconds after which it is to be stopped. */
  start(): number {
    this.playing = this.view.visible = true;
    this.view.m_t0.play();
    return this.view.m_t0.length;
  }

  stop(): void {
    // Clears the flag that holds back redraws, so every way out of a merge has to pass here.
    this.playing = this.view.visible = false;
    this.view.m_t0.stop();
  }

  isPlaying(): boolean {
    return this.playing;
  }
}
