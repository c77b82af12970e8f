/** How a file is read. Without one its ending tells. */
export const LoadType = { byEnding: 0, json: 1, text: 2, bytes: 3, image: 4 } as const;
export type LoadType = (typeof LoadType)[keyof typeof LoadType];

/** Files that somebody waits for, and those that load when nothing else does. */
export const Priority = { ordinary: 1, background: 4 } as const;

/** A request for one file. */
export class LoadInfo {
  /** Loads again even when the content is there. */
  ignoreCache = false;
  /** Gets nothing when the file can't be had. */
  onComplete: ((content: unknown) => void) | null = null;

  constructor(
    readonly url: string,
    readonly loadType: LoadType = LoadType.byEnding,
    /** What the file is for; the log names it. */
    readonly manageTag: string | null = null,
    readonly priority: number = Priority.ordinary,
    /** Off: the content is handed over and not kept. */
    readonly cacheMem = true,
  ) {}
}

/** A request for several files. */
export class LoadGroupInfo {
  readonly loadedUrl: string[] = [];
  /** What the group is, for the log. */
  param: string | null = null;
  priority: number = Priority.ordinary;
  singleProgress: ((share: number) => void) | null = null;
  /** The loaded share of the whole group, from 0 to 1. */
  totalProgress: ((share: number) => void) | null = null;
  onComplete: (() => void) | null = null;
  /** Called once, in place of `onComplete`. Without it a missing file is passed over. */
  onError: (() => void) | null = null;

  constructor(
    readonly urlArr: readonly string[],
    readonly manageTag: string | null = null,
    /** One after the other in place of all at once. */
    readonly oneByone = false,
    readonly cacheMem = true,
  ) {}
}
