import { GameConfig } from '../../core/gameConfig';
import { cfg } from '../../framework/cfg';

interface Platform {
  /** What `D3Platform` begins with. The last one, plain pictures, fits all others. */
  begins: string;
  folder: string;
  folderOutOfChina: string;
  /** What texture names turn into. */
  rename: (text: string) => string;
}

const PLATFORMS: readonly Platform[] = [
  {
    begins: 'etc1',
    folder: 'res/da/',
    folderOutOfChina: 'res/da_en/',
    rename: text => text.replaceAll('.jpg', '.ktx'),
  },
  {
    begins: 'pvrtc',
    folder: 'res/di/',
    folderOutOfChina: 'res/di_en/',
    rename: text => text.replaceAll('.jpg', '.pvr').replaceAll('.png', '.pvr'),
  },
  {
    begins: 'astc',
    folder: 'res/dastc/',
    folderOutOfChina: 'res/dastc_en/',
    rename: text => text.replaceAll('.jpg', '.ktx').replaceAll('.png', '.ktx'),
  },
  { begins: '', folder: 'res/d/', folderOutOfChina: 'res/d_en/', rename: text => text },
];

const platform = () => PLATFORMS.find(({ begins }) => GameConfig.D3Platform.startsWith(begins))!;

/** Effects with writing in them: each is drawn once more for other languages, under the same name. */
const SWITCHED = ['UIEffect_qiandilaixi', 'UIEffect_shendenjianglin', 'UIEffect_zhangdoukaishi'];

export const getD3PlatformUrl = () => platform().folder;
export const getD3PlatformUrlOutOfChina = () => platform().folderOutOfChina;
export const replaceTextureURL = (text: string) => platform().rename(text);

export const isOutOfChina = () => cfg.language !== 'cn';
export const isSwitchEN = (name: string) => SWITCHED.includes(name);

/** The address of a prefab. */
export function combineD3Url(name: string): string {
  const folder = isSwitchEN(name) && isOutOfChina() ? getD3PlatformUrlOutOfChina() : getD3PlatformUrl();
  return `${folder}${name}.lh`;
}

/** The address of a scene. */
export const combineD3UrlLs = (name: string) => `${getD3PlatformUrl()}${name}.ls`;

export const getUIEffectFail = () => (isOutOfChina() ? 'UIEffect_fail3_English' : 'UIEffect_fail3_CN');
export const getUIEffectVictory = () =>
  isOutOfChina() ? 'UIEffect_Victory_XING3_English' : 'UIEffect_Victory_XING3_CN';
export const getUIEffectFinish = () =>
  isOutOfChina() ? 'UIEffect_finish_XING3_English' : 'UIEffect_finish_XING3_CN';

const KOREAN_MODELS: Partial<Record<string, string>> = {
  M_daianna_5: 'M_daianna@han_5',
  M_luoji2_4: 'M_luoji2@han_4',
  M_bashen_2: 'M_bashen@han_2',
};

const inLanguage = (model: string) => (cfg.language === 'ko' && KOREAN_MODELS[model]) || model;

/** The model of a god's row. */
export const getClothNameGod = (god: { q_modelOut: string }) => inLanguage(god.q_modelOut);
/** The model of a monster's row. */
export const getClothNameMonster = (monster: { q_featureid: string }) => inLanguage(monster.q_featureid);
