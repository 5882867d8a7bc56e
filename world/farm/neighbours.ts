import { HOUR } from "../../src/base/seconds"
import { CropState, HelpUpdate } from "../../src/config/contract/farm"
import { Relation } from "../../src/config/contract/friends"
import { OpenFunction } from "../../src/config/contract/functions"
import { headOf } from "../character"
import { relationOf } from "../features/friend"
import { functionsOf } from "../features/role"
import type { Player } from "../Player"
import { Bot, Habit } from "../people/Bot"
import { canBeStolen } from "./actions"
import type { Crop } from "./crops"
import { sendField, updateFarm } from "./fields"
import { fightThief } from "./fights"
import { beginTheft } from "./thefts"

/** Seconds that a ripe crop is safe. */
const GRACE = 300
/** Seconds that a farm is safe after a thief has come. */
const THEFT_PAUSE = 2 * HOUR
/** Seconds between two help requests of bots to the same player. */
const REQUEST_PAUSE = HOUR

/** A bot steals from a player of similar strength, or from another bot, which then asks a player for help. */
export function stealNearby(thief: Bot): void {
  const { world } = thief
  const players = world.store.roles
    .map(role => world.player(role))
    .filter(player => functionsOf(player).includes(OpenFunction.FUNC_FARM))
  for (const player of players) {
    if (!world.people.areNeighbours(thief, player) || !isMatch(thief, player)) continue
    updateFarm(player)
    if (!hadThief(player) && steal(thief, player, GRACE)) return
    const friends = player.data("friend").friends.flatMap(id => world.people.find(id) ?? [])
    const record = player.data("farm")
    const mayAsk = player.isOnline && record.quietUntil <= world.seconds()
    const owner = mayAsk ? friends.find(friend => friend instanceof Bot && friend !== thief) : undefined
    if (!owner) continue
    updateFarm(owner)
    const robbed = steal(thief, owner, 0)
    if (robbed) {
      record.quietUntil = world.seconds() + REQUEST_PAUSE
      askForHelp(player, robbed)
      return
    }
  }
}

/** Asks a friend for help against a thief. Bots with the habit `Accept` fight the thief. */
export function askForHelp(friend: Player, { owner, land, crop }: { owner: Player; land: number; crop: Crop }): void {
  if (crop.share_list.includes(friend.id)) return
  crop.share_list.push(friend.id)
  if (relationOf(friend, owner.id) === Relation.Blocked) return
  const { robber } = crop
  const request = {
    crop_id: crop.id,
    role_id: owner.id,
    land_id: land,
    robber_id: robber,
    name: owner.saved.name,
    head: headOf(owner),
  }
  friend.data("farm").requests.push(request)
  friend.send("home.home_farm_robber_share_update_s2c", { type: HelpUpdate.Add, robber_share: [request] })
  friend.ask(Habit.Accept, () => {
    if (crop.state === CropState.STEALING && crop.robber === robber) fightThief(friend, { owner, land, crop })
  })
}

function steal(thief: Bot, owner: Player, grace: number) {
  const { world } = thief
  for (const [land, crop] of Object.entries(owner.data("farm").lands)) {
    const isReady = crop?.state === CropState.MATURE && crop.start_time + grace <= world.seconds()
    if (!crop || !isReady || !canBeStolen(thief, crop)) continue
    beginTheft(thief, owner, crop)
    sendField(owner, +land)
    return { owner, land: +land, crop }
  }
  return undefined
}

function isMatch({ power }: Player, player: Player): boolean {
  return power > 0.4 * player.power && power < 1.4 * player.power
}

/** Whether a thief has left in the last THEFT_PAUSE seconds, successfully or not, or is still there. */
function hadThief(player: Player): boolean {
  const { thiefLeftAt, lands } = player.data("farm")
  const isSafe = thiefLeftAt > player.world.seconds() - THEFT_PAUSE
  return isSafe || Object.values(lands).some(crop => crop?.state === CropState.STEALING)
}
