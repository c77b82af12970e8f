import { Message } from '../framework/message';
import { MsgDispatcher } from '../framework/msgDispatcher';
import { services } from '../framework/services';
import { clock } from '../platform/clock';
import { guarded } from '../platform/report';
import { fights } from './fights';
import { GameConfig } from './gameConfig';
import { tutorial } from './tutorial';

/**
 * Shows something of which the player hasn't asked. Windows, talks and lessons are known to last; for anything else it
 * gives a function that tells whether it is still there.
 */
type Show = () => unknown;

const LOOK_EVERY = 1000;
const hub = MsgDispatcher.Instance;

/** Whether the player stands on the main page with nothing to watch, to fight, to read or to answer. */
export function isPlayerFree(): boolean {
  const { uiState, uiSystem } = services;
  const road = fights.center?.hookFight;
  const isFighting =
    services.engineState() === GameConfig.StateBattleTemp ||
    fights.aboutToFight ||
    !!fights.center?.tempFight ||
    !!road?.m_fightingBoss ||
    !!road?.isCallingBoss ||
    !!road?.autoFightBossOnce;
  return (
    uiState.isMainAndGuideInited &&
    uiState.isPageMainShow &&
    !isFighting &&
    !services.isGuiding() &&
    !tutorial.talks?.isTalking &&
    !uiSystem.hasDialogOpening() &&
    !uiSystem.hasWait() &&
    !uiSystem.maskUIisShow
  );
}

/** What waits until the player is free. One comes after another, the first one first. */
class Announcements {
  private readonly waiting: Show[] = [];
  private isThere: (() => boolean) | undefined;

  add(show: Show, isFirst: boolean): void {
    if (isFirst) this.waiting.unshift(show);
    else this.waiting.push(show);
    if (clock.has(this, this.showNext)) return;
    this.lookAnew();
    // The player is about to see something that he has asked for.
    hub.addListener(Message.RESET_CHECK_OPEN_TIME, this, this.lookAnew);
    hub.addListener(Message.CHANGE_ACCOUNT, this, this.clear);
  }

  clear(): void {
    this.waiting.length = 0;
    this.isThere = undefined;
    this.stop();
  }

  private lookAnew(): void {
    clock.loop(LOOK_EVERY, this, this.showNext);
  }

  private showNext(): void {
    if (!isPlayerFree() || this.isThere?.()) return;
    const show = this.waiting.shift();
    this.isThere = undefined;
    guarded('an announcement', () => {
      const isThere: unknown = show?.();
      if (typeof isThere === 'function') this.isThere = isThere as () => boolean;
    });
    if (!this.waiting.length) this.stop();
  }

  private stop(): void {
    clock.clear(this, this.showNext);
    hub.removeListener(Message.RESET_CHECK_OPEN_TIME, this);
    hub.removeListener(Message.CHANGE_ACCOUNT, this);
  }
}

const announcements = new Announcements();

/**
 * Tells the player something of which he hasn't asked: that a function has opened, that a boss is back, what is on
 * offer. It waits until he is free, and so do all others behind it.
 *
 *     announce(() => openDialog(DialogWindowType.ReviveBoss, ids));
 */
export const announce = (show: Show): void => announcements.add(show, false);

/** The same for what belongs to this moment, as a lesson does: it comes before all that waits. */
export const announceFirst = (show: Show): void => announcements.add(show, true);

/** Nothing is told any more: the player has left. */
export const forgetAnnouncements = (): void => announcements.clear();
