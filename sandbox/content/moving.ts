import { loginTexts } from './texts';

// Making a role, and taking one along to another game.

loginTexts({
  '2201': 'Welcome to Greenland! What shall we call you?',
  '2202': 'Your name',
  '2204': 'You are',
  '2205': 'Here I come!',
  '57': 'Move house',
  '5702': '1. Copy the code below.',
  '5703': '2. Open the other game and enter it there.',
  '5704': '3. Your hero moves in with all that belongs to you.',
  '5706': 'To the other game',
  '5707': 'Your code',
  '5708': 'Take your hero along',
  '5709': '[url=about:blank]How does that work?[/url]',
  '5710': 'Enter your code.',
  '5711': 'From the server {0}',
  '5712': 'You have a hero here already. Which one shall stay?',
  '5713': 'Choose your hero',
  '5714': 'The other one will be gone for good.',
  '5715': 'The other game does not open. Is it installed?',
  '5722': 'Enter the code that the other game has given you.',
  '5723': 'This hero has moved to the other game. Go there?',
  '107716': 'No new heroes can be made on this server.',
});
