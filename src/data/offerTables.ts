import { services } from '../framework/services';
import { GlobalProto } from './config/globalProto';
import { LangProtoMgr } from './config/langProtoMgr';
import { PromptProtoMgr } from './config/promptProtoMgr';
import { RechargeProtoManager } from './config/rechargeProtoManager';
import { ResLoadProtoMgr } from './config/resLoadProtoMgr';
import { shopColumn, showMoneyTxt } from './text/prices';

/** Fills the slots through which lower layers read tables. Start-up calls it before anything shows a text. */
export function offerTables(): void {
  services.texts = LangProtoMgr.Instance;
  services.globalValue = id => GlobalProto.Instance.getProto(id)?.q_val;
  services.roubleSign = shop => shopColumn(-1, shop);
  services.showPrompt = PromptProtoMgr.ShowText;
  services.limits = GlobalProto.Instance;
  services.products = { getProto: RechargeProtoManager.Instance.getProto, priceText: showMoneyTxt };
  services.artFiles = ResLoadProtoMgr.Instance;
}
