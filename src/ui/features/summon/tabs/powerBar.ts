/*
 * Shows a value against the cost of one row of a table: show picks the row, then
 * setProgressBarValue sizes the bar, writes the text and switches the red point and a 3D effect by
 * whether the cost is met. The scene for the effect is made when first needed and kept for later
 * updates.
 */
import { ResPath } from '../../../../core/resPath';
import { point3 } from '../../../../d3/ui/stageCamera';
import { UI3DScene } from '../../../../d3/ui/ui3DScene';
import { JiTanCostProtoManager } from '../../../../data/config/holyLand/jiTanCostProtoManager';
import { services } from '../../../../framework/services';
import { lang } from '../../../../framework/utils/lang';
import { warpColorStr } from '../../../../framework/utils/markup';
import { stopTweens, tween } from '../../../../platform/tween';
import type { ViewOf } from './drawButtons';

const FULL_WIDTH = 398;
const GROWING = 250;
const GREEN = '#00FF1E';

/** The power that draws have gathered, of what a draw for power costs. */
export class PowerBar {
  private _first_open = true;
  private scene: UI3DScene | undefined;

  constructor(private readonly view: ViewOf<'JiTanMain'>) {
    view.m_n13.text = lang('summonPower');
    view.m_tianshenIcon.url = `${ResPath.UIPath}zh_power.png`;
    view.m_progressBar.visible = false;
  }

  show(power: number): void {
    // A player below the VIP level of all rows is measured against the first row. With an empty
    // table nothing is drawn.
    const row = getTargetVIPProto() ?? JiTanCostProtoManager.Instance.powerProtosArr[0];
    if (row) this.setProgressBarValue(power, row.q_cost);
  }

  setProgressBarValue(value: number, cost: number): void {
    const { m_progressBar: bar, m_rp, m_barTxt, m_tianshenIcon } = this.view;
    // The share of the cost as a width: 50 of 200 gives 99.5, and a value above the cost stops at
    // 398.
    const width = Math.min((value / cost) * FULL_WIDTH, FULL_WIDTH);
    // A tween still running would go on changing the width that is set below.
    stopTweens(bar);
    // The first value and a shrinking bar are set at once; only growth is animated.
    if (this._first_open || width < bar.width) bar.width = width;
    else tween(bar, { width }, GROWING);
    this._first_open = false;
    bar.visible = width > 0;
    m_rp.visible = value >= cost;
    m_barTxt.html = `${warpColorStr(GREEN, value)}/${cost}`;
    // Cleared on each update, so a value that fell below the cost leaves no effect behind and a
    // repeated load starts from an empty scene.
    this.clearEffect();
    if (value < cost) return;
    if (!this.scene) {
      this.scene = new UI3DScene(m_tianshenIcon);
      this.scene.setAutoClear(true);
    }
    this.scene.loadEffectEx('UIEffect_ChouKaLingQu', point3(3.96, -1.62, 0));
  }

  clearEffect(): void {
    this.scene?.clearEffect();
  }
}

/** The first row whose VIP level the player has: the window that spends the power goes by the first, too. */
function getTargetVIPProto() {
  const { vipLv } = services.data.CharactorInfo;
  return JiTanCostProtoManager.Instance.powerProtosArr.find(row => row.q_vip_requirement <= vipLv);
}
