/*
 * Fills the fixed buttons of the footer from a text list and labels the one in the middle.
 * `initMainButton` stores each function id with its button in `_downButtonData`, and `refresh`
 * walks through these pairs, so it does nothing before that. A tap passes the id to `open`.
 */
import { GameConfig } from '../../../core/gameConfig';
import { ResPath } from '../../../core/resPath';
import { funcHasOpen, getFuncName, q_funcopen_ProtoManger } from '../../../data/config/qFuncopenProtoManger';
import { PageUIType } from '../../../framework/pageUIType';
import { lang, langList } from '../../../framework/utils/lang';
import { split, toNumber } from '../../../framework/utils/text';
import { addButtonEffects, onTap } from '../../framework/buttonEffects';
import { MainRedPointSystem } from '../mainRedPointSystem';
import type { FooterView, FootIconView } from '../mainView';

interface FootButton {
  key: number;
  button: FootIconView;
}

/** The main functions at the lower edge, and the button between them that changes the scene. */
export class MainFooter {
  _downButtonData: FootButton[] = [];

  constructor(
    private readonly view: FooterView,
    private readonly open: (functionId: number) => void,
  ) {}

  /** Makes the buttons from "function,caption,picture" of each. */
  initMainButton(): void {
    const redPoints = MainRedPointSystem.Instance;
    // The old keys are known only until the list is replaced below, so their red points have to be
    // released first.
    for (const { key } of this._downButtonData) redPoints.removeRegRedPoint(key);
    const { m_icon1, m_icon2, m_icon3, m_icon4, m_icon5, m_icon6, m_n322 } = this.view;
    const buttons = [m_icon1, m_icon2, m_icon3, m_icon4, m_icon5, m_icon6];
    this._downButtonData = langList('mainButtonDatas')
      .slice(0, buttons.length)
      .map((entry, i) => {
        // '102,Bag,bag' gives the id 102, the caption 'Bag' and the picture 'bag'. A missing
        // caption or picture becomes an empty text.
        const [id, caption = '', icon = ''] = split(entry, ',');
        const key = toNumber(id);
        const button = buttons[i];
        // A text as pattern replaces the first space only: 'My Big Bag' breaks after 'My' and
        // keeps 'Big Bag' on one line.
        button.m_Name.text = GameConfig.IS_CN_TW ? caption : caption.replace(' ', '\n');
        button.m_Icon.url = ResPath.getMainIcon(icon);
        addButtonEffects(button, 1);
        onTap(button, () => this.open(key));
        redPoints.regRedPoint(key, button.m_redpoint);
        return { key, button };
      });
    m_n322.m_n2.text = lang('centreButton');
  }

  /** Where the button in the middle leads. */
  showWay(toFight: boolean): void {
    const { m_way: caption, m_type } = this.view.m_n322;
    m_type.selectedIndex = toFight ? 0 : 1;
    // On the way to the city the caption is the name of the function that belongs to that page
    // type.
    caption.text = toFight
      ? lang('centreFight')
      : getFuncName(q_funcopen_ProtoManger.Instance.getKeybyType(PageUIType.mainCity));
  }

  /** Shows which functions are open. */
  refresh(): void {
    for (const { key, button } of this._downButtonData) {
      button.visible = true;
      // A closed function keeps its button in view; only the state of `m_open` tells the
      // difference.
      button.m_open.selectedIndex = funcHasOpen(key) ? 1 : 0;
    }
  }
}
