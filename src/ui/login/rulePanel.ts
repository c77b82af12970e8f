/*
 * Loads a rule by name, turns its markup into HTML and shows it in a scrolling panel with a page
 * counter. `showRule` opens the panel and calls `setRule`, which writes a text loaded earlier or
 * empties the panel and requests the file. Both answer buttons close the panel and report to
 * `onAnswer`, while the close button set up by `ScreenPanel` closes it without an answer.
 */
import { LoadInfo, LoadType } from '../../core/loadInfo';
import { ResourceMgr } from '../../core/resourceMgr';
import { cfg, isOn } from '../../framework/cfg';
import { services } from '../../framework/services';
import { lang } from '../../framework/utils/lang';
import { UBB2HTML } from '../../framework/utils/markup';
import type { DisplayNode } from '../../platform/node';
import { createCommand } from '../framework/composite';
import { layout } from '../framework/layout';
import { Login } from '../packages/Login';
import { ScreenPanel } from './screenPanel';

const View = layout(Login, 'RulePanel', {
  frame: 'm_bg',
  content: 'm_content',
  page: 'm_page',
  disagree: 'm_disagree',
  agree: 'm_agree',
  look: 'm_c1',
});

const LEADING = 6;
/** The file of the terms of play. */
export const TERMS = 'tessanlicense';

/** The terms of play and other rules. Each is a file of its own. */
export class RulePanel extends ScreenPanel<ReturnType<typeof View.parts>> {
  static readonly create = (): RulePanel => createCommand(RulePanel);

  /** What the player answers, where the panel asks. */
  onAnswer: (agrees: boolean) => void = () => {};
  /**
   * Texts already loaded, by rule name. A failed load leaves no entry, so the next opening tries
   * again.
   */
  private readonly _getRule = new Map<string, string>();
  private _maxPage = 1;
  /**
   * The rule asked for last. A late answer for another rule is stored but not written over this
   * one.
   */
  private shown = '';

  override init(): void {
    this.build(View);
  }

  override initLogic(): void {
    const { content, agree, disagree, look } = this.ui;
    content.on('scroll', () => this.showPage());
    look.selectedIndex = isOn(cfg.enableFirstOpenRule) ? 1 : 0;
    agree.title = lang('202');
    disagree.title = lang('203');
    this.click(agree, () => this.answer(true));
    this.click(disagree, () => this.answer(false));
  }

  showRule(parent: DisplayNode, name: string): void {
    // Other titles are the part before the first underscore: 'fees_2' gives 'fees'.
    this.ui.frame.m_title.text = name === TERMS ? lang('43') : name.split('_')[0];
    this.open(parent);
    this.setRule(name);
  }

  private setRule(name: string): void {
    this.shown = name;
    const known = this._getRule.get(name);
    // Empties the panel at once when the text is unknown, so the rule shown before doesn't stand
    // there during the load.
    this.write(known ?? '');
    // Compared with undefined, as an empty file is a known text too and needs no second load.
    if (known !== undefined) return;
    services.modalWait(true, '', { look: 1 });
    const { language } = cfg;
    // With 'tessanlicense', 'cn' gives res/tessanlicense.txt and 'en' gives
    // res/tessanlicense_en.txt.
    const file = language === 'cn' ? `res/${name}.txt` : `res/${name}_${language}.txt`;
    const info = new LoadInfo(file, LoadType.text, 'rule', undefined, false);
    info.ignoreCache = true;
    info.onComplete = text => {
      services.modalWait(false);
      if (typeof text !== 'string') {
        services.floatTip(lang('NetCrash'));
        return;
      }
      this._getRule.set(name, text);
      if (this.shown === name) this.write(text);
    };
    ResourceMgr.Instance.load(info);
  }

  private write(markup: string): void {
    const { content } = this.ui;
    content.m_font.leading = LEADING;
    content.m_font.html = UBB2HTML(markup);
    // Counts whole heights of the view: a text of 2500 in a view of 800 makes 3 pages, and a short
    // or empty text still makes 1.
    this._maxPage = Math.max(Math.floor(content.m_font.height / content.height), 1);
    content.scrollPane.scrollToStart();
    this.showPage();
  }

  /** Moves the text by so many pixels; downwards with a positive step. */
  updateScrollViewPos(step: number): void {
    // A positive step lowers `posY`, which brings the view back towards the start.
    this.ui.content.scrollPane.posY -= step;
    this.showPage();
  }

  private showPage(): void {
    const { content, page } = this.ui;
    // With a view of 800, a `posY` of 900 gives 1 and so page 2.
    const turned = Math.floor(content.scrollPane.posY / content.height);
    page.text = `${Math.min(turned + 1, this._maxPage)}/${this._maxPage}`;
  }

  private answer(agrees: boolean): void {
    // Closes first: if the handler opens this panel again, a later close would take it away.
    this.close();
    this.onAnswer(agrees);
  }
}
