/*
 * Keeps the hero's record and holds the client in step with it. Entering sends a full state and
 * notes it per session in `sent`; after that, `update` derives the level from experience,
 * recomputes attributes, power and open functions, and sends what differs from the noted state.
 * Request handlers validate, charge where needed and write to the saved record. The attribute
 * helpers at the end supply both the hero's own strength and the comparison with another player.
 */
import type { Messages, PlayerInfoList, SystemAttr } from "../../build/generated/messages"
import { Texts } from "../../build/generated/texts"
import { growth } from "../../content/curve"
import { ConfigGlobal } from "../../src/config/ConfigGlobal"
import { AttribDefine, AttributeBonus } from "../../src/config/contract/attributes"
import { AttributeList, BATTLE_MODULE, PlayerAttr } from "../../src/config/contract/character"
import { Gender } from "../../src/config/contract/gender"
import { ItemIdDefine } from "../../src/config/contract/goods"
import { RankList } from "../../src/config/contract/ranks"
import { pickOne } from "../chance"
import { publicInfoOf } from "../character"
import { type GoodsPair, pay } from "../economy"
import { feature } from "../Feature"
import { lookOf, withoutMarks } from "../heroName"
import { isPicture } from "../http/pictures"
import type { Player } from "../Player"
import { pairsOf, sumOf } from "../pairs"
import { Refusal, refuse, refuseWith } from "../refuse"
import type { Session } from "../Session"
import { strengthsOf, totalsOf } from "../strength"
import type { World } from "../World"

declare module "../Feature" {
  interface PlayerData {
    role: {
      job: number
      /**
       * Number of job changes so far; `botData` counts one per step.
       */
      jobTimes: number
      /** The job whose look the hero wears. */
      style: number
      /** 0 until chosen. */
      gender: number
      /**
       * Counts real name changes. While it is 0, the next change is free.
       */
      renames: number
      headUrl: string
      /**
       * Key of a row in `Mbti`, or 0 for none.
       */
      mbti: number
      flag: number
      /** Functions that are open regardless of the level. */
      opened: number[]
    }
  }
}

/** The state that a client has received. Only differences to it are sent. */
interface SentState {
  /**
   * Numbers and texts share this map, so a key must not be used for both.
   */
  info: Map<number, number | string>
  functions: Set<number>
  battle: Map<number, number>
  /** The attributes of single pets and skills, as JSON. */
  objects: string
  /**
   * The combat power last sent; 0 before the first update.
   */
  power: number
}

/**
 * Keyed by session, not by player, so a new connection starts without a record, and an old record
 * can be collected together with its session.
 */
const sent = new WeakMap<Session, SentState>()

/** The row of `Attr_source` for the attributes of job and level. */
const LEVEL_SOURCE = 1
/** Attack, health and defence, which grow with the level. */
const growing = [AttribDefine.att, AttribDefine.hp, AttribDefine.def]
/** Lower keys of the record are currencies. */
const FIRST_VALUE = 1001
const [, LONGEST_NAME] = ConfigGlobal.name_limit
/** Percentage bonuses and the attributes under which their sources are listed. */
const SHOWN_AS = [
  [AttributeBonus.Attack, 2001],
  [AttributeBonus.Health, 2003],
  [AttributeBonus.Defence, 2005],
  [AttributeBonus.AttackSpeed, 2007],
] as const

/** The hero's record, level, attributes, combat power and open functions, and the player's profile settings. */
export default feature({
  name: "role",

  fresh() {
    const job = ConfigGlobal.initial_job
    return { job, jobTimes: 0, style: job, gender: 0, renames: 0, headUrl: "", mbti: 0, flag: 0, opened: [] }
  },

  botData(member, draw) {
    const { Jobs, Mbti, Nation_flag } = member.world.tables
    // Climbs one job per reached level threshold, picking at random among the successors. It ends
    // at the first threshold above the bot's level or at a job without successors, so a bot past
    // two thresholds usually has `jobTimes` 2.
    let job = ConfigGlobal.initial_job
    let jobTimes = 0
    for (const needed of ConfigGlobal.transfer_job_level) {
      const next = Jobs.getDataByKey(job)?.job_change ?? []
      if (!next.length || member.saved.level < needed) break
      job = pickOne(next, draw)
      jobTimes++
    }
    const mbti = pickOne(Mbti.rows, draw).id
    const flag = pickOne(Nation_flag.rows, draw).id
    const headUrl = `heads/${member.saved.name}`
    return { job, jobTimes, style: job, gender: member.gender, renames: 0, headUrl, mbti, flag, opened: [] }
  },

  strength(player) {
    return {
      source: LEVEL_SOURCE,
      attributes: baseAttributesOf(player.world, player.data("role").job, player.saved.level),
    }
  },

  scores: { [RankList.Level]: player => player.saved.level, [RankList.Power]: player => player.power },

  onEnter(player) {
    // Has to exist before `update` runs, which returns early without it. Info and functions are
    // noted here because `sendInfo` sends them in full; power starts at 0, so any other value goes
    // out with the first update.
    sent.set(player.session!, {
      info: valuesOf(publicInfoOf(player)),
      functions: new Set(functionsOf(player)),
      battle: new Map(),
      objects: "[]",
      power: 0,
    })
    sendInfo(player)
    const { battle, objects } = totalsOf(player)
    player.send("role.role_total_sp_info_s2c", {
      type: AttributeList.Battle,
      list: pairsOf(battle),
      attr_obj: objects,
    })
    // Notes the attributes just sent, so that `update` doesn't repeat them.
    sent.get(player.session!)!.battle = battle
    update(player)
  },

  afterChanges: update,

  requests: {
    "role.role_info_c2s": sendInfo,

    "role.role_info_change_c2s"(player, { type_list }) {
      // Answers with current values for the requested keys and leaves the noted state alone.
      const { kv, ks } = publicInfoOf(player)
      const isAsked = ({ k }: { k: number }) => type_list.includes(k)
      player.send("role.role_info_change_s2c", { change_list: { kv: kv.filter(isAsked), ks: ks.filter(isAsked) } })
    },

    "role.role_total_sp_info_c2s"(player, { type }) {
      // The client can ask for the shown list only; battle attributes are sent on entering and by
      // `update`.
      if (type !== AttributeList.Shown) refuse(player, Refusal.Invalid)
      else player.send("role.role_total_sp_info_s2c", { type, list: pairsOf(totalsOf(player).shown), attr_obj: [] })
    },

    "role.role_sp_cmp_c2s"(player, { target_id }) {
      const target = player.world.people.find(target_id)
      if (!target) {
        refuse(player, Refusal.Invalid)
        return
      }
      player.send("role.role_sp_cmp_s2c", {
        my_attr: pairsOf(withShares(totalsOf(player).shown)),
        target_attr: pairsOf(withShares(totalsOf(target).shown)),
        my_system_sp: sourcesOf(player),
        target_system_sp: sourcesOf(target),
      })
    },

    "role.role_rename_c2s"(player, { name: wanted }) {
      // Marks are removed first, so the length and uniqueness checks see exactly the name that
      // will be saved.
      const name = withoutMarks(wanted)
      if (!lookOf(name) || name.length > LONGEST_NAME) {
        refuseWith(player, Texts.NameLength)
        return
      }
      // A different result means that the wanted name belongs to somebody else.
      if (player.world.people.freeName(player, name) !== name) {
        refuse(player, Refusal.NameTaken)
        return
      }
      const role = player.data("role")
      const isOther = name !== player.saved.name
      // Payment comes last in the condition, so it is tried only for a different name after the
      // first change. Sending the current name again costs nothing and isn't counted.
      if (isOther && role.renames && !pay(player, [ConfigGlobal.change_name_cost])) {
        refuse(player, Refusal.NotEnough)
        return
      }
      player.saved.name = name
      if (isOther) role.renames++
      player.send("role.role_rename_s2c", { code: 0, name })
    },

    "role.role_change_gender_c2s"(player, { gender }) {
      if (gender !== Gender.Male && gender !== Gender.Female) {
        refuse(player, Refusal.Invalid)
        return
      }
      const role = player.data("role")
      // The first choice and a repeat of the current gender are free. With gender 1 saved, for
      // example, asking for 1 skips `pay`.
      if (role.gender && gender !== role.gender && !pay(player, [ConfigGlobal.change_gender_cost])) {
        refuse(player, Refusal.NotEnough)
        return
      }
      role.gender = gender
      player.send("role.role_change_gender_s2c", { code: 0, gender })
    },

    "role.role_change_mbti_c2s"(player, { mbti }) {
      // 0 clears the setting, so it is accepted without a table row.
      if (!mbti || player.world.tables.Mbti.getDataByKey(mbti)) player.data("role").mbti = mbti
      else refuse(player, Refusal.Invalid)
    },

    "role.role_change_req_c2s": changeProfile,
  },
})

function sendInfo(player: Player): void {
  const info = publicInfoOf(player)
  const currencies = Object.entries(player.saved.goods).filter(([gtid]) => +gtid < FIRST_VALUE)
  // Currencies are added for this message alone; the comparison in `update` uses the info without
  // this addition. The record's keys are text, hence the conversion to numbers.
  info.kv.push(...currencies.map(([gtid, num]) => ({ k: +gtid, v: num })))
  player.send("role.role_info_s2c", { role_info: { info_list: info, function_list: functionsOf(player) } })
}

/** Updates the level from the experience, and sends everything that has changed since the last update. */
function update(player: Player): void {
  const { saved, session, world } = player
  const levels = world.tables.Level.rows
  const experience = saved.goods[ItemIdDefine.Experience] ?? 0
  // The rows must ascend by `expend`. If levels 1 to 3 needed 0, 100 and 300, an experience of 250
  // would give level 2. The maximum keeps a level once reached, even when the experience is lower
  // than it requires.
  saved.level = Math.max(saved.level, levels.findLast(({ expend }) => expend <= experience)?.level ?? 1)
  const known = session && sent.get(session)
  // The level is set above this check, so it also rises for a player without a session. Everything
  // below needs the record made by `onEnter`.
  if (!known) return

  // Computed after the level, because the base attributes depend on it. The power is passed on to
  // the info, so both messages state the same number.
  const { battle, objects, power } = totalsOf(player)
  const info = publicInfoOf(player, power)
  const kv = info.kv.filter(({ k, v }) => known.info.get(k) !== v)
  const ks = info.ks.filter(({ k, s }) => known.info.get(k) !== s)
  if (kv.length + ks.length) player.send("role.role_info_change_s2c", { change_list: { kv, ks } })
  // Replaced as a whole after the comparison; doing this earlier would hide every change.
  known.info = valuesOf(info)

  const func_list = functionsOf(player).filter(id => !known.functions.has(id))
  if (func_list.length) player.send("role.role_open_function_s2c", { func_list })
  // Ids are only added, so a function is announced at most once per session.
  for (const id of func_list) known.functions.add(id)

  const list = pairsOf(battle).filter(({ k, v }) => known.battle.get(k) !== v)
  // Nested data has no cheap equality test, so its JSON is compared. A change here sends the
  // message even if `list` is empty.
  const objectsNow = JSON.stringify(objects)
  if (list.length || objectsNow !== known.objects)
    player.send("role.role_total_sp_update_s2c", { list, attr_obj: objects })
  known.battle = battle
  known.objects = objectsNow

  if (power !== known.power) player.send("role.role_power_info_s2c", { power_info: [{ type: 0, power }] })
  known.power = power
}

/** Returns the ids of the open functions. */
export function functionsOf(player: Player): number[] {
  // An id that is both reached by level and in `opened` appears twice in the result.
  const reached = player.world.tables.NewFuncOpen.rows.filter(({ level }) => level <= player.saved.level)
  return [...reached.map(({ id }) => id), ...player.data("role").opened]
}

function valuesOf({ kv, ks }: PlayerInfoList): Map<number, number | string> {
  // Texts are entered after numbers and would replace a number under the same key.
  return new Map<number, number | string>([
    ...kv.map(({ k, v }) => [k, v] as const),
    ...ks.map(({ k, s }) => [k, s] as const),
  ])
}

/** Returns the attributes by source. Several features can share a source. */
function sourcesOf(player: Player): SystemAttr[] {
  const bySource = new Map<number, (readonly number[])[]>()
  // Joins the lists of features with the same source; they are added up by attribute below. Two
  // features giving 10 and 5 of one attribute show a single 15, and sums of 0 are left out.
  for (const { source, attributes } of strengthsOf(player))
    bySource.set(source, [...(bySource.get(source) ?? []), ...attributes])
  return [...bySource].map(([type, attributes]) => ({
    type,
    attr_list: pairsOf(withShares(sumOf(attributes))).filter(({ v }) => v),
  }))
}

/** Adds the attributes under which the sources of percentage bonuses are listed. */
function withShares(amounts: ReadonlyMap<number, number>): Map<number, number> {
  // Works on a copy, so the caller's totals stay as they are. The bonus keeps its own entry too:
  // an attack bonus of 500 is also listed as 500 under 2001.
  const all = new Map(amounts)
  for (const [share, shownAs] of SHOWN_AS) if (amounts.has(share)) all.set(shownAs, amounts.get(share)!)
  return all
}

function changeProfile(player: Player, { info }: Messages["role.role_change_req_c2s"]): void {
  const url = info?.ks.find(({ k }) => k === PlayerAttr.ROLE_ATTR_HEAD_URL)?.s
  const flag = info?.kv.find(({ k }) => k === PlayerAttr.ROLE_ATTR_FLAG)?.v
  const role = player.data("role")
  // An empty text removes the picture. A text that `isPicture` rejects leaves the old one in
  // place, and the flag is still handled.
  if (url !== undefined && (!url || isPicture(url))) role.headUrl = url
  // A message without a flag is valid, so it ends here without a refusal.
  if (flag === undefined) return
  if (player.world.tables.Nation_flag.getDataByKey(flag)) role.flag = flag
  else refuse(player, Refusal.Invalid)
}

/** Returns the battle attributes of a job at a level, without any bonuses. */
export function baseAttributesOf({ tables }: World, job: number, level: number): GoodsPair[] {
  const { Attribute, Jobs, Unit } = tables
  // An unknown job or model yields an empty row, so the values then come from `initial_attr`.
  const unit: object = Unit.getDataByKey(Jobs.getDataByKey(job)?.model ?? 0) ?? {}
  const columns = unit as Readonly<Record<string, number | undefined>>
  const first = new Map(ConfigGlobal.initial_attr.map(([id, value]) => [id, value]))
  return (Attribute.getDataByList("module", BATTLE_MODULE) ?? []).map(({ id, key }) => {
    // A column that is missing or 0 falls back to the initial value, then to 0. Only attack,
    // health and defence are scaled: 100 at a growth of 1.5 becomes 150, while other attributes
    // are the same at each level.
    const value = columns[key] || (first.get(id) ?? 0)
    return [id, growing.includes(id) ? Math.round(value * growth(level)) : value]
  })
}
