/*
 * Tells which texture compressions the device can read, by looking for WebGL extension names; each
 * exported check asks at its first call and then repeats its answer.
 */
import { H5Console } from '../framework/h5Console';
import { graphics } from '../platform/graphics';

/** Asks the device once and remembers. */
function probe(kind: string, ...names: string[]) {
  let answer: boolean | undefined;
  return () => {
    // Only undefined means "not asked yet", so a false is remembered too.
    if (answer === undefined) {
      const known = graphics.extensions();
      answer = names.some(name => known.includes(name));
      H5Console.log(`确认此设备是否支持${kind}压缩:${answer}`);
    }
    return answer;
  };
}

export const isSupportETC1 = probe('ETC1', 'WEBGL_compressed_texture_etc1');
/**
 * Either name is enough.
 */
export const isSupportPVRTC = probe(
  'PVRTC',
  'WEBGL_compressed_texture_pvrtc',
  'WEBKIT_WEBGL_compressed_texture_pvrtc',
);
export const isSupportASTC = probe('ASTC', 'WEBGL_compressed_texture_astc');
