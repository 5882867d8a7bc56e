import { event } from "../../../base/event"

/** Events on `normalEvent`. The argument is the store's type. */
export const MallEventDefine = {
  /** The purchase counts were received. */
  MAll_INFO_UPDATE: event<[store: number]>("Mall_INFO_UPDATE"),
  /** The sale periods were received. */
  MAll_LIMIT_INFO_UPDATE: event<[store: number]>("MAll_LIMIT_INFO_UPDATE"),
}
