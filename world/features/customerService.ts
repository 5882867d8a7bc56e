/*
 * Imitates a chat with customer service, in which one fixed agent speaks for whoever types in the
 * console. The `service` command either changes the stored state and informs the client, or passes
 * its text to `write`. That function sends the text at once to a player who is online and
 * otherwise keeps it in `waiting` until the client asks for offline messages.
 */
import type { KfInfo, KfMsg } from "../../build/generated/messages"
import { ServiceState } from "../../src/config/contract/chat"
import { feature } from "../Feature"
import type { Player } from "../Player"

declare module "../Feature" {
  interface PlayerData {
    customerService: {
      state: ServiceState
      /** Messages that arrived while the player was offline. */
      waiting: KfMsg[]
    }
  }
}

/**
 * The list of agents, the sign-on and sign-off messages and each answer all use this entry, so
 * their ids agree.
 */
const agent: KfInfo = { uid: 7, name: "Fern", online_state: 1 }
const TEXT = 1

/** Conversations with customer service. A developer writes the answers in the console. */
export default feature({
  name: "customerService",
  fresh: () => ({ state: ServiceState.Closed, waiting: [] }),

  requests: {
    "customer_service.customer_service_info_c2s": sendState,

    "customer_service.customer_service_kf_list_c2s"(player) {
      const list = player.data("customerService").state === ServiceState.Open ? [agent] : []
      player.send("customer_service.customer_service_kf_list_s2c", { list })
    },

    "customer_service.customer_service_send_msg_c2s"(player) {
      // Only acknowledges the message; its text isn't read here.
      player.send("customer_service.customer_service_send_msg_s2c", { ret: 0 })
    },

    "customer_service.customer_service_offline_msg_c2s"(player) {
      const record = player.data("customerService")
      player.send("customer_service.customer_service_offline_msg_s2c", { msg_list: record.waiting })
      // Each message is handed over once. A new array replaces the one just sent, which stays
      // unchanged.
      record.waiting = []
    },
  },

  console: {
    /** "service on", "service off" or "service end". Any other text is sent to the player. */
    service(player, words) {
      const record = player.data("customerService")
      // Only an exact match counts as a command: "on" opens the service, while "on my way" is sent
      // as text.
      const state = { on: ServiceState.Open, off: ServiceState.Closed, end: ServiceState.Ended }[words.join(" ")]
      // Compares with undefined, so a state whose value is 0 still counts as a command.
      if (state === undefined) {
        write(player, words.join(" "))
        return
      }
      record.state = state
      sendState(player)
      if (state === ServiceState.Open) player.send("customer_service.customer_service_kf_register_s2c", { data: agent })
      else player.send("customer_service.customer_service_kf_unregister_s2c", { kf_uid: agent.uid })
    },
  },
})

function sendState(player: Player): void {
  const { state: is_open } = player.data("customerService")
  player.send("customer_service.customer_service_info_s2c", {
    is_open,
    end_time: 0,
    show_money: 4000,
    open_money: 5000,
  })
}

function write(player: Player, content: string): void {
  const { uid: kf_uid, name: kf_name } = agent
  const msg = { kf_uid, kf_name, content, msg_type: TEXT, time: player.world.seconds() }
  if (player.isOnline) player.send("customer_service.customer_service_kf_send_msg_s2c", { msg })
  else player.data("customerService").waiting.push(msg)
}
