import * as formats from '../../core/textureFormats';
import { MAIN_CITY_MAP, q_mapbase } from '../../data/config/monsterTables';
import { disposeRes, disposeResImpl } from '../res/disposeLists';
import * as names from '../res/resourceNames';
import * as skills from '../res/skillEffects';
import { center } from './center';
import { isPointLegal, makePointLegal } from './groundPoints';

/** Switches for testing fights, and the small services of the 3D side under one name. */
export class D3Util {
  // the main page's command box sets these
  /** Fights use an empty scene. */
  static noScene = false;
  /** No skill effect is loaded. */
  static noSkill = false;
  /** No body model is loaded. */
  static noCloth = false;
  static test3d = false;
  /** No buff texts and floating labels. */
  static noWord = false;
  static noHead = false;
  /** Fighters have no hit-point bar. */
  static noTitle = false;
  static factor = 12000;

  static readonly combineD3Url = names.combineD3Url;
  static readonly combineD3UrlLs = names.combineD3UrlLs;
  static readonly getD3PlatformUrl = names.getD3PlatformUrl;
  static readonly getD3PlatformUrlOutOfChina = names.getD3PlatformUrlOutOfChina;
  static readonly isOutOfChina = names.isOutOfChina;
  static readonly isSwitchEN = names.isSwitchEN;
  static readonly getUIEffectFail = names.getUIEffectFail;
  static readonly getUIEffectVictory = names.getUIEffectVictory;
  static readonly getUIEffectFinish = names.getUIEffectFinish;
  static readonly replaceTextureURL = names.replaceTextureURL;
  static readonly isSupportETC1 = formats.isSupportETC1;
  static readonly isSupportPVRTC = formats.isSupportPVRTC;
  static readonly isSupportASTC = formats.isSupportASTC;
  static readonly disposeRes = disposeRes;
  static readonly disposeResImpl = disposeResImpl;

  static readonly collectAllSkillName = skills.collectAllSkillName;
  static readonly collectTotemEffect = skills.collectTotemEffect;
  static readonly getSkillEffectEventSkinEffectName = skills.getSkillEffectEventSkinEffectName;
  static readonly filterPush = skills.filterPush;
  static readonly collectCautionEvent = skills.collectCautionEvent;
  static readonly collectAtkEvent = skills.collectAtkEvent;
  static readonly collectUnpauseEvent = skills.collectUnpauseEvent;

  static readonly isPointLegal = isPointLegal;
  static readonly makePointLegal = makePointLegal;

  /** How far behind its point a camera at this height stands. */
  static changeCameraYtoZ(y: number): number {
    return (y / center.cameraOffsetY) * center.cameraOffsetZ;
  }

  static getMainCityMapBase() {
    return q_mapbase.find(MAIN_CITY_MAP);
  }
}
