import type { MovieClip } from '../../../../platform/kit/movieClip';
import type { Texture } from '../../../../platform/leaves';
import { pictures } from '../../../../platform/pictures';
import { pictureUrl } from '../breakThoughUtils';

/** Each frame is a picture of its own: the name, and its number from 0 on. */
export const Film = {
  hit: { name: 'cf_shouji', frames: 8 },
  bigHit: { name: 'cf_shouji2', frames: 11 },
  growth: { name: 'cf_kuo', frames: 8 },
  dust: { name: 'cf_dust', frames: 6 },
};

/** The clip stays blank until all frames have come. */
export function loadFilm(clip: MovieClip, { name, frames }: (typeof Film)['hit']) {
  const arrived: Texture[] = [];
  let missing = frames;
  for (let i = 0; i < frames; i++)
    pictures.requestFrames(pictureUrl(`${name}_${i}.png`), ([frame]) => {
      arrived[i] = frame;
      if (frame && !--missing && !clip.disposed) clip.frames = arrived;
    });
}
