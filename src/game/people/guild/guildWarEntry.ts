import { Texts } from "../../../../build/generated/texts"
import { tip } from "../../../ui/text/tip"
import type { ViewTaking } from "../../../ui/view/enterViews"
import { GvGJoin, GvGStep } from "../guildWar/GvGDefine"

/** Why the guild only looks on. */
const reasons: Readonly<Partial<Record<number, number>>> = {
  [GvGJoin.NotSignedUp]: Texts.GuildHasntSignedUp,
  [GvGJoin.TooLate]: Texts.JoinedTooLateForWar,
  [GvGJoin.NoOpponent]: Texts.NoOpponentForGuild,
}

/** Where the war goes on for the player now; says why where it doesn't. Nothing: the war is still to come. */
export function guildWarEntry(): ViewTaking | undefined {
  const { step, ifJoin } = ISN("GvGDataCache")
  if (step === GvGStep.NoInfo) {
    tip(Texts.GuildWarIsStillToCome)
    return undefined
  }
  if (step <= GvGStep.Matching) return "GvGSignUpView"
  const reason = reasons[ifJoin]
  if (reason) tip(reason)
  return reason ? "GvGStoreView" : "GvGMapView"
}
