/** Returns the host of an address, without "www." and the port. */
export function getRootDomain(url: string): string {
  return /^(?:https?:\/\/)?(?:[^@\n/]+@)?(?:www\.)?([^:/\n]+)/i.exec(url)?.[1] ?? ""
}
