import { SevenDayActivityKeys } from '../../core/functionIds';
import { services } from '../../framework/services';
import type { Signal, SignalBase } from '../../framework/signal';
import type { ActivityDetailInfo } from '../../protocol/activities';
import type { ResEndPanelBaseMsg } from '../../protocol/zoneFight';

/** What the frame of all screens asks of features' data. */
interface Asked {
  gvgMatch: {
    readonly canEnter: boolean;
    readonly lastSeasonCleared: boolean;
    getData(): { errCode: number } | null | undefined;
    startTimer(): void;
    stopTimer(): void;
  };
  topArena: { readonly hasMatchStarted: boolean };
  ExpeditonNode: { readonly inSweeping: boolean };
  GiftPackNode: { readonly hasNewGift: boolean };
  ActivityNode: {
    /** The running activity that gives an item; 0 for none. */
    getWayActivityID(itemId: number): bigint | null | undefined;
    getActivityIdByType(type: string): bigint | null | undefined;
    readonly ServerTargetTask?: { readonly moneyType: number } | null;
    ReqActivityInfo(id: bigint, done: (info: ActivityDetailInfo) => void): void;
  };
  DevilNode: { readonly getDevilEndPanelBaseMsg: ResEndPanelBaseMsg | null };
  AbyssNode: {
    readonly self: unknown;
    readonly target: unknown;
    inSubZone: boolean;
    curZoneId: number;
    readonly onlyAbyss: boolean;
    dispatch(): void;
  };
  BossNode: { readonly worldBossCount: number };
  ShopNode: { readonly CurrentShopId: number };
  MailNode: { m_type: number; readonly updateNotify: Signal };
  CharactorInfo: { readonly guild: bigint | number };
}

/** The player's data, as far as it is there: nodes come with the login. */
export function askedData(): Partial<Asked> {
  return 'data' in services ? (services.data as unknown as Partial<Asked>) : {};
}

/** A change signal of the player's data, by the name under which the data system offers it. */
export function signalOf(name: string): SignalBase<unknown[]> | undefined {
  return (askedData() as Record<string, SignalBase<unknown[]> | undefined>)[name];
}

export function hasGuild(): boolean {
  return !!Number(askedData().CharactorInfo?.guild ?? 0);
}

/** The function of the seven-day activity that runs, -1 for none. */
export function InnerOpenFuncId(): number {
  const { FuncOpenData } = services.data;
  return SevenDayActivityKeys.find(key => FuncOpenData.funcHasOpen(key)) ?? -1;
}
