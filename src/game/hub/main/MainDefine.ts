/** An event that has an icon on the main screen, as features enter it. */
export interface MainIconInfo {
  /** Seconds until it ends, or until it begins while `isPre`; 0: it shows no time. */
  leftTime: number
  /** What its view is opened with, where its row doesn't say. */
  viewData?: unknown
  /** The event is only announced. */
  isPre?: boolean
}

/** Icons with buttons of their own. */
export const RANKING_RUSH_ICON = 4
export const WAR_ICON = 10
