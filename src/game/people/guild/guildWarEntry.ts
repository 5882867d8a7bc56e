import { Texts } from "../../../../build/generated/texts"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { GvGJoin, GvGStep } from "../../../config/contract/guildWar"
import { tip } from "../../../ui/text/tip"
import type { ViewTaking } from "../../../ui/view/enterViews"

/** Text ids of the reasons why the guild doesn't take part. */
const reasons: Readonly<Partial<Record<number, number>>> = {
  [GvGJoin.NotSignedUp]: Texts.GuildHadTooFewMembers,
  [GvGJoin.TooLate]: Texts.JoinedTooLateForWar,
  [GvGJoin.NoOpponent]: Texts.NoOpponentForGuild,
}

/**
 * Returns the view that the guild war opens now, or undefined before the next war is announced. Shows the reason if the
 * player doesn't take part.
 */
export function guildWarEntry(): ViewTaking | undefined {
  const { step, ifJoin } = ISN("GvGDataCache")
  if (step === GvGStep.NoInfo) {
    tip(Texts.GuildWarNotAnnounced)
    return undefined
  }
  if (step <= GvGStep.Matching) return "GvGSignUpView"
  const reason = reasons[ifJoin]
  if (reason) tip(reason, ConfigGlobal.familybattle_signup_condition)
  return reason ? "GvGStoreView" : "GvGMapView"
}
