import { texts } from './texts';

// The bag and the shop.

texts({
  BagNum: 'Items:',
  '103024': 'Sell many',
  '106102': 'Artifacts',
  '114001': 'Weapons',
  itemInfo: 'Item',
  sellItem: 'Sell',

  buyItem: 'Buy',
  okbuyItem: 'How many?',
  '372': 'Price',
  free: 'Free',
  // by how a shop is renewed: by the player, by itself, never
  '106303': ['Sold out', 'Sold out for today', 'Sold out'],
  '106304': ['Left:', 'Left today:', 'Left:'],
  '106305': 'You have {0}',
  '106306': 'From VIP {0} on',
  '106307': 'More comes in {0} levels!',
  '1104': 'As many as you like',
  refresh: 'Refresh ',
  freeRefresh: 'Refresh',
  '102097': 'Changed today:',
  '102098': 'New goods in',
  '102159': "Don't ask again",
  '215009': 'Get other goods for {0}{1}?',
  '215002': 'Clear the counters for {0}{1}?',
});
