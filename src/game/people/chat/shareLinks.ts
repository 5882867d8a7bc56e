/*
 * Turns game data into the link that a chat message carries as a card. `shareLink` looks up the
 * builder of the kind in `cards`, which sorts the data into numbers and strings, and gets the
 * plain content from `cardTextId`. Two texts may go along: the content, put into words here, and
 * `lang_args`, which carries just a text id. Nothing is sent from here; the caller gets the
 * finished parts, or null.
 */
import type { ChatLink, LangInfo } from "../../../../build/generated/messages"
import { Texts } from "../../../../build/generated/texts"
import { ChatLinkType } from "../../../config/contract/chat"
import { TimeUtil } from "../../../core/util/TimeUtil"
import type { EPvpShareType } from "./ChatDefine"

interface Fighter {
  id: number
  power: number
  job: number
  sex?: number
  name: string
}

/** The data from which each kind of card is built. */
export interface ShareData {
  [ChatLinkType.PvpShare]: { atk_role?: Fighter; def_role?: Fighter; win_id: number; vid: number }
  [ChatLinkType.FarmHelp]: { farmRoleId: number; landId: number; thiefRoleId: number; cropId: number; endTime: number }
  [ChatLinkType.MakeTeam]: { level: number; teamID: number }
  [ChatLinkType.GuildBossNotice]: object
  [ChatLinkType.SkillTab]: { tabName: string; skillListStr: string }
  [ChatLinkType.PetTab]: { tabName: string; petListStr: string }
  [ChatLinkType.CrossWarReport]: Record<(typeof reportFields)[number], number>
  [ChatLinkType.ParkingCall]: { pos: number; type: number; master_id: number; role_id: number; ceng: number }
  [ChatLinkType.ArtifactGemInfo]: { gemInfoStr: string }
  [ChatLinkType.MoleScoreshare]: { score_num: number; level_num: number }
  [ChatLinkType.SlaveHelp]: { targetId: number; slaveId: number; endTime: number }
  [ChatLinkType.DateApply]: { player_id: number; content: string }
  [ChatLinkType.MarryApply]: { player_id: number; content: string }
  [ChatLinkType.WeddingInvite]: { type: number; selfName: string; loverName: string; time: string }
  [ChatLinkType.DivoreApply]: object
}

/**
 * The order is part of the message: the values are sent without names, so a field is known by its
 * index alone. `serv_rank` is at 0, `job` at 4 and `self_monster` at 13. Inserting or moving a
 * name shifts the numbers after it.
 */
const reportFields = [
  ...(["serv_rank", "self_rank", "self_kill", "self_point", "job", "dressId", "gender", "weapon"] as const),
  ...(["ornaments", "face", "color", "mount", "shenqi", "self_monster"] as const),
] as const

/**
 * Kinds that are absent here, such as `PetTab`, get an empty content and rely on their
 * `localizedText`. `SlaveHelp` has both.
 */
const cardTexts: Readonly<Partial<Record<number, number>>> = {
  [ChatLinkType.ArtifactGemInfo]: Texts.MyGem,
  [ChatLinkType.MoleScoreshare]: Texts.BeatMyMoles,
  [ChatLinkType.SlaveHelp]: Texts.CaptiveCallsForHelp,
  [ChatLinkType.DateApply]: Texts.ADate,
  [ChatLinkType.MarryApply]: Texts.AProposal,
  [ChatLinkType.WeddingInvite]: Texts.YouAreInvitedToAWedding,
}

/** Returns the id of the text that is sent as the content of a card, or undefined if the content is empty. */
function cardTextId(type: ChatLinkType): Texts | undefined {
  // `DivoreApply` has no entry in the table because its text depends on both genders. A lover's
  // gender of 0 or undefined counts as different and gives `ShallWePart`.
  if (type !== ChatLinkType.DivoreApply) return cardTexts[type]
  const gender = ISN("MarryDialogDataCache").GetLoverGender()
  return gender && gender === ISN("RoleDataCache").GetGender() ? Texts.ShallWeGoSeparateWays : Texts.ShallWePart
}

/**
 * What a builder gives to `shareLink`. Lists that are left out are sent as empty arrays, so a
 * builder names just what its kind needs.
 */
interface CardContent {
  values?: number[]
  texts?: string[]
  /** The text that replaces the content, in the language of each reader. */
  localizedText?: Texts
}

/**
 * The mapped type demands a builder for each member of `ChatLinkType`, so a new kind does not
 * compile until it has one. The order within `values` and `texts` is the order in the message.
 */
const cards: { [K in ChatLinkType]: (data: ShareData[K], shareType: EPvpShareType) => CardContent | null } = {
  [ChatLinkType.PvpShare]({ atk_role, def_role, win_id, vid }, shareType) {
    // Fighters that the server left out are empty records.
    if (!atk_role?.id || !def_role?.id) return null
    const roleId = ISN("RoleDataCache").GetRoleId()
    // The player's own side comes first. If player 7 defends against 3 and wins, `own` is the
    // defender and the result is 1. If player 9 shares the same fight, `own` is the attacker 3 and
    // the result is 2.
    const [own, other] = def_role.id === roleId ? [def_role, atk_role] : [atk_role, def_role]
    // The player may share a fight of others.
    const result = win_id === own.id ? 1 : 2
    return {
      values: [vid, result, own.power, other.power, own.job, other.job, shareType, own.sex ?? 0, other.sex ?? 0],
      texts: [own.name, other.name],
      localizedText: Texts.LookAtThisFight,
    }
  },
  [ChatLinkType.FarmHelp]: ({ farmRoleId, landId, thiefRoleId, cropId, endTime }) => ({
    values: [farmRoleId, landId, thiefRoleId, cropId, endTime],
    localizedText: Texts.HelpMeAgainstAThief,
  }),
  [ChatLinkType.MakeTeam]: ({ level, teamID }) => ({ values: [level, teamID], localizedText: Texts.JoinMyTeam }),
  [ChatLinkType.GuildBossNotice]: () => ({ localizedText: Texts.HuntInvitation }),
  [ChatLinkType.SkillTab]: ({ tabName, skillListStr }) => ({
    texts: [tabName, skillListStr],
    localizedText: Texts.LookAtMySkills,
  }),
  [ChatLinkType.PetTab]: ({ tabName, petListStr }) => ({ texts: [tabName, petListStr], localizedText: Texts.MyPets }),
  [ChatLinkType.CrossWarReport]: data => ({
    values: reportFields.map(field => data[field]),
    localizedText: Texts.MyPartInTheWarOfTheRealms,
  }),
  [ChatLinkType.ParkingCall]: ({ pos, type, master_id, role_id, ceng }) => ({
    values: [pos, type, master_id, role_id, ceng],
    localizedText: Texts.HelpMeAtTheStables,
  }),
  [ChatLinkType.ArtifactGemInfo]: ({ gemInfoStr }) => ({ texts: [gemInfoStr] }),
  [ChatLinkType.MoleScoreshare]: ({ score_num, level_num }) => ({ values: [score_num, level_num] }),
  // The server time at the moment of sharing goes in third place, before `endTime`, so the link
  // holds both the start and the end of the remaining time.
  [ChatLinkType.SlaveHelp]: ({ targetId, slaveId, endTime }) => ({
    values: [targetId, slaveId, TimeUtil.serverTime, endTime],
    localizedText: Texts.CaptiveCallsForHelp,
  }),
  [ChatLinkType.DateApply]: ({ player_id, content }) => ({ values: [player_id], texts: [content] }),
  [ChatLinkType.MarryApply]: ({ player_id, content }) => ({ values: [player_id], texts: [content] }),
  // `args_list` holds only numbers: the names are sent in `string_list`, and `toChatMessage` moves them back.
  [ChatLinkType.WeddingInvite]: ({ type, selfName, loverName, time }) => ({
    values: [type],
    texts: [time, selfName, loverName],
  }),
  // An empty record, not null: `shareLink` still builds a link, with two empty lists, and the
  // wording comes from `cardTextId`.
  [ChatLinkType.DivoreApply]: () => ({}),
}

/** Builds the link of a card. Returns null for an unknown kind, and for a fight without both fighters. */
export function shareLink<K extends ChatLinkType>(
  type: K,
  data: ShareData[K],
  shareType: EPvpShareType,
): { content: string; link: ChatLink; lang_args?: LangInfo } | null {
  // The optional call covers a number that is no known kind at run time. It yields undefined,
  // which the next check treats like a builder's null.
  const card = cards[type]?.(data, shareType)
  if (!card) return null
  const { values = [], texts = [], localizedText } = card
  const text = cardTextId(type)
  // For `SkillTab` the content is "" and `lang_args` holds the id of `LookAtMySkills`. For
  // `DateApply` it is the reverse: the content is filled and `lang_args` is undefined.
  return {
    content: text ? GetLanguage(text) : "",
    link: { pos: 1, type, args_list: values, string_list: texts },
    lang_args: localizedText ? { id: localizedText, arg_list: [] } : undefined,
  }
}
