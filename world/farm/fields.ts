import type { FarmCrop, FarmLand } from "../../build/generated/messages"
import { HOUR } from "../../src/base/seconds"
import { CropState } from "../../src/config/contract/farm"
import { seededDraw } from "../chance"
import type { Player } from "../Player"
import { Bot } from "../people/Bot"
import type { World } from "../World"
import { briefOf, type Crop, createCrop, nextChangeOf, setCropState } from "./crops"
import { endTheft } from "./thefts"

/** The owner of the farm that each player requested last. */
const viewedFarms = new WeakMap<Player, Player>()

/** Updates the crops of a farm to the current time, and sends changed fields to the owner. */
export function updateFarm(owner: Player): void {
  const now = owner.world.seconds()
  for (const [land, crop] of Object.entries(owner.data("farm").lands)) {
    if (!crop) {
      if (owner instanceof Bot) plantForBot(owner, +land, now)
      continue
    }
    let isChanged = false
    for (let change = nextChangeOf(crop); change && change <= now; change = nextChangeOf(crop)) {
      advance(owner, crop, change)
      isChanged = true
    }
    if (owner instanceof Bot) workAsBot(owner, +land, crop, now)
    else if (isChanged) sendField(owner, +land)
  }
}

function advance(owner: Player, crop: Crop, at: number): void {
  if (crop.state === CropState.STEALING) endTheft(owner, crop, true)
  else if (crop.state === CropState.GROWING) setCropState(crop, CropState.MATURE, at)
  else setCropState(crop, CropState.WAIT_FETCH, at)
}

/** Plants a crop on an empty field of a bot, at a random stage of its growth. */
function plantForBot(owner: Bot, land: number, now: number): void {
  const draw = seededDraw(`${owner.saved.name} ${land} ${owner.world.day()}`)
  const seed = owner.world.tables.Farm_seed.rows[Math.floor(3 * draw() ** 3)]!.id
  const crop = createCrop(owner, seed, now, 0, draw)
  const age = Math.round(1.4 * draw() * (crop.end_time - crop.start_time))
  crop.start_time -= age
  crop.end_time -= age
  if (crop.end_time <= now) setCropState(crop, CropState.MATURE, crop.end_time)
  owner.data("farm").lands[land] = crop
}

/** Replaces a ripe crop of a bot with a new one, some hours after it became ripe. */
function workAsBot(owner: Bot, land: number, crop: Crop, now: number): void {
  const rest = HOUR * (1 + (owner.number % 3))
  let next = crop
  while (next.state === CropState.MATURE && next.start_time + rest <= now) {
    next = createCrop(owner, next.seed_id, next.start_time + rest)
    if (nextChangeOf(next) <= now) setCropState(next, CropState.MATURE, nextChangeOf(next))
  }
  owner.data("farm").lands[land] = next
}

export function fieldOf(owner: Player, land: number): FarmLand {
  const crop = owner.data("farm").lands[land]
  return { id: land, crop: crop && cropOf(owner.world, crop) }
}

function cropOf(world: World, { gathering: _, robber, ...crop }: Crop): FarmCrop {
  const thief = robber ? world.people.find(robber) : undefined
  return { ...crop, robber: thief && briefOf(thief) }
}

/** Sends the player updates of this farm from now on. */
export function setViewedFarm(player: Player, owner: Player): void {
  viewedFarms.set(player, owner)
}

/** Sends a changed field to its owner and to visitors. `except` gets the field in the reply to a request. */
export function sendField(owner: Player, land: number, except?: Player): void {
  const viewers = owner.world.online.filter(player => player === owner || viewedFarms.get(player) === owner)
  const update = { code: 0, role_id: owner.id, new_land: fieldOf(owner, land) }
  for (const player of viewers) if (player !== except) player.send("home.home_farm_pick_s2c", update)
}
