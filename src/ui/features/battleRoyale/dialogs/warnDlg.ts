/*
 * Lists the troops on their way to the player, with a countdown and a way to each sender's castle,
 * and lets him set a defence. Opening asks for the warnings; an answer or a notice copies them
 * from the shared data into the list. Between messages a timer redraws the rows, and `draw` works
 * out the time left from the server's clock.
 */
import { ResPath } from '../../../../core/resPath';
import { TroopJob } from '../../../../data/config/battleRoyale/rules';
import { MapEvent } from '../../../../data/nodes/battleRoyale/mapEvent';
import { MsgDispatcher } from '../../../../framework/msgDispatcher';
import { GameUtils } from '../../../../framework/utils/gameUtils';
import { GlobalConst } from '../../../../framework/utils/globalConst';
import { lang } from '../../../../framework/utils/lang';
import { warpColorStr } from '../../../../framework/utils/markup';
import { millisecondToTimeStr } from '../../../../framework/utils/times';
import {
  type AttackWarningBean,
  NotifyAttackWarningMsg,
  ResAttackWarningMsg,
} from '../../../../protocol/battleRoyale';
import { dialog } from '../../../framework/dialog';
import { layout } from '../../../framework/layout';
import { PageBattleRoyale } from '../../../packages/PageBattleRoyale';
import { BattleRoyaleUtils, GuideClick, trigGuide } from '../battleRoyaleUtils';
import { MapUtils, royaleData, royaleReq } from '../map/mapUtils';
import type { ViewOf } from '../map/views';
import { showPlayerBlock } from '../playerCards';

const View = layout(PageBattleRoyale, 'BattleRoyaleWarnDlg', {
  frame: 'm_bgCom',
  warnings: 'm_warns',
  defend: 'm_setDefButton',
});

/** The troops that march against the player, and when each arrives. */
export class BattleRoyaleWarnDlg extends dialog(View) {
  override initLogic() {
    const { warnings, defend } = this.ui;
    this.title = lang('205015');
    defend.title = lang('205058');
    this.click(defend, () => this.defend());
    warnings.rows<AttackWarningBean>((warning, row) => this.draw(warning, row));
    this.listen(ResAttackWarningMsg, this.refresh);
    this.listen(NotifyAttackWarningMsg, this.refresh);
    // Only the time left changes from second to second, so the rows are redrawn with the items
    // they have. An empty list is skipped.
    this.every(1000, () => warnings.numItems && warnings.redraw());
  }

  override onDisplay() {
    royaleReq().reqAttackWarning();
    trigGuide(GuideClick.warningsOpened);
  }

  override refresh() {
    this.ui.warnings.items = [...royaleData().attackwarnings];
  }

  private draw({ enemyCastleId, enemyTroopInMapId }: AttackWarningBean, row: ViewOf<'WarnRow'>) {
    const castle = MapUtils.getCastleBean(enemyCastleId);
    // The arrival comes from the march on the map, not from the warning. A troop that the map does
    // not hold counts as 0, and the time left is then 0 too, as it is after an arrival. With 90000
    // milliseconds to go, a minute and a half is shown.
    const arrival = Number(royaleData().mapInfo.mapTeam.get(enemyTroopInMapId)?.endTime ?? 0);
    const left = warpColorStr(
      GlobalConst.DEEP_GREEN,
      millisecondToTimeStr(Math.max(arrival - GameUtils.ServerTime, 0)),
    );
    const place = castle ? BattleRoyaleUtils.getPosText(castle.point) : '';
    row.m_desc.html = `${place}<br>${warpColorStr('#ff0000', lang('205016'))}${ResPath.clockHTMLURL}${left}`;
    // The enemy's castle may not be known to the map. The row then shows the countdown without a
    // place, and hides the player and the button, whose contents need the castle.
    row.m_player.visible = row.m_goto.visible = !!castle;
    if (!castle) return;
    showPlayerBlock(row.m_player, MapUtils.ownerOf(castle));
    row.m_goto.title = lang('royaleGo');
    this.click(row.m_goto, () => {
      this.onHideSelf();
      MsgDispatcher.Instance.sendEvent(MapEvent.LOCATION, castle.point.x, castle.point.y);
    });
  }

  private defend() {
    trigGuide(GuideClick.defence);
    // Without a castle there is nothing to defend, and the dialog stays open. Otherwise it closes
    // before the troop is chosen, with the player's own castle as the target.
    const castle = MapUtils.getMyCastleBean();
    if (!castle) return;
    this.onHideSelf();
    BattleRoyaleUtils.chooseTroop(castle, TroopJob.defend, castle.castleId);
  }
}
