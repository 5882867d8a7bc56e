import { Texts } from "../../../../build/generated/texts"
import { ActivityType } from "../../../config/contract/activities"

/** The title and pictures of a race. */
interface RaceLook {
  title: Texts
  /** The suffix of the race's pictures in `festival`, after `banner_` and `poster_`. */
  land: string
  /** An icon in `main`. */
  sign: string
}

/** The titles and pictures of all races, by activity type. */
export const races: Readonly<Record<number, RaceLook>> = {
  [ActivityType.RankRush_1]: { title: Texts.TheGreatChase, land: "forest", sign: "wolf-howl" },
  [ActivityType.RankRush_2]: { title: Texts.LidAfterLid, land: "ruins", sign: "open-treasure-chest" },
  [ActivityType.RankRush_3]: { title: Texts.ARushOfScrolls, land: "sakura", sign: "scroll-unfurled" },
  [ActivityType.RankRush_4]: { title: Texts.FullMangers, land: "meadow", sign: "horse-head" },
  [ActivityType.RankRush_5]: { title: Texts.ManyHands, land: "town", sign: "vertical-banner" },
  [ActivityType.RankRush_6]: { title: Texts.SpringClean, land: "village", sign: "broom" },
  [ActivityType.RankRush_7]: { title: Texts.DeeperAndDeeper, land: "cave", sign: "war-pick" },
  [ActivityType.RankRush_8]: { title: Texts.TrialUponTrial, land: "desert", sign: "mountain-road" },
  [ActivityType.RankRush_9]: { title: Texts.WeekOfBlades, land: "lava", sign: "crossed-swords" },
}
