import { GodProtoManager } from '../../../../data/config/gods/godProtoManager';
import { type Portrait, SetHeadProtoManager } from '../../../../data/config/roleProtoManagers';

/** What the player owns of heads or of frames. */
export type Owned = readonly { readonly mid: number; readonly endTime: number }[];

const HEAD = 2;
const NO_FRAME = 0;

/** Heads of gods that are not in the game yet stay unseen. */
const shown = (heads: readonly Portrait[]) =>
  heads.filter(({ q_get }) => GodProtoManager.Instance.getProto_god(q_get)?.q_lock !== 1);

export const HeadProtos = () => shown(SetHeadProtoManager.Instance.HeadArr);
export const CartoonProtos = () => shown(SetHeadProtoManager.Instance.HeadCartoonArr);
export const FrameProtos = () => SetHeadProtoManager.Instance.HeadBgArr;

export const isOwned = ({ q_id }: Portrait, owned: Owned): boolean =>
  q_id === NO_FRAME || owned.some(({ mid }) => mid === q_id);

/** What is owned comes first. Heads without a condition stand at the very front or the very end. */
export function inOrder(portraits: readonly Portrait[], owned: Owned): Portrait[] {
  const key = (portrait: Portrait) => {
    const isPlainHead = portrait.q_type === HEAD && Number(portrait.q_condition) === 0;
    if (isOwned(portrait, owned)) return isPlainHead ? 2 : 1;
    return isPlainHead ? -1 : 0;
  };
  return portraits.toSorted((a, b) => key(b) - key(a) || a.q_id - b.q_id);
}
