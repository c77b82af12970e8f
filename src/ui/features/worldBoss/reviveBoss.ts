/*
 * Announces a revival in a small dialog, whose button opens the world boss page and then hides the
 * dialog.
 */
import { ResPath } from '../../../core/resPath';
import { q_world_boss_zone } from '../../../data/config/copies/wordBossProtoManager';
import { PageUIType } from '../../../framework/pageUIType';
import { langList } from '../../../framework/utils/lang';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { openPage } from '../../framework/openPage';
import { PageBoss } from '../../packages/PageBoss';

const View = layout(PageBoss, 'ReviveBoss', {
  back: 'm_bg',
  go: 'm_sendBtn',
  close: 'm_closeBtn',
  text: 'm_reviveText',
});

/** Tells that a boss of the world is back. */
export class ReviveBoss extends dialog(View) {
  override initLogic() {
    this.ui.back.url = `${ResPath.UIPath}bossfuhuo_di.jpg`;
    this.click(this.ui.go, () => {
      openPage(PageUIType.worldBoss);
      this.onHideSelf();
    });
  }

  override fill(bossIds: readonly number[]) {
    // The texts at places 3, 4 and 5 are the button's title and the words before and after the
    // name.
    const [go, before, after] = langList('PageBossCopy').slice(3);
    this.ui.go.title = go;
    // Only the highest number is named: [1, 2] names boss 2. A number without a row leaves the
    // name blank.
    this.ui.text.text = before + (q_world_boss_zone.find(Math.max(...bossIds))?.q_name ?? '') + after;
  }
}
