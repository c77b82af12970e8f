import { EXPERIENCE } from '../../sandbox/content/items';
import { VETERAN } from '../../sandbox/game/veteran';
import { amountOf, pay, stock } from '../../sandbox/game/wallet';
import { DisplayLayerManager } from '../../src/core/displayLayerManager';
import { orders } from '../../src/core/orders';
import { running } from '../../src/core/running';
import { q_item } from '../../src/data/config/itemTables';
import { Message } from '../../src/framework/message';
import { MsgDispatcher } from '../../src/framework/msgDispatcher';
import { seededRandom, setRandom } from '../../src/framework/random';
import { services } from '../../src/framework/services';
import { UIMsgType } from '../../src/framework/uiMsgType';
import { SECOND } from '../../src/framework/utils/durations';
import { stage } from '../../src/platform/node';
import { pointer } from '../../src/platform/pointer';
import { MemoryStore, storage } from '../../src/platform/storage';
import { TextInput } from '../../src/platform/text/textInput';
import { tweenTargets } from '../../src/platform/tween';
import { ResFuncOpenInfoMsg } from '../../src/protocol/functionOpen';
import { ResGodInfosMsg, ResGodPackMsg, ResGodPictorialsMsg } from '../../src/protocol/gods';
import { ResCharacterInfosMsg, ResLoginSuccessMsg } from '../../src/protocol/login';
import { ResMyPlayerInfoMsg } from '../../src/protocol/player';
import { ResStoryGetTalkGroupMsg, ResStoryNowTalkMsg } from '../../src/protocol/story';
import { ResGodTroopInfosMsg } from '../../src/protocol/troops';
import type { MessageClass } from '../../src/protocol/wire';
import { PageArgsVO } from '../../src/ui/framework/pageArgs';
import { PageCmd } from '../../src/ui/framework/pages/pageCmd';
import { FRAME } from '../hand';
import { outside, type Player, play, startAfresh } from '../headless';
import { targets } from '../monkey/targets';
import { isAtHome, isCovered, isFighting, isLoggedOut, whereabouts } from '../monkey/whereabouts';
import { leaveEdition } from '../screens/editions';
import { type Sample, type Samples, wayTo } from '../screens/sample';
import { Sitting, uiSystem } from '../screens/sitting';
import { shownNodes } from '../shownNodes';
import type { Clerk } from './clerk';
import { type Countdown, countdowns } from './countdowns';
import { deeds, wayOut } from './deeds';
import { filmsOf, isOnScreen, look, plain } from './seen';

/** Milliseconds that a screen may take to close, or to come again. */
const PATIENCE = 4 * SECOND;
const LONGEST_RETURN = 20 * SECOND;
/** So long a client that has logged in again goes on asking and drawing. */
const COMING_TO_REST = SECOND;
/** Red points are drawn half a second after they change. */
const DRAWING = 700;
/** A client that has logged in asks for so long for what it needs. */
const FIRST_REQUESTS = 2.5 * SECOND;
/** Without these the game doesn't begin, or has nothing that can be tapped. */
const NEEDED: readonly MessageClass[] = [
  ResCharacterInfosMsg,
  ResLoginSuccessMsg,
  ResMyPlayerInfoMsg,
  ResStoryNowTalkMsg,
  ResStoryGetTalkGroupMsg,
  ResFuncOpenInfoMsg,
  ResGodInfosMsg,
  ResGodPackMsg,
  ResGodPictorialsMsg,
  ResGodTroopInfosMsg,
];
const LAST_SECONDS = 4;
const USUAL_LOT = 3;
const TRIES_TO_LEAVE = 16;
const BESIDE = { x: 4, y: 640 };

export interface Scene {
  feature: string;
  name: string;
  sample: Sample;
  /** Among the samples of its feature. */
  place: number;
  /** What a new veteran plays before it. */
  needed: readonly Sample[];
}

export const scenesOf = (feature: string, samples: Samples): Scene[] =>
  Object.entries(samples).map(([name, sample], place) => ({
    feature,
    name,
    sample,
    place,
    needed: wayTo(samples, name).map(one => samples[one]),
  }));

/** How much somebody holds, by item or currency. */
export type Means = ReadonlyMap<number, number>;

/** Brings up a page or a dialog, without any taps. */
export type Opening = () => void;

/** The page and the dialogs that are open. */
interface Opened {
  place: string;
  /** Of the page's foot. */
  tab: number;
  /** The page's, with its tab, and the dialogs' in their order. */
  openings: readonly Opening[];
  /** Opens them as they were opened, without any taps. */
  reopen(): void;
}

/** Brings the screens of samples up, and leaves them. */
export class Visits {
  player!: Player;
  /** The latest run of a sample. */
  sitting!: Sitting;
  /** Names what is drawn by lot on a visit, by the client and by the server. */
  private lot = USUAL_LOT;
  /** Where their samples lead; nothing for those whose taps change something, and would change more. */
  private readonly places = new Map<Scene, string | undefined>();
  private ofLogin: ReadonlySet<number> | undefined;

  constructor(private readonly clerk: Clerk) {}

  /** Shows it to a veteran who has just been made. False if it can't be shown. */
  async begin(scene: Scene, lot = USUAL_LOT): Promise<boolean> {
    this.lot = lot;
    await this.arrive();
    for (const sample of scene.needed) {
      await this.run({ ...scene, sample });
      await this.close();
    }
    return this.run(scene);
  }

  /** Shows it once more, to the same player if its taps have changed nothing and still lead there. */
  async again(scene: Scene): Promise<boolean> {
    const place = this.places.get(scene);
    if (place) {
      await this.close();
      if (!isLoggedOut() && (await this.run(scene)) && whereabouts() === place) return true;
    }
    return this.begin(scene, this.lot);
  }

  /**
   * Opens anew what was open: by the sample's taps, or from outside if they don't lead there, or not again. Tells whether
   * the taps did it. What has come up over the sample's screen, such as a gain, comes over it again.
   */
  async anew(scene: Scene, { place, openings, reopen }: Opened): Promise<boolean> {
    await this.close();
    const ofSample = this.places.get(scene);
    const over = place.split(', ').slice(ofSample?.split(', ').length);
    const isOfSample = [ofSample, ...over].join(', ') === place;
    if (isOfSample && (await this.run(scene, true)) && whereabouts() === ofSample) {
      for (const show of openings.slice(openings.length - over.length)) show();
      if (over.length) await this.settle();
      return true;
    }
    await this.close();
    reopen();
    await this.settle();
    writeSomething();
    return false;
  }

  /**
   * Logs the same player in once more, and opens at once what was open. If it `isEarly`, the server's messages of such a
   * login come only then. False if nobody can come there: the game asks nothing before what it is about has been told.
   */
  async anewAtLogin(scene: Scene, opened: Opened, isEarly: boolean): Promise<boolean> {
    const late = (this.ofLogin ??= await this.hearLogin());
    if (isEarly) outside.isLate = id => late.has(id);
    this.player = await play({ account: VETERAN });
    // What taps can't choose yet they shouldn't choose afterwards, for the comparison.
    const isTapped = await this.anew(scene, opened);
    if (!isTapped && isEarly) this.places.delete(scene);
    const isAsked = uiSystem()
      .getOpeningDialogs()
      .some(view => view.isQuestion);
    outside.release();
    await this.rest();
    return isTapped || !isAsked;
  }

  /** Logs the same player in once more, and waits until he has been told everything. */
  async logInAnew(): Promise<void> {
    this.player = await play({ account: VETERAN });
    await this.rest();
  }

  /** From now on the server's messages wait for `release`, but for those without which nobody can play. */
  holdAnswers(): void {
    outside.isLate = id => !NEEDED.some(type => type.id === id);
  }

  /** Waits for what a client asks after its login, and for what is drawn then. */
  async rest(): Promise<void> {
    await this.player.wait(FIRST_REQUESTS);
    await this.settle();
  }

  /** What the server tells when somebody logs in and does nothing. */
  private async hearLogin(): Promise<ReadonlySet<number>> {
    await this.logInAnew();
    // biome-ignore lint/complexity/useLiteralKeys: it is private
    const ids = orders['told']['last'].keys();
    return new Set([...ids].filter(id => !NEEDED.some(type => type.id === id)));
  }

  /** Whether an open dialog tells what came of something. */
  hasResult(): boolean {
    return uiSystem()
      .getOpeningDialogs()
      .some(view => view.getDialog()?.renewal === 'goesOn');
  }

  /** Whether a dialog was opened with a message of the server: nobody sees that before the server has told it. */
  showsMessage(): boolean {
    return uiSystem()
      .getOpeningDialogs()
      .some(({ dialogVo: { args } }) => [args].flat().some(part => part instanceof Object && '_id' in part));
  }

  /** Has all that is open shown anew, as at midnight. */
  showAnew(): void {
    MsgDispatcher.Instance.sendEvent(Message.NEW_DAY);
  }

  /** The same, and what the game has asked is asked once more. */
  async askAnew(): Promise<void> {
    const questions = uiSystem()
      .getOpeningDialogs()
      .filter(view => view.isQuestion)
      .map(({ dialogVo }) => dialogVo.copy());
    this.showAnew();
    await this.frames(1);
    for (const question of questions) services.sendUIMsg(UIMsgType.openDialog, question);
  }

  /** Whether anything moves on the open screens. */
  plays(): boolean {
    const moved = new Set(tweenTargets());
    return shownNodes(stage).some(node => isOnScreen(node) && (moved.has(node) || filmsOf(node).length > 0));
  }

  /** The next opening of each screen is its first. */
  async forgetScreens(): Promise<void> {
    await this.close();
    // biome-ignore lint/complexity/useLiteralKeys: it is private
    PageCmd.Instance?.['forgetPlayer']();
    uiSystem().getDialogWindow()?.forgetPlayer();
  }

  /**
   * The numbers with which each dialog was opened. One that follows from what the player holds would stay as it is; who has
   * an `offer` computes it anew.
   */
  handedOver(): ReadonlyMap<string, string> {
    const views = uiSystem().getOpeningDialogs();
    return new Map(
      views.flatMap(view => {
        const numbers = numbersIn(view.dialogVo.args);
        return numbers.length ? [[view.getDialog()!.constructor.name, numbers.join()]] : [];
      }),
    );
  }

  whatIsOpen(): Opened {
    const page = uiSystem().hasOpeningPage() ? DisplayLayerManager.Instance.pageInShowUIType : -1;
    // biome-ignore lint/complexity/useLiteralKeys: it is private
    const args = PageCmd.Instance?.['_pageArgsVO']?.copy();
    const dialogs = uiSystem()
      .getOpeningDialogs()
      .map(({ dialogVo }) => dialogVo.copy());
    const reopen = () => {
      if (page !== -1) services.sendUIMsg(UIMsgType.openPage, page, args);
      for (const dialog of dialogs) services.sendUIMsg(UIMsgType.openDialog, dialog);
    };
    const { tab } = this;
    const openings: Opening[] = dialogs.map(
      dialog => () => services.sendUIMsg(UIMsgType.openDialog, dialog.copy()),
    );
    if (page !== -1) {
      const onTab = Object.assign(args?.copy() ?? new PageArgsVO(), { openFootIndex: tab });
      openings.unshift(() => services.sendUIMsg(UIMsgType.openPage, page, onTab.copy()));
    }
    return { place: whereabouts(), tab, openings, reopen };
  }

  /** The one that is chosen in the page's foot. */
  get tab(): number {
    return DisplayLayerManager.Instance.pageInShowUIFoot;
  }

  /** Whether taps lead back to the main page, or as far as is wanted. */
  async leave(isOut = () => isAtHome() || isFighting()): Promise<boolean> {
    for (let tries = 0; tries < TRIES_TO_LEAVE && !isOut(); tries++) {
      // First what promises to lead out, now and then a tap beside the window, and at last anything.
      const isHard = tries > TRIES_TO_LEAVE / 2;
      const out = isHard && tries % 2 ? deeds()[tries % 3] : tries % 3 < 2 && wayOut();
      if (out) await out.perform(() => this.frames(1));
      else pointer.tap(BESIDE.x, BESIDE.y);
      await this.frames(8);
    }
    return isOut();
  }

  /** Waits for the client to find back after a lost connection. False if it doesn't. */
  async comeBack(): Promise<boolean> {
    const isBack = () => [...outside.world.connections].some(one => one.player) && !isCovered();
    // The connection doesn't interrupt the windows after a fight.
    await this.leave(() => !uiSystem().inCopyResuiting);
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

  /** Those that run on the open screens. */
  async countdowns(): Promise<Countdown[]> {
    const before = look(plain);
    await this.player.wait(1.2 * SECOND);
    return countdowns(before, look(plain));
  }

  /** At once but for the last seconds and some more, in which screens ask for what follows. */
  async passTime(seconds: number): Promise<void> {
    outside.world.moveClock(SECOND * Math.max(seconds - LAST_SECONDS, 0));
    for (let passed = 0; passed < 2 * LAST_SECONDS; passed++) {
      running.process.connectSystem.ReqHeartMsg();
      await this.player.wait(SECOND);
    }
    await this.settle();
  }

  /** What the player holds of each thing. */
  means(): Means {
    const { record } = this.player;
    const ids = [...Object.keys(record.money).map(Number), ...q_item.keys()];
    return new Map(ids.map(id => [id, amountOf(record, id)] as const).filter(([, count]) => count));
  }

  /** Makes the player hold so much of each, on another device, say. */
  setMeans(means: Means): void {
    const { record } = this.player;
    outside.world.act(record, turn => {
      for (const [id, count] of means) {
        const more = id === EXPERIENCE ? 0 : count - amountOf(record, id);
        if (more > 0) stock(turn, `${id},${more}`);
        else if (more) pay(turn, `${id},${-more}`);
      }
    });
  }

  press(title: string): Promise<void> {
    return this.player.press(title);
  }

  frames(count: number): Promise<void> {
    return this.player.wait(count * FRAME);
  }

  async arrive(): Promise<void> {
    leaveEdition();
    // The device has forgotten what earlier players have chosen on it.
    storage.store = new MemoryStore();
    Object.assign(outside, { isDead: false, isDeaf: false, delay: 1 });
    startAfresh();
    for (let rolls = USUAL_LOT; rolls < this.lot; rolls++) outside.world.roll(2);
    this.player = await play({ account: VETERAN });
    // Until the client knows what it asks for last after a login.
    await this.player.wait(COMING_TO_REST);
    await this.close();
  }

  close(): Promise<void> {
    // What can't be closed shows when the next sample comes.
    return new Sitting(this.player, PATIENCE).end().catch(() => {});
  }

  /** In a world that `isPrepared` the sample's buttons of /sandbox have been pressed. */
  private async run(scene: Scene, isPrepared = false): Promise<boolean> {
    setRandom(seededRandom(this.lot));
    const sitting = new Sitting(this.player, isPrepared ? PATIENCE : undefined);
    this.sitting = sitting;
    const pressed = new Set<string>();
    if (isPrepared)
      sitting.press = async title => {
        // Who presses on until something comes true would do so for ever.
        if (pressed.has(title)) throw new Error(`"${title}" has been pressed`);
        pressed.add(title);
      };
    const isNew = !isPrepared && !this.places.has(scene);
    if (isNew) this.clerk.start();
    try {
      await sitting.run(scene.sample);
    } catch {
      return false;
    } finally {
      if (isNew) this.clerk.stop();
    }
    const changesNothing = !this.clerk.heard.some(one => one.hasActed);
    if (isNew) this.places.set(scene, changesNothing ? whereabouts() : undefined);
    writeSomething();
    return true;
  }
}

function numbersIn(args: unknown): unknown[] {
  if (isPlain(args) && 'offer' in args) return [];
  const parts = [args].flat().flatMap(part => (isPlain(part) ? Object.values(part).flat() : [part]));
  return parts.filter(part => typeof part === 'number' || typeof part === 'bigint');
}

const isPlain = (part: unknown): part is object =>
  typeof part === 'object' && part !== null && Object.getPrototypeOf(part) === Object.prototype;

/** Where a text is missing, many buttons ask nothing. */
function writeSomething(): void {
  // Only who has touched a screen is taken for somebody who writes there.
  for (const { node, x, y } of targets(one => one instanceof TextInput && !one.text)) {
    if (!(node instanceof TextInput)) continue;
    pointer.tap(x, y);
    node.type('Pepper');
    node.blur();
  }
}

/** A draft stays in its field, and would differ from a field that can't be reached at the next opening. */
export function takeBackWords(): void {
  for (const node of shownNodes(stage)) {
    if (!(node instanceof TextInput)) continue;
    node.enter('');
    node.emit('blur', undefined);
  }
}
