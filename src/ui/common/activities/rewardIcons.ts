import { RewardType } from '../../../data/nodes/activities/activityKinds';
import { GetNumArray } from '../../../framework/utils/text';
import type { Component } from '../../../platform/kit/component';
import type { List } from '../../../platform/kit/list';
import { HeroClick, setTap } from '../../framework/icons/clicks';
import { godItemUI } from '../../framework/icons/heroIcon';
import { showItem } from '../../framework/icons/itemIcon';
import { introduceGod } from '../gods/godDialogs';

/** Kind, id and count; see `RewardType`. */
export type RewardEntry = readonly number[];

/** The entries that have exactly their three numbers. */
export const wholeEntries = (params: readonly string[]): RewardEntry[] =>
  params.filter(text => text.split(',').length === 3).map(GetNumArray);

export const isKnownKind = ([kind]: RewardEntry): boolean =>
  kind === RewardType.item || kind === RewardType.hero;

/** A tap introduces the hero, at the star that the icon shows. */
export function showHero(icon: Component, modelId: number, star: number | null = null): void {
  godItemUI(icon, { modelId, click: HeroClick.none, starCnt: star });
  setTap(icon, () => introduceGod(modelId, star));
}

/** Whatever is no item is a hero. */
export function showItemOrHero(icon: Component, [kind, id, count]: RewardEntry): void {
  if (kind === RewardType.item) showItem(icon, id, count);
  else showHero(icon, id);
}

export function fillList<Item, Row extends Component>(
  list: List<Row>,
  items: readonly Item[],
  draw: (row: Row, item: Item, index: number) => void,
): void {
  list.rows<Item>((item, row, index) => draw(row, item, index));
  list.items = items;
}

/** Shows every "kind,id,count" as an item, whatever its kind. */
export const fillItems = (list: List, params: readonly string[]): void =>
  fillList(list, params.map(GetNumArray), (icon, [, id, count]) => showItem(icon, id, count));
