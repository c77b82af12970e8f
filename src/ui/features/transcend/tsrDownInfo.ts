/*
 * Draws the star total, its bar and a window of four targets out of the whole sorted list. The
 * owner calls setStars whenever the total or a claimed box may have changed; that picks the group
 * and pushes a target, a number and a state into each box. A box keeps the last target and state
 * it was given, and a tap acts on those.
 */
import { ResPath } from '../../../core/resPath';
import { q_transcend_stars, type TsrTarget } from '../../../data/config/voyage/tsrProtoMgr';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { onTap } from '../../framework/buttonEffects';
import { openDialog } from '../../framework/openDialog';
import type { TsrPart } from './parts';
import { BAR_END, BoxState, barValue, groupOf } from './starTargets';

const COUNTS_STARS = 1;

/** The stars of the whole road, and four of the boxes that they open. */
export class TsrDownInfo {
  /**
   * Sorting makes a new array, so the table's own order is left alone.
   */
  private readonly targets = q_transcend_stars.values().toSorted((a, b) => a.q_key - b.q_key);
  private readonly boxes: readonly TsrTargetBox[];

  constructor(private readonly view: TsrPart<'TsrDown'>) {
    view.m_title.text = lang('110308');
    view.m_box.m_progress.max = BAR_END;
    this.boxes = [view.m_box_0, view.m_box_1, view.m_box_2, view.m_box_3].map(box => new TsrTargetBox(box));
  }

  setStars(stars: number): void {
    // The stars are checked first, so the node's claim record counts only for a target that has
    // been reached.
    const stateOf = ({ q_key, q_stars }: TsrTarget) => {
      if (stars < q_stars) return BoxState.locked;
      return services.data.transcendRoad.getBoxState(q_key) ? BoxState.taken : BoxState.reached;
    };
    const group = groupOf(this.targets, stars, stateOf);
    this.view.m_num.text = String(stars);
    this.view.m_box.m_progress.value = barValue(this.targets, group, stars);
    for (const [i, box] of this.boxes.entries()) {
      const target = group.at(i);
      box.setCfg(target);
      // A group of three hides the fourth box, which keeps its old number and state unseen.
      if (!target) continue;
      box.setNum(target.q_stars);
      box.setState(stateOf(target));
    }
  }
}

class TsrTargetBox {
  private m_cfg: TsrTarget | undefined;
  private state: BoxState = BoxState.locked;

  constructor(private readonly view: TsrPart<'StarBox'>) {
    view.m_type.selectedIndex = COUNTS_STARS;
    // Bound once for the box's lifetime. The handler reads the target at the moment of the tap, so
    // redrawing needs no new listener.
    onTap(view, () => this.open());
  }

  setCfg(target: TsrTarget | undefined): void {
    this.m_cfg = target;
    this.view.visible = !!target;
  }

  setNum(stars: number): void {
    this.view.m_num.text = String(stars);
  }

  setState(state: BoxState): void {
    this.state = state;
    this.view.m_guang.visible = state === BoxState.reached;
    // Locked and reached boxes share picture 1; only the glow tells them apart.
    this.view.m_box.url = `${ResPath.newBoxName}${state === BoxState.taken ? 2 : 1}${ResPath.FileType[0]}`;
  }

  private open(): void {
    const target = this.m_cfg;
    if (!target) return;
    // This only sends the request. The box stays as it is until setStars is called again.
    if (this.state === BoxState.reached) services.data.transcendRoad.reqGetTarget(target.q_key);
    else
      openDialog(DialogWindowType.GetRewards, [[target.q_reward]], {
        others: { type: 1, title: lang('110308') },
        lucency: true,
        showGetWays: false,
      });
  }
}
