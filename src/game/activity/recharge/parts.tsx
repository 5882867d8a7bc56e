/*
 * Builds the window that recharge goals share: an event window with optional tabs, a line of
 * explanation and a list of goals. `RechargeGoalsView` finds its nodes by name, and callers vary
 * the title, the tabs and the height.
 */
import {
  Badge,
  Bar,
  Button,
  type Element,
  HelpButton,
  Label,
  List,
  RewardRow,
  Row,
  Sheet,
  Sprite,
  Tab,
  Well,
} from "../../../ui/kit"
import { EventWindow, type Skin } from "../common/parts"

export const thanks: Skin = { land: "village", look: "coral" }

/** A goal with its progress and rewards. */
function GoalSheet(): Element {
  // `btnGet` and `btnGo` lie at the same position, with `imgReceived` over them. `GoalRow`
  // activates the one that fits the goal's state.
  return (
    <Sheet name="goal" height={168} pad={0}>
      <Label name="txtDesc" bold align="left" left={20} width={560} top={8} />
      <RewardRow count={4} size={76} gap={8} justify="start" left={18} top={42} width={372} />
      <Bar height={26} width={380} label="schedule" look="go" left={18} bottom={16} />
      <Button name="btnGet" text="Claim" small badge width={168} right={20} top={48} />
      <Button name="btnGo" text="To the shop" look="gold" small width={168} right={20} top={48} />
      <Sprite name="imgReceived" size={72} right={68} top={44} picture="kit/token-72/go/tick" />
    </Sheet>
  )
}

interface GoalProps {
  title: string
  tabs?: readonly string[]
  height?: number
}

/** Recharge goals, filled by `RechargeGoalsView`. */
export function GoalWindow({ title, tabs = [], height = 1220 }: GoalProps): Element {
  // The row of tabs exists only if texts are given. Its names run from `tab0` in the order of the
  // texts, which must be the order of the view's `types`.
  return (
    <EventWindow title={title} height={height} thing="gift_coral" {...thanks}>
      {tabs.length > 0 && (
        <Row name="tabs" width={616} height={84} gap={4}>
          {tabs.map((text, i) => (
            <Tab name={`tab${i}`} text={text} width={200}>
              <Badge right={2} top={4} />
            </Tab>
          ))}
        </Row>
      )}
      <Label name="txtAbout" color="soft" width={600} />
      <Well grow>
        <List name="scroll" row={<GoalSheet />} />
      </Well>
      <HelpButton left={4} top={-80} />
    </EventWindow>
  )
}
