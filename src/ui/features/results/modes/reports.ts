/*
 * Shows a fight as a report with its two sides one below the other, each with its guild and office
 * and, for troops of the guild war, its gods. The sides come from the guild war's report or from
 * the two players in the opening data. Each side is drawn first, which settles its height; only
 * then are the two placed and the marks for winner and loser set beside them. The peak arena goes
 * through the same steps but has its own rules for whose fight it was and who won.
 */
import { CutName } from '../../../../core/playerName';
import { AchieveProtoManager } from '../../../../data/config/achieveProtoManager';
import { q_special_troop } from '../../../../data/config/zoneTables';
import { type FightSide, PeakFightVideos } from '../../../../data/replays/resultData';
import { services } from '../../../../framework/services';
import { type CrossGvgGodInfo, CrossGvgGodTroop, WarReportTroops } from '../../../../protocol/crossGuildWar';
import { TopPlayerInfo, TopReportDetail } from '../../../../protocol/topArena';
import { GVGUtils } from '../../../common/guildWar/gvgUtils';
import { HeroClick } from '../../../framework/icons/clicks';
import { godItemUI, godItemUInil } from '../../../framework/icons/heroIcon';
import { setGodTroop } from '../../../framework/utils/rewards';
import { Header, Page, type Part, resultMark } from '../resultView';
import { type Guild, isOwnSide, showGuild, sideFacts } from '../sideFacts';
import { WarResultCmd } from '../warResultCmd';

const GUILD_WAR_TROOP = 122;
const USUAL_SLOTS = 5;

/** The front row of a full troop stands a little apart. */
const Cell = { width: 120, lastOfFront: 140, fullGap: -14 } as const;
const BETWEEN_SIDES = 12;

/** A report of the guild war: both sides, with their gods. */
export class WarResult_GVG extends WarResultCmd {
  override changeUIType() {
    super.changeUIType();
    this.choose({ page: Page.report, ...(this.isOwnFight ? {} : { header: Header.finish }) });
    const { report, player1, player2 } = this.others;
    const { m_side1, m_side2 } = this.ui.sides;
    if (report instanceof WarReportTroops) {
      const guilds = services.data.gvgReport.getData().reportMix?.info;
      // The guilds come from shared report data, which may be lacking. Then both are undefined,
      // and the sides are still drawn from the troops.
      const [first, second] = [guilds?.guild1, guilds?.guild2].map(
        guild => guild && { name: guild.name, badge: guild.badgeQid },
      );
      showSide(m_side1, report.troop1, first);
      showSide(m_side2, report.troop2, second);
    } else if (player1 && player2) {
      showSide(m_side1, player1, sideFacts(player1)?.guild);
      showSide(m_side2, player2, sideFacts(player2)?.guild);
    } else this.omitted.add('sides');
    // This has to follow the drawing of the sides, since `showSide` sets the heights that the
    // places are worked out from.
    this.placeSides(this.winner);
  }

  protected override get standsRight(): boolean {
    const guilds = services.data.gvgReport.getData().reportMix?.info;
    const isGuildWar = this.others.report instanceof WarReportTroops;
    // The second guild is the one on the right. For other reports, or while the guilds are
    // unknown, the base class decides.
    return isGuildWar && guilds ? GVGUtils.needSwapGuild(guilds.guild2.guildId) : super.standsRight;
  }

  /** Of others he has only watched it: for him it is neither won nor lost. */
  protected get isOwnFight(): boolean {
    const guilds = services.data.gvgReport.getData().reportMix?.info;
    // As long as the guilds are unknown the fight counts as his own, so the header for a mere
    // onlooker is not forced.
    return !guilds || [guilds.guild1, guilds.guild2].some(({ guildId }) => GVGUtils.needSwapGuild(guildId));
  }

  /** 1 or 2; 0 when nobody is marked. */
  protected get winner(): number {
    const { report } = this.others;
    return report instanceof WarReportTroops || report instanceof TopReportDetail ? report.whoWin : 0;
  }

  private placeSides(winner: number) {
    const { sides } = this.ui;
    const { m_side1, m_side2, m_n206, m_n207 } = sides;
    // If the first side is 300 high, the second starts at 312; with the same height it ends at
    // 612, which becomes the height of the whole.
    m_side2.y = m_side1.height + BETWEEN_SIDES;
    sides.height = m_side2.y + m_side2.height;
    // A winner of 0 also falls into the second order here, but then both marks are hidden below,
    // so it isn't seen.
    const [winning, losing] = winner === 1 ? [m_side1, m_side2] : [m_side2, m_side1];
    for (const [mark, side] of [
      [m_n206, winning],
      [m_n207, losing],
    ] as const) {
      mark.visible = winner > 0;
      mark.url = resultMark(side === winning);
      // The mark is centred on its side: for a side at 312 with height 300 and a mark 60 high,
      // this gives 312 + 120 = 432.
      mark.y = side.y + (side.height - mark.height) / 2;
    }
  }
}

/** A replay of the peak arena, shown as a report. A whole match has none: its end panel names the winner. */
export class WarResult_CROSS_PEAK extends WarResult_GVG {
  override changeUIType() {
    super.changeUIType();
    const { others } = this;
    if (others instanceof PeakFightVideos) services.data.topReport.noteSeen(others.reportId);
  }

  protected override get isOwnFight(): boolean {
    return isOwnSide(this.others.player1) || isOwnSide(this.others.player2);
  }

  protected override get winner(): number {
    // If the report marks nobody, the winner follows from the player's place. A win on the right
    // or a loss on the left means that side 2 won; the other two cases give 1. So this never
    // yields 0, and the marks are shown.
    return super.winner || (this.isVin === this.standsRight ? 2 : 1);
  }
}

function showSide(view: Part<'ReportSide'>, side: FightSide, guild: Guild | undefined): void {
  const facts = sideFacts(side);
  // Name and head are set only for these two kinds of side; for others both are left as they are.
  if (side instanceof CrossGvgGodTroop || side instanceof TopPlayerInfo) {
    view.m_playerName.text = CutName(side.playerName);
    facts?.drawHead(view.m_head);
  }
  showGuild(view.m_guild, guild);
  view.m_office.url = AchieveProtoManager.Instance.getIconUrl(facts?.office ?? -1) ?? '';
  view.m_gods.visible = side instanceof CrossGvgGodTroop;
  if (side instanceof CrossGvgGodTroop) showGods(view.m_gods, side);
  // The side ends 2 below its last part in view, so one without gods is shorter.
  const last = view.m_gods.visible ? view.m_gods : view.m_office;
  view.height = last.y + last.height + 2;
}

function showGods(list: Part<'ReportSide'>['m_gods'], { gods, playerId }: CrossGvgGodTroop): void {
  // If the table has no row for this troop, the usual five slots are taken, and with them the
  // spacing of a full troop.
  const slots = q_special_troop.find(GUILD_WAR_TROOP)?.q_god_max_cnt ?? USUAL_SLOTS;
  const isFull = slots === USUAL_SLOTS;
  list.arrange({ columnGap: isFull ? Cell.fullGap : 0 });
  list.rows<CrossGvgGodInfo | null>((god, cell, index) => {
    // The cell at index 1 ends the front row. At 140 instead of 120, less the overlap of 14, the
    // next cell starts 126 further on and not 106.
    cell.width = isFull && index === 1 ? Cell.lastOfFront : Cell.width;
    if (god)
      godItemUI(cell.m_icon, {
        modelId: god.modelId,
        ownerId: playerId,
        click: HeroClick.none,
        level: god.level,
        starCnt: god.star,
        reincarnateLv: god.reincarnateLv,
      });
    else godItemUInil(cell.m_icon);
  });
  // A copy is handed over, so the list in the message keeps its length and order whatever is done
  // to fill the slots. Empty slots come out as null and get the empty icon.
  list.items = setGodTroop([...gods], slots);
  list.fitToRows();
}
