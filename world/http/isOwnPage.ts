import type { IncomingMessage } from "node:http"

/** Names and addresses of the browser's own machine. */
const LOOPBACK = /^(.+\.)?localhost$|^127\.[\d.]+$|^\[::1\]$/
/** Numeric addresses, and names that no public DNS server can lead here. */
const LOCAL = /^([\d.]+|[^.]+|.+\.(local|lan|internal|home\.arpa))$/

/**
 * Whether a WebSocket request comes from a page of the game, or from a program, which sends no origin. Browsers let any
 * web page connect to this machine. Proxies can have other names than their pages.
 */
export function isOwnPage({ headers }: IncomingMessage): boolean {
  const { origin, host } = headers
  if (!origin || headers["x-forwarded-for"]) return true
  const page = hostOf(origin)
  return LOOPBACK.test(page) || (LOCAL.test(page) && page === hostOf(`http://${host}`))
}

/** Returns the host without its port, or "" for pages without one, such as files. */
function hostOf(address: string): string {
  return URL.canParse(address) ? new URL(address).hostname : ""
}
