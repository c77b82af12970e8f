/** Each name under itself, as a text. */
export const keysOf = <K extends string>(names: readonly K[]) =>
  Object.fromEntries(names.map(name => [name, name])) as { readonly [Name in K]: Name };

/** Settings that hold one number. */
export const NUMBER_SETTINGS = [
  'setCollectTargetType',
  'setCollectTargetRange',
  'forceMoveTargetSpeed',
  'useBuffProbability',
  'useBuffCount',
  'bbModelID',
  'bbAliveTime',
  'bbBeginPosType',
  'bbAttackPercent',
  'bbHpPercent',
  'bbOtherAttrPercent',
  'bbSkillLv',
  'phantomColor',
  'phantomAttackPercent',
  'phantomHpPer',
  'phantomBeInjurePlus',
  'phantomAliveTime',
  'phantomBeginPosType',
  'phantomLearnGodSkill',
  'phantomHasSp',
  'buffEffectID1',
  'reliveSp',
] as const;

/** Settings that hold a list of numbers. */
export const LIST_SETTINGS = [
  'jobFilterParamList',
  'elementFilterParamList',
  'bbPassiveSkill',
  'phantomPassiveSkill',
] as const;

export const COMPOSITE_PARAMS = ['compositeP1', 'compositeP2', 'compositeP3'] as const;

/** What the commands of a script leave for those after them. */
export const RunMapKey = keysOf([...NUMBER_SETTINGS, ...LIST_SETTINGS]);

/** What a script is told before it runs. */
export const ParamMap901Key = keysOf([
  'buffFightBuff',
  'buffAllInjure',
  'buffTimeInjure',
  'buffShield',
  'buffAddTimeDic',
  ...COMPOSITE_PARAMS,
]);

/** Under this key of "buffAddTimeDic" a buff's time script leaves the milliseconds that it adds. */
export const BUFF_ADD_TIME = 'buffaddtime';
