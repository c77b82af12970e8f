/*
 * Holds the model of the genesis land's cities and drives a one-second tick for those who show its
 * time. Callers pair startTimer with stopTimer; in between, each tick sends an event that carries
 * this node, from which the current server time can be read.
 */
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { GameUtils } from '../../../framework/utils/gameUtils';
import { clock } from '../../../platform/clock';
import { DataNode } from '../dataNode';

export interface GenesisCity {
  readonly cityId: number;
}

export class GenesisLandModel {
  static readonly MSG_UPDATE_TIMER = 'GenesisLand_updateTimer';

  cityInfos: GenesisCity[] = [];
  cityDict = new Map<number, GenesisCity>();

  init(): void {
    // New containers instead of emptied ones, so whoever still holds the old list sees it
    // unchanged.
    this.cityInfos = [];
    this.cityDict = new Map();
  }
}

/** The event of the genesis land. No message tells of its cities, so their list stays empty. */
export class GenesisLandDataNode extends DataNode {
  private readonly data = new GenesisLandModel();
  private isTicking = false;

  init(): void {
    this.data.init();
    this.initGenesisCity();
  }

  initGenesisCity(): void {}

  override getData(): GenesisLandModel {
    return this.data;
  }

  get crossServerTime(): number {
    return GameUtils.ServerUnix;
  }

  getCity(cityId: number): GenesisCity | undefined {
    return this.data.cityDict.get(cityId);
  }

  startTimer(): void {
    // A second start is ignored, so the loop is not set up twice.
    if (this.isTicking) return;
    this.isTicking = true;
    clock.loop(1000, this, this.tick);
  }

  stopTimer(): void {
    this.isTicking = false;
    clock.clear(this, this.tick);
  }

  private tick(): void {
    MsgDispatcher.Instance.sendEvent(GenesisLandModel.MSG_UPDATE_TIMER, this);
  }
}
