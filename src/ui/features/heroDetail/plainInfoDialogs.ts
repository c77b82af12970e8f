/*
 * Two small dialogs that show just what their caller passes in and look up no game data about it.
 * Each declares a layout that maps short names to the parts of a packaged view, and its fill
 * writes the arguments into those parts. The attribute list prepares its rows in initLogic, so
 * fill only has to hand over the lines.
 */
import { GameConfig } from '../../../core/gameConfig';
import { ResPath } from '../../../core/resPath';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { lang } from '../../../framework/utils/lang';
import { dialog } from '../../framework/dialog';
import { itemOnlyIcon } from '../../framework/icons/itemIcon';
import { layout } from '../../framework/layout';
import { CommonCom } from '../../packages/CommonCom';
import { PageGod } from '../../packages/PageGod';

export type ExInfoArgs = readonly [icon: string, name: string, description: string, quality: number];
export type ExtraAttributes = readonly (readonly [icon: string, text: string])[];

const InfoView = layout(PageGod, 'ExInfoDlg', {
  close: 'm_close',
  item: 'm_item',
  quality: 'm_quality',
  name: 'm_name',
  heading: 'm_descTitle',
  description: 'm_desc',
});

/** Tells about a thing that need not be an item. */
export class ExInfoDlg extends dialog(InfoView) {
  override fill([icon, name, description, quality]: ExInfoArgs) {
    const { ui } = this;
    itemOnlyIcon(ui.item, ResPath.ItemQualityBg(quality), icon);
    // The one quality number picks the icon's background, this colour image and the colour of the
    // name, so the three agree.
    ui.quality.url = ResPath.ItemColor(quality);
    ui.name.text = name;
    ui.name.color = GlobalConst.EquiptColor[quality];
    ui.heading.text = lang('useDesc');
    ui.description.ubb = description;
  }
}

const AttributesView = layout(CommonCom, 'GodSuitExtrAttrTips', { frame: 'm_bgCom', lines: 'm_attrList' });

/** A list of further attributes. */
export class GodSuitExtrAttrTips extends dialog(AttributesView) {
  override initLogic() {
    this.title = GameConfig.IS_CN_TW ? '副属性列表' : lang('102025');
    // The pairs are read by place: the first entry is an image address and the second is text that
    // may carry UBB tags.
    this.ui.lines.rows<ExtraAttributes[number]>(([icon, text], row) => {
      row.m_icon.url = icon;
      row.m_txt.ubb = text;
    });
  }

  override fill(lines: ExtraAttributes) {
    this.ui.lines.items = lines;
  }
}
