/** Returns the storage key for something that the device remembers separately for each of the player's heroes. */
export function heroKey(name: string): string {
  return `${name}${ISN("RoleDataCache").GetRoleId()}`
}
