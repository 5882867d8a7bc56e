/** Where the server keeps which optional tutorials a role has been through. */
const SYSTEM = 1
const ONE_KEY = 1

export function isGuideDone(id: number): boolean {
  return ISN("RoleDataCache").getClientDataByNum(SYSTEM, String(id)) > 0
}

export function markGuideDone(id: number): void {
  netManager.send("role.client_data_c2s", { sys_id: SYSTEM, update: ONE_KEY, data: [{ k: String(id), s: "1" }] })
}
