/*
 * Announces a newly opened function with its icon, name and description, accompanied by a sound
 * and two effects. Pictures and fixed texts are set once in `initLogic`, the function's own
 * content comes through `fill`, and the effects start on display. They share one scene, which is
 * cleared on removal.
 */
import { ResPath } from '../../../core/resPath';
import { playSound } from '../../../core/soundType';
import { UI3DScene } from '../../../d3/ui/ui3DScene';
import { ModeTextProtoManager } from '../../../data/config/modeTextProtoManager';
import type { FuncOpen } from '../../../data/config/qFuncopenProtoManger';
import { getFuncName } from '../../../data/config/qFuncopenProtoManger';
import { lang } from '../../../framework/utils/lang';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { getWaysIcon } from '../../framework/utils/itemTexts';
import { PageMain } from '../../packages/PageMain';

const View = layout(PageMain, 'NewFuncOpen', {
  left: 'm_n0',
  right: 'm_n1',
  glow: 'm_n2',
  headline: 'm_n3',
  hint: 'm_n4',
  effects: 'm_n5',
  icon: 'm_icon',
  name: 'm_name',
  about: 'm_desc',
});

/** These pictures are larger than the others. */
const largeIcons: readonly string[] = [
  'zjm_icon_boss',
  'zjm_icon_gj',
  'zjm_icon_shendeng',
  'zjm_icon_shengyu',
  'zjm_icon_zhengzhan',
];
/**
 * The name has to match exactly: "zjm_icon_boss" gives 0.6, any name outside the list gives 1.
 */
export const getScale = (icon: string): number => (largeIcons.includes(icon) ? 0.6 : 1);

const SECOND_EFFECT_AFTER = 300;

/** Presents a function that has just opened. */
export class NewFuncOpenDlg extends dialog(View) {
  override readonly renewal = 'goesOn';
  /**
   * Made in `initLogic`, before the effects that `onDisplay` loads into it.
   */
  private scene!: UI3DScene;

  override initLogic() {
    const { left, right, glow, headline, hint, effects } = this.ui;
    left.url = right.url = `${ResPath.CommonUIPath}gongneng_xhh_zs.png`;
    glow.url = `${ResPath.CommonUIPath}gongneng_xhh.png`;
    headline.text = lang('1303');
    this.closesAnywhere(hint, lang('1304'));
    this.scene = new UI3DScene(effects);
  }

  override onDisplay() {
    const { effects } = this.ui;
    this.scene.loadEffectAtSprite('UIEffect_function_open1', effects, { x: -350, y: 310 });
    // Delayed so that the second effect sets in after the first.
    this.later(SECOND_EFFECT_AFTER, () =>
      this.scene.loadEffectAtSprite('UIEffect_function_open2', effects, { x: -355, y: -135 }),
    );
    playSound('function');
  }

  override onRemove() {
    this.scene.clearEffect();
  }

  override fill(row: FuncOpen | null = null) {
    // Without a row the former icon and texts stay.
    if (!row) return;
    const { icon, name, about } = this.ui;
    // Set for normal icons too, as a large one shown before would leave its 0.6 behind.
    icon.setScale(getScale(row.q_noticeicon));
    icon.url = getWaysIcon(row.q_noticeicon);
    name.text = getFuncName(row.q_id);
    about.text = ModeTextProtoManager.Instance.get_q_funcopen_desc(row.q_open_descid, 1);
  }
}
