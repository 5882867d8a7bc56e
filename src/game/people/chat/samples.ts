/*
 * Supplies example content for the chat's views and fills a player's world with matching data. An
 * entry of `samples` holds the arguments for its view, or a function that works them out from the
 * running game. Where `document` exists, two of these functions open the view themselves and
 * return undefined instead. `prepare` builds the messages and envelopes on the world's side, while
 * the functions read the client's caches.
 */
import type { After } from "../../../../tools/samples"
import { roomOf, say } from "../../../../world/features/chat"
import type { Player } from "../../../../world/Player"
import { Channel } from "../../../config/contract/chat"
import type { Label } from "../../../engine/components/Label"
import type { Sprite } from "../../../engine/components/Sprite"
import { prepare as dress } from "../../hero/equip/samples"

/**
 * The amounts are 3, 10, 17, 24 and 31. They add up to the `goods_sum` of 85 in `RedBagShowView`,
 * whose `red_sum` of 5 is the number of roles, so change them together.
 */
const roles = ["Juniper", "Old Finch", "Bramble", "Sieglinde", "Romy"].map((name, i) => ({
  role_id: i + 1,
  name,
  num: 7 * i + 3,
  head: { url: `heads/${name}`, frame_id: 1 },
}))

export const samples = {
  ChatView: [],
  // In a browser, beside a name in the chat.
  ChatTipsView: (after: After) => {
    const others = () =>
      ISN("ChatDataCache")
        .GetChatInfo(1)
        .filter(({ is_my }) => !is_my)
    if (!("document" in globalThis)) return [others()[0], uiMgr.getView("MainView")!.need("subRoots/taskRoot/txtTask")]
    // Registered before the chat is opened below, so that the callback is in place by then.
    after("ChatView", chat =>
      chat.after(0.3, () => {
        const message = others().at(-3)
        const rows = chat.need("container/content/chatContentView/ScrollView/view/content").children
        // Rows without a name node add nothing to the list.
        const names = rows.flatMap(row => row.find("content/playerInfo/name") ?? [])
        const name = names.find(({ components }) => (components[0] as Label).text === message?.name)
        uiMgr.openView("ChatTipsView", message!, name ?? names[0]!)
      }),
    )
    uiMgr.openView("ChatView")
    return undefined
  },
  // In a browser a landscape, otherwise the player's picture.
  checkPicView: () => {
    const { components } = uiMgr.getView("MainView")!.need("top/playerTop/head/mask/imgIcon")
    if (!("document" in globalThis)) return [components.map(part => (part as Sprite).frame).find(frame => frame)]
    resourceMgr.loadRes("ui/atlas/cross_warmap/sakura", "spriteFrame", ({ item }) => {
      if (item) uiMgr.openView("checkPicView", item.asset)
    })
    return undefined
  },
  // A function, because the id comes from the cache at the time of the call. With an empty
  // dictionary the id is 1.
  RedBagSendView: () => {
    const [id = 1] = ISN("ChatDataCache").redBagSendDict.keys()
    const shares = { min: 5, max: 20, roles: [], red_sum: 0, goods_remain: 0 }
    return [{ id, cfg_id: 1, state: 1, expiry_time: 0, name: "", ...shares }]
  },
  RedBagShowView: [
    {
      id: 1,
      cfg_id: 2,
      state: 3,
      name: "Hazel",
      head: { url: "heads/Hazel", frame_id: 1 },
      roles,
      red_sum: 5,
      goods_remain: 0,
      goods_sum: 85,
    },
  ],
}

/** The hero may chat, and the World channel has one message of each type. */
export function prepare(player: Player): void {
  dress(player)
  player.saved.goods[3] = 200_000
  player.saved.level = 30
  const { world } = player
  const chat = world.store.shared("chat", () => ({ talks: {} as Record<string, object[]>, banned: {}, opened: [] }))
  // Must come before the commands and `say` calls below, or it would drop the messages they add.
  chat.talks[roomOf(player, Channel.World)] = []
  world.command(player, "samples")
  // Envelopes to grab, one of them for the guild, and one to send.
  world.command(player, "guild Origami")
  for (const [kind, num] of [
    [1, 8],
    [2, 5],
    [1, 12],
    [2, 7],
    [3, 10],
    [1, 0],
  ] as const) {
    world.command(player, `envelope ${kind}`)
    // The envelope just created is the last one. A `num` of 0 leaves it unsent, which keeps the
    // final `[1, 0]` available for sending.
    const own = player.data("redEnvelopes").own.at(-1)
    if (own && num) world.answer(player, "red.red_send_c2s", { id: own.id, num })
  }
  const envelopes = world.store.shared<{ expires: number }[]>("redEnvelopes", () => [])
  // Staggers the expiry times: the first envelope loses 2700, the second 11900, the third 21100.
  for (const [i, envelope] of envelopes.entries()) envelope.expires -= 2700 + 9200 * i
  const [first, second, third] = world.people.near(player, 3)
  say(third!, "Good morning, paper people! The mill turns again.")
  say(player, "Good morning, Rosewood!")
  say(first!, "Has anybody seen my other boot?")
  say(second!, "It is in the pond. The frog sits in it.")
  say(player, "I'll fetch it after lunch!")
  say(third!, "Bring cake.")
}
