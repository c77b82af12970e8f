/*
 * Shows the operators' notices as a list in which at most one stands open. `onHttpRequest` fetches
 * them, chooses the open one and has `show` hand the ordered notices to the list, whose rows are
 * filled by `draw`. Rows keep no state of their own: `draw` compares each notice with `m_selected`
 * and `folding`, and `tap` changes these two fields and fills the list again. They are compared by
 * identity, so a fresh answer needs its selection found anew.
 */
import { askNotices, listIn, type Notice } from '../../core/login/loginServer';
import { orderNotices } from '../../core/login/notices';
import { SDKOperate } from '../../core/shell/sdkOperate';
import { H5Console } from '../../framework/h5Console';
import { services } from '../../framework/services';
import { fullVerPath } from '../../framework/utils/fileAddress';
import { lang } from '../../framework/utils/lang';
import { UBB2HTML } from '../../framework/utils/markup';
import { device } from '../../platform/device';
import { ease, stopTweens, tween } from '../../platform/tween';
import { createCommand } from '../framework/composite';
import { layout } from '../framework/layout';
import { rollTitle } from '../framework/widgets/rollTitle';
import { Login } from '../packages/Login';
import { ScreenPanel } from './screenPanel';

const View = layout(Login, 'NoticePanel', {
  frame: 'm_bg',
  close: 'm_n12',
  list: 'm_list',
  size: 'm_size',
});
const Item = layout(Login, 'NoticeItem', {
  bar: 'm_bg',
  title: 'm_title',
  arrow: 'm_arrow',
  content: 'm_content',
});

type Row = Parameters<typeof Item.parts>[0];

/** Pictures of this size stand at addresses of the game's own files. */
const PICTURE = /(\[img=336,48,0,bottom\])([^[]*)(\[\/img\])/g;
const UNFOLD = 100;
const LEADING = 6;

/** The news of the operators. Each unfolds when it is tapped. */
export class NoticeCtrl extends ScreenPanel<ReturnType<typeof View.parts>> {
  /** With the notices that are known already, if any. */
  static create(notices: readonly Notice[] = []): NoticeCtrl {
    const board = createCommand(NoticeCtrl);
    board._notices = notices;
    return board;
  }

  private _notices: readonly Notice[] = [];
  private m_selected: Notice | null = null;
  /** The one that a tap has just closed. */
  private folding: Notice | null = null;

  override init(): void {
    this.build(View);
  }

  override initLogic(): void {
    const { frame, close, list, size } = this.ui;
    size.selectedIndex = 0;
    frame.m_title.text = lang('351');
    close.title = lang('sure');
    this.click(close, () => this.close());
    list.rows((notice: Notice, row) => this.draw(notice, row));
    list.recycled = (_, row) => stopTweens(row.m_title.m_text);
  }

  /** Fetches the notices and shows them. Without an answer those that are known stay. */
  onHttpRequest(): void {
    services.modalWait(true, '', { look: 1 });
    askNotices(result => {
      // Comes before the check, or a board closed in the meantime would leave the wait on the
      // screen.
      services.modalWait(false);
      if (this.isDispose) return;
      const notices = listIn<Notice>(result, 'notices');
      H5Console.log('notices', notices?.length);
      if (notices) this._notices = notices;
      else if (!this._notices.length) services.floatTip(lang('NetCrash'));
      // Each answer makes new records: the one that is being read stays open.
      const ordered = orderNotices(this._notices, null);
      const opened = ordered.find(({ title }) => title === this.m_selected?.title);
      // A title that is gone, or nothing selected yet, opens the first in order; without notices
      // the selection becomes null.
      this.m_selected = opened ?? ordered[0] ?? null;
      this.show();
    });
  }

  /** Clears the board and takes it away. */
  override onRemove(): void {
    this.m_selected = this.folding = null;
    this.ui.list.items = [];
    this.View?.removeSelf();
  }

  private show(): void {
    const { list } = this.ui;
    list.items = orderNotices(this._notices, this.m_selected);
    this.nextFrame(() => list.scrollPane.scrollToStart());
  }

  private tap(notice: Notice): void {
    // With A open, a tap on B makes A `folding` and B `m_selected`, so one filling closes A and
    // opens B. A second tap on B leaves nothing selected.
    this.folding = this.m_selected;
    this.m_selected = notice === this.m_selected ? null : notice;
    this.show();
    // A row drawn after this, while scrolling for example, is simply shut and doesn't play the
    // fold again.
    this.folding = null;
  }

  private draw(notice: Notice, row: Row): void {
    const { bar, title, arrow, content } = Item.parts(row);
    const isOpen = notice === this.m_selected;
    this.click(bar, () => this.tap(notice));
    arrow.rotation = isOpen ? 180 : 0;
    rollTitle(title, notice.title, isOpen);

    const text = content.m_text;
    text.leading = LEADING;
    text.html = UBB2HTML(withPictures(notice.content));
    // Rows are filled repeatedly; without this the listeners would add up and one tap would open
    // the address several times.
    text.off('link');
    text.on('link', address => SDKOperate.OpenURL(address));
    const height = text.textHeight + (device.onMobile ? text.fontSize + text.leading : 0);
    content.height = height;
    // An earlier fold may still be running on this text, and its end would hide content that is
    // open now.
    stopTweens(text);
    content.visible = isOpen || notice === this.folding;
    // A folding row keeps its full height until `fold` runs: content at y 40 with a height of 200
    // gives 240, then only the bar's height remains.
    row.height = content.visible ? content.y + height : bar.height;
    if (isOpen) {
      text.y = -height;
      tween(text, { y: 0 }, UNFOLD, { ease: ease.quadIn });
    } else if (content.visible) {
      const fold = () => {
        content.visible = false;
        row.height = bar.height;
      };
      text.y = 0;
      tween(text, { y: -height }, UNFOLD, { ease: ease.quadOut, complete: fold });
    }
  }
}

/**
 * A path with a colon counts as a full address and keeps its tag; other paths go through
 * `fullVerPath`.
 */
function withPictures(content: string): string {
  return content.replace(PICTURE, (tag, open: string, path: string, end: string) =>
    path.includes(':') ? tag : open + fullVerPath(path) + end,
  );
}
