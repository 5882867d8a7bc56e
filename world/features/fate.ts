/*
 * Keeps a player's card collection and slots, and answers the requests that change them. Cards
 * come in through add, from draws, fusions or converted items, and leave through remove. The slots
 * hold only ids, so strength, figure and exclusion checks look the cards up in the collection;
 * worn cards can't be dismantled or fused, which keeps those ids valid. A fusion may stop halfway:
 * both results then wait in choice, outside the collection, until the choose request stores one of
 * them.
 */
import type { FateCardInfo as Card, Messages } from "../../build/generated/messages"
import { ConfigGlobal } from "../../src/config/ConfigGlobal"
import { FigurePart } from "../../src/config/contract/equipment"
import {
  CardDisplay,
  CardMove,
  CardUpdate,
  CHOICE_PENDING,
  FATE_PLACES,
  PosState,
} from "../../src/config/contract/fate"
import { OpenFunction } from "../../src/config/contract/functions"
import { GoodsType } from "../../src/config/contract/goods"
import type { Row } from "../../src/config/Tables"
import { between, type Draw, pickBy, pickOne, shuffled } from "../chance"
import { type GoodsPair, give, pay, payOrBuy, reward, rewardsOf, summed } from "../economy"
import { feature } from "../Feature"
import type { Player } from "../Player"
import { Refusal, refuse } from "../refuse"
import { strengthOf } from "../strength"

interface Cards {
  /**
   * Held cards by id. add only counts last up, so the id of a removed card isn't given out again.
   */
  cards: Record<number, Card>
  /** The id of the newest card. */
  last: number
  /** The card id in each slot (from 1), or 0. */
  worn: Record<number, number>
  /** The slot whose card is displayed on the hero, or 0 for the first filled one. */
  shown: number
  /** Draws since the last guaranteed one, and in total. */
  blessing: number
  /**
   * Unlike blessing, this count isn't set back by a draw, because stateOf opens slots by it.
   */
  wishes: number
  /** The two possible results of a fusion, until the player has chosen one. */
  choice: { old: Card; now: Card; refund: GoodsPair[] } | null
}

declare module "../Feature" {
  interface PlayerData {
    fate: Cards
  }
}

/** The row of `Attr_source` for the attributes of fate cards. */
const SOURCE = 15

/** Fate cards: players draw, wear, level up and dismantle them, and fuse them into better ones. */
export default feature({
  name: "fate",
  fresh: () => ({
    cards: {},
    last: 0,
    worn: Object.fromEntries(FATE_PLACES.map(place => [place, 0])),
    shown: 0,
    blessing: 0,
    wishes: 0,
    choice: null,
  }),

  botData(member, draw) {
    // Four draws per level, and one card per ten draws, rounded up, at most 8: 5 levels give 20
    // draws and 2 cards. The draws are stored too, since they decide which slots are open.
    const wishes = 4 * member.levelsSince(OpenFunction.FUNC_FATE)
    const { Fate_draw } = member.world.tables
    const cards = Array.from({ length: Math.min(8, Math.ceil(wishes / 10)) }, (_, i) => {
      const row = drawRow(Fate_draw.rows, draw)
      return newCard(i + 1, cardOf(member, row.reward[0]))
    })
    // Slot 1 takes the first card of the shuffled order, slot 2 the second, and slots beyond the
    // last card get 0.
    const order = shuffled(cards, draw)
    return {
      cards: Object.fromEntries(cards.map(card => [card.id, card])),
      last: cards.length,
      worn: Object.fromEntries(FATE_PLACES.map(place => [place, order[place - 1]?.id ?? 0])),
      shown: 0,
      blessing: 0,
      wishes,
      choice: null,
    }
  },

  // Adds up the worn cards' level rows and their skills. Skills come from two sources, the level
  // row and the card's own skill from a fusion, both as pairs of id and level. A pair or a card
  // level without a table row adds nothing.
  strength(player) {
    const { tables } = player.world
    const rows = wornCards(player).flatMap(card => levelOf(player, card) ?? [])
    const arts = [
      ...rows.flatMap(({ skill }) => skill),
      ...wornCards(player).flatMap(({ skill }) => (skill ? [[skill.skill_id, skill.skill_lv] as const] : [])),
    ].flatMap(([id, level]) => tables.Skill_level.getDataByKeys("id", id, "level", level) ?? [])
    return strengthOf(SOURCE, [...rows, ...arts.map(({ ownEffect, power }) => ({ attr: ownEffect, power }))])
  },

  addToFigure(player, figure) {
    const { worn, shown } = player.data("fate")
    // There is no slot 0, so a shown of 0 falls through to the first filled slot, and so does a
    // shown slot that has been emptied. With slot 1 empty and card 7 in slot 2, card 7 is
    // displayed.
    const card = player.data("fate").cards[worn[shown] || (FATE_PLACES.map(place => worn[place]).find(id => id) ?? 0)]
    if (card) figure.equip_list.push({ k: FigurePart.Fate, v: card.cfg_id })
  },

  onEnter: sendAll,

  /** Converts card items to cards as soon as the player receives them. */
  afterChanges(player) {
    const { Goods } = player.world.tables
    const cards = Object.entries(player.saved.goods).flatMap(([id, count]) => {
      const isCard = count > 0 && Goods.getDataByKey(+id)?.type === GoodsType.Fate
      // The whole stack is paid before its cards are made, so the next run can't convert the same
      // items again. A stack of 3 gives 3 cards.
      if (!isCard || !pay(player, [[+id, count]])) return []
      return Array.from({ length: count }, () => add(player, cardOf(player, +id)))
    })
    if (cards.length) player.send("fate.fate_update_s2c", { type: CardUpdate.Changed, fate_list: cards })
  },

  requests: {
    "fate.fate_info_c2s": sendAll,

    "fate.fate_inlay_c2s"(player, { type, pos_id, id }) {
      const { worn, cards } = player.data("fate")
      const isOpen = stateOf(player, pos_id) !== PosState.lock
      const card = cards[id]
      // A card can be in one slot only; to move it, the player must take it off first.
      const isFree = card && !Object.values(worn).includes(id)
      // A card that is already in the slot is overwritten there and stays in the collection.
      // Taking off needs a nonzero id, because 0 would equal the content of an empty slot.
      if (type === CardMove.PutOn && isOpen && isFree && !isExcluded(player, card, pos_id)) worn[pos_id] = id
      else if (type === CardMove.TakeOff && id && worn[pos_id] === id) worn[pos_id] = 0
      else {
        refuse(player, Refusal.Invalid)
        return
      }
      player.send("fate.fate_inlay_s2c", { fate_pos: placeOf(player, pos_id) })
    },

    "fate.fate_level_up_c2s"(player, { id }) {
      const card = player.data("fate").cards[id]
      // The price of the next level stands in the row of the current one. A missing or empty price
      // means that the card can't rise further.
      const price = card && levelOf(player, card)?.expend
      if (!card || !price?.length) refuse(player, Refusal.Invalid)
      else if (!pay(player, price)) refuse(player, Refusal.NotEnough)
      else {
        card.lv++
        player.send("fate.fate_level_up_s2c", { fate: card })
      }
    },

    "fate.fate_reset_c2s"(player, { fate_id }) {
      const card = player.data("fate").cards[fate_id]
      const isFine = card && rowOf(player, card).quality >= ConfigGlobal.fate_reset_quality && card.lv > 1
      if (!isFine) refuse(player, Refusal.Invalid)
      else if (!pay(player, [ConfigGlobal.fate_reset_expend])) refuse(player, Refusal.NotEnough)
      else {
        // Must come before lv is set to 1: spentOn works from the level, and at 1 it would return
        // nothing.
        reward(player, spentOn(player, card))
        card.lv = 1
        player.send("fate.fate_reset_s2c", { fate: card })
      }
    },

    "fate.fate_red_read_c2s"(player, { fate_id }) {
      const card = player.data("fate").cards[fate_id]
      if (!card) return
      card.is_red = 0
      player.send("fate.fate_red_read_s2c", { fate: card })
    },

    "fate.fate_show_choose_c2s"(player, { choose, show_pos_id }) {
      const book = player.data("fate")
      // Only a filled slot can be chosen, while hiding needs no slot and returns to the first
      // filled one.
      if (choose === CardDisplay.Show && book.worn[show_pos_id]) book.shown = show_pos_id
      else if (choose === CardDisplay.Hide) book.shown = 0
      else {
        refuse(player, Refusal.Invalid)
        return
      }
      player.send("fate.fate_show_choose_s2c", { show_pos_id: book.shown })
    },

    "fate.fate_pray_info_c2s"(player) {
      player.send("fate.fate_pray_info_s2c", { pray_point: player.data("fate").blessing })
    },

    "fate.fate_pray_c2s": drawCards,

    "fate.fate_dismantle_c2s"(player, { id_list }) {
      const { cards, worn } = player.data("fate")
      // The set removes repeated ids, so that a card can't yield its goods twice. Worn and unknown
      // cards are just skipped, but a single card of too high a quality refuses the whole request.
      const dismantled = [...new Set(id_list)].flatMap(id =>
        Object.values(worn).includes(id) ? [] : (cards[id] ?? []),
      )
      if (
        !dismantled.length ||
        dismantled.some(card => rowOf(player, card).quality >= ConfigGlobal.fate_reset_quality)
      ) {
        refuse(player, Refusal.Invalid)
        return
      }
      // The yield comes from the row of the card's present level alone, not from the sum of its
      // earlier prices.
      const yields = summed(dismantled.flatMap(card => levelOf(player, card)?.breakdown_reward ?? []))
      remove(player, dismantled)
      give(player, yields)
      player.send("fate.fate_dismantle_s2c", { id_list: dismantled.map(({ id }) => id) })
      player.send("goods.goods_show_s2c", { type: 0, reward_list: rewardsOf(yields) })
    },

    "fate.fate_fusion_c2s": fuse,

    "fate.fate_fusion_info_c2s"(player) {
      const { choice } = player.data("fate")
      player.send("fate.fate_fusion_info_s2c", {
        type: choice ? CHOICE_PENDING : 0,
        id_list: [],
        ...(choice && { old_fate: choice.old, new_fate: choice.now }),
      })
    },

    "fate.fate_fusion_choose_c2s"(player, { choose }) {
      const book = player.data("fate")
      const { choice } = book
      if (!choice) {
        refuse(player, Refusal.Invalid)
        return
      }
      // The local variable still holds both cards. A second request finds null and is refused, so
      // the refund is given only once.
      book.choice = null
      // Both results carry the same id, so whichever is chosen takes the place that the fusion
      // reserved.
      const card = choose ? choice.now : choice.old
      book.cards[card.id] = card
      give(player, choice.refund)
      player.send("fate.fate_fusion_choose_s2c", { new_fate: card, reward_list: rewardsOf(choice.refund) })
    },
  },
})

// Draws and fusion

function drawCards(player: Player, { type }: Messages["fate.fate_pray_c2s"]): void {
  const book = player.data("fate")
  // type is the number of draws and must be one of the counts that have a price.
  const option = ConfigGlobal.fate_draw_expend.find(([count]) => count === type)
  if (!option || Object.keys(book.cards).length >= ConfigGlobal.fate_bag_limit) refuse(player, Refusal.Invalid)
  else if (!payOrBuy(player, option[1])) refuse(player, Refusal.NotEnough)
  else {
    const rows = player.world.tables.Fate_draw.rows
    const drawn = Array.from({ length: type }, () => {
      book.wishes++
      book.blessing++
      // The present draw is already counted: with a limit of 10, nine draws without a guaranteed
      // row make the tenth choose among those rows only. Drawing one earlier by luck also sets the
      // count back to 0.
      const isSure = book.blessing >= ConfigGlobal.fate_draw_guaranteed
      const row = drawRow(isSure ? rows.filter(({ is_guaranteed }) => is_guaranteed) : rows)
      if (row.is_guaranteed) book.blessing = 0
      return row.reward
    })
    // Cards are added one by one, so of two new ones of the same kind only the first is marked as
    // new.
    const cards = drawn.map(([gtid]) => add(player, cardOf(player, gtid)))
    player.send("fate.fate_update_s2c", { type: CardUpdate.Changed, fate_list: cards })
    // The draws have raised wishes, which can open slots, so the client needs their states again.
    player.send("fate.fate_pos_update_s2c", { fate_pos_list: FATE_PLACES.map(place => placeOf(player, place)) })
    player.send("fate.fate_pray_s2c", { pray_point: book.blessing })
    player.send("goods.goods_show_s2c", { type: 0, reward_list: rewardsOf(drawn) })
  }
}

/** Fuses two cards. If a material has a skill, the player chooses between that one and the new card's own. */
function fuse(player: Player, { target_id, id_list }: Messages["fate.fate_fusion_c2s"]): void {
  const { cards, worn, choice } = player.data("fate")
  // The client has just requested the pending choice, which opens again.
  if (choice) return
  const recipe = player.world.tables.Fate_fusion.getDataByKey(target_id)
  // Repeated, worn and unknown ids drop out here, and the request then fails the test for two
  // cards.
  const used = [...new Set(id_list)].flatMap(id => (Object.values(worn).includes(id) ? [] : (cards[id] ?? [])))
  // Kinds and recipe pairs are both sorted as strings and joined, so the order of the materials
  // doesn't matter: 5 and 12 become "12,5" either way. Two cards of one kind match only a pair
  // that names it twice.
  const kinds = used.map(({ cfg_id }) => cfg_id).sort()
  const isPair = recipe?.material_fate_id.some(pair => String([...pair].sort()) === String(kinds))
  if (!recipe || used.length !== 2 || !isPair) {
    refuse(player, Refusal.Invalid)
    return
  }
  const refund = summed(used.flatMap(card => spentOn(player, card)))
  remove(player, used)
  const id_gone = used.map(({ id }) => id)
  const card = add(player, recipe.get_fate_id)
  card.skill = { skill_id: pickOne(recipe.passive_skill_group), skill_lv: between(1, 5) }
  // If both materials have a skill, the first one in the order of id_list is offered.
  const art = used.find(({ skill }) => skill)?.skill
  if (art) {
    // Takes the new card back out of the collection until the player has chosen. Its id stays
    // reserved, as last isn't lowered, and the refund waits in choice as well.
    delete cards[card.id]
    player.data("fate").choice = { old: { ...card, skill: art }, now: card, refund }
    player.send("fate.fate_fusion_info_s2c", {
      type: CHOICE_PENDING,
      id_list: id_gone,
      old_fate: { ...card, skill: art },
      new_fate: card,
    })
    return
  }
  give(player, refund)
  player.send("fate.fate_fusion_s2c", { new_fate: card, id_list: id_gone, reward_list: rewardsOf(refund) })
}

/**
 * Only the rows passed in take part, so a caller can narrow a draw by filtering them first.
 */
function drawRow(rows: readonly Row<"Fate_draw">[], draw?: Draw): Row<"Fate_draw"> {
  return pickBy(rows, ({ weights }) => weights, draw)
}

// Cards

function newCard(id: number, cfg_id: number): Card {
  return { id, cfg_id, lv: 1, is_red: 1 }
}

/** Adds a card. It is marked as new unless the player has another one of its kind. */
function add(player: Player, cfgId: number): Card {
  const book = player.data("fate")
  // Must be checked before the card is stored, or the card would find itself and never be marked.
  const isKnown = Object.values(book.cards).some(({ cfg_id }) => cfg_id === cfgId)
  const card = { ...newCard(++book.last, cfgId), is_red: isKnown ? 0 : 1 }
  book.cards[card.id] = card
  return card
}

function remove(player: Player, gone: readonly Card[]): void {
  for (const { id } of gone) delete player.data("fate").cards[id]
}

function rowOf(player: Player, { cfg_id }: Card): Row<"Fate"> {
  return player.world.tables.Fate.getDataByKey(cfg_id)!
}

/**
 * Undefined if the table has no row for this level; callers then treat the card as having no
 * price, yield or attributes.
 */
function levelOf(player: Player, { cfg_id, lv }: Card): Row<"Fate_level"> | undefined {
  return player.world.tables.Fate_level.getDataByKeys("fate_id", cfg_id, "level", lv)
}

/** Returns the goods spent on a card's levels. */
function spentOn(player: Player, { cfg_id, lv }: Card): GoodsPair[] {
  // Runs from level 1 to lv - 1, since a row's price leads to the level above it: a card at 4 has
  // paid rows 1, 2 and 3, and a card at 1 has paid nothing.
  const levels = Array.from({ length: lv - 1 }, (_, i) => i + 1)
  return summed(
    levels.flatMap(
      level => player.world.tables.Fate_level.getDataByKeys("fate_id", cfg_id, "level", level)?.expend ?? [],
    ),
  )
}

/**
 * Turns an item id into the cfg_id of its card, the first value of the item's effect. The item
 * must exist in Goods.
 */
function cardOf(player: Player, gtid: number): number {
  return Number(player.world.tables.Goods.getDataByKey(gtid)!.effect[0])
}

// Slots

function wornCards(player: Player): Card[] {
  const { cards, worn } = player.data("fate")
  // Empty slots hold 0, an id that no card has, so they drop out of the list.
  return FATE_PLACES.flatMap(place => cards[worn[place]!] ?? [])
}

/** Whether a worn card excludes a card from a slot. Ignores the card that it would replace. */
function isExcluded(player: Player, { cfg_id }: Card, place: number): boolean {
  const { cards, worn } = player.data("fate")
  return FATE_PLACES.some(other => {
    const card = other !== place && cards[worn[other]!]
    // Reads the lists of the worn cards, not that of the card passed in.
    return card && rowOf(player, card).mutually_exclusive.includes(cfg_id)
  })
}

/** Slots open after a number of draws. */
function stateOf(player: Player, place: number): PosState {
  const { worn, wishes } = player.data("fate")
  // fate_pos counts from 0, so slot 1 needs fate_pos[0] draws. The test for a known place comes
  // first and keeps the index in range.
  if (!FATE_PLACES.includes(place) || wishes < ConfigGlobal.fate_pos[place - 1]!) return PosState.lock
  return worn[place] ? PosState.Equipped : PosState.empty
}

/**
 * Describes a slot for the client. An unknown place counts as locked and gets the id 0.
 */
function placeOf(player: Player, place: number) {
  return { pos_id: place, state: stateOf(player, place), id: player.data("fate").worn[place] ?? 0 }
}

function sendAll(player: Player): void {
  const { cards, shown } = player.data("fate")
  player.send("fate.fate_info_s2c", {
    show_pos_id: shown,
    fate_pos_list: FATE_PLACES.map(place => placeOf(player, place)),
    fate_list: Object.values(cards),
  })
}
