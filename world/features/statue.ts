/*
 * Lets a player draw random attributes for the slots of a statue, hold the good ones and keep
 * several sets in tabs. The level follows from the experience alone, and it decides which slots
 * and tabs are open and how likely each quality is. Stored lines cover just the slots that were
 * drawn; `linesOf` adds placeholders for the others. The first draw of a slot goes through the
 * lock request, and later draws go through the refresh request, which costs dust and adds
 * experience.
 */
import type { StatueAttr } from "../../build/generated/messages"
import { ConfigGlobal } from "../../src/config/ConfigGlobal"
import { ErrorId } from "../../src/config/contract/errors"
import { OpenFunction } from "../../src/config/contract/functions"
import { GainBuffType } from "../../src/config/contract/gainBuffs"
import { PlanKey } from "../../src/config/contract/plans"
import { StatueRowState } from "../../src/config/contract/statue"
import { type Draw, pickBy } from "../chance"
import { pay } from "../economy"
import { feature } from "../Feature"
import { renameTab } from "../loadouts"
import type { Player } from "../Player"
import { choiceOf } from "../presets"
import { Refusal, refuse } from "../refuse"
import type { World } from "../World"
import { useBuff } from "./gainBuff"

declare module "../Feature" {
  interface PlayerData {
    /**
     * `exp` is a running total that is never spent, and `tab` is the set that counts for the
     * player's strength.
     */
    statue: {
      exp: number
      tab: number
      names: Record<number, string>
      /** The attributes of the unlocked slots by tab. */
      lines: Record<number, StatueAttr[]>
    }
  }
}

/** The row of `Attr_source` under which the attributes of the statue are listed. */
const SOURCE = 7

/** The statue at home. The player draws its attributes for dust, and each draw gives experience. */
export default feature({
  name: "statue",
  fresh: () => ({ exp: 0, tab: 1, names: {}, lines: {} }),

  botData(member, draw) {
    const levelsOpen = member.levelsSince(OpenFunction.FUNC_STATUE)
    const { Statue_level, Statue_pos } = member.world.tables
    // One statue level for six levels, rounded up and capped at the last row: 20 levels give 4.
    const level = Math.min(Math.ceil(levelsOpen / 6), Statue_level.rows.length)
    const places = Statue_pos.rows.filter(row => row.level <= level)
    const lines = places.map(({ id }) => rollAt(member.world, level, id, false, draw))
    // The experience is the threshold of the chosen level, so `levelOf` finds that same level for
    // the bot.
    return { exp: Statue_level.getDataByKey(level)?.expend ?? 0, tab: 1, names: {}, lines: { 1: lines } }
  },

  strength(player) {
    const { lines, tab } = player.data("statue")
    return {
      source: SOURCE,
      attributes: (lines[tab] ?? []).map(({ attr_id, value }) => [attr_id, value]),
      power: player.world.tables.Statue_level.getDataByKey(levelOf(player))?.power,
    }
  },

  console: {
    /** `statue 1000` adds experience. */
    statue(player, [exp]) {
      // Negative or unreadable input adds 0, so the level can't fall.
      player.data("statue").exp += Math.max(0, Number(exp) || 0)
      sendStatue(player)
    },
  },

  plan: choiceOf(PlanKey.Statue, player => player.data("statue"), "tab", isOpen),

  requests: {
    "home.home_farm_statue_info_c2s": player => sendStatue(player),

    "home.home_farm_statue_refresh_c2s"(player, { tab }) {
      // A closed tab yields no rows and ends in the `AllLocked` refusal below.
      const rows = isOpen(player, tab) ? linesOf(player, tab) : []
      const unlocked = rows.filter(({ is_lock }) => is_lock !== StatueRowState.LevelUnlockable)
      const open = unlocked.filter(({ is_lock }) => is_lock === StatueRowState.BuffUnlock)
      // The price depends on how many lines are held: with five drawn lines of which two are
      // locked, row 2 applies.
      const { spend } = player.world.tables.Statue_spend.getDataByKey(unlocked.length - open.length) ?? {}
      // One slot that is open but not yet drawn blocks the whole refresh.
      if (rows.length > unlocked.length) refuse(player, ErrorId.UnlockFirst)
      else if (!open.length || !spend || spend[1] < 0) refuse(player, ErrorId.AllLocked)
      else if (!pay(player, [spend])) refuse(player, ErrorId.TooLittleDust)
      else {
        // With the buff, the quality is drawn twice and the better one counts.
        const hasBuff = useBuff(player, GainBuffType.StatueBuff)
        const record = player.data("statue")
        // Held lines are kept as they are. The others are drawn at the level before this draw's
        // experience is added.
        record.lines[tab] = unlocked.map(line => (line.is_lock ? line : roll(player, line.pos, hasBuff)))
        // Each unit of dust paid gives one point of experience. This may open slots or tabs, so
        // the whole statue is sent next.
        record.exp += spend[1]
        sendStatue(player, tab)
      }
    },

    "home.home_farm_statue_attr_lock_c2s"(player, { tab, pos }) {
      const line = isOpen(player, tab) && linesOf(player, tab).find(row => row.pos === pos)
      if (!line) {
        refuse(player, Refusal.Invalid)
        return
      }
      // A slot without a line gets its first draw here, free and without the buff. For any other
      // slot the request switches between held and open.
      const attr =
        line.is_lock === StatueRowState.LevelUnlockable
          ? roll(player, pos)
          : { ...line, is_lock: line.is_lock ? StatueRowState.BuffUnlock : StatueRowState.BuffLock }
      const { lines } = player.data("statue")
      // Replaces the slot's line or adds it. The order of the stored lines doesn't matter, because
      // `linesOf` looks them up by slot.
      lines[tab] = [...(lines[tab] ?? []).filter(row => row.pos !== pos), attr]
      player.send("home.home_farm_statue_attr_lock_s2c", { attr })
    },

    "home.home_farm_statue_tab_use_c2s"(player, { tab }) {
      if (!isOpen(player, tab)) {
        refuse(player, Refusal.NotOpen)
        return
      }
      player.data("statue").tab = tab
      player.send("home.home_farm_statue_tab_use_s2c", { tab })
    },

    "home.home_farm_statue_tab_change_name_c2s"(player, request) {
      if (renameTab(player, player.data("statue"), isOpen(player, request.tab), request))
        player.send("home.home_farm_statue_tab_change_name_s2c", request)
    },
  },
})

function levelOf(player: Player): number {
  const { exp } = player.data("statue")
  // Needs the rows sorted by rising `expend`. With thresholds 0, 100 and 300, an experience of 250
  // gives the second row. Below every threshold the level is 1.
  return player.world.tables.Statue_level.rows.findLast(({ expend }) => expend <= exp)?.level ?? 1
}

function isOpen(player: Player, tab: number): boolean {
  // A tab that isn't in the list has no needed level and counts as closed, so invented tab numbers
  // from requests fail here.
  const needed = ConfigGlobal.statue_tab_limit.find(([number]) => number === tab)?.[1]
  return needed !== undefined && levelOf(player) >= needed
}

/** Returns the attributes of a tab, and empty ones for the slots that the player can unlock. */
function linesOf(player: Player, tab: number): StatueAttr[] {
  // The placeholders are built on each call and not stored. Slots come in table order, limited to
  // the current level.
  const attributes = player.data("statue").lines[tab] ?? []
  const level = levelOf(player)
  return player.world.tables.Statue_pos.rows
    .filter(row => row.level <= level)
    .map(
      ({ id: pos }) =>
        attributes.find(line => line.pos === pos) ?? {
          pos,
          attr_id: 0,
          value: 0,
          quality: 0,
          is_lock: StatueRowState.LevelUnlockable,
        },
    )
}

function roll(player: Player, pos: number, hasBuff = false): StatueAttr {
  return rollAt(player.world, levelOf(player), pos, hasBuff)
}

/**
 * Draws a quality by the weights of the level, then an attribute of that quality, then its value.
 * `level` must have a row in `Statue_level`. Bots pass their own `draw`.
 */
function rollAt({ tables }: World, level: number, pos: number, hasBuff: boolean, draw: Draw = Math.random): StatueAttr {
  const { Statue_attr, Statue_level } = tables
  const chances = Statue_level.getDataByKey(level)!.pro_quality
  const drawQuality = () => pickBy(chances, ([, weight]) => weight, draw)[0]
  // Taking the better of two draws turns a 10% chance of the highest quality into 1 - 0.9 * 0.9 =
  // 19%.
  const quality = hasBuff ? Math.max(drawQuality(), drawQuality()) : drawQuality()
  const { attr_id, value } = pickBy(
    Statue_attr.rows.filter(({ product }) => product === quality),
    ({ pro }) => pro,
    draw,
  )
  // With a range of 10 to 20, a draw of 0.3 gives 13. A missing range gives 0.
  const [least = 0, most = 0] = value
  return {
    pos,
    attr_id,
    value: Math.round(least + (most - least) * draw()),
    quality,
    is_lock: StatueRowState.BuffUnlock,
  }
}

/** Sends the whole statue. `show_tab` is the tab that the client's screen shows first. */
function sendStatue(player: Player, show_tab = player.data("statue").tab): void {
  const { exp, tab, names } = player.data("statue")
  const openTabs = ConfigGlobal.statue_tab_limit.map(([number]) => number).filter(number => isOpen(player, number))
  const tab_list = openTabs.map(number => ({
    tab: number,
    name: names[number] ?? "",
    attr_list: linesOf(player, number),
  }))
  player.send("home.home_farm_statue_info_s2c", { level: levelOf(player), exp, tab, show_tab, tab_list })
}
