import { fights } from '../../../core/fights';
import { ResPath } from '../../../core/resPath';
import { adaptScreenWH } from '../../framework/utils/placing';
import type { MainView } from '../mainView';

const PICTURE = 'zjm_zhandou_bg';

/** A landscape in the place of the idle fight, until there is one. */
export class Backdrop {
  constructor(private readonly view: MainView) {
    adaptScreenWH(view, view.m_backdrop);
  }

  show(on: boolean): void {
    const { m_backdrop: picture } = this.view;
    picture.visible = on && !fights.center?.displayFight;
    if (picture.visible) picture.url = ResPath.getBgUrlByName(PICTURE);
  }
}
