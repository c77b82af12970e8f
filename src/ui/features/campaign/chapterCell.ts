import { ResPath } from '../../../core/resPath';
import { AchieveProtoManager } from '../../../data/config/achieveProtoManager';
import {
  type Chapter,
  chapterOf,
  ExpeditionProtoManager2,
  nameOfStage,
  type Stage,
} from '../../../data/config/campaignTables';
import { placeOfStage } from '../../../data/nodes/campaign/expeditionNode';
import { services } from '../../../framework/services';
import { createView } from '../../../platform/kit/build';
import type { Loader } from '../../../platform/kit/loader';
import type { View } from '../../../platform/kit/package';
import { itemRoleHead, itemRoleHeadnil } from '../../framework/icons/portraits';
import { PageSelectMap } from '../../packages/PageSelectMap';

type Views = (typeof PageSelectMap)['components'];
export type ChapterCell = View<Views['Chapter']>;
export type StageInfo = View<Views['StageInfo']>;
type StageMark = View<Views['StageMark']>;

const State = { ahead: 0, passed: 1, current: 2, later: 3, officeAhead: 4, officeHere: 5 } as const;
/** Pages of the controller `click`, by state: without other players there, and with them. */
const clickPages = [
  [0, 1],
  [2, 3],
  [4, 5],
  [4, 5],
  [6, 6],
  [7, 7],
] as const;
const MOST_HEADS = 3;

/** The stages have fixed places on a chapter's map, so it doesn't grow with the screen. */
export function showMap(picture: Loader, { q_picture }: Chapter): void {
  picture.autoSize = true;
  picture.url = q_picture && ResPath.getMapTexture(q_picture);
}

/** Draws a chapter's map with its stages, and hands each of them to `drawn`. */
export function drawChapter(
  chapter: Chapter,
  cell: ChapterCell,
  drawn: (stage: Stage, info: StageInfo, isCurrent: boolean) => void,
): void {
  const { m_n0: picture, m_n1: marks, m_n2: infos } = cell;
  showMap(picture, chapter);
  const stages = (ExpeditionProtoManager2.Instance.GetStagesByChapter(chapter.q_key) ?? []).toSorted(
    (a, b) => a.q_stageId - b.q_stageId,
  );
  for (const { children } of [marks, infos])
    for (const [i, child] of children.entries()) child.visible = i < stages.length;
  for (const [i, stage] of stages.entries()) {
    const mark = (marks.children[i] ?? marks.add(createView(PageSelectMap, 'StageMark'))) as StageMark;
    const info = (infos.children[i] ?? infos.add(createView(PageSelectMap, 'StageInfo'))) as StageInfo;
    drawn(stage, info, drawStage(stage.q_stageId, mark, info));
  }
}

export function emptyChapter({ m_n0: picture, m_n1: marks, m_n2: infos }: ChapterCell): void {
  picture.url = '';
  for (const child of [...marks.children, ...infos.children]) child.dispose();
}

/** The player's head and name, which give way to the figure of a sweep. */
export function showOwnHead(info: StageInfo, on: boolean): void {
  info.m_n2.alpha = info.m_n4.alpha = on ? 1 : 0;
}

/** Tells whether it is the player's stage. */
function drawStage(stageId: number, mark: StageMark, info: StageInfo): boolean {
  const { ExpeditonNode: node, CharactorInfo: me } = services.data;
  const offices = AchieveProtoManager.Instance;
  const office = offices.get_q_office_by_stage(stageId);
  const state = stateOf(stageId, !!office);
  const isCurrent = state === State.current || state === State.officeHere;
  const { x, y } = placeOfStage(stageId);
  for (const part of [mark, info]) {
    part.setPosition(x, y);
    part.m_state.selectedIndex = state;
  }
  info.m_n6.name = `stage${nameOfStage(stageId)}`;
  mark.m_n2.text = isCurrent ? nameOfStage(stageId) : '';
  if (isCurrent) itemRoleHead(info.m_n4.m_n1, me);

  const players = node.GetPlayerInfos(chapterOf(stageId), stageId);
  const [first] = players;
  info.m_click.selectedIndex = clickPages[state][first ? 1 : 0];
  info.m_num.selectedIndex = Math.min(players.length, MOST_HEADS);
  if (first)
    itemRoleHead(info.m_n3.m_n2, {
      avatar: first.avatarMId,
      avatarFrame: first.avatarFMId,
      vipLv: first.vip,
      vipShowState: first.vipShowState,
    });
  else itemRoleHeadnil(info.m_n3.m_n2);

  if (office) {
    const { m_n0: icon, m_n3: ring } = info.m_n7.m_n0;
    icon.url = offices.getIconUrl(office.q_id) ?? '';
    ring.visible = true;
  }
  showOwnHead(info, !node.inSweeping);
  return isCurrent;
}

function stateOf(stageId: number, grantsOffice: boolean) {
  const campaign = services.data.ExpeditonNode;
  const { ChapterId } = campaign;
  const chapter = chapterOf(stageId);
  if (chapter !== ChapterId) return chapter < ChapterId ? State.passed : State.later;
  if (campaign.hasWon(stageId)) return State.passed;
  if (stageId !== campaign.m_expedition_stage?.q_stageId)
    return grantsOffice ? State.officeAhead : State.ahead;
  return grantsOffice ? State.officeHere : State.current;
}
