import type { ChatExt, ChatFriendInfo, ChatInfo, ChatLink, KV, Messages } from "../../build/generated/messages"
import type { Texts } from "../../build/generated/texts"
import { ConfigGlobal } from "../../src/config/ConfigGlobal"
import { Channel, ChannelChange, ChatContentType, ChatField, ChatLinkType } from "../../src/config/contract/chat"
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
import { presenceOf, relationOf } from "./friend"

declare module "../Feature" {
  interface PlayerData {
    chat: {
      /** When the player last read the messages of each partner, by role id. */
      read: Record<number, number>
    }
  }
}

/** State that all players of the realm share. */
interface ChatStore {
  /** The latest messages, by `roomOf` or `conversationKey`. */
  talks: Record<string, ChatInfo[]>
  /** End times of chat bans, by role id. */
  banned: Record<number, number>
  opened: Channel[]
}

const callsForHelp = [ChatLinkType.FarmHelp, ChatLinkType.SlaveHelp]
const MAX_LENGTH = 100
/** Maximum length of the JSON of a card. The largest real cards need a third of it. */
const MAX_CARD_LENGTH = 1000
/** Number of bots that can join a conversation. */
const MAX_LISTENERS = 8
const FACE_COUNT = 24
/** Seconds after a login until a bot may start a conversation. */
const WELCOME_DELAY = 10
/** Seconds that the channel must have been quiet before a bot starts a conversation. */
const QUIET_TIME = 600

/** Delivers chat messages and keeps the latest of them. */
export default feature({
  name: "chat",
  fresh: () => ({ read: {} }),

  onEnter(player) {
    const partners = player.world.people.all.filter(other => conversationOf(player, other.id).length)
    sendPartners(player, partners)
    player.world.after(WELCOME_DELAY, () => startIfQuiet(player))
  },

  habits: { [Habit.Chat]: startConversation },

  requests: {
    "chat.chat_message_c2s": receiveMessage,

    "chat.chat_history_c2s"(player, { channel, target_id }) {
      const chat_history =
        channel === Channel.Private
          ? conversationOf(player, target_id)
          : messagesOf(player.world, roomOf(player, channel)).filter(said => isHeard(player, said.role_id, said))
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
      player.send("chat.chat_channel_list_s2c", { chat_channel_list: chatStore(player.world).opened })
    },
  },

  console: {
    /** "silence 61" bans the player from the chat for 61 seconds. */
    silence(player, [seconds]) {
      chatStore(player.world).banned[player.id] = player.world.seconds() + Number(seconds)
      sendBanned(player)
    },

    /** "channel 6" opens channel 6, or closes it if it is open. */
    channel({ world }, [word]) {
      const store = chatStore(world)
      const chat_channel = Number(word)
      const type = store.opened.includes(chat_channel) ? ChannelChange.Closed : ChannelChange.Opened
      store.opened = store.opened.filter(open => open !== chat_channel)
      if (type === ChannelChange.Opened) store.opened.push(chat_channel)
      for (const { player } of world.sessions) player?.send("chat.chat_channel_change_s2c", { type, chat_channel })
    },

    /** "samples" posts one message of each type and one card of each kind in the World channel. */
    samples(player) {
      const speakers = [player, ...player.world.people.near(player, 5)]
      for (const [i, words] of sampleWords(player).entries())
        publish(speakers[i % speakers.length]!, Channel.World, words)
    },

    /** "hear Rowan Good morning" sends the player a private message from Rowan. "hear * …" uses the World channel. */
    hear(player, [name, ...words]) {
      const content = words.join(" ")
      const others = player.world.people.all.filter(other => other !== player)
      const other = others.find(({ saved }) => saved.name === name) ?? others[0]
      if (other) say(other, content, name === "*" ? undefined : player)
    },
  },
})

/** Sends a text from one player to another, or in the World channel. */
export function say(from: Player, content: string, to?: Player): void {
  receiveMessage(from, {
    channel: to ? Channel.Private : Channel.World,
    target_id: to?.id ?? 0,
    content_type: ChatContentType.Conetnt,
    content,
    links: [],
    args: [],
  })
}

/** Sends a card in a private message. `text` is the id of the text that stands for the card in lists of messages. */
export function sendCard(from: Player, to: Player, link: Omit<ChatLink, "pos">, text: Texts): void {
  receiveMessage(from, {
    channel: Channel.Private,
    target_id: to.id,
    content_type: ChatContentType.Share,
    content: "",
    links: [{ pos: 1, ...link }],
    args: [],
    lang_args: { id: text, arg_list: [] },
  })
}

function receiveMessage(player: Player, message: Messages["chat.chat_message_c2s"]): void {
  const { channel, target_id, content_type, content, links, args, lang_args } = message
  const { world } = player
  const isAllowed =
    player.saved.level >= ConfigGlobal.chat_level &&
    (chatStore(world).banned[player.id] ?? 0) <= world.seconds() &&
    [ChatContentType.Conetnt, ChatContentType.Face, ChatContentType.Share, ChatContentType.Voice].includes(
      content_type,
    ) &&
    // The server's own cards would hide their sender.
    links.every(({ type }) => type in ChatLinkType) &&
    JSON.stringify([links, args, lang_args]).length <= MAX_CARD_LENGTH
  const partner = channel === Channel.Private ? world.people.find(target_id) : undefined
  const isOpen = partner ? partner !== player : channel !== Channel.News && !!roomOf(player, channel)
  if (!isAllowed || !isOpen) {
    refuse(player, Refusal.Invalid)
    return
  }
  const extras =
    content_type === ChatContentType.Conetnt
      ? world.features.map(one => one.onChatMessage?.(player, channel, content) ?? [])
      : []
  const words = {
    type: content_type,
    content: content.slice(0, MAX_LENGTH),
    links,
    ext_list: [...args.map(({ k, v, s }) => ({ field: k, num: v, string: s })), ...extras.flat()],
    lang_args,
  }
  if (partner) sendPrivate(player, partner, words)
  else publish(player, channel, words)
  // In a channel one of the bots reacts to a card. Calls for help also reach those who don't chat at the moment.
  const isCall = links.some(({ type }) => callsForHelp.includes(type))
  const reader = partner ?? (isCall ? readersNear(player, channel) : availableBots(player, channel))[0]
  const isHandled =
    !!reader && links.some(({ type }) => world.features.some(one => one.onChatCard?.(player, reader, type)))
  if (player instanceof Bot || isHandled) return
  if (partner) replyLater(partner, player)
  else if (channel === Channel.World || channel === Channel.Guild) {
    const listener = availableBots(player, channel)[world.seconds() % MAX_LISTENERS]
    if (listener) replyLater(listener, player, channel)
  }
}

/** A message without the fields of its sender. */
export type MessageContent = Pick<ChatInfo, "type"> &
  Partial<Pick<ChatInfo, "content" | "links" | "ext_list" | "lang_args">>

/** Posts a message in a channel without any checks. Features use it for their news and cards. */
export function publish(from: Player, channel: Channel, words: MessageContent): void {
  const { world } = from
  const room = roomOf(from, channel)
  if (!room) return
  const chat_info = chatInfoOf(from, words)
  storeMessage(world, room, chat_info)
  for (const { player } of world.sessions)
    if (player && roomOf(player, channel) === room && isHeard(player, from.id, chat_info))
      player.send("chat.chat_message_s2c", { channel, target_id: 0, chat_info })
}

/** Sends a private message without any checks. */
export function sendPrivate(player: Player, partner: Player, words: MessageContent): void {
  const chat_info = chatInfoOf(player, words)
  const isDelivered = isHeard(partner, player.id, chat_info)
  for (const reader of isDelivered ? [player, partner] : [player]) {
    const other = reader === player ? partner : player
    if (!conversationOf(reader, other.id).length) sendPartners(reader, [other], 0)
    reader.send("chat.chat_message_s2c", { channel: Channel.Private, target_id: partner.id, chat_info })
  }
  if (isDelivered) storeMessage(player.world, conversationKey(player.id, partner.id), chat_info)
}

/** False if the player has blocked the other one. Only a request for a divorce still arrives. */
function isHeard(player: Player, other: number, { links: [card] }: ChatInfo): boolean {
  const isDivorce = card?.type === ChatLinkType.DivoreApply && player.data("marry").partner === other
  return isDivorce || relationOf(player, other) !== Relation.Blocked
}

/** Returns the messages of a private conversation that the player can see. */
function conversationOf(player: Player, partner: number): ChatInfo[] {
  const messages = messagesOf(player.world, conversationKey(player.id, partner))
  return messages.filter(message => isHeard(player, partner, message))
}

function chatInfoOf(player: Player, { content = "", links = [], ext_list = [], ...words }: MessageContent): ChatInfo {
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
    ext_list: [...ext_list, ...extraFields(player)],
    ...words,
  }
}

/** Returns a key that all readers of the same messages in a channel share, or "" if the player can't read it. */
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
  return chatStore(player.world).opened.includes(channel) ? String(channel) : ""
}

// Bots

/** Returns bots that are free to join a conversation in a channel that the player reads. */
function availableBots(near: Player, channel: Channel): Bot[] {
  const isFree = ({ isOnline, habits, saved }: Bot) =>
    isOnline && habits.has(Habit.Chat) && saved.level >= ConfigGlobal.chat_level
  return readersNear(near, channel, isFree)
}

/** Returns bots that read the same messages in a channel as the player. */
function readersNear(player: Player, channel: Channel, isFitting = (_reader: Bot) => true): Bot[] {
  const room = roomOf(player, channel)
  const isReader = (other: Bot) => other !== player && isFitting(other) && roomOf(other, channel) === room
  return player.world.people.near(player, MAX_LISTENERS, isReader)
}

/** Bots use the Guild channel only if a player of their guild is online. */
function chooseChannel(bot: Bot): Channel {
  const room = roomOf(bot, Channel.Guild)
  const hasReader = !!room && bot.world.online.some(player => roomOf(player, Channel.Guild) === room)
  return hasReader && Math.random() < 0.5 ? Channel.Guild : Channel.World
}

/** Makes a bot start a conversation after a pause in the World channel. */
function startIfQuiet(player: Player): void {
  const { world } = player
  const last = messagesOf(world, roomOf(player, Channel.World)).at(-1)?.time ?? 0
  const [bot] = availableBots(player, Channel.World)
  if (bot && world.seconds() - last > QUIET_TIME) startConversation(bot)
}

/** Lets a few bots write the lines of one conversation in turns. */
function startConversation(bot: Bot): void {
  const { world } = bot
  if (bot.saved.level < ConfigGlobal.chat_level) return
  const channel = chooseChannel(bot)
  const speakers = [bot, ...shuffled(availableBots(bot, channel)).slice(0, 2)]
  const lines = pickOne(talks)
  let wait = 0
  for (const [i, line] of lines.entries()) {
    const speaker = speakers[i % speakers.length]!
    world.after(wait, () => sayText(speaker, line, channel))
    wait += between(5, 14)
  }
  if (Math.random() < 0.3) world.after(wait, () => publish(pickOne(speakers), channel, randomFace()))
}

/** Lets a player say a text of the tables. Every reader gets it in their own language. */
export function sayText(player: Player, text: Texts, to: Player | Channel = Channel.World): void {
  const words = { type: ChatContentType.Conetnt, lang_args: { id: text, arg_list: [] } }
  if (typeof to === "number") publish(player, to, words)
  else sendPrivate(player, to, words)
}

/**
 * Lets a bot reply to a player's message after a few seconds. Without a channel the reply is private. In a channel the
 * bot stays silent if another message has followed. Does nothing if `bot` is a player.
 */
function replyLater(bot: Player, player: Player, channel?: Channel): void {
  if (!(bot instanceof Bot) || !bot.isOnline) return
  const { world } = bot
  world.after(4 + (bot.number % 5), () => {
    const isLast = !channel || messagesOf(world, roomOf(bot, channel)).at(-1)?.role_id === player.id
    if (isLast) sayText(bot, pickOne(answers), channel ?? player)
  })
}

function randomFace(): MessageContent {
  return { type: ChatContentType.Face, content: `${between(1, FACE_COUNT)}_1` }
}

function chatStore(world: World): ChatStore {
  return world.store.shared<ChatStore>("chat", () => ({ talks: {}, banned: {}, opened: [] }))
}

function messagesOf(world: World, key: string): readonly ChatInfo[] {
  return chatStore(world).talks[key] ?? []
}

function storeMessage(world: World, key: string, message: ChatInfo): void {
  const stored = chatStore(world).talks
  stored[key] = [...(stored[key] ?? []), message].slice(-ConfigGlobal.chat_records_number)
}

/** Returns the same key for both partners of a private conversation. */
function conversationKey(one: number, other: number): string {
  return [one, other].sort((a, b) => a - b).join("-")
}

/** Returns the badges beside the player's name as extra fields of a message. */
function extraFields(player: Player): ChatExt[] {
  const marks = [
    [ChatField.GuildCareer, guildOf(player)?.members[player.id]?.career],
    [ChatField.Title, figureOf(player).current_title],
    [ChatField.Bubble, player.data("cosmetics")[Cosmetic.Bubble].worn],
    [ChatField.Country, player.data("role").flag],
  ] as const
  return marks.flatMap(([field, num]) => (num ? { field, num, string: "" } : []))
}

/** Sends the state of private conversations. Pass `unread` if the first message of a new one is sent right after it. */
function sendPartners(player: Player, partners: readonly Player[], unread?: number): void {
  if (!partners.length) return
  const friend_info_list = partners.map((other): ChatFriendInfo => {
    const talk = conversationOf(player, other.id)
    const history_read_time = player.data("chat").read[other.id] ?? 0
    return {
      role_id: other.id,
      head: headOf(other),
      name: other.saved.name,
      is_online: presenceOf(player, other).is_online,
      chat_info: unread === undefined ? talk.at(-1) : undefined,
      num: unread ?? talk.filter(({ role_id, time }) => role_id !== player.id && time > history_read_time).length,
      history_read_time,
    }
  })
  player.send("chat.chat_friend_info_list_s2c", { friend_info_list })
}

function sendBanned(player: Player): void {
  const now = player.world.seconds()
  const role_id: KV[] = Object.entries(chatStore(player.world).banned)
    .filter(([, until]) => until > now)
    .map(([id, until]) => ({ k: Number(id), v: until }))
  player.send("chat.ban_chat_s2c", { role_id })
}
