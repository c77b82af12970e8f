import { fights } from '../../../core/fights';
import { ScreenConfig } from '../../../core/screenConfig';
import { UI3DScene } from '../../../d3/ui/ui3DScene';
import { MainHookProto } from '../../../data/config/mainHookProto';
import { services } from '../../../framework/services';
import { clock } from '../../../platform/clock';
import { DisplayNode } from '../../../platform/node';
import type { MainView } from '../mainView';
import type { PageState } from '../pageState';

const full = 2;
/** Drops and lights aim at the point so far from the box's anchor. */
export const BOX_MOUTH = { x: 180, y: 100 };
/** What shines from the box, and where. */
const effects = [
  { name: 'UIEffect_GuangBaoXiang', x: -10, y: -750 },
  { name: 'UIEffect_GuangJinBi', x: -30, y: -715 },
  { name: 'UIEffect_GuangZuanShi', x: 0, y: -770 },
] as const;

/** The box that fills while the player's heroes fight. */
export class RewardBox {
  private _effectID = -1;
  private anchorNode: DisplayNode | undefined;
  private scene: UI3DScene | undefined;

  constructor(
    private readonly view: MainView['m_rewardBox'],
    private readonly page: PageState,
  ) {}

  /** A node of the page, from which effects count their way to the box. It shows when the box does. */
  get anchor(): DisplayNode {
    const { view } = this;
    const { m_box: box } = view;
    const anchor = (this.anchorNode ??= view.parent!.add(new DisplayNode()));
    anchor.touchable = false;
    anchor.visible = view.visible;
    anchor.setPosition(
      view.x + box.x + box.width / 2 - BOX_MOUTH.x,
      view.y + box.y + box.height / 2 - BOX_MOUTH.y,
    );
    return anchor;
  }

  checkBox(): void {
    if (this.page.isDispose || this.page.m_Type !== 1) return;
    const { boxstate, effectid, LightActivity } = services.data.MainData;
    this._setHookTimeProgress();
    clock.once(1000, this, this._setHookTimeProgress);
    this.view.m_type.selectedIndex = boxstate;
    this.view.m_glow.visible = boxstate === full || LightActivity > 0;
    if (effectid === this._effectID) return;
    this._effectID = effectid;
    this._loadBoxEffect();
  }

  /** How near the box is to holding no more. */
  private _setHookTimeProgress(): void {
    const { m_time: bar } = this.view;
    const fight = fights.center?.hookFight;
    bar.visible = !!fight;
    bar.max = MainHookProto.Instance.maxHookTime;
    bar.value = fight?.hookTime ?? 0;
  }

  _loadBoxEffect(): void {
    if (this.page.isDispose) return;
    this.scene?.clearEffect();
    clock.clearAll(this.view);
    const effect = effects[this._effectID];
    if (!effect) return;
    const scene = (this.scene ??= new UI3DScene(this.view));
    const { WINDOW_DESIGN_HEIGHT, WINDOW_HIGHT, UIPosYForFringe } = ScreenConfig;
    const place = { x: effect.x, y: effect.y + WINDOW_DESIGN_HEIGHT - WINDOW_HIGHT + UIPosYForFringe };
    clock.once(100, this.view, () => scene.loadEffectAtSprite(effect.name, this.anchor, place));
  }
}
