import { AwaitedNode } from '../awaitedNode';

/** The player's tasks. */
export class TaskNode extends AwaitedNode {
  /** The chapter whose tasks are open. */
  readonly ChapterId: number = 0;
  readonly chapterTaskParams = { rpCount: 0, overCount: 0, totalCount: 0 };
  /** What the main page tells of the way to the next office. */
  getOfficeTaskParam(_office: number): readonly [isShown: boolean, share: number, text: string] {
    return [false, 0, ''];
  }
  /** What an office task asks for, and how far a daily and a weekly task have come. */
  getTaskDesc(_task: object): string {
    return '';
  }
  getDailyTaskDesc(_task: object): string {
    return '';
  }
  getWeeklyTaskDesc(_task: object): string {
    return '';
  }
}
