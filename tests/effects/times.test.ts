/*
 * Checks that things end or begin in the very second that the world announces. The tests read an
 * end time from a reply, move the shared clock to one second before it and then onto it, and ask
 * the world, or the client's caches, whether the thing still lasts. The clock moves on through all
 * tests, so each reads its times afresh. The last test compares event screens left open past the
 * end with newly opened ones. Mismatches gather in `wrong`, which is emptied before each test.
 */
import { afterAll, beforeAll, beforeEach, expect, it, vi } from "vitest"
import type { Messages } from "../../build/generated/messages"
import { schedule } from "../../content/activities/schedule"
import { HOUR, MINUTE } from "../../src/base/seconds"
import type { RequestName } from "../../src/base/wire/Protocol"
import { ActivityState, ActivityType } from "../../src/config/contract/activities"
import { Phase } from "../../src/config/contract/arena"
import { CaptiveExt, CombatType } from "../../src/config/contract/capture"
import { RedBagReply } from "../../src/config/contract/chat"
import { CardItemList } from "../../src/config/contract/eventGoods"
import { GuildSchedule } from "../../src/config/contract/guild"
import { GVG_LAST_STEP } from "../../src/config/contract/guildWar"
import { Stage } from "../../src/config/contract/hunt"
import { CardGift } from "../../src/config/contract/moonCards"
import { readSamples, type Sample } from "../../tools/samples"
import { editionsOf, startNow, stateOf } from "../../world/activities"
import { capture } from "../../world/capture/custody"
import { amountOf } from "../../world/economy"
import { Cosmetic, grant } from "../../world/features/cosmetics"
import { endOf, warIn } from "../../world/guildWar/War"
import type { Player } from "../../world/Player"
import { textOf } from "../../world/refuse"
import { book, bookingOf } from "../../world/wedding/bookings"
import { partyIn } from "../../world/wedding/Party"
import { growTo } from "../harness/grow"
import { Play } from "../harness/Play"
import { ScreenDriver } from "../harness/ScreenDriver"
import { differences, sightOf } from "../harness/sight"

let play: Play
let screens: ScreenDriver
let hero: Player
let wrong: string[]
/**
 * Read while the module loads, so that the samples are there for the screen driver as well as for
 * the last test.
 */
const features = await readSamples()

beforeAll(async () => {
  play = await Play.start()
  play.sendBotsOffline()
  screens = await ScreenDriver.enter(play, "anna", features, player => growTo(player, 60, 5))
  hero = play.player
  play.world.command(hero, "open 0")
  play.world.command(hero, "lead Papiertiger")
})
afterAll(() => play.stop())
beforeEach(() => {
  wrong = []
})

/** Moves the clock to a server time in seconds. */
function goTo(time: number): void {
  // The clock counts milliseconds. Advancing by the difference means that time which passed in
  // `play.run` isn't added on top. The tick then lets the world act on the new time.
  play.time.advance(time * 1000 - play.time.now)
  play.world.tick()
}

/** Checks that something lasts until the announced time, and not longer. */
function expectEnd(what: string, end = 0, lasts: () => boolean): void {
  // A missing end becomes 0 and is reported like one in the past. `lasts` isn't called in that
  // case, so callers may rely there on the entry that gave the end.
  if (end <= play.world.seconds()) {
    wrong.push(`${what}: no end is announced`)
    return
  }
  // For an end at 500, the thing has to last at 499 and be over at 500. `lasts` runs once at each
  // moment and may change the world, as several callers do by sending requests.
  goTo(end - 1)
  if (!lasts()) wrong.push(`${what} ends too early`)
  goTo(end)
  if (lasts()) wrong.push(`${what} ends too late`)
}

/** Handles a request of the hero, and returns its reply. */
function ask<K extends RequestName, R extends keyof Messages>(request: K, body: Messages[K], reply: R) {
  const sent = vi.spyOn(hero, "send")
  play.world.answer(hero, request, body)
  // Takes the latest message of this name, as a request can set off several. The result is
  // undefined if none was sent, which some callers use as their answer.
  const found = sent.mock.calls.findLast(([name]) => (name as string) === reply)
  sent.mockRestore()
  return found?.[1] as Messages[R] | undefined
}

it("captivities, offers, titles and parties end in the announced second", () => {
  const { world } = play
  const [other] = world.people.near(hero, 1)
  capture(other!, hero)
  const towerOf = (role_id: number) =>
    ask("capture_slave.capture_slave_info_c2s", { role_id }, "capture_slave.capture_slave_info_s2c")!
  // Asks the world anew with each call. The end of the protection is thus read after the first
  // check has moved the clock to the end of the captivity.
  const timeOf = (key: CaptiveExt) => towerOf(other!.id).role_info?.ext_list.find(({ k }) => k === key)?.v
  expectEnd("a captivity", timeOf(CaptiveExt.HeldUntil), () => towerOf(0).slaves_info.length > 0)
  const attack = { type: CombatType.Own, slave_id: other!.id }
  expectEnd("the protection of a freed captive", timeOf(CaptiveExt.SafeUntil), () => {
    // A code other than 0 means that the attack was refused, so the protection still holds.
    return !!ask("capture_slave.capture_slave_combat_c2s", attack, "capture_slave.capture_slave_combat_s2c")!.code
  })

  world.command(hero, "help 1")
  const calls = () => ask("guild.guild_help_info_c2s", { type: 0 }, "guild.guild_help_info_s2c")!.help_list
  const [call] = calls()
  expectEnd("a request for help", call?.end_time, () => calls().some(({ id }) => id === call!.id))

  // Two envelopes, because `expectEnd` tries to send one at each of its two moments and `pop` uses
  // them up.
  for (let i = 0; i < 2; i++) world.command(hero, "envelope 1")
  const envelopes = () => ask("red.red_all_list_c2s", {}, "red.red_all_list_s2c")!
  const own = envelopes().send_list.slice(-2)
  const { min: num, expiry_time } = own[0]!
  expectEnd("an envelope to send", expiry_time, () => {
    return !!ask("red.red_send_c2s", { id: own.pop()!.id, num }, "red.red_send_s2c")
  })
  // The envelope that the previous check sent a second before its end. This check depends on that
  // one having worked.
  const sent = envelopes().grab_list.at(-1)
  expectEnd("an envelope to grab", sent?.expiry_time, () => {
    return ask("red.red_grab_c2s", { id: sent!.id, type: 0 }, "red.red_grab_s2c")!.code !== RedBagReply.Gone
  })

  startNow(world, ActivityType.AutumnCard, 5)
  const [card] = CardItemList
  // With two copies, one on offer leaves fewer than two. The offer is over once the amount is back
  // at 2.
  hero.saved.goods[card!] = 2
  world.answer(hero, "act.act_card_send_c2s", { card_id: card!, type: CardGift.All, role_id: 0, id: 0 })
  const offer = ask("act.act_card_info_c2s", {}, "act.act_card_info_s2c")!.send_list.at(-1)
  expectEnd("the offer of a card", offer?.end_time, () => amountOf(hero, card!) < 2)

  grant(hero, Cosmetic.Title, 2, 100)
  const titles = () => ask("title.title_info_c2s", {}, "title.title_info_s2c")!.title_list
  expectEnd("a title", titles().find(({ cfg_id }) => cfg_id === 2)?.end_time, () => {
    return titles().some(({ cfg_id }) => cfg_id === 2)
  })

  book([hero, other!], 2, 1)
  // The announced time of the wedding is the end of the wait, so "lasts" means here that no party
  // has begun.
  expectEnd("the wait for a wedding", bookingOf(hero)?.at, () => !partyIn(world))
  // Each check moves the clock to the end of a stage, and the next round reads the stage that
  // follows. The loop stops when the world has no party or a different one.
  for (let party = partyIn(world); party && party === partyIn(world); ) {
    const { stage } = party
    expectEnd(`stage ${stage} of a wedding`, party.until, () => party === partyIn(world) && party.stage === stage)
  }

  world.command(hero, "war 2 1")
  const stay = () => ask("cross_war.cross_war_scene_info_c2s", {}, "cross_war.cross_war_scene_info_s2c")!
  expectEnd("an invasion", stay().end_time, () => stay().serv_id > 0)
  expect(wrong).toEqual([])
})

it("the steps of the guild war end in the announced second, also on the client", async () => {
  const { ISN } = screens.client.realm
  const war = warIn(play.world)
  goTo(play.world.nextMonday())
  // The war makes up for missed steps, one per second.
  while (endOf(war) <= play.world.seconds()) goTo(play.world.seconds() + 1)
  // Goes on while the war is at the step expected next. If a step failed to change, or the war
  // starts over, the loop stops.
  for (let step = war.step; step <= GVG_LAST_STEP && step === war.step; step++) {
    const { time_list } = ask("gvg.gvg_info_c2s", {}, "gvg.gvg_info_s2c")!
    expectEnd(`step ${step}`, time_list.find(time => time.step === step)?.end_time, () => war.step === step)
    // Gives the client time to receive the new step before its cache is read.
    await play.run(0.3, 0.1)
    const shown = ISN("GvGDataCache").factStep
    if (shown !== war.step) wrong.push(`the client shows step ${shown}, not ${war.step}`)
  }
  expect(wrong).toEqual([])
})

it("the arena's season and the phases of the tournament end in the announced second", () => {
  const arena = () => ask("arena.arena_rank_list_c2s", {}, "arena.arena_rank_list_s2c")!
  const tournament = () => ask("cross_pvp.cross_pvp_info_c2s", {}, "cross_pvp.cross_pvp_info_s2c")!
  // A score that is easy to recognise. As long as the season lasts, the reply repeats it, and any
  // other value shows that the season has changed.
  hero.data("arena").score = 9999
  expectEnd("the arena's season", arena().end_time, () => arena().my_score === 9999)
  // The phases have to come in this order, as the end of one check is where the next begins. Each
  // end time is asked for when its turn comes.
  for (const phase of [Phase.SignUp, Phase.Grading, Phase.Battle, Phase.Ended])
    expectEnd(`phase ${phase} of the tournament`, tournament().end_time, () => tournament().type === phase)
  expect(wrong).toEqual([])
})

it("the guild's activities begin at the times of its calendar", async () => {
  const { world } = play
  const hasBegun = async (id: number) => {
    await play.run(0.3, 0.1)
    // Most activities are judged by what the client has been told. The hunt is judged by the stage
    // in the world's reply.
    if (id !== GuildSchedule.Hunt) return screens.client.realm.ISN("GuildDataCache").act_list.get(id) === 1
    return ask("guild_boss.guild_boss_info_c2s", {}, "guild_boss.guild_boss_info_s2c")!.stage === Stage.Fight
  }
  for (const { id, time_desc } of world.tables.Activity_schedule.rows)
    for (const time of textOf(hero, Number(time_desc)).match(/\d+:\d+/g) ?? []) {
      // For "8:30", the activity begins 8 * 3600 + 30 * 60 = 30,600 seconds after the midnight
      // that the world returns.
      const [hours = 0, minutes = 0] = time.split(":").map(Number)
      const begins = world.midnight(1) + hours * HOUR + minutes * MINUTE
      // Activities that were missed run first.
      for (let minute = 60; minute > 0; minute--) goTo(begins - minute * MINUTE)
      goTo(begins - 1)
      // The second before has to be checked first, because the clock can't go back.
      if (await hasBegun(id)) wrong.push(`activity ${id} begins before ${time}`)
      goTo(begins)
      if (!(await hasBegun(id))) wrong.push(`activity ${id} doesn't begin at ${time}`)
    }
  expect(wrong).toEqual([])
})

it("events begin and end in the announced second, also on the client", async () => {
  const { world } = play
  const { ISN } = screens.client.realm
  for (const { types } of schedule) startNow(world, types[0]!, 2, 1)
  // Many events share their times, so the set avoids visiting the same second twice.
  const times = new Set(Object.values(editionsOf(world)).flatMap(({ open, show, end }) => [open, show, end]))
  // Sorted by number, since the clock moves forwards, and without times that have already passed.
  for (const time of [...times].filter(time => time > world.seconds()).sort((a, b) => a - b))
    for (const now of [time - 1, time]) {
      goTo(now)
      await play.run(0.3, 0.1)
      // Looks at every event at each moment, so that one changing at another event's time is
      // noticed too.
      for (const [type, edition] of Object.entries(editionsOf(world))) {
        const state = stateOf(edition, now)
        // An event that the client doesn't know counts as `Null`, which is right as long as the
        // world gives it the same state.
        const shown = ISN("ActivityDataCache").GetActivityInfo(Number(type))?.state ?? ActivityState.Null
        if (shown !== state) wrong.push(`event ${type} has state ${shown}, not ${state}`)
      }
    }
  expect(wrong).toEqual([])
})

it("event screens that are open when the event ends show the same as when they are opened again", async () => {
  const { world } = play
  const samples = features.filter(({ feature }) => feature.startsWith("activity/")).map(({ samples }) => samples)
  // Merges the samples of all activity features into one record by the name of the view.
  const all = Object.entries<Sample>(Object.assign({}, ...samples))
  // These screens need nothing but an open event. Replies don't name the event of a den, so only one den can be open.
  const views = all.filter(([name]) => /(Store|Find|HalloweenPvp)View$/.test(name))
  for (const { types } of schedule) startNow(world, types[0]!, 3)
  await play.run(1, 0.5)
  for (const [view, sample] of views) screens.open(view, sample)
  await play.run(2, 0.2)
  // Ends all events together one second from now, while the screens are open, and the run that
  // follows carries them past it.
  for (const edition of Object.values(editionsOf(world))) edition.show = world.seconds() + 1
  await play.run(2, 0.2)
  // All screens are recorded before the first `destroyAll`, which would take the remaining ones
  // away.
  const before = views.map(([view]) => sightOf(screens.find(view)!))
  for (const [i, [view, sample]] of views.entries()) {
    // Removes the old screens, so that `show` has to build the view from the state after the end.
    await screens.destroyAll()
    await screens.show(view, sample)
    await play.run(0.4, 0.2)
    wrong.push(...differences(view, before[i]!, sightOf(screens.find(view)!)).map(found => view + found))
  }
  expect(wrong).toEqual([])
})
