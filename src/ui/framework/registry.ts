import type { DialogType } from '../../framework/dialogTypes';
import type { PageType } from '../../framework/pageUIType';
import { sayLate } from '../../framework/sayWhy';
import { services } from '../../framework/services';
import { lang } from '../../framework/utils/lang';
import { clock } from '../../platform/clock';
import { loadCode } from '../../platform/lateLoads';
import { guarded, report } from '../../platform/report';
import type { Composite } from './composite';
import type { UIWndBase } from './dialog';
import type { FrameRules } from './pages/frameRules';
import type { DialogArgs } from './screenArgs';

type Key = number | string;

/** Classes that are loaded when somebody first needs them. */
export class LazyClasses<K extends Key, T> {
  private readonly loaders = new Map<K, () => Promise<T>>();
  private readonly loaded = new Map<K, T>();

  constructor(readonly kind: string) {}

  register(key: K, load: () => Promise<T>): void {
    if (this.loaders.has(key)) throw new Error(`${this.kind} ${key} is registered twice`);
    this.loaders.set(key, load);
  }

  /** For a class that must be there whatever becomes of the network. */
  add(key: K, made: T): void {
    this.register(key, async () => made);
    this.loaded.set(key, made);
  }

  get keys(): readonly K[] {
    return [...this.loaders.keys()];
  }

  has(key: K): boolean {
    return this.loaders.has(key);
  }

  /** The class, if it has been loaded. */
  get(key: K): T | undefined {
    return this.loaded.get(key);
  }

  /** Loads the class. Fails when the player gives it up; it may be loaded again then. */
  async load(key: K): Promise<T | undefined> {
    const loader = this.loaders.get(key);
    if (loader && !this.loaded.has(key)) {
      const askedAt = clock.now;
      this.loaded.set(key, await loadCode(loader));
      sayLate(`The code of ${this.kind} ${key}`, askedAt);
    }
    return this.loaded.get(key);
  }
}

/** Runs `then` when something has been loaded. The player hears when that fails; it stops nobody else. */
export function afterLoad<T>(loading: Promise<T>, what: string, then: (loaded: T) => void): void {
  loading.then(
    loaded => guarded(what, () => then(loaded)),
    error => {
      report.error(`${what} can't be loaded`, error);
      services.floatTip(lang('NetCrash'));
    },
  );
}

/** Every dialog and page of the client by its number, and the tabs of pages by the name of their class. */
export const dialogs = new LazyClasses<number, new () => UIWndBase>('Dialog');
export const pages = new LazyClasses<number, new () => Composite>('Page');
export const warResults = new LazyClasses<string, new () => UIWndBase>('War result');
export const tabPages = new LazyClasses<string, new () => Composite>('Tab page');

/** Holds nothing against a number whose dialog takes no arguments, or takes those that are declared for it. */
type Declared<Type extends number, Taken> = true extends
  | TakesNothing<Taken>
  | (number extends Type ? true : false)
  ? unknown
  : [Type] extends [keyof DialogArgs]
    ? [NonNullable<DialogArgs[Type]>] extends [Taken]
      ? unknown
      : 'the fill of this dialog does not take what DialogArgs declares'
    : 'declare in DialogArgs what this dialog takes, see screenArgs.ts';
type TakesNothing<Taken> = unknown extends Taken ? true : [Taken] extends [undefined] ? true : false;

/**
 * `registerDialog(DialogWindowType.WorldLevel, () => import('./worldLevel').then(m => m.WorldLevel))`
 *
 * Gives the type back, for features that list some of their dialogs.
 */
export function registerDialog<Type extends DialogType, D extends UIWndBase>(
  type: Type & NoInfer<Declared<Type, Parameters<D['fill']>[0]>>,
  load: () => Promise<new () => D>,
): DialogType {
  dialogs.register(type, load);
  return type;
}

/** The result window of some kinds of fights, see `neighbours.warResultName`. The plain one is dialog 53. */
export function registerWarResult(name: string, load: () => Promise<new () => UIWndBase>): void {
  warResults.register(name, load);
}

const frameRules = new Map<number, FrameRules>();

export function registerPage(
  type: PageType,
  load: () => Promise<new () => Composite>,
  rules: FrameRules = {},
): void {
  pages.register(type, load);
  frameRules.set(type, rules);
}

export const rulesOfPage = (type: number): FrameRules => frameRules.get(type) ?? {};

/** For tabs of pages that show tabs of several features. */
export function registerTabPage(name: string, load: () => Promise<new () => Composite>): void {
  tabPages.register(name, load);
}
