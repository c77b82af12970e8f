/*
 * Puts hammers over the mines being worked, on the info layer of the scene. The base class handles
 * place, animation and disposal. `MiningTask` adds a countdown that runs on elapsed frame time and
 * is set right by the server's time. `init` must come before the scene takes a marker in, because
 * the scene files it under the team or mine set there.
 */
import { GameUtils } from '../../../../framework/utils/gameUtils';
import { secondToTimeStr } from '../../../../framework/utils/times';
import type { TroopMiningBean } from '../../../../protocol/battleRoyale';
import { centreOf } from './geometry';
import { MapUtils } from './mapUtils';
import type { BattleRoyaleScene } from './scene';
import { anchoredView, type ViewOf } from './views';

/** A hammer over a mine. */
abstract class MiningMarker<Ui extends ViewOf<'MiningTaskCom'> | ViewOf<'FriendMiningCom'>> {
  mineId = 0n;

  constructor(
    private readonly scene: BattleRoyaleScene,
    protected readonly ui: Ui,
  ) {}

  addToScene(): void {
    if (this.ui.parent) return;
    this.scene.layerInfo.add(this.ui);
    this.ui.m_hammer.m_t0.play({ times: Infinity });
  }

  removeFromScene(): void {
    this.ui.m_hammer.m_t0.stop();
    this.ui.removeSelf();
  }

  dispose(): void {
    this.ui.dispose();
  }

  protected standOn(mineId: bigint): void {
    this.mineId = mineId;
    const mine = MapUtils.getMineBean(mineId);
    // An unknown mine leaves the marker where it was, though `mineId` has already changed.
    if (!mine) return;
    const { x, y } = centreOf(mine.point);
    this.ui.setPosition(x, y);
  }
}

/** How far one of the player's teams has come with its mining. */
export class MiningTask extends MiningMarker<ViewOf<'MiningTaskCom'>> {
  troopIdx = 0;
  complete = false;
  private startTime = 0;
  private endTime = 0;
  private curTime = 0;
  private cdTimePrev = -1;

  constructor(scene: BattleRoyaleScene) {
    super(scene, anchoredView('MiningTaskCom', 0.5, 1.4));
  }

  init(troopIdx: number, { mineId, beginMining, endMining }: TroopMiningBean): void {
    this.troopIdx = troopIdx;
    this.startTime = Number(beginMining);
    this.endTime = Number(endMining);
    // No running countdown shows -1, so the first `update` after this draws the bar and the text.
    this.cdTimePrev = -1;
    this.complete = false;
    this.syncServerTime();
    this.standOn(mineId);
  }

  syncServerTime(): void {
    this.curTime = GameUtils.ServerTime;
  }

  update(elapsed: number): void {
    this.curTime += elapsed;
    // Before the start this stays 0, so the countdown waits at its full length.
    const mined = Math.max(0, this.curTime - this.startTime);
    const total = this.endTime - this.startTime;
    // Turns true only past the end, not exactly on it. The scene reads it after each `update`.
    this.complete = mined > total;
    // In milliseconds until here: begun at 1000, ending at 61000, now 31500 leaves 29500, shown as
    // 29 seconds.
    const seconds = Math.floor((total - mined) / 1000);
    // Bar and text change once a second, not at every frame.
    if (seconds === this.cdTimePrev) return;
    this.cdTimePrev = seconds;
    this.ui.m_progress.max = total;
    this.ui.m_progress.value = mined;
    this.ui.m_cdTime.text = secondToTimeStr(seconds);
  }

  hideOnStartFight(): void {
    this.ui.visible = false;
  }

  showOnEndFight(): void {
    this.ui.visible = true;
  }
}

/** Where a guild mate mines. */
export class FriendMiningTask extends MiningMarker<ViewOf<'FriendMiningCom'>> {
  castleId = 0n;

  constructor(scene: BattleRoyaleScene) {
    super(scene, anchoredView('FriendMiningCom', 0.5, 1.8));
  }

  init(castleId: bigint, mineId: bigint): void {
    this.castleId = castleId;
    this.standOn(mineId);
  }
}
