import { ReqCommonScriptMsgMsg } from '../../protocol/commonScript';

/** Builds the request that runs a script on the game server: `new CommonScriptMsg(500, 'getAward', 1, 7).msg`. */
export class CommonScriptMsg {
  readonly msg: ReqCommonScriptMsgMsg;

  constructor(scriptId: number, scriptMethod: string, ...values: unknown[]) {
    this.msg = new ReqCommonScriptMsgMsg({ scriptId, scriptMethod, params: values.map(String) });
  }
}
