import { playSound, SoundType } from '../../core/soundType';
import { D3Const } from '../../d3/core/d3Const';
import { point3 } from '../../d3/ui/stageCamera';
import { SECOND } from '../../framework/utils/durations';
import { clock } from '../../platform/clock';
import { gameScreen } from '../../platform/screen';
import { SglDropMsgInfo } from '../../protocol/itemRecords';
import { DropFuncParam } from '../field/dropItemManager';
import type { Player3D } from '../fighter/player3D';
import { fightScreen } from '../ports';
import { splitIntoPiles } from './bossBonuses';
import type { HookFight } from './hookFight';
import { tagOf } from './hookPhases';

const DROP_GROUP = 1;
const HALF_DESIGN_WIDTH = 360;

/** What the fallen leave. */
export class HookDrops {
  /** What the drops of 30 seconds add up to. They only show: the server counts the gains. */
  m_goldIn30 = 100;

  m_crystalIn30 = 100;

  m_allKill = 1;

  /** In seconds. */
  m_hookRunTime = 1;

  /** What the server has promised for the boss. */
  m_bossDrop: readonly SglDropMsgInfo[] | null = null;
  private m_needDropItem = false;

  private readonly m_d3Pos = point3();

  private readonly m_outPos = point3();

  constructor(private readonly fight: HookFight) {}

  /** Every second monster of the road throws gold. */
  handleTeam2Die(monster: Player3D) {
    if (!this.fight.m_fightingBoss && this.m_needDropItem) this.throwGold(monster);
    this.m_needDropItem = !this.m_needDropItem;
    if (tagOf(monster)) this.dropAt(monster);
    if (this.fight.m_fightingBoss) this.fight.field.getPlayerManager()?.removePlayer(monster);
    else this.fight.packs.saveMonster(monster);
    this.m_allKill++;
  }

  prepareDrop(monsterCount: number) {
    const drops = this.fight.field.getDropItemManager();
    drops.setDropItemInfo(
      this.fight.m_fightingBoss ? this._randomDropForBoss() : this._randomDrop(1),
      DROP_GROUP,
    );
    drops.prepareDrop(monsterCount, DROP_GROUP);
  }

  /** So many piles of gold, and then as many of experience. */
  _randomDrop(count: number): SglDropMsgInfo[] {
    const piles = (modelId: number, in30: number) =>
      Array.from(
        { length: count },
        () => new SglDropMsgInfo({ modelId, num: Math.round(in30 / this.getKillIn30()) }),
      );
    return [
      ...piles(D3Const.itemIDGold, this.m_goldIn30),
      ...piles(D3Const.itemIDGodExp, this.m_crystalIn30),
    ];
  }

  getKillIn30(): number {
    return (30 * this.m_allKill) / this.m_hookRunTime;
  }

  start() {
    clock.loop(SECOND, this, this.addHookRunTime);
  }

  onDelete() {
    clock.clearAll(this);
  }

  private addHookRunTime() {
    this.m_hookRunTime++;
  }

  private throwGold(monster: Player3D) {
    if (!fightScreen.mainPage.mainCityIsInContainer()) clock.frameOnce(1, this, playGoldSound);
    if (!this.fight.isShow) return;
    const camera = this.fight.camera._camera;
    if (camera && !camera.destroyed) {
      this.m_d3Pos.x = monster.getX();
      this.m_d3Pos.z = monster.getZ();
      camera.project(this.m_d3Pos, this.m_outPos);
    }
    const { stageWidth, stageHeight, canvasWidth, canvasHeight } = gameScreen.fit;
    const x = (this.m_outPos.x * stageWidth) / canvasWidth - (stageWidth / 2 - HALF_DESIGN_WIDTH);
    fightScreen.effects.player2DUIGoldEffect(x, (this.m_outPos.y * stageHeight) / canvasHeight);
  }

  /** What the road gives flies to the box, what a boss leaves to the leader. */
  private dropAt(monster: Player3D) {
    const [x, z] = [monster.getX(), monster.getZ()];
    const how = { showMapItem: this.fight.isShow, flyToUI: !this.fight.m_fightingBoss };
    this.fight.field.getDropItemManager().drop(new DropFuncParam({ dropGroup: DROP_GROUP, x, z, ...how }));
  }

  /** What the server has promised falls once in a challenge. */
  _randomDropForBoss(): SglDropMsgInfo[] {
    const drops = this.m_bossDrop;
    this.m_bossDrop = null;
    return drops?.length ? splitIntoPiles(drops) : this._randomDrop(1);
  }
}

const playGoldSound = () => playSound(SoundType.GOLD);
