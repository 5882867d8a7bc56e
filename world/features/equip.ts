/*
 * Turns treasure boxes into equipment and manages what becomes of it: pieces are worn, sold,
 * collected in a book and used as looks, while the box itself is upgraded over time. Opening pays
 * for the boxes, draws a table row for each, forges a piece from it and adds it to the player's
 * list; the request then answers and updates the book. A piece's `location` and `tab` alone tell
 * whether and in which preset it is worn, so attributes, figure and comparisons all go through
 * `wornBy`. Bots get a complete set built by the same `make` function.
 */
import type { EquipInfo, KS, Messages, Reward } from "../../build/generated/messages"
import { growth } from "../../content/curve"
import { extraOf } from "../../content/equipment/kinds"
import { TaskKind } from "../../content/tasks/kinds"
import { FixMath } from "../../src/base/FixMath"
import { WHOLE } from "../../src/base/shares"
import { update } from "../../src/base/update"
import { ConfigGlobal } from "../../src/config/ConfigGlobal"
import { RoleAttr, SkinType } from "../../src/config/contract/character"
import { EquipChangeType, FigurePart, HIDDEN_LOOK, hiddenPiece, LOCATIONS } from "../../src/config/contract/equipment"
import { OpenFunction } from "../../src/config/contract/functions"
import { GainBuffType } from "../../src/config/contract/gainBuffs"
import { ItemIdDefine, RewardSource } from "../../src/config/contract/goods"
import { HelpType } from "../../src/config/contract/guild"
import { PlanKey } from "../../src/config/contract/plans"
import type { Row } from "../../src/config/Tables"
import { type Draw, pickBy, pickOne, shuffled } from "../chance"
import { isMet } from "../conditions"
import { type GoodsPair, give, pay, reward, rewardsOf } from "../economy"
import { feature } from "../Feature"
import { renameTab } from "../loadouts"
import type { Player } from "../Player"
import { pairsOf } from "../pairs"
import { choiceOf } from "../presets"
import { isCount, Refusal, refuse } from "../refuse"
import type { Session } from "../Session"
import type { World } from "../World"
import { useBuff } from "./gainBuff"

declare module "../Feature" {
  interface PlayerData {
    equip: {
      /**
       * Id of the newest piece and also the number of pieces ever made, which the task counts rely
       * on. It must never go down or skip numbers.
       */
      lastId: number
      pieces: EquipInfo[]
      /**
       * `exp` counts the paid steps of the current level. `etime` is the second in which the
       * running upgrade ends, or 0 if there is none.
       */
      box: { lv: number; exp: number; etime: number }
      /** Config ids of all pieces ever owned. */
      got: number[]
      /** Chosen looks by location. */
      looks: Record<number, number>
      /** The preset in use. */
      tab: number
      /** The presets' names by tab. */
      names: Record<number, string>
      /** Arena tickets found in boxes today. */
      tickets: number
    }
  }
}

/**
 * Tells the client that added pieces come from a box; pieces from the console use 0.
 */
const FROM_BOX = 1

/** The row of `Attr_source` for the attributes of equipment. */
const SOURCE = 2
/**
 * The proceeds of a piece of quality 1, before the share for its level is added.
 */
const GOLD_OF_A_PIECE = 30
const EXPERIENCE_OF_A_PIECE = 18
/** The share of bots that hide their head piece, and of those that hide their mask. */
const HIDING_BOTS = 0.4
const MAX_QUALITY = 10
/** The factor between the base attributes of two qualities up to `LAST_STEP`, besides that of the table. */
const QUALITY_STEP = 1.2
/** Higher steps would make heroes much stronger as soon as the rarest quality is unlocked. */
const LAST_STEP = 8

/** The number of unlocked presets that each client has received. */
const sentTabCounts = new WeakMap<Session, number>()

/**
 * Used both for new players and as the daily part of the data, so the two start from the same
 * values.
 */
const daily = () => ({ tickets: 0 })

/** Equipment from treasure boxes, its looks and presets, and the upgrades of the box. */
export default feature({
  name: "equip",
  fresh: () => ({
    lastId: 0,
    pieces: [],
    box: { lv: 1, exp: 0, etime: 0 },
    got: [],
    looks: {},
    tab: 1,
    names: {},
    ...daily(),
  }),
  daily,

  botData(member, draw) {
    const { Equipment, Jobs } = member.world.tables
    const { level } = member.saved
    const type = Jobs.getDataByKey(member.data("role").job)?.type
    const pieces = LOCATIONS.map(part => {
      // At level 100 the formula gives about 8.66 before the draw, which shifts it by up to half a
      // step either way: a draw of 0 rounds to quality 8, one of 0.9 to quality 9.
      const quality = FixMath.clamp(Math.round(0.95 * level ** 0.48 + draw() - 0.5), 1, MAX_QUALITY)
      const fits = (row: Row<"Equipment">) =>
        row.part === part && row.quality === quality && (!row.wearable || row.wearable === type)
      // A bot has one piece per location, so the location can serve as its id. `draw` is passed on
      // because `make` would otherwise use `Math.random`. The table needs a fitting row for every
      // location and quality, as the result of `find` isn't checked.
      return { ...make(Equipment.rows.find(fits)!, level, draw), equip_id: part, location: part, tab: 1 }
    })
    // Bots have owned all lower qualities of their pieces.
    const got = pieces.flatMap(({ config_id }) => {
      const { part, wearable, quality } = Equipment.getDataByKey(config_id)!
      const before = (row: Row<"Equipment">) => row.part === part && row.wearable === wearable && row.quality <= quality
      return Equipment.rows.filter(before)
    })
    const lookAt = (location: number) => {
      // The weapon can't be hidden, which matches the rule for players in `canLook`.
      if (location !== FigurePart.Weapon && draw() < HIDING_BOTS) return HIDDEN_LOOK
      const known = got.filter(({ part }) => part === location)
      return pickOne(known, draw).id
    }
    return {
      lastId: LOCATIONS.length,
      pieces,
      box: { lv: 1, exp: 0, etime: 0 },
      got: got.map(({ id }) => id),
      looks: Object.fromEntries(ConfigGlobal.equip_skin.map(location => [location, lookAt(location)])),
      tab: 1,
      names: {},
      ...daily(),
    }
  },

  onEnter: sendAll,

  due: player => player.data("equip").box.etime,

  onDue(player) {
    const { box } = player.data("equip")
    // Clearing `etime` ends the upgrade, and `exp` starts over because it is an index into the
    // steps of the new level.
    update(box, { lv: box.lv + 1, exp: 0, etime: 0 })
    player.send("equip.equip_box_info_s2c", box)
  },

  afterChanges(player) {
    // A rising hero level can unlock presets after any change. `sendTabs` stores the new count, so
    // the list is sent once per unlock. Players without a session are skipped, since `sendTabs`
    // needs one.
    if (player.session && sentTabCounts.get(player.session) !== tabsOf(player).length) sendTabs(player)
  },

  strength(player) {
    return { source: SOURCE, attributes: gainOfPieces(player.world, wornBy(player)) }
  },

  addToFigure(player, figure) {
    const { looks } = player.data("equip")
    const hair = player.data("looks").worn[SkinType.Hair]
    for (const location of ConfigGlobal.equip_skin) {
      const worn = wornBy(player).find(piece => piece.location === location)?.config_id ?? 0
      // A missing look or one of 0 shows the worn piece. Without a worn piece the value is 0.
      const look = looks[location] || worn
      figure.equip_list.push({ k: location, v: look === HIDDEN_LOOK ? hiddenPiece(location, hair) : look })
    }
  },

  counts: {
    [TaskKind.OpenBoxes]: player => player.data("equip").lastId,
    // Pieces leave the list only by being sold, so with 5 made and 3 left, 2 were sold.
    [TaskKind.SellPieces]: player => player.data("equip").lastId - player.data("equip").pieces.length,
    [TaskKind.WearPieces]: player => wornBy(player).length,
    [TaskKind.BoxLevel]: player => player.data("equip").box.lv,
  },

  timer(player, kind) {
    const { box } = player.data("equip")
    // Only a running upgrade has a timer that can be shortened.
    if (kind !== HelpType.Box || !box.etime) return undefined
    return {
      left: box.etime - player.world.seconds(),
      shorten(seconds) {
        // Just moves the end forward. The level itself rises in `onDue`.
        box.etime -= seconds
        player.send("equip.equip_box_info_s2c", box)
      },
    }
  },

  console: {
    /** `box 12`: sets the level of the treasure box. */
    box(player, [level]) {
      const { box } = player.data("equip")
      const most = player.world.tables.Treasure_level.rows.length
      // A missing or unreadable number becomes level 1, and higher ones stop at the number of
      // rows. A running upgrade is dropped.
      update(box, { lv: Math.min(Math.max(Number(level) || 1, 1), most), exp: 0, etime: 0 })
      player.send("equip.equip_box_info_s2c", box)
    },
    /** `piece 11041`: gives a piece. */
    piece(player, [id]) {
      const row = player.world.tables.Equipment.getDataByKey(Number(id))
      if (row) add(player, [forge(player, row)], 0)
    },
  },

  plan: choiceOf(
    PlanKey.Equip,
    player => player.data("equip"),
    "tab",
    (player, tab) => tabsOf(player).includes(tab),
  ),

  requests: {
    "equip.equip_info_c2s": sendPieces,
    "equip.equip_box_info_c2s": sendBox,
    "equip.equip_book_list_c2s": sendBook,
    "equip.equip_figure_list_c2s": sendLooks,
    "equip.equip_tab_info_c2s": sendTabs,
    "equip.equip_wear_c2s": wear,
    "equip.equip_shop_c2s": sell,

    "equip.equip_box_open_c2s"(player) {
      // `open` has already sent the whole piece to the client, so the answer needs only its id.
      const pieces = open(player, 1)
      if (!pieces) return
      player.send("equip.equip_box_open_s2c", { equip_id: pieces[0]!.equip_id })
      sendNew(player, pieces)
    },

    /** Sells pieces up to a quality at once, except for precious ones and improvements. */
    "equip.equip_box_open_all_c2s"(player, { num, quality }) {
      const byLevel = player.world.tables.Level.getDataByKey(player.saved.level)?.num ?? 1
      // Takes the last entry whose box level has been reached, so the entries must be sorted by
      // level. With entries for levels 5 and 10, a box of level 12 uses the second, and one of
      // level 4 falls back to 1.
      const byBox = ConfigGlobal.batch_auto_open_box.findLast(([lv]) => lv <= player.data("equip").box.lv)?.[1] ?? 1
      // The more generous of the two limits counts.
      if (!isCount(num) || num > Math.max(byLevel, byBox)) {
        refuse(player, Refusal.Invalid)
        return
      }
      const pieces = open(player, num)
      if (!pieces) return
      // Each piece is compared with the worn one, not with the others of the batch, so several
      // improvements for the same location are all kept.
      const sold = pieces.filter(piece => {
        const row = player.world.tables.Equipment.getDataByKey(piece.config_id)!
        return row.quality <= quality && !row.is_precious && !isBetter(player, piece, row.part)
      })
      const equip_ids = pieces.filter(piece => !sold.includes(piece)).map(({ equip_id }) => equip_id)
      player.send("equip.equip_box_open_all_s2c", { equip_ids, reward: sold.length ? turnToGold(player, sold) : [] })
      // Uses all pieces, so those sold at once enter the book as well.
      sendNew(player, pieces)
    },

    "equip.equip_box_lv_c2s"(player) {
      const { box } = player.data("equip")
      const { expend, time } = player.world.tables.Treasure_level.getDataByKey(box.lv)!
      // The price of the next step. It is undefined once all steps are paid.
      const step = expend[box.exp]
      // Refuses while an upgrade is running, and at levels without steps, which can't be upgraded.
      if (box.etime || !expend.length) {
        refuse(player, Refusal.Invalid)
        return
      }
      // With three steps, the first three requests pay and raise `exp` to 3, and the fourth finds
      // no step and starts the timer.
      if (!step) box.etime = player.world.seconds() + time
      else if (pay(player, [step])) box.exp++
      else {
        refuse(player, Refusal.NotEnough)
        return
      }
      player.send("equip.equip_box_info_s2c", box)
    },

    "equip.equip_figure_c2s"(player, { figure }) {
      if (!figure || !canLook(player, figure.k, figure.v)) {
        refuse(player, Refusal.Invalid)
        return
      }
      // A look of 0 is stored too and brings back the worn piece.
      player.data("equip").looks[figure.k] = figure.v
      player.send("equip.equip_figure_s2c", { figure_list: figure })
    },

    "equip.equip_choose_tab_c2s"(player, { tab }) {
      if (!tabsOf(player).includes(tab)) {
        refuse(player, Refusal.NotOpen)
        return
      }
      player.data("equip").tab = tab
      sendTabs(player)
    },

    "equip.equip_change_tab_name_c2s"(player, request) {
      if (renameTab(player, player.data("equip"), tabsOf(player).includes(request.tab), request))
        player.send("equip.equip_change_tab_name_s2c", request)
    },
  },
})

function sendAll(player: Player): void {
  for (const send of [sendTabs, sendPieces, sendBox, sendBook, sendLooks]) send(player)
}

function sendPieces(player: Player): void {
  player.send("equip.equip_info_s2c", { equip_list: player.data("equip").pieces })
}

function sendBox(player: Player): void {
  player.send("equip.equip_box_info_s2c", player.data("equip").box)
}

function sendBook(player: Player): void {
  player.send("equip.equip_book_list_s2c", { got_list: player.data("equip").got })
}

function sendLooks(player: Player): void {
  player.send("equip.equip_figure_list_s2c", { figure_list: pairsOf(player.data("equip").looks) })
}

// Presets

function tabsOf({ saved }: Player): number[] {
  // Presets depend on the hero level alone, so the list is worked out anew instead of being saved.
  return ConfigGlobal.equip_tab_limit.filter(([, level]) => saved.level >= level).map(([tab]) => tab)
}

function namedTabs(player: Player): KS[] {
  return tabsOf(player).map(k => ({ k, s: player.data("equip").names[k] ?? "" }))
}

function sendTabs(player: Player): void {
  // Remembered per session, so a new connection starts without a count.
  sentTabCounts.set(player.session!, tabsOf(player).length)
  player.send("equip.equip_tab_info_s2c", { tab: player.data("equip").tab, unlock_list: namedTabs(player) })
}

// Boxes

/** Removes boxes from the bag and gives their content. Returns null if the player has too few. */
function open(player: Player, num: number): EquipInfo[] | null {
  // Paid in one go: if there are too few boxes for the whole number, none is opened.
  if (!pay(player, [[ConfigGlobal.box_goods_id, num]])) {
    refuse(player, Refusal.NotEnough)
    return null
  }
  // Draws and forges piece by piece. `forge` raises `lastId`, which `draw` checks for the
  // guaranteed weapon, so drawing all rows first would make a whole first batch weapons.
  const pieces = Array.from({ length: num }, () => forge(player, draw(player)))
  add(player, pieces, FROM_BOX)
  const record = player.data("equip")
  const { ticketprob, ticketmax } = player.world.tables.Treasure_level.getDataByKey(record.box.lv)!
  // Every piece has its own chance for a ticket, as a share of `WHOLE`.
  const luck = pieces.filter(() => Math.random() * WHOLE < ticketprob).length
  // Keeps to the daily maximum: 3 lucky pieces with 9 of 10 tickets already found give 1. The
  // result may be 0 or less, hence the check below.
  const tickets = Math.min(luck, ticketmax - record.tickets)
  // There are no tickets before the arena is unlocked.
  if (tickets > 0 && isMet(player, ["openfunc", OpenFunction.FUNC_PVP])) {
    record.tickets += tickets
    reward(player, [[ItemIdDefine.ArenaTicket, tickets]], RewardSource.TreasureBox)
  }
  return pieces
}

/** Picks a quality by the box's chances, then any piece that the hero can wear. The very first piece is a weapon. */
function draw(player: Player): Row<"Equipment"> {
  const { Equipment, Jobs, Treasure_level } = player.world.tables
  const { lv } = player.data("equip").box
  const [rarest, day, heroLevel, boxLevel] = ConfigGlobal.equip_unlock_condition[0]
  // The rarest quality needs all three: the day, the hero level and the box level.
  const isUnlocked = player.world.openDay() >= day && player.saved.level >= heroLevel && lv >= boxLevel
  // While it is locked, its weight is removed, so the remaining qualities share the chances in
  // proportion.
  const chances = Treasure_level.getDataByKey(lv)!.pro_quality.filter(([quality]) => isUnlocked || quality < rarest)
  const pick = () => pickBy(chances, ([, rate]) => rate)[0]
  // With the buff, quality is picked twice and the better result counts. The buff is checked again
  // for every piece.
  const quality = useBuff(player, GainBuffType.BoxBuff) ? Math.max(pick(), pick()) : pick()
  const type = Jobs.getDataByKey(player.data("role").job)?.type ?? 0
  // Rows without `wearable` fit every hero.
  const fitting = Equipment.rows.filter(
    row =>
      row.quality === quality &&
      (!row.wearable || row.wearable === type) &&
      (player.data("equip").lastId > 0 || row.part === FigurePart.Weapon),
  )
  return pickOne(fitting)
}

function forge(player: Player, row: Row<"Equipment">): EquipInfo {
  const record = player.data("equip")
  // Location 0 means that the piece lies in the bag. The id is raised before use, so the first
  // piece gets 1.
  return { ...make(row, player.saved.level), equip_id: ++record.lastId, location: 0, tab: record.tab }
}

/** The usual quality of pieces at a hero level. The limit makes up for the rarest quality while it is locked. */
const usualQuality = (level: number) => Math.min(Math.sqrt(level), 7.7)

/** Creates a piece near the hero's level, with random attributes. Quality counts more than chance. */
function make({ id, quality, number, preAttr }: Row<"Equipment">, heroLevel: number, random: Draw = Math.random) {
  const [offset] = pickBy(ConfigGlobal.equipment_level, ([, weight]) => weight, random)
  const equip_lv = Math.max(1, heroLevel + offset)
  // At level 25 the usual quality is 5, so quality 7 is worth 1.2 squared, or 1.44 times the
  // growth value. Qualities above `LAST_STEP` add nothing here, only through the table's own
  // values.
  const strength = growth(equip_lv) * QUALITY_STEP ** (Math.min(quality, LAST_STEP) - usualQuality(equip_lv))
  // Spreads a value evenly around itself: `by` of 0.15 gives between 85% and 115%.
  const varied = (value: number, by: number) => value * (1 - by + 2 * by * random())
  // Attack speed is taken from the table unchanged. Other attributes scale with strength and never
  // round down to 0.
  const base_attr = (preAttr[0] ?? []).map(([k, value]) => ({
    k,
    v: k === RoleAttr.ATT_SPEED ? value : Math.max(1, Math.round(varied(value * strength, 0.15))),
  }))
  // Taking the start of a shuffled list keeps the same entry from being picked twice for one
  // piece.
  const extras = shuffled(ConfigGlobal.high_attr, random).slice(0, number)
  // Extra attributes depend on quality and chance, not on the level of the piece.
  const rand_attr = extras.map(k => ({ k, v: Math.round(varied(extraOf(k, quality), 0.3)) }))
  return { config_id: id, equip_lv, base_attr, rand_attr }
}

function add(player: Player, pieces: EquipInfo[], from: number): void {
  player.data("equip").pieces.push(...pieces)
  player.send("equip.equip_change_s2c", { type: EquipChangeType.ADD, change_list: pieces, sub_type: from })
}

function sendNew(player: Player, pieces: readonly EquipInfo[]): void {
  const { got } = player.data("equip")
  // The set matters when one batch holds the same piece twice, which would otherwise enter the
  // book twice.
  const add_list = [...new Set(pieces.map(({ config_id }) => config_id))].filter(id => !got.includes(id))
  if (!add_list.length) return
  got.push(...add_list)
  player.send("equip.equip_book_update_s2c", { add_list })
}

// Pieces

type WornPiece = Pick<EquipInfo, "config_id" | "base_attr" | "rand_attr">

/** Returns the attributes of worn pieces, including set bonuses. */
export function gainOfPieces({ tables }: World, worn: readonly WornPiece[]): GoodsPair[] {
  const { Equipment, Equipment_suit } = tables
  const sets = new Map<number, number>()
  for (const { config_id } of worn) {
    const { suitId } = Equipment.getDataByKey(config_id)!
    if (suitId) sets.set(suitId, (sets.get(suitId) ?? 0) + 1)
  }
  // Bonuses add up: with 4 worn pieces of a set, the rows for 2 and for 4 pieces both count.
  const bonuses = [...sets].flatMap(([id, count]) =>
    (Equipment_suit.getDataByList("suit_id", id) ?? []).filter(({ num }) => num <= count).flatMap(row => row.effect),
  )
  const own = worn.flatMap(({ base_attr, rand_attr }) => [...base_attr, ...rand_attr].map(({ k, v }) => [k, v]))
  // An attribute can occur several times in the result, as nothing is merged here.
  return [...own, ...bonuses]
}

/** Returns the pieces that a player wears. */
export function wornBy(player: Player): EquipInfo[] {
  const { pieces, tab } = player.data("equip")
  // Each worn piece belongs to one preset, so pieces worn in other presets don't count.
  return pieces.filter(piece => piece.location && piece.tab === tab)
}

function wear(player: Player, { equip_id }: Messages["equip.equip_wear_c2s"]): void {
  const record = player.data("equip")
  // Only pieces from the bag can be put on. One that is worn in another preset isn't found.
  const piece = record.pieces.find(piece => piece.equip_id === equip_id && !piece.location)
  const { Equipment, Jobs } = player.world.tables
  const row = piece && Equipment.getDataByKey(piece.config_id)
  const type = Jobs.getDataByKey(player.data("role").job)?.type
  if (!piece || !row || (row.wearable && row.wearable !== type)) {
    refuse(player, Refusal.Invalid)
    return
  }
  // Must be looked up before the new piece gets its location, or the search could return the new
  // piece itself.
  const before = wornBy(player).find(({ location }) => location === row.part)
  if (before) before.location = 0
  // Sets the tab as well, since the piece may have been forged while another preset was in use.
  update(piece, { location: row.part, tab: record.tab })
  player.send("equip.equip_change_s2c", {
    type: EquipChangeType.UPDATE,
    change_list: before ? [piece, before] : [piece],
    sub_type: 0,
  })
}

function sell(player: Player, { equip_ids }: Messages["equip.equip_shop_c2s"]): void {
  const record = player.data("equip")
  // Skips unknown ids and pieces worn in any preset. The request succeeds if at least one piece
  // remains.
  const sold = record.pieces.filter(({ equip_id, location }) => !location && equip_ids.includes(equip_id))
  if (!sold.length) {
    refuse(player, Refusal.Invalid)
    return
  }
  player.send("equip.equip_shop_s2c", { reward: turnToGold(player, sold) })
}

/** Sells pieces. Experience grows with their quality, gold with their quality and level. */
function turnToGold(player: Player, sold: EquipInfo[]): Reward[] {
  const record = player.data("equip")
  // Puts a new array in place of the old one, so code that holds the earlier `pieces` array
  // doesn't see the change.
  record.pieces = record.pieces.filter(piece => !sold.includes(piece))
  player.send("equip.equip_change_s2c", { type: EquipChangeType.DELETE, change_list: sold, sub_type: 0 })
  const extraQuality = ({ config_id }: EquipInfo) => player.world.tables.Equipment.getDataByKey(config_id)!.quality - 1
  // Rounds once for the whole sale instead of for each piece.
  const sum = (each: (piece: EquipInfo) => number) => Math.round(sold.reduce((total, piece) => total + each(piece), 0))
  // A piece of quality 3 and level 20 brings 30 × 1.8 × 3 = 162 gold and 18 × 2.2 = 39.6, rounded
  // to 40 experience.
  const proceeds: GoodsPair[] = [
    [ItemIdDefine.Gold, sum(piece => GOLD_OF_A_PIECE * (1 + 0.4 * extraQuality(piece)) * (1 + piece.equip_lv / 10))],
    [ItemIdDefine.Experience, sum(piece => EXPERIENCE_OF_A_PIECE * (1 + 0.6 * extraQuality(piece)))],
  ]
  give(player, proceeds)
  return rewardsOf(proceeds)
}

/** Whether the location of a piece is empty, or the piece has a higher base attribute than the worn one. */
function isBetter(player: Player, { base_attr }: EquipInfo, part: number): boolean {
  const worn = wornBy(player).find(({ location }) => location === part)
  // One higher attribute is enough, even if others are lower. An attribute that the worn piece
  // lacks counts as 0, and random attributes are ignored.
  return !worn || base_attr.some(({ k, v }) => v > (worn.base_attr.find(other => other.k === k)?.v ?? 0))
}

function canLook(player: Player, location: number, look: number): boolean {
  const { Equipment, Jobs } = player.world.tables
  if (!ConfigGlobal.equip_skin.includes(location)) return false
  // 0 clears the choice and is allowed at each of these locations. Hiding is allowed for all but
  // the weapon.
  if (!look || look === HIDDEN_LOOK) return !look || location !== FigurePart.Weapon
  const row = Equipment.getDataByKey(look)
  if (!row || row.part !== location || row.is_hide) return false
  const isOwned =
    player.data("equip").got.includes(look) || (row.unlock_level > 0 && player.saved.level >= row.unlock_level)
  // Owning a look isn't enough: the hero's current job must also list the job of the piece.
  return isOwned && !!Jobs.getDataByKey(player.data("role").job)?.transmog_list.includes(row.job)
}
