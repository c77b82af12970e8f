import { H5Console } from '../../framework/h5Console';
import { services } from '../../framework/services';
import { GameUtils } from '../../framework/utils/gameUtils';
import { GlobalConst } from '../../framework/utils/globalConst';
import { lang } from '../../framework/utils/lang';
import { clock } from '../../platform/clock';
import { tryAllNow } from '../../platform/lateLoads';
import { ResMyPlayerInfoMsg } from '../../protocol/player';
import { fights } from '../fights';
import { GameConfig } from '../gameConfig';
import { LoadingManager } from '../loadingManager';
import { ResourceMgr } from '../resourceMgr';
import { running } from '../running';
import { UIPackageManager } from '../uiPackageManager';
import { LoadingQueue, type Step } from './loadingQueue';

/** What the player sees of the loading. */
export interface LoadingView {
  /** The bars, from 0 to 1. */
  set Progress1(share: number);
  set Progress2(share: number);
  /** What is being done, over the first bar. */
  set loadingText(text: string);
  /** The bars, or the page with the start button. */
  set loading(on: boolean);
}

/** The pages with which the game begins. */
export interface FirstPages {
  load(): Promise<unknown>;
  /** Lets the player in. */
  enterGame(): void;
}

/** Milliseconds between two small steps of a bar whose load tells no progress. */
const CREEP_EVERY = 100;

/** Two phases lead from the start press into the game: the first ends with the login, the second is for known roles. */
export class LoginLoading {
  private readonly queue: LoadingQueue;
  private m_hasError = false;
  private m_showedError = false;
  private isOver = false;

  constructor(
    private readonly view: LoadingView,
    private readonly pages: FirstPages,
  ) {
    this.queue = new LoadingQueue({
      show1: share => {
        view.Progress1 = share;
      },
      show2: share => {
        view.Progress2 = share;
      },
      mayGoOn: () => !(GameUtils.isChangeAcc || this.isOver || this.m_hasError),
      failed: error => {
        services.floatTip(error);
        view.loading = false;
      },
    });
  }

  /** For the end of the login screen. What still loads comes to nothing. */
  dispose(): void {
    this.isOver = true;
    this.queue.stop();
  }

  /** The way to the game server. */
  _load1(delay = 0): void {
    this.view.loading = true;
    this.m_hasError = this.m_showedError = false;
    // He may have given it up before.
    tryAllNow();
    const { LOADING_STEP_TARGET1: targets, LOADING_STEP_MAX1: maxima } = GameConfig;
    const steps = [
      this._load1Step0,
      this._load1Step1,
      this._load1Step2,
      this._load1Step3,
      this._load1Step4,
      this._load1Step5,
      this._load1Step6,
      this._load1Step7,
      this._load1Step8,
    ];
    const finish = (record: unknown) => this.LoginResult(record as ResMyPlayerInfoMsg | null);
    this.queue.start({ steps, targets, maxima, finish }, delay);
  }

  /** What a role needs that has played before. */
  _load2(): void {
    const { LOADING_STEP_TARGET2: targets, LOADING_STEP_MAX2: maxima } = GameConfig;
    const isNowhere = services.data.CharactorAllInfo?.mapId === 0;
    const steps = [
      isNowhere ? this._load2Step1WhenNoChar : this._load2Step1,
      this._load2Step2,
      this._load2Step3,
    ];
    this.queue.start({ steps, targets, maxima, finish: () => this.pages.enterGame() });
  }

  /** The last step of the first phase has heard from the server: the player's record, or that there is no role. */
  private LoginResult(record: ResMyPlayerInfoMsg | null): void {
    if (!record) {
      // A new player begins at the altar.
      services.loadViews('PageJiTan2').then(
        () => UIPackageManager.preCreatePanel('PageJiTan2', 'JiTanMain'),
        error => H5Console.error('the altar can’t be prepared', error),
      );
      this.pages.enterGame();
      return;
    }
    H5Console.log(`logged in as ${record.name}`);
    this.view.loading = true;
    if (GlobalConst.newRoleFlag) services.modalWait(true, lang('71'));
    this._load2();
  }

  // the first phase: tables, files, 3D and the login

  private readonly _load1Step0: Step = (done, progress) => {
    this.view.loadingText = lang('110');
    const stop = this.animProgress(10, progress);
    const failed = (why: string, error?: unknown) => {
      H5Console.error(why, error);
      stop();
      this._onLoadError();
    };
    const sheetIsIn = () => {
      services.loadGame().then(
        () => {
          stop();
          services.data.addToEngine(running.process.engineFSM.engine);
          done();
        },
        error => failed('the code of the game can’t be loaded', error),
      );
    };
    ResourceMgr.Instance.loadDataSheet('data.ss', null, sheetIsIn, () => failed('加载data.ss失败'));
    this.with3D(stage => stage.compileShader());
  };

  private readonly _load1Step1: Step = (done, progress) =>
    LoadingManager.Instance.loadResDispose(done, this._onLoadError, progress);

  private readonly _load1Step2: Step = (done, progress) =>
    LoadingManager.Instance.loadUIAsset(done, progress, this._onLoadError);

  private readonly _load1Step3: Step = (done, progress) =>
    this.with3D(stage => stage.LoadShader(done, (ready, total) => progress(ready / total)));

  private readonly _load1Step4: Step = (done, progress) =>
    this.with3D(stage => stage.loadGameEffect(done, progress));

  private readonly _load1Step5: Step = done => this.with3D(stage => stage.loadModeShadow(done));

  private readonly _load1Step6: Step = done => this.after(UIPackageManager.billAll(), () => done());

  private readonly _load1Step7: Step = done => this.after(this.pages.load(), () => done());

  private readonly _load1Step8: Step = (done, progress) => {
    if (this.m_hasError) {
      this._onLoadError();
      return;
    }
    const stop = this.animProgress(5, progress);
    running.process.connectSystem.connectGameServer(this, answer => {
      // A login that was refused may still succeed: this step waits.
      if (answer && !(answer instanceof ResMyPlayerInfoMsg)) return;
      stop();
      this.queue.m_progressFinishData = answer;
      done();
    });
    // In this very turn: every data node must listen before the server's first message comes.
    services.texts.read_q_lang();
    this.view.loadingText = lang('72');
    services.data.addToEngine2(running.process.engineFSM.engine);
  };

  // the second phase: what a known role sees first

  private readonly _load2Step1: Step = (done, progress) =>
    this.after(UIPackageManager.batchPreCreateFuiPanel2(done, progress));

  private readonly _load2Step1WhenNoChar: Step = done => {
    UIPackageManager.preCreatePanel('PageMain', 'Main');
    done();
  };

  private readonly _load2Step2: Step = done => {
    fights.openMainScene?.();
    done();
  };

  private readonly _load2Step3: Step = (done, progress) => {
    if (fights.loadHookFight) fights.loadHookFight(done, progress);
    else done();
  };

  // what the steps share

  private with3D(use: (stage: Awaited<ReturnType<typeof services.loadStage>>) => void): void {
    this.after(services.loadStage(), use);
  }

  private after<T>(load: Promise<T>, then: (loaded: T) => void = () => {}): void {
    load.then(then, error => {
      H5Console.error('a part of the game can’t be loaded', error);
      this._onLoadError();
    });
  }

  /** Lets a step creep on for so many tenths of a second, until it is stopped. */
  private animProgress(size: number, progress: (share: number) => void): () => void {
    const owner = {};
    let moved = 0;
    clock.loop(CREEP_EVERY, owner, () => {
      progress(++moved / size);
      if (moved === size) clock.clearAll(owner);
    });
    return () => clock.clearAll(owner);
  }

  /** The player hears of it once; then the way leads back to the login screen. */
  private readonly _onLoadError = (): void => {
    this.m_hasError = true;
    this.queue.stop();
    if (this.m_showedError || this.isOver) return;
    this.m_showedError = true;
    LoadingManager.Instance.onLoadError();
  };
}
