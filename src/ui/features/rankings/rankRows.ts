/*
 * Draws the rows of the list and the player's own row from the same kind of record. The two
 * components keep some parts under different ids, so each layout maps them to common names and
 * `drawRow` can fill either. Both exported functions call `drawRow` first and then correct what
 * differs; their `&&=` lines narrow a visibility that it has just set and would be wrong before
 * it. The layout index chosen there decides which arrangement a ranking gets.
 */
import { GameConfig } from '../../../core/gameConfig';
import { CutName } from '../../../core/playerName';
import { ResPath } from '../../../core/resPath';
import { nameOfStage } from '../../../data/config/campaignTables';
import { q_god } from '../../../data/config/godTables';
import type { clientRankData } from '../../../data/nodes/arenas/clientRankData';
import { isElementRank, RankKind } from '../../../data/nodes/arenas/rankKind';
import { services } from '../../../framework/services';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { lang, langList } from '../../../framework/utils/lang';
import { UBB2HTML } from '../../../framework/utils/markup';
import { serverLabel, warpWords } from '../../../framework/utils/text';
import { timestampFormat } from '../../../framework/utils/times';
import type { View } from '../../../platform/kit/package';
import { ExRankUtils } from '../../common/arenas/exRankUtils';
import { drawRankHead, rankLook, writeRank } from '../../common/arenas/rankLists';
import { GVGUtils } from '../../common/guildWar/gvgUtils';
import { qqBlueBySelf, qqBlueIcon } from '../../framework/icons/avatars';
import { HeroClick } from '../../framework/icons/clicks';
import { godItemUI } from '../../framework/icons/heroIcon';
import { setGMIcon, setGuildItem, setTroyGradeCom } from '../../framework/icons/portraits';
import { layout } from '../../framework/layout';
import { PageRank } from '../../packages/PageRank';

type Components = (typeof PageRank)['components'];
export type ListRow = View<Components['RankItem']>;
export type OwnRow = View<Components['myRankItem']>;

const alike = {
  layout: 'm_type',
  points: 'm_n2',
  cup: 'm_cup',
  godName: 'm_n18',
  name: 'm_n5',
  cheers: 'm_n19',
  power: 'm_n6',
  guild: 'm_n7',
  office: 'm_n8',
  server: 'm_n27',
  powerLabel: 'm_n9',
  owner: 'm_n10',
  spacer: 'm_n11',
  portrait: 'm_n4',
  grade: 'm_n26',
  troyGrade: 'm_n28',
} as const;
const listRow = layout(PageRank, 'RankItem', {
  ...alike,
  war: 'm_n17',
  stage: 'm_n13',
  abyss: 'm_n16',
  like: 'm_n14',
  score: 'm_n15',
});
/**
 * The same id can mean different parts: `m_n14` is the like button in a list row but the abyss
 * text here, and `m_n15` is the score there but the guild war part here. Shared code must
 * therefore use the common names.
 */
const ownRow = layout(PageRank, 'myRankItem', {
  ...alike,
  war: 'm_n15',
  stage: 'm_n3',
  abyss: 'm_n14',
  like: 'm_n12',
  score: 'm_n13',
});
/**
 * Either row fits, so `drawRow` may touch only parts that both layouts name.
 */
type Parts = ReturnType<typeof listRow.parts> | ReturnType<typeof ownRow.parts>;

/**
 * Rankings by element are not listed here, as they all take `ELEMENT_LAYOUT`. A kind in neither
 * place gets -1, which selects no layout.
 */
const LAYOUTS: Readonly<Record<number, number>> = {
  [RankKind.extraRank]: 12,
  [RankKind.ladder]: 1,
  [RankKind.peak]: 11,
  [RankKind.guildWar]: 10,
  [RankKind.crossGrade]: 7,
  [RankKind.arena]: 0,
  [RankKind.abyss]: 5,
  [RankKind.abyssElement]: 5,
  [RankKind.level]: 1,
  [RankKind.power]: 2,
  [RankKind.godPower]: 3,
  [RankKind.expedition]: 8,
};
const ELEMENT_LAYOUT = 9;
/**
 * The signs do not follow the order of the kinds: 12 gives 4 and 13 gives 3. Other kinds give 0.
 */
const ELEMENT_SIGNS: Readonly<Record<number, number>> = { 10: 1, 11: 2, 13: 3, 12: 4 };
const GUILD_NAME_LENGTHS: Readonly<Record<number, number>> = {
  [RankKind.expedition]: 8,
  [RankKind.abyss]: 8,
  [RankKind.peak]: 10,
};
/**
 * Guild war is missing on purpose of `drawOwnRow`, which decides its points by whether the guild
 * takes part.
 */
const WITH_OWN_POINTS: readonly number[] = [RankKind.arena, RankKind.crossScore, RankKind.extraRank];
/** By the best period in the peak arena; the last is the champion's. */
const BEST_ICONS = ['df_df_64q', 'df_df_32q', 'df_df_16q', 'df_df_8q', 'df_df_4q', 'df_df_yj', 'df_df_gj'];

export function drawListRow(row: ListRow, data: clientRankData): void {
  const parts = listRow.parts(row);
  drawRow(parts, data, data.serverId);
  row.m_index.selectedIndex = rankLook(data.index);
  writeRank(row.m_n3, data.index);
  row.m_n3.setPosition(66, data.type === RankKind.arena ? 62 : 56);
  qqBlueIcon(row.m_blue, data.isBlue, data.blueLv, data.isSuperBlue, data.isYearBlue);
  // `drawRow` sets a medal picture whatever the badge is; a list row without a badge takes it away
  // again.
  if (!data.guildBadge) parts.war.m_medal.url = '';

  // A best period of 2 gives the icon `df_df_16q` and no number. The last index, 6, gives
  // `df_df_gj` and also the count in `bestCnt`. An index outside the list leaves the icon empty.
  const best = BEST_ICONS[data.bestPeriod];
  row.m_n12.text = data.bestPeriod === BEST_ICONS.length - 1 ? String(data.bestCnt) : '';
  row.m_n22.url = best ? `${ResPath.sysUrl}${best}.png` : '';
  // The time is multiplied by 1000 before it is formatted; 0 or less leaves the text empty.
  row.m_n23.text = data.time > 0 ? timestampFormat(data.time * 1000) : '';

  // The player cannot like his own row, even where the ranking has likes.
  parts.like.visible &&= data.roleId !== services.data.CharactorInfo.personId;
  // `rankToLike` may give undefined, which equals no rank and so hides the hint in each row.
  parts.like.m_hint.visible = data.index === rankToLike(data.type);
}

export function drawOwnRow(row: OwnRow, data: clientRankData): void {
  const parts = ownRow.parts(row);
  const isGuild = data.type === RankKind.guildWar;
  // A server id above 0 is the sign that the guild takes part in the war.
  const takesPart = data.serverId > 0;
  // A guild outside the war has no server in the record, so the label falls back to the server the
  // player is on, or to 0 if that is not known.
  drawRow(parts, data, isGuild && !takesPart ? (GameConfig.Server?.serverID ?? 0) : data.serverId);
  const unranked = GameConfig.IS_CN_TW ? lang(isGuild && !takesPart ? '111021' : 'nomingci') : '/';
  writeRank(row.m_n0, data.index, unranked);
  row.m_n1.text = lang('jswdpm');
  qqBlueBySelf(row.m_blue);
  // In the guild war points and cup show only for a guild that takes part; elsewhere the list of
  // kinds decides about the points.
  parts.points.visible = isGuild ? takesPart : WITH_OWN_POINTS.includes(data.type);
  parts.cup.visible = isGuild && takesPart;
  // Wins need both: at least one win, tested in `drawRow`, and taking part.
  parts.war.m_wins.visible &&= takesPart;
  parts.war.m_period.visible = takesPart;
}

function drawRow(parts: Parts, data: clientRankData, serverId: number): void {
  const kind = data.type;
  const guildName = CutName(data.guildName, false, GUILD_NAME_LENGTHS[kind] ?? 0);
  // Elements are tested first, so an entry for one of them in `LAYOUTS` would have no effect.
  parts.layout.selectedIndex = isElementRank(kind) ? ELEMENT_LAYOUT : (LAYOUTS[kind] ?? -1);
  parts.points.text = String(kind === RankKind.guildWar ? data.gvgScore : data.arenaPoint);
  parts.godName.text = q_god.get(data.godModelId)?.q_name ?? '';
  parts.name.text = CutName(data.name);
  parts.cheers.m_icon.url = GVGUtils.cheerIconURL;
  parts.cheers.m_num.text = String(data.cheerCnt);
  parts.stage.text = data.stageId ? nameOfStage(data.stageId) : '';
  // A power of 0 is written as nothing, not as "0".
  parts.power.m_Power.text = String(data.power || '');
  parts.abyss.html = data.abyssPassedDesp;
  // A ranking has likes only if the rank node holds an entry for its kind, the same table that
  // `rankToLike` reads.
  parts.like.visible = kind in services.data.RankNode.thumbParam;
  parts.like.m_num.text = String(data.thumbUp);
  parts.like.m_state.selectedIndex = data.myThumbUp > 0 ? 1 : 0;
  parts.score.m_num.text = String(data.score);
  parts.score.m_ele.selectedIndex = ELEMENT_SIGNS[kind] ?? 0;
  setGuildItem(parts.guild, guildName, data.guildBadge);
  setGMIcon(parts.office, data.office, data.totalMarkLv);
  parts.server.m_n1.text = serverLabel(data.serverId);
  parts.powerLabel.text = lang('godpower');
  parts.owner.text = data.belongName ? `${lang('Belong')}  ${CutName(data.belongName)}` : '';
  parts.spacer.text = '';
  // The spacer is empty and has no width; it only keeps the height of a line, so a font size of 20
  // makes it 24 high.
  parts.spacer.setSize(0, parts.spacer.fontSize + 4);
  ExRankUtils.SetGradeIcon(parts.grade, data.grade);
  setTroyGradeCom(parts.troyGrade, data.troyGrade, data.perFore);
  drawPortrait(parts.portrait, data);

  const { war } = parts;
  war.m_period.url = GVGUtils.getIconUrl(data.period);
  war.m_medal.url = ResPath.getMedal(data.guildBadge);
  // Uses the parameter and not the record's own server id, because `drawOwnRow` may pass a
  // replacement.
  war.m_server.text = serverLabel(serverId);
  war.m_name.text = guildName;
  war.m_wins.text = `${data.winTimes}${warpWords(langList('111001')[0], data.winTimes)}`;
  war.m_wins.visible = data.winTimes > 0;
  war.m_leader.html = UBB2HTML(
    `[color=${GlobalConst.DEEP_YELLOW}]${lang('516')}[/color] ${CutName(data.masterName)}`,
  );
}

function drawPortrait(list: Parts['portrait'], data: clientRankData): void {
  const isGod = data.type === RankKind.godPower;
  // The list holds a single icon, so it must not take the drag that is meant for the ranking
  // around it.
  list.scrollPane.touch = false;
  list.itemProvider = () => (isGod ? 'CommonCom/ItemIconCom' : 'PageRank/RankHead');
  list.itemRenderer = (_, icon) => {
    const { godModelId, roleId, godLevel, godStar, skinModelId, reincarnateLv } = data;
    if (isGod)
      godItemUI(icon, {
        modelId: godModelId,
        ownerId: roleId,
        click: HeroClick.none,
        level: godLevel,
        starCnt: godStar,
        skinModelId,
        reincarnateLv,
      });
    else drawRankHead(icon, data);
  };
  // Comes last, when the provider and the renderer already hold the data of this row; rows are
  // drawn again with other entries.
  list.numItems = 1;
}

/** While a like is due, the best other player's row hints at it. */
function rankToLike(kind: number): number | undefined {
  const { RankNode, RPData } = services.data;
  const redPoint = RankNode.thumbParam[kind];
  if (!redPoint || !RPData.hasRP(redPoint)) return undefined;
  const own = RankNode.getMyRankInfo(kind);
  // The player's rank stands in `rank` or in `myRank`, depending on the entry. If he is first the
  // hint goes to rank 2, otherwise, or without an entry, to rank 1.
  return own && ('rank' in own ? own.rank : own.myRank) === 1 ? 2 : 1;
}
