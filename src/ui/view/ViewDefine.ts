import { event } from "../../base/event"
import type { Node } from "../../engine/Node"

/** The lifecycle states of a view. */
export enum UIViewState {
  None = 0,
  Loading = 1,
  LoadFail = 3,
  Init = 5,
  Open = 6,
  OpenTween = 7,
  /** Hidden, and kept in the pool for the next opening. */
  Close = 8,
  Destroy = 9,
  CloseTween = 10,
  /** Will be shown again in one of the next frames. */
  Opening = 11,
  Closeing = 12,
}

/** A simplified `UIViewState` for external tools. */
export enum ViewState {
  None = 0,
  Init = 1,
  Open = 2,
  Close = 3,
}

/** The layers of views. Each is a node below "UIRoot". */
export enum ViewType {
  NormalView = "NormalView",
  TopView = "TopView",
  GuideView = "GuideView",
  BattleView = "BattleView",
  ReconnectView = "ReconnectView",
}

/** Events on `normalEvent`, with the view's name. */
export const ViewEvent = {
  /** A view or a panel of the main screen has opened. */
  ViewOpen: event<[view: string]>("ViewOpen"),
  /** A view or a panel of the main screen has closed. */
  ViewClose: event<[view: string]>("ViewClose"),
}

export const ViewEventType = {
  /** Event on `normalEvent`: a node of a view was tapped. */
  EventClick: event<[node: Node]>("UI.EventClick"),
}
