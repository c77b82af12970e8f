/*
 * Follows the devils in two maps by `befallId`: those told to the player directly, and those of
 * the killer pool. A devil may be in both, and then the direct entry is preferred. Server messages
 * replace entries or change their fields in place, and lists of those who hit a devil are kept
 * beside them under the same ids. Whatever may alter the number on the red point ends in
 * `_setRedPointNum`, which the subclass supplies.
 */
import { H5Console } from '../../../framework/h5Console';
import { services } from '../../../framework/services';
import { SECOND } from '../../../framework/utils/durations';
import { GameUtils } from '../../../framework/utils/gameUtils';
import { secondsUntil } from '../../../framework/utils/times';
import * as wire from '../../../protocol/devilBefall';
import { ResAddRelationMsg, ResDeleteRelationMsg, ResRelationListMsg } from '../../../protocol/relations';
import { isKiller } from '../../config/devil/devilComingProtoManager';
import { DevilShop } from './devilShop';
import { _hitMemSort, addMember, changeMember } from './hitMembers';

/** `isNew` is 1 for what the last look into the killer pool has found, 0 for what it has kept. */
export type Devil = wire.BefallEntryInfo & { isNew?: number };

/** One that is `killed` still has a reward for the player. */
export const DevilState = { alive: 0, killed: 1, over: 5, gone: 10 } as const;
/**
 * A devil already known survives the next look into the pool only while its `befallFlag` has this
 * value.
 */
export const POOL_FLAG = 99;
export const FRIENDS = 1;

const Prompt = { isOver: 104002, isGone: 104003 } as const;

export const isOwn = ({ belongRoleId }: Devil): boolean =>
  belongRoleId === services.data.CharactorInfo.personId;
/**
 * The relation data are keyed by strings, hence the conversion of the id. While there are no such
 * data nobody counts as a friend.
 */
const isOfFriend = (devil: Devil) =>
  !isOwn(devil) && !!services.data.SociData.getDataByType(FRIENDS)?.has(String(devil.belongRoleId));

/** When so many seconds will have passed, by the server's clock. */
export const inSeconds = (seconds: number): number => GameUtils.ServerTime + SECOND * seconds;

/** The devils that the player sees: his own, his friends', those of the killer pool; and who has hit them. */
export abstract class DevilBosses extends DevilShop {
  /**
   * Killer devils may be in here, too; `getNormalBoss` and `getKillerBoss` sort them apart.
   */
  protected readonly m_bossInfos = new Map<bigint, Devil>();
  protected m_killerTmpDevilInfos = new Map<bigint, Devil>();
  protected m_isBecomeKiller = false;
  /** A friend's devil that the player hasn't seen yet. */
  protected _newFriendBoss?: bigint;
  /**
   * Friends' devils that were noticed once. It keeps a devil that is told again from being
   * announced as new a second time.
   */
  private readonly m_friendBosses = new Set<bigint>();
  private readonly m_bossHitMembers = new Map<bigint, wire.RankMemberInfo[]>();
  private poolIsFreeAt = 0;

  protected abstract _setRedPointNum(): void;

  override init(): void {
    super.init();
    this.on(wire.ResMyBefallsInfoMsg, ({ entrys }) => this._bossInfosCall(entrys));
    this.on(wire.ResEntryInfoAddMsg, ({ befallInfo }) => this._bossInfosCall([befallInfo]));
    this.on(wire.ResEntryInfoStateChangeMsg, message => this._bossStatusUpdateCall(message));
    // Hp don't count for the red point, so this and the next three handlers leave it alone.
    this.on(wire.ResBefallBossHpMsg, ({ befallId, dmgHp }) => this.change(befallId, { dmgHp }));
    this.on(wire.ResEntryInfoMemberCntChangeMsg, ({ befallId, memberCnt }) =>
      this.change(befallId, { memberCnt }),
    );
    this.on(wire.ResEntryInfoJoinCntChangeMsg, ({ befallId, joinCnt }) => this.change(befallId, { joinCnt }));
    this.on(wire.ResEntryInfoFlagChangeMsg, ({ befallId, befallFlag }) =>
      this.change(befallId, { befallFlag }),
    );
    this.on(wire.ResRemoteBefallPoolMsg, message => this._killerPoolUpdataCall(message));
    this.on(wire.NotifyBeKillerMsg, message => {
      this.m_isBecomeKiller = message.isKiller > 0;
      this._setRedPointNum();
    });
    this.on(
      ResRelationListMsg,
      ResAddRelationMsg,
      ResDeleteRelationMsg,
      ({ type }) => type === FRIENDS && this.friendsHaveChanged(),
    );

    this.on(wire.ResReadyFightPanelMsg, ({ befallId, members }) =>
      this.m_bossHitMembers.set(befallId, members.toSorted(_hitMemSort)),
    );
    // For a devil without a list `getHitMember` returns a fresh array, so the result has to be
    // stored, or the member would be lost.
    this.on(wire.ResMemFightInfoAddMsg, ({ befallId, member }) => {
      const members = this.getHitMember(befallId);
      addMember(members, member);
      this.m_bossHitMembers.set(befallId, members);
    });
    // This message names no devil: the change goes to every list. The next one concerns a single
    // devil, and has no effect if its list is unknown.
    this.on(wire.ResMemInfoParamChangeMsg, ({ playerId, paramChange }) => {
      for (const members of this.m_bossHitMembers.values()) changeMember(members, playerId, paramChange);
    });
    this.on(wire.ResMemBefallFInfoParamChangeMsg, ({ befallId, playerId, paramChange }) =>
      changeMember(this.getHitMember(befallId), playerId, paramChange),
    );
  }

  override clearAllData(): void {
    super.clearAllData();
    // `m_friendBosses` and `_newFriendBoss` stay, so friends' devils that are told again after a
    // login aren't taken for new ones.
    for (const held of [this.m_bossInfos, this.m_killerTmpDevilInfos, this.m_bossHitMembers]) held.clear();
    this.m_isBecomeKiller = false;
    this.poolIsFreeAt = 0;
  }

  getDevilBoss(befallId: bigint): Devil | undefined {
    return this.m_bossInfos.get(befallId) ?? this.m_killerTmpDevilInfos.get(befallId);
  }

  /** Those with a reward come first. */
  readonly bossSort = (a: Devil, b: Devil): number =>
    Number(b.state === DevilState.killed) - Number(a.state === DevilState.killed);

  getNormalBoss(): Devil[] {
    return [...this.m_bossInfos.values()].filter(devil => !isKiller(devil));
  }

  getKillerBoss(): Devil[] {
    // The pool counts only while the player is a killer. A devil in both maps is listed once, by
    // its direct entry.
    const pool = this.m_isBecomeKiller ? [...this.m_killerTmpDevilInfos.values()] : [];
    const held = [...this.m_bossInfos.values()].filter(isKiller);
    return [...held, ...pool.filter(({ befallId }) => !this.m_bossInfos.has(befallId))].sort(this.bossSort);
  }

  getFriendBoss(): Devil[] {
    return [...this.getNormalBoss(), ...this.getKillerBoss()].filter(isOfFriend).sort(this.bossSort);
  }

  get hasNewFriendBoss(): boolean {
    // The id may outlive its devil, for example when a login has emptied the map, so it counts
    // only while the devil is held.
    return this._newFriendBoss !== undefined && this.m_bossInfos.has(this._newFriendBoss);
  }

  clearNewFriendBoss(): void {
    this._newFriendBoss = undefined;
    this._setRedPointNum();
  }

  isMyBossInNormal(playerId: bigint): boolean {
    // A killed devil whose reward still waits counts as well; one that is over doesn't.
    return this.getNormalBoss().some(
      devil => devil.belongRoleId === playerId && devil.state !== DevilState.over,
    );
  }

  /** Milliseconds until it runs away. */
  getBossLeaveTime(befallId: bigint): number {
    // An unknown devil gives 0, like one whose time has run out.
    return Math.max(Number(this.getDevilBoss(befallId)?.bossRunAwayTime ?? 0) - GameUtils.ServerTime, 0);
  }

  /** Seconds until a look into the pool is free again. */
  getKillerPoolCD(): number {
    return secondsUntil(this.poolIsFreeAt);
  }

  getHitMember(befallId: bigint): wire.RankMemberInfo[] {
    return this.m_bossHitMembers.get(befallId) ?? [];
  }

  /** Until the server has told of them nobody knows whether there are any. */
  knowsHitMember(befallId: bigint): boolean {
    return this.m_bossHitMembers.has(befallId);
  }

  reqHitMember(befallId: bigint): void {
    this.send(new wire.ReqReadyFightPanelMsg({ befallId }));
  }

  isDevilOkOrTipsAndRemove(befallId: bigint, showTip = true, remove = true): boolean {
    // A devil that isn't held counts as gone. The state is read before the removal, as it also
    // decides which prompt is shown.
    const state = this.getDevilBoss(befallId)?.state ?? DevilState.gone;
    if (state !== DevilState.over && state !== DevilState.gone) return true;
    if (remove) {
      this.removeDevilInfo(befallId);
      this._setRedPointNum();
    }
    if (showTip) services.showPrompt(state === DevilState.over ? Prompt.isOver : Prompt.isGone);
    return false;
  }

  removeDevilInfo(befallId: bigint): void {
    // All holders share the id as key, so one call clears every trace; ids that are missing
    // somewhere do no harm.
    for (const held of [
      this.m_bossInfos,
      this.m_killerTmpDevilInfos,
      this.m_friendBosses,
      this.m_bossHitMembers,
    ])
      held.delete(befallId);
    if (this._newFriendBoss === befallId) this._newFriendBoss = undefined;
  }

  protected _bossInfosCall(devils: readonly Devil[]): void {
    // Entries absent from the list stay as they are. An empty list changes no devil and merely
    // renews the red point.
    for (const devil of devils) {
      if (devil.state === DevilState.gone) this.removeDevilInfo(devil.befallId);
      else {
        this.m_bossInfos.set(devil.befallId, devil);
        this._add2FriendBoss(devil);
      }
    }
    this._setRedPointNum();
  }

  private _bossStatusUpdateCall({ befallId, state }: wire.ResEntryInfoStateChangeMsg): void {
    // Only `gone` removes at once. A devil that is over stays held until
    // `isDevilOkOrTipsAndRemove` meets it.
    if (state === DevilState.gone) this.removeDevilInfo(befallId);
    else this.change(befallId, { state });
    this._setRedPointNum();
  }

  private _killerPoolUpdataCall({ reflashCD, befallIds, infos }: wire.ResRemoteBefallPoolMsg): void {
    // Builds a new pool from the devils found and the old ones worth keeping. Example: the pool
    // holds 7 and 8, `befallIds` names 7, and `infos` brings 9. If 7 has the pool's flag and 8 has
    // a `joinCnt` of 0, the new pool is 9 with `isNew` 1 and 7 with `isNew` 0, and 8 is removed.
    this.poolIsFreeAt = inSeconds(reflashCD);
    const before = this.m_killerTmpDevilInfos;
    // Ids of unknown devils drop out here. Devils held directly are found as well, and so may
    // enter the pool.
    const named = befallIds.flatMap(id => this.getDevilBoss(id) ?? []);
    for (const devil of named) devil.fromCrossReflash = 1;
    // Devils with joiners are kept even if this answer doesn't name them, provided an earlier one
    // did.
    const joined = [...before.values()].filter(devil => devil.joinCnt > 0 && devil.fromCrossReflash === 1);
    const kept = [...named, ...joined].filter(({ befallFlag }) => befallFlag === POOL_FLAG);

    const pool = new Map<bigint, Devil>();
    for (const devil of infos) pool.set(devil.befallId, Object.assign(devil, { isNew: 1 }));
    // Comes after the new ones: a devil in both groups ends as a kept one, with `isNew` 0.
    for (const devil of kept) pool.set(devil.befallId, Object.assign(devil, { isNew: 0 }));
    // The swap comes before the removals, which work on the current pool while the loop runs over
    // the old one. They also delete the direct entry and the hit list.
    this.m_killerTmpDevilInfos = pool;
    for (const id of before.keys()) {
      if (pool.has(id)) continue;
      H5Console.error(`The devil ${id} has left the killer pool unannounced`);
      this.removeDevilInfo(id);
    }
    this._setRedPointNum();
  }

  private _add2FriendBoss(devil: Devil): void {
    if (this.m_friendBosses.has(devil.befallId) || !isOfFriend(devil)) return;
    this.m_friendBosses.add(devil.befallId);
    this._newFriendBoss = devil.befallId;
  }

  private friendsHaveChanged(): void {
    for (const devil of this.m_bossInfos.values()) {
      // A devil whose owner is no friend any more is forgotten, so it can count as new if the
      // friendship is renewed.
      if (isOfFriend(devil)) this._add2FriendBoss(devil);
      else if (this.m_friendBosses.delete(devil.befallId) && this._newFriendBoss === devil.befallId)
        this._newFriendBoss = undefined;
    }
    this._setRedPointNum();
  }

  private change(befallId: bigint, fields: Partial<Devil>): void {
    // The two maps may hold different objects for one devil, so both are changed. For an unknown
    // id the fields go into a throwaway object.
    for (const held of [this.m_bossInfos, this.m_killerTmpDevilInfos])
      Object.assign(held.get(befallId) ?? {}, fields);
  }
}
