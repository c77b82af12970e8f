import { ResPath } from '../../../core/resPath';
import { q_skin } from '../../../data/config/godLookTables';
import { q_lvattr_base, q_monster_model } from '../../../data/config/monsterTables';
import type { Id } from '../../../data/config/table';
import { getGodIconQuality, getGodStars, getQualityColor, getSpecialStar } from '../../../data/text/godStars';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { UBB2HTML } from '../../../framework/utils/markup';
import type { Component } from '../../../platform/kit/component';
import { SetProcessRect } from '../utils/styling';
import { blank } from './blank';
import { godItemUIClick, HeroClick } from './clicks';
import { writeElement } from './elements';
import { findHero } from './heroes';
import { itemUInil, setItemIconSize } from './itemIcon';
import { clearSleTween, godItemUIFireMark, setGodLimitEffect } from './marks';
import { itemUIMask, Overlay } from './overlay';
import { type IconPart, Layout, partsOf, picture, setLayout, show, write, writeFitted } from './parts';
import { setIconGlow, setIconQuality } from './quality';

/**
 * Which hero an icon shows, and how. A level and a fire that are given hold over the hero's own, stars and a skin only
 * for a hero who isn't known.
 */
export interface HeroOnIcon {
  modelId?: Id | null;
  godId?: bigint | null;
  ownerId?: bigint | null;
  /** One of `HeroClick`: what a tap does. */
  click?: number;
  level?: number | null;
  starCnt?: number | null;
  skinModelId?: number;
  reincarnateLv?: number | null;
  /** Off, a limited hero has no special frame. */
  showLimited?: boolean;
}

/** Shows a hero: the player's own by its id, another player's by id and owner, or any of its model. */
export function godItemUI(icon: Component, shown: HeroOnIcon): void {
  const { modelId = null, godId = null, ownerId = null, level = null, skinModelId = 0 } = shown;
  const hero = findHero(modelId, godId, ownerId);
  const { row } = hero;
  if (!row) {
    godItemUInil(icon);
    return;
  }
  const parts = partsOf(icon);
  const stars = hero.star ?? shown.starCnt ?? row.q_initStar;
  const skin = q_skin.find(hero.skin || skinModelId);
  blank(icon);
  setLayout(icon, Layout.hero);
  setIconGlow(icon);
  godItemStar(icon, stars);
  writeFitted(parts.m_name, UBB2HTML(textGodQuality(stars, row.q_name)));
  writeLevel(icon, level ?? hero.level, level === null && hero.isLevelKept);
  writeElement(parts.m_ele, row.q_troopId);
  picture(parts.m_icon, ResPath.get_God_Head((skin ?? row).q_icon));
  setItemIconSize(icon);
  godItemUIType(icon, 1);
  godItemUIClick(icon, shown.click ?? HeroClick.tips, modelId ?? row.q_id, godId, ownerId);
  godItemUIFireMark(icon, shown.reincarnateLv ?? hero.reincarnation);
  setGodLimitEffect(parts.m_god_eff_frame, shown.showLimited !== false && row.q_isLimited === 1);
}

/** Empties the icon of a hero. */
export function godItemUInil(icon: Component, placeholder = ''): void {
  itemUInil(icon, placeholder, ResPath.getGodRarityBg(0));
  if (!placeholder) picture(partsOf(icon).m_icon, ResPath.getGodDefaultHeadIcon());
}

/** What a hero shows, by style. */
const styles: readonly (readonly IconPart[])[] = [
  ['m_stars', 'm_ele', 'm_name', 'm_level'],
  ['m_stars', 'm_ele', 'm_level'],
  ['m_stars', 'm_ele', 'm_name'],
  ['m_effect_frame', 'm_stars', 'm_ele'],
  ['m_stars', 'm_ele', 'm_level'],
];

export function godItemUIType(icon: Component, style = 0): void {
  show(icon, false, 'm_sel_frame', 'm_effect_frame', 'm_god_dead_img', 'm_cz', ...styles[0]);
  itemUIMask(icon, Overlay.none);
  show(icon, true, ...(styles[style] ?? []));
  clearSleTween(icon);
}

/** Writes a hero's stars, in the colour of their quality and on its frame. */
export function godItemStar(icon: Component, star: number): void {
  const { m_stars, m_quality_frame } = partsOf(icon);
  write(m_stars, getGodStars(star));
  picture(m_quality_frame, getGodIconQuality(star));
}

export function godItemUIDead(icon: Component, isDead: boolean): void {
  show(icon, isDead, 'm_god_dead_img');
}

/** Life (colour 0 red, 1 green) and anger of a hero. */
export function godItemUIProcess(
  icon: Component,
  visible: boolean,
  life = 0,
  fullLife = 0,
  anger = 0,
  fullAnger = 0,
  color = 0,
): void {
  const { m_process_red, m_process_green, m_process_orange } = partsOf(icon);
  show(icon, visible, 'm_process_di', 'm_process_orange');
  show(icon, visible && color === 0, 'm_process_red');
  show(icon, visible && color === 1, 'm_process_green');
  if (!visible) return;
  const bar = color === 1 ? m_process_green : color === 0 ? m_process_red : undefined;
  if (bar) SetProcessRect(bar, life, fullLife);
  if (m_process_orange) SetProcessRect(m_process_orange, anger, fullAnger);
}

/** Shows a monster in the place of a hero. */
export function monsterHead(
  icon: Component,
  monsterId: Id,
  level: number | null = null,
  showLevel = false,
  fireMark: number | null = null,
): void {
  godItemUInil(icon);
  const monster = q_monster_model.find(monsterId);
  if (monster) {
    const parts = partsOf(icon);
    setLayout(icon, Layout.hero);
    setIconQuality(icon, monster.q_quality, false);
    picture(parts.m_icon, ResPath.getBossIcon(monster.q_faceid));
    writeElement(partsOf(icon).m_ele, monster.q_ele);
    show(icon, true, 'm_ele');
    godItemUIFireMark(icon, fireMark);
  }
  writeLevel(icon, level);
  show(icon, showLevel, 'm_level');
  const atLevel = level === null ? undefined : q_lvattr_base.find(level);
  if (!monster || !atLevel) return;
  const stars = getSpecialStar(monster.q_addgod, atLevel.q_Star);
  write(partsOf(icon).m_stars, getGodStars(stars));
  show(icon, stars > 0, 'm_stars');
}

/** A hero's name in the colour of its stars, in bracket markup. */
export function textGodQuality(star: number, name: string): string {
  return `[color=${getQualityColor(star)}]${name}[/color]`;
}

function writeLevel(icon: Component, level: number | null, isKept = false): void {
  const { m_level } = partsOf(icon);
  if (!m_level) return;
  m_level.text = level ? String(level) : '';
  m_level.color = isKept ? GlobalConst.ORANGE : GlobalConst.WHITE;
}
