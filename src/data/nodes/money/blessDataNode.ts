/*
 * Stores the latest info of each privilege by its type. Both panel replies go into the same table,
 * and the requests take no callback: their result is read from there afterwards.
 */
import {
  type PrivilegeInfo,
  ReqAngelPrivilegePanelMsg,
  ReqGodPrivilegePanelMsg,
  ResAngelPrivilegePanelMsg,
  ResGodPrivilegePanelMsg,
} from '../../../protocol/benefits';
import { DataNode } from '../dataNode';

export class BlessData {
  private readonly infos = new Map<number, PrivilegeInfo>();

  setInfo(info: PrivilegeInfo): void {
    // A later info of the same type replaces the earlier one, whichever message brought it.
    this.infos.set(info.type, info);
  }

  getInfo(type: number): PrivilegeInfo | undefined {
    return this.infos.get(type);
  }
}

/** The angel's and the god's privileges: two subscriptions by the month. */
export class BlessDataNode extends DataNode {
  private readonly data = new BlessData();

  init(): void {
    this.onQuietly(ResAngelPrivilegePanelMsg, ResGodPrivilegePanelMsg, ({ info }) => this.data.setInfo(info));
  }

  override getData(): BlessData {
    return this.data;
  }

  reqAngelPrivilege(): void {
    this.send(new ReqAngelPrivilegePanelMsg());
  }

  reqGodPrivilege(): void {
    this.send(new ReqGodPrivilegePanelMsg());
  }
}
