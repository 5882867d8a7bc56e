import {
  Badge,
  Bar,
  type Element,
  Empty,
  Head,
  Label,
  List,
  Node,
  Row,
  Sheet,
  Sprite,
  Tab,
  Token,
  Well,
  Window,
} from "../../../../ui/kit"
import { End } from "../parts"

const Side = ({ side }: { side: "atk" | "def" }): Element => {
  const at = (distance: number) => (side === "atk" ? { left: distance } : { right: distance })
  const align = side === "atk" ? "left" : "right"
  return (
    <Node name={side} width={260} height={120} {...at(20)} top={44}>
      <Head size={80} {...at(0)} top={10} />
      <Label name="txtName" bold align={align} width={156} {...at(96)} top={6} />
      <Bar name="bar" width={150} height={22} look="life" {...at(96)} top={44} />
      <Sprite name="btnBuff" size={44} {...at(96)} top={72} picture="kit/token-44/gold/lion" press={3} />
    </Node>
  )
}

const row = (
  <Node name="itemReport" width={628} height={176}>
    <Sprite name="bgWon" width={628} height={176} picture="kit/sheet-24/sky" />
    <Sprite name="bgLost" width={628} height={176} picture="kit/sheet-24/coral" />
    <Sheet width={612} height={126} top={42} radius={18} />
    <Label name="txtTime" size="small" color="white" outline="ink" align="left" width={440} left={16} top={10} />
    <Node name="streak" width={612} height={120} top={44}>
      <Head size={88} left={20} top={14} />
      <Label name="txtWhat" align="left" lines={3} width={460} left={128} top={16} />
    </Node>
    <Node name="duel" width={628} height={176}>
      <Side side="atk" />
      <Side side="def" />
      <Token name="btnReplay" glyph="play-button" look="gold" size={60} top={40} />
      <End width={92} top={104} />
    </Node>
    <Node name="fallen" width={612} height={120} top={44}>
      <Label name="txtWhat" size="name" lines={2} width={560} top={28} />
    </Node>
  </Node>
)

export default (
  <Window title="Reports" width={684} height={1080}>
    <Row name="tabs" width={640} height={84} gap={8}>
      {[1, 2, 3].map(road => (
        <Tab name={`road${road}`} width={204}>
          <Badge right={4} top={4} active={false} />
        </Tab>
      ))}
    </Row>
    <Well grow width={648}>
      <List name="scroll" row={row} />
    </Well>
    <Empty text="All is quiet on this road." glyph="papers" top={480} />
  </Window>
)
