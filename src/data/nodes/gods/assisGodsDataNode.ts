import { services } from '../../../framework/services';
import {
  ReqChooseAssisGodMsg,
  ResAssisGodsInfoMsg,
  ResChooseAssisGodMsg,
} from '../../../protocol/assistGods';
import type { GodInfo, GodPictorialInfo } from '../../../protocol/godRecords';
import { ResMyPlayerInfoMsg } from '../../../protocol/player';
import type { SglZoneAbilityBean, SglZoneGodElfInfo } from '../../../protocol/zoneRecords';
import { CopyAllProtoManager } from '../../config/copyAllProtoManager';
import { CopyTypeName } from '../../config/copyTypeName';
import { changeGodInfo, changeGodPictorialInfo } from '../../gods/godRecordCopies';
import { DataNode } from '../dataNode';

/** Where gods come from that aren't the player's own. */
export const AssistKey = {
  starZone: 'STAR_ZONE',
  trial: 'ACT_TRIAL_GOD_SGLZONE',
  mercenary: 'GUILD_MERC',
} as const;

/**
 * Whether gods of a source may stand in the troops of a zone: in the twelve stars those that were chosen there, against
 * other monsters the mercenaries. Players meet one another with their own. Trials say themselves who fights.
 */
export function mayAssist(key: string, zoneId: number): boolean {
  const isStarZone = zoneId === CopyTypeName.copyStar;
  if (key === AssistKey.starZone) return isStarZone;
  return key !== AssistKey.mercenary || (!isStarZone && CopyAllProtoManager.Instance.isPVEFight(zoneId));
}

/** What one source offers under one sub key: a star zone, an activity. */
export interface AssisGodsEntry {
  readonly skey: number;
  /** 0 while its gods may be chosen. */
  flg: number;
  readonly gods: readonly SglZoneGodElfInfo[];
  chosenIds: readonly bigint[];
  /** What fights have left of its gods. */
  readonly fAbilitys: readonly SglZoneAbilityBean[];
}

const CHOSEN = 1;
/** A source without sub keys has the one entry 0. */
const named = (subKeys: readonly number[]) => (subKeys.length ? subKeys : [0]);

/** Gods that fight for the player without being his, in the same records as his own, marked with their source. */
export class AssisGodsDataNode extends DataNode {
  private readonly sources = new Map<string, Map<number, AssisGodsEntry>>();

  init(): void {
    this.on(ResAssisGodsInfoMsg, ({ key, skey, flg, abilitys, godIds, fAbilitys }) => {
      const entries = this.sources.get(key) ?? new Map<number, AssisGodsEntry>();
      this.sources.set(key, entries);
      for (const one of named(skey))
        entries.set(one, { skey: one, flg, gods: abilitys, chosenIds: godIds, fAbilitys });
    });
    this.on(ResChooseAssisGodMsg, ({ key, skey, godId }) => {
      for (const one of named(skey)) {
        const entry = this.sources.get(key)?.get(one);
        if (entry) Object.assign(entry, { flg: CHOSEN, chosenIds: godId });
      }
    });
    // Only the guild lends heroes.
    this.on(ResMyPlayerInfoMsg, ({ guild }) => guild || this.sources.delete(AssistKey.mercenary));
  }

  // choosing

  getAssisGodsInfo(key: string): ReadonlyMap<number, AssisGodsEntry> {
    return this.sources.get(key) ?? new Map();
  }

  GetChoosedGod(entry: AssisGodsEntry | undefined): SglZoneGodElfInfo | undefined {
    return entry?.gods.find(({ godId }) => entry.chosenIds.includes(godId));
  }

  openAssisGodsDlg(key: string, skey?: number): void {
    services.windows.openAssisGodsDlg(key, skey);
  }

  ReqChooseAssisGod(key: string, skey: number, godIds: bigint[]): void {
    this.send(new ReqChooseAssisGodMsg({ key, skey: [skey], godId: godIds }));
  }

  // one god

  getAssisGodInfo(key: string, godId: bigint): GodInfo | undefined {
    const found = this.find(godId, key);
    return found && Object.assign(changeGodInfo(found.god), { assKey: found.key });
  }

  getAssisGodPictorialInfo(godId: bigint, key?: string): GodPictorialInfo | undefined {
    const found = this.find(godId, key);
    return found && pictureOf(found.god, found.key);
  }

  /** The ids of lent gods are unique over all sources, so the troop doesn't matter. */
  getFightAssisGod(godId: bigint, _troop: number): GodPictorialInfo | undefined {
    return this.getAssisGodPictorialInfo(godId);
  }

  openAssGodDetailDlg(_zoneId: number, godId: bigint): void {
    const found = this.find(godId);
    if (found)
      services.windows.openGodDetailDlg(Object.assign(changeGodInfo(found.god), { assKey: found.key }));
  }

  // the gods of a zone

  /** Adds them to the list. */
  getWarTeamAssisGods(zoneId: number, list: GodPictorialInfo[] = []): GodPictorialInfo[] {
    for (const key of [AssistKey.starZone, AssistKey.mercenary])
      if (mayAssist(key, zoneId)) list.push(...this.usable(key));
    return list;
  }

  /** Adds the trial gods of an activity to the list. */
  getAssisGodsBysKey(_zoneId: number, activityId: string, list: GodPictorialInfo[] = []): GodPictorialInfo[] {
    list.push(...this.usable(AssistKey.trial, ({ skey }) => String(skey) === activityId));
    return list;
  }

  /** Of a star zone only the chosen god fights; other sources lend all that they offer. */
  private usable(key: string, isWanted = (_entry: AssisGodsEntry) => true): GodPictorialInfo[] {
    return [...this.getAssisGodsInfo(key).values()]
      .filter(isWanted)
      .flatMap(entry => (key === AssistKey.starZone ? (this.GetChoosedGod(entry) ?? []) : entry.gods))
      .map(god => pictureOf(god, key));
  }

  private find(godId: bigint, onlyKey?: string) {
    for (const key of onlyKey ? [onlyKey] : this.sources.keys()) {
      for (const { gods } of this.getAssisGodsInfo(key).values()) {
        const god = gods.find(one => one.godId === godId);
        if (god) return { key, god };
      }
    }
    return undefined;
  }
}

const pictureOf = (god: SglZoneGodElfInfo, assKey: string): GodPictorialInfo =>
  Object.assign(changeGodPictorialInfo(god), { assKey });
