/*
 * Binds the shared look-track functions to artifacts: `rules` tells them where the player's
 * record, the level rows and the skin rows are, and the requests turn their results into replies.
 * The level follows from one shared experience value, while skin levels are kept per artifact. The
 * artifact that is shown (`use`) and the one that lends its skill (`skill`) are chosen separately.
 */
import { OpenFunction } from "../../src/config/contract/functions"
import { WHETSTONE } from "../../src/config/contract/goods"
import { PlanKey } from "../../src/config/contract/plans"
import { feature } from "../Feature"
import {
  feed,
  freshTrack,
  type LookTrack,
  raiseLook,
  type TrackRules,
  trackLevel,
  trackStrength,
  useLook,
  useLookSkill,
} from "../lookTrack"
import type { Player } from "../Player"
import { pairsOf } from "../pairs"
import { choiceOf } from "../presets"

declare module "../Feature" {
  interface PlayerData {
    artifact: LookTrack
  }
}

const rules: TrackRules = {
  source: 9,
  food: WHETSTONE,
  data: player => player.data("artifact"),
  levels: player => player.world.tables.Artifact_level.rows,
  lookAt: (player, id, level) =>
    player.world.tables.Artifact_skin.getDataByKeys("artifact_id", id, "skin_level", level),
}
/** Offset from the id of a skill that is used by hand to its automatic version. */
const AUTOMATIC = 10

/** Artifacts: their shared level, and those that are unlocked with goods. One of them gives the hero its skill. */
export default feature({
  name: "artifact",
  fresh: freshTrack,

  botData(member) {
    // A bot's record is derived from the rows up to its level: it shows the artifact unlocked last
    // and has the experience of its last row. At level 0 the slice is empty, and both become 0.
    const level = member.levelsSince(OpenFunction.FUNC_ARTIFACT)
    const rows = member.world.tables.Artifact_level.rows.slice(0, level)
    return {
      ...freshTrack(),
      use: rows.findLast(({ unlock }) => unlock)?.unlock ?? 0,
      exp: rows.at(-1)?.expend_exp ?? 0,
    }
  },

  strength: player => trackStrength(player, rules),

  addToFigure(player, figure) {
    figure.artifact_figure = player.data("artifact").use
  },

  addToSnapshot(player, { role_skill }) {
    const { skill, skins } = player.data("artifact")
    // The skill goes out as a passive one under its automatic id, so a skill 301 becomes 311.
    // Without a matching skin row nothing is added.
    for (const [id, level] of rules.lookAt(player, skill, skins[skill] ?? 0)?.skin_skill ?? [])
      role_skill.passive_skill.push({ skill_id: id + AUTOMATIC, skill_lv: level })
  },

  plan: choiceOf(
    PlanKey.Artifact,
    player => player.data("artifact"),
    "skill",
    (player, look) => !look || !!player.data("artifact").skins[look],
  ),

  requests: {
    "artifact.artifact_info_c2s": sendArtifacts,

    "artifact.artifact_levup_c2s"(player, { type }) {
      // Read before feeding, for the comparison below: the full list is sent only when the level
      // changed, otherwise the new experience is enough.
      const before = trackLevel(player, rules)
      if (!feed(player, rules, type)) return
      player.send("artifact.artifact_levup_s2c", { exp: player.data("artifact").exp })
      if (trackLevel(player, rules) !== before) sendArtifacts(player)
    },

    "artifact.artifact_use_c2s"(player, { use }) {
      if (useLook(player, rules, use)) player.send("artifact.artifact_use_s2c", { use })
    },

    "artifact.artifact_up_skin_c2s"(player, { artifact_id }) {
      if (!raiseLook(player, rules, artifact_id)) return
      player.send("artifact.artifact_up_skin_s2c", {})
      sendArtifacts(player)
    },

    "artifact.artifact_use_skill_c2s"(player, { skill_use }) {
      if (useLookSkill(player, rules, skill_use)) player.send("artifact.artifact_use_skill_s2c", { skill_use })
    },
  },
})

function sendArtifacts(player: Player): void {
  const { use, exp, skins, skill } = player.data("artifact")
  player.send("artifact.artifact_info_s2c", {
    use,
    exp,
    level: trackLevel(player, rules),
    skin_list: pairsOf(skins),
    skill_use: skill,
  })
}
