import type { ClientValue, Messages, RolePhotoInfo } from "../../../../build/generated/messages"
import { ClientData, ClientDataUpdate } from "../../../config/contract/clientData"
import { PhotoState } from "../../../config/contract/photos"
import { RoleEventDefine } from "../../hero/role/RoleDefine"
import { CustomeHeadDefine } from "./CustomeHeadDefine"

declare global {
  interface Singletons {
    CustomeHeadDataCache: CustomeHeadDataCache
  }
}

const SEEN = "1"

/** Pictures that the player has uploaded for the head. The server reviews each one before it can be used. */
export class CustomeHeadDataCache {
  /** By position, from 1. */
  readonly customeHead = new Map<number, RolePhotoInfo>()
  /** Ids of approved pictures that the player hasn't seen yet. */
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
    this.update(photo_list)
  }

  update(photos: readonly RolePhotoInfo[]): void {
    for (const photo of photos) this.customeHead.set(photo.pos, photo)
    this.#emitChange()
  }

  DeletePhoto(id: number): void {
    for (const photo of this.customeHead.values()) if (photo.id === id) this.customeHead.delete(photo.pos)
    this.#emitChange()
  }

  /** `changed` holds the keys of the client data that has changed. */
  UpdateRed(changed?: Readonly<Partial<Record<number, true>>>): void {
    if (changed && !changed[ClientData.CustomeHeadCheckRed]) return
    this.redList.clear()
    for (const { id } of this.#unseen()) this.redList.add(id)
    normalEvent.emit(CustomeHeadDefine.UpdateHeadRed)
  }

  /** Marks one picture or all as seen. The server replaces the whole record, so earlier ids are sent again. */
  SendCheckRed(id?: number): void {
    const seen = this.#unseen().filter(photo => id === undefined || photo.id === id)
    if (!seen.length) return
    const known: ClientValue[] = [...this.#seen].map(([k, s]) => ({ k, s }))
    const added = seen.map(photo => ({ k: String(photo.id), s: SEEN }))
    roleControl.send_3_29_All(ClientData.CustomeHeadCheckRed, ClientDataUpdate.SetList, [...known, ...added])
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

  #emitChange(): void {
    this.UpdateRed()
    normalEvent.emit(CustomeHeadDefine.UpdateHeadInfo)
  }
}
