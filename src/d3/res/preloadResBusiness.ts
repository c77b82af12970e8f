import { MiniGameCacheMgr } from '../../core/miniGameCacheMgr';
import { start3DLoading } from '../../engine_ext/hierarchy/loader3D';
import { compileShader } from '../../engine_ext/shader/shaderSet';
import { H5Console } from '../../framework/h5Console';
import { loadedTables } from '../../framework/loadedTables';
import { clock } from '../../platform/clock';
import { D3Const } from '../core/d3Const';
import { D3ResPreLoader } from './d3ResPreLoader';
import { D3WXCache } from './d3WXCache';
import { disposePrefab } from './disposeLists';

// The client loads no 3D file before this one.
start3DLoading();

interface ShaderRow {
  q_passIdx: number;
  q_publicDefine: number;
  q_spriteDefine: number;
  q_materialDefine: number;
}

type Request = Parameters<typeof compileShader>;

/** Which table lists the variants of which shader. */
const SHADER_TABLES = [
  ['q_pre_effect', 'Effect'],
  ['q_pre_unlit', 'Unlit'],
  ['q_pre_blinnphong', 'BLINNPHONG'],
] as const;

/** Milliseconds for which shaders are translated before the next frame has its turn. */
const SLICE = 50;

/** What start-up loads and translates ahead of the first fight. */
export class PreloadResBusiness {
  /** Effects that every fight shows. */
  static readonly commonEffects = [
    'SceneEffect_FootLight',
    'UIEffect_GetRewardGrid',
    'dropItemEffectCheng',
    'dropItemEffectHong',
    'dropItemEffectLan',
    'dropItemEffectLv',
    'dropItemEffectZi',
    'UIEffect_GuangBaoXiang',
    'UIEffect_GuangJinBi',
    'UIEffect_GuangZuanShi',
    D3Const.DieEffect,
    D3Const.SceneEffectGodDisplay,
    D3Const.InjureEffectName,
  ];

  static compileShader() {
    compileShader('Particle', 0, 0, 0, 0, 2);
  }

  static compileShader2() {
    compileShader('Particle', 0, 0, 0, 0, 22);
  }

  /** Translates every variant that the tables list. `progress` hears how many of how many are ready. */
  static LoadShader(done: () => void, progress?: (ready: number, total: number) => void) {
    const requests = SHADER_TABLES.flatMap(([table, shader]) => requestsOf(table, shader));
    let ready = 0;
    const slice = () => {
      const start = clock.wallTime();
      while (ready < requests.length) {
        compileShader(...requests[ready++]);
        progress?.(ready, requests.length);
        if (ready < requests.length && clock.wallTime() - start > SLICE) {
          clock.frameOnce(1, PreloadResBusiness, slice);
          return;
        }
      }
      done();
    };
    slice();
  }

  static loadGameEffect(done: () => void, progress?: (share: number) => void) {
    keepCommonEffects();
    const preloader = new D3ResPreLoader();
    preloader.addModelTask('UIEffect_GetRewardGrid');
    preloader.addModelTask(D3Const.SceneEffectGodDisplay);
    const failed: string[] = [];
    let finished = 0;
    preloader.beginTask(
      () => {
        for (const address of failed) disposePrefab(address);
        done();
      },
      share => {
        finished++;
        progress?.(share);
      },
      share => {
        if (share <= 1) progress?.((finished + share) / preloader.getTaskCnt());
      },
      address => {
        if (address) failed.push(address);
      },
    );
  }

  /** Shadows need nothing ahead. */
  static loadModeShadow(done: () => void) {
    done();
  }
}

/** Has the runtime keep the files on the device, where it offers to. */
function keepCommonEffects() {
  if (D3WXCache.isPreventWrite()) {
    H5Console.log('新角色不写入微信缓存:特效');
    return;
  }
  const addresses = D3WXCache.getD3OtherResUrlList(PreloadResBusiness.commonEffects);
  H5Console.log(`写入特效缓存地址数量[${addresses.length}]`);
  MiniGameCacheMgr.Instance.addToCache(addresses);
}

/** By rising row key. */
function requestsOf(table: string, shader: string): Request[] {
  const rows = (loadedTables.get(table) ?? {}) as Record<string, ShaderRow>;
  return Object.values(rows).map(row => [
    shader,
    0,
    Number(row.q_passIdx),
    Number(row.q_publicDefine),
    Number(row.q_spriteDefine),
    Number(row.q_materialDefine),
  ]);
}
