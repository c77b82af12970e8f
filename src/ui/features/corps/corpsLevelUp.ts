/*
 * Shows what a new corps level changes: a row for each property with its total before and after,
 * and one more for the daily limit if that differs. The old level is the dialog's argument, the
 * new one comes in `dataVO.others`. `fill` compares the two levels' config rows and then stretches
 * the dialog to fit the list.
 */
import { q_legion } from '../../../data/config/honourProtoManagers';
import type { Property } from '../../../data/config/propertyTables';
import { lang } from '../../../framework/utils/lang';
import { GetAttrFontStyle } from '../../../framework/utils/markup';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { HappyGetKuang } from '../../framework/widgets/happyGetKuang';
import { PageCorps } from '../../packages/PageCorps';
import { type Bonus, bonusesOf, bonusText, bySort } from './corpsState';

const View = layout(PageCorps, 'CorpsLvUp', { kuang: 'm_kuang', changes: 'm_n4', closeTip: 'm_n6' });

/**
 * Both values are finished texts, and the name may carry markup, so it goes into an `html` field.
 */
type Change = readonly [name: string, before: string, after: string];

/** What the corps gives on its new level. */
export class CorpsLevelUp extends dialog(View) {
  override readonly renewal = 'goesOn';
  private frame!: HappyGetKuang;

  override initLogic() {
    const { kuang, changes, closeTip } = this.ui;
    this.frame = new HappyGetKuang(kuang);
    this.closesAnywhere(closeTip, lang('1304'));
    changes.rows<Change>(([name, before, after], row) => {
      row.m_n2.html = name;
      row.m_n3.text = before;
      row.m_n4.text = after;
    });
  }

  override onDisplay() {
    this.frame.playSoon();
  }

  override onRemove() {
    this.frame.clearEffect();
  }

  override fill(oldLevel: number) {
    const { changes } = this.ui;
    const newLevel = Number(this.dataVO?.others);
    // A level without a row counts as a limit of 0.
    const [oldCap, newCap] = [oldLevel, newLevel].map(level => q_legion.find(level)?.q_reward_daily_max ?? 0);
    const lines = bonusChanges(bonusesOf(oldLevel), bonusesOf(newLevel));
    if (oldCap !== newCap) lines.push([lang('125013'), String(oldCap), String(newCap)]);
    this.frame.setTitle(lang(oldCap === newCap ? '125011' : '125012'));
    changes.items = lines;
    // The old height must be noted before the list is fitted. If the list goes from 100 to 160,
    // the dialog grows by the same 60.
    const room = changes.height;
    changes.fitToRows();
    this.growTo(this.View!.height + changes.height - room);
  }
}

function bonusChanges(before: readonly Bonus[], after: readonly Bonus[]): Change[] {
  // A property may stand twice on one level, so its values are added: 10 and 5 give "+15". One
  // that a level lacks shows as 0 there.
  const total = (bonuses: readonly Bonus[], property: Property) => {
    const value = bonuses.reduce((sum, one) => sum + (one.property === property ? one.value : 0), 0);
    return bonusText({ property, value });
  };
  // The set merges equal property objects, not equal ids, so both levels must yield the same
  // object for a property.
  return [...new Set([...before, ...after].map(bonus => bonus.property))]
    .sort(bySort)
    .map(property => [
      GetAttrFontStyle(property.q_property_name),
      total(before, property),
      total(after, property),
    ]);
}
