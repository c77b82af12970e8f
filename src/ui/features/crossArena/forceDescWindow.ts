/*
 * Sets the icon, name and labels of force once, then renews the hourly rate and the boxed amount
 * on display and whenever the arena data changes.
 */
import { CrossArenaProtoManager } from '../../../data/config/arenas/crossArenaProtoManager';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { inGreen } from '../../../framework/utils/markup';
import { ResCrossArenaInfoMsg, ResCrossNotGetForceMsg } from '../../../protocol/crossArena';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { PageArena } from '../../packages/PageArena';

const View = layout(PageArena, 'ForceDesc', {
  icon: 'm_icon',
  name: 'm_name',
  rateLabel: 'm_rateLabel',
  rate: 'm_rate',
  boxLabel: 'm_boxLabel',
  amount: 'm_amount',
  close: 'm_close',
});

/** Tells how fast force comes, and how much of it waits in the box. */
export class ForceDescWindow extends dialog(View) {
  private readonly node = services.data.crossArenaNode;

  override initLogic() {
    const { ui } = this;
    const { icon, name, color } = this.node.sForcesItem;
    ui.icon.url = icon;
    Object.assign(ui.name, { text: name, color });
    ui.rateLabel.text = CrossArenaProtoManager.Instance.Lang109003(1);
    ui.boxLabel.text = CrossArenaProtoManager.Instance.Lang109003(2);
    // Rate and amount arrive in different messages, so each field is tied to its own and one
    // needn't wait for the other.
    this.hideUntilTold(ResCrossArenaInfoMsg, ui.rate);
    this.hideUntilTold(ResCrossNotGetForceMsg, ui.amount);
    this.listen(services.data.onChangeCrossArena, this.refresh);
  }

  override onDisplay() {
    this.refresh();
  }

  override refresh() {
    this.ui.rate.ubb = inGreen(lang('perHour', this.node.perForce));
    // The node gets the field itself and fills it in, unlike the rate, whose text is built here.
    this.node.setBoxForce(this.ui.amount);
  }
}
