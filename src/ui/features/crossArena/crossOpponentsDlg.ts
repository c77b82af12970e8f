/*
 * Lists the matched opponents with the fights that are left, and leads from a row either to the
 * player's details or to a challenge. Arena data changes redraw the whole dialog, while a timer
 * renews only the state of the renew button each second. A challenge opens the purchase dialog or
 * the team dialog, depending on the fights left.
 */
import { CrossArenaProtoManager } from '../../../data/config/arenas/crossArenaProtoManager';
import { CopyTypeName } from '../../../data/config/copyTypeName';
import { mustWaitForFight } from '../../../data/zoneFights/confirmedFight';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { countInColour } from '../../../framework/utils/markup';
import { rich } from '../../../framework/utils/text';
import type { CrossArenaPlayerInfo, CrossArenaPlayerSimple } from '../../../protocol/crossArena';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { openDialog } from '../../framework/openDialog';
import { PageArena } from '../../packages/PageArena';
import { drawBadge, drawPlayer } from './players';

const View = layout(PageArena, 'Opponents', {
  frame: 'm_frame',
  list: 'm_list',
  left: 'm_left',
  renew: 'm_refresh',
});

const TITLE = 6;

/** Those whom the player may challenge. */
export class CrossOpponentsDlg extends dialog(View) {
  private readonly node = services.data.crossArenaNode;

  override initLogic() {
    const { ui, node } = this;
    ui.list.rows<CrossArenaPlayerInfo>(({ playerInfo: player }, row, index) => {
      drawPlayer(row.m_player, player);
      drawBadge(row.m_badge, player.grade, player.perFore);
      // The index keeps the button names distinct between rows.
      row.m_challenge.name = `challenge${index}`;
      row.m_challenge.title = lang('fight');
      this.click(row.m_player, () => node.ReqCrossPlayerInfo(player.playerId, player.serverId));
      this.click(row.m_challenge, () => this.challenge(player));
    });
    // While seconds remain, the left side is truthy and no request goes out; at 0 a new match is
    // asked for.
    this.click(ui.renew, () => node.matchRefresh.sec || node.ReqCrossArenaMatch(true));
    this.listen(services.data.onChangeCrossArena, this.refresh);
    this.every(1000, this.showWait);
  }

  /** At first the opener has asked. Later the player hasn't, so no wait begins. */
  override onDisplay() {
    if (!this.isFirstFill) this.node.ReqCrossArenaMatch(false);
  }

  override refresh() {
    const { ui, node } = this;
    this.title = CrossArenaProtoManager.Instance.Lang109002(TITLE);
    ui.list.items = node.opponents;
    ui.left.ubb = lang(
      'crossFightsLeft',
      rich(countInColour(node.freeFightCnt)),
      rich(countInColour(node.ticketCnt)),
    );
    // Called here too, so that the button is right at once and not only after the next tick.
    this.showWait();
  }

  private showWait() {
    const { sec, desc } = this.node.matchRefresh;
    this.ui.renew.title = desc;
    // The colour follows the same seconds that block the click, so the button turns blue when it
    // works again.
    this.ui.renew.m_color.selectedPage = sec ? 'disabled' : 'blue';
  }

  /**
   * The fight check comes first, so neither dialog opens while it reports a wait.
   */
  private challenge({ playerId, serverId }: CrossArenaPlayerSimple) {
    const { freeFightCnt, ticketCnt } = this.node;
    if (mustWaitForFight()) return;
    // Free fights and tickets count together: 0 free and 1 ticket lead on to the team dialog, 0
    // and 0 to the purchase. The team dialog receives the server id as others and takes 0 there
    // for a robot.
    if (freeFightCnt + ticketCnt < 1) openDialog(Type.BuyChallengle, CopyTypeName.troyWar, { isModal: true });
    else openDialog(Type.ArenaFightTeamDialog, playerId, { others: serverId, isModal: true });
  }
}
