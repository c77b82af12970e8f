import { OwnChoices } from '../../../core/orders/ownChoices';
import { services } from '../../../framework/services';
import { clock } from '../../../platform/clock';
import type * as wire from '../../../protocol/sacrifice';
import { DESKS, SacrificeProtoMgr } from '../../config/holyLand/sacrificeProtoMgr';

/** How a kind stands in the list of all kinds. */
export const GodState = { unknown: 0, reached: 1, offered: 2 } as const;

const protos = SacrificeProtoMgr.Instance;

/**
 * The altar as the server has told it. Of its counters, `count` is the enchantings that are used up and come back with
 * time, `goldCount` those used of the `buyCnt` bought ones, and `helpCount` the helps that are left.
 */
export class SacrificeInfo {
  static readonly UPDATE_ENCHANTING_CD = 'UPDATE_ENCHANTING_CD';
  static readonly OPEN_SACRIFICE_SPEEDUP_DLG = 'OPEN_SACRIFICE_SPEEDUP_DLG';

  info: wire.ResSacrificeInfoMsg | undefined;
  players: wire.SacrificePlayerBean[] = [];
  log: wire.ResSacrificeLogMsg | undefined;
  otherPlayer: wire.SacrificePlayerBean | undefined;
  /** Whether the god on a desk is being set on the altar, or taken back. */
  readonly moves = new OwnChoices<number, boolean>();
  /** The desks whose gods are changing: an order for one of them would mean another god. */
  readonly changes = new OwnChoices<number, true>();
  /** The god of the last sale. */
  soldGod: wire.SacrificeGodBean | undefined;
  /** The kind that the last purchase or merge reached for the first time. */
  newKind: number | undefined;
  /** Until this time of the clock the altar rests from an enchanting or a help. */
  lockedUntil = 0;

  get sacrificeAllGods(): wire.SacrificeGodBean[] {
    return this.info?.gods ?? [];
  }

  get sacrificeGoGods(): wire.SacrificeGodBean[] {
    return this.sacrificeAllGods.filter(god => god.go === 1);
  }

  /** The kinds of those on the altar. */
  get sacrificeGods(): number[] {
    return this.sacrificeGoGods.map(god => god.modelId);
  }

  getGodByPos(pos: number): wire.SacrificeGodBean | undefined {
    return this.sacrificeAllGods.find(god => god.pos === pos);
  }

  /** As the player sees it: a tap means what is on the screen. */
  isGo(pos: number): boolean {
    return this.getGodByPos(pos)?.go === 1;
  }

  /** With those who are on their way. */
  getSacrificeCount(): number {
    return this.sacrificeAllGods.filter(({ pos }) => this.moves.get(pos) ?? this.isGo(pos)).length;
  }

  isFullSacrificeGods(): boolean {
    return this.sacrificeAllGods.length >= DESKS;
  }

  getMaxScarcificeGodLv(): number {
    return this.info?.maxModelId ?? 0;
  }

  getGodState(id: number): number {
    const best = this.getMaxScarcificeGodLv();
    if (id === protos.getBestProfitCfg(best)?.q_id) return GodState.offered;
    return id <= best ? GodState.reached : GodState.unknown;
  }

  getSacrificeNum(): number {
    return this.info?.spiritNum ?? 0;
  }

  getCanGetCount(): number {
    if (!this.info) return 0;
    const { count, buyCnt, goldCount } = this.info;
    return Math.max((protos.mainCfg?.q_sacrifice_times ?? 0) - count + buyCnt - goldCount, 0);
  }

  getEnchantingCd(): number {
    return Math.max(Math.ceil((this.lockedUntil - clock.now) / 1000), 0);
  }

  setOtherPlayer(player: wire.SacrificePlayerBean): void {
    this.otherPlayer = player;
  }

  /** Once for each altar, and only one that waits for an enchanting to come back. */
  canHelpPlayer({ count, playerIds }: wire.SacrificePlayerBean): boolean {
    return (
      this.hasCanHelpCount() && count > 0 && !playerIds.includes(services.data.CharactorAllInfo.personId)
    );
  }

  hasCanHelpCount(): boolean {
    return this.getCanHelpCount() > 0;
  }

  getCanHelpCount(): number {
    return this.info?.helpCount ?? 0;
  }
}
