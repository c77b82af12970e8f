/*
 * Shows a hero's picture, name and title at once, and his story as soon as the text is there. The
 * model id is kept so that a late text can be told from the wanted one.
 */
import { GameConfig } from '../../../core/gameConfig';
import { ResPath } from '../../../core/resPath';
import { GodStoryProtoMgr } from '../../../data/config/gods/godStoryProtoMgr';
import { q_god } from '../../../data/config/godTables';
import { GodDataCtrl } from '../../../data/gods/godDataCtrl';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { PageGod } from '../../packages/PageGod';

const View = layout(PageGod, 'GodStrategyCom', {
  close: 'm_close',
  background: 'm_bg',
  face: 'm_face',
  name: 'm_name',
  title: 'm_title',
  story: 'm_desCom',
});

const CloseX = { miniGame: 17, usual: 617 } as const;
const INDENT = '    ';

/** A hero's story. The server is told that it was read. */
export class GodStrategyCom extends dialog(View) {
  private modelId = 0;

  override initLogic() {
    this.ui.background.url = `${ResPath.UIPath}elemental_ring.png`;
    this.ui.close.x = GameConfig.ADAPT_MINI_GAME ? CloseX.miniGame : CloseX.usual;
  }

  override fill([modelId]: readonly [modelId: number]) {
    const { face, name, title, story } = this.ui;
    const model = q_god.get(modelId);
    this.modelId = modelId;
    // The story comes through a callback, so the old one is emptied first or it would stand under
    // the new name meanwhile.
    story.m_des.text = '';
    if (!model) return;
    face.url = ResPath.get_God_Head(model.q_icon);
    name.text = model.q_name;
    title.text = model.q_title;
    GodStoryProtoMgr.Instance.getGodStory(modelId, text => {
      // Drops a text that comes after the dialog has gone or been filled for another hero.
      if (!this.hasParent || this.modelId !== modelId) return;
      // A bar ends a line and a hash is an indent: "a|#b" becomes "a" and, on the next line, four
      // spaces and "b".
      story.m_des.text = text.replaceAll('|', '\n').replaceAll('#', INDENT);
    });
    GodDataCtrl.Instance.reqGodIntroduceOpen(modelId);
  }
}
