import { artFolder } from '../../core/artVersion';
import { GameConfig } from '../../core/gameConfig';
import { cfg } from '../../framework/cfg';

/** What the names of textures turn into, by the texture format. Plain pictures keep theirs. */
const RENAMED: Readonly<Record<string, (text: string) => string>> = {
  etc1: text => text.replaceAll('.jpg', '.ktx'),
  pvrtc: text => text.replaceAll('.jpg', '.pvr').replaceAll('.png', '.pvr'),
  astc: text => text.replaceAll('.jpg', '.ktx').replaceAll('.png', '.ktx'),
};

/** Effects with writing in them: each is drawn once more for other languages, under the same name. */
const SWITCHED = ['UIEffect_qiandilaixi', 'UIEffect_shendenjianglin', 'UIEffect_zhangdoukaishi'];

export const getD3PlatformUrl = () => `res/${artFolder()}/`;
export const getD3PlatformUrlOutOfChina = () => `res/${artFolder()}_en/`;
export const replaceTextureURL = (text: string) => RENAMED[GameConfig.D3Platform]?.(text) ?? text;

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
