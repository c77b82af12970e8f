import { GameConfig } from '../../../core/gameConfig';
import { ResPath } from '../../../core/resPath';
import { q_funcopen_ProtoManger } from '../../../data/config/qFuncopenProtoManger';
import type { DataSystem } from '../../../data/dataSystem';
import type { PageType } from '../../../framework/pageUIType';
import type { SignalBase } from '../../../framework/signal';
import type { Composite } from '../composite';
import type { PageArgsVO } from '../pageArgs';
import type { FootTab } from './pageFooter';

/** Currencies and items, by their ids. */
export type Moneys = readonly number[];

/** Diamonds and gold. */
export const USUAL_MONEYS: Moneys = [-2, -1];

/** A `background` that several pages have. */
export const PARCHMENT = ResPath.getBgUrlByName('tujian_bg1');

export interface PageTitle {
  title: string;
  helpkey: number;
}

/** A change signal, by its name in the player's data. */
export type ChangeName = {
  [Name in keyof DataSystem]: NonNullable<DataSystem[Name]> extends SignalBase<infer _> ? Name : never;
}[keyof DataSystem];

type Args = PageArgsVO | null;

/**
 * Where a page wants the common frame to differ from its usual ways. Its feature hands them to `registerPage`, so
 * they are known before the page's code is loaded. A tab of -1 means that none is chosen.
 */
export interface FrameRules {
  // ---- whether it opens, in this order

  /** It stays closed in editions in which nobody can pay. */
  sells?: boolean;
  isBarred?(): boolean;
  /** Corrects what is asked for. */
  aim?(args: PageArgsVO): void;
  /** The function that must be open, where it isn't that of the tab. */
  functionOf?(args: Args): number | undefined;
  /** The page that opens in the end, or none. */
  leadsTo?(): PageType | undefined;

  // ---- showing it

  /** Corrects the arguments of an opening that was allowed, and again whenever what the page shows has changed. */
  prepare?(args: PageArgsVO): void;
  /** The main page and the city stay under it. */
  showsWorld?: boolean;
  /** Begins what lasts as long as the frame shows it. */
  whileShown?(): { dispose(): void };
  /** The picture behind a page of one class; none by default, and with `null` the page sends its own. */
  background?: string | null;
  /** No tiles roll behind that. */
  isStill?: boolean;
  /** The record that it is filled with, where that isn't the player's own. */
  info?(data: DataSystem, tab: number): unknown;
  /** After these it is filled again, and the frame redraws its moneys and whatever `changesRedraw` names. */
  changes?: readonly ChangeName[];
  changesRedraw?: readonly ('foot' | 'title')[];

  // ---- the head

  hasOwnHead?: boolean;
  /** Where it isn't that of the tab's function. */
  title?(tab: number, args: Args): PageTitle | undefined;
  /** In place of the help text that belongs to the title. */
  showHelp?(): void;
  /** With nothing those stay that were shown before. */
  moneys?: Moneys | ((tab: number, args: Args) => Moneys | undefined);
  /** After these only the moneys are redrawn. */
  moneyChanges?: readonly ChangeName[];

  // ---- the foot

  /** Gets the names that `getPageMenu` lists. */
  tabNames?(names: readonly string[], args: Args): readonly string[];
  /** What differs of a tab from that which its function says. */
  describeTab?(
    index: number,
    names: readonly string[],
    args: Args,
  ): Partial<Pick<FootTab, 'functionId' | 'name' | 'isOpen' | 'hasRP'>>;
  /** Functions that stand for a page and its first tab alike: whose lock and red point that tab has. */
  markedAs?: Readonly<Record<number, number>>;
  shownTabs?(tabs: FootTab[]): FootTab[];
  /** The function that keeps a tapped tab closed, or nothing. */
  closedBy?(tab: FootTab): number | undefined;
  /** After these events of the hub its tabs are described anew. */
  footEvents?: readonly string[];
  onTabChange?(before: number, index: number, args: PageArgsVO): void;

  // ---- the way out

  /** True when the leave button has done its work inside the page, or must not work now. */
  keepsPlayer?(tab: number, page: Composite | null): boolean;
}

/** A `tabNames` for pages that show the store's reviewers their first tab only. */
export const firstTabInReview = (names: readonly string[]) =>
  GameConfig.IS_IOS_MINIGAME_AUDIT ? names.slice(0, 1) : names;

/** The title and the help that the function of a tab has. */
export function titleOfTab(pageType: number, tab: number): PageTitle {
  const functions = q_funcopen_ProtoManger.Instance;
  return functions.getTitleDates(functions.getKeybyType(pageType, tab));
}
