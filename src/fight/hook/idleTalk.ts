/*
 * Lets a random living god of the player's team speak at a fixed interval. The loop picks a
 * speaker, a frame loop keeps the bubble above him, and hush ends both after the reading time or
 * as soon as he dies or is deleted.
 */
import { clock } from '../../platform/clock';
import type { BaseFight } from '../base/baseFight';
import { TEAM_MY } from '../constants';
import { PlayerTalk } from '../fighter/hud/playerTalk';
import type { Player3D } from '../fighter/player3D';
import { showRandom } from '../showRandom';

/** Milliseconds from one line to the next, and for which one is read. */
const PERIOD = 12_000;
/**
 * Shorter than PERIOD, so a line is gone 8.5 seconds before the next.
 */
const READING_TIME = 3500;
/** The bubble stands over the speaker's head. */
const HEIGHT = 10;

/** Now and then one of the gods on the road says something. */
export class IdleTalk {
  private bubbles: PlayerTalk | null = null;
  private speaker: Player3D | null = null;

  constructor(
    private readonly fight: BaseFight,
    private readonly mayTalk: () => boolean,
  ) {}

  start() {
    clock.loop(PERIOD, this, this.say);
  }

  /**
   * The speaker doubles as the sign that a bubble is open, so a late timer finds null and does
   * nothing.
   */
  hush() {
    if (!this.speaker) return;
    this.speaker = null;
    clock.clear(this, this.follow);
    this.bubbles?.shutUp2();
  }

  onDelete() {
    clock.clearAll(this);
    this.bubbles?.onDelete();
    this.bubbles = this.speaker = null;
  }

  /**
   * The bubble is placed once before the words show, as the frame loop moves it only later.
   */
  private say() {
    const gods = this.fight.field.getPlayerManager().getAllTeamPlayer(TEAM_MY);
    const god = showRandom.pick(gods.filter(one => !one.isDie()));
    if (!god || !this.mayTalk()) return;
    this.speaker = god;
    this.bubbles ??= new PlayerTalk(this.fight);
    this.follow();
    if (god.getX() < this.fight.getCamera().position.x) this.bubbles.sayWordRight();
    else this.bubbles.sayWordLeft();
    clock.frameLoop(1, this, this.follow);
    clock.once(READING_TIME, this, this.hush);
  }

  private follow() {
    const { speaker } = this;
    if (!speaker || speaker.isDeleted || speaker.isDie()) this.hush();
    else this.bubbles?.setD3Pos(speaker.getX(), HEIGHT, speaker.getZ());
  }
}
