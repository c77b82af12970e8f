import { ResPath } from '../../../../core/resPath';
import { whenTold } from '../../../../core/whenTold';
import { JiTanCostProtoManager } from '../../../../data/config/holyLand/jiTanCostProtoManager';
import { Element, getEleText } from '../../../../data/gods/godTexts';
import { services } from '../../../../framework/services';
import { lang } from '../../../../framework/utils/lang';
import { ResPowerMsg } from '../../../../protocol/luckyDraw';
import { dialog } from '../../../framework/dialog';
import { layout } from '../../../framework/layout';
import { PageJiTan2 } from '../../../packages/PageJiTan2';

const View = layout(PageJiTan2, 'useEnergyWindow', {
  frame: 'm_n0',
  elements: 'm_eles',
  rule: 'm_n3',
  hint: 'm_n4',
});

const M_ANY = 0;
const choices = [
  [Element.water, 'shui_pic'],
  [Element.fire, 'huo_pic'],
  [Element.wood, 'mu_pic'],
  [M_ANY, 'sj_pic'],
] as const;

const powerRule = () => JiTanCostProtoManager.Instance.powerProtosArr.at(0);

/** Spends the power on a god of an element. It tells its opener each choice, and stays open. */
export class JiTanEnergyTip extends dialog(View) {
  override initLogic() {
    this.title = lang('102163');
    this.ui.elements.rows<(typeof choices)[number]>(([element, picture], cell) => {
      cell.m_ele.url = `${ResPath.UIPath}${picture}${ResPath.FileType[0]}`;
      cell.m_eleTxt.text = element === M_ANY ? lang('105003') : getEleText(element);
      this.click(cell, () => whenTold(ResPowerMsg, () => this._onCallButtonHandler(element)));
    });
  }

  override refresh() {
    const rule = powerRule();
    const power = lang('105001');
    this.ui.rule.text = rule ? lang('102164', rule.q_cost, power, rule.q_vip_requirement) : '';
    this.ui.hint.text = rule ? lang('102167', power) : '';
    this.ui.elements.items = choices;
  }

  private _onCallButtonHandler(element: number) {
    const rule = powerRule();
    const { CharactorInfo, JiTanData } = services.data;
    if (rule && CharactorInfo.vipLv < rule.q_vip_requirement) services.floatTip(lang('viplvllack'));
    else if (rule && JiTanData.power >= rule.q_cost) this.callback?.(element as never);
    else services.floatTip(lang('powerlack'));
  }
}
