import { GameCenter } from '../../entry/gameCenter';
import { StateMachineHelper } from '../animation/stateMachineHelper';
import type { Player3D } from '../player3D';
import { Act, type BehaviorBase, FPathBehavior, FTargetBehavior, MoveBehavior } from './behaviors';
import { MoveData } from './moveData';

/** A fighter comes this much nearer than it must, so that it has arrived within reach for certain. */
const APPROACH_MARGIN = 0.5;

export abstract class AssemblyBase {
  constructor(protected readonly m_player: Player3D) {}
}

/** Steers an idle fighter: its behaviours choose the target, plan the way, and walk it. */
export class AssemblyBehavior extends AssemblyBase {
  private readonly m_moveData: MoveData;
  private readonly path: FPathBehavior;
  private m_behaviors: BehaviorBase[];
  /** The animation asked for last; with none, the next request is passed on whatever it is. */
  private m_curAction: Act | null = Act.IDLE;
  private m_playerRange = 0;
  private keepsRange = false;

  constructor(player: Player3D) {
    super(player);
    this.m_moveData = new MoveData(player);
    this.path = new FPathBehavior(player, this);
    this.m_behaviors = [new FTargetBehavior(player, this), this.path, new MoveBehavior(player, this)];
  }

  /** Once the fighter's ranges are set. */
  init() {
    this.m_playerRange = this.getRangeRT();
    this.path.onEnter();
  }

  onEnter() {
    this.m_curAction = Act.IDLE;
    this.keepsRange = this.m_player.getFight() === GameCenter.hookFight;
  }

  /** How near it goes to a target. In the idle fight that never changes. */
  getPlayerRange(): number {
    return this.keepsRange ? this.getRange() : this.getRangeRT();
  }

  getRange(): number {
    return this.m_playerRange;
  }

  getRangeRT(): number {
    return (
      this.m_player.motion.getPeopleColliderRange() + this.m_player.mind.getAttackRange() - APPROACH_MARGIN
    );
  }

  run(delta: number) {
    const player = this.m_player;
    if (player.isDie() || player.isDeleted || !player.mind.canMove()) return;
    for (const behavior of this.m_behaviors) if (!behavior.run(delta)) return;
  }

  toAct(kind: Act) {
    if (kind === this.m_curAction) return;
    const enter = kind === Act.RUN ? StateMachineHelper.enterRun : StateMachineHelper.enterIdle;
    enter(this.m_player.motion.getStateMachine());
    this.m_curAction = kind;
  }

  clearCurAction() {
    this.m_curAction = null;
  }

  onLeave() {
    for (const behavior of this.m_behaviors) behavior.onLeave();
    this.m_moveData.setRoadArray(null);
  }

  onClean() {
    for (const behavior of this.m_behaviors) behavior.onClean();
    this.m_moveData.setRoadArray(null);
  }

  getMoveData(): MoveData {
    return this.m_moveData;
  }

  onDelete() {
    this.m_behaviors = [];
    this.m_moveData.onDelete();
  }
}
