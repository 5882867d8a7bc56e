import type { FarmCrop, FarmLand } from "../../build/generated/messages"
import { HOUR } from "../../src/base/seconds"
import { CropState } from "../../src/config/contract/farm"
import { seededDraw } from "../chance"
import type { Player } from "../Player"
import { Bot } from "../people/Bot"
import type { World } from "../World"
import { setCropState, briefOf, type Crop, nextChangeOf, createCrop } from "./crops"
import { endTheft } from "./thefts"

/** Whose farm each player asked for last. */
const viewedFarms = new WeakMap<Player, Player>()

/** Brings a farm to the present, and tells its owner which fields have changed. */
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

/** Somebody looks for the first time today: things have been growing for a while. */
function plantForBot(owner: Bot, land: number, now: number): void {
  const draw = seededDraw(`${owner.saved.name} ${land} ${owner.world.day()}`)
  const seed = owner.world.tables.Farm_seed.getDatas()![Math.floor(3 * draw() ** 3)]!.id
  const crop = createCrop(owner, seed, now, 0, draw)
  const age = Math.round(1.4 * draw() * (crop.end_time - crop.start_time))
  crop.start_time -= age
  crop.end_time -= age
  if (crop.end_time <= now) setCropState(crop, CropState.MATURE, crop.end_time)
  owner.data("farm").lands[land] = crop
}

/** Whoever isn't played harvests and plants again, a while after things are ripe. */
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

/** From now on the player hears what happens on somebody's fields. */
export function setViewedFarm(player: Player, owner: Player): void {
  viewedFarms.set(player, owner)
}

/** A field has changed: its owner hears of it, and whoever looks at it. `told` knows from the answer to a request. */
export function sendField(owner: Player, land: number, told?: Player): void {
  const concerned = owner.world.online.filter(player => player === owner || viewedFarms.get(player) === owner)
  const news = { code: 0, role_id: owner.id, new_land: fieldOf(owner, land) }
  for (const player of concerned) if (player !== told) player.send("home.home_farm_pick_s2c", news)
}
