/** The host of an address, without "www." and port. */
export function getRootDomain(url: string): string {
  return /^(?:https?:\/\/)?(?:[^@\n/]+@)?(?:www\.)?([^:/\n]+)/i.exec(url)?.[1] ?? ""
}
