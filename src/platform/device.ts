const { navigator } = globalThis;

/** What the client runs on, as the browser tells it. Tests set the first three. */
export const device = {
  agent: navigator?.userAgent ?? '',
  /** "Win32", "MacIntel", "iPhone" and so on. */
  platform: navigator?.platform ?? '',
  touchPoints: navigator?.maxTouchPoints ?? 0,

  get onAndroid(): boolean {
    return /android/i.test(device.agent);
  },
  /** Newer ones pass for a desktop, but no desktop of theirs has a touch screen. */
  get onIPad(): boolean {
    return /ipad/i.test(device.agent) || (device.platform === 'MacIntel' && device.touchPoints > 1);
  },
  get onIOS(): boolean {
    return /iphone|ipod/i.test(device.agent) || device.onIPad;
  },
  get onMobile(): boolean {
    return device.onAndroid || device.onIOS || /mobile/i.test(device.agent);
  },
};
