/*
 * Derives a state for each row of `Pre_func` from the player's open functions and claimed rewards.
 * A client gets the full list on entering and afterwards just the entries whose state changed,
 * measured against the list last sent to its session.
 */
import type { PreviewInfo } from "../../build/generated/messages"
import { RolePreviewState } from "../../src/config/contract/character"
import { reward } from "../economy"
import { feature } from "../Feature"
import type { Player } from "../Player"
import { Refusal, refuse } from "../refuse"
import type { Session } from "../Session"
import { functionsOf } from "./role"

declare module "../Feature" {
  interface PlayerData {
    previews: {
      /** Functions whose reward was claimed. */
      thanked: number[]
    }
  }
}

/** The previews that each client has received. */
const sent = new WeakMap<Session, PreviewInfo[]>()

/** Previews of functions, and rewards for functions that have opened. */
export default feature({
  name: "previews",
  fresh: () => ({ thanked: [] }),

  onEnter: sendAll,

  afterChanges(player) {
    const known = player.session && sent.get(player.session)
    // Without a session, or before `sendAll` has run for it, there is nothing to compare with.
    if (!known) return
    const now = previewsOf(player)
    // Matching by position works because `previewsOf` keeps the order of the table's rows.
    const preview_info = now.filter(({ state }, i) => state !== known[i]?.state)
    if (!preview_info.length) return
    // The whole list is stored, not the changes, or the positions would no longer match.
    sent.set(player.session!, now)
    player.send("role.role_preview_reward_s2c", { preview_info })
  },

  requests: {
    "role.role_preview_reward_c2s"(player, { config_id }) {
      const preview = previewsOf(player).find(preview => preview.config_id === config_id)
      // An unknown id gives undefined and is refused here too, so the row below must exist.
      if (preview?.state !== RolePreviewState.Reward) {
        refuse(player, Refusal.Invalid)
        return
      }
      const row = player.world.tables.Pre_func.getDataByKey(config_id)!
      // Claims are stored by function, not by `config_id`, so rows that share a function are
      // finished together.
      player.data("previews").thanked.push(Number(row.condition[0]))
      reward(player, row.reward)
    },
  },
})

function sendAll(player: Player): void {
  const preview_list = previewsOf(player)
  sent.set(player.session!, preview_list)
  player.send("role.role_preview_s2c", { preview_list })
}

/**
 * A claim is tested before openness, so a claimed preview stays finished whatever `functionsOf`
 * returns later.
 */
function previewsOf(player: Player): PreviewInfo[] {
  const open = functionsOf(player)
  const { thanked } = player.data("previews")
  return player.world.tables.Pre_func.rows.map(({ id, condition }) => {
    const opens = Number(condition[0])
    return {
      config_id: id,
      state: thanked.includes(opens)
        ? RolePreviewState.Finish
        : open.includes(opens)
          ? RolePreviewState.Reward
          : RolePreviewState.NotFinish,
    }
  })
}
