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
  centreFight: say('Fight', 'В бой'),
  // Which functions stand where: 0 for those that are open only, then their numbers.
  '800': '0|128,129,127,401,9001,9003',
  '801': '0|128',
  '802':
    '0|118,107,1147,5002,148,149,3009,2001,2004,2005,601,1294,1170,206,3002,13005,15001,1806,1807,1809,1812',
  '803': '0|107,148,149',
  '805': '0|',
  '806': '128,3320,8010,1291,1292,1293',
});
