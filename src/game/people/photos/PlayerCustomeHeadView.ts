/*
 * Shows the player's uploaded pictures slot by slot and sends requests to add, delete or use one.
 * Slot contents come from CustomeHeadDataCache and the picture in use from RoleDataCache; the view
 * itself remembers just the selected slot. Presses send requests through CustomeHeadControl
 * without changing the slots, and the update events then run #show, which redraws from the caches.
 * An upload takes two steps: #upload asks for a picture, and #onUploaded later offers its URL for
 * a free slot.
 */
import type { RolePhotoInfo } from "../../../../build/generated/messages"
import { Texts } from "../../../../build/generated/texts"
import { PHOTO_PLACES, PhotoState } from "../../../config/contract/photos"
import { Sprite } from "../../../engine/components/Sprite"
import { SdkEventDefine } from "../../../net/sdk/SdkEventDefine"
import { tip } from "../../../ui/text/tip"
import { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import { RoleEventDefine } from "../../hero/role/RoleDefine"
import { askForPicture } from "../../shared/askForPicture"
import { CustomeHeadDefine } from "./CustomeHeadDefine"

/** The image type that the app's shell uses for head pictures. */
const AVATAR = "1"

/** Up to three uploaded pictures, one of which can be used as the player's head picture. */
export class PlayerCustomeHeadView extends BaseView {
  readonly #photos = ISN("CustomeHeadDataCache")
  /** The selected slot; 0 for none. */
  #chosen = 0

  override onInit(): void {
    for (const pos of PHOTO_PLACES) {
      this.onClick(`places/head${pos}`, () => this.#choose(pos))
      this.onClick(`places/head${pos}/btnDelete`, () => {
        // The slot is read at the time of the press, as its picture may have changed since onInit.
        const photo = this.#photoAt(pos)
        if (photo) ISN("CustomeHeadControl").send_role_delete_photo_c2s(photo.id)
      })
    }
    this.onClick("btnUse", () => this.#use())
    this.onClick("btnUpload", () => this.#upload())
  }

  override registerUpdateHandler(): void {
    this.addEvent(CustomeHeadDefine.UpdateHeadInfo, this.#show)
    this.addEvent(RoleEventDefine.ROLE_INFO_UPDATE_HEADURL, this.#show)
    this.addEvent(CustomeHeadDefine.UpdateHeadRed, this.#showRed)
    this.addEvent(SdkEventDefine.PhotoUpLoadSuccess, this.#onUploaded)
  }

  override onAfterOpen(): void {
    this.#chosen = 0
    ISN("CustomeHeadControl").send_role_photo_list_c2s()
    // Draws at once what the cache holds; UpdateHeadInfo redraws it later.
    this.#show()
  }

  override onBeforeClose(): void {
    this.#photos.SendCheckRed()
  }

  /** Returns the picture in a slot. Slots of rejected pictures count as free. */
  #photoAt(pos: number): RolePhotoInfo | undefined {
    const photo = this.#photos.GetPhotoInfo(pos)
    // States are compared by order, so a state below InReview counts as rejected.
    return photo && photo.state >= PhotoState.InReview ? photo : undefined
  }

  #isApproved(pos: number): boolean {
    return this.#photoAt(pos)?.state === PhotoState.Approved
  }

  #show(): void {
    // A selection doesn't outlive its picture: once the slot is free, it falls back to 0.
    if (!this.#photoAt(this.#chosen)) this.#chosen = 0
    const shown = ISN("RoleDataCache").GetHeadUrl()
    for (const pos of PHOTO_PLACES) {
      const place = this.need(`places/head${pos}`)
      const photo = this.#photoAt(pos)
      const isApproved = this.#isApproved(pos)
      const icon = need(place, "imgIcon", Sprite)
      icon.node.active = !!photo
      if (photo) this.loadRemoteIcon(photo.url, icon)
      need(place, "imgAdd").active = !photo
      need(place, "review").active = !!photo && !isApproved
      need(place, "imgUsed").active = !!photo && photo.url === shown
      need(place, "imgSelected").active = isApproved && pos === this.#chosen
      need(place, "btnDelete").active = isApproved
    }
    this.#showRed()
  }

  /**
   * Runs alone on UpdateHeadRed, which spares loading the pictures again. A free slot asks with id
   * 0.
   */
  #showRed(): void {
    for (const pos of PHOTO_PLACES)
      this.need(`places/head${pos}/red`).active = this.#photos.GetIsRedById(this.#photoAt(pos)?.id ?? 0)
  }

  #choose(pos: number): void {
    const photo = this.#photoAt(pos)
    if (!photo || !this.#isApproved(pos)) return
    this.#photos.SendCheckRed(photo.id)
    this.#chosen = pos
    this.#show()
  }

  /**
   * The tips go from general to specific: no approved picture at all, then none selected. If the
   * selected picture is already in use, nothing is sent.
   */
  #use(): void {
    const photo = this.#photoAt(this.#chosen)
    if (!PHOTO_PLACES.some(pos => this.#isApproved(pos))) tip(Texts.NoUsablePictures)
    else if (!photo) tip(Texts.ChooseAPictureFirst)
    else if (photo.url !== ISN("RoleDataCache").GetHeadUrl())
      ISN("CustomeHeadControl").send_role_use_photo_c2s(photo.id)
  }

  #upload(): void {
    if (PHOTO_PLACES.every(pos => this.#photoAt(pos))) {
      tip(Texts.AllPlacesAreTaken)
      return
    }
    askForPicture(AVATAR)
  }

  #onUploaded(url: string, type: number | string): void {
    // The free slot is sought here rather than in #upload, since slots can change while the player
    // picks a picture. If none is left, nothing is sent.
    const free = PHOTO_PLACES.find(pos => !this.#photoAt(pos))
    // The type may be a number or a string, so 1 and "1" both match.
    if (free && String(type) === AVATAR) ISN("CustomeHeadControl").send_role_add_photo_c2s(url, free)
  }
}
