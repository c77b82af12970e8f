import { D3Const } from '../../d3/core/d3Const';
import { PlayerUtil } from '../../d3/core/playerUtil';
import { PointXZ } from '../../d3/core/pointXZ';
import { Other3DResLoader } from '../../d3/res/other3DResLoader';
import type { Sprite3D } from '../../engine_ext/scene/sprite3D';
import { Component } from '../../framework/gamelib/behaviorObject';
import { pointer } from '../../platform/pointer';
import type { BaseFight } from '../base/baseFight';
import { TEAM_ENEMY, TEAM_MY } from '../constants';
import type { Player3D } from '../fighter/player3D';

/** A mark that is used again lies this far over the ground. */
const MARK_LIFT = 0.3;
/** A touch on a fighter's body meets the ground so far behind his feet. */
const BODY_DEPTH = 4;
const OUT_OF_REACH = 100000;

/** Turns touches on the field into orders for the main god. */
export class OperateManager extends Component {
  /** Where the ground was touched last. */
  private readonly point = new PointXZ();
  private selected: Player3D | null = null;
  private selectedTarget: Player3D | null = null;
  /** By their effect's name; null while it loads. */
  private readonly marks = new Map<string, Sprite3D | null>();

  constructor(private readonly fight: BaseFight) {
    super('OperateManager');
  }

  /** A touch where the pointer is. One on the sky does nothing. */
  makeTouchRay() {
    const fight = this.fight;
    const ground = fight.getCamera()?.groundPointAt(pointer.x, pointer.y);
    if (!ground) return;
    const { x, z } = ground;
    this.point.set(x, z);

    const god = fight.gods.getMainGod();
    if (!god) return;
    // the god finds his way himself; this one only proves that there is one
    const way = fight.field.getMapManager()?.search(god.getX(), god.getZ(), x, z, true);
    if (way) god.getCPU()?.setCommandMovePoint(new PointXZ(x, z));
    this.showMark(D3Const.mouseMoveTargetEffect);
  }

  /** Their lights stay as they are. */
  clearSelect() {
    this.selected = this.selectedTarget = null;
  }

  selectMainChar() {}

  _handleClickPeople(fighter: Player3D) {
    if (fighter.teamID === TEAM_MY) this.select(fighter);
    else if (fighter.teamID === TEAM_ENEMY) this.selectTarget(fighter);
  }

  /** The living fighter whose body is nearest to a touched point, within the radius. */
  _findPeople(x: number, z: number, radius: number): Player3D | null {
    let nearest: Player3D | null = null;
    let least = Math.min(radius, OUT_OF_REACH);
    for (const fighter of this.fight.field.getPlayerManager()?.getAllPeople() ?? []) {
      if (fighter.isDeleted || fighter.isDie()) continue;
      const distance = PlayerUtil.distance(x, z, fighter.getX(), fighter.getZ() - BODY_DEPTH);
      if (distance >= least) continue;
      nearest = fighter;
      least = distance;
    }
    return nearest;
  }

  override onComponentDelete() {
    for (const mark of this.marks.values()) mark?.destroy();
    this.marks.clear();
  }

  private select(fighter: Player3D) {
    this.selected?.look.getFootLight().hideSelectLight();
    fighter.look.getFootLight().showSelectLight();
    this.selected = fighter;
  }

  private selectTarget(target: Player3D) {
    this.selectedTarget?.look.getFootLight().hideSelectTargetLight();
    target.look.getFootLight().showSelectTargetLight();
    this.selectedTarget = target;
    if (!this.selected) return;
    this.showMark(D3Const.mouseMoveClickTarget);
    this.selected.targets.setLockTarget(target);
  }

  /** A mark that is still loading goes to the point that was touched last. */
  private showMark(name: string) {
    const mark = this.marks.get(name);
    if (mark) {
      mark.position.set(this.point.x, MARK_LIFT, this.point.z);
      mark.active = false;
      mark.active = true;
    }
    if (this.marks.has(name)) return;
    this.marks.set(name, null);
    Other3DResLoader.Instance.load(name, effect => {
      const fight = this.fight;
      if (fight.isDeleted) {
        effect.destroy();
        return;
      }
      this.marks.set(name, effect);
      fight.getSceneLayer().add(effect);
      effect.position.set(this.point.x, 0, this.point.z);
    });
  }
}
