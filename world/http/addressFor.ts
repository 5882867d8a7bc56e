import type { IncomingMessage } from "node:http"
import type { World } from "../World"

/**
 * Returns the address by which a client has reached the world, such as "http://192.168.1.23:8080". It is for this client
 * only, because others may need another one. Clients behind a proxy get the world's own address.
 */
export function addressFor(world: World, { headers }: IncomingMessage): string {
  return headers.host && !headers["x-forwarded-for"] ? `http://${headers.host}` : world.address
}
