import { H5Console } from '../framework/h5Console';
import { loadedTables } from '../framework/loadedTables';
import { sayLate } from '../framework/sayWhy';
import { services } from '../framework/services';
import { needWholeTables } from '../framework/wholeTables';
import { clock } from '../platform/clock';
import { addPackageArt, readPackageArt } from '../platform/packageArt';
import { askForMissing, hopeForNews, pictureNews } from '../platform/pictures';
import { guarded } from '../platform/report';
import { Loader } from '../platform/resources/loader';
import { loader } from '../platform/resources/loaderManager';
import { wholeFiles } from '../platform/resources/wholeFile';
import { type LoadGroupInfo, LoadInfo, LoadType, Priority } from './loadInfo';
import { ManageInfo } from './manageInfo';
import { ResPath } from './resPath';

type Done = (content: unknown) => void;
type Progress = (share: number) => void;

const KINDS: Partial<Record<LoadType, string>> = {
  [LoadType.json]: 'json',
  [LoadType.text]: 'text',
  [LoadType.bytes]: 'arraybuffer',
  [LoadType.image]: 'image',
};
const PACKAGE = /([^/]+)\.fui$/;

wholeFiles.ss = needWholeTables;

/** Loads resources and keeps them by address. Configuration tables that nobody has read yet are among them. */
export class ResourceMgr {
  static readonly Instance = new ResourceMgr();

  private readonly _manageDict = new Map<string, ManageInfo>();
  private readonly packages = new Set<string>();

  /** Loads one file. What is kept is handed over at once. */
  load(info: LoadInfo): void {
    this.fetch(info, content => info.onComplete?.(content));
  }

  loadGroup(group: LoadGroupInfo): void {
    const addresses = [...new Set(group.urlArr)];
    const shares = addresses.map(() => 0);
    let open = addresses.length;
    let hasFailed = false;

    const loadNumber = (i: number): void => {
      const url = addresses[i];
      const askedAt = clock.now;
      const tell = (share: number) => {
        if (hasFailed) return;
        shares[i] = share;
        group.singleProgress?.(share);
        group.totalProgress?.(shares.reduce((sum, one) => sum + one, 0) / shares.length);
      };
      const arrived = (content: unknown) => {
        if (content !== undefined && group.priority < Priority.background) sayLate(url, askedAt);
        tell(1);
        open--;
        if (content !== undefined) group.loadedUrl.push(url);
        else if (group.onError && !hasFailed) {
          hasFailed = true;
          H5Console.error(`${group.param ?? group.manageTag} can't be loaded without ${url}`);
          group.onError();
        }
        if (!open && !hasFailed) group.onComplete?.();
        else if (open && group.oneByone) loadNumber(i + 1);
      };
      const { manageTag, priority, cacheMem } = group;
      this.fetch(new LoadInfo(url, LoadType.byEnding, manageTag, priority, cacheMem), arrived, tell);
    };

    if (!open) group.onComplete?.();
    else if (group.oneByone) loadNumber(0);
    else addresses.forEach((_, i) => loadNumber(i));
  }

  /** What is kept under an address, or null. */
  getResByUrl(url: string): ManageInfo | null {
    const table = ResPath.tableOf(url);
    if (!table) return this._manageDict.get(url) ?? null;
    const rows = loadedTables.get(table);
    return rows ? new ManageInfo(rows) : null;
  }

  clearByUrl(url: string): void {
    const table = ResPath.tableOf(url);
    if (table) loadedTables.take(table);
    else this._manageDict.delete(url);
  }

  /** Keeps under another address what is kept under this one. */
  moveRes(from: string, to: string): void {
    const info = this._manageDict.get(from);
    this._manageDict.delete(from);
    if (info) this._manageDict.set(to, info);
  }

  /** Keeps a configuration table. The key is that of `ResPath.getProto`. */
  setProtoRes(key: string, rows: object): void {
    const table = ResPath.tableOf(key);
    if (table) loadedTables.set(table, rows);
  }

  /** Loads a file of configuration tables, such as "data.ss". */
  loadDataSheet(name: string, owner: object | null, done: () => void, failed: () => void): void {
    const info = new LoadInfo(ResPath.getDataSheet(name), LoadType.text, 'data', undefined, false);
    info.onComplete = content => {
      if (typeof content === 'string') loadedTables.addSheets(content);
      (content === undefined ? failed : done).call(owner);
    };
    this.load(info);
  }

  /** Registers loaded packages with the UI kit, so that views of them can be made. */
  addFuiPkgArr(names: readonly string[]): void {
    for (const name of names) {
      const file = this.getResByUrl(ResPath.getFuiUrl(name));
      if (!file || this.packages.has(name)) continue;
      this.packages.add(name);
      // Without its pictures a package shows what the kit draws in their place.
      if (file.data) this.addPictures(name, file.data as ArrayBuffer);
    }
  }

  /** False when the file can't be read. It may be half of what it should be, or another one: it is asked for again. */
  private addPictures(name: string, file: ArrayBuffer): boolean {
    try {
      addPackageArt(readPackageArt(file), ResPath.UIPath);
      return true;
    } catch (error) {
      H5Console.error(`The pictures of package ${name} can't be read`, error);
      const url = ResPath.getFuiUrl(name);
      const arrived = (again: unknown) => {
        if (again && this.addPictures(name, again as ArrayBuffer)) askForMissing();
      };
      Loader.doubt(url);
      pictureNews.once('back', () => loader.load(url, arrived, { cache: false }));
      hopeForNews(url);
      return false;
    }
  }

  /** Whether a package is registered. */
  hasPackage(name: string): boolean {
    return this.packages.has(name);
  }

  private fetch(info: LoadInfo, done: Done, progress?: Progress): void {
    const { url, loadType, priority, ignoreCache, cacheMem } = info;
    const kept = ignoreCache ? null : this.getResByUrl(url);
    if (kept) {
      done(kept.data ?? null);
      return;
    }
    const packageName = PACKAGE.exec(url)?.[1];
    const arrived = (content: unknown) => {
      if (content !== undefined && cacheMem) this._manageDict.set(url, new ManageInfo(content));
      done(content);
    };
    const type = KINDS[loadType] ?? Loader.getTypeFromUrl(url);
    loader.load(url, packageName ? this.withViews(packageName, url, done) : arrived, {
      type,
      priority,
      ignoreCache,
      progress,
      isNeeded: priority < Priority.background,
      // Pictures are kept where views look for them.
      cache: cacheMem && type === 'image',
    });
  }

  /** A package may have views or pictures only. One whose pictures can't be reached isn't there: it is loaded again. */
  private withViews(name: string, url: string, done: Done): Done {
    const views = services.loadViews(name).catch(error => {
      H5Console.error(`The views of package ${name} can't be loaded`, error);
      return undefined;
    });
    return async art => {
      const hasViews = await views;
      const isThere = art === undefined ? hasViews && loader.isAbsent(url) : hasViews !== undefined;
      if (isThere) this._manageDict.set(url, new ManageInfo(art));
      guarded(`Whoever waited for package ${name}`, () => done(isThere ? (art ?? null) : undefined));
    };
  }
}
