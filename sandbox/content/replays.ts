import { say } from './say';
import { texts } from './texts';

texts({
  recordMissing: say("The replay of this fight can't be loaded.", 'Не удалось загрузить запись этого боя.'),
  812: say('Loading the replay...', 'Загрузка записи...'),
});
