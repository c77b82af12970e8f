/*
 * Decides which of two icons stand at the right edge of the main page and fills the one for the
 * chapter's tasks. _setChaterTaskIcon looks up the chapter's target, and shows() turns that and
 * the page's state into one controller page. Both icons take their visibility from this single
 * choice, so they cannot disagree with the controller.
 */
import { ResPath } from '../../../core/resPath';
import { q_god } from '../../../data/config/godTables';
import { ItemProtoManager } from '../../../data/config/itemProtoManager';
import { funcHasOpen } from '../../../data/config/qFuncopenProtoManger';
import { type ChapterTarget, q_chaptertarget } from '../../../data/config/tasks/taskTables';
import { getGodQualityId } from '../../../data/text/godStars';
import { services } from '../../../framework/services';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { warpColorStr } from '../../../framework/utils/markup';
import { GetNumArray } from '../../../framework/utils/text';
import { renderItems } from '../buttons/functionEntry';
import type { RightColumnView } from '../mainView';
import type { PageState } from '../pageState';

const CHAPTER_TASKS = 4001;
const PASS_REWARD = 4002;
/** Pages of the column's controller. */
const Shows = { both: 0, none: 1, guide: 2, tasks: 3, reward: 4 } as const;
const Kind = { item: 0, god: 1 } as const;

/** The chapter's tasks and the next pass reward, at the right edge of the fight. */
export class RightColumn {
  constructor(
    private readonly view: RightColumnView,
    private readonly page: PageState,
  ) {}

  _setChaterTaskIcon(): void {
    const { m_c1, m_expedRewardIcon: reward, m_chaterTaskIcon: tasks } = this.view;
    // The target is missing while the function is closed or when the table has no row for the
    // chapter; both count as having no tasks.
    const target = funcHasOpen(CHAPTER_TASKS)
      ? q_chaptertarget.find(services.data.taskNode.ChapterId)
      : undefined;
    const shows = this.shows(!!target);
    m_c1.selectedIndex = shows;
    renderItems([PASS_REWARD], 0, reward, id => this.page.onClickButton(id));
    reward.visible = shows === Shows.both || shows === Shows.reward;
    tasks.visible = shows === Shows.both || shows === Shows.tasks;
    // Filled even while the icon is hidden, for instance during the guide.
    if (target) this.showTasks(target);
  }

  /**
   * The order counts: the guide wins over everything, then a page type other than 1 hides both
   * icons, and only after that do the open functions matter.
   */
  private shows(hasTasks: boolean): number {
    if (this.page.m_setGuide) return Shows.guide;
    if (this.page.m_Type !== 1) return Shows.none;
    const hasReward = funcHasOpen(PASS_REWARD);
    if (hasTasks && hasReward) return Shows.both;
    return hasTasks ? Shows.tasks : hasReward ? Shows.reward : Shows.none;
  }

  private showTasks(target: ChapterTarget): void {
    const icon = this.view.m_chaterTaskIcon;
    // The text holds id and kind: "305,1" means god 305, "305,0" item 305.
    const [id, kind] = GetNumArray(target.q_entrance_pic);
    if (kind === Kind.item) {
      const item = ItemProtoManager.Instance.getProto(id);
      icon.m_quality.url = ResPath.ItemQualityBg(item.q_quality);
      icon.m_icon.url = ResPath.getGoodsIcon(item.q_icon_id);
    } else if (kind === Kind.god) {
      const god = q_god.find(id);
      icon.m_quality.url = god ? ResPath.ItemQualityBg(getGodQualityId(god.q_initStar)) : '';
      icon.m_icon.url = god ? ResPath.get_God_Head(god.q_icon) : '';
    }
    const { rpCount, overCount, totalCount } = services.data.taskNode.chapterTaskParams;
    icon.m_redNum.visible = false;
    icon.m_redPoint.visible = rpCount > 0;
    // One finished task is enough for green: 2 of 5 shows a green 2 before "/5".
    const color = overCount > 0 ? GlobalConst.GREEN : GlobalConst.DEEP_RED;
    icon.m_processTxt.html = `${warpColorStr(color, overCount)}/${totalCount}`;
    // At least 1, so that a chapter with no tasks gives a bar of 0 out of 1 rather than 0 out of
    // 0.
    icon.m_process.max = Math.max(totalCount, 1);
    icon.m_process.value = overCount;
  }
}
