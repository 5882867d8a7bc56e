/*
 * Lays out the window with the result of a red envelope: the sender above, the list of players who
 * got a share, and the totals at the bottom.
 */
import { CloseButton, Dim, Head, Icon, Label, List, Node, Row, Sheet, Slip, Sprite, Well } from "../../../../ui/kit"

/**
 * The `best` slip is part of each row, and the view decides which rows show it.
 */
const row = (
  <Sheet name="itemRole" width={536} height={92} pad={0}>
    <Head size={64} left={12} top={10} />
    <Label name="txtName" bold align="left" width={220} left={92} y={4} />
    <Slip name="best" text="Luckiest" width={108} look="gold" x={86} />
    <Label name="txtNum" size="name" color="warm" align="right" width={90} right={20} y={4} />
  </Sheet>
)

/**
 * `txtOwn` and `txtNote` overlap on purpose, since the view gives text to just one of them. In
 * `amount`, the label hugs its text and the row is justified to the end, so the icon stays beside
 * a number of any length.
 */
export default (
  <Node width={720} height={1280} components={[{ type: "Clip", clip: "drop" }]}>
    <Dim />
    <Sprite name="paper" width={600} height={940} solid />
    <Icon name="activityWa" glyph="frog" size={96} color="gold" x={-230} y={430} />
    <Head size={96} y={390} />
    <Label name="txtName" size="name" on="ink" width={440} y={318} />
    <Label name="txtDesc" color="white" lines={2} width={480} y={272} />
    <Label name="txtOwn" fontSize={48} on="ink" width={440} y={200} />
    <Label name="txtNote" size="name" on="ink" lines={2} width={480} y={200} />
    <Label name="txtShares" size="small" color="white" align="left" width={300} x={-114} y={-432} />
    <Row name="amount" live width={280} height={32} x={124} y={-432} gap={8} justify="end">
      <Icon glyph="cut-diamond" size={28} />
      <Label name="txtAmount" hug size="small" color="white" />
    </Row>
    <Well width={560} height={530} y={-135}>
      <List name="scroll" row={row} gap={8} />
    </Well>
    <CloseButton x={290} y={450} />
  </Node>
)
