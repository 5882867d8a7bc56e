import {
  type Children,
  CloseButton,
  Dim,
  type Element,
  List,
  type Look,
  Node,
  Podium,
  RankRow,
  Sheet,
  TabsBehind,
  Title,
} from "../../../../ui/kit"

interface RankBoardProps {
  title?: string
  /** The look of the title. */
  look?: Look
  /** In pixels. A smaller value leaves space for tabs above the board. */
  height?: number
  /** A row of tabs above the board. */
  tabs?: Element
  /** Rows can show guild flags. */
  guilds?: boolean
  /** Rows have a label for the server, which `showRealm` fills. */
  realms?: boolean
  /** Rows have space for titles. */
  titled?: boolean
  /** "still": a tap beside the board doesn't close the view. */
  mask?: "still"
  /** There is no podium: the first three are in the list. */
  flat?: boolean
  /** More children of the places on the podium, of the rows and of the player's own row. */
  onPodium?: Children
  inRow?: Children
  inOwn?: Children
  children?: Children
}

/** A rank list, which a `RankBoardView` fills. `children` are below the title. */
export function RankBoard(props: RankBoardProps): Element {
  const {
    title,
    look,
    height = 1140,
    tabs,
    guilds,
    realms,
    titled,
    mask,
    flat,
    onPodium,
    inRow,
    inOwn,
    children,
  } = props
  const top = flat ? 108 : 642
  const row = (
    <RankRow guilds={guilds} realms={realms} titled={titled}>
      {inRow}
    </RankRow>
  )
  return (
    <Node width={720} height={1280} components={[{ type: "Clip", target: "content" }]}>
      <Dim still={!!mask} />
      <Node name="content" width={680} height={height} y={(height - 1140) / 2}>
        {tabs && <TabsBehind width={624}>{tabs}</TabsBehind>}
        <Sheet look="paper" radius={40} width={680} height={height} solid />
        <Node name="title" width={460} height={72} top={18}>
          <Title text={title} look={look} width={460} />
        </Node>
        {children}
        {!flat && (
          <Podium guilds={guilds} top={168}>
            {onPodium}
          </Podium>
        )}
        <List name="rankList" row={row} width={652} height={height - 138 - top} top={top} />
        <RankRow own guilds={guilds} realms={realms} width={652} bottom={24}>
          {inOwn}
        </RankRow>
        <CloseButton right={-8} top={-16} />
      </Node>
    </Node>
  )
}
