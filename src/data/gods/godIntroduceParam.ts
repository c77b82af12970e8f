import type { Skin } from '../config/godLookTables';
import { getGodMaxStar } from '../config/gods/godLevels';
import { GodDataCtrl } from './godDataCtrl';
import { getGodPicMaxStar } from './godRules';

export const IntroduceType = { ownGod: 0, picture: 1 } as const;

const USUAL_STAR = 5;

/** How a god's detail page is to open. */
export class GodIntroduceParam {
  /** See `IntroduceType`. */
  type: number = IntroduceType.picture;
  godMid?: number;
  godId: bigint | null = null;
  /** What a picture shows. Without a level and a breach the page takes the highest of the star. */
  star = 1;
  fireLv = 0;
  level?: number;
  breach?: number;
  /** The tab; without one, or with -1, the page chooses. */
  target?: number;
  /** With a skin, the dialog of skins opens in place of the page. */
  skinCfg: Skin | null = null;

  /** The picture of one model, without neighbours to page to. */
  static getCommon(godMid: number): GodIntroduceParam {
    GodDataCtrl.Instance.lastIndex = 0;
    GodDataCtrl.Instance.godCardsData = [];
    return Object.assign(new GodIntroduceParam(), { godMid, star: getGodPicMaxStar(getGodMaxStar(godMid)) });
  }

  static getGodSkinPageParam(godMid: number, target: number | undefined, skinCfg: Skin | null) {
    return Object.assign(GodIntroduceParam.getCommon(godMid), { target, skinCfg }) as GodIntroduceParam;
  }

  static getGodFireParam(type: number, godMid: number, fireLv = 0): GodIntroduceParam {
    return Object.assign(GodIntroduceParam.getCommon(godMid), { type, fireLv });
  }

  /** One of the cards that the caller has put into `GodDataCtrl.godCardsData`. */
  static getGodCardsParam(
    type: number,
    godMid: number,
    godId: bigint | null = null,
    star?: number | null,
    target?: number | null,
  ): GodIntroduceParam {
    const given = { type, godMid, godId, star: star ?? USUAL_STAR, target: target ?? -1 };
    return Object.assign(new GodIntroduceParam(), given);
  }
}
