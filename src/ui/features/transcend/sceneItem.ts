/*
 * Draws one stage on the map and passes on its taps. An item can be filled again and again: setCfg
 * replaces what depends on the stage, but neither the stars nor the visibility, which have calls
 * of their own.
 */
import { ResPath } from '../../../core/resPath';
import type { TsrStage } from '../../../data/config/voyage/tsrProtoMgr';
import { GetNumArray } from '../../../framework/utils/text';
import { createView } from '../../../platform/kit/build';
import type { DisplayNode } from '../../../platform/node';
import { onTap } from '../../framework/buttonEffects';
import { itemUInil } from '../../framework/icons/itemIcon';
import { PageTranscendRoad } from '../../packages/PageTranscendRoad';
import { drawFace } from './parts';

const CLOSED_RARITY = 5;

/** A stage on the chapter's map. */
export class SceneItem {
  private readonly view = createView(PageTranscendRoad, 'TsrSceneItemCom');
  private m_cfg: TsrStage | undefined;
  private m_isOpen = false;

  constructor(layer: DisplayNode) {
    // Hidden until it is shown on purpose, since it has no stage yet.
    this.show(false);
    layer.add(this.view);
  }

  setCfg(stage: TsrStage, isOpen: boolean): void {
    const { view } = this;
    const [x = 0, y = 0] = GetNumArray(stage.q_pos);
    this.m_cfg = stage;
    this.m_isOpen = isOpen;
    view.name = `stage${stage.q_key}`;
    view.setPosition(x, y);
    view.m_isBoss.selectedIndex = Number(stage.q_boss === 1);
    view.m_isOpen.selectedIndex = Number(isOpen);
    // Both branches draw into m_god, so a refilled item doesn't keep the face of its former stage.
    if (isOpen) drawFace(view.m_god, stage.q_godid);
    else itemUInil(view.m_god, '', ResPath.getGodRarityBg(CLOSED_RARITY));
  }

  setStars(count: number): void {
    const { m_xing_0, m_xing_1, m_xing_2 } = this.view;
    // The stars light up from the first: a count of 2 colours two and clears the third.
    for (const [i, star] of [m_xing_0, m_xing_1, m_xing_2].entries())
      star.m_color.selectedIndex = Number(count > i);
  }

  show(isShown: boolean): void {
    this.view.visible = isShown;
  }

  setOnClick(callback: (stage: TsrStage | undefined, isOpen: boolean) => void): void {
    // The fields are read at the tap, so one callback serves whichever stage is set later; before
    // setCfg it gets undefined and false.
    onTap(this.view, () => callback(this.m_cfg, this.m_isOpen));
  }
}
