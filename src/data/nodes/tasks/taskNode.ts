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
}
