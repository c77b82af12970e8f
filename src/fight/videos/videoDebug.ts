/*
 * Fetches a replay from a test address or a simulator, checks its shape and plays it through the
 * same handler as an arena replay. Both sources show the waiting window until an answer or a
 * failure comes, then meet in playMoNiRecord. When the replay finishes, the result dialog is
 * opened with statistics computed from the replay itself.
 */
import { network } from '../../core/connection/network';
import { closeAll } from '../../core/dialogs';
import { fights } from '../../core/fights';
import { hostPage } from '../../core/hostPage';
import { CopyTypeName } from '../../data/config/copyTypeName';
import { isReplay } from '../../data/replays/fetchRecord';
import type { ReplayObject } from '../../data/replays/replayObject';
import { SIMULATOR, simulatorOrigin } from '../../data/replays/simulator';
import { VideoFightUtil } from '../../data/replays/videoFightUtil';
import { WarTeamMsg } from '../../data/troops/warTeamMsg';
import { showResultDialog, warResult } from '../../data/zoneFights/warResult';
import { DialogWindowType } from '../../framework/dialogTypes';
import { H5Console } from '../../framework/h5Console';
import { services } from '../../framework/services';
import { guarded } from '../../platform/report';
import { HttpRequest } from '../../platform/resources/httpRequest';

/**
 * Stands in the result for a replay that has no id in the store.
 */
const NO_RECORD_ID = 0;

/** For developers: plays a record that doesn't come from the game's store, as a replay of the arena. */
export const VideoDebug = {
  /** From the test store. */
  debugMoNiVersion1(path: string) {
    // Joined as they are, so one of the two has to bring the slash between them.
    VideoDebug.debugMoNiUrl((hostPage.cfg?.testReplayUrl ?? '') + path);
  },

  /** From a simulator on the developer's own machine, which makes one for the request. */
  debugMoNiVersion2(request: string) {
    // Some browsers refuse a plain connection from a secure page at once.
    const socket = network.open(simulatorOrigin + (hostPage.cfg?.simulatorPath ?? SIMULATOR.path));
    services.modalWait(true);
    // Binary answers then arrive as a buffer that TextDecoder can read; text answers still come as
    // strings.
    socket.binaryType = 'arraybuffer';
    socket.onopen = () => socket.send(request);
    // A failure only ends the waiting. An error is followed by a close, so this may run twice.
    socket.onerror = socket.onclose = () => services.modalWait(false);
    socket.onmessage = ({ data }) => {
      // Only the first message counts. The handlers go before closing, or the late close event
      // could end a wait that something else has begun by then.
      socket.onerror = socket.onclose = null;
      socket.close();
      services.modalWait(false);
      // The answer may not be JSON, and parsing it would throw inside the socket's event.
      guarded("the simulator's answer", () =>
        VideoDebug.playMoNiRecord(
          JSON.parse(typeof data === 'string' ? data : new TextDecoder().decode(data)),
        ),
      );
    };
  },

  debugMoNiUrl(url: string) {
    services.modalWait(true);
    // A failed request just ends the waiting, without a message.
    HttpRequest.send(url, null, 'get', 'json').then(
      replay => {
        services.modalWait(false);
        guarded('a test replay', () => VideoDebug.playMoNiRecord(replay));
      },
      () => services.modalWait(false),
    );
  },

  playMoNiRecord(replay: unknown) {
    if (!isReplay(replay)) {
      H5Console.log('What has come is no replay');
      return;
    }
    // Without a handler nothing is played.
    fights.handler?.onPlayFightVideoArena({
      replay,
      onFinish: () => VideoDebug.onPlayVideoFinish(NO_RECORD_ID, replay),
      onLoaded: closeAll,
      showsLoading: true,
      canLeave: true,
    });
  },

  onPlayVideoFinish(recordId: number, replay?: ReplayObject, data?: object) {
    WarTeamMsg.Instance.closeFormation();
    // Without a replay the result opens with no statistics, so callers that have only a record id
    // can use this too.
    const statistics = replay ? VideoFightUtil.getInjureRecordsFromVideo(replay) : null;
    const others = { data, recordId, EUIWnd: DialogWindowType.WarResultHurtRcdWind };
    VideoDebug.showResultDialog(warResult(CopyTypeName.copyAthletics, null, statistics, others));
  },

  showResultDialog,
};
