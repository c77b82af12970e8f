/*
 * Shows the spirits of a hallow as pages to turn, with arrows at the sides and a glow on the one
 * in view if it is awake. draw rebuilds the list of levels, scrolls to the page that matters and
 * sets a timer for the glow; after that the scroll events keep arrows and glow in step. The
 * hallow, its levels and the page in view are shared by these methods, and onRemove has to be
 * called to stop the timers.
 */
import { ResPath } from '../../../core/resPath';
import { UI3DScene } from '../../../d3/ui/ui3DScene';
import { parseAttrs } from '../../../data/config/holyLand/dragonProtoMgr';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { lang } from '../../../framework/utils/lang';
import { warpColorStr } from '../../../framework/utils/markup';
import { LvStr } from '../../../framework/utils/text';
import { clock } from '../../../platform/clock';
import { onOffer } from '../../framework/offers';
import { setObjPos } from '../../framework/utils/placing';
import { drawAttribute, node, type Part, tables } from './parts';
import type { Click, Section } from './sections';

const MIDDLE = 360;
const HEADER_GAP = 10;
/** For so long a spirit that has just woken is shown, before the list turns to the next. */
const ADMIRING = 1000;
const GLOW = 'UIEffect_shengwuql';
/** The middle of a spirit's picture. */
const GLOW_PLACE = { x: 190, y: 170 };

/** The spirits of a hallow, a page each: those that are awake, and the next. */
export class SpiritSection implements Section {
  private holyId = 0;
  private levels: number[] = [];
  private _spiritIndex = 0;
  /**
   * One scene for a row, made when the row first glows and used again later. Clearing empties a
   * scene but leaves it in the map.
   */
  private readonly scenes = new Map<Part<'SpiritItem'>, UI3DScene>();

  constructor(
    private readonly view: Part<'SpiritCom'>,
    click: Click,
  ) {
    const { m_spirits: list } = view;
    list.rows<number>((level, row) => this.drawSpirit(level, row));
    // Arrows follow while the list moves; the glow waits until it rests.
    list.on('scroll', () => this.drawArrows());
    list.on('scrollEnd', () => this.showEffect());
    click(view.m_left, () => list.turnPage(-1));
    click(view.m_right, () => list.turnPage(1));
  }

  draw(id: number): void {
    const { m_spirits: list } = this.view;
    // Counts as 0 for another hallow, so that its longer list is not taken for a spirit that has
    // just woken.
    const before = id === this.holyId ? this.levels.length : 0;
    const { spirit } = node().getLvStage(id);
    this.holyId = id;
    // With spirit 3 awake these are the levels up to 4, as far as the tables have them.
    this.levels = tables.holyspirit_protos
      .keys()
      .filter(level => level <= spirit + 1)
      .sort((a, b) => a - b);
    const count = this.levels.length;
    const hasGrown = before > 0 && count > before;
    list.items = this.levels;
    // If the list grows from 4 to 5, it goes to index 3, the spirit that just woke; otherwise to
    // the last page. When the very last spirit wakes nothing is added, and the last page is that
    // spirit. An empty list gives 0.
    list.scrollTo(Math.max(count - (hasGrown ? 2 : 1), 0));
    // Drops the timers of an earlier draw, which could otherwise turn a page of the new list.
    clock.clearAll(this);
    clock.frameOnce(1, this, hasGrown ? this.delayShowEffect : this.showEffect);
  }

  onRemove(): void {
    clock.clearAll(this);
    // With no levels left, the next draw sees no growth, even for the same hallow.
    this.levels = [];
    this._spiritIndex = 0;
    this.clearEffects();
  }

  private drawSpirit(spiritLevel: number, row: Part<'SpiritItem'>): void {
    const spirit = tables.get_q_holyspirit(spiritLevel);
    if (!spirit) return;
    const { m_button: button } = row;
    const hallow = node().getLvStage(this.holyId);
    // Three conditions, on skill level, the sum of halo levels and the refine count. Each is met
    // at its level or above: 10 is enough for 10.
    const needs = [
      { key: '106049', has: hallow.level, level: spirit.q_skill_lv },
      { key: '8004', has: node().totalHaloLvs(this.holyId), level: spirit.q_halo_lv },
      { key: '8015', has: hallow.count, level: spirit.q_refine_lv },
    ].map(({ key, has, level }) => ({ text: `${lang(key)} ${LvStr}${level}`, isMet: has >= level }));
    // Used twice: as the reason the offer gives, and to keep the red dot off until nothing is
    // missing.
    const missing = needs.filter(({ isMet }) => !isMet).map(({ text }) => text);
    const isAwake = spiritLevel <= hallow.spirit;

    row.m_bg.url = `${ResPath.CommonUIPath}hallows_sq_di.png`;
    row.m_icon.url = `${ResPath.Icon}holy/${spirit.q_pic}.png`;
    row.m_attrs.rows(drawAttribute);
    row.m_attrs.items = parseAttrs(spirit.q_atrrs);
    row.m_title.text = lang('8022');
    row.m_level.text = LvStr + spiritLevel;
    setObjPos([row.m_title, row.m_level], MIDDLE, HEADER_GAP);
    row.m_need.visible = !isAwake;
    row.m_need.html = needs
      .map(({ text, isMet }) => warpColorStr(isMet ? GlobalConst.DEEP_GREEN : GlobalConst.GRAY, text))
      .join(' / ');

    // An awake spirit below the top level reads 'trigger', the one at the top 'fullLevel'.
    if (isAwake) button.title = lang(spiritLevel < tables.maxSpiritLv ? 'trigger' : 'fullLevel');
    else button.title = lang('8023');
    onOffer(button, () => ({
      whyNot: !isAwake && missing.length > 0 && lang('spiritNeeds', missing.join(', ')),
      does: () => node().ReqHolySpiritActive(this.holyId),
    }));
    button.touchable = !isAwake;
    button.m_rp.visible = !isAwake && !missing.length;
    button.m_type.selectedPage = isAwake ? 'grey' : 'gold';
    // The row may have shown another spirit before, whose glow must not stay; showEffect puts a
    // new one on.
    this.scenes.get(row)?.clear();
  }

  private drawArrows(): void {
    const { m_spirits: list, m_left, m_right } = this.view;
    // Takes the glow away as soon as the page changes, before the scrolling ends. The comparison
    // needs the old index, so it comes before the update.
    if (list.page !== this._spiritIndex) this.clearEffects();
    this._spiritIndex = list.page;
    m_left.visible = this._spiritIndex > 0;
    m_right.visible = this._spiritIndex < this.levels.length - 1;
  }

  /** A spirit that is awake glows. */
  private showEffect(): void {
    // Comes first because it brings _spiritIndex up to date, which the lines below rely on.
    this.drawArrows();
    this.clearEffects();
    const row = this.view.m_spirits.rowOf(this._spiritIndex);
    // The last page is often a spirit still asleep, which gets no glow.
    if (!row || this.levels[this._spiritIndex] > node().getLvStage(this.holyId).spirit) return;
    const scene = this.scenes.get(row) ?? new UI3DScene(row.m_effect);
    this.scenes.set(row, scene);
    scene.setAutoClear(true);
    scene.loadEffectAtSprite(GLOW, row.m_effect, GLOW_PLACE);
  }

  private delayShowEffect(): void {
    this.showEffect();
    // Set in the name of this section, so clearAll in draw or onRemove cancels the turn if it is
    // still to come.
    clock.once(ADMIRING, this, () => this.view.m_spirits.turnPage(1));
  }

  private clearEffects(): void {
    for (const scene of this.scenes.values()) scene.clear();
  }
}
