/** An event's icon on the main screen, as passed to `MainViewModel.addIcon`. */
export interface MainIconInfo {
  /** Seconds until the event ends, or until it begins if `isPre` is set. 0 shows no time. */
  leftTime: number
  /** The argument for the event's view, if its row in Mainicon has none. */
  viewData?: unknown
  /** The event is announced but hasn't begun. */
  isPre?: boolean
}

/** Icon ids of events that have their own buttons in `mainEntries`. */
export const RANKING_RUSH_ICON = 4
export const WAR_ICON = 10
