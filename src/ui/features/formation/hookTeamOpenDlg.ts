import { ResPath } from '../../../core/resPath';
import { q_office } from '../../../data/config/achieveProtoManager';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { setTextScale } from '../../framework/utils/styling';
import { AFTER_NOTICE, GuideSystem } from '../../main/guide/guideSystem';
import { PageMain } from '../../packages/PageMain';

const View = layout(PageMain, 'HookTeamOpenDlg', {
  picture: 'm_bg',
  heading: 'm_title',
  body: 'm_scroll',
  close: 'm_close',
  sure: 'm_button',
});

/** The global values that name the chapters of the second and the third troop, and the title for each. */
const TITLES = [
  [1001415, 'zz106'],
  [1001416, 'zz107'],
] as const;
const TITLE_WIDTH = 460;

/** Tells that the bosses of the campaign take one more troop from now on. */
export class HookTeamOpenDlg extends dialog(View) {
  override initLogic(): void {
    const { picture, sure } = this.ui;
    picture.url = `${ResPath.UIPath}zz_k_di.jpg`;
    sure.title = lang('sure');
    this.click(sure, () => this.onHideSelf());
  }

  override fill([chapter]: readonly [chapter: number]): void {
    const { heading, body } = this.ui;
    const key = TITLES.find(([value]) => Number(services.globalValue(value)) === chapter)?.[1];
    heading.text = key ? lang(key) : '';
    setTextScale(heading, TITLE_WIDTH);
    const office = q_office.get(services.data.CharactorInfo.guanzhiLv);
    const { m_content } = body;
    if (office) m_content.html = lang('zz108', office.name);
  }

  override onLeave(): void {
    GuideSystem.Instance.onExpedTrigger(AFTER_NOTICE);
  }
}
