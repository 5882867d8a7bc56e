import type { ClientValue, Messages, RolePhotoInfo } from "../../../../build/generated/messages"
import { PhotoState } from "../../../config/contract/photos"
import { ClientData, RoleEventDefine } from "../../hero/role/RoleDefine"
import { CustomeHeadDefine } from "./CustomeHeadDefine"

export { PhotoState } from "../../../config/contract/photos"

declare global {
  interface Singletons {
    CustomeHeadDataCache: CustomeHeadDataCache
  }
}

const SEEN = "1"

/** Pictures of the player's own to be shown to others, by their places from 1. The server looks at each first. */
export class CustomeHeadDataCache {
  readonly customeHead = new Map<number, RolePhotoInfo>()
  /** Approved ones that the player hasn't seen yet. */
  readonly redList = new Set<number>()

  constructor() {
    normalEvent.on(RoleEventDefine.ROLE_CLIENT_DATA, this.UpdateRed, this)
  }

  GetPhotoInfo(pos: number): RolePhotoInfo | undefined {
    return this.customeHead.get(pos)
  }

  GetIsRed(): number {
    return Number(this.redList.size > 0)
  }

  GetIsRedById(id: number): boolean {
    return this.redList.has(id)
  }

  UpdateCustomeHeadInfo({ photo_list }: Messages["role.role_photo_list_s2c"]): void {
    this.customeHead.clear()
    this.take(photo_list)
  }

  take(photos: readonly RolePhotoInfo[]): void {
    for (const photo of photos) this.customeHead.set(photo.pos, photo)
    this.#tell()
  }

  DeletePhoto(id: number): void {
    for (const photo of this.customeHead.values()) if (photo.id === id) this.customeHead.delete(photo.pos)
    this.#tell()
  }

  /** With the small records that have changed, if it was those. */
  UpdateRed(changed?: Readonly<Partial<Record<number, true>>>): void {
    if (changed && !changed[ClientData.CustomeHeadCheckRed]) return
    this.redList.clear()
    for (const { id } of this.#unseen()) this.redList.add(id)
    normalEvent.emit(CustomeHeadDefine.UpdateHeadRed)
  }

  /** The player has seen this photo, or all. What was seen before is sent again, because the record is kept whole. */
  SendCheckRed(id?: number): void {
    const seen = this.#unseen().filter(photo => id === undefined || photo.id === id)
    if (!seen.length) return
    const known: ClientValue[] = [...this.#seen].map(([k, s]) => ({ k, s }))
    const added = seen.map(photo => ({ k: String(photo.id), s: SEEN }))
    roleControl.send_3_29_All(ClientData.CustomeHeadCheckRed, 0, [...known, ...added])
  }

  get #seen(): ReadonlyMap<string, string> {
    return ISN("RoleDataCache").getClientDataInfo(ClientData.CustomeHeadCheckRed) ?? new Map()
  }

  #unseen(): RolePhotoInfo[] {
    const seen = this.#seen
    return [...this.customeHead.values()].filter(
      ({ id, state }) => state === PhotoState.Approved && !seen.has(String(id)),
    )
  }

  #tell(): void {
    this.UpdateRed()
    normalEvent.emit(CustomeHeadDefine.UpdateHeadInfo)
  }
}
