import { networkInterfaces } from "node:os"

/** Names of virtual interfaces: VPNs, and the bridges of containers and virtual machines. Phones don't reach them. */
const virtual =
  /^(br-|bridge|cni|docker|lxc|lxd|podman|ppp|tap|u?tun|v(box|eth|irbr|irtual|m)|wg|zt)|vpn|tailscale|zerotier/i
/** Addresses that a machine gives itself if its network doesn't. */
const SELF_ASSIGNED = "169.254."

/** Returns this machine's address in the local network, such as "192.168.1.23", or undefined without a network. */
export function networkAddress(): string | undefined {
  const found = Object.entries(networkInterfaces())
    .sort(([a], [b]) => Number(virtual.test(a)) - Number(virtual.test(b)))
    .flatMap(([, addresses = []]) => addresses)
  return found.find(
    ({ family, internal, address }) => family === "IPv4" && !internal && !address.startsWith(SELF_ASSIGNED),
  )?.address
}
