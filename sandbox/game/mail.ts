/*
 * Keeps each player's mailbox, newest mail first, and answers what the client asks of it. Other
 * code sends through sendMail, and mails made from a template go straight to post, which numbers
 * them, makes room and sends the new list. Goods wait in a mail until they are claimed, and are
 * then marked, not removed.
 */
import { DAY } from '../../src/framework/utils/durations';
import {
  AttachmentItem,
  MailDetail,
  MailSimple,
  ReqMailDeleteMsg,
  ReqMailDetailMsg,
  ReqMailItemsMsg,
  ReqMailListMsg,
  ReqMailReadAllMsg,
  ResMailDeleteStatusMsg,
  ResMailDetailMsg,
  ResMailItemStatusMsg,
  ResMailSimpleListMsg,
} from '../../src/protocol/mail';
import { MailKind, MailTemplate } from '../content/mail';
import { badge } from './badges';
import { playerButton } from './buttons';
import { on, type Turn } from './handlers';
import { keep, type Player } from './player';
import { forVeteran } from './veteran';
import { award, type Goods, sum, valueItems } from './wallet';

interface Mail {
  id: bigint;
  /** Its own words, unless it has a template. */
  title?: string;
  /**
   * Goes out as the content. With a template, the client gets its number and the params instead.
   */
  text?: string;
  template?: number;
  params?: string[];
  kind?: number;
  isClaimed?: boolean;
  /**
   * Milliseconds, as the world's clock gives them.
   */
  sent: number;
  isRead: boolean;
  goods: Goods;
}

const MAIL = 108;
/**
 * Counted from the sending, and told to the client as the end of a mail.
 */
const MONTH = 30 * DAY;
/** Then the oldest goes that holds nothing. If all hold something, the next one gets what was in the oldest. */
const MOST_MAILS = 200;

/**
 * The count starts at 2 because two mails are there already. It must stay the highest id given,
 * since post takes the next one from it.
 */
const mailbox = keep('mail', ({ created, name }) => ({
  lastId: 2n,
  mails: [
    {
      id: 1n,
      template: MailTemplate.welcome,
      params: [name],
      sent: created,
      isRead: false,
      goods: '-1,20000;-2,500;1500470001,3',
    },
    {
      id: 2n,
      title: 'From your grandmother',
      text: 'Eat well, sleep well, and do not let the goblins do your laundry.',
      sent: created,
      isRead: false,
      goods: '1500460001,5',
    },
  ] as Mail[],
}));

/** Sends a mail with words of its own. They may hold markup, so nothing that a player wrote belongs in them. */
export function sendMail(turn: Turn, title: string, text: string, goods: Goods = ''): void {
  post(turn, { title, text, goods, kind: goods ? MailKind.rewards : MailKind.news });
}

function post({ player, send, world }: Turn, mail: Omit<Mail, 'id' | 'sent' | 'isRead'>): void {
  const box = mailbox(player);
  box.lastId++;
  box.mails.unshift({ ...mail, id: box.lastId, sent: world.now(), isRead: false });
  if (box.mails.length > MOST_MAILS) {
    // The list runs from new to old, so its last two are the second oldest and the oldest.
    const [next, oldest] = box.mails.slice(-2);
    const gone = box.mails.findLast(one => !holdsGoods(one)) ?? oldest;
    // Only when every mail holds goods does the oldest go with its own. They are added to its
    // neighbour's, so the player loses nothing.
    if (holdsGoods(gone)) next.goods = sum([next.goods, gone.goods]).join(';');
    box.mails = box.mails.filter(one => one !== gone);
  }
  // The whole list goes out, as a mail may have left it while another came.
  send(listOf(player));
}

/**
 * Goods stay written in a claimed mail, so the goods alone don't tell whether something is left to
 * take.
 */
const holdsGoods = (mail: Mail) => !!mail.goods && !mail.isClaimed;

/** What a mail's summary and its detail have in common. */
const wordsOf = ({ id, title = '', text = '', template = 0, params = [], kind = 0, sent }: Mail) => ({
  mailId: id,
  mailType: template ? 0 : 1,
  tempId: template,
  params,
  title,
  content: text,
  gmMailType: kind,
  sendTime: BigInt(sent),
});

/**
 * An attachment is 0 for none, 1 for one that waits and 2 for one that was claimed. The claim is
 * asked first, because the goods are still there.
 */
const listOf = (player: Player) =>
  new ResMailSimpleListMsg({
    simples: mailbox(player).mails.map(
      mail =>
        new MailSimple({
          ...wordsOf(mail),
          isRead: mail.isRead ? 1 : 0,
          isAttachment: mail.isClaimed ? 2 : mail.goods ? 1 : 0,
        }),
    ),
  });

on(ReqMailListMsg, ({ player, send }) => send(listOf(player)));

on(ReqMailDetailMsg, ({ player, send }, { mailId }) => {
  const mail = mailbox(player).mails.find(one => one.id === mailId);
  if (!mail) return;
  // Opening a mail reads it but doesn't claim it, so its badge stays while goods wait.
  mail.isRead = true;
  const items = valueItems(mail.goods).map(
    ({ itemMId, num }) => new AttachmentItem({ itemModelId: itemMId, num: BigInt(num) }),
  );
  const detail = new MailDetail({
    ...wordsOf(mail),
    senderName: 'Olympia',
    endTime: BigInt(mail.sent + MONTH),
    items,
  });
  send(new ResMailDetailMsg({ detail }));
});

on(ReqMailItemsMsg, (turn, { mailIds }) => {
  // Going through the mails and not the ids asked for means that an id sent twice pays once.
  // Unknown and claimed ones drop out.
  const full = mailbox(turn.player).mails.filter(mail => mailIds.includes(mail.id) && holdsGoods(mail));
  // All are marked before anything is awarded, so goods being handed out no longer count as
  // waiting.
  for (const mail of full) mail.isClaimed = mail.isRead = true;
  if (full.length) award(turn, full.map(mail => mail.goods).join(';'));
  turn.send(new ResMailItemStatusMsg({ mailIds: full.map(mail => mail.id) }));
});

on(ReqMailDeleteMsg, ({ player, send }, { mailIds }) => {
  const box = mailbox(player);
  const gone = box.mails.filter(mail => mailIds.includes(mail.id));
  box.mails = box.mails.filter(mail => !gone.includes(mail));
  // Names just the mails that were found, not all that were asked for.
  send(new ResMailDeleteStatusMsg({ mailIds: gone.map(mail => mail.id) }));
});

on(ReqMailReadAllMsg, ({ player }) => {
  for (const mail of mailbox(player).mails) mail.isRead = true;
});

// A mail that is unread and full counts once, so a new player with his two first mails sees 2.
badge(MAIL, ({ player }) => mailbox(player).mails.filter(mail => !mail.isRead || holdsGoods(mail)).length);

playerButton('Give', 'A parcel by mail', turn =>
  sendMail(turn, 'For you!', 'Somebody was thinking of you.', '1500470002,1'),
);

// Shows both sorts of template mail, news and rewards. The second is posted later and so stands on
// top.
forVeteran(turn => {
  const news = { template: MailTemplate.officeNews, kind: MailKind.news, goods: '' };
  post(turn, { ...news, params: ['Luna', '3', String(turn.world.now())] });
  post(turn, {
    template: MailTemplate.duel,
    params: ['[2]Pepper'],
    kind: MailKind.rewards,
    goods: '-1,3000',
  });
});
