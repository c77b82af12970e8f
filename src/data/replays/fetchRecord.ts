import { fights } from '../../core/fights';
import { H5Console } from '../../framework/h5Console';
import { Message } from '../../framework/message';
import { MsgDispatcher } from '../../framework/msgDispatcher';
import { ofPlayer } from '../../framework/ofPlayer';
import { services } from '../../framework/services';
import { lang } from '../../framework/utils/lang';
import { clock } from '../../platform/clock';
import type { ReplayObject } from './replayObject';

/** Milliseconds for which a player is kept waiting for a record. One that comes later is there for the next try. */
export const RECORD_PATIENCE = 8000;

const comingReplays = ofPlayer(fights.comingReplays);

/**
 * Downloads a record behind the wait mask, and calls back once in any case: without a record, and after a tip, when it
 * is missing, late or no replay. Only a player who has left his account meanwhile hears nothing.
 */
export function fetchRecord(recordId: string, done: (recordId: string, record?: ReplayObject) => void): void {
  const store = services.data.fightReplay;
  const hub = MsgDispatcher.Instance;
  const download = { isOver: false, isMasked: false };
  const stop = () => {
    download.isOver = true;
    clock.clearAll(download);
    hub.removeListener(Message.CHANGE_ACCOUNT, download);
    if (download.isMasked) services.modalWait(false);
  };
  const fail = (_: string, reason: string) => {
    if (download.isOver) return;
    stop();
    onRecordError(recordId, reason);
    done(recordId);
  };
  const complete = (_: string, record: ReplayObject) => {
    if (!isReplay(record)) {
      store.removeRecord(recordId);
      fail(recordId, 'the file is no replay');
    } else if (!download.isOver) {
      stop();
      done(recordId, record);
    }
  };

  // The mask is shown from here: a download that has been given up must not take away somebody else's.
  store.loadRecord(recordId, null, complete, fail, false);
  if (download.isOver) return;
  download.isMasked = true;
  services.modalWait(true);
  clock.once(RECORD_PATIENCE, download, () => fail(recordId, 'it takes too long'));
  hub.addListener(Message.CHANGE_ACCOUNT, download, stop);
}

/** The same for a record that is played at once: from now on the player is about to see how its fight ends. */
export function fetchReplay(recordId: string, play: (recordId: string, record?: ReplayObject) => void): void {
  const replay = {};
  comingReplays.add(replay);
  fetchRecord(recordId, (...answer) => {
    comingReplays.delete(replay);
    play(...answer);
  });
}

/** Tells the player that a fight can't be watched. */
export function onRecordError(recordId: string, reason: string): void {
  H5Console.log(`The record ${recordId} can't be had: ${reason}`);
  services.floatTip(lang('recordMissing'));
}

export function isReplay(document: unknown): document is ReplayObject {
  const { record, otherMsg } = (document ?? {}) as Partial<ReplayObject>;
  return Array.isArray(record) && typeof otherMsg === 'object' && otherMsg !== null;
}
