/*
 * Turns chosen gods or fighters into report records and sends them to the server at three points:
 * when the troop is fixed, while the fight runs, and at its end. The start reports take abilities
 * from god records or from ready entries, while the later ones read the fighters themselves. The
 * class keeps no state of its own, but the running and end reports share the hit figures in each
 * fighter's data and clear them as they read, so the order and number of calls matter.
 */
import { AssistKey } from '../../data/nodes/gods/assisGodsDataNode';
import { warpChooseGodInfos } from '../../data/troops/fightingGods';
import { MsgDispatcher } from '../../framework/msgDispatcher';
import {
  ReqSglEndZoneFightMsg,
  ReqSglEnterZoneFightMsg,
  ReqSglFightingAbilityMsg,
  SglFightUnitAttInfo,
  SglFightUnitDmgInfo,
  SglFightUnitSummaryInfo,
} from '../../protocol/fightReport';
import type { GodInfo } from '../../protocol/godRecords';
import { PlayerAbilityInfo } from '../../protocol/roleRecords';
import type { ResZoneFightGodsMsg } from '../../protocol/troops';
import type { Player3D } from '../fighter/player3D';
import { getAbility } from '../rules/util/attributeBonus';

type Fighters = readonly Player3D[];
/**
 * Without a `troopIndex` the god is reported under troop 0.
 */
type Chosen = { readonly godInfo: GodInfo; readonly troopIndex?: number };

/** What the server is told of a god who has fallen. */
export type DeathCheck = readonly [attributes: SglFightUnitAttInfo, summary: SglFightUnitSummaryInfo];

/** The reports by which the server checks a fight that it hasn't seen. None of them is answered. */
export class FightVerifyLogic {
  // when the troop is fixed

  static handleResZoneFightGodsMsg(
    { zoneModelId, gods }: ResZoneFightGodsMsg,
    assistKey: string | null | undefined,
    isPVE: boolean,
  ) {
    // Only a null or undefined `assistKey` falls back to the mercenary key.
    FightVerifyLogic.handleChooseDatas(
      zoneModelId,
      warpChooseGodInfos(gods, assistKey ?? AssistKey.mercenary),
      isPVE,
    );
  }

  static handleHookBeginFightCheck(zoneId: number, chosen: readonly Chosen[], isPVE: boolean) {
    FightVerifyLogic.handleChooseDatas(zoneId, chosen, isPVE);
  }

  static handleStarMazeFightGodsMsg(zoneId: number, entries: SglFightUnitAttInfo[]) {
    FightVerifyLogic.sendEnterCopyCheckInfo(zoneId, entries);
  }

  static handleChooseDatas(zoneId: number, chosen: readonly Chosen[], isPVE: boolean) {
    // One entry for each chosen god, in the same order. An empty choice still sends a report, with
    // an empty list.
    const entries = chosen.map(god => FightVerifyLogic.toSglFightUnitAttInfo(god, isPVE));
    FightVerifyLogic.sendEnterCopyCheckInfo(zoneId, entries);
  }

  static toSglFightUnitAttInfo({ godInfo, troopIndex = 0 }: Chosen, isPVE: boolean): SglFightUnitAttInfo {
    // The ability is worked out from the god's record, since no fighter is needed at this point;
    // `isPVE` is passed on to that calculation.
    const ability = getAbility(godInfo, isPVE);
    return new SglFightUnitAttInfo({ troopIndex, fightUId: godInfo.godId, ability });
  }

  static sendEnterCopyCheckInfo(sglzoneModelId: number, fighterAtts: SglFightUnitAttInfo[]) {
    send(new ReqSglEnterZoneFightMsg({ sglzoneModelId, fighterAtts }));
  }

  // while it runs

  static handleFightTempCheck(fighters: Fighters) {
    // The builders are handed to `map` unbound. That works because they call each other by the
    // class name and never through `this`. The second list also resets each fighter's largest hit.
    FightVerifyLogic.sendCopyTempCheckInfo(
      fighters.map(FightVerifyLogic.toSglFightUnitAttInfoFromPlayer),
      fighters.map(FightVerifyLogic.makeSglFightUnitDmgInfo),
    );
  }

  static sendCopyTempCheckInfo(fighterAtts: SglFightUnitAttInfo[], maxDmgInfo: SglFightUnitDmgInfo[]) {
    send(new ReqSglFightingAbilityMsg({ fighterAtts, maxDmgInfo }));
  }

  // at its end

  /** The extras are of those who are no longer in the fight; they have no largest hit. */
  static handleFightEndCheck(
    zoneId: number,
    fighters: Fighters,
    extraAttributes?: readonly SglFightUnitAttInfo[] | null,
    extraSummaries?: readonly SglFightUnitSummaryInfo[] | null,
  ) {
    // Extras join the attributes and summaries but not the hits, so the lists may differ in
    // length: 3 fighters and 2 extras of each kind give 5, 5 and 3 entries. The hits cover only
    // what came after the last running report, which has cleared the earlier ones.
    const lists = FightVerifyLogic.makeFightEndCheckInfo(fighters, extraAttributes, extraSummaries);
    const hits = fighters.map(FightVerifyLogic.makeSglFightUnitDmgInfo);
    FightVerifyLogic.sendCopyEndCheckInfo(zoneId, ...lists, hits);
  }

  static makeFightEndCheckInfo(
    fighters: Fighters,
    extraAttributes?: readonly SglFightUnitAttInfo[] | null,
    extraSummaries?: readonly SglFightUnitSummaryInfo[] | null,
  ): [SglFightUnitAttInfo[], SglFightUnitSummaryInfo[]] {
    // The tuple's order is that of the parameters of `sendCopyEndCheckInfo`, into which it is
    // spread. Swapping the two would mix up the lists.
    return [
      [...fighters.map(FightVerifyLogic.toSglFightUnitAttInfoFromPlayer), ...(extraAttributes ?? [])],
      [...fighters.map(FightVerifyLogic.makeSglFightUnitSummaryInfo), ...(extraSummaries ?? [])],
    ];
  }

  /**
   * Both records hold the values at the moment of the call. They have the shape of the extras that
   * `handleFightEndCheck` accepts for those who have gone.
   */
  static makeWhenPlayerDie(fighter: Player3D): DeathCheck {
    return [
      FightVerifyLogic.toSglFightUnitAttInfoFromPlayer(fighter),
      FightVerifyLogic.makeSglFightUnitSummaryInfo(fighter),
    ];
  }

  static sendCopyEndCheckInfo(
    sglzoneModelId: number,
    fighterAtts: SglFightUnitAttInfo[],
    fightSummary: SglFightUnitSummaryInfo[],
    maxDmgInfo: SglFightUnitDmgInfo[],
  ) {
    send(new ReqSglEndZoneFightMsg({ sglzoneModelId, fighterAtts, fightSummary, maxDmgInfo }));
  }

  // the records of one fighter

  static toSglFightUnitAttInfoFromPlayer(fighter: Player3D): SglFightUnitAttInfo {
    const { troopIndex, tsLongID: fightUId } = fighter.getFightData();
    const ability = FightVerifyLogic.toPlayerAbilityInfo(fighter);
    return new SglFightUnitAttInfo({ troopIndex, fightUId, ability });
  }

  static toPlayerAbilityInfo(fighter: Player3D): PlayerAbilityInfo {
    const values = fighter.fightDataGetter;
    // A fighter without a getter still gets an entry, with an ability record left at its defaults.
    if (!values) return new PlayerAbilityInfo();
    return new PlayerAbilityInfo({
      attack: values.getBaseAttack(),
      dodgeRate: values.getBaseDodgeRate(),
      hitRate: values.getBaseHitRate(),
      maxHp: toLong(fighter.health.getHpMaxV1()),
      defence: values.getBaseDefence(),
      dmgAddRate: values.getBaseDmgAddRate(),
      dmgReduceRate: values.getBaseDmgReduceRate(),
      critRate: values.getBaseCritRate(),
      critForceRate: values.getBaseForceRate(),
      critDmgReduceRate: values.getBaseCritDmgReduceRate(),
      antiCritRate: values.getBaseAntiCritRate(),
      antiNegRate: values.getBaseAntiNegRate(),
      negUpRate: values.getNegUpRateV1(),
      cureUpRate: values.getCureUpRateV1(),
      cureRecUpRate: values.getCureRecUpRateV1(),
      toWorDmgAddRate: values.getToWorDmgAddRate(),
      toAsaDmgAddRate: values.getToAsaDmgAddRate(),
      toAstDmgAddRate: values.getToAstDmgAddRate(),
      toMagDmgAddRate: values.getToMagDmgAddRate(),
      toTakDmgAddRate: values.getToTakDmgAddRate(),
      toWorDmgReduceRate: values.getToWorDmgReduceRate(),
      toAsaDmgReduceRate: values.getToAsaDmgReduceRate(),
      toAstDmgReduceRate: values.getToAstDmgReduceRate(),
      toMagDmgReduceRate: values.getToMagDmgReduceRate(),
      toTakDmgReduceRate: values.getToTakDmgReduceRate(),
      fightPower: fighter.identity.getGodInfo()?.abilityInfo.fightPower ?? 0,
    });
  }

  static makeSglFightUnitSummaryInfo(fighter: Player3D): SglFightUnitSummaryInfo {
    const { tsLongID, fightVerifyData: figures } = fighter.getFightData();
    // The duration runs from the first injury time to the last, not over the whole fight, and is
    // rounded after the division: times of 1000 and 4600 give 3.6, sent as 4.
    return new SglFightUnitSummaryInfo({
      fightUId: tsLongID,
      fightDuration: Math.round((figures.lastInjureTime - figures.firstInjureTime) / 1000),
      dmgAll: toLong(figures.allInjureOtherValue),
      dead: fighter.isDie() ? 1 : 0,
    });
  }

  /** The largest hit since the last report: reading it begins the count anew. */
  static makeSglFightUnitDmgInfo(fighter: Player3D): SglFightUnitDmgInfo {
    const { tsLongID, fightVerifyData: figures } = fighter.getFightData();
    // The record must be built before the figures are cleared, or it would carry zeros. A second
    // call with no hit in between reports 0, so call this once per report.
    const hit = new SglFightUnitDmgInfo({
      fightUId: tsLongID,
      maxDmg: toLong(figures.maxInjure),
      dmgAtk: toLong(figures.maxInjureAttack),
    });
    figures.maxInjure = figures.maxInjureAttack = 0;
    return hit;
  }
}

const send = (report: object) => MsgDispatcher.Instance.sendNetData(report);
/**
 * `BigInt` throws on fractions, NaN and infinities. Fractions are therefore cut towards zero, 12.9
 * to 12, and what isn't finite becomes 0.
 */
const toLong = (value: number) => BigInt(Number.isFinite(value) ? Math.trunc(value) : 0);
