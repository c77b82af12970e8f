/*
 * Declares the request for all red points, the reply with the whole list, and a message that
 * brings a single one.
 */
import { RedPointInfo } from './roleRecords';
import { list, msg } from './wire';

export class ReqAllRedPointInfoMsg extends msg(198201, {}) {}
export class ResAllRedPointInfoMsg extends msg(198101, { redPointList: list(RedPointInfo) }) {}
export class ResRedPointInfoMsg extends msg(198102, { redPoint: RedPointInfo }) {}
