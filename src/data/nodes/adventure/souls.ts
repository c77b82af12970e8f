import { sum } from '../../../framework/mathUtils';
import type { GodPictorialInfo } from '../../../protocol/godRecords';
import { type FindSoul, type SoulRow, SoulTarget } from '../../config/adventure/soulColumns';
import { CopyAllProtoManager } from '../../config/copyAllProtoManager';
import { q_god } from '../../config/godTables';
import { WHOLE } from '../../config/shares';

export const SOUL_QUALITIES = [2, 3, 5] as const;

export type SoulTroop = readonly (GodPictorialInfo | null | undefined)[];

export function fitsSoul({ modelId }: Pick<GodPictorialInfo, 'modelId'>, soul: SoulRow): boolean {
  const god = q_god.find(modelId);
  switch (soul.q_bufftype) {
    case SoulTarget.element:
      return god?.q_troopId === soul.q_param;
    case SoulTarget.job:
      return god?.q_job === soul.q_param;
    case SoulTarget.model:
      return modelId === soul.q_param;
    default:
      return soul.q_bufftype === SoulTarget.all;
  }
}

export const membersOf = (troop: SoulTroop): GodPictorialInfo[] =>
  troop.flatMap(god => (god?.modelId ? god : []));

/** What the soul cards that are held in one mode do for a troop. Bonuses are fractions of its power. */
export class SoulFigures {
  constructor(
    private readonly find: FindSoul,
    private readonly held: () => readonly number[],
    private readonly zone: () => number,
  ) {}

  /** The power that a card gives to one god. */
  gainOf(god: GodPictorialInfo, id: number): number {
    const soul = this.find(id);
    return soul && fitsSoul(god, soul) ? (this.powerOf(god) * soul.q_powerAdd) / WHOLE : 0;
  }

  bonusOf(troop: SoulTroop, id: number): number {
    const gods = membersOf(troop);
    const total = sum(gods.map(god => this.powerOf(god)));
    return total ? sum(gods.map(god => this.gainOf(god, id))) / total : 0;
  }

  /** Of all cards, or of those of a quality. */
  bonus(troop: SoulTroop, quality?: number): number {
    return sum(this.cards(quality).map(({ q_id }) => this.bonusOf(troop, q_id)));
  }

  /** How many cards of a quality help somebody. */
  count(troop: SoulTroop, quality: number): number {
    return this.cards(quality).filter(soul => membersOf(troop).some(god => fitsSoul(god, soul))).length;
  }

  private cards(quality?: number): SoulRow[] {
    const souls = this.held().flatMap(id => this.find(id) ?? []);
    return souls.filter(soul => quality === undefined || soul.q_buffQuality === quality);
  }

  private powerOf(god: GodPictorialInfo): number {
    return CopyAllProtoManager.Instance.getFightPower(this.zone(), god);
  }
}
