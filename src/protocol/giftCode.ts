/*
 * Sends a card string and brings back a result number with a list of items.
 */
import { claim, i32, list, msg, rec, str } from './wire';

export class CardItem extends rec({ itemId: i32, itemCount: i32 }) {}
export class ResCardToClientMsg extends msg(137101, { result: i32, itemList: list(CardItem) }) {}
export class ReqCardToServerMsg extends claim(137202, { card: str }) {}
