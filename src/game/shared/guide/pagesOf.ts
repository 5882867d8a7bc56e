import type { GuidePage } from "./PagedGuideView"

/** Converts a list of pictures and `Language` ids from `ConfigGlobal` to pages. */
export function pagesOf(list: readonly (readonly [string, number])[]): GuidePage[] {
  return list.map(([picture, text]) => [picture, GetLanguage(text)])
}
