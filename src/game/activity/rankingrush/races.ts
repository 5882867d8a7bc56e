import { ActivityType } from "../framework/ActivityDefine"

/** How a race looks. */
interface RaceLook {
  /** The text that names it. */
  title: number
  land: string
  /** A glyph of `main`. */
  sign: string
}

/** By activity. */
export const races: Readonly<Record<number, RaceLook>> = {
  [ActivityType.RankRush_1]: { title: 999000008, land: "forest", sign: "wolf-howl" },
  [ActivityType.RankRush_2]: { title: 999000010, land: "ruins", sign: "open-treasure-chest" },
  [ActivityType.RankRush_3]: { title: 999000005, land: "sakura", sign: "scroll-unfurled" },
  [ActivityType.RankRush_4]: { title: 999000013, land: "meadow", sign: "horse-head" },
  [ActivityType.RankRush_5]: { title: 999000007, land: "town", sign: "vertical-banner" },
  [ActivityType.RankRush_6]: { title: 999000009, land: "village", sign: "broom" },
  [ActivityType.RankRush_7]: { title: 999000006, land: "cave", sign: "war-pick" },
  [ActivityType.RankRush_8]: { title: 999000012, land: "desert", sign: "mountain-road" },
  [ActivityType.RankRush_9]: { title: 999000011, land: "lava", sign: "crossed-swords" },
}
