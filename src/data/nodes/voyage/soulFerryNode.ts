import { ifLost } from '../../../core/orders/ifLost';
import { services } from '../../../framework/services';
import { GameUtils } from '../../../framework/utils/gameUtils';
import { secondsUntil } from '../../../framework/utils/times';
import * as wire from '../../../protocol/soulFerry';
import type { SglZoneAwardItem } from '../../../protocol/zoneRecords';
import { DataNode } from '../dataNode';
import { ferrySettings } from './ferryRules';

/** The player's ship, under way or waiting with its reward. */
export interface OwnShip {
  shipType: number;
  fightPower: number;
  /** Seconds. */
  leftTime: number;
}

export type GrabResult = Pick<wire.ResGrabTargetMsg, 'isWin' | 'items'>;

const ENEMY_SLOTS = 5;

/** The soul ferry: the player's ship, the ships that he may grab, and what he has done today. */
export class SoulFerryNode extends DataNode {
  ferryCount = 0;
  grabCount = 0;
  /** How often the targets were refreshed today, and how often the drawn ship was upgraded. */
  freshCount = 0;
  freshCnt = 0;
  /** The ship that is drawn and not yet sent off, 0 for none, and what it would bring. */
  prepareShipType = 0;
  viewItems: readonly SglZoneAwardItem[] = [];
  enemyList: readonly (wire.FerryInfoBean | undefined)[] = [];
  records: readonly wire.GrabRecordsBean[] = [];
  private sent: { ship: wire.FerryInfoBean; arrival: number } | undefined;

  init(): void {
    this.on(wire.ResFerrySglPanelInfoMsg, panel => this.takePanel(panel));
    this.on(wire.ResFreshmShipMsg, ({ freshCnt, shipType, items }) => this.draw(shipType, items, freshCnt));
    this.on(wire.ResFreshtargetShipsMsg, ({ doFreshCnt, enemyList }) => {
      this.freshCount = doFreshCnt;
      this.enemyList = inSlots(enemyList);
    });
    this.on(wire.ResStartFerryMsg, ({ ferryInfo }) => {
      this.ferryCount++;
      this.draw(0, [], 0);
      this.takeOwnShip(ferryInfo);
    });
    this.on(wire.ResRewardFerryMsg, () => this.takeOwnShip(undefined));
    this.on(wire.ResGrabTargetMsg, ({ grabCount }) => {
      this.grabCount = grabCount;
    });
    this.on(wire.ResAbleRobedMsg, ({ roleId, ableRobed }) => {
      const ship = this.enemyList.find(one => one?.roleId === roleId);
      if (ship) ship.ableRobed = ableRobed;
    });
    this.on(wire.ResGrabRecordsMsg, ({ records }) => {
      this.records = records;
    });
  }

  get mShip(): OwnShip | undefined {
    if (!this.sent) return undefined;
    const { shipType, fightPower } = this.sent.ship;
    const leftTime = secondsUntil(this.sent.arrival);
    return { shipType, fightPower, leftTime };
  }

  /** The ferries that are left today. */
  get leftCount(): number {
    return ferrySettings().q_ferry_cnt - this.ferryCount;
  }

  get leftGrabs(): number {
    return ferrySettings().q_rob_cnt - this.grabCount;
  }

  /** Asks whether a ship may still be grabbed. */
  ReqAbleRobed({ roleId }: wire.FerryInfoBean): void {
    this.send(new wire.ReqAbleRobedMsg({ roleId }));
  }

  /** Grabs the ship against which the troop was sent. */
  grab(target: bigint, take: (result: GrabResult) => void): void {
    const request = new wire.ReqRobFerryMsg();
    ifLost(request, since =>
      this.ask(new wire.ReqGrabRecordsMsg(), wire.ResGrabRecordsMsg, ({ records }) => {
        const isIt = ({ robederId, rcdTime }: wire.GrabRecordsBean) =>
          robederId === target && rcdTime >= Math.floor(since / 1000);
        const found = records.find(isIt);
        if (found) take({ isWin: Number(found.items.length > 0), items: found.items });
      }),
    );
    this.ask(request, wire.ResGrabTargetMsg, take);
  }

  /** The player's own ship stands among the others. */
  private takePanel(panel: wire.ResFerrySglPanelInfoMsg): void {
    const { ferryCount, grabCount, freshCount, freshShipType, ferryInfo, items } = panel;
    const isOwn = ({ roleId }: wire.FerryInfoBean) => roleId === services.data.CharactorInfo.personId;
    Object.assign(this, { ferryCount, grabCount, freshCount });
    this.draw(freshShipType, items, freshShipType ? this.freshCnt : 0);
    this.takeOwnShip(ferryInfo.find(isOwn));
    this.enemyList = inSlots(ferryInfo.filter(ship => !isOwn(ship)));
  }

  private draw(type: number, items: readonly SglZoneAwardItem[], upgrades: number): void {
    this.prepareShipType = type;
    this.viewItems = items;
    this.freshCnt = upgrades;
  }

  private takeOwnShip(ship: wire.FerryInfoBean | undefined): void {
    this.sent = ship && { ship, arrival: GameUtils.ServerTime + 1000 * ship.leftTime };
  }
}

const inSlots = (ships: readonly wire.FerryInfoBean[]) =>
  Array.from({ length: ENEMY_SLOTS }, (_, slot) => ships.at(slot));
