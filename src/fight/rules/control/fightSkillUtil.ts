import * as learning from './learning';
import { applyPassiveAttr } from './passiveAttributes';
import * as effects from './skillEffects';
import { collectSkillTarget } from './skillTargets';

/** What turns skill rows into effects, under one name. */
export const FightSkillUtil = { ...learning, ...effects, applyPassiveAttr, collectSkillTarget };
