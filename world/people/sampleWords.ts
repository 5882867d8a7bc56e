/*
 * Builds a list of sample chat messages around one player and hands it to the caller instead of
 * sending it. Small local helpers wrap arguments into cards and turn structured values into JSON,
 * while ids from the game's tables, the server time and a neighbouring bot supply the variable
 * parts. The rest is fixed text and numbers.
 */
import { DAY } from "../../src/base/seconds"
import { AttribDefine } from "../../src/config/contract/attributes"
import { ChatContentType } from "../../src/config/contract/chat"
import type { MessageContent } from "../features/chat"
import type { Player } from "../Player"

/** Returns one chat message of each kind and one of each card, for developers. */
export function sampleWords(player: Player): MessageContent[] {
  const { world, id } = player
  const { job } = player.data("role")
  const now = world.seconds()
  // The bot closest in power plays the other person. Without a neighbouring bot, the id falls back
  // to 0 and the name to an empty text, so the list is still built.
  const [other] = world.people.near(player, 1)
  const guest = other?.id ?? 0
  const name = other?.saved.name ?? ""
  // Numbers and texts travel in separate lists, and each card is the only link of its message.
  const card = (type: number, args_list: number[] = [], string_list: string[] = [], content = ""): MessageContent => ({
    type: ChatContentType.Share,
    content,
    links: [{ pos: 1, type, args_list, string_list }],
  })
  const json = (value: unknown) => [name, JSON.stringify(value)]
  const idsOf = (rows: readonly { id: number }[] | undefined) => (rows ?? []).map(({ id }) => id)
  // Slicing tolerates short tables: with fewer than 21 skills no id is left, and only the fixed
  // entries below remain.
  const skillIds = idsOf(world.tables.Skill.rows).slice(20, 22)
  const petIds = idsOf(world.tables.Pet.rows).slice(0, 3)
  const [purchase] = idsOf(world.tables.Halloween_group_buy.rows)
  // Two skill ids and three fixed entries give positions 2 to 6. Only positive ids get a level; 0
  // and -1 keep level 0.
  const skills = [...skillIds, 0, -1, -1].map((skill_id, i) => ({
    pos: i + 2,
    skill_id,
    skill_lv: skill_id > 0 ? 7 : 0,
  }))
  const pets = [...petIds, 0, -1].map((pet_id, i) => ({ pos: i + 1, pet_id, level: pet_id > 0 ? 12 : 0 }))
  const gem = {
    quality: 5,
    suit: 1,
    pos: 3,
    lv: 12,
    base_attr: [{ k: AttribDefine.att, v: 1550 }],
    rand_attr: [
      { k: AttribDefine.hp, v: 320 },
      { k: AttribDefine.att_speed, v: 4800 },
    ],
  }
  // The scores fall by 7 per place: 30, 23, 16.
  const ranks = {
    rank_list: [name, "Hazel", "Old Finch"].map((name, i) => ({ name, score: 30 - 7 * i, url: "" })),
    guild_rank: 2,
    guild_score: 10,
    guild_time: 125,
  }
  // Times count from the current server time, so a card with `now + 600` lies ten minutes ahead
  // whenever the list is built.
  return [
    {
      type: ChatContentType.Conetnt,
      content: "Who joins me at the Great Blot? I have cake, a spare hat and nobody who holds the lantern.",
    },
    { type: ChatContentType.Conetnt, content: "Me! After the harvest." },
    { type: ChatContentType.Face, content: "3_1" },
    { type: ChatContentType.Face, content: "7_2" },
    {
      type: ChatContentType.Voice,
      ext_list: [
        { field: 3, num: 0, string: "hello" },
        { field: 4, num: 12, string: "" },
      ],
    },
    { type: ChatContentType.Pic, content: "" },
    card(1, [1, 1, 48_210, 39_500, job, job, 0, 1, 2], ["Maple", "Bramble"]),
    card(2, [id, 1, guest, 1, now + 600]),
    card(3, [4, 17]),
    card(4, [], [], "Hazel has joined the guild."),
    card(5),
    card(6),
    card(7, [], [JSON.stringify(ranks)]),
    card(8, [], [], "The quiz is over. The answer was: a paper boat."),
    card(9, [1, 1]),
    card(10, [], [], "Maple found the Crown of the Last Page in a golden box!"),
    card(11, [1, 1]),
    card(12, [], [], "Hazel was the luckiest: 88 diamonds."),
    card(13, [], json(skills)),
    card(14, [], json(pets)),
    card(15, [1, 12, 30, 4500, job, 0, 1, 0, 0, 0, 0, 0, 0, 44]),
    card(16, [1, 1045, 1, now + DAY]),
    card(17, [23, 1, guest, guest, 0]),
    card(18, [1, purchase ?? 0]),
    card(19, [], [JSON.stringify(gem)]),
    card(20, [420, 6]),
    card(22, [guest, id, now, now + DAY]),
    card(25, [guest], ["Shall we watch the lanterns together?"]),
    card(26, [guest], ["I have folded you a thousand cranes. Will you marry me?"]),
    card(27, [1], ["20:00", "Maple", "Bramble"]),
    card(28, [], [], "[Shall we part?]"),
  ]
}
