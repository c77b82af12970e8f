import { placeOfNow } from '../../../core/whereabouts';
import { MAP_BOX } from '../../../data/config/voyage/sailRobProtoMgr';
import { lang } from '../../../framework/utils/lang';
import { ChestDialog } from '../../common/chestDialog';
import { maze } from './parts';

/** The chest that the boss has left. It looks like that of a treasure map. */
export class StarCopyBossRewardDlg extends ChestDialog {
  override refresh() {
    this.showClosed(MAP_BOX, lang('127013'));
    const isHere = placeOfNow();
    this.callback = () => isHere() && maze().chooseNextRun();
  }

  protected claim() {
    maze().ReqStarsMazeGetBossReward();
  }

  protected isNamed(name: string) {
    return name === 'starsmaze1';
  }
}
