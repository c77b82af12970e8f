/*
 * Words a chapter's rule and shows it as a tip that waits three seconds, then shrinks towards its
 * target and disappears. The timer and the tween belong to one view, so show begins with stop: a
 * second call starts over instead of mixing two flights.
 */
import { ResPath } from '../../../core/resPath';
import { ChapterRule, type TsrChapter } from '../../../data/config/voyage/tsrProtoMgr';
import { lang } from '../../../framework/utils/lang';
import { clock } from '../../../platform/clock';
import type { DisplayNode } from '../../../platform/node';
import { stopTweens, tween } from '../../../platform/tween';
import type { TsrPart } from './parts';

/** Their parameter is in parts of 10000. */
const BY_RATE: readonly number[] = [
  ChapterRule.weakerByUse,
  ChapterRule.sharedLoss,
  ChapterRule.weakerByElements,
];

export const TsrUtils = {
  // For a rule by rate, a q_param of 1500 becomes "15%"; for the others the number is passed on
  // unchanged.
  getEventTipsContent: ({ q_type, q_param, q_descid }: TsrChapter): string =>
    lang(q_descid, BY_RATE.includes(q_type) ? `${q_param / 100}%` : q_param),
};

const STAY = 3000;
const FLIGHT = 500;

/** Tells a chapter's rule in the middle of the page, and then flies to where the rule stays. */
export class TsrGodUseTips {
  private readonly home: { x: number; y: number };

  constructor(private readonly view: TsrPart<'UseTips'>) {
    // Taken before any flight, since each flight leaves the view at its target, and show has to
    // put it back.
    this.home = { x: view.x, y: view.y };
    view.m_picture.url = `${ResPath.UIPath}reset_xhh${ResPath.FileType[0]}`;
  }

  show(text: string, target: DisplayNode): void {
    const { view } = this;
    this.stop();
    view.m_content.ubb = text;
    view.setScale(1);
    view.setPosition(this.home.x, this.home.y);
    view.visible = true;
    clock.once(STAY, this, () => {
      if (target.disposed) return;
      // Read when the flight begins, so a target that has moved during the wait is still met.
      const end = { scaleX: 0.1, scaleY: 0.1, x: target.x + 10, y: target.y + 20 };
      tween(view, end, FLIGHT, { complete: () => this.stop() });
    });
  }

  stop(): void {
    clock.clearAll(this);
    stopTweens(this.view);
    this.view.visible = false;
  }
}
