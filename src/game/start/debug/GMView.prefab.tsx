/*
 * Lays out the console as one sheet: a command line with a send button, a scrolling column of
 * presets, three number fields, a grid of switches and a button for the exception list. It holds
 * no behaviour. GMView finds the nodes by their name paths and the presets by their position, so
 * names and order here are a contract with that class.
 */
import { Button, Column, Edit, Grid, Label, Node, Row, Shade, Sheet, Switch } from "../../../ui/kit"

export const path = "ui/module/common/GMView"

/** Preset commands. GMView handles some of them itself: see its enum `Preset`. */
const presets = [
  "add 1 100000",
  "add 2 10000",
  "add 1001 500",
  "level 60",
  "open 0",
  "buff 10001",
  "marquee Hello, paper world!",
  "Record voice",
  "Check picture",
  "Play voice",
  "open",
  "error 2",
  "reward 1 500 1001 20",
  "buff 60001",
  "open_guide 1",
  "showGM",
  "hideGM",
]

/**
 * Every button has the same node name, so GMView tells them apart by index alone. "Record voice"
 * is at index 7 and the plain "open" at index 10, counted from 0; an entry inserted above them
 * shifts the indexes and needs a matching change in the enum.
 */
const preset = (text: string) => (
  <Sheet name="preset" look="sky" radius={18} height={56} pad={4} press>
    <Label name="txtText" text={text} size="small" on="sky" />
  </Sheet>
)

/**
 * The inner names `ebNum` and `btnUpdate` repeat in each field. The name given to the field itself
 * makes the path unique, as in `cd/ebNum`.
 */
const NumberField = ({ text }: { text: string }) => (
  <Row gap={8} height={64}>
    <Label text={text} size="small" align="left" />
    <Edit name="ebNum" width={110} />
    <Button name="btnUpdate" text="OK" small width={84} />
  </Row>
)

/**
 * The switch node takes its name from `toggle`, which forms the second half of a key in GMView's
 * table, as in `hideUI/toggleHideUI`.
 */
const Toggle = ({ text, toggle }: { text: string; toggle: string }) => (
  <Row gap={8} height={64}>
    <Label text={text} size="small" align="left" />
    <Switch name={toggle} />
  </Row>
)

/**
 * Two nodes are named `content`: the sheet and the column inside the scroll area. The full path
 * `root/content/scroll/view/content` leads to the presets. The spelling `effectSacle` is also a
 * key in GMView, so both places have to change together.
 */
export default (
  <Node width={720} height={1280}>
    <Shade />
    <Node name="root" width={680} height={1160}>
      <Sheet name="content" look="paper" radius={36} width={680} height={1160} solid gap={12} pad={24}>
        <Row gap={12}>
          <Edit name="ebNum" />
          <Button name="btnSend" text="Send" width={140} small />
        </Row>
        <Node
          name="scroll"
          width={632}
          height={380}
          components={[{ type: "Sprite", picture: "kit/well-24/inset" }, { type: "ScrollView" }]}
        >
          <Node name="view" width={632} height={368} components={[{ type: "Mask" }]}>
            <Column name="content" width={632} gap={8} pad={8} top={0} anchorY={1}>
              {presets.map(preset)}
            </Column>
          </Node>
        </Node>
        <Column gap={8}>
          <NumberField name="cd" text="Skill recovery" />
          <NumberField name="effectSacle" text="Effect size" />
          <NumberField name="battleSpeed" text="Fight speed" />
        </Column>
        <Grid columns={2} gap={24} gapY={4}>
          <Toggle name="battleLog" toggle="toggleBattleLog" text="Log fights" />
          <Toggle name="protoLog" toggle="toggleProtoLog" text="Log messages" />
          <Toggle name="hideUI" toggle="toggleHideUI" text="Hide screens" />
          <Toggle name="hideText" toggle="toggleHideText" text="Hide fight texts" />
          <Toggle name="mapLv" toggle="toggleMapLv" text="Green map" />
          <Toggle name="battleBossClient" toggle="toggleBossClient" text="Boss runs here" />
          <Toggle name="battleCount" toggle="toggleBattleCount" text="Count fight logs" />
        </Grid>
        <Button name="btnLogList" text="Last exceptions" look="quiet" width={320} small />
      </Sheet>
    </Node>
  </Node>
)
