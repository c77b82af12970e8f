import { H5Console } from '../framework/h5Console';
import { services } from '../framework/services';
import { clock } from '../platform/clock';
import { prepareView } from '../platform/kit/build';
import { guarded } from '../platform/report';

/** A panel to make ahead of time. */
export interface FuiPackageParam {
  packName: string;
  compName: string;
  /** Gets 1 when the panel was made, 0 when not. */
  pregress?: (result: 0 | 1) => void;
}

/** Makes panels before they are needed, so that their pages open at once. */
export class UIPackageManager {
  /** The pages that are opened most: their panels by package. */
  static readonly comps: Readonly<Record<string, readonly string[]>> = {
    PageBag: ['Bag'],
    PageWarTeam: ['WarTeamMainZ'],
    PageMain: ['Main'],
    PageMainCity: ['PortraitCityMain'],
  };

  /** Brings the views of these packages. */
  static async billAll(): Promise<void> {
    await Promise.all(Object.keys(UIPackageManager.comps).map(services.loadViews));
  }

  static preCreatePanel(packName: string, compName: string, done?: (result: 0 | 1) => void): void {
    let isMade = false;
    guarded(`Making ${packName}/${compName}`, () => {
      isMade = prepareView(packName, compName);
    });
    if (!isMade) H5Console.error(`${packName}/${compName} can't be made: was its package loaded?`);
    done?.(isMade ? 1 : 0);
  }

  static async batchPreCreateFuiPanel(
    panels: readonly FuiPackageParam[] | null,
    done: (result?: 0) => void,
  ): Promise<void> {
    if (!panels?.length) {
      done(0);
      return;
    }
    await UIPackageManager.billAll();
    for (const { packName, compName, pregress } of panels) {
      UIPackageManager.preCreatePanel(packName, compName, pregress);
    }
    done();
  }

  /** Makes the panels of `comps` over several frames. */
  static async batchPreCreateFuiPanel2(done: () => void, progress?: (share: number) => void): Promise<void> {
    const panels = Object.entries(UIPackageManager.comps).flatMap(([packName, names]) =>
      // The first frame is left to the loading screen.
      names.map((compName, i) => ({ packName, compName, frames: i + 2 })),
    );
    if (!panels.length) {
      done();
      return;
    }
    await UIPackageManager.billAll();
    let made = 0;
    for (const { packName, compName, frames } of panels) {
      clock.frameOnce(frames, {}, () => {
        UIPackageManager.preCreatePanel(packName, compName);
        progress?.(++made / panels.length);
        if (made === panels.length) done();
      });
    }
  }
}
