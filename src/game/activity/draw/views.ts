import { enterViews } from "../../../ui/view/enterViews"
import { eventPacks } from "../common/eventPacks"

export default enterViews("ui/module/horsecarnival", { HorseCarnivalGiftView: eventPacks() })
