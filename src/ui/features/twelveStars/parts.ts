/*
 * Shared helpers of the tower's windows: picture paths, level names and the drawing of a head icon
 * for a god, an enemy or an empty slot. They translate differing data shapes into the one form
 * that `godItemUI` takes, with no click action. Health is not part of that form and is drawn in a
 * separate step.
 */
import { ResPath } from '../../../core/resPath';
import { itemIconUrl } from '../../../data/config/itemProtoManager';
import {
  q_starzone,
  RECOVERY_ITEM,
  TwelveStarProtoManger,
} from '../../../data/config/stars/twelveStarProtoManger';
import type { mStarEnemyGodsBean } from '../../../data/nodes/stars/starLevels';
import type { Health } from '../../../data/troops/health';
import type { Component } from '../../../platform/kit/component';
import type { View } from '../../../platform/kit/package';
import type { GodPictorialInfo } from '../../../protocol/godRecords';
import type { SglZoneGodElfInfo } from '../../../protocol/zoneRecords';
import { Bar, drawHealth } from '../../common/godIcons';
import { HeroClick } from '../../framework/icons/clicks';
import { godItemUI, godItemUInil } from '../../framework/icons/heroIcon';
import { partsOf } from '../../framework/icons/parts';
import type { PageTwelveStars } from '../../packages/PageTwelveStars';

type Components = (typeof PageTwelveStars)['components'];
/**
 * Turns a component's name into the type of its view, so a misspelt name fails to compile.
 */
export type Part<Name extends keyof Components> = View<Components[Name]>;

export const tables = TwelveStarProtoManger.Instance;

export const starPicture = (name: string) => `${ResPath.twelveStarUI}${name}`;
/**
 * A level without a row gets an empty name.
 */
export const levelName = (level: number) => q_starzone.find(level)?.q_name ?? '';

export function recoveryIcon(): string {
  return itemIconUrl(RECOVERY_ITEM);
}

export function drawGod(icon: Component, god: GodPictorialInfo | SglZoneGodElfInfo): void {
  const { modelId, godId, level, starCnt, skinModelId, reincarnateLv } = god;
  // A god without an `ownerId` field is passed on with null as its owner.
  const owner = 'ownerId' in god ? god.ownerId : null;
  godItemUI(icon, {
    modelId,
    godId,
    ownerId: owner,
    click: HeroClick.none,
    level,
    starCnt,
    skinModelId,
    reincarnateLv,
  });
}

/**
 * `star` replaces the god's own star count when the caller passes one.
 */
export function drawEnemy(icon: Component, god: mStarEnemyGodsBean, star = god.star): void {
  godItemUI(icon, {
    modelId: god.godMId,
    godId: god.id,
    ownerId: god.ownerId,
    click: HeroClick.none,
    level: god.level,
    starCnt: star,
    reincarnateLv: god.reincarnateLv,
  });
}

/** On a screen that asks whether to fight or to recover. The fallen show no level there. */
export function drawWounds(icon: Component, health: Health): void {
  const { m_level, m_level2 } = partsOf(icon);
  drawHealth(icon, health, true, Bar.red);
  // Must follow the drawing of the head, which is given the level to show; a god with hp 0 then
  // loses it in whichever level field the icon has.
  for (const level of [m_level, m_level2]) if (level && health.hp <= 0) level.text = '';
}

export function drawNobody(icon: Component): void {
  godItemUInil(icon);
  drawHealth(icon);
}
