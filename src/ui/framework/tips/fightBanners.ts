/*
 * Shows banners over a fight from two queues, one banner at a time. A call of add starts the chain
 * if it is idle; after that each banner calls for the next when it has gone, about 5.2 seconds
 * after it came. Banners are taken from a pool and put back there, and the tips layer is lifted
 * above the open dialogs before each one.
 */
import { DisplayLayerManager } from '../../../core/displayLayerManager';
import { ResPath } from '../../../core/resPath';
import { services } from '../../../framework/services';
import { GameUtils } from '../../../framework/utils/gameUtils';
import { clock } from '../../../platform/clock';
import { createView } from '../../../platform/kit/build';
import type { View } from '../../../platform/kit/package';
import type { Window } from '../../../platform/kit/window';
import { stopTweens, tween } from '../../../platform/tween';
import type { CommonCom } from '../../packages/CommonCom';
import { centreOnScreen } from '../utils/placing';

type Banner = View<(typeof CommonCom)['components']['FightTipCom']>;

/** Far more than can be seen: a banner is there soon, and its fading out begins late. */
const opaque = 100;
const riseTime = 20000;
const holdTime = 4000;
const fadeTime = 1100;
const nextAfter = 1200;

/** Banners over a fight, one after the other. Pictures go before texts. */
export class FightBanners {
  private readonly pictures: string[] = [];
  private readonly texts: string[] = [];
  private isIdle = true;

  add(picture: string, text: string): void {
    // With a picture given, the text is ignored.
    if (picture) this.pictures.push(picture);
    else this.texts.push(text);
    if (this.isIdle) this.next();
  }

  private next(): void {
    const picture = this.pictures.shift() ?? '';
    const text = picture ? '' : this.texts.shift();
    // Undefined means that both queues are empty; an empty text is still shown as a banner.
    this.isIdle = text === undefined;
    if (text === undefined) return;
    const banner = takeBanner();
    // Without a view this entry is dropped and the next is tried later. The chain stays busy
    // meanwhile, so add can't start a second one.
    if (banner) this.show(banner, picture, text);
    else clock.callLater(this, this.next);
  }

  private show(banner: Banner, picture: string, text: string): void {
    const layer = DisplayLayerManager.Instance.layer_Tip;
    raiseOverDialogs(layer);
    layer.add(banner);
    layer.show();
    centreOnScreen(banner);
    banner.m_BackGround.url = ResPath.GetFightTipImg('bg');
    banner.m_TipImg.url = picture && ResPath.GetFightTipImg(picture);
    banner.m_TipImg.visible = !!picture;
    banner.m_TipTxt.text = text;
    banner.m_TipTxt.visible = !!text;
    // At an even pace alpha passes 1 after 200 ms; the hold time cuts the tween off long before
    // its end.
    tween(banner, { alpha: opaque }, riseTime);
    clock.once(holdTime, banner, () => {
      stopTweens(banner);
      // What is stored above 1 can't be seen fading.
      banner.alpha = Math.min(banner.alpha, 1);
      tween(banner, { alpha: 0 }, fadeTime);
      // 100 ms longer than the fade, so that it is over before the banner is taken away.
      clock.once(nextAfter, banner, () => {
        stopTweens(banner);
        banner.removeSelf();
        banner.alpha = 0;
        // Given back before the next is asked for, so that one can use the same view. The banner's
        // url has to equal the address by which the pool is searched.
        GameUtils.setPool(banner.url, banner);
        this.next();
      });
    });
  }
}

const address = 'ui://CommonCom/FightTipCom';

function takeBanner(): Banner | undefined {
  const banner =
    GameUtils.getPool<Banner>(address) ?? (createView('CommonCom', 'FightTipCom') as Banner | undefined);
  if (!banner) return undefined;
  banner.alpha = 0;
  banner.touchable = false;
  return banner;
}

/** Puts the layer over all open dialogs, where it stays. */
function raiseOverDialogs(layer: Window): void {
  const open = services.uiSystem.getOpeningDialogs() as readonly { window?: Window }[];
  // The zero covers the case of no open dialogs.
  const highest = Math.max(0, ...open.map(dialog => dialog.window?.sortingOrder ?? 0));
  // Never lowers the layer: with a dialog at 99999 it goes to 100000 and remains there.
  layer.sortingOrder = Math.max(layer.sortingOrder, highest + 1);
}
