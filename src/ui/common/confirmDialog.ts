import { GameConfig } from '../../core/gameConfig';
import { cfg } from '../../framework/cfg';
import { lang } from '../../framework/utils/lang';
import { dialog } from '../framework/dialog';
import { layout } from '../framework/layout';
import { AppPreload } from '../packages/AppPreload';
import { alignMessage, showOneTxt, showPureTxt } from './messageMarkup';

const View = layout(AppPreload, 'ConfirmDialog', {
  frame: 'm_n43',
  content: 'm_contentTxt',
  left: 'm_QX',
  right: 'm_QD',
});

/** A question with buttons of its own; it comes as `others` of the descriptor. */
export interface Question {
  content: string | readonly unknown[] | null | undefined;
  title?: string | null;
  /** 1 for a text without item icons. */
  type?: number;
  bt_left?: { title?: string; callback?: () => void };
  bt_right?: { title?: string };
  hideClose?: boolean;
}

/** A question about a price; it comes as `args`. */
export interface PriceQuestion {
  /** The item to pay with; 0 for a plain question. */
  type: number;
  /** With -1 a plain question may hold item icons. */
  cost: number;
  tips: string;
  title?: string | null;
}

const leastHeight = 228;
const places = { left: 75, right: 407, alone: 237 };

/**
 * A question with up to two buttons. The opener's callback is what the right one does, with the dialog and its
 * descriptor; it closes the dialog when it is done.
 */
export class ConfirmDialog extends dialog(View) {
  override initLogic() {
    this.click(this.ui.left, () => this.decline());
    this.click(this.ui.right, () => this.confirm());
  }

  override fill(price: PriceQuestion | null = null) {
    const others = this.dataVO?.others;
    // What the player can't wave away, no lost connection and no new day takes away.
    this.renewal = isQuestion(others) && others.hideClose ? 'goesOn' : undefined;
    if (isQuestion(others)) this.ask(others);
    else if (price) this.askPrice(price);
    const { content } = this.ui;
    alignMessage(content, GameConfig.IS_CJK_LANGUAGE);
    this.stretchToText(content, leastHeight);
  }

  private ask({ content, title, type, bt_left, bt_right, hideClose }: Question) {
    const message = Array.isArray(content) ? content[0] : content;
    const show = type === 1 ? showPureTxt : showOneTxt;
    show(this.ui.content, typeof message === 'string' ? message : '');
    this.title = title;
    this.showButtons(bt_left && (bt_left.title || lang('468')), bt_right && (bt_right.title || lang('469')));
    this.ui.frame.m_closeBtn.visible = !hideClose;
  }

  private askPrice({ type, cost, tips, title }: PriceQuestion) {
    const { content, frame } = this.ui;
    if (type) showOneTxt(content, `${lang('473')}|##${type}| ${cost} ${tips}，${lang('474')}`);
    else if (cost === -1) showOneTxt(content, tips);
    else showPureTxt(content, tips);
    this.title = title;
    this.showButtons(lang('cancel'), lang('sure'));
    frame.m_closeBtn.visible = true;
  }

  private showButtons(leftTitle?: string, rightTitle?: string) {
    const { left, right } = this.ui;
    left.visible = leftTitle !== undefined;
    right.visible = rightTitle !== undefined;
    left.title = leftTitle ?? '';
    right.title = right.m_n1.text = rightTitle ?? '';
    left.x = right.visible ? places.left : places.alone;
    right.x = left.visible ? places.right : places.alone;
    right.m_type.selectedIndex = cfg.language === 'it' ? 1 : 0;
  }

  private decline() {
    const others = this.dataVO?.others;
    if (isQuestion(others)) others.bt_left?.callback?.();
    this.onHideSelf();
  }

  private confirm() {
    if (this.callback) (this.callback as (...answer: unknown[]) => void)(this, this.dataVO);
    else this.onHideSelf();
  }
}

function isQuestion(others: unknown): others is Question {
  return typeof others === 'object' && others !== null && Object.hasOwn(others, 'content');
}
