/*
 * Shows a dragon before and after its new star, side by side, with what the star has improved. The
 * renderer set in initLogic writes plain text triples, which fill builds from the level cap and
 * the attributes. The effect object is also made in initLogic, and must exist before onDisplay
 * plays it and onRemove clears it.
 */
import { lang } from '../../../framework/utils/lang';
import { setStars } from '../../common/dragons/dragonUtils';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { setDragonItem } from '../../framework/uiFactory';
import { HappyGetKuang } from '../../framework/widgets/happyGetKuang';
import { PageDragon } from '../../packages/PageDragon';
import { attributesAt, owned, TabIcon, tables } from './parts';

const View = layout(PageDragon, 'UpStarSuccessDlg', {
  kuang: 'm_kuang',
  before: 'm_godIcon_0',
  after: 'm_godIcon_1',
  starsBefore: 'm_rarity1',
  starsAfter: 'm_rarity2',
  gains: 'm_attrList',
  funcIcon: 'm_funcIcon',
  funcTitle: 'm_funcTitle',
  tip: 'm_tip',
});

type Gain = readonly [name: string, before: string, after: string];

/** What stars open, by the row of the configuration that says how many it takes. */
const OPENED = [
  { row: 1, icon: TabIcon.skills, text: '128040' },
  { row: 2, icon: TabIcon.training, text: '128038' },
];

/** A dragon has gained a star. */
export class UpStarSuccessDlg extends dialog(View) {
  override readonly renewal = 'goesOn';
  private kuang!: HappyGetKuang;

  override initLogic(): void {
    this.kuang = new HappyGetKuang(this.ui.kuang);
    this.kuang.setTitle(lang('128031'));
    this.closesAnywhere(this.ui.tip);
    this.ui.gains.rows<Gain>(([name, before, after], row) => {
      row.m_attrName.text = name;
      row.m_lastValue.text = before;
      row.m_curValue.text = after;
    });
  }

  override onDisplay(): void {
    this.kuang.playSoon();
  }

  override onRemove(): void {
    this.kuang.clearEffect();
  }

  /**
   * The stars are the count already reached, so the earlier state is one less: with 3 stars the
   * dialog compares 2 and 3. The level is the same on both sides, so the differences come from the
   * star alone.
   */
  override fill([id, stars]: [number, number]): void {
    if (!id) return;
    const { ui } = this;
    const level = owned().getLv(id);
    // A star count without a configuration row is given a cap of 1.
    const capAt = (count: number) => String(tables.getDragonStars(count)?.q_maxLv ?? 1);
    // Number makes the strict comparison work whatever form the parameter has; a missing row gives
    // NaN, which equals no star count, so nothing is announced.
    const opened = OPENED.find(({ row }) => Number(tables.getMainCfg(row)?.q_param) === stars);

    setDragonItem(ui.before, id);
    setDragonItem(ui.after, id);
    setStars(ui.starsBefore, stars - 1);
    setStars(ui.starsAfter, stars);
    ui.gains.items = [
      [lang('106704'), capAt(stars - 1), capAt(stars)],
      ...attributesAt(id, [level, stars - 1], [level, stars]).map(one => [
        one.name,
        one.getNum1Text(),
        one.getNum2Text(),
      ]),
    ];
    ui.funcIcon.url = opened?.icon ?? '';
    ui.funcTitle.text = opened ? lang(opened.text) : '';
  }
}
