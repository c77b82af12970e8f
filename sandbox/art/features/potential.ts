import { talentSkills } from '../../content/potential';
import { glow, line, picture } from '../draw';
import { icon, medal, qualities, thing } from '../icons';
import type { PictureRule } from '../pictureRule';
import { sky, stars } from '../scenery';

/** A night sky in which the three slots form a constellation. */
const constellation = () =>
  picture(
    660,
    360,
    sky(660, 360, '#161040', '#47308c') +
      glow(330, 200, 260, '#6f8cff', 0.3) +
      stars(660, 360, 80, 7) +
      line('M330 77L145 203H515Z', '#ffd97a', 3, 0.45),
  );

/** The left half of the ring that shows how full a slot is. */
const halfRing = () => picture(65, 130, line('M65 6A59 59 0 0 0 65 124', '#6fe6ff', 10));

export const pictures: readonly PictureRule[] = [
  ...talentSkills.map(
    ({ id, icon: name, isRare }): PictureRule => [
      new RegExp(`^icon/talent/${id}\\.`),
      (_, seed) => icon(medal(thing(name, seed), qualities[isRare ? 5 : 3])),
    ],
  ),
  [/^icon\/talent\/0\./, (_, seed) => icon(medal(thing('crystal', seed), qualities[4]))],
  [/tf_bg\./, constellation],
  [/tf_arc\./, halfRing],
  [/tf_tab_charge/, (_, seed) => icon(thing('flame-blue', seed))],
  [/tf_tab_skill/, (_, seed) => icon(thing('book', seed))],
];
