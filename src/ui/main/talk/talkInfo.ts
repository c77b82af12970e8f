import { q_advstory } from '../../../data/config/guideTables';
import { ModeTextProtoManager } from '../../../data/config/modeTextProtoManager';
import { Dictionary } from '../../../framework/dictionary';
import { GuideProto } from '../guide/guideProto';

/** One line of a talk. */
export class TalkInfo {
  talkID = -1;
  /** What is not above 0 ends the talk. */
  nextID = 0;
  groupID = 0;
  /** "{0}" stands for the player's name, here and in the text. */
  name = '';
  desc = '';
  /** 0 on the left, 1 on the right. */
  pos = 0;
  /** 0 when the player speaks himself. */
  isHero = 0;
  icon = '';

  getTalkByCommon(
    talkID: number,
    nextID: number,
    groupID: number,
    pos: number,
    isHero: number,
    icon: string,
    name: string,
    desc: string,
  ): this {
    return Object.assign(this, { talkID, nextID, groupID, pos, isHero, icon, name, desc });
  }

  /** A line of the tutorial's table. */
  getTalkByGuide(id: number): this {
    const row = GuideProto.Instance.getTalk(id);
    if (!row) return this;
    const { q_id, q_nextId, q_group_id, q_talk_pos, q_is_hero, q_icon, q_name, q_desc } = row;
    return this.getTalkByCommon(q_id, q_nextId, q_group_id, q_talk_pos, q_is_hero, q_icon, q_name, q_desc);
  }

  /** A line of the adventures' table. */
  getTalkByAdv(id: number): this {
    const row = q_advstory.find(id);
    if (!row) return this;
    const { q_id, q_nextId, q_group, q_talk_pos, q_is_hero, q_iconid, q_textID } = row;
    const text = ModeTextProtoManager.Instance.getAdvStorysDesc(q_textID);
    return this.getTalkByCommon(
      q_id,
      q_nextId,
      q_group,
      q_talk_pos,
      q_is_hero,
      q_iconid,
      text?.q_name ?? '',
      text?.q_talk ?? '',
    );
  }
}

/** A talk that somebody wants: its lines, and who hears of it. */
export class TalkParam {
  /** The first line. */
  talkId = 0;
  talks = new Dictionary<number, TalkInfo>();
  /** Hears of each line just before it is shown. */
  singleTalkCb: ((id: number) => void) | null | undefined;
  completeTalkCb: (() => void) | null | undefined;

  getGuideTalkParam(talkId: number, completeTalkCb?: (() => void) | null): this {
    return Object.assign(this, {
      talkId,
      completeTalkCb,
      singleTalkCb: null,
      talks: chain(talkId, id => new TalkInfo().getTalkByGuide(id)),
    });
  }

  getAdvTalkParam(
    talkId: number,
    singleTalkCb?: ((id: number) => void) | null,
    completeTalkCb?: (() => void) | null,
  ): this {
    return Object.assign(this, {
      talkId,
      singleTalkCb,
      completeTalkCb,
      talks: chain(talkId, id => new TalkInfo().getTalkByAdv(id)),
    });
  }
}

/** A line and all that follow it. One that comes a second time ends them. */
function chain(first: number, read: (id: number) => TalkInfo): Dictionary<number, TalkInfo> {
  const talks = new Dictionary<number, TalkInfo>();
  for (let id = first; id > 0; ) {
    const line = read(id);
    talks.set(id, line);
    if (talks.containsKey(line.nextID)) line.nextID = 0;
    id = line.nextID;
  }
  return talks;
}
