/*
 * Shows possible outcomes and rewards as lists of icons. A subclass of `IconPreview` turns its
 * argument into entries in `fill` and passes along a function that draws one of them. Lists with
 * odds go through `listOdds`, which adds up the weights, sorts the outcomes and hands them to
 * `list`; the others call `list` directly. `RewardPreDlg` stands apart from these and nests a list
 * of icons in each row.
 */
import { type q_god_debris, q_skin } from '../../../data/config/godLookTables';
import { getRdebrisCanComposeGods } from '../../../data/config/gods/godDebris';
import type { UniversalDebris } from '../../../data/config/gods/godGrowthTables';
import type { q_skin_debris } from '../../../data/config/gods/godSkinProtoMgr';
import { q_god } from '../../../data/config/godTables';
import { type Item, q_item, q_random_item } from '../../../data/config/itemTables';
import type { Row } from '../../../data/config/table';
import { lang } from '../../../framework/utils/lang';
import { numberPairs } from '../../../framework/utils/text';
import type { View } from '../../../platform/kit/package';
import { introduceGod } from '../../common/gods/godDialogs';
import { dialog } from '../../framework/dialog';
import { HeroClick, ItemClick, setTap } from '../../framework/icons/clicks';
import { skinIcon } from '../../framework/icons/gearIcons';
import { godItemUI, godItemUIType } from '../../framework/icons/heroIcon';
import { writeFitted } from '../../framework/icons/parts';
import { layout } from '../../framework/layout';
import { CommonCom } from '../../packages/CommonCom';
import { drawGiftEntry } from './giftContents';
import { introduceSkin } from './itemPreviews';
import { chanceText, fineChanceText } from './odds';

// What a box, some pieces or a plan of rewards can give.

const Icons = layout(CommonCom, 'IconPreview', { frame: 'm_bg', list: 'm_gods' });
const Groups = layout(CommonCom, 'GroupPreview', { frame: 'm_bg', list: 'm_rewards' });

type Icon = View<(typeof CommonCom)['components']['ItemIconCom']>;
interface Outcome {
  id: number;
  weight: number;
  count?: number;
}

abstract class IconPreview extends dialog(Icons) {
  /**
   * The renderer is set with each fill and not once in `initLogic`, because `draw` closes over the
   * data of that fill. It is in place before the items are.
   */
  protected list<T>(title: string, entries: readonly T[], draw: (entry: T, icon: Icon) => void) {
    this.title = title;
    this.ui.list.rows<T>((entry, cell) => draw(entry, cell.m_item));
    this.ui.list.items = entries;
  }

  /** Lists outcomes by their rank, and by id where that is equal or unknown, each over its chance. */
  protected listOdds(
    outcomes: readonly Outcome[],
    rankOf: (id: number) => number | undefined,
    draw: (outcome: Outcome, icon: Icon) => void,
    chance = chanceText,
  ) {
    // Shares are relative to this sum, so the weights need not add up to a fixed number: 1, 1 and
    // 2 read as 25.00%, 25.00% and 50.00%.
    const total = outcomes.reduce((sum, { weight }) => sum + weight, 0);
    // `toSorted` leaves the caller's array as it was. The lower rank comes first; a difference of
    // 0 falls through `||` to the ids.
    const sorted = outcomes.toSorted((a, b) => {
      const [first, second] = [rankOf(a.id), rankOf(b.id)];
      return (first === undefined || second === undefined ? 0 : first - second) || a.id - b.id;
    });
    this.list(lang('2801'), sorted, (outcome, icon) => {
      // The name field carries the chance here, so it is written after `draw`, which might
      // otherwise put a name over it.
      draw(outcome, icon);
      writeFitted(icon.m_name, chance(outcome.weight, total));
      icon.m_name.visible = true;
      icon.m_name.alpha = 1;
    });
  }
}

/**
 * The id comes first and the weight second here, unlike in the table that `ItemRandomPreDlg`
 * reads.
 */
const outcomesOf = (text: string): Outcome[] => numberPairs(text).map(([id, weight]) => ({ id, weight }));
const rankOfGod = (id: number | undefined) => q_god.find(id)?.q_t1;

/**
 * A model that isn't in `q_god` still gets its icon, but neither a type mark nor a tap, as there
 * is nothing to introduce.
 */
function drawGod(icon: Icon, modelId: number, star: number | null = null): void {
  godItemUI(icon, { modelId, click: HeroClick.none, starCnt: star });
  if (!q_god.find(modelId)) return;
  godItemUIType(icon, 0);
  setTap(icon, () => introduceGod(modelId));
}

export class RandomPreview extends IconPreview {
  override fill([debris]: readonly [Row<typeof q_god_debris>]) {
    this.listOdds(outcomesOf(debris.q_proPreview), rankOfGod, ({ id }, icon) =>
      drawGod(icon, id, debris.q_godstar),
    );
  }
}

export class SkinRandomPreview extends IconPreview {
  override fill([debris]: readonly [Row<typeof q_skin_debris>]) {
    // A skin ranks as the god it belongs to; skins of equally ranked gods follow by their own id.
    const rankOf = (id: number) => rankOfGod(q_skin.find(id)?.q_godId);
    this.listOdds(outcomesOf(debris.q_preview), rankOf, ({ id }, icon) => {
      skinIcon(icon, id);
      setTap(icon, () => introduceSkin(id));
    });
  }
}

export class ItemRandomPreDlg extends IconPreview {
  override fill([box]: readonly [Item]) {
    // Each group reads weight, id, count: 30, 7, 2 is a weight of 30 for two of item 7. A box
    // without a row gives `numberPairs` undefined.
    const outcomes = numberPairs(q_random_item.find(box.q_id)?.q_reward).map(([weight, id, count]) => ({
      weight,
      id,
      count,
    }));
    // Negated so that the higher quality comes first: 5 and 3 become -5 and -3. An unknown item
    // has no rank.
    const bestFirst = (id: number) => {
      const item = q_item.find(id);
      return item && -item.q_quality;
    };
    // Rare prizes need the third decimal: a weight of 1 in 50000 would read 0.00% and is shown as
    // 0.002%.
    this.listOdds(
      outcomes,
      bestFirst,
      ({ id, count = 0 }, icon) => drawGiftEntry(icon, [id, count]),
      fineChanceText,
    );
  }
}

export class UniversalGodPre extends IconPreview {
  override fill([debris]: readonly [UniversalDebris]) {
    this.list(lang('2802'), getRdebrisCanComposeGods(debris), (id, icon) => drawGod(icon, id));
  }
}

export type ItemsPreviewArgs = readonly [
  title: string | null,
  items: readonly { itemModelId: number; num: number | bigint }[],
];

export class ItemsPreviewDlg extends IconPreview {
  override fill([title, items]: ItemsPreviewArgs) {
    // An empty title falls back to the default just as null does. Counts may be bigint, and as
    // numbers they are exact up to 2 ** 53.
    this.list(title || lang('showreward'), items, ({ itemModelId, num }, icon) =>
      drawGiftEntry(icon, [itemModelId, Number(num)]),
    );
  }
}

export interface PreItem {
  mid: number;
  num: number;
}
export interface PreItemData {
  title: string;
  reward: readonly PreItem[];
}
export interface PreRewardData {
  title: string;
  items: readonly PreItemData[];
}

/** Rewards in groups, each under its title. */
export class RewardPreDlg extends dialog(Groups) {
  override initLogic() {
    this.ui.list.rows<PreItemData>(({ title, reward }, row) => {
      row.m_day.text = title;
      // The inner list gets its renderer each time the outer row is drawn, so the cell doesn't
      // depend on what it showed before.
      row.m_items.rows<PreItem>(({ mid, num }, icon) =>
        drawGiftEntry(icon, [mid, num], ItemClick.tipsAndWays),
      );
      row.m_items.items = reward;
    });
  }

  override fill([{ title, items }]: readonly [PreRewardData]) {
    this.title = title;
    this.ui.list.items = items;
  }
}
