import {
  GodFettersInfo,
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
      let group = this.groups.find(({ fetterGroup }) => fetterGroup === groupId);
      // A server may leave out those in which nothing was activated yet.
      if (!group) this.groups.push((group = new GodFettersInfo({ fetterGroup: groupId })));
      if (!group.doneFetterIds.includes(fetterId)) group.doneFetterIds.push(fetterId);
    });
  }

  override getData(): readonly GodFettersInfo[] {
    return this.groups;
  }

  reqPanelInfo(): void {
    this.send(new ReqGodFettersOpenPanelMsg());
  }

  reqActInfo(fetterId: number, callback?: () => void): void {
    this.ask(new ReqGodFettersActivateMsg({ fetterId }), ResGodFettersActivateMsg, callback);
  }
}
