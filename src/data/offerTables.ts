import { services } from '../framework/services';
import { GlobalProto, q_globalcfg } from './config/globalProto';
import { LangProtoMgr } from './config/langProtoMgr';
import { PromptProtoMgr } from './config/promptProtoMgr';
import { ResLoadProtoMgr } from './config/resLoadProtoMgr';

/** Fills the slots through which lower layers read tables. Start-up calls it before anything shows a text. */
export function offerTables(): void {
  services.texts = LangProtoMgr.Instance;
  services.globalValue = id => q_globalcfg.find(id)?.q_val;
  // Until `offerPrices`: any text may ask for it.
  services.roubleSign = () => undefined;
  services.showPrompt = PromptProtoMgr.ShowText;
  services.limits = GlobalProto.Instance;
  services.artFiles = ResLoadProtoMgr.Instance;
}
