/*
 * Fits the main page's backdrop to the screen once, then shows the map picture of the current
 * chapter as long as no fight is displayed.
 */
import { fights } from '../../../core/fights';
import { ResPath } from '../../../core/resPath';
import { chapterOf, ExpeditionProtoManager2, q_expedition_main } from '../../../data/config/campaignTables';
import { services } from '../../../framework/services';
import { adaptScreenWH } from '../../framework/utils/placing';
import type { MainView } from '../mainView';

/** The land of the chapter, while the idle fight is being made. */
export class Backdrop {
  constructor(private readonly view: MainView) {
    adaptScreenWH(view, view.m_backdrop);
  }

  show(on: boolean): void {
    const { m_backdrop: picture } = this.view;
    // A missing fight center counts as no displayed fight, so the picture still shows then.
    picture.visible = on && !fights.center?.displayFight;
    if (!picture.visible) return;
    const { getFirstChapterId = 0 } = ExpeditionProtoManager2.Instance;
    const stageId = services.data.ExpeditonNode.HookStageId || getFirstChapterId;
    picture.url = ResPath.getMapTexture(q_expedition_main.find(chapterOf(stageId))?.q_picture ?? '');
  }
}
