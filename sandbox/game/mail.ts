import { numberPairs } from '../../src/framework/utils/text';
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
import { badge } from './badges';
import { playerButton } from './buttons';
import { on, type Turn } from './handlers';
import { keep, type Player } from './player';
import { DAY } from './time';
import { type Goods, give } from './wallet';

interface Mail {
  id: bigint;
  title: string;
  text: string;
  sent: number;
  isRead: boolean;
  /** What it brings; empty once it was taken. */
  goods: Goods;
}

const MAIL = 108;
const MONTH = 30 * DAY;

const mailbox = keep('mail', ({ created, name }) => ({
  lastId: 2n,
  mails: [
    {
      id: 1n,
      title: 'Welcome!',
      text: `Dear ${name}, the gods have heard of you. Here is something for the road.`,
      sent: created,
      isRead: false,
      goods: '-1,20000;-2,500;1500450020,50;1500470001,3',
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

export function sendMail(
  { player, send, world }: Turn,
  title: string,
  text: string,
  goods: Goods = '',
): void {
  const box = mailbox(player);
  box.lastId++;
  box.mails.unshift({ id: box.lastId, title, text, goods, sent: world.now(), isRead: false });
  send(listOf(player));
}

const listOf = (player: Player) =>
  new ResMailSimpleListMsg({
    simples: mailbox(player).mails.map(
      ({ id, title, text, sent, isRead, goods }) =>
        new MailSimple({
          mailId: id,
          title,
          content: text,
          sendTime: BigInt(sent),
          isRead: isRead ? 1 : 0,
          isAttachment: goods ? 1 : 0,
        }),
    ),
  });

on(ReqMailListMsg, ({ player, send }) => send(listOf(player)));

on(ReqMailDetailMsg, ({ player, send }, { mailId }) => {
  const mail = mailbox(player).mails.find(one => one.id === mailId);
  if (!mail) return;
  mail.isRead = true;
  const items = numberPairs(mail.goods).map(
    ([itemModelId, count]) => new AttachmentItem({ itemModelId, num: BigInt(count) }),
  );
  const detail = new MailDetail({
    mailId,
    senderName: 'Olympia',
    title: mail.title,
    content: mail.text,
    sendTime: BigInt(mail.sent),
    endTime: BigInt(mail.sent + MONTH),
    items,
  });
  send(new ResMailDetailMsg({ detail }));
});

on(ReqMailItemsMsg, (turn, { mailIds }) => {
  const full = mailbox(turn.player).mails.filter(mail => mailIds.includes(mail.id) && mail.goods);
  for (const mail of full) {
    give(turn, mail.goods);
    mail.goods = '';
    mail.isRead = true;
  }
  turn.send(new ResMailItemStatusMsg({ mailIds: full.map(mail => mail.id) }));
});

/** Nobody throws presents away. */
on(ReqMailDeleteMsg, ({ player, send }, { mailIds }) => {
  const box = mailbox(player);
  const gone = box.mails.filter(mail => mailIds.includes(mail.id) && !mail.goods);
  box.mails = box.mails.filter(mail => !gone.includes(mail));
  send(new ResMailDeleteStatusMsg({ mailIds: gone.map(mail => mail.id) }));
});

on(ReqMailReadAllMsg, ({ player, send }) => {
  for (const mail of mailbox(player).mails) mail.isRead = true;
  send(listOf(player));
});

badge(MAIL, ({ player }) => mailbox(player).mails.filter(mail => !mail.isRead || mail.goods).length);

playerButton('Give', 'A parcel by mail', turn =>
  sendMail(turn, 'For you!', 'Somebody was thinking of you.', '1500470002,1'),
);
