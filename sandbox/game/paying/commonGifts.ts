/*
 * Answers the request for gift panels with one message per row of q_inner_gift_cfg, each listing
 * the packs that CommonGiftProtoMgr has for that function. Nothing is stored or counted here, so
 * asking again changes nothing.
 */
import { CommonGiftProtoMgr, q_inner_gift_cfg } from '../../../src/data/config/welfare/commonGiftProtoMgr';
import {
  InnerGiftInfo,
  InnerGiftPanelInfo,
  ReqInnerGiftPanelMsg,
  ResInnerGiftPanelMsg,
} from '../../../src/protocol/innerActivities';
import { on } from '../handlers';

const ON_OFFER = 1;

// The packs under a function's icon can be bought again and again.
on(ReqInnerGiftPanelMsg, ({ send }) => {
  for (const { q_id: funcId } of q_inner_gift_cfg.values()) {
    const giftInfos = CommonGiftProtoMgr.Instance.getTasks(funcId).map(
      ({ q_id }) => new InnerGiftInfo({ qId: q_id, state: ON_OFFER }),
    );
    send(new ResInnerGiftPanelMsg({ panelInfo: new InnerGiftPanelInfo({ funcId, giftInfos }) }));
  }
});
