/*
 * Asks for a script's method by number and name, with arguments as strings.
 */
import { claim, i32, list, str } from './wire';

export class ReqCommonScriptMsgMsg extends claim(300210, {
  scriptId: i32,
  scriptMethod: str,
  params: list(str),
}) {}
