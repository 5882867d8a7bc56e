/*
 * Checks what the game world answers to requests that it must refuse, such as purchases outside an
 * event's time, names already in use and malformed messages. The first two tests call the world
 * directly for its heroes and read the sent errors or the saved names; the last goes through a
 * client's network. Each test starts its own game, which is stopped after it.
 */
import { afterEach, expect, it, vi } from "vitest"
import { ActivityType } from "../src/config/contract/activities"
import { GuildSetting } from "../src/config/contract/guild"
import { startNow } from "../world/activities"
import { buy } from "../world/features/mall"
import { guildOf } from "../world/guilds/guilds"
import { Refusal } from "../world/refuse"
import { enterAs } from "./harness/enter"
import { Play } from "./harness/Play"

let play: Play
afterEach(() => play?.stop())

it("sends the reason for a refusal in the player's language", async () => {
  play = await Play.start()
  const { world } = play
  const [hero, other] = [world.addHero("anna"), world.addHero("ben")]
  other.saved.name = "Ben"
  const said = vi.spyOn(hero, "send")
  // Runs one request and returns the errors sent to the hero because of it, since the spy is
  // cleared first. With a negative code the message holds the text; any other code is returned as
  // it is, as for a name that is taken.
  const reasonFor = (act: () => void) => {
    said.mockClear()
    act()
    const answers = said.mock.calls.flatMap(([name, body]) => (name === "error.error_info_s2c" ? body : []))
    return answers.map(answer => {
      const { code, msg } = answer as { code: number; msg: string }
      return code < 0 ? msg : code
    })
  }
  const goods = world.tables.Mall.rows.find(
    ({ condition: [rule] }) => rule?.[0] === "activity_group" && rule[1] === ActivityType.Autumn,
  )!
  startNow(world, ActivityType.Autumn, 3, 1)
  // An hour passes after the start was set a day ahead, which is why 23h are left.
  play.time.now += 3_600_000
  expect([
    reasonFor(() => buy(hero, goods, 1)),
    reasonFor(() => world.answer(hero, "role.role_rename_c2s", { name: "Ben" })),
    reasonFor(() => world.answer(hero, "role.role_rename_c2s", { name: " " })),
    reasonFor(() => world.answer(hero, "friend.friend_give_and_claim_gift_c2s", {})),
  ]).toEqual([
    ["Begins in 23h"],
    [Refusal.NameTaken],
    ["That name is too short or too long"],
    ["You have given and taken for today"],
  ])
  startNow(world, ActivityType.Autumn, 0)
  hero.saved.language = "de"
  expect(reasonFor(() => buy(hero, goods, 1))).toEqual(["Die Zeit ist um"])
})

it("refuses invisible names and those that look like another's, and cleans the others", async () => {
  play = await Play.start()
  const { world } = play
  const [hero, other] = [world.addHero("anna"), world.addHero("ben")]
  for (const one of [hero, other]) one.saved.goods[2] = 1_000_000
  /** Names that a player asks for, and those that they get. */
  const cases = [
    ["ben", "Anna"],
    ["Be\u200bn", "Anna"],
    ["Be\u200dn", "Anna"],
    ["\u3164", "Anna"],
    ["\u200d \u200d", "Anna"],
    ["anna", "anna"],
    ["\u202eBella", "Bella"],
    // Persian needs the joiner.
    ["می\u200cنا", "می\u200cنا"],
  ] as const
  // The cases share one hero, so their order matters: refused names leave "Anna" in place until
  // "anna", a mere change of case in the hero's own name, is accepted. Each later name replaces
  // the one before.
  for (const [wanted, name] of cases) {
    world.answer(hero, "role.role_rename_c2s", { name: wanted })
    expect(hero.saved.name, JSON.stringify(wanted)).toBe(name)
  }

  world.answer(other, "guild.guild_create_c2s", { name: "Ben" })
  world.answer(hero, "guild.guild_create_c2s", { name: "be\u200bn" })
  expect(guildOf(hero)).toBeUndefined()
  world.answer(hero, "guild.guild_create_c2s", { name: "\u202eAnna" })
  const rename = (s: string) => {
    world.answer(hero, "guild.guild_setting_c2s", { k: GuildSetting.Name, v: 0, s, l: [] })
    return guildOf(hero)!.name
  }
  // "BEN" matches the other guild whatever the case, and the blank character is refused, so both
  // leave "Anna". "ANNA" differs from the guild's own name only in case and is accepted.
  expect(["BEN", "\u2800", "ANNA"].map(rename)).toEqual(["Anna", "Anna", "ANNA"])
})

it("refuses requests with an unknown event or missing fields", async () => {
  play = await Play.start()
  const { realm } = await enterAs(play, "anna")
  const refused = vi.fn()
  realm.netManager.addEventListener("error.error_info_s2c", ({ code }) => refused(code), refused)
  realm.netManager.send("act.act_login_info_c2s", { act_type: 9999 })
  // The cast lets a message without its fields past the type checker; the world has to answer it
  // with a refusal too.
  realm.netManager.send("scene.scene_obj_move_c2s", {} as never)
  await play.run(0.5)
  expect(refused.mock.calls).toEqual([[Refusal.Invalid], [Refusal.Invalid]])
})
