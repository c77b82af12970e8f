import { clock } from '../clock';
import { Emitter } from '../emitter';
import { failedAgain, isOver, type LateLoad, pauseAfter } from '../lateLoads';
import { guarded, report } from '../report';
import { isRefusal, type LoadError, unreadable } from './httpRequest';
import { Loader } from './loader';
import { ResLoadVO } from './resLoadVO';
import { ResourceURL } from './url';

export interface LoadOptions {
  /** How the file is read; taken from its ending when not given. */
  type?: string;
  /** 0 is loaded first, 4 when nothing else waits. */
  priority?: number;
  /** Off: the content is only handed over and not kept. */
  cache?: boolean;
  /** Loads again although the content is there. */
  ignoreCache?: boolean;
  /** The player waits for this file: he is asked when its server goes on failing. */
  isNeeded?: boolean;
  progress?: (share: number) => void;
}

interface Job extends LateLoad {
  address: string;
  type: string;
  priority: number;
  cache: boolean;
  isNeeded: boolean;
  /** Refusals that count against the file, and all failures. */
  refusals: number;
  failures: number;
  /** Waits for its next try. */
  isPausing: boolean;
  waiting: ResLoadVO[];
  progress: ((share: number) => void)[];
}

export interface LoaderEvents {
  /** A load was given up; carries its address. */
  error: string;
  /** Something was loaded and its callers will hear of it next. */
  usrcache: { address: string; data: unknown };
  /** Something came that nobody wants any more: it can be freed. */
  unwanted: { address: string; data: unknown };
}

/**
 * Loads files a few at a time, the most urgent first, and keeps them by address. Who asks is always
 * answered once: with the content, or with nothing when the file can't be had.
 */
export class LoaderManager extends Emitter<LoaderEvents> {
  static readonly DEFAULT_RETRY_NUM = 3;

  /** So many files are loaded at a time. */
  maxLoader = 5;
  /** How often a missing file is asked for again. */
  retryNum = LoaderManager.DEFAULT_RETRY_NUM;
  /** Milliseconds before a file is asked for again. */
  retryDelay = 500;
  /** After so many failures the game goes on without a file whose server is in trouble, as if it were out of reach. */
  patience = Number.POSITIVE_INFINITY;

  /** The last answers about files that were given up, by their status. */
  private readonly refused = new Map<string, number>();
  private readonly contents = new Map<string, unknown>();
  private readonly jobs = new Map<string, Job>();
  private readonly queue: Job[] = [];
  private running = 0;

  load(address: string, done?: (data: unknown) => void, options: LoadOptions = {}): void {
    const {
      type = Loader.getTypeFromUrl(address),
      priority = 1,
      cache = true,
      ignoreCache,
      isNeeded = false,
      progress,
    } = options;
    if (!ignoreCache && this.contents.has(address)) {
      const data = this.contents.get(address);
      if (done) guarded(`Whoever waited for ${address}`, () => done(data));
      return;
    }
    let job = this.jobs.get(address);
    if (!job) {
      job = this.newJob(address, type, priority);
      this.jobs.set(address, job);
      this.queue.push(job);
    }
    job.priority = Math.min(job.priority, priority);
    job.cache ||= cache;
    if (isNeeded && !job.isNeeded) {
      job.isNeeded = true;
      job.since = clock.now;
      // In the background it may have come to long pauses.
      job.tryNow();
    }
    if (done) job.waiting.push(ResLoadVO.create(done));
    if (progress) job.progress.push(progress);
    this.startNext();
  }

  /** Of everything that is kept. */
  get addresses(): string[] {
    return [...this.contents.keys()];
  }

  /** What is kept under an address. */
  getRes(address: string): unknown {
    return this.contents.get(address);
  }

  /** Whether there is no such file: its server says so, and the version manifest doesn't say otherwise. */
  isAbsent(address: string): boolean {
    const status = this.refused.get(address) ?? 0;
    return status > 0 && status !== unreadable && !ResourceURL.isListed?.(address);
  }

  /** Whether a file was given up that should be there: no answer came, or one that isn't that file. */
  isOutOfReach(address: string): boolean {
    return this.refused.has(address) && !this.isAbsent(address);
  }

  /** Whether a file that was given up may come yet. Without a manifest a server may have lost it only for a moment. */
  mayCome(address: string): boolean {
    return (
      this.refused.has(address) && (!this.isAbsent(address) || ResourceURL.isListed?.(address) === undefined)
    );
  }

  cacheRes(address: string, data: unknown): void {
    this.contents.set(address, data);
  }

  clearRes(address: string): void {
    this.contents.delete(address);
  }

  /** How many wait for a file that has not arrived. */
  countWaiting(address: string): number {
    return this.jobs.get(address)?.waiting.length ?? 0;
  }

  /** Nobody wants the file any more: its callers hear nothing, and it isn't kept. */
  cancelLoadByUrl(address: string): void {
    const job = this.jobs.get(address);
    if (!job) return;
    this.jobs.delete(address);
    isOver(job);
    if (this.queue.includes(job)) this.queue.splice(this.queue.indexOf(job), 1);
    for (const holder of job.waiting) holder.clear();
  }

  private newJob(address: string, type: string, priority: number): Job {
    const job: Job = {
      since: clock.now,
      address,
      type,
      priority,
      cache: false,
      isNeeded: false,
      refusals: 0,
      failures: 0,
      isPausing: false,
      waiting: [],
      progress: [],
      tryNow: () => {
        if (!job.isPausing || this.jobs.get(address) !== job) return;
        clock.clearAll(job);
        job.isPausing = false;
        this.queue.push(job);
        this.startNext();
      },
      giveUp: () => this.giveUp(job, 0, 'the player waits no longer'),
    };
    return job;
  }

  private startNext(): void {
    while (this.running < this.maxLoader && this.queue.length) {
      const [job] = this.queue.sort((one, other) => one.priority - other.priority).splice(0, 1);
      this.running++;
      void this._doLoad(job);
    }
  }

  private async _doLoad(job: Job): Promise<void> {
    const { address, type } = job;
    let data: unknown;
    let failure: LoadError | undefined;
    const progress = (share: number) => {
      for (const tell of job.progress) guarded(`Progress of ${address}`, () => tell(share));
    };
    try {
      data = await Loader.read(address, type, progress);
    } catch (cause) {
      failure = cause as LoadError;
    }
    this.running--;
    if (this.jobs.get(address) === job) {
      if (failure) this.failed(job, failure);
      else this.complete(job, data);
    } else if (data !== undefined) this.emit('unwanted', { address, data });
    this.startNext();
  }

  private complete(job: Job, data: unknown): void {
    const { address } = job;
    this.jobs.delete(address);
    isOver(job);
    if (data !== undefined) {
      this.refused.delete(address);
      this.emit('usrcache', { address, data });
      if (job.cache) this.contents.set(address, data);
    }
    for (const holder of job.waiting) guarded(`Whoever waited for ${address}`, () => holder.complete(data));
  }

  private failed(job: Job, { status, message, isFinal }: LoadError): void {
    const isRefused = isRefusal(status);
    if (isRefused ? isFinal || job.refusals >= this.retryNum : job.failures >= this.patience) {
      this.giveUp(job, isRefused ? status : 0, message);
      return;
    }
    if (isRefused) {
      job.refusals++;
      report.warn(`[warn]Retry to load: ${job.address}`);
    }
    job.failures++;
    job.isPausing = true;
    clock.once(pauseAfter(job.failures, this.retryDelay), job, job.tryNow);
    if (job.isNeeded) failedAgain(job, job.failures);
  }

  private giveUp(job: Job, status: number, why: string): void {
    const { address } = job;
    const isKnown = this.refused.has(address);
    this.refused.set(address, status);
    this.clearRes(address);
    // It is asked for again and again.
    if (!isKnown) report.error(`[error]Failed to load: ${address} (${why})`);
    this.emit('error', address);
    this.complete(job, undefined);
  }
}

/** Loads everything but what 3D scenes are made of. */
export const loader = new LoaderManager();
