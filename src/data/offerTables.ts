import { services } from '../framework/services';
import { GlobalProto } from './config/globalProto';
import { LangProtoMgr } from './config/langProtoMgr';
import { shopColumn } from './text/prices';

/** Fills the slots through which lower layers read tables. Start-up calls it before anything shows a text. */
export function offerTables(): void {
  services.texts = LangProtoMgr.Instance;
  services.globalValue = id => GlobalProto.Instance.getProto(id)?.q_val;
  services.roubleSign = shop => shopColumn(-1, shop);
}
