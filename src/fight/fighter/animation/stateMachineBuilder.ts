/*
 * Turns the table rows of a model into a working animation machine. The model's row gives a shaft,
 * a map from blow codes to event rows; the actions are created first, then connected by triggers
 * and delays, then given their timed events, and idle is entered last. Lengths and locks come from
 * D3Const by model and kind. The model's row and shaft also decide how many steps each combo has.
 */
import { shaftToMap } from '../../../d3/core/animationShaft';
import { D3Const } from '../../../d3/core/d3Const';
import { WSTimer } from '../../../d3/core/wsTimer';
import { q_godskill, q_skill_anievent } from '../../../data/config/skillTables';
import type { Row } from '../../../data/config/table';
import { BaseEvent, EventType } from '../../../framework/gamelib/machineEvents';
import {
  type MachineAction,
  StateMachine,
  TransitionDelay,
  TransitionTrigger,
} from '../../../framework/gamelib/smartStateMachine';
import { H5Console } from '../../../framework/h5Console';
import type { JQ_Map } from '../../../framework/jqMap';
import { clock } from '../../../platform/clock';
import { AnimationConstants as Anim, D3ActionName } from '../../constants';
import type { Player3D } from '../player3D';
import { createActions } from './actionEntries';
import { type ActionKey, BLOW_KEYS, BLOWS, type BlowKey } from './actions';

type GodSkillRow = Row<typeof q_godskill>;
type EventRow = Row<typeof q_skill_anievent>;
/**
 * From a blow's code to the id of its row in q_skill_anievent.
 */
type Shaft = JQ_Map<number, number>;

/** What a blow may be cut short by, once its lock is over. */
const SKILLS = ['SP1', 'SP2', 'SP3', 'SKILL3'] as const;
/** What a fighter that stands or runs can go on to, each by the trigger of the same name. */
const FROM_REST = [...SKILLS, 'IDLE', 'RUN', 'STRIKE', 'STRIKEUP', 'SLEEP', 'STUN'] as const;

/** Builds a fighter's animation state machine from the tables of its model. */
export class StateMachineBuilder {
  static readonly shaftToMap = shaftToMap;
  /**
   * Wrapped in a function, so WSTimer is asked anew at each call.
   */
  static readonly delta = () => WSTimer.delta();
  static readonly resetDelta = () => WSTimer.resetDelta();

  /** The fighter's `tsModelID` must be set. Null for a model without skills. */
  static buildStateMachine(player: Player3D): StateMachine | null {
    const modelId = Number(player.getFightData().tsModelID);
    const skills = q_godskill.find(modelId);
    if (!skills) {
      H5Console.log(`[${modelId}]找不到天神配置`);
      return null;
    }
    const { delta, resetDelta } = StateMachineBuilder;
    // The speed mode is handed over as a function, so the machine can ask for the present one
    // instead of keeping the one from its building.
    const machine = new StateMachine(null, delta, resetDelta, () => player.getNowSpeedMode());
    const actions = createActions(machine, player);
    const shaft = shaftToMap(skills.q_animation_shaft);
    connect(actions, modelId, skills, shaft);
    // Needs the actions to exist already, because events are attached by looking the action up by
    // name.
    for (const key of BLOW_KEYS)
      StateMachineBuilder.addEvent(shaft, machine, BLOWS[key].code, D3ActionName[key]);
    // Comes last because the entry code already acts on the player: it tells the recorder, clears
    // the mind's current action and plays the idle animation.
    actions.IDLE.enter();
    return machine;
  }

  /**
   * Type 1 has three normal steps, type 3 has two, and other types have one.
   */
  static hasAttack2(skills: GodSkillRow): boolean {
    return skills.q_cpu_type === 1 || skills.q_cpu_type === 3;
  }

  static hasAttack3(skills: GodSkillRow): boolean {
    return skills.q_cpu_type === 1;
  }

  static addEvent(shaft: Shaft, machine: StateMachine, code: number, actionName: number) {
    const id = shaft.get(code);
    // A model whose shaft lacks the code gets a blow without events, and this isn't reported.
    if (id === undefined) return;
    const row = q_skill_anievent.find(id);
    if (!row) {
      // Only the first normal attack counts as an error here; it is the step that connect makes
      // reachable for every model.
      if (code === BLOWS.ATTACK1.code) H5Console.error(`动画事件没有配置:${id}`);
      return;
    }
    const lists = [
      row.q_atk_event,
      row.q_cautionbox,
      row.q_effect_event,
      row.q_move_event,
      row.q_sound_event,
      row.q_unpause,
    ];
    if (!lists.some(Boolean)) H5Console.log('构建动画事件，全空');
    StateMachineBuilder.addEventToAction(machine, row, actionName);
  }

  static addEventToAction(machine: StateMachine, row: EventRow, actionName: number) {
    const add = (text: string, type: EventType) =>
      StateMachineBuilder.addEventImpl(machine, text, actionName, type);
    add(row.q_atk_event, EventType.ATTACK);
    add(row.q_effect_event, EventType.EFFCT);
    add(row.q_move_event, EventType.MOVE);
    add(row.q_sound_event, EventType.SOUND);
    add(row.q_unpause, EventType.UNPAUSE);
    add(row.q_cautionbox, EventType.CAUTIONBOX);
    add(row.q_shake, EventType.SHAKE);
  }

  /** From "event,seconds;event,seconds". An event without seconds fires as the action ends. */
  static addEventImpl(machine: StateMachine, text: string, actionName: number, type: EventType) {
    // An empty column means no events of this type.
    const action = text ? machine.getSpecifiedAction(actionName) : null;
    if (!action) return;
    for (const item of text.split(';')) {
      // "7,0.5;8" gives event 7 at 500 milliseconds and event 8 at infinity, the mark for the end
      // of the action.
      const [id, seconds] = item.split(',').map(Number);
      // A trailing semicolon leaves a blank item, which converts to 0 and is skipped here too.
      if (id === 0) {
        H5Console.error('ID为0');
        continue;
      }
      const event = BaseEvent.makeEvent(
        id,
        Number.isFinite(seconds) ? 1000 * seconds : Number.POSITIVE_INFINITY,
        type,
      );
      if (event) action.addEvent(event);
    }
  }

  /**
   * The transition is added before it is returned, so connect can still set its protect time
   * afterwards.
   */
  static CreateTransitionTrigger(from: MachineAction, to: MachineAction, flag: number): TransitionTrigger {
    const transition = new TransitionTrigger(from, to);
    transition.setTriggerFlag(flag);
    from.addTransition(transition);
    return transition;
  }

  static CreateTransitionDelay(from: MachineAction, to: MachineAction, delay: number): TransitionDelay {
    const transition = new TransitionDelay(from, to);
    transition.setDelayTime(delay);
    from.addTransition(transition);
    return transition;
  }

  static frameLoop(interval: number, owner: object, callback: () => void) {
    clock.frameLoop(interval, owner, callback);
  }

  static clear(owner: object, callback: () => void) {
    clock.clear(owner, callback);
  }
}

/** Nothing but death and a forced change breaks into a blow before its lock is over, or into a skill at all. */
function connect(
  actions: Record<ActionKey, MachineAction>,
  modelId: number,
  skills: GodSkillRow,
  shaft: Shaft,
) {
  // A time missing for the model counts as 0, so such a blow has no length and such a lock
  // protects nothing.
  const time = (kind: number) => D3Const.getAniTime(modelId, kind) ?? 0;
  const on = (flag: number, from: ActionKey, to: ActionKey) =>
    StateMachineBuilder.CreateTransitionTrigger(actions[from], actions[to], flag);
  const endsAfter = (from: ActionKey, kind: number) =>
    StateMachineBuilder.CreateTransitionDelay(actions[from], actions.IDLE, time(kind));

  for (const from of ['IDLE', 'RUN'] as const) {
    // Trigger and action share a name here. The two attacks below are wired by hand because their
    // triggers lead to a first step with a different name.
    for (const to of FROM_REST) on(Anim[`TRIGGER_${to}`], from, to);
    on(Anim.TRIGGER_ATTACK, from, 'ATTACK1');
    on(Anim.TRIGGER_SPATTACK, from, 'SPATTACK1');
  }
  // Each blow falls back to idle by its own length, also those that no combo of this model
  // reaches.
  for (const key of BLOW_KEYS) endsAfter(key, BLOWS[key].length);
  endsAfter('STRIKE', D3Const.ANI_TIME_STRIKE);
  endsAfter('STRIKEUP', D3Const.ANI_TIME_STRIKE_UP);
  // These three have no length, so they last until the idle trigger comes.
  for (const from of ['SLEEP', 'STUN', 'DIE'] as const) on(Anim.TRIGGER_IDLE, from, 'IDLE');
  // Death has no way into itself, so a second trigger can't begin it again.
  for (const from of Object.keys(actions) as ActionKey[])
    if (from !== 'DIE') on(Anim.TRIGGER_DIE, from, 'DIE');

  // Links the steps up to the given length, but lets skills cut short all the steps listed.
  const combo = (flag: number, steps: readonly BlowKey[], length: number) => {
    for (const [i, step] of steps.entries()) {
      // The assertion holds because comboStep gives each of these blows a lock.
      const lock = time(BLOWS[step].lock!);
      // With a length of 2, ATTACK1 leads to ATTACK2, and ATTACK2 gets no follow-up.
      // isContinuousAttack relies on this: a last step doesn't know the attack trigger, so it
      // doesn't count as continuous.
      if (i + 1 < length) on(flag, step, steps[i + 1]).setTriggerProtectTime(lock);
      for (const to of SKILLS) on(Anim[`TRIGGER_${to}`], step, to).setTriggerProtectTime(lock);
    }
  };
  const normalSteps = StateMachineBuilder.hasAttack3(skills)
    ? 3
    : StateMachineBuilder.hasAttack2(skills)
      ? 2
      : 1;
  // Special steps are counted from the shaft, not from the type. Without code 111 there is one
  // step, even if 112 is present; with 111 alone there are two.
  const specialSteps = !shaft.has(BLOWS.SPATTACK2.code) ? 1 : shaft.has(BLOWS.SPATTACK3.code) ? 3 : 2;
  combo(Anim.TRIGGER_ATTACK, ['ATTACK1', 'ATTACK2', 'ATTACK3'], normalSteps);
  combo(Anim.TRIGGER_SPATTACK, ['SPATTACK1', 'SPATTACK2', 'SPATTACK3'], specialSteps);
}
