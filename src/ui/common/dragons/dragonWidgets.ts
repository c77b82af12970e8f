/*
 * Fills widgets that show dragons, their skills, unlocking pieces, stars and rarity, from the
 * config tables. The functions keep no state: each takes a widget by the few parts it writes to,
 * so views from different packages fit as long as they have those parts. Skill icons go through
 * `drawSkill`, and star texts on dragon items through `setStars`. Locks and red points are
 * optional parts, and a widget without them is passed over.
 */
import { ResPath } from '../../../core/resPath';
import { q_dragon_main, q_dragon_skill } from '../../../data/config/godLookTables';
import { held } from '../../../data/config/gods/costs';
import { DragonProtoMgr, DragonSkillType } from '../../../data/config/holyLand/dragonProtoMgr';
import { itemIconUrl } from '../../../data/config/itemProtoManager';
import {
  changeGodStar,
  getDragonQualityIndex,
  getFightSkillIds,
  getSkillIconUrl,
} from '../../../data/nodes/holyLand/dragonUtils';
import { getGodStars } from '../../../data/text/godStars';
import { getSimpleItems } from '../../../data/text/simpleItems';
import type { DisplayNode } from '../../../platform/node';
import { SetProcessRect } from '../../framework/utils/styling';

// Views of several packages show dragons. They are known here by the parts that they have in common.

type Text = { text: string };
type Picture = { url: string };
type Shown = { visible: boolean };
type Choice = { selectedIndex: number };

export interface DragonSkillIcon {
  m_icon: Picture;
  m_level: Text;
  /** The badge under the level. */
  m_lvldi: Shown;
  m_lock?: Shown;
  m_redPoint?: Shown;
}

export interface DragonItem {
  m_name: Text;
  m_icon: Picture;
  m_lv: Text;
  m_star: Text;
  /** A `DragonItemType`. */
  m_type: Choice;
  m_qualityCtrl: Choice;
  m_redPoint?: Shown;
}

export interface DragonPieces {
  m_piece: { m_piece: Picture };
  m_process: { m_title: Text; m_bar: DisplayNode };
}

export interface RarityMark {
  m_icon: Picture;
  m_title: Text;
}

/**
 * Page numbers of the `m_type` controller, which is why they are not consecutive.
 */
export const DragonItemType = { normal: 0, selected: 3, notOwned: 4 } as const;

const tables = DragonProtoMgr.Instance;

// skills

/** With the main skill's level, or the dragon's stars, it also shows whether the skill is locked. */
export function setSkillIcon(
  item: DragonSkillIcon,
  skillId: number,
  level: number,
  mainLevel?: number,
  stars?: number,
): void {
  const skill = q_dragon_skill.drawn(skillId);
  drawSkill(item, skillId, level);
  // The lock is touched just when a level or stars are given; without both, a reused icon keeps
  // the lock state it had.
  if (mainLevel !== undefined) setSkillLock(item, mainLevel < skill.q_open_lv);
  // This runs second on purpose: for a main skill the stars overrule the level check above. With
  // `mainLevel` 5 and `q_open_lv` 10 the icon is locked first, then unlocked again if the stars
  // open the skill.
  if (stars !== undefined && skill.q_type === DragonSkillType.main)
    setSkillLock(item, !tables.isOpenSkillCom(stars));
}

/** A dragon's main skill; for dragon 0 an empty place. */
export function setSkillItem(slot: DragonSkillIcon, dragonId: number, level: number): void {
  const [skillId] = getFightSkillIds([dragonId]);
  // A skill id of 0 makes `skillId && level` 0 as well, whatever level was passed, so the place
  // shows neither badge nor number.
  drawSkill(slot, skillId, skillId && level);
}

export function setSkillLock({ m_lock }: DragonSkillIcon, isLocked: boolean): void {
  if (m_lock) m_lock.visible = isLocked;
}

export function setSkillRp({ m_redPoint }: { m_redPoint?: Shown }, isShown: boolean): void {
  if (m_redPoint) m_redPoint.visible = isShown;
}

function drawSkill(item: DragonSkillIcon, skillId: number, level: number): void {
  item.m_icon.url = getSkillIconUrl(skillId);
  // Level 0 means that there is no level to show: the badge goes and the text is emptied, so
  // nothing remains from an earlier skill.
  item.m_lvldi.visible = level > 0;
  item.m_level.text = level > 0 ? String(level) : '';
}

// dragons

export function setDragonItem(
  item: DragonItem,
  dragonId: number,
  type: number,
  level = 1,
  stars = 1,
  useMaxIcon = false,
  useSubName = false,
): void {
  const dragon = q_dragon_main.drawn(dragonId);
  item.m_name.text = useSubName ? dragon.q_sub_name : dragon.q_name;
  // The largest icon depends on the dragon alone; the usual one changes with the stars.
  item.m_icon.url = ResPath.dragonIcon(
    useMaxIcon ? tables.getMaxDragonIcon(dragonId) : tables.getDragonIcon(dragonId, stars),
  );
  item.m_type.selectedIndex = type;
  item.m_qualityCtrl.selectedIndex = getDragonQualityIndex(dragon.q_quality);
  item.m_lv.text = level > 0 ? String(level) : '';
  setStars2(item.m_star, stars);
}

/** How many of the pieces that unlock a dragon are in the bag. */
export function setDragonItemPiece({ m_piece, m_process }: DragonPieces, dragonId: number): void {
  // Just the first entry of `q_compose` counts. If there is none, the widget is left exactly as it
  // was, so the caller decides whether it is visible.
  const [piece] = getSimpleItems(tables.getDragonMain(dragonId)?.q_compose);
  if (!piece) return;
  // `num` is turned into a number for the bar. The owned count isn't capped: 60 pieces where 50
  // are needed read "60/50".
  const [owned, needed] = [held(piece.itemModelId), Number(piece.num)];
  m_piece.m_piece.url = itemIconUrl(piece.itemModelId);
  m_process.m_title.text = `${owned}/${needed}`;
  SetProcessRect(m_process.m_bar, owned, needed);
}

/**
 * Works for dragon items too, since the function asks for nothing but an optional `m_redPoint`.
 */
export const setDragonItemRp = setSkillRp;

// stars and quality

/** Stars are a row of signs in a text, on heads, cards and dialogs alike. */
export function setStars(widget: Text, stars: number): void {
  // With 0 stars the text is emptied, so a reused widget doesn't keep the old row.
  widget.text = stars > 0 ? getGodStars(stars) : '';
}
export const setStars2 = setStars;
export const setStars3 = setStars;

/**
 * Takes the quality as the dragon tables give it and converts it; `setRarity3` expects a rarity
 * that is already converted, and any text.
 */
export const setRarity1 = (widget: RarityMark, quality: number, stars: number): void =>
  setRarity3(widget, changeGodStar(quality), getGodStars(stars));

export function setRarity3(widget: RarityMark, rarity: number, text: string): void {
  widget.m_icon.url = ResPath.getGodRarityBg(rarity);
  widget.m_title.text = text;
}
