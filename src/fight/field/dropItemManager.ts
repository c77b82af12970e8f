import { DelayCore, DelayTask } from '../../d3/core/delayCore';
import { ItemProtoManager } from '../../data/config/itemProtoManager';
import { Component } from '../../framework/gamelib/behaviorObject';
import { JQ_Map } from '../../framework/jqMap';
import type { BaseFight } from '../base/baseFight';
import { fightScreen } from '../ports';
import { checkDropItemIsSpecialItem } from '../rules/util/dropLooks';
import { arrangeRectangle } from '../rules/util/places';
import { showRandom } from '../showRandom';
import { DropItem } from './dropItem';

/** Between two items on the ground. */
const GRID = { x: 5, z: 6 };

export class DropItemParam {
  constructor(
    readonly modelId: number,
    readonly num: number,
  ) {}
}

/** An item that is still to fall. */
export class DropInfo {
  /** The share in which it falls, from 1 on. */
  _dropIndex: number | undefined;

  constructor(
    readonly _itemID: number,
    readonly _num: number,
  ) {}
}

/** How one share falls. */
export class DropFuncParam {
  dropGroup = 0;
  /** The middle of the items, and from where they slide there. */
  x = 0;
  z = 0;
  fromX = 0;
  fromZ = 0;
  /** Off, they are only announced. */
  showMapItem = false;
  needFly = true;
  /** To the box of the main page, not to the leader. */
  flyToUI = false;
  showTips = false;
  autoDelete = true;
  playSlideAni = false;

  constructor(fields?: Partial<DropFuncParam>) {
    Object.assign(this, fields);
  }
}

/** Spreads what a wave leaves over the deaths of its monsters: set a group's infos, prepare them, drop share by share. */
export class DropItemManager extends Component {
  isDeleted = false;
  private readonly _dropinfoList = new JQ_Map<number, DropInfo[]>();
  private readonly _dropItemList = new JQ_Map<number, DropItem[]>();
  private readonly _nowDropIndex = new JQ_Map<number, number>();

  constructor(private readonly _fight: BaseFight) {
    super('DropItemManager');
  }

  getFight(): BaseFight {
    return this._fight;
  }

  setDropItemInfo(items: readonly { modelId: number; num: number }[], group: number) {
    this.setDropItemInfoWithParam(
      items.map(({ modelId, num }) => new DropItemParam(modelId, num)),
      group,
    );
  }

  /** An empty list clears every group. */
  setDropItemInfoWithParam(items: readonly DropItemParam[], group: number) {
    if (!items.length) {
      this._dropinfoList.clear();
      return;
    }
    this._nowDropIndex.set(group, 1);
    this._dropinfoList.set(
      group,
      items.map(({ modelId, num }) => new DropInfo(modelId, num)),
    );
  }

  prepareDrop(monsterCount: number, group: number) {
    if (!monsterCount) return;
    for (const info of this._dropinfoList.get(group) ?? []) {
      info._dropIndex = Math.round(showRandom.number(1, monsterCount));
    }
  }

  /** Those of the share that falls next. */
  collectDropInfo(group: number): DropInfo[] | undefined {
    const share = this._nowDropIndex.get(group);
    return this._dropinfoList.get(group)?.filter(info => info._dropIndex === share);
  }

  /** Tells whether anything will lie on the ground. */
  drop(how: DropFuncParam): boolean {
    const param = { ...how };
    const group = param.dropGroup;
    this.getDropItemListGroup(group);
    const infos = this.collectDropInfo(group) ?? [];
    let placed = 0;
    for (const info of infos) {
      const row = ItemProtoManager.Instance.getProto(info._itemID);
      if (!row) continue;
      if (!param.showMapItem) {
        announce(info);
        continue;
      }
      const cell = arrangeRectangle(infos.length, placed++);
      const place = () =>
        this.place(info, row.q_name, param.x + GRID.x * cell.x, param.z + GRID.z * cell.z, param);
      DelayCore.Instance.add(new DelayTask(placed, place, { alive: () => !this._fight.isDeleted }));
    }
    this._nowDropIndex.set(group, (this._nowDropIndex.get(group) ?? 0) + 1);
    return placed > 0;
  }

  onPickItem(item: DropItem, group: number) {
    const items = this.getDropItemListGroup(group);
    if (items.includes(item)) items.splice(items.indexOf(item), 1);
    item.onDelete();
  }

  getDropItemList(): JQ_Map<number, DropItem[]> {
    return this._dropItemList;
  }

  getDropItemListGroup(group: number): DropItem[] {
    let items = this._dropItemList.get(group);
    if (!items) this._dropItemList.set(group, (items = []));
    return items;
  }

  override onComponentDelete() {
    this.isDeleted = true;
    for (const item of this._dropItemList.values().flat()) item.onDelete();
    this._dropItemList.clear();
  }

  private place({ _itemID, _num }: DropInfo, name: string, x: number, z: number, param: DropFuncParam) {
    const item = new DropItem(this._fight);
    item.pID = this._fight.field.getPlayerManager().getNextID();
    this._fight.getSceneLayer().add(item.getGameObject());
    item.setPosition(x, 0, z);
    item.setShowTips(param.showTips);
    item.setItemID(_itemID);
    item.setNum(_num);
    item.setDropGroup(param.dropGroup);
    item.setName(name);
    item.setNameShow(!checkDropItemIsSpecialItem(_itemID));
    item.setNameTextStroke(0);
    if (param.needFly) item.delayToFly(param.flyToUI);
    if (param.playSlideAni) item.playSlideAni(param.fromX, param.fromZ, x, z);
    if (param.autoDelete) item.autoDelete();
    this.getDropItemListGroup(param.dropGroup).push(item);
  }
}

/** Gold and experience come too often to be told of. */
function announce({ _itemID, _num }: DropInfo) {
  if (!checkDropItemIsSpecialItem(_itemID)) fightScreen.announceItem(_itemID, _num);
}
