import { Dictionary } from '../../../framework/dictionary';
import { H5Console } from '../../../framework/h5Console';
import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { services } from '../../../framework/services';
import { GameUtils } from '../../../framework/utils/gameUtils';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { clock } from '../../../platform/clock';
import { ResGodTransferMsg, ResSelectRuneMsg } from '../../../protocol/godArms';
import { ResExchangeNewGodDetailInfoMsg, ResLastExchangeResultMsg } from '../../../protocol/godExchange';
import { type GodInfo, type GodPictorialInfo, GodRuneInfo } from '../../../protocol/godRecords';
import * as wire from '../../../protocol/gods';
import { ResMyPlayerInfoMsg } from '../../../protocol/player';
import type { PlayerAbilityInfo } from '../../../protocol/roleRecords';
import * as troopWire from '../../../protocol/troops';
import type { ResSglZoneGodsAbilityMsg } from '../../../protocol/zoneFight';
import { isFullGodStar, isMaxGodFire, TRIAL_FIRE } from '../../config/gods/godLevels';
import { PotenProtoMgr } from '../../config/gods/potenProtoMgr';
import { q_god } from '../../config/godTables';
import { getGodEffect } from '../../gods/gainedGods';
import * as copies from '../../gods/godRecordCopies';
import { GatherSoulRP, setMainGodRedPoint } from '../../gods/godRedPointCtrl';
import { DataNode } from '../dataNode';
import { Waiters } from '../waiters';
import { PresetTroops } from './presetTroops';
import { ZoneAbilities } from './zoneAbilities';

/** Growing a god brings many messages at once: red points wait for the last. */
const BURST = 500;
const BANNER_FRAMES = 3;
/** So many gods count as the best, and so many carry red points. */
const FEW = 5;

type SharedFields = Partial<Pick<GodInfo, keyof GodInfo & keyof GodPictorialInfo>>;
type Growth = Pick<wire.ReqSimulateGodAbilityMsg, 'godId' | 'level' | 'breakcnt' | 'star' | 'reincarnateLv'>;
const growthKey = ({ godId, level, breakcnt, star, reincarnateLv }: Growth) =>
  [godId, level, breakcnt, star, reincarnateLv].join();

/**
 * The player's gods: a short record of each, and the details of those that somebody has asked about. The records are
 * handed out as they are stored, and other nodes change them in place.
 */
export class GodDataNode extends DataNode {
  /** The models that the player has or has had, and, once the server has told, those whose introduction he has opened. */
  hasGodModelIds: number[] = [];
  openedGodModelIds?: number[];
  /** How many gods there is room for, how many there can be room for, and how often room was bought. */
  godBagMax = 0;
  godBagLimit = 0;
  godBagBuyNum = 0;
  /** The resets that are left. Nobody can ask for them, so on a new day they are unknown until the server tells. */
  m_resetCount: number | undefined = 0;
  /** The exchange that the server has proposed, until it is saved or cancelled. */
  lastExchange: ResLastExchangeResultMsg | undefined;
  /** Those of the last removal. */
  removeGodIds: readonly bigint[] = [];
  hasRpGods: bigint[] = [];
  bestFiveGods: bigint[] = [];
  /** The gods that have passed the trial before their next divine fire. */
  passSlgGodIds: bigint[] = [];

  private resetsDay = 0;
  private untoldGain = 0;
  private readonly pictorials = new Dictionary<bigint, GodPictorialInfo>();
  private readonly details = new Map<bigint, GodInfo>();
  /** The gods whose details were told before the last login, which doesn't bring them, or before they have grown. */
  private outdated = new Set<bigint>();
  /** The gods whose details were asked for on this connection. */
  private readonly requested = new Set<bigint>();
  private readonly detailWaiters = new Waiters<bigint, GodInfo>();
  private readonly predictionWaiters = new Waiters<string, PlayerAbilityInfo>();
  private readonly presets = new PresetTroops();
  private readonly zones = new ZoneAbilities();

  readonly GodInfoChangePicInfo = copies.GodInfoChangePicInfo;
  readonly clonGodInfo = copies.clonGodInfo;
  readonly clonAbilityInfo = copies.clonAbilityInfo;
  readonly cloneMagicWeapon = copies.cloneMagicWeapon;
  readonly cloneSecretWeapon = copies.cloneSecretWeapon;

  init(): void {
    this.followRecords();
    this.followChanges();
    this.followPresets();
    this.followAnswers();
    MsgDispatcher.Instance.addListener(Message.SOCKET_CLOSED, this, () => this.requested.clear());
    MsgDispatcher.Instance.addListener(Message.NEW_DAY, this, () => {
      if (this.resetsDay !== GameUtils.serverDay) this.m_resetCount = undefined;
    });
  }

  // records

  getGodPicInfo(godId: bigint): GodPictorialInfo | undefined {
    return this.pictorials.get(godId);
  }

  /**
   * What is known. The one getter that may send: a login doesn't tell anew the details of hundreds of gods, so those that
   * are outdated are asked for when somebody looks at them, and screens hear of the answer.
   */
  getGodInfo(godId: bigint): GodInfo | undefined {
    if (this.outdated.has(godId) && !this.requested.has(godId)) this.reqGodInfo(godId);
    return this.details.get(godId);
  }

  /** Whether the god's details were told on this connection. */
  isCurrent(godId: bigint): boolean {
    return this.details.has(godId) && !this.outdated.has(godId);
  }

  /** Whether newer details than those that are known, or the first, are on their way. */
  awaitsDetails(godId: bigint): boolean {
    return this.requested.has(godId) && !this.isCurrent(godId);
  }

  /** Those of a god's two records that are there, for whoever changes both. */
  recordsOf(godId: bigint): (GodPictorialInfo | GodInfo)[] {
    return [this.getGodPicInfo(godId), this.details.get(godId)].filter(record => !!record);
  }

  getPicData(): Dictionary<bigint, GodPictorialInfo> {
    return this.pictorials;
  }

  override getData(): Dictionary<bigint, GodPictorialInfo> {
    return this.pictorials;
  }

  get godTroops(): troopWire.PreGoodTroop[] {
    return this.presets.all;
  }

  isReqGodInfo(godId: bigint): boolean {
    return this.requested.has(godId);
  }

  reqGodInfo(godId: bigint, callback?: (god: GodInfo) => void): void {
    if (callback) this.detailWaiters.add(godId, callback);
    this.requested.add(godId);
    this.send(new wire.ReqGodInfoMsg({ godId }));
  }

  /** Fights don't wait for the details of their gods, so those who stand in troops are asked for at once. */
  askForFighters(godIds: Iterable<bigint>): void {
    for (const godId of new Set(godIds)) {
      const isAwaited = this.isCurrent(godId) || this.requested.has(godId);
      if (this.getGodPicInfo(godId) && !isAwaited) this.reqGodInfo(godId);
    }
  }

  /** What the god would gain by growing so; -1 leaves a value as it is. */
  getGodPlusAttr(
    godId: bigint,
    level: number,
    breakcnt: number,
    star: number,
    reincarnateLv: number,
    callback: (gain: PlayerAbilityInfo) => void,
  ): void {
    const god = this.getGodInfo(godId);
    if (!god) {
      H5Console.error('计算天神属性时 没有天神详细信息！！！');
      return;
    }
    const request = new wire.ReqSimulateGodAbilityMsg({ godId, level, breakcnt, star, reincarnateLv });
    this.predictionWaiters.add(growthKey(request), predicted =>
      callback(copies.abilityGain((this.getGodInfo(godId) ?? god).abilityInfo, predicted)),
    );
    this.send(request);
  }

  // zones

  GetGodAdjustAbility(zoneModelId: number, godId: bigint): PlayerAbilityInfo | undefined {
    return this.zones.getAdjusted(zoneModelId, godId);
  }

  GetGodAdjustInfo(
    zoneModelId: number,
    godId: bigint,
    callback: (ability?: PlayerAbilityInfo) => void,
  ): void {
    this.zones.awaitAdjusted(zoneModelId, godId, callback);
    this.send(new wire.ReqGodAdjustInfoMsg({ zoneModelId, godIds: [godId] }));
  }

  /** The abilities that a zone gives to all gods of the player. */
  askForAdjusted(zoneModelId: number, callback: () => void): void {
    const godIds = this.pictorials.values().map(god => god.godId);
    this.ask(new wire.ReqGodAdjustInfoMsg({ zoneModelId, godIds }), wire.ResGodAdjustInfoMsg, callback);
  }

  set GodAbilitys({ zoneModelId, ability }: ResSglZoneGodsAbilityMsg) {
    this.zones.setRemaining(zoneModelId, ability);
  }

  /** Of 10000. A god that hasn't fought in the zone is whole and calm. */
  getGodHP(zoneModelId: number, godId: bigint): number {
    return this.zones.getRemaining(zoneModelId, godId)?.hp ?? GlobalConst.maxHp;
  }

  getGodAnger(zoneModelId: number, godId: bigint): number {
    return this.zones.getRemaining(zoneModelId, godId)?.anger ?? 0;
  }

  // divine fire

  /** Whether no trial stands between the god and its next divine fire. */
  isNeedAndPassGodFireCopy(godId: bigint): boolean {
    const god = this.getGodPicInfo(godId);
    if (!god) return false;
    const model = q_god.get(god.modelId);
    const isDue = god.reincarnateLv === TRIAL_FIRE && isFullGodStar(god.modelId, god.starCnt);
    const needsTrial = isDue && model?.q_is_godfire === 1 && model.q_fire_fb > 0 && !isMaxGodFire(god);
    return !needsTrial || this.passSlgGodIds.includes(godId);
  }

  reqReincarnateSglPass(): void {
    this.send(new wire.ReqReincarnateSglPassMsg());
  }

  private keepResets(left: number): void {
    this.m_resetCount = left;
    this.resetsDay = GameUtils.serverDay;
  }

  // gods that come and go

  private followRecords(): void {
    this.on(wire.ResGodPictorialsMsg, ({ hasGods, pictorialInfos, resetCount }) => {
      this.hasGodModelIds = hasGods;
      this.keepResets(resetCount);
      const known = new Map(this.pictorials.values().map(god => [god.godId, god]));
      this.pictorials.clear();
      this.store(
        pictorialInfos.map(god => updated(known.get(god.godId), god)),
        [],
      );
      this.outdated = new Set(this.details.keys());
      this.requested.clear();
      for (const godId of this.details.keys())
        if (!this.pictorials.containsKey(godId)) this.dropDetails(godId);
    });
    this.on(wire.ResGodPictorialAddMsg, ({ pictorialInfos }) => this.store(pictorialInfos, []));
    this.on(wire.ResGodInfosMsg, ({ godInfos }) => this.store([], godInfos));
    this.on(wire.ResGodInfoMsg, ({ godInfo }) => this.store([], [godInfo]));
    this.on(wire.ResDecomposeGodMsg, ({ godId }) => this.onRemoveGodImpl(godId));
    this.on(wire.ResGodClearDetailInfoMsg, ({ godIds, clear }) => {
      const dropped = !godIds.length && clear === 1 ? [...this.details.keys()] : godIds;
      for (const godId of dropped) this.dropDetails(godId);
      this.askForFighters(services.data.WarTeamData.warTeams.flatMap(({ godIds: fighters }) => fighters));
    });
    this.on(ResGodTransferMsg, ({ state, costGodIds, detail, pictorial }) => {
      if (!state) return;
      this.onRemoveGodImpl(costGodIds);
      this.replace(pictorial, detail);
    });
    // Each login tells the proposal that still stands.
    this.onQuietly(ResMyPlayerInfoMsg, () => (this.lastExchange = undefined));
    this.onQuietly(ResLastExchangeResultMsg, proposal => {
      this.lastExchange = proposal.modelId ? proposal : undefined;
    });
    this.on(ResExchangeNewGodDetailInfoMsg, ({ detail, pictorial }) => {
      this.lastExchange = undefined;
      this.replace(pictorial, detail);
    });
    this.on(wire.ResGodResetMsg, ({ detail, pictorial, resetCount }) => {
      this.keepResets(resetCount);
      this.replace(pictorial, detail);
    });
    this.on(wire.ResGodPackMsg, ({ godBagMax, godBagLimit, godBagBuyNum }) => {
      Object.assign(this, { godBagMax, godBagLimit, godBagBuyNum });
    });
    this.on(wire.ResGodIntroduceCompletesMsg, ({ godModelIds }) => {
      this.openedGodModelIds = godModelIds;
    });
    this.on(wire.ResGodIntroduceAddMsg, ({ godModelId }) => {
      if (this.openedGodModelIds) addOnce(this.openedGodModelIds, godModelId);
    });
    this.on(wire.ResSetAutoDecomposeMsg, ({ autoDecompose }) => {
      services.data.CharactorAllInfo.autoDecompose = autoDecompose;
      // Who was drawn before has stayed.
      services.data.JiTanData.clearDecomposeGods();
    });
    this.onQuietly(wire.ResComposeGodMsg, ({ listModelId }) => getGodEffect([...listModelId]));
    // Whoever has used gods up may have gone on to another screen.
    this.onQuietly(wire.ResBackResourceMsg, ({ rebackItems }) => {
      services.windows.showHappyGetDialog(rebackItems);
      MsgDispatcher.Instance.sendEvent(Message.Res_Back_Resource, [rebackItems]);
    });
  }

  /** Details bring the god's short record up to date as well. */
  private store(pictorials: readonly GodPictorialInfo[], details: readonly GodInfo[]): void {
    for (const { talents } of [...pictorials, ...details]) PotenProtoMgr.Instance.setGodTalents(talents);
    for (const god of pictorials) {
      this.pictorials.set(god.godId, god);
      addOnce(this.hasGodModelIds, god.modelId);
    }
    for (const god of details) {
      this.details.set(god.godId, updated(this.details.get(god.godId), god));
      this.outdated.delete(god.godId);
      const pictorial = this.getGodPicInfo(god.godId);
      if (pictorial) Object.assign(pictorial, copies.GodInfoChangePicInfo(god));
    }
  }

  /** For gods that have become other ones: nothing of their old details holds. */
  private replace(pictorials: readonly GodPictorialInfo[], details: readonly GodInfo[]): void {
    for (const { godId } of pictorials) this.dropDetails(godId);
    this.store(pictorials, details);
  }

  /** A god has grown: the change doesn't tell all that follows from it, such as skills and runes. */
  private outdate(godId: bigint): void {
    if (!this.details.has(godId)) return;
    this.outdated.add(godId);
    this.requested.delete(godId);
  }

  private dropDetails(godId: bigint): void {
    this.outdated.delete(godId);
    this.details.delete(godId);
    this.requested.delete(godId);
  }

  onRemoveGodImpl(godIds: readonly bigint[]): void {
    this.removeGodIds = godIds;
    for (const godId of godIds) {
      this.dropDetails(godId);
      this.pictorials.remove(godId);
      this.zones.forgetGod(godId);
    }
    services.data.PantheonDataNode.setWSDMainCityRedPoint();
  }

  // changes of one god

  private followChanges(): void {
    this.on(wire.ResGodAttributeChangeMsg, message => this.onGodAttributeChange(message));
    this.on(wire.ResGodStarChangeMsg, ({ godId, starCnt }) => this.grow(godId, { starCnt }));
    this.on(wire.ResGodStarExpChangeMsg, ({ godId, starExp }) => this.onGodInfoChange(godId, { starExp }));
    this.on(wire.ResGodLevelChangeMsg, ({ godId, level, pantheonLv }) =>
      this.changeRecords(godId, { level, pantheonLv }),
    );
    this.on(wire.ResGodBreakChangeMsg, ({ godId, breakcnt }) => this.grow(godId, { breakcnt }));
    this.on(wire.ResGodLockChangeMsg, ({ godId, islock }) => this.changeRecords(godId, { islock }));
    this.on(wire.ResGodSkillsMsg, ({ godId, skills }) => this.onGodInfoChange(godId, { skills }));
    this.on(wire.ResGodSkillUnloadMsg, ({ godId, skillId }) => {
      const skills = this.getGodInfo(godId)?.skills.filter(({ mid }) => mid !== skillId);
      this.onGodInfoChange(godId, { skills });
    });
    // A server may tell those alone that have changed.
    this.on(ResSelectRuneMsg, ({ godId, runes }) => {
      const others = this.details
        .get(godId)
        ?.runes.filter(held => !runes.some(({ star }) => star === held.star));
      const chosen = runes.map(rune => new GodRuneInfo({ ...rune }));
      this.onGodInfoChange(godId, { runes: [...(others ?? []), ...chosen].sort((a, b) => a.star - b.star) });
    });
    this.on(wire.ResGodBagFightPowerChangeMsg, ({ listPower }) => {
      for (const { godId, fightPower } of listPower) {
        const god = this.getGodPicInfo(godId);
        if (!god) continue;
        // What has made him stronger counts against monsters, too.
        god.fightPowerPve += fightPower - god.fightPower;
        god.fightPower = fightPower;
      }
    });
    this.on(wire.ResReincarnateMsg, ({ godId, reincarnateLv }) => {
      this.grow(godId, { reincarnateLv });
      this.passSlgGodIds = this.passSlgGodIds.filter(id => id !== godId);
    });
    this.on(wire.ResReincarnateSglPassMsg, ({ godIds }) => {
      this.passSlgGodIds = godIds;
    });
    this.on(wire.ResReincarnateUpdateSglPassMsg, ({ godId }) => addOnce(this.passSlgGodIds, godId));
  }

  private grow(godId: bigint, changed: SharedFields): void {
    this.changeRecords(godId, changed);
    this.outdate(godId);
  }

  /** Writes into both records of a god. */
  changeRecords(godId: bigint, changed: SharedFields): void {
    for (const record of this.recordsOf(godId)) Object.assign(record, copies.deepCopy(changed));
  }

  /** For the pantheon, by which a god's level follows those of others: who shows heroes hears of it. */
  setLevel(godId: bigint, growth: SharedFields & { level: number }): void {
    const isNews = this.recordsOf(godId).some(({ level }) => level !== growth.level);
    this.changeRecords(godId, growth);
    if (isNews) clock.callLater(this, this.notify);
  }

  /** Writes into a god's details, where they are there. */
  onGodInfoChange(godId: bigint, changed: Partial<GodInfo>): void {
    const god = this.details.get(godId);
    if (god) Object.assign(god, changed);
  }

  onGodAttributeChange({
    godId,
    savvy,
    aptitude,
    abilityinfo,
    abilityinfoPve,
  }: wire.ResGodAttributeChangeMsg): void {
    const god = this.details.get(godId);
    this.onGodInfoChange(godId, { savvy, aptitude });
    copies.clonAbilityInfo(god?.abilityInfo, abilityinfo);
    copies.clonAbilityInfo(god?.abilityInfoPve, abilityinfoPve);

    this.outdate(godId);
    const pictorial = this.getGodPicInfo(godId);
    if (pictorial) {
      this.announceGain(abilityinfo.fightPower - pictorial.fightPower);
      pictorial.fightPower = abilityinfo.fightPower;
      pictorial.fightPowerPve = abilityinfoPve.fightPower;
    }
    this.setBestFiveGods();
    MsgDispatcher.Instance.sendEvent(Message.GOD_ATTRIBUTE_CHANGE, godId);
  }

  /** What makes several gods stronger at once is one gain. */
  private announceGain(gain: number): void {
    if (gain <= 0) return;
    this.untoldGain += gain;
    clock.frameOnce(BANNER_FRAMES, this, this.tellGain);
  }

  private tellGain(): void {
    services.windows.showPowerGain(this.untoldGain);
    this.untoldGain = 0;
  }

  private followPresets(): void {
    const { presets } = this;
    this.on(troopWire.ResPreGodTroopInfosMsg, ({ troops }) => {
      presets.all = troops;
    });
    this.on(troopWire.ResPreGodTroopChangeInfosMsg, ({ troops }) => {
      for (const troop of troops) presets.put(troop);
    });
    this.on(troopWire.ResEditPreGodTroopMsg, ({ troop }) => presets.put(troop));
    this.on(troopWire.ResEditPreGodTroopNameMsg, ({ troopId, name }) => presets.rename(troopId, name));
    this.on(troopWire.ResRemovePreGodTroopMsg, ({ troopId }) => presets.remove(troopId));
    this.on(troopWire.ResTopPreGodTroopMsg, ({ troopId }) => presets.moveToTop(troopId));
  }

  /** Comes last, so that those who wait find their answer stored. */
  private followAnswers(): void {
    const answer = (god: GodInfo) => this.detailWaiters.answer(god.godId, god);
    this.onQuietly(wire.ResGodInfoMsg, ({ godInfo }) => answer(godInfo));
    this.onQuietly(wire.ResGodInfosMsg, ({ godInfos }) => godInfos.forEach(answer));
    this.onQuietly(wire.ResSimulateGodAbilityMsg, reply =>
      this.predictionWaiters.answer(growthKey(reply), reply.abilityInfo),
    );
    this.onQuietly(wire.ResGodAdjustInfoMsg, ({ godAbilityInfos }) =>
      this.zones.takeAdjusted(godAbilityInfos),
    );
  }

  // what follows from a change

  protected override notify(): void {
    this.setRpGods();
    this.setBestFiveGods();
    super.notify();
    clock.once(BURST, this, setMainGodRedPoint);
    clock.once(BURST, this, GatherSoulRP);
  }

  /** Of equal gods the one who fights is marked. */
  setRpGods(): void {
    this.hasRpGods = services.data.WarTeamData.fightersFirst(this.pictorials.values())
      .filter(god => god.keepLvl <= 0)
      .sort(
        (a, b) =>
          b.level - a.level || b.starCnt - a.starCnt || b.fightPower - a.fightPower || a.modelId - b.modelId,
      )
      .slice(0, FEW)
      .map(god => god.godId);
  }

  private setBestFiveGods(): void {
    const strongest = this.pictorials.values().sort((a, b) => b.fightPower - a.fightPower);
    this.bestFiveGods = strongest.slice(0, FEW).map(god => god.godId);
  }
}

function addOnce<T>(list: T[], value: T): void {
  if (!list.includes(value)) list.push(value);
}

/** Screens hold the records that they were opened with, and see them change. */
const updated = <T extends object>(known: T | undefined, told: T): T =>
  known ? Object.assign(known, told) : told;
