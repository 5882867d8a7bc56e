/*
 * Shows the event character from the data cache, in two parts that can be redrawn separately: the
 * attributes, and the equipment together with the model. Opening draws what the cache holds and
 * then asks the server for newer data, whose events run the matching part again. The slots and
 * buttons lead on to the detail pages.
 */
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { LOCATIONS } from "../../../config/contract/equipment"
import { IDEA } from "../../../config/contract/eventGoods"
import { Label } from "../../../engine/components/Label"
import { RedPointType } from "../../../ui/red/RedPointType"
import { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import { BagEventDefine } from "../../hero/bag/BagDefine"
import { attributeText } from "../../shared/attributes/attributeText"
import { QualityLights } from "../../shared/loadouts/QualityLights"
import { showPiece } from "../../shared/loadouts/showPiece"
import { ResItems } from "../../shared/widgets/ResItems"
import { EventCharacterModel } from "./EventCharacterModel"
import { ActivityStrategyEvent, JOB_DOT } from "./StrategyDefine"

/** The event character with its equipment and main attributes, and the buttons to its job, skills and pets. */
export class ActivityStrategyRoleInfoView extends BaseView {
  #currencies!: ResItems
  #model!: EventCharacterModel
  readonly #lights = new QualityLights(this)

  override onInit(): void {
    this.#model = new EventCharacterModel(this, this.need("stage/model"), 3)
    this.#currencies = new ResItems(this)
    this.#currencies.init([IDEA])
    this.onClick("buttons/btnSkill", () => uiMgr.openView("ActivityStrategySkillMainView"))
    this.onClick("buttons/btnPet", () => uiMgr.openView("ActivityStrategyPetMainView"))
    this.onClick("buttons/btnJob", () => uiMgr.openView("ActivityStrategyRoleJobView"))
    this.onClick("btnAttr", () => uiMgr.openView("ActivityStrategyRoleAttrDetailView"))
    for (const location of LOCATIONS)
      this.onClick(`stage/slot${location}`, () => {
        // Looks the piece up at the moment of the tap, since the equipment can change while the
        // page is open. An empty slot does nothing.
        if (this.#cache.getEquipByLocation(location)) uiMgr.openView("ActivityStrategyEquipDetailView", location)
      })
  }

  override registerUpdateHandler(): void {
    this.addRedPoint(JOB_DOT, this.need("buttons/btnJob"), { x: 90, y: 25 }, RedPointType.Dot)
    // A change in the bag touches only the currency strip, so the character is not redrawn.
    this.addEvent(BagEventDefine.GOODS_INFO_UPDATE, () => this.#currencies.update())
    this.addEvent(ActivityStrategyEvent.OnStrategyInfoBack, this.#show)
    this.addEvent(ActivityStrategyEvent.OnStrategyAttrListUpdate, this.#showAttributes)
    this.addEvent(ActivityStrategyEvent.OnStrategyEquipListUpdate, this.#showPieces)
  }

  override onAfterOpen(): void {
    this.#currencies.update()
    // Fills the page at once, so it does not stay blank while the two requests below are under
    // way.
    this.#show()
    ISN("ActivityStrategyControl").reqActStrategyTabInfo()
    ISN("ActivityStrategyControl").reqActStrategyTotalSpInfo(0)
  }

  /**
   * Fetches the cache on each use, so the class keeps no reference of its own.
   */
  get #cache() {
    return ISN("ActivityStrategyDataCache")
  }

  #show(): void {
    this.#showAttributes()
    this.#showPieces()
  }

  #showAttributes(): void {
    // The position in the config list picks the line, `attr0` for the first id. The list must not
    // be longer than the lines in the prefab, which has one for each location.
    for (const [i, id] of ConfigGlobal.strategy_activity_display_attr.entries()) {
      // An id without a row gives an empty name, and its value is formatted without a `show_type`.
      const { name = "", show_type } = configAttribute.getDataByKey(id) ?? {}
      this.need(`attributes/attr${i}/txtName`, Label).text = name
      this.need(`attributes/attr${i}/txtValue`, Label).text = attributeText(show_type, this.#cache.getRoleAttrById(id))
    }
  }

  #showPieces(): void {
    const stage = this.need("stage")
    for (const location of LOCATIONS) {
      const slot = need(stage, `slot${location}`)
      const piece = this.#cache.getEquipByLocation(location)
      // Empty slots are passed on too, so that a piece taken off does not stay on display.
      showPiece(this, slot, piece)
      // Without a piece the quality is missing as well, and the light is still told so.
      this.#lights.show(need(slot, "imgIcon"), piece && configEquipment.getDataByKey(piece.config_id)?.quality)
    }
    // The model wears some of these pieces, so it is updated with them. `EventCharacterModel`
    // keeps the current model if neither the job nor a visible piece changed.
    this.#model.show()
  }
}
