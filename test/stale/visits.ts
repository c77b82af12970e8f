import { VETERAN } from '../../sandbox/game/veteran';
import { running } from '../../src/core/running';
import { seededRandom, setRandom } from '../../src/framework/random';
import { SECOND } from '../../src/framework/utils/durations';
import { stage } from '../../src/platform/node';
import { pointer } from '../../src/platform/pointer';
import { TextInput } from '../../src/platform/text/textInput';
import { FRAME } from '../hand';
import { outside, type Player, play, startAfresh } from '../headless';
import { isAtHome, isCovered, isFighting, isLoggedOut } from '../monkey/whereabouts';
import type { Sample, Samples } from '../screens/sample';
import { Sitting, uiSystem } from '../screens/sitting';
import { shownNodes } from '../shownNodes';
import { deeds, wayOut } from './deeds';

/** Milliseconds that a screen may take to close, or to come again. */
const PATIENCE = 4 * SECOND;
const LONGEST_RETURN = 20 * SECOND;
/** So long a client that has logged in again goes on asking and drawing. */
const COMING_TO_REST = SECOND;
/** Red points are drawn half a second after they change. */
const DRAWING = 700;
const TRIES_TO_LEAVE = 16;
const BESIDE = { x: 4, y: 640 };

export interface Scene {
  feature: string;
  name: string;
  sample: Sample;
  /** What comes before it in its feature: some samples need that. */
  earlier: readonly Sample[];
}

export const scenesOf = (feature: string, samples: Samples): Scene[] =>
  Object.entries(samples).map(([name, sample], i, all) => ({
    feature,
    name,
    sample,
    earlier: all.slice(0, i).map(([, one]) => one),
  }));

/** Brings the screens of samples up, and leaves them. */
export class Visits {
  private player!: Player;
  private readonly needEarlier = new Set<Scene>();

  /** Shows it to a veteran who has just been made. False if it can't be shown. */
  async begin(scene: Scene): Promise<boolean> {
    const { needEarlier } = this;
    if (!needEarlier.has(scene)) {
      await this.arrive();
      if (await this.run(scene.sample)) return true;
      if (!scene.earlier.length) return false;
    }
    await this.arrive();
    for (const sample of scene.earlier) {
      await this.run(sample);
      await this.close();
    }
    needEarlier.add(scene);
    return this.run(scene.sample);
  }

  /** Shows it once more to the same player. */
  async again({ sample }: Scene): Promise<boolean> {
    await this.close();
    return !isLoggedOut() && this.run(sample);
  }

  /** The same, in a world that the sample has changed already. */
  async anew(scene: Scene): Promise<boolean> {
    await this.close();
    return (await this.run(scene.sample, true)) || this.again(scene);
  }

  /** Whether taps lead back to the main page. */
  async leave(): Promise<boolean> {
    for (let tries = 0; tries < TRIES_TO_LEAVE && !isAtHome() && !isFighting(); tries++) {
      // First what promises to lead out, now and then a tap beside the window, and at last anything.
      const isHard = tries > TRIES_TO_LEAVE / 2;
      const out = isHard && tries % 2 ? deeds()[tries % 3] : tries % 3 < 2 && wayOut();
      if (out) await out.perform(() => this.frames(1));
      else pointer.tap(BESIDE.x, BESIDE.y);
      await this.frames(8);
    }
    return isAtHome() || isFighting();
  }

  /** Waits for the client to find back after a lost connection. False if it doesn't. */
  async comeBack(): Promise<boolean> {
    const isBack = () => [...outside.world.connections].some(one => one.player) && !isCovered();
    // The connection doesn't interrupt the windows after a fight.
    if (uiSystem().inCopyResuiting) await this.leave();
    for (let passed = 0; passed < LONGEST_RETURN; passed += 5 * FRAME) {
      await this.frames(5);
      if (!isBack()) continue;
      await this.settle();
      if (isBack()) return true;
    }
    return false;
  }

  /** Waits until the server has told, and the client has drawn, whatever follows from what happened. */
  async settle(): Promise<void> {
    await this.player.wait(COMING_TO_REST);
    // With the answer to a heartbeat the server tells what has changed meanwhile.
    running.process.connectSystem.ReqHeartMsg();
    await this.player.wait(DRAWING);
  }

  async loseConnection(): Promise<void> {
    this.player.loseConnection();
    // What was on its way is lost, too.
    await this.frames(4);
  }

  press(title: string): Promise<void> {
    return this.player.press(title);
  }

  frames(count: number): Promise<void> {
    return this.player.wait(count * FRAME);
  }

  private async arrive(): Promise<void> {
    Object.assign(outside, { isDead: false, isDeaf: false, delay: 1 });
    startAfresh();
    this.player = await play({ account: VETERAN });
    await this.close();
  }

  private close(): Promise<void> {
    // What can't be closed shows when the next sample comes.
    return new Sitting(this.player, PATIENCE).end().catch(() => {});
  }

  /** Runs a sample, and writes something where a text is missing: many buttons ask nothing without it. */
  private async run(sample: Sample, isPrepared = false): Promise<boolean> {
    // What a screen draws by lot looks the same each time.
    setRandom(seededRandom(3));
    const sitting = new Sitting(this.player, isPrepared ? PATIENCE : undefined);
    if (isPrepared) sitting.press = this.pressWhatIsMissing();
    try {
      await sitting.run(sample);
    } catch {
      return false;
    }
    for (const node of shownNodes(stage)) if (node instanceof TextInput && !node.text) node.enter('Pepper');
    return true;
  }

  /** Each button of /sandbox has been pressed before. Only a sample that presses it again and again still needs it. */
  private pressWhatIsMissing() {
    const pressed = new Set<string>();
    return async (title: string) => {
      if (pressed.has(title)) await this.player.press(title);
      pressed.add(title);
    };
  }
}
