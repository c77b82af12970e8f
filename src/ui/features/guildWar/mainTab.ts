/*
 * Shows the own guild's standing and troops, with buttons to the war's other windows. A display
 * draws what is already held and then asks for the current info; the reply and other data events
 * draw again. What depends on time is kept apart, so a timer event can renew it without touching
 * the list of troops. The main button has three roles, by sign-up and permission: its look is set
 * while drawing, but its action is decided at the tap.
 */
import { GameConfig } from '../../../core/gameConfig';
import { CutName } from '../../../core/playerName';
import { ResPath } from '../../../core/resPath';
import { RankKind } from '../../../data/nodes/arenas/rankKind';
import { SeenPoint } from '../../../data/nodes/guildWar/gvgMatchDataNode';
import { GVGMatchModel, Period } from '../../../data/nodes/guildWar/gvgMatchModel';
import { GVGTeamModel } from '../../../data/nodes/guildWar/gvgTeamDataNode';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { PageUIType } from '../../../framework/pageUIType';
import { services } from '../../../framework/services';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { lang } from '../../../framework/utils/lang';
import { shortNumberByUnit } from '../../../framework/utils/text';
import { toDateTime } from '../../../framework/utils/times';
import {
  type CrossGvgGodTroop,
  ResCrossGvgGuildTroopListMsg,
  ResCrossGvgInfoMsg,
} from '../../../protocol/crossGuildWar';
import { GVGUtils } from '../../common/guildWar/gvgUtils';
import { onTap } from '../../framework/buttonEffects';
import { layout } from '../../framework/layout';
import { openDialog } from '../../framework/openDialog';
import { openPage } from '../../framework/openPage';
import { page } from '../../framework/page';
import { link_Click } from '../../framework/utils/links';
import { CheckPlayer } from '../../framework/utils/playerLookup';
import { PageGVG } from '../../packages/PageGVG';
import { Effect } from './effect';
import {
  drawGods,
  drawOwner,
  fightingCount,
  medalUrl,
  type Part,
  periodCountdown,
  REDRAW_DELAY,
  serverName,
  war,
} from './parts';

const View = layout(PageGVG, 'Main_Page_0', {
  medal: 'm_medal',
  guild: 'm_guild',
  server: 'm_n22',
  emblem: 'm_n4',
  layer: 'm_layer',
  rankIcon: 'm_n6',
  rankLabel: 'm_n31',
  rank: 'm_n24',
  noRank: 'm_n32',
  scoreLabel: 'm_n5',
  score: 'm_n26',
  cheerIcon: 'm_n8',
  cheers: 'm_n9',
  ranking: 'm_n13',
  records: 'm_n14',
  rewards: 'm_n15',
  schedule: 'm_n16',
  lineUp: 'm_n17',
  power: 'm_n18',
  count: 'm_n30',
  troops: 'm_n19',
  emptyPicture: 'm_n34',
  emptyText: 'm_n35',
  clock: 'm_n36',
  countdown: 'm_n29',
  myTroops: 'm_n20',
  action: 'm_n2',
  fight: 'm_n21',
  rankType: 'm_rankType',
  hasTroop: 'm_hasTroop',
  btnType: 'm_btnType',
});

const CROSS_RANKS_TAB = 1;
const Card = { origin: 7, warTroop: 6 } as const;
/**
 * The first two gaps are added to the end of a text, whose width varies. The last is counted from
 * the icon's left edge, so it has to include the icon's own width.
 */
const Gap = { afterLabel: 6, afterScore: 3, cheerIcon: 43 } as const;

/** The own guild in the war, and the ways to all its windows. */
export class Page_GVG_0 extends page(View) {
  private readonly effect = new Effect('UIEffect_gvgmain');

  override initLogic() {
    const { ui } = this;
    const { gvgMatch, onGuild, onRPDataChange } = services.data;
    // Each entry gives a button, its title, its icon and what a tap opens.
    const ways = [
      [ui.ranking, '111005', 'gvg_zmpm', openRanking],
      [ui.records, '111006', 'gvg_records', openRecords],
      [ui.rewards, '111007', 'gvg_rewards', () => openDialog(Type.Window_GVG_2)],
      [ui.schedule, '111008', 'gvg_schedule', () => openDialog(Type.Window_GVG_3)],
      [ui.lineUp, '111051', 'gvg_lineup', openLineUp],
    ] as const;
    for (const [button, title, icon, open] of ways) {
      button.title = lang(title);
      button.m_icon.url = ResPath.GVGIconPath(icon);
      this.click(button, open);
    }
    ui.rankIcon.url = ResPath.GVGIconPath('gvg_zmpm');
    ui.cheerIcon.url = GVGUtils.cheerIconURL;
    ui.emptyPicture.url = `${ResPath.UIPath}kuaisuzhandou_xhh1.png`;
    ui.emptyText.text = lang('111054');
    ui.scoreLabel.text = lang('111011');
    ui.myTroops.title = lang('111013');
    ui.myTroops.m_color.selectedPage = 'blue';
    ui.troops.rows<CrossGvgGodTroop>(onTroopRender);
    this.click(ui.myTroops, () => openDialog(Type.Window_GVG_4));
    // Decided at the tap, by the same test of the period that gives this button its title in
    // `updateTime`; the two have to be changed together.
    this.click(ui.fight, () =>
      war().period === Period.points ? openDialog(Type.Page_GVG_1) : link_Click('Panel_8002'),
    );
    // `whyNot` is either false or a text: the text with the opening time is given only to a guild
    // that hasn't signed up, and only outside the points race. The function reads the state when
    // it is called, so it isn't bound to the values of `initLogic`.
    this.offers(ui.action, () => ({
      whyNot: !war().isRegister && war().period !== Period.points && signUpOpens(),
      // A guild that has signed up gets the cheers. Otherwise a member with permission gets the
      // line-up, and anyone else sends a reminder. The titles in `updateTime` follow the same
      // three cases.
      does: () => {
        if (war().isRegister) openDialog(Type.GVGCheerDlg, null, { isModal: true });
        else if (GVGUtils.Permission) openLineUp();
        else gvgMatch.ReqCrossGvgRemind();
      },
    }));
    // At once, for the next line shows what it draws.
    this.listen(ResCrossGvgInfoMsg, () => this.redraw());
    const { score, cheers, rankLabel, rank, noRank, troops, action } = ui;
    this.hideUntilTold(ResCrossGvgInfoMsg, score, cheers, rankLabel, rank, noRank, troops, action);
    // These depend on the list of troops, which comes in a message of its own, so the info reply
    // alone doesn't reveal them.
    this.hideUntilTold(ResCrossGvgGuildTroopListMsg, ui.count, ui.power, ui.emptyPicture, ui.emptyText);
    this.listen(onGuild, this.updateGuild);
    this.listen(onRPDataChange, this.refresh);
    for (const event of [
      GVGTeamModel.MSG_UPDATE_DISPLAY,
      GVGMatchModel.MSG_REGISTER,
      GVGMatchModel.MSG_UPDATE_INFO,
    ])
      this.listen(event, this.refresh);
    this.listen(GVGMatchModel.MSG_UPDATE_TIMER, this.updateTime);
    // A registration has two listeners: the refresh above draws it, and this one passes it on to
    // `GVGUtils`.
    this.listen(GVGMatchModel.MSG_REGISTER, GVGUtils.onResCrossGvgSignupMsg);
  }

  override onDisplay() {
    // Draws from the data already held, so the page isn't stale or blank while the request sent
    // below is under way.
    this.redraw();
    this.later(REDRAW_DELAY, () => this.own(this.effect).play(this.View!, this.ui.layer));
    GVGUtils.reqCrossGvgInfo();
  }

  override refresh() {
    // Events that come while the page is detached are dropped; the next `onDisplay` draws anyway.
    if (this.hasParent) this.later(REDRAW_DELAY, this.redraw);
  }

  private redraw() {
    const { ui } = this;
    const { isRegister, rank, score, period, cheerCnt } = war();
    const { displayList, fightOrders } = services.data.gvgTeam.getData();
    ui.troops.items = displayList;
    // Orders may be held even if the guild hasn't signed up; then the count is given as 0.
    ui.count.html = fightingCount(isRegister ? fightOrders.length : 0);
    // Sums the power of all listed troops, not only of those set to fight. Troops of 1200 and 800
    // give 2000, an empty list gives 0.
    ui.power.m_Power.text = String(displayList.reduce((sum, troop) => sum + troop.fightPower, 0));
    this.updateGuild();
    // A rank of 0 means that there is none yet, even for a guild that has signed up.
    ui.rankType.selectedPage = isRegister && rank > 0 ? 'ranked' : 'none';
    ui.hasTroop.selectedPage = displayList.length ? 'some' : 'none';
    // A lack of troops is tested first and wins over the role. An officer's buttons need both the
    // sign-up and the permission, so before signing up he has those of a member.
    ui.btnType.selectedPage = !displayList.length
      ? 'noTroops'
      : isRegister && GVGUtils.Permission
        ? 'officer'
        : 'member';
    ui.emblem.url = GVGUtils.getIconUrl(period);
    ui.cheers.text = String(cheerCnt);
    ui.server.m_n1.text = serverName(GameConfig.Server?.serverID);
    ui.rank.text = String(rank);
    ui.score.text = shortNumberByUnit(score);
    ui.rankLabel.text = lang(isRegister ? '111022' : '111025');
    ui.noRank.text = lang(isRegister ? '111023' : '111021');
    // Each position builds on the one before and on the width of a text, so the texts must be set
    // first. With the label at 100 and 80 wide the score goes to 186; if the score is 40 wide, the
    // icon goes to 229 and the cheers to 272.
    ui.score.x = ui.scoreLabel.x + ui.scoreLabel.textWidth + Gap.afterLabel;
    ui.cheerIcon.x = ui.score.x + ui.score.textWidth + Gap.afterScore;
    ui.cheers.x = ui.cheerIcon.x + Gap.cheerIcon;
    this.updateTime();
  }

  updateGuild() {
    this.ui.medal.url = medalUrl(GVGUtils.guildInfo?.badgeQid);
    this.ui.guild.text = CutName(GVGUtils.guildInfo?.guildName);
  }

  /**
   * Runs at the end of each redraw and on each timer event, so it should stay cheap and read
   * nothing but current state.
   */
  updateTime() {
    const { clock, countdown, records, myTroops, fight, action } = this.ui;
    const state = war();
    clock.visible = state.period > Period.rest;
    countdown.html = periodCountdown();
    records.m_rp.visible = state.redPointReport > 0;
    myTroops.m_rp.visible = state.redPoint_4 > 0;
    fight.m_rp.visible = state.redPoint_1 > 0;
    // The button's red point changes with its role: one number counts after the sign-up, another
    // before it.
    action.m_rp.visible = (state.isRegister ? state.redPoint_3 : state.redPoint_2) > 0;
    fight.title = lang(state.period === Period.points ? '111015' : '111060');

    const reminds = !state.isRegister && !GVGUtils.Permission;
    // The cooldown belongs to reminders alone. In the other two roles it counts as 0, so a
    // reminder sent earlier can't block cheering or the line-up.
    const wait = reminds ? services.data.gvgMatch.remindCD : 0;
    if (wait > 0) action.title = lang('111068', toDateTime(wait));
    else action.title = lang(reminds ? '111067' : state.isRegister ? '111069' : '111053');
    action.m_color.selectedPage = wait > 0 ? 'disabled' : state.isRegister ? 'blue' : 'gold';
    fight.m_color.selectedPage = state.isRegister ? 'gold' : 'blue';
    // Goes together with the title: while the remaining time is shown, a tap does nothing.
    action.touchable = wait <= 0;
  }
}

function onTroopRender(troop: CrossGvgGodTroop, row: Part<'TeamChild_0'>, position: number): void {
  const { isRegister } = war();
  // A troop set to fight counts as fighting only if the guild has signed up.
  const fights = isRegister && troop.toFight === 1;
  drawOwner(row, troop);
  drawGods(row.m_gods, troop);
  // The number follows `toFight` alone, so it shows before the sign-up too. Positions start at 0,
  // so the first row shows 1.
  row.m_number.text = troop.toFight ? String(position + 1) : '';
  // Three cases: fighting, signed up but not fighting, and not signed up. The last two share the
  // red colour.
  row.m_status.text = lang(fights ? '111020' : isRegister ? '111044' : '111021');
  row.m_status.color = fights ? GlobalConst.DEEP_GREEN : GlobalConst.DEEP_RED;
  onTap(row, () =>
    CheckPlayer(troop.playerId, Card.origin, {
      record: troop,
      reqType: Card.warTroop,
      showTab: true,
      rTitle: lang('107424'),
    }),
  );
}

/**
 * Without a schedule for the points race the text is still built, with undefined as its time.
 */
const signUpOpens = () =>
  lang('gvgSignUpOpens', services.data.gvgMatch.getScheduleInfo(Period.points)?.startTime.timeStr);

const openRanking = () => openPage(PageUIType.rank, CROSS_RANKS_TAB, { args: RankKind.guildWar });

/**
 * Besides opening the window this sends the request that goes with seen reports, so open the
 * records through here rather than directly.
 */
function openRecords(): void {
  openDialog(Type.Window_GVG_0);
  services.data.gvgMatch.ReqCrossGvgRedPoint(SeenPoint.reports);
}

/**
 * Shared by the line-up button and the main button, so both ways send the request about the
 * troops.
 */
function openLineUp(): void {
  openDialog(Type.Window_GVG_7);
  services.data.gvgMatch.ReqCrossGvgRedPoint(SeenPoint.troops);
}
