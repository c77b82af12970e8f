import { ResPath } from '../../../core/resPath';
import { q_item } from '../../../data/config/itemTables';
import { RECOVERY_ITEM, TwelveStarProtoManger } from '../../../data/config/stars/twelveStarProtoManger';
import type { mStarEnemyGodsBean } from '../../../data/nodes/stars/starLevels';
import type { Health } from '../../../data/troops/health';
import { GlobalConst } from '../../../framework/utils/globalConst';
import type { Component } from '../../../platform/kit/component';
import type { View } from '../../../platform/kit/package';
import type { GodPictorialInfo } from '../../../protocol/godRecords';
import type { SglZoneGodElfInfo } from '../../../protocol/zoneRecords';
import { HeroClick } from '../../framework/icons/clicks';
import { godItemUI, godItemUIDead, godItemUInil, godItemUIProcess } from '../../framework/icons/heroIcon';
import type { PageTwelveStars } from '../../packages/PageTwelveStars';

type Components = (typeof PageTwelveStars)['components'];
export type Part<Name extends keyof Components> = View<Components[Name]>;

export const tables = TwelveStarProtoManger.Instance;
export const Bar = { red: 0, green: 1 } as const;

export const starPicture = (name: string) => `${ResPath.twelveStarUI}shier_${name}`;
export const levelName = (level: number) => tables.get_q_star_zone(level)?.q_name ?? '';

export function recoveryIcon(): string {
  const item = q_item.find(RECOVERY_ITEM);
  return item ? ResPath.getGoodsIcon(item.q_icon_id) : '';
}

export function drawGod(icon: Component, god: GodPictorialInfo | SglZoneGodElfInfo): void {
  const { modelId, godId, level, starCnt, skinModelId, reincarnateLv } = god;
  const owner = 'ownerId' in god ? god.ownerId : null;
  godItemUI(icon, modelId, godId, owner, HeroClick.none, level, starCnt, skinModelId, reincarnateLv);
}

export function drawEnemy(icon: Component, god: mStarEnemyGodsBean, star = god.star): void {
  godItemUI(icon, god.godMId, god.id, god.ownerId, HeroClick.none, god.level, star, 0, god.reincarnateLv);
}

export function drawHealth(icon: Component, { hp, anger }: Health, bar: number): void {
  godItemUIProcess(icon, true, hp, GlobalConst.maxHp, anger, GlobalConst.maxSp, bar);
  godItemUIDead(icon, hp <= 0);
}

export function drawNobody(icon: Component): void {
  godItemUInil(icon);
  godItemUIProcess(icon, false);
  godItemUIDead(icon, false);
}
