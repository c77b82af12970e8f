import { say } from './say';
import { texts } from './texts';

// The bag and the shop.

texts({
  BagNum: say('Items:', 'Вещи:'),
  '103024': say('Sell many', 'Продать много'),
  '106102': say('Artifacts', 'Артефакты'),
  '114001': say('Arms', 'Оружие'),
  itemInfo: say('Item', 'Вещь'),
  sellItem: say('Sell', 'Продать'),

  buyItem: say('Buy', 'Купить'),
  okbuyItem: say('How many?', 'Сколько?'),
  '372': say('Price', 'Цена'),
  free: say('Free', 'Бесплатно'),
  // by how a shop is renewed: by the player, by itself, never
  '106303': [
    say('Sold out', 'Распродано'),
    say('Sold out for today', 'На сегодня всё'),
    say('Sold out', 'Распродано'),
  ],
  '106304': [say('Left:', 'Осталось:'), say('Left today:', 'Осталось сегодня:'), say('Left:', 'Осталось:')],
  '106305': say('You have {0}', 'У вас {0}'),
  '106306': say('From VIP {0} on', 'С VIP {0}'),
  '106307': say('More comes in {0} levels!', 'Новое через {0} ур.!'),
  '1104': say('As many as you like', 'Сколько угодно'),
  refresh: say('Refresh ', 'Обновить '),
  freeRefresh: say('Refresh', 'Обновить'),
  '102097': say('Paid refreshes today:', 'Платных обновлений:'),
  '102098': say('Restocked in', 'Новый завоз через'),
  '102159': say("Don't ask again", 'Больше не спрашивать'),
  '215009': say('Get other goods for {0}{1}?', 'Обновить товары за {0}{1}?'),
  '215002': say('Clear the counters for {0}{1}?', 'Сбросить счётчики за {0}{1}?'),
});
