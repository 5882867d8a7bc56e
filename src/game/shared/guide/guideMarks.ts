import { ClientData, ClientDataUpdate } from "../../../config/contract/clientData"

/** Whether the role has finished an optional tutorial. The server stores it. */
export function isGuideDone(id: number): boolean {
  return ISN("RoleDataCache").getClientDataByNum(ClientData.Guide, String(id)) > 0
}

export function markGuideDone(id: number): void {
  roleControl.send_3_29(ClientData.Guide, ClientDataUpdate.SetKey, String(id), "1")
}
