import {
  type GodFettersInfo,
  ReqGodFettersActivateMsg,
  ReqGodFettersOpenPanelMsg,
  ResGodFettersActivateMsg,
  ResGodFettersOpenPanelMsg,
} from '../../../protocol/fetters';
import { DataNode } from '../dataNode';

/** The fates that the player has activated, by their group. */
export class GodFateNode extends DataNode {
  private groups: GodFettersInfo[] = [];

  init(): void {
    this.on(ResGodFettersOpenPanelMsg, ({ info }) => {
      this.groups = info;
    });
    this.on(ResGodFettersActivateMsg, ({ groupId, fetterId }) => {
      for (const { fetterGroup, doneFetterIds } of this.groups) {
        if (fetterGroup === groupId && !doneFetterIds.includes(fetterId)) doneFetterIds.push(fetterId);
      }
    });
    this.onChangeAccount(() => {
      this.groups = [];
    });
  }

  override getData(): readonly GodFettersInfo[] {
    return this.groups;
  }

  reqPanelInfo(): void {
    this.send(new ReqGodFettersOpenPanelMsg());
  }

  reqActInfo(fetterId: number): void {
    this.send(new ReqGodFettersActivateMsg({ fetterId }));
  }
}
