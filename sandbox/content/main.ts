import { say } from './say';
import { texts } from './texts';

// The main page: its buttons by function, and the texts around them.

texts({
  mainButtonDatas: [
    '132,Heroes,helmet.png',
    '102,Bag,bag.png',
    '101,Summon,crystal.png',
    '120,Shop,coins.png',
    '163,Guild,flag.png',
    '230,Tasks,scroll.png',
  ],
  centreButton: say('To the', 'Дальше:'),
  // Which functions stand where: 0 for those that are open only, then their numbers. What a building or a hub leads to
  // has no icon. There is room for four on the right, and for six on the left before that column scrolls.
  // On the right: hubs in the city, offers on the road.
  '800': '0|128,129,127,401',
  '801': '0|118,1170,206,601',
  // On the left: places and goals in the city, and on the road what comes to those who wait.
  '802': '0|149,148,5002,3009,3002,9001,9003,15001,1806,1807,1809,1812',
  '803': '0|107,2001,2004,2005,13005',
  '805': '0|',
  '806': '1294,3320,8010,1290,1298',
});
