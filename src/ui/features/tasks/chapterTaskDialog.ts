/*
 * Lists the tasks of a chapter beside the chapter's own rewards and their claim button. initLogic
 * sets how rows are drawn and what the button offers; drawTasks then hands the list new items and
 * takes the rest from the node. The progress text, the claim's condition and the state page all
 * rest on the same two figures, the finished count and the number of tasks.
 */
import { ResPath } from '../../../core/resPath';
import { tutorial } from '../../../core/tutorial';
import { lang } from '../../../framework/utils/lang';
import { link_Click } from '../../framework/utils/links';
import { uiState } from '../../framework/utils/uiState';
import { drawRewards, Form, type TaskRow } from './parts';
import { TaskDialogBase } from './taskDialogBase';
import { drawLine, entryLine, type TaskLine } from './taskLines';

const GuideCode = { claim: 100043, close: 100044, go: 200013 } as const;
/** Under it the chapter's own rewards roll. */
const CHAPTER_KEY = 1001;

/** The tasks of the player's chapter, and what all of them together earn. */
export class ChapterTaskDialog extends TaskDialogBase {
  override initLogic() {
    super.initLogic();
    const { form, list, chapter, caption } = this.ui;
    form.selectedIndex = Form.chapter;
    caption.text = lang('tasks_chapter');
    chapter.m_n4.text = lang('2001');
    chapter.m_n2.title = lang('132');
    list.rows<TaskLine>((line, row, index) => this.drawRow(line, row, index));
    // `whyNot` is false once the chapter is done, and otherwise a text with the progress so far.
    this.offers(chapter.m_n2, () => ({
      whyNot: !this.isDone && `${lang('chapterNotDone')} ${this.doneSoFar}`,
      does: () => this.node.ReqChapterTaskReward(),
    }));
  }

  override onDisplay() {
    this.drawTasks();
  }

  protected override close() {
    // The guide hears of it before the dialog closes; when there is no guide this step does
    // nothing.
    tutorial.guide?.triggerGuideByCodeModel(GuideCode.close);
    super.close();
  }

  /** Before the tasks have come there is nothing to claim. */
  private get isDone(): boolean {
    const { ChapterTasks: tasks, finishedChapterTaskCnt: finished } = this.node;
    // With 5 tasks, a count of 5 or more is done. The check of the length keeps 0 of 0 from
    // counting as done.
    return tasks.length > 0 && finished >= tasks.length;
  }

  private get doneSoFar(): string {
    return lang('2002', this.node.finishedChapterTaskCnt, this.node.ChapterTasks.length);
  }

  protected drawTasks() {
    const { ui, node } = this;
    const { m_n1: rewards, m_n2: claim, m_n3: title, m_n5: progress, m_state } = ui.chapter;
    const { ChapterTasks: tasks, m_q_chaptertarget: target } = node;
    const { isDone } = this;
    // After a lost connection those of before stay until then.
    if (!tasks.length && ui.list.items.length) return;
    ui.list.items = tasks.map(entryLine);
    this.slideRowsIn();

    // Without a target the title and the header picture stay as they were.
    if (target) {
      title.text = target.q_title;
      ui.header.url = `${ResPath.UIPath}${target.q_title_pic}.png`;
    }
    progress.text = tasks.length ? this.doneSoFar : '';
    // Page 1 needs both: all tasks finished and a chapterState of 1. Otherwise it is page 0.
    m_state.selectedIndex = Number(isDone && node.chapterState === 1);
    claim.m_color.selectedPage = 'gold';
    // The rows below use their index as the key under the same owner, so this list needs a key
    // well beyond the length of the task list.
    drawRewards(rewards, node.ChapterTaskReward, { owner: this, key: CHAPTER_KEY });
  }

  private drawRow(line: TaskLine, row: TaskRow, key: number) {
    drawLine(row, line, Form.achievements);
    drawRewards(row.m_reward_list, line.rewards, { owner: this, key });
    this.click(row.m_Button_Get, () => {
      tutorial.guide?.triggerGuideByCodeModel(GuideCode.claim);
      line.claim();
    });
    this.click(row.m_Button_Go, () => {
      tutorial.guide?.triggerGuideByCodeModel(GuideCode.go);
      // A goal that isn't a link ends here: the guide has been told, but the dialog stays open.
      if (typeof line.goal !== 'string') return;
      this.onHideSelf();
      link_Click(line.goal, uiState.ChapterTaskDialogVo);
    });
  }
}
