import { list, msg, rec } from './wire';

export class ConstellationBean extends rec({}) {}
export class ResConstellationInfoMsg extends msg(242101, { constellations: list(ConstellationBean) }) {}
export class ResConstellationUnlockMsg extends msg(242102, {}) {}
