declare global {
  interface Singletons {
    CustomeHeadControl: CustomeHeadControl
  }
}

/** Sends requests for the player's own pictures and passes the replies to the cache. */
export class CustomeHeadControl {
  constructor() {
    const photos = ISN("CustomeHeadDataCache")
    netManager.addEventListener("role.role_photo_list_s2c", photos.UpdateCustomeHeadInfo, photos)
    netManager.addEventListener("role.role_add_photo_s2c", ({ photo }) => photos.update(photo ? [photo] : []))
    netManager.addEventListener("role.role_change_photo_state_s2c", ({ photo }) => photos.update(photo))
    netManager.addEventListener("role.role_delete_photo_s2c", ({ id }) => photos.DeletePhoto(id))
  }

  send_role_photo_list_c2s(): void {
    netManager.send("role.role_photo_list_c2s", {})
  }

  /** `pos` starts at 1. */
  send_role_add_photo_c2s(url: string, pos: number): void {
    netManager.send("role.role_add_photo_c2s", { url, pos })
  }

  send_role_delete_photo_c2s(id: number): void {
    netManager.send("role.role_delete_photo_c2s", { id })
  }

  /** Uses a photo as the player's head picture. The server replies with the role's new `head_url`. */
  send_role_use_photo_c2s(id: number): void {
    netManager.send("role.role_use_photo_c2s", { id })
  }
}
