/*
 * Declares two notice messages, both with a list of strings in values.
 */
import { i8, i32, list, msg, str } from './wire';

export class PersonalNoticeMsg extends msg(109102, {
  promptIndex: i32,
  values: list(str),
  panelcontent: list(str),
}) {}
/**
 * activityId is i32 here but i64 in the dice and recharge messages.
 */
export class PersonalNoticeActivityMsg extends msg(109111, {
  type: i8,
  activityId: i32,
  content: str,
  values: list(str),
}) {}
