import { format } from "../../../base/format"
import { enterViews } from "../../../ui/view/enterViews"
import { eventChoice } from "../common/eventChoice"
import { eventPacks } from "../common/eventPacks"
import { eventRates } from "../common/eventRates"
import { eventStore } from "../common/eventStore"
import { eventTasks } from "../common/eventTasks"
import { drawPool } from "./drawPool"
import { HorseCarnivalGiftView } from "./HorseCarnivalGiftView"
import { HorseCarnivalTaskView } from "./HorseCarnivalTaskView"
import { artifactPool, fatePool, mountPool } from "./rows"

const LEFT = 200051

export default enterViews("ui/module/horsecarnival", {
  HorseCarnivalView: drawPool(mountPool),
  ActivityArtifactView: drawPool(artifactPool),
  ActivityFateView: drawPool(fatePool),
  HorseCarnivalTaskView,
  ActivityArtifactTaskView: eventTasks({ isUncapped: true }),
  ActivityFateTaskView: eventTasks({ isUncapped: true }),
  HorseCarnivalGiftView,
  ActivityArtifactGiftView: eventPacks(),
  HorseCarnivalStoreView: eventStore({
    coins: [1, 2],
    isStill: true,
    isMarked: false,
    limitText: ({ limit }, left) => format(GetLanguage(LEFT), left, limit),
  }),
  HorseCarnivalSelectView: eventChoice({ of: ({ is_jackpot }) => is_jackpot === 1 }),
  HorseCarnivalTipsView: eventRates({ tiers: [[1], [2]] }),
  SlumberPartyTipsView: eventRates({
    tiers: [[1, 4, 6], [2]],
    choice: { chosen: 201378, open: 201379, about: 201377 },
  }),
})
