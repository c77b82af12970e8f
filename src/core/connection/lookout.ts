import type { GDSocket } from '../../framework/gdSocket';
import { random } from '../../framework/random';
import { GameUtils } from '../../framework/utils/gameUtils';
import { clock } from '../../platform/clock';
import { stage } from '../../platform/node';
import { type CharacterInfo, ResCharacterInfosMsg } from '../../protocol/login';
import type { WireMessage } from '../../protocol/wire';
import { GameConfig } from '../gameConfig';

/** Milliseconds. Each pause is twice as long as the one before. */
const FIRST_PAUSE = 10_000;
const LONGEST_PAUSE = 120_000;
/** Seconds from the moment that a server notes as that of a login until it answers the first heartbeat. */
const LOGIN_TAKES = 10;

/**
 * Looks whether the server is back, for a player who has left his phone at the question. He may play on another device
 * by then, which his return would throw out. So it only logs the account in on a line of its own, and reads there when
 * the role was last played.
 */
export class Lookout {
  /** When the role came into the game here, in seconds on the server's clock; infinite until the server has told the time. */
  private cameAt = 0;
  /** The player returns without having asked for it. */
  private hasFound = false;
  /** The player has said that he wants to come back. */
  private wantsIn = false;
  private pause = 0;

  constructor(
    private readonly line: GDSocket,
    login: () => WireMessage,
    private readonly onFound: () => void,
  ) {
    const nothing = () => {};
    line.configCallBack(
      () => line.sendData(login()),
      nothing,
      nothing,
      message => this.hear(message),
    );
  }

  /** The player is in. What it gives runs when the server has told the time. */
  arrive(): () => void {
    this.hasFound = this.wantsIn = false;
    this.cameAt = Infinity;
    return () => {
      this.cameAt = GameUtils.ServerTime / 1000;
    };
  }

  /** The question was answered so, by the player or by what was found here. */
  letIn(): void {
    this.wantsIn = !this.hasFound;
  }

  /** Who was brought back in vain isn't brought back again at once. */
  begin(): void {
    this.pause = this.hasFound ? LONGEST_PAUSE : FIRST_PAUSE;
    this.hasFound = this.wantsIn = false;
    this.wait();
  }

  end(): void {
    this.pause = 0;
    clock.clearAll(this);
    this.line.cleanSocket();
  }

  /** For when hope has grown. */
  lookNow(): void {
    if (this.pause) this.look();
  }

  /** Chance spreads those who have all lost the same server. */
  private wait(): void {
    clock.once(this.pause * (0.5 + random()), this, this.look);
    this.pause = Math.min(2 * this.pause, LONGEST_PAUSE);
  }

  private look(): void {
    this.wait();
    const { Server } = GameConfig;
    if (stage.pageVisible && Server) this.line.connect(Server.serverIP, Server.serverPort, Server.isSecure);
  }

  private hear(message: WireMessage): void {
    if (!(message instanceof ResCharacterInfosMsg)) return;
    this.end();
    this.hasFound = this.wasLastPlayedHere(message.characters[0]);
    if (this.hasFound) this.onFound();
  }

  /**
   * Whether the role has been played on another device since, and the player hasn't asked to come back. The server notes its
   * login before it tells the time here, though maybe in the next second.
   */
  givesWay(role?: CharacterInfo): boolean {
    return !!role && !this.wantsIn && role.longintime > this.cameAt + 1;
  }

  private wasLastPlayedHere(role?: CharacterInfo): boolean {
    return !!role?.longintime && Math.abs(role.longintime - this.cameAt) <= LOGIN_TAKES;
  }
}
