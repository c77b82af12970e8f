import { cfg, isOn } from '../framework/cfg';
import { H5Console } from '../framework/h5Console';
import { device } from '../platform/device';
import { isSupportASTC, isSupportETC1, isSupportPVRTC } from './textureFormats';

/** Texture formats of 3D art, and what the versions of their files are called. */
const FORMATS: Readonly<Record<string, string>> = {
  web: '',
  etc1: 'android_',
  pvrtc: 'ios_',
  astc: 'astc_',
};
const DESKTOPS = ['Win32', 'MacIntel'];

/** Settles the texture format: the one that the settings name, or the best that the device can read. */
export function settleTextureFormat(): void {
  const given = cfg.d3PlatForm ?? '';
  if (Object.hasOwn(FORMATS, given)) {
    H5Console.log(`3DResource Type ${given}`);
    return;
  }
  H5Console.log('已经过时的cfg.d3PlatForm设置，转为采用自动判断');
  const format = formatOfDevice();
  // Some desktop browsers pass for a phone.
  cfg.d3PlatForm = DESKTOPS.includes(device.platform) ? 'web' : format;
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
  const { language, d3PlatForm = '', resVersion } = cfg;
  return (
    (language && language !== 'cn' ? `${language}_` : '') + (FORMATS[d3PlatForm] ?? '') + (resVersion ?? '')
  );
}

/** Everybody appends to these addresses, whether the settings end them with "/" or not. Empty ones stay empty. */
export function settleAddresses(): void {
  const asFolder = (address: string) => address.replace(/([^/])\/*$/, '$1/');
  cfg.resCdn &&= asFolder(cfg.resCdn);
  cfg.spareResCdns = cfg.spareResCdns?.map(asFolder);
}

export function manifestAddress(): string {
  const cdn = cfg.spareResCdns?.[0] ?? cfg.resCdn;
  if (!cdn) return 'version.json';
  return `${cdn}version/${artVersion()}${isOn(cfg.manifestEncrypt) ? '.bin' : '.json'}`;
}
