import {
  areAllies,
  Camp,
  canFightCastle,
  canFightTarget,
  type Monster,
  PointType,
} from '../../../../data/config/battleRoyale/rules';
import { millisecondToTimeStr } from '../../../../framework/utils/times';
import { BRCastleViewBean, BRMineViewBean } from '../../../../protocol/battleRoyale';
import { BattleRoyaleUtils, type FightTarget } from '../battleRoyaleUtils';
import { MapUtils, royaleData } from '../map/mapUtils';
import type { ViewOf } from '../map/views';

/**
 * What a troop may be sent to, as the map tells of it now. It may have another record by then than the dialog was opened
 * with, so dialogs make this anew when they draw, and when they act.
 */
export class BattleRoyaleFightTarget<Bean extends FightTarget = FightTarget> {
  readonly kind: number;
  readonly id: bigint;
  readonly bean: Bean;
  /** A mine is always there, also one that the server hasn't described. */
  readonly hasGone: boolean;

  constructor(known: Bean) {
    let held: FightTarget | undefined;
    if (known instanceof BRCastleViewBean) {
      [this.kind, this.id] = [PointType.castle, known.castleId];
      held = MapUtils.getCastleBean(this.id);
    } else if (known instanceof BRMineViewBean) {
      [this.kind, this.id] = [PointType.mine, known.mineId];
      held = MapUtils.getMineBean(this.id) ?? known;
    } else {
      [this.kind, this.id] = [PointType.rogue, known.rogueId];
      held = MapUtils.getRogueBean(this.id);
    }
    this.bean = (held as Bean | undefined) ?? known;
    this.hasGone = !held;
  }

  get castle(): BRCastleViewBean | undefined {
    return this.bean instanceof BRCastleViewBean ? this.bean : undefined;
  }

  /** 0 for a castle. */
  get modelId(): number {
    return this.bean instanceof BRCastleViewBean ? 0 : this.bean.mId;
  }

  get name(): string {
    return BattleRoyaleUtils.getCampName(this.kind, this.modelId);
  }

  /** Those of a castle are never shown. */
  get defenders(): Monster[] {
    return this.castle ? [] : BattleRoyaleUtils.getMonsters(this.modelId, this.kind);
  }

  get isOwnCastle(): boolean {
    return !!this.castle && this.id !== 0n && MapUtils.isMyCastleId(this.id);
  }

  /** Whether it is a castle whose first guild is the player's. */
  get isAlly(): boolean {
    return areAllies(this.castle?.guildFacade[0]?.guildId ?? 0n, MapUtils.getMyGuildId());
  }

  /** Whether another of the player's troops is bound for it. Castles of his own side take any number. */
  get isSameTarget(): boolean {
    if (this.isOwnCastle || areAllies(this.castle?.guildId ?? 0n, MapUtils.getMyGuildId())) return false;
    return this.id !== 0n && royaleData().myCastle.isFightSameTarget(this.id);
  }

  /** What the player is told if none of his troops gets so far: a castle may move away while he chooses one. */
  get outOfReach(): string | undefined {
    const reaches = this.castle ? canFightCastle : canFightTarget;
    if (reaches(royaleData().myCastle.pos, this.bean.point)) return undefined;
    return this.isAlly ? '205224' : '205216';
  }

  get isFriendsMine(): boolean {
    const occupier =
      this.bean instanceof BRMineViewBean ? MapUtils.getCastleBean(this.bean.castleId) : undefined;
    return areAllies(occupier?.guildId ?? 0n, MapUtils.getMyGuildId());
  }

  get marchTimeText(): string {
    const { myCastle } = royaleData();
    const [from, to] = [myCastle.getMapMyCastle()?.point, this.bean.point];
    if (!from) return '';
    return millisecondToTimeStr(
      BattleRoyaleUtils.marchDuration(from.x, from.y, to.x, to.y, myCastle.getMarchingBuffAdd()),
    );
  }

  showBadge(badge: ViewOf<'CampItem'>): void {
    const camp = this.castle ? royaleData().getCityType(this.id) : Camp.none;
    BattleRoyaleUtils.setCampItem(badge, this.kind, '', this.modelId, camp, this.modelId);
  }
}
