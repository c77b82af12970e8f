/*
 * Holds the player's peak arena troops while he edits them and sends them to the server. Gods are
 * read from the shared troop store at each call of `peakTeams`, whereas `hide` stays as edited
 * until `forgetTeams` runs. Both ways of saving do nothing outside the time for edits.
 */
import { CopyTypeName } from '../../../data/config/copyTypeName';
import { TopArenaProtoMgr } from '../../../data/config/peakArena/topArenaProtoMgr';
import { inEditTime, PEAK_ARENA, troopIndexs } from '../../../data/nodes/peakArena/peakRules';
import { TROOP_SIZE } from '../../../data/troops/troopIndex';
import { WarTeamMsg } from '../../../data/troops/warTeamMsg';
import { ClassUtil } from '../../../framework/classUtil';
import { ofPlayer } from '../../../framework/ofPlayer';
import { services } from '../../../framework/services';
import { GodPictorialInfo } from '../../../protocol/godRecords';

// The player's troops for the peak arena.

export interface PeakTeam {
  readonly troop: number;
  /** Five, 0 for an empty slot. */
  gods: bigint[];
  hide: number;
}

/** Their `hide` is as edited, until it has been saved. */
const edited = ofPlayer({ teams: [] as PeakTeam[] });

/**
 * Gives out the same objects until they are forgotten, so a screen may set `hide` on them and the
 * next save finds it. `gods` is replaced by a new array on each call, so changes made to it
 * directly don't last.
 */
export function peakTeams(): PeakTeam[] {
  const store = services.data.WarTeamData;
  if (!edited.teams.length)
    edited.teams = troopIndexs.map(troop => ({
      troop,
      gods: [],
      hide: WarTeamMsg.Instance.getTroopHide(troop),
    }));
  // A stored troop may be shorter than five: [7n, 8n] becomes [7n, 8n, 0n, 0n, 0n].
  for (const team of edited.teams)
    team.gods = Array.from({ length: TROOP_SIZE }, (_, slot) => store.getWarTeam(team.troop)[slot] ?? 0n);
  return edited.teams;
}

export function forgetTeams(): void {
  edited.teams = [];
}

export function ReqEditGodTroopGroup(callback?: () => void): void {
  if (!inEditTime()) return;
  const messages = WarTeamMsg.Instance;
  const teams = peakTeams();
  // Sends `hide` just for troops where it differs from what the messages hold.
  for (const { troop, hide } of teams)
    if (hide !== messages.getTroopHide(troop)) messages.ReqGodTroopHihe(troop, hide);
  messages.ReqEditGodTroopGroup(
    messages.editsOf(new Map(teams.map(({ troop, gods }) => [troop, gods]))),
    () => {
      // Dropped before the callback, so a redraw there reads `hide` afresh.
      forgetTeams();
      callback?.();
    },
  );
}

/** Opens the formation window on one troop, and saves all that it gives back. */
export function ReqEditGodTroop({ troop }: PeakTeam, callback?: () => void): void {
  if (!inEditTime()) return;
  const messages = WarTeamMsg.Instance;
  const opening = {
    index: troopIndexs.indexOf(troop),
    troopIndex: troopIndexs,
    zoneModelId: CopyTypeName.copyPeakArena,
    multiple: true,
  };
  messages.OpenSelectGodPage(opening, null, troops => {
    // The time for edits may have ended while the window was open, so it is checked again.
    if (!(troops instanceof Map) || !inEditTime()) return;
    messages.ReqEditGodTroopGroup(messages.editsOf(troops), () => {
      messages.closeFormation();
      callback?.();
    });
  });
}

/** A copy of one of the player's gods as he fights in the peak arena. */
export function getFakeGodPictInfo(godId: bigint, callback: (god?: GodPictorialInfo) => void): void {
  const { GodData } = services.data;
  const peak = TopArenaProtoMgr.Instance;
  GodData.GetGodAdjustInfo(PEAK_ARENA, godId, ability => {
    const own = GodData.getGodPicInfo(godId);
    callback(
      own &&
        Object.assign(ClassUtil.deepCopy(own, new GodPictorialInfo()), {
          fightPower: ability?.fightPower ?? own.fightPower,
          equips: peak.getEquips(own.modelId, own.equips),
          slots: peak.maxSlots,
        }),
    );
  });
}
