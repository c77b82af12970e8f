import type { ScenceRoleInfoParam } from '../../../protocol/chapter';
import type { ScenceRoleInfo } from '../../../protocol/roleRecords';
import { chapterOf } from '../../config/campaignTables';

const NAME = 0;
const numberFields = { 1: 'avatarMId', 2: 'avatarFMId', 3: 'vip', 4: 'vipShowState' } as const;

/** The other players who stand on the stages of the campaign. */
export class StagePassers {
  private readonly _chapterInfos = new Map<number, Map<number, ScenceRoleInfo[]>>();
  /** The chapters of which the server has told. On the stages of others nobody is known yet. */
  readonly told = new Set<number>();

  at(chapterId: number, stageId: number): readonly ScenceRoleInfo[] {
    return this._chapterInfos.get(chapterId)?.get(stageId) ?? [];
  }

  /**
   * A chapter's list comes anew each time it is looked at: who stands there already is replaced, and who has come from
   * another stage stands there no more.
   */
  add(stageId: number, passer: ScenceRoleInfo): void {
    this.takeFromOthers(stageId, passer.roleId);
    const chapter = this._chapterInfos.get(chapterOf(stageId)) ?? new Map<number, ScenceRoleInfo[]>();
    this._chapterInfos.set(chapterOf(stageId), chapter);
    const list = chapter.get(stageId) ?? [];
    chapter.set(stageId, list);
    const known = list.findIndex(({ roleId }) => roleId === passer.roleId);
    list[known < 0 ? list.length : known] = passer;
  }

  /** Stage 0 takes him off the map. */
  move(playerId: bigint, toStageId: number): void {
    const moved = this.takeFromOthers(toStageId, playerId);
    if (moved && toStageId) this.add(toStageId, moved);
  }

  remove(playerIds: readonly bigint[]): void {
    for (const playerId of playerIds) this.move(playerId, 0);
  }

  change(playerId: bigint, params: readonly ScenceRoleInfoParam[]): void {
    for (const [, list] of this.lists) {
      const passer = list.find(({ roleId }) => roleId === playerId);
      if (!passer) continue;
      for (const { key, value } of params) {
        if (key === NAME) passer.roleName = value;
        else if (key in numberFields)
          passer[numberFields[key as keyof typeof numberFields]] = Number.parseInt(value, 10) || 0;
      }
    }
  }

  clear(): void {
    this._chapterInfos.clear();
    this.told.clear();
  }

  /** Takes a player from all stages but one. */
  private takeFromOthers(stageId: number, playerId: bigint): ScenceRoleInfo | undefined {
    let taken: ScenceRoleInfo | undefined;
    for (const [other, list] of this.lists) {
      const index = list.findIndex(({ roleId }) => roleId === playerId);
      if (index >= 0 && other !== stageId) [taken] = list.splice(index, 1);
    }
    return taken;
  }

  private get lists(): [stageId: number, passers: ScenceRoleInfo[]][] {
    return [...this._chapterInfos.values()].flatMap(chapter => [...chapter]);
  }
}
