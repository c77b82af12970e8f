/*
 * Gives two kinds of package component their own behaviour, set up by JSON in their custom data.
 * Both read that data one frame after they are built. The dialog frame only sets the alpha of its
 * background, while `MyMovieClip` remembers which film it stands for, has its resources loaded and
 * then points its loader `m_n0` at it. `registerKitExtensions` ties the classes to their component
 * names.
 */
import { LoadingManager } from '../../../core/loadingManager';
import { parseJson } from '../../../framework/utils/text';
import { clock } from '../../../platform/clock';
import { registerClass } from '../../../platform/kit/build';
import { Component } from '../../../platform/kit/component';
import type { Loader } from '../../../platform/kit/loader';
import type { MovieClip } from '../../../platform/kit/movieClip';

/** The frame of dialogs. Its custom data may fade its background: {"alpha": 0.5}. */
export class DialogDiComExt extends Component {
  override onBuilt(): void {
    clock.frameOnce(1, this, () => {
      const { alpha } = (parseJson(this.customData) ?? {}) as { alpha?: number };
      const back = this.child('bg');
      // The type check lets an alpha of 0 through, while missing or unreadable values leave the
      // background as it was built.
      if (back && typeof alpha === 'number') back.alpha = alpha;
    });
  }
}

interface Clip {
  pkgName?: string;
  atlasName?: string | string[];
  clipName?: string;
  /** Milliseconds before it is loaded. */
  delay?: number;
}

/** Stands in for a film of another package, which is loaded when it is to be seen. */
export class MyMovieClip extends Component {
  /**
   * Only declared, so that no class field is created here that could overwrite a part assigned
   * while the base class was being set up.
   */
  declare readonly m_n0: Loader | undefined;
  pkgName = '';
  atlasName: string | readonly string[] = '';
  clipName = '';

  override onBuilt(): void {
    this.on('onStage', () => this.onDisplay());
    clock.frameOnce(1, this, () => {
      const { pkgName, atlasName, clipName, delay } = (parseJson(this.customData) ?? {}) as Clip;
      // All three names are needed; with one missing, the clip waits for a call from code.
      if (!pkgName || !atlasName || !clipName) return;
      // A delay of 0 is not the same as none: it still goes through the clock.
      if (delay === undefined) this.LoadMovieClip(pkgName, atlasName, clipName);
      else this.delayLoadMovieClip(pkgName, atlasName, clipName, delay);
    });
  }

  get content(): MovieClip | undefined {
    return this.m_n0?.content;
  }
  get path(): string {
    return `ui://${this.pkgName}/${this.clipName}`;
  }
  get isActivity(): boolean {
    return !!this.parent && !!this.m_n0;
  }

  LoadMovieClip(pkgName: string, atlasName: string | readonly string[], clipName: string): void {
    // The names are stored even if the clip has no parent yet; `onDisplay` then loads it when it
    // comes on stage.
    Object.assign(this, { pkgName, atlasName, clipName });
    if (this.isActivity) this.load();
  }

  delayLoadMovieClip(pkgName: string, atlas: string | readonly string[], clip: string, delay = 1000): void {
    clock.once(delay, this, () => this.LoadMovieClip(pkgName, atlas, clip));
  }

  onDisplay(): void {
    if (this.clipName) this.load();
  }

  private load(): void {
    // Coming on stage again with the same film needs no second load.
    if (this.m_n0?.url === this.path) return;
    LoadingManager.Instance.loadFuiAnimRes(this.pkgName, this.atlasName, this.onLoaded, this);
  }

  onLoaded(): void {
    // Loading takes time, and the clip may have lost its parent meanwhile. The path is built now,
    // so names set during the load are the ones used.
    if (this.isActivity) this.m_n0!.url = this.path;
  }

  setPlaySettings(start?: number, end = -1, times = 1, endAt = -1, ended?: () => void): void {
    // Without content, settings are dropped rather than kept for later, so call this once the film
    // is there.
    this.content?.setPlaySettings(start, end, times, endAt, ended);
  }
  get playing(): boolean {
    return this.content?.playing ?? false;
  }
  set playing(value: boolean) {
    if (this.content) this.content.playing = value;
  }
}

export function registerKitExtensions(): void {
  registerClass('AppPreload/DialogDiCom', DialogDiComExt);
  registerClass('Z_effec_pkg/MyMovieClip', MyMovieClip);
}
