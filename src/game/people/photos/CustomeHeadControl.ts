import { CustomeHeadDataCache } from "./CustomeHeadDataCache"

declare global {
  interface Singletons {
    CustomeHeadControl: CustomeHeadControl
  }
}

/** Speaks with the server about the player's own pictures. */
export class CustomeHeadControl {
  constructor() {
    const photos = IS(CustomeHeadDataCache)
    netManager.addEventListener("role.role_photo_list_s2c", photos.UpdateCustomeHeadInfo, photos)
    netManager.addEventListener("role.role_add_photo_s2c", ({ photo }) => photos.take(photo ? [photo] : []))
    netManager.addEventListener("role.role_change_photo_state_s2c", ({ photo }) => photos.take(photo))
    netManager.addEventListener("role.role_delete_photo_s2c", ({ id }) => photos.DeletePhoto(id))
  }

  send_role_photo_list_c2s(): void {
    netManager.send("role.role_photo_list_c2s", {})
  }

  /** Places count from 1. */
  send_role_add_photo_c2s(url: string, pos: number): void {
    netManager.send("role.role_add_photo_c2s", { url, pos })
  }

  send_role_delete_photo_c2s(id: number): void {
    netManager.send("role.role_delete_photo_c2s", { id })
  }

  /** The new picture comes back as the role's own. */
  send_role_use_photo_c2s(id: number): void {
    netManager.send("role.role_use_photo_c2s", { id })
  }
}
