/*
 * Draws what an exchange asks for and what it gives, and keeps the player's choices right while
 * his belongings change. A filling starts with `empty`, which sets the old entries aside;
 * `showRequirements` takes them over again where they match, and `showRewards` scales its numbers
 * by the stack chosen last. A tap on a requirement opens the choice dialog, whose callback stores
 * that stack and redraws both lists. While requirements are shown, the messages in `BELONGINGS`
 * update or clear the choices. `rest` stops listening but keeps the choices, whereas `clear`
 * forgets them.
 */
import { ResPath } from '../../../core/resPath';
import { GodProtoManager } from '../../../data/config/gods/godProtoManager';
import { ItemProtoManager } from '../../../data/config/itemProtoManager';
import { PLAIN_ITEM, RewardType, WidgetType } from '../../../data/nodes/activities/activityKinds';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { services } from '../../../framework/services';
import { shortNumberByUnit } from '../../../framework/utils/text';
import { clock } from '../../../platform/clock';
import type { Component } from '../../../platform/kit/component';
import type { List } from '../../../platform/kit/list';
import type { WidgetInfo } from '../../../protocol/activities';
import { ResDecomposeGodMsg } from '../../../protocol/gods';
import { ItemInfo } from '../../../protocol/itemRecords';
import { ResItemChangeMsg, ResItemListRemoveMsg, ResItemRemoveMsg } from '../../../protocol/items';
import { HeroClick, ItemClick, setTap } from '../../framework/icons/clicks';
import { writeElement } from '../../framework/icons/elements';
import { godItemStar, godItemUI, godItemUInil } from '../../framework/icons/heroIcon';
import { itemUI, itemUICnt, itemUInil, itemUIType } from '../../framework/icons/itemIcon';
import { itemUIRedPoint } from '../../framework/icons/marks';
import { itemUIMask, Overlay } from '../../framework/icons/overlay';
import { partsOf, picture, show, write } from '../../framework/icons/parts';
import { openDialog } from '../../framework/openDialog';
import {
  type ExchangeEntry,
  heroesFor,
  idsFor,
  requirementsOf,
  rewardsOf,
  SelectType,
  stacksFor,
} from './exchangeEntries';
import { showHero } from './rewardIcons';

/** What tells that the player no longer has something. */
export const BELONGINGS = [
  ResDecomposeGodMsg,
  ResItemChangeMsg,
  ResItemRemoveMsg,
  ResItemListRemoveMsg,
] as const;

/**
 * Up to two entries the list fits itself to its rows; from three on it gets the fixed width below.
 */
const MOST_UNSCROLLED = 2;
const SCROLLED_WIDTH = 225;

/** The two lists of a widget that exchanges: what the player must choose, and what he gets for it. */
export class ExchangeLists {
  /**
   * Grows over several widgets until the next `empty`, so an entry's position counts through all
   * of them.
   */
  _selectData: ExchangeEntry[] = [];
  _rewardData: ExchangeEntry[] = [];
  /** The stack that was chosen last; rewards grow with it. */
  _selectItem?: ItemInfo;
  /**
   * The list filled last with requirements; the next one is the same for rewards. They are kept
   * for redrawing and may be disposed meanwhile, which `redraw` checks.
   */
  private _selectGList_1?: List;
  private _selectGList_2?: List;
  /** The entries of the filling before, whose choices still hold. */
  private earlier: ExchangeEntry[] = [];

  constructor(private readonly onTap: () => void) {}

  /** Before each filling. */
  empty(): void {
    // The old array is kept by reference, so the fields below need new arrays: shortening the old
    // one would empty `earlier` too.
    this.earlier = this._selectData;
    this._selectData = [];
    this._rewardData = [];
  }

  /** The widget is away, perhaps only to be shown anew. */
  rest(): void {
    // Clearing the clock as well stops a redraw that a message has put off to the next frame.
    MsgDispatcher.Instance.removeNetListen(this, this._netListenHandler);
    clock.clearAll(this);
  }

  /** The player has left. */
  clear(): void {
    // Must come before `empty`, which would otherwise carry the choices over into `earlier`.
    this._selectData = [];
    this.empty();
    this._selectItem = undefined;
  }

  showRequirements(widget: WidgetInfo, list: List): void {
    // An open choice dialog holds its entry: that must stay the same object when the activity is drawn anew.
    const keyOf = ({ widgetId, type, id, star, needNum }: ExchangeEntry) =>
      [widgetId, type, id, star, needNum].join();
    for (const entry of requirementsOf(widget)) {
      // Entries are matched by position and by key. If the third requirement now needs 5 instead
      // of 3, its key differs, and the new entry starts without the old choice.
      const known = this.earlier.at(this._selectData.length);
      this._selectData.push(known && keyOf(known) === keyOf(entry) ? known : entry);
    }
    // Before the drawing, so that the slots show counts and choices that hold now.
    this.renewChoices();
    this._selectGList_1 = list;
    fill(list, this._selectData, (entry, icon) => this.drawRequirement(entry, icon));
    // The rewards may have been drawn before, with the stack as it was then.
    redraw(this._selectGList_2);
    // Taken off first, since this runs at each filling and the handler should be registered once.
    MsgDispatcher.Instance.removeNetListen(this, this._netListenHandler);
    MsgDispatcher.Instance.addNetListen(this, this._netListenHandler, ...BELONGINGS);
  }

  showRewards(widget: WidgetInfo, list: List): void {
    // Without a choice in some entry the stack no longer counts. Both arrays are searched because
    // the rewards may be filled before the requirements, when the choices are still in `earlier`
    // alone.
    if (![...this.earlier, ...this._selectData].some(({ LongId }) => LongId?.length))
      this._selectItem = undefined;
    this._rewardData.push(...rewardsOf(widget));
    this._selectGList_2 = list;
    fill(list, this._rewardData, (entry, icon) => this.drawReward(entry, icon));
  }

  private drawRequirement(entry: ExchangeEntry, icon: Component): void {
    const { type, id, needNum } = entry;
    // Plain items need no choice and are counted in the bag; for the others the entry itself holds
    // the number chosen.
    const count = type === PLAIN_ITEM ? ItemProtoManager.Instance.getBagNumByMid(id) : entry.num;
    let missing: number = Overlay.done;
    if (type === PLAIN_ITEM) {
      itemUI(icon, id, { click: ItemClick.tips });
      itemUIType(icon, 1);
    } else {
      const canOffer =
        type === WidgetType.heroesWanted ? drawWantedHero(entry, icon) : drawWantedItem(entry, icon);
      itemUIRedPoint(icon, canOffer);
      // What he has not chosen yet must not look like what he hasn't got.
      if (canOffer) missing = Overlay.add;
      setTap(icon, () => this._selectClick(entry));
    }
    const isEnough = count >= needNum;
    const { m_item_num } = partsOf(icon);
    itemUIMask(icon, isEnough ? Overlay.none : missing);
    const mask = icon.child('mask');
    if (mask) mask.alpha = 0.8;
    show(icon, true, 'm_item_num');
    // Capped at the need: with 8 of 5 it shows a green 5/5, with 3 of 5 a red 3/5.
    const shown = shortNumberByUnit(Math.min(count, needNum));
    if (m_item_num)
      m_item_num.ubb = `[color=${isEnough ? '#00FF00' : '#FF0000'}]${shown}[/color]/${shortNumberByUnit(needNum)}`;
  }

  private drawReward({ type, id, num, star }: ExchangeEntry, icon: Component): void {
    if (type === RewardType.hero) {
      showHero(icon, id, star);
      return;
    }
    // Undefined means that no stack is chosen, which differs from a chosen number of 0.
    const chosen = this._selectItem && Number(this._selectItem.num);
    itemUI(icon, id, { click: ItemClick.tips });
    itemUIType(icon, 1);
    // A negative number is a price per piece: with 10 chosen, -3 gives floor(10 / 3) = 3, while 2
    // gives 20.
    if (chosen !== undefined) itemUICnt(icon, num < 0 ? Math.floor(chosen / -num) : num * chosen);
    // Before the choice, -3 tells that three make one.
    else if (num < 0) write(partsOf(icon).m_item_num, num);
    else itemUICnt(icon, num);
  }

  /**
   * The dialog gets the entry object itself. The callback only remembers the stack and redraws;
   * anything but an `ItemInfo`, such as no item at all, leaves no chosen stack.
   */
  private _selectClick(entry: ExchangeEntry): void {
    this.onTap();
    const callback = (item?: ItemInfo) => {
      this._selectItem = item instanceof ItemInfo ? item : undefined;
      this.redraw();
    };
    openDialog(DialogWindowType.ExchangeActivityWindow, entry, { isModal: true, callback });
  }

  private _netListenHandler(message: object): void {
    // `godId` is a list already, unlike `itemId` in the next message.
    if (message instanceof ResDecomposeGodMsg) this.drop(message.godId);
    else if (message instanceof ResItemRemoveMsg) this.drop([message.itemId]);
    else if (message instanceof ResItemListRemoveMsg) this.drop(message.itemIds);
    else if (message instanceof ResItemChangeMsg) {
      const { item } = message;
      // A stack changed to nothing counts as removed. Otherwise the new record replaces the
      // remembered one, so that rewards are reckoned with the new number.
      if (item.num <= 0) this.drop([item.itemId]);
      else if (this._selectItem?.itemId === item.itemId) this._selectItem = item;
      // Entries dropped just above have no `LongId` any more and keep their 0.
      for (const entry of this._selectData) {
        if (entry.LongId?.includes(item.itemId)) entry.num = countOfStacks(entry.LongId);
      }
    }
    clock.frameOnce(1, this, this.redraw);
  }

  /** What was chosen may have changed while the connection was lost. */
  private renewChoices(): void {
    const chosen = this._selectItem?.itemId;
    this._selectItem = services.data.BagPack.find(({ itemId }) => itemId === chosen);
    for (const entry of this._selectData) {
      if (!entry.LongId) continue;
      const there = idsFor(entry);
      // Counted before the drop, which sets the number back to 0 if one of the ids is gone. Heroes
      // have no stacks to add up, so their number stays.
      if (entry.type !== WidgetType.heroesWanted) entry.num = countOfStacks(entry.LongId);
      this.drop(entry.LongId.filter(id => !there.includes(id)));
    }
  }

  /**
   * One lost id costs an entry its whole choice, not just that id, and each entry that holds the
   * id is cleared.
   */
  private drop(ids: readonly bigint[]): void {
    if (this._selectItem && ids.includes(this._selectItem.itemId)) this._selectItem = undefined;
    for (const entry of this._selectData) {
      if (entry.LongId?.some(id => ids.includes(id))) Object.assign(entry, { LongId: undefined, num: 0 });
    }
  }

  private redraw(): void {
    redraw(this._selectGList_1);
    redraw(this._selectGList_2);
  }
}

function redraw(list: List | undefined): void {
  if (list && !list.disposed) list.redraw();
}

/**
 * Adds up the stacks' numbers. An id that is no longer found counts as 0: stacks of 4 and 7 and a
 * lost one make 11.
 */
export const countOfStacks = (ids: readonly bigint[]): number =>
  ids.reduce((sum, id) => sum + Number(ItemProtoManager.Instance.getItemBySId(id)?.item_s?.num ?? 0), 0);

function fill(
  list: List,
  entries: readonly ExchangeEntry[],
  draw: (entry: ExchangeEntry, icon: Component) => void,
): void {
  const scrolls = entries.length > MOST_UNSCROLLED;
  list.rows(draw);
  list.items = entries;
  if (scrolls) list.width = SCROLLED_WIDTH;
  else list.fitToRows();
}

/** Shows what is chosen, or else what is wanted. Tells whether the player has something to offer. */
function drawWantedItem(entry: ExchangeEntry, icon: Component): boolean {
  const { id, needNum, selectType, LongId } = entry;
  // The choice is looked up among the stacks on offer, so an id that isn't there is drawn as if
  // nothing were chosen.
  const stacks = stacksFor(entry);
  const isModel = selectType === SelectType.model;
  const chosen = stacks.find(({ itemId }) => LongId?.includes(itemId));
  if (isModel || chosen) {
    itemUI(icon, chosen?.itemModelId ?? id, { click: ItemClick.none });
    itemUIType(icon, 1);
  } else {
    itemUInil(icon);
    showElement(icon, id);
  }
  // For a model one stack is enough to offer; otherwise all stacks together must reach the need.
  // With 4 and 5 of 10 wanted, a model gives true and the other kind false.
  return isModel ? stacks.length > 0 : countOfStacks(stacks.map(stack => stack.itemId)) >= needNum;
}

/**
 * As for items, but counted in heroes: one will do for a model, otherwise `needNum` of them must
 * be there. Without a model or a choice, the slot shows the wanted stars and element, with a head
 * picture looked up by star.
 */
function drawWantedHero(entry: ExchangeEntry, icon: Component): boolean {
  const { id, star, needNum, selectType, LongId } = entry;
  const heroes = heroesFor(entry);
  const isModel = selectType === SelectType.model;
  const chosen = heroes.find(({ godId }) => LongId?.includes(godId));
  if (isModel || chosen)
    godItemUI(icon, { modelId: chosen?.modelId ?? id, click: HeroClick.none, starCnt: star });
  else {
    const head = GodProtoManager.Instance.getProto_q_god_star(star)?.q_random_icon;
    godItemUInil(icon);
    godItemStar(icon, star);
    showElement(icon, id);
    picture(partsOf(icon).m_icon, head ? ResPath.get_God_Head(head) : '');
    show(icon, true, 'm_icon', 'm_stars');
  }
  return heroes.length >= (isModel ? 1 : needNum);
}

function showElement(icon: Component, element: number): void {
  writeElement(partsOf(icon).m_ele, element);
  show(icon, true, 'm_ele');
}
