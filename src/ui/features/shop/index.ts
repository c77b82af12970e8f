import { services } from '../../../framework/services';
import { DialogWindowType as Type } from '../../framework/dialogTypes';
import { registerDialog, registerTabPage } from '../../framework/registry';
import { FuncKey2ShopType } from './shopUtils';

services.shopOfFunction = id => FuncKey2ShopType(id, -1);

registerTabPage('Shop', () => import('./shop').then(m => m.Shop));
registerDialog(Type.FreshPage, () => import('./freshPage').then(m => m.FreshPage));
registerDialog(Type.ShopBuyChoose, () => import('./shopBuyChoose').then(m => m.ShopBuyChoose));
