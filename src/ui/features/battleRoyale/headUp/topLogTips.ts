/*
 * Queues log texts and shows them one after another in a single reused banner. Pushing a log
 * starts the display if the banner is idle, and the end of a flight out takes the next log from
 * the queue. The playing flag is what keeps two texts from sharing the banner, so it is set and
 * reset together with the banner's visibility.
 */
import { ScreenConfig } from '../../../../core/screenConfig';
import type { BattleRoyaleLog } from '../../../../data/nodes/battleRoyale/log';
import { UBB2HTML } from '../../../../framework/utils/markup';
import { clock } from '../../../../platform/clock';
import { createView } from '../../../../platform/kit/build';
import type { DisplayNode } from '../../../../platform/node';
import { setTextScale } from '../../../framework/utils/styling';
import { HorizontalTween } from '../../../framework/widgets/valueTweens';
import { PageBattleRoyale } from '../../../packages/PageBattleRoyale';

const Y = 150;
const MARGIN = 16;
const Time = { flight: 500, hold: 5000 };

/** A banner that flies in from the right with one text at a time, and out to the left. */
export class TopLogTips {
  private readonly m_com = createView(PageBattleRoyale, 'TopTip');
  private readonly flight = new HorizontalTween();
  private m_logQueue: BattleRoyaleLog[] = [];
  private m_playing = false;

  constructor() {
    Object.assign(this.m_com, { y: Y, visible: false, touchable: false });
    this.flight.setCom(this.m_com);
    this.flight.setDuration(Time.flight);
  }

  setParent(parent: DisplayNode): void {
    parent.add(this.m_com);
  }

  onPushLog(log: BattleRoyaleLog): void {
    this.m_logQueue.push(log);
    this.showNext();
  }

  /** Ends the flight too: it would drag the next tip away early. */
  clear(): void {
    this.m_playing = this.m_com.visible = false;
    this.m_logQueue = [];
    this.flight.stop();
    // Cancels the pending hold, which would otherwise start the flight out after the queue was
    // cleared.
    clock.clearAll(this);
  }

  private showNext(): void {
    const { m_com: banner, flight } = this;
    // While a tip is playing nothing is shifted, so the log stays queued until end calls this
    // method again.
    const log = this.m_playing ? undefined : this.m_logQueue.shift();
    if (!log) return;
    const { WINDOW_WIDTH, WINDOW_DESIGN_WIDTH } = ScreenConfig;
    // With a window of 1000 and a design width of 800 this is 116, so the banner starts at x = 916
    // and leaves towards -116 minus its width.
    const beside = (WINDOW_WIDTH - WINDOW_DESIGN_WIDTH) / 2 + MARGIN;
    const end = () => {
      this.m_playing = banner.visible = false;
      this.showNext();
    };
    this.m_playing = banner.visible = true;
    banner.m_content.html = UBB2HTML(log.desc);
    setTextScale(banner.m_content, banner.width);
    banner.x = WINDOW_DESIGN_WIDTH + beside;
    // One tip takes 500 to fly in to x = 16, rests for 5000 and needs another 500 to fly out.
    flight.action(MARGIN, () =>
      clock.once(Time.hold, this, () => flight.action(-beside - banner.width, end)),
    );
  }
}
