interface UrlParam {
  key: string
  value: string
}

const page = typeof document === "undefined" ? null : document

/** Functions for the web page of the game. Outside of browsers they do nothing and return undefined or false. */
export const BrowserUtil = {
  getUrlParam(name: string): string | undefined {
    return page ? (new URLSearchParams(page.location.search).get(name) ?? undefined) : undefined
  },

  /** Returns the parameters in their order, without decoding them. */
  getUrlParams(): UrlParam[] | undefined {
    if (!page) return undefined
    const pairs = page.location.search.slice(1).split("&").filter(Boolean)
    return pairs.map(pair => {
      const [key = "", ...value] = pair.split("=")
      return { key, value: value.join("=") }
    })
  },

  /** Changes the address without reloading the page. */
  setUrlParam(params: string | readonly UrlParam[]): void {
    const query = typeof params === "string" ? params : params.map(({ key, value }) => `${key}=${value}`).join("&")
    if (page) history.replaceState(history.state, "", `${page.location.pathname}${query && `?${query}`}`)
  },

  clearUrlParam(): void {
    BrowserUtil.setUrlParam("")
  },

  /** Copies a text to the clipboard. Returns false if that fails. */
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
