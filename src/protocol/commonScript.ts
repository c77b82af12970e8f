import { i32, list, msg, str } from './wire';

export class ReqCommonScriptMsgMsg extends msg(300210, {
  scriptId: i32,
  scriptMethod: str,
  params: list(str),
}) {}
