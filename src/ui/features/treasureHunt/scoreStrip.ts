/*
 * Draws the luck of a wheel as a bar with a reward box at each threshold. `show` lays everything
 * out again from the record it is given, so one strip serves both wheels, and the box components
 * are kept and reused between calls. A tap goes by position to the callback from the constructor,
 * which decides what it means.
 */
import { ResPath } from '../../../core/resPath';
import { type LuckBox, TreasureHuntCfgProtoMgr } from '../../../data/config/holyLand/treasureHuntProtoMgr';
import { lang } from '../../../framework/utils/lang';
import type { TreasureHuntRecord } from '../../../protocol/treasureHunt';
import { onTap } from '../../framework/buttonEffects';
import { layout } from '../../framework/layout';
import { PageTanBao } from '../../packages/PageTanBao';
import type { HuntView } from './parts';

const Box = layout(PageTanBao, 'ScoreBox', {});
const BOX_Y = 115;
const anchor = { x: 0.44, y: 0.7 };

/** The luck of a wheel, and the boxes that it opens. Each wheel shows its own thresholds. */
export class ScoreStrip {
  private readonly boxes: HuntView<'ScoreBox'>[] = [];

  constructor(
    private readonly view: HuntView<'ScoreStrip'>,
    private readonly onClickTreasureBox: (position: number) => void,
  ) {
    view.m_caption.text = lang('huntLuck');
  }

  show(kind: number, { exp, boxIds }: TreasureHuntRecord): void {
    const { m_bar, m_track, m_score } = this.view;
    const entries = TreasureHuntCfgProtoMgr.Instance.getLuckReward(kind) ?? [];
    // The last threshold is the full scale, so entries must ascend; `|| 1` keeps the divisions off
    // zero when there are none.
    const most = entries.at(-1)?.[1] || 1;
    this.initTreasureBox(entries, most);
    m_score.text = String(exp);
    m_bar.visible = exp > 0;
    m_bar.width = m_track.width * Math.min(exp / most, 1);
    entries.forEach(([, needed], position) => {
      // Ids count from 1 in the order of the entries: position 0 is claimed once `boxIds` holds 1.
      const isClaimed = boxIds.includes(position + 1);
      const box = this.boxes[position];
      box.m_icon.url = `${ResPath.newBoxName}${isClaimed ? 2 : 1}.png`;
      box.m_guang.visible = !isClaimed && exp >= needed;
    });
  }

  private initTreasureBox(entries: readonly LuckBox[], most: number): void {
    const { m_track } = this.view;
    for (const spare of this.boxes.splice(entries.length)) spare.dispose();
    entries.forEach(([, needed], position) => {
      const box = (this.boxes[position] ??= this.makeBox(position));
      // Puts the anchor point of the box on its threshold: halfway along a track 400 wide, a box
      // 100 wide starts 200 - 44 = 156 from the track's left end.
      box.setPosition(
        m_track.x + (m_track.width * needed) / most - anchor.x * box.width,
        BOX_Y - anchor.y * box.height,
      );
      box.m_num.text = String(needed);
    });
  }

  private makeBox(position: number): HuntView<'ScoreBox'> {
    const box = Box.create() as HuntView<'ScoreBox'>;
    box.name = `box${position}`;
    onTap(box, () => this.onClickTreasureBox(position));
    this.view.add(box);
    return box;
  }
}
