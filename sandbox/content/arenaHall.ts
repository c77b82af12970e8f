import { say } from './say';
import { texts } from './texts';

// The two halls from which the arenas are entered.

texts({
  '109001': [
    say('The season ends in', 'До конца сезона'),
    say('Grade', 'Ранг'),
    say('My troop', 'Мой отряд'),
    say('Between seasons', 'Межсезонье'),
  ],
  '109012': say('Servers are being matched', 'Идёт подбор серверов'),
  '109013': say('Begins in ', 'Начало через '),
  '109014': say('No season just now', 'Сезон не идёт'),
});
