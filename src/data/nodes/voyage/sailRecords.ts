import { I18nMgr } from '../../../core/i18nMgr';
import { GetNumArray, numberPairs } from '../../../framework/utils/text';
import type { RoleSimpleBean } from '../../../protocol/roleRecords';
import { type BossBean, type BoxBean, type UWEventBean, WarshipFacadeBean } from '../../../protocol/voyage';
import type { SglZoneGodElfGroup } from '../../../protocol/zoneRecords';
import { q_mgroup, q_monster_model } from '../../config/monsterTables';
import type { Row } from '../../config/table';
import { type q_voyage_award, q_voyage_boss } from '../../config/voyage/sailRobProtoMgr';

export const ESailEventType = { BATTLE_ROB: 1, TREASURE_BOX: 2, BATTLE_BOSS: 3 } as const;
/** The `flg` of `ResUWEventsChangeMsg`. */
export const EventChange = { added: 1, removed: 2, changed: 3 } as const;
/** The `flg` of `ResWarInfoMsg`: what the server answers. */
export const WarInfoKind = { preview: 0, revenge: 1, plunder: 2 } as const;
/** The `type` of a report. */
export const ReportType = { attackWon: 0, attackLost: 1, defenceHeld: 10, defenceLost: 11 } as const;
/** The `revenge` of a report. Any other value allows none. */
export const Revenge = { open: 0, taken: 1, none: 2 } as const;
export const TaskState = { open: 0, rewarded: 1 } as const;
export const PanelRedPoint = { treasure: 1 } as const;
/** The `image` of a cell of the treasure map whose piece hasn't been found. */
export const NO_PIECE = -1;
/** A boss's `hpRate` when it is unhurt. */
export const FULL_HP = 10000;
export const NO_SLOT = -1;

const NAME_ATTRIBUTE = 2;

export const isDefenceReport = ({ type }: { type: number }) => type >= 10 && type <= 19;
export const nameAttribute = (role: RoleSimpleBean) =>
  role.attributes.find(({ type }) => type === NAME_ATTRIBUTE);

/** A ship, a box or a boss on the sea. */
export class SailEvent {
  id = 0;
  /** Its slot, from 0. */
  pos = NO_SLOT;
  type = 0;
  info: WarshipFacadeBean | BoxBean | BossBean | null = null;
  cdActive = 0;
  /** Seconds until it leaves the sea. */
  cdExpire = 0;

  init({ eId, type, attach }: UWEventBean): this {
    const byType = {
      [ESailEventType.BATTLE_ROB]: attach.wsFacade,
      [ESailEventType.TREASURE_BOX]: attach.box,
      [ESailEventType.BATTLE_BOSS]: attach.boss,
    };
    this.id = eId;
    this.type = type;
    this.info = byType[type as keyof typeof byType]?.[0] ?? null;
    this.parseLocName();
    return this;
  }

  /** Robots are named by language markers. */
  parseLocName(): void {
    const name = this.info instanceof WarshipFacadeBean && nameAttribute(this.info.ownerFacade);
    if (name) name.value = I18nMgr.Instance.parseLocName(name.value);
  }
}

export class SailTaskInfo {
  id = 0;
  state: number = TaskState.open;
  total = 0;
  progress = 0;
  info: Row<typeof q_voyage_award> | null = null;

  init(row: Row<typeof q_voyage_award>): this {
    this.id = row.q_key;
    this.info = row;
    this.total = row.q_num;
    return this;
  }

  get isReady(): boolean {
    return this.state === TaskState.open && this.progress >= this.total;
  }
}

export class ProduceInfo {
  unitOutput = 0;
  /** Seconds. */
  unitTime = 60;
  startTime = 0;
  countTime = 0;
}

/** What the plunder of a ship would bring, and who defends it. */
export class RobPreviewInfo {
  type: number = WarInfoKind.preview;
  woods = 0;
  pearls = 0;
  defGods: SglZoneGodElfGroup[] = [];
}

/** What the tables say of a sea boss. Without a group its `monster` is 0. */
export function seaBossOf(bossId: number) {
  const row = q_voyage_boss.get(bossId);
  if (!row) return undefined;
  const [group, level = 1] = GetNumArray(row.q_boss);
  const monster = numberPairs(q_mgroup.find(group)?.q_monGroup)[0]?.[0] ?? 0;
  return { row, level, monster, name: q_monster_model.find(monster)?.q_name ?? '' };
}
