/*
 * Joins the advert pages under one hub: two have icons, and the capsule machine is reached from
 * the watching page.
 */
import { IconHub, openIcons } from '../../common/activities/iconHub';
import { createCommand } from '../../framework/composite';
import { adPassCard } from './adPassCard';
import { IncentiveAd } from './incentiveAd';
import { IncentiveAdGashapon } from './incentiveAdGashapon';
import { AdFunction } from './parts';

/** Everything that watching adverts brings. */
export class IncentiveAdMain extends IconHub {
  protected makeIcons() {
    return openIcons([
      [AdFunction.watching, 'icon_gkgg'],
      [AdFunction.passCard, 'icon_ggpass'],
    ]);
  }

  protected makePage(functionId: number) {
    // Ids other than pass card and capsules get the watching page.
    if (functionId === AdFunction.passCard) return createCommand(adPassCard);
    if (functionId === AdFunction.capsules) return createCommand(IncentiveAdGashapon);
    const watching = createCommand(IncentiveAd);
    // The capsule machine has no icon in makeIcons(), so the hub must open it as an unlisted page.
    watching.openCapsules = () => this.openUnlisted(AdFunction.capsules);
    return watching;
  }
}
