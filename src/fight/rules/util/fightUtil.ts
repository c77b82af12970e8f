import { createMapMaskSprite3D } from '../../../d3/fight/mapMask';
import { changeAnimatorSpeed, changeSkillEffectSpeed, setMeshRendererFlag } from '../../../d3/res/cloneSetup';
import {
  handlePlayerCritSuckBlood,
  handlePlayerSkillSuckBlood,
  handlePlayerSuckBlood,
} from '../damage/healing';
import * as areas from './areas';
import * as attributeBonus from './attributeBonus';
import * as buffQueries from './buffQueries';
import * as dropLooks from './dropLooks';
import * as effectNames from './effectNames';
import * as effects from './effects';
import * as places from './places';
import * as revival from './revival';
import * as statistics from './statistics';
import * as teams from './teams';

/** The small services that rules, fights and fighters share, under one name. Each topic has its file here. */
export const FightUtil = {
  ...areas,
  ...attributeBonus,
  ...buffQueries,
  ...dropLooks,
  ...effectNames,
  ...effects,
  ...places,
  ...revival,
  ...statistics,
  ...teams,
  handlePlayerSuckBlood,
  handlePlayerCritSuckBlood,
  handlePlayerSkillSuckBlood,
  changeSkillEffectSpeed,
  changeAnimatorSpeed,
  setMeshRendererFlag,
  createMapMaskSprite3D,
};
