/*
 * Lays up to four rings at a fighter's feet, each loaded on first demand and then switched on and
 * off instead of being rebuilt. A sprite arrives through a callback, so the ring keeps its wanted
 * state and its deletion in flags that the callback obeys. hide() switches them off together,
 * show() brings back a part of them, and after onDelete() no new ring is made.
 */
import { Other3DResLoader } from '../../d3/res/other3DResLoader';
import type { Sprite3D } from '../../engine_ext/scene/sprite3D';
import type { Player3D } from './player3D';

const DEVIL_BOSS = 2;

/** One ring. It may be switched before it has loaded. */
class Ring {
  private sprite: Sprite3D | null = null;
  private isOn = true;
  private isDeleted = false;

  constructor(
    private readonly name: string,
    private readonly player: Player3D,
    size?: number,
  ) {
    Other3DResLoader.Instance.load(name, sprite => {
      // The ring may be deleted while its sprite is still loading; the late sprite then goes
      // straight back to the loader and never onto the player.
      if (this.isDeleted) {
        Other3DResLoader.Instance.recycle(name, sprite);
        return;
      }
      this.sprite = sprite;
      sprite.active = this.isOn;
      player.addToComponentLow(sprite);
      sprite.position.set(0, 0, 0);
      if (size !== undefined) sprite.scale.set(size, 0, size);
    });
  }

  switchOn(on: boolean) {
    this.isOn = on;
    if (this.sprite) this.sprite.active = on;
  }

  onDelete() {
    this.isDeleted = true;
    // No sprite has arrived yet: the load callback will see the flag and recycle it.
    if (!this.sprite) return;
    this.player.removeFromComponentLow(this.sprite);
    Other3DResLoader.Instance.recycle(this.name, this.sprite);
  }
}

/** The rings on the ground under a fighter. */
export class FootLight {
  static readonly FOOT_LIGHT_TEAM1 = 'SceneEffect_FootLightTeam1';
  static readonly FOOT_LIGHT_BOSS = 'SceneEffect_FootLightBoss';
  static readonly FOOT_LIGHT_DEVIL_BOSS = 'duiceeffect';
  static readonly FOOT_LIGHT_SELECT = 'SceneEffect_Select';
  static readonly FOOT_LIGHT_SELECT_TARGET = 'SceneEffect_SelectTarget';

  isDeleted = false;
  private m_lightTeam1: Ring | null = null;
  private m_lightBoss: Ring | null = null;
  private m_selectLight: Ring | null = null;
  private m_selectTargetLight: Ring | null = null;
  /**
   * hide() leaves this as it is, so show() can tell whether the target ring is still wanted.
   */
  private m_showSelectTargetLight = false;

  constructor(private m_player: Player3D | null) {}

  showTeam1Light() {
    this.m_lightTeam1 ??= this.load(FootLight.FOOT_LIGHT_TEAM1);
  }

  showSelectLight() {
    this.m_selectLight ??= this.load(FootLight.FOOT_LIGHT_SELECT);
    this.m_selectLight?.switchOn(true);
  }

  hideSelectLight() {
    this.m_selectLight?.switchOn(false);
  }

  showSelectTargetLight() {
    this.m_showSelectTargetLight = true;
    this.m_selectTargetLight ??= this.load(FootLight.FOOT_LIGHT_SELECT_TARGET);
    this.m_selectTargetLight?.switchOn(true);
  }

  hideSelectTargetLight() {
    this.m_showSelectTargetLight = false;
    this.m_selectTargetLight?.switchOn(false);
  }

  showFootLightBoss(kind = 1) {
    const monster = this.m_player?.identity.getMonsterCfg();
    const radius = monster ? (monster.q_body_r * monster.q_scale) / 100 : 0;
    const name = kind === DEVIL_BOSS ? FootLight.FOOT_LIGHT_DEVIL_BOSS : FootLight.FOOT_LIGHT_BOSS;
    // The first call settles the look and the size; another kind changes nothing while the ring
    // exists. With q_body_r 20 and q_scale 150 the radius is 30 and the size 3.3; without a
    // monster row the size is 0.3.
    this.m_lightBoss ??= this.load(name, radius / 10 + 0.3);
  }

  hide() {
    for (const ring of this.rings()) ring?.switchOn(false);
  }

  /** The ring of a selected fighter doesn't come back. */
  show() {
    this.m_lightTeam1?.switchOn(true);
    this.m_lightBoss?.switchOn(true);
    if (this.m_showSelectTargetLight) this.m_selectTargetLight?.switchOn(true);
  }

  onDelete() {
    this.isDeleted = true;
    for (const ring of this.rings()) ring?.onDelete();
    this.m_lightTeam1 = this.m_lightBoss = this.m_selectLight = this.m_selectTargetLight = null;
    this.m_player = null;
  }

  private rings() {
    return [this.m_lightTeam1, this.m_lightBoss, this.m_selectLight, this.m_selectTargetLight];
  }

  private load(name: string, size?: number): Ring | null {
    // Null once onDelete() has let go of the player, hence the optional calls on the result.
    return this.m_player && new Ring(name, this.m_player, size);
  }
}
