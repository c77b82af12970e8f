/*
 * Three dialogs of the constellation screens, each stating what a step takes and waiting for the
 * player's decision. The break and select dialogs change nothing themselves: they answer, with the
 * sign's id or the chosen god, and leave the rest to whoever opened them. The reset dialog sends
 * its own request and then hides. Texts, buttons and row renderers are set up once in `initLogic`,
 * while `fill` puts in what depends on the arguments.
 */
import { ResPath } from '../../../core/resPath';
import { type CostInfo, costsOf } from '../../../data/config/gods/costs';
import { ItemProtoManager } from '../../../data/config/itemProtoManager';
import { GodDataCtrl } from '../../../data/gods/godDataCtrl';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { GetAttrFontStyle } from '../../../framework/utils/markup';
import type { GodPictorialInfo } from '../../../protocol/godRecords';
import { dialog } from '../../framework/dialog';
import { HeroClick } from '../../framework/icons/clicks';
import { godItemUI } from '../../framework/icons/heroIcon';
import { showItem } from '../../framework/icons/itemIcon';
import { godItemUIMask, Overlay } from '../../framework/icons/overlay';
import { layout } from '../../framework/layout';
import { setTextScale } from '../../framework/utils/styling';
import { CommonCom } from '../../packages/CommonCom';
import { PageConstellation } from '../../packages/PageConstellation';
import * as utils from './constellationUtils';
import { node, signs, tables } from './constellationUtils';

// The questions before a break, a reset and a contract.

const BreakView = layout(PageConstellation, 'ConstellationBreakDlg', {
  frame: 'm_bgCom',
  attrs: 'm_attrList',
  skill: 'm_skillIcon',
  skillCaption: 'm_skillTxt',
  skillName: 'm_skillName',
  cost: 'm_item',
  button: 'm_breachBtn',
  form: 'm_c1',
});
/**
 * The first row's icon is drawn at 0.8 of its size, the following rows at full size.
 */
const FIRST_ICON_SCALE = 0.8;
const NAME_WIDTH = 140;

export class ConstellationBreakDlg extends dialog(BreakView) {
  override initLogic(): void {
    const { form, button, attrs } = this.ui;
    form.selectedPage = 'skill';
    this.title = button.title = lang('103002');
    // The offer is a function, so stage and price are looked up when it is called and not fixed
    // while the dialog is being built. A sign without a record is priced as stage 0.
    this.offers(button, () => ({
      costs: [tables.getBreakCostInfo(signs().getInfo(this.args[0])?.stage ?? 0).cost],
      does: () => this.answer(this.args[0]),
    }));
    attrs.rows<ReturnType<typeof utils.getBreakAttrs>[number]>(({ icon, name, now, next }, row, index) => {
      row.m_icon.url = icon;
      row.m_icon.setScale(index ? 1 : FIRST_ICON_SCALE);
      row.m_name.text = GetAttrFontStyle(name);
      setTextScale(row.m_name, NAME_WIDTH);
      row.m_num.text = String(now);
      row.m_numPlus.text = String(next);
    });
  }

  /**
   * Without a config row or a record for the sign, nothing is touched and the view stays as it
   * was.
   */
  override fill([id]: [number]): void {
    const { ui } = this;
    const [sign, record] = [tables.getConstellation(id), signs().getInfo(id)];
    if (!sign || !record) return;
    const { stage } = record;
    utils.setUnlockCostInfo(ui.cost, tables.getBreakCostInfo(stage));
    ui.attrs.items = utils.getBreakAttrs(stage);
    ui.skillCaption.text = lang(stage > 0 ? '126012' : '126013');
    ui.skillName.text = sign.q_skill_name;
    // Cost and attributes are looked up with the present stage, but the skill with the one the
    // break leads to: a sign at stage 2 shows the skill of stage 3, here and in the dialog behind
    // the icon.
    utils.setSkillIcon(ui.skill, sign, stage + 1);
    this.click(ui.skill, () => utils.openSkillDlg(id, stage + 1));
  }
}

const ResetView = layout(PageConstellation, 'GodExtractPreview', {
  frame: 'm_n2',
  about: 'm_labelDesc',
  refund: 'm_itemList',
  extract: 'm_btnExtract',
  line: 'm_n8',
  reset: 'm_reset',
});
const REFUND_STYLE = 31;

export class ConstellationResetDlg extends dialog(ResetView) {
  /**
   * Set by `fill` and read by the offer on the button. Undefined when the stage's row names no
   * price, and then the offer lists no costs.
   */
  private cost: CostInfo | undefined;

  override initLogic(): void {
    const { ui } = this;
    this.title = lang('122011');
    ui.about.html = lang('122012');
    ui.extract.visible = ui.line.visible = false;
    ui.refund.virtual = true;
    ui.refund.rows<CostInfo>(({ id, num }, icon) => {
      showItem(icon, id, num, REFUND_STYLE);
    });
    this.offers(ui.reset, () => ({ costs: this.cost && [this.cost], does: () => this.reset() }));
  }

  /**
   * The refund comes ready from the opener and is not worked out here. The stage only finds the
   * price, and the sign's id, skipped here, is read from `args` by `reset`.
   */
  override fill([, refund, stage]: [number, readonly CostInfo[], number]): void {
    const { ui } = this;
    // Only the first entry of the price is used, both for the button's label and for the offer.
    const [cost] = costsOf(tables.getConstellationBreak(stage)?.q_reset_consume);
    const icon = cost && ItemProtoManager.Instance.getProto(cost.id)?.q_icon_id;
    this.cost = cost;
    ui.refund.items = refund;
    ui.reset.icon = icon ? ResPath.getGoodsIcon(icon) : '';
    ui.reset.title = cost ? `${cost.num}  ${lang('ReSet')}` : lang('ReSet');
  }

  private reset(): void {
    // The dialog hides right after sending and does not wait for the reply.
    node().reqReset(this.args[0]);
    this.onHideSelf();
  }
}

const SelectView = layout(CommonCom, 'UpStarSelectGodsDialog', {
  frame: 'm_bgCom',
  tipBack: 'm_titleBg2',
  tipIcon: 'm_tipIcon',
  gods: 'm_godList',
  oneKey: 'm_oneKey',
  sure: 'm_sure',
});

/**
 * Turns a null from the lookup into undefined, the empty value that `selected` allows.
 */
const ownGod = (godId: bigint) => GodDataCtrl.Instance.getGodPicByGodId(godId) ?? undefined;

/** Answers with the chosen god, or with nothing. */
export class ConstellationSelectGodDlg extends dialog(SelectView) {
  private selected: GodPictorialInfo | undefined;

  override initLogic(): void {
    const { tipBack, tipIcon, oneKey, gods, sure } = this.ui;
    this.title = lang('107218');
    tipBack.visible = tipIcon.visible = oneKey.visible = false;
    // The list grows upwards over the hidden tip while its lower edge stays. With the list at 100
    // and the tip at 30, it gains 50 in height and moves to 50. The height must come first, as it
    // needs the old `y`.
    gods.height += gods.y - tipBack.y - 20;
    gods.y = tipBack.y + 20;
    sure.x = (this.View!.width - sure.width) / 2;
    sure.title = lang('sure');
    this.click(sure, () => this.answer(this.selected));
    gods.rows<GodPictorialInfo>((god, row, index) => {
      // Gods are compared by id, since `showGods` may swap the record in `selected` for a newer
      // one.
      const isSelected = god.godId === this.selected?.godId;
      row.name = `god${index}`;
      godItemUI(row.m_item, { modelId: god.modelId, godId: god.godId, click: HeroClick.none });
      godItemUIMask(row.m_item, isSelected ? Overlay.ticked : Overlay.none);
      this.click(row, () => {
        // A tap on the ticked god takes the choice back. `isSelected` dates from the last drawing,
        // so the redraw is needed for the tick and also for the next tap to decide rightly.
        this.selected = isSelected ? undefined : god;
        gods.redraw();
      });
    });
    this.listen(services.data.onChangGod, this.showGods);
  }

  override fill([godId]: [bigint]): void {
    this.selected = ownGod(godId);
    this.showGods();
  }

  /** An earlier order may give the chosen one up only now. */
  private showGods(): void {
    const [godId] = this.args;
    // Looks the chosen god up afresh; if he is gone, the choice falls back to the god given in the
    // arguments. A choice the player has taken back stays empty.
    if (this.selected) this.selected = ownGod(this.selected.godId) ?? ownGod(godId);
    // Gods in use on another sign are left out, but the one given in the arguments stays in.
    // Higher levels come first, equal levels go by model id. `filter` makes a new array, so
    // sorting it leaves the shared list in its order.
    this.ui.gods.items = GodDataCtrl.Instance.GodPicInfos.filter(
      god => god.godId === godId || !signs().isOnOther(god.godId),
    ).sort((a, b) => b.level - a.level || a.modelId - b.modelId);
  }
}
