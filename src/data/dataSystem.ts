import type { Engine } from '../framework/engine';
import { Message } from '../framework/message';
import { MsgDispatcher } from '../framework/msgDispatcher';
import { remember } from '../framework/ofPlayer';
import type { Signal } from '../framework/signal';
import type { DataNode } from './nodes/dataNode';
import { nodeTable } from './nodes/nodeTable';

type Nodes = typeof nodeTable;
type NodeById = { [Name in keyof Nodes as Nodes[Name][0]]: Nodes[Name][1]['prototype'] };
type SignalName<Entry> = Entry extends readonly [unknown, unknown, infer Name extends string] ? Name : never;

/** What the table names. */
type Accessors = { readonly [Name in keyof Nodes]: Nodes[Name][1]['prototype'] } & {
  readonly [Name in keyof Nodes as SignalName<Nodes[Name]>]: Signal;
};

/**
 * The player's data: the nodes that keep it, by number and by name. Their types take for granted that they are there;
 * whoever may ask before the login has made them uses `?.`.
 */
export class DataSystem extends (class {} as new () => Accessors) {
  private readonly table = new Map<number, DataNode>();
  /** Registered, but not started. */
  private _nodes: DataNode[] = [];
  private isInit1 = false;
  private _isInit2 = false;

  setData(id: number, node: DataNode): void {
    if (this.table.has(id)) throw new Error(`Two data nodes have the number ${id} in nodeTable.ts`);
    this.table.set(id, node);
    this._nodes.push(node);
  }

  getNode<Id extends keyof NodeById>(id: Id): NodeById[Id];
  getNode(id: number): DataNode | undefined;
  getNode(id: number): DataNode | undefined {
    return this.table.get(id);
  }

  initData(_engine?: Engine): void {
    const nodes = this._nodes;
    this._nodes = [];
    let forget = () => {};
    // Before the nodes' own listeners, which may find out anew what doesn't come from the server.
    MsgDispatcher.Instance.addListener(Message.CHANGE_ACCOUNT, nodes, () => forget());
    for (const node of nodes) node.init();
    forget = remember(...nodes);
  }

  /** The player's own record, which the login itself needs. */
  addToEngine(engine?: Engine): void {
    if (this.isInit1) return;
    this.isInit1 = true;
    this.setData(0, new nodeTable.CharactorNode[1]());
    this.initData(engine);
  }

  /**
   * All other nodes. To be called in the same turn in which the client connects to the game server: from then on
   * every message finds its node.
   */
  addToEngine2(engine?: Engine): void {
    if (this._isInit2) return;
    this._isInit2 = true;
    for (const [id, type] of Object.values(nodeTable)) if (id !== 0) this.setData(id, new type());
    this.initData(engine);
  }

  // parts of what nodes keep

  get CharactorInfo() {
    return this.CharactorNode?.info;
  }
  get CharactorAllInfo() {
    return this.CharactorNode?.record;
  }
  /** Gives the message that has changed the player's record. */
  get onChangeCharactorInfo2() {
    return this.CharactorNode?.updateNotify2;
  }
  /** The player as the settings show him. */
  get SetInfoData() {
    return this.CharactorInfo;
  }
  get onChangeSet() {
    return this.CharactorNode?.updateNotify;
  }
  get BagPack() {
    return this.BagData?.getData();
  }
  get bagValueItems() {
    return this.BagData?.getValueItems();
  }
  get FuncOpenData() {
    return this.FuncOpenNode?.getData();
  }
  get AdvanceId() {
    return this.FuncNode?.getData();
  }
  get RechargeInfoData() {
    return this.RechargeNode?.getData();
  }
  get VipData() {
    return this.VipNode?.getData();
  }
  get GuildData() {
    return this.GuildNode?.getData();
  }
  get MyArenaRank() {
    return this.RankNode?.getMyRankInfo(-1);
  }
  get onChangeMyRank() {
    return this.RankNode?.updateNotify2;
  }
  get onSecretOrderChange() {
    return this.secretNode?.updateNotify2;
  }
  get ArenaReport() {
    return this.ArenaReportNode?.getData();
  }
  get OffLineData() {
    return this.OffLineNode?.getData();
  }
  get QuickFight() {
    return this.QuickFightNode?.getData();
  }
  get SociInfoData() {
    return this.SociData?.SociInfoData;
  }
  get SociAddList() {
    return this.SociData?.SociAddList;
  }

  getSociDataByType(type: number) {
    return this.SociData?.getDataByType(type);
  }
  getChatData(channel: number) {
    return this.ChatNode?.getChatData(channel);
  }
  getExpeditonData() {
    return this.ExpeditonNode?.getData();
  }
  getWorldBossArr() {
    return this.BossNode?.getSoloBossData;
  }
  getGuildBossData() {
    return this.BossNode?.getGuildBoss;
  }
  getPantheonData() {
    return this.PantheonDataNode;
  }
}

for (const [name, [id, , signal]] of Object.entries(nodeTable)) {
  Object.defineProperty(DataSystem.prototype, name, {
    get(this: DataSystem) {
      return this.getNode(id);
    },
  });
  if (!signal) continue;
  Object.defineProperty(DataSystem.prototype, signal, {
    get(this: DataSystem) {
      return this.getNode(id)?.updateNotify;
    },
  });
}
