import { lang } from '../../../framework/utils/lang';
import type { ItemInfo } from '../../../protocol/itemRecords';
import { dialog } from '../../framework/dialog';
import { showRewards } from '../../framework/icons/rewardList';
import { layout } from '../../framework/layout';
import { PageSoulFerry } from '../../packages/PageSoulFerry';
import { outcomePicture } from './parts';

const View = layout(PageSoulFerry, 'GrabResultWindow', {
  frame: 'm_frame',
  outcome: 'm_outcome',
  story: 'm_story',
  items: 'm_items',
  ok: 'm_ok',
});

const Height = { withRewards: 460, without: 320 } as const;

/** What a grab has brought, if anything. */
export class GrabResultWindow extends dialog(View) {
  initLogic() {
    this.title = lang('277');
    this.ui.ok.title = lang('sure');
    this.click(this.ui.ok, () => this.onHideSelf());
  }

  fill(items: readonly ItemInfo[]) {
    const isWon = items.length > 0;
    this.ui.outcome.url = outcomePicture(isWon);
    this.ui.story.text = lang(isWon ? 'ferry_won' : 'ferry_lost');
    this.growTo(isWon ? Height.withRewards : Height.without);
    showRewards(this.ui.items, items);
  }
}
