/*
 * Shows a target opposite the player's own troops and hands the picked troop to the opener's
 * callback. `fill` resets the choice on first opening, and `refresh` redraws everything from the
 * present state whenever news of troops or castle arrives. Until the player taps a row, each
 * refresh selects the first free troop; from then on his choice stays. `send` makes the last
 * checks and reports the choice.
 */
import { ResPath } from '../../../../core/resPath';
import { MapEvent } from '../../../../data/nodes/battleRoyale/mapEvent';
import { type BattleRoyaleTeamInfo, TeamState } from '../../../../data/nodes/battleRoyale/teamInfo';
import { WarTeamMsg } from '../../../../data/troops/warTeamMsg';
import { services } from '../../../../framework/services';
import { GlobalConst } from '../../../../framework/utils/globalConst';
import { lang } from '../../../../framework/utils/lang';
import { warpColorStr } from '../../../../framework/utils/markup';
import { rich } from '../../../../framework/utils/text';
import { NotifyBRCastleInfoChangeMsg, ResBRMyCastleInfoMsg } from '../../../../protocol/battleRoyale';
import { ResEditGodTroopGroupMsg, ResGodTroopInfosMsg } from '../../../../protocol/troops';
import { onTap } from '../../../framework/buttonEffects';
import { dialog } from '../../../framework/dialog';
import { layout } from '../../../framework/layout';
import { PageBattleRoyale } from '../../../packages/PageBattleRoyale';
import {
  BattleRoyaleUtils,
  type FightChoice,
  type FightTarget,
  GuideClick,
  tip,
  trigGuide,
} from '../battleRoyaleUtils';
import { MapUtils, royaleData } from '../map/mapUtils';
import type { ViewOf } from '../map/views';
import {
  inSlots,
  Know,
  ownRole,
  powerOf,
  showMonsters,
  showOwnTeam,
  showPlayerCard,
  showTeamHead,
} from '../playerCards';
import { BattleRoyaleFightTarget } from './fightTarget';

const View = layout(PageBattleRoyale, 'BattleRoyaleFightDlg', {
  back: 'm_back',
  fight: 'm_fight',
  editor: 'm_editor',
  scene: 'm_vsBG',
  place: 'm_camp',
  name: 'm_name',
  enemy: 'm_enemy',
  enemyTeam: 'm_enemyTeam',
  self: 'm_self',
  teams: 'm_drag',
  type: 'm_type',
});

/**
 * Pages of the view's `m_type`, so the numbers must match the layout.
 */
const Kind = { point: 0, enemy: 1, own: 2, ally: 3 };

/** Lets the player choose the troop that goes to a target. The opener sends the order. */
export class BattleRoyaleFightDlg extends dialog(View) {
  private selected = 0;
  /** News of the castle leave alone a troop that the player has picked. */
  private hasPicked = false;

  override initLogic() {
    const { back, fight, editor, scene, teams, enemyTeam } = this.ui;
    scene.url = `${ResPath.CommonUIPath}buzhen_vsdi.png`;
    back.title = lang('back');
    editor.title = lang('109032');
    this.click(back, () => this.onHideSelf());
    this.click(fight, () => this.send());
    this.click(editor, () => this.edit());
    teams.rows<BattleRoyaleTeamInfo | undefined>((team, row, index) => this.drawTeam(team, row, index));
    // This list has a single row, as `refresh` gives it the target itself as its only item.
    enemyTeam.rows<BattleRoyaleFightTarget>(drawDefenders);
    for (const news of [
      ResEditGodTroopGroupMsg,
      ResGodTroopInfosMsg,
      ResBRMyCastleInfoMsg,
      NotifyBRCastleInfoChangeMsg,
    ])
      this.listen(news, () => this.refresh());
    this.listen(MapEvent.MOVE_CITY, () => this.refresh());
    this.closeWhenGone(MapEvent.DELETE_CITY, MapEvent.DELETE_ROGUE);
  }

  override hasGone() {
    return new BattleRoyaleFightTarget(this.args).hasGone;
  }

  override fill(_target: FightTarget) {
    // A later fill of the same opening keeps the player's choice and his place in the list.
    if (this.isFirstFill) {
      this.selected = 0;
      this.hasPicked = false;
    }
    this.refresh();
    // Has to follow `refresh`, which selects the free troop and fills the list that is scrolled.
    if (this.isFirstFill) this.ui.teams.scrollTo(this.selected);
  }

  override refresh() {
    const target = new BattleRoyaleFightTarget(this.args);
    const { type, name, fight, enemy, enemyTeam, place, self, teams } = this.ui;
    const { castle, isOwnCastle, isAlly } = target;
    // Own castle is tested before ally, since a player's castle may also count as one of his
    // guild's.
    type.selectedIndex = !castle ? Kind.point : isOwnCastle ? Kind.own : isAlly ? Kind.ally : Kind.enemy;
    name.text = target.name;
    fight.title = lang(isOwnCastle || isAlly ? '207002' : '207001');
    if (castle && !isOwnCastle) showPlayerCard(enemy, MapUtils.ownerOf(castle));
    enemyTeam.items = [target];

    const march = ResPath.clockHTMLURL + warpColorStr(GlobalConst.DEEP_GREEN, target.marchTimeText);
    target.showBadge(place.m_camp);
    place.m_pos.text = BattleRoyaleUtils.getPosText(target.bean.point);
    place.m_marchingTime.html = lang('205052', rich(`<br>${march}`));

    showPlayerCard(self, ownRole(), Number(services.data.CharactorAllInfo.totalFightPower));
    // Slots are counted from 0: if the first troop is away and the second free, `free` is 1 and
    // the second row is marked. If none is free the result is -1 and the selection stays as it is.
    const free = ownTeams().findIndex(team => team && royaleData().myCastle.isFree(team));
    if (free >= 0 && !this.hasPicked) this.selected = free;
    teams.items = ownTeams();
  }

  /**
   * An empty slot still gets a row that can be picked, so that a troop can be put together for it
   * with the editor button.
   */
  private drawTeam(team: BattleRoyaleTeamInfo | undefined, row: ViewOf<'TeamRow'>, index: number) {
    row.name = `team${index}`;
    row.m_select2.visible = index === this.selected;
    row.m_title.text = lang('115055', index + 1);
    if (team) showOwnTeam(row, team);
    else row.m_know.selectedIndex = Know.none;
    onTap(row, () => {
      this.selected = index;
      this.hasPicked = true;
      // Redrawing the rows is enough to move the mark, as each compares its index with `selected`.
      this.ui.teams.redraw();
    });
  }

  /**
   * An empty slot ends this silently, and a busy troop with a tip; in both cases the dialog stays
   * open for another choice. After that it closes, and the remaining checks either explain the
   * refusal or let the choice through.
   */
  private send() {
    const target = new BattleRoyaleFightTarget(this.args);
    const choose = this.callback as FightChoice | null;
    const team = ownTeams()[this.selected];
    trigGuide(GuideClick.fight);
    if (!choose || !team) return;
    const { troopIdx, state } = team;
    if (!royaleData().myCastle.isFree(team)) {
      tip(state === TeamState.defending || state === TeamState.helping ? '205055' : '205056');
      return;
    }
    // `choose` still holds the function, so the choice can be reported after the dialog has let go
    // of it.
    this.callback = null;
    this.onHideSelf();
    const troops = WarTeamMsg.Instance;
    // Distance goes first. An empty troop is checked last and leads on to the editor, because the
    // player can mend that himself.
    if (target.outOfReach) tip(target.outOfReach);
    else if (target.isSameTarget) tip('205217');
    else if (target.isFriendsMine) tip('205218');
    else if (troops.isEmptyTeam(troops.getWarTeam(troopIdx))) {
      tip('207003');
      this.edit();
    } else choose(target.bean, troopIdx, state, team.getGods());
  }

  private edit() {
    // The editor may finish when this dialog has already been disposed of, for instance after
    // `send` has hidden it, and then nothing may be redrawn.
    BattleRoyaleUtils.openEditorTeamDlg(this.selected, () => this.isDispose || this.refresh());
  }
}

/**
 * A troop's place here is what `selected` and the row index refer to. Slots without a troop stay
 * in as `undefined`, so the places don't shift.
 */
const ownTeams = () =>
  inSlots(BattleRoyaleUtils.teamIds.map(troopIdx => royaleData().myCastle.getMyTeam(troopIdx)));

function drawDefenders(
  { castle, isOwnCastle, defenders }: BattleRoyaleFightTarget,
  row: ViewOf<'TeamRow'>,
): void {
  const power = powerOf(defenders);
  showTeamHead(row, lang('205053'), power);
  row.m_power.m_Power.text = String(power);
  showMonsters(row.m_gods, defenders);
  row.m_title.text = lang('205054');
  // A castle's `defenders` are empty on purpose. This page tells the player that they are hidden,
  // where the row would otherwise look undefended.
  if (castle && !isOwnCastle) row.m_know.selectedIndex = Know.hidden;
}
