/*
 * Offers a summon paid with power, for each of three elements or for any. The first entry of
 * `powerProtosArr` sets the cost and the VIP level; `refresh` writes them into the texts and fills
 * the cells, and `offerOf` reads them again for each button. Pressing a button sends no request
 * from here but passes the element to the callback.
 */
import { ResPath } from '../../../../core/resPath';
import { JiTanCostProtoManager } from '../../../../data/config/holyLand/jiTanCostProtoManager';
import { Element, getEleText } from '../../../../data/gods/godTexts';
import { services } from '../../../../framework/services';
import { lang } from '../../../../framework/utils/lang';
import { ResPowerMsg } from '../../../../protocol/luckyDraw';
import { dialog } from '../../../framework/dialog';
import { layout } from '../../../framework/layout';
import type { Offer } from '../../../framework/offers';
import { PageJiTan2 } from '../../../packages/PageJiTan2';

const View = layout(PageJiTan2, 'useEnergyWindow', {
  frame: 'm_n0',
  elements: 'm_eles',
  rule: 'm_n3',
  hint: 'm_n4',
});

const POWER_PICTURE = `${ResPath.UIPath}zh_power.png`;
const M_ANY = 0;
const choices = [
  [Element.water, 'shui_pic'],
  [Element.fire, 'huo_pic'],
  [Element.wood, 'mu_pic'],
  [M_ANY, 'sj_pic'],
] as const;

/**
 * Undefined when the table is empty; the texts are then blank and `offerOf` refuses.
 */
const powerRule = () => JiTanCostProtoManager.Instance.powerProtosArr.at(0);

/** Spends the power on a god of an element, by the button below its card. It tells its opener each, and stays open. */
export class JiTanEnergyTip extends dialog(View) {
  override initLogic() {
    this.title = lang('102163');
    this.ui.elements.rows<(typeof choices)[number]>(([element, picture], cell) => {
      cell.m_ele.url = `${ResPath.UIPath}${picture}${ResPath.FileType[0]}`;
      cell.m_eleTxt.text = element === M_ANY ? lang('105003') : getEleText(element);
      cell.m_call.name = `call${element}`;
      this.offers(cell.m_call, () => this.offerOf(element));
    });
  }

  override refresh() {
    const rule = powerRule();
    const power = lang('105001');
    this.ui.rule.text = rule ? lang('102164', rule.q_cost, power, rule.q_vip_requirement) : '';
    this.ui.hint.text = rule ? lang('102167', power) : '';
    this.ui.elements.items = choices;
  }

  private offerOf(element: number): Offer {
    const rule = powerRule();
    const { CharactorInfo, JiTanData } = services.data;
    // The VIP level is checked first: if the rule asks for level 5 and 100 power, a player at
    // level 4 with 20 power is told about the level only.
    const lacksVip = !!rule && CharactorInfo.vipLv < rule.q_vip_requirement;
    // False without a rule, so a missing table row blocks the summon instead of making it free.
    const isEnough = !!rule && JiTanData.power >= rule.q_cost;
    return {
      told: ResPowerMsg,
      title: rule ? `[img=32,32,0,middle]${POWER_PICTURE}[/img]${rule.q_cost}` : lang('summonOne'),
      whyNot: (lacksVip && lang('viplvllack')) || (!isEnough && lang('powerlack')),
      does: () => this.callback?.(element as never),
    };
  }
}
