import {
  type Children,
  CloseButton,
  Dim,
  type Element,
  List,
  Node,
  Podium,
  RankRow,
  Sheet,
  Title,
} from "../../../ui/kit"

/** A list of ranks, as `RankBoardView` fills it; what else it tells stands below the title. */
export function RankBoard({ title, children }: { title?: string; children?: Children }): Element {
  // Stacks the parts of the board by fixed offsets within `content`. The children stand directly
  // in that node, so views find them under paths such as `content/nodeSpe`. They have to end above
  // the podium at 168: a strip at 96 with a height of 64 ends at 160.
  return (
    <Node width={720} height={1280} components={[{ type: "Clip", target: "content" }]}>
      <Dim />
      <Sheet name="content" look="paper" radius={40} width={680} height={1140} solid>
        <Node name="title" width={460} height={72} top={18}>
          <Title text={title} width={460} />
        </Node>
        {children}
        <Podium top={168} />
        <List name="rankList" row={<RankRow />} width={652} height={360} top={642} />
        <RankRow own width={652} bottom={24} />
        <CloseButton right={-8} top={-16} />
      </Sheet>
    </Node>
  )
}
