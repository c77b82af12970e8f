import type { Res2RobFerryMsg } from '../../protocol/soulFerry';
import type {
  ResSelectZoneDefendGodsMsg,
  ResZoneFightGodsMsg,
  ResZoneFightSelectorMsg,
} from '../../protocol/troops';
import type { ResEnterSglZoneMsg, ResSglGodElfsMsg, ResSglPlayerElfsMsg } from '../../protocol/zoneFight';
import type { BossInfo } from './bossInfo';
import type { EnemyTeams, SelectGodPageParam, TroopSlots } from './selectGodPageParam';

/** What the formation window does when the player confirms. */
export const OpeningType = { fight: 0, defend: 1, save: 2, arrange: 3 } as const;
export type OpeningType = (typeof OpeningType)[keyof typeof OpeningType];

type ZoneReply = ResEnterSglZoneMsg | ResSglGodElfsMsg | ResSglPlayerElfsMsg | Res2RobFerryMsg;
export type FightReply = ResZoneFightGodsMsg | ZoneReply;
export type DefendReply = ResSelectZoneDefendGodsMsg | ZoneReply;
/** Five god ids for each troop, 0 for an empty slot: the answer of modes with several troops. Nothing is saved yet. */
export type ArrangedTroops = Map<number, bigint[]>;

/** What the opener hears. Types 0 and 3 are called without a value when the player leaves. */
export interface FormationCallbacks {
  [OpeningType.fight]: (answer?: FightReply | ArrangedTroops) => void;
  [OpeningType.defend]: (answer: DefendReply | ArrangedTroops) => void;
  [OpeningType.save]: (zoneModelId: number, troopIndex: number) => void;
  [OpeningType.arrange]: (slots?: TroopSlots) => void;
}

/** The arguments of the formation window. One record serves all openings: the window copies what it keeps. */
export class SelectGodParam {
  multiple = false;
  zoneModelId = 0;
  /** The position in `troopIndexs` of the troop that is shown first. */
  index = 0;
  troopIndexs: readonly number[] = [];
  cb: FormationCallbacks[OpeningType] | null | undefined = undefined;
  type: OpeningType = OpeningType.fight;
  gods: TroopSlots | undefined = undefined;
  boss: BossInfo | undefined = undefined;
  enemyTeam: EnemyTeams | undefined = undefined;
  devilId = 0n;
  /** The request by which the mode was joined. */
  msg: object | null | undefined = undefined;
  showSwich = false;
  /** How many gods may fight, 0 for a whole troop. */
  onlyCount = 0;
  selectMsg: ResZoneFightSelectorMsg | undefined = undefined;
  enemyDragons: SelectGodPageParam['enemyDragons'] = undefined;
  dynamic: SelectGodPageParam | undefined = undefined;

  init(): this {
    return Object.assign(this, new SelectGodParam());
  }
}
