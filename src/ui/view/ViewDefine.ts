import { event } from "../../base/event"
import type { Node } from "../../engine/Node"
/** The life of one view object. */
export enum UIViewState {
  None = 0,
  Loading = 1,
  LoadFail = 3,
  Init = 5,
  Open = 6,
  OpenTween = 7,
  /** Hidden and kept for the next opening. */
  Close = 8,
  Destroy = 9,
  CloseTween = 10,
  /** Comes back from the pool with one of the next frames. */
  Opening = 11,
  Closeing = 12,
}

/** The states of a view in short, for tools outside. */
export enum ViewState {
  None = 0,
  Init = 1,
  Open = 2,
  Close = 3,
}

/** The layers that views lie on, each a node below "UIRoot". */
export enum ViewType {
  NormalView = "NormalView",
  TopView = "TopView",
  GuideView = "GuideView",
  BattleView = "BattleView",
  ReconnectView = "ReconnectView",
}

/** On `normalEvent`, with the view's name. */
export const ViewEvent = {
  ViewOpen: event<[view: string]>("ViewOpen"),
  ViewClose: event<[view: string]>("ViewClose"),
}

export const ViewEventType = {
  /** On `normalEvent`: something in a view was tapped. */
  EventClick: event<[node: Node]>("UI.EventClick"),
}
