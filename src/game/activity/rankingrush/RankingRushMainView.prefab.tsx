import {
  Badge,
  Button,
  Label,
  List,
  Node,
  RewardRow,
  RichTaskRow,
  Sheet,
  Sprite,
  TitleBadge,
  Well,
} from "../../../ui/kit"
import { PackList } from "../../trade/payment/public/parts"
import { RaceBoard } from "./RaceBoard"

const mark = { size: 72, right: 52, top: 116 }
const arrow = (name: string, glyph: string, place: { left?: number; right?: number }) => (
  <Sprite name={name} size={64} top={4} {...place} picture={`kit/token-64/teal/${glyph}`} press={5} />
)

export default (
  <RaceBoard
    tabs={["Rewards", "Ranking", "Tasks", "Gifts"]}
    onTab={<Badge right={-4} top={4} active={false} />}
    onPodium={<TitleBadge width={132} />}
    titled
  >
    <Node name="tasks" width={652} height={890} top={168} active={false}>
      <Sheet name="stage" look="white" radius={32} width={652} height={262} top={0}>
        <Label name="txtPage" size="name" width={420} top={22} />
        {arrow("btnLeft", "left", { left: 16 })}
        {arrow("btnRight", "right", { right: 16 })}
        <Node name="prize" width={416} height={116} left={24} top={96}>
          <RewardRow count={3} size={112} justify="start" width={416} />
        </Node>
        <Button name="btnGet" text="Claim" width={168} right={16} top={110} active={false} />
        <Sprite name="imgReceived" {...mark} picture="kit/token-72/go/tick" active={false} />
        <Sprite name="imgUndone" {...mark} picture="kit/token-72/disabled/hourglass" />
        <Label name="txtNote" size="small" color="warm" width={600} bottom={14} />
      </Sheet>
      <Well width={652} height={612} bottom={0}>
        <List name="scroll" row={<RichTaskRow />} />
      </Well>
    </Node>
    <Node name="packs" width={652} height={414} top={642} active={false}>
      <PackList width={652} height={414} />
    </Node>
  </RaceBoard>
)
