/*
 * Draws the cross arena's rewards, by place and by grade: the rows of the two reward lists, and
 * the strip with what the player himself would get. The award rows come from the config tables,
 * while his own rank and grade are read from crossArenaNode at the moment of drawing, so a change
 * there needs a new draw. The four drawing functions all end in drawPrizes, which fills the items
 * and the portrait frame.
 */
import { hasTold } from '../../../core/orders';
import { ResPath, sysPicture } from '../../../core/resPath';
import {
  CrossArenaProtoManager,
  q_troy_level,
  type q_troy_levelaward,
  type q_troy_rankaward,
} from '../../../data/config/arenas/crossArenaProtoManager';
import { q_portrait } from '../../../data/config/roleProtoManagers';
import type { Row } from '../../../data/config/table';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { numberPairs } from '../../../framework/utils/text';
import { ResCrossSocreRankMsg } from '../../../protocol/crossArena';
import { writeRank } from '../../common/arenas/rankLists';
import { rollRewards } from '../../framework/icons/rewardList';
import { drawBadge, type Part } from './players';

type PlaceAward = Row<typeof q_troy_rankaward>;
type GradeAward = Row<typeof q_troy_levelaward>;

const manager = CrossArenaProtoManager.Instance;
const RowType = { place: 0, grade: 1 } as const;
const LAST_SHOWN_PLACE = 9999;

/**
 * A band of a single place gives an empty text. 4 to 10 gives 4-10, and 101 to 20000 gives
 * 101-9999+, because an end above 9999 is cut; an end of exactly 9999 is still written as it is.
 */
export function bandText({
  q_range_begin: begin,
  q_range_end: end,
}: Pick<PlaceAward, 'q_range_begin' | 'q_range_end'>) {
  return begin === end ? '' : `${begin}-${end > LAST_SHOWN_PLACE ? '9999+' : end}`;
}

export function drawPlaceAward(award: PlaceAward, row: Part<'RewardRow'>): void {
  const { mScoreRank } = services.data.crossArenaNode;
  row.m_type.selectedIndex = RowType.place;
  row.m_tint.url = row.m_rightTint.url = sysPicture(award.q_bg_color);
  row.m_placePicture.url = sysPicture(award.q_rank_img);
  row.m_range.text = bandText(award);
  // Both ends of the band belong to it: rank 10 marks the band 4 to 10 as the player's own, rank
  // 11 does not.
  row.m_mine.visible = mScoreRank >= award.q_range_begin && mScoreRank <= award.q_range_end;
  drawPrizes(row, award.q_range_award, award.q_reward_avatar);
}

export function drawGradeAward(award: GradeAward, row: Part<'RewardRow'>): void {
  const { m_icon, m_level, m_stars } = row.m_badge;
  row.m_type.selectedIndex = RowType.grade;
  row.m_tint.url = row.m_rightTint.url = sysPicture(award.q_bg_color);
  m_icon.url = ResPath.getGradeIcon(award.q_icon);
  m_level.text = award.q_level;
  m_stars.visible = false;
  row.m_name.text = award.q_name;
  // An award belongs to a big level, which several grades can share, so the player's grade is
  // first looked up for its q_biglevel. A grade without a row gives undefined and marks no award.
  row.m_mine.visible = q_troy_level.find(services.data.crossArenaNode.mGrade)?.q_biglevel === award.q_id;
  drawPrizes(row, award.q_reward);
}

/**
 * The same strip serves places and grades, so this and drawOwnGrade each set the label, badge,
 * name and place, clearing what the other may have left.
 */
export function drawOwnPlace(view: Part<'OwnReward'>): void {
  const { mScoreRank } = services.data.crossArenaNode;
  const award = manager.GetRewardProtoByRank(mScoreRank);
  view.m_label.text = lang('107027');
  view.m_badge.visible = false;
  view.m_name.text = '';
  writeRank(view.m_place, mScoreRank, hasTold(ResCrossSocreRankMsg) ? undefined : '');
  // A rank without an award gives undefined twice, which the defaults of drawPrizes turn into no
  // items and no frame.
  drawPrizes(view, award?.q_range_award, award?.q_reward_avatar);
}

export function drawOwnGrade(view: Part<'OwnReward'>): void {
  const { mGrade, perForce } = services.data.crossArenaNode;
  view.m_label.text = lang('109009');
  view.m_badge.visible = true;
  view.m_name.text = drawBadge(view.m_badge, mGrade, perForce);
  view.m_place.text = '';
  // The grade's rewards come as a list, whereas drawPrizes reads one string, so they are joined
  // with semicolons first.
  drawPrizes(view, manager.GetRewardByGrade(mGrade).join(';'));
}

/**
 * The defaults step in for undefined alone.
 */
function drawPrizes(
  { m_items, m_frame, m_frameBacking }: Part<'OwnReward' | 'RewardRow'>,
  rewards = '',
  portrait = '',
): void {
  const pairs = numberPairs(rewards);
  // An empty portrait becomes the number 0 and skips the lookup. An id without a row in q_portrait
  // also ends with no frame.
  const frame = Number(portrait) ? q_portrait.get(Number(portrait))?.q_icon_id : undefined;
  m_frame.visible = m_frameBacking.visible = !!frame;
  m_frame.url = frame ? ResPath.getFrameIcon(frame) : '';
  rollRewards(m_items, pairs);
}
