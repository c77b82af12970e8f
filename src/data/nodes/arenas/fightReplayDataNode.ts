/*
 * Fetches fight records by id from an address that the server tells, and keeps them in memory so
 * that a later request for the same id needs no download. The address arrives with
 * `ResServerParamMsg`; until then `loadRecord` can serve only records it already has. Results go
 * to the callbacks, which run with `caller` as `this`.
 */
import { H5Console } from '../../../framework/h5Console';
import { services } from '../../../framework/services';
import { guarded, reasonOf } from '../../../platform/report';
import { HttpRequest } from '../../../platform/resources/httpRequest';
import { ResServerParamMsg } from '../../../protocol/connection';
import type { ReplayObject } from '../../replays/replayObject';
import { DataNode } from '../dataNode';

export class FightReplayModel {
  /** Where the records are kept. It ends in a slash, and is empty until the server has told it. */
  recDlUrl = '';
  /**
   * Filled when a download succeeds; entries stay until they are removed. `getData` hands out this
   * same map, not a copy.
   */
  recDict = new Map<string, ReplayObject>();
}

/** Turns the id of a fight's record into the record. It never looks inside: see `fetchRecord` for that. */
export class FightReplayDataNode extends DataNode {
  private readonly model = new FightReplayModel();

  init(): void {
    this.onQuietly(ResServerParamMsg, message => this.onResServerParam(message));
  }

  override getData(): FightReplayModel {
    return this.model;
  }

  onResServerParam({ recDlUrl }: ResServerParamMsg): void {
    this.model.recDlUrl = this.addSlashToUrl(recDlUrl);
  }

  addSlashToUrl(url: string): string {
    // An empty address stays empty, because `loadRecord` takes that as "not told yet"; a lone
    // slash would pass its check. Otherwise "a/b" becomes "a/b/", ready for the id to be appended.
    return !url || url.endsWith('/') ? url : `${url}/`;
  }

  /** May call back before it returns. */
  loadRecord(
    recordId: string,
    caller: unknown,
    onComplete?: ((recordId: string, record: ReplayObject) => void) | null,
    onError?: ((recordId: string, reason: string) => void) | null,
    showWait = true,
  ): void {
    H5Console.log(`下载录像ID[${recordId}]`);
    const complete = (record: ReplayObject) => onComplete?.call(caller, recordId, record);
    const fail = (reason: string) => onError?.call(caller, recordId, reason);
    const cached = this.getRecord(recordId);
    // The order matters: an empty id fails before anything else, and a kept record is given out
    // even while the address is unknown.
    if (!recordId) fail('record id invalid.');
    else if (cached) complete(cached);
    else if (!this.model.recDlUrl) fail('record download url invalid.');
    else {
      // Both outcomes end here. The wait goes down before the caller is told, so a callback that
      // throws can't leave it up.
      const end = (tell: () => void) => {
        if (showWait) services.modalWait(false);
        guarded(`the download of record ${recordId}`, tell);
      };
      if (showWait) services.modalWait(true);
      // The failure handler is the second argument of `then`, not a `catch` after it, so an error
      // in the success branch isn't reported to the caller as a failed download.
      HttpRequest.send(this.model.recDlUrl + recordId, null, 'get', 'json').then(
        document => {
          // Stored before the caller is told, so `getRecord` already finds it inside `onComplete`.
          this.model.recDict.set(recordId, document as ReplayObject);
          end(() => complete(document as ReplayObject));
        },
        cause => end(() => fail(reasonOf(cause))),
      );
    }
  }

  getRecord(recordId: string): ReplayObject | undefined {
    return this.model.recDict.get(recordId) ?? undefined;
  }

  removeRecord(recordId: string): ReplayObject | undefined {
    // Read before the deletion, since the caller gets the removed record back, or undefined if
    // there was none.
    const record = this.getRecord(recordId);
    this.model.recDict.delete(recordId);
    return record;
  }

  removeAllRecord(): void {
    this.model.recDict.clear();
  }
}
