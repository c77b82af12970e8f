/*
 * Wires the buttons that lie over a fight and draws their state: speed, buffs, camera lock and the
 * automatic big skill. The speed, camera and automatic skill presses go to `GameCenter`, while the
 * public refresh methods change only pictures, texts and the point that circles the automatic
 * switch. `reset` and `close` enclose the time the page is shown. Both rely on the caller having
 * set the view's visibility first, because `movePoint` reads it to decide whether the animation
 * runs.
 */
import { ResPath } from '../../../core/resPath';
import { PromptProtoMgr } from '../../../data/config/promptProtoMgr';
import { GameCenter } from '../../../fight/entry/gameCenter';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { stopTweens, tween } from '../../../platform/tween';
import { onPress } from '../../framework/buttonEffects';
import { FightBuffPanel } from './fightBuffPanel';
import type { FightView } from './fightView';

const BUFF_BUTTON = 12001;
const SPEED_BUTTON = 12004;
/** The point that goes round the switch while the big skills are automatic. */
const ORBIT = { radius: 38, ms: 1600 };

/**
 * Picture and prompt for each speed; `refreshSkipBtnTexture` looks them up by the number it is
 * told.
 */
const SPEEDS: Readonly<Record<number, { picture: string; prompt: number }>> = {
  1: { picture: 'zhandou_js3', prompt: 110003 },
  2: { picture: 'zhandou_js2', prompt: 110002 },
  3: { picture: 'zhandou_js4', prompt: 110005 },
};

/** The switches over a fight. `GameCenter` keeps their settings, and has them drawn when they change. */
export class FightControls {
  /** Why the player can't turn the automatic big skill on. */
  private m_lockAutoUseBigSkillReason: string | null = null;

  /**
   * The tween drives this object instead of the widget. It is kept for the life of the controls so
   * that `stopTweens` finds the running tween by it.
   */
  private readonly orbit = { angle: 0 };

  constructor(private readonly view: FightView) {
    view.m_buffBt.url = ResPath.getMainIcon('zhandou_buff');
    onPress(view.m_speedBt, () => GameCenter.clickSpeedBtn());
    onPress(view.m_buffBt, () => FightBuffPanel.open());
    onPress(view.m_btnLockCamera, () => this.onLockCamera());
    onPress(view.m_autoFightIcon, () => this.onAutoFightIconClick());
    // The settings outlive the widgets, so new widgets first take over how they stand, without
    // prompts.
    this.setAutoFightIconClick(GameCenter.autoUseBigSkill, null, false);
    this.refreshSkipBtnTexture(GameCenter.getQuickFightSpeed(), false);
    this.refreshLockCameraPic();
  }

  /** The page is shown. */
  reset(): void {
    const { FuncOpenData } = services.data;
    this.view.m_buffBt.visible = FuncOpenData.funcHasOpen(BUFF_BUTTON);
    this.view.m_speedBt.visible = FuncOpenData.funcHasOpen(SPEED_BUTTON);
    this.view.m_autoFightIcon.visible = true;
    // Hidden until `offerCameraLock` finds a fight whose camera can be dragged.
    this.view.m_btnLockCamera.visible = false;
    // Reads the visibility set just above: a player who has the speed button starts at speed 1,
    // any other at 0.
    GameCenter.setQuickFight(this.view.m_speedBt.visible ? 1 : 0);
    this.movePoint();
  }

  /** The page has been hidden. */
  close(): void {
    this.movePoint();
    GameCenter.setQuickFight(0);
  }

  /** A fight that has begun knows whether its camera can be dragged. */
  offerCameraLock(): void {
    this.view.m_btnLockCamera.visible = !!GameCenter.displayFight?.camera.enableDragCamera;
  }

  refreshSkipBtnTexture(speed: number, prompt: boolean): void {
    // A speed without an entry, such as 0, is drawn like speed 1.
    const mode = SPEEDS[speed] ?? SPEEDS[1];
    this.view.m_speedBt.url = ResPath.getMainIcon(mode.picture);
    if (prompt) services.floatTip(PromptProtoMgr.Instance.getProtoText(mode.prompt));
  }

  /**
   * The switch and its lock are drawn independently, so it can be on and locked at once. A reason
   * stays in force until the next call, where null lifts it.
   */
  setAutoFightIconClick(on: boolean, lockReason: string | null, prompt: boolean): void {
    const { m_effect, m_locked, m_title } = this.view.m_autoFightIcon;
    this.m_lockAutoUseBigSkillReason = lockReason;
    m_effect.selectedIndex = on ? 1 : 0;
    m_locked.visible = !!lockReason;
    m_title.text = lang('fightAuto');
    this.movePoint();
    if (prompt) services.floatTip(lang(on ? 'zz104' : 'zz105'));
  }

  refreshLockCameraPic(): void {
    const picture = GameCenter.isLockCameraUI ? 'zhandou_camera_locked' : 'zhandou_camera_free';
    this.view.m_btnLockCamera.url = ResPath.getMainIcon(picture);
  }

  /**
   * Starts the circling afresh, or ends it when the page is hidden or the switch is off. It has to
   * be called after either of the two changes.
   */
  private movePoint() {
    const { orbit, view } = this;
    const { m_n98: point, m_effect, width, height } = view.m_autoFightIcon;
    // Stopping comes first, or a second tween would drive the same angle and the point would jump
    // between two places.
    stopTweens(orbit);
    point.visible = view.visible && m_effect.selectedIndex === 1;
    if (!point.visible) return;
    const update = () => {
      // The tween repeats without end, so it has to stop itself once the view is gone.
      if (view.disposed) stopTweens(orbit);
      else
        point.setPosition(
          (width - point.width) / 2 + ORBIT.radius * Math.sin(orbit.angle),
          (height - point.height) / 2 - ORBIT.radius * Math.cos(orbit.angle),
        );
    };
    // Angle 0 puts the point 38 above the middle; a quarter turn later it is 38 to the right, so
    // it runs clockwise.
    orbit.angle = 0;
    tween(orbit, { angle: 2 * Math.PI }, ORBIT.ms, { repeat: Number.POSITIVE_INFINITY, update });
  }

  private onAutoFightIconClick() {
    const reason = this.m_lockAutoUseBigSkillReason;
    // While a reason is set, a press only shows it and the setting stays as it is.
    if (reason) services.floatTip(reason);
    else GameCenter.setAutoUseBigSkill(!GameCenter.autoUseBigSkill, null, true);
  }

  private onLockCamera() {
    GameCenter.setLockCameraUI(!GameCenter.isLockCameraUI);
    // Read again after the change, so the tip names the new state.
    services.floatTip(lang(GameCenter.isLockCameraUI ? 'fightCameraLocked' : 'fightCameraFree'));
  }
}
