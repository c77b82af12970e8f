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

/** Whether a castle's first guild is the player's. */
export const isAllyCastle = ({ guildFacade }: BRCastleViewBean): boolean =>
  areAllies(guildFacade[0]?.guildId ?? 0n, MapUtils.getMyGuildId());

/** What the map tells of a target now: after a lost connection it has new records. A mine is always there. */
export function heldNow<Target extends FightTarget>(bean: Target): Target | undefined {
  const { id, kind } = new BattleRoyaleFightTarget(bean);
  const held = MapUtils.getCastleBean(id) ?? MapUtils.getRogueBean(id) ?? MapUtils.getMineBean(id);
  return (held as Target | undefined) ?? (kind === PointType.mine ? bean : undefined);
}

/** What a troop may be sent to, as the dialogs see it. */
export class BattleRoyaleFightTarget {
  readonly kind: number;
  readonly id: bigint;
  /** 0 for a castle. */
  readonly modelId: number = 0;
  readonly castle?: BRCastleViewBean;

  constructor(readonly bean: FightTarget) {
    if (bean instanceof BRCastleViewBean) {
      [this.kind, this.id, this.castle] = [PointType.castle, bean.castleId, bean];
      return;
    }
    [this.kind, this.id] =
      bean instanceof BRMineViewBean ? [PointType.mine, bean.mineId] : [PointType.rogue, bean.rogueId];
    this.modelId = bean.mId;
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

  get isAlly(): boolean {
    return !!this.castle && isAllyCastle(this.castle);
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
