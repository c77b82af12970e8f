/*
 * Fills a list with god cards, keeps their bars and buffs current, and sends a message when one is
 * tapped. New values come in through show, which lets the list render its rows when their number
 * changes and otherwise redraws the present rows itself. Both ways end in draw, which looks up its
 * entry in GodListData by index, so the data must be stored before the list is touched. The
 * entrance builds on show: the cards must have their final places before it can measure them and
 * slide them in.
 */
import { GodProtoManager } from '../../../data/config/gods/godProtoManager';
import type { GodCard } from '../../../fight/records';
import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { type DisplayNode, GREY } from '../../../platform/node';
import { ease, stopTweens, tween } from '../../../platform/tween';
import { drawGod, type ShownGod } from '../../common/godIcons';
import { onTap } from '../../framework/buttonEffects';
import { godItemUIDead } from '../../framework/icons/heroIcon';
import { SetProcessRect } from '../../framework/utils/styling';
import type { FightView, ViewOf } from './fightView';

type Card = ViewOf<'GodItem'>;

/** A card comes in so many milliseconds, from so far right of its neighbour's place. */
const ENTRANCE = { ms: 120, from: 3 };
/** The pages of a card's controller. */
const Look = { normal: 0, ready: 1 };
const BUFF = { width: 26, gap: 2 };

const lookOf = ({ modelId, level, starCnt, skinModelId, reincarnateLv }: GodCard['godInfo']): ShownGod => ({
  modelId,
  level,
  starCnt,
  skinModelId,
  reincarnateLv,
});
/**
 * Key of what drawFace depends on in the record: the looks, and the id that a tap sends. Id 5 with
 * model 301, level 10, 3 stars, skin 0 and reincarnation 1 gives "5,301,10,3,0,1", so a gain of
 * one level is enough for a new face.
 */
const faceOf = (god: GodCard['godInfo']) => [god.godId, ...Object.values(lookOf(god))].join();

/** The player's gods at the foot of the battle page. A tap on one casts his big skill. */
export class GodCards {
  GodListData: readonly GodCard[] = [];

  /** Cards are drawn several times a second; a face only when another god has come, or the same has grown. */
  private readonly faces = new WeakMap<Card, string>();

  constructor(private readonly list: FightView['m_GodList']) {
    list.scrollsToTapped = false;
    list.itemRenderer = (index, card) => this.draw(index, card);
  }

  /** The same cards with other values. */
  show(cards: readonly GodCard[]): void {
    const isSameNumber = cards.length === this.list.numItems;
    this.GodListData = cards;
    // Off the stage the new data is only kept; no row is touched.
    if (!this.list.isOnStage) return;
    // Must come before the count changes, while the getter still reaches every card that may be
    // moving. With an equal number a slide goes on undisturbed, since draw sets neither place nor
    // alpha of the card itself.
    if (!isSameNumber) this.endEntrance();
    if (!isSameNumber) this.list.numItems = cards.length;
    else for (const [index, card] of this.cards.entries()) this.draw(index, card);
  }

  /** Each card slides out of the one before. */
  enter(cards: readonly GodCard[]): void {
    this.show(cards);
    if (!this.list.isOnStage) return;
    this.endEntrance();
    const shown = this.cards;
    const places = shown.map(card => card.x);
    // Cards come one after another, each started by the end of the one before. With places 0, 100
    // and 200, the second card runs from 3 to 100, then the third from 103 to 200. An index past
    // the last card ends the chain.
    const slideIn = (index: number) => {
      const card = shown[index];
      if (!card) return;
      card.x = places[index - 1] + ENTRANCE.from;
      const complete = () => slideIn(index + 1);
      tween<Card>(card, { x: places[index], alpha: 1 }, ENTRANCE.ms, { ease: ease.quadOut, complete });
    };
    for (const card of shown.slice(1)) card.alpha = 0;
    slideIn(1);
  }

  effectSpot(index: number): DisplayNode | undefined {
    return this.list.rowOf(index)?.m_itemEffect;
  }

  private get cards(): Card[] {
    return Array.from({ length: this.list.numItems }, (_, index) => this.list.rowOf(index)!);
  }

  /**
   * A stopped tween leaves its card halfway and half transparent. Alpha is put back here; the
   * place is left to the list, which is asked to arrange its rows with unchanged settings.
   */
  private endEntrance() {
    for (const card of this.cards) {
      stopTweens(card);
      card.alpha = 1;
    }
    this.list.arrange({});
  }

  private draw(index: number, card: Card) {
    const entry = this.GodListData[index];
    if (!entry) return;
    const { godInfo, hp, hpMax, sp, spMax, buffIcons } = entry;
    const { m_item: item } = card;
    item.name = `card${index}`;
    const isDead = hp <= 0;
    // A model without configuration gets no picture, empty bars and no reaction to taps.
    const isKnown = !!GodProtoManager.Instance.getProto_god(godInfo.modelId);
    if (this.faces.get(card) !== faceOf(godInfo)) this.drawFace(card, godInfo, isKnown);
    item.m_look.selectedIndex = !isDead && sp >= spMax ? Look.ready : Look.normal;
    godItemUIDead(item.m_godIcon, isDead);
    item.m_godIcon.saturation = isDead ? GREY : 0;
    item.m_RedProBg.visible = item.m_RedProBg2.visible = item.m_BuffList.visible = !isDead;
    SetProcessRect(item.m_RedPro, isKnown ? hp : 0, hpMax);
    SetProcessRect(item.m_RedPro2, isKnown && !isDead ? sp : 0, spMax);
    // Compared as text, so the list is rebuilt only when an icon or the order has changed, not at
    // every draw.
    if (buffIcons.join() !== item.m_BuffList.items.join()) showBuffs(item.m_BuffList, buffIcons);
  }

  private drawFace(card: Card, god: GodCard['godInfo'], isKnown: boolean) {
    this.faces.set(card, faceOf(god));
    const { m_godIcon: icon, m_BuffList: buffs } = card.m_item;
    drawGod(icon, isKnown ? lookOf(god) : undefined);
    buffs.rows((url: string, row) => {
      row.m_icon.url = url;
    });
    // The handler holds on to this god and to isKnown, so it has to be set along with each new
    // face.
    onTap(card.m_item, () => {
      if (isKnown) MsgDispatcher.Instance.sendEvent(Message.USE_GOD_SKILL, god.godId);
    });
  }
}

/** More than fit beside one another overlap. */
function showBuffs(list: Card['m_item']['m_BuffList'], icons: readonly string[]) {
  // At least one gap, so that one icon or none doesn't divide by zero.
  const gaps = Math.max(icons.length - 1, 1);
  // In a list 100 wide, three icons would leave 11 for each gap and get the usual 2; five need
  // 130, so each gap becomes -7.5 and they overlap.
  list.arrange({ columnGap: Math.min(BUFF.gap, (list.width - BUFF.width * icons.length) / gaps) });
  list.items = icons;
}
