/*
 * Lays out the page of a trial: tabs at the top, the boss in the middle, and a panel at the bottom
 * with rewards and buttons. Several parts share one place, and the view decides which of them is
 * seen: the three tabs, the rewards and the notice about the limit, and the buttons to fight and
 * to fly past.
 */
import {
  Button,
  CloseButton,
  HelpButton,
  Label,
  Node,
  Page,
  Plain,
  Row,
  Sheet,
  Sprite,
  Token,
  Well,
} from "../../../ui/kit"
import { Rewards, StageBoss } from "./trialBlocks"

/**
 * The view moves the row of buttons by a y that depends on this height. The row's middle is 116 +
 * 90 / 2 = 161 above the panel's bottom, and less half of 400 that is -39, the view's
 * BUTTONS.aboveReset. Another height, or another place for the row, needs new numbers there.
 */
const PANEL = 400

/**
 * The parent is as wide as one tab, so all three lie on top of each other and start hidden. The
 * view shows the one whose number is that of the opened trial.
 */
const Tab = ({ trial, text }: { trial: number; text: string }) => (
  <Sprite name={`tab${trial}`} width={400} height={72} picture="kit/ribbon/violet" active={false}>
    <Label text={text} size="name" on="violet" width={290} y={7} />
  </Sprite>
)

export default (
  <Page background="scenery/night/page">
    <Node name="tabs" width={400} height={72} top={26}>
      <Tab trial={1} text="Trial of Dusk" />
      <Tab trial={2} text="Trial of Night" />
      <Tab trial={3} text="Trial of Dawn" />
    </Node>
    <CloseButton right={12} top={14} />
    <HelpButton name="btnRule" left={18} top={20} />
    <Plain width={330} height={112} top={106} look="ink" radius={28} opacity={0.92} />
    <Label name="txtTitle" size="name" on="ink" width={310} top={114} />
    <StageBoss name="stage" size={220} height={500} top={162} />
    <Token name="btnBoss" glyph="magnifying-glass" look="violet" size={72} right={40} top={480} />
    <Label name="txtRecord" on="ink" width={640} top={686} />
    <Label name="txtTips" on="ink" width={640} top={726} />
    <Sheet name="panel" left={0} right={0} bottom={0} height={PANEL} look="paper" radius={36} foot solid>
      <Node name="rewards" width={680} height={142} top={24}>
        <Rewards name="first" title="For the first time" marks width={334} left={0} top={0} />
        <Rewards name="daily" title="Every day" width={334} right={0} top={0} />
        <Plain name="imgExtra" width={120} height={38} right={-6} top={-14} look="coral" radius={19} active={false}>
          <Label text="1.5 times" size="small" on="coral" width={110} />
        </Plain>
      </Node>
      <Well name="limit" width={660} height={150} top={30} pad={0}>
        <Label text="The wind has died down for today. It will be back tomorrow." size="name" lines={2} width={600} />
      </Well>
      <Row name="buttons" width={680} height={90} bottom={116} gap={16}>
        <Node width={320} height={84}>
          <Button name="btnFight" text="Fight" look="danger" width={320} height={84} />
          <Button name="btnFast" text="Fly past" look="gold" width={320} height={84} />
        </Node>
      </Row>
      <Button name="btnReset" label="txtReset" look="sky" width={320} bottom={26} />
    </Sheet>
  </Page>
)
