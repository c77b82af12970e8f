import { icon, thing } from '../icons';
import type { PictureRule } from '../pictureRule';
import { pageScene, shelf } from '../scenes';

export const pictures: readonly PictureRule[] = [
  [
    /welfare_\w+/,
    (name, seed) => icon(thing(/welfare_([a-z]+)/.exec(name)![1] as Parameters<typeof thing>[0], seed)),
  ],
  [/hd_mrkz_pic/, () => shelf(['apple', 'potion', 'coins'])],
  [/hd_zmfl_pic/, () => shelf(['gift', 'sun', 'coins'])],
  [/hd_zyzh_bg/, () => shelf(['hourglass', 'coins', 'scroll'])],
  [/hd_mzyclb_pic/, () => shelf(['gift', 'coins', 'scroll'])],
  [/hd_zzzsk_pic3/, (_, seed) => pageScene(seed, 692, 920)],
];
