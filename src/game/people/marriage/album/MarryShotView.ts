/*
 * Turns the pixels of a new photo into a PNG file when the window opens, then offers that one file
 * for two uses. Saving writes it to a local path and passes the path to the device's photos.
 * Publishing uploads it first, then has the caption checked, and only then sends the URL and the
 * caption to the server. Both need a wedding id other than 0 from the cached stage.
 */
import { Texts } from "../../../../../build/generated/texts"
import { encodePng } from "../../../../base/png"
import { Base64Util } from "../../../../core/util/Base64Util"
import { TimeUtil } from "../../../../core/util/TimeUtil"
import { SpriteFrame } from "../../../../engine/assets/Asset"
import type { Photo } from "../../../../engine/components/Camera"
import { EditBox } from "../../../../engine/components/EditBox"
import { Sprite } from "../../../../engine/components/Sprite"
import { platform } from "../../../../engine/platform"
import { tip } from "../../../../ui/text/tip"
import { BaseView } from "../../../../ui/view/BaseView"
import { upload } from "./upload"

/** Shows a photo taken at a wedding. Players can save it, and the couple can publish it in the album. */
export class MarryShotView extends BaseView {
  declare openArgs: [photo: Photo]
  readonly #cache = ISN("MarryDataCache")
  /** The photo as a PNG file. */
  #file = new Uint8Array()
  /** When the photo was taken, in seconds of server time. */
  #time = 0
  /**
   * True from the start of an upload until its answer, so that repeated taps don't upload the
   * photo twice.
   */
  #isUploading = false

  override onInit(): void {
    this.onClick("root/buttons/btnSave", () => this.#save())
    this.onClick("root/buttons/btnUpload", () => this.#publish())
  }

  override onAfterOpen(): void {
    const [{ width, height, pixels }] = this.openArgs
    // Encoded before the preview, which shows this same file as a data URL.
    this.#file = encodePng(width, height, pixels)
    this.#time = TimeUtil.serverTime
    this.#isUploading = false
    const url = `data:image/png;base64,${Base64Util.encodeBytes(this.#file)}`
    const picture = this.need("root/photo/picture", Sprite)
    picture.frame = new SpriteFrame(`photo ${this.#time}`, width, height, { url })
    picture.mirrored = uiMirror
    this.need("root/words/EditBox", EditBox).text = ""
    const couple = this.#cache.GetMarryStateInfo()?.bride_list ?? []
    // False for guests, and also while no party state is cached. Then the caption field and the
    // upload button are hidden, and only saving is left.
    const isOwn = couple.some(({ role_id }) => role_id === ISN("RoleDataCache").GetRoleId())
    this.need("root/buttons/btnUpload").active = isOwn
    this.need("root/words").active = isOwn
  }

  get #wedding(): number {
    return this.#cache.GetMarryStageInfo()?.wedding_id ?? 0
  }

  #save(): void {
    if (!this.#wedding) return
    // Wedding 7, role 42 and time 1000 give `7_42_1000.png`. The time is fixed at opening, so
    // saving again writes to the same path.
    const path = `${this.#wedding}_${ISN("RoleDataCache").GetRoleId()}_${this.#time}.png`
    platform.files.write(path, this.#file)
    if (NativeToJs.saveToPhotos(path))
      ISN("MessageView").showBoxTip({ tip: GetLanguage(Texts.ThePictureIsInYourPhotos), btnCnt: 1 })
    else tip(Texts.PictureDidntWork)
  }

  #publish(): void {
    // Read at the tap, so edits during the upload don't change the caption that is published.
    const words = this.need("root/words/EditBox", EditBox).text
    if (!words.trim()) tip(Texts.WriteALineFirst)
    else if (!this.#isUploading) {
      // `upload` returns false if it can't write the file. The flag then stays down and the next
      // tap can try again.
      this.#isUploading = upload(this.#file, url => {
        this.#isUploading = false
        if (url) this.#addToAlbum(url, words)
        else tip(Texts.PictureDidntWork)
      })
    }
  }

  /** Publishes an uploaded photo, if the text filter allows its caption. */
  #addToAlbum(url: string, words: string): void {
    // Read after the upload has finished, so a stage without a wedding by then ends the
    // publication here.
    const wedding = this.#wedding
    if (!wedding) return
    sdkControl.checkStr(words, (text, isAllowed) => {
      // Sends the text that the filter hands back, not the words as typed.
      if (isAllowed) ISN("MarryControl").send_marry_party_photo_c2s(wedding, url, text)
      else tip(Texts.ThatCaptionCantBePublished)
    })
  }
}
