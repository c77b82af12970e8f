import { Message } from '../framework/message';
import { MsgDispatcher } from '../framework/msgDispatcher';
import { ofPlayer } from '../framework/ofPlayer';
import { services } from '../framework/services';
import { GlobalConst } from '../framework/utils/globalConst';
import { PassedSeconds } from '../framework/utils/passedSeconds';
import { clock } from '../platform/clock';

const waitSetting = 1002105;
const usualWait = 5;
const passed = ofPlayer(new PassedSeconds());

/** Lets the player wait before he writes to the world again, and tells every second how long. */
export function setChatCD(): void {
  const setting = services.globalValue(waitSetting);
  const tell = () => MsgDispatcher.Instance.sendEvent(Message.WORLD_CHAT_CD);
  GlobalConst.chatCoolTime = setting === undefined ? usualWait : Number(setting) || 0;
  passed.take();
  tell();
  clock.clearAll(setChatCD);
  if (GlobalConst.chatCoolTime <= 0) return;
  clock.loop(1000, setChatCD, () => {
    GlobalConst.chatCoolTime = Math.max(GlobalConst.chatCoolTime - passed.take(), 0);
    if (!GlobalConst.chatCoolTime) clock.clearAll(setChatCD);
    tell();
  });
}

/** For a player who hasn't written anything yet. */
export function endChatCD(): void {
  clock.clearAll(setChatCD);
  GlobalConst.chatCoolTime = 0;
}
