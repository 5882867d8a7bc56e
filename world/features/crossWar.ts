/*
 * Runs the war in which players invade the maps of other servers. A player chooses a job, then a
 * server, then a map, looks at it from the landing map and finally enters the battle. Each map in
 * use has a `Battlefield`, found through `fieldOf` by round, server and scene; it reports fights
 * to `referee`, which turns them into points, goods and lost idle time. Results belong to one
 * edition of the war, while place and idle time lie in the surrounding record. Code that changes
 * server or scene must call `leaveField` first, because the old field can't be found afterwards.
 */
import type { IdleFight, Pos } from "../../build/generated/messages"
import { Texts } from "../../build/generated/texts"
import { TaskKind } from "../../content/tasks/kinds"
import { getOrAdd } from "../../src/base/getOrAdd"
import { DAY } from "../../src/base/seconds"
import { ActivityType } from "../../src/config/contract/activities"
import { MailKind } from "../../src/config/contract/mail"
import { RankList, warRewards } from "../../src/config/contract/ranks"
import {
  HOLY_MAP,
  MapEntry,
  MapExit,
  MEDAL,
  RaidResult,
  RevivalPlace,
  SceneKind,
  SceneObjState,
  SceneObjType,
  SHARD,
  WarSetting,
} from "../../src/config/contract/realmWar"
import { ArgumentKind } from "../../src/config/contract/text"
import { lastEdition, lastRound, nightsRun, openEdition } from "../activities"
import { headOf } from "../character"
import { type GoodsPair, give, pay, reward, rewardsOf, summed } from "../economy"
import { type Editions, feature } from "../Feature"
import { gameServers } from "../http/loginCentre"
import type { Player } from "../Player"
import { Bot } from "../people/Bot"
import { Refusal, refuse, refuseWith } from "../refuse"
import { refuseIfShut } from "../refuseIfShut"
import type { World } from "../World"
import { Battlefield, type Referee } from "../war/Battlefield"
import { realmsOf, takeHoly } from "../war/realms"
import { sendMail } from "./mail"
import { placesIn } from "./rank"

declare module "../Feature" {
  interface PlayerData {
    crossWar: Editions<WarRecord> & {
      /** The server whose map the player is on. 0: none. */
      server: number
      /** The map, a row of `Scene`. 0: none. */
      scene: number
      /**
       * The last position on the current map, stored when the player leaves or reconnects. It is
       * cleared when the server or map changes.
       */
      pos?: Pos
      /**
       * When the invasion ends, in server seconds. 0: no limit, as on the player's own server.
       */
      endTime: number
      /**
       * Set when the player enters at a chosen point, and passed to the client with the scene
       * info.
       */
      transferTime: number
      /**
       * Until this second, further sprints are ignored.
       */
      speedTime: number
      /** Seconds on maps for which no idle rewards were claimed yet, without the current stay. */
      idle: number
      /** When the current stay on a map began, in server seconds. 0: the player isn't on a map. */
      idleSince: number
      /**
       * Defeats by other players since the last claim of idle rewards, oldest first.
       */
      idleFights: IdleFight[]
    }
  }
}

/** The results of a player in one war. */
interface WarRecord {
  /**
   * A row of `Cross_war_job`. 0: none chosen yet, which bars the player from selecting a server.
   */
  job: number
  score: number
  kills: number
  monsters: number
  /** How often the player has invaded another server. */
  invasions: number
}

// Rows of `Cross_war_job`
const GUARD = 1
/**
 * Strikers earn half as many points again for defeating players, and scouts for defeating
 * monsters. Guards have halved losses and rests instead.
 */
const STRIKER = 2
const SCOUT = 3
/** War points and medals for a victory, by kind of opponent. */
const victoryRewards: Readonly<Record<SceneObjType, readonly [points: number, medals: number]>> = {
  [SceneObjType.Player]: [10, 5],
  [SceneObjType.Monster]: [4, 2],
  [SceneObjType.Holy]: [8, 4],
}
/** War points and medals for capturing a holy object. */
const captureReward = [150, 60] as const
/** Seconds that a hero stays on the map after the connection is lost. Longer than the longest wait for a revival. */
const RECONNECT_SECONDS = 90
/**
 * How long the higher speed lasts. The wait until the next sprint is a separate setting.
 */
const SPRINT_SECONDS = 12
/** The time of idle rewards that a defeat costs, in seconds. */
const DEFEAT_LOSS = 180
const MAX_IDLE_FIGHTS = 20
const MAX_WANTED = 10
/** The rank lists in the order of the reward mail. */
const ranks = [RankList.WarPoints, RankList.WarPower, RankList.WarKills, RankList.Realms] as const
/** Seconds until a player can start the next fight, by kind of opponent. */
const attackCooldowns = { [SceneObjType.Player]: 5, [SceneObjType.Monster]: 2, [SceneObjType.Holy]: 5 }

/**
 * Leaves out `pos`, so merging this into a record keeps the stored position unless the caller
 * clears it as well.
 */
const offMap = () => ({ server: 0, scene: 0, endTime: 0, transferTime: 0, speedTime: 0 })
/**
 * Builds a new object on each call, so that players don't share one `idleFights` array.
 */
const fresh = () => ({ idle: 0, idleSince: 0, idleFights: [], ...offMap() })

/** The war between realms. */
export default feature({
  name: "crossWar",
  fresh,
  editions: {
    types: [ActivityType.CrossWar],
    fresh: () => ({ job: 0, score: 0, kills: 0, monsters: 0, invasions: 0 }),
  },

  /** Gives bots results that grow with each day of the war. */
  botData(member, draw) {
    const { world } = member
    // While the next war is announced, the results of the last one stay.
    const nights = lastEdition(world, ActivityType.CrossWar) ? nightsRun(world, ActivityType.CrossWar) : 4
    // The extra 0.3 gives bots some results before the first night has passed. After 2 nights,
    // with both draws at 0.5, a bot has round(2.3 × 9 × 0.5) = 10 kills and round(2.3 × 16 × 0.5)
    // = 18 monsters, which makes 10 × 10 + 18 × 4 = 172 points.
    const days = nights + 0.3
    const [kills, monsters] = [Math.round(days * 9 * draw()), Math.round(days * 16 * draw())]
    const score = kills * victoryRewards[SceneObjType.Player][0] + monsters * victoryRewards[SceneObjType.Monster][0]
    // Spreads the three jobs over the bots by their numbers, giving 1 to 3 and never 0.
    const job = 1 + (member.number % 3)
    return {
      ...fresh(),
      [ActivityType.CrossWar]: {
        round: lastRound(world, ActivityType.CrossWar),
        job,
        score,
        kills,
        monsters,
        invasions: 0,
      },
    }
  },

  scores: {
    // Power counts only once the player has scored in this war.
    [RankList.WarPower]: player => (warRecordOf(player).score ? player.power : 0),
    [RankList.WarPoints]: player => warRecordOf(player).score,
    [RankList.WarKills]: player => warRecordOf(player).kills,
  },
  counts: {
    [TaskKind.WarHeroes]: player => warRecordOf(player).kills,
    [TaskKind.WarMonsters]: player => warRecordOf(player).monsters,
    [TaskKind.WarPoints]: player => warRecordOf(player).score,
  },
  onEventEnd: (world, type) => type === ActivityType.CrossWar && mailRankRewards(world),

  onEnter(player) {
    // After a lost connection the hero stays on the map for a while.
    const field = fieldOf(player)
    // Runs while the hero is still on the field, so that its position is stored for the reconnect
    // request and the absence earns no idle time.
    pauseIdleTime(player)
    field?.removeViewer(player)
    if (field)
      player.world.after(RECONNECT_SECONDS, () => {
        // The timer may fire after the player has returned or moved to another map. The hero is
        // removed only if the field is still the same and the player is neither fighting nor
        // choosing a place there.
        if (fieldOf(player) === field && !field.here.has(player) && !field.choosing.has(player)) leaveField(player)
      })
    sendSceneInfo(player)
  },

  due: player => player.data("crossWar").endTime,
  onDue(player) {
    // `endInvasion` resets `endTime` to 0, which this check takes as nothing to end.
    if (player.data("crossWar").endTime) endInvasion(player)
  },

  everySecond(player) {
    const field = fieldOf(player)
    // Covers the close of the war itself, which also sends home players whose stay has no end
    // time.
    if (field && !openEdition(player.world, ActivityType.CrossWar)) endInvasion(player)
    else field?.everySecond()
  },

  console: {
    /** "war 2 1" puts the hero on the first map of realm 2. */
    war(player, [server = "2", scene = "1"]) {
      leaveField(player)
      const endTime = player.world.seconds() + settingOf(player.world, WarSetting.Invasion)
      const place = { server: Number(server), scene: Number(scene), pos: { x: 0, y: -1500 } }
      Object.assign(player.data("crossWar"), offMap(), place, { endTime })
      // Selecting a server requires a job, so the command supplies one if there is none.
      warRecordOf(player).job ||= STRIKER
      sendSceneInfo(player)
    },
    /** "holy 5" leaves 5% of the hit points of the holy objects on the hero's map. */
    holy(player, [percent]) {
      // Hit points count in hundredths of a percent, so 5 becomes 500.
      for (const object of fieldOf(player)?.all.values() ?? [])
        if (object.kind === SceneObjType.Holy) object.hp = Number(percent) * 100
    },
  },

  requests: {
    "cross_war.cross_war_info_c2s": sendWarInfo,
    "cross_war.cross_war_scene_info_c2s": sendSceneInfo,

    "cross_war.cross_war_choose_job_c2s"(player, { job }) {
      if (refuseIfShut(player, ActivityType.CrossWar)) return
      const record = warRecordOf(player)
      const hasLevel = player.saved.level >= settingOf(player.world, WarSetting.Level)
      if (!hasLevel || !player.world.tables.Cross_war_job.getDataByKey(job)) refuse(player, Refusal.NotOpen)
      else if (record.job && !pay(player, [priceOf(player.world, WarSetting.ChangeJob)]))
        refuse(player, Refusal.NotEnough)
      else {
        record.job = job
        player.send("cross_war.cross_war_choose_job_s2c", { new_job: job })
      }
    },

    "cross_war.cross_war_scene_select_c2s"(player, { serv_id }) {
      if (refuseIfShut(player, ActivityType.CrossWar)) return
      const record = warRecordOf(player)
      // The list holds ids that need converting to numbers before they can match `serv_id`.
      const isKnown = gameServers.some(({ id }) => Number(id) === serv_id)
      const isAtHome = serv_id === player.saved.server_id
      // Going home is free, and so is the first invasion of a war. Payment is tried only when
      // everything else is in order.
      if (!isKnown || !record.job) refuse(player, Refusal.NotOpen)
      else if (!isAtHome && record.invasions && !pay(player, [priceOf(player.world, WarSetting.Invade)]))
        refuse(player, Refusal.NotEnough)
      else {
        leaveField(player)
        const endTime = isAtHome ? 0 : player.world.seconds() + settingOf(player.world, WarSetting.Invasion)
        // `server` must follow `offMap()`, whose 0 would otherwise overwrite it. The scene stays 0
        // until the player picks a map.
        Object.assign(player.data("crossWar"), offMap(), { server: serv_id, endTime, pos: undefined })
        if (!isAtHome) record.invasions++
        sendSceneInfo(player)
        player.send("cross_war.cross_war_scene_select_s2c", {})
      }
    },

    "cross_war.cross_war_scene_transfer_c2s"(player, { scene_base }) {
      const record = player.data("crossWar")
      if (!record.server || !player.world.tables.Scene.getDataByKey(scene_base)) {
        refuse(player, Refusal.Invalid)
        return
      }
      // The landing map opens nevertheless, but players can't land.
      if (scene_base === HOLY_MAP && !isHolyOpen(player.world)) refuse(player, Refusal.NotOpen)
      // Must run before `scene` changes, and before the next check, because it stores the position
      // on the old map in `pos`.
      leaveField(player)
      // Coordinates of another map mean nothing here. Choosing the same map again keeps them.
      if (record.scene !== scene_base) record.pos = undefined
      record.scene = scene_base
      enterSelectMap(player)
    },

    // The landing map has received all objects already.
    "cross_war.cross_war_scene_transfer_slide_c2s"() {},

    "cross_war.cross_war_scene_enter_c2s"(player, { type, pos }) {
      const record = player.data("crossWar")
      // The holy map is checked again, because the landing map can be opened while it is still
      // closed.
      if (!record.server || !record.scene || (record.scene === HOLY_MAP && !isHolyOpen(player.world))) {
        refuse(player, Refusal.NotOpen)
        player.send("scene.scene_leave_s2c", { type: MapExit.LandingMap })
        return
      }
      // Only landing at a chosen point starts the wait. Other entries use the stored position and
      // ignore the one sent by the client.
      if (type === MapEntry.AtPoint)
        record.transferTime = player.world.seconds() + settingOf(player.world, WarSetting.Transfer)
      enterBattleMap(player, type === MapEntry.AtPoint ? pos : record.pos)
    },

    "cross_war.cross_war_scene_transfer_close_c2s"(player) {
      leaveField(player)
      sendSceneInfo(player)
    },

    "cross_war.cross_war_reconnect_c2s"(player, { val }) {
      // Clients send the kind of their map plus 1.
      const kind = val - 1
      // `onEnter` has stored `pos` by now, so the hero can return to where it stood.
      const { scene, pos } = player.data("crossWar")
      if (!scene) player.send("scene.scene_leave_s2c", { type: MapExit.Home })
      else if (kind === SceneKind.Select) enterSelectMap(player)
      else if (kind === SceneKind.Battle) enterBattleMap(player, pos)
    },

    "cross_war.cross_war_scene_speed_c2s"(player) {
      const record = player.data("crossWar")
      const [field, now] = [fieldOf(player), player.world.seconds()]
      const object = field?.objectOf(player)
      // Too early, or without a hero on the map, the request is dropped without an answer.
      if (!field || !object || record.speedTime > now) return
      record.speedTime = now + settingOf(player.world, WarSetting.Hurry)
      // The default speed of 300 becomes 480.
      field.setSpeed(object, Math.round(speedOf(player) * 1.6))
      sendSceneInfo(player)
      // The normal speed is looked up when the sprint ends, so a job changed meanwhile counts.
      player.world.after(SPRINT_SECONDS, () => field.setSpeed(object, speedOf(player)))
    },

    "cross_war.cross_war_revive_c2s"(player, { type }) {
      const field = fieldOf(player)
      const object = field?.objectOf(player)
      if (!field || object?.state !== SceneObjState.Dead) return
      const isOnTheSpot = type === RevivalPlace.OnTheSpot
      const isAtHome = field.server === player.saved.server_id
      // While dead, `until` holds the end of the rest, and no payment shortens it.
      if (object.until > player.world.seconds()) refuse(player, Refusal.Invalid)
      else if (isOnTheSpot && !isAtHome && !pay(player, [priceOf(player.world, WarSetting.ReviveOnTheSpot)]))
        refuse(player, Refusal.NotEnough)
      else {
        player.send("cross_war.cross_war_revive_s2c", {})
        field.revive(object, isOnTheSpot ? undefined : field.randomPlace())
      }
    },

    "cross_war.cross_war_idle_reward_c2s"(player) {
      const { idleFights } = player.data("crossWar")
      player.send("cross_war.cross_war_idle_reward_s2c", { last_time: idleStart(player), report_list: idleFights })
    },

    "cross_war.cross_war_get_idle_reward_c2s"(player) {
      const { world } = player
      const record = player.data("crossWar")
      // The setting lists the seconds per reward step first and the longest time that counts
      // third. Without the setting, `most` is 0 and nothing can be claimed.
      const [step = 60, , most = 0] = world.tables.Cross_war_kv.getDataByKey(WarSetting.Idle)?.value.map(Number) ?? []
      const earned = Math.min(world.seconds() - idleStart(player), most)
      // Only full steps pay out: with steps of 60 seconds, 200 seconds give 3 rewards.
      const steps = Math.floor(earned / step)
      if (!steps) {
        refuseWith(player, Texts.AllClaimed)
        return
      }
      // The reward depends on the power at the time of the claim. A `highest` of 0 means no upper
      // limit.
      const row = world.tables.Cross_war_idle_reward.rows.find(({ power: [least = 0, highest = 0] }) => {
        return player.power >= least && (!highest || player.power <= highest)
      })
      reward(player, row?.reward.map(([gtid, num]) => [gtid, num * steps]) ?? [])
      // Keeps the remainder for the next claim, 20 of the 200 seconds above. Time beyond `most` is
      // lost, since `earned` was capped before.
      setIdleTime(player, earned - steps * step)
      record.idleFights = []
      player.send("cross_war.cross_war_get_idle_reward_s2c", { new_last_time: idleStart(player) })
    },

    "cross_war.cross_war_kill_list_c2s"(player) {
      const { people } = player.world
      const home = player.saved.server_id
      // Finds the map of the requesting player's server on which `who` has a hero, if there is
      // one.
      const fieldOfHome = (who: Player) =>
        [...(fields.get(player.world)?.values() ?? [])].find(({ server, all }) => server === home && all.has(who.id))
      // Bots that aren't on a map join the map that the player enters.
      const hunters = people.all
        .filter(who => who.saved.server_id !== home && killsOf(who) && (who instanceof Bot || fieldOfHome(who)))
        .sort((a, b) => killsOf(b) - killsOf(a))
      // For a bot without a hero there, the map is derived from its id, a number from 1 to
      // `HOLY_MAP`. The same bot is thus announced on the same map each time.
      player.send("cross_war.cross_war_kill_list_s2c", {
        list: hunters.slice(0, MAX_WANTED).map(who => ({
          serv_id: who.saved.server_id,
          name: who.saved.name,
          head: headOf(who),
          scene_base: fieldOfHome(who)?.scene ?? 1 + (who.id % HOLY_MAP),
          kill_num: killsOf(who),
        })),
      })
    },

    "cross_war.cross_war_is_holy_open_c2s"(player) {
      player.send("cross_war.cross_war_is_holy_open_s2c", { is_holy_open: Number(isHolyOpen(player.world)) })
    },

    "scene.scene_obj_move_c2s"(player, { move_info }) {
      fieldOf(player)?.order(player, move_info)
    },

    "scene.scene_battle_over_c2s"(player) {
      fieldOf(player)?.settleFights(player)
    },

    "scene.scene_leave_c2s"(player) {
      leaveField(player)
      // Unlike `leaveField` alone, this ends the invasion: server, end time and position are all
      // cleared.
      Object.assign(player.data("crossWar"), offMap(), { pos: undefined })
      sendSceneInfo(player)
    },
  },
})

/**
 * The rules that a `Battlefield` asks for during fights. One object serves all fields, because it
 * keeps no state and looks everything up by player.
 */
const referee: Referee = {
  speedOf,
  reachOf: player => jobOf(player)?.attack_distance ?? 0,
  lossOf: player => (warRecordOf(player).job === GUARD ? 0.5 : 1),

  restOf(player, deaths, isAtHome) {
    // The rest grows along a list indexed by the number of deaths, and the last value applies
    // beyond its end. With rests of 10, 20 and 30 seconds, 5 deaths give 30.
    const rests = player.world.tables.Cross_war_kv.getDataByKey(WarSetting.Rest)?.value ?? []
    const rest = isAtHome ? settingOf(player.world, WarSetting.RestAtHome) : Number(rests[deaths] ?? rests.at(-1) ?? 0)
    // Guards rest half as long, rounded up: 15 seconds become 8.
    return warRecordOf(player).job === GUARD ? Math.ceil(rest / 2) : rest
  },

  onVictory(winner, loser, field) {
    // A victory over a holy object that still has hit points counts as an ordinary one. At 0 the
    // object changes hands.
    const isTaken = loser.kind === SceneObjType.Holy && loser.hp <= 0
    // Stands before the return for bots, so that they can capture holy objects as well.
    if (isTaken) takeHoly(winner.world, winner.saved.server_id, field.server)
    // The results of bots grow at midnight only, by `botData`.
    if (winner instanceof Bot) return
    const record = warRecordOf(winner)
    const [points, medals] = isTaken ? captureReward : victoryRewards[loser.kind]
    // Holy objects are paired with 0, the value for no job, so they bring neither strikers nor
    // scouts a bonus.
    const isGoodAtIt =
      record.job ===
      { [SceneObjType.Player]: STRIKER, [SceneObjType.Monster]: SCOUT, [SceneObjType.Holy]: 0 }[loser.kind]
    // A striker gets 15 points instead of 10 for a player, and a scout 6 instead of 4 for a
    // monster. Medals don't grow with the bonus.
    record.score += isGoodAtIt ? Math.round(points * 1.5) : points
    if (loser.kind === SceneObjType.Player) record.kills++
    else if (loser.kind === SceneObjType.Monster) record.monsters++
    const until = winner.world.seconds() + attackCooldowns[loser.kind]
    winner.send("scene.scene_obj_attack_cd_s2c", { attack_cd: [{ k: loser.kind, v: until }] })
    const goods = [[loser.kind === SceneObjType.Holy ? SHARD : MEDAL, medals]]
    give(winner, goods)
    winner.send("cross_war.cross_war_goods_show_s2c", { reward_list: rewardsOf(goods) })
    sendSceneInfo(winner)
  },

  onDefeat(loser, { player: winner }) {
    // Only defeats by another player or a bot cost idle time. Without a player behind the winner,
    // nothing is taken.
    if (loser instanceof Bot || !winner) return
    const record = loser.data("crossWar")
    // Shortens the claimable time without going below zero: 500 seconds become 320, and 100 become
    // 0.
    setIdleTime(loser, Math.max(loser.world.seconds() - idleStart(loser) - DEFEAT_LOSS, 0))
    const { saved } = winner
    record.idleFights.push({
      serv_id: saved.server_id,
      name: saved.name,
      result: RaidResult.Lost,
      time: loser.world.seconds(),
      reduce_time: DEFEAT_LOSS,
      head: headOf(winner),
    })
    // Drops the oldest reports: with 21 entries, one goes. Below the limit the count is negative,
    // and `splice` removes nothing.
    record.idleFights.splice(0, record.idleFights.length - MAX_IDLE_FIGHTS)
  },
}

/** The battlefields of a world, by "round/server/scene". */
const fields = new WeakMap<World, Map<string, Battlefield>>()

/**
 * Looks a field up without ever creating one. The round in the key keeps a new war from finding
 * the fields of the last one.
 */
function fieldOf(player: Player): Battlefield | undefined {
  const { server, scene } = player.data("crossWar")
  const { round } = warRecordOf(player)
  return server && scene ? fields.get(player.world)?.get(`${round}/${server}/${scene}`) : undefined
}

/**
 * Finds or creates the field for the player's current server and scene, so both must be set before
 * the call.
 */
function openField(player: Player): Battlefield {
  const { world } = player
  const { server, scene } = player.data("crossWar")
  const { round } = warRecordOf(player)
  const known = getOrAdd(fields, world, () => new Map())
  // Players who lost the connection and haven't returned would keep bots on their battlefields.
  for (const { here, choosing } of known.values())
    for (const other of [...here, ...choosing])
      if (!other.isOnline && world.seconds() - other.lastSeen > RECONNECT_SECONDS) leaveField(other)
  // Has to be built exactly as in `fieldOf`, or the new field would never be found again.
  const key = `${round}/${server}/${scene}`
  return getOrAdd(known, key, () => new Battlefield(world, server, scene, referee))
}

/** Takes the player off the map. The invasion goes on. */
function leaveField(player: Player): void {
  // Must come first, because the position can be read only while the hero is on the field.
  pauseIdleTime(player)
  fieldOf(player)?.leave(player)
}

/** Stops collecting idle rewards, and stores the player's position for a return. */
function pauseIdleTime(player: Player): void {
  const record = player.data("crossWar")
  const field = fieldOf(player)
  const object = field?.objectOf(player)
  if (field && object) record.pos = field.placeOf(object)
  // Moves the current stay into the sum. Setting the start to 0 afterwards makes a second call
  // harmless, which matters because both reconnecting and leaving come through here.
  if (record.idleSince) record.idle += player.world.seconds() - record.idleSince
  record.idleSince = 0
}

/**
 * Shows the map for choosing a place. The player is listed in `choosing`, not in `here`, and no
 * idle time begins.
 */
function enterSelectMap(player: Player): void {
  const field = openField(player)
  field.callBots(player)
  field.choosing.add(player)
  sendSceneInfo(player)
  player.send("scene.scene_enter_s2c", { type: SceneKind.Select, scene_base: field.scene })
  field.sendTo(player)
}

function enterBattleMap(player: Player, pos: Pos | undefined): void {
  const record = player.data("crossWar")
  const field = openField(player)
  // A player entering the battle moves from one set to the other. The timer in `onEnter` treats
  // membership of either as having returned.
  field.choosing.delete(player)
  field.here.add(player)
  field.enter(player, pos)
  // Keeps the start of a stay that is already running, so entering again loses no time.
  record.idleSince ||= player.world.seconds()
  sendSceneInfo(player)
  player.send("scene.scene_enter_s2c", { type: SceneKind.Battle, scene_base: field.scene })
  player.send("scene.scene_load_s2c", { scene_base: field.scene })
  field.sendTo(player)
}

function endInvasion(player: Player): void {
  // The results are reported before the player is sent home. They stay in the record, since only
  // the place is reset.
  const { score, kills, monsters } = warRecordOf(player)
  player.send("cross_war.cross_war_battle_report_s2c", { point: score, kill_role: kills, kill_monster: monsters })
  leaveField(player)
  Object.assign(player.data("crossWar"), offMap(), { pos: undefined })
  player.send("scene.scene_leave_s2c", { type: MapExit.Home })
  sendSceneInfo(player)
}

/**
 * Returns the results for the current edition, along with its `round`, which the keys of the
 * battlefields depend on.
 */
function warRecordOf(player: Player) {
  return player.edition("crossWar", ActivityType.CrossWar)
}

function killsOf(player: Player): number {
  return warRecordOf(player).kills
}

/** Mails the rank rewards of a war. Players who aren't in a list get the reward of its last rank. */
function mailRankRewards(world: World): void {
  // Bots and players without points get no mail.
  const fighters = world.people.all.filter(player => !(player instanceof Bot) && warRecordOf(player).score)
  const lists = ranks.map(placesIn)
  const placed = fighters.map(player => ({ player, places: lists.map(placeOf => placeOf(player)) }))
  for (const { player, places } of placed) {
    const goods = ranks.flatMap((rank, i) => {
      const rows = world.tables.Cross_war_rank_reward.getDataByList("type", warRewards[rank]) ?? []
      // No place becomes infinity, which fits only a row whose upper end is 0, meaning open. With
      // rows [1, 1], [2, 100] and [101, 0], both place 150 and no place give the third.
      const place = places[i] || Number.POSITIVE_INFINITY
      return rows.find(({ range: [from = 0, to = 0] }) => from <= place && (place <= to || !to))?.reward ?? []
    })
    // Lists the places in the order of `ranks`, with a dash where the player has none.
    const arg_list = places.map(place =>
      place ? { k: ArgumentKind.Number, v: place, name: "" } : { k: ArgumentKind.Name, v: 0, name: "–" },
    )
    // The rewards of all lists are added up, so each player receives a single mail.
    sendMail(player, MailKind.War, { goods: summed(goods), content: { id: Texts.RealmWarMail, arg_list } })
  }
}

function sendSceneInfo(player: Player): void {
  const { server, scene, pos, endTime, transferTime, speedTime } = player.data("crossWar")
  const { score, invasions } = warRecordOf(player)
  // `is_first` is 1 until the first invasion of the war, which is the free one.
  player.send("cross_war.cross_war_scene_info_s2c", {
    serv_id: server,
    scene_base: scene,
    pos,
    end_time: endTime,
    score,
    is_first: Number(!invasions),
    transfer_time: transferTime,
    speed_time: speedTime,
  })
}

function sendWarInfo(player: Player): void {
  const { job, score, kills, monsters } = warRecordOf(player)
  const serv_list = realmsOf(player.world)
  // The place is one more than the number of better scores, so equal scores share it: 50, 50 and
  // 30 points give places 1, 1 and 3.
  const places = player.world.people.all.filter(who => warRecordOf(who).score > score)
  const { rank = 0 } = serv_list.find(({ serv_id }) => serv_id === player.saved.server_id) ?? {}
  player.send("cross_war.cross_war_info_s2c", {
    job,
    serv_list,
    history_report: {
      // 0 tells the client that there are no results.
      serv_rank: score ? rank : 0,
      self_rank: places.length + 1,
      self_kill: kills,
      self_point: score,
      self_monster: monsters,
    },
  })
}

/** Whether the map of the holy objects is open, from the second day of a war on. */
function isHolyOpen(world: World): boolean {
  // Between wars there is no open edition, and the map is closed.
  const edition = openEdition(world, ActivityType.CrossWar)
  return !!edition && world.seconds() >= edition.open + DAY
}

/** Returns when the idle rewards would have started if the player had been on maps without a break. */
function idleStart(player: Player): number {
  const { idle, idleSince } = player.data("crossWar")
  const now = player.world.seconds()
  // With 100 seconds stored and a stay that began 50 seconds ago, the result is 150 seconds before
  // now. While the player is off the map, it moves along with the clock.
  return now - Math.max(0, idle + (idleSince ? now - idleSince : 0))
}

/** Sets the seconds for which idle rewards can be claimed now. */
function setIdleTime(player: Player, seconds: number): void {
  const record = player.data("crossWar")
  record.idle = seconds
  // Restarts a running stay, whose seconds would otherwise be counted on top of the new value. Off
  // the map, the 0 remains.
  record.idleSince &&= player.world.seconds()
}

/**
 * Undefined until a job is chosen, so callers need a default.
 */
function jobOf(player: Player) {
  return player.world.tables.Cross_war_job.getDataByKey(warRecordOf(player).job)
}

function speedOf(player: Player): number {
  return jobOf(player)?.speed ?? 300
}

/**
 * Reads the first value of a setting, or 0 if it is missing.
 */
function settingOf(world: World, id: WarSetting): number {
  return Number(world.tables.Cross_war_kv.getDataByKey(id)?.value[0] ?? 0)
}

/**
 * Reads a price, whose first value is itself a pair of goods id and amount. Without such a pair
 * the result is empty.
 */
function priceOf(world: World, id: WarSetting): GoodsPair {
  const [price] = world.tables.Cross_war_kv.getDataByKey(id)?.value ?? []
  return Array.isArray(price) ? price.map(Number) : []
}
