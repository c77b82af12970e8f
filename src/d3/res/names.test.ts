/*
 * Checks how names of resources become addresses for a platform and a language, and how the short
 * folder codes in file lists are written out. The platform and language are set in cfg before each
 * lookup.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { ManageInfo } from '../../core/manageInfo';
import { ResourceMgr } from '../../core/resourceMgr';
import { cfg } from '../../framework/cfg';
import { D3Const } from '../core/d3Const';
import { combineD3Url, combineD3UrlLs } from './resourceNames';

// cfg is shared, so a platform left behind would change the "res/d/" that the scene test expects.
afterEach(() => {
  delete cfg.d3PlatForm;
  delete cfg.language;
});

test.each([
  ['etc1', 'en', 'UIEffect_zhangdoukaishi', 'res/da_en/UIEffect_zhangdoukaishi.lh'],
  ['etc1', 'cn', 'UIEffect_zhangdoukaishi', 'res/da/UIEffect_zhangdoukaishi.lh'],
  ['etc1', 'en', 'SceneEffect_Die3', 'res/da/SceneEffect_Die3.lh'],
  ['web', 'en', 'UIEffect_qiandilaixi', 'res/d_en/UIEffect_qiandilaixi.lh'],
])('on %s in %s, %s lies at %s', (platform, language, name, address) => {
  cfg.d3PlatForm = platform;
  cfg.language = language;
  expect(combineD3Url(name)).toBe(address);
});

// The Korean mark goes before the variant number: "M_luoji2_4" becomes "M_luoji2@han_4".
test('scenes have no folder for other languages, and a few models have a Korean form', () => {
  cfg.language = 'ko';
  expect(combineD3UrlLs('0404A')).toBe('res/d/0404A.ls');
  expect(D3Const.getClothNameGod({ q_modelOut: 'M_luoji2_4' })).toBe('M_luoji2@han_4');
  expect(D3Const.getClothNameMonster({ q_featureid: 'M_nezha_5' })).toBe('M_nezha_5');
});

// The doubled ";" must survive, and etc1 turns .jpg into .ktx but leaves .png alone, while pvrtc
// turns both into .pvr.
test.each([
  [
    'pvrtc',
    '#3a/b.png;;#1m/t.jpg',
    'Textures/a/b.pvr;;res/di/Assets/ResFromUnity/modelTS/m/t.pvr',
    'res/di/Assets/',
  ],
  [
    'etc1',
    '#2x.lmat;#3y.png;#3z.jpg',
    'Materials/x.lmat;res/da/Assets/Textures/y.png;res/da/Assets/Textures/z.ktx',
    'res/da/Assets/',
  ],
])('the files of a resource on %s', (platform, list, files, folder) => {
  cfg.d3PlatForm = platform;
  vi.spyOn(ResourceMgr.Instance, 'getResByUrl').mockReturnValue(new ManageInfo({ glow: list }));
  expect(D3Const.getDisposeResOther('glow')).toBe(folder + files);
  // Every object inherits toString, so only a table's own keys may count as names.
  expect(D3Const.getDisposeResOther('toString')).toBeNull();
});
