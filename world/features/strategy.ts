/*
 * Runs an event in which the player builds a separate character, whose state is a `Strategist`
 * record per edition. Won chapters are kept outside that record, in the trial of `DUNGEON`, and
 * raise the character's level. `afterChanges` notices a new win and sends what depends on it.
 * Requests check that the event is open, take the price, change the record and then send the parts
 * recomputed from it. Milestones form a single chain: `step` is the one that comes next, and
 * `endStep` alone moves it on, whether it was free or paid for by an ad or a bundle.
 */
import type { KV } from "../../build/generated/messages"
import { update } from "../../src/base/update"
import { ChapterType } from "../../src/battle/enums"
import { ConfigGlobal } from "../../src/config/ConfigGlobal"
import { ActivityState, ActivityType } from "../../src/config/contract/activities"
import { ADS_TYPE } from "../../src/config/contract/ads"
import { AttributeList } from "../../src/config/contract/character"
import { LOCKED, MilestoneKind, StepPrice } from "../../src/config/contract/eventGames"
import { IDEA, LAUREL } from "../../src/config/contract/eventGoods"
import { PET_PLACES } from "../../src/config/contract/pets"
import { SKILL_PLACES } from "../../src/config/contract/skills"
import type { Row } from "../../src/config/Tables"
import { dayOf, editionsOf, skipToDay, stateOf } from "../activities"
import { amountOf, type GoodsPair, pay, reward, summed } from "../economy"
import { type Editions, feature } from "../Feature"
import { changeLayout, type Loadouts } from "../loadouts"
import type { Player } from "../Player"
import { pairsOf } from "../pairs"
import { Refusal, refuse } from "../refuse"
import { refuseIfShut } from "../refuseIfShut"
import type { Session } from "../Session"
import {
  attributesOf,
  choicesFor,
  jobRow,
  newStrategist,
  petsOf,
  piecesOf,
  type Strategist,
  skillsOf,
  stageOf,
  strategistOf,
} from "../strategy/strategist"
import { bestOf, passLevel, sendTrial, trialOf } from "../trials"

declare module "../Feature" {
  interface PlayerData {
    strategy: Editions<Strategist>
  }
}

/**
 * The key under which the trials keep the chapters of this event.
 */
const DUNGEON = ChapterType.StrategyActivity

/** The number of won chapters that each client has received. */
const sentBest = new WeakMap<Session, number>()

/** The strategy event: a separate character with its own job, equipment, skills, pets and chapters. */
export default feature({
  name: "strategy",
  fresh: () => ({}),
  editions: {
    types: [ActivityType.Strategy],
    fresh: newStrategist,
    /**
     * Also resets the chapters and removes the trophies of the last edition. The character begins with the skills and
     * pets that aren't locked.
     */
    onOpen(player) {
      // Paying the full amount empties the stock of trophies. They count towards milestones, so
      // leftovers would reach the new edition's first ones at once.
      pay(player, [[LAUREL, amountOf(player, LAUREL)]])
      // The chapters aren't part of the edition's record, so a fresh `Strategist` doesn't reset
      // them.
      update(trialOf(player, DUNGEON), { best: 0, next: 1 })
      sendTrial(player, DUNGEON)
      const { skillLine, petLine } = strategistOf(player)
      const { Strategy_activity_skill, Strategy_activity_pet } = player.world.tables
      equipUnlocked(skillLine, SKILL_PLACES, Strategy_activity_skill.rows)
      equipUnlocked(petLine, PET_PLACES, Strategy_activity_pet.rows)
    },
  },

  onEnter(player) {
    // Sets the starting point for `afterChanges`, so that entering the world doesn't itself look
    // like a newly won chapter.
    sentBest.set(player.session!, bestOf(player, DUNGEON))
  },

  /** A won chapter raises the level of the character. */
  afterChanges(player) {
    const best = bestOf(player, DUNGEON)
    // Cheap checks come first, as this runs after changes of any kind. While the event is closed
    // the number isn't stored, so the difference stays pending.
    if (!player.session || sentBest.get(player.session) === best || !eventDay(player)) return
    // From here on the same win isn't sent again to this client.
    sentBest.set(player.session, best)
    player.send("act.act_strategy_tab_level_s2c", { level: stageOf(player).level })
    player.send("act.act_strategy_tab_equip_s2c", { equip_list: piecesOf(player) })
    sendStrength(player)
    sendProgress(player)
  },

  adRewards: {
    [ADS_TYPE.AD_STRATEGY_ACTIVITY](player) {
      const step = nextStep(player)
      // An ad moves the chain just when the next milestone is one for ads and its condition is
      // met.
      if (step?.get_way[0] === StepPrice.Ad && isReached(player, step)) takeStep(player, step)
    },
  },

  onBundleBought(player, { id }) {
    const step = nextStep(player)
    // `get_way` holds the kind of price and then the bundle's id, so buying another bundle leaves
    // the chain alone.
    if (step?.get_way[0] === StepPrice.Bundle && step.get_way[1] === id) takeStep(player, step)
  },

  console: {
    /** "plans 3" skips to the third day of the event, wins the chapters of earlier days, and gives goods. */
    plans(player, [day = "1"]) {
      skipToDay(player.world, ActivityType.Strategy, Number(day))
      // "plans 3" selects the chapters with a `level` of 1 or 2. If there is one for each, the
      // player gets 10 * 2 = 20 trophies below.
      const won = player.world.tables.Strategy_activity_chapter.rows.filter(({ level }) => level < Number(day))
      if (won.length) passLevel(player, DUNGEON, won.length)
      reward(player, [
        [IDEA, 500],
        [LAUREL, 10 * won.length],
      ])
    },
  },

  claimRest(player, type) {
    if (type !== ActivityType.Strategy) return []
    // Players who weren't online during the event still have the trophies and chapters of an earlier one.
    if (player.data("strategy")[type]?.round !== editionsOf(player.world)[type]?.round) return []
    const steps = player.world.tables.Strategy_activity_milestone.rows
    // `claim` accepts just the current step and moves it on, so one pass in rising order of ids
    // collects successive milestones. At the first one that is unreached or has a price the chain
    // stops, because later ids no longer match.
    return steps.flatMap(({ id }) => claim(player, id) ?? [])
  },

  requests: {
    "act.act_strategy_tab_info_c2s"(player) {
      player.send("act.act_strategy_tab_info_s2c", {
        level: stageOf(player).level,
        job: strategistOf(player).job,
        equip_list: piecesOf(player),
        skill_list: skillsOf(player),
        pet_list: petsOf(player),
      })
    },

    "act.act_strategy_tab_equip_c2s": player =>
      player.send("act.act_strategy_tab_equip_s2c", { equip_list: piecesOf(player) }),

    "act.act_strategy_tab_job_c2s"(player, { job }) {
      if (refuseIfShut(player, ActivityType.Strategy)) return
      // A job of 0 asks for a reset. `payReset` takes the price at once, so nothing after this
      // line may refuse.
      const reason = job ? transferRefusal(player, job) : payReset(player)
      if (reason) {
        refuse(player, reason)
        return
      }
      strategistOf(player).job = job || ConfigGlobal.initial_job
      player.send("act.act_strategy_tab_job_s2c", { job: strategistOf(player).job })
      // Each job has its own weapon.
      player.send("act.act_strategy_tab_equip_s2c", { equip_list: piecesOf(player) })
      // Equipment has just changed with the job, so the attributes are worked out anew.
      sendStrength(player)
    },

    "act.act_strategy_tab_equip_rebuild_c2s"(player, { equip_id, attr_list }) {
      if (refuseIfShut(player, ActivityType.Strategy)) return
      const piece = piecesOf(player).find(({ config_id }) => config_id === equip_id)
      const row = piece && player.world.tables.Equipment.getDataByKey(equip_id)
      // The attributes that this piece may have. Without a row the list is empty and no choice
      // passes.
      const known = row ? choicesFor(player, row).map(({ attr_id }) => attr_id) : []
      const isFine =
        new Set(attr_list).size === piece?.rand_attr.length &&
        attr_list.length === piece.rand_attr.length &&
        attr_list.every(id => known.includes(id))
      // The choice must have as many attributes as the piece, without repeats: for two places, [5,
      // 5] fails because its set has one member. The price is taken after these checks.
      if (!piece || !isFine) refuse(player, Refusal.Invalid)
      else if (!pay(player, [[IDEA, stageOf(player).refresh_cost]])) refuse(player, Refusal.NotEnough)
      else {
        // Stored by location, not by item, so the choice belongs to the place on the body.
        strategistOf(player).extras[piece.location] = attr_list
        // Read again after the change, since the earlier `piece` was built with the old
        // attributes.
        const change_list = piecesOf(player).filter(({ location }) => location === piece.location)
        player.send("act.act_strategy_tab_equip_rebuild_s2c", { change_list })
        sendStrength(player)
      }
    },

    "act.act_strategy_tab_skill_unlock_c2s"(player, { skill_id }) {
      if (refuseIfShut(player, ActivityType.Strategy)) return
      const row = player.world.tables.Strategy_activity_skill.getDataByKey(skill_id)
      // `unlock` has already answered with a refusal if it returns false.
      if (!unlock(player, row, strategistOf(player).skills)) return
      player.send("act.act_strategy_tab_skill_s2c", {
        skill_list: skillsOf(player).filter(skill => skill.skill_id === skill_id),
      })
      sendStrength(player)
    },

    "act.act_strategy_tab_pet_unlock_c2s"(player, { pet_id }) {
      if (refuseIfShut(player, ActivityType.Strategy)) return
      const row = player.world.tables.Strategy_activity_pet.getDataByKey(pet_id)
      if (!unlock(player, row, strategistOf(player).pets)) return
      player.send("act.act_strategy_tab_pet_s2c", { pet_list: petsOf(player).filter(pet => pet.pet_id === pet_id) })
      sendStrength(player)
    },

    "act.act_strategy_tab_skill_c2s"(player, { pos_info }) {
      if (refuseIfShut(player, ActivityType.Strategy)) return
      // Taken before the layout changes, to find out afterwards which skills have moved.
      const before = skillsOf(player)
      // The position `LOCKED` marks skills that the character doesn't have yet. Those with any
      // other position may be placed.
      const owned = before.filter(({ pos_id }) => pos_id !== LOCKED).map(({ skill_id }) => skill_id)
      if (refuseMisplaced(player, pos_info, SKILL_PLACES, owned)) return
      const { skillLine } = strategistOf(player)
      changeLayout(skillLine, skillLine.tab, pos_info)
      // Compares by index, so `skillsOf` has to list the skills in the same order both times. A
      // skill pushed out of its slot is reported too, as its position changes.
      const skill_list = skillsOf(player).filter(({ pos_id }, i) => pos_id !== before[i]!.pos_id)
      player.send("act.act_strategy_tab_skill_s2c", { skill_list })
    },

    "act.act_strategy_tab_pet_c2s"(player, { pos_info }) {
      if (refuseIfShut(player, ActivityType.Strategy)) return
      // Works like the request for skills above: the list from before the change gives the owned
      // pets and is later compared by index.
      const before = petsOf(player)
      const owned = before.filter(({ pos }) => pos !== LOCKED).map(({ pet_id }) => pet_id)
      if (refuseMisplaced(player, pos_info, PET_PLACES, owned)) return
      const { petLine } = strategistOf(player)
      changeLayout(petLine, petLine.tab, pos_info)
      const pet_list = petsOf(player).filter(({ pos }, i) => pos !== before[i]!.pos)
      player.send("act.act_strategy_tab_pet_s2c", { pet_list })
    },

    "act.act_strategy_total_sp_info_c2s"(player, { type }) {
      const { battle, shown } = attributesOf(player)
      // Any type other than `Shown` gets the battle attributes, and a type of 0 is answered as
      // `Battle`.
      const list = type === AttributeList.Shown ? shown : battle
      player.send("act.act_strategy_total_sp_info_s2c", {
        type: type || AttributeList.Battle,
        list: pairsOf(list),
        attr_obj: [],
      })
    },

    "act.act_strategy_dungeon_info_c2s": sendProgress,

    "act.act_strategy_battle_pass_claim_c2s"(player, { battle_pass_id }) {
      // Uses `isShown` where other requests use `refuseIfShut`, as milestones have their own
      // period.
      const goods = isShown(player) ? claim(player, battle_pass_id) : undefined
      if (goods) reward(player, goods)
      else refuse(player, Refusal.Invalid)
    },

    "act.act_strategy_hour_reward_claim_c2s"(player) {
      if (refuseIfShut(player, ActivityType.Strategy)) return
      const record = strategistOf(player)
      const now = player.world.seconds()
      // A claim in the very second of `supplyAt` is accepted.
      if (record.supplyAt > now) {
        refuse(player, Refusal.Invalid)
        return
      }
      // The highest won chapter decides the extra goods. If it has no row, the basic supply is all
      // there is.
      const extra = player.world.tables.Strategy_activity_chapter.getDataByKey(bestOf(player, DUNGEON))?.extra_supply
      // The wait runs from the claim, not from the old time, so unclaimed supplies don't pile up.
      // With a wait of 3600, a claim at 10000 sets 13600.
      record.supplyAt = now + ConfigGlobal.strategy_activity_supply_cd
      reward(player, summed([...ConfigGlobal.strategy_activity_basic_supply, ...(extra ?? [])]))
      player.send("act.act_strategy_hour_reward_claim_s2c", {
        hour_reward_id: bestOf(player, DUNGEON),
        next_time: record.supplyAt,
      })
    },
  },
})

/** The day of the event. 0 if it isn't open. */
function eventDay({ world }: Player): number {
  return dayOf(world, ActivityType.Strategy)
}

/** Milestones can be claimed until the event closes. */
function isShown({ world }: Player): boolean {
  const edition = editionsOf(world)[ActivityType.Strategy]
  // Relies on the states being numbered in order, so that those after `Open` pass as well. Without
  // an edition the result is false.
  return !!edition && stateOf(edition, world.seconds()) >= ActivityState.Open
}

function sendStrength(player: Player): void {
  player.send("act.act_strategy_total_sp_update_s2c", { list: pairsOf(attributesOf(player).battle), attr_obj: [] })
}

function sendProgress(player: Player): void {
  const { step, supplyAt } = strategistOf(player)
  player.send("act.act_strategy_dungeon_info_s2c", {
    battle_pass_id: step,
    hour_reward_id: bestOf(player, DUNGEON),
    next_time: supplyAt,
  })
}

// Jobs

/** Returns the reason why the character can't change to a job yet. */
function transferRefusal(player: Player, job: number): Refusal | undefined {
  const { job_change, change_times } = jobRow(player)
  // The number of changes behind the current job selects the needed level. With levels [10, 30], a
  // job with `change_times` 1 needs 30. Past the end of the list there is no further change, which
  // is answered with `NotOpen`.
  const needed = ConfigGlobal.transfer_job_level[change_times]
  if (!job_change.includes(job)) return Refusal.Invalid
  return needed === undefined || stageOf(player).level < needed ? Refusal.NotOpen : undefined
}

function payReset(player: Player): Refusal | undefined {
  // Not a mere check: returning undefined means that the price has been taken.
  return pay(player, ConfigGlobal.strategy_activity_reset_job_cost) ? undefined : Refusal.NotEnough
}

// Skills and pets

function unlock(player: Player, row: Row<"Strategy_activity_pet"> | undefined, bought: number[]): boolean {
  // Rows with `is_unlock` belong to the character from the start, so they can't be bought, and
  // neither can one bought earlier. Both are refused before any payment.
  if (!row || row.is_unlock || bought.includes(row.id)) refuse(player, Refusal.Invalid)
  else if (!pay(player, [[IDEA, row.unlock_cost]])) refuse(player, Refusal.NotEnough)
  else {
    // `bought` is the list inside the player's record, so adding the id here is what stores the
    // purchase.
    bought.push(row.id)
    return true
  }
  return false
}

function equipUnlocked(
  line: Loadouts,
  places: readonly number[],
  rows: readonly Row<"Strategy_activity_pet">[] = [],
): void {
  // Cut to the number of places, so that each row has one: with three free rows and two places,
  // the first two rows are worn.
  const free = rows.filter(({ is_unlock }) => is_unlock).slice(0, places.length)
  const changes = free.map(({ id }, i) => ({ k: places[i]!, v: id }))
  changeLayout(line, line.tab, changes)
}

/** Refuses changes with an unknown slot or a locked skill or pet. Returns whether it has refused. */
function refuseMisplaced(
  player: Player,
  changes: readonly KV[],
  places: readonly number[],
  owned: readonly number[],
): boolean {
  // A value of 0 empties a slot and needs no ownership. One bad entry refuses all changes.
  const isFine = changes.every(({ k, v }) => places.includes(k) && (!v || owned.includes(v)))
  if (!isFine) refuse(player, Refusal.Invalid)
  return !isFine
}

// Milestones

type Milestone = Row<"Strategy_activity_milestone">

function nextStep(player: Player): Milestone | undefined {
  // Undefined once `step` has passed the last row, which ends all claims.
  return player.world.tables.Strategy_activity_milestone.getDataByKey(strategistOf(player).step)
}

function isReached(player: Player, { condition: [kind, needed] }: Milestone): boolean {
  if (kind === MilestoneKind.Laurels) return amountOf(player, LAUREL) >= needed
  // A milestone of a kind other than `Laurels` and `Chapters` has no condition and counts as
  // reached.
  return kind !== MilestoneKind.Chapters || bestOf(player, DUNGEON) >= needed
}

/** Claims the next milestone if it is free. Returns its goods, or undefined if it can't be claimed. */
function claim(player: Player, id: number): readonly GoodsPair[] | undefined {
  const step = nextStep(player)
  // An empty `get_way` means free. Since the id must be that of the current step, a repeated
  // request fails: the first one has moved the chain on.
  if (step?.id !== id || step.get_way.length || !isReached(player, step)) return undefined
  // `step` still holds the old row after this, so the reward returned is that of the claimed
  // milestone. Handing it over is left to the caller.
  endStep(player)
  return step.reward
}

/** Gives the reward of a milestone that an ad or a bundle has paid for. */
function takeStep(player: Player, step: Milestone): void {
  const goods: readonly GoodsPair[] = step.reward
  // Some milestones may have no goods of their own, and the chain still has to move on for them.
  if (goods.length) reward(player, goods)
  endStep(player)
}

function endStep(player: Player): void {
  // Goes up by exactly one, so milestone ids must follow each other without gaps.
  strategistOf(player).step++
  player.send("act.act_strategy_battle_pass_claim_s2c", { battle_pass_id: strategistOf(player).step })
}
