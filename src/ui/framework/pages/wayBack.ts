import type { PageType } from '../../../framework/pageUIType';
import { DialogWindowVO, isSame } from '../dialogVo';
import { PageArgsVO } from '../pageArgs';

/** A page as the player has left it: its arguments say on which tab, and what it showed. */
export interface LeftPage {
  readonly type: PageType;
  readonly args: PageArgsVO;
}

/** Where the player comes back to: a page, or the dialog from which he came. */
export type Place = LeftPage | DialogWindowVO;

/**
 * The places behind a page that is opened now, the nearest last. Most openers name none: then it is where the player
 * stands, and what lies behind that. Who comes to a place that is among them goes back to what lies behind it.
 */
export function wayBackFrom(next: PageType, args: PageArgsVO, shown: LeftPage | null): readonly Place[] {
  const behind = shown?.args.wayBack ?? [];
  const here = shown ? [...behind, shown] : [];
  // A link from one hero to another shows him in the first one's place.
  const cover = args.cover?.type === next ? null : args.cover;
  const below = namedWay(args, here) ?? (next === shown?.type && !cover ? behind : here);
  const way = cover ? [...below, cover] : below;
  const same = way.findIndex(
    place =>
      isPage(place, next) &&
      place.args.openFootIndex === args.openFootIndex &&
      (args.args === null || isSame(args.args, place.args.args)),
  );
  return same < 0 ? way : way.slice(0, same);
}

/** What the opener names by the fields of `PageArgsVO`. A page where the player has been is that place. */
function namedWay(args: PageArgsVO, here: readonly Place[]): readonly Place[] | undefined {
  // `closePageCb` is only called if nothing follows the page.
  if (!args.isCloseAndOpenOtherPage) return args.closePageCb ? [] : undefined;
  const { openDialogVo, closeAndOpenPageType, targetPageArgsVO: target } = args;
  if (openDialogVo) return [openDialogVo.copy()];
  const known = here.findLastIndex(place => isPage(place, closeAndOpenPageType));
  if (known >= 0 && !target) return here.slice(0, known + 1);
  // Of the farther page `target` names the type alone: the tab and the arguments in it are the nearer one's.
  const { closeAndOpenPageFootIndex, closeAndOpenPageArgs } = target ?? args;
  return [
    ...leftPage(target?.closeAndOpenPageType ?? -1),
    ...leftPage(closeAndOpenPageType, closeAndOpenPageFootIndex, closeAndOpenPageArgs),
  ];
}

const isPage = (place: Place, type: PageType | -1): place is LeftPage =>
  !(place instanceof DialogWindowVO) && place.type === type;

const leftPage = (type: PageType | -1, tab = 0, args: unknown = null): LeftPage[] =>
  type === -1 ? [] : [{ type, args: new PageArgsVO(tab, args) }];
