/** What a fighter's action does at a moment of its run. */
export enum EventType {
  ATTACK = 0,
  EFFCT = 1,
  MOVE = 2,
  SOUND = 3,
  UNPAUSE = 4,
  CAUTIONBOX = 5,
  SHAKE = 6,
}

export enum EventStatus {
  NO_TRIGGER = 0,
  TRIGGER_ED = 1,
}

/** Fires once in each run of its action. The class tells what happens, the id the table row that describes it. */
export abstract class BaseEvent {
  abstract readonly kind: EventType;
  private status = EventStatus.NO_TRIGGER;

  /** The start time is in milliseconds of the action's running time. */
  constructor(
    private readonly id: number,
    private readonly startTime: number,
  ) {}

  /** Null for a kind that there is not. */
  static makeEvent(id: number, startTime: number, kind: number): BaseEvent | null {
    const type = EVENT_CLASSES[kind];
    return type ? new type(id, startTime) : null;
  }

  getID() {
    return this.id;
  }

  getStartTime() {
    return this.startTime;
  }

  getStatus() {
    return this.status;
  }

  setStatus(status: EventStatus) {
    this.status = status;
  }
}

export class AttackEvent extends BaseEvent {
  readonly kind = EventType.ATTACK;
}
export class EffectEvent extends BaseEvent {
  readonly kind = EventType.EFFCT;
}
export class MoveEvent extends BaseEvent {
  readonly kind = EventType.MOVE;
}
export class SoundEvent extends BaseEvent {
  readonly kind = EventType.SOUND;
}
export class UnpauseEvent extends BaseEvent {
  readonly kind = EventType.UNPAUSE;
}
export class CautionBoxEvent extends BaseEvent {
  readonly kind = EventType.CAUTIONBOX;
}
export class ShakeEvent extends BaseEvent {
  readonly kind = EventType.SHAKE;
}

const EVENT_CLASSES = [
  AttackEvent,
  EffectEvent,
  MoveEvent,
  SoundEvent,
  UnpauseEvent,
  CautionBoxEvent,
  ShakeEvent,
];
