/*
 * Shows mail in two layers: the list of kinds lies over the mails of one kind and slides aside
 * when a kind is tapped. `m_type` in the shared `MailNode` says which kind is open, and undefined
 * means the kinds themselves. Displaying the page asks the server for the list, and `refresh`
 * rebuilds both layers from the node's data. When the open kind runs empty, the kinds slide back.
 */
import { closeDialogByType } from '../../../core/dialogs';
import { ScreenConfig } from '../../../core/screenConfig';
import { ModeTextProtoManager } from '../../../data/config/modeTextProtoManager';
import { Attachment } from '../../../data/nodes/society/mailDataNode';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { UBB2HTML } from '../../../framework/utils/markup';
import { timeAgo } from '../../../framework/utils/times';
import type { View as ViewOf } from '../../../platform/kit/package';
import { stopTweens, tween } from '../../../platform/tween';
import {
  type MailSimple,
  ReqMailListMsg,
  ResMailDeleteStatusMsg,
  ResMailSimpleListMsg,
} from '../../../protocol/mail';
import { setFittingTitle } from '../../common/buttonTitle';
import { onTap } from '../../framework/buttonEffects';
import { layout } from '../../framework/layout';
import { page } from '../../framework/page';
import { showGListEffect } from '../../framework/utils/listEffects';
import { PageSociety } from '../../packages/PageSociety';
import { deletion } from './mailButtons';
import { hasUnread, kindsOf, type MailKind } from './mailKinds';
import { wordsOf } from './mailTexts';

const View = layout(PageSociety, 'EmailPanel', {
  kinds: 'm_list_type',
  mails: 'm_list',
  remove: 'm_n41',
  readAll: 'm_n43',
  claimAll: 'm_allGet',
  none: 'm_noText',
  count: 'm_mailNum',
});

type Views = (typeof PageSociety)['components'];
type Row = ViewOf<Views['EmailItem']> | ViewOf<Views['EmailTypeItem']>;

/**
 * Page numbers of the rows' `m_c1`. A row of a kind uses just the first two.
 */
const Look = { unread: 0, read: 1, withGift: 2 } as const;
const SLIDE = 150;

const node = () => services.data.MailNode;

/** The player's mail: its kinds at first, then the mails of one. */
export class SociEmail extends page(View) {
  private isFirstRedraw = true;

  override initLogic() {
    const { kinds, mails, remove, readAll, claimAll, none, count } = this.ui;
    none.text = lang('102101');
    setFittingTitle(remove, lang('102233'));
    setFittingTitle(readAll, lang('102241'));
    setFittingTitle(claimAll, lang('736'));
    remove.m_color.selectedPage = readAll.m_color.selectedPage = 'blue';
    claimAll.m_color.selectedPage = 'gold';
    // `kindsOf` puts unread mails first, so `kind[0]` lends the row its newest unread mail, or the
    // newest of all if none is unread. The number counts read mails too.
    kinds.rows<MailKind>((kind, row) => {
      row.m_title.text = ModeTextProtoManager.Instance.get_q_mail_topic_desc(kind[0].gmMailType);
      row.m_num.text = String(kind.length);
      this.drawRow(row, kind[0], hasUnread(kind) ? Look.unread : Look.read, this.onClickEmailTypeItem);
    });
    mails.rows<MailSimple>((mail, row) => this.drawRow(row, mail, lookOf(mail), this.onClickEmailItem));
    this.hideUntilTold(ResMailSimpleListMsg, none, count);
    this.offers(remove, () => deletion('102230', node().canDeleteMails));
    this.offers(claimAll, () => {
      // Taken once for each offer, so the ids that are checked are also the ones that are
      // requested.
      const ids = node().MailIdsHasItem;
      return {
        told: ResMailSimpleListMsg,
        whyNot: !ids.length && lang('nothingToClaim'),
        does: () => node().ReqGetMailItems(ids),
      };
    });
    this.offers(readAll, () => ({
      told: ResMailSimpleListMsg,
      whyNot: !hasUnread(node().getData()) && lang('mailAllRead'),
      does: () => node().ReqReadAllMail(),
    }));
    for (const news of [ResMailDeleteStatusMsg, ResMailSimpleListMsg])
      this.listen(news, this.onResMailDeleteStatus);
  }

  /**
   * `m_type` outlives the page in the node, and an earlier visit may have left the kinds moved
   * aside and hidden. All of it is reset so that the page starts with the kinds.
   */
  override onOpen() {
    this.isFirstRedraw = true;
    node().m_type = undefined;
    stopTweens(this.ui.kinds);
    this.ui.kinds.x = 0;
    this.ui.kinds.visible = true;
  }

  override onDisplay() {
    this.MsgDispatcher.sendNetData(new ReqMailListMsg());
  }

  override onLeave() {
    closeDialogByType(DialogWindowType.EmailItemDialog);
  }

  override refresh() {
    const { kinds, mails, none, count } = this.ui;
    const { m_type } = node();
    const all = node().getData();
    const sorted = kindsOf(all);
    kinds.items = sorted;
    // With no kind open, or with the open one gone from the data, nothing matches and the list is
    // empty.
    mails.items = sorted.find(([first]) => first.gmMailType === m_type) ?? [];
    none.visible = !all.length;
    count.html = `${lang('102236')}&nbsp;${all.length}`;
    if (this.isFirstRedraw) showGListEffect(kinds);
    this.isFirstRedraw = false;
  }

  /** Slides the kinds back while one is open, else away. The page's frame calls it for its close button. */
  doTween(complete?: () => void) {
    const { kinds } = this.ui;
    // Off the stage nothing slides, but the callback still has to run, since it may be what resets
    // `m_type`.
    if (!this.hasParent) {
      complete?.();
      return;
    }
    // Fixed before the slide starts: `onClickEmailTypeItem` sets `m_type` right after this call,
    // so reading it on arrival would leave the kinds visible.
    const comesBack = node().m_type !== undefined;
    const arrive = () => {
      kinds.visible = comesBack;
      complete?.();
    };
    stopTweens(kinds);
    // When they come back, the kinds are still hidden from their last arrival, so they must be
    // shown before they move.
    kinds.visible = true;
    tween(kinds, { x: comesBack ? 0 : -ScreenConfig.WINDOW_DESIGN_WIDTH }, SLIDE, { complete: arrive });
  }

  private drawRow(row: Row, mail: MailSimple, look: number, open: (mail: MailSimple) => void) {
    const { title, text } = wordsOf(mail);
    row.m_c1.selectedIndex = look;
    row.m_name.text = title;
    row.m_textContent.clip = true;
    row.m_textContent.m_text.html = UBB2HTML(text);
    row.m_textTime.text = timeAgo(mail.sendTime);
    onTap(row, () => {
      this.playBtnSound();
      // `open` is handed over as a bare method and needs its `this` given here.
      open.call(this, mail);
    });
  }

  private onClickEmailTypeItem({ gmMailType }: MailSimple) {
    // A second tap, while the kinds slide away, would bring them back over the mails.
    if (node().m_type !== undefined) return;
    // Must come before `m_type` is set: `doTween` takes undefined as the sign to slide away.
    this.doTween();
    node().m_type = gmMailType;
    this.refresh();
  }

  private onClickEmailItem({ mailId }: MailSimple) {
    node().ReqGetMail(mailId, this);
  }

  private onResMailDeleteStatus() {
    const { m_type } = node();
    if (
      m_type === undefined ||
      node()
        .getData()
        .some(mail => mail.gmMailType === m_type)
    )
      return;
    // `m_type` is cleared only on arrival. Until then it tells `doTween` to bring the kinds back,
    // and it keeps taps on them from opening another kind halfway.
    this.doTween(() => {
      node().m_type = undefined;
      this.refresh();
    });
  }
}

function lookOf({ isRead, isAttachment }: MailSimple): number {
  // Unread wins: a gift that waits in an unread mail shows only once the mail has been read.
  if (!isRead) return Look.unread;
  return isAttachment === Attachment.waiting ? Look.withGift : Look.read;
}
