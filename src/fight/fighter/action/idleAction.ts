/*
 * Runs a fighter's idle state by handing each update to its assembly of behaviours, which search
 * and walk. A fighter that can't move skips them and only tests whether it can strike from where
 * it stands. The attack state must be reachable by TO_ATTACK for that test.
 */
import { D3ActionName } from '../../constants';
import type { Player3D } from '../player3D';
import { AssemblyBehavior } from './assemblyBehavior';
import type { AttackAction } from './attackAction';
import { Act } from './behaviors';
import { FSMAction, FSMState } from './fsm';

/** Finds a target and walks to it. */
export class IdleAction extends FSMAction {
  private _creature!: Player3D;
  private _assembly!: AssemblyBehavior;

  init(player: Player3D): this {
    if (!player) throw new Error(`Invalid Param: ${player}`);
    this._creature = player;
    this._assembly = new AssemblyBehavior(player);
    return this;
  }

  getAssembly(): AssemblyBehavior {
    return this._assembly;
  }

  onEnter() {
    this._assembly.onEnter();
  }

  onUpdate(delta: number) {
    // During such a run, neither the behaviours nor the test for a strike gets a turn.
    if (this._creature.mind.isJoyRunning) return;
    if (this._creature.mind.canMove()) this._assembly.run(delta);
    else this.holdGround();
  }

  override onResume() {
    this._assembly.onClean();
  }

  override onDelete() {
    this._assembly.onDelete();
    super.onDelete();
  }

  /** Who can't move stops running, forgets its way, and still strikes what is within reach. */
  private holdGround() {
    this._assembly.getMoveData().setRoadArray(null);
    // Only a run is stopped; another action in progress is left to play on.
    if (this._creature.motion.getActionName() === D3ActionName.RUN) this._assembly.toAct(Act.IDLE);
    const state = this.getOwner();
    // The decision is borrowed from the attack state's own action, since entering that state
    // doesn't check reach again.
    const attack = state?.getTransition(FSMState.TO_ATTACK)?.getAction() as AttackAction | undefined;
    if (attack?.decideToAttack()) state?.sendEvent(FSMState.TO_ATTACK);
  }
}
