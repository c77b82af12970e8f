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

const leastHeight = 130;

/** What a buff does. */
export class FightBuffTipsPanel extends dialog(View) {
  static open(buff: PlayerBuffSnapshootB): void {
    openDialog(DialogWindowType.FightBuffTipsPanel, [buff], { isFullScreen: true });
  }

  override fill([{ detailCfg }]: [PlayerBuffSnapshootB]) {
    const { icon, name, about } = this.ui;
    icon.url = ResPath.getBuff(detailCfg.q_iconRes);
    name.text = detailCfg.q_name;
    about.html = detailCfg.q_buffDes;
    this.stretchToText(about, leastHeight);
  }
}
