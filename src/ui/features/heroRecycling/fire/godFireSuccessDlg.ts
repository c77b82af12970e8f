/*
 * Sets a hero before a rebirth beside the same hero after it: icon, rarity label and one row for
 * each id in FIRE_ATTRIBUTES. initLogic prepares how a row is drawn, and fill looks up both
 * records by the one godId and hands the rows over. A change event of the gods runs fill again
 * with the same args, so values that come late replace the earlier ones.
 */
import { PropertyProtoManager } from '../../../../data/config/propertyProtoManager';
import { q_property } from '../../../../data/config/propertyTables';
import { GodDataCtrl } from '../../../../data/gods/godDataCtrl';
import { services } from '../../../../framework/services';
import { GlobalConst } from '../../../../framework/utils/globalConst';
import { lang } from '../../../../framework/utils/lang';
import { GetAttrFontStyle } from '../../../../framework/utils/markup';
import type { GodInfo } from '../../../../protocol/godRecords';
import { drawGod } from '../../../common/godIcons';
import { dialog } from '../../../framework/dialog';
import { setGodRarity } from '../../../framework/icons/labels';
import { layout } from '../../../framework/layout';
import { HappyGetKuang } from '../../../framework/widgets/happyGetKuang';
import { PageGod } from '../../../packages/PageGod';
import { FIRE_ATTRIBUTES } from './godFireData';

const View = layout(PageGod, 'GodFireSuccessDlg', {
  kuang: 'm_kuang',
  closeTip: 'm_tip',
  before: 'm_godIcon_0',
  after: 'm_godIcon_1',
  lastRarity: 'm_lastRarity',
  rarity: 'm_curRarity',
  changes: 'm_attrList',
  note: 'm_note',
});

const ctrl = GodDataCtrl.Instance;

interface Change {
  name: string;
  before: number | bigint;
  after: number | bigint;
}

/** A hero before and after its rebirth. The callback runs when it closes. */
export class GodFireSuccessDlg extends dialog(View) {
  override readonly renewal = 'goesOn';
  private kuang!: HappyGetKuang;

  override initLogic() {
    const { kuang, closeTip, changes, note } = this.ui;
    this.kuang = new HappyGetKuang(kuang);
    this.kuang.setTitle(lang('107309'));
    this.closesAnywhere(closeTip);
    note.text = lang('rebornNote');
    // The new value is green only when it is greater: 120 to 150 turns green, while 150 to 150 or
    // a drop stays white. The comparison also holds when one side is a bigint and the other a
    // number.
    changes.rows<Change>(({ name, before, after }, row) => {
      row.m_attrName.text = name;
      row.m_lastValue.text = String(before);
      row.m_curValue.text = String(after);
      row.m_curValue.color = after > before ? GlobalConst.DEEP_GREEN : GlobalConst.WHITE;
    });
    // The new attributes may come after the reply that opens this window.
    this.listen(services.data.onChangGod, () => this.fill(this.args));
  }

  override onDisplay() {
    this.kuang.playSoon();
  }

  override fill([godId]: readonly [godId: bigint]) {
    const { ui } = this;
    // Both records are needed. While one is missing, nothing is touched, and a later change event
    // tries again.
    const [before, after] = [ctrl.getInfoBefore(godId), ctrl.getGodInfoByGodId(godId)];
    if (!before || !after) return;
    for (const [god, icon, rarity] of [
      [before, ui.before, ui.lastRarity],
      [after, ui.after, ui.rarity],
    ] as const) {
      drawGod(icon, god);
      setGodRarity(rarity, god.starCnt);
      // Centres the label under its icon's span: with the icon at x 100 and 120 wide, a label 60
      // wide goes to 130.
      rarity.x = icon.x + (icon.width - rarity.width) / 2;
    }
    // An attribute that the hero lacks counts as 0, so its row is still shown.
    const attributeOf = (god: GodInfo, id: number) =>
      PropertyProtoManager.getServerValue(god.abilityInfo, id) ?? 0;
    ui.changes.items = FIRE_ATTRIBUTES.map(id => ({
      name: GetAttrFontStyle(q_property.get(id)?.q_property_name ?? '', false),
      before: attributeOf(before, id),
      after: attributeOf(after, id),
    }));
  }

  override onRemove() {
    // The callback is taken out and cleared before it runs, so that closing again from within it
    // can't run it twice.
    const { callback } = this;
    this.ui.changes.items = [];
    this.callback = null;
    callback?.();
    this.kuang.clearEffect();
  }
}
