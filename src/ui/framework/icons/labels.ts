import { ResPath } from '../../../core/resPath';
import { ItemProtoManager, itemIconUrl } from '../../../data/config/itemProtoManager';
import type { Id } from '../../../data/config/table';
import { getGodStars, getRarityColor, getRarityName } from '../../../data/text/godStars';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { UBB2HTML, warpColorStr } from '../../../framework/utils/markup';
import { shortNumberByUnit } from '../../../framework/utils/text';
import type { Component } from '../../../platform/kit/component';
import type { Controller } from '../../../platform/kit/controller';
import { Label } from '../../../platform/kit/label';
import { Loader } from '../../../platform/kit/loader';
import { textOf } from '../../../platform/kit/look';
import type { DisplayNode } from '../../../platform/node';
import { TextField } from '../../../platform/text/textField';
import type { GainInfo } from '../widgets/gainList';
import { picture, showSign, signOf, write, writeFitted } from './parts';

// Small displays that many screens share: prices, rarities, tips.

/** A picture with a text beside it; the text may have tags. */
export function setIconItem3(view: Component, url: string, text: string | number, fontSize?: number): void {
  const { icon, title } = signOf(view);
  picture(icon, url);
  if (!title) return;
  if (fontSize) title.fontSize = fontSize;
  title.html = String(text);
}

/** What the player has of an item, over what is needed. */
export function setIconItem3ByItem(
  view: Component,
  itemModelId: Id,
  need: number,
  short = true,
  fontSize = 20,
): void {
  const items = ItemProtoManager.Instance;
  const have = items.getBagNumByMid(Number(itemModelId));
  const color = have >= need ? GlobalConst.WHITE : GlobalConst.DEEP_RED;
  const has = warpColorStr(color, shortNumberByUnit(have, short));
  const needs = warpColorStr(GlobalConst.DEEP_GREEN, shortNumberByUnit(need, short));
  const icon = items.getProto(itemModelId)?.q_icon_id;
  setIconItem3(view, icon ? ResPath.getGoodsIcon(icon) : '', `${has}/${needs}`, fontSize);
}

interface RarityParts {
  m_c1: Controller;
  m_name: TextField;
  m_name2: TextField;
  m_star: DisplayNode;
}

/** The name of a rarity. From 10 on a star stands behind it. The view becomes as wide as what it shows. */
export function setGodRarityText(view: Component, rarity: number, centred = false): void {
  const { m_c1, m_name, m_name2, m_star } = view as Component & Partial<RarityParts>;
  const hasStar = rarity >= GlobalConst.GodConst.creationStar;
  const name = hasStar ? m_name2 : m_name;
  if (m_c1) m_c1.selectedIndex = hasStar ? 1 : 0;
  if (!name) return;
  name.color = getRarityColor(rarity);
  name.text = getRarityName(rarity);
  const width = name.textWidth;
  if (hasStar || centred) view.setPivot(0.5, 0.5);
  if (!hasStar) {
    view.width = width;
    return;
  }
  if (centred) name.x = 5;
  if (m_star) m_star.x = width;
  view.width = width + (m_star?.width ?? 0);
}

/** The rarity that a number of stars means; its name can be hidden. */
export function setGodRarity(view: Component, star: number, showName = true): void {
  setGodRarityText(view, star);
  const { m_name, m_name2 } = view as Component & Partial<RarityParts>;
  if (showName) return;
  write(m_name, '');
  write(m_name2, getGodStars(star));
}

/** The divine fire of a hero beside its name. */
export function setFireGodMask(badge: Component, fireLevel: number, redPoint = false): void {
  showSign(
    badge,
    fireLevel > 0 ? `${ResPath.sysUrl}god_fire_${fireLevel}.png` : '',
    fireLevel > 0 ? String(fireLevel) : '',
  );
  const point = badge.child('rp') ?? badge.child('redPoint');
  if (point) point.visible = redPoint;
}

/** How far a piece of gear is strengthened. */
export function setEquipStrength(view: Component, level: number): void {
  view.visible = level > 0;
  if (view instanceof Label) view.title = `+${level}`;
  else showSign(view, '', `+${level}`);
}

/** A line that explains a page. */
export function setPageTextTip(view: DisplayNode, text: string): void {
  const field = textOf(view) ?? view.children.find(child => child instanceof TextField);
  if (field) field.html = UBB2HTML(text);
}

interface SubInfoParts {
  m_title: DisplayNode;
  m_sub: Component;
}

/** Shows what a button costs: its title, the picture of the money and the price; or hides that. */
export function setBtnSubInfo(
  button: Component,
  show: boolean,
  title = '',
  url = '',
  price: string | number = '',
): void {
  const { m_sub, m_title } = button as Component & Partial<SubInfoParts>;
  if (m_sub) {
    m_sub.visible = show;
    if (m_title) m_title.visible = !show;
    if (show) showSign(m_sub, url, `${title} ${price}`.trim());
    return;
  }
  if (!(button instanceof Label) || !show) return;
  button.icon = url;
  button.title = `${title} ${price}`.trim();
}

/** The product of a mine, in a bubble. */
export function setBubbleIcon(view: DisplayNode, itemModelId: Id): void {
  const url = itemIconUrl(itemModelId);
  if (view instanceof Loader) view.url = url;
  else
    picture(
      view.children.find(child => child instanceof Loader),
      url,
    );
}

interface GainParts {
  m_icon: Loader;
  m_arrow: Loader;
  m_text1: TextField;
  m_text2: TextField;
}

/** One line of what was gained: a picture, a text, an arrow and what became of it. */
export function setGainCom(row: Component, gain: GainInfo): void {
  const parts = row as Component & Partial<GainParts>;
  picture(parts.m_icon, gain.icon);
  picture(parts.m_arrow, gain.arrow);
  writeFitted(parts.m_text1, warpColorStr(gain.color1, gain.text1));
  writeFitted(parts.m_text2, warpColorStr(gain.color2, gain.text2));
}
