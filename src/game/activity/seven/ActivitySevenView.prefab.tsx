/*
 * Lays out the first week's window: two tabs above the shared `Days` block.
 */
import { Badge, HelpButton, Row, Tab, Window } from "../../../ui/kit"
import { Days } from "./parts"

/**
 * The digit in the name is the tab's `Page` value. Two tabs and the gap fill the row: 2 × 304 + 8
 * = 616.
 */
const tab = (name: string, text: string) => (
  <Tab name={name} text={text} width={304} look="teal">
    <Badge right={-2} top={4} />
  </Tab>
)

export default (
  <Window title="First week" look="teal" height={1180} gap={8}>
    <Row name="tabs" width={616} height={84} gap={8} justify="start">
      {tab("tab0", "Tasks")}
      {tab("tab1", "Gifts")}
    </Row>
    {Days({ look: "teal", height: 956 })}
    <HelpButton left={4} top={-72} />
  </Window>
)
