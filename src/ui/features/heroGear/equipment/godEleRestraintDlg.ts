import { lang } from '../../../../framework/utils/lang';
import * as GodUtils from '../../../common/gods/godUtils';
import { dialog } from '../../../framework/dialog';
import { layout } from '../../../framework/layout';
import { CommonCom } from '../../../packages/CommonCom';

const View = layout(CommonCom, 'GodEleRestraintDlg', {
  close: 'm_close',
  heading: 'm_title',
  relation: 'm_relation',
  picture: 'm_c1',
});

/** Light and darkness beat each other; the other three go round. */
const PAIR = [4, 5];

/** Shows how an element stands against the others. */
export class GodEleRestraintDlg extends dialog(View) {
  override fill([element]: readonly [element: number]) {
    const { heading, relation, picture } = this.ui;
    heading.text = `【${GodUtils.getEleText(element)}】`;
    relation.text = lang('112018');
    picture.selectedPage = PAIR.includes(element) ? 'pair' : 'cycle';
  }
}
