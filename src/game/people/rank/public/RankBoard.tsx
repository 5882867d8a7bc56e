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
  /** The paper of its title. */
  look?: Look
  /** Less than the whole leaves room above for tabs. */
  height?: number
  /** A row of them, above it. */
  tabs?: Element
  /** Guilds are ranked too. */
  guilds?: boolean
  /** Rows tell where somebody comes from, as `showRealm` fills it. */
  realms?: boolean
  /** Rows show the titles that are worn. */
  titled?: boolean
  /** The first three are in the list, like everybody. */
  flat?: boolean
  /** What each of the first three, each row and the player's own row tell besides. */
  onPodium?: Children
  inRow?: Children
  inOwn?: Children
  children?: Children
}

/** A list of ranks, as `RankBoardView` fills it; what else it tells stands below the title. */
export function RankBoard(props: RankBoardProps): Element {
  const { title, look, height = 1140, tabs, guilds, realms, titled, flat, onPodium, inRow, inOwn, children } = props
  const top = flat ? 168 : 642
  const row = (
    <RankRow guilds={guilds} realms={realms} titled={titled}>
      {inRow}
    </RankRow>
  )
  return (
    <Node width={720} height={1280} components={[{ type: "Clip", target: "content" }]}>
      <Dim />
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
