/*
 * Fills activity headers that show items, heroes or currencies from the parameters of their
 * widgets. In each `draw`, `walk` matches handlers to widgets by control index, and a handler
 * writes straight into the view. The two money titles share one `draw` and differ only in the icon
 * and count pairs they supply. Counts taken from the bag are written inside `drawByMeans`
 * callbacks, apart from the rest of the drawing, so that they can follow the bag.
 */
import { ItemProtoManager, itemIconUrl } from '../../../../data/config/itemProtoManager';
import { q_item } from '../../../../data/config/itemTables';
import { getGodProto } from '../../../../data/gods/godRules';
import { RewardType } from '../../../../data/nodes/activities/activityKinds';
import { paramsAt, textAt } from '../../../../data/nodes/activities/widgetParams';
import { lang } from '../../../../framework/utils/lang';
import { UBB2HTML } from '../../../../framework/utils/markup';
import { GetNumArray, shortNumberByUnit } from '../../../../framework/utils/text';
import type { Component } from '../../../../platform/kit/component';
import { activityView } from '../../../common/activities/activityView';
import { starOrMost } from '../../../common/activities/exchangeEntries';
import { widget } from '../../../common/activities/newActivityCom';
import { fillList, isKnownKind, showHero } from '../../../common/activities/rewardIcons';
import { drawByMeans } from '../../../framework/drawnByMeans';
import { textGodQuality } from '../../../framework/icons/heroIcon';
import { itemUIType, showItem, textQuality } from '../../../framework/icons/itemIcon';
import { showHelpDialog } from '../../../framework/utils/confirmations';

const ownedText = (itemId: number) => shortNumberByUnit(ItemProtoManager.Instance.getBagNumByMid(itemId));

/** Two texts above amounts that follow the bag. */
abstract class MoneyTitle extends widget(activityView('title_4')) {
  /**
   * Called inside the `drawByMeans` callback, so counts must be read here and not kept from an
   * earlier call. Each pair fills one cell.
   */
  protected abstract amounts(): (readonly [icon: string, count: string])[];

  draw() {
    const { m_tip_0, m_tip_1, m_list } = this.ui;
    this.walk({ 0: this.background, 1: this.into(m_tip_0), 2: this.into(m_tip_1) });
    drawByMeans(m_list, () =>
      fillList(m_list, this.amounts(), (cell, [icon, count]) => {
        cell.m_icon.url = icon;
        cell.m_count.text = count;
      }),
    );
  }
}

const HELD_ITEMS = 3;

/** Shows how many of some items the player has. */
export class NewActivityTitle_4 extends MoneyTitle {
  protected amounts() {
    // An entry with fewer than two numbers is dropped and takes no cell. An entry of another kind
    // than item keeps its cell but leaves it blank, so the cells after it don't move up.
    return paramsAt(this.widgets, HELD_ITEMS)
      .map(GetNumArray)
      .filter(entry => entry.length >= 2)
      .map(([kind, id]) =>
        kind === RewardType.item ? ([itemIconUrl(id), ownedText(id)] as const) : (['', ''] as const),
      );
  }
}

const Currency = { icon: 3, amount: 4 } as const;

/** Shows a currency that the activity counts itself. */
export class NewActivityTitle_13 extends MoneyTitle {
  protected amounts() {
    // A single pair, so the list has one cell. The amount is parameter 1 of its widget, not the
    // first one, and is shown as the text it arrives as.
    return [[textAt(this.widgets, Currency.icon), textAt(this.widgets, Currency.amount, 1)] as const];
  }
}

const Help = { content: 4, title: 6 } as const;

/** What can be had for one item. */
export class NewActivityTitle_7 extends widget(activityView('title_7')) {
  override initLogic() {
    this.ui.m_name.text = lang('100103');
    this.click(this.ui.m_help, () => {
      // Read at the click and not in `initLogic`, so the dialog shows the texts of the current
      // widgets. If either text is missing or empty, the click does nothing.
      const [[title], [content]] = [paramsAt(this.widgets, Help.title), paramsAt(this.widgets, Help.content)];
      if (title && content) showHelpDialog(null, title, content);
    });
  }

  draw() {
    const { m_cd, m_icon2, m_cost, m_tips, m_list, m_rewardTitle } = this.ui;
    this.walk({
      0: this.background,
      1: this.into(m_cd),
      2: ({ params }) => {
        // The second number of the entry is the item's id. An item without a row in the table
        // leaves the name blank in the tip.
        const [, id] = GetNumArray(params[0]);
        const name = q_item.find(id)?.q_name ?? '';
        m_icon2.url = itemIconUrl(id);
        // Only the count is wrapped, so a change in the bag rewrites this one text and leaves the
        // icon and the tip alone.
        drawByMeans(m_cost, () => {
          m_cost.text = ownedText(id);
        });
        m_tips.html = UBB2HTML(lang('100104', name));
      },
      // Only the id of each entry is used; its kind is not looked at and no count is passed on.
      3: ({ params }) =>
        fillList(m_list, params.map(GetNumArray), (icon, [, id]) => {
          showItem(icon, id);
          itemUIType(icon);
        }),
      5: this.into(m_rewardTitle),
    });
    this.roll(m_list);
  }
}

/** Presents items and heroes, and names the last of them. */
export class NewActivityTitle_8 extends widget(activityView('title_8')) {
  draw() {
    const { m_n3, m_n5, m_n6, m_n7 } = this.ui;
    this.walk({
      0: this.background,
      // The field gets the full width of the title before the text is set, then shrinks to the
      // text plus 2: a text 148 wide gives a field of 150. Without the first step, a redraw would
      // lay out a longer text within the narrow width left by the last one.
      1: one => {
        m_n7.width = this.ui.width;
        this.SetText(one, m_n7);
        m_n7.width = m_n7.textWidth + 2;
      },
      2: this.into(m_n5),
      // Unknown kinds must be filtered out here, because `drawIcon` takes whatever isn't an item
      // for a hero.
      3: ({ params }) =>
        fillList(m_n3, params.map(GetNumArray).filter(isKnownKind), (icon, entry) =>
          this.drawIcon(icon, entry),
        ),
      4: one => {
        m_n6.letterSpacing = -2;
        m_n6.leading = 4;
        this.SetText(one, m_n6);
      },
    });
  }

  /**
   * Runs once per entry and overwrites `m_n4` each time, which is why the name of the last entry
   * remains. The third number counts only for items and is 0 if absent; the fourth is the star and
   * counts only for heroes.
   */
  private drawIcon(icon: Component, [kind, id, count = 0, star]: readonly number[]): void {
    const item = q_item.find(id);
    if (kind === RewardType.item) {
      showItem(icon, id, count);
      this.ui.m_n4.ubb = textQuality(item?.q_quality ?? 0, item?.q_name ?? '');
    } else {
      // Icon and name get their star from the same call, so the colour of the name agrees with the
      // hero shown.
      showHero(icon, id, starOrMost(id, star));
      this.ui.m_n4.ubb = textGodQuality(starOrMost(id, star), getGodProto(id)?.q_name ?? '');
    }
  }
}
