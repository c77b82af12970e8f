/*
 * Builds the god records for trial fights, in which the player's gods count with fixed stars and
 * level and some gods are lent. Abilities of own gods come from the server: the data object asks
 * through the node, whose message handler passes the reply back to be stored by god id before
 * waiting callbacks run. Lent gods are looked up first and need no question. `getFightChooseGods`
 * and `getGodPictorialInfos` read just what is stored, so an own god is missing there until its
 * reply has come.
 */
import { services } from '../../../framework/services';
import {
  type ActTrialGodBean,
  ReqActTrialGodInfoMsg,
  ResActTrialGodInfoMsg,
} from '../../../protocol/activities';
import type { GodInfo, GodPictorialInfo } from '../../../protocol/godRecords';
import type { PlayerAbilityInfo } from '../../../protocol/roleRecords';
import { CopyAllProtoManager } from '../../config/copyAllProtoManager';
import { CopyTypeName } from '../../config/copyTypeName';
import { getGodSkills } from '../../config/gods/godSkills';
import { getNewPictorialInfo } from '../../gods/godRecordCopies';
import { GodWarChooseData } from '../../gods/godWarChooseData';
import { TroopIndex } from '../../troops/troopIndex';
import { DataNode } from '../dataNode';
import { AssistKey } from '../gods/assisGodsDataNode';
import { godForShow } from '../player/godForShow';
import { Waiters } from '../waiters';

/**
 * Replaces the god's own stars and level in `onTrial`; the god's breakcnt is kept.
 */
const Trial = { stars: 15, level: 330 } as const;

/** The activity in which the player's gods fight at a fixed strength, beside those that it lends. */
export class NewActivitySglNode extends DataNode {
  private readonly m_data = new NewActivitySglData(this);

  init(): void {
    this.on(ResActTrialGodInfoMsg, message => this._updateGodInfo(message));
  }

  override getData(): NewActivitySglData {
    return this.m_data;
  }

  reqActTrialGodInfo(godIds: bigint[], callback?: (reply: ResActTrialGodInfoMsg) => void): void {
    this.ask(new ReqActTrialGodInfoMsg({ godIds }), ResActTrialGodInfoMsg, callback);
  }

  private _updateGodInfo({ godAbilityInfos }: ResActTrialGodInfoMsg): void {
    this.m_data.setAbilitys(godAbilityInfos);
  }
}

/** Makes the records with which gods are shown and fight on trial. */
export class NewActivitySglData {
  private readonly m_abilitys = new Map<bigint, PlayerAbilityInfo>();
  /**
   * Callbacks by god id, held until a reply names that god.
   */
  private readonly waiting = new Waiters<bigint, PlayerAbilityInfo>();

  constructor(private readonly node: NewActivitySglNode) {}

  setAbilitys(list: readonly ActTrialGodBean[]): void {
    for (const { godId, abilityInfo } of list) this.m_abilitys.set(godId, abilityInfo);
    // The whole list is stored before the first callback runs, so a callback can already read the
    // other gods of the same reply.
    for (const { godId, abilityInfo } of list) this.waiting.answer(godId, abilityInfo);
    // An empty reply names no god: it belongs to the question that was asked first, which has no other answer.
    const { oldest } = this.waiting;
    if (!list.length && oldest) this.waiting.delete(oldest);
  }

  getAbility(godId: bigint): PlayerAbilityInfo | undefined {
    return this.m_abilitys.get(godId);
  }

  /** Doesn't call back for a god of whom the server tells nothing. */
  reqAbility(godId: bigint, callback: (ability: PlayerAbilityInfo) => void): void {
    const known = this.getAbility(godId);
    // A known ability is handed over at once, so the callback may run before this method returns.
    if (known) {
      callback(known);
      return;
    }
    this.waiting.add(godId, callback);
    this.node.reqActTrialGodInfo([godId]);
  }

  /**
   * Null or undefined gives an empty list. No ability is read: the power is the one that `onTrial`
   * computes by default.
   */
  getFightGods(gods?: readonly GodPictorialInfo[] | null): GodPictorialInfo[] {
    return (gods ?? []).map(god => onTrial(god));
  }

  /**
   * Stars and level of an own god are taken as passed, without `onTrial`, so the record must
   * already be at trial strength, as those from `getFightGods` are.
   */
  reqGodInfo(god: GodPictorialInfo, callback: (details: GodInfo) => void): void {
    const lent = lentGod(god.godId);
    if (lent) callback(lent);
    else this.reqAbility(god.godId, ability => callback(this._getGodInfo(god, ability)));
  }

  /**
   * Unknown gods are left out, but the others keep their places: with the second of three unknown,
   * the slots are 1 and 3.
   */
  getFightChooseGods(godIds: readonly bigint[]): GodWarChooseData[] {
    const ownGod = (godId: bigint) => {
      const own = this.own(godId);
      return own && this._getGodInfo(onTrial(own.god), own.ability);
    };
    return this._getGodWarChooseDatas(godIds.map(godId => lentGod(godId) ?? ownGod(godId)));
  }

  /** By slot; nothing for a god who isn't known. */
  getGodPictorialInfos(godIds: readonly bigint[]): (GodPictorialInfo | undefined)[] {
    return godIds.map(godId => {
      const lent = services.data.AssisGodsNode.getAssisGodPictorialInfo(godId, AssistKey.trial);
      const own = this.own(godId);
      return lent ?? (own && onTrial(own.god, own.ability.fightPower));
    });
  }

  /**
   * Both halves are needed: without the record or without the ability the god counts as unknown.
   */
  private own(godId: bigint) {
    const [god, ability] = [services.data.GodData.getGodPicInfo(godId), this.getAbility(godId)];
    return god && ability ? { god, ability } : undefined;
  }

  private _getGodInfo(god: GodPictorialInfo, ability: PlayerAbilityInfo): GodInfo {
    const { modelId, godId, level, starCnt, breakcnt, equips, magicweapon, secretweapon } = god;
    const { skinModelId, arms, slots, reincarnateLv } = god;
    return godForShow(modelId, {
      ...{ godId, level, starCnt, breakcnt, reincarnateLv, skinModelId },
      ...{ equips, magicweapon, secretweapon, arms, slots },
      fightPower: ability.fightPower,
      abilityInfo: ability,
      abilityInfoPve: ability,
      skills: getGodSkills(modelId, breakcnt, starCnt),
    });
  }

  private _getGodWarChooseDatas(gods: readonly (GodInfo | undefined)[]): GodWarChooseData[] {
    return gods.flatMap((god, slot) =>
      god ? new GodWarChooseData(god, slot + 1, TroopIndex.godTrialActivity) : [],
    );
  }
}

/**
 * `getAssisGodInfo` takes the key before the god id, the other way round from
 * `getAssisGodPictorialInfo`.
 */
const lentGod = (godId: bigint) => services.data.AssisGodsNode.getAssisGodInfo(AssistKey.trial, godId);

/**
 * The default power is computed only when the caller passes none.
 */
function onTrial(
  god: GodPictorialInfo,
  power = CopyAllProtoManager.Instance.getFightPower(CopyTypeName.copyActivityTryGod, god),
): GodPictorialInfo {
  return getNewPictorialInfo(god.godId, god.modelId, Trial.stars, Trial.level, god.breakcnt, power);
}
