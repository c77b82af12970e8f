/*
 * Collects the numbers that a dragon brings into a fight. An own dragon's bean has its attributes
 * looked up by id, while a zone bean carries them along; both end in one private loader, which
 * copies them over and doesn't touch the main skill level.
 */
import { getFightKey } from '../../d3/core/dragonFightKey';
import { getMyDragonAllAttr } from '../../data/nodes/holyLand/dragonUtils';
import { SglAttributeInfo } from '../../data/nodes/player/sglAttributeInfo';
import type { DragonBean } from '../../protocol/dragons';
import type { SglZoneDragonBean } from '../../protocol/zoneRecords';

const SHADOW_SCALES: Readonly<Record<number, number>> = { 1: 0.3, 2: 0.5, 3: 0.5 };

/** What a dragon fights with. */
export class DragonFightParam {
  static readonly getFightKey = getFightKey;

  dragonID = 0;
  stars = 1;
  attack = 0;
  hpMax = 0;
  fightPower = 0;
  /** 0 for a dragon that has no main skill. */
  mainSkillLevel = 0;

  loadFromDragonBean(dragon: DragonBean): this {
    return this.load(dragon, getMyDragonAllAttr(dragon.dragonId));
  }

  loadFromSglZoneDragonBean(dragon: SglZoneDragonBean): this {
    return this.load(dragon, new SglAttributeInfo(dragon.dragonAttributes));
  }

  getFightKey(): number {
    return getFightKey(this.dragonID, this.stars);
  }

  getShadowScale(): number {
    // Only 1 to 3 stars have an entry: 1 star gives 0.3, while 4 stars fall through to full size,
    // 1.
    return SHADOW_SCALES[this.stars] ?? 1;
  }

  private load(
    { dragonId, stars }: DragonBean | SglZoneDragonBean,
    { attack, maxHp, fightPower }: SglAttributeInfo,
  ) {
    return Object.assign(this, { dragonID: dragonId, stars, attack, hpMax: maxHp, fightPower });
  }
}
