import { cfg, isOn } from '../framework/cfg';
import { H5Console } from '../framework/h5Console';
import { device } from '../platform/device';
import { isSupportASTC, isSupportETC1, isSupportPVRTC } from './textureFormats';

/** Texture formats of 3D art: how the names of their lists of versions begin, and where their files lie. */
const FORMATS: Readonly<Record<string, { list: string; folder: string }>> = {
  web: { list: '', folder: 'd' },
  etc1: { list: 'android_', folder: 'da' },
  pvrtc: { list: 'ios_', folder: 'di' },
  astc: { list: 'astc_', folder: 'dastc' },
};
const DESKTOPS = ['Win32', 'MacIntel'];

const format = () => FORMATS[cfg.d3PlatForm ?? ''] ?? FORMATS.web;

/** The folder of 3D art below "res/". */
export const artFolder = (): string => format().folder;

/**
 * Settles the texture format: the one that the settings name, or the best that the device can read. Gives whether the
 * server must still say that it has such art.
 */
export function settleTextureFormat(): boolean {
  const given = cfg.d3PlatForm ?? '';
  if (Object.hasOwn(FORMATS, given)) {
    H5Console.log(`3DResource Type ${given}`);
    return false;
  }
  H5Console.log('已经过时的cfg.d3PlatForm设置，转为采用自动判断');
  const best = formatOfDevice();
  // Some desktop browsers pass for a phone.
  cfg.d3PlatForm = DESKTOPS.includes(device.platform) ? 'web' : best;
  return cfg.d3PlatForm !== 'web';
}

function formatOfDevice(): string {
  const [format, system] = device.onAndroid
    ? ['etc1', 'android']
    : device.onIOS
      ? [formatOfIOS(), 'ios']
      : ['web', 'H5'];
  H5Console.log(`3DResource Type ${system} ${format.toUpperCase()}`);
  return format;
}

function formatOfIOS(): string {
  if (isSupportPVRTC()) return 'pvrtc';
  if (isSupportASTC()) return 'astc';
  return isSupportETC1() ? 'etc1' : 'web';
}

/** Which set of art files the client uses: by language, texture format and number. */
export function artVersion(): string {
  const { language, resVersion } = cfg;
  return (language && language !== 'cn' ? `${language}_` : '') + format().list + (resVersion ?? '');
}

/** Everybody appends to these addresses, whether the settings end them with "/" or not. Empty ones stay empty. */
export function settleAddresses(): void {
  const asFolder = (address: string) => address.replace(/([^/])\/*$/, '$1/');
  cfg.resCdn &&= asFolder(cfg.resCdn);
  cfg.spareResCdns = Array.isArray(cfg.spareResCdns) ? cfg.spareResCdns.map(asFolder) : undefined;
}

export function manifestAddress(): string {
  const cdn = cfg.spareResCdns?.[0] ?? cfg.resCdn;
  if (!cdn) return 'version.json';
  return `${cdn}version/${artVersion()}${isOn(cfg.manifestEncrypt) ? '.bin' : '.json'}`;
}
