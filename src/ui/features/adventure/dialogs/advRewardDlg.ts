/*
 * Lists the rewards still to be found in one kind of box of a chapter. The arguments name the
 * chapter and the box kind; the chapter's things are stripped of the opened ones, turned into
 * treasures by contentOf, summed by item and sorted for the list. Hallows travel through the same
 * path as items but carry a type, which decides their drawing and their place in the order.
 */
import { AdvProtoMgr } from '../../../../data/config/adventure/advProtoMgr';
import { type AdvThing, ThingType } from '../../../../data/config/adventure/advTables';
import { DropOutManager } from '../../../../data/config/copies/dropOutManager';
import { q_item } from '../../../../data/config/itemTables';
import { services } from '../../../../framework/services';
import { lang } from '../../../../framework/utils/lang';
import { dialog } from '../../../framework/dialog';
import { itemUIType } from '../../../framework/icons/itemIcon';
import { RewardKind, showReward } from '../../../framework/icons/rewardList';
import { layout } from '../../../framework/layout';
import { PageAdventure } from '../../../packages/PageAdventure';
import { BoxKind } from '../advUtils';

interface Treasure {
  type?: number;
  itemModelId: number;
  num: number;
}

const View = layout(PageAdventure, 'AdvRewardDlg', { frame: 'm_n0', treasures: 'm_items' });
const tables = AdvProtoMgr.Instance;

/** What the unopened boxes of a chapter hold. */
export class AdvRewardDlg extends dialog(View) {
  override initLogic() {
    this.title = lang('110027');
    this.ui.treasures.rows<Treasure>((treasure, icon) => {
      showReward(icon, treasure);
      if (!isHallow(treasure)) itemUIType(icon);
    });
  }

  override fill([chapter, kind]: readonly [chapter: number, boxKind: number]) {
    // Without panel info for the chapter nothing counts as opened, so the full contents are
    // listed.
    const opened = services.data.AdventureData.getAdvPanelInfo(chapter)?.boxList ?? [];
    const left = tables.getChapterThings(chapter).filter(({ q_key }) => !opened.includes(q_key));
    // Equal items from several boxes become one entry: 2 and then 3 of item 7 end as a single
    // treasure with num 5.
    const sums = new Map<number, Treasure>();
    for (const treasure of left.flatMap(event => contentOf(tables.thingOf(event), kind)))
      sums.set(treasure.itemModelId, {
        ...treasure,
        num: treasure.num + (sums.get(treasure.itemModelId)?.num ?? 0),
      });
    // Hallows come first, then higher quality, and the higher id settles a tie, so the order
    // doesn't depend on which box was read first.
    this.ui.treasures.items = [...sums.values()].sort(
      (a, b) =>
        Number(isHallow(b)) - Number(isHallow(a)) ||
        qualityOf(b) - qualityOf(a) ||
        b.itemModelId - a.itemModelId,
    );
  }
}

const isHallow = ({ type }: Treasure) => type === RewardKind.hallow;
const qualityOf = (treasure: Treasure) =>
  isHallow(treasure) ? 0 : (q_item.get(treasure.itemModelId)?.q_quality ?? 0);

const itemsOf = (drop: string): Treasure[] =>
  DropOutManager.Instance.getDropShow(drop).map(([itemModelId, num]) => ({ itemModelId, num }));

/**
 * A thing of another kind, or none at all, gives an empty list, which flatMap drops. A hallow
 * counts as content of the big boxes and is skipped when small ones are asked for.
 */
function contentOf(thing: AdvThing | undefined, kind: number): Treasure[] {
  if (thing?.q_type === (kind === BoxKind.big ? ThingType.bigBox : ThingType.smallBox))
    return itemsOf(thing.q_param);
  if (thing?.q_type !== ThingType.hallow || kind !== BoxKind.big) return [];
  // The parameter holds the hallow's id and its drop, parted by a semicolon: '12;abc' gives one
  // hallow 12, followed by the items of drop 'abc'.
  const [hallow, drop = ''] = thing.q_param.split(';');
  return [{ type: RewardKind.hallow, itemModelId: Number(hallow), num: 1 }, ...itemsOf(drop)];
}
