import { ResPath } from '../../../../core/resPath';
import { playSound } from '../../../../core/soundType';
import { lang } from '../../../../framework/utils/lang';
import { dialog } from '../../../framework/dialog';
import { layout } from '../../../framework/layout';
import { PageGodGear } from '../../../packages/PageGodGear';
import { EffectLayer } from './effectLayer';
import type { GearView } from './parts';
import { TextColumn } from './textColumn';

const View = layout(PageGodGear, 'CompareDlg', {
  frame: 'm_frame',
  current: 'm_item0',
  result: 'm_item1',
  unknown: 'm_unknown',
  tips: 'm_tips',
  lock: 'm_lock',
  otherWay: 'm_otherWay',
  costs: 'm_moneys',
  pay: 'm_button',
  save: 'm_save',
  effect: 'm_effect1',
});

const PayX = { alone: 242, besideSave: 86 } as const;
/** Milliseconds from a result's flash until it shows, and from there until its attributes sparkle. */
export const Reveal = { flash: 600, sparkle: 200 } as const;
const SPARKLE_STEP = 30;

/** Begins one side of a comparison. The caller draws its icon; the name is rich. */
export function beginPane(pane: GearView<'Pane'>, quality: number, name: string): TextColumn {
  pane.m_quality.url = ResPath.ItemColor(quality);
  pane.m_name.html = name;
  return new TextColumn(pane.m_texts);
}

/** Shows a weapon or an arm beside what a price makes of it. */
export abstract class Comparison extends dialog(View) {
  private effects!: EffectLayer;

  override initLogic() {
    const { save, lock, otherWay, effect } = this.ui;
    this.effects = new EffectLayer(effect);
    save.m_title.text = lang('save');
    lock.visible = otherWay.visible = false;
  }

  override onRemove() {
    this.effects.clear();
  }

  /** Else a placeholder stands for it. */
  protected showResult(isShown: boolean): void {
    this.ui.result.visible = isShown;
    this.ui.unknown.visible = !isShown;
  }

  /** What saves the result is golden then, and not what drops it. */
  protected offerSave(isOffered: boolean): void {
    const { save, pay } = this.ui;
    save.visible = isOffered;
    pay.x = isOffered ? PayX.besideSave : PayX.alone;
    pay.m_look.selectedPage = isOffered ? 'blue' : 'gold';
  }

  protected flash(): void {
    playSound('shenli_zh');
    this.effects.play('god_magic_weapon_effect1', -430, 175);
  }

  /** Over each attribute of the result, from an offset down. */
  protected sparkle(attributes: number, top: number): void {
    playSound('shenli_up');
    for (let i = 0; i < attributes; i++)
      this.effects.play('god_magic_weapon_effect2', -340, top + SPARKLE_STEP * i);
  }
}
