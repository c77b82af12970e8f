import type { Sprite3D } from '../../engine_ext/scene/sprite3D';
import { tween } from '../../platform/tween';
import { AvatarRenderer3D } from '../object/avatarRenderer3D';
import { skinEffectIds } from '../object/skinModule';
import type { Point3 } from './stageCamera';
import { UI3DPlayer } from './ui3DPlayer';
import type { UI3DScene } from './ui3DScene';

const FADE_TIME = 700;

/** How a model is shown. What is not given is plain. */
export interface Look {
  model: string;
  at: Point3;
  scale?: number;
  /** Degrees about the upright axis. */
  angle?: number;
  /** Transparent until the model has loaded, then it fades in. */
  fades?: boolean;
  /** At the moment at which it has loaded, for whoever fades it in by himself. */
  alpha?: number;
  /** "effect,effect" */
  skinEffects?: string;
  /** Keeps its pace when fights run faster or slower. */
  ownPace?: boolean;
  onLoaded?: () => void;
}

/** An empty model in a scene. Keep it before it is dressed: that may show it at once, and whoever waits may clear it. */
export function enterScene(scene: UI3DScene | Sprite3D): UI3DPlayer {
  const player = new UI3DPlayer();
  if ('addChild' in scene) {
    scene.showsModels();
    scene.addChild(player.getGameObject());
  } else scene.add(player.getGameObject());
  return player;
}

export function dressModel(player: UI3DPlayer, look: Look): void {
  const { model, at, scale = 1, angle = 0, fades = false, skinEffects, ownPace = false, onLoaded } = look;
  const renderer = new AvatarRenderer3D(player, player);
  renderer.useGameSpeed = !ownPace;
  player.setAvatarRenderer(renderer);
  player.setInitAlpha(look.alpha ?? (fades ? 0 : 1));
  player.setScale(scale);
  player.setPosition(at.x, at.y, at.z);
  player.setAngle(angle);
  player.getSkinModule().setSkinEffect(skinEffectIds(skinEffects));
  player.playAction('idle');
  player.once('EventLoad3Over', () => {
    if (fades) _delayToSetPlayerAlpha(player);
    onLoaded?.();
  });
  player.dressCloth(model);
}

/** Plays an action once; then the model goes back to standing, or does what is given. */
export function playOnce(
  model: UI3DPlayer,
  action: string,
  onEnd = () => _resetGodModelStatusPantheon(model),
): void {
  model.playAction(action, onEnd);
}

export function _resetGodModelStatusPantheon(model: UI3DPlayer): void {
  model.setAnimationCrossFade(true);
  model.playAction('idle');
}

function _delayToSetPlayerAlpha(model: UI3DPlayer): void {
  const shown = { alpha: 0 };
  const changeAlpha = () => {
    if (!model.isDeleted) model.setAlpha(shown.alpha);
  };
  tween(shown, { alpha: 1 }, FADE_TIME, { update: changeAlpha });
}
