import { Composite } from '../composite';
import { neighbours } from '../neighbours';

/** A page or dialog asks for a hero or boss in 3D, or for none. */
export interface ModelRequest {
  show: boolean;
  caller: Composite;
  /** 0 hero, 2 guild boss, 3 cat of the guild tree, 4 voyage boss, 5 star-maze boss */
  type: number;
  data?: unknown;
}

/** What shows the models; the 3D code of pages puts it into `neighbours`. */
export interface UIModels {
  clear(): void;
  showGod(request: ModelRequest, check: () => void): void;
  showGuildBoss(data: unknown, check: () => void): void;
  showGuildTreeZhaoCaiMao(data: unknown, check: () => void): void;
  showSailBossModel(request: ModelRequest, check: () => void): void;
  showStarsMazeBossModel(request: ModelRequest, check: () => void): void;
}

/** Shows models on pages, and takes away those that arrive when their page has gone. */
export class UI3dModelCmd extends Composite {
  override init(): void {}

  override performDisplay(asked?: unknown): void {
    const request = asked as ModelRequest | null | undefined;
    const models = neighbours.models;
    if (!request?.show) {
      models?.clear();
      return;
    }
    const { caller, type, data } = request;
    const isGone = () => caller.isDispose || !caller.hasParent;
    if (!models || isGone()) return;
    const check = () => {
      if (isGone()) models.clear();
    };
    if (type === 0) models.showGod(request, check);
    else if (type === 2) models.showGuildBoss(data, check);
    else if (type === 3) models.showGuildTreeZhaoCaiMao(data, check);
    else if (type === 4) models.showSailBossModel(request, check);
    else if (type === 5) models.showStarsMazeBossModel(request, check);
  }
}
