/*
 * Evaluating this module enters page numbers into the registry, paired with loaders instead of
 * classes, so container code is fetched when a page is first needed. No entry passes frame rules,
 * so `rulesOfPage` gives an empty object for them. A number may be registered once: a second entry
 * throws and stops the evaluation.
 */
import { PageUIType } from '../pageUIType';
import { registerPage } from '../registry';

/**
 * The loaders share one dynamic import, so after one page has brought the module in, the others
 * take it from the module cache.
 */
const containers = () => import('./pageContainers');

// The pages whose tabs are screens of features.

registerPage(PageUIType.bag, () => containers().then(m => m.Page_BagCmd));
registerPage(PageUIType.shop, () => containers().then(m => m.Page_ShopCmd));
registerPage(PageUIType.gods, () => containers().then(m => m.Page_GodCmd));
registerPage(PageUIType.godInfo, () => containers().then(m => m.Page_GodInfoCmd));
registerPage(PageUIType.vip, () => containers().then(m => m.Page_VipCmd));
registerPage(PageUIType.society, () => containers().then(m => m.Page_SocityCmd));
registerPage(PageUIType.settings, () => containers().then(m => m.Page_SetCmd));
// The same class as `vip`, yet loaded and kept under its own number.
registerPage(PageUIType.recharge, () => containers().then(m => m.Page_VipCmd));
registerPage(PageUIType.rank, () => containers().then(m => m.Page_Rank));
registerPage(PageUIType.guild, () => containers().then(m => m.Page_GuildCmd));
registerPage(PageUIType.dailyCopy, () => containers().then(m => m.Page_DailyCopyCmd));
registerPage(PageUIType.worldBoss, () => containers().then(m => m.Page_BossCopy));
registerPage(PageUIType.welfare, () => containers().then(m => m.Page_onlineBenefit));
registerPage(PageUIType.airship, () => containers().then(m => m.Page_AirShip));
registerPage(PageUIType.abyss, () => containers().then(m => m.Page_Abyss));
registerPage(PageUIType.arenaHall, () => containers().then(m => m.Page_ArenaCmd));
registerPage(PageUIType.elementStar, () => containers().then(m => m.Page_ElementStar));
registerPage(PageUIType.soulStatue, () => containers().then(m => m.Page_GatherSoulGodStatue));
registerPage(PageUIType.pantheon, () => containers().then(m => m.Page_Pantheon));
