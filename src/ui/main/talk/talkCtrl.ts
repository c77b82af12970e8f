import { Talk } from './talk';
import { TalkParam } from './talkInfo';

type Done = (() => void) | null;

/** The story talks. Each of the four kinds has its own channel: they don't wait for one another. */
export class TalkCtrl {
  private static instance?: TalkCtrl;
  static get Instance(): TalkCtrl {
    return (TalkCtrl.instance ??= new TalkCtrl());
  }

  private adv: Talk | undefined;
  private hook: Talk | undefined;
  private guide: Talk | undefined;
  private common: Talk | undefined;

  /** Until this has run nobody talks, and nobody is told of an end. The views must be at hand. */
  initTalk(): void {
    this.adv ??= new Talk({ goesOn: true });
    this.hook ??= new Talk({ goesOn: true });
    // the tutorial shows its step anew
    this.guide ??= new Talk({ goesOn: false });
    this.common ??= new Talk({ goesOn: true });
  }

  get isTalking(): boolean {
    return [this.adv, this.hook, this.guide, this.common].some(talk => talk?.isOnStage);
  }

  get isAdvTalking(): boolean {
    return !!this.adv?.isOnStage;
  }

  startAdvTalk(talkId: number, eachLine?: ((id: number) => void) | null, done?: Done): void {
    this.adv?.startTalk(new TalkParam().getAdvTalkParam(talkId, eachLine, done));
  }
  closeAdvTalk(): void {
    this.adv?.onClose();
  }

  startHookTalk(talkId: number, _extra?: unknown, done?: Done): void {
    this.hook?.startTalk(new TalkParam().getGuideTalkParam(talkId, done));
  }

  startGuideTalk(talkId: number, _extra?: unknown, done?: Done): void {
    this.guide?.startTalk(new TalkParam().getGuideTalkParam(talkId, done));
  }
  showGuideTalkCom(show: boolean): void {
    this.guide?.showTalkCom(show);
  }
  /** Ends the tutorial's talk; nobody is told. */
  closeGuideTalk(): void {
    this.guide?.onClose();
  }

  startCommonTalk(talk: TalkParam): void {
    this.common?.startTalk(talk);
  }
}
