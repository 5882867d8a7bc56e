import type { ChatExt, ChatFriendInfo, ChatInfo, ChatLink, KV, Messages } from "../../build/generated/messages"
import { ConfigGlobal } from "../../src/config/ConfigGlobal"
import { Channel, ChatContentType, ChatField } from "../../src/config/contract/chat"
import { Relation } from "../../src/config/contract/friends"
import { between, pickOne, shuffled } from "../chance"
import { figureOf, headOf } from "../character"
import { feature } from "../Feature"
import { guildOf } from "../guilds/guilds"
import type { Player } from "../Player"
import { Bot, Habit } from "../people/Bot"
import { sampleWords } from "../people/sampleWords"
import { answers, talks } from "../people/smallTalk"
import { Refusal, refuse } from "../refuse"
import type { World } from "../World"
import { partyIn } from "../wedding/Party"
import { Cosmetic } from "./cosmetics"
import { relationOf } from "./friend"

declare module "../Feature" {
  interface PlayerData {
    chat: {
      /** When the player read each partner last. */
      read: Record<number, number>
    }
  }
}

/** What all of the realm share. */
interface Said {
  /** By channel; private talks by the ids of both. */
  talks: Record<string, ChatInfo[]>
  /** Who may not speak, and until when. */
  banned: Record<number, number>
  opened: Channel[]
}

/** Cards that players may post; the server's own hide who sent them. */
const cards = [1, 2, 3, 5, 13, 14, 15, 17, 19, 20, 22, 25, 26, 27, 28]
const MOST_LETTERS = 100
/** Letters of all that a card carries; the largest have a third of it. */
const MOST_OF_A_CARD = 1000
/** How many of the cast listen; not all of them have an answer. */
const ATTENTION = 8
const FACES = 24
/** Seconds after a player has come, and without a word in the realm. */
const [WELCOME, SILENCE] = [10, 600]
const [OPENED, CLOSED] = [0, 1]

/** Passes on what players say, and remembers the latest of it. */
export default feature({
  name: "chat",
  fresh: () => ({ read: {} }),

  onEnter(player) {
    const partners = player.world.people.all.filter(other => talkOf(player.world, keyOf(player.id, other.id)).length)
    sendPartners(player, partners)
    player.world.after(WELCOME, () => breakSilence(player))
  },

  habits: { [Habit.Chat]: beginTalk },

  requests: {
    "chat.chat_message_c2s": hear,

    "chat.chat_history_c2s"(player, { channel, target_id }) {
      const room = channel === Channel.Private ? keyOf(player.id, target_id) : roomOf(player, channel)
      const chat_history = talkOf(player.world, room).filter(({ role_id }) => listensTo(player, role_id))
      player.send("chat.chat_history_s2c", { channel, target_id, chat_history })
    },

    "chat.chat_friend_info_list_c2s"(player, { id }) {
      sendPartners(
        player,
        id.flatMap(one => player.world.people.find(one) ?? []),
      )
    },

    "chat.chat_history_read_c2s"(player, { target_id }) {
      const now = player.world.seconds()
      player.data("chat").read[target_id] = now
      player.send("chat.chat_history_read_s2c", { target_id, history_read_time: now })
    },

    "chat.ban_chat_c2s": sendBanned,

    "chat.chat_channel_list_c2s"(player) {
      player.send("chat.chat_channel_list_s2c", { chat_channel_list: saidIn(player.world).opened })
    },
  },

  console: {
    /** "silence 61" keeps the player from speaking for so many seconds. */
    silence(player, [seconds]) {
      saidIn(player.world).banned[player.id] = player.world.seconds() + Number(seconds)
      sendBanned(player)
    },

    /** "channel 6" opens a channel or closes it again. */
    channel({ world }, [word]) {
      const said = saidIn(world)
      const chat_channel = Number(word)
      const type = said.opened.includes(chat_channel) ? CLOSED : OPENED
      said.opened = said.opened.filter(open => open !== chat_channel)
      if (type === OPENED) said.opened.push(chat_channel)
      for (const { player } of world.sessions) player?.send("chat.chat_channel_change_s2c", { type, chat_channel })
    },

    /** "samples": one message of each kind, and each card there is. */
    samples(player) {
      const speakers = [player, ...player.world.people.near(player, 5)]
      for (const [i, words] of sampleWords(player).entries())
        publish(speakers[i % speakers.length]!, Channel.World, words)
    },

    /** "hear Rowan Good morning" has somebody write to the player, "hear * …" to the whole world. */
    hear(player, [name, ...words]) {
      const content = words.join(" ")
      const others = player.world.people.all.filter(other => other !== player)
      const other = others.find(({ saved }) => saved.name === name) ?? others[0]
      if (other) say(other, content, name === "*" ? undefined : player)
    },
  },
})

/** Has somebody write a line, to one other or to the world. */
export function say(from: Player, content: string, to?: Player): void {
  hear(from, {
    channel: to ? Channel.Private : Channel.World,
    target_id: to?.id ?? 0,
    content_type: ChatContentType.Conetnt,
    content,
    links: [],
    args: [],
  })
}

/** Has somebody hand a card to somebody else. */
export function handCard(from: Player, to: Player, link: Omit<ChatLink, "pos">): void {
  hear(from, {
    channel: Channel.Private,
    target_id: to.id,
    content_type: ChatContentType.Share,
    content: "",
    links: [{ pos: 1, ...link }],
    args: [],
  })
}

function hear(player: Player, message: Messages["chat.chat_message_c2s"]): void {
  const { channel, target_id, content_type, content, links, args, lang_args } = message
  const { world } = player
  const isAllowed =
    player.saved.level >= ConfigGlobal.chat_level &&
    (saidIn(world).banned[player.id] ?? 0) <= world.seconds() &&
    [ChatContentType.Conetnt, ChatContentType.Face, ChatContentType.Share, ChatContentType.Voice].includes(
      content_type,
    ) &&
    links.every(({ type }) => cards.includes(type)) &&
    JSON.stringify([links, args, lang_args]).length <= MOST_OF_A_CARD
  const partner = channel === Channel.Private ? world.people.find(target_id) : undefined
  const isOpen = partner ? partner !== player : channel !== Channel.News && !!roomOf(player, channel)
  if (!isAllowed || !isOpen) {
    refuse(player, Refusal.Invalid)
    return
  }
  const heard =
    content_type === ChatContentType.Conetnt
      ? world.features.map(one => one.onChatMessage?.(player, channel, content) ?? [])
      : []
  const words = {
    type: content_type,
    content: content.slice(0, MOST_LETTERS),
    links,
    ext_list: [...args.map(({ k, v, s }) => ({ field: k, num: v, string: s })), ...heard.flat()],
    lang_args,
  }
  if (partner) sendOne(player, partner, words)
  else publish(player, channel, words)
  // What everybody is asked, one of them answers.
  const reader = partner ?? talkers(player, channel)[0]
  const isHandled =
    !!reader && links.some(({ type }) => world.features.some(one => one.onChatCard?.(player, reader, type)))
  if (player instanceof Bot || isHandled) return
  if (partner) answer(partner, player)
  else if (channel === Channel.World || channel === Channel.Guild) {
    const listener = talkers(player, channel)[world.seconds() % ATTENTION]
    if (listener) answer(listener, channel)
  }
}

/** What is said, without who says it. */
export type Words = Pick<ChatInfo, "type"> & Partial<Pick<ChatInfo, "content" | "links" | "ext_list" | "lang_args">>

/** Lets all readers of a channel know something. Features tell their news and hand out their cards with it. */
export function publish(from: Player, channel: Channel, words: Words): void {
  const { world } = from
  const room = roomOf(from, channel)
  if (!room) return
  const chat_info = infoFor(from, words)
  keep(world, room, chat_info)
  for (const { player } of world.sessions)
    if (player && roomOf(player, channel) === room && listensTo(player, from.id))
      player.send("chat.chat_message_s2c", { channel, target_id: 0, chat_info })
}

/** Lets one other know something, in their private talk. */
export function sendOne(player: Player, partner: Player, words: Words): void {
  const { world } = player
  const chat_info = infoFor(player, words)
  const key = keyOf(player.id, partner.id)
  const isFirst = !talkOf(world, key).length
  const isBlocked = !listensTo(partner, player.id)
  if (!isBlocked) keep(world, key, chat_info)
  for (const reader of isBlocked ? [player] : [player, partner]) {
    if (isFirst) sendPartners(reader, [reader === player ? partner : player], 0)
    reader.send("chat.chat_message_s2c", { channel: Channel.Private, target_id: partner.id, chat_info })
  }
}

/** Whoever is blocked is heard nowhere. */
function listensTo(player: Player, speaker: number): boolean {
  return relationOf(player, speaker) !== Relation.Blocked
}

function infoFor(player: Player, { content = "", links = [], ext_list = [], ...words }: Words): ChatInfo {
  return {
    role_id: player.id,
    head: headOf(player),
    name: player.saved.name,
    gender: player.data("role").gender,
    content,
    server_id: player.saved.server_id,
    time: player.world.seconds(),
    is_block: 0,
    links,
    ext_list: [...ext_list, ...marksOf(player)],
    ...words,
  }
}

/** Readers who see the same words in a channel share this; "" for those who can't read it. */
export function roomOf(player: Player, channel: Channel): string {
  if (channel === Channel.Guild) {
    const guild = guildOf(player)
    return guild ? `${channel}-${guild.id}` : ""
  }
  if (channel === Channel.Marry) {
    const party = partyIn(player.world)
    return party?.hasGuest(player) ? `${channel}-${party.id}` : ""
  }
  if (channel === Channel.World || channel === Channel.News) return `${channel}-${player.saved.server_id}`
  return saidIn(player.world).opened.includes(channel) ? String(channel) : ""
}

// The cast

/** Those who would join a talk now. */
function talkers(near: Player, channel: Channel): Bot[] {
  const room = roomOf(near, channel)
  const isFree = (other: Bot) =>
    other !== near &&
    other.isOnline &&
    other.habits.has(Habit.Chat) &&
    other.saved.level >= ConfigGlobal.chat_level &&
    roomOf(other, channel) === room
  return near.world.people.near(near, ATTENTION, isFree)
}

/** Guilds talk among themselves where a player hears them. */
function channelFor(member: Bot): Channel {
  const room = roomOf(member, Channel.Guild)
  const isHeard = !!room && member.world.online.some(player => roomOf(player, Channel.Guild) === room)
  return isHeard && Math.random() < 0.5 ? Channel.Guild : Channel.World
}

/** Nobody comes into a realm where nobody talks. */
function breakSilence(player: Player): void {
  const { world } = player
  const last = talkOf(world, roomOf(player, Channel.World)).at(-1)?.time ?? 0
  const [member] = talkers(player, Channel.World)
  if (member && world.seconds() - last > SILENCE) beginTalk(member)
}

/** One begins, others take their turns. */
function beginTalk(member: Bot): void {
  const { world } = member
  if (member.saved.level < ConfigGlobal.chat_level) return
  const channel = channelFor(member)
  const speakers = [member, ...shuffled(talkers(member, channel)).slice(0, 2)]
  const lines = pickOne(talks)
  let wait = 0
  for (const [i, line] of lines.entries()) {
    const speaker = speakers[i % speakers.length]!
    world.after(wait, () => speakLine(speaker, line, channel))
    wait += between(5, 14)
  }
  if (Math.random() < 0.3) world.after(wait, () => publish(pickOne(speakers), channel, anyFace()))
}

/** Has somebody say a text of the tables, which all read in their own language. */
export function speakLine(member: Player, line: number, to: Player | Channel = Channel.World): void {
  const words = { type: ChatContentType.Conetnt, lang_args: { id: line, arg_list: [] } }
  if (typeof to === "number") publish(member, to, words)
  else sendOne(member, to, words)
}

/** Somebody of the cast has been spoken to, or has overheard something. */
function answer(somebody: Player, to: Player | Channel): void {
  if (!(somebody instanceof Bot) || !somebody.isOnline) return
  somebody.world.after(4 + (somebody.number % 5), () => speakLine(somebody, pickOne(answers), to))
}

function anyFace(): Words {
  return { type: ChatContentType.Face, content: `${between(1, FACES)}_1` }
}

function saidIn(world: World): Said {
  return world.store.shared<Said>("chat", () => ({ talks: {}, banned: {}, opened: [] }))
}

function talkOf(world: World, key: string): readonly ChatInfo[] {
  return saidIn(world).talks[key] ?? []
}

function keep(world: World, key: string, message: ChatInfo): void {
  const { talks } = saidIn(world)
  talks[key] = [...(talks[key] ?? []), message].slice(-ConfigGlobal.chat_records_number)
}

/** Two who talk have one talk. */
function keyOf(one: number, other: number): string {
  return [one, other].sort((a, b) => a - b).join("-")
}

/** What others see beside the player's name. */
function marksOf(player: Player): ChatExt[] {
  const marks = [
    [ChatField.GuildCareer, guildOf(player)?.members[player.id]?.career],
    [ChatField.Title, figureOf(player).current_title],
    [ChatField.Bubble, player.data("cosmetics")[Cosmetic.Bubble].worn],
    [ChatField.Country, player.data("role").flag],
  ] as const
  return marks.flatMap(([field, num]) => (num ? { field, num, string: "" } : []))
}

/** A new partner's first message is still on its way: then it isn't counted here. */
function sendPartners(player: Player, partners: readonly Player[], unread?: number): void {
  if (!partners.length) return
  const friend_info_list = partners.map((other): ChatFriendInfo => {
    const talk = talkOf(player.world, keyOf(player.id, other.id))
    const history_read_time = player.data("chat").read[other.id] ?? 0
    return {
      role_id: other.id,
      head: headOf(other),
      name: other.saved.name,
      is_online: Number(other.isOnline),
      chat_info: unread === undefined ? talk.at(-1) : undefined,
      num: unread ?? talk.filter(({ role_id, time }) => role_id !== player.id && time > history_read_time).length,
      history_read_time,
    }
  })
  player.send("chat.chat_friend_info_list_s2c", { friend_info_list })
}

function sendBanned(player: Player): void {
  const now = player.world.seconds()
  const role_id: KV[] = Object.entries(saidIn(player.world).banned)
    .filter(([, until]) => until > now)
    .map(([id, until]) => ({ k: Number(id), v: until }))
  player.send("chat.ban_chat_s2c", { role_id })
}
