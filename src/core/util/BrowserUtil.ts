interface UrlParam {
  key: string
  value: string
}

const page = typeof document === "undefined" ? null : document

/** The page that the game stands in. Without one, answers are missing and nothing happens. */
export const BrowserUtil = {
  getUrlParam(name: string): string | undefined {
    return page ? (new URLSearchParams(page.location.search).get(name) ?? undefined) : undefined
  },

  /** As they are written, in order. */
  getUrlParams(): UrlParam[] | undefined {
    if (!page) return undefined
    const pairs = page.location.search.slice(1).split("&").filter(Boolean)
    return pairs.map(pair => {
      const [key = "", ...value] = pair.split("=")
      return { key, value: value.join("=") }
    })
  },

  /** The page stays as it is; only its address changes. */
  setUrlParam(params: string | readonly UrlParam[]): void {
    const query = typeof params === "string" ? params : params.map(({ key, value }) => `${key}=${value}`).join("&")
    if (page) history.replaceState(history.state, "", `${page.location.pathname}${query && `?${query}`}`)
  },

  clearUrlParam(): void {
    BrowserUtil.setUrlParam("")
  },

  /** True when the clipboard has taken it. */
  copy(text: string): boolean {
    if (!page) return false
    const field = page.createElement("textarea")
    field.value = text
    page.body.append(field)
    field.select()
    const isCopied = page.execCommand("copy")
    field.remove()
    return isCopied
  },
}
