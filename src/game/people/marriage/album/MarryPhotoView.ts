/*
 * Shows one wedding photo at a time and lets the player turn pages or jump to the newest, the
 * oldest or their own. A tap only sends a request. The answer reaches the screen through
 * MARRY_PHOTO_PAGE_UPDATE, whose handler reads the record from the cache and takes the current
 * page and the page count from it.
 */
import { PlayerAttr } from "../../../../config/contract/character"
import { TimeUtil } from "../../../../core/util/TimeUtil"
import { Label } from "../../../../engine/components/Label"
import { Sprite } from "../../../../engine/components/Sprite"
import { BaseView } from "../../../../ui/view/BaseView"
import { MarryEventDefine } from "../MarryDefine"

/** Requests the page of the player's own wedding. */
const OWN_PAGE = 0

/** The album of all weddings, with one photo per page. */
export class MarryPhotoView extends BaseView {
  readonly #cache = ISN("MarryDataCache")
  /**
   * Follows the received record, not the request, so after a jump to OWN_PAGE the arrows count on
   * from the page that the record names.
   */
  #page = 1
  /** Number of pages. 0 until a photo was received. */
  #last = 0

  override onInit(): void {
    this.onClick("album/page/btnLeft", () => this.#page > 1 && this.#request(this.#page - 1))
    this.onClick("album/page/btnRight", () => this.#page < this.#last && this.#request(this.#page + 1))
    this.onClick("buttons/btnFirst", () => this.#request(1))
    this.onClick("buttons/btnOwn", () => this.#request(OWN_PAGE))
    // Does nothing while `#last` is 0, because a request for page 0 would ask for the player's own
    // wedding.
    this.onClick("buttons/btnLast", () => this.#last && this.#request(this.#last))
  }

  override registerUpdateHandler(): void {
    this.addEvent(MarryEventDefine.MARRY_PHOTO_PAGE_UPDATE, this.#show)
  }

  override onAfterOpen(): void {
    this.#request(1)
    // Fills the window at once from the record that is already cached, or shows the empty notice,
    // until the answer arrives.
    this.#show()
  }

  #request(page: number): void {
    ISN("MarryControl").send_marry_photo_album_c2s(page)
  }

  #show(): void {
    const record = this.#cache.GetPhotoInfo()
    this.need("buttons/btnOwn").active = record?.haveMy === 1
    this.need("album/page").active = !!record?.photo
    this.need("album/nodeEmpty").active = !record?.photo
    // `#page` and `#last` keep their values when there is no photo. The arrows are hidden along
    // with the page.
    if (!record?.photo) return
    this.#page = record.page
    this.#last = record.max_page
    // Sorts a copy, because the list belongs to the cached record. The partner with the lower
    // gender number is named first.
    const couple = [...record.bride_list].sort((a, b) => a.figure.gender - b.figure.gender)
    const [first = "", second = ""] = couple.map(
      ({ info_list }) => info_list.ks.find(({ k }) => k === PlayerAttr.ROLE_ATTR_NAME)?.s ?? "",
    )
    const { year, month, day } = TimeUtil.ServerDate(record.start_time * 1000)
    this.need("album/page/txtNames", Label).text = `${first}&${second}`
    this.need("album/page/txtDate", Label).text = `${year}-${month}-${day}`
    this.need("album/page/txtWords", Label).text = record.word
    this.need("album/page/txtPage", Label).text = `${record.page}/${record.max_page}`
    // On page 1 of 5 only the right arrow shows, on page 3 both, on page 5 only the left.
    this.need("album/page/btnLeft").active = record.page > 1
    this.need("album/page/btnRight").active = record.page < record.max_page
    // With a callback, the default head doesn't replace a missing photo.
    this.loadRemoteIcon(record.photo, this.need("album/page/picture", Sprite), () => {})
  }
}
