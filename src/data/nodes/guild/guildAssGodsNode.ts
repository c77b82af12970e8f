/*
 * Mirrors the lending of heroes in a guild as the server reports it, and sends the player's
 * requests about it. Full lists refill a table, while small messages patch the one that their area
 * number picks from `areas`. Applications run two ways: `gIds`, `godMIds` and `myReqTimeDic` hold
 * what the player has asked for, and `dicApp`, `allAppKeys` and `selectKeys` what others ask of
 * him. These last three share their keys, and `addApplication` and `dropApplications` keep them in
 * step.
 */
import { announce } from '../../../core/announcements';
import { ifStillHere } from '../../../core/whereabouts';
import { toLong } from '../../../framework/long';
import { services } from '../../../framework/services';
import { GameUtils } from '../../../framework/utils/gameUtils';
import { lang } from '../../../framework/utils/lang';
import { secondsUntil } from '../../../framework/utils/times';
import * as wire from '../../../protocol/mercenaries';
import { ResMyPlayerInfoMsg } from '../../../protocol/player';
import type { SglZoneGodElfInfo } from '../../../protocol/zoneRecords';
import { GuildConfigManager } from '../../config/guild/guildRights';
import { groupBy } from '../../config/table';
import { changeGodInfo } from '../../gods/godRecordCopies';
import { getGodProto, troopsInShort } from '../../gods/godRules';
import { DataNode } from '../dataNode';
import {
  changeMercenary,
  MERC_ENTRIES,
  MercAnswer,
  type MercApplicant,
  MercArea,
  type Mercenary,
  MercFlag,
  MercKey,
  mercenaryOf,
  type Plug,
  plugOf,
} from './mercenary';

/**
 * Ids for `services.showPrompt`. The first goes with the limit as its parameter, the second with
 * none.
 */
const Prompt = { holdsTooMany: 27104, tooManyApplications: 27106 } as const;
/**
 * Stands in place of a hero's id when a change of applicants concerns all heroes. It is text
 * because ids are compared as text here.
 */
const EVERY_GOD = '-1';

type MercTable = Map<string, Mercenary>;

/** Heroes who are lent within the guild. All tables go by the hero's id. */
export class GuildAssGodsNode extends DataNode {
  /** The best hero of each model that the guild offers. */
  infos: wire.MercSimpleInfo[] = [];
  /**
   * Heroes on offer in full. The lists come model by model, so several models may be in here at
   * once.
   */
  readonly infoDics: MercTable = new Map();
  /**
   * The player's own heroes who are lent out.
   */
  readonly dicOut: MercTable = new Map();
  /**
   * The player's own heroes for whom others have applied.
   */
  readonly dicGods: MercTable = new Map();
  /**
   * Heroes whom the player has borrowed.
   */
  readonly dicIn: MercTable = new Map();

  // the player's own applications
  readonly gIds = new Set<string>();
  /**
   * Ids of the heroes asked for, by model.
   */
  readonly godMIds = new Map<number, Set<string>>();
  readonly myReqTimeDic = new Map<string, bigint>();

  // applications for his heroes, by `getAppKey`
  readonly dicApp = new Map<string, MercApplicant>();
  /**
   * In order of arrival until `OptApplication` sorts them.
   */
  allAppKeys: string[] = [];
  /**
   * The applications ticked for an answer. New ones start out ticked.
   */
  selectKeys: string[] = [];
  /** An application has come that he hasn't seen. */
  reqRP = false;

  /** In the order of `MercArea`. */
  private readonly areas = [this.infoDics, this.dicOut, this.dicGods, this.dicIn];
  private readonly details = new Map<string, SglZoneGodElfInfo>();
  /** Fights with a borrowed hero, by zone. */
  private readonly entries = new Map<number, number>();
  /**
   * Set by the request and not by the reply, so `godsByModelId` turns to the new model at once.
   */
  private askedModel = 0;
  /**
   * Server time in milliseconds, or 0 after `clear`.
   */
  private returnTime = 0;

  init(): void {
    this.on(wire.ResClearAllInfoMsg, () => this.clear());
    // Who was expelled while the connection was lost learns it with the login.
    this.on(ResMyPlayerInfoMsg, ({ guild }) => guild || this.clear());
    this.on(wire.ResMercInfosMsg, ({ infos, retCd }) => {
      this.infos = infos;
      // The countdown comes in seconds and is kept as a moment, so it needs no ticking: 60 becomes
      // the server's time plus 60000.
      this.returnTime = GameUtils.ServerTime + 1000 * retCd;
    });
    this.on(wire.ResMercInfoListMsg, ({ godModelId, infos }) => {
      // Only heroes of this model are replaced. Storing alone would leave those who are no longer
      // offered.
      for (const [id, merc] of this.infoDics)
        if (merc.sInfo.godModelId === godModelId) this.infoDics.delete(id);
      store(this.infoDics, infos);
    });
    this.on(wire.ResMyLoanMercsMsg, ({ infos }) => refill(this.dicOut, infos));
    this.on(wire.ResMyLentMercMsg, ({ infos }) => this.borrow(() => refill(this.dicIn, infos)));
    this.on(wire.ResMyMercAppliedInfosMsg, ({ infos, applications }) => {
      refill(this.dicGods, infos);
      // Known applications are kept and missing ones dropped afterwards. Clearing first would make
      // each one look new, tick it again and raise the red point.
      const keys = applications.map(({ gId, applicants }) =>
        this.addApplication(String(gId), plugOf(applicants)),
      );
      this.dropApplications(key => !keys.includes(key));
    });
    this.on(wire.ResMyApplyMercInfosMsg, ({ infos }) => {
      // The list is complete, so what it leaves out is no longer applied for.
      this.forgetOwnApplications();
      for (const info of infos) this.takeOwnApplication(MercFlag.added, info);
    });
    this.on(wire.ResApplyLendMercMsg, ({ flg, info }) => this.takeOwnApplication(flg, info));
    // `takeApplicant` calls `notify` itself, because in one case it has to wait for another reply
    // first.
    this.onQuietly(wire.ResApplicantChangeMsg, message => this.takeApplicant(message));
    this.on(wire.ResGetMercDetailInfoMsg, ({ gId, detail }) => this.details.set(String(gId), detail));
    this.on(wire.ResMercInfoChangeMsg, ({ optArea, gId, changeInfos }) => {
      // A change for an unknown area or hero is ignored.
      const merc = this.areas[optArea]?.get(String(gId));
      if (merc) changeMercenary(merc, plugOf(changeInfos));
    });
    this.on(wire.ResMercInfoAddDelMsg, message => this.addOrDelete(message));
    this.on(wire.ResMercSglzoneUseInfoMsg, ({ infos }) => {
      // A zone missing from the message counts as not entered.
      this.entries.clear();
      for (const { zoneModelId, enterCnt } of infos) this.entries.set(zoneModelId, enterCnt);
    });
  }

  get godsByModelId(): Mercenary[] {
    return [...this.infoDics.values()].filter(merc => merc.sInfo.godModelId === this.askedModel);
  }

  get myOutGods(): Mercenary[] {
    return [...this.dicOut.values()];
  }

  /** Those for heroes of one model stand together. */
  get myReqPlayers(): MercApplicant[] {
    const modelOf = ({ gId }: MercApplicant) => this.getMercInfoBygId(gId)?.sInfo.godModelId ?? 0;
    const all = [...this.dicApp.values()];
    all.forEach((application, i) => {
      // Uses the server's order where there is one, else the place in the table.
      application.sort = Number(application.plug[MercKey.order] ?? i);
    });
    // Applications whose hero isn't known have model 0 and drop out here. Groups stand by the
    // `sort` of their first member, then by model: models 5, 7, 5 with `sort` 0, 1, 2 come out as
    // 0, 2, 1.
    return [...groupBy(all.filter(modelOf), modelOf)]
      .sort(([modelA, [a]], [modelB, [b]]) => a.sort - b.sort || modelA - modelB)
      .flatMap(([, group]) => group);
  }

  get myLentMerc(): Mercenary | undefined {
    return [...this.dicIn.values()][0];
  }

  /** Seconds until the borrowed hero goes home by himself. */
  get myRetCd(): number {
    return secondsUntil(this.returnTime);
  }

  get mReqNum(): number {
    return this.gIds.size;
  }

  hasReqed(gId: bigint | string): boolean {
    return this.gIds.has(String(gId));
  }

  getMercInfoBygId(gId: bigint | string): Mercenary | undefined {
    // A hero may be in several tables, and the last area wins: borrowed before applied for, then
    // lent out, then on offer.
    return this.areas.map(table => table.get(String(gId))).findLast(Boolean);
  }

  getMercDetail(gId: string): SglZoneGodElfInfo | undefined {
    return this.details.get(gId);
  }

  /** How often borrowed heroes may still fight in a zone. */
  GetLeftEnterCnt(zoneId: number): number {
    // With Infinity as the limit the count never runs out. More entries than the limit give 0: 3 −
    // 4 is raised from −1.
    return Math.max(
      GuildConfigManager.Instance.number(MERC_ENTRIES, Infinity) - (this.entries.get(zoneId) ?? 0),
      0,
    );
  }

  /**
   * `getPlayerId` and `getGId` take this apart at the underscore, so neither id may contain one.
   */
  getAppKey(playerId: string | undefined, gId: string): string {
    return `${playerId}_${gId}`;
  }
  getPlayerId(key: string): string {
    return key.split('_')[0];
  }
  getGId(key: string): string {
    return key.split('_')[1];
  }

  isSelected(key: string): boolean {
    return this.selectKeys.includes(key);
  }

  onSelect(key: string): void {
    this.selectKeys = this.isSelected(key)
      ? this.selectKeys.filter(one => one !== key)
      : [...this.selectKeys, key];
  }

  // requests

  /** The prompt that tells why he can't ask for another one. */
  get whyNoMore() {
    const { ZMYB_LOAN_GOD_CNT, ZMYB_LIMIT_APPLY_CNT } = GuildConfigManager.Instance;
    // Heroes already borrowed are checked before open applications. The result is false if he may
    // ask.
    if (this.dicIn.size >= ZMYB_LOAN_GOD_CNT) return [Prompt.holdsTooMany, ZMYB_LOAN_GOD_CNT] as const;
    return this.mReqNum >= ZMYB_LIMIT_APPLY_CNT && ([Prompt.tooManyApplications] as const);
  }

  /**
   * Without a flag this is a toggle: a second call for the same hero takes the application back.
   */
  ReqApplyLendMerc(gId: bigint, flg: number = this.hasReqed(gId) ? MercFlag.gone : MercFlag.added): void {
    // Only a new application can be refused; taking one back is sent whatever the limits say.
    const refusal = flg === MercFlag.added && this.whyNoMore;
    if (refusal) services.showPrompt(refusal[0], refusal.slice(1));
    else this.send(new wire.ReqApplyLendMercMsg({ flg, gId }));
  }

  /** The applications that an answer is for. */
  answered(opt: number): string[] {
    return opt === MercAnswer.refuseAll ? this.allAppKeys : this.selectKeys;
  }

  OptApplication(opt: number): void {
    const orderOf = (key: string) => Number(this.dicApp.get(key)?.plug[MercKey.order] ?? 0);
    const keys = this.answered(opt);
    // Sorts the stored list itself, as `answered` gives no copy.
    keys.sort((a, b) => orderOf(a) - orderOf(b));
    // Makes one entry for each hero with all his applicants: '7_1', '8_1' and '7_2' give hero 1
    // with players 7 and 8, and hero 2 with player 7. `getGId` is passed unbound, so it must not
    // use `this`.
    const applicantIds = [...groupBy([...new Set(keys)], this.getGId)].map(
      ([gId, ofGod]) =>
        new wire.ApplyListOptParam({
          mgodId: toLong(gId),
          roleIds: ofGod.map(key => toLong(this.getPlayerId(key))),
        }),
    );
    this.send(new wire.ReqOptApplicationlistMsg({ opt, applicantIds }));
    // The answered applications stay in the tables until the server's messages remove them.
    this.reqOwnHeroes();
  }

  /** Those who are lent out, and those whom others want. */
  reqOwnHeroes(): void {
    this.ReqMyLoanMerc();
    this.ReqMyMercAppliedInfo();
  }

  ReqMercInfos(): void {
    this.send(new wire.ReqMercInfosMsg());
  }
  ReqMyApplyMercInfos(): void {
    this.send(new wire.ReqMyApplyMercInfosMsg());
  }
  ReqMercInfoList(godModelId: number): void {
    this.askedModel = godModelId;
    this.send(new wire.ReqMercInfoListMsg({ godModelId }));
  }
  ReqMyLoanMerc(): void {
    this.send(new wire.ReqMyLoanMercsMsg());
  }
  ReqMyMercAppliedInfo(): void {
    this.send(new wire.ReqMyMercAppliedInfosMsg());
  }
  ReqGetMercDetailInfo(gId: bigint): void {
    this.send(new wire.ReqGetMercDetailInfoMsg({ gId }));
  }
  ReqReturnMerc(gId: bigint): void {
    this.send(new wire.ReqReturnMercMsg({ gId }));
  }

  openGuildAssGodDetailDlg(gId: bigint, _godModelId?: number): void {
    const show = ifStillHere(({ detail }: wire.ResGetMercDetailInfoMsg) =>
      services.windows.openGodDetailDlg(changeGodInfo(detail)),
    );
    // Details of another hero may arrive in between, and only the reply for this one may open the
    // dialog.
    const isIt = (reply: wire.ResGetMercDetailInfoMsg) => reply.gId === gId;
    this.ask(new wire.ReqGetMercDetailInfoMsg({ gId }), wire.ResGetMercDetailInfoMsg, show, isIt);
  }

  // what comes in

  private clear(): void {
    for (const table of [...this.areas, this.details, this.entries]) table.clear();
    this.infos = [];
    this.returnTime = 0;
    this.forgetOwnApplications();
    // Goes through `dropApplications` so that the ticks and the red point go along with the table.
    this.dropApplications(() => true);
  }

  private forgetOwnApplications(): void {
    for (const table of [this.gIds, this.godMIds, this.myReqTimeDic]) table.clear();
  }

  private takeOwnApplication(flg: number, { mgodId, godMId, time }: wire.MercApplication): void {
    const gId = String(mgodId);
    if (flg === MercFlag.cleared) {
      this.forgetOwnApplications();
    } else if (flg === MercFlag.gone) {
      this.gIds.delete(gId);
      // The set stays in the map when its last id goes, so its size counts and not its presence.
      this.godMIds.get(godMId)?.delete(gId);
    } else if (flg === MercFlag.added) {
      this.gIds.add(gId);
      this.godMIds.set(godMId, (this.godMIds.get(godMId) ?? new Set<string>()).add(gId));
      this.myReqTimeDic.set(gId, time);
    }
  }

  private takeApplicant({ flg, gId: id, applicants }: wire.ResApplicantChangeMsg): void {
    const gId = String(id);
    const plug = plugOf(applicants);
    const applicant = plug[MercKey.applicantId];
    // Without applicants there is no key, and the message is about the hero as a whole.
    const key = applicants.length ? this.getAppKey(applicant, gId) : undefined;
    const isForAll = gId === EVERY_GOD;
    if (flg === MercFlag.cleared) {
      // Clears everything for all heroes, one application if an applicant is named, or else all
      // applications for the hero.
      this.dropApplications(one => isForAll || (key ? one === key : this.getGId(one) === gId));
    } else if (flg === MercFlag.gone) {
      // For all heroes this drops whatever the player applied for: of '7_1', '7_2' and '8_1',
      // player 7 leaves only '8_1'.
      this.dropApplications(one => (isForAll ? this.getPlayerId(one) === applicant : one === key));
    } else if (flg === MercFlag.changed) {
      // Only the values sent are overwritten. For an unknown application they go into a throwaway
      // object.
      Object.assign(this.dicApp.get(key ?? '')?.plug ?? {}, plug);
    } else if (flg === MercFlag.added && !isForAll) {
      // An application isn't stored before its hero is in the table. The full list brings both,
      // and its reply notifies in place of this call.
      if (!this.dicGods.has(gId)) {
        this.ReqMyMercAppliedInfo();
        return;
      }
      const added = this.addApplication(gId, plug);
      // `addApplication` ticks only new keys, so one that comes again after being unticked is
      // ticked here.
      if (!this.isSelected(added)) this.selectKeys.push(added);
    }
    this.notify();
  }

  /** Gives its key. */
  private addApplication(gId: string, plug: Plug): string {
    const key = this.getAppKey(plug[MercKey.applicantId], gId);
    // A known key gets the new values too. `sort` is only a start, as `myReqPlayers` works it out
    // at each read.
    this.dicApp.set(key, { gId, plug, sort: 0 });
    // A repeated application neither raises the red point nor undoes the player's choice of ticks.
    if (this.allAppKeys.includes(key)) return key;
    this.allAppKeys.push(key);
    this.selectKeys.push(key);
    this.reqRP = true;
    return key;
  }

  private dropApplications(isDropped: (key: string) => boolean): void {
    // The table goes first, because both lists are then filtered by what it still holds.
    for (const key of this.allAppKeys.filter(isDropped)) this.dicApp.delete(key);
    this.allAppKeys = this.allAppKeys.filter(key => this.dicApp.has(key));
    this.selectKeys = this.selectKeys.filter(key => this.dicApp.has(key));
    if (!this.allAppKeys.length) this.reqRP = false;
  }

  /** The answer about the guild's heroes also tells when a borrowed one goes home. It may bring the list of these. */
  private borrow(take: () => void): void {
    // Noted before `take`, which may empty and refill the table.
    const known = new Set(this.dicIn.keys());
    take();
    // Only a newly borrowed hero calls for the return time, which comes with the reply to this
    // request. One who leaves doesn't.
    if ([...this.dicIn.keys()].some(id => !known.has(id))) this.ReqMercInfos();
  }

  private addOrDelete({ optArea, flg, mgodId, info }: wire.ResMercInfoAddDelMsg): void {
    const table = this.areas[optArea];
    // All areas may pass through `borrow`: storing into another table adds nothing to `dicIn`, so
    // no request follows.
    if (table && flg === MercFlag.added) this.borrow(() => store(table, info));
    if (flg !== MercFlag.gone) return;
    const gone = mgodId.map(String);
    if (optArea === MercArea.borrowed) {
      services.windows.closeMercenaryReturn();
      // Needs the hero's entry, so it runs before the entries are deleted below.
      for (const gId of gone) tellOfGap(this.dicIn.get(gId));
    }
    for (const gId of gone) table?.delete(gId);
    // Applications can't outlive the hero they are for in this table.
    if (optArea === MercArea.appliedFor) this.dropApplications(key => gone.includes(this.getGId(key)));
  }
}

/** A hero who goes home leaves his places in the player's troops empty. */
function tellOfGap(merc: Mercenary | undefined): void {
  const troops = merc && troopsInShort(merc.gId);
  // Nothing is said if he wasn't among the borrowed or stood in no troop.
  if (!troops) return;
  const text = lang('guildHelperGone', getGodProto(merc.sInfo.godModelId)?.q_name, troops);
  announce('news', () => services.alert(text));
}

function store(table: MercTable, infos: readonly wire.MercInfo[]): void {
  for (const info of infos) table.set(String(info.gId), mercenaryOf(info));
}

function refill(table: MercTable, infos: readonly wire.MercInfo[]): void {
  // Emptied in place because `areas` holds the same map; a new one would cut that link.
  table.clear();
  store(table, infos);
}
