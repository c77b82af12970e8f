/*
 * Settles the format twice on a phone that reads ETC1 and ASTC, and expects ASTC both times. The
 * probes remember their answers in the module, so an earlier test here would change the count.
 */
import { expect, test, vi } from 'vitest';
import { givenCfg } from '../../test/given';
import { cfg } from '../framework/cfg';
import { device } from '../platform/device';
import { graphics } from '../platform/graphics';
import { settleTextureFormat } from './artVersion';

test('a phone without a setting takes the best packing that it reads, and is asked once for each', () => {
  const asked = vi.spyOn(graphics, 'extensions');
  asked.mockReturnValue(['WEBGL_compressed_texture_etc1', 'WEBGL_compressed_texture_astc']);
  Object.assign(device, { agent: 'iPhone', platform: 'iPhone' });
  for (let start = 0; start < 2; start++) {
    givenCfg({ language: 'en' });
    settleTextureFormat();
    expect(cfg.d3PlatForm).toBe('astc');
  }
  // Two probes ask at the first start; the second start asks nothing.
  expect(asked).toHaveBeenCalledTimes(2);
});
