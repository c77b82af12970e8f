import { COMPOSITE_PARAMS, LIST_SETTINGS, NUMBER_SETTINGS } from '../statuses/scriptKeys';
import { type Command, numberOf, numbersOf } from './command';
import { skillDataOf } from './steps';

/** Numbers of the owner's skill data that one of a hero's skills sets for another. */
const HERO_SETTINGS = [
  'haiLaBoomExtraInjure',
  'suoerLeiYunCount',
  'qbtQianJianTargetCount',
  'nvwaSp2RandomResult',
  'immuneDeBuffCount',
] as const;

const setters = <Key extends string>(keys: readonly Key[], setterOf: (key: Key) => Command) =>
  Object.fromEntries(keys.map(key => [key, setterOf(key)])) as Record<Key, Command>;

/** A setting is written as a command of its own name: "{bbModelID:107,bbPassiveSkill:1|2,makeBB}". */
export const settings = {
  ...setters(NUMBER_SETTINGS, key => (status, param) => {
    status.getRunMap().set(key, numberOf(param));
  }),
  ...setters(LIST_SETTINGS, key => (status, param) => {
    status.getRunMap().set(key, numbersOf(param));
  }),
  ...setters(COMPOSITE_PARAMS, key => (status, param) => {
    status.add901ParamMapValue(key, numberOf(param));
  }),
  ...setters(HERO_SETTINGS, key => (status, param) => {
    skillDataOf(status.getSelf())[key] = numberOf(param);
  }),
};
