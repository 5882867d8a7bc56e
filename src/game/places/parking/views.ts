import { enterViews } from "../../../ui/view/enterViews"
import { ParkingGainView } from "./cars/ParkingGainView"
import { ParkingHorseParkManageView } from "./cars/ParkingHorseParkManageView"
import { ParkingFriendSpaceView } from "./find/ParkingFriendSpaceView"
import { ParkingPublicSpaceView } from "./find/ParkingPublicSpaceView"
import { ParkingSearchSpaceView } from "./find/ParkingSearchSpaceView"
import { ParkingSpaceView } from "./find/ParkingSpaceView"
import { ParkingPvpResultView } from "./rob/ParkingPvpResultView"
import { ParkingRobView } from "./rob/ParkingRobView"
import { ParkingMainView } from "./yard/ParkingMainView"

export default enterViews("ui/module/parking", {
  ParkingMainView,
  ParkingGainView,
  ParkingHorseParkManageView,
  ParkingRobView,
  ParkingPvpResultView,
  ParkingSpaceView,
  ParkingFriendSpaceView,
  ParkingSearchSpaceView,
  ParkingPublicSpaceView,
})
