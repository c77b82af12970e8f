/*
 * Keeps the player's titles as the server last told them. Both responses end in `wear`, which
 * stores the worn id and tells listeners only if it has changed; requests change nothing here
 * until an answer comes.
 */
import { services } from '../../../framework/services';
import {
  ReqTitleChangeMsg,
  ReqTitleOpenPanelMsg,
  ResTitleChangeMsg,
  ResTitleOpenPanelMsg,
  type TitleBean,
} from '../../../protocol/appearance';
import { DataNode } from '../dataNode';

export class TitleData {
  /** 0 for none. */
  curTitleId = 0;
  titleInfos: readonly TitleBean[] = [];

  init(): void {
    this.curTitleId = 0;
    this.titleInfos = [];
  }

  /**
   * The worn id lives in two places, and this keeps them equal.
   */
  setCurTitleId(titleId: number): void {
    this.curTitleId = titleId;
    services.data.CharactorInfo.titleId = titleId;
  }

  isActive(titleId: number): boolean {
    return !!this.getTileInfo(titleId);
  }

  getTileInfo(titleId: number): TitleBean | undefined {
    return this.titleInfos.find(title => title.titleId === titleId);
  }
}

/** The player's titles. */
export class TitleDataNode extends DataNode {
  private readonly data = new TitleData();

  init(): void {
    this.onQuietly(ResTitleOpenPanelMsg, ({ titleId, titleInfos }) => {
      // Replaced before `wear`, whose listeners may already read the list.
      this.data.titleInfos = titleInfos;
      this.wear(titleId);
    });
    this.onQuietly(ResTitleChangeMsg, ({ titleId }) => this.wear(titleId));
  }

  override getData(): TitleData {
    return this.data;
  }

  /** The player's portrait shows it, also on the main page. */
  private wear(titleId: number): void {
    // Must be compared before setCurTitleId overwrites the old id, or no change would ever be
    // seen.
    const isNew = services.data.CharactorInfo.titleId !== titleId;
    this.data.setCurTitleId(titleId);
    if (isNew) services.data.onChangeSet.dispatch();
  }

  reqTitleOpenPanel(): void {
    this.send(new ReqTitleOpenPanelMsg());
  }

  reqTitleChange(titleId: number): void {
    this.send(new ReqTitleChangeMsg({ titleId }));
  }
}
