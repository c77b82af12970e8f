/*
 * Checks that the first text of a boss's skill carries no hint about a breakthrough.
 */
import { expect, test } from 'vitest';
import { given } from '../../../../test/given';
import { givenPlayer } from '../../../../test/givenPlayer';
import { q_god, q_god_break } from '../../../data/config/godTables';
import { q_lang } from '../../../data/config/langProtoMgr';
import { q_skill } from '../../../data/config/skillTables';
import { SkillInfoPanelStruct } from '../../../data/gods/skillInfoPanelStruct';
import { skillTexts } from './skillTexts';

test('a boss needs no breakthrough for his skills', () => {
  givenPlayer();
  // Skill 11 stands second in the hero's list, and the one breakthrough row names 2. Text 106416
  // is the hint for inactive skills, so its word would turn up if the boss's skill counted as one.
  given(q_god, [{ q_id: 5, q_skillId: '10;11' }]);
  given(q_god_break, [{ q_id: 1, q_skillunlock: '2' }]);
  given(q_skill, [{ q_id: 11 }]);
  given(q_lang, [{ q_id: '106416', q_text: 'breakthrough' }]);
  const skill = SkillInfoPanelStruct.creatFromGuildBossInfo(11, 1, 5);
  expect(skillTexts(q_skill.get(11)!, skill).levels[0]).not.toContain('breakthrough');
});
