import { q_artres_preload } from '../../src/data/config/resLoadProtoMgr';
import { rows } from './content';
import { loginTexts } from './texts';

// What the login screen shows, and what it loads on the way into the game.

loginTexts({
  sure: 'OK',
  cancel: 'Cancel',
  '42': 'Please accept the terms of play first.',
  '43': 'Terms of play',
  '54': 'Repair',
  '55': 'Repair the game',
  '56': 'All files will be loaded again. Go on?',
  '71': 'The gods are putting on their shoes ...',
  '72': 'Entering the world',
  '110': 'Unrolling the maps',
  '115': 'Change server',
  '116': 'Terms of play',
  '117': 'Start',
  '117Google': 'Start',
  '201': 'Notice',
  '202': 'Agree',
  '203': 'Disagree',
  '350': 'opening',
  '351': 'News',
  '410': ['Register', 'about:blank'],
  '465': 'To the login',
  '466': 'Try again',
  '468': 'Cancel',
  '469': 'OK',
  '533': 'This server is closed.',
  '534': 'This server is being looked after. Please come back later.',
  '535': 'This server is full. Please choose another one.',
  '536': 'This server opens at {0}.',
  '537': ['Closed', 'Resting', 'Quiet', 'Open', 'Full', 'New', 'Not open yet', 'Resting'],
  '541': 'This server is being looked after.',
  myServers: 'My worlds',
  '2302': 'Play a little, rest a little: even gods need sleep.',
  '2303': 'Account',
  funcopen_5: 'Until then, have a cup of tea.',
  LoginAfter: 'Looking for your servers ...',
  LoginAgreement: 'I accept the [url=tessanlicense]terms of play[/url].',
  NewLoginAgreement: 'By playing you accept the [url=tessanlicense]terms of play[/url].',
  ReLink_1: 'The connection is lost. Try again?',
  ReLink_2: 'Connecting again ...',
  ReLink_4: 'The servers do not answer. Try again?',
  ReLink_5: 'The server is closing. See you soon!',
  NetCrash: 'This could not be loaded. Please check your connection.',
  promptTips: 'Prompt {0}',
  funcNotOpen: 'This is not open yet.',
});

loginTexts({
  gotodo: 'Go',
  '107711': 'Guests have played enough for today. Log in to go on.',
  '107712': 'This game is for people from 12 years on.\nPlay with friends, and take a break now and then.',
  '107713': 'Who may play',
  '107714': 'That was a lot of play for a holiday. See you tomorrow!',
  '107715': 'That was enough play for today. See you tomorrow!',
  opensIn: ['The gates open in', 'days', 'hours', 'minutes', 'seconds'],
  '107718': 'News',
  '107719': 'Help',
  '5717': 'This code has been used already.',
  '5718': 'This code is too old.',
  '5719': 'There is no such code.',
  '5720': 'This code belongs to somebody else.',
  '5721': 'This code is not valid here.',
});

const PACKAGE = 0;
const BEFORE_THE_GAME = 0;
const DURING_THE_GAME = 1;

const early = ['CommonCom', 'D3', 'PageMain', 'PageMainCity', 'Z_effec_pkg', 'PageJiTan2'];
const late = ['PageGod', 'PageShop'];

rows(
  q_artres_preload,
  [...early, ...late].map((name, i) => ({
    q_id: i + 1,
    q_file_type: PACKAGE,
    q_load_type: i < early.length ? BEFORE_THE_GAME : DURING_THE_GAME,
    q_resaddr: name,
  })),
);
