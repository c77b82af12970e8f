/*
 * Shared pieces for the adventure screens: text lookups that fall back to empty strings, and
 * functions that draw chapter cards and item icons. The draw functions write into views that the
 * caller owns and keep no state of their own.
 */
import { ResPath } from '../../../core/resPath';
import type { AdvChapter, AdvThing } from '../../../data/config/adventure/advTables';
import { ModeTextProtoManager } from '../../../data/config/modeTextProtoManager';
import { ExInfo, FULL_RATE } from '../../../data/nodes/adventure/adventureNode';
import { services } from '../../../framework/services';
import { langList } from '../../../framework/utils/lang';
import { UBB2HTML } from '../../../framework/utils/markup';
import type { Component } from '../../../platform/kit/component';
import type { View } from '../../../platform/kit/package';
import { itemOnlyIcon, itemUICnt } from '../../framework/icons/itemIcon';
import { SetProcessRect } from '../../framework/utils/styling';
import type { PageAdventure } from '../../packages/PageAdventure';
import { AdvUtils } from './advUtils';

type Components = (typeof PageAdventure)['components'];
/**
 * Gives the typed view of one component of the adventure package by its name, so a misspelt
 * component name fails to compile.
 */
export type AdvPart<Name extends keyof Components> = View<Components[Name]>;

/**
 * Indexes of the card's m_c1 controller; they must match the order of its pages in the package.
 */
export const CardLook = { locked: 0, open: 1, inDialog: 2 } as const;
const LOCKED_PICTURE = 'explore_customs_01';

export function chapterLabels() {
  // The order of the entries in the language list decides which label is which; a missing entry
  // becomes an empty string.
  const [start = '', goOn = '', end = '', title = ''] = langList('110003');
  return { start, goOn, end, title };
}

export const chapterTexts = (chapter: AdvChapter | undefined) =>
  ModeTextProtoManager.Instance.getAdvMainDesc(chapter?.q_textID);

/** `desc` is markup. */
export function thingTexts(thing: AdvThing | undefined) {
  const texts = ModeTextProtoManager.Instance.getAdvThingsDesc(thing?.q_textID);
  return {
    name: texts?.q_name ?? '',
    desc: UBB2HTML(texts?.q_desc ?? ''),
    button: texts?.q_buttonName ?? '',
  };
}

export function drawLockedCard(card: AdvPart<'AdvCard'>) {
  card.m_c1.selectedIndex = CardLook.locked;
  card.m_bg.url = ResPath.getAdvCardBG(LOCKED_PICTURE);
}

/**
 * The rate counts hundredths of a percent: 2550 is shown as "25.5%". The m_c1 look is left as it
 * is, so the caller has to set it.
 */
export function drawProgress(card: AdvPart<'AdvCard'>, chapter: AdvChapter, rate: number) {
  card.m_bg.url = ResPath.getAdvCardBG(chapter.q_chapter_bg);
  card.m_proTxt.text = `${rate / 100}%`;
  SetProcessRect(card.m_proFg, rate, FULL_RATE);
}

const ITEM_QUALITY = 4;

/** An item of the adventure, with how many of it the player holds. */
export function drawItem(icon: Component, { q_param, q_itemicon }: AdvThing) {
  const kind = Number(q_param);
  // Bombs take their picture from AdvUtils, whatever icon the row names.
  const picture = kind === ExInfo.bombs ? AdvUtils.getBombIcon() : ResPath.getGoodsIcon(q_itemicon);
  itemOnlyIcon(icon, ResPath.ItemQualityBg(ITEM_QUALITY), picture);
  itemUICnt(icon, services.data.AdventureData.getExInfoOfNum(kind));
}
