import { uiModels } from '../../../d3/ui/uiModels';
import { Composite } from '../composite';

/** A page or dialog asks for a hero or boss in 3D, or for none. */
export interface ModelRequest {
  show: boolean;
  caller: Composite;
  /** 0 hero, 2 guild boss, 3 cat of the guild tree, 4 voyage boss, 5 star-maze boss */
  type: number;
  data?: unknown;
}

/** Shows models on pages, and takes away those that arrive when their page has gone. */
export class UI3dModelCmd extends Composite {
  override init(): void {}

  override performDisplay(asked?: unknown): void {
    const request = asked as ModelRequest | null | undefined;
    if (!request) {
      uiModels.clear();
      return;
    }
    const { caller, type, data } = request;
    if (!request.show) {
      uiModels.leave(caller.View);
      return;
    }
    const isGone = () => caller.isDispose || !caller.hasParent;
    if (isGone()) return;
    const check = () => {
      if (isGone()) uiModels.leave(caller.View);
    };
    if (type === 0) uiModels.showGod(request, check);
    else if (type === 2) uiModels.showGuildBoss(data, check, caller.View);
    else if (type === 3) uiModels.showGuildTreeZhaoCaiMao(data, check);
    else if (type === 4) uiModels.showSailBossModel(request, check);
    else if (type === 5) uiModels.showStarsMazeBossModel(request, check);
  }
}
