/*
 * Turns the comma-separated value of a task's goal into display texts, one for each part.
 * goalValues looks up the kind in WORDED, which says at which place a part is an id or index and
 * which function words it; other parts keep their own text. The words are read from config tables
 * and language lists at each call, so nothing is stored here.
 */
import { services } from '../../../framework/services';
import { langList } from '../../../framework/utils/lang';
import { rich, split } from '../../../framework/utils/text';
import { AdvProtoMgr } from '../../config/adventure/advProtoMgr';
import { q_super_challenge_range } from '../../config/arenas/extraRankProtoMgr';
import { nameOfStage, q_expedition_stage } from '../../config/campaignTables';
import { GlobalProto } from '../../config/globalProto';
import { q_starzone } from '../../config/stars/twelveStarProtoManger';
import { TsrProtoMgr } from '../../config/voyage/tsrProtoMgr';
import { getRarityNameGlobal } from '../../gods/godTexts';
import { dragonQualityLook } from '../holyLand/dragonUtils';

// How the values of a task's goal are worded, by the goal's kind.

export const Goal = { stage: 19, starZone: 22, laterStage: 46, secondValue: 90, oneStep: 92 } as const;

/** Gives nothing for a value that has no row. */
type Word = (value: number) => string | undefined;
/**
 * Real places count from 0, so -1 can't clash with one; it makes goalValues word each part.
 */
const EVERY = -1;

/**
 * The lookup comes first so that nameOfStage is never asked for an id without a row.
 */
const stage: Word = id => q_expedition_stage.find(id) && nameOfStage(id);
const starZone: Word = id => q_starzone.find(id)?.q_name;
const colour: Word = id => GlobalProto.Instance.getColorName(id);

function dragonColour(quality: number): string {
  const { name, color } = dragonQualityLook(quality);
  return `[color=${color}]${name}[/color]`;
}

/**
 * The entry is cut at "_": the first piece is the name, the third the colour without its "#". An
 * index outside the list gives undefined, and goalValues then keeps the number.
 */
function grade(index: number): string | undefined {
  const [name, , color] = langList('127001')[index]?.split('_') ?? [];
  return name && `[color=#${color}]${name}[/color]`;
}

/** Which value is no plain number, and how it is worded. */
const WORDED: Readonly<Record<number, readonly [place: number, word: Word] | undefined>> = {
  [Goal.stage]: [EVERY, stage],
  20: [1, zone => langList('PageAbyssText')[zone + 2]],
  [Goal.starZone]: [EVERY, starZone],
  43: [1, getRarityNameGlobal],
  [Goal.laterStage]: [EVERY, stage],
  54: [1, element => services.texts.getGodTroopTxt(element)],
  55: [1, colour],
  57: [0, getRarityNameGlobal],
  62: [1, getRarityNameGlobal],
  69: [0, colour],
  71: [1, getRarityNameGlobal],
  80: [0, chapter => TsrProtoMgr.Instance.getChapterTitle(chapter)],
  82: [0, chapter => AdvProtoMgr.Instance.getChapterTitle(chapter)],
  84: [0, grade],
  86: [0, id => q_super_challenge_range.find(id)?.q_name],
  87: [1, dragonColour],
};

/** The words come from tables, with their markup. */
export function goalValues(kind: number, value: string) {
  // A kind without a row leaves both undefined, so each part passes unworded. For kind 55 and
  // "3,4" the place is 1: "3" stays and "4" becomes a colour name.
  const [place, word] = WORDED[kind] ?? [];
  return split(value, ',').map((one, i) =>
    rich(place === EVERY || place === i ? (word?.(Number(one)) ?? one) : one),
  );
}
