import { ResPath } from '../../../core/resPath';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { openDialog } from '../../framework/openDialog';
import { PageFightBuff } from '../../packages/PageFightBuff';
import type { PlayerBuffSnapshootB } from './playerBuffSnapshoot';

const View = layout(PageFightBuff, 'FightBuffTips', {
  close: 'm_Close',
  icon: 'm_buffIcon',
  name: 'm_descName',
  about: 'm_descTxt',
});

/** What a buff does. */
export class FightBuffTipsPanel extends dialog(View) {
  static open(buff: PlayerBuffSnapshootB): void {
    openDialog(DialogWindowType.FightBuffTipsPanel, [buff], { isFullScreen: true });
  }

  override fill([{ detailCfg }]: [PlayerBuffSnapshootB]) {
    this.ui.icon.url = ResPath.getBuff(detailCfg.q_iconRes);
    this.ui.name.text = detailCfg.q_name;
    this.ui.about.html = detailCfg.q_buffDes;
  }
}
