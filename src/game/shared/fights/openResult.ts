import { ChapterType } from "../../../battle/enums"
import type { ViewArgs, ViewName } from "../../../ui/view/enterViews"

/** Opens a view at once, or after another fight if one has begun. Doesn't replace the result of an earlier fight. */
export function openResult<K extends ViewName>(name: K, ...args: ViewArgs<K>): void {
  if (chapterDataCache.chapterType === ChapterType.Main && !uiMgr.ViewIsAddPop(name)) uiMgr.openView(name, ...args)
  else uiMgr.addPopView(name, ...args)
}
