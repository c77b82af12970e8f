import { PageUIType } from '../../../framework/pageUIType';
import { openPage } from '../../framework/openPage';
import { showDevilAwardWindow } from '../../framework/utils/rewardWindows';

/** The windows to which the devils' data leads. */
export const devilWindows = {
  showDevilAwardWindow,
  openDevilPage: () => openPage(PageUIType.devil),
};
