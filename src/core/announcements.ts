import type { DialogType } from '../framework/dialogTypes';
import { Message } from '../framework/message';
import { MsgDispatcher } from '../framework/msgDispatcher';
import { services } from '../framework/services';
import { GameUtils } from '../framework/utils/gameUtils';
import { clock } from '../platform/clock';
import { fights } from './fights';
import { GameConfig } from './gameConfig';
import { orders } from './orders';
import { tutorial } from './tutorial';

/**
 * Shows something for which the player hasn't asked. Windows, talks and lessons are known to last; for anything else
 * it gives a function that tells whether it is still there.
 */
type Show = () => unknown;
/** What something is about: the type of its window, or an object. */
type Subject = DialogType | object;

interface Rules {
  /** What it waits for when the player is free already. */
  readonly needs?: () => boolean;
  /** Each login tells it once more, also while its window is open. */
  readonly isRepeated?: boolean;
}

/** In the order in which they are told: what explains something comes before it. */
const topics = {
  /** A lesson for this very moment. */
  lesson: {},
  /** What happened while the player was away. His new level, and what that has opened, follow from it. */
  absence: { isRepeated: true },
  /** What a new stage brings. */
  stage: {},
  /** What has opened, who has come. */
  news: {},
  /** What is for sale. */
  offer: { needs: () => isInTown() && !isNewcomer(), isRepeated: true },
} satisfies Record<string, Rules>;

export type Topic = keyof typeof topics;

const ORDER = Object.keys(topics) as Topic[];
const LOOK_EVERY = 1000;
const FIRST_CHAPTER = 1;
const hub = MsgDispatcher.Instance;

const isInTown = () => services.engineState() === GameConfig.StateGameing;
const isNewcomer = () => services.data.ExpeditonNode.ChapterId === FIRST_CHAPTER;

/** Whether the player stands on the main page with nothing to watch, to fight, to read or to answer. */
function isPlayerFree(): boolean {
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

interface Waiting {
  readonly topic: Topic;
  readonly show: Show;
  readonly subject?: Subject;
  /** For the log, which names it when the window opens. */
  readonly occasion: string;
}

/** What waits until the player is free. One comes after another. */
class Announcements {
  private waiting: Waiting[] = [];
  private isThere: (() => boolean) | undefined;

  has(topic: Topic): boolean {
    return this.waiting.some(one => one.topic === topic);
  }

  add(topic: Topic, show: Show, subject?: Subject): void {
    const { isRepeated }: Rules = topics[topic];
    if (isRepeated && typeof subject === 'number' && GameUtils.dialogWindow?.hasShowingByWindowType(subject))
      return;
    const isFirstOfTopic = !this.has(topic);
    if (subject !== undefined) this.waiting = this.waiting.filter(one => one.subject !== subject);
    this.waiting.push({ topic, show, subject, occasion: orders.occasion });
    this.waiting.sort((a, b) => ORDER.indexOf(a.topic) - ORDER.indexOf(b.topic));
    // What comes together is sorted before the first of it is told. More of a topic that waits already holds nothing back.
    if (isFirstOfTopic) this.lookAnew();
    // The player is about to see something that he has asked for.
    hub.addListener(Message.RESET_CHECK_OPEN_TIME, this, this.lookAnew);
    hub.addListener(Message.CHANGE_ACCOUNT, this, this.clear);
  }

  clear(): void {
    this.waiting = [];
    this.isThere = undefined;
    this.stop();
  }

  private lookAnew(): void {
    clock.loop(LOOK_EVERY, this, this.showNext);
  }

  private showNext(): void {
    const [{ topic, show, occasion }] = this.waiting;
    const { needs }: Rules = topics[topic];
    if (!isPlayerFree() || this.isThere?.() || needs?.() === false) return;
    this.waiting.shift();
    this.isThere = undefined;
    orders.goOn(occasion, () => {
      const isThere: unknown = show();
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
 * Tells the player something for which he hasn't asked: that a function has opened, that a boss is back, what is for
 * sale. It waits until he is free, and for all that its topic comes after. A server may tell the same at each login: of
 * what has one `subject` only the latest waits.
 *
 *     announce('news', () => openDialog(DialogWindowType.ReviveBoss, ids));
 */
export const announce = (topic: Topic, show: Show, subject?: Subject): void =>
  announcements.add(topic, show, subject);

/** Whether something of this topic has still to be told. */
export const isYetToTell = (topic: Topic): boolean => announcements.has(topic);

/** Nothing is told any more: the player has left. */
export const forgetAnnouncements = (): void => announcements.clear();
