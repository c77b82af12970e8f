import { DisplayLayerManager } from '../../core/displayLayerManager';
import { GameConfig } from '../../core/gameConfig';
import { SetPageUtils } from '../../core/setPageUtils';
import { center } from '../../d3/core/center';
import { WSTimer } from '../../d3/core/wsTimer';
import { Other3DResLoader } from '../../d3/res/other3DResLoader';
import { point3 } from '../../d3/ui/stageCamera';
import { UI3DScene } from '../../d3/ui/ui3DScene';
import { services } from '../../framework/services';
import { clock } from '../../platform/clock';
import { storage } from '../../platform/storage';
import type { BaseFight } from '../base/baseFight';
import type { HookFight } from '../hook/hookFight';
import { fightScreen } from '../ports';
import { onFightReset } from '../registry';

const TOP_SPEED = 3;
const NO_RIGHT_TO_TOP_SPEED = 110004;
/** The global values that name the stage after which, and the VIP level from which, a speed is allowed. */
const RIGHT_X2 = { stage: 1001407, vip: 1001408 };
const RIGHT_X3 = { stage: 1001417, vip: 1001418 };
const TAP_EFFECT = 'eff_tap';
const TAP_EFFECT_LIFE = 3000;

const atStart = () => ({
  /** Every fight that lives. */
  fightList: [] as BaseFight[],
  hookFight: null as HookFight | null,
  /** That of the mode which is played. */
  tempFight: null as BaseFight | null,
  displayFight: null as BaseFight | null,
  /** Gods cast their big skills by themselves, and the player's team its hallow. */
  autoUseBigSkill: true,
  /** The player's own choice, while a mode forces the automatic one. */
  saveUseBigSkill: false,
  _quickFightSpeed: 1,
  isLockCameraUI: true,
  shake: false,
  initShake: false,
  m_sceneForClickEff: null as UI3DScene | null,
});

/** What all fights of the client share. Its layers and camera offsets are those of the 3D side's `center`. */
export const GameCenter = {
  ...atStart(),

  // for a camera that dives at a big skill
  useGameCenterParam: false,
  stopGameTime: 33,
  cameraDownTime: 333,
  actionSkillTime: 766,
  cameraResetTime: 333,
  cameraDownDistance: 12,
  cameraDownFieldOfView: 25,
  cameraLerp: 0.05,

  // the speed

  get quickFightKey(): string {
    return `${services.data.CharactorInfo?.personId}_quickFight`;
  },
  get canSpeedUpX2(): boolean {
    return hasRight(RIGHT_X2);
  },
  get canSpeedUpX3(): boolean {
    return hasRight(RIGHT_X3);
  },

  getQuickFightSpeed(): number {
    return GameCenter._quickFightSpeed;
  },

  setQuickFightSpeed(speed: number) {
    GameCenter._quickFightSpeed = speed;
    storage.store.setItem(GameCenter.quickFightKey, String(speed));
  },

  /** Above 0 the speed that the player chose last, if he has the right to it; else the normal one. */
  setQuickFight(mode: number) {
    const chosen = mode > 0 ? Number(storage.store.getItem(GameCenter.quickFightKey)) : 1;
    const isAllowed = (chosen === 2 && GameCenter.canSpeedUpX2) || (chosen === 3 && GameCenter.canSpeedUpX3);
    const speed = isAllowed ? chosen : 1;
    GameCenter._quickFightSpeed = speed;
    WSTimer.setQuickSpeed(speed);
    fightScreen.page.refreshSkipBtnTexture(speed, false);
  },

  clickSpeedBtn() {
    const wanted = (GameCenter._quickFightSpeed % TOP_SPEED) + 1;
    const isRefused = wanted === TOP_SPEED && !GameCenter.canSpeedUpX3;
    if (isRefused) services.showPrompt(NO_RIGHT_TO_TOP_SPEED);
    const speed = isRefused ? 1 : wanted;
    GameCenter.setQuickFightSpeed(speed);
    WSTimer.setQuickSpeed(speed);
    fightScreen.page.refreshSkipBtnTexture(speed, !isRefused);
  },

  isFightLockGameSpeed(): boolean {
    return !!GameCenter.displayFight?.rules.isLockGameSpeed;
  },

  // the player's switches

  setAutoUseBigSkill(on: boolean, lockReason: string | null = null, prompt = false) {
    GameCenter.autoUseBigSkill = on;
    fightScreen.page.setAutoFightIconClick(on, lockReason, prompt);
  },

  /** For as long as a duel or a replay lasts. */
  forceAutoUseBigSkill() {
    GameCenter.saveUseBigSkill = GameCenter.autoUseBigSkill;
    GameCenter.setAutoUseBigSkill(true);
  },

  restoreAutoUseBigSkill() {
    GameCenter.setAutoUseBigSkill(GameCenter.saveUseBigSkill);
  },

  changeAutoUseBigSkill() {
    GameCenter.setAutoUseBigSkill(!GameCenter.autoUseBigSkill);
  },

  getIsLockCameraUI(): boolean {
    return GameCenter.isLockCameraUI;
  },

  setLockCameraUI(locked: boolean) {
    GameCenter.isLockCameraUI = locked;
    const fight = GameCenter.displayFight;
    if (locked && fight && !fight.isDeleted) fight.field.getDragCameraManager().resetAutoCamera();
    fightScreen.page.refreshLockCameraPic();
  },

  setShake(on: boolean) {
    GameCenter.shake = on;
  },

  getShake(): boolean {
    if (!GameCenter.initShake) GameCenter.shake = SetPageUtils.getShakeIndex() === 0;
    return GameCenter.shake;
  },

  // the spark of a tap

  getClickEffScene(): UI3DScene {
    return (GameCenter.m_sceneForClickEff ??= new UI3DScene(DisplayLayerManager.Instance.layer_test));
  },

  showClickEff(x: number, y: number) {
    const state = services.engineState();
    if (state === GameConfig.StateLogin || state === GameConfig.StateLoading) return;
    const scene = GameCenter.getClickEffScene();
    scene.loadEffectEx(TAP_EFFECT, scene.convertScreenCoord(x, y), point3(1, 1, 1), effect => {
      clock.once(TAP_EFFECT_LIFE, effect, () => Other3DResLoader.Instance.recycle(TAP_EFFECT, effect));
    });
  },

  get cameraOffsetY() {
    return center.cameraOffsetY;
  },
  get cameraOffsetZ() {
    return center.cameraOffsetZ;
  },
};

function hasRight({ stage, vip }: { stage: number; vip: number }): boolean {
  const { ExpeditonNode, CharactorInfo } = services.data;
  return (
    ExpeditonNode.HookStageId > Number(services.globalValue(stage)) ||
    (CharactorInfo?.vipLv ?? 0) >= Number(services.globalValue(vip))
  );
}

onFightReset(() => Object.assign(GameCenter, atStart()));
