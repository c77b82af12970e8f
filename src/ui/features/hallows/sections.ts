/*
 * Draws three of the panels below a hallow: level and skill, halos, and refining. Each class sets
 * its fixed texts and row renderers once in the constructor; draw then reads the tables and the
 * node for the given hallow and fills the view. Requests go out through the node, and nothing here
 * listens for the answer, so the owner has to call draw again to show new values.
 */
import { type CostInfo, costsOf } from '../../../data/config/gods/costs';
import { RefineLimits } from '../../../data/nodes/holyLand/hallowsDataNode';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { lang } from '../../../framework/utils/lang';
import { warpColorStr } from '../../../framework/utils/markup';
import { GetNumArray, LvStr } from '../../../framework/utils/text';
import type { Controller } from '../../../platform/kit/controller';
import type { DisplayNode } from '../../../platform/node';
import { onOffer } from '../../framework/offers';
import { openDialog } from '../../framework/openDialog';
import {
  attributeName,
  drawAttribute,
  drawHeldAndNeed,
  drawNeed,
  gainText,
  haloIconOf,
  node,
  type Part,
  skillIconOf,
  skillLineOf,
  sorted,
  tables,
} from './parts';

/** One of the panels below a hallow. */
export interface Section {
  /**
   * May be called again, for the same hallow or another. A section that holds timers or effects
   * stops them in onRemove.
   */
  draw(holyId: number): void;
  onRemove?(): void;
}

/** Binds a tap as the page does. */
export type Click = (node: DisplayNode, fn: () => void) => void;

const LEVEL_TOO_LOW_TO_REFINE = 140003;

export class LevelSection implements Section {
  constructor(
    private readonly view: Part<'SkillCom'>,
    private readonly click: Click,
  ) {
    view.m_stageTitle.text = lang('103002');
    view.m_skillTitle.text = lang('106049');
    view.m_skillKind.text = lang('102033');
    view.m_costs.rows<CostInfo>(drawNeed);
  }

  draw(id: number): void {
    const { view } = this;
    const { m_button: button } = view;
    const hallow = tables.get_holyrelic(id);
    const { level, stage } = node().getLvStage(id);
    // A level without a row or without a cost cannot rise: the button is hidden, the costs are
    // empty and stepPrice is not asked.
    const canRise = !!tables.get_holyrelic_level(level)?.q_cost;
    const costs = canRise ? costsOf(node().stepPrice(id)) : [];
    // One button does both steps. At a break it opens UpGradeDialog, which makes its own offer
    // with the price; otherwise it asks for the next level at the costs shown here.
    const isAtBreak = node().canUpGrade(id);
    // Level 12 under a cap of 20 reads "12/20"; a stage without a break row shows the word for max
    // in place of the cap.
    const cap = tables.get_holyrelic_break(stage)?.q_maxLv ?? lang('max');

    view.m_costs.items = costs;
    button.visible = canRise;
    button.m_type.selectedPage = isAtBreak ? 'breach' : 'levelUp';
    button.title = lang(isAtBreak ? '103002' : 'LevelUp');
    button.m_rp.visible = node().holyUnLocked(id) && node().holyHasRp(id);
    view.m_skill.m_icon.url = skillIconOf(hallow);
    view.m_skillName.text = skillLineOf(hallow, level);
    view.m_level.html = LvStr + level + warpColorStr(GlobalConst.GRAY, `/${cap}`);
    // One that is yet to be found has no price either.
    view.m_caption.text = level ? lang(canRise ? 'idealv' : 'fullLevel') : '';
    view.m_stage.text = node().getStageString(stage);

    // Bound at each draw, since both handlers hold on to the id, and the offer to the costs, of
    // this draw.
    this.click(view.m_skill, () => node().showSkillWindow(id));
    onOffer(button, () =>
      isAtBreak
        ? { does: () => openDialog(DialogWindowType.UpGradeDialog, id, { isModal: true }) }
        : { costs, does: () => node().ReqHolyUpgrade(id) },
    );
  }
}

export class HaloSection implements Section {
  /**
   * The rows get just a halo's id, so they and their taps take the hallow from here.
   */
  private holyId = 0;

  constructor(
    private readonly view: Part<'HaloCom'>,
    click: Click,
  ) {
    view.m_attrTitle.text = lang('8008');
    view.m_haloTitle.text = lang('8004');
    view.m_attrs.rows(drawAttribute);
    view.m_halos.rows<number>((haloId, row, index) => {
      const isUnlocked = node().haloUnLocked(this.holyId, haloId);
      row.name = `halo${index}`;
      row.m_icon.url = haloIconOf(haloId);
      row.m_rp.visible = node().canHaloLevelUp(this.holyId, haloId);
      row.m_state.selectedPage = isUnlocked ? 'open' : 'locked';
      row.m_level.text = isUnlocked ? LvStr + node().GethaloLv(this.holyId, haloId) : '';
      // A locked halo can be tapped too.
      click(row, () => node().showHaloLvUpWindow(haloId));
    });
  }

  draw(id: number): void {
    // Has to come before the lists are filled, because the halo rows read it while they are drawn.
    this.holyId = id;
    this.view.m_attrs.items = sorted(node().get_halo_attrs(id));
    this.view.m_halos.items = tables.get_haloIds(id);
  }
}

export class RefineSection implements Section {
  /**
   * Both fields are set by draw and read by the attribute rows and the offer.
   */
  private count = 0;
  private _refineLimit: number = RefineLimits.none;

  constructor(
    private readonly view: Part<'RefineCom'>,
    private readonly maxRf: Controller,
  ) {
    view.m_button.title = lang('8015');
    view.m_costs.rows<CostInfo>(drawHeldAndNeed);
    // Gains grow evenly with the count: 30 for each at count 4 shows "+120" now and "+150" next.
    // At the final count there is no next value.
    view.m_attrs.rows<number[]>(([id, each], row) => {
      row.m_name.text = attributeName(id);
      row.m_value.text = gainText(id, each * this.count);
      row.m_next.text = this.isFinal ? '' : gainText(id, each * (this.count + 1));
    });
  }

  draw(id: number): void {
    const { view } = this;
    const { m_button: button } = view;
    // The count and the limit are set before `isFinal` is read and before the attribute rows are
    // filled, since both depend on them.
    this.count = node().getLvStage(id).count;
    this._refineLimit = node().RefineLimit(id);
    const { count, isFinal } = this;
    // The price takes no account of the hallow or its count.
    const costs = costsOf(tables.q_cost_item.join(';'));
    const picture = tables.get_HolyImg(id) ?? '';

    // Page 0 of the controller stands for a hallow that can still be refined, page 1 for the final
    // count.
    this.maxRf.selectedIndex = Number(isFinal);
    view.m_attrs.items = tables.q_atrrs.map(GetNumArray);
    view.m_costs.items = costs;
    button.m_type.selectedPage = isFinal ? 'grey' : 'gold';
    button.m_rp.visible = node().HasRefineRp(id);
    view.m_before.url = picture;
    view.m_after.url = isFinal ? '' : picture;
    view.m_count.text = `+${count}`;
    view.m_nextCount.text = isFinal ? '' : `+${count + 1}`;

    // Three outcomes: the final count gives a text, no limit gives false, and another limit gives
    // a message number with the level that tables.limitLv sets for this count.
    onOffer(button, () => ({
      whyNot: isFinal
        ? lang('fullLevel')
        : this._refineLimit !== RefineLimits.none && [LEVEL_TOO_LOW_TO_REFINE, tables.limitLv(count)],
      costs,
      does: () => node().ReqHolyRefine(id),
    }));
  }

  private get isFinal(): boolean {
    return this._refineLimit === RefineLimits.final;
  }
}
