/*
 * Lays out two players side by side above a list of attribute rows. Both halves come from the same
 * component, so the view can fill either one through the same relative paths, such as
 * `power/txtPower`. The arrows and the title badge start inactive, and the view's code switches
 * them on.
 */
import { Head, Icon, Label, ModelHolder, Node, Row, TitleBadge, Well, Window } from "../../../ui/kit"
import { compareRow } from "../../shared/attributes/compareBlocks"
import { RowGroups } from "../../shared/attributes/RowGroups"

/** One of the two players, with head, name, combat power and figure. */
const Side = () => (
  <Well width={310} height={424}>
    <Head size={80} left={16} top={14} />
    <Label name="txtName" bold align="left" left={106} right={10} top={18} />
    <Row name="power" left={106} right={10} top={52} height={36} gap={8} justify="start" live>
      <Icon glyph="crossed-swords" size={28} color="coral" />
      <Label name="txtPower" bold align="left" hug />
      <Node name="arrow" width={32} height={32}>
        <Icon name="up" glyph="upgrade" size={32} color="go" active={false} />
        <Icon name="down" glyph="upgrade" size={32} color="danger" angle={180} active={false} />
      </Node>
    </Row>
    <Node name="figure" width={200} height={0} bottom={36}>
      <ModelHolder width={200} height={0} />
      <TitleBadge scale={0.42} active={false} />
    </Node>
  </Well>
)

/**
 * The names `me` and `other` are the roots from which the view looks up the nodes of a side. It
 * switches the arrows under `me` alone, so those under `other` stay hidden.
 */
export default (
  <Window mask="still" title="Side by side" height={1140}>
    <Row width={632} height={424} gap={12}>
      <Side name="me" />
      <Side name="other" />
    </Row>
    <Well width={632} grow pad={8}>
      <RowGroups width={620} row={compareRow(true)} />
    </Well>
  </Window>
)
