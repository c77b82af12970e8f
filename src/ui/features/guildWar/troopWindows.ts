/*
 * Shows the troops of the guild war in four windows: the guild's line-up, the player's own troops,
 * the swapping of two fighting troops, and a preview of a guild's troops. Clicks go to the shared
 * team and match data, and the windows redraw when those announce a change, so they keep no list
 * of their own. The line-up opens the swap window with a troop's id rather than its position,
 * because the order may change while that window is open.
 */
import { CutName } from '../../../core/playerName';
import { CopyTypeName } from '../../../data/config/copyTypeName';
import { type GVGGuildMix, GVGMatchModel, Period } from '../../../data/nodes/guildWar/gvgMatchModel';
import { GVGTeamModel, SwapResult } from '../../../data/nodes/guildWar/gvgTeamDataNode';
import { WarTeamMsg } from '../../../data/troops/warTeamMsg';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import {
  CrossGvgGodTroop,
  ResCrossGvgGuildTroopListMsg,
  ResCrossGvgInfoMsg,
} from '../../../protocol/crossGuildWar';
import { GVGUtils } from '../../common/guildWar/gvgUtils';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { openDialog } from '../../framework/openDialog';
import { mustWait } from '../../framework/utils/mustWait';
import { PageGVG } from '../../packages/PageGVG';
import { drawGods, drawOwner, drawTroop, fightingCount, type Part, troopIndexs, war } from './parts';

const LineUp = layout(PageGVG, 'GVGTeamWindow', {
  frame: 'm_n0',
  troops: 'm_n1',
  count: 'm_n4',
  signUp: 'm_n6',
  empty: 'm_n7',
});
const OwnTroops = layout(PageGVG, 'GVGTeamDialog', { frame: 'm_n0', troops: 'm_n1' });
const Order = layout(PageGVG, 'ChangeTmWindow', { frame: 'm_n0', troops: 'm_n2', hint: 'm_n4' });
const Preview = layout(PageGVG, 'TMPreviewWindow', { frame: 'm_n0', troops: 'm_n1' });

const Prompt = { swapRefused: 111057, swapped: 111062 } as const;

/**
 * Asked again at each draw, since both the permission and the period can change while a window is
 * open. Outside the points period the buttons for sending in, hiding, moving and signing up stay
 * hidden, even for officers.
 */
const mayLead = () => GVGUtils.Permission && war().period === Period.points;

/** The guild's troops. Officers pick those that fight, hide and order them, and sign the guild up. */
export class Window_GVG_7 extends dialog(LineUp) {
  override readonly renewal = 'showsAnew';

  override initLogic() {
    const { troops, signUp, count, empty } = this.ui;
    this.title = lang('111051');
    // Before the list has arrived, a count of zero and the text for an empty list would claim
    // something not yet known.
    this.hideUntilTold(ResCrossGvgGuildTroopListMsg, count, empty);
    signUp.title = lang('111053');
    troops.rows<CrossGvgGodTroop>((troop, row, position) => this.drawRow(troop, row, position));
    this.click(signUp, () => services.data.gvgMatch.ReqCrossGvgSignup());
    this.listen(GVGMatchModel.MSG_REGISTER, () => this.onHideSelf());
    // The period and the registration come with the match data and decide which buttons show, so
    // this event redraws the window as well as the troop list's own.
    this.listen(GVGMatchModel.MSG_UPDATE_INFO, this.refresh);
    this.listen(GVGTeamModel.MSG_UPDATE_DISPLAY, this.refresh);
  }

  override onDisplay() {
    services.data.gvgTeam.reqTroopList();
  }

  override refresh() {
    const { troops, count, signUp, empty } = this.ui;
    const { displayList, fightOrders } = services.data.gvgTeam.getData();
    troops.items = displayList;
    count.html = fightingCount(fightOrders.length);
    empty.text = displayList.length ? '' : lang('111054');
    signUp.visible = mayLead() && !war().isRegister;
  }

  private drawRow(troop: CrossGvgGodTroop, row: Part<'TeamChild_2'>, position: number) {
    const { gvgTeam } = services.data;
    const { m_fight: fight, m_hide: hide, m_move: move } = row;
    drawOwner(row, troop);
    drawGods(row.m_gods, troop);
    // The row's place doubles as the fighting number. That holds as long as displayList puts the
    // fighting troops first, in their fighting order.
    row.m_number.text = troop.toFight ? String(position + 1) : '';
    fight.visible = mayLead();
    hide.visible = move.visible = mayLead() && !!troop.toFight;
    fight.title = lang(troop.toFight ? 'gvgWithdraw' : 'gvgSend');
    fight.m_color.selectedPage = troop.toFight ? 'red' : 'gold';
    hide.title = lang(troop.hide ? 'gvgReveal' : 'gvgHide');
    hide.m_color.selectedPage = 'blue';
    move.title = lang('gvgMove');
    move.m_color.selectedPage = 'blue';
    this.click(fight, () => {
      // The pending check comes first, so a second click during a change neither toggles the troop
      // back nor brings up the tip. A falsy result from toggleFight is taken to mean that the
      // line-up is full.
      if (mustWait(gvgTeam.isChanging(troop)) || gvgTeam.toggleFight(troop)) return;
      services.floatTip(lang('gvgFull', gvgTeam.getData().maxFightNum));
    });
    this.click(hide, () => mustWait(gvgTeam.isChanging(troop)) || gvgTeam.toggleHide(troop));
    this.click(move, () => openDialog(DialogWindowType.Window_GVG_5, String(troop.id)));
  }
}

/** The three troops that the player offers to his guild. */
export class Window_GVG_4 extends dialog(OwnTroops) {
  override initLogic() {
    this.title = lang('111013');
    this.ui.troops.rows<CrossGvgGodTroop>((troop, row) => {
      drawTroop(row, troop, troop.index);
      row.m_type.selectedPage = 'own';
      row.m_n3.title = lang('gvgEdit');
      this.click(row.m_n3, () => editTroops(troop.index));
    });
    this.hideUntilTold(ResCrossGvgInfoMsg, this.ui.troops);
    this.listen(GVGMatchModel.MSG_UPDATE_INFO, this.refresh);
  }

  override refresh() {
    // Builds one row for each entry of troopIndexs, whatever order myTeams has. With troops at 0
    // and 2, row 1 becomes a troop that carries little more than index 1, so its edit button still
    // knows which place to fill. Setting hide to 0 after the spread shows the player his own troop
    // even when it is hidden in the guild's line-up.
    this.ui.troops.items = troopIndexs.map(
      (_, index) =>
        new CrossGvgGodTroop({ ...war().myTeams.find(troop => troop.index === index), index, hide: 0 }),
    );
  }
}

function editTroops(index: number): void {
  const messages = WarTeamMsg.Instance;
  const opening = { index, troopIndex: troopIndexs, zoneModelId: CopyTypeName.copyGVG, multiple: true };
  // A result other than a Map changes nothing. After an edit the match info is requested again,
  // and its update event redraws the window.
  messages.OpenSelectGodPage(opening, null, troops => {
    if (troops instanceof Map)
      messages.ReqEditGodTroopGroup(messages.editsOf(troops), GVGUtils.reqCrossGvgInfo);
  });
}

/** Lets a fighting troop swap places with another. */
export class Window_GVG_5 extends dialog(Order) {
  /**
   * Position of the moving troop within FightTeams. It is worked out from the troop's id on each
   * fill, because an index kept across updates could point at another troop.
   */
  private selected = 0;

  override initLogic() {
    this.title = lang('111045');
    this.ui.hint.text = lang('111046');
    this.ui.troops.rows<CrossGvgGodTroop>((troop, row, position) => {
      // Both numbers count from one for the reader: position 0 with troop index 2 reads "1.", the
      // name, then "(3)".
      row.m_n1.text = `${position + 1}. ${CutName(troop.playerName)} (${troop.index + 1})`;
      row.m_color.selectedPage = position === this.selected ? 'chosen' : 'other';
      this.click(row, () => this.selectClick(position));
    });
    // The answer to an earlier change may come only now, and with it another order.
    this.listen(GVGTeamModel.MSG_UPDATE_DISPLAY, () => this.fill(this.args));
    this.closeWhenGone(GVGTeamModel.MSG_UPDATE_DISPLAY);
  }

  /** The troop fights no more. */
  override hasGone() {
    return services.data.gvgTeam.getFightTeamIdx(this.args) < 0;
  }

  override fill(troopId: string) {
    const { gvgTeam } = services.data;
    // The index is negative once the troop has left the line-up. Zero stands in for it, as the
    // same event may run this before the window closes. The selection must be set before the
    // items, because drawing a row compares its position with it.
    this.selected = Math.max(gvgTeam.getFightTeamIdx(troopId), 0);
    this.ui.troops.items = gvgTeam.FightTeams;
  }

  private selectClick(position: number) {
    // While an earlier swap is still unanswered, a further one is held back.
    if (mustWait(services.data.gvgTeam.isSwapping)) return;
    const result = services.data.gvgTeam.swapFightTeamOrder(this.selected, position);
    if (result === SwapResult.refused) services.showPrompt(Prompt.swapRefused);
    // A refusal leaves the window open for another choice, and so does any other result short of
    // done, though without a prompt.
    if (result !== SwapResult.done) return;
    this.onHideSelf();
    services.showPrompt(Prompt.swapped);
  }
}

/** The troops of a guild of the knockout, or of the opponent in the points race. */
export class Window_GVG_6 extends dialog(Preview) {
  override initLogic() {
    this.title = lang('111047');
    this.ui.troops.rows<CrossGvgGodTroop>((troop, row, position) => {
      row.m_type.selectedPage = 'preview';
      drawTroop(row, troop, position);
    });
  }

  override fill(guild: GVGGuildMix | null = null) {
    // A guild passed in wins, even when its list of teams is empty. Opened without one, the window
    // falls back to the current opponent, and to no rows when there is none.
    this.ui.troops.items = guild?.teams ?? war().matchingGuild?.troops ?? [];
  }
}
