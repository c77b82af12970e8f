/*
 * Turns a devil's id into what windows show of it, and leads the player into the fight. Most
 * lookups fetch the live record from the devil node at each call, then branch on its flag: killers
 * combine their own table with the activity's tier, others use the normal table and perhaps a pool
 * group. The group text built from these feeds both name and health. Entering a fight waits for
 * the player's devils if the id is unknown, and then for the tickets.
 */
import { hasTold } from '../../../core/orders';
import { whenTold } from '../../../core/whenTold';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { H5Console } from '../../../framework/h5Console';
import { services } from '../../../framework/services';
import { GetNumArray, split } from '../../../framework/utils/text';
import { type BefallEntryInfo, ResMyBefallsInfoMsg, ResTicketInfoMsg } from '../../../protocol/devilBefall';
import { monstersOf } from '../copyAllProtoManager';
import { superMonsterConfigToMaxHp } from '../monsterGroups';
import { q_monster_model } from '../monsterTables';
import * as tables from './devilTables';
import { DevilParam } from './devilTables';

const UNKNOWN_DEVIL = 104001;
const ITEM_AWARD = 1;
const KILLER_BACKGROUND = 'shendeng_k4.png';

/**
 * Any flag other than 0 counts, and decides which table `modelId` refers to.
 */
export const isKiller = ({ befallFlag }: BefallEntryInfo): boolean => befallFlag !== 0;

/** The monster that leads the first group of a text "group,level,factor". */
export const leaderOf = (groupText: string | undefined) =>
  q_monster_model.find(monstersOf(firstIn(groupText))[0]);

const firstIn = (text: string | undefined) => GetNumArray(text ?? '')[0] ?? 0;
/**
 * Replaces the group and keeps level and factor: 7 and "3,50,2" give "7,50,2".
 */
const ledBy = (group: number, groupText: string) => [group, ...split(groupText, ',').slice(1)].join(',');
const node = () => services.data.DevilNode;
const devilOf = (befallId: bigint) => node().getDevilBoss(befallId);
/**
 * Levels count from 1 and the list from 0, so level 3 reads index 2. Undefined without activity
 * info or for a level outside the list.
 */
const tierOf = ({ bossLv }: BefallEntryInfo) => node().getActivityInfo()?.befallTLvInfo[bossLv - 1];

/** What the tables say of the devils, and the one way into a fight against one. */
export class DevilComingProtoManager {
  /**
   * Created while the module loads, before `strengthOf` below is initialised, so construction must
   * not use it.
   */
  static readonly Instance = new DevilComingProtoManager();

  /**
   * These lookups are detached from their tables, so `find` must work without its `this`.
   */
  readonly getParam = tables.q_befall_params.find;
  readonly getNormalBoss = tables.q_befall_bosses.find;
  readonly getKillerBoss = tables.q_befall_rank.find;
  readonly getBossByPool = tables.q_befall_bosses_pool.find;
  readonly getBossPreCfg = tables.q_befall_bosses_pool.find;
  readonly getFightProperty = tables.q_fight_property.find;

  /** The caller's own list. */
  get bossPool(): tables.PoolRow[] {
    // Only the list is copied; the rows are still the table's.
    return [...tables.q_befall_bosses_pool.values()];
  }

  // parameters

  number(id: number, missing = 0): number {
    const row = this.getParam(id);
    // `missing` stands in for an absent row only; an empty parameter reads as 0.
    return row ? Number(row.q_param1) : missing;
  }

  readonly getTickMax = () => this.number(DevilParam.mostTickets);
  readonly getTickCost = () => this.number(DevilParam.ticketPrice);
  readonly getTickCostPrice = () => this.number(DevilParam.ticketPriceStep);
  readonly getNormalBossJoinMax = () => this.number(DevilParam.mostMembers);
  readonly getInitFreeHopeCnt = () => this.number(DevilParam.freeWishes);
  readonly getHopeBuyCntPrices = () => GetNumArray(this.getParam(DevilParam.wishPrices)?.q_param1 ?? '');
  readonly getComingBg = () => 'shendeng_jianglin_bg.png';

  // one devil

  getBossGroupInfoStr(devil: BefallEntryInfo | undefined): string | undefined {
    if (!devil) {
      H5Console.warn('devilInfo is null');
      return undefined;
    }
    const row = this.rowOf(devil);
    if (!row) {
      H5Console.error(`modelid [${devil.modelId}] can't find monGroup info str!!!`);
      return undefined;
    }
    // A killer's leading group comes from its activity tier, so without that info the text can't
    // be settled.
    if (isKiller(devil) && !node().getActivityInfo()) {
      H5Console.warn(`devil no activity info, but boss flag is ${devil.befallFlag}`);
      return undefined;
    }
    // A group above 0 replaces the row's leader; with 0, or a tier that isn't listed, the row's
    // text stays as it is.
    const leader = isKiller(devil) ? (tierOf(devil)?.monGroupReplaceMid ?? 0) : devil.poolMid;
    return leader > 0 ? ledBy(leader, row.q_bosses) : row.q_bosses;
  }

  getBossFaceImg(befallId: bigint): string {
    const devil = devilOf(befallId);
    if (!devil) return '';
    if (isKiller(devil)) return this.getOutlook(befallId)?.q_head ?? '';
    return (
      (devil.poolMid > 0 ? this.getBossByPool(devil.poolMid) : this.getNormalBoss(devil.modelId))?.q_pic ?? ''
    );
  }

  getOutlook(befallId: bigint) {
    const devil = devilOf(befallId);
    if (!devil) return undefined;
    const { find } = tables.q_devil_outlook;
    const ofTier = isKiller(devil) ? find(tierOf(devil)?.monGroupReplaceMid) : undefined;
    // Where the tier's group has no outlook, the first group of the devil's own row decides.
    return ofTier ?? find(firstIn(this.rowOf(devil)?.q_bosses));
  }

  /** Each is [type, item, count]. */
  getBossPreviewAward(befallId: bigint): number[][] | undefined {
    const devil = devilOf(befallId);
    if (!devil) return undefined;
    if (!isKiller(devil)) {
      const shown = this.getNormalBoss(devil.modelId)?.q_reward_show;
      // The table leaves out the type, so it is put in front: "5,10;6,1" becomes [1,5,10] and
      // [1,6,1].
      return shown?.split(';').map(entry => [ITEM_AWARD, ...entry.split(',').map(Number)]);
    }
    // Killers show the awards of the last rank range in their tier; an empty list counts as none.
    const awards = tierOf(devil)?.rankeRangeAwards.at(-1)?.awards;
    return awards?.length ? awards.map(({ type, itemMId, num }) => [type, itemMId, num]) : undefined;
  }

  getBossPreName(poolId: number): string {
    // Pool ids are monster groups, so the bare number already works as a group text.
    return leaderOf(String(poolId))?.q_name ?? '';
  }

  getBossName(befallId: bigint): string {
    return leaderOf(this.getBossGroupInfoStr(devilOf(befallId)))?.q_name ?? '';
  }

  /** 0 when it is not known. */
  getBossMaxHP(befallId: bigint): number {
    return superMonsterConfigToMaxHp(this.getBossGroupInfoStr(devilOf(befallId))) ?? 0;
  }

  setupBossLvTitle(befallId: bigint, label: { text: string }): void {
    const devil = devilOf(befallId);
    label.text = devil && isKiller(devil) ? `T${devil.bossLv}` : (strengthOf(devil)?.q_title ?? '');
  }

  getBossImgBG(befallId: bigint): string {
    const devil = devilOf(befallId);
    return devil && isKiller(devil) ? KILLER_BACKGROUND : (strengthOf(devil)?.q_bg ?? '');
  }

  /** One that has just come, or that the last look into the pool has found. */
  isBossNew(befallId: bigint, msLeft: number): boolean {
    const found = devilOf(befallId)?.isNew;
    if (found !== undefined) return found === 1;
    // Without a flag, age is judged by the time left: with a stay of 3600 and 600 as new, it is
    // new above 3000000 ms.
    return msLeft > 1000 * (this.number(DevilParam.stay) - this.number(DevilParam.newFor));
  }

  // windows

  showRewardDialog(befallId: bigint): void {
    services.openDialog(DialogWindowType.DevilBossRewardDialog, { args: befallId, isModal: true });
  }

  showDevilHitMemeberDialog(befallId: bigint): void {
    services.openDialog(DialogWindowType.DevilHitMemberDialog, { args: befallId, isModal: true });
  }

  showDevilFightPage(befallId: bigint): void {
    const devil = devilOf(befallId);
    // Until the list of devils has arrived, a missing one proves nothing, so the call is repeated
    // afterwards. Only then is the player told that it is unknown.
    if (!devil && !hasTold(ResMyBefallsInfoMsg)) {
      whenTold(ResMyBefallsInfoMsg, () => this.showDevilFightPage(befallId));
      return;
    }
    if (!devil) services.showPrompt(UNKNOWN_DEVIL);
    // The missing devil is ruled out first, so the node's check runs only for one that exists.
    if (!devil || !node().isDevilOkOrTipsAndRemove(befallId)) return;
    const row = this.rowOf(devil);
    // Tickets can be judged only once their info has come. A player without one asks for tickets
    // instead of joining, and a devil without a row sends no request, as its zone is unknown.
    whenTold(ResTicketInfoMsg, () => {
      if (!node().checkTicket(false)) node().reqAddTicket();
      else if (row) node().reqJoinBefall(befallId, row.q_zoneid);
    });
  }

  /**
   * Both tables have `q_bosses` and `q_zoneid`, so callers needn't know which one the row is from.
   */
  private rowOf(devil: BefallEntryInfo) {
    return isKiller(devil) ? this.getKillerBoss(devil.modelId) : this.getNormalBoss(devil.modelId);
  }
}

/**
 * Takes the last row at or below the level, which needs rows in ascending order: with 1, 10 and
 * 20, level 15 gets 10. Below the first row there is none.
 */
const strengthOf = (devil: BefallEntryInfo | undefined) =>
  devil && tables.q_devil_strength.values().findLast(({ q_id }) => q_id <= devil.bossLv);
