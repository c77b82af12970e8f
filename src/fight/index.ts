import { fights } from '../core/fights';
import { MAIN_CITY_MAP, q_mapbase } from '../data/config/monsterTables';
import { loadCode } from '../platform/lateLoads';
import { guarded } from '../platform/report';
import { fightScreen } from './ports';

type Code = typeof import('./code');

let code: Code | undefined;

/** Fills the slots through which the client reaches fights. Their code comes with the main scene. */
export function offerFights(): void {
  fights.openMainScene = () => withFights(openMainScene);
  fights.loadHookFight = done => withFights(() => done());
  fights.preloadGodResWhenNoChar = () =>
    withFights(({ HookDataCtrl }) => HookDataCtrl.preloadGodResWhenNoChar());
  fights.mainCityMap = () => q_mapbase.find(MAIN_CITY_MAP);
}

function openMainScene({ Main3D, MainHook }: Code): void {
  Main3D.Instance;
  MainHook.Instance.followCampaign();
}

/** Runs at once when the code of fights is there, else when it has come. */
export function withFights(run: (code: Code) => unknown): void {
  if (code) {
    run(code);
    return;
  }
  const load = () =>
    Promise.all([loadCode(() => import('./code')), fightScreen.loadViews(), fights.loadPage?.()]);
  void loadCode(load, { always: true }).then(([loaded]) => {
    code = loaded;
    guarded('what has waited for the code of fights', () => run(loaded));
  });
}
