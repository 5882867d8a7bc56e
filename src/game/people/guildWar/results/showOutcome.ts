import type { Reward } from "../../../../../build/generated/messages"
import { Texts } from "../../../../../build/generated/texts"
import { goodsPairs } from "../../../../config/pairs"
import { Label } from "../../../../engine/components/Label"
import { Sprite } from "../../../../engine/components/Sprite"
import type { BaseView } from "../../../../ui/view/BaseView"
import { ItemSlots } from "../../../shared/widgets/ItemSlots"

/** The short names of the leagues and their text colours. */
const labels: Readonly<Partial<Record<number, readonly [text: Texts, colour: number]>>> = {
  1: [Texts.Paper, 0x351609],
  2: [Texts.Silver, 0x3a384d],
  3: [Texts.Gold, 0x834700],
  4: [Texts.Crown, 0x881414],
}
const NO_LEAGUE = "gvg_icong_qingtong"

/** Fills the league and the rewards of an `Outcome`. Guilds without a league see the first one. */
export function showOutcome(view: BaseView, league: number, rewards: readonly Reward[]): void {
  const picture = configFamiliybrawl_rank.getDataByKey(league)?.rank_picture_g
  view.loadIcon(view.need("content/league/imgLeague", Sprite), "gvg_season", picture ?? NO_LEAGUE)
  const [text, colour] = labels[league] ?? labels[1]!
  const name = view.need("content/league/txtLeague", Label)
  name.text = GetLanguage_UI(text)
  name.color = colour
  new ItemSlots(view, view.need("content/rewards")).show(goodsPairs(rewards))
}
