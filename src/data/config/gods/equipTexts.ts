/*
 * Looks up rows of equipment, artifacts and suits and turns their attribute texts into what
 * screens show. `getProperty` does the parsing; the functions here hand on its rows with icons, or
 * map them to coloured lines. An id without a row ends in an empty text, an empty list or
 * undefined.
 */
import { GlobalConst } from '../../../framework/utils/globalConst';
import { warpColorStr } from '../../../framework/utils/markup';
import { getSpaces } from '../../../framework/utils/text';
import type { Id } from '../table';
import { type AttributeRow, getProperty } from './attributeTexts';
import {
  q_godartifact,
  q_godartifact_desc,
  q_godequip,
  q_godequip_desc,
  q_godequip_suit,
} from './godEquipTables';

// What screens say about equipment and artifacts.

const line = ([, name, value]: AttributeRow) =>
  warpColorStr(GlobalConst.BLUE_GRAY2, name) + getSpaces(1) + value;
/**
 * Greys name and value together, while `line` colours the name alone.
 */
const idleLine = ([, name, value]: AttributeRow) => warpColorStr(GlobalConst.GRAY_WHITE, `${name} ${value}`);

export const getGodEquipDesc = (id: Id): string => q_godequip_desc.find(id)?.q_describe ?? '';
export const getGodArtifactDesc = (id: Id): string => q_godartifact_desc.find(id)?.q_describe ?? '';

export const getGodEquipPropertyListHasIcon = (itemId: Id) => getProperty(q_godequip.find(itemId)?.q_attr);
export const getGodEquipPropertyList = (itemId: Id) => getGodEquipPropertyListHasIcon(itemId).map(line);

export const getGodArtifactPropertyListHasIcon = (itemId: Id) =>
  getProperty(q_godartifact.find(itemId)?.q_attr);
export const getGodArtifactAttrs = (itemId: Id) => getGodArtifactPropertyListHasIcon(itemId).map(line);

/** What 2, 3 and 4 pieces of a suit bring. */
export function getGodEquipSuitAttrBySuitId(suitId: Id): [name: string, value: string][] {
  const suit = q_godequip_suit.find(suitId);
  if (!suit) return [];
  // Only the first attribute of each bonus is shown. One that yields no row becomes two empty
  // strings, so the three places keep standing for 2, 3 and 4 pieces.
  return [suit.q_suitAttr2, suit.q_suitAttr3, suit.q_suitAttr4].map(bonus => {
    const [, name = '', value = ''] = getProperty(bonus)[0] ?? [];
    return [name, value];
  });
}

export const artifactIsHasTroopAttr = (itemId: Id): boolean => !!q_godartifact.find(itemId)?.q_troopAttr;

/** What an artifact gives to gods of one element. */
export function getArtifactGodTroopAttrHasIcon(itemId: Id) {
  const bonus = q_godartifact.find(itemId)?.q_troopAttr;
  if (!bonus) return undefined;
  // "element|attribute,value;...": '2|122,250' is element 2 with 250 of attribute 122.
  const [troop, attributes] = bonus.split('|');
  return { troop: Number(troop), attr: getProperty(attributes) };
}

/** The same as lines, which are grey for a god of another element. */
export function getArtifactGodTroopAttr(itemId: Id, element = 0) {
  const bonus = getArtifactGodTroopAttrHasIcon(itemId);
  // Left out, the element is 0, which is none of 1 to 5, so the lines come out grey.
  return bonus && { troop: bonus.troop, attr: bonus.attr.map(bonus.troop === element ? line : idleLine) };
}
