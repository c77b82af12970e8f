import { device } from '../../platform/device';
import { guarded } from '../../platform/report';

/** Values that the host page and the native shell put into the page before the client starts. */
interface PageValues {
  gameCtx?: Partial<Record<string, unknown>>;
  ruSubChannel?: string;
  inviteCode?: string;
  subscribeTmplIds?: { msgId: string; tmplId: string }[];
  ttLoginInfo?: { uid: string; anonymousId: string; isBinding: boolean };
  /** `recState`: 0 idle, 1 recording; `duration` in milliseconds. */
  ttVideoInfo?: { recState: number; duration: number; videoPath: string };
  antiAddictionInfo?: { rechargeMonth: number };
  launchDevicePlatform?: string;
  loginExtraData?: Record<string, unknown>;
  jqsign?: (params: object) => unknown;
}

const page = globalThis as PageValues;

/** Reads what the page holds; callers write only `loginExtraData`. */
export class GameCtx {
  static get ctx(): Partial<Record<string, unknown>> {
    return page.gameCtx ?? {};
  }

  /** The shop through which a Russian player came, for its own prices. */
  static get ruSubChannel(): string {
    return String(GameCtx.ctx.ruSubChannel || page.ruSubChannel || '');
  }

  static get inviteCode(): string {
    return String(GameCtx.ctx.inviteCode || page.inviteCode || '');
  }

  static get subscribeTmplIds() {
    return page.subscribeTmplIds;
  }

  static get ttLoginInfo() {
    return page.ttLoginInfo;
  }

  static get ttVideoInfo() {
    return page.ttVideoInfo;
  }

  /** Callers add every payment to its `rechargeMonth`. */
  static get antiAddictionInfo() {
    return page.antiAddictionInfo;
  }

  static get devicePlatform(): string {
    if (page.launchDevicePlatform) return page.launchDevicePlatform;
    if (device.onAndroid) return 'android';
    return device.onIOS ? 'ios' : 'pc';
  }

  static get loginExtraData() {
    return page.loginExtraData;
  }
  static set loginExtraData(data: Record<string, unknown> | undefined) {
    page.loginExtraData = data;
  }

  /** Signs a request when the page offers to: adds the field `jqsign`. A page that fails leaves it unsigned. */
  static jqsign(params: Record<string, unknown>): void {
    guarded('signature of the page', () => {
      if (typeof page.jqsign === 'function') params.jqsign = page.jqsign(params);
    });
  }
}
