import { event } from "../../../base/event"

export { MallType } from "../../../config/contract/malls"

/** On `normalEvent`, with the store's type. */
export const MallEventDefine = {
  /** How often its rows were bought is known anew. */
  MAll_INFO_UPDATE: event<[store: number]>("Mall_INFO_UPDATE"),
  /** When its rows are on sale is known anew. */
  MAll_LIMIT_INFO_UPDATE: event<[store: number]>("MAll_LIMIT_INFO_UPDATE"),
}
