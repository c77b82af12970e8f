/*
 * Fills the settings window and writes what the player changes back at once. initLogic sets labels
 * and listeners, while refresh reads the stored values again and draws the sliders, lists and
 * switches from them. The switches for shaking and rolling store the opposite value and call
 * refresh, whereas the VIP switch goes through the VipNode and is drawn again when
 * ResVipShowOpenMsg comes. Labels with a number pass through _getTxt, which finds either a
 * settings text or the name of a language.
 */
import { GameConfig } from '../../../core/gameConfig';
import { languagesOnOffer } from '../../../core/i18nMgr';
import { ELangName } from '../../../core/languages';
import { running } from '../../../core/running';
import { SetPageUtils } from '../../../core/setPageUtils';
import { cfg } from '../../../framework/cfg';
import { services } from '../../../framework/services';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { lang, langList } from '../../../framework/utils/lang';
import type { List } from '../../../platform/kit/list';
import type { View as ViewOf } from '../../../platform/kit/package';
import { ResVipShowOpenMsg } from '../../../protocol/recharge';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { PageSetting } from '../../packages/PageSetting';
import { settingsText } from './settingsTexts';

const View = layout(PageSetting, 'SystemSetting', { frame: 'm_n0', box: 'm_n2' });
type Choice = ViewOf<(typeof PageSetting)['components']['selectItem']>;
type Switch = ViewOf<(typeof PageSetting)['components']['selectItem2']>;

/** Places of the labels among the texts of the settings. */
const labels: Readonly<Record<number, number>> = {
  106: 5,
  107: 6,
  108: 7,
  109: 8,
  110: 15,
  111: 18,
  201: 9,
  202: 10,
  301: 11,
  302: 12,
  401: 16,
};
/**
 * Numbers from here on stand for places among the languages: 501 is the first, 502 the second.
 * They must stay clear of the keys in labels, because _getTxt tries the languages first.
 */
const FIRST_LANGUAGE = 501;
/**
 * Further languages on offer are left out, so the numbers end at 506.
 */
const MOST_LANGUAGES = 6;

/** Sound, language, frame rate and what else the player may have his way. */
export class SystemSettingDlg extends dialog(View) {
  override initLogic() {
    const { m_soundCtrl, m_fluentItem, m_langItem, m_shakeItem, m_rollBgItem, m_vipItem } = this.ui.box;
    this.title = langList('107401')[4];
    m_soundCtrl.m_title.text = this._getTxt(106);
    m_soundCtrl.m_n4.text = this._getTxt(201);
    m_soundCtrl.m_n5.text = this._getTxt(202);
    m_fluentItem.m_title.text = this._getTxt(107);
    m_langItem.m_title.text = this._getTxt(109);
    m_shakeItem.m_title.text = this._getTxt(110);
    m_rollBgItem.m_title.text = this._getTxt(111);
    if (cfg.language === 'fr') m_rollBgItem.m_title.fontSize = 24;
    m_vipItem.m_title.text = lang('107426');

    const { m_bgmSlider: bgmSlider, m_seSlider: seSlider } = m_soundCtrl;
    // The slider counts in percent and the config in fractions: 35 is stored as 0.35. The music
    // system has to be told as well, while the sound volume below is only stored.
    bgmSlider.on('change', () => {
      GameConfig.musicVolume = bgmSlider.value / 100;
      running.process.musicSystem.setBgmVolume(GameConfig.musicVolume);
    });
    seSlider.on('change', () => {
      GameConfig.soundVolume = seSlider.value / 100;
    });
    // Hung on the end of a drag, so it does not run for each step. It is handed over without its
    // object and must not count on `this`.
    for (const slider of [bgmSlider, seSlider]) slider.on('changeEnd', SetPageUtils.saveSoundVolume);
    this.listen(ResVipShowOpenMsg, () => this._setVipShow());
  }

  override refresh() {
    const { m_soundCtrl, m_fluentItem, m_langItem, m_shakeItem, m_rollBgItem } = this.ui.box;
    m_soundCtrl.m_bgmSlider.value = 100 * GameConfig.musicVolume;
    m_soundCtrl.m_seSlider.value = 100 * GameConfig.soundVolume;

    // The titles, the mark and the index of a tap all refer to this order. _getTxt asks
    // languages() anew, so both calls must agree.
    const codes = languages();
    this.offer(
      m_langItem.m_selectList,
      codes.map((_, i) => this._getTxt(FIRST_LANGUAGE + i)),
      () => codes.indexOf(SetPageUtils.getUseLanguage() ?? cfg.language ?? ''),
      index => {
        SetPageUtils.setUseLanguage(codes[index]);
        services.floatTip(lang('languageLater'));
      },
    );
    this.offer(
      m_fluentItem.m_selectList,
      [this._getTxt(301), this._getTxt(302)],
      () => (SetPageUtils.chosenFrameRate === 60 ? 1 : 0),
      SetPageUtils.setFluntIndex,
    );
    // The stored index runs against the switch: 0 means on, and a tap then stores 1.
    const isShaking = SetPageUtils.getShakeIndex() === 0;
    this.drawSwitch(m_shakeItem.m_select, this._getTxt(401), isShaking, () => {
      SetPageUtils.setShakeIndex(isShaking ? 1 : 0);
      // The handler holds the state that was drawn. Without drawing again, a second tap would
      // store the same index once more.
      this.refresh();
    });
    // Here, too, 0 means on.
    const isRolling = SetPageUtils.getRollBgIndex() === 0;
    this.drawSwitch(m_rollBgItem.m_select, this._getTxt(401), isRolling, () => {
      SetPageUtils.setRollBgIndex(isRolling ? 1 : 0);
      this.refresh();
    });
    this._setVipShow();
  }

  /**
   * 502 gives place 1 in the list of languages. 107 gives a negative place, which no array holds,
   * so it falls through to labels and the text at place 6. A number found in neither comes back as
   * a visible error text instead of throwing.
   */
  _getTxt(code: number): string {
    const language = languages()[code - FIRST_LANGUAGE];
    // some write their own names small, which looks wrong in a list
    if (language) return (ELangName[language] ?? language).replace(/^./u, letter => letter.toUpperCase());
    return code in labels ? settingsText(labels[code]) : `error! i = ${code}`;
  }

  private _setVipShow(): void {
    const { m_showVipFlg, m_vipItem } = this.ui.box;
    // Only an explicit false picks page 1; a flag that is not set counts as enabled.
    m_showVipFlg.selectedIndex = cfg.enableVipShowFlg === false ? 1 : 0;
    const isShown = services.data.CharactorInfo.vipShowState > 0;
    this.drawSwitch(m_vipItem.m_select, lang('showOwnVip'), isShown, () =>
      services.data.VipNode.reqVipShowOpen(isShown ? 0 : 1),
    );
  }

  /** For what is either on or off. */
  private drawSwitch(view: Switch, title: string, isOn: boolean, turn: () => void): void {
    view.m_selected.selectedIndex = isOn ? 1 : 0;
    view.m_desText.text = title;
    view.m_desText.color = isOn ? GlobalConst.WHITE : GlobalConst.GRAY;
    // Set with every drawing, since turn belongs to the state just drawn.
    this.click(view, turn);
  }

  /** Lets the player choose one of these. */
  private offer(
    list: List<Choice>,
    titles: readonly string[],
    chosen: () => number,
    choose: (index: number) => void,
  ): void {
    // chosen is a function and not a number, so the redraw after a tap compares with the choice
    // that has just been stored.
    list.rows<string>((title, choice, index) => {
      choice.m_desText.text = title;
      choice.m_selected.selectedIndex = index === chosen() ? 1 : 0;
      this.click(choice, () => {
        choose(index);
        list.redraw();
      });
    });
    list.items = titles;
  }
}

/** Codes of the languages in which the game is served here. */
function languages(): string[] {
  // If nothing is on offer, the current language or else 'en' stands alone, so the list has at
  // least one row.
  const offered = languagesOnOffer().slice(0, MOST_LANGUAGES);
  return offered.length ? offered : [cfg.language ?? 'en'];
}
