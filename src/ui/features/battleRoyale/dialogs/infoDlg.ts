/*
 * Shows one mine or rogue camp with its place, name, guards and reward, and starts the player's
 * march on it. `fill` and `hasGone` each wrap the given bean in a new BattleRoyaleFightTarget, so
 * the dialog stores nothing derived. A map sync either redraws it from its args or closes it. The
 * button leads through `act` to `sendTo`, which answers with a tip or opens the choice of a troop.
 */
import { BattleRoyaleProtoMgr } from '../../../../data/config/battleRoyale/battleRoyaleProtoMgr';
import { PointType, TroopJob } from '../../../../data/config/battleRoyale/rules';
import { royaleText } from '../../../../data/nodes/battleRoyale/battleRoyaleInfo';
import { MapEvent } from '../../../../data/nodes/battleRoyale/mapEvent';
import { GlobalConst } from '../../../../framework/utils/globalConst';
import { lang } from '../../../../framework/utils/lang';
import { UBB2HTML, warpColorStr } from '../../../../framework/utils/markup';
import { rich } from '../../../../framework/utils/text';
import type { BRMineViewBean, BRRogueViewBean } from '../../../../protocol/battleRoyale';
import { dialog } from '../../../framework/dialog';
import { layout } from '../../../framework/layout';
import { PageBattleRoyale } from '../../../packages/PageBattleRoyale';
import { BattleRoyaleUtils, GuideClick, tip, trigGuide } from '../battleRoyaleUtils';
import { powerOf, showMonsters } from '../playerCards';
import { BattleRoyaleFightTarget } from './fightTarget';

const View = layout(PageBattleRoyale, 'BattleRoyaleInfoDlg', {
  camp: 'm_camp',
  close: 'm_close',
  button: 'm_button',
  power: 'm_power',
  monsters: 'm_monster',
  name: 'm_name',
  desc: 'm_desc',
  pos: 'm_pos',
});

/** A mine or a rogue camp: who guards it, and what it brings. */
export class BattleRoyaleInfoDlg extends dialog(View) {
  override initLogic() {
    this.ui.button.title = lang('205046');
    this.click(this.ui.button, () => this.act());
    this.listen(MapEvent.MAP_VIEW_SYNC, () => (this.hasGone() ? this.onHideSelf() : this.fill(this.args)));
    this.closeWhenGone(MapEvent.DELETE_ROGUE);
  }

  override hasGone() {
    return new BattleRoyaleFightTarget(this.args).hasGone;
  }

  override fill(bean: BRMineViewBean | BRRogueViewBean) {
    const { camp, power, monsters, name, desc, pos } = this.ui;
    const target = new BattleRoyaleFightTarget(bean);
    target.showBadge(camp);
    pos.text = BattleRoyaleUtils.getPosText(target.bean.point);
    name.text = target.name;
    power.m_Power.text = String(powerOf(target.defenders));
    desc.html = describe(target);
    showMonsters(monsters, target.defenders);
    // A map sync fills the open dialog again, so the guide is told only on the first fill.
    if (this.isFirstFill) trigGuide(GuideClick.objectOpened);
  }

  /**
   * `args` is read before the dialog hides itself, and the callback keeps that local, so the march
   * does not depend on what the dialog holds once closed. The target is built inside the callback,
   * not at the press.
   */
  private act() {
    const { args } = this;
    this.onHideSelf();
    trigGuide(GuideClick.objectAction);
    if (args) BattleRoyaleUtils.ifMayAct(() => sendTo(new BattleRoyaleFightTarget(args)));
  }
}

/**
 * `outOfReach` is both the test and the text: when it is set it is shown as the tip, and no troop
 * is chosen.
 */
function sendTo({ bean, id, kind, outOfReach }: BattleRoyaleFightTarget): void {
  if (outOfReach) tip(outOfReach);
  else
    BattleRoyaleUtils.chooseTroop(
      bean,
      TroopJob.send,
      id,
      kind === PointType.mine ? '进攻 矿产!' : '进攻 流寇!',
    );
}

function describe({ kind, modelId }: BattleRoyaleFightTarget): string {
  const tables = BattleRoyaleProtoMgr.Instance;
  if (kind === PointType.mine) {
    const mine = tables.getMine(modelId);
    return mine ? lang('205045', rich(warpColorStr(GlobalConst.DEEP_GREEN, mine.q_collect))) : '';
  }
  // Whatever is not a mine is looked up among the buffs. As with a mine, an unknown model gives an
  // empty text, and the dialog still opens.
  const buff = tables.getBuff(modelId);
  return buff
    ? `${warpColorStr(GlobalConst.ORANGE, lang('205044'))}<br>${UBB2HTML(royaleText(buff.q_describe))}`
    : '';
}
