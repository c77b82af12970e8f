import { ResPath } from '../../../../core/resPath';
import { UIMsgType } from '../../../../framework/uiMsgType';
import { createPage, PageComposite } from '../../../framework/pages/pageComposite';
import { ArenaHallPanel } from './arenaHallPanel';
import { HallKind } from './hallMode';

/** A page whose one tab is a hall. */
abstract class HallPage extends PageComposite {
  protected abstract readonly Panel: new () => ArenaHallPanel;
  protected abstract readonly background: string;

  override performDisplay(): void {
    if (this.isDispose) return;
    const panel = this._pages.get(0) ?? createPage(this.Panel);
    this._pages.set(0, panel);
    if (!panel.hasParent) this.View!.add(panel.View!);
    panel.performDisplay();
    this.sendUIMsg(UIMsgType.background, this.background, { AniBg: true });
  }
}

export class Page_Arena extends HallPage {
  protected readonly background = '';
  protected readonly Panel = class extends ArenaHallPanel {
    protected readonly mModelType = HallKind.arenas;
  };
}

export class Page_Cross_Sports extends HallPage {
  protected readonly background = `${ResPath.CommonUIPath}kfzc_bg_pc.jpg`;
  protected readonly Panel = class extends ArenaHallPanel {
    protected readonly mModelType = HallKind.crossServer;
  };
}
