import { ActivityType } from "../framework/ActivityDefine"

/** How a race looks. */
interface RaceLook {
  land: string
  /** A glyph of `main`. */
  sign: string
}

/** By activity. */
export const races: Readonly<Record<number, RaceLook>> = {
  [ActivityType.RankRush_1]: { land: "forest", sign: "wolf-howl" },
  [ActivityType.RankRush_2]: { land: "ruins", sign: "open-treasure-chest" },
  [ActivityType.RankRush_3]: { land: "sakura", sign: "scroll-unfurled" },
  [ActivityType.RankRush_4]: { land: "meadow", sign: "horse-head" },
  [ActivityType.RankRush_5]: { land: "town", sign: "vertical-banner" },
  [ActivityType.RankRush_6]: { land: "village", sign: "broom" },
  [ActivityType.RankRush_7]: { land: "cave", sign: "war-pick" },
  [ActivityType.RankRush_8]: { land: "desert", sign: "mountain-road" },
  [ActivityType.RankRush_9]: { land: "lava", sign: "crossed-swords" },
}

export const raceTypes = Object.keys(races).map(Number)
