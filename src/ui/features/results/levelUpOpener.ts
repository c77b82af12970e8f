import { isYetToTell } from '../../../core/announcements';
import { isOutcomeUnseen } from '../../../core/whereabouts';
import { PlayerDataNode } from '../../../data/nodes/player/playerDataNode';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { ofPlayer } from '../../../framework/ofPlayer';
import { services } from '../../../framework/services';
import { clock } from '../../../platform/clock';
import { openDialog } from '../../framework/openDialog';

/** Milliseconds between two looks whether the window may come. */
const LOOK_AGAIN = 100;

/** The server tells each level by itself. All that the player hasn't seen yet go into one window. */
const unseen = ofPlayer({ from: 0, to: 0 });

/** Opens the level-up window whenever the player has risen. */
export function watchLevels(): void {
  const hub = MsgDispatcher.Instance;
  hub.addListener(PlayerDataNode.MSG_LEVEL_RISE, unseen, (from: number, to: number) => {
    unseen.from ||= from;
    unseen.to = to;
    clock.loop(LOOK_AGAIN, unseen, openWhenFree);
  });
}

/**
 * A level won in a fight is told before the fight's result, and shown after it. So is one that the troop has won while
 * the player was away.
 */
function openWhenFree(): void {
  if (!services.uiState.isMainAndGuideInited || isYetToTell('absence') || isOutcomeUnseen()) return;
  clock.clear(unseen, openWhenFree);
  const { from, to } = unseen;
  openDialog(Type.LevelUp, to, {
    others: from,
    isModal: true,
    displayCall: () => {
      unseen.from = unseen.to > to ? to : 0;
    },
  });
}
