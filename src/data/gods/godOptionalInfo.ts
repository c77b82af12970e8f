import type { q_god_item } from '../config/itemTables';
import type { Row } from '../config/table';

/** A god as a choose-a-god gift offers it. */
export class GodOptionalInfo {
  readonly level = 1;
  readonly breach = 0;
  readonly star: number;
  readonly fireLv: number;

  constructor(
    readonly modelId: number,
    gift: Row<typeof q_god_item>,
  ) {
    this.star = gift.q_init_star;
    this.fireLv = gift.q_init_godfire;
  }
}
