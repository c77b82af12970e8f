import { ChatDataNode } from '../../../data/nodes/society/chatDataNode';
import { services } from '../../../framework/services';
import { loadCode } from '../../../platform/lateLoads';
import { afterLoad } from '../../framework/registry';

/** The banners that the chat and the server's notices send over the screen. */
export const chatWindows = {
  /** The first line of a horn has come. */
  makeHornBanner: () =>
    afterLoad(
      loadCode(() => import('../chat/hornBroadCast')),
      'the horn',
      ({ HornBroadCast }) => {
        const { ChatNode } = services.data;
        if (ChatDataNode.cast) return;
        const banner = new HornBroadCast(ChatNode);
        ChatDataNode.cast = banner;
        banner.performDisplay();
      },
    ),

  /** A notice announces a player with his title. */
  floatTitle: (notice: { promptIndex: number; values: readonly string[] }) =>
    afterLoad(
      loadCode(() => import('../chat/floatScreen')),
      'the titles',
      ({ FloatScreen, TitleFloatScreenParam }) =>
        FloatScreen.Inst.showTitle(new TitleFloatScreenParam(notice)),
    ),
};
