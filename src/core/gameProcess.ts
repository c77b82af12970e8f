/*
 * Builds the one running client and moves it between its states. The five states share their
 * systems: the same four objects serve in each of them, and one main scene object in three, so a
 * change of state meets the same objects again. The client enters the login state and starts
 * preloading while it is being built; after that, changeState moves it on.
 */
import type { DataSystem } from '../data/dataSystem';
import { Engine, type System } from '../framework/engine';
import { EngineStateMachine } from '../framework/engineState';
import { services } from '../framework/services';
import { type Clock, clock } from '../platform/clock';
import { AntiAddictionSystem } from './antiAddictionSystem';
import { ConnectSystem } from './connection/connectSystem';
import { GameConfig } from './gameConfig';
import { LoadingManager } from './loadingManager';
import { MusicSystem } from './musicSystem';
import { BattleSystem, MainSceneRenderSystem, RenderSystem, TempBattleSystem } from './renderSystems';
import { running } from './running';

/** The running client: its states, and the systems that live through them. */
export class GameProcess {
  private static instance?: GameProcess;
  /** The first call starts the client. */
  static get Instance(): GameProcess {
    // The constructor stores the new object itself, so nothing is assigned here.
    return GameProcess.instance ?? new GameProcess();
  }

  readonly engineFSM = new EngineStateMachine(new Engine());
  /**
   * Taken once, so services.uiSystem must be in place before the client is made.
   */
  readonly uiSystem = services.uiSystem;
  /**
   * Fields are set before the constructor's body runs. A system that asked for
   * GameProcess.Instance in its own constructor would find none and start another client.
   */
  readonly connectSystem = new ConnectSystem();
  readonly musicSystem = new MusicSystem();
  readonly antiAddictionSystem = new AntiAddictionSystem();

  private constructor() {
    // Set first, so that whatever the following lines call finds this client.
    GameProcess.instance = running.process = this;
    const always = [this.uiSystem, this.connectSystem, this.musicSystem, this.antiAddictionSystem];
    const scene = new MainSceneRenderSystem();
    this.addState(GameConfig.StateLogin, always);
    this.addState(GameConfig.StateLoading, always);
    this.addState(GameConfig.StateGameing, [...always, scene]);
    this.addState(GameConfig.StateBattle, [...always, scene, new RenderSystem(), new BattleSystem()]);
    this.addState(GameConfig.StateBattleTemp, [...always, scene, new TempBattleSystem()]);
    // The states must have been added before one of them is entered.
    this.changeState(GameConfig.StateLogin);
    LoadingManager.Instance.preLoading();
  }

  /** The name of the current state. */
  get State(): string {
    return this.engineFSM.state;
  }

  changeState(name: string): void {
    this.engineFSM.changeState(name);
  }

  /** The client's one timer. Whoever starts something on it ends it with `clearAll(owner)`. */
  getLoop(): Clock {
    return clock;
  }

  getDataSys(): DataSystem {
    // Looked up at each call, unlike uiSystem.
    return services.data;
  }

  private addState(name: string, systems: readonly System[]): void {
    const state = this.engineFSM.createState(name);
    for (const system of systems) state.addInstance(system);
  }
}
