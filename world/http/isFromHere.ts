import type { IncomingMessage } from "node:http"

/**
 * Whether a request comes from this machine, and not through a proxy that forwards those of others. Connections to an
 * own address in the network come from the same address.
 */
export function isFromHere({ headers, socket }: IncomingMessage): boolean {
  // Closed connections have no addresses.
  const { remoteAddress, localAddress } = socket
  return !!remoteAddress && remoteAddress === localAddress && !headers["x-forwarded-for"]
}
