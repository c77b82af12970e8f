import { loc, num, table } from '../table';

/** The levels of the twelve stars. */
export const q_starzone = table('q_starzone', { q_id: num, q_name: loc });

export class TwelveStarProtoManger {
  static readonly Instance = new TwelveStarProtoManger();
  readonly get_q_star_zone = q_starzone.find;
}
