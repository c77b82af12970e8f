import {
  ReqAvatarChangeMsg,
  ReqAvatarFrameChangeMsg,
  ReqAvatarOpenPanelMsg,
  ResAvatarChangeMsg,
  ResAvatarFrameChangeMsg,
  ResAvatarOpenPanelMsg,
} from '../../src/protocol/appearance';
import { AvatarFrameInfo, AvatarInfo } from '../../src/protocol/roleRecords';
import { frames, portraits } from '../content/portraits';
import { on } from './handlers';
import { keep } from './player';
import { inRecord } from './record';

export const look = keep('look', () => ({ portrait: portraits[0].id, frame: 0 }));

inRecord(player => ({
  avatar: look(player).portrait,
  avatarFrame: look(player).frame,
  avatarInfos: portraits.map(({ id }) => new AvatarInfo({ mid: id })),
  avatarFrameInfos: frames.map(({ id }) => new AvatarFrameInfo({ mid: id })),
}));

on(ReqAvatarOpenPanelMsg, ({ send }) => send(new ResAvatarOpenPanelMsg()));

on(ReqAvatarChangeMsg, ({ player, send }, { avatarMid }) => {
  look(player).portrait = avatarMid;
  send(new ResAvatarChangeMsg({ avatarMid }));
});

on(ReqAvatarFrameChangeMsg, ({ player, send }, { avatarFrameMid }) => {
  look(player).frame = avatarFrameMid;
  send(new ResAvatarFrameChangeMsg({ avatarFrameMid }));
});
