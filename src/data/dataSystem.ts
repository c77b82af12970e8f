import type { ActivityDetailInfo } from '../protocol/activities';
import type { GuildSimpleInfo } from '../protocol/guild';
import type { ItemInfo, ValueItemInfo } from '../protocol/itemRecords';
import type { PersonalNoticeMsg } from '../protocol/notice';

/** What tables, texts and utilities ask of the player's data. Before the login has brought it, records are absent. */
export interface DataSystem {
  getNode(id: number): unknown;

  readonly CharactorInfo?: {
    personId: bigint;
    name: string;
    level: number;
    vipLv: number;
    job: number;
    sex: number;
    guanzhiLv: number;
    titleId: number;
    gold: number | bigint;
    diamond: number | bigint;
    exp: bigint;
    guild: bigint;
    guildName: string;
  };
  readonly CharactorAllInfo?: {
    personId: bigint;
    name: string;
    level: number;
    wraithStone: number;
    honour: number;
    exploit: number;
    abyssHeart: number;
    contribution: number;
    godheadDebris: number;
    crystal: bigint;
    elementalCrystal: number;
    treasureScores: number;
    seal: number;
    godhood: number;
    force: number;
    /** Seconds. */
    createtime: number;
    totalFightPower: bigint;
  };
  readonly SetInfoData?: { job: number; sex: number };
  readonly CharactorNode: { getItemCount(itemId: number): number | bigint | undefined };
  readonly BagPack?: readonly ItemInfo[];
  readonly bagValueItems?: readonly ValueItemInfo[];
  getExpeditonData(): { nStageId: number } | undefined;

  readonly FuncOpenData: {
    funcHasOpen(functionId: number): boolean;
    readonly isZRShield: boolean;
    readonly zandroShieldIds: readonly number[];
  };
  /** What a minor may spend: at once, and in a month. */
  readonly authNode: {
    readonly hasAuthed: boolean;
    readonly mAge: number;
    readonly adultAge: number;
    readonly rechargeLimit16: readonly [once: number, month: number];
    readonly rechargeLimit18: readonly [once: number, month: number];
    readonly rechargeMonth: number;
  };
  readonly RPData: { hasRP(functionId: number): boolean };
  readonly refreshGiftWeekNode: { readonly isNoviceGift: boolean };

  // currencies that feature nodes keep
  readonly GuildData: { readonly mGuildData?: { simpleInfo?: GuildSimpleInfo } };
  readonly PlayerNewActiveLevelDataNode: { getData(): number };
  readonly SociData: { readonly m_fpPoint: bigint };
  readonly DevilNode: { readonly devilCoin: number };
  readonly AbyssNode: { readonly TorchCnt: number };
  readonly SacrificeData: { getData(): { readonly getSacrificeNum: number } };
  readonly InnerActivity: {
    getData(): { readonly getSpurt: number; readonly getBounty: number; readonly getPassion: number };
  };
  readonly crossArenaNode: { readonly Score: number };
  readonly ActivityNode: {
    readonly ServerTargetTaskMergeId?: bigint;
    GetActivityInfoByID(activityId: bigint): ActivityDetailInfo | undefined;
  };
}

/** The node that shows prompts, registered under number 1. */
export interface NotifyDataNode {
  PersonalNotice(notice: PersonalNoticeMsg): void;
}
