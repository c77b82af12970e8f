/*
 * Compares both sides of a fight, fighter by fighter, with bars for three measures. fill splits
 * the records by team and finds the maximum of each measure; the list then calls teamRender for
 * each side, setChild fills its head and result, and recordRender draws its fighters. The two
 * sides share the maxima and the row count, so their bars and lines can be compared. A missing
 * guild is asked of the server and filled in when the reply comes.
 */
import { GameConfig } from '../../../core/gameConfig';
import { AchieveProtoManager } from '../../../data/config/achieveProtoManager';
import { CopyTypeName } from '../../../data/config/copyTypeName';
import { RoleInfo } from '../../../data/nodes/society/roleInfo';
import { ExtraVideo, type FightSide, HurtData, LadderVideo } from '../../../data/replays/resultData';
import type { ShowRecord } from '../../../fight/records';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { clamp } from '../../../platform/clamp';
import { stopTweens, tween } from '../../../platform/tween';
import { ArenaReportInfo } from '../../../protocol/arena';
import type { GodInfo } from '../../../protocol/godRecords';
import type { ResPlayerInfoMsg } from '../../../protocol/playerInfo';
import { drawGod } from '../../common/godIcons';
import { dialog } from '../../framework/dialog';
import { setTap } from '../../framework/icons/clicks';
import { godItemUInil, monsterHead } from '../../framework/icons/heroIcon';
import { layout } from '../../framework/layout';
import { openGodDetailDialog } from '../../framework/utils/heroDialogs';
import { playNumberAnimation } from '../../framework/utils/numberEffects';
import { PageResult } from '../../packages/PageResult';
import { readEndPanel, statusOf } from './endPanel';
import { replayOf } from './replays';
import { type Part, resultMark } from './resultView';
import { NAME_LENGTH, showGuild, sideFacts } from './sideFacts';

const View = layout(PageResult, 'HurtRecord', { frame: 'm_n0', sides: 'm_list' });

const MEASURES = ['injure', 'bearInjure', 'cure'] as const;
const HEADINGS = ['resultDealt', 'resultTaken', 'resultHealed'];
const OWN_TEAM = 1;
/** Lower ids are those of robots and monsters. */
const FIRST_PLAYER = 2_000_000_000n;
/**
 * Width and time of the longest bar; shorter ones take the same share of both, so all bars grow at
 * one speed.
 */
const FULL_BAR = { width: 164, ms: 750 };
/** The results and types of reports in which the attacker, who is team 1, has won. */
const ATTACKER_WON = { arena: [1, 12], rank: [0, 11] };
const SIDE_FOOT = 8;

/** What each fighter of both sides has dealt, taken and healed. */
export class WarResultHurtRcdWind extends dialog(View) {
  private copy = 0;
  private data!: HurtData;
  private records_1: ShowRecord[] = [];
  private records_2: ShowRecord[] = [];
  private maxValue: number[] = [];
  /** Those that wait to hear of their player's guild. */
  private readonly guildComs = new Map<bigint, Part<'Guild'>>();

  private get isPeak(): boolean {
    return this.copy === CopyTypeName.copyPeakArena;
  }

  override initLogic() {
    this.title = lang('jsshtj');
    this.ui.sides.itemRenderer = (index, row) => this.teamRender(index, row);
  }

  override fill(data: HurtData) {
    if (!(data instanceof HurtData)) return;
    this.data = data;
    // Undefined others give NaN, which equals no copy type, so none of the special cases applies.
    this.copy = Number(this.dataVO?.others);
    // Rows may be used again for the new data, so replies still under way must not find the areas
    // of the old one.
    this.guildComs.clear();
    this.records_1 = data.records.filter(({ teamID }) => teamID === OWN_TEAM);
    this.records_2 = data.records.filter(({ teamID }) => teamID !== OWN_TEAM);
    // One maximum for each measure over both teams. The 0 keeps an empty record list from giving
    // -Infinity.
    this.maxValue = MEASURES.map(measure => Math.max(0, ...data.records.map(record => record[measure])));
    // Comes last, because teamRender needs the records and maxima set above.
    this.ui.sides.numItems = 2;
  }

  teamRender(index: number, row: Part<'HurtSide'>) {
    const { self, target, recordId } = this.data;
    const isWon = hasTeam1Won(this.data);
    // Only the first side gets the record id. The second falls back to an empty one and so has no
    // replay button.
    if (index === 0) this.setChild(row, self, this.records_1, isWon, recordId);
    else this.setChild(row, target, this.records_2, !isWon);
  }

  setChild(
    row: Part<'HurtSide'>,
    side: FightSide | undefined,
    records: readonly ShowRecord[],
    isWon: boolean,
    recordId = '',
  ) {
    // Without facts the head, name and guild are left untouched, but the result mark and the
    // fighters are still drawn.
    const facts = sideFacts(side);
    const playerId = facts?.playerId;
    if (facts) {
      row.m_type.selectedIndex = facts.isGod ? 1 : 0;
      facts.drawHead(facts.isGod ? row.m_god : row.m_role);
      row.m_playerName.text = facts.name;
      row.m_office.url = AchieveProtoManager.Instance.getIconUrl(facts.office ?? -1) ?? '';
      showGuild(row.m_guild, facts.guild, NAME_LENGTH);
      // Robots and monsters have ids below FIRST_PLAYER, so no request is sent for them.
      if (!facts.guild && playerId && playerId >= FIRST_PLAYER) this.askForGuild(playerId, row.m_guild);
    }
    const replay = recordId ? replayOf(this.copy, recordId, this.data) : undefined;
    // In the peak arena a replay alone isn't enough: the data must also ask for the button.
    row.m_video.visible = !!replay && (!this.isPeak || !!this.data.othersData?.videoBtn);
    row.m_video.title = lang('resultReplay');
    this.click(row.m_video, () => replay?.());
    row.m_result.url = resultMark(isWon);
    for (const [i, head] of [row.m_head0, row.m_head1, row.m_head2].entries()) head.text = lang(HEADINGS[i]);

    const { m_fighters } = row;
    m_fighters.itemRenderer = (index, line) => this.recordRender(playerId, records, index, line);
    // Both sides get the count of the longer one: with 5 and 3 fighters each has 5 lines, and the
    // last two of the shorter side stay without bars.
    m_fighters.numItems = Math.max(this.records_1.length, this.records_2.length);
    m_fighters.fitToRows();
    // Read after fitToRows, which settles the height of the list.
    row.height = m_fighters.y + m_fighters.height + SIDE_FOOT;
  }

  private askForGuild(playerId: bigint, waiting: Part<'Guild'>) {
    this.guildComs.set(playerId, waiting);
    const show = ({ roleInfo }: ResPlayerInfoMsg) => {
      // Looked up again instead of using the area passed in: after a new fill the entry is gone or
      // belongs to the new row, and after the first reply it has been deleted.
      const area = this.guildComs.get(playerId);
      if (!area || !this.hasParent) return;
      const { guildBadge, guildName } = new RoleInfo(roleInfo);
      showGuild(area, { badge: guildBadge, name: guildName }, NAME_LENGTH);
      this.guildComs.delete(playerId);
    };
    const serverId = GameConfig.Server?.serverID ?? 0;
    services.data.CharactorNode.ReqPlayerInfo(playerId, serverId, 0, this, show, true);
  }

  recordRender(
    playerId: bigint | undefined,
    records: readonly ShowRecord[],
    index: number,
    row: Part<'HurtRow'>,
  ) {
    // Undefined past the end of the shorter side; the bars are then hidden and the values set to
    // 0.
    const record = records.at(index);
    this.showHead(row.m_icon, playerId, record);
    for (const [i, measure] of MEASURES.entries()) {
      const bar = row[`m_${measure}`];
      // A row that is drawn again may still have a growing bar, whose tween would work against the
      // new width.
      stopTweens(bar.m_bar);
      bar.visible = !!record;
      this.setProgress(bar, record?.[measure] ?? 0, this.maxValue[i]);
    }
  }

  private showHead(
    icon: Part<'HurtRow'>['m_icon'],
    playerId: bigint | undefined,
    record: ShowRecord | undefined,
  ) {
    // A monster id goes before a god. A tap is possible on gods alone, and not in the peak arena.
    const god = record?.monsterID ? null : record?.godInfo;
    icon.touchable = !!god && !this.isPeak;
    if (record?.monsterID) {
      // For this copy type the levels to show come from the fight's extra data, with the record's
      // own level as the fallback.
      const fire = this.copy === CopyTypeName.copyGodFire ? this.data.othersData : undefined;
      monsterHead(
        icon,
        record.monsterID,
        fire?.monsterShowLv ?? record.monsterLevel,
        true,
        fire?.monsterShowFireLv,
      );
    } else if (god) {
      // As he was in this fight: he may have risen since.
      drawGod(icon, god);
      setTap(icon, () => this.godClick(playerId, god));
    } else godItemUInil(icon);
  }

  setProgress({ m_bar, m_value }: Part<'HurtBar'>, value: number, maximum: number) {
    // With a value of 300 and a maximum of 1200 the ratio is 0.25: the bar grows to 41 in 187.5
    // ms. A maximum of 0 gives 0 instead of a division by zero.
    const ratio = maximum > 0 ? clamp(value / maximum, 0, 1) : 0;
    m_bar.width = 0;
    m_bar.visible = ratio > 0;
    if (ratio > 0) tween(m_bar, { width: FULL_BAR.width * ratio }, FULL_BAR.ms * ratio);
    // Also for 0, which ends the count of the record shown before.
    playNumberAnimation(0, ratio > 0 ? value : 0, m_value, FULL_BAR.ms * ratio);
  }

  godClick(playerId: bigint | undefined, god: GodInfo) {
    // Ids of robots and monsters end here, before the sound. An unknown player passes, with null
    // as the owner.
    if (playerId !== undefined && playerId < FIRST_PLAYER) return;
    this.playBtnSound();
    openGodDetailDialog({ ownerId: playerId ?? null, godId: god.godId, modelId: god.modelId, god });
  }
}

/**
 * The first source that is present decides, even if it says no: an arena report by its result,
 * then a ladder or extra report by its type, then the end panel. An arena result of 12 is a win
 * for team 1, one of 2 is not. A message without a status counts as won.
 */
export function hasTeam1Won({ msg, othersData }: HurtData): boolean {
  const context = othersData?.data;
  if (context && 'report' in context && context.report instanceof ArenaReportInfo) {
    return ATTACKER_WON.arena.includes(context.report.result);
  }
  const report = (othersData instanceof LadderVideo || othersData instanceof ExtraVideo) && othersData.report;
  if (report) return ATTACKER_WON.rank.includes(report.type);
  return !statusOf(msg) || readEndPanel(msg).isVin;
}
