/*
 * Shows a castle in one of two dialogs, another player's or one's own, and leads from there to the
 * choice of a troop. Both draw their upper part with `showCastle` and redraw or close as the map's
 * events come in. Their buttons hide the dialog first, then pass through
 * `BattleRoyaleUtils.ifMayAct`, and end in `chooseTroop` with the job that fits. As that may have
 * to wait for the server, the castle is looked up afresh once the wait is over.
 */
import { TroopJob } from '../../../../data/config/battleRoyale/rules';
import { MapEvent } from '../../../../data/nodes/battleRoyale/mapEvent';
import { BattleRoyaleTeamInfo, TeamState } from '../../../../data/nodes/battleRoyale/teamInfo';
import { RoleInfo } from '../../../../data/nodes/society/roleInfo';
import { lang } from '../../../../framework/utils/lang';
import {
  type BRCastleViewBean,
  type BRFriendHelpTroopBean,
  NotifyBRCastleInfoChangeMsg,
} from '../../../../protocol/battleRoyale';
import { dialog } from '../../../framework/dialog';
import { layout } from '../../../framework/layout';
import { PageBattleRoyale } from '../../../packages/PageBattleRoyale';
import { BattleRoyaleUtils, GuideClick, tip, trigGuide } from '../battleRoyaleUtils';
import { MapUtils, royaleData } from '../map/mapUtils';
import { shortName, showOwnTeam, showPlayerCard, showToldTeam } from '../playerCards';
import { BattleRoyaleFightTarget } from './fightTarget';

/**
 * Both layouts have these, which is why `showCastle` can serve either dialog.
 */
const parts = {
  camp: 'm_camp',
  player: 'm_player',
  position: 'm_position',
  close: 'm_close',
  button: 'm_button',
} as const;
const OtherView = layout(PageBattleRoyale, 'BattleRoyaleCheckCityDlg', parts);
const OwnView = layout(PageBattleRoyale, 'BattleRoyaleCityDlg', {
  ...parts,
  teams: 'm_defTeam',
  nobody: 'm_nobody',
  hasTeam: 'm_hasTeam',
});

function showCastle(
  { camp, player, position }: ReturnType<typeof OtherView.parts>,
  target: BattleRoyaleFightTarget<BRCastleViewBean>,
): void {
  target.showBadge(camp);
  showPlayerCard(player, MapUtils.ownerOf(target.bean));
  position.text = BattleRoyaleUtils.getPosText(target.bean.point);
}

/** Another player's castle, which a troop may attack, or help if it is an ally's. */
export class BattleRoyaleCheckCityDlg extends dialog(OtherView) {
  override initLogic() {
    this.click(this.ui.button, () => this.act());
    // Whether the castle has gone is asked before each redraw, because a target that the map no
    // longer holds falls back to the record the dialog was opened with and would be drawn as if it
    // still stood.
    for (const change of [
      MapEvent.MAP_VIEW_SYNC,
      MapEvent.SYNC_CITY,
      MapEvent.MOVE_CITY,
      MapEvent.DELETE_CITY,
    ])
      this.listen(change, () => (this.hasGone() ? this.onHideSelf() : this.fill(this.args)));
  }

  override hasGone() {
    return new BattleRoyaleFightTarget(this.args).hasGone;
  }

  override fill(castle: BRCastleViewBean) {
    const target = new BattleRoyaleFightTarget(castle);
    showCastle(this.ui, target);
    this.ui.button.title = lang(target.isAlly ? '205060' : '205046');
  }

  /**
   * `args` is taken before the dialog hides, so that the callback, which may run later, doesn't
   * depend on what the hidden dialog still holds.
   */
  private act() {
    const { args } = this;
    trigGuide(GuideClick.castleAction);
    this.onHideSelf();
    if (args) BattleRoyaleUtils.ifMayAct(() => sendTo(new BattleRoyaleFightTarget(args)));
  }
}

/**
 * Distance is checked before a troop is chosen, to spare the player a useless choice. The fight
 * dialog checks it again on sending, as the castle may have moved meanwhile. Ally or enemy, the
 * job is the same; only the logged line differs.
 */
function sendTo({ bean, id, isAlly, outOfReach }: BattleRoyaleFightTarget): void {
  if (outOfReach) tip(outOfReach);
  else BattleRoyaleUtils.chooseTroop(bean, TroopJob.send, id, isAlly ? '盟友-防守!' : '敌方-进攻!');
}

/** The player's castle, with the troops that defend it: his own first, then those of his allies. */
export class BattleRoyaleCityDlg extends dialog(OwnView) {
  override initLogic() {
    const { button, teams, nobody } = this.ui;
    button.title = lang('205058');
    nobody.text = lang('royaleUndefended');
    this.click(button, () => this.defend());
    // The list mixes two kinds of entry. Own troops are known in full, while an ally's comes as a
    // short summary, and his name is found through his castle on the map.
    teams.rows<BattleRoyaleTeamInfo | BRFriendHelpTroopBean>((team, row) => {
      if (team instanceof BattleRoyaleTeamInfo) return showOwnTeam(row, team);
      const ally = new RoleInfo(MapUtils.getCastleBean(team.friendCastleId)?.facade);
      showToldTeam(
        row,
        shortName(ally),
        team.simpleShow,
        BattleRoyaleUtils.getFightStateTxt(TeamState.helping),
      );
    });
    for (const change of [MapEvent.MAP_VIEW_SYNC, MapEvent.MOVE_CITY]) this.listen(change, this.refresh);
    this.listen(NotifyBRCastleInfoChangeMsg, this.refresh);
    this.closeWhenGone(MapEvent.MAP_VIEW_SYNC, MapEvent.DELETE_CITY);
  }

  override hasGone() {
    return !MapUtils.getMyCastleBean();
  }

  override refresh() {
    const { myCastle } = royaleData();
    const castle = myCastle.getMapMyCastle();
    const defenders = [...myCastle.getDefCityTeams(TeamState.defending), ...myCastle.data.friendHelpTroops];
    // Without a castle on the map the upper part stays as it was, but the list of defenders is
    // still renewed.
    if (castle) showCastle(this.ui, new BattleRoyaleFightTarget(castle));
    // Page 1 as soon as there is one defender, else page 0: three troops give `Number(true)`,
    // which is 1.
    this.ui.hasTeam.selectedIndex = Number(defenders.length > 0);
    this.ui.teams.items = defenders;
  }

  private defend() {
    this.onHideSelf();
    // The castle is fetched inside the callback and may be missing by then, in which case no troop
    // is asked for.
    BattleRoyaleUtils.ifMayAct(() => {
      const castle = MapUtils.getMyCastleBean();
      if (castle) BattleRoyaleUtils.chooseTroop(castle, TroopJob.defend, castle.castleId);
    });
  }
}
